namespace Vantoq.App;

/// <summary>
/// A table on the question screen: a title, two or three columns with headings, and four rows, whose cells show a text or
/// an empty box. The first column stands where the reading starts.
/// </summary>
public sealed class NumberTable : SceneObject
{
    public const int MostRows = 4;

    public sealed record Cell(Picture Place, FormulaText Text, InputField Box)
    {
        /// <summary>Nothing makes the cell a box to fill in.</summary>
        public void Show(string? text)
        {
            (Text.Value, Box.Active, Box.Interactable) = (text ?? "", text == null, true);
            Box.SetQuietly("");
            Box.TextColour = Colours.Blue;
        }
    }

    public readonly FormulaText Title = new() { Size = (0, 90), Bold = true };
    public readonly IReadOnlyList<Cell> Heads;
    /// <summary>Cells by row and column.</summary>
    public readonly IReadOnlyList<IReadOnlyList<Cell>> Rows;

    public NumberTable(string name, int columns) : base(name)
    {
        Cell[] Line(string ground) => [.. Enumerable.Range(0, columns).Select(_ => NewCell(ground))];
        Heads = Line(Colours.PaleBlue);
        Rows = [.. Enumerable.Range(0, MostRows).Select(_ => Line(Colours.Card))];
        Attach(new Column { FitHeight = true, Spacing = (0, 6) });
        Add(Title);
        foreach (var line in Rows.Prepend(Heads))
            Add(new SceneObject
            {
                Size = (0, 110), Components = [new Row { Spacing = (6, 0), Reverse = Language.IsArabic }], Children = [.. line.Select(cell => cell.Place)],
            });
    }

    static Cell NewCell(string ground)
    {
        var text = new FormulaText { At = Place.Fill(8, 8, 8, 8), Stand = Stand.Middle };
        var box = new InputField("box") { At = Place.Fill(14, 10, 14, 10), Colour = Colours.Field, Radius = 16, FontSize = 45, Align = Align.Centre, Active = false };
        return new(new Picture { Colour = ground, Radius = 16, Border = Colours.Line, Children = [text, box] }, text, box);
    }

    public void Show(string title, IReadOnlyList<string> heads, IReadOnlyList<IReadOnlyList<string?>> rows)
    {
        (Title.Value, Title.Active, Active) = (title, title != "", true);
        foreach (var (cell, head) in Heads.Zip(heads)) cell.Show(head);
        for (int r = 0; r < Rows.Count; r++)
        {
            var row = rows.ElementAtOrDefault(r) ?? [];
            Rows[r][0].Place.Parent!.Active = row.Count > 0;
            foreach (var (cell, text) in Rows[r].Zip(row)) cell.Show(text);
        }
    }

    /// <summary>The boxes to fill in, row by row, in the order of the columns.</summary>
    public IEnumerable<InputField> Boxes => Rows.Where(row => row[0].Place.Parent!.Active).SelectMany(row => row).Select(cell => cell.Box).Where(box => box.Active);
}
