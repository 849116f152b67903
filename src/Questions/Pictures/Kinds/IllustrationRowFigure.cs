namespace Vantoq.Questions;

/// <summary>Illustrations side by side that only decorate a question. The first one stands on the left, in Arabic on the right.</summary>
sealed class IllustrationRowFigure(List<string> things) : Figure
{
    const double IllustrationSize = 260,
        Gap = 50;

    /// <summary>
    /// The height of the strip that is empty at the top of every illustration. The figure leaves this strip out. Above low things, such as cars, the
    /// strip is high.
    /// </summary>
    double EmptyTopHeight => IllustrationSize * things.Min(thing => ImageCache.EmptyShareAbove($"things/{thing}"));
    public override Vec Size => (things.Count * IllustrationSize + (things.Count - 1) * Gap, IllustrationSize - EmptyTopHeight);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < things.Count; i++)
            DrawIllustration(
                canvas,
                things[i],
                ((Language.IsArabic ? things.Count - 1 - i : i) * (IllustrationSize + Gap), -EmptyTopHeight),
                (IllustrationSize, IllustrationSize)
            );
    }
}
