namespace Vantoq.Questions;

/// <summary>Things with a tag below each, such as a price or a mass. Between a thing and its tag there can be the thing's name.</summary>
sealed class TaggedThingsFigure(List<string> things, List<string> tags, List<string> names) : Figure
{
    const double ThingSize = 200,
        TagHeight = 84,
        Gap = 40;
    readonly double nameHeight = names.Count > 0 ? 50 : 0;
    double RowHeight => ThingSize + nameHeight + TagHeight + 46;
    readonly int thingsPerRow = things.Count > 4 ? (things.Count + 1) / 2 : things.Count;
    double ColumnWidth => field > 0 ? field : field = Math.Max(ThingSize, tags.Select(tag => WidthOf(tag) + 50).DefaultIfEmpty().Max());

    public override Vec Size =>
        (thingsPerRow * (ColumnWidth + Gap) - Gap, (things.Count + thingsPerRow - 1) / thingsPerRow * RowHeight - 26);

    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < things.Count; i++)
        {
            double x = ColumnOf(i) * (ColumnWidth + Gap),
                y = i / thingsPerRow * RowHeight,
                tagY = y + ThingSize + nameHeight + 16;
            DrawIllustration(canvas, things[i], (x + (ColumnWidth - ThingSize) / 2, y), (ThingSize, ThingSize));
            DrawText(canvas, names.ElementAtOrDefault(i) ?? "", (x + ColumnWidth / 2, y + ThingSize + 30), 44, maxWidth: ColumnWidth);
            if (i >= tags.Count || tags[i] == "")
                continue;
            canvas.Rectangle((x, tagY), (ColumnWidth, TagHeight), "#FFF6D6", Colours.Yellow, 4, 20);
            DrawText(canvas, tags[i], (x + ColumnWidth / 2, tagY + TagHeight / 2), bold: true, maxWidth: ColumnWidth - 20);
        }
    }

    /// <summary>The column of a thing, from the left. In Arabic, rows begin on the right.</summary>
    int ColumnOf(int index) =>
        Language.IsArabic
            ? Math.Min(thingsPerRow, things.Count - index / thingsPerRow * thingsPerRow) - 1 - index % thingsPerRow
            : index % thingsPerRow;
}
