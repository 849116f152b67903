using static Vantoq.Common.Parts;

namespace Vantoq.App;

// The school's month as a workbook, and the parts of the page as pictures beside it.
public sealed partial class SchoolDashboardReportGUI
{
    const int Columns = 8;
    readonly SpecialButton excelButton;
    static bool TakesPicturesAlways => DeviceDateInfo.GetUserDeviceType() == "windows";

    public SchoolDashboardReportGUI() => excelButton = IconButton("export", Export).With(button => button.Name = "ExportButton");

    void Export()
    {
        if (TakesPicturesAlways)
            takeReportScreenshots();
        else
            Popup.Show(
                Menu(
                    Localised.Words(TitleTerm),
                    [new("SaveMonth", () => callSchoolDataProcedure("ExportPlace")), new("SaveMonthWithPictures", takeReportScreenshots)]
                )
            );
    }

    // ---- the workbook

    void callSchoolDataProcedure(string placeTerm) =>
        panel.Ask(
            (rows, callback) =>
                ReportsController.TryGetSchoolDashboard_ForExcel(SignedIn.SchoolId, period.From, period.Until, rows, callback),
            rows =>
            {
                if (rows.Count == 0)
                    Popup.Show(Message(TitleTerm, NoneTerm, Illustration("school", 170)));
                else
                    RepportExport.ExportToExcel(Month($"{period.FirstDay}_{SignedIn.SchoolName}", rows), specialReport: true, placeTerm);
            }
        );

    /// <summary>A row for each class, with room between the grades.</summary>
    static ReportTable Month(string about, ReplyRows rows)
    {
        var grades = rows.GroupBy(row => row[1].Split(' ')[0], row => (IReadOnlyList<string>)[.. row.Take(Columns)]);
        return new ReportTable(Terms.Filled("MonthFile", about)).Group(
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

    // ---- the pictures

    void takeReportScreenshots() => Run(takeScreenShot());

    /// <summary>Shows one part of the page after the other, each alone and on white.</summary>
    IEnumerable<Wait> takeScreenShot()
    {
        const double pause = .5;
        var canvas = (Picture)Object;
        SceneObject[] parts = [.. page.Content.Children];
        // nobody changes the page meanwhile
        var guard = canvas.Add(
            new Picture("Guard")
            {
                At = Place.Fill(),
                Colour = "",
                Components = [new Modal()],
            }
        );
        excelButton.Active = false;
        page.VerticalPosition = 1;
        canvas.Colour = Colours.Card;
        var areSaved = true;
        foreach (var shown in parts.Skip(1)) // the school's name stands above each
        {
            foreach (var part in parts.Skip(1))
                part.Active = part == shown;
            yield return Wait.Frame;
            var fitting = Math.Min(1, page.Height / page.Content.Height); // a long table is made smaller, so that all of it is on its picture
            page.Content.Scale = (fitting, fitting);
            yield return Wait.Seconds(pause);
            areSaved &= Platform.SaveScreen(Documents.NewScreenshot);
            yield return Wait.Seconds(pause);
        }
        foreach (var part in parts)
            part.Active = true;
        page.Content.Scale = (1, 1);
        canvas.Colour = Colours.Background;
        excelButton.Active = true;
        guard.Destroy();
        callSchoolDataProcedure(areSaved ? "ExportPlaceWithPictures" : "ExportPlaceWithoutPictures");
    }
}
