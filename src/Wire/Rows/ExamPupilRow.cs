namespace Vantoq.Wire;

/// <summary>A pupil for whom an exam is meant, with the pupil's attempts and mark (<see cref="ExamEndpoints.Pupils"/>).</summary>
public sealed class ExamPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public string Name => TextAt(1);
    public int Avatar => NumberAt(2);
    public string ClassName => TextAt(4);

    /// <summary>When the pupil handed in the attempt that counts. Only valid if the exam was taken.</summary>
    public DateTime HandedInAt => Times.Parse(TextAt(5));

    /// <summary>How many minutes the attempt that counts took. The server sends hours and minutes, such as "0:25".</summary>
    public int DurationMinutes =>
        TextAt(6).Split(':') is [var hours, var minutes, ..] ? ParseInteger(hours) * 60 + ParseInteger(minutes) : 0;

    /// <summary>The number of the pupil's attempts, including those that were never handed in.</summary>
    public int AttemptCount => NumberAt(7);
    public int Mark => NumberAt(8);
    public bool HasTakenExam => FlagAt(9);

    /// <summary>Whether the pupil is no longer at the school.</summary>
    public bool HasLeft => FlagAt(10);

    /// <summary>The number of the attempt whose mark counts; the first attempt is 1.</summary>
    public int CountingAttemptNumber => NumberAt(11);

    public bool CanAllowAnotherAttempt => FlagAt(12);

    /// <summary>
    /// When the pupil began the attempt that counts, by the server's clock. If the server sends no time, it is calculated from the duration. That is
    /// less exact, because the pupil's computer measures the duration.
    /// </summary>
    public DateTime BegunAt => TextAt(13) is { Length: > 0 } begun ? Times.Parse(begun) : HandedInAt.AddMinutes(-DurationMinutes);

    /// <summary>Whether the pupil can still hand in the exam: has an unfinished attempt, or can begin one.</summary>
    public bool CanHandIn => FlagAt(14);
}
