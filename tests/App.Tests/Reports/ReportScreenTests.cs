/*
 * Runs the exam report, the list of an exam's pupils and the lesson report in a test window
 * against a fake server. The export tests fill the replies, open a screen, click its buttons and
 * compare the CSV file with results worked out by hand. Replies are looked up when a request
 * arrives, so a test can change them while a screen is open. Server address, language, user and
 * documents folder are static: the constructor sets what the screens need before the first one
 * opens, and Dispose puts back what later tests could stumble over.
 */
using Avalonia.Headless.XUnit;
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

/// <summary>Compares what the screens of reports show and export with results that were worked out by hand.</summary>
public sealed class ReportScreenTests : IDisposable
{
    readonly FakeServer server = new();

    /// <summary>The server's rows for each script. A key such as "script field=value" is only for requests with that field.</summary>
    readonly Dictionary<string, string[]> replies = [];
    readonly Stage stage = new();
    readonly Window window;
    readonly string documentsFolder = Directory.CreateTempSubdirectory("documents-").FullName;

    public ReportScreenTests()
    {
        // The script name and the fields of the latest request are joined with "&", and a key
        // matches if each of its parts occurs with "&" after it. This keeps "GetStudentCountExam"
        // from answering for "GetStudentCountExamStudent", and "LessonName=31" from answering for
        // 310. The first matching key wins, and a request without one throws.
        server.Reply = script =>
        {
            var request = $"{script}&{server.Requests[^1].Body}&";
            var rows = replies.First(reply => reply.Key.Split(' ').All(part => request.Contains(part + "&"))).Value;
            // The replies are written with ¦ between fields to stay readable, and get the real
            // separators here.
            return string.Join(Separators.Row, rows).Replace("¦", Separators.Field);
        };
        AS_Credentials.phpScriptsLocation = server.Address;
        Settings.Set("DocumentsFolder", documentsFolder);
        Language.SetLanguage(false);
        (string Name, Func<SceneObject> Make)[] scenes =
        [
            (Screens.ExamReport, () => new RapportsExam().Create()),
            (Screens.PupilsOfExam, () => new ExamStudentsRapport().Create()),
            (Screens.LessonReport, () => new ChildrenLessonsGUI().Create()),
        ];
        // The stage gets functions instead of finished scenes, so a scene is made when it is
        // shown, after the test has filled the replies.
        foreach (var (name, createScene) in scenes)
            stage.Scenes[name] = createScene;
        // An empty scene comes first, so that no report asks the server before its replies exist.
        stage.ShowScene(new Picture("Canvas"));
        window = TestWindow.Show(stage);
    }

    public void Dispose()
    {
        server.Dispose();
        CurrentUser.Clear(); // otherwise the next test finds the lists sorted as this one left them
        Language.SetLanguage(true);
        Settings.Set("DocumentsFolder", "");
        Directory.Delete(documentsFolder, recursive: true);
    }

    /// <summary>
    /// Waits until the scene is the current one, the transition has gone and the loading sign is
    /// there but inactive. A scene without any loading sign would never count as ready. The extra
    /// half second lets the layout settle.
    /// </summary>
    void WaitForScene(string sceneName)
    {
        window.WaitUntil(() =>
            stage.SceneName == sceneName && stage.Find("TransitionCanvas") == null && stage.FindTagged("Loading")?.Active == false
        );
        window.RunFor(.5);
    }

    void ClickButton(string name)
    {
        // If several shown buttons have the name, the last one in the tree is clicked.
        window.Click(stage.Root.FindAll<Button>(shownOnly: true).Last(button => button.Name == name));
        window.RunFor(1);
    }

