namespace Vantoq.Common;

/// <summary>The requests about units and what a school does with them.</summary>
public static class UnitsController
{
    internal static string Getting(AS_AccountInfo accountInfo) => "getting data from practise as user with id " + accountInfo.Id;

    internal static string Downloaded(AS_AccountInfo accountInfo) => "Successfully downloaded data from  as user with id " + accountInfo.Id;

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
        Data(
            CurriculumEndpoints.Units,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("gardeid", gardeid),
            ("stdid", accId),
            ("MainAccountID", SignedIn.AccountId),
            ("token", token),
            ("isaccid", isaccid),
            ("countryid", countryid)
        );

    public static void TryToGetExCreateUnits(
        AS_AccountInfo accountInfo,
        string gardeid,
        string stdid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Data(CurriculumEndpoints.UnitsWithLessons, accountInfo, results, callback, phpScriptsLocation, ("GradeId", gardeid));

    public static void TryToGetLessonsGrade(
        AS_AccountInfo accountInfo,
        string lessons,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Data(CurriculumEndpoints.GradesOfLessons, accountInfo, results, callback, phpScriptsLocation, ("lessonsIDs", lessons));

    public static void TryToGetSchoolUnitsWithLessons(
        AS_AccountInfo accountInfo,
        string accID,
        string schoolID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Data(
            CurriculumEndpoints.LessonsOfSchool,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("accID", accID),
            ("schoolID", schoolID)
        );

    /// <summary>Sends all lessons that the school keeps closed.</summary>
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
            Base = phpScriptsLocation,
            Opening = GeneralModel.Inserting("ClosedSchoolLessons", accountInfo),
        }.Do(Command.Add, callback);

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
        Data(
            CurriculumEndpoints.LessonBundles,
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
            Base = phpScriptsLocation,
            Opening = "getting grade skills data as user with stdid " + stdId,
        }.Rows(results, callback, "Successfully downloaded Skills Categories data for user with id " + accountInfo.Id);

    static void Data(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        params Field[] fields
    ) =>
        new Request(endpoint, fields) { Base = phpScriptsLocation, Opening = Getting(accountInfo) }.Rows(
            results,
            callback,
            Downloaded(accountInfo)
        );
}
