using Avalonia;
using Avalonia.Headless.XUnit;
using Avalonia.Media.Imaging;

namespace Vantoq.Program.Tests;

/// <summary>The ways to the dashboards from every home, and what they show of the demonstration school.</summary>
public sealed class DashboardScreenTests() : SchoolScreens("dashboard")
{
    static string Shown(SceneObject part) => string.Join(" ", part.All<Text>().Select(text => text.Value));

    /// <summary>Scrolls through the page and looks at all of it.</summary>
    void LookThrough(string what)
    {
        var page = stage.Find<ScrollView>("Page")!;
        page.VerticalPosition = 1;
        Look(what);
        for (int i = 2; page.Content.Height > page.Size.Y && page.VerticalPosition > .01; i++)
        {
            page.VerticalPosition -= page.Size.Y * .9 / Math.Max(1, page.Content.Height - page.Size.Y);
            Look($"{what}-{i}");
        }
    }

    /// <summary>Scrolls down until the button is in sight, and presses it.</summary>
    void ClickOnPage(string name, string what)
    {
        var page = stage.Find<ScrollView>("Page")!;
        double Height(SceneObject o) => window.PointOn(o).Y;
        for (page.VerticalPosition = 1; page.VerticalPosition > 0 && Height(page.Content.Find(name)!) > Height(page); window.Settle())
            page.VerticalPosition -= .05;
        Click(name, what);
    }