    /// <summary>Reads the exported file without the empty columns at the end of its lines, and deletes the file.</summary>
    string ReadSavedFile()
    {
        string[] files = [];
        // The condition also stores the files it finds. Single then fails if an export wrote more
        // than one.
        window.WaitUntil(() => (files = Directory.GetFiles(documentsFolder, "*.csv", SearchOption.AllDirectories)).Length > 0);
        // ReadAllLines has read everything before the file is deleted, although the trimming
        // itself runs later, in Join. Deleting the file lets a test export again and find just the
        // new one.
        var lines = File.ReadAllLines(files.Single()).Select(line => line.TrimEnd(','));
        File.Delete(files.Single());
        return string.Join("\n", lines);
    }

    /// <summary>Four of five pupils took an exam worth 20, and need 10 to pass.</summary>
    void OpenExamReport(string openStartFlag = "0", string pickedPupilsFlag = "0")
    {
        replies["GetReportData"] = ["huda¦Huda¦20¦14.75¦9¦20¦50¦-¦Cedar¦1"];
        // Five pupils in all, four who took the exam and one who didn't.
        replies["GetStudentCountExam"] = ["1¦5", "2¦4", "3¦1"];
        // The sum is 59, so the mean is 14.75, as in the report data above.
        replies["StudentsMark"] = ["10", "9", "20", "20"];
        // Halves has 3 of 4 right at one difficulty and 3 of 6 at the other, so 6 of 10 or 60%.
        // With 1 of 1 in Thirds, the lesson has 7 of 11 or 63.64%.
        replies["TryGetLessonsSkills"] =
        [
            "1¦Classes¦31¦Halves¦1¦Basic¦3¦4¦75¦60",
            "1¦Classes¦31¦Halves¦2¦Partial¦3¦6¦50¦60",
            "1¦Classes¦32¦Thirds¦1¦Basic¦1¦1¦100¦100",
        ];
        // pupils 7 and 8 have the same name
        replies["GetStudentsStatusForSkillForExcel LessonName=31"] = ["7¦Omar¦4¦A¦2¦Halves¦3¦0", "8¦Omar¦4¦A¦1¦Halves¦3¦1"];
        replies["GetStudentsStatusForSkillForExcel LessonName=32"] = ["8¦Omar¦4¦A¦1¦Thirds¦1¦1"];
        // Fadi's row alone has a time of beginning. For the others it is the time of handing in
        // minus the time taken: Amal's 08:40 less 1:02 is 07:38. Dana has 0 instead of a date
        // because she didn't take the exam, and Hala's 0:00 is exported as 1 minute.
        replies["ExamStudentsRapport"] =
        [
            "1¦Amal¦1¦3¦A¦2026-03-10 08:40:00¦1:02¦3¦10¦1¦0¦2",
            "2¦Basel¦1¦3¦A¦2026-03-10 08:05:00¦0:15¦1¦9¦1¦1¦1",
            "3¦Dana¦1¦4¦B¦0¦0:00¦0¦0¦0¦0¦0",
            "4¦Fadi¦1¦4¦B¦2026-03-10 08:50:00¦0:40¦3¦20¦1¦0¦1¦0¦2026-03-10 08:10:00¦0",
            "5¦Hala¦1¦4¦B¦2026-03-10 08:51:00¦0:00¦1¦20¦1¦0¦1",
        ];
        var examRow =
            $"9¦Fractions¦1¦4¦2026-03-10 08:00:00¦2026-03-10 10:00:00¦3¦A¦2¦1¦1¦{openStartFlag}¦0¦0¦4¦1¦0¦0¦{pickedPupilsFlag}".Split('¦');
        ReportedExam.OpenReport(new(examRow), ["A", "B"]);
        WaitForScene(Screens.ExamReport);
    }

    /// <summary>
    /// Ends with a comma because the tests continue the line with further columns, which differ
    /// between the exports.
    /// </summary>
    const string SummaryHeading =
        "Grade,Classes,Teacher,Date\n4,\"A, B\",Huda,2026-03-10 – 08:00\n\n\nPupils,Took it,Didn't take it,Full mark,";

