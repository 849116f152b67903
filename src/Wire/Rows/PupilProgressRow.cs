namespace Vantoq.Wire;

/// <summary>How many of a teacher's pupils have practised a lesson, and their average mark (<see cref="CurriculumEndpoints.Lessons"/>).</summary>
public sealed class PupilProgressRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string LessonId => TextAt(0);
    public int PupilCount => NumberAt(1);
    public int PractisedPupilCount => NumberAt(2);

    /// <summary>The pupils' average mark out of 100; null if nobody has practised the lesson.</summary>
    public int? AverageMark => PractisedPupilCount > 0 ? NumberAt(3) : null;
}
