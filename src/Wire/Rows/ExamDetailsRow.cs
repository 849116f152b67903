namespace Vantoq.Wire;

/// <summary>
/// An exam that is opened for editing or viewing (<see cref="ExamEndpoints.Details"/>). Only the first row has the exam's own columns; the rows after
/// it name the exam's lessons, classes, mastery levels and pupils.
/// </summary>
public sealed class ExamDetailsRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Name => TextAt(1);
    public ExamStatus Status => (ExamStatus)NumberAt(5);
    public ExamType Type => (ExamType)NumberAt(6);
    public string Description => TextAt(7);
    public DateTime StartTime => Times.Parse(TextAt(8));
    public DateTime EndTime => Times.Parse(TextAt(9));
    public int Grade => NumberAt(10);
    public string DurationMinutes => TextAt(11);
    public string QuestionCount => TextAt(12);
    public bool HasOpenStart => FlagAt(13);
    public bool HasOpenEnd => FlagAt(14);

    /// <summary>Whether a pupil has already begun the exam.</summary>
    public bool HasAttempts => FlagAt(15);
    public bool IsForPickedPupils => FlagAt(18);

    // ---- columns of the rows after the first

    /// <summary>
    /// What the row adds to the exam: "ExamsLessons", "ExamsClasses", "ExamsStudentsGroups" (mastery levels) or "ExamStudents". The program ignores
    /// the row "ExamsQus".
    /// </summary>
    public string LinkKind => TextAt(1);
    public string LinkedId => TextAt(2);

    /// <summary>The ids of the picked pupils, joined by commas. Only the row "ExamStudents" has them.</summary>
    public string PupilIds => TextAt(19);
}