    /// <summary>If the report ended at a fixed date, a program that was left open overnight would leave out the new day.</summary>
    [AvaloniaFact]
    public void A_report_on_the_whole_time_always_ends_now()
    {
        // The days of the server's answer are passed in for display. They must change FirstDay but
        // not the period that is requested.
        var period = new ReportPeriod(() => { });
        period.ShowDays("2026-03-01", "2026-03-10");
        Assert.Equal(("all", "now", "2026-03-01"), (period.RequestedStart, period.RequestedEnd, period.FirstDay));
    }

    [AvaloniaFact]
    public void Statistics_of_an_exam_are_exported()
    {
        OpenExamReport();
        ClickButton("ExportButton");
        ClickButton("SaveStatisticsWithSkills");
        // The squared distances from the mean add up to 110.75, and the root of a third of that is
        // 6.075909. Three marks reach the 10 needed to pass. The first Omar has no number for
        // Thirds, and his line ends early because ReadSavedFile trims empty columns.
        Assert.Equal(
            $"""
            Detailed statistical report - Fractions
            {SummaryHeading}Highest,Lowest,Average,Sample standard deviation,Mode,Passed,Failed,Pass rate,Fail rate,Mark that counts
            5,4,1,20,20,9,14.75,6.075909,20,3,1,75%,25%,Highest mark


            Marks,Took it,Share
            20_17,2,50%
            16_13,0,0%
            12_9,2,50%
            8_5,0,0%
            4_0,0,0%


            Lessons and skills
            Lesson,Right in the lesson,Skill,Right in the skill,Difficulty,Right at this difficulty
            Classes,63.64%,Halves,60%,Basic,75%
            Classes,63.64%,Halves,60%,Partial,50%
            Classes,63.64%,Thirds,100%,Basic,100%


            Pupils and skills
            Pupil,Class,Halves,Thirds
            Omar,Grade 4 - A,2
            Omar (has left),Grade 4 - A,1,1


            Skill: Halves
            Pupil,Class,Right answers,Number of questions
            Omar,Grade 4 - A,2,3
            Omar (has left),Grade 4 - A,1,3


            Skill: Thirds
            Pupil,Class,Right answers,Number of questions
            Omar (has left),Grade 4 - A,1,1
            """.ReplaceLineEndings("\n"),
            ReadSavedFile()
        );
    }

    [AvaloniaFact]
    public void Statistics_have_room_for_as_many_modes_as_pupils()
    {
        OpenExamReport();
        // The 40 marks from 20 to 59 occur once each, so all of them are modes.
        replies["StudentsMark"] = [.. Enumerable.Range(20, 40).Select(mark => $"{mark}")];
        // The open report still shows the old marks. Opening the screen again makes it ask the
        // server.
        Screens.Open(Screens.ExamReport);
        WaitForScene(Screens.ExamReport);
        window.SavePicture("modes");
        ScreenLayout.AssertNoFaults(window);
    }

    [AvaloniaFact]
    public void Pupils_of_an_exam_are_exported()
    {
        OpenExamReport();
        ClickButton("ExamPupils");
        WaitForScene(Screens.PupilsOfExam);
        // The export must show the new counts 5, 5 and 0, so it has to ask for them again.
        replies["GetStudentCountExam"] = ["1¦5", "2¦5", "3¦0"]; // another pupil has finished the exam since the report was opened
        ClickButton("ExportButton");
        // The standard scores use the deviation of all four marks, 5.26: Amal has (10 - 14.75) /
        // 5.26 = -0.9. Dana has no mark and is left out of mean and deviation.
        Assert.Equal(
            $"""
            Pupils of an exam - Fractions
            {SummaryHeading}Average,Lowest,Highest,Mark that counts
            5,5,0,20,14.75,9,20,Highest mark


            Pupil,Class,Begun,Handed in,Time taken,Attempts,Mark,Standard score,Attempt that counts
            Amal,Grade 4 - A,2026-03-10 – 07:38,2026-03-10 – 08:40,1 hour 2 minutes,3,10,-0.9,2
            Basel (has left),Grade 4 - A,2026-03-10 – 07:50,2026-03-10 – 08:05,15 minutes,1,9,-1.09,1
            Dana,Grade 4 - B,,Not taken,,0
            Fadi,Grade 4 - B,2026-03-10 – 08:10,2026-03-10 – 08:50,40 minutes,3,20,1,1
            Hala,Grade 4 - B,2026-03-10 – 08:51,2026-03-10 – 08:51,1 minute,1,20,1,1
            """.ReplaceLineEndings("\n"),
            ReadSavedFile()
        );
        // The export has opened a message, which is closed before the list is used again.
        ClickButton("Ok");
        ClickButton("heading"); // sorts by the last column, the standard scores
        // Dana has no standard score and comes last.
        Assert.Equal("Dana", stage.Find<SearchableList<ExamStudentsRapport.Item>>()!.ShownItems[^1].Pupil.Name);
    }

