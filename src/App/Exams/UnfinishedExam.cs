namespace Vantoq.App;

/// <summary>
/// An exam that a pupil has begun and not handed in. It outlives the program, every pupil of a shared computer has its own, and only with the key that the server
/// hands out with the attempt can it be opened.
/// </summary>
public static class UnfinishedExam
{
    static AS_AccountInfo Account => SignedIn.Account;
    static string PupilsOwn => $"exam-{ReplyRow.Whole(SignedIn.PupilId)}";

    static string NameOf(string exam) => $"{PupilsOwn}-{exam}";

    static string NameOf(ExamRun run) => NameOf(run.Exam);

    public static bool IsThere => EncryptedStore.HasAny(PupilsOwn);

    public static Task Save(ExamRun run) => EncryptedStore.Keep(NameOf(run), run.Write(), run.Key);

    /// <summary>Whether the exam is on the disk. If not, the answers are lost when the program is closed.</summary>
    public static bool IsOnDisk(ExamRun run) => EncryptedStore.IsOnDisk(NameOf(run));

    /// <summary>Whether the pupil has gone on with the exam at another computer.</summary>
    public static bool GoesOnElsewhere(ExamRun run) => EncryptedStore.IsTakenOver(NameOf(run));

    public static void Forget(ExamRun run) => EncryptedStore.Delete(NameOf(run));

    /// <summary>The exam as it was saved last, with the time that was left then.</summary>
    public static ExamRun? Reload(ExamRun run) => Read(run.Exam, run.Key);

    static ExamRun? Read(string exam, string key)
    {
        if (EncryptedStore.Read(NameOf(exam), key) is not { } text || ExamRun.Read(text) is not { } run || run.Exam != exam)
            return null;
        run.Key = key;
        return run;
    }

    /// <summary>The unfinished attempts at these exams that are on this computer, with the times that the server has for them now.</summary>
    public static IEnumerable<ExamRun> Of(params IEnumerable<PupilExamRow> exams)
    {
        if (!IsThere)
            yield break;
        foreach (var exam in exams)
            if (exam.Key != "" && Read(exam.Id, exam.Key) is { } run)
            {
                run.Take(exam);
                yield return run;
            }
    }

    /// <summary>The unfinished attempt whose exam ends first, of those that can still be handed in.</summary>
    public static ExamRun? NextOf(IEnumerable<PupilExamRow> exams) => Of(exams).Where(run => run.CanBeHandedIn).MinBy(run => run.Closes);

    /// <summary>Asks for the pupil's exams. Null for no reply or an empty one: that may come from a device on the way, and mustn't end an exam.</summary>
    public static void AskForExams(Action<IReadOnlyList<PupilExamRow>?> callback)
    {
        ReplyRows exams = [];
        ServerClock.Ask(
            _ => callback(exams.Count == 0 ? null : exams.ConvertAll(row => new PupilExamRow(row))),
            next => ExamController.TryToGetStudentExam(Account, SignedIn.Pupil.Account, SignedIn.TypeNumber, exams, next)
        );
    }
}
