namespace Vantoq.Common;

/// <summary>Requests about lessons. Empty fields are removed from the rows of their replies.</summary>
public static class LessonController
{
    /// <summary>
    /// Loads the lessons of a unit (<see cref="LessonRow"/>). Staff also get how their pupils have practised the lessons
    /// (<see cref="PupilProgressRow"/>).
    /// </summary>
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
        RequestRows(
            CurriculumEndpoints.Lessons,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("unitid", unitid),
            ("stdid", accId),
            ("gradeid", gradeid),
            ("MainAccountID", CurrentUser.AccountId),
            ("countryid", countryid),
            ("devicetype", DeviceDateInfo.GetUserDeviceType()),
            ("schoolID", schoolID == "" ? "-1" : schoolID)
        );

    /// <summary>Loads how the children of a family, or the pupils of a teacher, have practised a lesson (<see cref="LessonPupilRow"/>).</summary>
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
        RequestRows(
            ReportEndpoints.ChildrenInLesson,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("lessonid", lessonid),
            ("gradeid", gradeid),
            ("parentid", parentid)
        );

    /// <summary>Loads a teacher's pupils with their practices in a range of days (<see cref="TaughtPupilRow"/>).</summary>
    public static void tryToGetTeacherStudentsInfo(
        AS_AccountInfo accountInfo,
        string parentid,
        string startDate,
        string endDate,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            ReportEndpoints.PupilsOfTeacher,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("parentid", parentid),
            ("startDate", startDate),
            ("endDate", endDate)
        );

    /// <summary>Loads a pupil's mark in a skill.</summary>
    public static void TryToGetCategorySkills(
        AS_AccountInfo accountInfo,
        string stdId,
        string skillCatId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            CurriculumEndpoints.SkillMark,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("SkillCatID", skillCatId),
            ("StdID", stdId)
        );

    /// <summary>Loads how a teacher's pupils have prepared for a lesson or a whole unit (<see cref="LessonPupilRow"/>).</summary>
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
        new Request(ReportEndpoints.PreparationResults, ("LessonID", lessonId), ("Grade", gradeId), ("TeacherID", teacherId))
        {
            BaseAddress = phpScriptsLocation,
            DropsEmptyFields = true,
            StartMessage = "getting lesson prapare data from practise for students of teacher user with id " + accountInfo.Id,
        }.ReadRows(
            results,
            callback,
            "Successfully downloaded data from practices for students lesson prepare data for teacher user with id " + accountInfo.Id
        );

    static void RequestRows(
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
}
