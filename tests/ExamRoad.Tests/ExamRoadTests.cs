using System.Text.RegularExpressions;
using Avalonia.Headless.XUnit;
using Vantoq.Desktop;
using Window = Avalonia.Controls.Window;

namespace Vantoq.Program.Tests;

/// <summary>Exams as pupils meet them, with the program's own scenes and server.</summary>
public sealed class ExamRoadTests : IAsyncLifetime
{
    School school = null!;
    Stage stage = null!;
    Window window = null!;
    string pictures = "";

    public async ValueTask InitializeAsync() => school = await School.Open();
    public ValueTask DisposeAsync()
    {
        Clock.Reset();
        Language.Choose(true);
        Settings.Set("FirstScene", Screens.SignIn);
        return school.DisposeAsync();
    }

    static TheMain Main => TheMain.theMainObj;
    /// <summary>Another test may have left a question, too.</summary>
    bool IsAsked => stage.SceneName == Screens.Exercise && Main.currentQuestion != null;
    static ExamRun Run => (ExamRun)Main.exercise.Run;
    void Click(string name) => window.Click(stage.Root.All<SceneObject>(shownOnly: true).LastOrDefault(o => o.Name == name)
        ?? throw new InvalidOperationException($"There is no \"{name}\"; see {window.Proof("missing")}."));
    void Look(string what)
    {
        window.Pass(1);
        window.Save($"exam-{pictures}-{what}");
        Looks.AreFine(window);
    }
    void Begin(string username, string scene)
    {
        school.SignIn(username);
        Settings.Set("FirstScene", scene);
        window = TestWindow.Show(stage = Scenes.Open());
        Arrive(scene);
    }
    void Arrive(string scene)
    {
        window.Arrive(scene);
        window.Pass(1);
    }

    /// <summary>Somebody signs in again and goes on with the exam.</summary>
    void ComeBack()
    {
        Begin("salma", Screens.PupilHome);
        window.Until(() => stage.Find("ExamGoOn") != null);
        window.Pass(1);
        Click("ExamGoOn");
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
    }

    /// <summary>Answers the question on the screen and goes on, as calmly as somebody who thinks.</summary>
    void Answer(bool right)
    {
        window.Answer(Main, right);
        window.Pass(.6);
    }
    /// <summary>A pupil begins an exam, until its first question is there.</summary>
    void TakeExam(bool arabic)
    {
        Begin("salma", Screens.ExamsOfPupil);
        Click(arabic ? "اختبار منتصف الفصل" : "Mid-term test");
        StartExam();
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
        window.Pass(1);
    }
    void StartExam()
    {
        window.Until(() => stage.Find("ExamStart") != null);
        window.Pass(1);
        Click("ExamStart");
    }
    void AnswerTheRest(bool onlyEven = false)
    {
        for (int left = Run.Count - Run.Position; left >= 0; left--) Answer(right: !onlyEven || Run.Position % 2 == 0);
        Look("summary");
    }
    void HandIn()
    {
        Press("ExamHandIn");
        Look("sure");
        Press("ExamHandIn");
        window.Until(() => stage.Find("Finish") != null);
        window.Pass(1);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pupil_takes_an_exam_is_cut_off_and_hands_it_in(bool arabic)
    {
        pictures = arabic ? "ar" : "en";
        Language.Choose(arabic);
        Chance.Seed(5);
        Begin("salma", Screens.ExamsOfPupil);
        Look("list");
        Click(arabic ? "اختبار منتصف الفصل" : "Mid-term test");
        window.Until(() => stage.Find("ExamStart") != null);
        Look("info");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == SignedIn.Pupil.Name); // whoever comes after her reads that it isn't his
        Click("ExamStart");
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
        Look("question");
        Answer(right: true);
        Assert.Equal(2, Run.Position);
        Click("ExamFlag");
        Look("flagged");
        Answer(right: false);
        Click("ThePrevious");
        Assert.Equal(2, Run.Position);
        Click("ExamQuestions");
        Look("questions");
        Click("CloseBtn");
        window.Pass(1);

        // the program is closed and opened again
        var (left, given) = (Run.Left, Run.Slots.Select(slot => slot.Kept.Text).ToList());
        SafeKeeping.Restart();
        Begin("salma", Screens.PupilHome);
        window.Until(() => stage.Find("ExamGoOn") != null); // the server is asked first whether the exam still runs
        Look("unfinished");
        Clock.Set(() => DateTime.Now.AddMinutes(5)); // whoever thinks it over loses no time
        Click("ExamGoOn");
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
        window.Pass(1);
        Assert.Equal((2, true), (Run.Position, Run.Slot.IsFlagged));
        Assert.Equal(given, Run.Slots.Select(slot => slot.Kept.Text));
        Assert.InRange(Run.Left, left - TimeSpan.FromSeconds(20), left + TimeSpan.FromSeconds(2)); // a slow answer tells the server's time less exactly

        AnswerTheRest();
        HandIn();
        Look("end");
        Assert.False(UnfinishedExam.IsThere);
        Click("Finish");
        Arrive(Screens.PupilHome);
        Click("Exams");
        Arrive(Screens.ExamsOfPupil);
        Look("taken");
        Press(arabic ? "اختبار منتصف الفصل" : "Mid-term test");
        Assert.Null(stage.Find("ExamStart"));
        Press("Ok");

        // the answers of the quiz, whose results everybody sees at once
        Press(arabic ? "اختبار قصير" : "Short quiz");
        Click("ExamMyAnswers");
        SceneObject? answer = null;
        window.Until(() => (answer = stage.Root.All<Popup>(shownOnly: true).LastOrDefault(popup => popup.IsOpen)?.Object.All<Button>(shownOnly: true)
            .FirstOrDefault(button => button.GetType().Name == "ListRow`1")) != null);
        window.Pass(1);
        window.Click(answer!);
        window.Until(() => IsAsked);
        Look("replay");
    }

