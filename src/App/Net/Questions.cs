/*
 * Turns calls from the screens into requests to the server: a form, its named fields and the
 * address of the scripts go into a Request, or the call goes on to GeneralModel. The last step
 * decides what the caller gets: Rows is given the caller's list for the data, Do only reports how
 * a command went, and Read lets the code here work out the reply. Outcomes arrive through the
 * callback, since the methods return nothing. These classes keep no state between calls. Field
 * names are spelt differently from form to form (QusID, qusID, qusId), and PHP tells upper from
 * lower case, so a name can't be copied from one form to another.
 */
namespace Vantoq.App;

/// <summary>The requests about the server's side of the question stock: which questions a lesson has, their solutions, the messages for answers.</summary>
public static class QusController
{
    // ---- the questions of an exercise

    public static void TryToGetQus(AS_AccountInfo accountInfo, string columns, string cond, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => GeneralModel.generalGet(accountInfo, "questions", columns, cond, results, callback, phpScriptsLocation);
    /// <summary>
    /// The unit's ID serves twice: as the field that is sent, and as the name of the data in the
    /// messages that Data builds.
    /// </summary>
    public static void TryToGetUnitQus(AS_AccountInfo accountInfo, string unitid, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => Data(QuestionForms.OfUnit, unitid, accountInfo, results, callback, phpScriptsLocation, ("unitid", unitid));
    /// <summary>
    /// Goes past Data because its closing message is a fixed text that names neither the lessons
    /// nor the user.
    /// </summary>
    public static void TryToGetRevisionQus(AS_AccountInfo accountInfo, string lessonsID, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => new Request(QuestionForms.ForRevision, ("lessonsID", lessonsID)) { Base = phpScriptsLocation }.Rows(results, callback, "Successfully downloaded data for revision exam!");
    /// <summary>
    /// The messages name the question IDs, not the lesson. The type of device is read at the moment
    /// of the call, so callers don't pass it.
    /// </summary>
    public static void TryToGetLessonsPrepareQus(AS_AccountInfo accountInfo, string qusIDs, string lessonID, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => Data(QuestionForms.ForPreparation, qusIDs, accountInfo, results, callback, phpScriptsLocation, ("qusIDs", qusIDs), ("lessonID", lessonID), ("devicetype", DeviceDateInfo.GetUserDeviceType()));
    /// <summary>
    /// GeneralModel has a request of its own for this, so there is no table, column list or
    /// condition to pass as in TryToGetQus.
    /// </summary>
    public static void TryToGetQusForBundle(AS_AccountInfo accountInfo, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => GeneralModel.TryToGetQusForBundle(results, callback, phpScriptsLocation);

    // ---- solutions and messages

    public static void TryToGetQusSolution(AS_AccountInfo accountInfo, string columns, string cond, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => GeneralModel.generalGet(accountInfo, "SolutionsOfQuestions", columns, cond, results, callback, phpScriptsLocation);
    /// <summary>
    /// Takes question IDs and has its own form, where TryToGetQusSolution reads a table with the
    /// caller's columns and condition. The two aren't interchangeable: a condition passed here
    /// would be sent as IDs.
    /// </summary>
    public static void TryToGetQusSolution2(AS_AccountInfo accountInfo, string qusIds, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => Data(QuestionForms.Solutions, qusIds, accountInfo, results, callback, phpScriptsLocation, ("qusIDs", qusIds));
    /// <summary>
    /// Only adds an entry, so there is no list for rows; the callback hears how Command.Add went.
    /// </summary>
    public static void TryToAddSolutionStepsClickToHistory(AS_AccountInfo accountInfo, string stdID, string qusID, Action<string>? callback, string? phpScriptsLocation = null)
        => new Request(QuestionForms.NoteSolutionView, ("StudentID", stdID), ("QusID", qusID)) { Base = phpScriptsLocation }.Do(Command.Add, callback);
    /// <summary>
    /// The caller chooses the table here, while TryToGetQus and TryToGetQusSolution fix theirs.
    /// Table, columns and condition go on unchanged.
    /// </summary>
    public static void tryToGetAnswerMessages(AS_AccountInfo accountInfo, string table, string columns, string cond, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => GeneralModel.generalGet(accountInfo, table, columns, cond, results, callback, phpScriptsLocation);

    // ---- upkeep of the stock

    public static void TryToAddQus(AS_AccountInfo accountInfo, string lessonId, string qusId, string isPublished, string difficulty, Action<string>? callback, string? phpScriptsLocation = null)
        => new Request(ToolForms.AddQuestion, ("LessonID", lessonId), ("QusID", qusId), ("IsPublished", isPublished), ("Difficulty", difficulty)) { Base = phpScriptsLocation }.Do(Command.Add, callback);
    /// <summary>
    /// Looks up one question through a form of its own. The ID is also what the messages call the
    /// data.
    /// </summary>
    public static void TryToCkeckQus(AS_AccountInfo accountInfo, string qusid, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => Data(ToolForms.FindQuestion, qusid, accountInfo, results, callback, phpScriptsLocation, ("qusId", qusid));
    /// <summary>
    /// Sends no fields, so the caller can't narrow down what is checked. The closing message is
    /// fixed, which is why this doesn't use Data.
    /// </summary>
    public static void TryCheckQuestions(AS_AccountInfo accountInfo, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => new Request(ToolForms.CheckQuestions) { Base = phpScriptsLocation, NamesFault = true }.Rows(results, callback, "Successfully Check the question");

    /// <summary>Calls back with "successfully edited!" and then once more, when the rows of the question are in the list.</summary>
    public static void TryToEditQus(AS_AccountInfo accountInfo, string lessonid, string qusid, string ispublished, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => Edit(ToolForms.PublishQuestion, qusid, accountInfo, results, callback, phpScriptsLocation, ("lessonid", lessonid), ("qusId", qusid), ("isPublished", ispublished));
    /// <summary>
    /// Does the same as TryToEditQus and calls back in the same way, but through another form that
    /// also takes the difficulty. To change the difficulty alone there is
    /// QuestionsController.tryToChangeQusDiff.
    /// </summary>
    public static void TryToEditQusWithDifficulty(AS_AccountInfo accountInfo, string lessonid, string qusid, string ispublished, string difficulty, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => Edit(ToolForms.PublishQuestionWithDifficulty, qusid, accountInfo, results, callback, phpScriptsLocation, ("lessonid", lessonid), ("qusId", qusid), ("isPublished", ispublished), ("difficulty", difficulty));
    /// <summary>
    /// Common path of both edits. One reply carries two things, the word on the edit and the rows
    /// of the question, so Rows and Do don't fit and the reply is taken apart here. The pairs of
    /// name and value that callers write become Field objects on the way in.
    /// </summary>
    static void Edit(Form form, string qusid, AS_AccountInfo accountInfo, ReplyRows results, Action<string>? callback, string? phpScriptsLocation, params Field[] fields)
        => new Request(form, fields) { Base = phpScriptsLocation }.Read(callback, reply =>
        {
            // This first call comes before the rows are split off, so a callback must not read
            // results yet. It has to tell the two messages apart by their text. When the reply
            // doesn't say "success", only the closing message comes.
            if (Request.Says(reply, "success")) callback?.Invoke(Command.Edit.Done);
            // Has to happen before the return, because the message returned below tells the caller
            // that the rows are there.
            Request.Split(reply, results);
            // What the function returns is the closing message for the callback. For question 412
            // and user 7 it is "Successfully downloaded data from 412 as user with id 7".
            return Downloaded(qusid, accountInfo);
        });

    /// <summary>
    /// Common path of the reads that name their data in the messages. The parameter what only goes
    /// into those texts; what the server is asked stands in fields alone, so an ID that the server
    /// needs must be in both places. The account, too, is used just for the texts.
    /// </summary>
    static void Data(Form form, string what, AS_AccountInfo accountInfo, ReplyRows results, Action<string>? callback, string? phpScriptsLocation, params Field[] fields)
        => new Request(form, fields) { Base = phpScriptsLocation, Opening = $"getting data from {what} as user with id {accountInfo.Id}" }.Rows(results, callback, Downloaded(what, accountInfo));
    /// <summary>
    /// Data and Edit share this text, so a read and an edit end with the same wording.
    /// </summary>
    static string Downloaded(string what, AS_AccountInfo accountInfo) => $"Successfully downloaded data from {what} as user with id {accountInfo.Id}";
}

/// <summary>
/// Two further requests about questions: a read of whichever table the caller names, and a change
/// of difficulty that leaves publication alone.
/// </summary>
public static class QuestionsController
{
    /// <summary>
    /// Passes table, columns and condition on to GeneralModel unchanged, just as
    /// QusController.tryToGetAnswerMessages does.
    /// </summary>
    public static void TryToGetQuestions2(AS_AccountInfo accountInfo, string tableName, string columns, string cond, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => GeneralModel.generalGet(accountInfo, tableName, columns, cond, results, callback, phpScriptsLocation);

    /// <summary>
    /// Needs no account and brings no rows back. The callback hears how Command.Edit went, in
    /// contrast to the edits in QusController, which call back a second time with the question's
    /// rows.
    /// </summary>
    public static void tryToChangeQusDiff(string qusid, string diffID, Action<string>? callback, string? phpScriptsLocation = null)
        => new Request(ToolForms.ChangeDifficulty, ("qusID", qusid), ("diffID", diffID)) { Base = phpScriptsLocation }.Do(Command.Edit, callback);
}

/// <summary>The requests about the results of practices and exams.</summary>
public static class ExerciseController
{
    /// <summary>Saves a result. The first row of the reply tells the points, or why there are none.</summary>
    public static void TryToAddExerciseResult(AS_AccountInfo accountInfo, string masterVals, string detailsVals, string lessonIDs, string accid, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => new Request(PracticeForms.Save, ("masterVals", masterVals), ("detailsVals", detailsVals), ("lessonIDs", lessonIDs), ("Accid", accid)) { Base = phpScriptsLocation, DropsEmptyFields = true, Opening = Saving(accountInfo) }
            .Rows(results, callback, "Successfully saved practice data for user with id " + accountInfo.Id);
    /// <summary>
    /// For callers that don't need the points: it uses the same form, but sends neither lessonIDs
    /// nor Accid and has no list for the reply's rows. The callback only hears how Command.Add
    /// went.
    /// </summary>
    public static void TryToAddExerciseResult(AS_AccountInfo accountInfo, string masterVals, string detailsVals, Action<string>? callback, string? phpScriptsLocation = null)
        => new Request(PracticeForms.Save, ("masterVals", masterVals), ("detailsVals", detailsVals)) { Base = phpScriptsLocation, Opening = Saving(accountInfo) }.Do(Command.Add, callback);
    /// <summary>
    /// Both ways of saving open with this text.
    /// </summary>
    static string Saving(AS_AccountInfo accountInfo) => "Inserting exercise result as user with id " + accountInfo.Id;

    /// <summary>
    /// Asks about a lesson without naming a type or a grade. The ID in accid is sent as "stdid";
    /// the list of a teacher's pupils, for example, passes the pupil's Id there and not the
    /// AccountId.
    /// </summary>
    public static void TryToGetExerciseResult(AS_AccountInfo accountInfo, string accid, string lessonid, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => Results(PracticeForms.OfLesson, accountInfo, results, callback, phpScriptsLocation, ("lessonid", lessonid), ("stdid", accid));
    /// <summary>
    /// Uses the same form as the shorter overload and adds the type of practice and the grade. Both
    /// are texts, so a PracticeType has to be turned into its number first.
    /// </summary>
    public static void TryToGetExerciseResult(AS_AccountInfo accountInfo, string accid, string lessonid, string type, string grade, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => Results(PracticeForms.OfLesson, accountInfo, results, callback, phpScriptsLocation, ("lessonid", lessonid), ("stdid", accid), ("type", type), ("grade", grade));
    /// <summary>
    /// Takes two lesson IDs that are easily swapped, as both are plain strings: lessonid goes out
    /// under its own name, lessonidresults as "resultLessonID".
    /// </summary>
    public static void TryToGetLessonPrepareSkillsAndExercisesResults(AS_AccountInfo accountInfo, string accid, string lessonid, string lessonidresults, string type, string grade, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => Results(PracticeForms.Preparation, accountInfo, results, callback, phpScriptsLocation, ("lessonid", lessonid), ("stdid", accid), ("type", type), ("grade", grade), ("resultLessonID", lessonidresults));
    /// <summary>
    /// Common path of the three reads of results. It borrows its opening and closing messages from
    /// UnitsController, so a change of wording there shows here, too.
    /// </summary>
    static void Results(Form form, AS_AccountInfo accountInfo, ReplyRows results, Action<string>? callback, string? phpScriptsLocation, params Field[] fields)
        => new Request(form, fields) { Base = phpScriptsLocation, DropsEmptyFields = true, Opening = UnitsController.Getting(accountInfo) }.Rows(results, callback, UnitsController.Downloaded(accountInfo));

    /// <summary>
    /// Asks by the ID of a single practice, not by pupil and lesson like the reads above.
    /// </summary>
    public static void TryToGetExerciseDetalis(AS_AccountInfo accountInfo, string pracid, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => GeneralModel.TryToGetExerciseDetails(pracid, results, callback, phpScriptsLocation);
}
