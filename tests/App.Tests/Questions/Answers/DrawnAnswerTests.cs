using Avalonia.Headless.XUnit;
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

/// <summary>Answers on number lines and squared paper, each with a question as the stock has it.</summary>
public sealed class DrawnAnswerTests : AnswerTest
{
    /// <summary>A question on squared paper: a point, a circle, or a figure to copy three units further.</summary>
    sealed class OnPaper(string text, string correct, string[] solutions, string corners = "") : Question
    {
        public override string getQuestion() => text;

        public override List<string> getValues() => ["C"];

        public override void prepareUI(SceneObject? textQuestion)
        {
            var chart = TheMain.theMainObj.chart!;
            chart.Active = true;
            answerValue = [.. corners.Split(' ')];
            if (corners == "")
                return;
            var shape = GridGeometry.Points(corners.Replace(' ', '!')).Select(corner => corner - (3, 0));
            chart.Need<SquaredPaper>().Path("shape1", new(Colours.Orange), shape.Append(shape.First()));
        }

        public override void getAnswer() => (solution1, solution2, solution3) = (solutions[0], solutions[1], solutions[2]);

        public override void checkAnswer() => theCorrectAnswer = correct;
    }

    /// <summary>Taps: "3,5" on paper, "4" on a mark of a line, "2>6" from mark to mark, "dashed" on a button, "box:1" into the next box.</summary>
    sealed record Sample(
        int Method,
        string Arabic,
        string English,
        Func<string, Question> Make,
        string Wrong,
        string Right,
        string RightText
    );

    static readonly Dictionary<string, Sample> samples = new()
    {
        ["point"] = new(
            4,
            "أعيّن النقطة (3 , 7).",
            "Mark the point (3, 7).",
            text => new OnPaper(text, "3,7", ["3", "7", ""]),
            "2,2 7,3",
            "7,3 3,7",
            "3,7"
        ),
        ["circle"] = new(
            9,
            "أرسم دائرة مركزها (5 , 4) وطول نصف قطرها 2.",
            "Draw a circle with its centre at (5, 4) and a radius of 2.",
            text => new OnPaper(text, "5,4", ["5", "4", "2"]),
            "5,4 7,6",
            "1,1 2,2 3,3 5,4 5,1 5,1>5,2",
            "5,4,2"
        ),
        ["figure"] = new(
            13,
            "أنسخ المستطيل 3 وحدات إلى اليمين.",
            "Copy the rectangle three units to the right.",
            text =>
                With(new OnPaper(text, "3", ["", "", ""], "3,1 3,5 6,5 6,1"), 13, new DrawwithShiftingShapeAnswerProperties("left", 0, 11)),
            "3,1 6,5 3,5 6,1",
            "8,8 8,8 6,5 6,3 6,1 3,1 3,5 6,5",
            "6,5,6,3,6,1,3,1,3,5,"
        ),
        ["line"] = new(
            25,
            "المدخلات 1 و 2، والمخرجات @x3@ و @x4@. أرسم المستقيم الذي تقع عليه النقطتان.",
            "The inputs 1 and 2 have the outputs @x3@ and @x4@. Draw the line through both points.",
            text => new SimpleQuestion(
                text,
                5,
                1,
                [new(1, 2), new(2, 3), new(2, 2), new LimitationLabel("@x0@*@x2@+1"), new LimitationLabel("@x1@*@x2@+1")],
                "##@x0@,@x3@",
                "##@x1@,@x4@",
                ".",
                ".",
                ".",
                ".",
                qusPrefabNum: 0
            ),
            "1,3 3,3",
            "1,1 1,1 5,5 0,1>3,7",
            "0,1!3,7"
        ),
        ["region"] = new(
            24,
            @"أمثّل حل المتباينة: @l0@",
            "Draw the solutions of this inequality: @l0@",
            text => new TexSimpleQuestion(
                new(
                    text,
                    3,
                    1,
                    [new(2, 2), new LimitationLabel("1/@x0@"), new(1, 1)],
                    "@x1@!@x2@!l!d",
                    ".",
                    ".",
                    ".",
                    ".",
                    ".",
                    0,
                    0,
                    [@"@x0@$\large \bf y$ - $\large \bf x$ \less #@x0@ * @x2@#"]
                )
            ),
            "0,1 4,4 9,2",
            "dashed 0,1 6,4 9,1",
            "0,1,6,4!l!d"
        ),
        ["number"] = new(
            14,
            "أعيّن العدد @x0@ على خط الأعداد.",
            "Mark the number @x0@ on the number line.",
            text =>
                With(
                    new SimpleQuestion(text, 1, 1, [new(-4, -4)], "#@x0@#", "#@x0@ + 1#", "#@x0@ - 1#", "#@x0@ - 2#", "", ""),
                    14,
                    new NumberLineAnswerProperties(-9, 9, 1, "e", false, false, false)
                ),
            "12",
            "3>5",
            "-4"
        ),
        ["fraction"] = new(
            14,
            @"أعيّن الكسر @l0@ على خط الأعداد.",
            "Mark the fraction @l0@ on the number line.",
            text =>
                With(
                    new TexSimpleQuestion(
                        new(text, 2, 1, [new(2, 2), new(6, 6)], "#@x0@ / @x1@#", ".", ".", ".", ".", ".", 0, 0, [@"##\frac{@x0@}{@x1@}"])
                    ),
                    14,
                    new NumberLineAnswerProperties(0, 6, 1, "", false, false, true)
                ),
            "3",
            "2",
            "0.33"
        ),
        ["boxes"] = new(
            14,
            "أكتب الكسور الناقصة.",
            "Write the missing fractions.",
            text => Missing(text, new(0, 10, 1, "", false, true, true, false), 4, 7),
            "box:4 box:8 box:10 box:10",
            "box:4 box:٧ box:10 box:10",
            "4^7^10^10"
        ),
        ["double"] = new(
            14,
            "أكتب الكسور الناقصة على الخطين.",
            "Write the missing fractions on both lines.",
            text => Missing(text, new(0, 5, 1, "a", true, true, true, true), 1, 3),
            "box:1 box:1 box:3 box:3 box:5 box:5 box:5 box:5", // equal fractions, but those of the other line
            "box:1 box:2 box:3 box:6 box:5 box:10 box:5 box:10",
            "1^2^3^6^5^10^5^10"
        ),
        ["range"] = new(
            23,
            "أمثّل حل المتباينة على خط الأعداد: @l0@",
            "Draw the solutions on the number line: @l0@",
            text =>
                With(
                    new TexSimpleQuestion(
                        new(
                            text,
                            3,
                            1,
                            [new(5, 5), new(2, 2), new LimitationLabel("@x0@-@x1@")],
                            "##O,-inf!O,@x0@",
                            ".",
                            ".",
                            ".",
                            ".",
                            ".",
                            0,
                            0,
                            [@"##x \less @x0@"]
                        )
                    ),
                    23,
                    new NumberLineRangeProperties(new LimitationLabel("@x0@-@x1@"), 1, 11, 1)
                ),
            "3>10",
            "0>3 3",
            "O,-inf!O,5"
        ),
    };

