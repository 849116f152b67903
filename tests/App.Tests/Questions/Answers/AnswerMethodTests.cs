using System.Text.Json;
using Avalonia.Headless.XUnit;
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

/// <summary>Every way to answer on its screen: asked, answered, marked, left and returned to, and replayed from a stored result.</summary>
public sealed class AnswerMethodTests : AnswerTest
{
    sealed class TwoRight(string one, string other, string third, string fourth)
        : SimpleQuestion(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true), 0, 2, [], one, other, third, fourth, "", "")
    {
        public override void checkAnswer() => (theCorrectAnswer, theSecondCorrectAnswer) = (answers[0], doOperatorAndFillVars(answer0));
    }

    /// <summary>
    /// A question for the method, and what pupils do with it: the taps or the boxes, the verdict, and the answer as results keep it.
    /// The pictures show the first right answer and the first wrong one.
    /// </summary>
    sealed record Sample(
        string Arabic,
        string English,
        Func<string, Question> Make,
        (string Given, bool IsRight, string Stored)[] Answers,
        string Widget = ""
    );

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
            _ => new TwoRight("4", "6", "5", "7"),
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
            _ => new TwoRight("##square", "##triangle", "##circle", "##ball"),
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
            _ => new TwoRight(@"##\frac{1}{2}", @"##\frac{2}{4}", @"##\frac{1}{3}", @"##\frac{3}{4}"),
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
            text => Boxes(text, 2, "#17 - 14#", "#@x0@ - 15#"),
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
            text => Neighbours(text),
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
                var question = Boxes(text, 2, "##ModZero,@b0@,2!ModZero,@b1@,2!@b0@+@b1@>=@x0@", "8!10");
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
            text => Boxes(text, 2, "#@x0@#", "2"),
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
                    Fractions = [Fraction(1, 1, 2), Fraction(0, 3, 4), Fraction(2, 0, 1), Fraction(0, 2, 4)],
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

    static SimpleQuestion Boxes(string text, int boxes, string first, string second) =>
        new(text, 1, boxes, [new(17, 17)], first, second, ".", ".", ".", ".", 0, 0, ["@x0@"], qusPrefabNum: 9);

    static List<Limitation> Fraction(int whole, int numerator, int denominator) =>
        [new(whole, whole), new(numerator, numerator), new(denominator, denominator)];

    static TableFractionQuestion Neighbours(string text) =>
        new(
            new(text, 0, 4, [], "2,0", "2,2", "3,0", "3,2", "", "") { Fractions = [Fraction(300, 0, 1), Fraction(700, 0, 1)] },
            [
                [""],
                [Terms.Get("nextNo"), Terms.Get("theNumber"), Terms.Get("previousNo")],
                ["301", "@f0@", "299"],
                ["701", "@f1@", "699"],
            ],
            inTextBoxs: true
        );

    public static TheoryData<int, bool> Methods => new(samples.Keys.SelectMany(method => new[] { (method, true), (method, false) }));

    Sample Ask(int method, bool arabic)
    {
        Language.Choose(arabic);
        var sample = samples[method];
        var tables = Written.Copy();
        tables.Texts["q"] = new(sample.Arabic, sample.English);
        tables.Widgets[9] = sample.Widget.StartsWith("{\"")
            ? JsonDocument.Parse(sample.Widget).RootElement
            : JsonSerializer.SerializeToElement(sample.Widget);
        Terms.Use(tables);
        bank.Add(1, $"{method}", () => sample.Make(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true)));
        listed.Add((1, 1));
        return sample;
    }

    /// <summary>Taps or types the parts of an answer.</summary>
    void Give(Window window, string answer)
    {
        var parts = answer.Split('!');
        if (main.currentAnswer is SortingAnswer)
            Sort(window, parts);
        else if (main.button1!.Active)
            foreach (var part in parts.Where(part => part != ""))
                window.Click(
                    main.buttonsGUI!.All<AnswerButton>()
                        .First(face => face.Choice == (part is "yes" or "no" ? Terms.Get(part) : part))
                        .btnImage
                );
        else if (main.currentAnswer is ImageChoiceAnswerCircler)
            foreach (var part in parts.Where(part => part != ""))
                window.Click(main.AnsParents!.Find($"picture{part}")!);
        else
            foreach (var (box, part) in main.canvas.All<InputField>(shownOnly: true).Zip(parts))
                if (part != "")
                    window.Type(box, part);
    }

    void Sort(Window window, string[] order)
    {
        var list = main.AnsParents!.Children[0].Need<ArrangeItemsControl>();
        for (int place = 0; place < order.Length; place++)
        {
            var now = main.currentAnswer!.getStudentAnswer().Split('!').IndexOf(order[place]);
            if (now == place || now < 0)
                continue;
            window.Drag(list.Items[now].Object, list.Items[place].Object);
            window.Pass(.3);
        }
    }

    /// <summary>Several choices are stored in the order of their buttons, which are shuffled.</summary>
    string Ordered(string answer) => main.currentAnswer is MultibleChoice ? string.Join('!', answer.Split('!').Order()) : answer;

    public static TheoryData<int> Numbers => new(samples.Keys);

    [AvaloniaTheory]
    [MemberData(nameof(Numbers))]
    public void Whatever_a_pupil_does_gets_its_verdict(int method)
    {
        var sample = Ask(method, arabic: false);
        var window = Start();
        var marked = Array.ConvertAll(sample.Answers, answer =>
        {
            Rebuild();
            window.Settle();
            Give(window, answer.Given);
            var inExam = main.currentAnswer!.getResult();
            var (isRight, stored) = Marked();
            Assert.Equal(inExam, isRight);
            return (answer.Given, isRight, Ordered(stored));
        });
        Assert.Equal(sample.Answers, marked);
    }

    [AvaloniaTheory]
    [MemberData(nameof(Methods))]
    public void Asked_answered_marked_and_replayed(int method, bool arabic)
    {
        var sample = Ask(method, arabic);
        string right = sample.Answers.First(answer => answer.IsRight).Given,
            wrong = sample.Answers.First(answer => !answer.IsRight).Given;
        var window = Start();
        var picture = $"method-{method:00}-{Language.Current}";
        window.Save(picture + "-1-open");
        Looks.AreFine(window);
        if (method != 20)
            Assert.Equal(main.currentAnswer!.getNoAnswerString(), main.currentAnswer.getStudentAnswer()); // in method 20, the order of the items is always an answer
        // exams store "no answer" once, or for each box
        Assert.Equal(
            method switch
            {
                20 => 0,
                11 or 15 or 16 => 2,
                _ => 1,
            },
            main.currentAnswer!.getStuAnswerForDB().Split('!').Count(NoAnswer.Is)
        );
        Assert.Equal(NoAnswer.Stored, main.MarkAnswer().Given);
        window.Save(picture + "-2-nothing-marked");

        Rebuild();
        window.Settle();
        Give(window, wrong);
        window.Save(picture + "-3-answered");
        LeaveAndComeBack(window);
        Assert.False(main.currentAnswer.getResult());

        var given = Marked();
        var signs = Signs;
        if (main.currentQuestion is SortingQuestion sorting)
            Assert.Equal(
                sorting.InOrder,
                main.AnsParents!.Find<SortedOrder>()!.Object.Children.Select(cell => cell.All<Text>().Last().Value)
            );
        else
            Assert.Superset(main.currentQuestion!.theCorrectAnswer.Split(@"\ \ ")[0].Split('!').ToHashSet(), signs.Right);
        window.Settle();
        Give(window, right);
        Assert.Equal(given, Marked()); // the second press of the button marks once more, and nothing can be changed any more
        window.Save(picture + "-4-wrong");
        Looks.AreFine(window);
        Replay(given.Answer, "0");
        window.Save(picture + "-5-replayed");
        Assert.Equivalent(signs, Signs, strict: true);
        if (method is 1 or 5 or 6 or 8) // the pupil's answer is shown beside the right one, each with its heading
            Assert.True(Named(AnswerTab.Pupils).Child("close")!.Active);
        Assert.DoesNotContain(main.canvas.All<InputField>(shownOnly: true), box => box.Value.Contains('\\')); // stored units are formulas, and boxes show them as plain text
        if (main.currentAnswer is TextBoxPrefabAnswer)
        {
            Replay(given.Answer, "1"); // an answer that was marked as right stays right, even if the rules are others today
            Assert.Empty(Signs.Wrong);
        }

        Return(main.currentAnswer.getNoAnswerString());
        window.Settle();
        Give(window, right);
        given = Marked();
        Assert.True(given.IsRight);
        window.Save(picture + "-6-right");
        Replay(given.Answer, "1");
        window.Save(picture + "-7-replayed-right");
        Assert.Empty(Signs.Wrong);
        Replay(Terms.InAll(NoAnswer.Term).First(), "0");
        window.Save(picture + "-8-replayed-empty");
    }

    SceneObject Named(string whose) =>
        main.canvas.All<Localised>(shownOnly: true).Single(name => name.Term == whose).Object.Parent!.Parent!;

    /// <summary>What bears a check mark, and what a cross.</summary>
    (HashSet<string> Right, HashSet<string> Wrong) Signs => (With("check"), With("close"));

    HashSet<string> With(string sign) =>
        [
            .. main.canvas.All<InputField>(shownOnly: true).Where(box => box.Child(sign)?.Active == true).Select(AnswerBoxes.Typed),
            .. main.buttonsGUI!.All<AnswerButton>(shownOnly: true)
                .Where(face => face.Object.Child(sign)!.Active)
                .Select(face => face.Choice),
            .. main
                .canvas.All<Button>(shownOnly: true)
                .Where(picture => picture.Child("verdict")?.Find(sign) != null)
                .Select(picture => picture.Name.Replace("picture", "")),
        ];

    [AvaloniaFact]
    public void Yes_and_no_are_offered_once_each()
    {
        Ask(8, arabic: false);
        Start();
        Assert.Equal(["No", "Yes"], main.buttonsGUI!.All<AnswerButton>(shownOnly: true).Select(face => face.Choice).Order());
    }

    /// <summary>Not every record keeps the second right answer.</summary>
    [AvaloniaFact]
    public void A_replay_shows_both_right_answers()
    {
        Ask(2, arabic: false);
        Start();
        Rebuild();
        main.currentQuestion!.theSecondCorrectAnswer = "";
        main.currentAnswer!.setAnswerValues(["4"], ["4", "7"], "0");
        Assert.Equal(
            ["4", "6"],
            main.buttonsGUI!.All<AnswerButton>(shownOnly: true).Where(face => face.rightIcon.Active).Select(face => face.Choice).Order()
        );
    }

    [AvaloniaFact]
    public void Where_one_choice_is_right_another_takes_its_place()
    {
        bank.Add(1, "2", () => new SimpleQuestion("", 0, 2, [], "##a", "##b", "##c", "##d", "", ""));
        listed.Add((1, 1));
        var window = Start();
        Give(window, "b");
        Assert.False(main.currentAnswer!.getResult());
        Give(window, "a");
        Assert.True(main.currentAnswer.getResult());
    }

    [AvaloniaFact]
    public void Where_one_picture_is_right_the_circle_moves_to_it()
    {
        Ask(21, arabic: false);
        var window = Start();
        main.currentQuestion!.answerNum = 1;
        main.currentAnswer!.storeAnswer();
        Give(window, "2!0");
        Assert.True(main.currentAnswer.getResult());
    }

    private protected override void Replay(string answer, string isCorrect)
    {
        Rebuild();
        var (question, right) = (main.currentQuestion!, main.currentQuestion!.theCorrectAnswer);
        if (question is TwoRight)
            right += "!" + question.theSecondCorrectAnswer;
        main.currentAnswer!.setAnswerValues(right.Split('!'), answer.Split('!'), isCorrect);
    }
}
