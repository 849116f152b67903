namespace Vantoq.Common;

/// <summary>The requests about exams: here those that make, change and list them.</summary>
public static partial class ExamController
{
    /// <summary>The classes that the account can give exams to: <see cref="TaughtClassRow"/>.</summary>
    public static void TryGeGredeID(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            PupilEndpoints.ClassesOfStaff,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("accid", accountInfo["id"]),
            ("accountType", SignedIn.TypeNumber)
        );

    // ---- the author's exams

    public static void TryGetExam(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(ExamEndpoints.OfAuthor, accountInfo, results, callback, phpScriptsLocation, ("Accid", accountInfo["id"]));

    /// <summary>Exams that others made for pupils whom the account may see.</summary>
    public static void TryGetExamsOfOthers(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(ExamEndpoints.OfOthers, accountInfo, results, callback, phpScriptsLocation);

    /// <summary>Exams that these pupils would lose by moving to the new class: 0 id, 1 name.</summary>
    public static void TryGetExamsOpenForPupils(
        AS_AccountInfo accountInfo,
        IEnumerable<string> pupils,
        string newClass,
        ReplyRows results,
        Action<string>? callback
    ) =>
        Rows(ExamEndpoints.OpenForPupils, accountInfo, results, callback, null, ("accid", string.Join(',', pupils)), ("Classid", newClass));

    public static void TryEditExam(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(ExamEndpoints.Details, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    public static void TryGetExamAdvancedSetting(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(ExamEndpoints.Settings, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    /// <summary>Stores a new exam as a draft.</summary>
    public static void TryInsertExamSetting(
        AS_AccountInfo accountInfo,
        string school,
        ExamContent exam,
        int totalMark,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Change(
            ExamEndpoints.Insert,
            callback,
            phpScriptsLocation,
            [.. exam.Write($"{accountInfo["id"]}", school, "", ExamStatus.Draft, totalMark)]
        );

    public static void TryUPDATEExamSetting(
        AS_AccountInfo accountInfo,
        string school,
        string examId,
        ExamStatus status,
        ExamContent exam,
        int totalMark,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Change(
            ExamEndpoints.Update,
            callback,
            phpScriptsLocation,
            [
                ("ExamID", examId),
                ("AdvancedSettings", "True"),
                .. exam.Write($"{accountInfo["id"]}", school, examId, status, totalMark),
                ("UpdateSectionAndQus", exam.Sections.Count == 0 ? "1" : "0"),
            ]
        );

    public static void CopyExam(string examId, string name, Action<string>? callback, string? phpScriptsLocation = null) =>
        Change(ExamEndpoints.Copy, callback, phpScriptsLocation, ("ExamID", examId), ("ExamName", name));

    public static void TryDropExam(string examId, Action<string>? callback, string? phpScriptsLocation = null) =>
        Change(ExamEndpoints.Drop, callback, phpScriptsLocation, ("ExamID", examId));

    // ---- starting, stopping, announcing

    /// <summary>The server's answer when an exam with too few questions is to be started.</summary>
    public const string NotEnoughQuestions = "error_NotEnoughQusForActivate";

    /// <param name="fromNow">Exams without a fixed start, which begin now.</param>
    public static void TryEditExamStatus(
        IEnumerable<string> exams,
        IEnumerable<string> fromNow,
        ExamStatus status,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Change(
            ExamEndpoints.ChangeStatus,
            callback,
            phpScriptsLocation,
            ("ExamID", string.Join(',', exams)),
            ("value", NumberText.Of((int)status)),
            ("ExamIdDateStart", string.Join(',', fromNow))
        );

    public static void updateExamsColumn(
        AS_AccountInfo accountInfo,
        string examId,
        ExamColumn column,
        string value,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Change(
            ExamEndpoints.ChangeColumn,
            callback,
            phpScriptsLocation,
            ("ExamID", examId),
            ("value", value),
            ("Column", column.ToString()),
            ("Accid", accountInfo["id"])
        );

    /// <summary>Ends a running exam now, or begins one without a fixed start.</summary>
    public static void updateDateExams(
        AS_AccountInfo accountInfo,
        string examId,
        bool ends,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Change(
            ExamEndpoints.BeginOrEnd,
            callback,
            phpScriptsLocation,
            ("ExamID", examId),
            ("IsStart", ends ? "0" : "1"),
            ("IsEnd", ends ? "1" : "0"),
            ("Accid", accountInfo["id"])
        );

    // ---- what a new exam begins with

    public static void TryGetExamSetting(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            ExamEndpoints.NewExam,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("Accid", accountInfo["id"]),
            ("CountryID", accountInfo["country"])
        );

    public static void TryGetSchoolDefaults(
        AS_AccountInfo accountInfo,
        string school,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            ExamEndpoints.Defaults,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("Accid", accountInfo["id"]),
            ("CountryID", accountInfo["country"]),
            ("SchoolID", school)
        );

    public static void TrySaveSchoolDefaults(
        AS_AccountInfo accountInfo,
        string school,
        ExamSettings settings,
        Action<string>? callback,
        string? phpScriptsLocation = null
    )
    {
        string[] data = [$"{accountInfo["country"]}", school, "1", "2", $"{accountInfo["id"]}", .. settings.Values.Select(NumberText.Of)];
        Change(ExamEndpoints.InsertDefaults, callback, phpScriptsLocation, ("data", string.Join('!', data)));
    }

    static void Rows(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        params Field[] fields
    ) =>
        new Request(endpoint, fields)
        {
            Base = phpScriptsLocation,
            NamesFault = true,
            Opening = "set data in user with id " + accountInfo.Id,
        }.Rows(results, callback, "Successfully downloaded data for user with id " + accountInfo.Id);

    static void Change(Endpoint endpoint, Action<string>? callback, string? phpScriptsLocation, params Field[] fields) =>
        new Request(endpoint, fields)
        {
            Base = phpScriptsLocation,
            NamesFault = true,
            Opening = "set data Exam ",
        }.Text(callback);
}

/// <summary>The columns of a stored exam that can be changed one by one.</summary>
public enum ExamColumn
{
    ExamStatus,
    EndDateTime,
    ExamTime,
    IsResultsAnnounced,
    IsAnsAnnounced,
}
