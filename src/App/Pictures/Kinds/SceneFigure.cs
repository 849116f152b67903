namespace Vantoq.App;

/// <summary>Drawings side by side that only set the scene. The first one stands where reading begins.</summary>
sealed class SceneFigure(List<string> things) : Figure
{
    const double Height = 260, Gap = 50;
    public override Vec Size => (things.Count * Height + (things.Count - 1) * Gap, Height);
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < things.Count; i++) Thing(canvas, things[i], ((Language.IsArabic ? things.Count - 1 - i : i) * (Height + Gap), 0), (Height, Height));
    }
}
