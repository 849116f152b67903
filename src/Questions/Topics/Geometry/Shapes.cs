namespace Vantoq.Questions.Topics;

/// <summary>The figures that questions show. Corners come clockwise, y upwards; the sides' texts begin at the first one.</summary>
static class Shapes
{
    public static Figure Of(IReadOnlyList<Vec> corners, string fill = Figure.Plain, string name = "", params IReadOnlyList<string> sides) =>
        new OutlineFigure(corners, [.. sides.Select((text, side) => new SideText(side, text))], fill, name);

    /// <summary>A triangle with these sides, true to scale; the last one lies below.</summary>
    public static Figure Triangle(double left, double right, double below, string unit)
    {
        var x = (left * left + below * below - right * right) / (2 * below);
        return Of(
            [(0, 0), (x, Math.Sqrt(left * left - x * x)), (below, 0)],
            sides: [.. new[] { left, right, below }.Select(side => $"{NumberText.Of(side)} {unit}")]
        );
    }

    /// <summary>All sides and angles are equal, unless the figure is pressed flat. It stands on a side.</summary>
    public static Figure Regular(int sides, double flat = 1, string name = "") =>
        Of([.. Enumerable.Range(0, sides).Select(i => ((Vec)(0, -1)).Turned((i + .5) * -360 / sides) * (1, flat))], name: name);
}
