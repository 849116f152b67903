namespace Vantoq.Questions;

/// <summary>An upright line of numbers with the sea at 0, and a shape at each of some levels.</summary>
public sealed class SeaLevelFigure(List<(string Shape, int Level)> shapes) : Figure
{
    const double Step = 38,
        Left = 330,
        Most = 11;

    /// <summary>Shapes can be at any level, and stand side by side.</summary>
    public bool HasEveryNumber { get; init; }
    static readonly Dictionary<string, string> colours = new()
    {
        ["cube"] = Colours.Orange,
        ["square"] = Colours.Purple,
        ["triangle"] = Colours.Green,
        ["circle"] = Colours.Yellow,
    };

    static double Y(double level) => (Most - level) * Step + 10;

    public override Vec Size => (HasEveryNumber ? 820 : 760, 2 * Most * Step + 20);

    public override void Draw(ICanvas canvas)
    {
        canvas.Rectangle((0, Y(0)), (Size.X, Most * Step), "#CFE6F2");
        canvas.Line((Left, Y(Most)), (Left, Y(-Most)), Colours.Text, 6);
        for (int level = -10; level <= 10; level += HasEveryNumber ? 1 : 5)
        {
            canvas.Line((Left - 16, Y(level)), (Left + 16, Y(level)), Colours.Text, 6);
            canvas.Text(NumberText.Of(level), (Left - 34, Y(level)), HasEveryNumber ? 34 : 48, bold: true, align: Align.Right);
        }
        for (int i = 0; i < shapes.Count; i++)
            Draw(canvas, shapes[i].Shape, (Left + (HasEveryNumber ? 80 + 100 * i : 170), Y(shapes[i].Level)));
    }

    static void Draw(ICanvas canvas, string shape, Vec at)
    {
        const double r = 40;
        var colour = colours[shape];
        if (shape == "circle")
            canvas.Ellipse(at, (r, r), colour, Colours.Text, Line);
        else if (shape == "triangle")
            canvas.Polygon([at + (0, -r), at + (r, r), at + (-r, r)], colour, Colours.Text, Line);
        else
            canvas.Rectangle(at - (r, r), (2 * r, 2 * r), colour, Colours.Text, Line);
        if (shape != "cube")
            return;
        canvas.Polygon([at + (-r, -r), at + (-r + 22, -r - 22), at + (r + 22, -r - 22), at + (r, -r)], colour, Colours.Text, Line);
        canvas.Polygon([at + (r, -r), at + (r + 22, -r - 22), at + (r + 22, r - 22), at + (r, r)], colour, Colours.Text, Line);
    }
}
