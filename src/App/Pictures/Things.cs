/*
 * Arranges drawings of things in rows, groups or columns, with texts where needed. Each figure
 * settles its column count and cell size first, and Size and Draw then use the same values.
 * Position i is turned into a column by remainder and a row by division. Scenes, tagged things and
 * pupils are mirrored in Arabic, while counts and groups always run from the left.
 */
namespace Vantoq.App;

/// <summary>Drawings side by side that only set the scene. The first one stands where reading begins.</summary>
sealed class SceneFigure(List<string> things) : Figure
{
    const double Height = 260, Gap = 50;
    /// <summary>
    /// Each drawing is a square of 260, with gaps only between them.
    /// </summary>
    public override Vec Size => (things.Count * Height + (things.Count - 1) * Gap, Height);
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < things.Count; i++) Thing(canvas, things[i], ((Language.IsArabic ? things.Count - 1 - i : i) * (Height + Gap), 0), (Height, Height));
    }
}

/// <summary>Things with a tag below each: price, mass, length, name.</summary>
sealed class TaggedFigure(List<string> things, List<string> tags) : Figure
{
    const double Drawn = 200, Tag = 84, Gap = 40;
    /// <summary>
    /// Up to four things stay in one row; more are split in two, the first row taking the odd one:
    /// 7 gives 4 and 3.
    /// </summary>
    readonly int inARow = things.Count > 4 ? (things.Count + 1) / 2 : things.Count;
    /// <summary>
    /// The widest tag sets all columns, but never below the drawing's 200. Without tags the maximum
    /// is taken of a single 0.
    /// </summary>
    readonly double width = Math.Max(Drawn, tags.Select(tag => WidthOf(tag) + 50).DefaultIfEmpty().Max());

    /// <summary>
    /// The last row needs no space below its tag: 330 - 26 leaves 304, and the tag ends at 300.
    /// </summary>
    public override Vec Size => (inARow * (width + Gap) - Gap, (things.Count + inARow - 1) / inARow * (Drawn + Tag + 46) - 26);
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < things.Count; i++)
        {
            // In Arabic an unfinished row is mirrored within its own length: of five things in
            // rows of three, the fourth stands in column 1 and the fifth in column 0.
            double x = Column(i) * (width + Gap), y = i / inARow * (Drawn + Tag + 46);
            Thing(canvas, things[i], (x + (width - Drawn) / 2, y), (Drawn, Drawn));
            if (i >= tags.Count || tags[i] == "") continue;
            canvas.Rectangle((x, y + Drawn + 16), (width, Tag), "#FFF6D6", Colours.Yellow, 4, 20);
            Write(canvas, tags[i], (x + width / 2, y + Drawn + 16 + Tag / 2), bold: true, room: width - 20);
        }
    }
    /// <summary>The first one stands where reading begins.</summary>
    int Column(int i) => Language.IsArabic ? Math.Min(inARow, things.Count - i / inARow * inARow) - 1 - i % inARow : i % inARow;
}

/// <summary>Exactly so many things, in rows that are easy to count.</summary>
sealed class CountFigure(string thing, int number, int mostInARow) : Figure
{
    /// <summary>
    /// Stays at 1 for a number of 0, which keeps the division in Size possible. The limit itself
    /// must be at least 1, or Clamp throws.
    /// </summary>
    readonly int inARow = Math.Clamp(number, 1, mostInARow);
    /// <summary>
    /// Goes by the full row and not by the number: with 10 as the limit, 3 things get the same
    /// cells of 90 as 10 things, and the figure is just narrower.
    /// </summary>
    readonly double cell = Math.Min(150, Math.Min(900.0 / mostInARow, 620.0 / Math.Max(1, (number + mostInARow - 1) / mostInARow)));
    public override Vec Size => (inARow * cell, Math.Max(1, (number + inARow - 1) / inARow) * cell);
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < number; i++) Thing(canvas, thing, (i % inARow * cell + cell * .06, i / inARow * cell + cell * .06), (cell * .88, cell * .88));
    }
}

