namespace Vantoq.Wire;

/// <summary>One of those whom an exam is about, and what it has done (<see cref="ExamEndpoints.Pupils"/>).</summary>
public sealed class ExamPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public string Name => Text(1);
    public int Avatar => Number(2);
    public string ClassName => Text(4);

    /// <summary>When the attempt that counts was handed in, of somebody who took it.</summary>
    public DateTime TakenAt => Times.Read(Text(5));

    /// <summary>How long the attempt that counts took. It travels as hours and minutes, "0:25".</summary>
    public int Minutes => Text(6).Split(':') is [var hours, var minutes, ..] ? Whole(hours) * 60 + Whole(minutes) : 0;

    /// <summary>Also those that were begun and never handed in.</summary>
    public int Attempts => Number(7);
    public int Mark => Number(8);
    public bool WasTaken => Flag(9);

    /// <summary>No longer at the school.</summary>
    public bool HasLeft => Flag(10);

    /// <summary>Which of the attempts gives the mark, from 1 on.</summary>
    public int CountedAttempt => Number(11);

    /// <summary>Today's class and level are among those that may take the exam.</summary>
    public bool MayTryAgain => Flag(12);

    /// <summary>When the attempt that counts was begun. The school's clock says so, whatever a pupil's computer tells of the time it took.</summary>
    public DateTime BegunAt => Text(13) is { Length: > 0 } begun ? Times.Read(begun) : TakenAt.AddMinutes(-Minutes);

    /// <summary>Somebody who is in it, or could still begin.</summary>
    public bool CanHandIn => Flag(14);
}
