namespace Vantoq.App;

/// <summary>
/// Saves the results of finished practices on this computer, separately for each pupil, until the server has confirmed them. They are sent again when
/// the pupil's home screen opens. The server recognises results that it already has.
/// </summary>
public static class UnsentPractices
{
    sealed record Result(string SummaryRow, string AnswerRows, string LessonIds)
    {
        public Result(PracticeRecord record, string lessonIds)
            : this(record.SummaryRow, record.AnswerRows, lessonIds) { }

        public string FormattedRow => ValueList.FormatRow(SummaryRow, AnswerRows, LessonIds);
    }

    static string StoreName => $"practices-{ReplyRow.ParseInteger(CurrentUser.PupilId)}";

    /// <summary>Whether the user's results are saved on this computer. Only users who can earn points need this.</summary>
    static bool SavesResults => CurrentUser.CanCollectPoints;

    /// <summary>
    /// The key of the error text that is shown when a result couldn't be sent. The text says whether the result is saved on this computer, or lost
    /// when the program is closed. Null for users whose results aren't saved.
    /// </summary>
    public static string? FailureTextTerm =>
        !SavesResults ? null
        : EncryptedStore.IsSavedOnDisk(StoreName) ? "ResultNotSaved"
        : "ResultNotKept";

    public static void Add(PracticeRecord record, string lessonIds)
    {
        if (SavesResults)
            WriteResults(StoreName, [.. ReadResults(StoreName), new(record, lessonIds)]);
    }

    public static void Remove(PracticeRecord record, string lessonIds) => Remove(StoreName, new(record, lessonIds));

    /// <summary>Sends the saved results again in the background. Results that fail stay saved until the next time.</summary>
    /// <param name="onAllSent">Called when the server has confirmed all results.</param>
    public static void ResendAll(Action onAllSent)
    {
        if (!SavesResults)
            return;
        var storeName = StoreName;
        foreach (var result in ReadResults(storeName))
        {
            ReplyRows reply = [];
            ExerciseController.Save(CurrentUser.Account, result.SummaryRow, result.AnswerRows, result.LessonIds, reply, message =>
            {
                if (AS_ErrorHandling.IsAnError(message))
                    return;
                Remove(storeName, result);
                if (ReadResults(storeName).Count == 0)
                    onAllSent();
            });
        }
    }

    static void Remove(string storeName, Result result)
    {
        var results = ReadResults(storeName);
        if (results.Remove(result))
            WriteResults(storeName, results);
    }

    static List<Result> ReadResults(string storeName) =>
        EncryptedStore.Read(storeName) is { } text
            ? [.. ValueList.ParseRows(text).Select(row => new Result(row[0] ?? "", row[1] ?? "", row[2] ?? ""))]
            : [];

    static void WriteResults(string storeName, List<Result> results)
    {
        if (results.Count == 0)
            EncryptedStore.Delete(storeName);
        else
            EncryptedStore.Save(storeName, ValueList.JoinRows(results.Select(result => result.FormattedRow)));
    }
}
