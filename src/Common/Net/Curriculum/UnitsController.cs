namespace Vantoq.Common;

/// <summary>Requests about units, their lessons and skills, and the lessons that a school has closed.</summary>
public static class UnitsController
{
    internal static string StartMessageFor(AS_AccountInfo accountInfo) => "getting data from practise as user with id " + accountInfo.Id;

    internal static string DownloadedMessageFor(AS_AccountInfo accountInfo) =>
        "Successfully downloaded data from  as user with id " + accountInfo.Id;

    /// <summary>Loads the units of a grade (<see cref="UnitRow"/>).</summary>
    /// <param name="isaccid">"1" if the push token is for an account, "0" if it is for a pupil.</param>
    public static void TryToGetUnits(
        AS_AccountInfo accountInfo,
        string accId,
        string gardeid,
        string countryid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        string token,
        string isaccid
    ) =>
        RequestRows(
            CurriculumEndpoints.Units,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("gardeid", gardeid),
            ("stdid", accId),
            ("MainAccountID", CurrentUser.AccountId),
            ("token", token),
            ("isaccid", isaccid),
            ("countryid", countryid)
        );

    /// <summary>Loads a grade's units with their lessons (<see cref="UnitLessonRow"/>).</summary>
    public static void TryToGetExCreateUnits(
        AS_AccountInfo accountInfo,
        string gardeid,
        string stdid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(CurriculumEndpoints.UnitsWithLessons, accountInfo, results, callback, phpScriptsLocation, ("GradeId", gardeid));

    /// <summary>Loads the grades of lessons. Each row has a grade and the ids of its lessons.</summary>
    /// <param name="lessons">The lessons' ids, separated by commas.</param>
    public static void TryToGetLessonsGrade(
        AS_AccountInfo accountInfo,
        string lessons,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(CurriculumEndpoints.GradesOfLessons, accountInfo, results, callback, phpScriptsLocation, ("lessonsIDs", lessons));

    public static void TryToGetSchoolUnitsWithLessons(
        AS_AccountInfo accountInfo,
        string accID,
        string schoolID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            CurriculumEndpoints.LessonsOfSchool,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("accID", accID),
            ("schoolID", schoolID)
        );

    /// <summary>
    /// Saves which lessons the school has closed. <paramref name="lessons"/> contains the ids of all closed lessons, not only of the newly closed
    /// ones.
    /// </summary>
    public static void TryToSaveSchoolUnitsWithLessonsChanges(
        AS_AccountInfo accountInfo,
        string accID,
        string schoolID,
        string lessons,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(CurriculumEndpoints.CloseLessons, ("schoolID", schoolID), ("lessons", lessons), ("accID", accID))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = GeneralModel.InsertingMessage("ClosedSchoolLessons", accountInfo),
        }.Execute(ChangeMessages.Add, callback);

    /// <summary>Loads a grade's lessons with their downloadable drawings.</summary>
    /// <param name="lessonsIds">The ids of the lessons of an exam that is being edited. They are loaded even if they belong to another grade.</param>
    public static void TryToGetUnitsLessons(
        AS_AccountInfo accountInfo,
        string gardeid,
        string deviceType,
        ReplyRows results,
        string lessonsIds,
        bool isEditExam,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            CurriculumEndpoints.LessonArchives,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("gradeid", gardeid),
            ("devicetype", deviceType),
            ("lessonsIds", lessonsIds),
            ("isEditExam", isEditExam ? "1" : "0")
        );

    public static void TryToGetSkillsCategories(
        AS_AccountInfo accountInfo,
        string stdId,
        string gardeid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(CurriculumEndpoints.Skills, ("gardeid", gardeid), ("stdid", stdId))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = "getting grade skills data as user with stdid " + stdId,
        }.ReadRows(results, callback, "Successfully downloaded Skills Categories data for user with id " + accountInfo.Id);

    static void RequestRows(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        params Field[] fields
    ) =>
        new Request(endpoint, fields) { BaseAddress = phpScriptsLocation, StartMessage = StartMessageFor(accountInfo) }.ReadRows(
            results,
            callback,
            DownloadedMessageFor(accountInfo)
        );
}
