/*
 * Plays whole exam stories through a headless window and checks both what the screen shows and
 * what the program holds in memory. The steps of a story build on each other: what the teacher
 * saves is what the pupils take later, and their answers decide the marks at the end. Each sign-in
 * through the base class replaces the stage and the window, so elements found before it belong to
 * the old screen. The helpers at the end find rows and menus and scroll to them first where
 * needed. Direct SQL prepares cases that the screens don't produce here, and has to run before the
 * page that reads the data is opened.
 */
using Avalonia.Headless.XUnit;
using Vantoq.Desktop;

namespace Vantoq.Program.Tests;

/// <summary>Exams from the teacher's first draft to the pupils' marks, with the program's own scenes and server.</summary>
public sealed class ExamWorkflowTests : ExamScreenTest
{
    /// <summary>
    /// Interrupts an exam at question 2, with one answer before it, one on it and a flag, and
    /// expects position, flag, answers and remaining time to be the same after the new sign-in. The
    /// second half hands in and looks at the answers of another exam.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pupil_can_continue_an_interrupted_exam_and_hand_it_in(bool isArabic)
    {
        SetLanguage(isArabic);
        // The fixed seed makes the draws from RandomSource the same in each run.
        RandomSource.Seed(5);
        SignInPupil("salma", Screens.ExamsOfPupil);
        CheckScreen("list");
        Click(isArabic ? "اختبار منتصف الفصل" : "Mid-term test");
        window.WaitUntil(() => stage.Find("ExamStart") != null);
        CheckScreen("info");
        // the pupil's name tells the next user of the computer whose exam this is
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == CurrentUser.Pupil.Name);
        Click("ExamStart");
        window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);
        CheckScreen("question");
        AnswerQuestion(isRight: true);
        // Answering moves on by one question, so a single answer leads from position 1 to 2.
        Assert.Equal(2, Attempt.Position);
        Click("ExamFlag");
        CheckScreen("flagged");
        // This answers question 2 and moves to 3, so the next click on ThePrevious has to lead
        // back to the flagged question 2.
        AnswerQuestion(isRight: false);
        Click("ThePrevious");
        Assert.Equal(2, Attempt.Position);
        Click("ExamQuestions");
        CheckScreen("questions");
        Click("CloseBtn");
        window.RunFor(1);

        // the program is closed and opened again
        var (remainingTime, answers) = (Attempt.RemainingTime, Attempt.Slots.Select(slot => slot.AnswerDraft.Text).ToList());
        // Without this, the next sign-in could find the exam in memory, and the test wouldn't show
        // that it can be read back from storage.
        EncryptedStore.ClearMemory();
        SignInPupil("salma", Screens.PupilHome);
        window.WaitUntil(() => stage.Find("ExamGoOn") != null); // the button appears when the server has said that the exam still runs
        CheckScreen("unfinished");
        // If these 5 minutes counted, the remaining time would be about 300 seconds shorter, far
        // outside the 20 seconds that are tolerated below.
        Clock.Set(() => DateTime.Now.AddMinutes(5)); // the time doesn't run while the pupil decides
        Click("ExamGoOn");
        window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);
        window.RunFor(1);
        Assert.Equal((2, true), (Attempt.Position, Attempt.CurrentSlot.IsFlagged));
        Assert.Equal(answers, Attempt.Slots.Select(slot => slot.AnswerDraft.Text));
        // after a slow reply, the program knows the server's time less exactly
        Assert.InRange(Attempt.RemainingTime, remainingTime - TimeSpan.FromSeconds(20), remainingTime + TimeSpan.FromSeconds(2));

        // The current question is answered again, too: from position 2 of 10, this gives 9 answers
        // and ends on the summary, where HandIn begins.
        AnswerRemainingQuestions();
        HandIn();
        CheckScreen("end");
        Assert.False(UnfinishedExamStore.HasAny);
        Click("Finish");
        WaitForScene(Screens.PupilHome);
        Click("Exams");
        WaitForScene(Screens.ExamsOfPupil);
        CheckScreen("taken");
        ClickAndWait(isArabic ? "اختبار منتصف الفصل" : "Mid-term test");
        // The exam allows one attempt, which is now used, so its row opens a message with Ok and
        // no way to start.
        Assert.Null(stage.Find("ExamStart"));
        ClickAndWait("Ok");

        // the quiz shows pupils their answers as soon as they have handed in
        ClickAndWait(isArabic ? "اختبار قصير" : "Short quiz");
        Click("ExamMyAnswers");
        SceneObject? answerRow = null;
        // The row is looked for anew in each round, inside the last open popup, so that a row of
        // the exam list behind it isn't taken. Its type is compared by name because it is generic:
        // the ending `1 is how .NET writes one type parameter. The wait ends when answerRow is
        // set, which is why it can be used without a null check afterwards.
        window.WaitUntil(() =>
            (
                answerRow = stage
                    .Root.FindAll<Popup>(shownOnly: true)
                    .LastOrDefault(popup => popup.IsOpen)
                    ?.Owner.FindAll<Button>(shownOnly: true)
                    .FirstOrDefault(button => button.GetType().Name == "SearchableListRow`1")
            ) != null
        );
        window.RunFor(1);
        window.Click(answerRow!);
        window.WaitUntil(() => IsQuestionShown);
        CheckScreen("replay");
    }

    /// <summary>
    /// Follows one exam of 10 questions through its life: draft, trial, saving, handing out, two
    /// pupils with different results, and the announcement. The counts depend on each other: 10
    /// suggested questions, minus 5 removed, plus 5 picked, give the 10 that the trial and the
    /// marks rely on.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_teacher_builds_an_exam_hands_it_out_and_announces_the_marks(bool isArabic)
    {
        SetLanguage(isArabic, "teacher");
        RandomSource.Seed(5);
        SignInTeacher("huda", Screens.Exams);
        CheckScreen("list");
        window.Click(stage.Root.FindAll<SpecialButton>(shownOnly: true).First(button => button.Name == "menu"));
        window.WaitUntil(() => stage.Find("Popup") != null);
        CheckScreen("menu");
        ClickAndWait("Close");
        ClickAndWait("Add");
        CheckScreen("new");
        EnterText("name", isArabic ? "اختبار الكسور" : "Fractions");
        ClickAndWait("lessons");
        // The tick is passed over, so that the click lands on the unit's own button. The lessons
        // are then set through PickedLessonIds, not by clicks.
        var unitButton = stage.Root.FindAll<LessonPicker>().Last().FindAll<Button>(shownOnly: true).First(button => button.Name != "tick");
        window.Click(unitButton);
        window.RunFor(.5);
        stage.Root.FindAll<LessonPicker>().Last().PickedLessonIds = ["211", "212", "213"];
        CheckScreen("lessons");
        ClickAndWait("PickerDone");
        ClickAndWait("ExamSample");
        CheckScreen("sample");
        ClickAndWait("PickerDone");
        ClickAndWait("ExamSameQuestions");
        CheckScreen("filled");
        ClickAndWait("choose");
        // The sample has been opened since the first seeding and may have used up random numbers,
        // so the seed is set again right before the suggestion.
        RandomSource.Seed(5); // with this seed, the program suggests some questions whose answer can be either chosen or written
        ClickAndWait("ExamSuggest");
        CheckScreen("sections");
        ClickRow(isLast: true);
        CheckScreen("look");
        ClickAndWait("Close");

        // the teacher decides that pupils have to write the answer to a question, although they could also choose it
        var answerMethod = OpenQuestionWithChoiceOfMethod();
        // OpenQuestionWithChoiceOfMethod returns a dropdown that contains this option, so IndexOf
        // can't give -1 here.
        answerMethod.SelectedIndex = answerMethod.Options.IndexOf(Terms.Get("AnswerWrite"));
        CheckScreen("way");
        // Method 5 is the typed answer. It is checked again after new numbers were drawn, because
        // drawing must not undo the teacher's choice.
        Assert.Equal(5, Main.selectedAnswer);
        ClickAndWait("ExamDrawAnew");
        Assert.Equal(5, Main.selectedAnswer);
        ClickAndWait("ExamKeepNumbers");
        CheckScreen("way-kept");

        // half of the questions are removed, and others are added in a new section
        for (int i = 0; i < 5; i++)
        {
            // Takes the last question each time, so five rounds leave the first five of ten. The
            // button may lie below the visible part of the list, hence ClickInList.
            ClickInList(stage.Root.FindAll<SpecialButton>(shownOnly: true).Last(button => button.Name == "menu"));
            window.RunFor(.6);
            ClickAndWait("ExamLeaveOut");
            if (i == 0)
                CheckScreen("leave-out");
            // The menu entry and the button that confirms have the same name. Click takes the last
            // shown element of that name, so this second click confirms the removal.
            ClickAndWait("ExamLeaveOut");
        }
        ClickAndWait("Addsection");
        ClickAndWait("PickerDone");
        ClickAndWait("ExamPickQuestions");
        CheckScreen("picker");
        // The first section still holds five questions, and the picker must not offer any of them
        // again, or the exam could contain a question twice.
        Assert.DoesNotContain(stage.Root.FindAll<SearchableList<SelectableQuestion>>().Last().Items, choice =>
            ExamDraft.Current!.Content.Sections[0].Questions.Any(choice.Matches)
        );
        // Picks rows 0 to 4, which brings the exam back to 10 questions.
        for (int i = 0; i < 5; i++)
            ClickRow(i);
        ClickAndWait("PickerDone");
        CheckScreen("second");
        ClickAndWait("PickerDone");
        ScrollToEnd();
        ClickAndWait("ExamMarksPage");
        void ChooseResultVisibility(int optionIndex) =>
            stage.Root.FindAll<Dropdown>(shownOnly: true).Last(dropdown => dropdown.Name == "WhenToDisplayResults").SelectedIndex =
                optionIndex;
        // Looks for the term and not for the translated text, so the check works in both
        // languages. Hidden texts are found as well, so the owner's IsShown decides.
        bool IsWarned() => stage.Root.FindAll<TextLocaliser>().Any(text => text.Term == "ExamAnswersEarly" && text.Owner.IsShown);
        // option 0 shows results at once, and a warning says that pupils would see the right answers while others are still in the exam
        ChooseResultVisibility(0);
        CheckScreen("marks-at-once");
        Assert.True(IsWarned());
        ChooseResultVisibility(2);
        CheckScreen("marks");
        Assert.False(IsWarned());
        ClickAndWait("PickerDone");
        ClickAndWait("ExamDrawPage");
        CheckScreen("order");
        ClickAndWait("PickerDone");
        // The toggles are set through their property, not by a click, so it doesn't matter whether
        // they are in view.
        foreach (var toggleName in new[] { "ExamOpenStart", "ExamOpenEnd" })
            stage.Root.FindAll<Toggle>().Last(toggle => toggle.Name == toggleName).IsOn = true;
        window.RunFor(.5);
        ScrollToEnd();
        CheckScreen("end-of-form");

        // the author tries the exam out, and afterwards the form is as it was
        double ScrollPosition() => stage.Root.FindAll<ScrollView>(shownOnly: true).Last(list => list.Name == "Entries").Content.Position.Y;
        // Taken before the trial leaves this scene, to check afterwards that the author comes back
        // to the same place in the form.
        var positionBefore = ScrollPosition();
        ClickAndWait("try");
        ClickStart();
        // The count in the pattern shows that the trial uses the unsaved draft with both sections:
        // 5 kept questions and 5 added ones.
        window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt { QuestionCount: 10 });
        window.RunFor(1);
        Click("ExamQuestions");
        window.RunFor(1);
        CheckScreen("trial");
        // closing the window now would lose the exam
        Assert.Contains(stage.Root.FindAll<IHasUnsavedChanges>(), component => component.HasUnsavedChanges);
        ClickAndWait("CloseBtn");
        AnswerRemainingQuestions();
        HandIn();
        CheckScreen("trial-end");
        Assert.NotNull(stage.Find("ExamYourMark")); // the author sees a mark at once, although pupils have to wait for theirs
        Click("Finish");
        // The scene's name alone isn't enough: the form has to be open again and the transition
        // gone before the picture is taken and the scroll position is read.
        window.WaitUntil(() =>
            stage.SceneName == Screens.Exams && stage.Find<FullScreenForm>() != null && stage.Find("TransitionCanvas") == null
        );
        window.RunFor(1);
        CheckScreen("tried");
        // The last argument is a number of decimal places: 120.04 and 120.01 would count as equal,
        // since both round to 120.0.
        Assert.Equal(positionBefore, ScrollPosition(), 1);
        ClickAndWait("CloseBtn"); // the program asks first, because the exam isn't saved yet
        ClickAndWait("FormStay");

        // another grade would replace the questions, so the program asks first
        var gradeDropdown = stage.Root.FindAll<Dropdown>(shownOnly: true).Single(dropdown => dropdown.Name == "grade");
        // Picks a grade that surely differs: index 0 becomes 1, and any other index becomes 0.
        var (gradeBefore, otherGrade) = (gradeDropdown.SelectedIndex, gradeDropdown.SelectedIndex == 0 ? 1 : 0);
        gradeDropdown.SelectedIndex = otherGrade;
        CheckScreen("other-grade");
        ClickAndWait("Cancel");
        // Cancel has to undo both effects: the dropdown shows the old grade again, and the 10
        // questions are still there.
        Assert.Equal((gradeBefore, 10), (gradeDropdown.SelectedIndex, ExamDraft.Current!.PickedQuestionCount));
        ClickAndWait("Save");
        window.WaitUntil(() => stage.Find<FullScreenForm>() == null && stage.Find("ExamSwitchOn") != null);
        CheckScreen("stored");

        // two pupils take the exam, and the program of one of them is closed in the middle
        ClickAndWait("ExamSwitchOn");
        CheckScreen("handed-out");
        string examName = isArabic ? "اختبار الكسور" : "Fractions";
        // Salma answers everything right. Omar is right at even positions, which are 2 and 4 in
        // the loop and 6, 8 and 10 after his interruption, so he gets half of the marks.
        foreach (var pupil in new[] { "salma", "omar" })
        {
            SignInPupil(pupil, Screens.ExamsOfPupil);
            Click(examName);
            ClickStart();
            window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);
            window.RunFor(1);
            while (Attempt.Position < 5)
                AnswerQuestion(isRight: pupil == "salma" || Attempt.Position % 2 == 0);
            if (pupil == "omar")
            {
                // Signing in again builds a new stage in the middle of the exam. Omar has answered
                // four questions, so he has to come back to position 5.
                SignInPupil(pupil, Screens.ExamsOfPupil);
                ClickAndWait(examName);
                Assert.Null(stage.Find("ExamStartOther")); // this button appears only if the pupil opens another exam than the unfinished one
                Click("ExamGoOn");
                window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt { Position: 5 });
                window.RunFor(1);
            }
            AnswerRemainingQuestions(onlyEvenRight: pupil == "omar");
            HandIn();
            // With the option chosen in the form above, pupils don't see a mark before the teacher
            // announces it.
            Assert.Null(stage.Find("ExamYourMark"));
        }

        // the teacher sees who has taken the exam, and announces the marks
        SignInTeacher("huda", Screens.Exams);
        ChooseFromMenu(examName, "ExamReport");
        WaitForScene(Screens.ExamReport);
        // one pupil has begun the exam and not handed in
        school.ExecuteSql(
            "INSERT INTO exam_attempts (exam_id, pupil_id, at) SELECT max(e.id), (SELECT id FROM accounts WHERE username = 'layla'), '2026-01-01 09:00:00' FROM exams e"
        );
        // Takes the highest attempt id, which is the attempt inserted just before, so the two
        // statements have to stay in this order.
        school.ExecuteSql(
            "INSERT INTO attempt_questions (attempt_id, position, number, difficulty, mark, drawn_values, methods) SELECT max(id), 1, 58, 1, 1, '', '' FROM exam_attempts"
        );
        ClickAndWaitForScene("ExamPupils", Screens.PupilsOfExam);
        CheckScreen("pupils");
        // Expects 10 for Salma and 5 for Omar. The pupil who hasn't handed in must not count as
        // having taken the exam, or a third mark would appear. Sorting makes the check independent
        // of the order in the list.
        Assert.Equal(
            [10, 5],
            stage
                .Find<SearchableList<ExamStudentsRapport.Item>>()!
                .Items.Where(item => item.Pupil.HasTakenExam)
                .Select(item => item.Pupil.Mark)
                .OrderDescending()
        );
        ClickAndWaitForScene("BackBtn", Screens.ExamReport);
        ClickAndWaitForScene("BackBtn", Screens.Exams);
        ChooseFromMenu(examName, "ShowExamResults");
        CheckScreen("announce");
        // This is the button that confirms; it has the same name as the menu entry chosen before.
        ClickAndWait("ShowExamResults");
        CheckScreen("told");
        ClickAndWait("Ok");
        SignInPupil("salma", Screens.ExamsOfPupil);
        // Mark is a number and TotalMark a text, hence 10 and "10". The list was loaded by the new
        // sign-in, after the announcement.
        Assert.Equal(
            (10, "10", true),
            (FindOwnExam(examName).Mark, FindOwnExam(examName).TotalMark, FindOwnExam(examName).Visibility.ShowsResults)
        );
        CheckScreen("announced");
        ClickAndWait(examName);
        CheckScreen("mark");
    }

    /// <summary>
    /// Changes the defaults as administrator, then builds an exam as teacher to see them arrive.
    /// The draft is left without saving, and at the end a running exam is opened for reading.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void New_exams_begin_with_the_schools_default_settings(bool isArabic)
    {
        SetLanguage(isArabic, "school");
        school.SignIn("admin", AccountType.Administrator);
        Settings.Set("FirstScene", Screens.AdminHome);
        window = TestWindow.Show(stage = StageFactory.CreateStage());
        WaitForScene(Screens.AdminHome);
        CheckScreen("home");
        ClickAndWait("ExamDefaults");
        EnterText("ExamTime", "2000");
        ClickAndWait("Save");
        // 2000 minutes are refused with a message that names 1440. The form stays open, so the
        // next lines can enter 25 instead.
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value.Contains("1440"));
        CheckScreen("defaults-too-long");
        EnterText("ExamTime", "25");
        foreach (var toggleName in new[] { "ExamSameForAll", "ExamSuggested" })
            stage.Root.FindAll<Toggle>().Single(toggle => toggle.Name == toggleName).IsOn = true;
        CheckScreen("defaults");
        ScrollToEnd();
        CheckScreen("defaults-end");
        ClickAndWait("Save");
        window.WaitUntil(() => stage.Find<FullScreenForm>() == null);

        SignInTeacher("huda", Screens.Exams);
        ClickAndWait("Add");
        Assert.Equal("25", stage.Root.FindAll<InputField>(shownOnly: true).Single(field => field.Name == "time").Value);
        stage.Root.FindAll<Toggle>().Last(toggle => toggle.Name == "ExamPickPupils").IsOn = true;
        // Setting a property doesn't wait for loading as ClickAndWait does, so the wait is needed
        // here before the list of pupils is opened.
        window.WaitUntil(() => !IsLoading);
        ClickAndWait("pupils");
        CheckScreen("pick-pupils");
        // Index 1 is the second row. This one pick is what the check for a single picked pupil
        // relies on later.
        ClickRow(1);
        ClickAndWait("PickerDone");
        ScrollToEnd();
        CheckScreen("picked");
        // No lessons are picked yet, so saving shows a problem and the form stays open.
        ClickAndWait("Save");
        CheckScreen("problem");
        ClickAndWait("lessons");
        stage.Root.FindAll<LessonPicker>().Last().PickedLessonIds = ["211"];
        ClickAndWait("PickerDone");
        ClickAndWait("choose");
        CheckScreen("suggested");
        // Nobody has pressed ExamSuggest: the questions are there because the administrator
        // switched on ExamSuggested.
        Assert.Equal(10, ExamDraft.Current!.PickedQuestionCount);
        ClickAndWait("PickerDone");

        // after the shares of easy and hard questions have changed, the exam needs other questions
        ScrollToEnd();
        ClickAndWait("ExamDrawPage");
        // Index counts from 0 and the field names from 1, so the 100 goes to DefLevelRatio1 and
        // zeros go to fields 2 to 4.
        foreach (var (index, share) in new[] { 100, 0, 0, 0 }.Index())
            EnterText($"DefLevelRatio{index + 1}", NumberText.Format(share));
        ClickAndWait("PickerDone");
        ClickAndWait("ExamSuggestAnew");
        CheckScreen("suggested-anew");
        Assert.Equal(10, ExamDraft.Current.PickedQuestionCount);
        ClickAndWait("PickerDone");
        Assert.Single(ExamDraft.Current.Content.PickedPupilIds!);
        stage.Root.FindAll<Toggle>().Last(toggle => toggle.Name == "ExamPickPupils").IsOn = false;
        ClickAndWait("choose");
        Assert.Null(ExamDraft.Current.Content.PickedPupilIds); // without picked pupils, the exam is for the whole class again
        ClickAndWait("PickerDone");
        ClickAndWait("CloseBtn");
        ClickAndWait("FormLeave");

        // the form of a running exam can be opened, but nothing in it can be changed
        ChooseFromMenu(isArabic ? "اختبار قصير" : "Short quiz", "ExamView");
        CheckScreen("view");
        // Fields outside the form are left out, because the form's lock doesn't concern them.
        Assert.All(stage.Root.FindAll<InputField>().Where(field => field.FindClosest<FullScreenForm>() != null), field =>
            Assert.False(field.Interactable)
        );
        ClickAndWait("Close");
        Assert.Null(stage.Find<FullScreenForm>());
    }

    /// <summary>Pupils who have measured an angle needn't do so again after looking at another question.</summary>
    [AvaloniaTheory]
    [InlineData(3273, "protractor")]
    [InlineData(684, "pencil")]
    public void Tools_and_drawings_on_a_figure_are_still_there_after_looking_at_another_question(int questionNumber, string toolName)
    {
        // Without a WHERE clause, all questions of the exams get this number, so the figure is
        // there whichever question comes first.
        school.ExecuteSql($"UPDATE exam_questions SET number = {questionNumber}, drawn_values = '', methods = ''");
        BeginMidTermTest(isArabic: true);
        Main.timer.Active = false; // the timer would differ between the pictures
        var tool = Main.textQuestion!.Find(toolName)!;
        // The pencil has a button that is pressed before the drag and again after it. The
        // protractor has none, so both clicks are skipped and it is just dragged.
        if (tool.Find<SpecialButton>(toolName) is { } pencil)
            window.Click(pencil);
        window.Drag(tool, offset: (80, 240));
        if (tool.Find<SpecialButton>(toolName) is { } activePencil)
            window.Click(activePencil);
        // Both captures are compared byte by byte, so anything else that changes on the screen
        // between them would make the test fail.
        var pixelsBefore = CapturePixels("left");
        Main.exercise.OnMainButton();
        Main.exercise.OnBackButton();
        Assert.Equal(pixelsBefore, CapturePixels("back"));

        byte[] CapturePixels(string suffix)
        {
            window.SavePicture($"tool-{toolName}-{suffix}");
            // The focus is taken away before the pixels are read; the saved picture isn't part of
            // the comparison.
            window.FocusManager!.Focus(null); // hides the blinking caret, which would differ between the pictures
            return window.PixelBytes();
        }
    }

    [AvaloniaFact]
    public void Authors_whose_session_ended_find_their_unsaved_exam_again()
    {
        // Both authors log out before either comes back. If they shared one stored draft, huda
        // would read 20 instead of her 15.
        BeginExamAndLogOut("huda", "15");
        BeginExamAndLogOut("karim", "20");
        Assert.Equal("15", ReadTimeField("huda"));
        Assert.Equal("20", ReadTimeField("karim"));

        void BeginExamAndLogOut(string author, string time)
        {
            SignInTeacher(author, Screens.Exams);
            ClickAndWait("Add");
            EnterText("time", time);
            MyAccountSettings.LogOut("SessionEnded");
            WaitForScene(Screens.SignIn);
        }

        string ReadTimeField(string author)
        {
            SignInTeacher(author, Screens.Exams);
            // Nobody presses Add here: the form has to open by itself with the draft.
            window.WaitUntil(() => stage.Find<FullScreenForm>() != null);
            return stage.Root.FindAll<InputField>().Single(field => field.Name == "time").Value;
        }
    }

    /// <summary>
    /// Goes through the exam twice without answering anything, jumping to the last question through
    /// the list of questions.
    /// </summary>
    [AvaloniaFact]
    public void Another_attempt_is_offered_until_the_last_one_is_used()
    {
        // allows two attempts: the settings end with the numbers of attempts and of questions
        school.ExecuteSql("UPDATE exams SET settings = substr(settings, 1, length(settings) - length('1,10')) || '2,10'");
        SignInPupil("salma", Screens.ExamsOfPupil);
        Click("اختبار منتصف الفصل");
        foreach (var isLast in new[] { false, true })
        {
            ClickStart();
            window.WaitUntil(() => IsQuestionShown && Main.exercise.Progress is ExamAttempt);
            window.RunFor(1);
            Click("ExamQuestions");
            window.RunFor(.6);
            var filter = stage.Find<Dropdown>("filter0")!;
            Assert.Equal(0, filter.SelectedIndex); // the filter doesn't keep the last choice
            // shows only the questions without an answer
            filter.SelectedIndex = 2;
            // Nothing has been answered, so the last row of the filtered list is the exam's last
            // question, and the next button leads from there to the summary.
            ClickRow(isLast: true);
            window.RunFor(.6);
            Assert.Equal(Attempt.QuestionCount, Attempt.Position);
            window.Click(Main.nextButt);
            window.RunFor(.6);
            HandIn();
            // After the first attempt the button must be there, and after the second it must be
            // missing.
            Assert.Equal(isLast, stage.Find("ExamAgain") == null);
            if (!isLast)
                Click("ExamAgain");
        }
    }

    /// <summary>
    /// The SQL replaces the first seven settings and keeps the rest. It cuts by length, so the old
    /// beginning has to be as long as the new one, 15 characters.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Teachers_read_who_can_still_hand_in_before_they_announce_the_answers(bool isArabic)
    {
        SetLanguage(isArabic, "announce");
        // pupils see the right answers when the teacher announces them
        school.ExecuteSql("UPDATE exams SET settings = '40,50,3,1,1,1,2' || substr(settings, length('40,50,3,1,1,1,2') + 1)");
        SignInTeacher("huda", Screens.Exams);
        ChooseFromMenu(isArabic ? "اختبار منتصف الفصل" : "Mid-term test", "ShowAnswers");
        CheckScreen("asked");
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value.Contains(isArabic ? "فرح عمر" : "Farah Omar"));
        // The menu entry has just opened the question, so nothing may be announced yet. The click
        // on the button of the same name does it.
        Assert.DoesNotContain(stage.Find<SearchableList<Exams.Item>>()!.Items, item => item.Exam.AreAnswersAnnounced);
        ClickAndWait("ShowAnswers");
        Assert.Contains(stage.Find<SearchableList<Exams.Item>>()!.Items, item => item.Exam.AreAnswersAnnounced);
        ClickAndWait("Ok");
        ChooseFromMenu(isArabic ? "اختبار منتصف الفصل" : "Mid-term test", "HideAnswers");
        Assert.DoesNotContain(stage.Find<SearchableList<Exams.Item>>()!.Items, item => item.Exam.AreAnswersAnnounced);
    }

    /// <summary>Pupils type an answer without checking whether its box has the focus.</summary>
    [AvaloniaFact]
    public void Typed_digits_reach_the_answer_whichever_button_was_pressed_before()
    {
        BeginExamWithTypedAnswer(isArabic: true);
        window.Type("1");
        // Each button could keep the focus and swallow the next digit. The list of questions has
        // to be closed first, and CheckAnswer moves to the next question, so ThePrevious leads
        // back to the same answer.
        foreach (var (digit, buttonName) in new[] { ("2", "ExamFlag"), ("3", "ExamQuestions"), ("4", "CheckAnswer") })
        {
            Click(buttonName);
            window.RunFor(1);
            if (buttonName == "ExamQuestions")
                Click("CloseBtn");
            if (buttonName == "CheckAnswer")
                Click("ThePrevious");
            window.RunFor(1);
            window.Type(digit);
        }
        // All four digits in order show that none was lost and that coming back didn't clear the
        // earlier ones.
        Assert.Equal("1234", Main.currentAnswer!.getStudentAnswer());
    }

    /// <summary>In the list before handing in, a number in words counts as no answer, so pupils come back to the question to see why.</summary>
    [AvaloniaTheory]
    [InlineData(true, "خمسة")]
    [InlineData(false, "five")]
    public void Pupils_who_come_back_to_a_number_in_words_are_asked_for_digits(bool isArabic, string typedText)
    {
        SetLanguage(isArabic, "words");
        BeginExamWithTypedAnswer(isArabic);
        window.Type(typedText);
        Click("CheckAnswer");
        window.RunFor(1);
        // CheckAnswer has to move on in an exam without showing correctUI.
        Assert.False(Main.correctUI.Owner.Active);
        Click("ThePrevious");
        CheckScreen("digits");
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == TextLocaliser.Translate("ExamWriteDigits"));
    }

    /// <summary>
    /// Opens the questions one after another until one offers the written answer, and leaves that
    /// one open for the caller. The loop has no end of its own: if no shown row fits, ClickRow runs
    /// past the last row and its exception fails the test. The seed set before the suggestion
    /// provides a fitting question.
    /// </summary>
    Dropdown OpenQuestionWithChoiceOfMethod()
    {
        for (int rowIndex = 0; ; rowIndex++)
        {
            ClickRow(rowIndex);
            window.RunFor(.5);
            var methodDropdown = stage.Root.FindAll<Dropdown>(shownOnly: true).FirstOrDefault(dropdown => dropdown.Name == "way");
            // A question without this dropdown gives null, which differs from true, so it is
            // closed like one that lacks the option.
            if (methodDropdown?.Options.Contains(Terms.Get("AnswerWrite")) == true)
                return methodDropdown;
            ClickAndWait("Close");
        }
    }

    /// <summary>
    /// Single also makes the test fail if the exam is missing or listed twice.
    /// </summary>
    PupilExamRow FindOwnExam(string examName) => stage.Find<SearchableList<PupilExamRow>>()!.Items.Single(row => row.Name == examName);

    void ClickAndWaitForScene(string buttonName, string scene)
    {
        Click(buttonName);
        WaitForScene(scene);
    }

    /// <summary>
    /// Needs the teacher's list of exams on the screen. It searches the shown rows, so the exam is
    /// brought into view first, and the frames let the list move before the search.
    /// </summary>
    void ChooseFromMenu(string examName, string menuEntry)
    {
        stage.Find<SearchableList<Exams.Item>>()?.HighlightNew(item => item.Name == examName); // an earlier test may have left the list further down
        window.RunFrames();
        // Other buttons can carry the exam's name as well; the row is the one that contains a menu
        // button.
        var row = stage.Root.FindAll<Button>(shownOnly: true).First(button => button.Name == examName && button.Find("menu") != null);
        window.Click(row.Find("menu")!);
        window.RunFor(.6);
        ClickAndWait(menuEntry);
        window.RunFor(1);
    }

    /// <summary>
    /// Clicks a row of a list in a form or picker. The index counts the rows shown at the moment,
    /// not the items of the list, and isLast takes precedence over it.
    /// </summary>
    void ClickRow(int index = 0, bool isLast = false)
    {
        // The list of exams stays in the tree behind the form, so its rows are left out; otherwise
        // index 0 could be an exam. Types are compared by the start of their name because the rows
        // are generic, with different items.
        var rows = stage
            .Root.FindAll<Button>(shownOnly: true)
            .Where(button => button.GetType().Name.StartsWith("SearchableListRow"))
            .Where(row => row.FindClosest<SearchableList<Exams.Item>>() == null)
            .ToList();
        ClickInList(isLast ? rows[^1] : rows[index]);
        window.RunFor(.3);
    }

    void ClickInList(Button button)
    {
        // The button has to lie in a scroll view. The frames after scrolling let it reach its new
        // place before the click.
        button.FindClosest<ScrollView>()!.ScrollIntoView(button);
        window.RunFrames();
        window.Click(button);
    }

    void ScrollToEnd()
    {
        // Position 0 is the bottom of the list, not its top. The last shown list named Entries is
        // taken, in case several are open.
        stage.Root.FindAll<ScrollView>(shownOnly: true).Last(list => list.Name == "Entries").VerticalPosition = 0;
        window.RunFrames();
    }
}
