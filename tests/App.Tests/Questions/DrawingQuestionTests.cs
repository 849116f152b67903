using System.Text.Json;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

/// <summary>Questions that draw their own figure: number lines, angles, pies.</summary>
public sealed class DrawingQuestionTests : AnswerTest
{
    void Ask(bool arabic, int method, string inArabic, string inEnglish, Func<string, Question> make)
    {
        Language.Choose(arabic);
        var tables = Written.Copy();
        void Draw(int number, string entry) => tables.Pictures[number] = JsonDocument.Parse(entry).RootElement;
        Draw(3383, """{"kind":"dials","step":100,"unit":"g"}""");
        foreach (var tool in new[] { "ruler", "pencil" })
            Draw(tool.Length, $$"""{"kind":"measured","name":"","length":"x0","tool":"{{tool}}"}""");
        tables.Texts["q"] = tables.Texts["q8"] = new(inArabic, inEnglish);
        Terms.Use(tables);
        bank.Add(1, $"{method}", () => make(TheMain.theMainObj.getTranslatedTermWithOutFixing("q", true)));
        listed.Add((1, 1));
    }

    static NumberLineSimpleQuestion Tenths(string text) =>
        new(
            new(text, 1, 1, [new(43, 44, 1, 1)], "#@x0@#", "#@x0@ - 0.1#", "#@x0@ + 0.1#", "#@x0@ - 0.2#", "", ""),
            new NumberLineAnswerProperties(3.5f, 5.5f, .1f, "5,10,15", false, false, false, 0, false)
        );

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_lettered_point_is_read_off_or_put_on_the_line(bool arabic)
    {
        Ask(arabic, 1, "ما العدد الذي تمثله النقطة A على خط الأعداد؟", "Which number does point A on the number line stand for?", Tenths);
        var window = Start();
        window.Save("line-question-" + Language.Current);
        Looks.AreFine(window);
        var (question, letter) = ((NumberLineSimpleQuestion)main.currentQuestion!, main.currentQuestion!.getValues()[0]);
        Assert.Contains($" {letter} ", main.textQuestionTMP!.Value);
        Assert.Equal("4.3", question.theCorrectAnswer);
        Assert.Equal(4, new[] { question.solution1, question.solution2, question.solution3, question.solution4 }.Distinct().Count());
        Rebuild();
        Assert.Equal([letter, "4.3"], question.getValues());
        Assert.Equal(8, main.textQuestion!.All<NumberLine>().Single().Sketch.Pins.Single().At);

        main.ShowAlone(1, 1, [letter, "4.3", "1"], method: 14); // the point would give the answer away
        Assert.Empty(main.textQuestion.All<NumberLine>());
        main.currentAnswer!.setStudentAnswer("4.3");
        Assert.True(main.currentAnswer.getResult());
    }

    [AvaloniaFact]
    public void A_fraction_on_the_line_stands_among_its_neighbours()
    {
        List<Limitation> unused = [new(0, 0), new(1, 1), new(4, 4)];
        Ask(true, 6, "ما الكسر الذي تمثله النقطة A؟", "Which fraction does point A stand for?", text => new NumberLineFractionQuestion(
            new(text, 1, 1, [new(7, 7)], "#@f0@#", "#@f0@ - @f1@#", "#@f0@ + @f1@#", "#@f0@ * @f1@#", "", "")
            {
                Fractions = [unused, unused],
            },
            new NumberLineAnswerProperties(0, 4, .25f, "1", true, false, true, 0, true)
        ));
        var window = Start();
        window.Save("line-fraction");
        Looks.AreFine(window);
        var question = main.currentQuestion!;
        var point = int.Parse(question.getValues()[1]);
        Assert.InRange(point, 2, 6);
        Assert.Equal(new Fractions($"{point}", "7", "0", 1).getFrac(false, false, 0), question.theCorrectAnswer);
        string[] choices = [question.solution1, question.solution2, question.solution3, question.solution4];
        Assert.Single(choices, choice => choice == question.theCorrectAnswer);
    }

