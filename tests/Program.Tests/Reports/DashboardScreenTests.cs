/*
 * Opens dashboards from the home screens of pupils, teachers, families and administrators, and
 * checks their contents, pictures and exports. CheckWholePage and ScrollAndClick move through the
 * scrolling "Page", where position 1 is the top and 0 the end. The tests of the export put their
 * own function into Platform.CaptureWindow, which the program calls for each picture, and put the
 * former one back afterwards. Changes to the database come before the sign-in, so that the
 * dashboards load them.
 */
using Avalonia;
using Avalonia.Headless.XUnit;
using Avalonia.Media.Imaging;

namespace Vantoq.Program.Tests;

/// <summary>Dashboards of pupils and of the school: the ways to them from each home screen, and what they show.</summary>
public sealed class DashboardScreenTests() : SchoolScreenTest("dashboard")
{
    /// <summary>
    /// Joins the texts into one string, so that a test can look for a name without knowing which
    /// element shows it.
    /// </summary>
    static string JoinTexts(SceneObject area) => string.Join(" ", area.FindAll<Text>().Select(text => text.Value));

    /// <summary>Scrolls through the page and checks each part of it for faults in the layout.</summary>
    void CheckWholePage(string pictureName)
    {
        var page = stage.Find<ScrollView>("Page")!;
        page.VerticalPosition = 1;
        CheckScreen(pictureName);
        // The first picture has no number, so counting starts at 2. A page that fits on the screen
        // gets no further pictures, and .01 instead of 0 allows for rounding errors in the
        // repeated subtraction.
        for (int i = 2; page.Content.Height > page.Size.Y && page.VerticalPosition > .01; i++)
        {
            // The position is a share of the height that is out of sight, so nine tenths of a
            // screen must be converted: with a content of 2800 and a page of 1000, 1800 are hidden
            // and a step is 900 / 1800 = .5, which gives the positions 1, .5 and 0. Neighbouring
            // pictures overlap by a tenth, so nothing at an edge is missed. The 1 keeps the
            // divisor from becoming tiny when the content is hardly higher than the page.
            page.VerticalPosition -= page.Size.Y * .9 / Math.Max(1, page.Content.Height - page.Size.Y);
            CheckScreen($"{pictureName}-{i}");
        }
    }

    /// <summary>Scrolls down until the button is in sight, and presses it.</summary>
    void ScrollAndClick(string buttonName, string pictureName)
    {
        var page = stage.Find<ScrollView>("Page")!;
        double HeightInWindow(SceneObject o) => window.ToWindowPoint(o).Y;
        // Goes down in steps of .05 while the button's point is below that of the page, and stops
        // at the end of the page at the latest. The frames run after each step, because the next
        // comparison needs the new places on the screen.
        for (
            page.VerticalPosition = 1;
            page.VerticalPosition > 0 && HeightInWindow(page.Content.Find(buttonName)!) > HeightInWindow(page);
            window.RunFrames()
        )
            page.VerticalPosition -= .05;
        ClickButton(buttonName, pictureName);
    }

