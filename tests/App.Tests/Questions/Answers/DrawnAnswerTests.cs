/*
 * Plays drawn answers through the exercise screen in a headless window: taps and drags go in, and
 * the stored text, the mark and the colours are compared with what is expected. Each sample pairs
 * a question with taps for a wrong and a right answer. StartQuestion puts the question into the
 * bank and opens the exercise, EnterAnswer turns tap texts into clicks, drags and typing, and the
 * tests then check, reopen or replay the answer with inherited helpers. A marked answer can't be
 * changed, so tests show the question afresh before a second attempt.
 */
using Avalonia.Headless.XUnit;
using Window = Avalonia.Controls.Window;

namespace Vantoq.App.Tests;

/// <summary>Tests answers that pupils draw on number lines and squared paper, with questions like those in the question banks.</summary>
public sealed class DrawnAnswerTests : AnswerTest
{
    /// <summary>A question on squared paper: a point, a circle, or a figure to copy three units further.</summary>
    sealed class SquaredPaperQuestion(string text, string rightAnswer, string[] solutions, string corners = "") : Question
    {
        public override string getQuestion() => text;

        public override List<string> getValues() => ["C"];

        public override void prepareUI(SceneObject? textQuestion)
        {
            var chart = TheMain.theMainObj.chart!;
            chart.Active = true;
            // These are the corners of the right answer, not of the figure on the paper. Without
            // corners, the list holds one empty text.
            answerValue = [.. corners.Split(' ')];
            if (corners == "")
                return;
            // The given figure lies three units to the left of the right answer: the corners 3,1
            // 3,5 6,5 6,1 become 0,1 0,5 3,5 3,1. The first corner is added again at the end to
            // close the outline.
            var shape = GridGeometry.ParsePoints(corners.Replace(' ', '!')).Select(corner => corner - (3, 0));
            chart.GetRequired<SquaredPaper>().DrawPath("shape1", new(Colours.Orange), shape.Append(shape.First()));
        }

        /// <summary>
        /// Needs three texts, even if some are empty. For the circle they are the x and y of the
        /// centre and the radius.
        /// </summary>
        public override void getAnswer() => (solution1, solution2, solution3) = (solutions[0], solutions[1], solutions[2]);

        /// <summary>
        /// For the figure this is only "3"; its corners are in answerValue.
        /// </summary>
        public override void checkAnswer() => theCorrectAnswer = rightAnswer;
    }

    /// <summary>
    /// A question, with the taps for a wrong and a right answer: "3,5" is a point on squared paper, "4" a mark of a number line, "2>6" a drag from
    /// mark to mark, and "dashed" a button. "box:1" types 1 into the next box.
    /// </summary>
    sealed record Sample(
        int AnswerMethod,
        string Arabic,
        string English,
        Func<string, Question> CreateQuestion,
        string Wrong,
        string Right,
        string RightText
    );