    static Question With(Question question, int method, AnswerProperties settings)
    {
        question.setAnswerProperties(method, settings);
        return question;
    }

    static Question Missing(string text, NumberLineAnswerProperties line, int first, int second) =>
        new NumberLineInputField(
            new(text, 3, 1, [new(first, first), new(second, second), new(10, 10)], "#@x0@,@x1@,@x2@#", ".", ".", ".", ".", ".", 0, 0),
            line
        );

    public static TheoryData<string, bool> Samples => new(samples.Keys.SelectMany(name => new[] { (name, true), (name, false) }));

    void Give(Window window, string taps)
    {
        // numerators first; for each place the lower line first
        var boxes = new Queue<InputField>(
            main.AnsParents!.All<InputField>()
                .OrderByDescending(box => box.Name)
                .ThenBy(box => box.Position.X)
                .ThenByDescending(box => box.Parent!.SiblingIndex)
        );
        foreach (var tap in taps.Split(' '))
            if (tap.StartsWith("box:"))
                window.Type(boxes.Dequeue(), tap[4..]);
            else if (tap == "dashed")
                window.Click(main.AnsParents.Find(tap)!);
            else if (GridGeometry.Points(tap) is [var point])
                window.Click(Paper(), Paper().PlaceOf(point.X, point.Y));
            else if (GridGeometry.Points(tap) is [var one, var other])
                window.DragAlong(Paper(), [Paper().PlaceOf(one.X, one.Y), Paper().PlaceOf(other.X, other.Y)]);
            else if (tap.Split('>') is [var from, var to])
                window.DragAlong(Line, [On(from), On(to)]);
            else
                window.Click(Line, On(tap));
    }