    void SignInTeacher(string username, string scene)
    {
        school.SignIn(username, AccountType.Teacher);
        Settings.Set("FirstScene", scene);
        window = TestWindow.Show(stage = Scenes.Open());
        Arrive(scene);
    }
    void Write(string field, string text)
    {
        var entry = stage.Root.All<InputField>(shownOnly: true).Last(o => o.Name == field);
        entry.Value = "";
        window.Type(entry, text);
    }
    bool IsWaiting => stage.FindTagged("Loading")?.Active == true;
    void Press(string name)
    {
        Click(name);
        window.Until(() => !IsWaiting);
        window.Pass(.6);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_teacher_builds_an_exam_and_hands_it_out(bool arabic)
    {
        pictures = $"teacher-{(arabic ? "ar" : "en")}";
        Language.Choose(arabic);
        Chance.Seed(5);
        SignInTeacher("huda", Screens.Exams);
        Look("list");
        window.Click(stage.Root.All<SpecialButton>(shownOnly: true).First(button => button.Name == "menu"));
        window.Until(() => stage.Find("Popup") != null);
        Look("menu");
        Press("Close");
        Press("Add");
        Look("new");
        Write("name", arabic ? "اختبار الكسور" : "Fractions");
        Press("lessons");
        var unit = stage.Root.All<LessonPicker>().Last().All<Button>(shownOnly: true).First(button => button.Name != "tick");
        window.Click(unit);
        window.Pass(.5);
        stage.Root.All<LessonPicker>().Last().Picked = ["211", "212", "213"];
        Look("lessons");
        Press("PickerDone");
        Press("ExamSample");
        Look("sample");
        Press("PickerDone");
        Press("ExamSameQuestions");
        Look("filled");
        Press("choose");
        Press("ExamSuggest");
        Look("sections");
        ClickRow(last: true);
        Look("look");
        Press("Close");

        // pupils are to write the answer, although it could be chosen too
        var way = OpenQuestionToChooseOrWrite();
        way.Index = way.Options.IndexOf(Terms.Get("AnswerWrite"));
        Look("way");
        Assert.Equal(5, Main.selectedAnswer);
        Press("ExamDrawAnew");
        Assert.Equal(5, Main.selectedAnswer);
        Press("ExamKeepNumbers");
        Look("way-kept");

        // half of the questions go, and others come in a part of their own
        for (int i = 0; i < 5; i++)
        {
            ClickInList(stage.Root.All<SpecialButton>(shownOnly: true).Last(button => button.Name == "menu"));
            window.Pass(.6);
            Press("ExamLeaveOut");
        }
        Press("Addsection");
        Press("PickerDone");
        Press("ExamPickQuestions");
        Look("picker");
        for (int i = 0; i < 5; i++) ClickRow(i);
        Press("PickerDone");
        Look("second");
        Press("PickerDone");
        ScrollDown();
        Press("ExamMarksPage");
        void ShowMarks(int choice) => stage.Root.All<Dropdown>(shownOnly: true).Last(one => one.Name == "WhenToDisplayResults").Index = choice;
        bool IsWarned() => stage.Root.All<Localised>().Any(words => words.Term == "ExamAnswersEarly" && words.Object.IsShown);
        ShowMarks(0); // with the right answers, and others still write
        Look("marks-at-once");
        Assert.True(IsWarned());
        ShowMarks(2);
        Look("marks");
        Assert.False(IsWarned());
        Press("PickerDone");
        Press("ExamDrawPage");
        Look("order");
        Press("PickerDone");
        foreach (var open in new[] { "ExamOpenStart", "ExamOpenEnd" }) stage.Root.All<Toggle>().Last(tick => tick.Name == open).On = true;
        window.Pass(.5);
        ScrollDown();
        Look("end-of-form");

        // its author tries it out, and the form is there again as it was
        double Place() => stage.Root.All<ScrollView>(shownOnly: true).Last(list => list.Name == "Entries").Content.Position.Y;
        var left = Place();
        Press("try");
        StartExam();
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun { Count: 10 });
        window.Pass(1);
        Click("ExamQuestions");
        window.Pass(1);
        Look("trial");
        Press("CloseBtn");
        AnswerTheRest();
        HandIn();
        Look("trial-end");
        Assert.NotNull(stage.Find("ExamYourMark")); // pupils wait for theirs
        Click("Finish");
        window.Until(() => stage.SceneName == Screens.Exams && stage.Find<FormSheet>() != null && stage.Find("TransitionCanvas") == null);
        window.Pass(1);
        Look("tried");
        Assert.Equal(left, Place(), 1);
        Press("CloseBtn"); // nothing is stored yet
        Press("FormStay");

        // another grade has other questions
        var grade = stage.Root.All<Dropdown>(shownOnly: true).Single(choice => choice.Name == "grade");
        var (before, other) = (grade.Index, grade.Index == 0 ? 1 : 0);
        grade.Index = other;
        Look("other-grade");
        Press("Cancel");
        Assert.Equal((before, 10), (grade.Index, ExamDraft.Opened!.PickCount));
        Press("Save");
        window.Until(() => stage.Find<FormSheet>() == null && stage.Find("ExamSwitchOn") != null);
        Look("stored");

        // handed out, it is there for two pupils; one of them is cut off in the middle
        Press("ExamSwitchOn");
        Look("handed-out");
        string name = arabic ? "اختبار الكسور" : "Fractions";
        foreach (var pupil in new[] { "salma", "omar" })
        {
            Begin(pupil, Screens.ExamsOfPupil);
            Click(name);
            StartExam();
            window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
            window.Pass(1);
            while (Run.Position < 5) Answer(right: pupil == "salma" || Run.Position % 2 == 0);
            if (pupil == "omar")
            {
                Begin(pupil, Screens.ExamsOfPupil);
                Press(name);
                Assert.Null(stage.Find("ExamGiveUp")); // there is no other try
                Click("ExamGoOn");
                window.Until(() => IsAsked && Main.exercise.Run is ExamRun { Position: 5 });
                window.Pass(1);
            }
            AnswerTheRest(onlyEven: pupil == "omar");
            HandIn();
            Assert.Null(stage.Find("ExamYourMark"));
        }

        // the teacher sees who took it, and announces the marks
        SignInTeacher("huda", Screens.Exams);
        Choose(name, "ExamReport");
        Arrive(Screens.ExamReport);
        school.Change("UPDATE exam_attempts SET overtime = 800, unasked = 2, substitutes = 1, changed = 1, was_elsewhere = 1 WHERE practice_id = (SELECT max(id) FROM practices)");
        // one who stopped before he began again, and one who has only begun
        school.Change("INSERT INTO exam_attempts (id, exam_id, pupil_id, at) SELECT 0, exam_id, pupil_id, '2026-01-01 09:00:00' FROM practices ORDER BY id DESC LIMIT 1");
        school.Change("INSERT INTO attempt_questions (attempt_id, position, number, difficulty, mark, drawn_values, methods) VALUES (0, 1, 58, 1, 1, '', '')");
        school.Change("INSERT INTO exam_attempts (exam_id, pupil_id, at) SELECT max(e.id), (SELECT id FROM accounts WHERE username = 'layla'), '2026-01-01 09:00:00' FROM exams e");
        school.Change("INSERT INTO attempt_questions (attempt_id, position, number, difficulty, mark, drawn_values, methods) SELECT max(id), 1, 58, 1, 1, '', '' FROM exam_attempts");
        Go("ExamPupils", Screens.PupilsOfExam);
        Look("pupils");
        Choose(arabic ? "عمر النجار" : "Omar Najjar", "ExamNotes");
        Look("notes");
        Press("Ok");
        Assert.Equal([10, 5], stage.Find<Listing<ExamStudentsRapport.Item>>()!.Items.Where(item => item.Pupil.WasTaken).Select(item => item.Pupil.Mark)
            .OrderDescending());
        Go("BackBtn", Screens.ExamReport);
        Go("BackBtn", Screens.Exams);
        Choose(name, "ShowExamResults");
        Look("announce");
        Press("ShowExamResults");
        Look("told");
        Press("Ok");
        Begin("salma", Screens.ExamsOfPupil);
        Assert.Equal((10, "10", true), (Mine(name).Mark, Mine(name).TotalMark, Mine(name).Shown.Results));
        Look("announced");
        Press(name);
        Look("mark");
    }
    Dropdown OpenQuestionToChooseOrWrite()
    {
        for (int row = 0; ; row++)
        {
            ClickRow(row);
            window.Pass(.5);
            if (stage.Root.All<Dropdown>(shownOnly: true).FirstOrDefault(choice => choice.Name == "way") is { } way && way.Options.Contains(Terms.Get("AnswerWrite"))) return way;
            Press("Close");
        }
    }
    void Go(string way, string scene)
    {
        Click(way);
        Arrive(scene);
    }
    PupilExamRow Mine(string exam) => stage.Find<Listing<PupilExamRow>>()!.Items.Single(row => row.Name == exam);

