namespace Vantoq.Wire;

/// <summary>What parents and staff read about their pupils.</summary>
public static class ReportEndpoints
{
    public static readonly Endpoint Children = new("getChildrenslessons", "lessonid gradeid parentid"),
        PupilsOfTeacher = new("getteacherstudentsinfo", "parentid startDate endDate"),
        Preparation = new("GetStudentsLessonPrepareResults", "LessonID Grade TeacherID");

    // ---- dashboards; the days "all" and "now" ask for the whole time
    public static readonly Endpoint PupilDashboard = new("GetStudentDashboardReport", "StdID StartDate EndDate DataType"),
        SchoolDashboard = new("GetSchoolDashboardReport", "SchoolID ForClasses isAllCategory ChoosedCategories StartDate EndDate"),
        SchoolMonth = new("GetSchoolDashboardForExcelExport", "SchoolID StartDate EndDate"),
        InactivePupils = new("GetNotActiveStudentsReport", "SchoolID Grade Classid StartDate EndDate IsByGrade");
}
