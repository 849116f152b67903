namespace Vantoq.App;

/// <summary>A report as it goes into a file: its title, then groups of rows below their headings, with room between them.</summary>
public sealed class ReportTable : List<IReadOnlyList<string>>
{
    public ReportTable(string title) => Add([title]);

    /// <summary>One row of figures, each below its name.</summary>
    public ReportTable Facts(params IReadOnlyList<(string Term, string Value)> facts) =>
        Group(
            [.. facts.Select(fact => fact.Term)],
            [
                [.. facts.Select(fact => fact.Value)],
            ]
        );

    public ReportTable Group(IReadOnlyList<string> headingTerms, IEnumerable<IReadOnlyList<string>> rows)
    {
        Gap();
        Add([.. headingTerms.Select(Localised.Words)]);
        AddRange(rows);
        return this;
    }

    /// <summary>A group with a title of its own.</summary>
    public ReportTable Group(string titleTerm, IReadOnlyList<string> headingTerms, IEnumerable<IReadOnlyList<string>> rows)
    {
        Gap();
        Add([Localised.Words(titleTerm)]);
        return Group(headingTerms, rows);
    }

    // with the year first no spreadsheet program takes the day for the month
    public static string DayOf(DateTime time) => time.ToString("yyyy-MM-dd", NumberText.Culture);

    /// <summary>The dash makes it a text. As a date with its time it would show only ### in the narrow columns of a new file.</summary>
    public static string MomentOf(DateTime time) => time.ToString("yyyy-MM-dd – HH:mm", NumberText.Culture);

    /// <summary>Whoever is no longer at the school is named as such.</summary>
    public static string NameOf(string name, bool hasLeft) => hasLeft ? Terms.Filled("NameOfLeaver", name) : name;

    /// <summary>Leaves room before a group, but not below a title.</summary>
    void Gap()
    {
        if (this[^1].Count > 1)
            AddRange([RepportExport.BlankRow, RepportExport.BlankRow]);
    }
}
