namespace Vantoq.Questions;

/// <summary>The empty circle for a missing sign that pupils have to find: &lt;, &gt; or =.</summary>
static class EmptyComparisonSign
{
    /// <summary>How the texts of pictures write the empty circle.</summary>
    public const string Code = "()";

    public static void Draw(ICanvas canvas, Vec centre, double size) =>
        canvas.Ellipse(centre, (size / 2, size / 2), "#FFF6D6", Colours.Yellow, 6);
}
