namespace Vantoq.Wire;

/// <summary>Exams, from the teacher's first idea to the pupil's mark.</summary>
public static class ExamEndpoints
{
    const string Content = "DataExams Name Description data LessonID Classes GroupStudnt Sections SectionsQus IsQusGenerated";

    // ---- the teacher's exams
    public static readonly Endpoint OfAuthor = new("GetExams", "Accid"),
        OfOthers = new("GetExamsOfOthers"),
        OpenForPupils = new("GetExamsOpenForStudents", "accid Classid"),
        Details = new("EditExams", "ExamID"),
        Settings = new("AdvancedSettings", "ExamID"),
        Insert = new("InsertExamSettings", $"{Content} PickedStudents", writes: true),
        Update = new("UpdateExam", $"ExamID AdvancedSettings {Content} UpdateSectionAndQus PickedStudents", writes: true),
        Copy = new("CopyExam", "ExamID ExamName", writes: true),
        Drop = new("DropExam", "ExamID", writes: true),
        ChangeStatus = new("EditExamStatus", "ExamID value ExamIdDateStart", writes: true),
        ChangeColumn = new("MuneEditExams", "ExamID value Column Accid", writes: true),
        BeginOrEnd = new("DateExams", "ExamID IsStart IsEnd Accid", writes: true);

    // ---- the settings that an exam begins with
    public static readonly Endpoint NewExam = new("ExamSetting", "Accid CountryID"),
        Defaults = new("GetSettingExam", "Accid CountryID SchoolID"),
        InsertDefaults = new("InsertExamSetting", "data", writes: true),
        UpdateDefaults = new("updateExamSetting", "data", writes: true);

    // ---- questions
    public static readonly Endpoint QuestionsOfLessons = new("GetAllExamQus", "LessonsID CountryID ExamID"),
        Sections = new("GetExamSectionsAndQus", "ExamID"),
        Suggest = new("GetExamSectionsAndQusForRandomPreview2", "examID settings lessonsIDs IsNewExam IsExecuting marks"),
        Questions = new("getexamqus", "examId", writes: true, repeats: true),
        Lessons = new("getExamLessonsDetails", "examID devicetype");

    // ---- the pupil's exams
    public static readonly Endpoint OfPupil = new("GetStudentExam", "Accid AccType"),
        MayBegin = new("getcheckesabilitytoattemptexam", "stuId examId"),
        UpdateMark = new("upadteExamMark", "StdID ExamID", writes: true);

    // ---- who took it, and how it went
    public static readonly Endpoint AddTry = new("AddOneMoreTryForStudent", "ExamID StdID", writes: true),
        Pupils = new("ExamStudentsRapport", "ExamID"),
        PickedPupils = new("ExamSpecificStudentsRapport", "ExamID"),
        Taken = new("GetStudentTakeTest", "ExamID"),
        Absent = new("GetStudentNotTakeTest", "ExamID"),
        Counts = new("GetStudentCountExam", "ExamID"),
        CountsOfPicked = new("GetStudentCountExamStudent", "ExamID"),
        Groups = new("GetStudentGroup", "Accid CountryID ClassesID"),
        Marks = new("StudentsMark", "ExamID"),
        Summary = new("GetReportData", "ExamID"),
        Skills = new("TryGetLessonsSkills", "ExamID"),
        SkillStatus = new("GetStudentsStatusForSkill", "ExamID SchoolID DiffID LessonName"),
        SkillAnswers = new("GetStudentsStatusForSkillForExcel", "ExamID SchoolID LessonName");
}