    /// <summary>Saves a picture of the screen, as the program's own window does.</summary>
    void SaveWindowPicture(string file)
    {
        // A scale of 1 makes one pixel of each unit of the window.
        using var picture = new RenderTargetBitmap(PixelSize.FromSize(window.ClientSize, 1));
        picture.Render((Visual)window.Content!);
        picture.Save(file, PngBitmapEncoderOptions.Default);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pupil_sees_the_dashboard_of_all_practices(bool isArabic)
    {
        // the last practice is of a lesson from grade 3, so the dashboard shows this grade, too; the practice before it was a preparation
        school.ExecuteSql(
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
        // Only now does the program read the practices, so all the changes above are already in
        // what the dashboard shows.
        SignInAndOpen("salma", AccountType.Pupil, Screens.PupilHome, isArabic);
        ClickButton("Reports");
        Assert.Contains(CurrentUser.Pupil.Name, JoinTexts(stage.Find("Page")!));
        Assert.NotNull(stage.Find("MarksOfExams")!.Find<PieChart>()); // the pupil has taken exams, but no revisions
        Assert.Null(stage.Find("MarksOfRevisions")!.Find<PieChart>());
        ClickButton("DashboardDetails");
        // The lesson of the latest practice was put into unit 301, which belongs to grade 3, so
        // its grade has to stand before its name.
        Assert.Contains(Terms.GradeName("3") + " - ", JoinTexts(stage.Find("Page")!));
        // This text comes from the practice before the latest, whose type was changed to 5.
        Assert.Contains(Terms.Get("LessonPrepareItem_Name"), JoinTexts(stage.Find("Page")!));
        // over two years, the chart shows months
        Assert.Equal(Terms.Get("ChartMonths"), stage.Find("MarksInPeriod")!.FindAll<GraphChart>().Single().HorizontalAxis.Title);
        CheckWholePage("pupil");
        ClickButton("BackBtn");
        Assert.Equal(Screens.PupilHome, stage.SceneName);
    }

    [AvaloniaFact]
    public void Teachers_and_parents_open_a_pupils_dashboard_from_the_list()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.TeacherHome);
        ClickButton("MyPupils");
        // The name is noted before the row is pressed, because the list is gone once the dashboard
        // opens.
        var pupil = FindList<TaughtPupilRow>().ShownItems[1];
        window.Click(FindRow<TaughtPupilRow>(pupil.Name));
        WaitUntilIdle();
        ClickButton("PupilDashboard");
        Assert.Contains(pupil.Name, JoinTexts(stage.Find("Page")!));
        ClickButton("BackBtn");
        Assert.Equal(Screens.PupilsOfTeacher, stage.SceneName);

        SignInAndOpen("ali", AccountType.Family, Screens.FamilyHome);
        ClickButton("ManageChildren");
        (FindField("accountPassword").Value, FindField("newPassword").Value, FindField("newPasswordRepeat").Value) = ("1234", "big", "big");
        // The form with the new password, given twice, has to be saved before the list of children
        // can be used.
        ClickButton("Save");
        var child = FindList<ChildRow>().ShownItems[0];
        // In the family's list, the way to the dashboard leads through the row's menu button,
        // while the teacher presses the row itself.
        window.Click(FindRow<ChildRow>(child.Name).Find<SpecialButton>("menu")!);
        WaitUntilIdle();
        ClickButton("PupilDashboard", "child");
        Assert.Contains(child.Name, JoinTexts(stage.Find("Page")!));
        ClickButton("BackBtn");
        Assert.Equal(Screens.Children, stage.SceneName);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_administrator_sees_the_schools_dashboard_and_saves_a_monthly_report(bool isArabic)
    {
        // Picks the pupil with the lowest id in each class of grade 4 and moves that pupil's
        // practices to the year 2020. substr counts from 1, so everything from the fifth character
        // on, the month, day and time, is kept. Each class thus has somebody who hasn't practised
        // lately.
        school.ExecuteSql(
            "UPDATE practices SET at = '2020' || substr(at, 5) WHERE pupil_id IN (SELECT min(id) FROM pupils WHERE grade = 4 GROUP BY class_id)"
        );
        SignInAndOpen("admin", AccountType.Administrator, Screens.AdminHome, isArabic);
        ClickButton("SchoolDashboard");
        CheckWholePage("school");
        // a whole week, because shortly after midnight nobody has practised today
        stage.Find<DateField>("start")!.Date = DateOnly.FromDateTime(Clock.Now).AddDays(-7);
        WaitUntilIdle();
        ScrollAndClick("Inactive4", "inactive");
        // Counts classes, not pupils: the list for the grade must have pupils from both of its
        // classes, while the list for one class further down must have a single class name.
        Assert.Equal(2, FindList<InactivePupilRow>().Items.DistinctBy(pupil => pupil.ClassName).Count());
        ClickButton("CloseBtn");

        stage.Find<Dropdown>("grade")!.SelectedIndex = 4;
        WaitUntilIdle();
        CheckWholePage("grade");
        ScrollAndClick("Inactive3", "inactive-class");
        Assert.Single(FindList<InactivePupilRow>().Items.DistinctBy(pupil => pupil.ClassName));
        ClickButton("CloseBtn");

        // CaptureWindow is shared by the whole program, so the former function is kept and put
        // back once the export is done.
        var captureWindow = Platform.CaptureWindow;
        Platform.CaptureWindow = SaveWindowPicture;
        ClickButton("ExportButton", "export");
        ClickButton("SaveMonthWithPictures");
        // The export goes through several pages before its message appears, so the test waits for
        // the message and not for a fixed time.
        window.WaitUntil(() => stage.Root.FindAll<Popup>(shownOnly: true).Any());
        WaitUntilIdle();
        CheckScreen("exported");
        Platform.CaptureWindow = captureWindow;
        var folder = RepportExport.getDownloadFolderPath();
        // Arrays are compared by reference, so the bytes are turned into text; only then does
        // Distinct find two files with the same picture.
        var pictures = Directory.GetFiles(folder, "*Screenshot_*.png").Select(file => Convert.ToBase64String(File.ReadAllBytes(file)));
        Assert.Equal(7, pictures.Distinct().Count()); // four charts, a table and two classes
        Assert.Contains(CurrentUser.SchoolName, Assert.Single(Directory.GetFiles(folder, "*.xlsx")));
        ClickButton("Ok");
        ClickButton("BackBtn");
        Assert.Equal(Screens.AdminHome, stage.SceneName);
    }

    [AvaloniaFact]
    public void Saved_pictures_show_all_classes_of_a_grade()
    {
        // The character C is used as the number 67, so the range runs from 67 to 78 and adds the
        // sections C to N to grade 4. With so many classes, the page is higher than the window.
        school.ExecuteSql(
            string.Concat(
                Enumerable
                    .Range('C', 12)
                    .Select(letter =>
                        $"INSERT INTO classes (school_id, grade, name, english_name) VALUES (1, 4, 'الشعبة {(char)letter}', 'Section {(char)letter}');"
                    )
            )
        );
        SignInAndOpen("admin", AccountType.Administrator, Screens.AdminHome, isArabic: false);
        ClickButton("SchoolDashboard");
        // Index 4 is grade 4, the grade that has just been given the additional classes.
        stage.Find<Dropdown>("grade")!.SelectedIndex = 4;
        WaitUntilIdle();
        CheckWholePage("classes");
        var captureWindow = Platform.CaptureWindow;
        List<double> hiddenHeights = [];
        // Measures at the moment of each picture, because the program may lay the page out
        // differently for the export than before and after it.
        Platform.CaptureWindow = file =>
        {
            SaveWindowPicture(file);
            var page = stage.Find<ScrollView>("Page")!;
            // Parts that aren't active are passed over, since they aren't shown and would give a
            // wrong end of the page.
            var lastPart = page.Content.Children.Last(lastPart => lastPart.Active);
            // The lower edge of an object is at -Height * Pivot.Y from its own origin: at -100 for
            // a height of 200 and a pivot of .5. Heights grow upwards here, so a page that ends at
            // 50 and a last part that ends at 20 give 30, the height that is cut off. A value of 0
            // or less means that the last part is in the picture.
            hiddenHeights.Add(
                page.ToScreen((0, -page.Height * page.Pivot.Y)).Y - lastPart.ToScreen((0, -lastPart.Height * lastPart.Pivot.Y)).Y
            );
        };
        ClickButton("ExportButton");
        ClickButton("SaveMonthWithPictures");
        window.WaitUntil(() => stage.Root.FindAll<Popup>(shownOnly: true).Any());
        Platform.CaptureWindow = captureWindow;
        // Assert.All accepts an empty list, so this makes sure that pictures were taken at all.
        Assert.NotEmpty(hiddenHeights);
        // Up to one unit may be missing, which leaves room for rounding in the layout.
        Assert.All(hiddenHeights, hiddenHeight => Assert.True(hiddenHeight <= 1, $"{hiddenHeight} are missing"));
    }

    [AvaloniaFact]
    public void The_start_and_end_dates_follow_each_other_so_that_the_end_is_never_earlier()
    {
        SignInAndOpen("admin", AccountType.Administrator, Screens.AdminHome);
        ClickButton("SchoolDashboard");
        DateField start = stage.Find<DateField>("start")!,
            end = stage.Find<DateField>("end")!;
        // The end as the dashboard first sets it is the starting point for both moves.
        var today = end.Date;
        // The start passes the end by three days and must take the end along; below, the end goes
        // back before the start and must take the start along.
        start.Date = today.AddDays(3);
        WaitUntilIdle();
        Assert.Equal((today.AddDays(3), today.AddDays(3)), (start.Date, end.Date));
        end.Date = today;
        WaitUntilIdle();
        Assert.Equal((today, today), (start.Date, end.Date));
    }

    [AvaloniaFact]
    public void The_monthly_report_is_saved_even_if_its_pictures_cannot_be()
    {
        SignInAndOpen("admin", AccountType.Administrator, Screens.AdminHome);
        ClickButton("SchoolDashboard");
        // The failure below is intended, so errors of this type are announced to the test window
        // beforehand.
        TestWindow.AllowErrors(e => e is IOException);
        var captureWindow = Platform.CaptureWindow;
        // Leaves an incomplete file before it fails, as a disk that fills up while writing would.
        Platform.CaptureWindow = file =>
        {
            File.WriteAllText(file, "half");
            throw new IOException("No space left on device");
        };
        ClickButton("ExportButton");
        ClickButton("SaveMonthWithPictures");
        window.WaitUntil(() => stage.Root.FindAll<Popup>(shownOnly: true).Any());
        Platform.CaptureWindow = captureWindow;
        WaitUntilIdle();
        CheckScreen("exported-without-pictures");
        // Exactly one file may remain, the report. The incomplete picture must not be left beside
        // it.
        var file = Assert.Single(Directory.GetFiles(RepportExport.getDownloadFolderPath()));
        // The message names the report without its extension, so the expected text is made from
        // the file that was found.
        var message = Terms.Format("ExportPlaceWithoutPictures", Path.GetFileNameWithoutExtension(file), Documents.FolderName);
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == message);
    }

    /// <summary>
    /// The dashboard of the whole school must not stay on the screen when loading a grade's dashboard fails: the grade's name would stand above it.
    /// </summary>
    [AvaloniaFact]
    public async Task Cancelling_a_dashboard_that_cannot_be_loaded_leads_to_the_home_screen()
    {
        SignInAndOpen("admin", AccountType.Administrator, Screens.AdminHome);
        ClickButton("SchoolDashboard");
        // The server stops only after the school's dashboard has been loaded, so that choosing a
        // grade is the first request to fail.
        await school.Server.DisposeAsync();
        stage.Find<Dropdown>("grade")!.SelectedIndex = 4;
        // Waits for the error itself, as it appears only once the program has given up on the
        // request.
        window.WaitUntil(() => stage.Find<ErrorProvider>()!.errorObj.Active);
        window.Click(stage.Find<ErrorProvider>()!.okBtn);
        window.WaitUntil(() => stage.SceneName == Screens.AdminHome);
    }
}
