namespace Vantoq.Common;

/// <summary>What staff asks about its pupils.</summary>
public static partial class ReportsController
{
    const string SkillsLoaded = "Successfully downloaded data for Student Lesson Skill Status";

    /// <summary>Everybody whom the exam is meant for, with attempts and mark.</summary>
    public static void TryGetExamStudentsRapport(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => PupilsOfExam(ExamEndpoints.Pupils, accountInfo, examId, results, callback, phpScriptsLocation);

    /// <summary>Everybody who was picked for the exam one by one, with attempts and mark.</summary>
    public static void TryGetExamSpecificStudentsRapport(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => PupilsOfExam(ExamEndpoints.PickedPupils, accountInfo, examId, results, callback, phpScriptsLocation);

    static void PupilsOfExam(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation
    ) =>
        new Request(endpoint, ("ExamID", examId))
        {
            Base = phpScriptsLocation,
            Opening = "set data in user with id " + accountInfo.Id,
        }.Rows(results, callback, "Successfully downloaded data Exam Students Rapport " + accountInfo.Id);

    /// <summary>Who has passed the questions of a lesson at one difficulty.</summary>
    /// <param name="lessonKey">The term of the lesson's name.</param>
    public static void TryGetStudentsStatusForSkill(
        string examId,
        string schoolId,
        string difficulty,
        string lessonKey,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(
            ExamEndpoints.SkillStatus,
            ("ExamID", examId),
            ("SchoolID", schoolId),
            ("DiffID", difficulty),
            ("LessonName", lessonKey)
        )
        {
            Base = phpScriptsLocation,
        }.Rows(results, callback, SkillsLoaded);

    /// <summary>What each pupil got right of a skill.</summary>
    public static void TryGetStudentsStatusForSkill_ForExcel(
        string examId,
        string schoolId,
        string skill,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(ExamEndpoints.SkillAnswers, ("ExamID", examId), ("SchoolID", schoolId), ("LessonName", skill))
        {
            Base = phpScriptsLocation,
        }.Rows(results, callback, SkillsLoaded);
}
