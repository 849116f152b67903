namespace Vantoq.App;

/// <summary>A bar for the whole over a bar cut into its parts, which are as wide as their texts or as their sizes say. The first part stands where reading begins.</summary>
sealed class WholeFigure(string total, List<string> parts, List<double>? sizes = null) : Figure
{
    static readonly string[] grounds = ["#CFE6F2", "#F9DDE8", "#FBEBB4", "#D6EFE0"];
    const double Height = 110;

    public override Vec Size => (900, 2 * Height + 24);

    public override void Draw(ICanvas canvas)
    {
        Part(canvas, total, 0, 0, Size.X, "#E8DDF0");
        var weights = sizes ?? parts.ConvertAll(part => Math.Max(190, WidthOf(part, 58) + 60));
        var before = 0.0;
        for (int i = 0; i < parts.Count; i++)
        {
            var width = weights[i] / weights.Sum() * Size.X;
            Part(canvas, parts[i], Language.IsArabic ? Size.X - before - width : before, Height + 24, width, grounds[i % grounds.Length]);
            before += width;
        }
    }

    static void Part(ICanvas canvas, string text, double x, double y, double width, string ground)
    {
        canvas.Rectangle((x + 3, y), (width - 6, Height), ground, Colours.Text, 4, 14);
        if (text == "?")
            Unknown.Draw(canvas, (x + width / 2, y + Height / 2), 84);
        else
            Write(canvas, text, (x + width / 2, y + Height / 2), 58, bold: true, room: width - 24);
    }
}
