namespace Vantoq.Questions;

/// <summary>Equal groups, each in a frame, or in or on its holder. Of an empty group only the holder is shown.</summary>
sealed class GroupsFigure(string thing, int groups, int each, string holder) : Figure
{
    const double Gap = 26,
        Air = 18,
        Widest = 460,
        Heaped = .75;
    readonly Holder? held = holder == "" ? null : Holder.Of(holder);
    bool IsDeep => held is { IsDeep: true };

    /// <summary>
    /// How many things stand in a row, as children learn to see numbers: four as two and two, more as five and the rest. Things that look out of a
    /// basket do so side by side.
    /// </summary>
    int Row =>
        (each, IsDeep) switch
        {
            (4, false) => 2,
            (5, true) => 3,
            _ => Math.Clamp(each, 1, 5),
        };
    int Across => groups <= 3 ? Math.Max(1, groups) : Math.Min(Row == 5 ? 3 : 5, (groups + 1) / 2);
    double Frame => Math.Min(Widest, (940 - Gap * (Across - 1)) / Across);
    double Cell => Math.Min(190, held == null ? (Frame - 2 * Air) / Row : Math.Min(Holder.LargestThing, held.Room / Row) * Frame);
    double Step => Cell * (IsDeep ? Heaped : 1);
    double Things => each == 0 ? 0 : (each - 1) / Row * Step + Cell;

    /// <summary>Where the lowest things stand, below the upper edge of the frame or the holder.</summary>
    double Floor => held == null ? Air + Things : held.Floor * Frame + (IsDeep ? Cell / 6 : 0);
    double Above => held == null ? 0 : Math.Min(Floor - Things, Pictures.EmptyAbove($"things/{holder}") * Frame);
    double High => held == null ? Things + 2 * Air : Frame - Above;

    public override Vec Size => (Across * (Frame + Gap) - Gap, (groups + Across - 1) / Across * (High + Gap) - Gap);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < groups; i++)
            DrawGroup(canvas, (Column(i, Across) * (Frame + Gap), i / Across * (High + Gap) - Above));
    }

    void DrawGroup(ICanvas canvas, Vec corner)
    {
        if (held != null)
            Thing(canvas, holder, corner, (Frame, Frame));
        else if (each > 0)
            Card(canvas, corner, (Frame, High), Colours.Card, Colours.Blue);
        foreach (var k in Enumerable.Range(0, each).Reverse()) // those in front are drawn last
            Thing(canvas, thing, corner + Place(k) + (Cell * .05, Cell * .05), (Cell * .9, Cell * .9));
        if (held == null || !IsDeep)
            return;
        using var _ = canvas.Clip(corner + (0, held.Floor * Frame), (Frame, Frame));
        Thing(canvas, holder, corner, (Frame, Frame));
    }

    /// <summary>In a frame the first row is the highest one. In a holder it is the lowest, and those above stand in the middle.</summary>
    Vec Place(int thing)
    {
        int row = thing / Row,
            inThisRow = held == null ? Row : Math.Min(Row, each - row * Row);
        return (
            (Frame - inThisRow * Cell) / 2 + Column(thing, inThisRow) * Cell,
            held == null ? Air + row * Step : Floor - Cell - row * Step
        );
    }

    /// <summary>In Arabic rows begin on the right, which shows where the last one isn't full.</summary>
    static int Column(int place, int inARow) => Language.IsArabic ? inARow - 1 - place % inARow : place % inARow;
}

/// <summary>
/// Where things stand in or on their holder, in parts of its width: how much room they have, and how far down they are. The front of a deep holder
/// hides a little of them.
/// </summary>
sealed record Holder(double Room, double Floor, bool IsDeep = false)
{
    public const double LargestThing = .3;

    public static Holder Of(string name) =>
        name switch
        {
            "basket" => new(.8, .5, IsDeep: true),
            "bucket" => new(.76, .22, IsDeep: true),
            "open-box" => new(.84, .47, IsDeep: true),
            "open-jar" => new(.74, .93),
            "dish" => new(.8, .84),
            "tree" => new(.7, .66),
            "flower" => new(.7, .56),
            _ => throw new ArgumentException($"Things can't be put into or onto \"{name}\"."),
        };
}
