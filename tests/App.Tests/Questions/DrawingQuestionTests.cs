/*
 * Puts one hand-made question at a time into the bank, starts an exercise with it in a headless
 * window and checks the figure, the answer and the tools that can be dragged. Nearly all tests
 * take the same path: AddQuestion sets the language, tables and bank, then StartExercise shows the
 * question, and the test inspects or operates the widgets under the main object. The bank, the
 * main object and the exercise itself come from the base class. The values are mostly fixed by
 * their ranges, so that the results can be stated exactly. Only the ruler test shows its figure in
 * a window without an exercise.
 */
using System.Text.Json;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

/// <summary>Tests questions that draw their figure themselves: number lines, angles and charts.</summary>
public sealed class DrawingQuestionTests : AnswerTest
{
    /// <summary>
    /// Prepares everything that StartExercise needs, so it has to be called first. The question is
    /// passed as a function because its text is looked up only when the bank creates it, after the
    /// language and the tables are in place.
    /// </summary>
    void AddQuestion(bool isArabic, int answerMethod, string arabicText, string englishText, Func<string, Question> createQuestion)
    {
        Language.SetLanguage(isArabic);
        var tables = ContentCopies.Create();
        void AddPicture(int number, string json) => tables.Pictures[number] = JsonDocument.Parse(json).RootElement;
        AddPicture(3383, """{"kind":"dials","step":100,"unit":"g"}""");
        // The length of the tool's name serves as the number of its picture: 5 for "ruler" and 6
        // for "pencil". AddLengthQuestion relies on the same rule, so another tool needs a name of
        // a different length.
        foreach (var tool in new[] { "ruler", "pencil" })
            AddPicture(tool.Length, $$"""{"kind":"measured","name":"","length":"x0","tool":"{{tool}}"}""");
        tables.Texts["q"] = tables.Texts["q8"] = new(arabicText, englishText);
        Terms.UseTables(tables);
        // The text is looked up inside the function, so each new question gets it from the tables
        // and the language that are in use at that moment.
        bank.Add(1, $"{answerMethod}", () => createQuestion(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true)));
        listedQuestions.Add((1, 1));
    }

    /// <summary>
    /// The wrong choices lie 0.1 or 0.2 beside the value. For 4.3 they are 4.2, 4.4 and 4.1, all
    /// within the line, which runs from 3.5 to 5.5 in steps of 0.1.
    /// </summary>
    static NumberLineSimpleQuestion CreateNumberLineQuestion(string text) =>
        new(
            new(text, 1, 1, [new(43, 44, 1, 1)], "#@x0@#", "#@x0@ - 0.1#", "#@x0@ + 0.1#", "#@x0@ - 0.2#", "", ""),
            new NumberLineAnswerProperties(3.5f, 5.5f, .1f, "5,10,15", false, false, false, 0, false)
        );

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_point_on_a_number_line_is_read_or_marked(bool isArabic)
    {
        AddQuestion(
            isArabic,
            1,
            "ما العدد الذي تمثله النقطة A على خط الأعداد؟",
            "Which number does point A on the number line stand for?",
            CreateNumberLineQuestion
        );
        var window = StartExercise();
        // The picture is saved before the layout is checked, so that it is there to look at if the
        // check fails.
        window.SavePicture("line-question-" + Language.CurrentName);
        ScreenLayout.AssertNoFaults(window);
        var (question, letter) = ((NumberLineSimpleQuestion)main.currentQuestion!, main.currentQuestion!.getValues()[0]);
        // The letter is taken from the question's values and looked for in the text, so the test
        // doesn't depend on which letter the point has.
        Assert.Contains($" {letter} ", main.textQuestionTMP!.Value);
        Assert.Equal("4.3", question.theCorrectAnswer);
        Assert.Equal(4, new[] { question.solution1, question.solution2, question.solution3, question.solution4 }.Distinct().Count());
        ShowQuestionAgain();
        Assert.Equal([letter, "4.3"], question.getValues());
        // The pin's position counts steps from the start of the line: (4.3 - 3.5) / 0.1 = 8.
        Assert.Equal(8, main.textQuestion!.FindAll<NumberLine>().Single().Drawing.Pins.Single().Position);

        // if pupils have to mark the number themselves, the question doesn't show a line with the point
        main.ShowSingleQuestion(1, 1, [letter, "4.3", "1"], methodId: 14);
        Assert.Empty(main.textQuestion.FindAll<NumberLine>());
        main.currentAnswer!.setStudentAnswer("4.3");
        Assert.True(main.currentAnswer.getResult());
    }

    /// <summary>
    /// The mark's position can vary, so the test reads it from the question's values and works out
    /// the expected fraction from it.
    /// </summary>
    [AvaloniaFact]
    public void The_wrong_choices_for_a_fraction_on_a_number_line_differ_from_the_right_one()
    {
        List<Limitation> unused = [new(0, 0), new(1, 1), new(4, 4)];
        AddQuestion(
            true,
            6,
            "ما الكسر الذي تمثله النقطة A؟",
            "Which fraction does point A stand for?",
            text => new NumberLineFractionQuestion(
                new(text, 1, 1, [new(7, 7)], "#@f0@#", "#@f0@ - @f1@#", "#@f0@ + @f1@#", "#@f0@ * @f1@#", "", "")
                {
                    FractionLimitations = [unused, unused],
                },
                new NumberLineAnswerProperties(0, 4, .25f, "1", true, false, true, 0, true)
            )
        );
        var window = StartExercise();
        window.SavePicture("line-fraction");
        ScreenLayout.AssertNoFaults(window);
        var question = main.currentQuestion!;
        var markPosition = int.Parse(question.getValues()[1]);
        Assert.InRange(markPosition, 2, 6);
        // The mark's position is the numerator over 7, so position 3 stands for 3/7.
        Assert.Equal(new Fractions($"{markPosition}", "7", "0", 1).getFrac(false, false, 0), question.theCorrectAnswer);
        string[] choices = [question.solution1, question.solution2, question.solution3, question.solution4];
        // Exactly one choice may equal the right answer. A wrong choice whose formula led to the
        // same fraction would make this fail.
        Assert.Single(choices, choice => choice == question.theCorrectAnswer);
    }

    [AvaloniaFact]
    public void Numbers_in_the_millions_are_compared_on_number_lines()
    {
        AddQuestion(false, 1, "أيّ إشارة تجعل الجملة صحيحة؟", "Which sign makes the sentence true?", _ => new LargerSmallerinNumbersLine());
        var window = StartExercise();
        window.SavePicture("line-millions");
        ScreenLayout.AssertNoFaults(window);
        // The sign stands between the second number and the first, which is the order in which
        // they are drawn: the values 3500000 and 3100000 are read as 3100000 < 3500000.
        var comparisons = new[] { ("3500000", "3100000", "<"), ("3100000", "3500000", ">"), ("3100000", "3100000", "=") };
        foreach (var (first, second, sign) in comparisons)
        {
            main.ShowSingleQuestion(1, 1, [first, second, "1"]);
            Assert.Equal(sign, main.currentQuestion!.theCorrectAnswer);
            var canvas = new RecordingCanvas();
            main.textQuestion!.FindAll<Picture>().First().Drawing!.Draw(canvas, default);
            // The expected order is reversed on purpose, since the sign checked above is right
            // only if the second number is drawn first.
            Assert.Equal([second, first], canvas.Texts.Select(AnswerText.Clean));
        }
    }

    /// <summary>
    /// The angle lies between the given direction and 180 degrees, so direction 55 gives the answer
    /// 125 and direction 140 gives 40.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true, 55)]
    [InlineData(false, 140)]
    public void A_protractor_can_be_moved_to_an_angle_and_snaps_to_its_vertex(bool isArabic, int direction)
    {
        AddQuestion(
            isArabic,
            5,
            "أقيس الزاوية بالمنقلة. كم درجة قياسها؟",
            "Measure the angle with the protractor. How many degrees is it?",
            text => new VectorQuestions(
                new(
                    text,
                    2,
                    1,
                    [new(direction, direction), new(180, 180)],
                    "#@x1@ - @x0@#",
                    "#@x1@ - @x0@ + 10#",
                    "#@x1@ - @x0@ + 20#",
                    "#@x1@ - @x0@ + 15#",
                    "",
                    "",
                    0,
                    0
                )
            )
        );
        var window = StartExercise();
        window.SavePicture($"protractor-{direction}-1");
        ScreenLayout.AssertNoFaults(window);
        Assert.Equal($"{180 - direction}", main.currentQuestion!.theCorrectAnswer);

        var protractor = main.textQuestion!.Find("protractor")!;
        var figure = protractor.Parent!;
        var vertex = new AngleFigure(direction, 180).Vertex;
        // Turns distances from the figure's left and top edges into offsets from its centre with y
        // pointing up, which is what dragging expects. In a figure 1000 wide, x = 500 becomes 0.
        Vec ToFigurePosition(double x, double y) => (x - figure.Width / 2, figure.Height / 2 - y);
        // The drag ends 10 beside and 70 below the vertex on purpose, so that only snapping can
        // bring the protractor exactly onto it.
        window.DragAlong(
            figure,
            [ToFigurePosition(500, figure.Height - 90), ToFigurePosition(400, 300), ToFigurePosition(vertex.X + 10, vertex.Y + 70)]
        );
        Assert.Equal((vertex.X, -vertex.Y), (protractor.Position.X, protractor.Position.Y)); // the protractor snaps to the vertex of the angle
        Assert.Equal(1, protractor.Scale.X);
        window.Type("12");
        window.SavePicture($"protractor-{direction}-2");
        Assert.Equal("12", main.currentAnswer!.getStudentAnswer());
        // Typing goes on after this drag: "12" followed by "3" has to give "123", so moving a tool
        // over the box may neither clear the answer nor stop the input.
        window.Drag(protractor, main.txtAnswerObj!); // moves the protractor away from the figure, behind the box
        window.Type("3");
        Assert.Equal("123", main.currentAnswer!.getStudentAnswer());
        // This is one more than the right answer: for direction 55 it is 126 instead of 125.
        main.currentAnswer.setStudentAnswer($"{181 - direction}");
        Assert.False(main.currentAnswer.getResult()); // one degree off is wrong, because the protractor shows the exact angle
    }

    /// <summary>
    /// The strip is 6 long, since the range allows only that value and the picture takes its length
    /// from x0. The tool's name has to be one of those that AddQuestion registers, because its
    /// length selects the picture.
    /// </summary>
    void AddLengthQuestion(bool isArabic, string tool) =>
        AddQuestion(
            isArabic,
            1,
            "أقيس الشريط بالمسطرة. كم سنتيمترًا طوله؟",
            "Measure the strip with the ruler. How long is it?",
            text => new SimpleQuestion(new(text, 1, 1, [new(6, 6)], "#@x0@#", "#@x0@+1#", "#@x0@-1#", "#@x0@+2#", "", "", tool.Length, 1))
        );

    /// <summary>
    /// The hand has to appear after a while without any action, and has to stay away once the tool
    /// has been used.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_hand_shows_pupils_who_hesitate_how_to_use_a_tool(bool isArabic)
    {
        AddLengthQuestion(isArabic, "ruler");
        var window = StartExercise();
        window.RunFor(4.2);
        window.SavePicture("ruler-shown-" + Language.CurrentName);
        Assert.NotNull(main.textQuestion!.Find("hand"));
        ScreenLayout.AssertNoFaults(window);

        var ruler = main.textQuestion.Find("ruler")!;
        window.Drag(ruler, offset: (0, 120));
        window.SavePicture("ruler-laid-" + Language.CurrentName);
        Assert.Equal(1, ruler.Scale.X);
        // This wait is longer than the one after which the hand appeared, so a hand that was only
        // hidden for a moment would be back by now.
        window.RunFor(8);
        Assert.Null(main.textQuestion.Find("hand"));
    }

    [AvaloniaFact]
    public void The_hand_disappears_when_the_answer_is_marked()
    {
        AddLengthQuestion(false, "ruler");
        var window = StartExercise();
        window.RunFor(4.2);
        main.MarkAnswer(); // the answer is marked although the tool wasn't used
        // The same time passes again, so that the hand would be seen if marking the answer didn't
        // stop it.
        window.RunFor(4.2);
        Assert.Null(main.textQuestion!.Find("hand"));
    }

    /// <summary>
    /// The same path is dragged three times, with the pencil off, on and off again, so only the
    /// state of the button can explain the different counts.
    /// </summary>
    [AvaloniaFact]
    public void A_pencil_draws_lines_when_it_is_on_and_removes_them_when_it_is_off()
    {
        AddLengthQuestion(false, "pencil");
        var window = StartExercise();
        var pencil = main.textQuestion!.Find<PencilTool>()!;
        Vec[] path = [(-200, pencil.Owner.Size.Y / 2 - 10), (-100, -30), (0, 30), (100, -30)]; // the path begins beside the figure
        window.DragAlong(pencil.Owner, path);
        Assert.Equal(0, pencil.LineCount);
        window.Click(main.textQuestion.Find<SpecialButton>("pencil")!);
        window.DragAlong(pencil.Owner, path);
        window.SavePicture("pencil");
        // The whole drag counts as one line, although it passes through several points.
        Assert.Equal(1, pencil.LineCount);
        // The second click switches the pencil off. The count of 0 at the end shows both that the
        // old line is gone and that the last drag added none.
        window.Click(main.textQuestion.Find<SpecialButton>("pencil")!);
        window.DragAlong(pencil.Owner, path);
        Assert.Equal(0, pencil.LineCount);
    }

    [AvaloniaFact]
    public void A_ruler_stays_where_it_was_dropped()
    {
        // The ruler gets the same size, 1000 by 300, as the figure that contains it below.
        var ruler = MeasuringTool.CreateRuler((1000, 300), 90, 10);
        var figure = new Picture("figure")
        {
            Placement = Placement.Top(200, 1000, 300),
            Colour = "#FFFFFF",
            Children =
            [
                new Picture("line") { Placement = Placement.AnchoredAt((0, 1), (0, 1), (200, -150), (540, 6)), Colour = Colours.Red },
                ruler,
            ],
        };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background, Children = [figure] }, 1200);
        window.SavePicture("ruler-1");
        // From the first point to the last, the pointer moves by -56 + 26 = -30 sideways and by
        // -102 + 282 = 180 upwards. The detour over (100, 0) must not influence where the ruler
        // ends up.
        window.DragAlong(figure, [(-26, -282), (100, 0), (-56, -102)]); // the ruler is held at the point that was touched
        Assert.Equal((1, 470, -160), (ruler.Scale.X, Math.Round(ruler.Position.X), Math.Round(ruler.Position.Y)));
        window.SavePicture("ruler-2");
    }

    /// <summary>
    /// The four values add up to 360, and the last one, 180, is the largest and therefore the right
    /// answer. The category decides whether the chart is labelled with names or with values.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void A_pie_chart_shows_names_or_values(bool isArabic, int category)
    {
        AddQuestion(isArabic, 1, "أيّ هواية اختارها أكبر عدد من الطلبة؟", "Which colour was chosen by most pupils?", text => new PieScript(
            new(
                text,
                4,
                1,
                [new(90, 90), new(45, 45), new(45, 45), new(180, 180)],
                "#@x3@#",
                "#@x0@#",
                "#@x1@#",
                "#@x1@ + 1#",
                "",
                "",
                0,
                0
            ),
            [
                isArabic ? ["التصوير", "الرسم", "التسلق", "الدراجات"] : ["black", "blue", "purple", "green"],
                [category == 0 ? "1" : "6"],
                category == 0 ? [] : ["°"],
            ],
            category
        ));
        var window = StartExercise();
        window.SavePicture($"pie-{category}");
        ScreenLayout.AssertNoFaults(window);
        var (pie, canvas) = (Assert.Single(main.textQuestion!.FindAll<PieChart>()), new RecordingCanvas());
        ((IDrawing)pie).Draw(canvas, pie.Size);
        // This checks both directions: with category 1 at least one text has a digit, and with
        // category 0 none may have one, as the chart would then give away its values.
        Assert.Equal(category == 1, canvas.Texts.Exists(text => text.Any(char.IsDigit)));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_bar_chart_shows_the_questions_numbers_and_the_answer_names_the_lowest_bar(bool isArabic)
    {
        // These names are read before AddQuestion sets the language, so they are only provisional.
        // The function below replaces them when the question is created.
        List<string> days = [.. new[] { "sunday", "monday", "tuesday" }.Select(Terms.Get)],
            children = isArabic ? ["البنات", "الأولاد"] : ["Girls", "Boys"];
        AddQuestion(isArabic, 1, "في أيّ يوم حضر أقل عدد من البنات؟", "On which day did the fewest girls come?", text =>
        {
            // Assigns the outer variable again, so that the assertion at the end compares the
            // answer with the names in the question's own language.
            days = [.. new[] { "sunday", "monday", "tuesday" }.Select(Terms.Get)];
            List<string> bars = ["@x0@", "@x1@", "@x2@", "@x3@", "@x4@", "@x5@"];
            var question = new BarQuestions(
                new(
                    text,
                    6,
                    1,
                    [new(8, 8), new(3, 3), new(12, 12), new(5, 5), new(9, 9), new(2, 2)],
                    "min_0",
                    "min_1",
                    "max_0",
                    "##-",
                    "",
                    "",
                    0,
                    -1,
                    bars
                ),
                [
                    [isArabic ? "اليوم" : "Day", isArabic ? "العدد" : "Number", ""],
                    days,
                    children,
                    ["3", "7"],
                    ["0", "14"],
                ],
                false
            );
            // Only the first three values, those of the girls, are ranked, and each index is tied
            // to a day. Of 8, 3 and 12 the smallest is 3 at index 1, so "min_0" becomes the second
            // day. The boys' 2 is the lowest bar of all, but must not count.
            question.setOrderedOperations(
                ["#@x0@#", "#@x1@#", "#@x2@#"],
                new()
                {
                    [0] = days[0],
                    [1] = days[1],
                    [2] = days[2],
                },
                1,
                true
            );
            return question;
        });
        var window = StartExercise();
        window.SavePicture("bars-" + Language.CurrentName);
        ScreenLayout.AssertNoFaults(window);
        var chart = main.textQuestion!.FindAll<BarChart>().Single();
        // The six bars are split by child and then by day: 8, 3, 12 for the first and 5, 9, 2 for
        // the second. Day index 1 therefore has 3 and 9.
        Assert.Equal(
            (days[1], 3, 9),
            (main.currentQuestion!.theCorrectAnswer, chart.ValueOf(children[0], 1), chart.ValueOf(children[1], 1))
        );
    }

    /// <summary>
    /// Both kinds use the same points and have the same answer. They differ in their titles and in
    /// the number of categories that the chart has to show: two for "2" and one for "3".
    /// </summary>
    [AvaloniaTheory]
    [InlineData("2")]
    [InlineData("3")]
    public void Points_of_a_graph_form_two_lines_or_have_letters(string kind)
    {
        List<string> points = ["@x0@", "@x1@", "@x2@", "@x3@", "@x0@", "@x3@", "@x2@", "@x1@"];
        List<string> titles = kind == "2" ? ["Year", "Cars", "Cars sold", "Red", "Blue"] : ["x", "y", "", "", ""];
        AddQuestion(false, 1, "أيّ قيمتين هما الأصغر؟", "Which values are the two smallest?", text =>
        {
            var question = new ChartQuestions(
                new(
                    text,
                    4,
                    1,
                    [new(1, 1), new(2, 2), new(5, 5), new(7, 7)],
                    "min_0^min_1",
                    "min_1^min_2",
                    "min_0^max_0",
                    "max_0^max_1",
                    "",
                    "",
                    0,
                    -1,
                    points
                ),
                [
                    [kind],
                    titles,
                    ["10"],
                    ["10", "10"],
                    ["-1", "10", "-1", "10", "1", "1"],
                ]
            );
            // The values are passed as 7, 2, 1, so the answer is right only if they are sorted
            // first: "min_0^min_1" then gives "1,2". The value 5 is not ranked.
            question.setOrderedOperations(["#@x3@#", "#@x1@#", "#@x0@#"], [], 1, true);
            return question;
        });
        var window = StartExercise();
        window.SavePicture($"graph-{kind}");
        ScreenLayout.AssertNoFaults(window);
        Assert.Equal("1,2", main.currentQuestion!.theCorrectAnswer);
        Assert.Equal(kind == "2" ? 2 : 1, main.textQuestion!.FindAll<GraphChart>().Single().Categories.Count);
    }

    [AvaloniaFact]
    public void Scales_point_to_the_questions_numbers()
    {
        AddQuestion(true, 1, "كم غرامًا على الميزانين معًا؟", "How many grams are on both scales together?", text =>
        {
            // The picture number 3383 is the one that AddQuestion registers with a step of 100 g,
            // which is why the formula multiplies by 100: (3 + 8) · 100 = 1100.
            return new weightChangeSimpleQuestion(
                new(text, 2, 1, [new(3, 3), new(8, 8)], "#(@x0@+@x1@)*100#", "##900", "##1000", "##1200", "", "", 3383, 1),
                0,
                1
            );
        });
        var window = StartExercise();
        window.SavePicture("dials");
        ScreenLayout.AssertNoFaults(window);
        // The scales take their readings from the question's values, in the same order and before
        // the multiplication by 100.
        Assert.Equal([3, 8], main.currentQuestion!.PictureOptions.CountPerKind);
    }
}
