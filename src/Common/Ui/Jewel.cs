using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>The jewel of a level, in its colour and, where that can be read, with its number. A locked one is grey.</summary>
public sealed class Jewel : SceneObject
{
    const string Locked = "#C3CAD3";
    const double Readable = 84;
    readonly Picture stone;
    readonly Text number;

    public Jewel(double size)
        : base("Jewel")
    {
        Size = (size, size);
        stone = Add(Icon("jewel", Locked).Placed(Place.Fill()));
        Add(Icon("jewel-light", "#FFFFFF").Placed(Place.Fill()));
        number = Add(
            Label("", Math.Max(Sizes.SmallText, size * .34), "#FFFFFF", bold: true)
                .Placed(Place.Centre(0, size * .03, size * .56, size * .5))
        );
        number.Active = size >= Readable;
    }

    public static Jewel Make(LevelRow level, double size, bool isLocked = false) =>
        new Jewel(size).With(jewel => jewel.Show(level.Level, isLocked ? Locked : level.Colour));

    /// <summary>Level 0 stands for no level, and hides the jewel.</summary>
    public void Show(int level, string colour)
    {
        Active = level > 0;
        (number.Value, stone.Colour) = (NumberText.Of(level), colour);
    }
}
