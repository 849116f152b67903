namespace Vantoq.Questions;

/// <summary>Drawings side by side that only set the scene. The first one stands where reading begins.</summary>
sealed class SceneFigure(List<string> things) : Figure
{
    const double Side = 260,
        Gap = 50;

    /// <summary>Low things, as cars, leave no empty strip above them.</summary>
    double Above => Side * things.Min(thing => Pictures.EmptyAbove($"things/{thing}"));
    public override Vec Size => (things.Count * Side + (things.Count - 1) * Gap, Side - Above);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < things.Count; i++)
            Thing(canvas, things[i], ((Language.IsArabic ? things.Count - 1 - i : i) * (Side + Gap), -Above), (Side, Side));
    }
}
