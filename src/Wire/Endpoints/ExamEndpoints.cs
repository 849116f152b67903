namespace Vantoq.Wire;

/// <summary>The server's scripts about exams: creating them, taking them, and reading their results.</summary>
public static class ExamEndpoints
{
    const string ContentFields = "DataExams Name Description data LessonID Classes GroupStudnt Sections SectionsQus IsQusGenerated";

    // ---- a teacher's exams
    public static readonly Endpoint ExamsOfAuthor = new("GetExams", "Accid"),
        ExamsOfOthers = new("GetExamsOfOthers"),
        OpenExamsOfPupils = new("GetExamsOpenForStudents", "accid Classid"),
        Details = new("EditExams", "ExamID"),
        Settings = new("AdvancedSettings", "ExamID"),
        Insert = new("InsertExamSettings", $"{ContentFields} PickedStudents", writes: true),
        Update = new("UpdateExam", $"ExamID AdvancedSettings {ContentFields} UpdateSectionAndQus PickedStudents", writes: true),
        Copy = new("CopyExam", "ExamID ExamName", writes: true),
        Delete = new("DropExam", "ExamID", writes: true),
        ChangeStatus = new("EditExamStatus", "ExamID value ExamIdDateStart", writes: true),
        ChangeColumn = new("MuneEditExams", "ExamID value Column Accid", writes: true),
        BeginOrEnd = new("DateExams", "ExamID IsStart IsEnd Accid", writes: true);

    // ---- default settings of new exams
    public static readonly Endpoint NewExamDefaults = new("ExamSetting", "Accid CountryID"),
        SchoolDefaults = new("GetSettingExam", "Accid CountryID SchoolID"),
        InsertDefaults = new("InsertExamSetting", "data", writes: true),
        UpdateDefaults = new("updateExamSetting", "data", writes: true);

    // ---- questions of exams
    public static readonly Endpoint QuestionsOfLessons = new("GetAllExamQus", "LessonsID CountryID ExamID"),
        Sections = new("GetExamSectionsAndQus", "ExamID"),
        SuggestQuestions = new("GetExamSectionsAndQusForRandomPreview2", "examID settings lessonsIDs IsNewExam IsExecuting marks"),
        AttemptQuestions = new("getexamqus", "examId", writes: true, runsAgain: true),
        Lessons = new("getExamLessonsDetails", "examID devicetype");

    // ---- a pupil's exams
    public static readonly Endpoint ExamsOfPupil = new("GetStudentExam", "Accid AccType"),
        CheckMayBegin = new("getcheckesabilitytoattemptexam", "stuId examId"),
        UpdateMark = new("upadteExamMark", "StdID ExamID", writes: true);

    // ---- participants and results
    public static readonly Endpoint AllowAnotherAttempt = new("AddOneMoreTryForStudent", "ExamID StdID", writes: true),
        Pupils = new("ExamStudentsRapport", "ExamID"),
        PickedPupils = new("ExamSpecificStudentsRapport", "ExamID"),
        ParticipationCounts = new("GetStudentTakeTest", "ExamID"),
        AbsentPupils = new("GetStudentNotTakeTest", "ExamID"),
        PupilCounts = new("GetStudentCountExam", "ExamID"),
        PickedPupilCounts = new("GetStudentCountExamStudent", "ExamID"),
        MasteryGroups = new("GetStudentGroup", "Accid CountryID ClassesID"),
        PupilMarks = new("StudentsMark", "ExamID"),
        Summary = new("GetReportData", "ExamID"),
        SkillResults = new("TryGetLessonsSkills", "ExamID"),
        PupilsPassingLesson = new("GetStudentsStatusForSkill", "ExamID SchoolID DiffID LessonName"),
        PupilAnswersOfSkill = new("GetStudentsStatusForSkillForExcel", "ExamID SchoolID LessonName");
}