    /// <summary>An entry of an exam's menu.</summary>
    void Choose(string exam, string entry)
    {
        stage.Find<Listing<Exams.Item>>()?.Reveal(item => item.Name == exam); // an earlier test may have left the list further down
        window.Settle();
        var row = stage.Root.All<Button>(shownOnly: true).First(button => button.Name == exam && button.Find("menu") != null);
        window.Click(row.Find("menu")!);
        window.Pass(.6);
        Press(entry);
        window.Pass(1);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_schools_settings_come_with_a_new_exam(bool arabic)
    {
        pictures = $"school-{(arabic ? "ar" : "en")}";
        Language.Choose(arabic);
        school.SignIn("admin", AccountType.Administrator);
        Settings.Set("FirstScene", Screens.AdminHome);
        window = TestWindow.Show(stage = Scenes.Open());
        Arrive(Screens.AdminHome);
        Look("home");
        Press("ExamDefaults");
        Write("ExamTime", "25");
        Look("defaults");
        ScrollDown();
        Look("defaults-end");
        Press("Save");
        window.Until(() => stage.Find<FormSheet>() == null);

        SignInTeacher("huda", Screens.Exams);
        Press("Add");
        Assert.Equal("25", stage.Root.All<InputField>(shownOnly: true).Single(field => field.Name == "time").Value);
        stage.Root.All<Toggle>().Last(tick => tick.Name == "ExamPickPupils").On = true;
        window.Until(() => !IsWaiting);
        Press("pupils");
        Look("pick-pupils");
        ClickRow(1);
        Press("PickerDone");
        ScrollDown();
        Look("picked");
        Press("Save");
        Look("problem");
        Press("Ok");
        Press("CloseBtn");
        Press("FormLeave");

        // one that has begun can be looked at, and not be changed
        Choose(arabic ? "اختبار قصير" : "Short quiz", "ExamView");
        Look("view");
        Assert.All(stage.Root.All<InputField>().Where(field => field.Above<FormSheet>() != null), field => Assert.False(field.Interactable));
        Press("Close");
        Assert.Null(stage.Find<FormSheet>());
    }

    void ClickRow(int place = 0, bool last = false)
    {
        var rows = stage.Root.All<Button>(shownOnly: true).Where(button => button.GetType().Name.StartsWith("ListRow"))
            .Where(row => row.Above<Listing<Exams.Item>>() == null).ToList();
        ClickInList(last ? rows[^1] : rows[place]);
        window.Pass(.3);
    }
    void ClickInList(Button button)
    {
        button.Above<ScrollView>()!.BringIntoSight(button);
        window.Settle();
        window.Click(button);
    }
    void ScrollDown()
    {
        stage.Root.All<ScrollView>(shownOnly: true).Last(list => list.Name == "Entries").VerticalPosition = 0;
        window.Settle();
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void When_the_time_is_up_the_exam_is_handed_in(bool arabic)
    {
        pictures = $"clock-{(arabic ? "ar" : "en")}";
        Language.Choose(arabic);
        var ahead = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + ahead);
        TakeExam(arabic);
        Answer(right: true);

        foreach (var (minutes, picture) in new[] { (35.5, "warned"), (5, "extra") })
        {
            ahead += TimeSpan.FromMinutes(minutes);
            window.Until(() => stage.Find("Popup") != null);
            Look(picture);
            Press("Ok");
        }
        Assert.InRange(Run.Left.TotalMinutes, 4.5, 5);

        // the server is silent just then, and nobody presses anything
        bool Says(string term) => stage.Root.All<Text>(shownOnly: true).Any(text => text.Value == Localised.Words(term));
        AS_Credentials.phpScriptsLocation = "http://127.0.0.1:9/";
        ahead += TimeSpan.FromMinutes(5);
        window.Until(() => Says("ExamIsTried"));
        Look("over");
        AS_Credentials.phpScriptsLocation = school.Server.Address;
        window.Until(() => stage.Find("Finish") != null);
        Look("handed-in");
        Clock.Reset();
        Assert.False(UnfinishedExam.IsThere);
    }

    /// <summary>Its author sees what pupils see: nobody has to press anything.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void When_the_time_of_a_trial_is_up_it_is_over(bool arabic)
    {
        pictures = $"trial-clock-{(arabic ? "ar" : "en")}";
        Language.Choose(arabic);
        var passed = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + passed);
        SignInTeacher("huda", Screens.Exams);
        ExerciseSceneMode.Open(new Exam(ExamInfo.Of("Fractions", ExamSettings.Usual), (rows, told) =>
        {
            rows.Add(["-", "1571", "1", "-", "1", "NULL", "5"]);
            told("The questions are there.");
        }), Screens.Exams);
        StartExam();
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
        passed = TimeSpan.FromMinutes(41);
        window.Until(() => stage.Find("ExamYourMark") != null);
        Look("over");
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void More_time_is_found_before_anything_is_handed_in(bool arabic)
    {
        pictures = $"more-{(arabic ? "ar" : "en")}";
        Language.Choose(arabic);
        var ahead = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + ahead);
        TakeExtraTimeAway();
        BeginTyping(arabic);
        school.Change("UPDATE exams SET settings = '60' || substr(settings, 3)");
        ahead = TimeSpan.FromMinutes(50); // and the program hasn't heard of it
        window.Until(() => stage.Find("Ok") != null);
        Look("time");
        Press("Ok");
        Assert.InRange(Run.Left.TotalMinutes, 9, 20);
        window.Type("12");
        Assert.Equal("12", Main.currentAnswer!.getStudentAnswer());
    }