    /// <summary>Saves a picture of the screen, as the program's own window does.</summary>
    void TakePicture(string file)
    {
        using var picture = new RenderTargetBitmap(PixelSize.FromSize(window.ClientSize, 1));
        picture.Render((Visual)window.Content!);
        picture.Save(file, PngBitmapEncoderOptions.Default);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pupil_looks_at_the_own_practices(bool arabic)
    {
        // the last lesson has a long name and is from the year before, so its grade is shown, too; the practice before it prepared for a lesson
        school.Change(
            """
            CREATE TEMP TABLE ready AS SELECT p.id, l.lesson_id FROM practices p JOIN practice_lessons l ON l.practice_id = p.id
                WHERE p.type = 1 AND p.pupil_id = (SELECT id FROM accounts WHERE username = 'salma') ORDER BY p.at DESC LIMIT 1 OFFSET 1;
            UPDATE practices SET type = 5 WHERE id = (SELECT id FROM ready);
            INSERT INTO practice_lessons SELECT r.id, u.id FROM ready r JOIN lessons l ON l.id = r.lesson_id JOIN lessons u ON u.unit_id = l.unit_id AND u.kind = 2;
            UPDATE practice_lessons SET lesson_id = (SELECT id FROM lessons WHERE name_key = 'lesson_213') WHERE practice_id = (SELECT id FROM practices
                WHERE type = 1 AND pupil_id = (SELECT id FROM accounts WHERE username = 'salma') ORDER BY at DESC LIMIT 1);
            UPDATE lessons SET unit_id = 301 WHERE id = (SELECT l.lesson_id FROM practices p JOIN practice_lessons l ON l.practice_id = p.id
                WHERE p.type = 1 AND p.pupil_id = (SELECT id FROM accounts WHERE username = 'salma') ORDER BY p.at DESC LIMIT 1);
            UPDATE practices SET at = datetime(at, '-2 years') WHERE id = (SELECT id FROM practices WHERE pupil_id = (SELECT id FROM accounts WHERE username = 'salma') ORDER BY at LIMIT 1)
            """
        );
        Open("salma", AccountType.Pupil, Screens.PupilHome, arabic);
        Click("Reports");
        Assert.Contains(SignedIn.Pupil.Name, Shown(stage.Find("Page")!));
        Assert.NotNull(stage.Find("MarksOfExams")!.Find<PieChart>()); // the pupil has taken exams, but no revisions
        Assert.Null(stage.Find("MarksOfRevisions")!.Find<PieChart>());
        Click("DashboardDetails");
        Assert.Contains(Terms.Grade("3") + " - ", Shown(stage.Find("Page")!));
        Assert.Contains(Terms.Get("LessonPrepareItem_Name"), Shown(stage.Find("Page")!));
        Assert.Equal(Terms.Get("ChartMonths"), stage.Find("MarksInPeriod")!.All<GraphChart>().Single().Horizontal.Title); // over two years, the chart shows months
        LookThrough("pupil");
        Click("BackBtn");
        Assert.Equal(Screens.PupilHome, stage.SceneName);
    }

    [AvaloniaFact]
    public void A_teacher_and_a_parent_find_the_report_from_the_childs_row()
    {
        Open("huda", AccountType.Teacher, Screens.TeacherHome);
        Click("MyPupils");
        var pupil = List<TaughtPupilRow>().Shown[1];
        window.Click(Row<TaughtPupilRow>(pupil.Name));
        Settle();
        Click("PupilDashboard");
        Assert.Contains(pupil.Name, Shown(stage.Find("Page")!));
        Click("BackBtn");
        Assert.Equal(Screens.PupilsOfTeacher, stage.SceneName);

        Open("ali", AccountType.Family, Screens.FamilyHome);
        Click("ManageChildren");
        (Entry("accountPassword").Value, Entry("newPassword").Value, Entry("newPasswordRepeat").Value) = ("1234", "big", "big");
        Click("Save");
        var child = List<ChildRow>().Shown[0];
        window.Click(Row<ChildRow>(child.Name).Find<SpecialButton>("menu")!);
        Settle();
        Click("PupilDashboard", "child");
        Assert.Contains(child.Name, Shown(stage.Find("Page")!));
        Click("BackBtn");
        Assert.Equal(Screens.Children, stage.SceneName);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_administrator_looks_at_the_school_and_saves_its_month(bool arabic)
    {
        school.Change(
            "UPDATE practices SET at = '2020' || substr(at, 5) WHERE pupil_id IN (SELECT min(id) FROM pupils WHERE grade = 4 GROUP BY class_id)"
        );
        Open("admin", AccountType.Administrator, Screens.AdminHome, arabic);
        Click("SchoolDashboard");
        LookThrough("school");
        stage.Find<DateField>("start")!.Date = DateOnly.FromDateTime(Clock.Now).AddDays(-7); // a whole week, because shortly after midnight nobody has practised today
        Settle();
        ClickOnPage("Inactive4", "inactive");
        Assert.Equal(2, List<InactivePupilRow>().Items.DistinctBy(pupil => pupil.ClassName).Count());
        Click("CloseBtn");

        stage.Find<Dropdown>("grade")!.Index = 4;
        Settle();
        LookThrough("grade");
        ClickOnPage("Inactive3", "inactive-class");
        Assert.Single(List<InactivePupilRow>().Items.DistinctBy(pupil => pupil.ClassName));
        Click("CloseBtn");

        var captureWindow = Platform.CaptureWindow;
        Platform.CaptureWindow = TakePicture;
        Click("ExportButton", "export");
        Click("SaveMonthWithPictures");
        window.Until(() => stage.Root.All<Popup>(shownOnly: true).Any());
        Settle();
        Look("exported");
        Platform.CaptureWindow = captureWindow;
        var folder = RepportExport.getDownloadFolderPath();
        var pictures = Directory.GetFiles(folder, "*Screenshot_*.png").Select(file => Convert.ToBase64String(File.ReadAllBytes(file)));
        Assert.Equal(7, pictures.Distinct().Count()); // four charts, a table and two classes
        Assert.Contains(SignedIn.SchoolName, Assert.Single(Directory.GetFiles(folder, "*.xlsx")));
        Click("Ok");
        Click("BackBtn");
        Assert.Equal(Screens.AdminHome, stage.SceneName);
    }

    [AvaloniaFact]
    public void A_grade_of_many_classes_is_whole_on_its_pictures()
    {
        school.Change(
            string.Concat(
                Enumerable
                    .Range('C', 12)
                    .Select(letter =>
                        $"INSERT INTO classes (school_id, grade, name, english_name) VALUES (1, 4, 'الشعبة {(char)letter}', 'Section {(char)letter}');"
                    )
            )
        );
        Open("admin", AccountType.Administrator, Screens.AdminHome, arabic: false);
        Click("SchoolDashboard");
        stage.Find<Dropdown>("grade")!.Index = 4;
        Settle();
        LookThrough("classes");
        var captureWindow = Platform.CaptureWindow;
        List<double> below = [];
        Platform.CaptureWindow = file =>
        {
            TakePicture(file);
            var page = stage.Find<ScrollView>("Page")!;
            var part = page.Content.Children.Last(part => part.Active);
            below.Add(page.ToScreen((0, -page.Height * page.Pivot.Y)).Y - part.ToScreen((0, -part.Height * part.Pivot.Y)).Y);
        };
        Click("ExportButton");
        Click("SaveMonthWithPictures");
        window.Until(() => stage.Root.All<Popup>(shownOnly: true).Any());
        Platform.CaptureWindow = captureWindow;
        Assert.NotEmpty(below);
        Assert.All(below, rest => Assert.True(rest <= 1, $"{rest} are missing"));
    }

    [AvaloniaFact]
    public void The_day_that_was_chosen_stays_and_the_other_one_follows()
    {
        Open("admin", AccountType.Administrator, Screens.AdminHome);
        Click("SchoolDashboard");
        DateField start = stage.Find<DateField>("start")!,
            end = stage.Find<DateField>("end")!;
        var today = end.Date;
        start.Date = today.AddDays(3);
        Settle();
        Assert.Equal((today.AddDays(3), today.AddDays(3)), (start.Date, end.Date));
        end.Date = today;
        Settle();
        Assert.Equal((today, today), (start.Date, end.Date));
    }

    [AvaloniaFact]
    public void The_month_is_saved_even_without_its_pictures()
    {
        Open("admin", AccountType.Administrator, Screens.AdminHome);
        Click("SchoolDashboard");
        TestWindow.Expect(e => e is IOException);
        var captureWindow = Platform.CaptureWindow;
        Platform.CaptureWindow = file =>
        {
            File.WriteAllText(file, "half");
            throw new IOException("No space left on device");
        };
        Click("ExportButton");
        Click("SaveMonthWithPictures");
        window.Until(() => stage.Root.All<Popup>(shownOnly: true).Any());
        Platform.CaptureWindow = captureWindow;
        Settle();
        Look("exported-without-pictures");
        var file = Assert.Single(Directory.GetFiles(RepportExport.getDownloadFolderPath()));
        var message = Terms.Filled("ExportPlaceWithoutPictures", Path.GetFileNameWithoutExtension(file), Documents.FolderName);
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == message);
    }

    /// <summary>The old report must not stay: it would show the whole school's figures below the name of a grade.</summary>
    [AvaloniaFact]
    public async Task Whoever_gives_up_on_a_report_that_does_not_come_is_back_home()
    {
        Open("admin", AccountType.Administrator, Screens.AdminHome);
        Click("SchoolDashboard");
        await school.Server.DisposeAsync();
        stage.Find<Dropdown>("grade")!.Index = 4;
        window.Until(() => stage.Find<ErrorProvider>()!.errorObj.Active);
        window.Click(stage.Find<ErrorProvider>()!.okBtn);
        window.Until(() => stage.SceneName == Screens.AdminHome);
    }
}
