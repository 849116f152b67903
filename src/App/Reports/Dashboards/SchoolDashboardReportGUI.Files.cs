using static Vantoq.Common.Widgets;

namespace Vantoq.App;

// The export of the school's dashboard: a workbook with a row for each class, and screenshots of the page.
public sealed partial class SchoolDashboardReportGUI
{
    const int ColumnCount = 8;
    readonly SpecialButton excelButton;
    static bool AlwaysTakesScreenshots => DeviceDateInfo.GetUserDeviceType() == "windows";

    public SchoolDashboardReportGUI() => excelButton = IconButton("export", Export).Configure(button => button.Name = "ExportButton");

    void Export()
    {
        if (AlwaysTakesScreenshots)
            takeReportScreenshots();
        else
            Popup.Show(
                MenuPopup(
                    TextLocaliser.Translate(TitleTerm),
                    [new("SaveMonth", () => callSchoolDataProcedure("ExportPlace")), new("SaveMonthWithPictures", takeReportScreenshots)]
                )
            );
    }

    // ---- the workbook

    /// <summary>Loads a row for each class, and saves these rows as a workbook.</summary>
    void callSchoolDataProcedure(string savedMessageTerm) =>
        loadingPanel.FetchRows(
            (rows, callback) =>
                ReportsController.TryGetSchoolDashboard_ForExcel(
                    CurrentUser.SchoolId,
                    period.RequestedStart,
                    period.RequestedEnd,
                    rows,
                    callback
                ),
            rows =>
            {
                if (rows.Count == 0)
                    Popup.Show(MessagePopup(TitleTerm, NoClassesTerm, Illustration("school", 170)));
                else
                    RepportExport.ExportToExcel(
                        CreateMonthTable($"{period.FirstDay}_{CurrentUser.SchoolName}", rows),
                        specialReport: true,
                        savedMessageTerm
                    );
            }
        );

    /// <summary>Creates the workbook's table: a row for each class, and a blank row between two grades.</summary>
    static ReportTable CreateMonthTable(string dayAndSchoolName, ReplyRows rows)
    {
        // field 1 holds the grade and the class, such as "4 B"
        var grades = rows.GroupBy(row => row[1].Split(' ')[0], row => (IReadOnlyList<string>)[.. row.Take(ColumnCount)]);
        return new ReportTable(Terms.Format("MonthFile", dayAndSchoolName)).AddGroup(
            [
                "MonthTeacher",
                "MonthClass",
                "MonthPupils",
                "MonthActive",
                "MonthLessons",
                "MonthAnswers",
                "MonthLessonsEach",
                "MonthAnswersEach",
            ],
            grades.SelectMany(grade => grade.Prepend(RepportExport.BlankRow)).Skip(1)
        );
    }

    // ---- the screenshots

    void takeReportScreenshots() => StartTask(takeScreenShot());

    /// <summary>Saves a screenshot of each part of the page. The parts are shown one after the other, on a white background.</summary>
    IEnumerable<Wait> takeScreenShot()
    {
        const double pauseSeconds = .5;
        var canvas = (Picture)Owner;
        SceneObject[] widgets = [.. page.Content.Children];
        // a transparent layer takes all clicks, so that nobody changes the page while the screenshots are taken
        var inputBlocker = canvas.Add(
            new Picture("Guard")
            {
                Placement = Placement.Fill(),
                Colour = "",
                Components = [new Modal()],
            }
        );
        excelButton.Active = false;
        page.VerticalPosition = 1;
        canvas.Colour = Colours.CardBackground;
        var areAllSaved = true;
        // each screenshot shows the school's name, which is the first widget, and one of the other widgets
        foreach (var visibleWidget in widgets.Skip(1))
        {
            foreach (var widget in widgets.Skip(1))
                widget.Active = widget == visibleWidget;
            yield return Wait.Frame;
            var scale = Math.Min(1, page.Height / page.Content.Height); // a long table is scaled down to fit into the screenshot
            page.Content.Scale = (scale, scale);
            yield return Wait.Seconds(pauseSeconds);
            areAllSaved &= Platform.SaveScreenshot(Documents.NewScreenshotPath);
            yield return Wait.Seconds(pauseSeconds);
        }
        foreach (var widget in widgets)
            widget.Active = true;
        page.Content.Scale = (1, 1);
        canvas.Colour = Colours.Background;
        excelButton.Active = true;
        inputBlocker.Destroy();
        callSchoolDataProcedure(areAllSaved ? "ExportPlaceWithPictures" : "ExportPlaceWithoutPictures");
    }
}
