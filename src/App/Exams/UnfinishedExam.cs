namespace Vantoq.App;

/// <summary>
/// An exam that a pupil has begun and not handed in. It outlives the program, every pupil of a shared computer has its own, and only with the key that the server
/// hands out with the attempt can it be opened.
/// </summary>
public static class UnfinishedExam
{
    static AS_AccountInfo Account => SignedIn.Account;
    static string Name => $"exam-{ReplyRow.Whole(SignedIn.PupilId)}";

    public static bool IsThere => SafeKeeping.Has(Name);
    public static void Save(ExamRun run) => SafeKeeping.Keep(Name, run.Write(), run.Key);
    public static void Forget() => SafeKeeping.GiveUp(Name);

    /// <summary>As it was kept last: its clock has stood still since.</summary>
    public static ExamRun? Again(ExamRun run) => Read(run.Key);
    static ExamRun? Read(string key)
    {
        if (SafeKeeping.Read(Name, key) is not { } text || ExamRun.Read(text) is not { } run) return null;
        run.Key = key;
        return run;
    }

    /// <summary>The one that belongs to an exam of the pupil, as the server knows it now.</summary>
    public static ExamRun? Of(IReadOnlyList<PupilExamRow> exams)
    {
        if (!IsThere) return null;
        foreach (var key in exams.Select(exam => exam.Key).Distinct().OrderBy(key => key == ""))
            if (Read(key) is { } run && exams.FirstOrDefault(exam => exam.Id == run.Exam && exam.Key == key) is { } exam)
            {
                run.Take(exam);
                return run;
            }
        return null;
    }

    /// <summary>
    /// Asks for the pupil's exams. Nothing, where the server is silent: an empty answer may come from somebody else on the way, and mustn't end an exam.
    /// </summary>
    public static void AskForExams(Action<IReadOnlyList<PupilExamRow>?> told)
    {
        ReplyRows exams = [];
        ServerClock.Ask(_ => told(exams.Count == 0 ? null : exams.ConvertAll(row => new PupilExamRow(row))),
            next => ExamController.TryToGetStudentExam(Account, SignedIn.Pupil.Account, SignedIn.TypeNumber, exams, next));
    }
}
