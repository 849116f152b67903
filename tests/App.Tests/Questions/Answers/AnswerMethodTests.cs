/*
 * Drives the exercise screen in a headless window with one sample question for each answer method
 * number. AddQuestion sets the language, installs the sample's texts and widget and puts the
 * question in the bank, so it has to run before StartExercise. EnterAnswer then clicks, drags or
 * types according to the control on screen, CheckAnswer marks the entry, and ShowMarkedAnswer
 * feeds the result back for a replay. VerdictSigns reads check marks and crosses, so that marking
 * and replay can be compared. The tests work on the screen state in main, where ShowQuestionAgain
 * starts a new attempt.
 */
using System.Text.Json;
using Avalonia.Headless.XUnit;
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

/// <summary>
/// Tests the answer methods on the exercise screen: answering, marking, leaving the question and returning to it, and replaying a stored answer.
/// </summary>
public sealed class AnswerMethodTests : AnswerTest
{
    /// <summary>
    /// The first two texts are the right pair: with 4, 6, 5 and 7, the answer 4!6 is right and 4!7
    /// isn't. The question text is looked up under "q", so AddQuestion must have installed that
    /// entry before the question is created.
    /// </summary>
    sealed class QuestionWithTwoRightAnswers(string first, string second, string third, string fourth)
        : SimpleQuestion(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true), 0, 2, [], first, second, third, fourth, "", "")
    {
        public override void checkAnswer() => (theCorrectAnswer, theSecondCorrectAnswer) = (answers[0], doOperatorAndFillVars(answer0));
    }

    /// <summary>
    /// A question for an answer method, with possible answers: what the pupil chooses or types, whether that is right, and the text that is stored.
    /// The saved pictures show the first right answer and the first wrong one.
    /// </summary>
    sealed record Sample(
        string Arabic,
        string English,
        Func<string, Question> CreateQuestion,
        (string Given, bool IsRight, string Stored)[] Answers,
        string Widget = ""
    );

    /// <summary>
    /// Keys are answer method numbers. Each sample needs at least one right and one wrong answer,
    /// because the replay test takes the first of each. Given is split at "!" into single actions:
    /// 4!7!7!6 clicks 7 twice, which takes it back, and leaves 4!6. Where one choice is right,
    /// 13!42 stores just 42. In boxes, 3! fills the first and leaves the second empty, which is
    /// stored as 3!No answer.
    /// </summary>
    static readonly Dictionary<int, Sample> samples = new()
    {
        [1] = new(
            "أيّ هذه يساوي 6 × 7؟",
            "Which of these is 6 × 7?",
            text => new SimpleQuestion(text, 1, 1, [new(6, 6)], "#@x0@ * 7#", "#@x0@ * 8#", "#@x0@ * 6#", "#@x0@ + 7#", "", ""),
            [("42", true, "42"), ("13", false, "13"), ("13!42", true, "42"), ("42!42", true, "42"), ("", false, "")]
        ),
        [2] = new(
            "أيّ عددين مجموعهما 10؟",
            "Which two numbers add up to 10?",
            _ => new QuestionWithTwoRightAnswers("4", "6", "5", "7"),
            [
                ("4!6", true, "4!6"),
                ("4!7", false, "4!7"),
                ("4!7!7!6", true, "4!6"),
                ("6", false, "6"),
                ("4!5!6", false, "4!5!6"),
                ("", false, ""),
            ]
        ),
        [3] = new(
            "أيّ شكلين لهما أضلاع مستقيمة؟",
            "Which two figures have straight sides?",
            _ => new QuestionWithTwoRightAnswers("##square", "##triangle", "##circle", "##ball"),
            [("square!triangle", true, "square!triangle"), ("circle", false, "circle"), ("triangle", false, "triangle"), ("", false, "")]
        ),
        [5] = new(
            "كم يساوي 2.5 + 1؟",
            "What is 2.5 + 1?",
            text => new SimpleQuestion(text, 1, 1, [new(1, 1)], @"#2.5 + @x0@#\ \ \cm", "1", "2", "3", "", ""),
            [
                ("٣,5", true, "3.5"),
                ("2.6", false, "2.6"),
                (" 03.50 ", true, "3.5"),
                ("-3.5", false, "-3.5"),
                ("3.5x", false, "3.5x"),
                (" ", false, ""),
                ("", false, ""),
            ]
        ),
        [6] = new(
            "أيّ كسر يساوي نصفًا؟",
            "Which fraction is one half?",
            text => new SimpleQuestion(text, 0, 1, [], @"##\frac{3}{6}", @"##\frac{2}{3}", @"##\frac{1}{3}", @"##\frac{3}{4}", "", ""),
            [
                (@"\frac{3}{6}", true, "SHTfrac{3}{6}"),
                (@"\frac{2}{3}", false, "SHTfrac{2}{3}"),
                (@"\frac{2}{3}!\frac{3}{6}", true, "SHTfrac{3}{6}"),
                ("", false, ""),
            ]
        ),
        [7] = new(
            "أيّ كسرين متساويان؟",
            "Which two fractions are equal?",
            _ => new QuestionWithTwoRightAnswers(@"##\frac{1}{2}", @"##\frac{2}{4}", @"##\frac{1}{3}", @"##\frac{3}{4}"),
            [
                (@"\frac{1}{2}!\frac{2}{4}", true, @"\frac{1}{2}!\frac{2}{4}"),
                (@"\frac{1}{3}!\frac{1}{2}", false, @"\frac{1}{2}!\frac{1}{3}"),
                (@"\frac{2}{4}", false, @"\frac{2}{4}"),
                ("", false, ""),
            ]
        ),
        [8] = new(
            "هل العدد 12 زوجي؟",
            "Is 12 an even number?",
            text => new SimpleQuestion(
                text,
                0,
                1,
                [],
                "##" + Terms.Get("yes"),
                "##" + Terms.Get("no"),
                "##" + Terms.Get("no"),
                "##" + Terms.Get("no"),
                "##" + Terms.Get("no"),
                "##" + Terms.Get("no")
            ),
            [("yes", true, "Yes"), ("no", false, "No"), ("no!yes", true, "Yes"), ("", false, "")]
        ),
        [11] = new(
            "أقسم، ثم أكتب الناتج والباقي.",
            "Divide. Write the quotient and the remainder.",
            text => CreateBoxQuestion(text, 2, "#17 - 14#", "#@x0@ - 15#"),
            [
                ("03!٢", true, "3!2"),
                ("3!", false, "3!No answer"),
                ("!2", false, "No answer!2"),
                ("2!3", false, "2!3"),
                ("3!two", false, "3!two"),
                ("!", false, "No answer!No answer"),
            ],
            "{0} ÷ 5 = []  <remainder> []"
        ),
        [12] = new(
            "أكمل الجدول بالأعداد الناقصة.",
            "Fill in the missing numbers.",
            text => CreateTableQuestion(text),
            [
                ("301!0299!701!٦٩٩", true, "301!0299!701!699"),
                ("301!!701!7a", false, "301!No answer!701!7a"),
                ("299!301!699!701", false, "299!301!699!701"),
                ("!!!", false, "No answer!No answer!No answer!No answer"),
            ]
        ),
        [15] = new(
            "أكتب عددين زوجيين مجموعهما 17 أو أكثر.",
            "Write two even numbers that add up to 17 or more.",
            text =>
            {
                var question = CreateBoxQuestion(text, 2, "##ModZero,@b0@,2!ModZero,@b1@,2!@b0@+@b1@>=@x0@", "8!10");
                question.setRelativeQus(true);
                return question;
            },
            [
                ("20!٤", true, "20!4"),
                ("7!10", false, "7!10"),
                ("8!10", true, "8!10"),
                ("8!8", false, "8!8"),
                ("20!", false, "20!No answer"),
                ("20!4+4", false, "20!4+4"),
                ("!", false, "No answer!No answer"),
            ],
            "[] + []"
        ),
        [16] = new(
            "أكتب العوامل الأولية للعدد 17 × 2 بأيّ ترتيب.",
            "Write the prime factors of 17 × 2 in any order.",
            text => CreateBoxQuestion(text, 2, "#@x0@#", "2"),
            [
                ("2!17", true, "2!17"),
                ("2!2", false, "2!2"),
                ("١٧!02", true, "17!2"),
                ("17!", false, "17!No answer"),
                ("!", false, "No answer!No answer"),
            ],
            "{0} × 2 = [] × []"
        ),
        [20] = new(
            "أرتّب الأعداد من الأصغر إلى الأكبر.",
            "Put the numbers in order, smallest first.",
            text => new FracAndSimpleSortingQuestions(
                new(text, 0, 4, null, "00", "01", "02", "03", ".", ".", 0, 0, qusPrefabNum: 9)
                {
                    FractionLimitations = [FixedFraction(1, 1, 2), FixedFraction(0, 3, 4), FixedFraction(2, 0, 1), FixedFraction(0, 2, 4)],
                }
            ),
            [
                ("0.5!0.75!1.5!2", true, "0.5!0.75!1.5!2"),
                ("0.5!1.5!0.75!2", false, "0.5!1.5!0.75!2"),
                ("2!1.5!0.75!0.5", false, "2!1.5!0.75!0.5"),
                ("", false, "0.75!2!0.5!1.5"),
            ],
            """{"kind":"sort"}"""
        ),
        [21] = new(
            "أحوّط الأشكال التي لُوِّن نصفها.",
            "Circle the shapes with one half coloured.",
            text => new SimpleQuestion(text, 1, 2, [new(4, 4)], "0", "3", ".", ".", ".", ".", qusPrefabNum: 9),
            [
                ("3!0", true, "3!0"),
                ("2!0", false, "2!0"),
                ("3!2!2!0", true, "3!0"),
                ("3", false, "3"),
                ("0!1!3", false, "0!1!3"),
                ("", false, ""),
            ],
            """{"kind":"circle","pictures":[{"kind":"fraction","shape":"circle","parts":2,"shaded":1},{"kind":"fraction","shape":"bar","parts":5,"shaded":2},{"kind":"fraction","shape":"circle","parts":3,"shaded":1},{"kind":"fraction","shape":"bar","parts":"x0","shaded":2}]}"""
        ),
    };

    static SimpleQuestion CreateBoxQuestion(string text, int boxCount, string firstAnswer, string secondAnswer) =>
        new(text, 1, boxCount, [new(17, 17)], firstAnswer, secondAnswer, ".", ".", ".", ".", 0, 0, ["@x0@"], qusPrefabNum: 9);

    /// <summary>
    /// Gives each of the three numbers a range of one value, so the fraction isn't random: 1, 1, 2
    /// is 1 1/2, which the sorting sample expects as 1.5.
    /// </summary>
    static List<Limitation> FixedFraction(int whole, int numerator, int denominator) =>
        [new(whole, whole), new(numerator, numerator), new(denominator, denominator)];

    /// <summary>
    /// The four answer texts are the row and column of the cells to fill in, counted from 0. 2,0 is
    /// 301 and 2,2 is 299, on either side of 300, and row 3 does the same around 700. A new row on
    /// top would shift these positions.
    /// </summary>
    static TableFractionQuestion CreateTableQuestion(string text) =>
        new(
            new(text, 0, 4, [], "2,0", "2,2", "3,0", "3,2", "", "")
            {
                FractionLimitations = [FixedFraction(300, 0, 1), FixedFraction(700, 0, 1)],
            },
            [
                [""],
                [Terms.Get("nextNo"), Terms.Get("theNumber"), Terms.Get("previousNo")],
                ["301", "@f0@", "299"],
                ["701", "@f1@", "699"],
            ],
            inTextBoxs: true
        );

    public static TheoryData<int, bool> MethodsInBothLanguages =>
        new(samples.Keys.SelectMany(method => new[] { (method, true), (method, false) }));

    Sample AddQuestion(int method, bool isArabic)
    {
        Language.SetLanguage(isArabic);
        var sample = samples[method];
        var tables = ContentCopies.Create();
        tables.Texts["q"] = new(sample.Arabic, sample.English);
        // Picture and sorting widgets are JSON objects, while box layouts are plain notation that
        // is stored as a JSON string. The check includes the quote because notation can start with
        // a brace too: {0} ÷ 5 = [] would fail to parse.
        tables.Widgets[9] = sample.Widget.StartsWith("{\"")
            ? JsonDocument.Parse(sample.Widget).RootElement
            : JsonSerializer.SerializeToElement(sample.Widget);
        Terms.UseTables(tables);
        // The bank gets a function and not a finished question, so the terms are read when the
        // question is created, with the language and tables set above.
        bank.Add(1, $"{method}", () => sample.CreateQuestion(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true)));
        listedQuestions.Add((1, 1));
        return sample;
    }

    /// <summary>Chooses or types the parts of an answer, which are separated by "!".</summary>
    void EnterAnswer(Window window, string answer)
    {
        // The control on screen decides how a part is entered, and empty parts do nothing. The
        // words yes and no are translated first, because button.Choice holds the text in the
        // current language. Zip pairs boxes with parts in order and ignores whatever is left over
        // on either side.
        var parts = answer.Split('!');
        if (main.currentAnswer is SortingAnswer)
            SortItems(window, parts);
        else if (main.button1!.Active)
            foreach (var part in parts.Where(part => part != ""))
                window.Click(
                    main.buttonsGUI!.FindAll<AnswerButton>()
                        .First(button => button.Choice == (part is "yes" or "no" ? Terms.Get(part) : part))
                        .btnImage
                );
        else if (main.currentAnswer is ImageChoiceAnswerCircler)
            foreach (var part in parts.Where(part => part != ""))
                window.Click(main.AnsParents!.Find($"picture{part}")!);
        else
            foreach (var (box, part) in main.canvas.FindAll<InputField>(shownOnly: true).Zip(parts))
                if (part != "")
                    window.Type(box, part);
    }

    /// <summary>
    /// Puts the items in place from first to last and reads the order again on each pass, because a
    /// drag also moves other items. From 0.75!2!0.5!1.5, the item 0.5 is found at 2 and dragged to
    /// 0 before the next one is looked for.
    /// </summary>
    void SortItems(Window window, string[] order)
    {
        var list = main.AnsParents!.Children[0].GetRequired<ArrangeItemsControl>();
        for (int index = 0; index < order.Length; index++)
        {
            var currentIndex = main.currentAnswer!.getStudentAnswer().Split('!').IndexOf(order[index]);
            // IndexOf gives -1 for a text that isn't in the list, such as the empty part of an
            // empty answer, and the list then stays in its start order.
            if (currentIndex == index || currentIndex < 0)
                continue;
            window.Drag(list.Items[currentIndex].Owner, list.Items[index].Owner);
            // Lets the window run on, so that the next pass reads the order the drag has led to.
            window.RunFor(.3);
        }
    }

    /// <summary>Sorts several choices alphabetically, because they are stored in the random order of their buttons.</summary>
    string SortChoices(string answer) => main.currentAnswer is MultibleChoice ? string.Join('!', answer.Split('!').Order()) : answer;

    public static TheoryData<int> MethodNumbers => new(samples.Keys);

    /// <summary>
    /// The answers of a sample are entered one after another in the same exercise, and the outcomes
    /// are collected in the same tuple form as sample.Answers. An entry thus states the whole
    /// expectation: what is entered, the verdict and the stored text.
    /// </summary>
    [AvaloniaTheory]
    [MemberData(nameof(MethodNumbers))]
    public void Every_answer_is_marked_as_expected(int method)
    {
        // One language has to be fixed, because the expected stored texts, such as Yes and No
        // answer, are English.
        var sample = AddQuestion(method, isArabic: false);
        var window = StartExercise();
        var results = Array.ConvertAll(sample.Answers, answer =>
        {
            // Each entry needs a fresh question, because an answer that is already marked can't be
            // changed.
            ShowQuestionAgain();
            window.RunFrames();
            EnterAnswer(window, answer.Given);
            // Read before CheckAnswer, so that the verdict for exams comes from the unmarked entry
            // and can be compared with the verdict from marking.
            var isRightInExam = main.currentAnswer!.getResult();
            var (isRight, storedAnswer) = CheckAnswer();
            Assert.Equal(isRightInExam, isRight);
            return (answer.Given, isRight, SortChoices(storedAnswer));
        });
        Assert.Equal(sample.Answers, results);
    }

    /// <summary>
    /// Takes one question through its stages in a fixed order: unanswered, answered wrong, marked
    /// and replayed, then right and replayed. Later steps compare with markedAnswer and signs from
    /// earlier ones, so they can't be moved freely. The numbers in the picture names follow this
    /// order.
    /// </summary>
    [AvaloniaTheory]
    [MemberData(nameof(MethodsInBothLanguages))]
    public void Questions_can_be_answered_marked_and_replayed_with_each_answer_method(int method, bool isArabic)
    {
        var sample = AddQuestion(method, isArabic);
        string rightAnswer = sample.Answers.First(answer => answer.IsRight).Given,
            wrongAnswer = sample.Answers.First(answer => !answer.IsRight).Given;
        var window = StartExercise();
        var pictureName = $"method-{method:00}-{Language.CurrentName}";
        window.SavePicture(pictureName + "-1-open");
        ScreenLayout.AssertNoFaults(window);
        // in method 20, pupils sort a list, so there is always an answer
        if (method != 20)
            Assert.Equal(main.currentAnswer!.getNoAnswerString(), main.currentAnswer.getStudentAnswer());
        // exams store "no answer" once, or once for each box, but never for a list to sort
        Assert.Equal(
            method switch
            {
                20 => 0,
                11 or 15 or 16 => 2,
                _ => 1,
            },
            main.currentAnswer!.getStuAnswerForDB().Split('!').Count(NoAnswer.Is)
        );
        // Marking an untouched question yields the stored text for no answer just once, whatever
        // the number of boxes. That includes the list of method 20, although it counts as always
        // having an answer above.
        Assert.Equal(NoAnswer.StoredText, main.MarkAnswer().PupilAnswer);
        window.SavePicture(pictureName + "-2-nothing-marked");

        ShowQuestionAgain();
        window.RunFrames();
        EnterAnswer(window, wrongAnswer);
        window.SavePicture(pictureName + "-3-answered");
        AssertUnchangedAfterLeaving(window);
        // After the return, the restored answer must still be judged as wrong, not just look the
        // same.
        Assert.False(main.currentAnswer.getResult());

        var markedAnswer = CheckAnswer();
        var signs = VerdictSigns;
        // Sorting shows the right order as a list, so the last text in each cell is compared.
        // Other questions must have a check mark at each part of theCorrectAnswer, and extra marks
        // are allowed, because a second right answer is kept in another field. The unit is cut off
        // first: 3.5\ \ \cm becomes 3.5.
        if (main.currentQuestion is SortingQuestion sorting)
            Assert.Equal(
                sorting.ItemTextsInOrder,
                main.AnsParents!.Find<SortedOrder>()!.Owner.Children.Select(cell => cell.FindAll<Text>().Last().Value)
            );
        else
            Assert.Superset(main.currentQuestion!.theCorrectAnswer.Split(@"\ \ ")[0].Split('!').ToHashSet(), signs.Right);
        window.RunFrames();
        EnterAnswer(window, rightAnswer);
        Assert.Equal(markedAnswer, CheckAnswer()); // a marked answer can't be changed, and marking it again has the same result
        window.SavePicture(pictureName + "-4-wrong");
        ScreenLayout.AssertNoFaults(window);
        ShowMarkedAnswer(markedAnswer.Answer, "0");
        window.SavePicture(pictureName + "-5-replayed");
        // Strict equivalence ignores the order but demands the same answers in both sets, so a
        // replay may neither lose nor add a sign.
        Assert.Equivalent(signs, VerdictSigns, strict: true);
        if (method is 1 or 5 or 6 or 8) // the pupil's answer is shown beside the right one, each with its heading
            Assert.True(AnswerUnderHeading(AnswerTab.PupilsAnswerTerm).FindChild("close")!.Active);
        // units are stored as formulas, but boxes must show them as plain text
        Assert.DoesNotContain(main.canvas.FindAll<InputField>(shownOnly: true), box => box.Value.Contains('\\'));
        if (main.currentAnswer is TextBoxPrefabAnswer)
        {
            ShowMarkedAnswer(markedAnswer.Answer, "1"); // an answer that was marked as right is shown as right, even if today's rules would reject it
            Assert.Empty(VerdictSigns.Wrong);
        }

        // A question that was left without an answer must stay open when it is shown again: the
        // right answer is entered afterwards and has to count.
        ShowWithAnswer(main.currentAnswer.getNoAnswerString());
        window.RunFrames();
        EnterAnswer(window, rightAnswer);
        markedAnswer = CheckAnswer();
        Assert.True(markedAnswer.IsRight);
        window.SavePicture(pictureName + "-6-right");
        ShowMarkedAnswer(markedAnswer.Answer, "1");
        window.SavePicture(pictureName + "-7-replayed-right");
        Assert.Empty(VerdictSigns.Wrong);
        // The replay gets a single text here even if there are several boxes: method 11 has two
        // boxes but receives one part.
        ShowMarkedAnswer(Terms.TranslationsOf(NoAnswer.Term).First(), "0");
        window.SavePicture(pictureName + "-8-replayed-empty");
    }

    /// <summary>
    /// Single fails if the heading is missing or shown twice. The result is the object two levels
    /// above the heading's owner, so a change in that nesting breaks the lookup.
    /// </summary>
    SceneObject AnswerUnderHeading(string headingTerm) =>
        main.canvas.FindAll<TextLocaliser>(shownOnly: true).Single(heading => heading.Term == headingTerm).Owner.Parent!.Parent!;

    /// <summary>The answers on the screen that have a check mark, and those that have a cross.</summary>
    (HashSet<string> Right, HashSet<string> Wrong) VerdictSigns => (AnswersWithSign("check"), AnswersWithSign("close"));

    /// <summary>
    /// Boxes, choice buttons and pictures keep their signs in different places, so each has its own
    /// query. A box or picture may lack the sign and is then left out, while a choice button must
    /// have that child, active or not. The name picture3 is reported as 3, as in stored answers.
    /// </summary>
    HashSet<string> AnswersWithSign(string sign) =>
        [
            .. main
                .canvas.FindAll<InputField>(shownOnly: true)
                .Where(box => box.FindChild(sign)?.Active == true)
                .Select(AnswerBoxExtensions.TypedText),
            .. main.buttonsGUI!.FindAll<AnswerButton>(shownOnly: true)
                .Where(button => button.Owner.FindChild(sign)!.Active)
                .Select(button => button.Choice),
            .. main
                .canvas.FindAll<Button>(shownOnly: true)
                .Where(picture => picture.FindChild("verdict")?.Find(sign) != null)
                .Select(picture => picture.Name.Replace("picture", "")),
        ];

    [AvaloniaFact]
    public void Yes_and_no_are_offered_once_each()
    {
        // Sample 8 fills its five wrong places with "no", so the screen has to drop the repeated
        // ones to end up with two buttons.
        AddQuestion(8, isArabic: false);
        StartExercise();
        Assert.Equal(["No", "Yes"], main.buttonsGUI!.FindAll<AnswerButton>(shownOnly: true).Select(button => button.Choice).Order());
    }

    /// <summary>Some stored results lack the second right answer, so the replay has to take it from the question.</summary>
    [AvaloniaFact]
    public void A_replay_shows_both_right_answers()
    {
        AddQuestion(2, isArabic: false);
        StartExercise();
        ShowQuestionAgain();
        // With this field emptied and just 4 passed as the right answer below, the check mark at 6
        // has to come from the question's own texts. The pupil's 7 must not get one.
        main.currentQuestion!.theSecondCorrectAnswer = "";
        main.currentAnswer!.setAnswerValues(["4"], ["4", "7"], "0");
        Assert.Equal(
            ["4", "6"],
            main.buttonsGUI!.FindAll<AnswerButton>(shownOnly: true)
                .Where(button => button.rightIcon.Active)
                .Select(button => button.Choice)
                .Order()
        );
    }

    [AvaloniaFact]
    public void If_only_one_choice_is_right_a_new_choice_replaces_the_old_one()
    {
        bank.Add(1, "2", () => new SimpleQuestion("", 0, 2, [], "##a", "##b", "##c", "##d", "", ""));
        listedQuestions.Add((1, 1));
        var window = StartExercise();
        EnterAnswer(window, "b");
        Assert.False(main.currentAnswer!.getResult());
        // The choice b isn't clicked again, so the result is right only if a has replaced it.
        EnterAnswer(window, "a");
        Assert.True(main.currentAnswer.getResult());
    }

    [AvaloniaFact]
    public void If_only_one_picture_is_right_the_circle_moves_to_the_last_one()
    {
        AddQuestion(21, isArabic: false);
        var window = StartExercise();
        // Sample 21 needs two circles, so the count is lowered to 1 on the open question, and
        // storeAnswer is called before a picture is clicked. Of the clicks below, picture 2 has
        // one of three parts coloured and picture 0 one of two, so the circle must end on 0.
        main.currentQuestion!.answerNum = 1;
        main.currentAnswer!.storeAnswer();
        EnterAnswer(window, "2!0");
        Assert.True(main.currentAnswer.getResult());
    }

    /// <summary>
    /// Replays a stored answer, where isCorrect is the stored verdict: "1" for right and "0" for
    /// wrong. The question is shown again first, because the right answer is read from the one that
    /// is then on screen.
    /// </summary>
    private protected override void ShowMarkedAnswer(string answer, string isCorrect)
    {
        ShowQuestionAgain();
        var (question, rightAnswer) = (main.currentQuestion!, main.currentQuestion!.theCorrectAnswer);
        // For these questions theCorrectAnswer holds one text of the pair, so the second is added
        // to give a list such as 4!6.
        if (question is QuestionWithTwoRightAnswers)
            rightAnswer += "!" + question.theSecondCorrectAnswer;
        main.currentAnswer!.setAnswerValues(rightAnswer.Split('!'), answer.Split('!'), isCorrect);
    }
}
