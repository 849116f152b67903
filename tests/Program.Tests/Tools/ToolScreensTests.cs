/*
 * Walks through the staff tools by clicking and typing on the screens, and reads results back from
 * the server or from the files the tools write. InitializeAsync marks the current user as question
 * staff before each test, and the test that needs the opposite takes the mark away itself.
 * SendRequest turns calls that answer through a callback into blocking ones, while the inherited
 * helpers click, wait and check screens. CurrentUser, Settings and QuestionStock.Banks are static,
 * so a step can depend on what an earlier one has set, and changed settings are put back.
 */
using Avalonia.Headless.XUnit;
using Vantoq.Server;

namespace Vantoq.Program.Tests;

/// <summary>Tools for the staff who look after the questions (here the teacher huda), on the program's own screens and the real server.</summary>
public sealed class ToolScreensTests() : SchoolScreenTest("tools", questionStaff: "huda")
{
    /// <summary>
    /// The base set-up comes first, so the flag set here is what the test body finds.
    /// </summary>
    public override async ValueTask InitializeAsync()
    {
        await base.InitializeAsync();
        CurrentUser.ChecksQuestions = true;
    }

    /// <summary>
    /// Hands the request a callback that stores its message, then keeps the window running until
    /// one has come. Only null counts as no answer, so an empty message ends the wait too. The
    /// request has to call back, or the wait can't succeed.
    /// </summary>
    string SendRequest(Action<Action<string>> request)
    {
        string? reply = null;
        request(message => reply = message);
        window.WaitUntil(() => reply != null);
        return reply!;
    }

    /// <summary>
    /// The report is sent as a request, then found and replayed through the screens. From the
    /// replay the test goes on to change the difficulty, hide the question and add it to lessons.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Staff_see_a_reported_question_with_its_numbers_and_can_correct_its_difficulty(bool isArabic)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.TeacherHome, isArabic);
        // Builds a real question 58, so that the report carries values that its builder can take
        // back in the replay.
        var reported = GeneratedQuestion.Create(QuestionStock.FindBuilder(58)!());
        // The fields follow the order of SupportTables.QuestionColumns: the question's number
        // stands sixth, and its values stand eighth, joined with exclamation marks.
        var report = ValueList.FormatRow(12, "سلمى", "", "", "الجواب غير صحيح", 58, 1, string.Join('!', reported.StoredValues), "1");
        Assert.Equal(
            ChangeMessages.Add.Success,
            SendRequest(callback =>
                AS_MySQLFieldMethods.TryToAddNoteInformtion(
                    CurrentUser.Account,
                    "",
                    SupportTables.QuestionTable,
                    SupportTables.QuestionColumns,
                    report,
                    callback
                )
            )
        );

        ClickButton("AccountButton", "account");
        ClickButton("Tools", "home");
        ClickButtonStartingWith(Terms.Get("ReportedQuestions"));
        CheckScreen("reported");
        window.Click(stage.Find<SearchableListRow<ReportedQuestion>>()!);
        WaitUntilIdle();
        CheckScreen("replay");
        // The replayed question must have the very values of the report; a newly drawn question 58
        // would usually differ here.
        Assert.Equal(reported.StoredValues, TheMain.theMainObj.currentQuestion!.getValues());

