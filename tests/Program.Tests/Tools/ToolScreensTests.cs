using Avalonia.Headless.XUnit;
using Vantoq.Server;

namespace Vantoq.Program.Tests;

/// <summary>The tools for staff who look after the questions, here the teacher huda, on the program's own screens and the real server.</summary>
public sealed class ToolScreensTests() : SchoolScreens("tools", questionStaff: "huda")
{
    public override async ValueTask InitializeAsync()
    {
        await base.InitializeAsync();
        SignedIn.ChecksQuestions = true;
    }

    string Ask(Action<Action<string>> request)
    {
        string? reply = null;
        request(message => reply = message);
        window.Until(() => reply != null);
        return reply!;
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_reported_question_is_shown_as_it_was_and_mended(bool arabic)
    {
        Open("huda", AccountType.Teacher, Screens.TeacherHome, arabic);
        var reported = GeneratedQuestion.Of(QuestionStock.Builder(58)!());
        var note = ValueList.Row(12, "سلمى", "", "", "الجواب غير صحيح", 58, 1, string.Join('!', reported.Stored), "1");
        Assert.Equal(
            Command.Add.Done,
            Ask(callback =>
                AS_MySQLFieldMethods.TryToAddNoteInformtion(
                    SignedIn.Account,
                    "",
                    SupportTables.Questions,
                    SupportTables.QuestionColumns,
                    note,
                    callback
                )
            )
        );

        Click("AccountButton", "account");
        Click("Tools", "home");
        Press(Terms.Get("ReportedQuestions"));
        Look("reported");
        window.Click(stage.Find<ListRow<ReportedQuestion>>()!);
        Settle();
        Look("replay");
        Assert.Equal(reported.Stored, TheMain.theMainObj.currentQuestion!.getValues());

        Click("qusid", "lessons");
        Click("ChangeDifficulty", "difficulty");
        Click("Mastery_Advanced");
        // somebody quickly closes the sheet before the lesson opens over it
        var close = stage.Root.All<Button>(shownOnly: true).Last(button => button.Name == "CloseBtn");
        stage
            .Root.All<Button>(shownOnly: true)
            .Last(button => button.GetType().Name.StartsWith("ListRow", StringComparison.Ordinal))
            .Press();
        close.Press();
        Settle();
        Look("lesson");
        stage.Find<Dropdown>("state")!.Index = 2;
        Click("SaveEdit", "hidden");
        List<List<string>> rows = [];
        Ask(callback => QusController.TryToCkeckQus(SignedIn.Account, "58", rows, callback));
        Assert.Equal(
            (PublishState.Hidden, Mastery.Advanced),
            (new QuestionRegistration(rows[0]).State, new QuestionRegistration(rows[0]).Difficulty)
        );
        Click("AddToLessons", "add");
        ComeBackTo(Screens.ReportedQuestions);
        ComeBackTo(Screens.Tools);
    }

    /// <summary>Anybody can send a report on a question, with any values.</summary>
    [AvaloniaFact]
    public void A_report_with_senseless_values_is_no_trouble()
    {
        Open("huda", AccountType.Teacher, Screens.Tools);
        foreach (var values in new[] { "1000000000!1000000000!1000000000", "abc", "!!" })
            Ask(callback =>
                AS_MySQLFieldMethods.TryToAddNoteInformtion(
                    SignedIn.Account,
                    "",
                    SupportTables.Questions,
                    SupportTables.QuestionColumns,
                    ValueList.Row(12, "x", "", "", new string('x', 5000), 58, 1, values, "999"),
                    callback
                )
            );
        for (int row = 0; row < 3; row++)
        {
            Press(Terms.Get("ReportedQuestions"));
            Look("senseless");
            window.Click(stage.Root.All<ListRow<ReportedQuestion>>(shownOnly: true).ElementAt(row));
            Settle();
            Look($"senseless-{row}");
            ComeBackTo(Screens.Tools);
        }
        Press(Terms.Get("ReportedQuestions"));
        Click("menu");
        Click("ReadReport", "long-report");
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Listed_questions_are_tried_out_in_order(bool arabic)
    {
        Open("huda", AccountType.Teacher, Screens.Tools, arabic);
        Press(Terms.Get("TryQuestions"));
        stage.Find<InputField>("numbers")!.Value = "58, 999999 59";
        Click("AddToList", "list");
        Click("Begin", "left-out");
        Click("Ok", "run");
        Assert.Equal((58, 2), (TheMain.theMainObj.value, TheMain.theMainObj.numberOfExerciseQuestions));
        Click("PassOver");
        Assert.Equal((59, 1), (TheMain.theMainObj.value, TheMain.theMainObj.numberOfExerciseQuestions));
    }

    [AvaloniaFact]
    public void Whoever_has_tried_out_questions_finds_the_run_again()
    {
        Open("huda", AccountType.Teacher, Screens.TeacherHome, arabic: false);
        (SignedIn.PupilId, SignedIn.Grade) = (SignedIn.AccountId, "4");
        Start(Screens.Units);
        Click("QAButton", "try");
        Entry("numbers").Value = "58";
        Click("AddToList");
        Click("Begin");
        window.Pass(2); // buttons ignore presses that come too fast
        foreach (var _ in new[] { "nothing answered", "checked", "next" })
        {
            window.Click(TheMain.theMainObj.nextButt);
            window.Pass(2);
        }
        window.Until(() => TheMain.theMainObj.resultsPopup != null);
        Settle();
        Click("Finish", "tried");
        Click("Revision");
        Click("EarlierTrials", "trials");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value.StartsWith("1. ", StringComparison.Ordinal));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_other_tools_name_the_files_that_they_write(bool arabic)
    {
        Open("huda", AccountType.Teacher, Screens.Tools, arabic);
        Look("all");
        QuestionStock.Banks = [Banks.All[0]]; // comparing all takes seconds
        Press(Terms.Get("CompareQuestions"));
        Look("compare");
        Click("SaveToCompare", "saved");
        Click("Ok");
        Press(Terms.Get("CompareQuestions"));
        Click("CompareWithSaved", "compared");
        Click("Ok");
        Assert.Equal("Count = 0\n\n", File.ReadAllText(ToolFolder.File("ModifiedQuestions.txt")));
        QuestionStock.Banks = Banks.All;
        Press(Terms.Get("TextsForReview"));
        Look("review");
        Entry("entry").Value = "58, 59";
        Click("Show", "reviewed");
        Click("Ok");
        Press(Terms.Get("QuestionsByAnswer"));
        Click("Show", "by-answer");
        ComeBackTo(Screens.Tools);

        File.WriteAllText(ToolFolder.File("orvyQuestonsFunc.txt"), "SimpleQuestion q = new SimpleQuestion(); questions.Add(1, q);");
        Press(Terms.Get("RewriteBank"));
        Look("rewrite");
        Click("Rewrite", "rewritten");
        Click("Ok");
        Press(Terms.Get("LessonBundles"));
        Look("bundles");
        Write("lesson", "211");
        Click("CollectDrawings", "collected");
        Click("Ok");
        Assert.Contains("lesson_211\n", File.ReadAllText(ToolFolder.File("Lesson-Questions-Prefabs.txt")));
        Press(Terms.Get("LessonBundles"));
        Click("LoadTest", "load-test");
        Click("Ok");
        Press(Terms.Get("TryTexts"));
        Write(
            "text",
            arabic
                ? "عند ليلى @x2@ تفاحة، وأعطت أخاها @x0@ منها.\nكم تفاحة بقيت معها؟"
                : "Layla has @x2@ apples and gives her brother @x0@ of them.\nHow many are left?"
        );
        Click("Show", "text");
        Write("text", "soon notyet");
        foreach (var key in new[] { "soon", "notyet", "soon" })
        {
            Click("Show");
            Assert.Equal(Terms.Get(key), TheMain.theMainObj.currentQuestion!.questionTextWithoutEdit);
        }
        Write("text", @"\frac{@x0@}{@x2@} + \sqrt{@x1@}");
        Click("Show", "formula");
        Write("text", "#2 * 3# = 6");
        Click("Show", "worked-out");
        Assert.Equal("6 = 6", TheMain.theMainObj.currentQuestion!.ShownText);
        Click("NextSolution", "solution");
        Click("SolutionSeen");
        Click("Measure", "measured");
        ComeBackTo(Screens.Tools);
        Press(Terms.Get("TryRequests"));
        foreach (var request in new[] { "ReadAccounts", "SavePractice", "ReadPractices" })
        {
            Click(request, request);
            Click("Ok");
        }
        ComeBackTo(Screens.Tools);
        Click("log", "log");
    }

    [AvaloniaFact]
    public void What_is_not_there_or_already_there_is_said()
    {
        const string unknown = "999999";
        Open("huda", AccountType.Teacher, Screens.Tools);
        Press(Terms.Get("TryQuestions"));
        Write("numbers", "abc");
        Click("AddToList", "no-number");
        Assert.True(Says("FillQuesNum"));
        Write("numbers", unknown);
        Click("AddToList");
        Click("Begin", "none-there");
        Assert.True(Says(unknown));
        Click("Ok");
        Assert.Equal(Screens.Tools, stage.SceneName);

        Press(Terms.Get("QuestionInLessons"));
        Click("Show", "number-needed");
        Assert.True(Says("NumberNeeded"));
        Write("entry", unknown);
        Click("Show", "nowhere");
        Assert.False(stage.Find<SpecialButton>("ChangeDifficulty")!.Interactable);
        ComeBackTo(Screens.Tools);

        Press(Terms.Get("QuestionInLessons"));
        Write("entry", "٥٨");
        Click("Show");
        Click("AddToLessons");
        Click("AddNew", "no-lesson");
        Assert.True(Says("atleastonelesson"));
        for (int times = 0; times < 2; times++)
        {
            window.Click(stage.Root.All<Toggle>(shownOnly: true).First());
            Settle();
            Click("AddNew", "added");
            Assert.Equal(
                4,
                stage
                    .Root.All<Button>(shownOnly: true)
                    .Count(button => button.GetType().Name.StartsWith("ListRow", StringComparison.Ordinal))
            );
            Click("AddToLessons");
        }
    }

    bool Says(string term) => stage.Root.All<Text>(shownOnly: true).Any(text => text.Value == Localised.Words(term));

    [AvaloniaFact]
    public void Files_that_are_of_no_use_are_named()
    {
        Open("huda", AccountType.Teacher, Screens.Tools);
        QuestionStock.Banks = [Banks.All[0]]; // comparing all takes seconds
        foreach (var name in new[] { "", "View", "Critical" })
            File.WriteAllText(ToolFolder.File($"OldQusStrings{name}.txt"), "58&\n");
        Press(Terms.Get("CompareQuestions"));
        Click("CompareWithSaved", "damaged");
        Assert.True(Says("ToolFileFailed"));
        ComeBackTo(Screens.Tools);
        foreach (var file in new[] { ToolFolder.File("OldQusStrings.txt"), ToolFolder.Place, "no\0file" })
        {
            Press(Terms.Get("RewriteBank"));
            Write("file", file);
            Click("Rewrite", "no-bank");
            Assert.True(Says("ToolFileFailed"));
            Click("Ok");
        }
        var isFile = ToolFolder.File("file");
        File.WriteAllText(isFile, "");
        Settings.Set("ToolsFolder", isFile);
        try
        {
            Press(Terms.Get("CompareQuestions"));
            Click("SaveToCompare", "no-folder");
            Assert.True(Says("ToolFileFailed"));
        }
        finally
        {
            Settings.Set("ToolsFolder", "");
        }
    }

    /// <summary>The program signs in at the other servers with the same login and keeps its own session. One server that can't be reached doesn't stop the others.</summary>
    [AvaloniaFact]
    public async Task A_difficulty_reaches_every_server_that_the_settings_name()
    {
        var folder = Directory.CreateTempSubdirectory("school-").FullName;
        await using (var production = await SchoolServer.Start(folder, Content.Folder, hosting: new() { QuestionStaff = "huda" }))
        {
            Settings.Set("ProductionScripts", production.Address);
            Settings.Set("AcceptanceScripts", "http://127.0.0.1:1");
            try
            {
                Open("huda", AccountType.Teacher, Screens.Tools);
                Press(Terms.Get("QuestionInLessons"));
                Write("entry", "58");
                Click("Show");
                Click("ChangeDifficulty");
                window.Click(stage.Find<Button>("Mastery_Full")!);
                Button? GiveUp() => stage.Root.All<Button>(shownOnly: true).LastOrDefault(button => button.Name == "Cancel");
                window.Until(() => GiveUp() != null);
                window.Pass(.8);
                window.Click(GiveUp()!);
                Settle();
                foreach (var server in new[] { school.Server.Address, production.Address })
                {
                    List<List<string>> rows = [];
                    Ask(callback => QusController.TryToCkeckQus(SignedIn.Account, "58", rows, callback, server));
                    Assert.Equal(Mastery.Full, new QuestionRegistration(rows[0]).Difficulty);
                }
            }
            finally
            {
                Settings.Set("ProductionScripts", "");
                Settings.Set("AcceptanceScripts", "");
            }
        }
        Directory.Delete(folder, recursive: true);
    }

    [AvaloniaFact]
    public void Nobody_else_finds_the_tools()
    {
        SignedIn.ChecksQuestions = false;
        Open("huda", AccountType.Teacher, Screens.TeacherHome);
        Assert.Null(stage.Find("log"));
        Click("AccountButton");
        Assert.DoesNotContain(stage.Root.All<Button>(shownOnly: true), button => button.Name == "Tools");
        Start(Screens.Tools);
        Assert.Equal(Screens.SignIn, stage.SceneName);
    }
}
