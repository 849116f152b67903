/*
 * Draws a count of coloured parts whose percentage is whole and offers the percentages of
 * neighbouring counts as wrong answers. The count of parts comes from the constructor, so only the
 * coloured count is restored from x in Store.
 */
namespace Vantoq.App.Topics;

/// <summary>How many per cent of a shape's equal parts are coloured?</summary>
public sealed class ShapesColoredPartsPercentage(string imgName, string qus, string suffix, string color, int maxShapeItemsCount)
    : TopicQuestion
{
    protected override void Draw() => x = [Coloured(), maxShapeItemsCount];

    int Coloured() =>
        maxShapeItemsCount == 12
            ? 3 * Between(1, 3)
            : Until(() => Between(2, maxShapeItemsCount - 1), parts => 100 * parts % maxShapeItemsCount == 0);

    protected override void Store(StoredValues stored)
    {
        // Store may run while x is still empty, and x[0] is read next.
        if (x.Count == 0)
            x = [0, maxShapeItemsCount];
        // A list element cannot be passed by ref, so a local goes in and is written back below.
        var coloured = x[0];
        stored.Number(ref coloured).Also(maxShapeItemsCount).Also(suffix).Also(imgName).Also(qus).Also(color).Letter();
        x = [coloured, maxShapeItemsCount];
    }

    protected override void Show()
    {
        Ask(qus);
        // The name must be the five characters of the prefix and then a whole number, or parsing
        // throws.
        Picture(int.Parse(imgName["qImg_".Length..], NumberText.Culture));
        double share = 100 * x[0] / maxShapeItemsCount,
            part = 100.0 / maxShapeItemsCount,
            more = (share + 2 * part) % 100;
        // Two parts more can reach 100, which the remainder turns into 0. For 6 of 8 the answers
        // are 75, 62, 87 and 100.
        Answer(Whole(share), Whole(share - part), Whole(share + part), Whole(more < 1 ? 100 : more));
    }

    /// <summary>
    /// Rounds down, as 62.5 to 62; the small addition stops a whole value that came out a hair too
    /// low from losing 1.
    /// </summary>
    Phrase Whole(double share) => $"{Math.Floor(share + 1e-9)}{suffix}";
}
