namespace Vantoq.Common;

/// <summary>The requests about the server's side of the question stock: which questions a lesson has, their solutions, the messages for answers.</summary>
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
    ) => Data(QuestionEndpoints.OfUnit, unitid, accountInfo, results, callback, phpScriptsLocation, ("unitid", unitid));

    public static void TryToGetRevisionQus(
        AS_AccountInfo accountInfo,
        string lessonsID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(QuestionEndpoints.ForRevision, ("lessonsID", lessonsID)) { Base = phpScriptsLocation }.Rows(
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
        Data(
            QuestionEndpoints.ForPreparation,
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

    public static void TryToGetQusSolution2(
        AS_AccountInfo accountInfo,
        string qusIds,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Data(QuestionEndpoints.Solutions, qusIds, accountInfo, results, callback, phpScriptsLocation, ("qusIDs", qusIds));

    public static void TryToAddSolutionStepsClickToHistory(
        AS_AccountInfo accountInfo,
        string stdID,
        string qusID,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(QuestionEndpoints.NoteSolutionView, ("StudentID", stdID), ("QusID", qusID)) { Base = phpScriptsLocation }.Do(
            Command.Add,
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

    // ---- upkeep of the stock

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
            Base = phpScriptsLocation,
        }.Do(Command.Add, callback);

    public static void TryToCkeckQus(
        AS_AccountInfo accountInfo,
        string qusid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Data(ToolEndpoints.FindQuestion, qusid, accountInfo, results, callback, phpScriptsLocation, ("qusId", qusid));

    public static void TryCheckQuestions(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(ToolEndpoints.CheckQuestions) { Base = phpScriptsLocation, NamesFault = true }.Rows(
            results,
            callback,
            "Successfully Check the question"
        );

    /// <summary>Calls back with "successfully edited!" and then once more, when the rows of the question are in the list.</summary>
    public static void TryToEditQus(
        AS_AccountInfo accountInfo,
        string lessonid,
        string qusid,
        string ispublished,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Edit(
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
        Edit(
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

    static void Edit(
        Endpoint endpoint,
        string qusid,
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        params Field[] fields
    )
    {
        new Request(endpoint, fields) { Base = phpScriptsLocation }.Read(callback, Told);

        string Told(string reply)
        {
            if (Request.Says(reply, "success"))
                callback?.Invoke(Command.Edit.Done);
            Request.Split(reply, results);
            return Downloaded(qusid, accountInfo);
        }
    }

    static void Data(
        Endpoint endpoint,
        string what,
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        params Field[] fields
    ) =>
        new Request(endpoint, fields)
        {
            Base = phpScriptsLocation,
            Opening = $"getting data from {what} as user with id {accountInfo.Id}",
        }.Rows(results, callback, Downloaded(what, accountInfo));

    static string Downloaded(string what, AS_AccountInfo accountInfo) =>
        $"Successfully downloaded data from {what} as user with id {accountInfo.Id}";
}
