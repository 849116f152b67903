/*
 * Drives the exam editor as users do, through a headless window, and then checks the draft, the
 * screens or the exam that a pupil runs. Nearly every test signs in with Open as a teacher, adds
 * an exam or opens the menu of a stored one, and acts by Click, Write and real key presses.
 * Choices that would be slow to click are set directly on the controls. ExamDraft.Opened gives the
 * exam being edited, and Main.exercise.Run the one being taken. Several tests first change the
 * school's database with SQL, which has to happen before Open so that the screen loads the changed
 * rows.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;

namespace Vantoq.Program.Tests;

/// <summary>Exams as their teachers build and change them, on the program's own screens and the real server.</summary>
public sealed class ExamEditorTests() : SchoolScreens("editor")
{
    static TheMain Main => TheMain.theMainObj;

    /// <summary>
    /// Opens the menu of the exam with this name in this grade. Both are needed because names
    /// repeat: "Final test" exists in Grade 4 and in Grade 5. An empty grade matches every row,
    /// since each text contains the empty string, so then the name alone has to be unique.
    /// </summary>
    void OpenMenu(string exam, string grade)
    {
        // The row has to be on the screen first, because the search below looks only at buttons
        // that are shown.
        Reveal<Exams.Item>(item => item.Name == exam && BadgeInfoMgr.GradeName(item.Exam.Grade).Contains(grade));
        ClickOn(
            stage
                .Root.All<Button>(shownOnly: true)
                .First(row => row.Name == exam && row.All<Text>(shownOnly: true).Any(text => text.Value.Contains(grade)))
                .All<Button>()
                .First(button => button.Name == "menu")
        );
        Settle();
    }

    /// <summary>
    /// Opens the menu of the question at this place, counted from 0 among the question menus shown.
    /// The list of exams has buttons with the same name, so those inside its Listing are left out.
    /// An earlier move of a question changes which one a place means.
    /// </summary>
    void MenuOfQuestion(int place)
    {
        window.Click(
            stage
                .Root.All<SpecialButton>(shownOnly: true)
                .Where(button => button.Name == "menu" && button.Closest<Listing<Exams.Item>>() == null)
                .ElementAt(place)
        );
        Settle();
    }

    void Scroll(double place)
    {
        stage.Root.All<ScrollView>(shownOnly: true).Last(list => list.Name == "Entries").VerticalPosition = place;
        Settle();
    }

    /// <summary>
    /// Sets the last shown toggle of this name to on instead of clicking it, so one that is on
    /// already stays on.
    /// </summary>
    void Tick(string name)
    {
        stage.Root.All<Toggle>(shownOnly: true).Last(tick => tick.Name == name).On = true;
        Settle();
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_get_what_their_teacher_has_seen(bool arabic)
    {
        // Comes before anything is drawn, so that the draws of this test start from a known seed.
        Chance.Seed(5);
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        stage.Find<Dropdown>("filter0")!.Index = 1; // shows only the exams of colleagues, without the new one
        Settle();
        Click("Add");
        Click("lessons");
        stage.Root.All<LessonPicker>().Last().Picked = ["211"]; // most questions of this lesson are answered by choosing
        Click("PickerDone");
        Click("ExamSameQuestions");
        Tick("ExamSameValues");
        Look("same-for-all");
        Write("count", "4");
        Scroll(0);
        // With an open start the exam runs as soon as it is handed out, so the pupils below can
        // begin at once.
        foreach (var tick in new[] { "ExamOpenStart", "ExamOpenEnd" })
            Tick(tick);
        Look("open-times");
        Click("ExamDrawPage");
        // Without this tick, the comparison of both pupils' choices at the end would have no
        // ground.
        Tick("ExamSameChoices");
        Look("order");
        Click("PickerDone");

        // one question moves to a part of its own, another one moves to the top and gets a higher mark
        Scroll(1);
        stage.Find("choose")!.TakeFocus();
        window.Settle();
        window.Press(PhysicalKey.Enter);
        Settle();
        Click("ExamSuggest");
        Click("Addsection");
        Click("PickerDone");
        stage.Root.All<Dropdown>(shownOnly: true).Last(choice => choice.Name == "section").Index = 0;
        Settle();
        Click("ExamMarkEach");
        window.Type("9"); // the field of the first question has the focus
        // The mark reaches the draft with the key press itself, before Tab or Enter leaves the
        // field.
        Assert.Equal(9, ExamDraft.Opened!.Content.Sections[0].Picks[0].Mark);
        window.Press(PhysicalKey.Backspace);
        window.Type("1.5"); // this must not become 15
        Assert.Equal(1, ExamDraft.Opened!.Content.Sections[0].Picks[0].Mark);
        window.Press(PhysicalKey.Tab);
        Settle();
        Look("half-a-mark");
        // Relies on a toast being up after the half mark; without one, Find has nothing to click.
        window.Click(stage.Find<SpecialButton>(nameof(Toast))!);
        MenuOfQuestion(0);
        Look("question-menu");
        Click(Terms.Filled("ExamMoveTo", Terms.Filled("SectionDefaultName", "2")));
        MenuOfQuestion(2);
        Click("ExamMoveUp");
        // Y grows upwards on this screen, so the field with the greatest Y is the topmost one.
        window.Click(
            stage.Root.All<InputField>(shownOnly: true).Where(field => field.Name == "ExamMark").MaxBy(field => field.ToScreen((0, 0)).Y)!
        );
        Settle();
        window.Type("4");
        window.Press(PhysicalKey.Enter); // leads to the next question, whose mark is selected, too
        window.Pass(.2);
        window.Type("2");
        for (int i = 0; i < 3; i++)
            window.Press(PhysicalKey.Tab); // over the menu and the next row to its mark
        window.Type("3");
        Look("questions");
        // Copied into a list now, because this is what the pupils' questions are compared with
        // after the editor has closed. The marks typed are 4, 2 and 3, and the fourth question has
        // 1, which makes the total of 10.
        var seen = ExamDraft.Opened!.Content.Sections.SelectMany(section => section.Picks).ToList();
        Assert.Equal((4, 2, 10), (seen.Count, ExamDraft.Opened.Content.Sections.Count, ExamDraft.Opened.TotalMark));
        Click("PickerDone");
        // Enter goes to whatever has the focus. It reopens the questions only if closing them gave
        // the focus back to their button, and the next PickerDone closes them again.
        window.Press(PhysicalKey.Enter); // the button that opened the questions has the focus again
        Settle();
        Click("PickerDone");
        Click("Save");
        Click("ExamSwitchOn");

        // This test never writes a name, so the pupils find the exam under its default one, filled
        // with 15 in the language of the run.
        var name = Terms.Filled("ExamName_New", "15");
        // Each pupil signs in, takes the whole exam and is compared with what the teacher saw: the
        // same numbers, values and marks in the same order. The final ToList makes both runs
        // happen here, one after the other.
        var offered = new[] { "salma", "omar" }
            .Select(pupil =>
            {
                Open(pupil, AccountType.Pupil, Screens.ExamsOfPupil, arabic);
                Click(name);
                Click("ExamStart");
                var run = (ExamRun)Main.exercise.Run;
                Assert.Equal(
                    seen.Select(pick => (pick.Number, pick.Values, pick.Mark)),
                    run.Slots.Select(slot => (slot.Kept.Result.Number, slot.Kept.Result.Values, slot.Mark))
                );
                // Choices moves the exam on by one question, so it has to be called exactly once
                // for each slot. The slots themselves are not read, they only count the calls, and
                // ToList makes the calls before the next pupil signs in.
                return run.Slots.Select(_ => Choices()).ToList();
            })
            .ToList();
        Assert.Equal(offered[0], offered[1]); // both pupils get the same choices

        // Reads the choices first and goes on afterwards; the other way round, the first question
        // would be missed. The wait lets the next question appear before it is read.
        string Choices()
        {
            var choices = string.Join(" | ", Main.buttonsGUI!.All<AnswerButton>(shownOnly: true).Select(button => button.Choice));
            Main.exercise.GoOn();
            window.Pass(.3);
            return choices;
        }
    }

    /// <summary>Ordinary exams ask only lessons of their own grade. Homework needs lessons that build on earlier ones.</summary>
    [AvaloniaTheory]
    [InlineData(ExamType.Diagnostic, ExamType.HomeWork, "211,248")]
    [InlineData(ExamType.HomeWork, ExamType.Diagnostic, "210,211,247,248")]
    [InlineData(ExamType.Diagnostic, ExamType.Normal, "210,211")]
    public void Another_kind_of_exam_keeps_the_lessons_that_it_can_ask(ExamType before, ExamType after, string kept)
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        Click("Add");
        void Choose(ExamType type)
        {
            // The entries of the dropdown follow the enum, whose values here are one higher than
            // the index.
            stage.Root.All<Dropdown>(shownOnly: true).Last(choice => choice.Name == "type").Index = (int)type - 1;
            Settle();
        }
        Choose(before);
        Click("lessons");
        // Picked out of order on purpose of the check: the lessons come back in ascending order,
        // as "210,211,247,248". Homework keeps 211 and 248 of these four, an ordinary exam 210 and
        // 211. The case from homework to a diagnostic exam ends with all four, so lessons set
        // while homework is chosen survive the change.
        stage.Root.All<LessonPicker>().Last().Picked = ["247", "248", "210", "211"];
        Click("PickerDone");
        Choose(after);
        Assert.Equal(kept, ((IEntry)stage.Root.All<Button>().Last(button => button.Name == "lessons")).State);
    }

    [AvaloniaFact]
    public void An_exam_that_gets_another_grade_is_for_the_classes_of_that_one()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        Click("Add");
        var grade = stage.Root.All<Dropdown>(shownOnly: true).Single(choice => choice.Name == "grade");
        // Picks whichever grade is not chosen now: 1 if it was 0, otherwise 0. Setting the same
        // index again would test no change.
        grade.Index = grade.Index == 0 ? 1 : 0;
        Settle();
        Click("classes");
        var classes = stage.Root.All<Listing<SchoolClass>>(shownOnly: true).Last();
        // Distinct leaves one name only if every class listed is of the new grade. An empty list
        // fails too, as it gives no name at all.
        Assert.Equal([grade.Options[grade.Index]], classes.Items.Select(one => BadgeInfoMgr.GradeName(one.Grade)).Distinct());
        // All classes of the new grade are picked from the start, without a click on any of them.
        Assert.Equal(classes.Items, classes.Picked);
    }

    [AvaloniaFact]
    public void Ticked_questions_keep_their_numbers()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        Click("Add");
        Click("lessons");
        stage.Root.All<LessonPicker>().Last().Picked = ["211"];
        Click("PickerDone");
        Click("ExamSameQuestions");
        Click("choose");
        // Adds this many choices to those picked already and returns everything picked, as sorted
        // text of number and values. It reads the picks before PickerDone closes the list. Sorting
        // makes the comparison independent of the order in which the exam holds them.
        IReadOnlyList<string> Tick(int count)
        {
            Click("ExamPickQuestions");
            var list = stage.Root.All<Listing<ExamChoice>>(shownOnly: true).Last();
            list.Picked = [.. list.Picked, .. list.Items.Except(list.Picked).Take(count)];
            var seen = list.Picked;
            Click("PickerDone");
            return [.. seen.Select(choice => $"{choice.Number}: {choice.Values.Value}").Order()];
        }
        IEnumerable<string> Taken() => ExamDraft.Opened!.Content.Sections[0].Picks.Select(pick => $"{pick.Number}: {pick.Values}").Order();
        // The arguments run from left to right, and Tick has to come first, because Taken reads
        // what Tick has put into the draft. The second round adds two to the three, so it also
        // checks that the first three kept their values.
        Assert.Equal(Tick(3), Taken());
        Assert.Equal(Tick(2), Taken());

        Click("ExamPickQuestions");
        // ToList freezes what the draft holds now; the plain query would be read only later, when
        // it may hold the new values.
        var (list, before) = (stage.Root.All<Listing<ExamChoice>>(shownOnly: true).Last(), Taken().ToList());
        var looked = list.Picked[0];
        // Rows are found by their line of text, so the button belongs to the same choice whose
        // values are read below.
        window.Click(
            stage
                .Root.All<Button>(shownOnly: true)
                .First(button => button.Name == "look" && button.Closest<ListRow<ExamChoice>>()!.Name == looked.Line)
        );
        Settle();
        // A draw may give values that are taken already, so it is repeated until they differ from
        // all in the draft. The loop reads the same choice each time and ends because its Values
        // change in place, which needs a question with more than one set of values.
        while (before.Contains($"{looked.Number}: {looked.Values.Value}"))
            Click("ExamDrawAnew");
        Click("Close");
        Click("PickerDone");
        Assert.Contains($"{looked.Number}: {looked.Values.Value}", Taken());
    }

    [AvaloniaFact]
    public void Other_questions_leave_each_section_as_long_as_it_was()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        Click("Add");
        Click("lessons");
        stage.Root.All<LessonPicker>().Last().Picked = ["210", "211"];
        Click("PickerDone");
        Click("ExamSameQuestions");
        Click("ExamSuggested");
        Click("choose");
        Click("Addsection");
        Click("PickerDone");
        Click("ExamSuggest");
        Click("ExamSuggest");
        Click("PickerDone");
        Click("ExamDrawPage");
        // The four shares become 100, 0, 0 and 0, which still add up to 100.
        Write("DefLevelRatio1", "100");
        foreach (var place in new[] { 2, 3, 4 })
            Write($"DefLevelRatio{place}", "0");
        Click("PickerDone");
        // Draws all questions again by the new shares. The sections have 10 and 5 questions, and
        // these lengths must hold although the difficulty of the questions changes.
        Click("ExamSuggestAnew");
        Look("other-shares");
        Assert.Equal([10, 5], ExamDraft.Opened!.Content.Sections.Select(section => section.Picks.Count));
    }

    [AvaloniaFact]
    public void Each_variant_of_a_question_has_its_own_mark()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        Click("Add");
        Click("lessons");
        stage.Root.All<LessonPicker>().Last().Picked = ["210", "211", "212", "213", "214"];
        Click("PickerDone");
        Click("ExamSameQuestions");
        Click("choose");
        Click("ExamPickQuestions");
        var list = stage.Root.All<Listing<ExamChoice>>(shownOnly: true).Last();
        // Takes two variants of one question: same number, different values. A list without such a
        // pair makes First throw.
        list.Picked = [.. list.Items.GroupBy(choice => choice.Number).First(variants => variants.Count() > 1).Take(2)];
        Click("PickerDone");
        Click("ExamMarkEach");
        window.Type("7");
        Look("marks-of-variants");
        // Only the focused first variant gets the 7. If marks were kept by question number, both
        // would show 7.
        Assert.Equal([7, 1], ExamDraft.Opened!.Content.Sections[0].Picks.Select(pick => pick.Mark));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Questions_are_dragged_to_their_place_also_into_another_section(bool arabic)
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        Click("Add");
        Click("lessons");
        stage.Root.All<LessonPicker>().Last().Picked = ["210", "211", "212", "213"];
        Click("PickerDone");
        Click("ExamSameQuestions");
        Click("choose");
        Click("ExamSuggest");
        // Reads the question numbers from the draft anew at each call, one array for each section,
        // so it can be compared before and after a drag.
        int[][] Numbers() => [.. ExamDraft.Opened!.Content.Sections.Select(section => section.Picks.Select(pick => pick.Number).ToArray())];
        // The order as suggested. All expectations below are written by places in this array, so
        // they hold for any questions drawn.
        var first = Numbers()[0];
        // Drags the question at one place to another, counted from 0 at the top over everything
        // shown, across sections too. The grips are looked up again each time because every drop
        // moves the rows. Dragged up, a question lands before the target; dragged down, after it.
        void Drag(int from, int to)
        {
            var grips = stage
                .Root.All<Button>(shownOnly: true)
                .Where(button => button.Name == "grip")
                .OrderByDescending(grip => grip.ToScreen((0, 0)).Y)
                .ToList();
            window.Drag(grips[from], grips[to]);
            Settle();
        }
        Drag(3, 0);
        Assert.Equal([first[3], .. first[..3], .. first[4..]], Numbers()[0]);
        // Undoes the first drag: 3, 0, 1, 2 becomes 0, 1, 2, 3 again, so first is valid for the
        // next steps.
        Drag(0, 3);

        Click("Addsection");
        Click("PickerDone");
        var sections = stage.Root.All<Dropdown>(shownOnly: true).Last(choice => choice.Name == "section");
        // Takes the third question out of the first section eight times, which leaves places 0 and
        // 1 there and puts the others into the second in their old order. The section is chosen
        // again in each round so that place 2 counts within the first one.
        for (int i = 0; i < 8; i++)
        {
            sections.Index = 0;
            Settle();
            MenuOfQuestion(2);
            Click(Terms.Filled("ExamMoveTo", Terms.Filled("SectionDefaultName", "2")));
        }
        // Pupils now get the questions in differing order, which IsMixed confirms below; dragging
        // still has to work then.
        ExamDraft.Opened!.Settings = ExamDraft.Opened.Settings.With(ExamOption.UseSameOrderForQus, 0);
        sections.Index = 2; // the whole exam
        Settle();
        // Shown from the top are 0, 1 | 2, 3 and so on. Place 0 dropped on place 2 lands behind
        // question 2, in the second section, which leaves 1 | 2, 0, 3.
        Drag(0, 2);
        Assert.Equal(
            [
                [first[1]],
                [first[2], first[0], .. first[3..]],
            ],
            Numbers()
        );
        Assert.True(ExamDraft.Opened!.IsMixed);
        // Now 1 | 2, 0, 3 is shown, so place 3 is question 3. Dropped on place 0, it goes to the
        // head of the first section: 3, 1 | 2, 0, 4.
        Drag(3, 0);
        Assert.Equal(
            [
                [first[3], first[1]],
                [first[2], first[0], .. first[4..]],
            ],
            Numbers()
        );
        Look("dragged");

        // if all pupils get the same order, it is the author's
        ExamDraft.Opened!.Settings = ExamDraft.Opened.Settings.With(ExamOption.UseSameOrderForQus, 1).With(ExamOption.OrderBySimplicity, 1);
        // The list reads 3, 1 | 2, 0, 4, 5, 6, 7, so place 0 is question 3 and place 6 is question
        // 6. It lands right behind 6, although ordering by simplicity is switched on as well.
        Drag(0, 6);
        Assert.Equal([first[2], first[0], first[4], first[5], first[6], first[3], .. first[7..]], Numbers()[1]);
    }

    [AvaloniaFact]
    public void A_question_that_was_found_by_its_way_to_answer_keeps_it()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        Click("Add");
        Click("lessons");
        stage.Root.All<LessonPicker>().Last().Picked = ["210", "212", "213", "214"];
        Click("PickerDone");
        Click("ExamSameQuestions");
        Click("choose");
        Click("ExamPickQuestions");
        var list = stage.Root.All<Listing<ExamChoice>>(shownOnly: true).Last();
        var ways = stage.Root.All<Dropdown>(shownOnly: true).Last(filter => filter.Name == "filter3");
        // The question needs a second way to answer; with only one, the filter would make no
        // difference to it.
        var chosen = list.Items.First(choice => choice.Methods.Contains(5) && choice.Methods.Count > 1);
        ways.Index = ways.Options.IndexOf(Terms.Get("AnswerWrite"));
        // Picked while the filter shows only questions answered by writing, and this is what ties
        // the pick to method 5.
        list.Picked = [chosen];
        ways.Index = 0;
        // The second question is picked without a filter and has another number. It must get no
        // methods of its own, while the first keeps its "5" although the filter is gone and the
        // picks are set anew.
        list.Picked = [chosen, list.Items.First(choice => choice.Number != chosen.Number)];
        Click("PickerDone");
        Assert.Equal(
            [(chosen.Number, "5")],
            ExamDraft.Opened!.Content.Sections[0].Picks.Where(pick => pick.Methods != "").Select(pick => (pick.Number, pick.Methods))
        );
        Look("found-by-way");
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Questions_with_the_same_words_show_their_numbers_and_all_of_them_at_a_press(bool arabic)
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        Click("Add");
        Click("lessons");
        stage.Root.All<LessonPicker>().Last().Picked = ["214"];
        Click("PickerDone");
        Click("ExamSameQuestions");
        Click("choose");
        Click("ExamPickQuestions");
        Look("same-words");
        var list = stage.Root.All<Listing<ExamChoice>>(shownOnly: true).Last();
        Write("search", arabic ? "أكتب الأرقام المفقودة" : "Write the missing digits");
        window.Settle();
        Look("missing-digits");
        // Looks for a digit, a sign and a circle, such as "4 + ○". The class accepts a plus, a
        // true minus and a hyphen. The row must show the numbers of the question, as the words
        // alone are the same for many.
        Assert.Matches(@"\d [+−-] ○", list.Shown.First(choice => choice.Number == 3381).Line);
        Click("look", "looked-at");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("lesson_214"));
    }

    [AvaloniaFact]
    public void Pupils_read_their_teachers_note()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        Click("Add");
        Click("lessons");
        stage.Root.All<LessonPicker>().Last().Picked = ["210"];
        Click("PickerDone");
        Write("time", "");
        Click("try", "no-minutes");
        // Without minutes the exam cannot be tried out, so the screen has not changed.
        Assert.Equal(Screens.Exams, stage.SceneName);
        Click("ExamMarksPage");
        Click("PickerDone"); // this page can be closed, although the minutes are missing on another one
        Write("time", "40");
        Write("description", "Bring a ruler.");
        // The exam then begins when it is switched on, and the pupil need not wait for a day.
        foreach (var tick in new[] { "ExamOpenStart", "ExamOpenEnd" })
            Tick(tick);
        Click("Save");
        Click("ExamSwitchOn");
        Open("salma", AccountType.Pupil, Screens.ExamsOfPupil, arabic: false);
        Click("Exam 15", "note");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == "Bring a ruler.");
    }

    [AvaloniaFact]
    public void A_running_class_gets_ten_minutes_more()
    {
        Open("salma", AccountType.Pupil, Screens.ExamsOfPupil, arabic: false);
        Click("Mid-term test");
        Click("ExamStart");
        // Kept beyond the sign-outs that follow, because its closing time is compared with that of
        // the resumed run.
        var before = (ExamRun)Main.exercise.Run;
        Assert.InRange(before.Left.TotalMinutes, 35, 40);
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        OpenMenu("Mid-term test", "Grade 4");
        // Nothing is typed into the minutes, so the ten are what the form offers by itself.
        Click("ExamExtend", "more-time");
        for (int field = 0; field < 2; field++)
            window.Press(PhysicalKey.Enter); // goes on from the minutes to the date
        Click("Close");
        Click("Save");
        Open("salma", AccountType.Pupil, Screens.ExamsOfPupil, arabic: false);
        Click("Mid-term test");
        Click("ExamGoOn");
        var run = (ExamRun)Main.exercise.Run;
        Assert.InRange(run.Left.TotalMinutes, 45, 50);
        Assert.Equal(10, Math.Round((run.Closes - before.Closes)!.Value.TotalMinutes)); // rounded, because the server's times have whole seconds
    }

    [AvaloniaFact]
    public void An_exam_that_is_over_opens_again_until_a_time_to_come()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        Write("search", "First monthly test");
        Settle();
        OpenMenu("First monthly test", "Grade 4");
        Click("ExamExtend");
        // A minute ago by the server's clock, which decides what is over. Save has to refuse it
        // with a message.
        stage.Root.All<DateTimeField>(shownOnly: true).Last().Moment = ServerClock.Now.AddMinutes(-1);
        Click("Save");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("alreadyEnd"));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_copy_of_an_exam_that_is_over_gets_days_to_come(bool arabic)
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        var list = List<Exams.Item>();
        // Needs an exam of the teacher's own with a fixed end, as one with an open end has no last
        // day to replace.
        var over = list.Items.First(item => item.Exam is { State: ExamState.Over, OpenEnd: false, IsOwn: true });
        Write("search", over.Name);
        Settle();
        OpenMenu(over.Name, BadgeInfoMgr.GradeName(over.Exam.Grade));
        Click("ExamCopy");
        // Searches the list at each call, so it gives the copy's present state after a save or a
        // switch. Single also fails if copying made two.
        Exams.Item Copy() => list.Items.Single(item => item.Name == over.Name + Terms.Get("ExamCopyEnd"));
        OpenMenu(Copy().Name, "");
        // This does not hand the copy out yet, as its days are past; Edit is reached from here.
        Click("ExamSwitchOn", "copy-is-over");
        Click("Edit");
        Scroll(0);
        Look("copy-with-new-days");
        Click("Save", "copy-is-saved");
        // No date is entered between Edit and Save, so the form itself must have proposed days
        // that are still to come.
        Assert.True(Copy().Exam.Ends > Copy().Exam.Starts && Copy().Exam.Starts > ServerClock.Now);
        Click("ExamSwitchOn");
        Assert.Equal(ExamState.Ahead, Copy().Exam.State);
    }

    /// <summary>One exam begins as soon as it is handed out, the others on their day.</summary>
    [AvaloniaFact]
    public void Exams_that_are_handed_out_together_begin_each_in_its_time()
    {
        school.Change($"UPDATE exams SET open_start = 1 WHERE id = (SELECT min(id) FROM exams WHERE status = {(int)ExamStatus.Draft})");
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        var exams = List<Exams.Item>();
        // The ids are stored before the switch, because afterwards none of these exams is a draft
        // and the same filter would find nothing.
        string[] drafts = [.. exams.Items.Where(item => item.Exam.State == ExamState.Draft).Select(item => item.Exam.Id)];
        exams.Picked = [.. exams.Items.Where(item => drafts.Contains(item.Exam.Id))];
        Click("ExamSwitchOn");
        // Sorting by the enum's values puts the running exam first. One of the drafts has an open
        // start, so with n drafts there are n - 1 ahead.
        Assert.Equal(
            [ExamState.Running, .. drafts.Skip(1).Select(_ => ExamState.Ahead)],
            exams.Items.Where(item => drafts.Contains(item.Exam.Id)).Select(item => item.Exam.State).Order()
        );
    }

    /// <summary>The focus has to survive several panels that close one after the other, and a wait for the server.</summary>
    [AvaloniaFact]
    public void Keys_come_back_to_the_exam_that_was_ended()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        Write("search", "Mid-term");
        Settle();
        EndByKeys(List<Exams.Item>().Shown[0]);
        // An exam that has ended can be extended, so this entry shows that the last Enter opened
        // the menu of the same exam.
        Assert.NotNull(stage.Find("ExamExtend"));
    }

    [AvaloniaFact]
    public void Keys_go_to_the_exam_before_one_that_has_left_the_list()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        var list = List<Exams.Item>();
        Write("search", "Mid-term");
        stage.Find<Dropdown>("filter1")!.Index = 1; // shows only active exams
        Settle();
        var before = list.Shown.Count;
        // Takes the last row, so there is one before it for the focus to go to; at least two
        // active exams must match the search.
        EndByKeys(list.Shown[^1]);
        Assert.Equal(before - 1, list.Shown.Count);
        // Only an exam that still runs can be ended, so the menu now open belongs to a neighbour
        // and not to the one that has left.
        Assert.NotNull(stage.Find("ExamEndNow"));
    }

    /// <summary>Ends an exam by keyboard. The last Enter opens the menu of the exam that has the focus then.</summary>
    void EndByKeys(Exams.Item exam)
    {
        Enter(stage.Find<VirtualList<Exams.Item>>()!.Rows.Single(row => row.Item == exam).Object.Find("menu")!);
        Enter(stage.Find("ExamEndNow")!);
        Enter(stage.Find("ExamStatus_End")!);
        Assert.Null(stage.Find("Popup"));
        // Sent without setting the focus first, which is the point: it reaches only what has got
        // the focus back by itself.
        window.Press(PhysicalKey.Enter);
        Settle();

        void Enter(SceneObject at)
        {
            at.TakeFocus();
            window.Settle();
            window.Press(PhysicalKey.Enter);
            Settle();
        }
    }

    [AvaloniaFact]
    public void Whoever_only_tries_an_exam_out_has_nothing_to_save()
    {
        // Asks whether leaving now would lose changes. The callback does nothing, as only the
        // answer counts here.
        bool IsAsked() => Parts.HoldsUnsaved(stage, () => { });
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        OpenMenu("Final test", "Grade 4");
        Click("Edit");
        Click("try");
        Assert.Equal((Screens.Exercise, false), (stage.SceneName, IsAsked()));
        Click("ExamNotNow");
        Assert.Equal((Screens.Exams, false), (stage.SceneName, IsAsked()));
        // The form is still open after the trial, and only this change gives it something to save.
        Write("name", "Last test");
        Click("try");
        Assert.Equal((Screens.Exercise, true), (stage.SceneName, IsAsked()));
    }

    [AvaloniaFact]
    public void An_exam_opens_on_another_day_as_it_is_stored_and_can_be_saved()
    {
        // the exam has no easy questions, and they are worth no marks
        school.Change(
            """
            UPDATE exams SET settings = '40,50,2,1,2,1,1,0,0,0,0,50,50,0,0,2,3,0,1,0,0,0,0,1,5,2,0,1,10', picked_pupils = 1 WHERE english_name = 'Final test';
            INSERT INTO exam_pupils SELECT e.id, a.id FROM exams e JOIN accounts a ON a.username = 'salma' WHERE e.english_name = 'Final test';
            UPDATE exam_questions SET drawn_values = '', number = (SELECT max(number) FROM questions WHERE difficulty = 4);
            """
        );
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        OpenMenu("Final test", "Grade 4");
        Click("Edit");
        // Opening must not count as a change, even if the stored questions do not match the stored
        // settings.
        Assert.False(Parts.HoldsUnsaved(stage, () => { }));
        Write("name", "Last test");
        Click("Save");
        // The form closes only when the save went through, so its absence is the proof.
        Assert.Null(stage.Find<FormSheet>());
    }

    [AvaloniaFact]
    public void An_exam_that_is_tried_out_shows_the_marks_that_pupils_get()
    {
        school.Change(
            "UPDATE exams SET settings = '40,50,2,1,2,1,1,0,0,25,25,25,25,1,2,3,4,0,0,0,0,0,0,1,5,2,0,1,10' WHERE english_name = 'Final test'"
        );
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        OpenMenu("Final test", "Grade 4");
        Click("Edit");
        Click("try");
        Click("ExamStart");
        // The run appears only some time after the click, and the cast below needs it to be there.
        window.Until(() => Main.exercise.Run is ExamRun);
        // Ten questions: three with 1 mark, three with 2, two with 3 and two with 4, 23 in all.
        // Sorted, because the order of the questions does not matter here.
        Assert.Equal([1, 1, 1, 2, 2, 2, 3, 3, 4, 4], ((ExamRun)Main.exercise.Run).Slots.Select(slot => slot.Mark).Order());
    }

    /// <summary>For exams that are stored already, only the server knows the difficulty of the questions.</summary>
    [AvaloniaFact]
    public void An_exam_without_easy_questions_can_get_another_name()
    {
        school.Change(
            "UPDATE exams SET settings = '40,50,2,1,2,1,1,0,0,0,100,0,0,0,1,0,0,0,1,0,0,0,0,1,5,2,0,1,10' WHERE english_name = 'Final test'"
        );
        // Gives each exam a question of difficulty 2 from its own lessons, so it stays one that
        // the exam may ask.
        school.Change(
            """
            UPDATE exam_questions SET number = (SELECT number FROM questions WHERE difficulty = 2 AND lesson_id IN
                (SELECT lesson_id FROM exam_lessons WHERE exam_id = exam_questions.exam_id))
            """
        );
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        OpenMenu("Final test", "Grade 5");
        Click("Edit");
        Write("name", "Last test");
        Click("Save");
        Assert.Contains(List<Exams.Item>().Items, item => item.Name == "Last test");
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_pupils_have_taken_can_be_read_and_not_rewritten(bool arabic)
    {
        school.Change(
            "UPDATE exams SET settings = '40,50,1,1,3,1,1,0,0,25,25,25,25,1,1,1,1,0,1,0,0,0,0,1,5,2,0,1,10' WHERE english_name = 'Short quiz'"
        );
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        var (name, grade) = arabic ? ("اختبار قصير", "الرابع") : ("Short quiz", "Grade 4");
        // The whole table of exams as sorted lines, so that stopping the exam can be shown to
        // change none of its figures.
        List<string> Figures() => [.. List<Exams.Item>().Table().Select(row => string.Join(' ', row)).Order()];
        var before = Figures();
        OpenMenu(name, grade);
        Click("ExamTakeBack");
        Click("ExamStatus_NotActive", "stopped");
        Assert.Equal(before, Figures());
        OpenMenu(name, grade);
        Click("Edit", "taken");
        // Once pupils have taken the exam, its name can still be changed, but not what their
        // results rest on.
        Assert.Equal(
            [("name", true), ("time", false), ("count", false)],
            new[] { "name", "time", "count" }.Select(field => (field, Entry(field).Interactable))
        );
        // Lists that can only be read end with Close, while the questions keep PickerDone. In none
        // of them may a button for changing sections or drawing questions be left.
        foreach (var (list, way) in new[] { ("lessons", "Close"), ("choose", "PickerDone"), ("classes", "Close") })
        {
            Click(list, "taken-" + list);
            Assert.DoesNotContain(stage.Root.All<Button>(shownOnly: true), button => button.Name is "sectionMenu" or "ExamSuggest");
            if (list == "choose")
                Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value.Contains(arabic ? "فقرة 1" : "Part 1"));
            Click(way);
        }
        Scroll(0);
        Click("ExamMarksPage", "taken-marks");
        Assert.False(Entry("PassingGrade").Interactable);
        // When results are shown can still be chosen after the exam was taken, unlike the passing
        // grade above.
        stage.Root.All<Dropdown>(shownOnly: true).Last(choice => choice.Name == "WhenToDisplayResults").Index = 0;
        Click("PickerDone");
        Click("Save");
        Assert.Null(stage.Find<FormSheet>());
        OpenMenu(name, grade);
        Assert.Null(stage.Find("ShowExamResults")); // pupils see these results at once, so there is nothing to announce
    }

    [AvaloniaFact]
    public void An_exam_names_those_who_were_picked_for_it_when_they_are_in_another_grade_too()
    {
        // Salma is picked for an exam of Grade 4 and then moves to a class of Grade 5. The
        // time_of_change setting exists only while her row is updated, so the statements have to
        // stay in this order.
        school.Change(
            $"""
            UPDATE exams SET picked_pupils = 1 WHERE english_name = 'Short quiz';
            INSERT INTO exam_pupils SELECT e.id, a.id FROM exams e JOIN accounts a ON a.username = 'salma' WHERE e.english_name = 'Short quiz';
            INSERT INTO settings (name, value) VALUES ('time_of_change', '{Times.Text(DateTime.Now)}');
            UPDATE pupils SET grade = 5, class_id = (SELECT min(id) FROM classes WHERE grade = 5) WHERE id = (SELECT id FROM accounts WHERE username = 'salma');
            DELETE FROM settings WHERE name = 'time_of_change'
            """
        );
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        OpenMenu("Short quiz", "Grade 4");
        Click("ExamView", "picked-before");
        Assert.Contains(stage.Root.All<PickField<SchoolPupil>>(shownOnly: true).Single().Picked, pupil =>
            pupil.Name.StartsWith("Salma", StringComparison.Ordinal)
        );
        // The form must not claim that everybody is picked when it holds a chosen few.
        Assert.DoesNotContain(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("PickAll"));
    }

    [AvaloniaFact]
    public void A_warning_comes_as_early_as_its_teacher_wants_it()
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        OpenMenu("Final test", "Grade 4");
        Click("Edit");
        Click("ExamMarksPage");
        Write("EndAlertDuration", "25");
        Click("PickerDone");
        // Opened a second time before any save, so the value has to come from the draft and not
        // from the server.
        Click("ExamMarksPage");
        Assert.Equal("25", Entry("EndAlertDuration").Value);
    }

    /// <summary>The teacher needs the report to see who still has to hand in.</summary>
    [AvaloniaFact]
    public void An_exam_that_is_stopped_before_anybody_hands_in_has_a_report()
    {
        // Puts the exam directly into the stopped state, with the time of the stop in local time.
        school.Change(
            "UPDATE exams SET started = 1, status = 2, stopped = datetime('now', 'localtime') WHERE english_name = 'Mid-term test'"
        );
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        OpenMenu("Mid-term test", "Grade 4");
        Assert.NotNull(stage.Find("ExamReport"));
    }

    /// <summary>A teacher stops an exam in the morning and lets it go on in the afternoon.</summary>
    [AvaloniaFact]
    public void An_exam_that_was_taken_still_ends_after_it_starts()
    {
        var today = DateTime.Now.Date;
        // The end is fixed at 14:00 with open_end off, so there is an end for the new start to
        // collide with.
        school.Change(
            $"UPDATE exams SET started = 1, status = 2, starts = '{Times.Text(today.AddHours(8))}', ends = '{Times.Text(today.AddHours(14))}', open_end = 0 WHERE english_name = 'Mid-term test'"
        );
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        OpenMenu("Mid-term test", "Grade 4");
        Click("Edit");
        // The first date field is the start. Moved to 15:00, it lies an hour after the end, so
        // Save must answer with a message, even for an exam that was taken already.
        stage.Root.All<DateTimeField>().First().Moment = today.AddHours(15);
        Click("Save");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("longerTime"));
    }
}