        ClickButton("qusid", "lessons");
        ClickButton("ChangeDifficulty", "difficulty");
        ClickButton("Mastery_Advanced");
        // the list of lessons is closed quickly, before the chosen lesson opens over it
        var closeButton = stage.Root.FindAll<Button>(shownOnly: true).Last(button => button.Name == "CloseBtn");
        // The row is a generic type, whose runtime name goes on after SearchableListRow with a
        // backtick and the number of type parameters. Comparing the start of the name finds it
        // whatever the type argument is.
        stage
            .Root.FindAll<Button>(shownOnly: true)
            .Last(button => button.GetType().Name.StartsWith("SearchableListRow", StringComparison.Ordinal))
            .Press();
        // No waiting call may stand between the two presses. With one, the lesson could open first
        // and the quick closing would no longer be tested.
        closeButton.Press();
        WaitUntilIdle();
        CheckScreen("lesson");
        // hides the question from pupils
        stage.Find<Dropdown>("state")!.SelectedIndex = 2;
        ClickButton("SaveEdit", "hidden");
        // The request fills this list and the callback only tells that it has ended, so the rows
        // may be read once SendRequest has returned. Asking the server shows that both changes
        // were stored, not merely displayed.
        List<List<string>> rows = [];
        SendRequest(callback => QusController.TryToCkeckQus(CurrentUser.Account, "58", rows, callback));
        Assert.Equal(
            (PublishState.Hidden, Mastery.Advanced),
            (new QuestionRegistration(rows[0]).State, new QuestionRegistration(rows[0]).Difficulty)
        );
        ClickButton("AddToLessons", "add");
        GoBackTo(Screens.ReportedQuestions);
        GoBackTo(Screens.Tools);
    }

    /// <summary>Anybody can send a report on a question, with any values.</summary>
    [AvaloniaFact]
    public void Reports_with_senseless_values_can_be_opened()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Tools);
        // Three kinds of bad values: numbers far beyond what a question would use, a text that is
        // no number, and bare separators, which split into three empty parts. The report's own
        // text is 5000 letters long, for the last step of the test.
        foreach (var values in new[] { "1000000000!1000000000!1000000000", "abc", "!!" })
            SendRequest(callback =>
                AS_MySQLFieldMethods.TryToAddNoteInformtion(
                    CurrentUser.Account,
                    "",
                    SupportTables.QuestionTable,
                    SupportTables.QuestionColumns,
                    ValueList.FormatRow(12, "x", "", "", new string('x', 5000), 58, 1, values, "999"),
                    callback
                )
            );
        // Going back to the tools leaves the list, so it is opened again for each row. ElementAt
        // throws if fewer than three reports are shown.
        for (int row = 0; row < 3; row++)
        {
            ClickButtonStartingWith(Terms.Get("ReportedQuestions"));
            CheckScreen("senseless");
            window.Click(stage.Root.FindAll<SearchableListRow<ReportedQuestion>>(shownOnly: true).ElementAt(row));
            WaitUntilIdle();
            CheckScreen($"senseless-{row}");
            GoBackTo(Screens.Tools);
        }
        // Opens the text of a report through the menu, to check the screen with 5000 letters that
        // offer no space to break at.
        ClickButtonStartingWith(Terms.Get("ReportedQuestions"));
        ClickButton("menu");
        ClickButton("ReadReport", "long-report");
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Listed_questions_can_be_tried_out_in_order(bool isArabic)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Tools, isArabic);
        ClickButtonStartingWith(Terms.Get("TryQuestions"));
        // Mixes a comma and a space as separators and puts an unknown number between two known
        // ones. Begin reports the unknown one, and the run goes on with 58 and 59.
        stage.Find<InputField>("numbers")!.Value = "58, 999999 59";
        ClickButton("AddToList", "list");
        ClickButton("Begin", "left-out");
        ClickButton("Ok", "run");
        // The second number counts the questions still in the run: 2 while 58 is shown, and 1
        // after it has been passed over for 59.
        Assert.Equal((58, 2), (TheMain.theMainObj.value, TheMain.theMainObj.numberOfExerciseQuestions));
        ClickButton("PassOver");
        Assert.Equal((59, 1), (TheMain.theMainObj.value, TheMain.theMainObj.numberOfExerciseQuestions));
    }

    [AvaloniaFact]
    public void Staff_who_have_tried_out_questions_find_their_answers_again()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.TeacherHome, isArabic: false);
        (CurrentUser.PupilId, CurrentUser.Grade) = (CurrentUser.AccountId, "4");
        // The teacher has to have a pupil id and a grade before this screen opens, because from
        // here on she uses the pupils' screens and looks for her own practice on them.
        StartProgramAt(Screens.Units);
        ClickButton("QAButton", "try");
        FindField("numbers").Value = "58";
        ClickButton("AddToList");
        ClickButton("Begin");
        window.RunFor(2); // waits, because buttons ignore presses that come too fast
        // The same button is pressed three times for the one question: with nothing answered,
        // after the check, and to go on. As the run holds only question 58, going on ends it and
        // brings up the results.
        foreach (var _ in new[] { "nothing answered", "checked", "next" })
        {
            window.Click(TheMain.theMainObj.nextButt);
            window.RunFor(2);
        }
        window.WaitUntil(() => TheMain.theMainObj.resultsPopup != null);
        WaitUntilIdle();
        ClickButton("Finish", "tried");
        ClickButton("Revision");
        ClickButton("EarlierTrials", "trials");
        // Trials are listed with a number in front, so a text that starts with "1. " shows that at
        // least one was found.
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value.StartsWith("1. ", StringComparison.Ordinal));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_other_tools_open_and_write_their_files(bool isArabic)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Tools, isArabic);
        CheckScreen("all");
        QuestionStock.Banks = [Banks.All[0]]; // comparing all takes seconds
        ClickButtonStartingWith(Terms.Get("CompareQuestions"));
        CheckScreen("compare");
        ClickButton("SaveToCompare", "saved");
        ClickButton("Ok");
        ClickButtonStartingWith(Terms.Get("CompareQuestions"));
        ClickButton("CompareWithSaved", "compared");
        ClickButton("Ok");
        // Saving and comparing both ran on the same single bank, so no question differs and the
        // count is 0. The whole file is compared, including the two line ends.
        Assert.Equal("Count = 0\n\n", File.ReadAllText(ToolFolder.PathOf("ModifiedQuestions.txt")));
        // The tools that follow look questions up by number, so they get all banks again.
        QuestionStock.Banks = Banks.All;
        ClickButtonStartingWith(Terms.Get("TextsForReview"));
        CheckScreen("review");
        FindField("entry").Value = "58, 59";
        ClickButton("Show", "reviewed");
        ClickButton("Ok");
        ClickButtonStartingWith(Terms.Get("QuestionsByAnswer"));
        ClickButton("Show", "by-answer");
        GoBackTo(Screens.Tools);

        // The file has to be in the tools folder before Rewrite is clicked. No file name is typed
        // here, so the screen has to find it by itself.
        File.WriteAllText(ToolFolder.PathOf("orvyQuestonsFunc.txt"), "SimpleQuestion q = new SimpleQuestion(); questions.Add(1, q);");
        ClickButtonStartingWith(Terms.Get("RewriteBank"));
        CheckScreen("rewrite");
        ClickButton("Rewrite", "rewritten");
        ClickButton("Ok");
        ClickButtonStartingWith(Terms.Get("LessonBundles"));
        CheckScreen("bundles");
        EnterText("lesson", "211");
        ClickButton("CollectDrawings", "collected");
        ClickButton("Ok");
        // The line end belongs to the search: without it, a longer number such as 2110 would match
        // as well.
        Assert.Contains("lesson_211\n", File.ReadAllText(ToolFolder.PathOf("Lesson-Questions-Prefabs.txt")));
        ClickButtonStartingWith(Terms.Get("LessonBundles"));
        ClickButton("LoadTest", "load-test");
        ClickButton("Ok");
        ClickButtonStartingWith(Terms.Get("TryTexts"));
        EnterText(
            "text",
            isArabic
                ? "عند ليلى @x2@ تفاحة، وأعطت أخاها @x0@ منها.\nكم تفاحة بقيت معها؟"
                : "Layla has @x2@ apples and gives her brother @x0@ of them.\nHow many are left?"
        );
        ClickButton("Show", "text");
        EnterText("text", "soon notyet");
        // Two keys were entered, and each click on Show takes the next one. The third click
        // returns to the first key, so the keys go round in a circle.
        foreach (var key in new[] { "soon", "notyet", "soon" })
        {
            ClickButton("Show");
            Assert.Equal(Terms.Get(key), TheMain.theMainObj.currentQuestion!.questionTextWithoutEdit);
        }
        EnterText("text", @"\frac{@x0@}{@x2@} + \sqrt{@x1@}");
        ClickButton("Show", "formula");
        // What stands between the # signs is worked out before it is shown: #2 * 3# becomes 6, and
        // the text reads "6 = 6".
        EnterText("text", "#2 * 3# = 6");
        ClickButton("Show", "worked-out");
        Assert.Equal("6 = 6", TheMain.theMainObj.currentQuestion!.ShownText);
        ClickButton("NextSolution", "solution");
        ClickButton("SolutionSeen");
        ClickButton("Measure", "measured");
        GoBackTo(Screens.Tools);
        ClickButtonStartingWith(Terms.Get("TryRequests"));
        // SavePractice has to run before ReadPractices below, which expects exactly one row. Each
        // name serves both as the button to click and as the name of the picture.
        foreach (var request in new[] { "ReadAccounts", "SavePractice" })
        {
            ClickButton(request, request);
            ClickButton("Ok");
        }
        ClickButton("ReadPractices", "ReadPractices");
        Assert.True(IsTextShown(Terms.Format("Rows_read", "1"))); // the practice that was just saved
        ClickButton("Ok");
        GoBackTo(Screens.Tools);
        ClickButton("log", "log");
    }

    [AvaloniaFact]
    public void Missing_questions_and_missing_entries_are_reported()
    {
        const string unknownNumber = "999999";
        SignInAndOpen("huda", AccountType.Teacher, Screens.Tools);
        ClickButtonStartingWith(Terms.Get("TryQuestions"));
        // The entry isn't empty but holds no number, and is answered with the same request to fill
        // in numbers.
        EnterText("numbers", "abc");
        ClickButton("AddToList", "no-number");
        Assert.True(IsTextShown("FillQuesNum"));
        EnterText("numbers", unknownNumber);
        ClickButton("AddToList");
        // The only number in the list is unknown, so there is nothing to run: the number is named
        // in a message, and Ok leaves the program at the tools.
        ClickButton("Begin", "none-there");
        Assert.True(IsTextShown(unknownNumber));
        ClickButton("Ok");
        Assert.Equal(Screens.Tools, stage.SceneName);

        ClickButtonStartingWith(Terms.Get("QuestionInLessons"));
        // Nothing has been entered yet, which gets a message of its own, unlike the unknown number
        // after it.
        ClickButton("Show", "number-needed");
        Assert.True(IsTextShown("NumberNeeded"));
        EnterText("entry", unknownNumber);
        ClickButton("Show", "unknown");
        Assert.True(IsTextShown(unknownNumber));
        ClickButton("Ok");

        ClickButtonStartingWith(Terms.Get("QuestionInLessons"));
        // Unlike 999999, this number opens the question's screen, where ChangeDifficulty is
        // present but can't be pressed.
        EnterText("entry", "10000");
        ClickButton("Show", "nowhere");
        Assert.False(stage.Find<SpecialButton>("ChangeDifficulty")!.Interactable);
        GoBackTo(Screens.Tools);

        ClickButtonStartingWith(Terms.Get("QuestionInLessons"));
        // This is 58 in Arabic-Indic digits, so the entry must be understood in either way of
        // writing numbers.
        EnterText("entry", "٥٨");
        ClickButton("Show");
        ClickButton("AddToLessons");
        // No lesson has been ticked yet, so adding is refused with a message.
        ClickButton("AddNew", "no-lesson");
        Assert.True(IsTextShown("atleastonelesson"));
        // Both passes tick the first toggle, and the list has four rows after each of them. The
        // second pass thus checks that adding again brings no further row.
        for (int attempt = 0; attempt < 2; attempt++)
        {
            window.Click(stage.Root.FindAll<Toggle>(shownOnly: true).First());
            WaitUntilIdle();
            ClickButton("AddNew", "added");
            Assert.Equal(
                4,
                stage
                    .Root.FindAll<Button>(shownOnly: true)
                    .Count(button => button.GetType().Name.StartsWith("SearchableListRow", StringComparison.Ordinal))
            );
            ClickButton("AddToLessons");
        }
    }

    /// <summary>
    /// Compares whole texts, not parts of them, in the language now chosen. Callers also pass bare
    /// numbers and finished sentences, which Translate must give back as they appear on the screen.
    /// </summary>
    bool IsTextShown(string term) => stage.Root.FindAll<Text>(shownOnly: true).Any(text => text.Value == TextLocaliser.Translate(term));

    [AvaloniaFact]
    public void Files_that_cannot_be_read_or_written_are_reported()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Tools);
        QuestionStock.Banks = [Banks.All[0]]; // comparing all takes seconds
        // Writes the three saved files by hand, OldQusStrings.txt and those ending in View and
        // Critical. Each line has a number and a separator but nothing after it, so the files are
        // found but can't be read as a saved comparison.
        foreach (var name in new[] { "", "View", "Critical" })
            File.WriteAllText(ToolFolder.PathOf($"OldQusStrings{name}.txt"), "58&\n");
        ClickButtonStartingWith(Terms.Get("CompareQuestions"));
        ClickButton("CompareWithSaved", "damaged");
        Assert.True(IsTextShown("ToolFileFailed"));
        GoBackTo(Screens.Tools);
        // Three ways to fail: a file that holds no bank, a folder in place of a file, and a name
        // with a null character, which .NET doesn't accept in a path.
        foreach (var file in new[] { ToolFolder.PathOf("OldQusStrings.txt"), ToolFolder.FolderPath, "no\0file" })
        {
            ClickButtonStartingWith(Terms.Get("RewriteBank"));
            EnterText("file", file);
            ClickButton("Rewrite", "no-bank");
            Assert.True(IsTextShown("ToolFileFailed"));
            ClickButton("Ok");
        }
        // A plain file takes the place of the tools folder. Nothing can be created beneath it, so
        // saving has to fail.
        var fileInsteadOfFolder = ToolFolder.PathOf("file");
        File.WriteAllText(fileInsteadOfFolder, "");
        Settings.Set("ToolsFolder", fileInsteadOfFolder);
        // Settings are static and outlast the test, so the folder is put back even when a check
        // fails.
        try
        {
            ClickButtonStartingWith(Terms.Get("CompareQuestions"));
            ClickButton("SaveToCompare", "no-folder");
            Assert.True(IsTextShown("ToolFileFailed"));
        }
        finally
        {
            Settings.Set("ToolsFolder", "");
        }
    }

    /// <summary>
    /// The program signs in at the other servers with the same login, and keeps its session at its own. The change reaches the other servers even if
    /// one can't be reached.
    /// </summary>
    [AvaloniaFact]
    public async Task A_changed_difficulty_is_sent_to_every_server_in_the_settings()
    {
        var folder = Directory.CreateTempSubdirectory("school-").FullName;
        // The second server keeps its data in a folder of its own and knows huda as question staff
        // too, so it can accept her change. The block ends, and with it the server, before the
        // folder is deleted.
        await using (var productionServer = await SchoolServer.Start(folder, Content.Folder, options: new() { QuestionStaff = "huda" }))
        {
            Settings.Set("ProductionScripts", productionServer.Address);
            // Nothing is expected to listen at this port, so one of the servers can't be reached.
            Settings.Set("AcceptanceScripts", "http://127.0.0.1:1");
            try
            {
                SignInAndOpen("huda", AccountType.Teacher, Screens.Tools);
                ClickButtonStartingWith(Terms.Get("QuestionInLessons"));
                EnterText("entry", "58");
                ClickButton("Show");
                ClickButton("ChangeDifficulty");
                window.Click(stage.Find<Button>("Mastery_Full")!);
                // Searches anew on each call, because the button only appears after the difficulty
                // has been chosen.
                Button? FindCancelButton() => stage.Root.FindAll<Button>(shownOnly: true).LastOrDefault(button => button.Name == "Cancel");
                window.WaitUntil(() => FindCancelButton() != null);
                window.RunFor(.8);
                window.Click(FindCancelButton()!);
                WaitUntilIdle();
                // Asks each of the two running servers directly: the last argument picks the
                // server, so a change that reached only the school's own one would fail in the
                // second round.
                foreach (var serverAddress in new[] { school.Server.Address, productionServer.Address })
                {
                    List<List<string>> rows = [];
                    SendRequest(callback => QusController.TryToCkeckQus(CurrentUser.Account, "58", rows, callback, serverAddress));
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
    public void People_who_do_not_look_after_questions_find_no_tools()
    {
        // InitializeAsync has set this flag, so it has to be cleared before the first screen is
        // built.
        CurrentUser.ChecksQuestions = false;
        SignInAndOpen("huda", AccountType.Teacher, Screens.TeacherHome);
        Assert.Null(stage.Find("log"));
        ClickButton("AccountButton");
        Assert.DoesNotContain(stage.Root.FindAll<Button>(shownOnly: true), button => button.Name == "Tools");
        // Goes to the tools directly, without a button: the program must end up at the sign-in
        // screen even then.
        StartProgramAt(Screens.Tools);
        Assert.Equal(Screens.SignIn, stage.SceneName);
    }
}
