/*
 * Builds a table of pictures from lists that run in parallel: row i takes its name and count at i,
 * while things and colours start again from their beginning when they run out. The widths and
 * TitleHeight are shared by Size and Draw, which keeps the rows inside the card. Draw makes the
 * card, the title and the rows, then the key below the card. In Arabic the names, the pictures and
 * the key run from the right.
 */
namespace Vantoq.Questions;

/// <summary>
/// A pictograph: rows of equal pictures, each with a name, a title above, and a key below that says what number one picture stands for.
/// </summary>
sealed class PictographFigure(
    string title,
    List<string> names,
    List<string> things,
    List<int> counts,
    string valuePerPicture,
    List<string>? colours = null
) : Figure
{
    const double RowHeight = 110,
        IconSize = 84,
        KeyHeight = 100;
    /// <summary>
    /// Calculated at the first use and kept; 0 means not yet, since a result is at least 50. Names
    /// that need more than 360 are held to the column by maxWidth in Draw.
    /// </summary>
    double NameWidth => field > 0 ? field : field = Math.Min(360, names.Max(name => WidthOf(name, 46)) + 50);
    /// <summary>
    /// Room for at least five pictures, 5 * 96 + 30 = 510, so that small counts don't make a narrow
    /// table.
    /// </summary>
    double IconsWidth => Math.Max(5, counts.Max()) * (IconSize + 12) + 30;
    double TitleHeight => title == "" ? 0 : RowHeight;

    public override Vec Size => (NameWidth + IconsWidth, TitleHeight + names.Count * RowHeight + (valuePerPicture == "" ? 0 : KeyHeight));

    public override void Draw(ICanvas canvas)
    {
        var isArabic = Language.IsArabic;
        DrawCard(canvas, (0, 0), (Size.X, TitleHeight + names.Count * RowHeight));
        DrawText(canvas, title, (Size.X / 2, RowHeight / 2), 50, bold: true, maxWidth: Size.X - 40);
        for (int i = 0; i < names.Count; i++)
        {
            var y = TitleHeight + i * RowHeight;
            // Without a title the first row begins at the card's upper edge, where no line is
            // wanted.
            if (y > 0)
                canvas.Line((0, y), (Size.X, y), Colours.Outline, 3);
            DrawText(
                canvas,
                names[i],
                (isArabic ? Size.X - NameWidth / 2 : NameWidth / 2, y + RowHeight / 2),
                46,
                bold: true,
                maxWidth: NameWidth - 30
            );
            // Pictures start beside the name and run away from it. In Arabic the names take the
            // right side, so the first picture ends 15 before them.
            for (int icon = 0; icon < counts[i]; icon++)
                CountableThingsFigure.DrawThing(
                    canvas,
                    things[i % things.Count],
                    NamedColours.CodeOf(colours?[i % colours.Count] ?? "white"),
                    (
                        isArabic ? IconsWidth - 15 - (icon + 1) * (IconSize + 12) : NameWidth + 15 + icon * (IconSize + 12),
                        y + (RowHeight - IconSize) / 2
                    ),
                    (IconSize, IconSize)
                );
        }
        if (valuePerPicture == "")
            return;
        // With several things no single picture can stand for the value, so the key says it in
        // words.
        if (things.Count > 1)
        {
            DrawText(
                canvas,
                $"{Terms.Get("eachPicture")} = {valuePerPicture}",
                (Size.X / 2, Size.Y - KeyHeight / 2 + 8),
                bold: true,
                maxWidth: Size.X
            );
            return;
        }
        // The picture stands on the side where reading begins, 100 from the equals sign, and the
        // value on the other. Half the value's width is added to its distance, so its near edge
        // stays 60 from the middle however long it is.
        double centreX = Size.X / 2,
            keyY = Size.Y - KeyHeight / 2 + 8,
            startSide = isArabic ? 1 : -1;
        DrawIllustration(canvas, things[0], (centreX + startSide * 100 - IconSize / 2, keyY - IconSize / 2), (IconSize, IconSize));
        DrawText(canvas, "=", (centreX, keyY), 50, bold: true);
        DrawText(canvas, valuePerPicture, (centreX - startSide * (60 + WidthOf(valuePerPicture) / 2), keyY), bold: true);
    }
}
