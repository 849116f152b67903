namespace Vantoq.Common;

/// <summary>Requests for pupils who take exams, and for teachers who read the results.</summary>
public static partial class ExamController
{
    /// <summary>Loads a pupil's own exams (<see cref="PupilExamRow"/>).</summary>
    public static void TryToGetStudentExam(
        AS_AccountInfo accountInfo,
        string accountId,
        string accountType,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            ExamEndpoints.ExamsOfPupil,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("Accid", accountId),
            ("AccType", accountType)
        );

    /// <summary>
    /// Loads the exams that a pupil still has to take. The reply has the sections "Notification_Data" with a row for each exam, and
    /// "User_LeaderBoard_Data" with the pupil's points and level.
    /// </summary>
    /// <param name="isaccid">"1" if the push token is for an account, "0" if it is for a pupil.</param>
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
        CreateNotificationRequest(
                NotificationEndpoints.ExamNotifications,
                accountInfo,
                Accid,
                stdid,
                countryid,
                notificationToken,
                isaccid,
                phpScriptsLocation
            )
            .ReadRows(results, callback, "Successfully downloaded data from student Exams " + accountInfo.Id);

    internal static Request CreateNotificationRequest(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        string accountId,
        string pupilId,
        string countryId,
        string pushToken,
        string isaccid,
        string? phpScriptsLocation
    ) =>
        new(endpoint, ("Accid", accountId), ("Countryid", countryId), ("Studentid", pupilId), ("token", pushToken), ("isaccid", isaccid))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = "set data in user with id " + accountInfo.Id,
        };

    /// <summary>
    /// Loads the running exams that the pupil still has to take. Columns: 0 id, 1 name, 2 how many further attempts the teacher has allowed.
    /// </summary>
    public static void GetMessages(string topic, string token, ReplyRows results, Action<string>? callback) =>
        new Request(NotificationEndpoints.OpenExams, ("topic", topic), ("token", token)).ReadRows(results, callback, "");

    // ---- taking an exam; the program sends these requests in this order

    public static void TryGetExamSettingForAttempt(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        GeneralModel.generalGet(
            accountInfo,
            ExamTables.SettingsTables,
            ExamTables.SettingColumns,
            Conditions.ForExam(examId),
            results,
            callback,
            phpScriptsLocation
        );

    /// <summary>
    /// Asks whether the pupil can begin an attempt. The reply begins with four conditions, each "1" if met and "0" if not: the pupil has attempts left,
    /// the exam has begun, the exam isn't over, and the exam is meant for this pupil.
    /// </summary>
    public static void TryGetAttemptExamCheck(
        AS_AccountInfo accountInfo,
        string pupilId,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            ExamEndpoints.CheckMayBegin,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("stuId", pupilId),
            ("examId", examId)
        );

    public static void TryAddExamAttempt(
        AS_AccountInfo accountInfo,
        string examId,
        string pupilId,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        GeneralModel.generalAdd(
            accountInfo,
            ExamTables.AttemptsTable,
            ExamTables.AttemptColumns,
            ExamTables.AttemptValues(examId, pupilId),
            callback,
            phpScriptsLocation
        );

    /// <summary>Tells the server that the pupil has started the exam.</summary>
    public static void TryUpdateIsStarted(
        AS_AccountInfo accountInfo,
        string examId,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.generalEdit(accountInfo, ExamTables.ExamsTable, examId, ExamTables.StartedColumn, "1", callback, phpScriptsLocation);

    /// <summary>
    /// Asks whether the server has a mark for the pupil's exam. The program sends this request after the pupil has handed in the exam.
    /// </summary>
    public static void TryUpdateExamMark(
        AS_AccountInfo accountInfo,
        string pupilId,
        string examId,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(ExamEndpoints.UpdateMark, ("StdID", pupilId), ("ExamID", examId))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = "Inserting exercise result as user with id " + accountInfo.Id,
        }.Execute(ChangeMessages.Add, callback);

    /// <summary>Loads the results of a pupil's attempts at an exam, the newest first.</summary>
    public static void TryToGetExamAttempts(
        AS_AccountInfo accountInfo,
        string pupilId,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        GeneralModel.generalGet(
            accountInfo,
            ExamTables.ResultsTable,
            ExamTables.ResultColumns,
            Conditions.ResultsOfExam(pupilId, examId),
            results,
            callback,
            phpScriptsLocation
        );

    // ---- results for teachers

    /// <summary>Allows a pupil another attempt at an exam.</summary>
    public static void AddOneMoreTryForUser(string examId, string pupilId, Action<string>? callback, string? phpScriptsLocation = null) =>
        new Request(ExamEndpoints.AllowAnotherAttempt, ("ExamID", examId), ("StdID", pupilId))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = "Adding one more for student with id " + pupilId,
        }.Execute(ChangeMessages.Add, callback);

    /// <summary>Loads the pupils who haven't taken an exam (<see cref="AbsentPupilRow"/>).</summary>
    public static void GetStudentNotTakeTest(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(ExamEndpoints.AbsentPupils, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    /// <summary>Loads how many pupils have taken an exam (first row) and how many haven't (second row).</summary>
    public static void GetStudentTakeTest(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(ExamEndpoints.ParticipationCounts, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    /// <summary>Loads how many pupils an exam is meant for (row 1), how many have taken the exam (row 2), and how many haven't (row 3).</summary>
    /// <param name="isForPickedPupils">Whether the exam is for pupils who were picked one by one, not for whole classes.</param>
    public static void GetStudentCountExam(
        AS_AccountInfo accountInfo,
        string examId,
        bool isForPickedPupils,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            isForPickedPupils ? ExamEndpoints.PickedPupilCounts : ExamEndpoints.PupilCounts,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("ExamID", examId)
        );

    /// <summary>Loads the mastery levels by which a teacher can choose the pupils for an exam.</summary>
    public static void StudentGroups(
        AS_AccountInfo accountInfo,
        IEnumerable<long> classIds,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            ExamEndpoints.MasteryGroups,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("Accid", accountInfo["id"]),
            ("CountryID", accountInfo["country"]),
            ("ClassesID", string.Join(',', classIds))
        );

    public static void TryGetExamStudentsMark(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(ExamEndpoints.PupilMarks, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    /// <summary>Loads the summary of an exam's results (<see cref="ExamSummaryRow"/>).</summary>
    public static void GetReportData(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(ExamEndpoints.Summary, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    /// <summary>Loads how well an exam's questions were answered, by skill and difficulty (<see cref="ExamSkillRow"/>).</summary>
    public static void TryGetLessonsSkills(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(ExamEndpoints.SkillResults, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));
}
