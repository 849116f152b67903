namespace Vantoq.App;

/// <summary>
/// Saves exams that pupils haven't handed in yet on this computer, separately for each pupil. The files are encrypted with a key that the server
/// sends with the attempt.
/// </summary>
public static class UnfinishedExamStore
{
    static AS_AccountInfo Account => CurrentUser.Account;
    static string PupilPrefix => $"exam-{ReplyRow.ParseInteger(CurrentUser.PupilId)}";

    static string StoreNameOf(string examId) => $"{PupilPrefix}-{examId}";

    static string StoreNameOf(ExamAttempt attempt) => StoreNameOf(attempt.ExamId);

    public static bool HasAny => EncryptedStore.HasTextNamed(PupilPrefix);

    public static Task Save(ExamAttempt attempt) => EncryptedStore.Save(StoreNameOf(attempt), attempt.Serialize(), attempt.EncryptionKey);

    /// <summary>Whether the exam was written to the disk. If not, its answers are lost when the program is closed.</summary>
    public static bool IsOnDisk(ExamAttempt attempt) => EncryptedStore.IsSavedOnDisk(StoreNameOf(attempt));

    /// <summary>
    /// Whether the pupil has continued the exam on another computer that uses the same saved file. This can happen if users' folders are on a server.
    /// </summary>
    public static bool IsTakenOver(ExamAttempt attempt) => EncryptedStore.WasChangedElsewhere(StoreNameOf(attempt));

    public static void Delete(ExamAttempt attempt) => EncryptedStore.Delete(StoreNameOf(attempt));

    /// <summary>Loads the exam as it was last saved, with the time that remained then. Returns null if it can't be read.</summary>
    public static ExamAttempt? Reload(ExamAttempt attempt) => Load(attempt.ExamId, attempt.EncryptionKey);

    static ExamAttempt? Load(string examId, string encryptionKey)
    {
        if (
            EncryptedStore.Read(StoreNameOf(examId), encryptionKey) is not { } text
            || ExamAttempt.Deserialize(text) is not { } attempt
            || attempt.ExamId != examId
        )
            return null;
        attempt.EncryptionKey = encryptionKey;
        return attempt;
    }

    /// <summary>
    /// Loads the unfinished attempts at these exams that are saved on this computer, and updates them with the exams' current times.
    /// </summary>
    public static IEnumerable<ExamAttempt> LoadAll(params IEnumerable<PupilExamRow> exams)
    {
        if (!HasAny)
            yield break;
        foreach (var exam in exams)
            if (exam.AttemptKey != "" && Load(exam.Id, exam.AttemptKey) is { } attempt)
            {
                attempt.UpdateFrom(exam);
                yield return attempt;
            }
    }

    /// <summary>Of the unfinished attempts that can still be handed in, loads the one whose exam ends first. Returns null if there is none.</summary>
    public static ExamAttempt? LoadFirstToClose(IEnumerable<PupilExamRow> exams) =>
        LoadAll(exams).Where(attempt => attempt.CanBeHandedIn).MinBy(attempt => attempt.ClosingTime);

    /// <summary>
    /// Loads the pupil's exams. The callback gets null if the reply is missing or empty. An empty reply can come from a faulty network device, and
    /// mustn't end a running exam.
    /// </summary>
    public static void RequestExams(Action<IReadOnlyList<PupilExamRow>?> callback)
    {
        ReplyRows exams = [];
        ServerClock.Synchronize(
            _ => callback(exams.Count == 0 ? null : exams.ConvertAll(row => new PupilExamRow(row))),
            onSynchronized =>
                ExamController.TryToGetStudentExam(
                    Account,
                    CurrentUser.Pupil.AccountId,
                    CurrentUser.AccountTypeNumber,
                    exams,
                    onSynchronized
                )
        );
    }
}
