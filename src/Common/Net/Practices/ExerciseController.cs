namespace Vantoq.Common;

/// <summary>Requests for saving and reading the results of practices and exams.</summary>
public static class ExerciseController
{
    /// <summary>
    /// Saves the result of a practice or exam. The server confirms it with a row of at least three fields. Any other reply, such as a proxy's, is an
    /// error.
    /// </summary>
    public static void Save(
        AS_AccountInfo accountInfo,
        PracticeRecord record,
        string lessonIDs,
        ReplyRows results,
        Action<string> callback
    ) => Save(accountInfo, record.SummaryRow, record.AnswerRows, lessonIDs, results, callback, record.AttemptId);

    public static void Save(
        AS_AccountInfo accountInfo,
        string summaryRow,
        string answerRows,
        string lessonIDs,
        ReplyRows results,
        Action<string> callback,
        string attemptId = ""
    ) =>
        TryToAddExerciseResult(
            accountInfo,
            summaryRow,
            answerRows,
            lessonIDs,
            CurrentUser.AccountId,
            results,
            message =>
                callback(results is [[_, _, _, ..], ..] || AS_ErrorHandling.IsAnError(message) ? message : "error: unconfirmed result"),
            attemptId: attemptId
        );

    /// <summary>Saves the result of a practice or exam. The reply's first row contains the earned points, or the reason why there are none.</summary>
    /// <param name="attemptId">The id of the attempt at an exam; empty for a practice.</param>
    /// <param name="masterVals">The result without its answers (<see cref="PracticeRecord.SummaryRow"/>).</param>
    /// <param name="detailsVals">The answers (<see cref="PracticeRecord.AnswerRows"/>).</param>
    public static void TryToAddExerciseResult(
        AS_AccountInfo accountInfo,
        string masterVals,
        string detailsVals,
        string lessonIDs,
        string accid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null,
        string attemptId = ""
    ) =>
        new Request(
            PracticeEndpoints.Save,
            [
                ("masterVals", masterVals),
                ("detailsVals", detailsVals),
                ("lessonIDs", lessonIDs),
                ("Accid", accid),
                .. attemptId == "" ? [] : new Field[] { ("attempt", attemptId) },
            ]
        )
        {
            BaseAddress = phpScriptsLocation,
            DropsEmptyFields = true,
            StartMessage = SavingMessage(accountInfo),
        }.ReadRows(results, callback, "Successfully saved practice data for user with id " + accountInfo.Id);

    public static void TryToAddExerciseResult(
        AS_AccountInfo accountInfo,
        string masterVals,
        string detailsVals,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(PracticeEndpoints.Save, ("masterVals", masterVals), ("detailsVals", detailsVals))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = SavingMessage(accountInfo),
        }.Execute(ChangeMessages.Add, callback);

    static string SavingMessage(AS_AccountInfo accountInfo) => "Inserting exercise result as user with id " + accountInfo.Id;

    public static void TryToGetExerciseResult(
        AS_AccountInfo accountInfo,
        string accid,
        string lessonid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestResults(
            PracticeEndpoints.PracticesOfLesson,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("lessonid", lessonid),
            ("stdid", accid)
        );

    /// <summary>Loads a pupil's practices of a lesson or, for revisions and question checks, of a grade (<see cref="PracticeRow"/>).</summary>
    /// <param name="type">The number of a <see cref="PracticeType"/>.</param>
    public static void TryToGetExerciseResult(
        AS_AccountInfo accountInfo,
        string accid,
        string lessonid,
        string type,
        string grade,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestResults(
            PracticeEndpoints.PracticesOfLesson,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("lessonid", lessonid),
            ("stdid", accid),
            ("type", type),
            ("grade", grade)
        );

    /// <summary>Loads the skills on which lessons build, with a pupil's marks and earlier practices.</summary>
    /// <param name="lessonid">The ids of the lessons, separated by commas.</param>
    /// <param name="lessonidresults">The ids of the lessons under which the results of these practices are stored.</param>
    public static void TryToGetLessonPrepareSkillsAndExercisesResults(
        AS_AccountInfo accountInfo,
        string accid,
        string lessonid,
        string lessonidresults,
        string type,
        string grade,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestResults(
            PracticeEndpoints.PreparationResults,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("lessonid", lessonid),
            ("stdid", accid),
            ("type", type),
            ("grade", grade),
            ("resultLessonID", lessonidresults)
        );

    static void RequestResults(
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
            DropsEmptyFields = true,
            StartMessage = UnitsController.StartMessageFor(accountInfo),
        }.ReadRows(results, callback, UnitsController.DownloadedMessageFor(accountInfo));

    /// <summary>Loads the answers of a practice. The request doesn't need accountInfo.</summary>
    public static void TryToGetExerciseDetalis(
        AS_AccountInfo accountInfo,
        string pracid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.TryToGetExerciseDetails(pracid, results, callback, phpScriptsLocation);
}
