namespace Vantoq.Questions;

/// <summary>
/// A table on the question screen: a title, two or three columns with headings, and up to four rows. Each cell shows a text or a box to fill in.
/// In Arabic, the first column is on the right.
/// </summary>
public sealed class NumberTable : SceneObject
{
    public const int MaxRows = 4;

    /// <summary>The height of the headings, which can have two lines of text.</summary>
    const double HeaderHeight = 136,
        RowHeight = 116,
        BackgroundPadding = 14;

    public sealed record Cell(Picture Background, Text Text, InputField Box)
    {
        /// <summary>Shows the text in the cell. For null, the cell shows a box to fill in.</summary>
        public void Show(string? text)
        {
            (Text.Value, Box.Active, Box.Value) = (NumberText.GroupDigits(text ?? ""), text == null, "");
            Box.Reset();
        }
    }

    public readonly Text Title = Widgets.Label("", 45, bold: true).Configure(title => title.Size = (0, 90));
    public readonly IReadOnlyList<Cell> HeaderCells;

    /// <summary>The cells below the headings, by row and column.</summary>
    public readonly IReadOnlyList<IReadOnlyList<Cell>> Rows;

    /// <summary>Makes an empty table. A table for the right answers gets a green background and the tab "Right answer".</summary>
    public NumberTable(string name, int columnCount, bool forRightAnswers = false)
        : base(name)
    {
        Cell[] MakeRow(string backgroundColour, double fontSize) =>
            [.. Enumerable.Range(0, columnCount).Select(_ => MakeCell(backgroundColour, fontSize))];
        HeaderCells = MakeRow(Colours.PaleBlue, 46);
        Rows = [.. Enumerable.Range(0, MaxRows).Select(_ => MakeRow(Colours.CardBackground, 50))];
        Attach(
            new Column
            {
                FitsHeightToChildren = true,
                Spacing = (0, 6),
                Padding = forRightAnswers ? (BackgroundPadding, BackgroundPadding, BackgroundPadding, AnswerTab.Height) : default,
            }
        );
        if (forRightAnswers)
            Add(AnswerTab.MakeRightAnswerBackground());
        Add(Title);
        foreach (var row in Rows.Prepend(HeaderCells))
            Add(
                new SceneObject
                {
                    Size = (0, row == HeaderCells ? HeaderHeight : RowHeight),
                    Components = [new Row { Spacing = (6, 0), IsReversed = Language.IsArabic }],
                    Children = [.. row.Select(cell => cell.Background)],
                }
            );
    }

    static Cell MakeCell(string backgroundColour, double fontSize)
    {
        var text = Widgets.Label("").WithPlacement(Placement.Fill(8, 8, 8, 8)).Configure(text => text.MaxFontSize = fontSize);
        var box = AnswerBox.Make("box").WithPlacement(Placement.Fill(12, 6, 12, 6)).Hide();
        return new(
            new Picture
            {
                Colour = backgroundColour,
                CornerRadius = 16,
                BorderColour = Colours.Outline,
                Children = [text, box],
            },
            text,
            box
        );
    }

    /// <summary>Whether the first column is on the right although the language is English.</summary>
    bool isReversed;

    IEnumerable<Cell> InColumnOrder(IReadOnlyList<Cell> cells) => isReversed ? cells.Reverse() : cells;

    /// <summary>
    /// Fills the table. A null in the rows becomes a box to fill in. <paramref name="firstColumnOnRight"/> puts the first column on the right in
    /// English, too.
    /// </summary>
    public void Show(
        string title,
        IReadOnlyList<string> headers,
        IReadOnlyList<IReadOnlyList<string?>> rows,
        bool firstColumnOnRight = false
    )
    {
        isReversed = firstColumnOnRight && !Language.IsArabic;
        (Title.Value, Title.Active, Active) = (title, title != "", true);
        foreach (var (cell, header) in InColumnOrder(HeaderCells).Zip(headers))
            cell.Show(header);
        for (int rowIndex = 0; rowIndex < Rows.Count; rowIndex++)
        {
            var row = rows.ElementAtOrDefault(rowIndex) ?? [];
            Rows[rowIndex][0].Background.Parent!.Active = row.Count > 0;
            foreach (var (cell, text) in InColumnOrder(Rows[rowIndex]).Zip(row))
                cell.Show(text);
        }
    }

    /// <summary>The boxes to fill in, row by row, in the order of the columns.</summary>
    public IEnumerable<InputField> Boxes =>
        Rows.Where(row => row[0].Background.Parent!.Active).SelectMany(InColumnOrder).Select(cell => cell.Box).Where(box => box.Active);
}
