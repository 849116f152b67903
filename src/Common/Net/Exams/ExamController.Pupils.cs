namespace Vantoq.Common;

/// <summary>A pupil's exams and attempts, and what the teacher learns of them.</summary>
public static partial class ExamController
{
    public static void TryToGetStudentExam(
        AS_AccountInfo accountInfo,
        string account,
        string accountType,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(ExamEndpoints.OfPupil, accountInfo, results, callback, phpScriptsLocation, ("Accid", account), ("AccType", accountType));

    /// <summary>Sections: "Notification_Data" with a row for each exam that waits, "User_LeaderBoard_Data" with the pupil's own row.</summary>
    public static void GetExamNotification(
        AS_AccountInfo accountInfo,
        string Accid,
        string stdid,
        string countryid,
        string notificationToken,
        string isaccid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Notices(NotificationEndpoints.Exams, accountInfo, Accid, stdid, countryid, notificationToken, isaccid, phpScriptsLocation)
            .Rows(results, callback, "Successfully downloaded data from student Exams " + accountInfo.Id);

    internal static Request Notices(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        string account,
        string pupil,
        string country,
        string token,
        string isaccid,
        string? phpScriptsLocation
    ) =>
        new(endpoint, ("Accid", account), ("Countryid", country), ("Studentid", pupil), ("token", token), ("isaccid", isaccid))
        {
            Base = phpScriptsLocation,
            Opening = "set data in user with id " + accountInfo.Id,
        };

    /// <summary>A row for each exam that the pupil who is signed in can take now: its id, its name, and how many more tries its teacher has given.</summary>
    public static void GetMessages(string topic, string token, ReplyRows results, Action<string>? callback) =>
        new Request(NotificationEndpoints.Messages, ("topic", topic), ("token", token)).Rows(results, callback, "");

    // ---- an attempt, in this order

    public static void TryGetExamSettingForAttempt(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        GeneralModel.generalGet(
            accountInfo,
            ExamTables.Settings,
            ExamTables.SettingColumns,
            Conditions.OfExam(examId),
            results,
            callback,
            phpScriptsLocation
        );

    /// <summary>Four fields; "0" stands for a check that failed: attempts left, begun, not over, meant for this pupil.</summary>
    public static void TryGetAttemptExamCheck(
        AS_AccountInfo accountInfo,
        string pupil,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(ExamEndpoints.MayBegin, accountInfo, results, callback, phpScriptsLocation, ("stuId", pupil), ("examId", examId));

    public static void TryAddExamAttempt(
        AS_AccountInfo accountInfo,
        string examId,
        string pupil,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        GeneralModel.generalAdd(
            accountInfo,
            ExamTables.Attempts,
            ExamTables.AttemptColumns,
            ExamTables.Attempt(examId, pupil),
            callback,
            phpScriptsLocation
        );

    public static void TryUpdateIsStarted(
        AS_AccountInfo accountInfo,
        string examId,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.generalEdit(accountInfo, ExamTables.Exams, examId, ExamTables.Started, "1", callback, phpScriptsLocation);

    public static void TryUpdateExamMark(
        AS_AccountInfo accountInfo,
        string pupil,
        string examId,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(ExamEndpoints.UpdateMark, ("StdID", pupil), ("ExamID", examId))
        {
            Base = phpScriptsLocation,
            Opening = "Inserting exercise result as user with id " + accountInfo.Id,
        }.Do(Command.Add, callback);

    /// <summary>The pupil's results in an exam, newest first.</summary>
    public static void TryToGetExamAttempts(
        AS_AccountInfo accountInfo,
        string pupil,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        GeneralModel.generalGet(
            accountInfo,
            ExamTables.Results,
            ExamTables.ResultColumns,
            Conditions.ResultsOfExam(pupil, examId),
            results,
            callback,
            phpScriptsLocation
        );

    // ---- for the teacher

    public static void AddOneMoreTryForUser(string examId, string pupil, Action<string>? callback, string? phpScriptsLocation = null) =>
        new Request(ExamEndpoints.AddTry, ("ExamID", examId), ("StdID", pupil))
        {
            Base = phpScriptsLocation,
            Opening = "Adding one more for student with id " + pupil,
        }.Do(Command.Add, callback);

    public static void GetStudentNotTakeTest(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(ExamEndpoints.Absent, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    public static void GetStudentTakeTest(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(ExamEndpoints.Taken, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    /// <param name="forPicked">The exam is for pupils who were picked one by one.</param>
    public static void GetStudentCountExam(
        AS_AccountInfo accountInfo,
        string examId,
        bool forPicked,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            forPicked ? ExamEndpoints.CountsOfPicked : ExamEndpoints.Counts,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("ExamID", examId)
        );

    public static void StudentGroups(
        AS_AccountInfo accountInfo,
        IEnumerable<long> classes,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            ExamEndpoints.Groups,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("Accid", accountInfo["id"]),
            ("CountryID", accountInfo["country"]),
            ("ClassesID", string.Join(',', classes))
        );

    public static void TryGetExamStudentsMark(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(ExamEndpoints.Marks, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    public static void GetReportData(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(ExamEndpoints.Summary, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    public static void TryGetLessonsSkills(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(ExamEndpoints.Skills, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));
}
