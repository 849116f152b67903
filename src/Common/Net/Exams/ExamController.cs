namespace Vantoq.Common;

/// <summary>Requests about exams. This part of the class contains the requests for creating, changing and listing exams.</summary>
public static partial class ExamController
{
    /// <summary>Loads the classes to which the user can give exams (<see cref="TaughtClassRow"/>).</summary>
    public static void TryGeGredeID(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            PupilEndpoints.ClassesOfStaff,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("accid", accountInfo["id"]),
            ("accountType", CurrentUser.AccountTypeNumber)
        );

    // ---- a teacher's exams

    /// <summary>Loads the user's own exams (<see cref="ExamRow"/>).</summary>
    public static void TryGetExam(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(ExamEndpoints.ExamsOfAuthor, accountInfo, results, callback, phpScriptsLocation, ("Accid", accountInfo["id"]));

    /// <summary>Loads exams by other authors for pupils whom the user may see.</summary>
    public static void TryGetExamsOfOthers(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(ExamEndpoints.ExamsOfOthers, accountInfo, results, callback, phpScriptsLocation);

    /// <summary>Loads the exams that pupils couldn't take any more after moving to another class. Columns: 0 id, 1 name.</summary>
    public static void TryGetExamsOpenForPupils(
        AS_AccountInfo accountInfo,
        IEnumerable<string> pupilIds,
        string newClassId,
        ReplyRows results,
        Action<string>? callback
    ) =>
        RequestRows(
            ExamEndpoints.OpenExamsOfPupils,
            accountInfo,
            results,
            callback,
            null,
            ("accid", string.Join(',', pupilIds)),
            ("Classid", newClassId)
        );

    /// <summary>Loads an exam for editing or viewing (<see cref="ExamDetailsRow"/>).</summary>
    public static void TryEditExam(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(ExamEndpoints.Details, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    public static void TryGetExamAdvancedSetting(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(ExamEndpoints.Settings, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    /// <summary>Creates an exam as a draft.</summary>
    public static void TryInsertExamSetting(
        AS_AccountInfo accountInfo,
        string schoolId,
        ExamContent exam,
        int totalMark,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        SendChange(
            ExamEndpoints.Insert,
            callback,
            phpScriptsLocation,
            [.. exam.ToFormFields($"{accountInfo["id"]}", schoolId, "", ExamStatus.Draft, totalMark)]
        );

    /// <summary>Saves the changes to an exam.</summary>
    public static void TryUPDATEExamSetting(
        AS_AccountInfo accountInfo,
        string schoolId,
        string examId,
        ExamStatus status,
        ExamContent exam,
        int totalMark,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        SendChange(
            ExamEndpoints.Update,
            callback,
            phpScriptsLocation,
            [
                ("ExamID", examId),
                ("AdvancedSettings", "True"),
                .. exam.ToFormFields($"{accountInfo["id"]}", schoolId, examId, status, totalMark),
                ("UpdateSectionAndQus", exam.Sections.Count == 0 ? "1" : "0"),
            ]
        );

    public static void CopyExam(string examId, string name, Action<string>? callback, string? phpScriptsLocation = null) =>
        SendChange(ExamEndpoints.Copy, callback, phpScriptsLocation, ("ExamID", examId), ("ExamName", name));

    public static void TryDropExam(string examId, Action<string>? callback, string? phpScriptsLocation = null) =>
        SendChange(ExamEndpoints.Delete, callback, phpScriptsLocation, ("ExamID", examId));

    // ---- starting and stopping exams, announcing results

    /// <summary>The server's reply to starting an exam that has too few questions.</summary>
    public const string NotEnoughQuestions = "error_NotEnoughQusForActivate";

    /// <summary>Changes the status of several exams.</summary>
    /// <param name="examIdsStartingNow">The ids of those exams that have no fixed start time, and begin now.</param>
    public static void TryEditExamStatus(
        IEnumerable<string> examIds,
        IEnumerable<string> examIdsStartingNow,
        ExamStatus status,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        SendChange(
            ExamEndpoints.ChangeStatus,
            callback,
            phpScriptsLocation,
            ("ExamID", string.Join(',', examIds)),
            ("value", NumberText.Format((int)status)),
            ("ExamIdDateStart", string.Join(',', examIdsStartingNow))
        );

    public static void updateExamsColumn(
        AS_AccountInfo accountInfo,
        string examId,
        ExamColumn column,
        string value,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        SendChange(
            ExamEndpoints.ChangeColumn,
            callback,
            phpScriptsLocation,
            ("ExamID", examId),
            ("value", value),
            ("Column", column.ToString()),
            ("Accid", accountInfo["id"])
        );

    /// <summary>Ends a running exam, or begins an exam that has no fixed start time.</summary>
    public static void updateDateExams(
        AS_AccountInfo accountInfo,
        string examId,
        bool isEnd,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        SendChange(
            ExamEndpoints.BeginOrEnd,
            callback,
            phpScriptsLocation,
            ("ExamID", examId),
            ("IsStart", isEnd ? "0" : "1"),
            ("IsEnd", isEnd ? "1" : "0"),
            ("Accid", accountInfo["id"])
        );

    // ---- default settings of new exams

    /// <summary>Loads the default settings for a new exam (<see cref="ExamDefaultsRow"/>).</summary>
    public static void TryGetExamSetting(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            ExamEndpoints.NewExamDefaults,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("Accid", accountInfo["id"]),
            ("CountryID", accountInfo["country"])
        );

    public static void TryGetSchoolDefaults(
        AS_AccountInfo accountInfo,
        string schoolId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            ExamEndpoints.SchoolDefaults,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("Accid", accountInfo["id"]),
            ("CountryID", accountInfo["country"]),
            ("SchoolID", schoolId)
        );

    public static void TrySaveSchoolDefaults(
        AS_AccountInfo accountInfo,
        string schoolId,
        ExamSettings settings,
        Action<string>? callback,
        string? phpScriptsLocation = null
    )
    {
        // the server only reads the settings at the end
        string[] defaultsRow =
        [
            $"{accountInfo["country"]}",
            schoolId,
            "1",
            "2",
            $"{accountInfo["id"]}",
            .. settings.Values.Select(NumberText.Format),
        ];
        SendChange(ExamEndpoints.InsertDefaults, callback, phpScriptsLocation, ("data", string.Join('!', defaultsRow)));
    }

    static void RequestRows(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        params Field[] fields
    ) =>
        new Request(endpoint, fields)
        {
            BaseAddress = phpScriptsLocation,
            ReportsConnectionError = true,
            StartMessage = "set data in user with id " + accountInfo.Id,
        }.ReadRows(results, callback, "Successfully downloaded data for user with id " + accountInfo.Id);

    static void SendChange(Endpoint endpoint, Action<string>? callback, string? phpScriptsLocation, params Field[] fields) =>
        new Request(endpoint, fields)
        {
            BaseAddress = phpScriptsLocation,
            ReportsConnectionError = true,
            StartMessage = "set data Exam ",
        }.ReadText(callback);
}

/// <summary>The columns of an exam that <see cref="ExamController.updateExamsColumn"/> can change.</summary>
public enum ExamColumn
{
    ExamStatus,
    EndDateTime,
    ExamTime,
    IsResultsAnnounced,
    IsAnsAnnounced,
}
