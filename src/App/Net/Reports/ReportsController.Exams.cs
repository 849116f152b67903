namespace Vantoq.App;

/// <summary>What staff asks about its pupils.</summary>
public static partial class ReportsController
{
    const string SkillsLoaded = "Successfully downloaded data for Student Lesson Skill Status";

    /// <summary>Who has passed the questions of a lesson at one difficulty.</summary>
    /// <param name="lessonKey">The term of the lesson's name.</param>
    public static void TryGetStudentsStatusForSkill(string examId, string schoolId, string difficulty, string lessonKey, ReplyRows results,
        Action<string>? callback, string? phpScriptsLocation = null)
        => new Request(ExamForms.SkillStatus, ("ExamID", examId), ("SchoolID", schoolId), ("DiffID", difficulty), ("LessonName", lessonKey))
            { Base = phpScriptsLocation }.Rows(results, callback, SkillsLoaded);

    /// <summary>What each pupil got right of a skill.</summary>
    public static void TryGetStudentsStatusForSkill_ForExcel(string examId, string schoolId, string skill, ReplyRows results, Action<string>? callback,
        string? phpScriptsLocation = null)
        => new Request(ExamForms.SkillAnswers, ("ExamID", examId), ("SchoolID", schoolId), ("LessonName", skill)) { Base = phpScriptsLocation }
            .Rows(results, callback, SkillsLoaded);
}
