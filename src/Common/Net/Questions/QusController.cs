namespace Vantoq.Common;

/// <summary>Requests about the questions of lessons, their solutions, and the messages that pupils get after an answer.</summary>
public static class QusController
{
    // ---- the questions of an exercise

    public static void TryToGetQus(
        AS_AccountInfo accountInfo,
        string columns,
        string cond,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.generalGet(accountInfo, "questions", columns, cond, results, callback, phpScriptsLocation);

    public static void TryToGetUnitQus(
        AS_AccountInfo accountInfo,
        string unitid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(QuestionEndpoints.QuestionsOfUnit, unitid, accountInfo, results, callback, phpScriptsLocation, ("unitid", unitid));

    public static void TryToGetRevisionQus(
        AS_AccountInfo accountInfo,
        string lessonsID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(QuestionEndpoints.RevisionQuestions, ("lessonsID", lessonsID)) { BaseAddress = phpScriptsLocation }.ReadRows(
            results,
            callback,
            "Successfully downloaded data for revision exam!"
        );

    public static void TryToGetLessonsPrepareQus(
        AS_AccountInfo accountInfo,
        string qusIDs,
        string lessonID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            QuestionEndpoints.PreparationQuestions,
            qusIDs,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("qusIDs", qusIDs),
            ("lessonID", lessonID),
            ("devicetype", DeviceDateInfo.GetUserDeviceType())
        );

    public static void TryToGetQusForBundle(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.TryToGetQusForBundle(results, callback, phpScriptsLocation);

    // ---- solutions and messages

    public static void TryToGetQusSolution(
        AS_AccountInfo accountInfo,
        string columns,
        string cond,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.generalGet(accountInfo, "SolutionsOfQuestions", columns, cond, results, callback, phpScriptsLocation);

    /// <summary>Loads the worked solutions of several questions.</summary>
    public static void TryToGetQusSolution2(
        AS_AccountInfo accountInfo,
        string qusIds,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(QuestionEndpoints.Solutions, qusIds, accountInfo, results, callback, phpScriptsLocation, ("qusIDs", qusIds));

    /// <summary>Tells the server that a pupil has looked at a question's solution.</summary>
    public static void TryToAddSolutionStepsClickToHistory(
        AS_AccountInfo accountInfo,
        string stdID,
        string qusID,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(QuestionEndpoints.LogSolutionView, ("StudentID", stdID), ("QusID", qusID)) { BaseAddress = phpScriptsLocation }.Execute(
            ChangeMessages.Add,
            callback
        );

    public static void tryToGetAnswerMessages(
        AS_AccountInfo accountInfo,
        string table,
        string columns,
        string cond,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.generalGet(accountInfo, table, columns, cond, results, callback, phpScriptsLocation);

    // ---- maintaining the questions

    public static void TryToAddQus(
        AS_AccountInfo accountInfo,
        string lessonId,
        string qusId,
        string isPublished,
        string difficulty,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(
            ToolEndpoints.AddQuestion,
            ("LessonID", lessonId),
            ("QusID", qusId),
            ("IsPublished", isPublished),
            ("Difficulty", difficulty)
        )
        {
            BaseAddress = phpScriptsLocation,
        }.Execute(ChangeMessages.Add, callback);

    /// <summary>Loads the lessons that contain a question (<see cref="QuestionRegistration"/>).</summary>
    public static void TryToCkeckQus(
        AS_AccountInfo accountInfo,
        string qusid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(ToolEndpoints.FindQuestion, qusid, accountInfo, results, callback, phpScriptsLocation, ("qusId", qusid));

    /// <summary>Loads the numbers and lessons of all questions.</summary>
    public static void TryCheckQuestions(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(ToolEndpoints.CheckQuestions) { BaseAddress = phpScriptsLocation, ReportsConnectionError = true }.ReadRows(
            results,
            callback,
            "Successfully Check the question"
        );

    /// <summary>
    /// Changes whether a lesson's question is published. After a success, the callback is called twice: with "successfully edited!", and again when
    /// <paramref name="results"/> contains the question's rows.
    /// </summary>
    public static void TryToEditQus(
        AS_AccountInfo accountInfo,
        string lessonid,
        string qusid,
        string ispublished,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        SendEdit(
            ToolEndpoints.PublishQuestion,
            qusid,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("lessonid", lessonid),
            ("qusId", qusid),
            ("isPublished", ispublished)
        );

    public static void TryToEditQusWithDifficulty(
        AS_AccountInfo accountInfo,
        string lessonid,
        string qusid,
        string ispublished,
        string difficulty,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        SendEdit(
            ToolEndpoints.PublishQuestionWithDifficulty,
            qusid,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("lessonid", lessonid),
            ("qusId", qusid),
            ("isPublished", ispublished),
            ("difficulty", difficulty)
        );

    static void SendEdit(
        Endpoint endpoint,
        string qusid,
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        params Field[] fields
    )
    {
        new Request(endpoint, fields) { BaseAddress = phpScriptsLocation }.ReadReply(callback, ReadEditReply);

        string ReadEditReply(string reply)
        {
            if (Request.ContainsIgnoringCase(reply, "success"))
                callback?.Invoke(ChangeMessages.Edit.Success);
            Request.SplitRows(reply, results);
            return DownloadedMessage(qusid, accountInfo);
        }
    }

    static void RequestRows(
        Endpoint endpoint,
        string logSubject,
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        params Field[] fields
    ) =>
        new Request(endpoint, fields)
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = $"getting data from {logSubject} as user with id {accountInfo.Id}",
        }.ReadRows(results, callback, DownloadedMessage(logSubject, accountInfo));

    static string DownloadedMessage(string logSubject, AS_AccountInfo accountInfo) =>
        $"Successfully downloaded data from {logSubject} as user with id {accountInfo.Id}";
}
