namespace Vantoq.Common;

/// <summary>A mark out of 100 as a half circle of ten parts, with a hand that points at the last one reached.</summary>
public sealed class MarkDial : SceneObject
{
    const int Parts = 10;
    const double Radius = 58,
        Turn = 18,
        First = 82,
        Thick = 12;

    readonly List<Picture> parts = [];
    readonly Picture hand;

    public MarkDial()
        : base("MarkDial")
    {
        Size = (2 * Radius + Thick, Radius + Thick);
        for (int i = 0; i < Parts; i++)
            parts.Add(Add(Part(First - Turn * i)));
        hand = Add(
            new Picture("Hand")
            {
                Colour = Colours.Text,
                Radius = 4,
                TakesClicks = false,
            }.Placed(new((.5, 0), (.5, 0), (.5, 0), (0, 0), (8, Radius * .7)))
        );
    }

    /// <param name="angle">From the top, counter-clockwise.</param>
    static Picture Part(double angle)
    {
        var (x, y) = Math.SinCos(angle * Math.PI / 180);
        return new Picture
        {
            Radius = 5,
            TakesClicks = false,
            Rotation = angle,
        }.Placed(new((.5, 0), (.5, 0), (.5, .5), (-x * Radius, y * Radius), (14, Thick)));
    }

    /// <summary>How many parts a mark reaches; none before the first question.</summary>
    public static int PartsOf(int? mark) => Math.Clamp(mark ?? 0, 0, 100) * Parts / 100;

    /// <summary>The hand's angle. It lies flat before the first part is reached.</summary>
    public static double AngleOf(int reached) => Math.Min(90, First - Turn * (reached - 1));

    public void Show(int? mark)
    {
        var reached = PartsOf(mark);
        foreach (var (i, part) in parts.Index())
            part.Colour = i < reached ? Colours.OfMark(mark ?? 0) : Colours.Line;
        (hand.Active, hand.Rotation) = (mark != null, AngleOf(reached));
    }
}
