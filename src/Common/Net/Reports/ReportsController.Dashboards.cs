namespace Vantoq.Common;

public static partial class ReportsController
{
    const string SchoolLoadedMessage = "Successfully downloaded data for School Dashboard Report ";

    /// <summary>Loads a pupil's dashboard. <see cref="PupilDashboardSections"/> names the reply's sections.</summary>
    /// <param name="dataType"><see cref="PupilDashboardSections.SummaryRequest"/> or <see cref="PupilDashboardSections.DetailsRequest"/>.</param>
    public static void TryGetStudentDashboardInfo(
        string stdID,
        string startDate,
        string endDate,
        string dataType,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(
            ReportEndpoints.PupilDashboard,
            ("StdID", stdID),
            ("StartDate", startDate),
            ("EndDate", endDate),
            ("DataType", dataType)
        )
        {
            BaseAddress = phpScriptsLocation,
        }.ReadRows(results, callback, "Successfully downloaded data for Student Dashboard Report ");

    /// <summary>
    /// Loads a school's dashboard, by grades or by the classes of one grade. <see cref="SchoolDashboardSections"/> names the reply's sections.
    /// </summary>
    /// <param name="forClasses">"1" for a row for each class of one grade, "0" for a row for each grade.</param>
    /// <param name="isAllCategory">The opposite of forClasses: "0" for one grade, "1" for all grades.</param>
    /// <param name="choosedCategories">The grade whose classes are loaded.</param>
    public static void TryGetSchoolDashboardInfo(
        string schoolid,
        string forClasses,
        string isAllCategory,
        string choosedCategories,
        string startDate,
        string endDate,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(
            ReportEndpoints.SchoolDashboard,
            ("SchoolID", schoolid),
            ("ForClasses", forClasses),
            ("isAllCategory", isAllCategory),
            ("ChoosedCategories", choosedCategories),
            ("StartDate", startDate),
            ("EndDate", endDate)
        )
        {
            BaseAddress = phpScriptsLocation,
        }.ReadRows(results, callback, SchoolLoadedMessage);

    /// <summary>Loads a school's dashboard for a spreadsheet file, with a row for each class.</summary>
    public static void TryGetSchoolDashboard_ForExcel(
        string schoolID,
        string startDate,
        string endDate,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(ReportEndpoints.SchoolDashboardExport, ("SchoolID", schoolID), ("StartDate", startDate), ("EndDate", endDate))
        {
            BaseAddress = phpScriptsLocation,
        }.ReadRows(results, callback, SchoolLoadedMessage);

    /// <summary>Loads the pupils of a grade or class who haven't practised (<see cref="InactivePupilRow"/>).</summary>
    public static void TryGetNotActiveStudents(
        string schoolID,
        string grade,
        string classid,
        bool isByGrade,
        string startDate,
        string endDate,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(
            ReportEndpoints.InactivePupils,
            ("SchoolID", schoolID),
            ("Grade", grade),
            ("Classid", classid),
            ("StartDate", startDate),
            ("EndDate", endDate),
            ("IsByGrade", isByGrade ? "1" : "0")
        )
        {
            BaseAddress = phpScriptsLocation,
        }.ReadRows(results, callback, "Successfully downloaded data for Student Not Active ");
}
