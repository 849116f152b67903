/*
 * Drives the exam screens of teachers and pupils through a headless window, then checks what they
 * show, what the exam draft holds and what pupils are asked. Where a test needs other school data,
 * it changes them by SQL before it signs anybody in, so that the screens load the changed data.
 * Tests then press buttons and set controls that they find in the scene by name, and read
 * ExamDraft.Current, the state that the pages of the form work on together. The helpers at the top
 * wait after a change until the program is idle, because the next search sees only what is on the
 * screen by then. Tests that sign in several people one after the other carry values across in
 * local variables.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;

namespace Vantoq.Program.Tests;

/// <summary>Exams as their teachers build and change them, on the program's own screens and the real server.</summary>
public sealed class ExamEditorTests() : SchoolScreenTest("editor")
{
    /// <summary>
    /// Reads the static field at each use instead of keeping the object, so a test that signs in
    /// one person after another always works with the current one.
    /// </summary>
    static TheMain Main => TheMain.theMainObj;

    /// <summary>
    /// The exam is found by its exact name, but the grade only has to occur in the grade's name. An
    /// empty gradeName therefore fits any grade, which is enough if the name is unique. The grade
    /// matters for names such as "Final test", which exist in more than one grade; the first match
    /// is taken.
    /// </summary>
    void OpenMenuOfExam(string examName, string gradeName)
    {
        // Scrolling comes first because the search below looks only at shown rows, and a row
        // further down the list would not be found.
        ScrollToItem<Exams.Item>(item => item.Name == examName && BadgeInfoMgr.GradeName(item.Exam.Grade).Contains(gradeName));
        // The row is recognised by its button name together with a text that contains the grade.
        // Its menu button is searched without shownOnly, as it may still have to be scrolled into
        // view.
        ScrollToAndClick(
            stage
                .Root.FindAll<Button>(shownOnly: true)
                .First(row => row.Name == examName && row.FindAll<Text>(shownOnly: true).Any(text => text.Value.Contains(gradeName)))
                .FindAll<Button>()
                .First(button => button.Name == "menu")
        );
        WaitUntilIdle();
    }

    /// <summary>
    /// The index counts from zero. Rows of the exam list have buttons named "menu", too, so buttons
    /// inside that list are left out; otherwise, index 0 could mean an exam instead of a question.
    /// An index beyond the last question throws.
    /// </summary>
    void OpenMenuOfQuestion(int index)
    {
        window.Click(
            stage
                .Root.FindAll<SpecialButton>(shownOnly: true)
                .Where(button => button.Name == "menu" && button.FindClosest<SearchableList<Exams.Item>>() == null)
                .ElementAt(index)
        );
        WaitUntilIdle();
    }

    /// <summary>
    /// Replaces the whole selection instead of adding to it: PickLessons("210") after
    /// PickLessons("210", "211") takes lesson 211 away. The ids are set on the picker directly, and
    /// only PickerDone hands them to the form.
    /// </summary>
    void PickLessons(params string[] lessonIds)
    {
        ClickButton("lessons");
        stage.Root.FindAll<LessonPicker>().Last().PickedLessonIds = lessonIds;
        ClickButton("PickerDone");
    }

    /// <summary>
    /// Sets the position directly and waits, so that a following search for shown controls sees the
    /// form where it has stopped.
    /// </summary>
    void ScrollForm(double verticalPosition)
    {
        stage.Root.FindAll<ScrollView>(shownOnly: true).Last(list => list.Name == "Entries").VerticalPosition = verticalPosition;
        WaitUntilIdle();
    }

    /// <summary>
    /// Sets the value instead of clicking, so a toggle that is already on stays on. The last match
    /// is used, as a page opened above the form may have been added after it.
    /// </summary>
    void SwitchOn(string name)
    {
        stage.Root.FindAll<Toggle>(shownOnly: true).Last(toggle => toggle.Name == name).IsOn = true;
        WaitUntilIdle();
    }

    /// <summary>
    /// The teacher builds an exam with the same questions, marks and choices for all, partly by
    /// mouse and partly by keyboard. The draft's questions are remembered, and then two pupils
    /// start the exam and must get exactly these.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_get_the_questions_marks_and_choices_that_their_teacher_has_chosen(bool isArabic)
    {
        // A fixed seed makes the random draws repeatable, so that the screens compared below look
        // the same at each run.
        RandomSource.Seed(5);
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        stage.Find<Dropdown>("filter0")!.SelectedIndex = 1; // shows only the exams of colleagues, without the new one
        WaitUntilIdle();
        ClickButton("Add");
        PickLessons("211"); // most questions of this lesson are answered by choosing
        ClickButton("ExamSameQuestions");
        SwitchOn("ExamSameValues");
        CheckScreen("same-for-all");
        EnterText("count", "4");
        ScrollForm(0);
        // With an open start and an open end, no date keeps the pupils from starting the exam
        // later in this test.
        foreach (var toggleName in new[] { "ExamOpenStart", "ExamOpenEnd" })
            SwitchOn(toggleName);
        CheckScreen("open-times");
        ClickButton("ExamDrawPage");
        SwitchOn("ExamSameChoices");
        CheckScreen("order");
        ClickButton("PickerDone");

        // one question moves to a section of its own, another one moves to the top and gets a higher mark
        ScrollForm(1);
        // Opens the page of questions by keyboard rather than by click. The button has the focus
        // when it is left, and the test relies further down on getting this focus back when the
        // page closes.
        stage.Find("choose")!.RequestFocus();
        window.RunFrames();
        window.Press(PhysicalKey.Enter);
        WaitUntilIdle();
        ClickButton("ExamSuggest");
        ClickButton("Addsection");
        ClickButton("PickerDone");
        // Index 0 is the first section, which holds the suggested questions; the section added
        // just before is still empty.
        stage.Root.FindAll<Dropdown>(shownOnly: true).Last(dropdown => dropdown.Name == "section").SelectedIndex = 0;
        WaitUntilIdle();
        ClickButton("ExamMarkEach");
        window.Type("9"); // the field of the first question has the focus
        // The draft must have the new mark while the field still has the focus, without Tab or
        // Enter.
        Assert.Equal(9, ExamDraft.Current!.Content.Sections[0].Questions[0].Mark);
        window.Press(PhysicalKey.Backspace);
        window.Type("1.5"); // this must not become 15
        // The point ends the number, so "1.5" counts as 1. If the point were merely skipped, the
        // digits would give 15.
        Assert.Equal(1, ExamDraft.Current!.Content.Sections[0].Questions[0].Mark);
        window.Press(PhysicalKey.Tab);
        WaitUntilIdle();
        CheckScreen("half-a-mark");
        window.Click(stage.Find<SpecialButton>(nameof(Toast))!);
        OpenMenuOfQuestion(0);
        CheckScreen("question-menu");
        ClickButton(Terms.Format("ExamMoveTo", Terms.Format("SectionDefaultName", "2")));
        OpenMenuOfQuestion(2);
        ClickButton("ExamMoveUp");
        // Screen positions grow upwards, so the field with the largest Y is the topmost one. The
        // order in which the scene returns the fields need not be the order on the screen after
        // questions have moved.
        window.Click(
            stage
                .Root.FindAll<InputField>(shownOnly: true)
                .Where(field => field.Name == "ExamMark")
                .MaxBy(field => field.ToScreen((0, 0)).Y)!
        );
        WaitUntilIdle();
        window.Type("4");
        window.Press(PhysicalKey.Enter); // leads to the next question, whose mark is selected, too
        // Gives the focus time to reach the next field. Otherwise, the 2 could end up in the field
        // that was just left.
        window.RunFor(.2);
        window.Type("2");
        for (int i = 0; i < 3; i++)
            window.Press(PhysicalKey.Tab); // the focus passes the menu and the next row before it reaches that row's mark
        window.Type("3");
        CheckScreen("questions");
        // Copied into a list now, because the draft is only at hand while the teacher works on it,
        // and the pupils' questions are compared with it after other people have signed in.
        var chosenQuestions = ExamDraft.Current!.Content.Sections.SelectMany(section => section.Questions).ToList();
        // Three marks were typed, 4, 2 and 3, and the remaining question still gives 1: 4 + 2 + 3
        // + 1 = 10. The count of four shows that moving a question to the second section neither
        // lost nor doubled it.
        Assert.Equal((4, 2, 10), (chosenQuestions.Count, ExamDraft.Current.Content.Sections.Count, ExamDraft.Current.TotalMark));
        ClickButton("PickerDone");
        window.Press(PhysicalKey.Enter); // the button that opened the questions has the focus again
        WaitUntilIdle();
        ClickButton("PickerDone");
        ClickButton("Save");
        ClickButton("ExamSwitchOn");

        // No name was typed in the form, so the exam is found by the name that the program has
        // given it, which is "Exam 15" in English.
        var examName = Terms.Format("ExamName_New", "15");
        // The pupils have to work one after the other, as there is only one window. ToList makes
        // this happen here and once only; a lazy query would sign them in again whenever it is
        // read.
        var choicesOfPupils = new[] { "salma", "omar" }
            .Select(pupil =>
            {
                SignInAndOpen(pupil, AccountType.Pupil, Screens.ExamsOfPupil, isArabic);
                ClickButton(examName);
                ClickButton("ExamStart");
                var attempt = (ExamAttempt)Main.exercise.Progress;
                // Compares the questions as sequences, so the order across both sections counts as
                // well as the id, the drawn numbers and the mark of each question.
                Assert.Equal(
                    chosenQuestions.Select(pick => (pick.QuestionId, pick.DrawnValues, pick.Mark)),
                    attempt.Slots.Select(slot =>
                        (slot.AnswerDraft.AnsweredQuestion.QuestionId, slot.AnswerDraft.AnsweredQuestion.DrawnValues, slot.Mark)
                    )
                );
                // ToList reads the choices while this pupil is still signed in. If it were left
                // out, they would be read only after the next pupil had opened the exam.
                return attempt.Slots.Select(_ => ReadChoicesAndContinue()).ToList();
            })
            .ToList();
        Assert.Equal(choicesOfPupils[0], choicesOfPupils[1]); // both pupils get the same choices

        // Goes through the exam without choosing an answer: it reads the choices of the current
        // question and then moves on with the main button. The choices are joined in the order of
        // the buttons, so a different order counts as a difference. A question that isn't answered
        // by choosing gives an empty string.
        string ReadChoicesAndContinue()
        {
            var choices = string.Join(" | ", Main.buttonsGUI!.FindAll<AnswerButton>(shownOnly: true).Select(button => button.Choice));
            Main.exercise.OnMainButton();
            // The next question needs a moment to appear; without this pause, the next call could
            // read the old choices again.
            window.RunFor(.3);
            return choices;
        }
    }

    /// <summary>Ordinary exams ask only lessons of their own grade. Homework needs lessons that build on earlier ones.</summary>
    [AvaloniaTheory]
    [InlineData(ExamType.Diagnostic, ExamType.HomeWork, "210,211,248")]
    [InlineData(ExamType.HomeWork, ExamType.Diagnostic, "210,211,248,401")]
    [InlineData(ExamType.Diagnostic, ExamType.Normal, "210,211")]
    public void An_exam_whose_type_changes_keeps_the_lessons_that_the_new_type_allows(
        ExamType typeBefore,
        ExamType typeAfter,
        string expectedLessonIds
    )
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        ClickButton("Add");
        // The dropdown has one entry per type, in the order of the enum's values beginning with 1,
        // hence the subtraction. A new type has to be added in the same place in both.
        void ChooseType(ExamType type)
        {
            stage.Root.FindAll<Dropdown>(shownOnly: true).Last(dropdown => dropdown.Name == "type").SelectedIndex = (int)type - 1;
            WaitUntilIdle();
        }
        // The first type is set before lessons are picked, so that only the second change can
        // remove any of them.
        ChooseType(typeBefore);
        // The lessons are picked in mixed order on purpose, since the field is expected to list
        // them sorted.
        PickLessons("401", "248", "210", "211");
        ChooseType(typeAfter);
        // The button of the lessons shows its value as ids with commas in between. All four stay
        // when homework becomes a diagnostic exam, 401 goes when a diagnostic exam becomes
        // homework, and 248 goes as well when it becomes an ordinary exam.
        Assert.Equal(expectedLessonIds, ((IFormInput)stage.Root.FindAll<Button>().Last(button => button.Name == "lessons")).ValueAsText);
    }

    /// <summary>
    /// Three lessons are picked, but questions are chosen from two of them only. Taking away the
    /// lesson without questions must happen silently, while taking away one with questions must ask
    /// first.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Chosen_questions_go_only_with_their_own_lesson(bool isArabic)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        ClickButton("Add");
        PickLessons("210", "211", "212");
        ClickButton("ExamSameQuestions");
        ClickButton("choose");
        ClickButton("ExamPickQuestions");
        var list = stage.Root.FindAll<SearchableList<SelectableQuestion>>(shownOnly: true).Last();
        // Items carry the name of their lesson and not its id, so the id is turned into the name
        // in the language of the screen. Two questions per lesson are enough to see which ones
        // stay.
        SelectableQuestion[] QuestionsOf(string lessonId) =>
            [.. list.Items.Where(question => question.LessonName == Terms.Get($"lesson_{lessonId}")).Take(2)];
        var (staying, leaving) = (QuestionsOf("210"), QuestionsOf("211"));
        list.PickedItems = [.. staying, .. leaving];
        // Two pages are open above the form: the first click closes the list of questions, the
        // second one the page with the chosen questions.
        ClickButton("PickerDone");
        ClickButton("PickerDone");
        // Reads the draft anew at each call and sorts the ids, so the comparisons below don't
        // depend on the order of the questions.
        IEnumerable<int> ChosenIds() => ExamDraft.Current!.Content.Sections[0].Questions.Select(pick => pick.QuestionId).Order();

        PickLessons("210", "211"); // no question of lesson 212 was chosen, so there is nothing to ask
        Assert.Null(stage.Find("ExamGiveUpYes"));
        Assert.Equal(4, ChosenIds().Count());
        PickLessons("210");
        CheckScreen("lesson-with-questions");
        ClickButton("ExamGiveUpYes", "without-lesson");
        // Lesson 211 is gone together with its two questions, so the four chosen questions shrink
        // to the two of lesson 210.
        Assert.Equal(staying.Select(question => question.QuestionId).Order(), ChosenIds());
    }

    [AvaloniaFact]
    public void An_exam_whose_grade_changes_is_for_all_classes_of_the_new_grade()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        ClickButton("Add");
        var gradeDropdown = stage.Root.FindAll<Dropdown>(shownOnly: true).Single(dropdown => dropdown.Name == "grade");
        // Takes the second grade if the first is set, and the first in any other case, so the
        // grade really changes whichever one the form begins with.
        gradeDropdown.SelectedIndex = gradeDropdown.SelectedIndex == 0 ? 1 : 0;
        WaitUntilIdle();
        ClickButton("classes");
        var classes = stage.Root.FindAll<SearchableList<SchoolClass>>(shownOnly: true).Last();
        // There must be exactly one grade among the classes, and it must be the chosen one. An
        // empty list of classes fails here, too, so the next comparison can't succeed with nothing
        // on both sides.
        Assert.Equal(
            [gradeDropdown.Options[gradeDropdown.SelectedIndex]],
            classes.Items.Select(schoolClass => BadgeInfoMgr.GradeName(schoolClass.Grade)).Distinct()
        );
        Assert.Equal(classes.Items, classes.PickedItems);
    }

    /// <summary>
    /// The numbers in a question are drawn at random, so a question can look different each time it
    /// is drawn. What the teacher ticked in the list must enter the draft with the very numbers
    /// shown there, also after the list was opened again or the numbers were drawn anew.
    /// </summary>
    [AvaloniaFact]
    public void Picked_questions_keep_the_numbers_that_the_teacher_saw_in_the_list()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        ClickButton("Add");
        PickLessons("211");
        ClickButton("ExamSameQuestions");
        ClickButton("choose");
        // Ticks further questions in addition to those already ticked, and returns all ticked ones
        // as "id: numbers", sorted. The questions are read from the list before it closes, so they
        // show what the teacher saw.
        IReadOnlyList<string> PickMoreQuestions(int count)
        {
            ClickButton("ExamPickQuestions");
            var list = stage.Root.FindAll<SearchableList<SelectableQuestion>>(shownOnly: true).Last();
            // Except leaves out what is ticked already, so count always means new questions.
            list.PickedItems = [.. list.PickedItems, .. list.Items.Except(list.PickedItems).Take(count)];
            var pickedChoices = list.PickedItems;
            ClickButton("PickerDone");
            return [.. pickedChoices.Select(choice => $"{choice.QuestionId}: {choice.Values.Value}").Order()];
        }
        // Uses the same form, "id: numbers", and the same sorting as PickMoreQuestions, so both
        // can be compared directly.
        IEnumerable<string> QuestionsInDraft() =>
            ExamDraft.Current!.Content.Sections[0].Questions.Select(pick => $"{pick.QuestionId}: {pick.DrawnValues}").Order();
        // Arguments are evaluated from left to right, so the questions have been picked before the
        // draft is read.
        Assert.Equal(PickMoreQuestions(3), QuestionsInDraft());
        // Now five questions are expected. The first three must still have the numbers from the
        // first visit, although the list has been opened a second time.
        Assert.Equal(PickMoreQuestions(2), QuestionsInDraft());

        ClickButton("ExamPickQuestions");
        // The draft's questions are copied before anything is drawn anew, as the loop below needs
        // the old numbers for comparison.
        var (list, questionsBefore) = (
            stage.Root.FindAll<SearchableList<SelectableQuestion>>(shownOnly: true).Last(),
            QuestionsInDraft().ToList()
        );
        var previewed = list.PickedItems[0];
        // Each row has its own "look" button, so the right one is found through the name of the
        // row around it, which is the question's summary line.
        window.Click(
            stage
                .Root.FindAll<Button>(shownOnly: true)
                .First(button =>
                    button.Name == "look" && button.FindClosest<SearchableListRow<SelectableQuestion>>()!.Name == previewed.SummaryLine
                )
        );
        WaitUntilIdle();
        // A new draw may give the same numbers again by chance, so the test repeats it until they
        // differ from those in the draft. The values are read again in each round, because the
        // button changes them.
        while (questionsBefore.Contains($"{previewed.QuestionId}: {previewed.Values.Value}"))
            ClickButton("ExamDrawAnew");
        ClickButton("Close");
        ClickButton("PickerDone");
        Assert.Contains($"{previewed.QuestionId}: {previewed.Values.Value}", QuestionsInDraft());
    }

    /// <summary>
    /// Leaving the list by its close button would throw away what was ticked there. The test first
    /// ticks three questions and stays, then comes back without changing anything, where the
    /// program must not ask.
    /// </summary>
    [AvaloniaFact]
    public void The_teacher_is_asked_before_ticked_questions_are_lost()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        ClickButton("Add");
        PickLessons("210");
        ClickButton("ExamSameQuestions");
        ClickButton("choose");
        ClickButton("ExamPickQuestions");
        var list = stage.Root.FindAll<SearchableList<SelectableQuestion>>(shownOnly: true).Last();
        list.PickedItems = [.. list.Items.Take(3)];
        ClickButton("CloseBtn");
        ClickButton("FormStay");
        ClickButton("PickerDone");
        // Staying has kept the three ticks, so PickerDone can still take them over.
        Assert.Equal(3, ExamDraft.Current!.PickedQuestionCount);
        ClickButton("ExamPickQuestions");
        ClickButton("CloseBtn"); // nothing has changed, so there is nothing to ask
        Assert.Null(stage.Find("FormLeave"));
    }

    [AvaloniaTheory]
    [InlineData("Save")]
    [InlineData("try")]
    public void Suggested_questions_are_chosen_even_if_the_teacher_does_not_open_them(string buttonName)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        ClickButton("Add");
        PickLessons("210", "211");
        ClickButton("ExamSameQuestions");
        EnterText("count", "3");
        ClickButton(buttonName);
        // The draft is kept in a variable because its questions are counted again at the end, when
        // the form has already closed.
        var draft = ExamDraft.Current!;
        Assert.Equal(0, draft.PickedQuestionCount); // the program suggests questions only if it is asked to
        // Closes the message that came instead of saving or trying out, since the exam has no
        // questions yet.
        ClickButton("Ok");
        ClickButton("ExamSuggested");
        ClickButton(buttonName);
        Assert.Null(stage.Find<FullScreenForm>()); // the exam is saved, or opens as pupils see it
        // The count of 3 from the form decides how many questions are suggested, though the
        // teacher has never seen them.
        Assert.Equal(3, draft.PickedQuestionCount);
    }

    /// <summary>Otherwise, the exam would ask nothing about the second lesson, or couldn't be saved with another number of questions.</summary>
    [AvaloniaFact]
    public void Suggested_questions_follow_the_lessons_until_the_teacher_opens_them()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        ClickButton("Add");
        // Sets the lessons and the count together and then presses Save, so each call is one
        // complete attempt. Whether the exam is really saved depends on its start.
        void SaveWith(string questionCount, params string[] lessonIds)
        {
            PickLessons(lessonIds);
            EnterText("count", questionCount);
            ClickButton("Save");
        }
        ClickButton("ExamSameQuestions");
        ClickButton("ExamSuggested");
        var (draft, startField) = (ExamDraft.Current!, stage.Root.FindAll<DateTimeField>().First());
        // The valid start is remembered, so that it can be put back for the second attempt.
        var start = startField.Value;
        startField.Value = DateTime.Now.AddDays(-2); // so the exam isn't saved yet
        // This attempt is refused because of the start, but it leaves the teacher with a form for
        // eight questions about one lesson.
        SaveWith("8", "210");
        ClickButton("Ok");
        startField.Value = start;
        // Now the start is valid, but lessons and count have changed since the first attempt.
        // Suggestions made for the old values would be too many, eight instead of six, and would
        // leave out lesson 211.
        SaveWith("6", "210", "211");
        Assert.Null(stage.Find<FullScreenForm>());
        Assert.Equal(6, draft.PickedQuestionCount);
        // The draft stores only ids, so the lesson of each question is looked up in the pool. Two
        // different names mean that both lessons are asked.
        Assert.Equal(
            2,
            draft.Content.Sections[0].Questions.Select(pick => ExamQuestionPool.Find(pick.QuestionId)!.LessonName).Distinct().Count()
        );
    }

    /// <summary>
    /// The counterpart of the test before: once the teacher has decided to keep the suggested
    /// questions, later changes in the form must not replace them.
    /// </summary>
    [AvaloniaFact]
    public void Suggested_questions_that_the_teacher_keeps_stay()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        ClickButton("Add");
        PickLessons("210", "211");
        ClickButton("ExamSameQuestions");
        ClickButton("ExamSuggested");
        stage.Root.FindAll<DateTimeField>().First().Value = DateTime.Now.AddDays(-2); // so the exam isn't saved yet
        ClickButton("Save");
        ClickButton("Ok");
        var questions = ExamDraft.Current!.Content.Sections[0].Questions;
        ClickButton("ExamDrawPage");
        // All questions shall now come from the first level. This no longer fits the suggested
        // questions, so the program offers to keep them or to suggest new ones.
        EnterText("DefLevelRatio1", "100");
        foreach (var level in new[] { 2, 3, 4 })
            EnterText($"DefLevelRatio{level}", "0");
        ClickButton("PickerDone");
        ClickButton("ExamKeepQuestions");
        // One question more than there are would call for new suggestions if these still followed
        // the form.
        EnterText("count", $"{questions.Count + 1}");
        ClickButton("Save");
        // Compares the picks in their order, so a question that was replaced, added or moved would
        // be noticed.
        Assert.Equal(questions, ExamDraft.Current!.Content.Sections[0].Questions);
    }

    [AvaloniaFact]
    public void New_suggestions_keep_the_number_of_questions_in_each_section()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        ClickButton("Add");
        PickLessons("210", "211");
        ClickButton("ExamSameQuestions");
        ClickButton("ExamSuggested");
        ClickButton("choose");
        ClickButton("Addsection");
        ClickButton("PickerDone");
        ClickButton("ExamSuggest");
        ClickButton("ExamSuggest");
        ClickButton("PickerDone");
        ClickButton("ExamDrawPage");
        // Changing the shares of the levels makes the present questions unsuitable, which leads to
        // the offer to suggest new ones.
        EnterText("DefLevelRatio1", "100");
        foreach (var level in new[] { 2, 3, 4 })
            EnterText($"DefLevelRatio{level}", "0");
        ClickButton("PickerDone");
        ClickButton("ExamSuggestAnew");
        CheckScreen("other-shares");
        // The sections keep ten and five questions, 15 in all. New shares decide which questions
        // are asked, but must not spread them differently over the sections.
        Assert.Equal([10, 5], ExamDraft.Current!.Content.Sections.Select(section => section.Questions.Count));
    }

    [AvaloniaFact]
    public void Each_variant_of_a_question_has_its_own_mark()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        ClickButton("Add");
        PickLessons("210", "211", "212", "213", "214");
        ClickButton("ExamSameQuestions");
        ClickButton("choose");
        ClickButton("ExamPickQuestions");
        var list = stage.Root.FindAll<SearchableList<SelectableQuestion>>(shownOnly: true).Last();
        // Looks for a question that the list offers in several variants and ticks two of them,
        // which therefore have the same id. First throws if the five lessons offer no such
        // question.
        list.PickedItems = [.. list.Items.GroupBy(choice => choice.QuestionId).First(variants => variants.Count() > 1).Take(2)];
        ClickButton("PickerDone");
        ClickButton("ExamMarkEach");
        window.Type("7");
        CheckScreen("marks-of-variants");
        // Only the first variant gets the typed 7, and the other one keeps 1. If marks were stored
        // by question id alone, both would have 7.
        Assert.Equal([7, 1], ExamDraft.Current!.Content.Sections[0].Questions.Select(pick => pick.Mark));
    }

    /// <summary>
    /// Follows the ids of the questions through a series of drags, first within one section and
    /// then across two. Each expected order builds on the one before, so a changed step affects all
    /// later ones.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Questions_can_be_dragged_to_another_place_and_into_another_section(bool isArabic)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        ClickButton("Add");
        PickLessons("210", "211", "212", "213");
        ClickButton("ExamSameQuestions");
        ClickButton("choose");
        ClickButton("ExamSuggest");
        // Makes new arrays at each call, so the order stored in "original" stays as it was while
        // the draft changes.
        int[][] QuestionIdsBySection() =>
            [.. ExamDraft.Current!.Content.Sections.Select(section => section.Questions.Select(pick => pick.QuestionId).ToArray())];
        var original = QuestionIdsBySection()[0];
        // Both indexes count the shown questions from the top, beginning with zero. The grips are
        // collected again for each drag, because the rows have moved since the last one, and
        // sorted by falling Y, as screen positions grow upwards.
        void Drag(int fromIndex, int toIndex)
        {
            var grips = stage
                .Root.FindAll<Button>(shownOnly: true)
                .Where(button => button.Name == "grip")
                .OrderByDescending(grip => grip.ToScreen((0, 0)).Y)
                .ToList();
            window.Drag(grips[fromIndex], grips[toIndex]);
            WaitUntilIdle();
        }
        Drag(3, 0);
        // The fourth question takes the first place and the three before it move down by one: 0,
        // 1, 2, 3 becomes 3, 0, 1, 2.
        Assert.Equal([original[3], .. original[..3], .. original[4..]], QuestionIdsBySection()[0]);
        // Undoes the first drag, so the steps below start from the original order again.
        Drag(0, 3);

        ClickButton("Addsection");
        ClickButton("PickerDone");
        var sectionDropdown = stage.Root.FindAll<Dropdown>(shownOnly: true).Last(dropdown => dropdown.Name == "section");
        // Moves the third question to the second section eight times. Each time, the next one
        // takes its place, so questions 0 and 1 stay in the first section and 2 to 9 follow each
        // other in the second.
        for (int i = 0; i < 8; i++)
        {
            // The first section is chosen again before each move, so that index 2 always counts
            // within it.
            sectionDropdown.SelectedIndex = 0;
            WaitUntilIdle();
            OpenMenuOfQuestion(2);
            ClickButton(Terms.Format("ExamMoveTo", Terms.Format("SectionDefaultName", "2")));
        }
        // Pupils now get the questions in different orders. Dragging must work even then, and must
        // not turn this setting back, which is checked after the first drag.
        ExamDraft.Current!.Settings = ExamDraft.Current.Settings.With(ExamOption.UseSameOrderForQus, 0);
        sectionDropdown.SelectedIndex = 2; // shows the questions of all sections
        WaitUntilIdle();
        // The rows show 0, 1, 2, 3 and so on across both sections. Question 0 is dropped on
        // question 2, the first of the second section, and as it comes from above, it lands behind
        // it.
        Drag(0, 2);
        Assert.Equal(
            [
                [original[1]],
                [original[2], original[0], .. original[3..]],
            ],
            QuestionIdsBySection()
        );
        Assert.True(ExamDraft.Current!.HasOrderPerPupil);
        // The rows now begin with 1, 2, 0, 3. Index 3 is therefore question 3, which goes up to
        // the first section and lands before question 1.
        Drag(3, 0);
        Assert.Equal(
            [
                [original[3], original[1]],
                [original[2], original[0], .. original[4..]],
            ],
            QuestionIdsBySection()
        );
        CheckScreen("dragged");

        // if all pupils get the questions in the same order, it is the order that the author has chosen
        ExamDraft.Current!.Settings = ExamDraft
            .Current.Settings.With(ExamOption.UseSameOrderForQus, 1)
            .With(ExamOption.OrderBySimplicity, 1);
        // The rows begin with 3, 1, 2, 0, 4, 5, 6. Question 3 is dropped on question 6 and lands
        // behind it, and the first section keeps question 1 only.
        Drag(0, 6);
        Assert.Equal(
            [original[2], original[0], original[4], original[5], original[6], original[3], .. original[7..]],
            QuestionIdsBySection()[1]
        );
    }

    [AvaloniaFact]
    public void A_question_that_was_found_by_its_answer_method_is_asked_with_this_method()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        ClickButton("Add");
        PickLessons("210", "212", "213", "214");
        ClickButton("ExamSameQuestions");
        ClickButton("choose");
        ClickButton("ExamPickQuestions");
        var list = stage.Root.FindAll<SearchableList<SelectableQuestion>>(shownOnly: true).Last();
        var methodFilter = stage.Root.FindAll<Dropdown>(shownOnly: true).Last(filter => filter.Name == "filter3");
        // The question must allow other methods besides 5; otherwise, it would be answered this
        // way in any case, and the test would prove nothing.
        var chosenQuestion = list.Items.First(choice => choice.Methods.Contains(5) && choice.Methods.Count > 1);
        methodFilter.SelectedIndex = methodFilter.Options.IndexOf(Terms.Get("AnswerWrite"));
        // The question is ticked while the filter is on, and this moment decides the method. The
        // filter is switched off only afterwards.
        list.PickedItems = [chosenQuestion];
        // shows questions with any answer method again
        methodFilter.SelectedIndex = 0;
        // The second question is ticked without a filter, so it must stay open to all of its
        // methods.
        list.PickedItems = [chosenQuestion, list.Items.First(choice => choice.QuestionId != chosenQuestion.QuestionId)];
        ClickButton("PickerDone");
        // Picks without a fixed method have an empty text and are left out. Exactly one may
        // remain, so the test also fails if the second question was given a method.
        Assert.Equal(
            [(chosenQuestion.QuestionId, "5")],
            ExamDraft
                .Current!.Content.Sections[0]
                .Questions.Where(pick => pick.AnswerMethods != "")
                .Select(pick => (pick.QuestionId, pick.AnswerMethods))
        );
        CheckScreen("found-by-way");
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Questions_with_the_same_text_show_their_numbers_in_the_list_and_open_in_full(bool isArabic)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        ClickButton("Add");
        PickLessons("214");
        ClickButton("ExamSameQuestions");
        ClickButton("choose");
        ClickButton("ExamPickQuestions");
        CheckScreen("same-words");
        var list = stage.Root.FindAll<SearchableList<SelectableQuestion>>(shownOnly: true).Last();
        // The search looks through the questions as they are shown, so the words have to be in the
        // language of the screen.
        EnterText("search", isArabic ? "أكتب الأرقام المفقودة" : "Write the missing digits");
        window.RunFrames();
        CheckScreen("missing-digits");
        // The line must contain a digit, a sign and a circle, not only the words that these
        // questions share. The pattern accepts a plus, a real minus sign or a hyphen; the hyphen
        // stands last in the brackets, where it means itself.
        Assert.Matches(@"\d [+−-] ○", list.ShownItems.First(choice => choice.QuestionId == 3381).SummaryLine);
        ClickButton("look", "looked-at");
        // The opened question also names its lesson, which the test uses to recognise the full
        // view.
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Get("lesson_214"));
    }

    [AvaloniaFact]
    public void Pupils_read_their_teachers_note()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        ClickButton("Add");
        PickLessons("210");
        // Without minutes, the exam can't be tried out, so the program must stay on the teacher's
        // screen.
        EnterText("time", "");
        ClickButton("try", "no-minutes");
        Assert.Equal(Screens.Exams, stage.SceneName);
        ClickButton("ExamMarksPage");
        ClickButton("PickerDone"); // the page of marks can be closed, although the minutes are missing on another page
        EnterText("time", "40");
        EnterText("description", "Bring a ruler.");
        foreach (var toggleName in new[] { "ExamOpenStart", "ExamOpenEnd" })
            SwitchOn(toggleName);
        ClickButton("Save");
        ClickButton("ExamSwitchOn");
        SignInAndOpen("salma", AccountType.Pupil, Screens.ExamsOfPupil, isArabic: false);
        // The exam was saved without a name of its own, so it has the one that the program gives
        // to new exams.
        ClickButton("Exam 15", "note");
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == "Bring a ruler.");
    }

    /// <summary>
    /// The pupil begins before the teacher extends the exam, so the longer time has to reach an
    /// attempt that is already running.
    /// </summary>
    [AvaloniaFact]
    public void A_teacher_can_give_ten_more_minutes_during_an_exam()
    {
        SignInAndOpen("salma", AccountType.Pupil, Screens.ExamsOfPupil, isArabic: false);
        ClickButton("Mid-term test");
        ClickButton("ExamStart");
        var attemptBefore = (ExamAttempt)Main.exercise.Progress;
        // A range is used because the clock runs on during the test: a few seconds of the 40
        // minutes have already passed.
        Assert.InRange(attemptBefore.RemainingTime.TotalMinutes, 35, 40);
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        OpenMenuOfExam("Mid-term test", "Grade 4");
        ClickButton("ExamExtend", "more-time");
        for (int press = 0; press < 2; press++)
            window.Press(PhysicalKey.Enter); // the first Enter moves the focus from the minutes to the date, the second opens the calendar
        ClickButton("Close");
        // Nothing was typed in the form, so the ten minutes are those that it proposes by itself.
        ClickButton("Save");
        SignInAndOpen("salma", AccountType.Pupil, Screens.ExamsOfPupil, isArabic: false);
        ClickButton("Mid-term test");
        // The pupil goes on with the same attempt instead of starting a new one, which would begin
        // with the full time.
        ClickButton("ExamGoOn");
        var attempt = (ExamAttempt)Main.exercise.Progress;
        Assert.InRange(attempt.RemainingTime.TotalMinutes, 45, 50);
        // rounded, because the server's times have whole seconds
        Assert.Equal(10, Math.Round((attempt.ClosingTime - attemptBefore.ClosingTime)!.Value.TotalMinutes));
    }

    [AvaloniaFact]
    public void An_exam_that_is_over_can_only_be_extended_to_a_future_time()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        EnterText("search", "First monthly test");
        WaitUntilIdle();
        OpenMenuOfExam("First monthly test", "Grade 4");
        ClickButton("ExamExtend");
        // An end that lies only a minute back by the server's clock must be refused, even though
        // it is later than the exam's old end.
        stage.Root.FindAll<DateTimeField>(shownOnly: true).Last().Value = ServerClock.Now.AddMinutes(-1);
        ClickButton("Save");
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Get("alreadyEnd"));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_copy_of_an_exam_that_is_over_gets_future_dates(bool isArabic)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        var list = FindList<Exams.Item>();
        // Looks for an exam of the teacher's own that is over and has a fixed end, because only
        // then does its copy begin with dates that have passed.
        var originalExam = list.Items.First(item => item.Exam is { State: ExamState.Over, HasOpenEnd: false, IsOwn: true });
        EnterText("search", originalExam.Name);
        WaitUntilIdle();
        OpenMenuOfExam(originalExam.Name, BadgeInfoMgr.GradeName(originalExam.Exam.Grade));
        ClickButton("ExamCopy");
        // Searches the list at each call, as saving and switching on change what it holds. Single
        // also makes sure that there is just one copy.
        Exams.Item FindCopy() => list.Items.Single(item => item.Name == originalExam.Name + Terms.Get("ExamCopyEnd"));
        // The empty grade fits any grade; the ending added to the name is enough to find the copy.
        OpenMenuOfExam(FindCopy().Name, "");
        // The copy still has the old dates, so it isn't handed out yet, and the teacher goes on to
        // edit it instead. The form then proposes new days, as no date is entered before saving.
        ClickButton("ExamSwitchOn", "copy-is-over");
        ClickButton("Edit");
        ScrollForm(0);
        CheckScreen("copy-with-new-days");
        ClickButton("Save", "copy-is-saved");
        // A new start alone isn't enough: the end must have moved with it and still come after it.
        Assert.True(FindCopy().Exam.EndTime > FindCopy().Exam.StartTime && FindCopy().Exam.StartTime > ServerClock.Now);
        ClickButton("ExamSwitchOn");
        Assert.Equal(ExamState.Ahead, FindCopy().Exam.State);
    }

    /// <summary>One exam begins as soon as it is handed out, the others begin on their own dates.</summary>
    [AvaloniaFact]
    public void Exams_that_are_handed_out_together_begin_at_their_own_times()
    {
        // Opens the start of the draft with the lowest id only, so the drafts differ when they are
        // handed out together.
        school.ExecuteSql($"UPDATE exams SET open_start = 1 WHERE id = (SELECT min(id) FROM exams WHERE status = {(int)ExamStatus.Draft})");
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        var examList = FindList<Exams.Item>();
        // The ids are stored before the exams are handed out, because afterwards none of these
        // exams can be found by the state Draft any more.
        string[] draftIds = [.. examList.Items.Where(item => item.Exam.State == ExamState.Draft).Select(item => item.Exam.Id)];
        examList.PickedItems = [.. examList.Items.Where(item => draftIds.Contains(item.Exam.Id))];
        ClickButton("ExamSwitchOn");
        // The states are sorted, so it doesn't matter which row holds the exam that has begun.
        // With three drafts, one running exam and two that lie ahead are expected.
        Assert.Equal(
            [ExamState.Running, .. draftIds.Skip(1).Select(_ => ExamState.Ahead)],
            examList.Items.Where(item => draftIds.Contains(item.Exam.Id)).Select(item => item.Exam.State).Order()
        );
    }

    /// <summary>The exam gets the focus back after several panels have closed one after the other, and the server has replied.</summary>
    [AvaloniaFact]
    public void After_an_exam_was_ended_by_keyboard_it_has_the_focus_again()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        EnterText("search", "Mid-term");
        WaitUntilIdle();
        EndExamByKeyboard(FindList<Exams.Item>().ShownItems[0]);
        // The last Enter has opened a menu that offers to extend the exam, so the focus is on the
        // exam that was just ended.
        Assert.NotNull(stage.Find("ExamExtend"));
    }

    [AvaloniaFact]
    public void If_an_ended_exam_leaves_the_list_the_exam_before_it_gets_the_focus()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        var list = FindList<Exams.Item>();
        EnterText("search", "Mid-term");
        stage.Find<Dropdown>("filter1")!.SelectedIndex = 1; // shows only active exams
        WaitUntilIdle();
        var countBefore = list.ShownItems.Count;
        // The last row is taken, so after it has left the list, only the row before it can get the
        // focus.
        EndExamByKeyboard(list.ShownItems[^1]);
        Assert.Equal(countBefore - 1, list.ShownItems.Count);
        // The menu that was opened offers to end an exam, so it belongs to one that is still
        // active.
        Assert.NotNull(stage.Find("ExamEndNow"));
    }

    /// <summary>
    /// Ends an exam by keyboard. A last Enter opens the menu of the exam that has the focus afterwards, so that tests can recognise it.
    /// </summary>
    void EndExamByKeyboard(Exams.Item exam)
    {
        // The three targets appear one after the other: the menu in the row, the entry in the menu
        // and the button that confirms. Each is therefore searched only when the step before it
        // has finished.
        FocusAndPressEnter(stage.Find<VirtualList<Exams.Item>>()!.Rows.Single(row => row.Item == exam).Object.Find("menu")!);
        FocusAndPressEnter(stage.Find("ExamEndNow")!);
        FocusAndPressEnter(stage.Find("ExamStatus_End")!);
        // If a panel were still open, the next Enter would go to it and not to the exam list.
        Assert.Null(stage.Find("Popup"));
        window.Press(PhysicalKey.Enter);
        WaitUntilIdle();

        void FocusAndPressEnter(SceneObject target)
        {
            target.RequestFocus();
            // The focus must have arrived before Enter is pressed, or the key would go to the
            // object that had it before.
            window.RunFrames();
            window.Press(PhysicalKey.Enter);
            WaitUntilIdle();
        }
    }

    [AvaloniaFact]
    public void Trying_out_an_unchanged_exam_leaves_nothing_to_save()
    {
        // Returns whether the program sees unsaved changes and asks about them. The action for
        // going on is empty, so the test stays on the same screen.
        bool AsksToSave() => Widgets.AskAboutUnsavedChanges(stage, () => { });
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        OpenMenuOfExam("Final test", "Grade 4");
        ClickButton("Edit");
        ClickButton("try");
        Assert.Equal((Screens.Exercise, false), (stage.SceneName, AsksToSave()));
        // Goes back from the trial to the form; the way there and back must not count as a change
        // either.
        ClickButton("ExamNotNow");
        Assert.Equal((Screens.Exams, false), (stage.SceneName, AsksToSave()));
        EnterText("name", "Last test");
        ClickButton("try");
        // The opposite case: the new name isn't saved, so the trial must not hide it.
        Assert.Equal((Screens.Exercise, true), (stage.SceneName, AsksToSave()));
    }

    [AvaloniaFact]
    public void A_stored_exam_opens_without_unsaved_changes_and_can_be_saved()
    {
        // according to its settings, the exam has no questions of the two easier levels, and these give no marks
        school.ExecuteSql(
            """
            UPDATE exams SET settings = '40,50,2,1,2,1,1,0,0,0,0,50,50,0,0,2,3,0,1,0,0,0,0,1,5,2,0,1,10', picked_pupils = 1 WHERE english_name = 'Final test';
            INSERT INTO exam_pupils SELECT e.id, a.id FROM exams e JOIN accounts a ON a.username = 'salma' WHERE e.english_name = 'Final test';
            UPDATE exam_questions SET drawn_values = '', number = (SELECT max(number) FROM questions WHERE difficulty = 4);
            """
        );
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        OpenMenuOfExam("Final test", "Grade 4");
        ClickButton("Edit");
        // Opening the form must not adapt the stored exam to its settings without being asked, as
        // this would count as a change.
        Assert.False(Widgets.AskAboutUnsavedChanges(stage, () => { }));
        EnterText("name", "Last test");
        ClickButton("Save");
        Assert.Null(stage.Find<FullScreenForm>());
    }

    [AvaloniaTheory]
    [InlineData("nobody")]
    [InlineData("a class")]
    [InlineData("a picked pupil")]
    public void Teachers_who_edit_an_exam_read_that_pupils_they_have_lost_are_left_out(string lost)
    {
        // Begins with the name of the table, so it can follow both DELETE FROM and SELECT ...
        // FROM. It already contains WHERE, so a further condition is added with AND.
        const string ownClasses = "staff_classes WHERE account_id = (SELECT id FROM accounts WHERE username = 'huda')";
        // In the case "nobody", the data stay as they are, which shows that the message doesn't
        // appear without a reason.
        if (lost == "a class")
            school.ExecuteSql($"DELETE FROM {ownClasses} AND class_id = (SELECT max(id) FROM classes WHERE grade = 4)");
        else if (lost == "a picked pupil")
            school.ExecuteSql(
                $"""
                UPDATE exams SET picked_pupils = 1 WHERE english_name = 'Final test' AND grade = 4;
                INSERT INTO exam_pupils (exam_id, pupil_id)
                    SELECT id, (SELECT min(id) FROM pupils WHERE class_id NOT IN (SELECT class_id FROM {ownClasses})) FROM exams WHERE picked_pupils;
                """
            );
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        OpenMenuOfExam("Final test", "Grade 4");
        ClickButton("Edit");
        // The message must appear in both cases of lost pupils and be absent in the third.
        Assert.Equal(
            lost != "nobody",
            stage.Root.FindAll<Text>(shownOnly: true).Any(text => text.Value == TextLocaliser.Translate("ExamOthersLeftOut"))
        );
    }

    [AvaloniaFact]
    public void An_exam_that_is_tried_out_shows_the_marks_that_pupils_get()
    {
        school.ExecuteSql(
            // a quarter of the questions comes from each of the four levels, whose questions give 1, 2, 3 and 4 marks
            "UPDATE exams SET settings = '40,50,2,1,2,1,1,0,0,25,25,25,25,1,2,3,4,0,0,0,0,0,0,1,5,2,0,1,10' WHERE english_name = 'Final test'"
        );
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        OpenMenuOfExam("Final test", "Grade 4");
        ClickButton("Edit");
        ClickButton("try");
        ClickButton("ExamStart");
        // The exercise gets its attempt some time after the button was pressed, so the cast below
        // has to wait for it.
        window.WaitUntil(() => Main.exercise.Progress is ExamAttempt);
        // A quarter of ten questions would be 2.5 per level, so two levels get three questions and
        // two get two. The marks are sorted, because the order of the questions doesn't matter
        // here.
        Assert.Equal([1, 1, 1, 2, 2, 2, 3, 3, 4, 4], ((ExamAttempt)Main.exercise.Progress).Slots.Select(slot => slot.Mark).Order());
    }

    /// <summary>The program doesn't know the difficulty of the questions in a stored exam; only the server does.</summary>
    [AvaloniaFact]
    public void A_stored_exam_without_easy_questions_can_be_renamed()
    {
        school.ExecuteSql(
            // all questions are of the second level, and only these give a mark
            "UPDATE exams SET settings = '40,50,2,1,2,1,1,0,0,0,100,0,0,0,1,0,0,0,1,0,0,0,0,1,5,2,0,1,10' WHERE english_name = 'Final test'"
        );
        // Gives each stored question a number of the second level from the lessons of its own
        // exam, so the questions fit the settings made above.
        school.ExecuteSql(
            """
            UPDATE exam_questions SET number = (SELECT number FROM questions WHERE difficulty = 2 AND lesson_id IN
                (SELECT lesson_id FROM exam_lessons WHERE exam_id = exam_questions.exam_id))
            """
        );
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        OpenMenuOfExam("Final test", "Grade 5");
        ClickButton("Edit");
        EnterText("name", "Last test");
        ClickButton("Save");
        Assert.Contains(FindList<Exams.Item>().Items, item => item.Name == "Last test");
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_exam_that_pupils_have_taken_can_be_viewed_but_its_questions_cannot_be_changed(bool isArabic)
    {
        school.ExecuteSql(
            // the fifth setting, 3, hides the results until the teacher announces them
            "UPDATE exams SET settings = '40,50,1,1,3,1,1,0,0,25,25,25,25,1,1,1,1,0,1,0,0,0,0,1,5,2,0,1,10' WHERE english_name = 'Short quiz'"
        );
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        var (examName, gradeName) = isArabic ? ("اختبار قصير", "الرابع") : ("Short quiz", "Grade 4");
        // Joins each row to one text and sorts the rows, so the comparison tells whether their
        // contents changed, not their order.
        List<string> ReadSortedTable() => [.. FindList<Exams.Item>().ToTable().Select(row => string.Join(' ', row)).Order()];
        var tableBefore = ReadSortedTable();
        OpenMenuOfExam(examName, gradeName);
        ClickButton("ExamTakeBack");
        ClickButton("ExamStatus_NotActive", "stopped");
        // Pressing both buttons must leave the list as it was, since pupils have already taken
        // this exam.
        Assert.Equal(tableBefore, ReadSortedTable());
        OpenMenuOfExam(examName, gradeName);
        ClickButton("Edit", "taken");
        // The name may still be changed, but not the minutes or the number of questions, on which
        // the pupils' attempts are based.
        Assert.Equal(
            [("name", true), ("time", false), ("count", false)],
            new[] { "name", "time", "count" }.Select(fieldName => (fieldName, FindField(fieldName).Interactable))
        );
        // The three pages don't close by the same button, so each name is paired with its own.
        foreach (var (pickerButton, closeButton) in new[] { ("lessons", "Close"), ("choose", "PickerDone"), ("classes", "Close") })
        {
            ClickButton(pickerButton, "taken-" + pickerButton);
            Assert.DoesNotContain(stage.Root.FindAll<Button>(shownOnly: true), button => button.Name is "sectionMenu" or "ExamSuggest");
            if (pickerButton == "choose")
                Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value.Contains(isArabic ? "فقرة 1" : "Part 1"));
            ClickButton(closeButton);
        }
        ScrollForm(0);
        ClickButton("ExamMarksPage", "taken-marks");
        Assert.False(FindField("PassingGrade").Interactable);
        // Unlike the passing grade, the time at which results are shown can still be changed.
        // Index 0 shows them at once.
        stage.Root.FindAll<Dropdown>(shownOnly: true).Last(dropdown => dropdown.Name == "WhenToDisplayResults").SelectedIndex = 0;
        ClickButton("PickerDone");
        ClickButton("Save");
        Assert.Null(stage.Find<FullScreenForm>());
        OpenMenuOfExam(examName, gradeName);
        Assert.Null(stage.Find("ShowExamResults")); // pupils see these results at once, so there is nothing to announce
    }

    [AvaloniaFact]
    public void An_exam_names_the_pupils_picked_for_it_even_after_they_changed_to_another_grade()
    {
        // The pupil is picked for the exam first and moves to grade 5 afterwards. The setting
        // time_of_change is there only while the pupil's row is updated.
        school.ExecuteSql(
            $"""
            UPDATE exams SET picked_pupils = 1 WHERE english_name = 'Short quiz';
            INSERT INTO exam_pupils SELECT e.id, a.id FROM exams e JOIN accounts a ON a.username = 'salma' WHERE e.english_name = 'Short quiz';
            INSERT INTO settings (name, value) VALUES ('time_of_change', '{Times.Format(DateTime.Now)}');
            UPDATE pupils SET grade = 5, class_id = (SELECT min(id) FROM classes WHERE grade = 5) WHERE id = (SELECT id FROM accounts WHERE username = 'salma');
            DELETE FROM settings WHERE name = 'time_of_change'
            """
        );
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        OpenMenuOfExam("Short quiz", "Grade 4");
        ClickButton("ExamView", "picked-before");
        // The pupil is no longer in the exam's grade, so the name is missing if the field looks
        // only among the pupils of grade 4.
        Assert.Contains(stage.Root.FindAll<PickField<SchoolPupil>>(shownOnly: true).Single().PickedItems, pupil =>
            pupil.Name.StartsWith("Salma", StringComparison.Ordinal)
        );
        Assert.DoesNotContain(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Get("PickAll"));
    }

    [AvaloniaFact]
    public void The_form_keeps_the_minutes_before_the_end_at_which_pupils_are_warned()
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        OpenMenuOfExam("Final test", "Grade 4");
        ClickButton("Edit");
        ClickButton("ExamMarksPage");
        EnterText("EndAlertDuration", "25");
        ClickButton("PickerDone");
        // Opens the page again, so the value comes from what the form has kept and not from the
        // old field.
        ClickButton("ExamMarksPage");
        Assert.Equal("25", FindField("EndAlertDuration").Value);
    }

    /// <summary>In the report, the teacher sees who still has to hand in.</summary>
    [AvaloniaFact]
    public void An_exam_that_is_stopped_before_anybody_hands_in_has_a_report()
    {
        // Marks the exam as started and stops it at this moment, in local time, without adding
        // anything that a pupil has handed in.
        school.ExecuteSql(
            "UPDATE exams SET started = 1, status = 2, stopped = datetime('now', 'localtime') WHERE english_name = 'Mid-term test'"
        );
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        OpenMenuOfExam("Mid-term test", "Grade 4");
        Assert.NotNull(stage.Find("ExamReport"));
    }

    /// <summary>A teacher stops an exam in the morning and lets it go on in the afternoon.</summary>
    [AvaloniaFact]
    public void The_start_of_a_taken_exam_cannot_be_moved_after_its_end()
    {
        // The day is read once, so start, end and the new start belong to the same day even if
        // midnight passes during the test.
        var today = DateTime.Now.Date;
        school.ExecuteSql(
            $"UPDATE exams SET started = 1, status = 2, starts = '{Times.Format(today.AddHours(8))}', ends = '{Times.Format(today.AddHours(14))}', open_end = 0 WHERE english_name = 'Mid-term test'"
        );
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        OpenMenuOfExam("Mid-term test", "Grade 4");
        ClickButton("Edit");
        // The exam runs from 8 to 14 o'clock, so a start at 15 o'clock comes an hour after its end
        // and must be refused with a message.
        stage.Root.FindAll<DateTimeField>().First().Value = today.AddHours(15);
        ClickButton("Save");
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Get("longerTime"));
    }
}
