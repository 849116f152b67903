namespace Vantoq.App;

/// <summary>
/// An exam that a pupil has begun and not handed in. It outlives the program, and every pupil of a shared computer has its own.
/// </summary>
public static class UnfinishedExam
{
    static string Name => $"exam-{ReplyRow.Whole(SignedIn.PupilId)}";

    public static ExamRun? Run => SafeKeeping.Read(Name) is { } text ? ExamRun.Read(text) : null;
    public static void Save(ExamRun run) => SafeKeeping.Keep(Name, run.Write());
    public static void Forget() => SafeKeeping.GiveUp(Name);
}
