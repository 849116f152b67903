namespace Vantoq.Wire;

/// <summary>
/// A pupil's practice of one lesson (<see cref="ReportEndpoints.ChildrenInLesson"/>, <see cref="ReportEndpoints.PreparationResults"/>).
/// The row of a pupil who hasn't practised lacks some columns, so the others stand at lower indices.
/// </summary>
public sealed class LessonPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public bool HasPractised { get; } = fields.Count == 10;

    public string Id => TextAt(HasPractised ? 1 : 0);
    public string Name => TextAt(HasPractised ? 2 : 1);
    public int Avatar => NumberAt(HasPractised ? 3 : 2);

    /// <summary>The name of the pupil's class; empty for a child that practises at home.</summary>
    public string ClassName => TextAt(HasPractised ? 8 : 3).TrimStart('-');
    public string Grade => TextAt(HasPractised ? 9 : 4);

    public int AttemptCount => HasPractised ? NumberAt(4) : 0;
    public DateTime LastAttemptTime => Times.Parse(TextAt(5));

    /// <summary>The mark of the pupil's last practice, out of ten; null if the pupil hasn't practised.</summary>
    public int? Mark => HasPractised ? NumberAt(7) : null;
}