    GraphChart Paper() => main.AnsParents!.Find<GraphChart>() ?? main.chart!;

    SceneObject Line => main.AnsParents!.Find<NumberLine>()!.Object;

    Vec On(string mark) => (Line.Need<NumberLine>().Sketch.X(int.Parse(mark)) - Line.Width / 2, 0);

    (Sample, Window) Ask(string name, bool arabic, double height = 2277)
    {
        Language.Choose(arabic);
        var sample = samples[name];
        var tables = Written.Copy();
        tables.Texts["q"] = new(sample.Arabic, sample.English);
        Terms.Use(tables);
        bank.Add(1, $"{sample.Method}", () => sample.Make(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true)));
        listed.Add((1, 1));
        return (sample, Start(height));
    }

    /// <summary>Unfinished answers are stored, too, also after one tap too many.</summary>
    [AvaloniaTheory]
    [InlineData("circle", "5,4", "5,4,no radius")]
    [InlineData("circle", "5,4 5,2 6,6", "No Answer")]
    [InlineData("circle", "5,4 5,2 6,6 2,2", "2,2,no radius")]
    [InlineData("figure", "3,1 3,5", "3,1,3,5,")]
    [InlineData("figure", "3,1 3,5 3,1", "")]
    [InlineData("figure", "3,1 3,5 6,5 6,1 8,8", "3,1,3,5,6,5,6,1,8,8,")]
    [InlineData("line", "1,3", "1,3")]
    [InlineData("line", "1,3 1,3", "No Answer")]
    [InlineData("region", "dashed", "!!d")]
    [InlineData("region", "3,3 0,1>6,4", "0,1,6,4!!s")]
    [InlineData("region", "0,1>6,5 3,6 6,5>6,4", "0,1,6,4!!s")] // the line's second point moves
    [InlineData("region", "0,1 6,4 3,3 3,3", "0,1,6,4!!s")] // a second tap on a side takes it away
    [InlineData("region", "0,1 6,4 2,2", "0,1,6,4!!s")] // a point on the line belongs to neither side
    [InlineData("region", "0,1 6,4 3,3 2,2", "0,1,6,4!r!s")] // so the side that was tapped before stays
    [InlineData("range", "5", "C,7")]
    [InlineData("boxes", "box:4! box: box:x", "4^noAnswer^x^noAnswer")]
    public void Half_an_answer_is_kept(string name, string taps, string answer)
    {
        var (_, window) = Ask(name, arabic: true, height: 1700);
        Give(window, taps);
        window.Save($"half-{name}");
        Assert.Equal(answer, main.currentAnswer!.getStudentAnswer());
        Return(answer);
        Assert.Equal((false, answer), Marked());
        Replay(answer, "0");
    }

    /// <summary>The side is also shaded beside the ends of a steep line.</summary>
    [AvaloniaTheory]
    [InlineData("3,0 4,5", "9,1", "2,7")]
    [InlineData("4,0 3,5", "9,1", "1,2")]
    [InlineData("3,0 4,5", "1,8", "9,9")]
    [InlineData("1,4 9,5", "2,9", "8,1")]
    [InlineData("4,0 4,5", "9,1", "1,2")]
    public void A_side_is_shaded_to_the_edges_of_the_paper(string line, string side, string other)
    {
        var (_, window) = Ask("region", arabic: false);
        string At(string point) =>
            point.Split(',') is [var x, var y] ? window.ColourAt(Paper(), Paper().PlaceOf(int.Parse(x) + .3, int.Parse(y) + .3)) : "";
        var (paper, corners) = (At(side), new[] { "0,0", "9,0", "0,9", "9,9" });
        Give(window, $"{line} {side}");
        window.Save($"side-{line}-{side}");
        Assert.Equal((false, true), (At(side) == paper, At(other) == paper));
        var half = HalfPlane.Read(main.currentAnswer!.getStudentAnswer());
        Assert.All(corners, corner =>
            Assert.Equal(half.SideWith(GridGeometry.Points(corner)[0] + (.3, .3)) == half.Side, At(corner) != paper)
        );
    }

    /// <summary>The right answer's places on squared paper, or its mark on a number line.</summary>
    [AvaloniaTheory]
    [InlineData("point", "3,7")]
    [InlineData("circle", "5,4 5,2 3,4")]
    [InlineData("figure", "3,1 3,5 6,5 6,1")]
    [InlineData("line", "0,1 3,7")]
    [InlineData("number", "5")]
    [InlineData("fraction", "2")]
    public void The_right_answer_is_drawn_with_a_wrong_one(string name, string places)
    {
        var (sample, window) = Ask(name, arabic: false);
        Give(window, sample.Wrong);
        Assert.False(Marked().IsRight);
        if (GridGeometry.Points(places) is { Count: > 0 } points)
            Assert.All(points, point => Assert.Contains(Colours.Green, Around(point)));
        else
            Assert.Equal(places, $"{Line.Need<NumberLine>().Sketch.Pins.Single(pin => pin.Verdict == Verdict.Right).At}");

        IEnumerable<string> Around(Vec point) => // a mark has a white sign in its middle
            new[] { 0, .1 }.Select(beside => window.ColourAt(Paper(), Paper().PlaceOf(point.X + beside, point.Y)));
    }

    [AvaloniaTheory]
    [InlineData("0,1 4,3 6,1", SquaredPaper.Right)] // the line isn't dashed
    [InlineData("dashed 0,1 4,4 6,1", SquaredPaper.Wrong)]
    public void Points_of_the_right_line_are_marked_as_right(string taps, string mark)
    {
        var (_, window) = Ask("region", arabic: false);
        Give(window, taps);
        Assert.False(Marked().Item1);
        Assert.Equal(2, Paper()[mark]!.Count);
    }

    /// <summary>The figure stays on the squared paper while pupils draw its image there.</summary>
    [AvaloniaFact]
    public void A_reflected_figure_is_drawn_and_marked()
    {
        Language.Choose(arabic: false);
        Terms.Use(Written.Copy());
        bank.Add(1, "13", () => new Questions.Topics.Reflecting1());
        listed.Add((1, 1));
        var window = Start(2277);
        var image = main.currentQuestion!.answerValue;
        Give(window, string.Join(' ', main.currentQuestion.Values.Chunk(2).Select(corner => GridGeometry.Text((corner[0], corner[1]))))); // draws the figure itself, and not its reflection
        Assert.False(Marked().Item1);
        Return(main.currentAnswer!.getNoAnswerString());
        window.Settle();
        Give(window, string.Join(' ', image));
        window.Save("drawn-reflection");
        Assert.True(Marked().Item1);
        Assert.Equal(5, main.chart!["shape0"]!.Count);
    }

    [AvaloniaFact]
    public void Typing_begins_on_the_upper_line()
    {
        var (_, window) = Ask("double", arabic: true);
        window.Type("2");
        Assert.Equal("2", main.AnsParents!.All<InputField>().MaxBy(box => box.ToScreen((0, 0)).Y)!.Value);
    }

    [AvaloniaTheory]
    [MemberData(nameof(Samples))]
    public void Asked_answered_marked_and_replayed(string name, bool arabic)
    {
        var (sample, window) = Ask(name, arabic);
        var picture = $"drawn-{name}-{Language.Current}";
        window.Save(picture + "-1-open");
        Looks.AreFine(window);
        Assert.Equal(
            (false, main.currentAnswer!.getNoAnswerString()),
            (main.currentAnswer.getResult(), main.currentAnswer.getStudentAnswer())
        );

        Give(window, sample.Wrong);
        window.Save(picture + "-2-answered");
        LeaveAndComeBack(window);
        var kept = main.currentAnswer.getStuAnswerForDB();
        Assert.False(main.currentAnswer.getResult());
        Assert.Equal((false, kept), Marked());
        Assert.Equal((false, kept), Marked()); // the second press of the button marks once more
        window.Save(picture + "-3-wrong");
        Looks.AreFine(window);
        if (name == "region")
            IsShownWithSolution(window);
        LooksAsMarked(window, isCorrect: "0");
        window.Save(picture + "-4-replayed");

        Return(main.currentAnswer.getNoAnswerString());
        window.Settle();
        Give(window, sample.Right);
        LeaveAndComeBack(window); // in an exam, coming back to a question doesn't show that the answer is right
        Assert.Equal((true, sample.RightText), Marked());
        window.Save(picture + "-5-right");
        Give(window, sample.Wrong); // a marked answer can't be changed
        Assert.Equal((true, sample.RightText), (main.currentAnswer.getResult(), main.currentAnswer.getStuAnswerForDB()));
        LooksAsMarked(window, isCorrect: "1");
        window.Save(picture + "-6-replayed-right");
        Replay(Terms.InAll(NoAnswer.Term).First(), "0");
        window.Save(picture + "-7-replayed-empty");
    }
}
