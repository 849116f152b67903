/*
 * Plays whole exercises on a headless window by clicks and keys, and checks what the screen shows
 * and what reaches the test server. The constructor fills the bank with nine sums, and a test
 * changes the bank, the list, the server or the exercise before the part that uses them. After
 * Start a test can use the current question at once, while after Open it waits for the question
 * itself. Answer and Next then press the buttons and let time pass, and Sent gives the requests to
 * compare.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

public sealed class ExerciseRunTests : ExerciseTest
{
    /// <summary>A typed answer that can be corrected after it was marked.</summary>
    sealed class Writing : FatherOfTheAnswer
    {
        /// <summary>
        /// Stores nothing, but sets up the controls. The box is activated after clearUiA, so it is
        /// active when the method returns.
        /// </summary>
        public override void storeAnswer()
        {
            clearUiA();
            Screen.TypedAnswer!.Active = true;
        }

        /// <summary>
        /// Hands the typed text back through the parameter and ignores what was passed in. The
        /// comparison is exact and looks at the first right answer only, so a second right answer
        /// would be marked as wrong here.
        /// </summary>
        public override bool checkResult(ref string studentAnswer)
        {
            studentAnswer = Screen.TypedAnswer!.Value;
            return studentAnswer == Question.theCorrectAnswer;
        }
    }

    /// <summary>
    /// Can be created like other questions and fails only when it is to be drawn, which is the
    /// moment the exercise has to cope with.
    /// </summary>
    sealed class Failing() : SimpleQuestion("", 0, 1, [], "1", "2", "3", "4", "", "")
    {
        /// <summary>
        /// Tests recognise the expected exception by this text and look for the same text in the
        /// report to the server.
        /// </summary>
        public const string Problem = "No picture today.";

        public override void prepareUI(SceneObject? textQuestion) => throw new InvalidOperationException(Problem);
    }

    /// <summary>
    /// The right answer comes first, and the four choices differ for any number. For 5 they are 6,
    /// 5, 15 and 16.
    /// </summary>
    static SimpleQuestion Sum(int number) =>
        new($"{number} + 1 = ?", 0, 1, [], $"#{number} + 1#", $"#{number}#", $"#{number} + 10#", $"#{number} + 11#", "", "");

    /// <summary>
    /// xUnit creates the class anew for each test, so a test may clear or replace these questions
    /// without affecting another.
    /// </summary>
    public ExerciseRunTests()
    {
        Language.Choose(arabic: false);
        for (int i = 1; i <= 9; i++)
        {
            // The loop has one variable for all its rounds. Without this copy, each sum would be
            // created later with the number 10.
            var number = i;
            bank.Add(number, "1", () => Sum(number));
            // The second value goes round: question 1 gets 2, question 2 gets 3, question 3 gets
            // 1, and so on.
            listed.Add((number, 1 + number % 3));
        }
    }

    void Answer(Window window, bool right)
    {
        var question = main.currentQuestion!;
        // The comparison runs from left to right: first whether the button holds the right answer,
        // then whether that is what was wanted. With right = false, the first button with a wrong
        // choice is clicked.
        window.Click(main.buttonsGUI!.All<AnswerButton>().First(face => face.Choice == question.theCorrectAnswer == right).btnImage);
        // The choice is checked only by this press. 1.3 seconds are enough for the next question
        // to appear after a right answer.
        Next(window, seconds: 1.3);
    }

    /// <summary>
    /// Time has to pass after the click, because a second click that follows at once is taken as
    /// part of a double click.
    /// </summary>
    void Next(Window window, double seconds = .6)
    {
        window.Click(main.nextButt);
        window.Pass(seconds);
    }

    /// <summary>
    /// Gives one line per request, in the order of the calls, and an empty text as long as the
    /// script wasn't called. Tests wait for a request by comparing with that empty text.
    /// </summary>
    string Sent(string script) => string.Join("\n", server.Calls.Where(call => call.Script == script).Select(call => call.Fields("")));

    /// <summary>
    /// Follows one practice of four questions through a right, a wrong, a right and a missing
    /// answer to the results, then repeats it and quits.
    /// </summary>
    [AvaloniaFact]
    public void A_run_is_marked_sent_and_practised_again()
    {
        exercise = Practice.OfLesson("58", 4);
        var window = Start();
        Answer(window, right: true);
        Assert.Equal(2, main.numberOfAnsweredQuestion); // after a right answer, the next question comes by itself
        Answer(window, right: false);
        Assert.Equal("Next", main.nextButt.All<Text>().First().Value);
        // Has to be read before the next press, since it changes with the question. It is the
        // number under which the answer is sent.
        var wrong = main.value;
        Next(window);
        Answer(window, right: true);
        Next(window); // one tap too many
        Assert.Equal((4, false), (main.numberOfAnsweredQuestion, main.correctUI.Object.Active));
        window.Pass(.5);
        Next(window, seconds: 1.1); // nothing chosen
        Assert.Equal(
            (4, 2, true),
            (
                main.numberOfAnsweredQuestion,
                ((PracticeRun)exercise.Run).Answers.Count(answer => answer.IsRight),
                main.correctUI.Object.IsShown
            )
        );
        window.Save("exercise-nothing-chosen-English");
        Next(window, seconds: 1.3);
        window.Click(main.nextButt);
        window.Until(() => Sent("addexerciseresult") != "" && !main.CanvasForLoading.Object.Active);
        window.Pass(.5);
        window.Save("exercise-results-English");

        var sent = Sent("addexerciseresult");
        // The last digit of the time is left open, because it depends on how long the run took.
        Assert.Matches(@"masterVals=7,8,4,2,2,'00:0\d',null,1,4,null&", sent);
        Assert.Contains($"{wrong},'", sent);
        // The rows stand between the two field names. In a row, column 2 is the given answer,
        // column 3 the right one and column 4 whether it was right.
        var rows = ValueList.ReadRows(sent.Split("detailsVals=")[1].Split("&lessonIDs=58")[0]);
        Assert.Equal(["True", "False", "True", "False"], rows.Select(row => row[4]));
        Assert.Equal("No answer", rows[3][2]);
        Assert.Contains(window.StageOf().Root.All<Text>(shownOnly: true), text => text.Value == "Points you won: 7");

        window.Click(window.StageOf().Find("PractiseAgain")!);
        window.Pass(.7);
        // The repeated practice starts at question 1 with no right answers, so nothing is carried
        // over from the first round's count.
        Assert.Equal((1, 0), (main.numberOfAnsweredQuestion, Right));
        Assert.True(main.button1!.IsShown);
        window.Click(main.quitButt);
        window.Pass(.5);
        window.Save("exercise-quit-English");
        window.Click(window.StageOf().Find("QuitYes")!);
        window.Pass(1.5);
        Assert.Equal(Screens.Lessons, stage.SceneName);
    }

    /// <summary>
    /// Tab reaches the first choice, the first Enter chooses it and the second Enter checks it.
    /// </summary>
    [AvaloniaFact]
    public void Enter_chooses_an_answer_and_checks_it()
    {
        var window = Start();
        for (int question = 1; question <= 3; question++)
        {
            foreach (var key in new[] { PhysicalKey.Tab, PhysicalKey.Enter, PhysicalKey.Enter })
                window.Press(key);
            // Compared before time passes, because after a right answer the first button would
            // soon hold a choice of the next question.
            Assert.Equal((question, main.button1!.Need<AnswerButton>().Choice), (Answers.Count, Answers.Last().Given));
            window.Pass(1.3);
            if (Answers.Last().IsRight)
                continue; // the next question has come by itself
            window.Press(PhysicalKey.Enter);
            window.Pass(.6);
        }
    }

    /// <summary>
    /// Copies the answers at each call, so a list taken earlier doesn't grow. It works only for a
    /// practice, since the cast fails for a replay.
    /// </summary>
    IReadOnlyList<AnsweredQuestion> Answers => [.. ((PracticeRun)exercise.Run).Answers];

    /// <summary>
    /// The first press on an empty box shows what is missing, and a second one would count the
    /// question as not answered. The double click must stay at the first step, so that the answer
    /// typed afterwards is still counted as right.
    /// </summary>
    [AvaloniaFact]
    public void A_double_click_is_one_press_and_clicks_leave_the_caret_in_its_box()
    {
        // With "5", the answers are typed instead of chosen. This has to be set before the
        // exercise creates its questions.
        foreach (var number in bank.Ways.Keys)
            bank.Ways[number] = "5";
        exercise = Practice.OfLesson("58", 2);
        var window = Start();
        window.Pass(1);
        window.Click(main.nextButt);
        window.Click(main.nextButt);
        window.Save("exercise-nothing-written-English");
        window.Pass(.5);
        // A click on the question's text must not take the caret out of the answer box, or the
        // typed answer would be lost.
        window.Click(main.textQuestionTMP!);
        window.Type(main.currentQuestion!.theCorrectAnswer);
        window.Press(PhysicalKey.Enter);
        window.Pass(1.3);
        Assert.Equal((2, 1), (main.numberOfAnsweredQuestion, Right));
    }

    [AvaloniaFact]
    public void Whoever_closes_the_window_in_mid_practice_is_asked_first()
    {
        exercise = Practice.OfLesson("58", 1);
        var window = Start();
        var isClosed = false;
        // The callback only notes that closing was allowed. The window stays open, so the test can
        // go on and answer the question.
        bool PreventsClosing() => TheMain.PreventsClosing(window.StageOf(), () => isClosed = true);
        // The second attempt comes while the pupil is still being asked, and it has to be held
        // back as well.
        Assert.True(PreventsClosing() && PreventsClosing());
        window.Pass(.5);
        window.Click(window.StageOf().Find("QuitNo")!);
        window.Pass(.5);
        Assert.False(isClosed);
        Assert.True(PreventsClosing());
        window.Pass(.5);
        window.Click(window.StageOf().Find("QuitYes")!);
        window.Pass(.5);
        Assert.True(isClosed);
        Answer(window, right: true);
        Assert.False(PreventsClosing()); // nothing would be lost any more
    }

    [AvaloniaFact]
    public void A_corrected_answer_counts_and_the_next_wrong_one_is_marked_again()
    {
        foreach (var number in bank.Ways.Keys)
            bank.Ways[number] = "5";
        exercise = Practice.OfLesson("58", 3);
        // Open is used because the answer type has to be replaced after the screen exists but
        // before the first question is shown.
        var window = Open();
        main.answersTypes[5] = new Writing();
        window.Until(() => main.currentQuestion != null);
        // Gives the first question two right answers. Both are stored, joined by an exclamation
        // mark, as the last check shows.
        main.currentQuestion!.theSecondCorrectAnswer = "another";
        main.currentQuestion.answerNum = 2;
        var right = main.currentQuestion.theCorrectAnswer;

        // The wrong answer is marked and the question stays. The right one then corrects it, so
        // the exercise moves to question 2 with one right answer.
        Write("wrong");
        Write(right);
        Assert.Equal((2, 1), (main.numberOfAnsweredQuestion, Right));
        Write("wrong again");
        Assert.Equal(2, main.numberOfAnsweredQuestion); // the pupil first sees that the answer is wrong
        Next(window);
        Assert.Equal(3, main.numberOfAnsweredQuestion);
        Write(main.currentQuestion!.theCorrectAnswer);
        window.Until(() => Sent("addexerciseresult") != "");
        var rows = ValueList.ReadRows(Sent("addexerciseresult").Split("detailsVals=")[1].Split("&lessonIDs")[0]);
        // The first three answers are known, and the fourth is taken from the row itself, so this
        // also checks that there are exactly four rows. The correction has a row of its own next
        // to the mistake.
        Assert.Equal(["wrong", right, "wrong again", rows[3][2]], rows.Select(row => row[2]));
        Assert.Equal([right + "!another", right + "!another"], rows.Take(2).Select(row => row[3]));

        // Puts the text straight into the box, replacing what was there, and then presses the
        // button. That is how a marked answer is corrected.
        void Write(string answer)
        {
            main.txtAnswerObj!.Value = answer;
            Next(window, seconds: 1.3);
        }
    }

    /// <summary>
    /// The answer is 14 square centimetres. "14 cm" has the right number with another unit and gets
    /// the hint, while in "15 cm" the number is wrong too. Both count as mistakes.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("14 cm", true)]
    [InlineData("15 cm", false)]
    public void Whoever_has_only_the_unit_wrong_is_told_so(string typed, bool isToldSo)
    {
        bank.Add(10, "5", () => new SimpleQuestion("How many square centimetres are there?", 0, 1, [], "14", "1", "2", "3", "", ""));
        // Takes the nine sums off the list, so that only question 10 can be asked.
        listed.Clear();
        listed.Add((10, 1));
        var window = Start();
        window.Type(typed);
        Next(window);
        Assert.False(Assert.Single(Answers).IsRight);
        Assert.Equal(isToldSo, main.correctUI.Object.All<Text>().Any(text => text.Value == Localised.Words("OnlyUnitWrong")));
    }

    [AvaloniaFact]
    public void Enter_checks_what_is_right_with_an_empty_box()
    {
        var tables = Written.Copy();
        tables.Widgets[9] = System.Text.Json.JsonSerializer.SerializeToElement("[] + [] = 5");
        Terms.Use(tables);
        // The two boxes need 5 and 0. Because of emptyIsNone, the second box may stay empty, and
        // Enter checks at once instead of asking for the missing number.
        bank.Add(10, "11", () => new SimpleQuestion("?", 0, 2, [], "5", "0", ".", ".", ".", ".", qusPrefabNum: 9) { emptyIsNone = true });
        listed.Clear();
        listed.Add((10, 1));
        var window = Start();
        window.Type("5");
        window.Press(PhysicalKey.Enter);
        Assert.True(Assert.Single(Answers).IsRight);
    }

    /// <summary>
    /// After "two", Enter leads to the second box, which gets the 3. The next Enter finds the word
    /// and puts the caret back behind it, so three backspaces remove it and 2 can be typed. The
    /// attempt with the word isn't stored as an answer.
    /// </summary>
    [AvaloniaFact]
    public void A_number_in_words_is_where_typing_goes_on()
    {
        var tables = Written.Copy();
        tables.Widgets[9] = System.Text.Json.JsonSerializer.SerializeToElement("[] + [] = 5");
        Terms.Use(tables);
        bank.Add(10, "11", () => new SimpleQuestion("?", 0, 2, [], "2", "3", ".", ".", ".", ".", qusPrefabNum: 9));
        listed.Clear();
        listed.Add((10, 1));
        var window = Start();
        window.Type("two");
        window.Press(PhysicalKey.Enter);
        window.Type("3");
        window.Pass(1);
        window.Press(PhysicalKey.Enter);
        for (int i = 0; i < 3; i++)
            window.Press(PhysicalKey.Backspace);
        window.Type("2");
        window.Pass(1);
        window.Press(PhysicalKey.Enter);
        Assert.True(Assert.Single(Answers).IsRight);
    }

    /// <summary>
    /// Any two numbers that add up to 5 are right, so there is no single right answer to store. The
    /// example 1 and 4 is stored in its place, even if the pupil gave no answer.
    /// </summary>
    [AvaloniaFact]
    public void An_example_counts_as_the_right_answer_where_there_are_many()
    {
        bank.Add(10, "15", () =>
            new SimpleQuestion("", 0, 2, [], "##@b0@+@b1@=5", "1!4", ".", ".", ".", ".", qusPrefabNum: 0) { relativeQus = true }
        );
        listed.RemoveAll(_ => true);
        listed.Add((10, 1));
        exercise = Practice.OfLesson("58", 1);
        var window = Start();
        for (int presses = 0; presses < 3; presses++) // shows what is missing, counts it as no answer, and goes on
        {
            window.Pass(1);
            Next(window);
        }
        window.Until(() => Sent("addexerciseresult") != "");
        Assert.Equal("1!4", ValueList.ReadRows(Sent("addexerciseresult").Split("detailsVals=")[1].Split("&lessonIDs")[0])[0][3]);
    }

    [AvaloniaFact]
    public void A_number_line_follows_a_question_that_is_drawn_anew()
    {
        bank.Add(10, "23", () =>
        {
            var question = new SimpleQuestion("x > @x0@", 1, 1, [new(50, 53)], "##O,@x0@!O,+inf", ".", ".", ".", ".", ".");
            question.setAnswerProperties(23, new NumberLineRangeProperties(new LimitationLabel("@x0@"), 1, 5, 1));
            return question;
        });
        listed.Clear();
        listed.Add((10, 1));
        exercise = Practice.OfLesson("58", 3);
        Chance.Seed(1); // with this seed, the second question is drawn like the first
        var window = Start();
        for (int i = 0; i < 3; i++)
        {
            // Sets the answer without the mouse, so the test depends on the numbers of the line
            // and not on positions on the screen.
            main.currentAnswer!.setStudentAnswer(main.currentQuestion!.theCorrectAnswer);
            Next(window, seconds: 1.3);
        }
        Assert.Equal(3, Right);
    }

    [AvaloniaFact]
    public void A_question_that_fails_is_reported_and_replaced()
    {
        // Leaves question 4 as the only one that can be shown. The keys are copied first, because
        // the table is changed in the loop.
        foreach (var number in bank.Table.Keys.Where(number => number != 4).ToList())
            bank.Table[number] = () => new Failing();
        exercise = Practice.OfLesson("58", 2);
        var window = Open();
        TestWindow.Expect(e => e.Message == Failing.Problem);
        window.Until(() => main.currentQuestion != null);
        // The questions that failed before don't count, so question 4 is still the first of the
        // practice.
        Assert.Equal((4, 1), (main.value, main.numberOfAnsweredQuestion));
        window.Until(() => Sent("sendNote") != "");
        Assert.Contains(Failing.Problem, Sent("sendNote"));
    }

    /// <summary>
    /// For lack of questions, the exercise must end with a message and a way back to the lessons,
    /// whatever the reason is.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("there are none")]
    [InlineData("all fail")]
    [InlineData("none is published")]
    public void Without_questions_there_is_a_way_out(string reason)
    {
        if (reason == "all fail")
            foreach (var number in bank.Table.Keys.ToList())
                bank.Table[number] = () => new Failing();
        else
            listed.Clear();
        // Here the list is empty as well, and "generalget" gets a row of its own. Other scripts
        // keep their usual reply.
        if (reason == "none is published")
            server.Reply = script =>
                script == "generalget"
                    ? Rows([
                        ["1", "1", "0", "1"],
                    ])
                    : Answer(script);
        var window = Open();
        TestWindow.Expect(e => e.Message == Failing.Problem);
        // Until the message exists, Find gives null, which isn't equal to true, so the waiting
        // goes on.
        window.Until(() => window.StageOf().Find("Ok")?.IsShown == true);
        window.Pass(.5);
        window.Click(window.StageOf().Find("Ok")!);
        window.Pass(1.5);
        Assert.Equal(Screens.Lessons, stage.SceneName);
    }

    [AvaloniaFact]
    public void A_lost_connection_can_be_tried_again()
    {
        // The server fails from the first request on, so the error appears before there is a
        // question. It has to work again before the click on retry.
        server.Status = 500;
        var window = Open();
        window.Until(() => main.CanvasForLoading.errorObj.Active);
        server.Status = 200;
        window.Click(main.CanvasForLoading.retryObj);
        window.Until(() => main.currentQuestion != null);
        Assert.Equal(1, main.numberOfAnsweredQuestion);
    }

    /// <summary>Networks with a login page of their own answer in the server's place.</summary>
    [AvaloniaTheory]
    [InlineData("", "ConnectionError")]
    [InlineData("welcome", "ConnectionError")]
    [InlineData("error: " + Reasons.DiskIsFull, "ServerFull")]
    public void Only_the_servers_own_answer_makes_a_result_saved(string answer, string reason)
    {
        exercise = Practice.OfLesson("58", 1);
        var window = Start();
        // Changed only after the start, because loading the questions needs the usual replies. The
        // next request is the one with the result.
        server.Reply = _ => answer;
        Answer(window, right: true);
        window.Until(() => !main.CanvasForLoading.LoadingTextObj.Active);
        Assert.Equal($"{Terms.Get("ResultNotSaved")}\n\n{Terms.Get(reason)}", main.CanvasForLoading.errorTxt.Value);
        server.Reply = Answer;
        window.Click(main.CanvasForLoading.retryObj);
        window.Until(() => !main.CanvasForLoading.Object.Active);
        Assert.Contains(window.StageOf().Root.All<Text>(shownOnly: true), text => text.Value == "Points you won: 7");
        // The result was sent more than once. All the lines have to be equal, so the second
        // attempt sends the same result and not a new one.
        Assert.Single(Sent("addexerciseresult").Split('\n').Distinct());
    }

    [AvaloniaFact]
    public void Practice_goes_on_without_solutions()
    {
        // Only the solutions are refused. The error must neither cover the question nor move the
        // exercise on.
        server.Reply = script => script == "GetQusSolutions" ? "error: no solutions" : Answer(script);
        var window = Start();
        window.Until(() => Sent("GetQusSolutions") != "");
        window.Pass(1);
        Assert.Equal((1, false), (main.numberOfAnsweredQuestion, main.CanvasForLoading.Object.Active));
    }

    [AvaloniaFact]
    public void A_stored_practice_is_shown_as_it_was()
    {
        // The replay opens at the second answer, so one is still to come. The third belongs to
        // question 77, which isn't in the bank, and moving over it must work all the same.
        exercise = new Replay(
            [
                new(3, "0!1!2!B!!!0!1", "4", "4", IsRight: true, 1),
                new(5, "0!1!2!B!!!0!1", "15", "6", IsRight: false, 1),
                new(77, "broken", "", "", IsRight: false, 99),
            ],
            seconds: 128,
            "1/3",
            first: 1
        );
        var window = Open();
        window.Settle();
        Assert.Equal(
            ("5 + 1 = ?", "02:08", "1/3 right, 1 to come"),
            (main.textQuestionTMP!.Value, main.timer.Value, main.questionsCount.Value)
        );
        window.Click(main.backButton);
        Assert.Equal(("3 + 1 = ?", false), (main.textQuestionTMP.Value, main.backButton.Active));
        window.Pass(.5);
        Next(window);
        window.Click(main.nextButt);
        // If this click counted, the replay would be left at its last answer, and going back
        // couldn't show question 5.
        window.Click(main.nextButt); // the second half of a double click on "next" doesn't end it
        window.Pass(.5);
        window.Click(main.backButton);
        Assert.Equal("5 + 1 = ?", main.textQuestionTMP.Value);
    }

    /// <summary>Teachers and parents read in their own language what a pupil has chosen in another.</summary>
    [AvaloniaFact]
    public void A_choice_in_words_is_shown_in_the_language_of_its_reader()
    {
        var tables = Written.Copy();
        (string Arabic, string English)[] words = [("يومان", "2 days"), ("أسبوع", "A week"), ("شهر", "A month"), ("سنة", "A year")];
        for (int i = 0; i < words.Length; i++)
            tables.Texts[$"word{i}"] = new(words[i].Arabic, words[i].English);
        Terms.Use(tables);
        // The words are looked up when the question is created, so the choices are in the reader's
        // language, here English.
        string Word(int i) => "##" + Terms.Get($"word{i}");
        bank.Add(10, "1", () => new SimpleQuestion("?", 0, 1, [], Word(0), Word(1), Word(2), Word(3), "", ""));
        // The stored answers are made from the Arabic words, as if the pupil had worked in Arabic.
        var right = ArabicForms.ToStored(words[0].Arabic);
        exercise = new Replay(
            [
                .. words.Select(word => new AnsweredQuestion(
                    10,
                    "0!1!2!B!!!0!1",
                    ArabicForms.ToStored(word.Arabic),
                    right,
                    word == words[0],
                    1
                )),
            ],
            seconds: 10,
            "1/4"
        );
        var window = Open();
        window.Settle();
        foreach (var word in words)
        {
            // Two buttons are shown, the right choice and then the pupil's. For the first word,
            // both read "2 days".
            Assert.Equal(
                [words[0].English, word.English],
                main.buttonsGUI!.All<AnswerButton>(shownOnly: true).Select(face => face.btnTxt.Value)
            );
            if (word != words[^1])
                Next(window);
        }
    }

    /// <summary>Today, the second number is computed from the first. When the answer was stored, it was still drawn.</summary>
    [AvaloniaTheory]
    [InlineData("12", "3 + 9 = ?")]
    [InlineData("27", "This question can't be shown")] // the question used to ask for a product
    public void A_question_that_has_changed_is_shown_as_long_as_the_same_is_right(string right, string shown)
    {
        // By today's rule, 3 would be followed by 4. The stored numbers 3 and 9 are used instead,
        // and their sum 12 is compared with the stored right answer. With 27 they differ, so a
        // message takes the question's place.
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
        exercise = new Replay([new(10, "0!1!2!B!!!2!3!9!1", right, right, IsRight: true, 1)], seconds: 10, "1/1");
        var window = Open();
        window.Settle();
        window.Save($"replay-{right}");
        Assert.StartsWith(shown, main.textQuestionTMP!.Value);
    }
}