    /// <summary>Its teacher ends or stops an exam.</summary>
    [AvaloniaTheory]
    [InlineData("ends = datetime('now', 'localtime', '-1 seconds'), open_end = 0", true)]
    [InlineData("status = 2, stopped = datetime('now', 'localtime', '-1 seconds')", false)]
    public void Who_is_in_an_exam_that_is_ended_hands_in_without_doing_anything(string end, bool arabic)
    {
        pictures = $"ended-{(arabic ? "ar" : "en")}";
        Language.Choose(arabic);
        BeginTyping(arabic);
        window.Type("12");
        school.Change($"UPDATE exams SET {end}");
        window.Until(() => stage.Find("Finish") != null);
        Look("handed-in");
        Assert.True(Run.IsEndedEarly);
        Assert.True(school.Has("practice_answers WHERE answer = '12' AND practice_id = (SELECT max(id) FROM practices)"));
    }
    void TakeExtraTimeAway() => school.Change("UPDATE exams SET settings = substr(settings, 1, length(settings) - length('5,1,10')) || '0,1,10'");
    /// <summary>The first question has a box.</summary>
    void BeginTyping(bool arabic)
    {
        school.Change("UPDATE exam_questions SET number = 1571, drawn_values = '', methods = '5'");
        TakeExam(arabic);
    }

