namespace Vantoq.Common;

/// <summary>The requests about the results of practices and exams.</summary>
public static class ExerciseController
{
    /// <summary>Hands in a result. The server confirms it with the points earned; a reply without them comes from a proxy or the like, and is a failure.</summary>
    public static void Save(
        AS_AccountInfo accountInfo,
        PracticeRecord record,
        string lessonIDs,
        ReplyRows results,
        Action<string> callback
    ) => Save(accountInfo, record.Master, record.Details, lessonIDs, results, callback, record.Attempt);

    public static void Save(
        AS_AccountInfo accountInfo,
        string masterVals,
        string detailsVals,
        string lessonIDs,
        ReplyRows results,
        Action<string> callback,
        string attempt = ""
    ) =>
        TryToAddExerciseResult(
            accountInfo,
            masterVals,
            detailsVals,
            lessonIDs,
            SignedIn.AccountId,
            results,
            message =>
                callback(results is [[_, _, _, ..], ..] || AS_ErrorHandling.IsAnError(message) ? message : "error: unconfirmed result"),
            attempt: attempt
        );

    /// <summary>Saves a result. The first row of the reply tells the points, or why there are none.</summary>
    /// <param name="attempt">Which attempt at an exam it is; empty for a practice.</param>
    public static void TryToAddExerciseResult(
        AS_AccountInfo accountInfo,
        string masterVals,
        string detailsVals,
        string lessonIDs,
        string accid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null,
        string attempt = ""
    ) =>
        new Request(
            PracticeEndpoints.Save,
            [
                ("masterVals", masterVals),
                ("detailsVals", detailsVals),
                ("lessonIDs", lessonIDs),
                ("Accid", accid),
                .. attempt == "" ? [] : new Field[] { ("attempt", attempt) },
            ]
        )
        {
            Base = phpScriptsLocation,
            DropsEmptyFields = true,
            Opening = Saving(accountInfo),
        }.Rows(results, callback, "Successfully saved practice data for user with id " + accountInfo.Id);

    public static void TryToAddExerciseResult(
        AS_AccountInfo accountInfo,
        string masterVals,
        string detailsVals,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(PracticeEndpoints.Save, ("masterVals", masterVals), ("detailsVals", detailsVals))
        {
            Base = phpScriptsLocation,
            Opening = Saving(accountInfo),
        }.Do(Command.Add, callback);

    static string Saving(AS_AccountInfo accountInfo) => "Inserting exercise result as user with id " + accountInfo.Id;

    public static void TryToGetExerciseResult(
        AS_AccountInfo accountInfo,
        string accid,
        string lessonid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Results(PracticeEndpoints.OfLesson, accountInfo, results, callback, phpScriptsLocation, ("lessonid", lessonid), ("stdid", accid));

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
        Results(
            PracticeEndpoints.OfLesson,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("lessonid", lessonid),
            ("stdid", accid),
            ("type", type),
            ("grade", grade)
        );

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
        Results(
            PracticeEndpoints.Preparation,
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

    static void Results(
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
            DropsEmptyFields = true,
            Opening = UnitsController.Getting(accountInfo),
        }.Rows(results, callback, UnitsController.Downloaded(accountInfo));

    public static void TryToGetExerciseDetalis(
        AS_AccountInfo accountInfo,
        string pracid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.TryToGetExerciseDetails(pracid, results, callback, phpScriptsLocation);
}
