namespace Vantoq.App;

/// <summary>The rows of a report for a file: a title, then groups of rows, each with headings and separated by blank rows.</summary>
public sealed class ReportTable : List<IReadOnlyList<string>>
{
    public ReportTable(string title) => Add([title]);

    /// <summary>Adds a row of figures, each below its name.</summary>
    public ReportTable AddFigures(params IReadOnlyList<(string Term, string Value)> figures) =>
        AddGroup(
            [.. figures.Select(figure => figure.Term)],
            [
                [.. figures.Select(figure => figure.Value)],
            ]
        );

    public ReportTable AddGroup(IReadOnlyList<string> headingTerms, IEnumerable<IReadOnlyList<string>> rows)
    {
        AddGap();
        Add([.. headingTerms.Select(TextLocaliser.Translate)]);
        AddRange(rows);
        return this;
    }

    public ReportTable AddGroup(string titleTerm, IReadOnlyList<string> headingTerms, IEnumerable<IReadOnlyList<string>> rows)
    {
        AddGap();
        Add([TextLocaliser.Translate(titleTerm)]);
        return AddGroup(headingTerms, rows);
    }

    // the year comes first, because spreadsheet programs could confuse the day and the month of other formats
    public static string FormatDate(DateTime time) => time.ToString("yyyy-MM-dd", NumberText.Culture);

    /// <summary>
    /// A date with its time. The dash makes spreadsheet programs read it as text, as
    /// a date with a time would be shown as ### in the narrow columns of a new file.
    /// </summary>
    public static string FormatDateAndTime(DateTime time) => time.ToString("yyyy-MM-dd – HH:mm", NumberText.Culture);

    /// <summary>The name of a pupil, with a note if the pupil has left the school.</summary>
    public static string FormatPupilName(string name, bool hasLeft) => hasLeft ? Terms.Format("NameOfLeaver", name) : name;

    /// <summary>Adds two blank rows before a group, unless the row before is a title.</summary>
    void AddGap()
    {
        if (this[^1].Count > 1)
            AddRange([RepportExport.BlankRow, RepportExport.BlankRow]);
    }
}