    /// <summary>Also when it closes without asking, as at the end of the day.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_answer_on_the_screen_outlives_the_window_which_asks_before_it_closes(bool arabic)
    {
        pictures = $"close-{(arabic ? "ar" : "en")}";
        Language.Choose(arabic);
        BeginTyping(arabic);
        window.Type("12");
        var isClosed = false;
        Assert.True(TheMain.HoldsBack(stage, () => isClosed = true));
        Look("asked");
        Press("QuitYes");
        Assert.True(isClosed);
        TheMain.Keep(stage);

        Main.enableUpdate = false;
        SafeKeeping.Restart();
        ComeBack();
        Assert.Equal("12", Main.currentAnswer!.getStudentAnswer());
    }

    /// <summary>What lies in the program's memory ends with it, and somebody can still make room.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whose_computer_keeps_no_answers_is_told_so_while_it_is_so(bool arabic)
    {
        pictures = $"full-{(arabic ? "ar" : "en")}";
        Language.Choose(arabic);
        BeginTyping(arabic);
        TestWindow.Expect(e => e is IOException);
        string kept = Path.Combine(Settings.DataFolder, "kept"), other = kept + "-elsewhere";
        Directory.Move(kept, other);
        File.WriteAllText(kept, "in the way of the folder");
        window.Until(() => stage.Find("Ok") != null);
        Look("told");
        Press("Ok");
        Assert.Equal("ExamNotKept", ToldWhenClosing());

        File.Delete(kept);
        Directory.Move(other, kept);
        window.Pass(11);
        Assert.Equal("ExamCloseText", ToldWhenClosing());
    }
    string ToldWhenClosing()
    {
        Assert.True(TheMain.HoldsBack(stage, () => { }));
        Look("asked");
        var told = stage.Root.All<Text>(shownOnly: true).Select(text => text.Value).ToList();
        Press("ExamGoOn");
        return Assert.Single(["ExamNotKept", "ExamCloseText"], term => told.Contains(Terms.Get(term)));
    }

    /// <summary>Mouse or keyboard has failed, and the pupil goes on at another computer that has the same folder. What the first one has is older, and its clock rings first.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_exam_that_goes_on_at_another_computer_is_handed_in_there(bool arabic)
    {
        pictures = $"twice-{(arabic ? "ar" : "en")}";
        Language.Choose(arabic);
        var ahead = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + ahead);
        TakeExtraTimeAway();
        BeginTyping(arabic);
        window.Type("12");
        TheMain.Keep(stage);
        var file = Path.Combine(Settings.DataFolder, "kept", $"exam-{SignedIn.PupilId}-{Run.Exam}");
        var others = File.ReadAllBytes(file);
        window.Type("3");
        TheMain.Keep(stage);
        File.WriteAllBytes(file, others); // this is what the other computer has kept
        ahead = TimeSpan.FromMinutes(50);
        window.Until(() => stage.Root.All<Text>().Any(text => text.Value == Localised.Words("ExamElsewhere")));
        Look("stands-back");
        Assert.Equal(others, File.ReadAllBytes(file));
        Press("Ok");
        ahead = TimeSpan.Zero;

