/*
 * Follows exams through the program's own scenes, from the teacher's form to the pupils' answers
 * and marks. The tests sign in as one user after another, and what one of them stores is what the
 * next one finds in the school's database. Some first change that database with SQL to get the
 * exam they need. The drafts are checked through ExamDraft.Opened and a running exam through Run
 * and Main. The private methods at the end find rows, menus and list ends, and scroll before they
 * click, because a row out of sight can't be clicked.
 */
using Avalonia.Headless.XUnit;
using Vantoq.Desktop;

namespace Vantoq.Program.Tests;

/// <summary>Exams from the teacher's first draft to the pupils' marks, with the program's own scenes and server.</summary>
public sealed class ExamRoadTests : ExamScreens
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pupil_takes_an_exam_is_cut_off_and_hands_it_in(bool arabic)
    {
        Speak(arabic);
        // A fixed seed makes the drawn questions the same on each run, so the pictures can be
        // compared.
        Chance.Seed(5);
        Begin("salma", Screens.ExamsOfPupil);
        Look("list");
        Click(arabic ? "اختبار منتصف الفصل" : "Mid-term test");
        window.Until(() => stage.Find("ExamStart") != null);
        Look("info");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == SignedIn.Pupil.Name); // the next user of the computer sees whose exam this is
        Click("ExamStart");
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
        Look("question");
        Answer(right: true);
        // Positions count from 1, so one answered question leads to 2. The next answer leads to 3
        // and ThePrevious back to 2, the question that was flagged.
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
        // The texts were put into a list before this. Without ToList they would be read only at
        // the comparison below, and no longer show what was there before the restart.
        EncryptedStore.Restart();
        Begin("salma", Screens.PupilHome);
        window.Until(() => stage.Find("ExamGoOn") != null); // the server is asked first whether the exam still runs
        Look("unfinished");
        Clock.Set(() => DateTime.Now.AddMinutes(5)); // the time doesn't run while the pupil decides
        Click("ExamGoOn");
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun);
        window.Pass(1);
        // The pupil must come back to the same question, still flagged, and not to the first one.
        Assert.Equal((2, true), (Run.Position, Run.Slot.IsFlagged));
        Assert.Equal(given, Run.Slots.Select(slot => slot.Kept.Text));
        // The clock was put 5 minutes ahead before ExamGoOn. Had they counted, Left would be some
        // 300 seconds lower, far outside the 20 allowed here.
        Assert.InRange(Run.Left, left - TimeSpan.FromSeconds(20), left + TimeSpan.FromSeconds(2)); // the program knows the server's time less exactly after a slow answer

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
        // The only attempt is used, so the row opens a message and offers no start.
        Assert.Null(stage.Find("ExamStart"));
        Press("Ok");

        // the quiz shows pupils their answers as soon as they have handed in
        Press(arabic ? "اختبار قصير" : "Short quiz");
        Click("ExamMyAnswers");
        // The condition below sets answer while it waits, so it isn't null afterwards. Rows are
        // known by their type's runtime name, in which `1 stands for one type parameter, so the
        // test needn't say what the rows hold. The last open popup is taken in case several are
        // open.
        SceneObject? answer = null;
        window.Until(() =>
            (
                answer = stage
                    .Root.All<Popup>(shownOnly: true)
                    .LastOrDefault(popup => popup.IsOpen)
                    ?.Object.All<Button>(shownOnly: true)
                    .FirstOrDefault(button => button.GetType().Name == "ListRow`1")
            ) != null
        );
        window.Pass(1);
        window.Click(answer!);
        window.Until(() => IsAsked);
        Look("replay");
    }

    /// <summary>
    /// One long story whose parts build on each other: a draft of ten questions, five of them
    /// exchanged, a trial, the stored exam, two pupils and their marks. A change in an early part
    /// alters the counts and marks checked later.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_teacher_builds_an_exam_and_hands_it_out(bool arabic)
    {
        Speak(arabic, "teacher");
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
        // Buttons named tick are passed over, because the click is meant for the row itself.
        var unit = stage.Root.All<LessonPicker>().Last().All<Button>(shownOnly: true).First(button => button.Name != "tick");
        window.Click(unit);
        window.Pass(.5);
        // The lessons are set directly, so the exam gets the same three whatever the click above
        // has opened.
        stage.Root.All<LessonPicker>().Last().Picked = ["211", "212", "213"];
        Look("lessons");
        Press("PickerDone");
        Press("ExamSample");
        Look("sample");
        Press("PickerDone");
        Press("ExamSameQuestions");
        Look("filled");
        Press("choose");
        Chance.Seed(5); // some of the suggested questions can be answered in both ways
        Press("ExamSuggest");
        Look("sections");
        ClickRow(last: true);
        Look("look");
        Press("Close");

        // pupils are to write the answer, although it could be chosen too
        var way = OpenQuestionToChooseOrWrite();
        // The option is looked up by its text, so its place in the dropdown may change.
        way.Index = way.Options.IndexOf(Terms.Get("AnswerWrite"));
        Look("way");
        Assert.Equal(5, Main.selectedAnswer);
        Press("ExamDrawAnew");
        // Drawing other numbers must leave the chosen way of answering alone, so the same value is
        // checked before and after it.
        Assert.Equal(5, Main.selectedAnswer);
        Press("ExamKeepNumbers");
        Look("way-kept");

        // half of the questions are removed, and others are added in a part of their own
        for (int i = 0; i < 5; i++)
        {
            // Takes the last menu on the screen each time, so every round removes another question
            // from the end. ExamLeaveOut is pressed twice in a round, and only the first round
            // takes a picture in between.
            ClickInList(stage.Root.All<SpecialButton>(shownOnly: true).Last(button => button.Name == "menu"));
            window.Pass(.6);
            Press("ExamLeaveOut");
            if (i == 0)
                Look("leave-out");
            Press("ExamLeaveOut");
        }
        Press("Addsection");
        Press("PickerDone");
        Press("ExamPickQuestions");
        Look("picker");
        // Questions of the first part must not be offered again, or an exam could ask the same one
        // twice.
        Assert.DoesNotContain(stage.Root.All<Listing<ExamChoice>>().Last().Items, choice =>
            ExamDraft.Opened!.Content.Sections[0].Picks.Any(choice.Asks)
        );
        // Five rows are picked for the five questions removed, so the exam has ten again. The
        // trial below waits for exactly that Count.
        for (int i = 0; i < 5; i++)
            ClickRow(i);
        Press("PickerDone");
        Look("second");
        Press("PickerDone");
        ScrollDown();
        Press("ExamMarksPage");
        // The choice is the place in the dropdown: 0 must bring the warning, and 2 must take it
        // away again.
        void ShowMarks(int choice) =>
            stage.Root.All<Dropdown>(shownOnly: true).Last(one => one.Name == "WhenToDisplayResults").Index = choice;
        bool IsWarned() => stage.Root.All<Localised>().Any(words => words.Term == "ExamAnswersEarly" && words.Object.IsShown);
        ShowMarks(0); // warns that pupils would see the right answers while others are still in the exam
        Look("marks-at-once");
        Assert.True(IsWarned());
        ShowMarks(2);
        Look("marks");
        Assert.False(IsWarned());
        Press("PickerDone");
        Press("ExamDrawPage");
        Look("order");
        Press("PickerDone");
        foreach (var open in new[] { "ExamOpenStart", "ExamOpenEnd" })
            stage.Root.All<Toggle>().Last(tick => tick.Name == open).On = true;
        window.Pass(.5);
        ScrollDown();
        Look("end-of-form");

        // the author tries the exam out, and afterwards the form is as it was
        double Place() => stage.Root.All<ScrollView>(shownOnly: true).Last(list => list.Name == "Entries").Content.Position.Y;
        // Remembers how far the form is scrolled, to compare it after the trial.
        var left = Place();
        Press("try");
        StartExam();
        window.Until(() => IsAsked && Main.exercise.Run is ExamRun { Count: 10 });
        window.Pass(1);
        Click("ExamQuestions");
        window.Pass(1);
        Look("trial");
        Assert.Contains(stage.Root.All<IUnsaved>(), one => one.IsUnsaved); // closing the window now would lose the exam
        Press("CloseBtn");
        AnswerTheRest();
        HandIn();
        Look("trial-end");
        Assert.NotNull(stage.Find("ExamYourMark")); // the author sees a mark at once, although pupils have to wait for theirs
        Click("Finish");
        // Three things must be true before the form is looked at: the scene is back, the form is
        // open in it, and the canvas of the transition has gone.
        window.Until(() => stage.SceneName == Screens.Exams && stage.Find<FormSheet>() != null && stage.Find("TransitionCanvas") == null);
        window.Pass(1);
        Look("tried");
        // The last argument is the number of decimals compared, so tiny differences in the scroll
        // position don't matter.
        Assert.Equal(left, Place(), 1);
        Press("CloseBtn"); // nothing is stored yet
        // Closing a form with unsaved changes asks first, and staying must keep the draft, which
        // the next steps go on with.
        Press("FormStay");

        // choosing another grade replaces the questions
        var grade = stage.Root.All<Dropdown>(shownOnly: true).Single(choice => choice.Name == "grade");
        // Takes 1 if the first grade is chosen and 0 otherwise, so the new choice always differs
        // from the old one.
        var (before, other) = (grade.Index, grade.Index == 0 ? 1 : 0);
        grade.Index = other;
        Look("other-grade");
        Press("Cancel");
        // After Cancel the dropdown must show the old grade again, and the ten questions must
        // still be there.
        Assert.Equal((before, 10), (grade.Index, ExamDraft.Opened!.PickCount));
        Press("Save");
        // Storing doesn't hand the exam out yet: ExamSwitchOn is a step of its own, without which
        // the pupils below couldn't begin.
        window.Until(() => stage.Find<FormSheet>() == null && stage.Find("ExamSwitchOn") != null);
        Look("stored");

        // two pupils take the exam, and the program of one of them is closed in the middle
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
            // Stops at question 5, so four are answered here. One pupil gets all of them right,
            // the other only 2 and 4.
            while (Run.Position < 5)
                Answer(right: pupil == "salma" || Run.Position % 2 == 0);
            if (pupil == "omar")
            {
                // Signing in again without handing in imitates the closed program. The exam must
                // then go on at question 5.
                Begin(pupil, Screens.ExamsOfPupil);
                Press(name);
                Assert.Null(stage.Find("ExamStartOther")); // only one attempt is allowed
                Click("ExamGoOn");
                window.Until(() => IsAsked && Main.exercise.Run is ExamRun { Position: 5 });
                window.Pass(1);
            }
            AnswerTheRest(onlyEven: pupil == "omar");
            HandIn();
            // The teacher chose that marks are shown later, so the end of the exam must not show
            // one.
            Assert.Null(stage.Find("ExamYourMark"));
        }

        // the teacher sees who took it, and announces the marks
        SignInTeacher("huda", Screens.Exams);
        Choose(name, "ExamReport");
        Arrive(Screens.ExamReport);
        // one pupil has begun the exam and not handed in
        school.Change(
            "INSERT INTO exam_attempts (exam_id, pupil_id, at) SELECT max(e.id), (SELECT id FROM accounts WHERE username = 'layla'), '2026-01-01 09:00:00' FROM exams e"
        );
        // Must come after the statement above, because max(id) is then the attempt just added. The
        // attempt has a question but was never handed in.
        school.Change(
            "INSERT INTO attempt_questions (attempt_id, position, number, difficulty, mark, drawn_values, methods) SELECT max(id), 1, 58, 1, 1, '', '' FROM exam_attempts"
        );
        Go("ExamPupils", Screens.PupilsOfExam);
        Look("pupils");
        // Ten right answers give 10, and the even questions 2, 4, 6, 8 and 10 give 5. Whoever has
        // only begun is left out by WasTaken, and sorting makes the order of the pupils
        // unimportant.
        Assert.Equal(
            [10, 5],
            stage
                .Find<Listing<ExamStudentsRapport.Item>>()!
                .Items.Where(item => item.Pupil.WasTaken)
                .Select(item => item.Pupil.Mark)
                .OrderDescending()
        );
        Go("BackBtn", Screens.ExamReport);
        Go("BackBtn", Screens.Exams);
        Choose(name, "ShowExamResults");
        Look("announce");
        Press("ShowExamResults");
        Look("told");
        Press("Ok");
        Begin("salma", Screens.ExamsOfPupil);
        Assert.Equal((10, "10", true), (Mine(name).Mark, Mine(name).TotalMark, Mine(name).Visibility.Results));
        Look("announced");
        Press(name);
        Look("mark");
    }

    /// <summary>
    /// What the administrator sets is the starting point of a teacher's new exam. The form must
    /// also survive a missing entry and a change of mind about the pupils.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_schools_settings_come_with_a_new_exam(bool arabic)
    {
        Speak(arabic, "school");
        school.SignIn("admin", AccountType.Administrator);
        Settings.Set("FirstScene", Screens.AdminHome);
        window = TestWindow.Show(stage = Scenes.Open());
        Arrive(Screens.AdminHome);
        Look("home");
        Press("ExamDefaults");
        // 2000 is over the limit of 1440, so Save must keep the form open and name the limit. With
        // 25 the same form can be stored.
        Write("ExamTime", "2000");
        Press("Save");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value.Contains("1440"));
        Look("defaults-too-long");
        Write("ExamTime", "25");
        foreach (var wish in new[] { "ExamSameForAll", "ExamSuggested" })
            stage.Root.All<Toggle>().Single(tick => tick.Name == wish).On = true;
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
        // No lessons are chosen yet, so this Save leads to the problem and the form stays open.
        Press("Save");
        Look("problem");
        Press("lessons");
        stage.Root.All<LessonPicker>().Last().Picked = ["211"];
        Press("PickerDone");
        Press("choose");
        Look("suggested");
        // ExamSuggested was switched on for the school, so the ten questions are there without
        // pressing ExamSuggest.
        Assert.Equal(10, ExamDraft.Opened!.PickCount);
        Press("PickerDone");

        // changing the shares of easy and hard questions needs other questions
        ScrollDown();
        Press("ExamDrawPage");
        // Index counts from 0 and the fields from 1, so 100 goes into DefLevelRatio1 and 0 into
        // the fields 2 to 4.
        foreach (var (place, share) in new[] { 100, 0, 0, 0 }.Index())
            Write($"DefLevelRatio{place + 1}", NumberText.Of(share));
        Press("PickerDone");
        Press("ExamSuggestAnew");
        Look("suggested-anew");
        // Other shares must exchange the questions without changing their number.
        Assert.Equal(10, ExamDraft.Opened.PickCount);
        Press("PickerDone");
        Assert.Single(ExamDraft.Opened.Content.Pupils!);
        stage.Root.All<Toggle>().Last(tick => tick.Name == "ExamPickPupils").On = false;
        Press("choose");
        Assert.Null(ExamDraft.Opened.Content.Pupils); // the exam is for the whole class again
        Press("PickerDone");
        Press("CloseBtn");
        // Leaves without storing, so the school's exams stay as they were for the next part.
        Press("FormLeave");

        // an exam that has begun can be looked at, but not changed
        Choose(arabic ? "اختبار قصير" : "Short quiz", "ExamView");
        Look("view");
        // Only fields inside the form are checked, as others in the scene may stay usable.
        Assert.All(stage.Root.All<InputField>().Where(field => field.Closest<FormSheet>() != null), field =>
            Assert.False(field.Interactable)
        );
        Press("Close");
        Assert.Null(stage.Find<FormSheet>());
    }

    /// <summary>Pupils who measured an angle needn't do it again after looking at another question.</summary>
    [AvaloniaTheory]
    [InlineData(3273, "protractor")]
    [InlineData(684, "pencil")]
    public void What_lies_on_a_figure_and_what_was_drawn_on_it_stays_there(int question, string name)
    {
        // Each exam question is replaced by the one to be tested, and the values drawn for the old
        // one are emptied, since they don't belong to it.
        school.Change($"UPDATE exam_questions SET number = {question}, drawn_values = '', methods = ''");
        TakeExam(arabic: true);
        Main.timer.Active = false; // the timer would differ between the pictures
        var tool = Main.textQuestion!.Find(name)!;
        // A tool that holds a button of its own name is switched on before dragging and off
        // afterwards. One without such a button is just dragged.
        if (tool.Find<SpecialButton>(name) is { } pencil)
            window.Click(pencil);
        window.Drag(tool, by: (80, 240));
        if (tool.Find<SpecialButton>(name) is { } used)
            window.Click(used);
        var left = Picture("left");
        Main.exercise.GoOn();
        Main.exercise.GoBack();
        // Compares the two pictures point by point. Anything that changes by itself would make
        // them differ, which is why the timer was stopped.
        Assert.Equal(left, Picture("back"));

        // Saves the picture for people to look at and returns its points for the comparison.
        byte[] Picture(string when)
        {
            window.Save($"tool-{name}-{when}");
            window.FocusManager!.Focus(null); // no caret blinks
            return window.Points();
        }
    }

    /// <summary>
    /// Each author is signed out with the form open and nothing stored. The second one builds an
    /// exam before the first comes back, so the drafts have to be kept apart by author: 15 for one
    /// and 20 for the other.
    /// </summary>
    [AvaloniaFact]
    public void Exams_wait_for_authors_who_were_signed_out_over_them()
    {
        Build("huda", "15");
        Build("karim", "20");
        Assert.Equal("15", TimeOf("huda"));
        Assert.Equal("20", TimeOf("karim"));

        void Build(string author, string time)
        {
            SignInTeacher(author, Screens.Exams);
            Press("Add");
            Write("time", time);
            MyAccountSettings.LogOut("SessionEnded");
            Arrive(Screens.SignIn);
        }

        string TimeOf(string author)
        {
            SignInTeacher(author, Screens.Exams);
            // The form must open by itself, as Add isn't pressed this time.
            window.Until(() => stage.Find<FormSheet>() != null);
            return stage.Root.All<InputField>().Single(field => field.Name == "time").Value;
        }
    }

    /// <summary>
    /// Two attempts are allowed, so the end of the first round must offer another one and the end
    /// of the second must not.
    /// </summary>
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
            var filter = stage.Find<Dropdown>("filter0")!;
            Assert.Equal(0, filter.Index); // the filter doesn't keep the last choice
            filter.Index = 2;
            ClickRow(last: true);
            window.Pass(.6);
            // The last row of the filtered list has to lead to the last question. Positions start
            // at 1, so that is the one equal to Count.
            Assert.Equal(Run.Count, Run.Position);
            window.Click(Main.nextButt);
            window.Pass(.6);
            HandIn();
            // ExamAgain is missing exactly when isLast is true.
            Assert.Equal(isLast, stage.Find("ExamAgain") == null);
            if (!isLast)
                Click("ExamAgain");
        }
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Before_answers_are_announced_those_who_can_still_hand_in_are_named(bool arabic)
    {
        Speak(arabic, "announce");
        // The new beginning replaces as many characters as it has itself, and the + 1 makes substr
        // go on with the one after them, so the later settings stay.
        school.Change("UPDATE exams SET settings = '40,50,3,1,1,1,2' || substr(settings, length('40,50,3,1,1,1,2') + 1)"); // pupils see the answers when these are announced
        SignInTeacher("huda", Screens.Exams);
        Choose(arabic ? "اختبار منتصف الفصل" : "Mid-term test", "ShowAnswers");
        Look("asked");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value.Contains(arabic ? "فرح عمر" : "Farah Omar"));
        // The menu entry has only opened the question with the names. Nothing may be announced
        // until ShowAnswers is pressed there.
        Assert.DoesNotContain(stage.Find<Listing<Exams.Item>>()!.Items, item => item.Exam.AnswersAnnounced);
        Press("ShowAnswers");
        Assert.Contains(stage.Find<Listing<Exams.Item>>()!.Items, item => item.Exam.AnswersAnnounced);
        Press("Ok");
        // Announcing can be taken back from the same menu.
        Choose(arabic ? "اختبار منتصف الفصل" : "Mid-term test", "HideAnswers");
        Assert.DoesNotContain(stage.Find<Listing<Exams.Item>>()!.Items, item => item.Exam.AnswersAnnounced);
    }

    /// <summary>Pupils type without checking that the box has the focus.</summary>
    [AvaloniaFact]
    public void Typed_answers_arrive_whatever_was_pressed_before()
    {
        BeginTyping(arabic: true);
        window.Type("1");
        // Each way leads off and back again before the next digit is typed, without a click into
        // the box: 1 becomes 12, then 123, then 1234. The list has to be closed, and CheckAnswer
        // goes on to another question, so that one needs a step back.
        foreach (var (digit, way) in new[] { ("2", "ExamFlag"), ("3", "ExamQuestions"), ("4", "CheckAnswer") })
        {
            Click(way);
            window.Pass(1);
            if (way == "ExamQuestions")
                Click("CloseBtn");
            if (way == "CheckAnswer")
                Click("ThePrevious");
            window.Pass(1);
            window.Type(digit);
        }
        Assert.Equal("1234", Main.currentAnswer!.getStudentAnswer());
    }

    /// <summary>A number in words counts as no answer in the list before handing in, so pupils come back to see why.</summary>
    [AvaloniaTheory]
    [InlineData(true, "خمسة")]
    [InlineData(false, "five")]
    public void Whoever_comes_back_to_a_number_in_words_is_asked_for_digits(bool arabic, string words)
    {
        Speak(arabic, "words");
        BeginTyping(arabic);
        window.Type(words);
        Click("CheckAnswer");
        window.Pass(1);
        // Nothing about the answer may be shown yet. The hint about digits comes only when the
        // pupil goes back to the question.
        Assert.False(Main.correctUI.Object.Active);
        Click("ThePrevious");
        Look("digits");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Localised.Words("ExamWriteDigits"));
    }

    /// <summary>
    /// Opens one row after another until a question offers writing as a way to answer, and leaves
    /// that one open. The loop has no end of its own: if no question fits, ClickRow runs out of
    /// rows and throws, so the test fails.
    /// </summary>
    Dropdown OpenQuestionToChooseOrWrite()
    {
        for (int row = 0; ; row++)
        {
            ClickRow(row);
            window.Pass(.5);
            var way = stage.Root.All<Dropdown>(shownOnly: true).FirstOrDefault(choice => choice.Name == "way");
            // Questions without a choice of ways have no such dropdown. way is then null, the
            // comparison is false and the search goes on.
            if (way?.Options.Contains(Terms.Get("AnswerWrite")) == true)
                return way;
            Press("Close");
        }
    }

    /// <summary>
    /// Single throws if no exam or more than one has this name, so names must be unique in the
    /// pupil's list.
    /// </summary>
    PupilExamRow Mine(string exam) => stage.Find<Listing<PupilExamRow>>()!.Items.Single(row => row.Name == exam);

    void Go(string way, string scene)
    {
        Click(way);
        Arrive(scene);
    }

    /// <summary>
    /// Opens the menu of the named exam and presses an entry. Only a button that bears the name and
    /// holds a menu is taken, because the name may stand on other buttons too.
    /// </summary>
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

    /// <summary>
    /// Clicks a row by its place among those shown, counted from 0, or the last one, in which case
    /// place is ignored. Rows of the teacher's list of exams are left out, since they can still be
    /// shown behind an open form and would shift the count.
    /// </summary>
    void ClickRow(int place = 0, bool last = false)
    {
        var rows = stage
            .Root.All<Button>(shownOnly: true)
            .Where(button => button.GetType().Name.StartsWith("ListRow"))
            .Where(row => row.Closest<Listing<Exams.Item>>() == null)
            .ToList();
        ClickInList(last ? rows[^1] : rows[place]);
        window.Pass(.3);
    }

    /// <summary>
    /// The button must lie in a ScrollView. The layout has to settle after scrolling, or the click
    /// would go to where the button was before.
    /// </summary>
    void ClickInList(Button button)
    {
        button.Closest<ScrollView>()!.BringIntoSight(button);
        window.Settle();
        window.Click(button);
    }

    /// <summary>
    /// A VerticalPosition of 0 is the lower end. The last list named Entries is taken, as a page
    /// opened over the form can bring another one.
    /// </summary>
    void ScrollDown()
    {
        stage.Root.All<ScrollView>(shownOnly: true).Last(list => list.Name == "Entries").VerticalPosition = 0;
        window.Settle();
    }
}
