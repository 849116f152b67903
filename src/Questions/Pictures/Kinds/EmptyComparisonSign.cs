namespace Vantoq.Questions;

/// <summary>The empty circle for a missing sign that pupils have to find: &lt;, &gt; or =.</summary>
static class EmptyComparisonSign
{
    /// <summary>In the texts of pictures, this code stands for an empty circle in place of the missing sign "&lt;", "&gt;" or "=".</summary>
    public const string Code = "()";

    public static void Draw(ICanvas canvas, Vec centre, double size) =>
        canvas.Ellipse(centre, (size / 2, size / 2), "#FFF6D6", Colours.Yellow, 6);
}
