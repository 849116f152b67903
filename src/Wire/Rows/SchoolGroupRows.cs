using System.Globalization;

namespace Vantoq.Wire;

/// <summary>A row of a school's dashboard, about a grade or about a class. Only rows about classes have a column with a name.</summary>
public abstract class GradeOrClassRow(IReadOnlyList<string> fields, bool isClass) : ReplyRow(fields)
{
    /// <summary>The grade's number or the class's id.</summary>
    public string GradeOrClassId => TextAt(0);
    public string ClassName => isClass ? TextAt(1) : "";

    /// <summary>The index of the first column with a number. Rows about classes have an additional column before it, for the class's name.</summary>
    protected int FirstNumberColumn => isClass ? 2 : 1;
}

/// <summary>How many pupils a grade or class has, how many practices and exams they have done, and how many haven't practised.</summary>
public sealed class SchoolCountsRow(IReadOnlyList<string> fields, bool isClass) : GradeOrClassRow(fields, isClass)
{
    public int PupilCount => NumberAt(FirstNumberColumn);
    public int PracticeCount => NumberAt(FirstNumberColumn + 1);
    public int ExamCount => NumberAt(FirstNumberColumn + 2);
    public int ExamTakerCount => NumberAt(FirstNumberColumn + 3);
    public int InactivePupilCount => NumberAt(FirstNumberColumn + 4);
}

/// <summary>
/// The first and last day of a school's dashboard, and its totals, which are null if the server doesn't send them. A total can be smaller than the
/// sum of the rows, because a pupil who has changed class is counted in both classes.
/// </summary>
public sealed class SchoolTotalsRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string FirstDay => TextAt(0);
    public string LastDay => TextAt(1);
    public int? ExamCount => OptionalNumberAt(2);
    public int? PupilCount => OptionalNumberAt(3);
    public int? ExamTakerCount => OptionalNumberAt(4);
    public int? InactivePupilCount => OptionalNumberAt(5);

    int? OptionalNumberAt(int column) => TextAt(column) == "" ? null : NumberAt(column);
}

/// <summary>The percentages of marks that fall into each of five ranges, from the lowest marks to the highest.</summary>
public sealed class SchoolMarksRow(IReadOnlyList<string> fields, bool isClass) : GradeOrClassRow(fields, isClass)
{
    const int RangeCount = 5;
    public IReadOnlyList<double> PracticePercentages => PercentagesFrom(FirstNumberColumn);
    public IReadOnlyList<double> ExamPercentages => PercentagesFrom(FirstNumberColumn + RangeCount);
    public bool HasMarks => PracticePercentages.Concat(ExamPercentages).Sum() > 0;

    double[] PercentagesFrom(int firstColumn) =>
        [.. Enumerable.Range(firstColumn, RangeCount).Select(column => double.Parse(TextAt(column), CultureInfo.InvariantCulture))];
}

/// <summary>A pupil who hasn't practised in the days of the dashboard (<see cref="ReportEndpoints.InactivePupils"/>).</summary>
public sealed class InactivePupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Name => TextAt(1);
    public string Grade => TextAt(2);
    public string ClassName => TextAt(3);
    public int Avatar => NumberAt(4);

    /// <summary>The day of the pupil's last login; empty if the pupil has never signed in.</summary>
    public string LastLogin => TextAt(5);

    /// <summary>Whether the pupil is no longer at the school.</summary>
    public bool HasLeft => FlagAt(6);
}