    [AvaloniaFact]
    public void Two_numbers_in_the_millions_are_compared_on_lines()
    {
        Ask(false, 1, "أيّ إشارة تجعل الجملة صحيحة؟", "Which sign makes the sentence true?", _ => new LargerSmallerinNumbersLine());
        var window = Start();
        window.Save("line-millions");
        Looks.AreFine(window);
        var comparisons = new[] { ("3500000", "3100000", "<"), ("3100000", "3500000", ">"), ("3100000", "3100000", "=") };
        foreach (var (first, second, sign) in comparisons)
        {
            main.ShowAlone(1, 1, [first, second, "1"]);
            Assert.Equal(sign, main.currentQuestion!.theCorrectAnswer);
            var canvas = new RecordingCanvas();
            main.textQuestion!.All<Picture>().First().Drawing!.Draw(canvas, default);
            Assert.Equal([second, first], canvas.Texts.Select(AnswerText.Clean));
        }
    }

    [AvaloniaTheory]
    [InlineData(true, 55)]
    [InlineData(false, 140)]
    public void A_protractor_is_laid_on_the_angle(bool arabic, int direction)
    {
        Ask(
            arabic,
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
        var window = Start();
        window.Save($"protractor-{direction}-1");
        Looks.AreFine(window);
        Assert.Equal($"{180 - direction}", main.currentQuestion!.theCorrectAnswer);

        var tool = main.textQuestion!.Find("protractor")!;
        var figure = tool.Parent!;
        var corner = new AngleFigure(direction, 180).Corner;
        Vec At(double x, double y) => (x - figure.Width / 2, figure.Height / 2 - y);
        window.DragAlong(figure, [At(500, figure.Height - 90), At(400, 300), At(corner.X + 10, corner.Y + 70)]);
        Assert.Equal((corner.X, -corner.Y), (tool.Position.X, tool.Position.Y)); // the protractor snaps to the corner
        Assert.Equal(1, tool.Scale.X);
        window.Type("12");
        window.Save($"protractor-{direction}-2");
        Assert.Equal("12", main.currentAnswer!.getStudentAnswer());
        window.Drag(tool, main.txtAnswerObj!); // moves the protractor away from the figure, behind the box
        window.Type("3");
        Assert.Equal("123", main.currentAnswer!.getStudentAnswer());
        main.currentAnswer.setStudentAnswer($"{181 - direction}");
        Assert.False(main.currentAnswer.getResult()); // one degree off is wrong, because the protractor shows the exact angle
    }

    void AskForLength(bool arabic, string tool) =>
        Ask(
            arabic,
            1,
            "أقيس الشريط بالمسطرة. كم سنتيمترًا طوله؟",
            "Measure the strip with the ruler. How long is it?",
            text => new SimpleQuestion(new(text, 1, 1, [new(6, 6)], "#@x0@#", "#@x0@+1#", "#@x0@-1#", "#@x0@+2#", "", "", tool.Length, 1))
        );

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_hand_shows_who_waits_how_a_tool_is_used(bool arabic)
    {
        AskForLength(arabic, "ruler");
        var window = Start();
        window.Pass(4.2);
        window.Save("ruler-shown-" + Language.Current);
        Assert.NotNull(main.textQuestion!.Find("hand"));
        Looks.AreFine(window);

        var ruler = main.textQuestion.Find("ruler")!;
        window.Drag(ruler, by: (0, 120));
        window.Save("ruler-laid-" + Language.Current);
        Assert.Equal(1, ruler.Scale.X);
        window.Pass(8);
        Assert.Null(main.textQuestion.Find("hand"));
    }

    [AvaloniaFact]
    public void The_hand_goes_once_the_answer_is_marked()
    {
        AskForLength(false, "ruler");
        var window = Start();
        window.Pass(4.2);
        main.MarkAnswer(); // the answer was typed, without the tool
        window.Pass(4.2);
        Assert.Null(main.textQuestion!.Find("hand"));
    }

    [AvaloniaFact]
    public void A_pencil_draws_when_it_is_switched_on_and_takes_lines_back_when_it_isnt()
    {
        AskForLength(false, "pencil");
        var window = Start();
        var pencil = main.textQuestion!.Find<PencilTool>()!;
        Vec[] way = [(-200, pencil.Object.Size.Y / 2 - 10), (-100, -30), (0, 30), (100, -30)]; // from beside the figure
        window.DragAlong(pencil.Object, way);
        Assert.Equal(0, pencil.LinesDrawn);
        window.Click(main.textQuestion.Find<SpecialButton>("pencil")!);
        window.DragAlong(pencil.Object, way);
        window.Save("pencil");
        Assert.Equal(1, pencil.LinesDrawn);
        window.Click(main.textQuestion.Find<SpecialButton>("pencil")!);
        window.DragAlong(pencil.Object, way);
        Assert.Equal(0, pencil.LinesDrawn);
    }

    [AvaloniaFact]
    public void A_ruler_lies_where_it_is_put()
    {
        var ruler = MeasuringTool.Ruler((1000, 300), 90, 10);
        var figure = new Picture("figure")
        {
            At = Place.Top(200, 1000, 300),
            Colour = "#FFFFFF",
            Children = [new Picture("line") { At = Place.Held((0, 1), (0, 1), (200, -150), (540, 6)), Colour = Colours.Red }, ruler],
        };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = Colours.Background, Children = [figure] }, 1200);
        window.Save("ruler-1");
        window.DragAlong(figure, [(-26, -282), (100, 0), (-56, -102)]); // the ruler is held at the point that was touched
        Assert.Equal((1, 470, -160), (ruler.Scale.X, Math.Round(ruler.Position.X), Math.Round(ruler.Position.Y)));
        window.Save("ruler-2");
    }

    [AvaloniaTheory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void A_pie_shows_names_or_values(bool arabic, int category)
    {
        Ask(arabic, 1, "أيّ هواية اختارها أكبر عدد من الطلبة؟", "Which colour was chosen by most pupils?", text => new PieScript(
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
                arabic ? ["التصوير", "الرسم", "التسلق", "الدراجات"] : ["black", "blue", "purple", "green"],
                [category == 0 ? "1" : "6"],
                category == 0 ? [] : ["°"],
            ],
            category
        ));
        var window = Start();
        window.Save($"pie-{category}");
        Looks.AreFine(window);
        var (pie, canvas) = (Assert.Single(main.textQuestion!.All<PieChart>()), new RecordingCanvas());
        ((IDrawing)pie).Draw(canvas, pie.Size);
        Assert.Equal(category == 1, canvas.Texts.Exists(text => text.Any(char.IsDigit)));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Bars_show_the_numbers_and_answers_name_the_lowest(bool arabic)
    {
        List<string> days = [.. new[] { "sunday", "monday", "tuesday" }.Select(Terms.Get)],
            children = arabic ? ["البنات", "الأولاد"] : ["Girls", "Boys"];
        Ask(arabic, 1, "في أيّ يوم حضر أقل عدد من البنات؟", "On which day did the fewest girls come?", text =>
        {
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
                    [arabic ? "اليوم" : "Day", arabic ? "العدد" : "Number", ""],
                    days,
                    children,
                    ["3", "7"],
                    ["0", "14"],
                ],
                false
            );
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
        var window = Start();
        window.Save("bars-" + Language.Current);
        Looks.AreFine(window);
        var chart = main.textQuestion!.All<BarChart>().Single();
        Assert.Equal(
            (days[1], 3, 9),
            (main.currentQuestion!.theCorrectAnswer, chart.ValueOf(children[0], 1), chart.ValueOf(children[1], 1))
        );
    }

    [AvaloniaTheory]
    [InlineData("2")]
    [InlineData("3")]
    public void Points_make_two_lines_or_have_names(string kind)
    {
        List<string> points = ["@x0@", "@x1@", "@x2@", "@x3@", "@x0@", "@x3@", "@x2@", "@x1@"];
        List<string> titles = kind == "2" ? ["Year", "Cars", "Cars sold", "Red", "Blue"] : ["x", "y", "", "", ""];
        Ask(false, 1, "أيّ قيمتين هما الأصغر؟", "Which values are the two smallest?", text =>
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
            question.setOrderedOperations(["#@x3@#", "#@x1@#", "#@x0@#"], [], 1, true);
            return question;
        });
        var window = Start();
        window.Save($"graph-{kind}");
        Looks.AreFine(window);
        Assert.Equal("1,2", main.currentQuestion!.theCorrectAnswer);
        Assert.Equal(kind == "2" ? 2 : 1, main.textQuestion!.All<GraphChart>().Single().Categories.Count);
    }

    [AvaloniaFact]
    public void Scales_show_where_their_hands_point()
    {
        Ask(true, 1, "كم غرامًا على الميزانين معًا؟", "How many grams are on both scales together?", text =>
        {
            return new weightChangeSimpleQuestion(
                new(text, 2, 1, [new(3, 3), new(8, 8)], "#(@x0@+@x1@)*100#", "##900", "##1000", "##1200", "", "", 3383, 1),
                0,
                1
            );
        });
        var window = Start();
        window.Save("dials");
        Looks.AreFine(window);
        Assert.Equal([3, 8], main.currentQuestion!.PictureChoice.Counts);
    }
}