    [AvaloniaFact]
    public void The_summary_of_an_exam_for_picked_pupils_without_a_fixed_start_is_exported()
    {
        // Picked pupils are counted by a script of their own. If the report asked the usual one,
        // the file would have 5, 4 and 1 here.
        replies["GetStudentCountExamStudent"] = ["1¦2", "2¦2", "3¦0"];
        OpenExamReport(openStartFlag: "1", pickedPupilsFlag: "1");
        ClickButton("ExportButton");
        ClickButton("SaveSummary");
        Assert.Contains(
            "4,For picked pupils,Huda,2026-03-10 – 08:00\n\n\nPupils,Took it,Didn't take it,Full mark,Average,Lowest,Highest,"
                + "Mark that counts\n2,2,0,20,14.75,9,20,Highest mark",
            ReadSavedFile()
        );
    }

    [AvaloniaFact]
    public void Pupils_of_a_lesson_are_exported_whichever_class_is_shown()
    {
        // Omar has not practised, so his row is shorter and he doesn't count: the average is (7 +
        // 9 + 9) / 3 = 8.33.
        replies["getChildrenslessons"] =
        [
            "13¦Omar¦1¦A¦4",
            "-¦12¦Salma¦3¦2¦2026-03-10 08:30:00¦-¦7¦A¦4",
            "-¦14¦Tala¦3¦1¦2026-03-11 08:30:00¦-¦9¦B¦4",
            "-¦15¦Ziad¦3¦4¦2026-03-12 08:30:00¦-¦9¦B¦4",
        ];
        LessonReport.Open(Screens.LessonReport, "101", "Halves/Thirds");
        WaitForScene(Screens.LessonReport);
        ClickButton("ExportButton");
        var allPupils = """
            Pupils' marks in the lesson (Halves/Thirds)
            Pupils who practised,Average mark,Highest,Lowest
            3,8.33,9,7


            Pupil,Class,Mark,Attempts,Last attempt
            Omar,Grade 4 - A,Not practised yet,0,Not practised yet
            Salma,Grade 4 - A,7,2,2026-03-10
            Tala,Grade 4 - B,9,1,2026-03-11
            Ziad,Grade 4 - B,9,4,2026-03-12
            """.ReplaceLineEndings("\n");
        Assert.Equal(allPupils, ReadSavedFile());
        ClickButton("Ok");

        // the screen sums up the chosen class, but the file contains all pupils
        stage.Find<Dropdown>()!.SelectedIndex = 1;
        // Salma is the only pupil of class A who has practised, so number, average, highest and
        // lowest come from her mark of 7.
        Assert.Equal(
            ["1", "7", "7", "7"],
            stage.Find<MarkSummaryTiles<LessonPupilRow>>()!.FindAll<Text>().Where(text => text.Name == "value").Select(text => text.Value)
        );
        ClickButton("ExportButton");
        Assert.Equal(allPupils, ReadSavedFile());
    }
}
