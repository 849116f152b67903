namespace Vantoq.Questions;

/// <summary>The empty circle for a sign that is looked for: &lt;, &gt; or =.</summary>
static class EmptySign
{
    public const string Mark = "()";

    public static void Draw(ICanvas canvas, Vec centre, double size) =>
        canvas.Ellipse(centre, (size / 2, size / 2), "#FFF6D6", Colours.Yellow, 6);
}
