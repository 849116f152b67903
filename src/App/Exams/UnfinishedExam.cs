namespace Vantoq.App;

/// <summary>
/// An exam that a pupil has begun and not handed in. It outlives the program, and every pupil of a shared computer has its own.
/// </summary>
public static class UnfinishedExam
{
    static string Key => "examData_" + SignedIn.PupilId;

    public static bool Exists => Preferences.Has(Key);
    public static ExamRun? Run
    {
        get
        {
            if (!Exists) return null;
            var run = ExamRun.Read(Preferences.Text(Key));
            if (run == null) Forget();
            return run;
        }
    }
    public static void Save(ExamRun run) => Preferences.Set(Key, run.Write());
    public static void Forget() => Preferences.Delete(Key);
}
