using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>A box to tick. It can say, too, that only some of what it stands for is ticked.</summary>
public sealed class TickBox : Toggle
{
    readonly Picture mark,
        sign;

    public TickBox(string name = "")
        : base(name)
    {
        (Size, Colour, Radius) = ((Sizes.Touch, Sizes.Touch), "", 28);
        sign = Icon("check", "#FFFFFF").Placed(Place.Fill(12, 12, 12, 12));
        mark = new Picture("mark")
        {
            At = Place.Fill(),
            Colour = Colours.Blue,
            Radius = 16,
            TakesClicks = false,
            Children = [sign],
        };
        Add(
            new Picture
            {
                At = Place.Centre(0, 0, 60, 60),
                Colour = Colours.Card,
                Border = Colours.FieldEdge,
                Radius = 16,
                TakesClicks = false,
                Children = [mark],
            }
        );
        Mark = mark;
        Switched.Add(() => sign.Source = "icons/check");
    }

    /// <summary>Sets the box without telling its listeners.</summary>
    public void Show(bool isTicked) => Show(isTicked ? 1 : 0, 1);

    public void Show(int ticked, int of)
    {
        SetQuietly(of > 0 && ticked == of);
        (sign.Source, mark.Active) = (On ? "icons/check" : "icons/minus", ticked > 0);
    }
}
