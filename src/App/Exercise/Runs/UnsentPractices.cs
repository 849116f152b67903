namespace Vantoq.App;

/// <summary>
/// Finished practices that the school hasn't confirmed. They outlive the program, every pupil of a shared computer has its own, and they are sent again
/// when the pupil's home opens. The server recognises one that has arrived before.
/// </summary>
public static class UnsentPractices
{
    sealed record Result(string Master, string Details, string Lessons)
    {
        public Result(PracticeRecord record, string lessons)
            : this(record.Master, record.Details, lessons) { }

        public string Row => ValueList.Row(Master, Details, Lessons);
    }

    static string Name => $"practices-{ReplyRow.Whole(SignedIn.PupilId)}";

    /// <summary>Only pupils' results are kept: teachers practise, too, but lose nothing.</summary>
    static bool IsPupil => SignedIn.CollectsPoints;

    /// <summary>The key of the text about a result that hasn't arrived: it is kept, or lost when the program is closed. Null for everybody but pupils.</summary>
    public static string? Outlook =>
        !IsPupil ? null
        : EncryptedStore.IsOnDisk(Name) ? "ResultNotSaved"
        : "ResultNotKept";

    public static void Keep(PracticeRecord record, string lessons)
    {
        if (IsPupil)
            Store(Name, [.. Kept(Name), new(record, lessons)]);
    }

    public static void Confirm(PracticeRecord record, string lessons) => Confirm(Name, new(record, lessons));

    /// <summary>Sends them again in the background. What doesn't arrive now is sent the next time.</summary>
    /// <param name="arrived">Called when the school has them all.</param>
    public static void SendAgain(Action arrived)
    {
        if (!IsPupil)
            return;
        var name = Name;
        foreach (var result in Kept(name))
        {
            ReplyRows saved = [];
            ExerciseController.Save(SignedIn.Account, result.Master, result.Details, result.Lessons, saved, message =>
            {
                if (AS_ErrorHandling.IsAnError(message))
                    return;
                Confirm(name, result);
                if (Kept(name).Count == 0)
                    arrived();
            });
        }
    }

    static void Confirm(string name, Result result)
    {
        var kept = Kept(name);
        if (kept.Remove(result))
            Store(name, kept);
    }

    static List<Result> Kept(string name) =>
        EncryptedStore.Read(name) is { } text
            ? [.. ValueList.ReadRows(text).Select(row => new Result(row[0] ?? "", row[1] ?? "", row[2] ?? ""))]
            : [];

    static void Store(string name, List<Result> results)
    {
        if (results.Count == 0)
            EncryptedStore.Delete(name);
        else
            EncryptedStore.Keep(name, ValueList.Rows(results.Select(result => result.Row)));
    }
}
