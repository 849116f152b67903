namespace Vantoq.Common;

public static partial class ReportsController
{
    const string SchoolLoaded = "Successfully downloaded data for School Dashboard Report ";

    /// <summary>Sections: <see cref="PupilSections"/>.</summary>
    /// <param name="dataType">The summary or the details.</param>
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
            Base = phpScriptsLocation,
        }.Rows(results, callback, "Successfully downloaded data for Student Dashboard Report ");

    /// <summary>Sections: <see cref="SchoolSections"/>. By grades, or by the classes of one.</summary>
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
            Base = phpScriptsLocation,
        }.Rows(results, callback, SchoolLoaded);

    public static void TryGetSchoolDashboard_ForExcel(
        string schoolID,
        string startDate,
        string endDate,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(ReportEndpoints.SchoolMonth, ("SchoolID", schoolID), ("StartDate", startDate), ("EndDate", endDate))
        {
            Base = phpScriptsLocation,
        }.Rows(results, callback, SchoolLoaded);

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
            Base = phpScriptsLocation,
        }.Rows(results, callback, "Successfully downloaded data for Student Not Active ");
}