    /// <summary>
    /// The key is the name that the test rows use. Ranges such as new(2, 2) have equal bounds, so
    /// the numbers are known in advance and the taps can be fixed: in "fraction" the question is
    /// always 2/6, so mark 2 of 6 is right and is stored as 0.33. The right taps often contain a
    /// detour, so that correcting an answer is tested as well. In "range", mark 0 is minus infinity
    /// and mark 3 stands for 5: the drag 0&gt;3 draws the range, and the next tap on mark 3 opens
    /// its end.
    /// </summary>
    static readonly Dictionary<string, Sample> samples = new()
    {
        ["point"] = new(
            4,
            "أعيّن النقطة (3 , 7).",
            "Mark the point (3, 7).",
            text => new SquaredPaperQuestion(text, "3,7", ["3", "7", ""]),
            "2,2 7,3",
            "7,3 3,7",
            "3,7"
        ),
        ["circle"] = new(
            9,
            "أرسم دائرة مركزها (5 , 4) وطول نصف قطرها 2.",
            "Draw a circle with its centre at (5, 4) and a radius of 2.",
            text => new SquaredPaperQuestion(text, "5,4", ["5", "4", "2"]),
            "5,4 7,6",
            "1,1 2,2 3,3 5,4 5,1 5,1>5,2",
            "5,4,2"
        ),
        ["figure"] = new(
            13,
            "أنسخ المستطيل 3 وحدات إلى اليمين.",
            "Copy the rectangle three units to the right.",
            text =>
                AddSettings(
                    new SquaredPaperQuestion(text, "3", ["", "", ""], "3,1 3,5 6,5 6,1"),
                    13,
                    new DrawwithShiftingShapeAnswerProperties("left", 0, 11)
                ),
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
                AddSettings(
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
                AddSettings(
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
            text => CreateMissingFractionsQuestion(text, new(0, 10, 1, "", false, true, true, false), 4, 7),
            "box:4 box:8 box:10 box:10",
            "box:4 box:٧ box:10 box:10",
            "4^7^10^10"
        ),
        ["double"] = new(
            14,
            "أكتب الكسور الناقصة على الخطين.",
            "Write the missing fractions on both lines.",
            text => CreateMissingFractionsQuestion(text, new(0, 5, 1, "a", true, true, true, true), 1, 3),
            "box:1 box:1 box:3 box:3 box:5 box:5 box:5 box:5", // on the upper line, these fractions have the right value but the wrong denominator
            "box:1 box:2 box:3 box:6 box:5 box:10 box:5 box:10",
            "1^2^3^6^5^10^5^10"
        ),
        ["range"] = new(
            23,
            "أمثّل حل المتباينة على خط الأعداد: @l0@",
            "Draw the solutions on the number line: @l0@",
            text =>
                AddSettings(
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

    /// <summary>
    /// Returns the question so that a sample can create and set it up in one expression. The method
    /// number has to be the same as the sample's AnswerMethod.
    /// </summary>
    static Question AddSettings(Question question, int method, AnswerProperties settings)
    {
        question.setAnswerProperties(method, settings);
        return question;
    }

    /// <summary>
    /// The first two values are the numerators and the third is the denominator 10. With 4 and 7
    /// the missing fractions are 4/10 and 7/10, which gives the answer 4^7^10^10.
    /// </summary>
    static Question CreateMissingFractionsQuestion(
        string text,
        NumberLineAnswerProperties settings,
        int firstNumerator,
        int secondNumerator
    ) =>
        new NumberLineInputField(
            new(
                text,
                3,
                1,
                [new(firstNumerator, firstNumerator), new(secondNumerator, secondNumerator), new(10, 10)],
                "#@x0@,@x1@,@x2@#",
                ".",
                ".",
                ".",
                ".",
                ".",
                0,
                0
            ),
            settings
        );

    /// <summary>
    /// Combines each sample with Arabic (true) and English (false), so a new sample is tested in
    /// both languages without further changes.
    /// </summary>
    public static TheoryData<string, bool> SamplesInBothLanguages =>
        new(samples.Keys.SelectMany(sampleName => new[] { (sampleName, true), (sampleName, false) }));

    /// <summary>
    /// The boxes are looked up at every call, so each call starts with the first box again. A text
    /// with more "box:" parts than there are boxes fails when the queue is empty.
    /// </summary>
    void EnterAnswer(Window window, string taps)
    {
        // all numerators, then all denominators; each from left to right, with the box on the lower line first
        var boxes = new Queue<InputField>(
            main.AnsParents!.FindAll<InputField>()
                .OrderByDescending(box => box.Name)
                .ThenBy(box => box.Position.X)
                .ThenByDescending(box => box.Parent!.SiblingIndex)
        );
        // The order of the cases matters. "5,1>5,2" contains a ">" like a drag on a number line,
        // so points have to be tried before marks. "4" and "2>6" contain no points and fall
        // through to the number line. "box:" with nothing after it skips a box and leaves it
        // empty.
        foreach (var tap in taps.Split(' '))
            if (tap.StartsWith("box:"))
                window.Type(boxes.Dequeue(), tap[4..]);
            else if (tap == "dashed")
                window.Click(main.AnsParents.Find(tap)!);
            else if (GridGeometry.ParsePoints(tap) is [var point])
                window.Click(FindSquaredPaper(), FindSquaredPaper().PositionOf(point.X, point.Y));
            else if (GridGeometry.ParsePoints(tap) is [var startPoint, var endPoint])
                window.DragAlong(
                    FindSquaredPaper(),
                    [FindSquaredPaper().PositionOf(startPoint.X, startPoint.Y), FindSquaredPaper().PositionOf(endPoint.X, endPoint.Y)]
                );
            else if (tap.Split('>') is [var startMark, var endMark])
                window.DragAlong(NumberLineArea, [PositionOfMark(startMark), PositionOfMark(endMark)]);
            else
                window.Click(NumberLineArea, PositionOfMark(tap));
    }

    /// <summary>
    /// Some questions have a chart of their own among the answer parts; the others draw on the
    /// chart of the main screen. It is looked up anew each time, because showing a question again
    /// can replace it.
    /// </summary>
    GraphChart FindSquaredPaper() => main.AnsParents!.Find<GraphChart>() ?? main.chart!;

    SceneObject NumberLineArea => main.AnsParents!.Find<NumberLine>()!.Owner;

    /// <summary>
    /// XOfTick counts from the left edge, but taps are given from the centre of the area. In an
    /// area 600 wide, a tick at 100 is tapped at -200.
    /// </summary>
    Vec PositionOfMark(string mark) =>
        (NumberLineArea.GetRequired<NumberLine>().Drawing.XOfTick(int.Parse(mark)) - NumberLineArea.Width / 2, 0);

    (Sample, Window) StartQuestion(string sampleName, bool isArabic, double height = 2277)
    {
        // Language and texts have to be set before the exercise starts, because the question is
        // only created then and looks up its text under the key "q". The sample's method number
        // serves as the name of the bank entry.
        Language.SetLanguage(isArabic);
        var sample = samples[sampleName];
        var tables = ContentCopies.Create();
        tables.Texts["q"] = new(sample.Arabic, sample.English);
        Terms.UseTables(tables);
        bank.Add(1, $"{sample.AnswerMethod}", () => sample.CreateQuestion(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true)));
        listedQuestions.Add((1, 1));
        return (sample, StartExercise(height));
    }

    /// <summary>Exams store unfinished answers, too, even if the pupil has tapped once too often.</summary>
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
    [InlineData("region", "0,1>6,5 3,6 6,5>6,4", "0,1,6,4!!s")] // the last drag moves the second point of the line
    [InlineData("region", "0,1 6,4 3,3 3,3", "0,1,6,4!!s")] // a second tap on the chosen side clears the choice
    [InlineData("region", "0,1 6,4 2,2", "0,1,6,4!!s")] // a point on the line belongs to neither side
    [InlineData("region", "0,1 6,4 3,3 2,2", "0,1,6,4!r!s")] // a tap on the line doesn't change the side that was chosen before
    [InlineData("range", "5", "C,7")]
    [InlineData("boxes", "box:4! box: box:x", "4^noAnswer^x^noAnswer")]
    public void Unfinished_answers_are_stored(string sampleName, string taps, string answer)
    {
        // In the row "0,1>6,5 3,6 6,5>6,4", the tap on 3,6 chooses a side, but moving a point of
        // the line afterwards drops that choice, so the side is empty in the stored text. In the
        // row with boxes, "4!" is stored as 4, the second box is skipped and the fourth is never
        // reached.
        var (_, window) = StartQuestion(sampleName, isArabic: true, height: 1700);
        EnterAnswer(window, taps);
        window.SavePicture($"half-{sampleName}");
        Assert.Equal(answer, main.currentAnswer!.getStudentAnswer());
        // The stored text goes back into the question and has to come out of the check unchanged
        // and wrong. Then it is replayed as a marked answer.
        ShowWithAnswer(answer);
        Assert.Equal((false, answer), CheckAnswer());
        ShowMarkedAnswer(answer, "0");
    }

    /// <summary>The side is also shaded beside the ends of a steep line.</summary>
    [AvaloniaTheory]
    [InlineData("3,0 4,5", "9,1", "2,7")]
    [InlineData("4,0 3,5", "9,1", "1,2")]
    [InlineData("3,0 4,5", "1,8", "9,9")]
    [InlineData("1,4 9,5", "2,9", "8,1")]
    [InlineData("4,0 4,5", "9,1", "1,2")]
    public void The_chosen_side_of_a_line_is_shaded_to_the_edges_of_the_paper(string line, string side, string otherSide)
    {
        var (_, window) = StartQuestion("region", isArabic: false);
        // The offset of .3 moves the sample from a crossing of grid lines into the square beside
        // it, where the colour of the paper or the shading can be seen.
        string ColourAt(string point) =>
            point.Split(',') is [var x, var y]
                ? window.ColourAt(FindSquaredPaper(), FindSquaredPaper().PositionOf(int.Parse(x) + .3, int.Parse(y) + .3))
                : "";
        // The colour of the empty paper has to be read before the line and side are entered, as it
        // is what later colours are compared with.
        var (paperColour, corners) = (ColourAt(side), new[] { "0,0", "9,0", "0,9", "9,9" });
        EnterAnswer(window, $"{line} {side}");
        window.SavePicture($"side-{line}-{side}");
        Assert.Equal((false, true), (ColourAt(side) == paperColour, ColourAt(otherSide) == paperColour));
        // A steep line such as 3,0 to 4,5 leaves the paper at the top, so the shading can't simply
        // follow its two points. Each corner has to be shaded exactly if it lies on the chosen
        // side.
        var halfPlane = HalfPlane.Parse(main.currentAnswer!.getStudentAnswer());
        Assert.All(corners, corner =>
            Assert.Equal(
                halfPlane.SideContaining(GridGeometry.ParsePoints(corner)[0] + (.3, .3)) == halfPlane.Side,
                ColourAt(corner) != paperColour
            )
        );
    }

    /// <summary>The expected places are the points of the right answer on squared paper, or its mark on a number line.</summary>
    [AvaloniaTheory]
    [InlineData("point", "3,7")]
    [InlineData("circle", "5,4 5,2 3,4")]
    [InlineData("figure", "3,1 3,5 6,5 6,1")]
    [InlineData("line", "0,1 3,7")]
    [InlineData("number", "5")]
    [InlineData("fraction", "2")]
    public void The_right_answer_is_shown_beside_a_wrong_one(string sampleName, string expectedPlaces)
    {
        var (sample, window) = StartQuestion(sampleName, isArabic: false);
        EnterAnswer(window, sample.Wrong);
        Assert.False(CheckAnswer().IsRight);
        // Places with a comma are points on squared paper; a single number has none and is a mark.
        // For the circle, 5,2 and 3,4 both lie 2 away from the centre 5,4, so the outline is
        // checked as well. On a number line there must be exactly one pin for the right answer, as
        // Single fails otherwise.
        if (GridGeometry.ParsePoints(expectedPlaces) is { Count: > 0 } points)
            Assert.All(points, point => Assert.Contains(Colours.Green, ColoursAt(point)));
        else
            Assert.Equal(
                expectedPlaces,
                $"{NumberLineArea.GetRequired<NumberLine>().Drawing.Pins.Single(pin => pin.Verdict == Verdict.Right).Position}"
            );

        IEnumerable<string> ColoursAt(Vec point) => // also looks beside the centre of a point, where a marked point has a white sign
            new[] { 0, .1 }.Select(offset => window.ColourAt(FindSquaredPaper(), FindSquaredPaper().PositionOf(point.X + offset, point.Y)));
    }

    [AvaloniaTheory]
    [InlineData("0,1 4,3 6,1", SquaredPaper.RightCategory)] // the answer is only wrong because the line isn't dashed
    [InlineData("dashed 0,1 4,4 6,1", SquaredPaper.WrongCategory)]
    public void Points_of_the_right_line_are_marked_as_right(string taps, string category)
    {
        var (_, window) = StartQuestion("region", isArabic: false);
        EnterAnswer(window, taps);
        Assert.False(CheckAnswer().Item1);
        // Both points share the verdict of their line. The right line is y = x/2 + 1, so 4,3 lies
        // on it. With 4,4 the line is wrong, and 0,1 counts as wrong too, although it lies on the
        // right line.
        Assert.Equal(2, FindSquaredPaper()[category]!.Count);
    }

    /// <summary>The original figure stays on the squared paper while pupils draw its reflection there.</summary>
    [AvaloniaFact]
    public void A_reflected_figure_is_drawn_and_marked()
    {
        Language.SetLanguage(isArabic: false);
        Terms.UseTables(ContentCopies.Create());
        bank.Add(1, "13", () => new Questions.Topics.Reflecting1());
        listedQuestions.Add((1, 1));
        var window = StartExercise(2277);
        // The corners come from the question itself, in the "x,y" form that EnterAnswer takes as
        // taps.
        var rightCorners = main.currentQuestion!.answerValue;
        // a wrong answer: draws the figure itself, and not its reflection
        EnterAnswer(
            window,
            string.Join(' ', main.currentQuestion.Values.Chunk(2).Select(corner => GridGeometry.Format((corner[0], corner[1]))))
        );
        Assert.False(CheckAnswer().Item1);
        // Clears the marked drawing, because taps on a marked answer have no effect.
        ShowWithAnswer(main.currentAnswer!.getNoAnswerString());
        window.RunFrames();
        EnterAnswer(window, string.Join(' ', rightCorners));
        window.SavePicture("drawn-reflection");
        Assert.True(CheckAnswer().Item1);
        // The given figure still has its five points after both attempts, so neither the pupil's
        // drawing nor the marking has replaced it or added to it.
        Assert.Equal(5, main.chart!["shape0"]!.Count);
    }

    [AvaloniaFact]
    public void Typing_begins_on_the_upper_line()
    {
        var (_, window) = StartQuestion("double", isArabic: true);
        // No box is named, so the text goes to the one that has the focus when the question opens.
        window.Type("2");
        // Screen heights grow upwards here, so the box with the greatest Y is on the upper line.
        Assert.Equal("2", main.AnsParents!.FindAll<InputField>().MaxBy(box => box.ToScreen((0, 0)).Y)!.Value);
    }

    [AvaloniaTheory]
    [MemberData(nameof(SamplesInBothLanguages))]
    public void Drawn_answers_can_be_given_marked_and_replayed(string sampleName, bool isArabic)
    {
        var (sample, window) = StartQuestion(sampleName, isArabic);
        var pictureName = $"drawn-{sampleName}-{Language.CurrentName}";
        window.SavePicture(pictureName + "-1-open");
        ScreenLayout.AssertNoFaults(window);
        // An untouched question already counts as wrong and stores the text for no answer, not an
        // empty one.
        Assert.Equal(
            (false, main.currentAnswer!.getNoAnswerString()),
            (main.currentAnswer.getResult(), main.currentAnswer.getStudentAnswer())
        );

        EnterAnswer(window, sample.Wrong);
        window.SavePicture(pictureName + "-2-answered");
        AssertUnchangedAfterLeaving(window);
        // Kept before checking, so that the two checks below can show that marking doesn't alter
        // what is stored.
        var storedAnswer = main.currentAnswer.getStuAnswerForDB();
        Assert.False(main.currentAnswer.getResult());
        Assert.Equal((false, storedAnswer), CheckAnswer());
        Assert.Equal((false, storedAnswer), CheckAnswer()); // marking the answer again has the same result
        window.SavePicture(pictureName + "-3-wrong");
        ScreenLayout.AssertNoFaults(window);
        if (sampleName == "region")
            AssertShownWithSolution(window);
        AssertLooksAsWhenMarked(window, isCorrect: "0");
        window.SavePicture(pictureName + "-4-replayed");

        // Starts a second attempt with an empty answer, since the first one is marked and locked.
        ShowWithAnswer(main.currentAnswer.getNoAnswerString());
        window.RunFrames();
        // For the circle, 1,1 and 2,2 draw a first circle, 3,3 removes it, and 5,4 with 5,1 draws
        // one with radius 3. The drag 5,1>5,2 then reduces the radius to 2, which gives 5,4,2. For
        // the figure, the second tap on 8,8 removes that point, and the last tap on 6,5 closes the
        // outline without being stored again.
        EnterAnswer(window, sample.Right);
        AssertUnchangedAfterLeaving(window); // in an exam, coming back to a question doesn't show that the answer is right
        Assert.Equal((true, sample.RightText), CheckAnswer());
        window.SavePicture(pictureName + "-5-right");
        EnterAnswer(window, sample.Wrong); // a marked answer can't be changed
        Assert.Equal((true, sample.RightText), (main.currentAnswer.getResult(), main.currentAnswer.getStuAnswerForDB()));
        AssertLooksAsWhenMarked(window, isCorrect: "1");
        window.SavePicture(pictureName + "-6-replayed-right");
        // An exercise without an answer can be replayed, too; the first translation is used
        // whatever the current language is.
        ShowMarkedAnswer(Terms.TranslationsOf(NoAnswer.Term).First(), "0");
        window.SavePicture(pictureName + "-7-replayed-empty");
    }
}
