namespace Vantoq.Common;

/// <summary>The requests about lessons. Their rows come without empty fields.</summary>
public static class LessonController
{
    public static void TryToGetLessons(
        AS_AccountInfo accountInfo,
        string accId,
        string unitid,
        string gradeid,
        string countryid,
        string schoolID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Data(
            CurriculumEndpoints.Lessons,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("unitid", unitid),
            ("stdid", accId),
            ("gradeid", gradeid),
            ("MainAccountID", SignedIn.AccountId),
            ("countryid", countryid),
            ("devicetype", DeviceDateInfo.GetUserDeviceType()),
            ("schoolID", schoolID == "" ? "-1" : schoolID)
        );

    public static void TryToGetChildrenLessons(
        AS_AccountInfo accountInfo,
        string parentid,
        string stdid,
        string lessonid,
        string gradeid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Data(
            ReportEndpoints.Children,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("lessonid", lessonid),
            ("gradeid", gradeid),
            ("parentid", parentid)
        );

    public static void tryToGetTeacherStudentsInfo(
        AS_AccountInfo accountInfo,
        string parentid,
        string startDate,
        string endDate,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Data(
            ReportEndpoints.PupilsOfTeacher,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("parentid", parentid),
            ("startDate", startDate),
            ("endDate", endDate)
        );

    public static void TryToGetCategorySkills(
        AS_AccountInfo accountInfo,
        string stdId,
        string skillCatId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Data(
            CurriculumEndpoints.SkillMark,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("SkillCatID", skillCatId),
            ("StdID", stdId)
        );

    public static void TryToGetStudentsLessonPrepareResults(
        AS_AccountInfo accountInfo,
        string teacherId,
        string stdId,
        string lessonId,
        string gradeId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(ReportEndpoints.Preparation, ("LessonID", lessonId), ("Grade", gradeId), ("TeacherID", teacherId))
        {
            Base = phpScriptsLocation,
            DropsEmptyFields = true,
            Opening = "getting lesson prapare data from practise for students of teacher user with id " + accountInfo.Id,
        }.Rows(
            results,
            callback,
            "Successfully downloaded data from practices for students lesson prepare data for teacher user with id " + accountInfo.Id
        );

    static void Data(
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
}
