namespace Vantoq.Questions;

/// <summary>
/// A table on the question screen: a title, two or three columns with headings, and four rows, whose cells show a text or
/// an empty box. The first column stands where the reading starts.
/// </summary>
public sealed class NumberTable : SceneObject
{
    public const int MostRows = 4;

    /// <summary>Headings can have two lines.</summary>
    const double HeadHeight = 136,
        RowHeight = 116,
        Edge = 14;

    public sealed record Cell(Picture Place, Text Text, InputField Box)
    {
        /// <summary>Shows a text, or an empty box to fill in for null.</summary>
        public void Show(string? text)
        {
            (Text.Value, Box.Active, Box.Value) = (NumberText.Grouped(text ?? ""), text == null, "");
            Box.Reset();
        }
    }

    public readonly Text Title = Parts.Label("", 45, bold: true).With(title => title.Size = (0, 90));
    public readonly IReadOnlyList<Cell> Heads;

    /// <summary>Cells by row and column.</summary>
    public readonly IReadOnlyList<IReadOnlyList<Cell>> Rows;

    /// <summary>The table for the right answers has a background and a name of its own.</summary>
    public NumberTable(string name, int columns, bool forRightAnswers = false)
        : base(name)
    {
        Cell[] Line(string background, double letters) => [.. Enumerable.Range(0, columns).Select(_ => NewCell(background, letters))];
        Heads = Line(Colours.PaleBlue, 46);
        Rows = [.. Enumerable.Range(0, MostRows).Select(_ => Line(Colours.Card, 50))];
        Attach(
            new Column
            {
                FitHeight = true,
                Spacing = (0, 6),
                Padding = forRightAnswers ? (Edge, Edge, Edge, AnswerTab.Height) : default,
            }
        );
        if (forRightAnswers)
            Add(AnswerTab.BackgroundOfRight());
        Add(Title);
        foreach (var line in Rows.Prepend(Heads))
            Add(
                new SceneObject
                {
                    Size = (0, line == Heads ? HeadHeight : RowHeight),
                    Components = [new Row { Spacing = (6, 0), Reverse = Language.IsArabic }],
                    Children = [.. line.Select(cell => cell.Place)],
                }
            );
    }

    static Cell NewCell(string background, double letters)
    {
        var text = Parts.Label("").Placed(Place.Fill(8, 8, 8, 8)).With(text => text.LargestSize = letters);
        var box = AnswerBox.Make("box").Placed(Place.Fill(12, 6, 12, 6)).Hide();
        return new(
            new Picture
            {
                Colour = background,
                Radius = 16,
                Border = Colours.Line,
                Children = [text, box],
            },
            text,
            box
        );
    }

    /// <summary>The first column stands on the right although the language is read from the left.</summary>
    bool isTurned;

    IEnumerable<Cell> ByColumn(IReadOnlyList<Cell> line) => isTurned ? line.Reverse() : line;

    /// <summary>With "fromRight", the first column stands on the right in every language: it has the greater numbers, as on a number line.</summary>
    public void Show(string title, IReadOnlyList<string> heads, IReadOnlyList<IReadOnlyList<string?>> rows, bool fromRight = false)
    {
        isTurned = fromRight && !Language.IsArabic;
        (Title.Value, Title.Active, Active) = (title, title != "", true);
        foreach (var (cell, head) in ByColumn(Heads).Zip(heads))
            cell.Show(head);
        for (int r = 0; r < Rows.Count; r++)
        {
            var row = rows.ElementAtOrDefault(r) ?? [];
            Rows[r][0].Place.Parent!.Active = row.Count > 0;
            foreach (var (cell, text) in ByColumn(Rows[r]).Zip(row))
                cell.Show(text);
        }
    }

    /// <summary>The boxes to fill in, row by row, in the order of the columns.</summary>
    public IEnumerable<InputField> Boxes =>
        Rows.Where(row => row[0].Place.Parent!.Active).SelectMany(ByColumn).Select(cell => cell.Box).Where(box => box.Active);
}