        ComeBack(); // nothing was handed in
        Assert.Equal("12", Main.currentAnswer!.getStudentAnswer());
    }

    /// <summary>An exam can ask everything that a lesson has.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_is_in_an_exam_learns_why_a_lesson_has_no_questions(bool arabic)
    {
        pictures = $"practice-{(arabic ? "ar" : "en")}";
        Language.Choose(arabic);
        BeginTyping(arabic);
        school.Change("""
            INSERT INTO attempt_questions (attempt_id, position, number, difficulty, mark, drawn_values, methods)
            SELECT (SELECT max(id) FROM exam_attempts), 100 + id, number, 1, 1, '', '' FROM questions WHERE lesson_id = 211
            """);
        ExerciseSceneMode.Open(Practice.OfLesson("211"), Screens.Lessons);
        window.Until(() => stage.Root.All<Text>(shownOnly: true).Any(text => text.Value == Localised.Words("AskedInExam")));
        Look("nothing-left");
    }

    [AvaloniaFact]
    public void Another_try_is_offered_while_there_is_one()
    {
        school.Change("UPDATE exams SET settings = substr(settings, 1, length(settings) - length('1,10')) || '2,10'");
        Begin("salma", Screens.ExamsOfPupil);
        Click("اختبار منتصف الفصل");
        foreach (var isLast in new[] { false, true })
        {
            StartExam();
            window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
            window.Pass(1);
            Click("ExamQuestions");
            window.Pass(.6);
            ClickRow(last: true);
            window.Pass(.6);
            Assert.Equal(Run.Count, Run.Position);
            window.Click(Main.nextButt);
            window.Pass(.6);
            HandIn();
            Assert.Equal(isLast, stage.Find("ExamAgain") == null);
            if (!isLast) Click("ExamAgain");
        }
    }

    /// <summary>Whoever has handed in may know the right answers, and have a copy of the file from before.</summary>
    [AvaloniaFact]
    public void What_was_kept_of_an_earlier_try_is_worth_nothing_in_the_next()
    {
        school.Change("UPDATE exams SET settings = substr(settings, 1, length(settings) - length('1,10')) || '2,10'");
        TakeExam(arabic: true);
        var file = Path.Combine(Settings.DataFolder, "kept", $"exam-{SignedIn.PupilId}-{Run.Exam}");
        var before = File.ReadAllBytes(file);
        AnswerTheRest(onlyEven: true);
        HandIn();
        Click("ExamAgain");
        StartExam();
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);

        Main.enableUpdate = false;
        SafeKeeping.Restart();
        File.WriteAllBytes(file, before);
        Begin("salma", Screens.PupilHome);
        window.Pass(2);
        Assert.Null(stage.Find("ExamGoOn"));
    }

    /// <summary>In its first minute an exam can be begun anew, in case its questions never came. That draws no easier ones.</summary>
    [AvaloniaFact]
    public void Who_begins_again_gets_the_same_numbers()
    {
        List<string> Begun()
        {
            TakeExam(arabic: true);
            Main.enableUpdate = false;
            UnfinishedExam.Forget(Run);
            return [.. Run.Slots.Select(slot => $"{slot.Kept.Result.Number}: {slot.Kept.Result.Values}")];
        }
        var numbers = Begun();
        school.Change("UPDATE exam_attempts SET at = datetime(at, '-30 seconds')");
        Assert.Equal(numbers, Begun());
        Assert.InRange(Run.Left.TotalSeconds, 40 * 60 - 50, 40 * 60 - 30); // nor more time
    }

    /// <summary>Its mouse didn't work. When the time is over it would hand in, too, and maybe first.</summary>
    [AvaloniaFact]
    public void The_first_computer_leaves_an_exam_that_was_begun_anew_at_another_one()
    {
        BeginTyping(arabic: true);
        ExamController.TryGetQusForExam(SignedIn.Account, Run.Exam, [], _ => { }); // as the other one does
        window.Until(() => stage.Root.All<Text>().Any(text => text.Value == Localised.Words("ExamElsewhere")));
        Press("Ok");
        Arrive(Screens.ExamsOfPupil);
        IReadOnlyList<PupilExamRow>? exams = null;
        UnfinishedExam.AskForExams(told => exams = told);
        window.Until(() => exams != null);
        Assert.Empty(UnfinishedExam.Of(exams!)); // nor does it offer to go on there
    }

    /// <summary>A shared computer breaks down in an exam, and the pupil sits down at the next one.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Another_computer_tells_where_the_answers_of_a_begun_exam_are(bool arabic)
    {
        pictures = arabic ? "ar" : "en";
        Language.Choose(arabic);
        TakeExam(arabic);
        Main.enableUpdate = false;
        school.Change("UPDATE exam_attempts SET at = datetime(at, '-5 minutes')");
        UnfinishedExam.Forget(Run); // as on a computer that knows nothing of it

        Begin("salma", Screens.ExamsOfPupil);
        Click(arabic ? "اختبار منتصف الفصل" : "Mid-term test");
        StartExam();
        window.Until(() => stage.Find("Ok") != null);
        Look("elsewhere");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("AttemptUnfinished"));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_comes_back_soon_after_the_end_hands_in(bool arabic)
    {
        pictures = $"late-{(arabic ? "ar" : "en")}";
        Language.Choose(arabic);
        Clock.Set(() => DateTime.Now.AddHours(1)); // this computer's clock is wrong
        BeginTyping(arabic);
        TheMain.Keep(stage);
        Main.enableUpdate = false;
        SafeKeeping.Restart();
        var end = DateTime.Now.AddMinutes(-10);
        school.Change($"UPDATE exams SET ends = '{Times.Text(end)}'");
        Begin("salma", Screens.PupilHome);
        window.Until(() => stage.Find("ExamHandIn") != null);
        Look("offered");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value.Contains($"{end.AddMinutes(15):HH:mm}"));
        Press("ExamNotNow");
        Press("Exams");
        Arrive(Screens.ExamsOfPupil);
        Look("listed");
        Press(arabic ? "اختبار منتصف الفصل" : "Mid-term test");
        Press("ExamHandIn");
        window.Until(() => stage.Find("Finish") != null);
        Look("handed-in");
        Assert.False(UnfinishedExam.IsThere);
    }

    /// <summary>A result says what is right. Somebody reads it on its way, keeps it from arriving, and would like to correct the answers.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_holds_the_result_back_can_only_hand_in_the_same(bool arabic)
    {
        pictures = $"held-{(arabic ? "ar" : "en")}";
        Language.Choose(arabic);
        using var listener = new Listener(school.Server.Address) { HeldBack = ExamForms.Announce.Name };
        void FailToHandIn()
        {
            Press("ExamHandIn");
            Click("ExamHandIn");
            window.Until(() => Main.CanvasForLoading.errorObj.Active);
            Look("not-sent");
        }
        AS_Credentials.phpScriptsLocation = listener.Address;
        BeginTyping(arabic);
        window.Type("12");
        AnswerTheRest(onlyEven: true);
        var given = Run.Slots.Select(slot => slot.Kept.Text).ToList();

        // as long as the server knows of nothing, nothing is told that would be worth reading, and the exam goes on
        FailToHandIn();
        Assert.Equal(0, listener.TimesHeard(PracticeForms.Save));
        window.Click(Main.CanvasForLoading.okBtn);
        window.Pass(1);
        Assert.True(Main.enableUpdate);

        listener.HeldBack = PracticeForms.Save.Name;
        window.Click(Main.nextButt);
        window.Pass(1);
        FailToHandIn();
        Assert.Equal(1, listener.TimesHeard(PracticeForms.Save));
        window.Type("3"); // into what lies below
        window.Click(Main.CanvasForLoading.okBtn);
        window.Until(() => listener.TimesHeard(PracticeForms.Save) == 2);
        Look("waits");

        // nor after a restart
        Main.enableUpdate = false;
        SafeKeeping.Restart();
        Begin("salma", Screens.PupilHome);
        window.Until(() => stage.Find("ExamHandIn") != null);
        Look("offered");
        Assert.Null(stage.Find("ExamGoOn") ?? stage.Find("ExamToSummary"));
        Click("ExamHandIn");
        window.Until(() => listener.TimesHeard(PracticeForms.Save) == 3);
        listener.HeldBack = "";
        window.Until(() => stage.Find("Finish") != null);
        Look("handed-in");
        Assert.Equal(given, Run.Slots.Select(slot => slot.Kept.Text));
        Assert.False(UnfinishedExam.IsThere);
        Assert.True(school.Has("exam_attempts WHERE changed = 0 AND announced <> ''"));
    }

    /// <summary>Something happens after the server has heard of the answers, and before the pupil's program knows that they have arrived.</summary>
    [AvaloniaTheory]
    [InlineData("UPDATE exams SET status = 2, stopped = datetime('now', 'localtime', '-1 seconds')", false)]
    [InlineData("UPDATE exams SET ends = datetime('now', 'localtime', '-10 minutes'), open_end = 0", true)]
    [InlineData("UPDATE pupils SET class_id = (SELECT min(id) FROM classes WHERE id NOT IN (SELECT class_id FROM exam_classes))", true)]
    [InlineData("", false)] // they have arrived, and the answer was lost
    public void Announced_answers_are_handed_in_whatever_happens(string change, bool isTurnedOff)
    {
        using var listener = new Listener(school.Server.Address);
        if (change == "") listener.Unanswered = PracticeForms.Save.Name; else listener.HeldBack = PracticeForms.Save.Name;
        AS_Credentials.phpScriptsLocation = listener.Address;
        BeginTyping(arabic: true);
        AnswerTheRest();
        Press("ExamHandIn");
        Click("ExamHandIn");
        window.Until(() => Main.CanvasForLoading.errorObj.Active);
        if (change != "") school.Change(change);
        if (isTurnedOff)
        {
            SafeKeeping.Restart();
            Begin("salma", Screens.PupilHome);
            window.Until(() => stage.Find("ExamHandIn") != null);
            Press("ExamHandIn");
        }
        else window.Click(Main.CanvasForLoading.okBtn);
        listener.HeldBack = listener.Unanswered = "";
        window.Until(() => stage.Find("Finish") != null);
        Assert.DoesNotContain(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("ExamAnsweredBefore"));
        Assert.False(UnfinishedExam.IsThere);
        // all right, and without a note
        Assert.True(school.Has("exam_attempts WHERE changed = 0 AND announced <> '' AND practice_id IN (SELECT id FROM practices WHERE correct = questions)"));
    }

    /// <summary>It was over when the pupil's computer went off, and its teacher has given more time since.</summary>
    [AvaloniaFact]
    public void With_more_time_an_interrupted_exam_goes_on()
    {
        TakeExam(arabic: true);
        Run.Closes = DateTime.Now.AddMinutes(-1);
        UnfinishedExam.Save(Run);
        Main.enableUpdate = false;
        SafeKeeping.Restart();

        ComeBack();
        window.Pass(2);
        Assert.Null(stage.Find("ExamHandIn"));
        Assert.True(Run.Left > TimeSpan.Zero);
    }

    /// <summary>The exam itself stays open for others.</summary>
    [AvaloniaFact]
    public void Whose_own_time_has_run_out_is_offered_nothing_but_to_hand_in()
    {
        var passed = TimeSpan.Zero;
        Clock.Set(() => DateTime.Now + passed);
        BeginTyping(arabic: true);
        Main.enableUpdate = false;
        passed = TimeSpan.FromMinutes(50);
        UnfinishedExam.Save(Run);
        SafeKeeping.Restart();

        Begin("salma", Screens.PupilHome);
        window.Until(() => stage.Find("ExamHandIn") != null);
        Assert.Null(stage.Find("ExamGoOn"));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Before_answers_are_announced_those_who_can_still_hand_in_are_named(bool arabic)
    {
        pictures = $"announce-{(arabic ? "ar" : "en")}";
        Language.Choose(arabic);
        school.Change("UPDATE exams SET settings = '40,50,3,1,1,1,2' || substr(settings, length('40,50,3,1,1,1,2') + 1)"); // answers when they are announced
        SignInTeacher("huda", Screens.Exams);
        Choose(arabic ? "اختبار منتصف الفصل" : "Mid-term test", "ShowAnswers");
        Look("asked");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value.Contains(arabic ? "فرح عمر" : "Farah Omar"));
        Assert.DoesNotContain(stage.Find<Listing<Exams.Item>>()!.Items, item => item.Exam.AnswersAnnounced);
        Press("ShowAnswers");
        Assert.Contains(stage.Find<Listing<Exams.Item>>()!.Items, item => item.Exam.AnswersAnnounced);
    }

    /// <summary>They take no key from the server, and write a value less of each question.</summary>
    [AvaloniaFact]
    public void An_exam_that_an_older_program_has_begun_goes_on()
    {
        BeginTyping(arabic: true);
        window.Type("12");
        TheMain.Keep(stage);
        var (name, kept) = ($"exam-{SignedIn.PupilId}", Regex.Replace(Run.Write(), @",False(?=\?|$)", ""));
        Main.enableUpdate = false;
        school.Change("UPDATE exam_attempts SET key = ''");
        SafeKeeping.Keep(name, kept);
        SafeKeeping.Restart();

        ComeBack();
        Assert.Equal("12", Main.currentAnswer!.getStudentAnswer());
        TheMain.Keep(stage);
        SafeKeeping.Restart();
        Assert.NotNull(SafeKeeping.Read(name)); // it still has no key
    }

    /// <summary>Whoever types doesn't look whether a box has the cursor.</summary>
    [AvaloniaFact]
    public void Typed_answers_arrive_whatever_was_pressed_before()
    {
        BeginTyping(arabic: true);
        window.Type("1");
        foreach (var (digit, way) in new[] { ("2", "ExamFlag"), ("3", "ExamQuestions"), ("4", "CheckAnswer") })
        {
            Click(way);
            window.Pass(1);
            if (way == "ExamQuestions") Click("CloseBtn");
            if (way == "CheckAnswer") Click("ThePrevious");
            window.Pass(1);
            window.Type(digit);
        }
        Assert.Equal("1234", Main.currentAnswer!.getStudentAnswer());
    }

    /// <summary>Whatever the pupil has left, and the time that is left, are on the disk at every moment.</summary>
    [AvaloniaFact]
    public void Nothing_is_lost_when_the_program_is_killed()
    {
        AS_Credentials.phpScriptsLocation = school.Server.Address;
        var chance = new Random(7);
        TakeExam(arabic: true);
        for (int kill = 0; kill < 50; kill++)
        {
            for (int i = chance.Next(4); i >= 0; i--) Act(chance);
            window.Pass(chance.NextDouble());
            var (left, kept, place, choices) = (Run.Left, Run.Slots.Select(slot => (slot.Kept.Text, slot.IsFlagged)).ToList(), Run.Position, Choices());

            // nothing but the files remain
            var run = Run;
            Main.enableUpdate = false;
            SafeKeeping.Restart();
            stage = new Stage();
            window = TestWindow.Show(stage);
            stage.Show(ExerciseScene.Make(new Exam(UnfinishedExam.Again(run)!)), Screens.Exercise);
            window.Until(() => IsAsked);
            Assert.Equal((place, choices), (Run.Position, Choices()));
            Assert.InRange(Run.Left, left - TimeSpan.FromSeconds(5), left + TimeSpan.FromSeconds(10.5));
            for (int i = 0; i < kept.Count; i++) if (i != place - 1) Assert.Equal(kept[i], (Run.Slots[i].Kept.Text, Run.Slots[i].IsFlagged));
        }
        Assert.Contains(Run.Slots, slot => slot.Kept.IsGiven);
    }
    /// <summary>In their order on the screen.</summary>
    static string Choices() => string.Join(' ', Main.buttonsGUI!.All<AnswerButton>(shownOnly: true).Select(button => button.Choice));
    void Act(Random chance)
    {
        switch (chance.Next(4))
        {
            case 0: Click("ExamFlag"); break;
            case 1 when Run.Position > 1: Click("ThePrevious"); break;
            case 2 when Run.Position < Run.Count: window.Click(Main.nextButt); break;
            default: if (Run.Position < Run.Count) Answer(right: chance.Next(2) == 0); break;
        }
        window.Pass(.6);
    }
}