/// <summary>Equal groups, each in a frame or in a holder.</summary>
sealed class GroupsFigure(string thing, int groups, int each, string holder) : Figure
{
    const double Gap = 26;
    /// <summary>
    /// Up to three groups share a row, up to eight stand in two rows (7 as 4 and 3), and more go in
    /// rows of five.
    /// </summary>
    readonly int across = groups <= 3 ? Math.Max(1, groups) : groups <= 8 ? (groups + 1) / 2 : 5;
    /// <summary>
    /// Close to a square: 7 things stand in rows of 3.
    /// </summary>
    readonly int row = each <= 3 ? Math.Max(1, each) : (int)Math.Ceiling(Math.Sqrt(each));
    /// <summary>
    /// Keeps the whole figure within 940: three frames across get (940 - 52) / 3 = 296.
    /// </summary>
    double Frame => Math.Min(300, (940 - Gap * (across - 1)) / across);
    double Holder => holder == "" ? 0 : Frame * .45;

    public override Vec Size => (across * (Frame + Gap) - Gap, (groups + across - 1) / across * (Frame + Holder + Gap) - Gap);
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < groups; i++)
        {
            Vec corner = (i % across * (Frame + Gap), i / across * (Frame + Holder + Gap));
            Card(canvas, corner, (Frame, Frame + Holder), Colours.Card, Colours.Blue);
            var cell = (Frame - 30) / row;
            // Centres the rows in the square part of the frame, so a single row stands at half its
            // height.
            var top = (Frame - (each + row - 1) / row * cell) / 2;
            for (int k = 0; k < each; k++) Thing(canvas, thing, corner + (15 + k % row * cell + cell * .05, top + k / row * cell + cell * .05), (cell * .9, cell * .9));
            // Comes after the things and begins 10 above the end of their square, so the holder
            // lies over them where they meet.
            if (holder != "") Thing(canvas, holder, corner + (0, Frame - 10), (Frame, Holder));
        }
    }
}

/// <summary>Children who say something.</summary>
sealed class PupilsFigure(List<string> who, List<string> say, List<string> names) : Figure
{
    const double Face = 190, Large = 56;
    /// <summary>
    /// One width for all bubbles, taken from the longest text, so the columns are equal.
    /// </summary>
    readonly double bubble = Math.Max(300, say.Select(text => WidthOf(text, Large)).DefaultIfEmpty().Max() + 70);
    const double Gap = 50, BubbleHeight = 130;
    double Column => Math.Max(bubble, Face);

    public override Vec Size => (who.Count * (Column + Gap) - Gap, BubbleHeight + 44 + Face + (names.Count > 0 ? 66 : 0));
    public override void Draw(ICanvas canvas)
    {
        for (int i = 0; i < who.Count; i++)
        {
            var middle = (Language.IsArabic ? who.Count - 1 - i : i) * (Column + Gap) + Column / 2;
            // A child without words keeps the space above, so all faces stay at one height.
            if (i < say.Count && say[i] != "") Say(canvas, say[i], middle);
            Thing(canvas, who[i], (middle - Face / 2, BubbleHeight + 44), (Face, Face));
            if (i < names.Count) Write(canvas, names[i], (middle, Size.Y - 28), 46, bold: true);
        }
    }
    void Say(ICanvas canvas, string text, double middle)
    {
        // The tail reaches 6 into the bubble, which is drawn next and hides the joint; its tip
        // ends 8 above the face.
        canvas.Polygon([(middle - 24, BubbleHeight - 6), (middle + 24, BubbleHeight - 6), (middle, BubbleHeight + 36)], Colours.PaleBlue);
        canvas.Rectangle((middle - bubble / 2, 0), (bubble, BubbleHeight), Colours.PaleBlue, "", 4, 40);
        Write(canvas, text, (middle, BubbleHeight / 2), Large, bold: true, room: bubble - 40);
    }
}
