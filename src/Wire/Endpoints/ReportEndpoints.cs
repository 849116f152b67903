namespace Vantoq.Wire;

/// <summary>The server's scripts for reports about pupils, which staff, parents and the pupils themselves read.</summary>
public static class ReportEndpoints
{
    public static readonly Endpoint ChildrenInLesson = new("getChildrenslessons", "lessonid gradeid parentid"),
        PupilsOfTeacher = new("getteacherstudentsinfo", "parentid startDate endDate"),
        PreparationResults = new("GetStudentsLessonPrepareResults", "LessonID Grade TeacherID");

    // ---- dashboards; StartDate "all" and EndDate "now" request the whole time
    public static readonly Endpoint PupilDashboard = new("GetStudentDashboardReport", "StdID StartDate EndDate DataType"),
        SchoolDashboard = new("GetSchoolDashboardReport", "SchoolID ForClasses isAllCategory ChoosedCategories StartDate EndDate"),
        SchoolDashboardExport = new("GetSchoolDashboardForExcelExport", "SchoolID StartDate EndDate"),
        InactivePupils = new("GetNotActiveStudentsReport", "SchoolID Grade Classid StartDate EndDate IsByGrade");
}
