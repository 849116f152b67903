/*
 * Runs the exercise screen from the first question to the results, by clicks and keys on a
 * headless window with a test server behind it. The constructor prepares nine sums in English, and
 * each test adjusts the questions, the server's replies or the mode before they are needed.
 * StartExercise leaves a question ready to answer, while tests with OpenExercise wait for the
 * state they need. PressChoice and PressNext act as the pupil, and SentRequests shows what the
 * server received. The mode holds the progress, from which GivenAnswers reads.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

public sealed class ExerciseScreenTests : ExerciseTest
{
    /// <summary>A typed answer that can be corrected after it was marked.</summary>
    sealed class CorrectableAnswer : FatherOfTheAnswer
    {
        /// <summary>
        /// Shows the answer box and stores no answer. Clearing comes first, so that the field is
        /// left active at the end.
        /// </summary>
        public override void storeAnswer()
        {
            clearUiA();
            Screen.UpperAnswerField!.Active = true;
        }

        /// <summary>
        /// The caller gets the typed text through the parameter, whose old value isn't read. Only
        /// the exact text of the first right answer is accepted, without regard to spaces or a
        /// second right answer.
        /// </summary>
        public override bool checkResult(ref string studentAnswer)
        {
            studentAnswer = Screen.UpperAnswerField!.Value;
            return studentAnswer == Question.theCorrectAnswer;
        }
    }

    /// <summary>
    /// Its creation succeeds, and the exception comes only from prepareUI. So the tests reach the
    /// point where a question is already chosen but can't be drawn.
    /// </summary>
    sealed class FailingQuestion() : SimpleQuestion("", 0, 1, [], "1", "2", "3", "4", "", "")
    {
        /// <summary>
        /// Used to allow exactly this error in a test and to find it again in the note that is sent
        /// to the server.
        /// </summary>
        public const string ErrorMessage = "No picture today.";

        public override void prepareUI(SceneObject? textQuestion) => throw new InvalidOperationException(ErrorMessage);
    }

    /// <summary>
    /// The first choice is the right one. For 3 the choices are 4, 3, 13 and 14, and they differ
    /// for other numbers too, so just one button is right.
    /// </summary>
    static SimpleQuestion CreateSum(int number) =>
        new($"{number} + 1 = ?", 0, 1, [], $"#{number} + 1#", $"#{number}#", $"#{number} + 10#", $"#{number} + 11#", "", "");

    /// <summary>
    /// Runs before each test, on a new instance. A test that needs other questions can therefore
    /// clear the list without restoring it.
    /// </summary>
    public ExerciseScreenTests()
    {
        Language.SetLanguage(isArabic: false);
        for (int i = 1; i <= 9; i++)
        {
            // The question is created later, when the loop is over. Without a variable of its own,
            // each sum would then use the loop's last value, 10.
            var number = i;
            bank.Add(number, "1", () => CreateSum(number));
            // The second value repeats as 2, 3, 1, so each of the three values is given to three
            // questions.
            listedQuestions.Add((number, 1 + number % 3));
        }
    }

    /// <summary>
    /// Chooses and checks in one step. The pause at the end is long enough for the next question to
    /// appear if the answer is right. After a wrong answer, the question stays until PressNext is
    /// called again.
    /// </summary>
    void PressChoice(Window window, bool isRight)
    {
        var question = main.currentQuestion!;
        // The first comparison tells whether a button is right, and the second whether that
        // matches isRight. So isRight: false finds the first wrong choice.
        window.Click(
            main.buttonsGUI!.FindAll<AnswerButton>().First(button => button.Choice == question.theCorrectAnswer == isRight).btnImage
        );
        PressNext(window, seconds: 1.3);
    }

    /// <summary>
    /// The pause separates this press from the next one, which would otherwise be taken for the
    /// second half of a double click.
    /// </summary>
    void PressNext(Window window, double seconds = .6)
    {
        window.Click(main.nextButt);
        window.RunFor(seconds);
    }

    /// <summary>
    /// Requests are separated by line breaks, and without a request the result is empty. Waiting
    /// for a text that isn't empty therefore means waiting for the first call.
    /// </summary>
    string SentRequests(string script) =>
        string.Join("\n", server.Requests.Where(call => call.Script == script).Select(call => call.DecodeFields("")));

    [AvaloniaFact]
    public void A_practice_is_marked_and_sent_and_can_be_repeated()
    {
        // With four questions, the test can have a right answer, a mistake, another right answer
        // and a question left open.
        sceneMode = Practice.ForLesson("58", 4);
        var window = StartExercise();
        PressChoice(window, isRight: true);
        Assert.Equal(2, main.numberOfAnsweredQuestion); // after a right answer, the next question appears without a press
        PressChoice(window, isRight: false);
        Assert.Equal("Next", main.nextButt.FindAll<Text>().First().Value);
        // The number belongs to the question on the screen, so it is kept before the next press
        // replaces it.
        var wrongQuestionNumber = main.value;
        PressNext(window);
        PressChoice(window, isRight: true);
        PressNext(window); // an additional press, which doesn't check question 4 yet
        Assert.Equal((4, false), (main.numberOfAnsweredQuestion, main.correctUI.Owner.Active));
        window.RunFor(.5);
        PressNext(window, seconds: 1.1); // checks question 4 without a choice
        Assert.Equal(
            (4, 2, true),
            (
                main.numberOfAnsweredQuestion,
                ((PracticeAttempt)sceneMode.Progress).Answers.Count(answer => answer.IsRight),
                main.correctUI.Owner.IsShown
            )
        );
        window.SavePicture("exercise-nothing-chosen-English");
        PressNext(window, seconds: 1.3);
        window.Click(main.nextButt);
        window.WaitUntil(() => SentRequests("addexerciseresult") != "" && !main.CanvasForLoading.Owner.Active);
        window.RunFor(.5);
        window.SavePicture("exercise-results-English");

        var request = SentRequests("addexerciseresult");
        Assert.Matches(@"masterVals=7,8,4,2,2,'00:0\d',null,1,4,null&", request);
        Assert.Contains($"{wrongQuestionNumber},'", request);
        // Cuts out the part between the two field names and reads it as rows. Column 2 holds the
        // pupil's answer and column 4 whether it is right.
        var rows = ValueList.ParseRows(request.Split("detailsVals=")[1].Split("&lessonIDs=58")[0]);
        Assert.Equal(["True", "False", "True", "False"], rows.Select(row => row[4]));
        Assert.Equal("No answer", rows[3][2]);
        Assert.Contains(window.StageOf().Root.FindAll<Text>(shownOnly: true), text => text.Value == "Points you won: 7");

        window.Click(window.StageOf().Find("PractiseAgain")!);
        window.RunFor(.7);
        // Repeating must reset both the position and the count of right answers, although the same
        // screen stays open.
        Assert.Equal((1, 0), (main.numberOfAnsweredQuestion, RightCount));
        Assert.True(main.button1!.IsShown);
        window.Click(main.quitButt);
        window.RunFor(.5);
        window.SavePicture("exercise-quit-English");
        // Quitting takes a second click on "QuitYes". The pause after it covers the change to the
        // lessons.
        window.Click(window.StageOf().Find("QuitYes")!);
        window.RunFor(1.5);
        Assert.Equal(Screens.Lessons, stage.SceneName);
    }

    [AvaloniaFact]
    public void Enter_chooses_an_answer_and_checks_it()
    {
        var window = StartExercise();
        for (int answerCount = 1; answerCount <= 3; answerCount++)
        {
            // The three keys move to the first choice, choose it and check it.
            foreach (var key in new[] { PhysicalKey.Tab, PhysicalKey.Enter, PhysicalKey.Enter })
                window.Press(key);
            // The check comes before the pause, since a right answer soon brings the next question
            // and with it other choices on the buttons.
            Assert.Equal(
                (answerCount, main.button1!.GetRequired<AnswerButton>().Choice),
                (GivenAnswers.Count, GivenAnswers.Last().PupilAnswer)
            );
            window.RunFor(1.3);
            if (GivenAnswers.Last().IsRight)
                continue; // after a right answer, the next question appears without a press
            window.Press(PhysicalKey.Enter);
            window.RunFor(.6);
        }
    }

    /// <summary>
    /// Each call makes a new list from the progress. The cast requires a practice, so tests with a
    /// Replay can't use it.
    /// </summary>
    IReadOnlyList<AnsweredQuestion> GivenAnswers => [.. ((PracticeAttempt)sceneMode.Progress).Answers];

    /// <summary>
    /// An empty box takes two separate presses to be given up: the first shows what is missing, the
    /// second marks the question as unanswered. If the double click counted as two, the answer
    /// typed afterwards would come too late to be right.
    /// </summary>
    [AvaloniaFact]
    public void A_double_click_counts_as_one_press_and_typing_continues_in_the_answer_box()
    {
        // The method "5" lets the pupil type the answer. It applies to the questions that are
        // created from now on.
        foreach (var number in bank.AnswerMethods.Keys)
            bank.AnswerMethods[number] = "5";
        sceneMode = Practice.ForLesson("58", 2);
        var window = StartExercise();
        window.RunFor(1);
        window.Click(main.nextButt);
        window.Click(main.nextButt);
        window.SavePicture("exercise-nothing-written-English");
        window.RunFor(.5);
        // Clicking on the text must leave the box ready for typing, because Type isn't told which
        // field to use.
        window.Click(main.textQuestionTMP!);
        window.Type(main.currentQuestion!.theCorrectAnswer);
        window.Press(PhysicalKey.Enter);
        window.RunFor(1.3);
        Assert.Equal((2, 1), (main.numberOfAnsweredQuestion, RightCount));
    }

    [AvaloniaFact]
    public void Closing_the_window_during_a_practice_asks_first()
    {
        sceneMode = Practice.ForLesson("58", 1);
        var window = StartExercise();
        var isClosed = false;
        // Closing is only recorded and not carried out, so the exercise can continue after
        // "QuitYes" and the last check is possible.
        bool PreventsClosing() => TheMain.AskBeforeClosing(window.StageOf(), () => isClosed = true);
        // Closing is tried twice in a row. The attempt made while the question is open must be
        // prevented too.
        Assert.True(PreventsClosing() && PreventsClosing());
        window.RunFor(.5);
        window.Click(window.StageOf().Find("QuitNo")!);
        window.RunFor(.5);
        Assert.False(isClosed);
        Assert.True(PreventsClosing());
        window.RunFor(.5);
        window.Click(window.StageOf().Find("QuitYes")!);
        window.RunFor(.5);
        Assert.True(isClosed);
        PressChoice(window, isRight: true);
        Assert.False(PreventsClosing()); // the only question is answered, so nothing can be lost
    }

    [AvaloniaFact]
    public void A_corrected_answer_counts_as_right_and_later_mistakes_are_marked()
    {
        foreach (var number in bank.AnswerMethods.Keys)
            bank.AnswerMethods[number] = "5";
        sceneMode = Practice.ForLesson("58", 3);
        // The screen has to exist before its answer type can be replaced, and the type has to be
        // replaced before the first question appears. StartExercise would be too late for that.
        var window = OpenExercise();
        main.answersTypes[5] = new CorrectableAnswer();
        window.WaitUntil(() => main.currentQuestion != null);
        // With a second right answer, the stored text becomes the first answer, an exclamation
        // mark and "another".
        main.currentQuestion!.theSecondCorrectAnswer = "another";
        main.currentQuestion.answerNum = 2;
        var rightAnswer = main.currentQuestion.theCorrectAnswer;

        // After the first line the question is marked wrong and stays, and the second line
        // corrects it. The counts (2, 1) show that the correction counts and that question 2 has
        // followed.
        TypeAnswer("wrong");
        TypeAnswer(rightAnswer);
        Assert.Equal((2, 1), (main.numberOfAnsweredQuestion, RightCount));
        TypeAnswer("wrong again");
        Assert.Equal(2, main.numberOfAnsweredQuestion); // the question stays, because the pupil has to see that the answer is wrong
        PressNext(window);
        Assert.Equal(3, main.numberOfAnsweredQuestion);
        TypeAnswer(main.currentQuestion!.theCorrectAnswer);
        window.WaitUntil(() => SentRequests("addexerciseresult") != "");
        var rows = ValueList.ParseRows(SentRequests("addexerciseresult").Split("detailsVals=")[1].Split("&lessonIDs")[0]);
        // The last answer isn't kept in a variable, so its cell stands for itself. What is checked
        // are the first three answers, their order and the number of rows, in which the mistake
        // and its correction are separate.
        Assert.Equal(["wrong", rightAnswer, "wrong again", rows[3][2]], rows.Select(row => row[2]));
        Assert.Equal([rightAnswer + "!another", rightAnswer + "!another"], rows.Take(2).Select(row => row[3]));

        // Replaces the text of the box instead of adding to it, so a wrong answer needn't be
        // deleted before it is corrected.
        void TypeAnswer(string answer)
        {
            main.txtAnswerObj!.Value = answer;
            PressNext(window, seconds: 1.3);
        }
    }

    /// <summary>
    /// With 14 as the right number, "14 cm" fails only by its unit, because the question asks for
    /// square centimetres. "15 cm" fails by its number, and a hint about the unit would mislead.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("14 cm", true)]
    [InlineData("15 cm", false)]
    public void Pupils_are_told_if_only_the_unit_of_their_answer_is_wrong(string typedAnswer, bool showsHint)
    {
        bank.Add(10, "5", () => new SimpleQuestion("How many square centimetres are there?", 0, 1, [], "14", "1", "2", "3", "", ""));
        // The sums stay in the bank, but only listed questions are asked, so question 10 is the
        // only one that can come.
        listedQuestions.Clear();
        listedQuestions.Add((10, 1));
        var window = StartExercise();
        window.Type(typedAnswer);
        PressNext(window);
        Assert.False(Assert.Single(GivenAnswers).IsRight);
        Assert.Equal(showsHint, main.correctUI.Owner.FindAll<Text>().Any(text => text.Value == TextLocaliser.Translate("OnlyUnitWrong")));
    }

    [AvaloniaFact]
    public void Enter_checks_an_answer_that_is_right_with_an_empty_box()
    {
        var tables = ContentCopies.Create();
        // Each pair of brackets becomes an answer box. The question refers to this entry by the
        // number 9.
        tables.Widgets[9] = System.Text.Json.JsonSerializer.SerializeToElement("[] + [] = 5");
        Terms.UseTables(tables);
        bank.Add(10, "11", () =>
            new SimpleQuestion("?", 0, 2, [], "5", "0", ".", ".", ".", ".", qusPrefabNum: 9) { treatsEmptyAsZero = true }
        );
        listedQuestions.Clear();
        listedQuestions.Add((10, 1));
        var window = StartExercise();
        window.Type("5");
        window.Press(PhysicalKey.Enter);
        Assert.True(Assert.Single(GivenAnswers).IsRight);
    }

    [AvaloniaFact]
    public void The_result_of_written_arithmetic_can_be_typed_from_the_left()
    {
        var tables = ContentCopies.Create();
        tables.Widgets[9] = System.Text.Json.JsonSerializer.SerializeToElement("123\n+ 212\n---\n[][][]");
        Terms.UseTables(tables);
        // The sum is 335, but its digits are given from the right: 5, then 3, then 3. Typing goes
        // the other way, so the test fails if the two orders are mixed up.
        bank.Add(10, "11", () => new SimpleQuestion("?", 0, 3, [], "5", "3", "3", ".", ".", ".", qusPrefabNum: 9));
        listedQuestions.Clear();
        listedQuestions.Add((10, 1));
        var window = StartExercise();
        // Finds the leftmost box by its place on the screen, since the order of the fields may
        // differ from it. The next two digits are typed without choosing a box, so the caret has
        // to move to the right by itself.
        window.Type(main.canvas.FindAll<InputField>(shownOnly: true).MinBy(box => box.ToScreen((0, 0)).X)!, "3");
        window.Type("3");
        window.Type("5");
        window.Press(PhysicalKey.Enter);
        Assert.True(Assert.Single(GivenAnswers).IsRight);
    }

    /// <summary>
    /// Three separate presses of the "next" button would give up the question. Enter on an empty
    /// box must not do that, however often it is pressed, and the 8 typed afterwards is the only
    /// stored answer.
    /// </summary>
    [AvaloniaFact]
    public void Enter_doesnt_give_up_an_empty_box()
    {
        bank.Add(10, "5", () => new SimpleQuestion("5 + 3 = ?", 0, 1, [], "8", "2", "3", "4", "", ""));
        listedQuestions.Clear();
        listedQuestions.Add((10, 1));
        var window = StartExercise();
        for (int i = 0; i < 3; i++)
        {
            // The pauses make sure that each Enter counts as a press of its own and isn't ignored
            // as a repeated one.
            window.RunFor(2);
            window.Press(PhysicalKey.Enter);
        }
        window.Type("8");
        window.Press(PhysicalKey.Enter);
        Assert.True(Assert.Single(GivenAnswers).IsRight);
    }

    [AvaloniaFact]
    public void A_number_in_words_isnt_accepted_and_typing_continues_in_its_box()
    {
        var tables = ContentCopies.Create();
        tables.Widgets[9] = System.Text.Json.JsonSerializer.SerializeToElement("[] + [] = 5");
        Terms.UseTables(tables);
        bank.Add(10, "11", () => new SimpleQuestion("?", 0, 2, [], "2", "3", ".", ".", ".", ".", qusPrefabNum: 9));
        listedQuestions.Clear();
        listedQuestions.Add((10, 1));
        var window = StartExercise();
        window.Type("two");
        // Moves on to the second box, although "two" isn't a number. The word is objected to only
        // when both boxes are filled.
        window.Press(PhysicalKey.Enter);
        window.Type("3");
        window.RunFor(1);
        window.Press(PhysicalKey.Enter);
        // Removes the three letters of "two". This works only if the caret has returned to the end
        // of the first box without a click.
        for (int i = 0; i < 3; i++)
            window.Press(PhysicalKey.Backspace);
        window.Type("2");
        window.RunFor(1);
        window.Press(PhysicalKey.Enter);
        Assert.True(Assert.Single(GivenAnswers).IsRight);
    }

    [AvaloniaFact]
    public void If_many_answers_are_right_an_example_is_stored_as_the_right_answer()
    {
        // The boxes b0 and b1 may hold any numbers whose sum is 5. "1!4" is one such pair, and it
        // is what teachers can be shown as the right answer.
        bank.Add(10, "15", () =>
            new SimpleQuestion("", 0, 2, [], "##@b0@+@b1@=5", "1!4", ".", ".", ".", ".", qusPrefabNum: 0) { relativeQus = true }
        );
        listedQuestions.RemoveAll(_ => true);
        listedQuestions.Add((10, 1));
        sceneMode = Practice.ForLesson("58", 1);
        var window = StartExercise();
        for (int pressCount = 0; pressCount < 3; pressCount++) // the three presses show what is missing, mark the question as unanswered, and continue
        {
            window.RunFor(1);
            PressNext(window);
        }
        window.WaitUntil(() => SentRequests("addexerciseresult") != "");
        Assert.Equal("1!4", ValueList.ParseRows(SentRequests("addexerciseresult").Split("detailsVals=")[1].Split("&lessonIDs")[0])[0][3]);
    }

    [AvaloniaFact]
    public void The_number_line_changes_with_the_numbers_of_a_repeated_question()
    {
        bank.Add(10, "23", () =>
        {
            var question = new SimpleQuestion("x > @x0@", 1, 1, [new(50, 53)], "##O,@x0@!O,+inf", ".", ".", ".", ".", ".");
            question.setAnswerProperties(23, new NumberLineRangeProperties(new LimitationLabel("@x0@"), 1, 5, 1));
            return question;
        });
        listedQuestions.Clear();
        listedQuestions.Add((10, 1));
        sceneMode = Practice.ForLesson("58", 3);
        // Has to come before the start, because the numbers are drawn while the exercise runs.
        RandomSource.Seed(1); // with this seed, the second question would get the same numbers as the first
        var window = StartExercise();
        for (int i = 0; i < 3; i++)
        {
            // Uses the right answer of the question now shown, so each round checks that the line
            // and the question agree.
            main.currentAnswer!.setStudentAnswer(main.currentQuestion!.theCorrectAnswer);
            PressNext(window, seconds: 1.3);
        }
        Assert.Equal(3, RightCount);
    }

    [AvaloniaFact]
    public void A_question_that_fails_is_reported_and_replaced()
    {
        // Takes a copy of the keys before the entries are replaced. Only question 4 keeps its sum,
        // so it is the one that must appear in the end.
        foreach (var number in bank.Table.Keys.Where(number => number != 4).ToList())
            bank.Table[number] = () => new FailingQuestion();
        sceneMode = Practice.ForLesson("58", 2);
        var window = OpenExercise();
        // Without this, the expected exception would count as an error of the test. Other messages
        // aren't covered by it.
        TestWindow.AllowErrors(e => e.Message == FailingQuestion.ErrorMessage);
        window.WaitUntil(() => main.currentQuestion != null);
        // Failed questions are skipped without using up a place, so the pupil sees question 4 as
        // the first one.
        Assert.Equal((4, 1), (main.value, main.numberOfAnsweredQuestion));
        window.WaitUntil(() => SentRequests("sendNote") != "");
        Assert.Contains(FailingQuestion.ErrorMessage, SentRequests("sendNote"));
    }

    [AvaloniaTheory]
    [InlineData("there are none")]
    [InlineData("all fail")]
    [InlineData("none is published")]
    public void Without_questions_a_message_leads_back_to_the_lessons(string problem)
    {
        // For "all fail" the list stays full and the drawing fails. The other two cases start from
        // an empty list.
        if (problem == "all fail")
            foreach (var number in bank.Table.Keys.ToList())
                bank.Table[number] = () => new FailingQuestion();
        else
            listedQuestions.Clear();
        if (problem == "none is published")
            server.Reply = script =>
                script == "generalget"
                    ? FormatRows([
                        ["1", "1", "0", "1"],
                    ])
                    : ReplyTo(script);
        var window = OpenExercise();
        TestWindow.AllowErrors(e => e.Message == FailingQuestion.ErrorMessage);
        window.WaitUntil(() => window.StageOf().Find("Ok")?.IsShown == true);
        window.RunFor(.5);
        window.Click(window.StageOf().Find("Ok")!);
        window.RunFor(1.5);
        Assert.Equal(Screens.Lessons, stage.SceneName);
    }

    [AvaloniaFact]
    public void After_a_lost_connection_the_request_can_be_sent_again()
    {
        // Set before the exercise opens, so that already the first loading fails. After the server
        // has recovered, retry must lead to question 1 without opening the exercise again.
        server.StatusCode = 500;
        var window = OpenExercise();
        window.WaitUntil(() => main.CanvasForLoading.errorObj.Active);
        server.StatusCode = 200;
        window.Click(main.CanvasForLoading.retryObj);
        window.WaitUntil(() => main.currentQuestion != null);
        Assert.Equal(1, main.numberOfAnsweredQuestion);
    }

    /// <summary>In networks with a login page, that page can arrive instead of the server's reply.</summary>
    [AvaloniaTheory]
    [InlineData("", "ConnectionError")]
    [InlineData("welcome", "ConnectionError")]
    [InlineData("error: " + RefusalReasons.DiskIsFull, "ServerFull")]
    public void A_result_counts_as_saved_only_if_the_schools_server_confirms_it(string reply, string reasonTerm)
    {
        sceneMode = Practice.ForLesson("58", 1);
        var window = StartExercise();
        // The questions have been loaded by now, so only the saving of the result meets this
        // reply. A status of success isn't enough if the text isn't the expected one.
        server.Reply = _ => reply;
        PressChoice(window, isRight: true);
        window.WaitUntil(() => !main.CanvasForLoading.LoadingTextObj.Active);
        // The message has two parts with an empty line between them: that the result isn't saved,
        // and why.
        Assert.Equal($"{Terms.Get("ResultNotSaved")}\n\n{Terms.Get(reasonTerm)}", main.CanvasForLoading.errorTxt.Value);
        server.Reply = ReplyTo;
        window.Click(main.CanvasForLoading.retryObj);
        window.WaitUntil(() => !main.CanvasForLoading.Owner.Active);
        Assert.Contains(window.StageOf().Root.FindAll<Text>(shownOnly: true), text => text.Value == "Points you won: 7");
        // The failed and the repeated request are lines of the same text. If they differ in
        // anything, such as the time, there is more than one distinct line.
        Assert.Single(SentRequests("addexerciseresult").Split('\n').Distinct());
    }

    [AvaloniaFact]
    public void Practice_continues_without_worked_solutions()
    {
        server.Reply = script => script == "GetQusSolutions" ? "error: no solutions" : ReplyTo(script);
        var window = StartExercise();
        // Waits until the solutions have been asked for, and then one second more, so that the
        // refusal has surely been dealt with before the check.
        window.WaitUntil(() => SentRequests("GetQusSolutions") != "");
        window.RunFor(1);
        Assert.Equal((1, false), (main.numberOfAnsweredQuestion, main.CanvasForLoading.Owner.Active));
    }

    [AvaloniaFact]
    public void A_stored_practice_is_shown_with_its_original_questions()
    {
        // Starts at the second of three answers, so going back and going on can both be tried. The
        // pupil's 15 is one of the wrong choices for 5 + 1. The last entry names a question that
        // doesn't exist.
        sceneMode = new Replay(
            [
                new(3, "0!1!2!B!!!0!1", "4", "4", IsRight: true, 1),
                new(5, "0!1!2!B!!!0!1", "15", "6", IsRight: false, 1),
                new(77, "broken", "", "", IsRight: false, 99),
            ],
            practiceSeconds: 128,
            "1/3",
            firstIndex: 1
        );
        var window = OpenExercise();
        window.RunFrames();
        Assert.Equal(
            ("5 + 1 = ?", "02:08", "1/3 right, 1 to come"),
            (main.textQuestionTMP!.Value, main.timer.Value, main.questionsCount.Value)
        );
        window.Click(main.backButton);
        // At the first answer there is nothing to go back to, so the button is switched off.
        Assert.Equal(("3 + 1 = ?", false), (main.textQuestionTMP.Value, main.backButton.Active));
        window.RunFor(.5);
        PressNext(window);
        window.Click(main.nextButt);
        window.Click(main.nextButt); // the second click of a double click on "next" doesn't end the replay
        window.RunFor(.5);
        window.Click(main.backButton);
        // One step back from the last answer leads to question 5. This proves that the double
        // click moved on by one answer and not further.
        Assert.Equal("5 + 1 = ?", main.textQuestionTMP.Value);
    }

    /// <summary>Teachers and parents may use another language than the pupil whose answers they look at.</summary>
    [AvaloniaFact]
    public void Choices_in_words_are_shown_in_the_language_of_the_reader()
    {
        var tables = ContentCopies.Create();
        (string Arabic, string English)[] words = [("يومان", "2 days"), ("أسبوع", "A week"), ("شهر", "A month"), ("سنة", "A year")];
        for (int i = 0; i < words.Length; i++)
            tables.Texts[$"word{i}"] = new(words[i].Arabic, words[i].English);
        Terms.UseTables(tables);
        string FormatChoice(int i) => "##" + Terms.Get($"word{i}");
        bank.Add(10, "1", () =>
            new SimpleQuestion("?", 0, 1, [], FormatChoice(0), FormatChoice(1), FormatChoice(2), FormatChoice(3), "", "")
        );
        // Stored in the form used for Arabic answers, while the screen is in English. The replay
        // has to find the choice across the languages.
        var storedRightAnswer = StoredAnswerFormat.ToStored(words[0].Arabic);
        sceneMode = new Replay(
            [
                .. words.Select(word => new AnsweredQuestion(
                    10,
                    "0!1!2!B!!!0!1",
                    StoredAnswerFormat.ToStored(word.Arabic),
                    storedRightAnswer,
                    word == words[0],
                    1
                )),
            ],
            practiceSeconds: 10,
            "1/4"
        );
        var window = OpenExercise();
        window.RunFrames();
        foreach (var word in words)
        {
            // The replay shows the right choice first and then the pupil's, even where they are
            // the same. For the second word they are "2 days" and "A week".
            Assert.Equal(
                [words[0].English, word.English],
                main.buttonsGUI!.FindAll<AnswerButton>(shownOnly: true).Select(button => button.btnTxt.Value)
            );
            // After the last word, another press would end the replay.
            if (word != words[^1])
                PressNext(window);
        }
    }

    /// <summary>When the answer was stored, the question's second number was random. Today it is computed from the first number.</summary>
    [AvaloniaTheory]
    [InlineData("12", "3 + 9 = ?")]
    [InlineData("27", "This question can't be shown")] // 27 was the right answer when the question still asked for 3 × 9
    public void A_question_that_has_changed_is_shown_only_if_its_right_answer_is_the_same(string storedRightAnswer, string expectedText)
    {
        // The second number is now the first plus one, so a new question with 3 would read 3 + 4.
        bank.Add(10, "1", () =>
            new SimpleQuestion(
                "@x0@ + @x1@ = ?",
                2,
                1,
                [new(2, 9), new LimitationLabel("@x0@+1")],
                "#@x0@ + @x1@#",
                "#@x0@#",
                "#@x1@#",
                "1",
                "",
                ""
            )
        );
        // The stored numbers 3 and 9 take precedence over today's rule. The question is shown if
        // its answer with them, 12, equals the stored right answer.
        sceneMode = new Replay(
            [new(10, "0!1!2!B!!!2!3!9!1", storedRightAnswer, storedRightAnswer, IsRight: true, 1)],
            practiceSeconds: 10,
            "1/1"
        );
        var window = OpenExercise();
        window.RunFrames();
        window.SavePicture($"replay-{storedRightAnswer}");
        // Compares only the beginning, so more text may follow the message.
        Assert.StartsWith(expectedText, main.textQuestionTMP!.Value);
    }
}
