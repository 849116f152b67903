namespace Vantoq.Wire;

/// <summary>An exam that pupils can take now (<see cref="NotificationEndpoints.OpenExams"/>, <see cref="ExamEndpoints.OpenExamsOfPupils"/>).</summary>
public sealed class OpenExamRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public string Name => TextAt(1);

    /// <summary>How many further attempts the teacher has allowed the pupil. Only <see cref="NotificationEndpoints.OpenExams"/> sends this column.</summary>
    public int ExtraAttemptCount => NumberAt(2);
}
