namespace Vantoq.Wire;

/// <summary>A day's number of practices or of minutes (<see cref="PupilDashboardSections.CountByDay"/>).</summary>
public sealed class DayValueRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public DateOnly Day => new(NumberAt(0), NumberAt(1), NumberAt(2));
    public int Value => NumberAt(3);
}

/// <summary>
/// The number of practices or of minutes in a week, or the average mark in a period (<see cref="PupilDashboardSections.CountByWeek"/>,
/// <see cref="PupilDashboardSections.MarksOverTime"/>).
/// </summary>
public sealed class PeriodValueRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public DateOnly FirstDay => Times.ParseDay(TextAt(2));
    public int? Value => TextAt(3) == "" ? null : NumberAt(3);
}

/// <summary>One of a pupil's last practices and one of its lessons: a practice of three lessons has three rows.</summary>
public sealed class LastPracticeRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string PracticeId => TextAt(0);
    public string UnitNameKey => TextAt(1);
    public string UnitNumber => TextAt(2);
    public string LessonNameKey => TextAt(3);

    /// <summary>The lesson's number in its unit; "0" for a preparation or a whole unit.</summary>
    public string LessonNumber => TextAt(4);
    public int Mark => NumberAt(5);
    public DateTime FinishedAt => Times.Parse(TextAt(7));

    /// <summary>The lesson's grade; empty if it is the pupil's grade.</summary>
    public string Grade => TextAt(8);
}
