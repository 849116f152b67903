using System.Globalization;

namespace Vantoq.Wire;

/// <summary>A grade of a school's dashboard, or a class, which comes with its name.</summary>
public abstract class SchoolGroupRow(IReadOnlyList<string> fields, bool isClass) : ReplyRow(fields)
{
    /// <summary>The grade's number or the class's id.</summary>
    public string Key => Text(0);
    public string ClassName => isClass ? Text(1) : "";

    /// <summary>Where its figures begin.</summary>
    protected int First => isClass ? 2 : 1;
}

public sealed class SchoolCountsRow(IReadOnlyList<string> fields, bool isClass) : SchoolGroupRow(fields, isClass)
{
    public int Pupils => Number(First);
    public int Practices => Number(First + 1);
    public int Exams => Number(First + 2);
    public int ExamTakers => Number(First + 3);
    public int Inactive => Number(First + 4);
}

/// <summary>
/// The days that a school's dashboard is about, and what its grades or classes make together: whoever changed the class stands in both and is one pupil.
/// Only the school's own server says the latter.
/// </summary>
public sealed class SchoolTotalsRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string From => Text(0);
    public string Until => Text(1);
    public int? Exams => Sum(2);
    public int? Pupils => Sum(3);
    public int? ExamTakers => Sum(4);
    public int? Inactive => Sum(5);

    int? Sum(int column) => Text(column) == "" ? null : Number(column);
}

/// <summary>How many in a hundred marks fall into each of five ranges, from the lowest to the highest.</summary>
public sealed class SchoolMarksRow(IReadOnlyList<string> fields, bool isClass) : SchoolGroupRow(fields, isClass)
{
    const int Ranges = 5;
    public IReadOnlyList<double> Practices => Shares(First);
    public IReadOnlyList<double> Exams => Shares(First + Ranges);
    public bool HasAny => Practices.Concat(Exams).Sum() > 0;

    double[] Shares(int from) =>
        [.. Enumerable.Range(from, Ranges).Select(column => double.Parse(Text(column), CultureInfo.InvariantCulture))];
}

/// <summary>A pupil who hasn't practised.</summary>
public sealed class InactivePupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Name => Text(1);
    public string Grade => Text(2);
    public string ClassName => Text(3);
    public int Avatar => Number(4);

    /// <summary>Empty for somebody who has never signed in.</summary>
    public string LastLogin => Text(5);

    /// <summary>No longer at the school.</summary>
    public bool HasLeft => Flag(6);
}
