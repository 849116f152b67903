namespace Vantoq.Wire;

/// <summary>What parents and staff read about their pupils.</summary>
public static class ReportForms
{
    public static readonly Form
        Children = new("getChildrenslessons", "lessonid gradeid parentid"),
        PupilsOfTeacher = new("getteacherstudentsinfo", "parentid startDate endDate"),
        Preparation = new("GetStudentsLessonPrepareResults", "LessonID Grade TeacherID");
}
