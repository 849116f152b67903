namespace Vantoq.Common;

/// <summary>Requests for reports on exams, pupils and schools.</summary>
public static partial class ReportsController
{
    const string SkillsLoadedMessage = "Successfully downloaded data for Student Lesson Skill Status";

    /// <summary>Loads all pupils for whom an exam is meant, with their attempts and marks (<see cref="ExamPupilRow"/>).</summary>
    public static void TryGetExamStudentsRapport(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestPupils(ExamEndpoints.Pupils, accountInfo, examId, results, callback, phpScriptsLocation);

    /// <summary>Loads the pupils of an exam whose pupils were picked one by one, with attempts and marks (<see cref="ExamPupilRow"/>).</summary>
    public static void TryGetExamSpecificStudentsRapport(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestPupils(ExamEndpoints.PickedPupils, accountInfo, examId, results, callback, phpScriptsLocation);

    static void RequestPupils(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation
    ) =>
        new Request(endpoint, ("ExamID", examId))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = "set data in user with id " + accountInfo.Id,
        }.ReadRows(results, callback, "Successfully downloaded data Exam Students Rapport " + accountInfo.Id);

    /// <summary>Loads which pupils have passed an exam's questions of one lesson and difficulty (<see cref="LessonPassRow"/>).</summary>
    /// <param name="lessonNameKey">The key of the text with the lesson's name.</param>
    public static void TryGetStudentsStatusForSkill(
        string examId,
        string schoolId,
        string difficulty,
        string lessonNameKey,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(
            ExamEndpoints.PupilsPassingLesson,
            ("ExamID", examId),
            ("SchoolID", schoolId),
            ("DiffID", difficulty),
            ("LessonName", lessonNameKey)
        )
        {
            BaseAddress = phpScriptsLocation,
        }.ReadRows(results, callback, SkillsLoadedMessage);

    /// <summary>Loads how many of an exam's questions on a skill each pupil has answered right (<see cref="SkillAnswersRow"/>).</summary>
    public static void TryGetStudentsStatusForSkill_ForExcel(
        string examId,
        string schoolId,
        string skill,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(ExamEndpoints.PupilAnswersOfSkill, ("ExamID", examId), ("SchoolID", schoolId), ("LessonName", skill))
        {
            BaseAddress = phpScriptsLocation,
        }.ReadRows(results, callback, SkillsLoadedMessage);
}
