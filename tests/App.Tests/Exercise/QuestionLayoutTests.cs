using System.Text.Json;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;

namespace Vantoq.App.Tests;

public sealed class QuestionLayoutTests : ExerciseTest
{
    const string Story = "There are 12 shelves in the school's library. ";

    [AvaloniaTheory]
    [InlineData(Stage.LowestHeight, 7, true)]
    [InlineData(Stage.GreatestHeight, 7, true)]
    [InlineData(Stage.LowestHeight, 0, true)]
    [InlineData(Stage.GreatestHeight, 1, false)]
    public void Nothing_stands_on_anything_else(double height, int sentences, bool picture)
    {
        Language.Choose(arabic: false);
        bank.Add(1, "1", () =>
            new SimpleQuestion(string.Concat(Enumerable.Repeat(Story, sentences)), 0, 1, [], "1", "2", "3", "4", "", "")
        );
        listed.Add((1, 1));
        var window = Start(height);
        if (picture)
            main.textQuestion!.Add(
                new Picture
                {
                    Size = (900, 640),
                    Colour = Colours.Yellow,
                    Radius = 30,
                }
            );
        window.Save($"exercise-full-{height}-{sentences}");
        Looks.AreFine(window);

        var areas = new SceneObject?[]
        {
            main.questionsCount,
            sentences > 0 ? main.textQuestionTMP : null,
            picture ? main.textQuestion : null,
            main.buttonsGUI,
            main.nextButt,
        }
            .OfType<SceneObject>()
            .ToList();
        foreach (var one in areas)
        foreach (var other in areas)
            Assert.True(one == other || !Overlap(one, other), $"{one.Name} stands on {other.Name}.");
        Assert.All(main.buttonsGUI!.Children, button => Assert.InRange(Corner(button, 1).Y - Corner(button, 0).Y, Sizes.Touch, 1000));
    }

    [AvaloniaFact]
    public void Above_a_long_solution_no_choice_stands_behind_its_steps()
    {
        Language.Choose(arabic: false);
        bank.Add(1, "1", () => new SimpleQuestion(string.Concat(Enumerable.Repeat(Story, 4)), 0, 1, [], "1", "2", "3", "4", "", ""));
        listed.Add((1, 1));
        var window = Start(Stage.LowestHeight);
        var question = main.PictureOfQuestion();
        QuestionsSolutionPopup.Open(question, [.. Enumerable.Repeat(Story, 9)], () => { });
        window.Pass(1);
        Assert.InRange(question.Get<QuestionLayout>()!.Reach, 1, question.Height + 1);
    }

    [AvaloniaFact]
    public void A_formula_is_larger_than_the_sentence_above_it_and_returns_to_it_above_the_solution()
    {
        Language.Choose(arabic: false);
        bank.Add(1, "1", () => new SimpleQuestion("What is the answer?\n4 + 6 × 5", 0, 1, [], "34", "50", "3", "4", "", ""));
        listed.Add((1, 1));
        Start();
        var formula = main.textQuestion!.Children.OfType<Text>().Single();
        Assert.True(formula.FontSize > main.textQuestionTMP!.FontSize);
        Assert.EndsWith("?\n4 + 6 × 5", ((Text)main.PictureOfQuestion().Find("questionText")!).Value);
    }

    [AvaloniaTheory]
    [InlineData("Is 470 the number just before 480?", false)]
    [InlineData("Fill in the missing numbers.", false)]
    [InlineData("Round each number to the nearest thousand. Then work out 6541 + 3331.", false)]
    [InlineData("A number has 6 tens. How many ones is that if each of the tens is worth ten ones and there are three more?", false)]
    [InlineData("في الجدول عدد السيّاح الذين زاروا بلدًا. أكتب الأعداد مرتّبة من الأكبر إلى الأصغر.", true)]
    public void No_word_stands_alone_on_a_line(string question, bool arabic)
    {
        Language.Choose(arabic);
        bank.Add(1, "5", () => new SimpleQuestion(question, 0, 1, [], "1", "2", "3", "4", "", ""));
        listed.Add((1, 1));
        Start();
        var text = main.textQuestionTMP!;
        string[] lines =
        [
            .. text.LineStarts.Zip(text.LineStarts.Skip(1).Append(text.Value.Length), (start, end) => text.Value[start..end].Trim()),
        ];
        Assert.All(lines, line => Assert.Contains(line, char.IsWhiteSpace));
        Assert.True(lines.Length > 1);
    }

    [AvaloniaTheory]
    [InlineData("A seller has 209 eggs. He puts 4 eggs in each box. How many boxes can he fill?", false)]
    [InlineData("قُسّمت كعكة إلى 3 قطع متساوية. أكل يوسف قطعة واحدة. ما الكسر الذي بقي من الكعكة؟", true)]
    public void Each_sentence_begins_a_line_where_that_costs_none(string question, bool arabic)
    {
        Language.Choose(arabic);
        bank.Add(1, "5", () => new SimpleQuestion(question, 0, 1, [], "1", "2", "3", "4", "", ""));
        listed.Add((1, 1));
        Start();
        var text = main.textQuestionTMP!;
        Assert.Equal([0, text.Value.IndexOf('\n') + 1, text.Value.LastIndexOf('\n') + 1], text.LineStarts);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Words_to_choose_from_keep_their_order(bool arabic)
    {
        Language.Choose(arabic);
        var (yes, no, both) = (Terms.Get("yes"), Terms.Get("no"), Terms.Get("twoISCorrect"));
        bank.Add(1, "1", () => new SimpleQuestion("?", 0, 1, [], "##" + both, "##" + no, "##" + yes, "##7", "", ""));
        listed.Add((1, 1));
        Start();
        for (int i = 0; i < 10; i++)
        {
            main.ShowAlone(1, 1);
            Assert.Equal(["7", yes, no, both], main.buttonsGUI!.All<AnswerButton>().Select(button => button.Choice));
        }
    }

    [AvaloniaFact]
    public void A_unit_stays_with_its_number_and_a_calculation_in_the_middle()
    {
        Language.Choose(arabic: false);
        bank.Add(1, "1", () =>
            new SimpleQuestion(string.Concat(Enumerable.Repeat("12 kg, ", 30)) + "\n5 × 8", 0, 1, [], "1", "2", "3", "4", "", "")
        );
        listed.Add((1, 1));
        Start();
        var text = main.textQuestionTMP!;
        Assert.True(text.LineStarts.Count > 4);
        Assert.DoesNotContain(text.LineStarts, start => text.Value[start] == 'k');
        Assert.Equal(Align.Centre, text.Align);
    }

    [AvaloniaTheory]
    [InlineData(PhysicalKey.Enter, "[2] , {0} , [1]")]
    [InlineData(PhysicalKey.Tab, "[2] , {0} , [1]")]
    [InlineData(PhysicalKey.Tab, "{0}\n---\n[1][2]")] // column arithmetic begins with the ones, and typing a digit leads to the next box
    public void Keys_lead_from_box_to_box_in_the_order_of_reading(PhysicalKey toTheNext, string widget)
    {
        Language.Choose(arabic: false);
        var tables = Written.Copy();
        tables.Widgets[9] = JsonSerializer.SerializeToElement(widget);
        Terms.Use(tables);
        bank.Add(1, "11", () => new SimpleQuestion("?", 1, 2, [new(5, 5)], "6", "4", ".", ".", ".", ".", 0, 0, ["@x0@"], qusPrefabNum: 9));
        listed.Add((1, 1));
        var window = Start();
        foreach (var (number, key) in new[] { ("4", toTheNext), ("6", PhysicalKey.Enter) })
        {
            window.Type(number);
            window.Settle();
            window.Press(key);
            window.Settle();
        }
        Assert.Equal(1, Right);
    }

    [AvaloniaFact]
    public void Enter_comes_back_to_a_box_left_for_later_after_the_last_one()
    {
        var tables = Written.Copy();
        tables.Widgets[9] = JsonSerializer.SerializeToElement("[] , [] , []");
        Terms.Use(tables);
        bank.Add(1, "11", () => new SimpleQuestion("?", 0, 3, [], "4", "5", "6", ".", ".", ".", qusPrefabNum: 9));
        listed.Add((1, 1));
        var window = Start();
        window.Press(PhysicalKey.Tab);
        foreach (var number in new[] { "5", "6", "4" })
        {
            window.Type(number);
            window.Settle();
            window.Press(PhysicalKey.Enter);
            window.Settle();
        }
        Assert.Equal(1, Right);
    }

    [AvaloniaFact]
    public void A_colon_leads_from_the_hours_to_the_minutes()
    {
        var tables = Written.Copy();
        tables.Widgets[9] = JsonSerializer.SerializeToElement("[] : []");
        Terms.Use(tables);
        bank.Add(1, "11", () => new SimpleQuestion("?", 0, 2, [], "8", "15", ".", ".", ".", ".", qusPrefabNum: 9));
        listed.Add((1, 1));
        var window = Start();
        foreach (var character in "8:15")
            window.Type($"{character}");
        window.Press(PhysicalKey.Enter);
        Assert.Equal(1, Right);
    }

    [AvaloniaFact]
    public void A_marked_question_stays_where_it_was()
    {
        bank.Add(1, "5", () => new SimpleQuestion("5 + 3 = ?", 0, 1, [], "8", "2", "3", "4", "", ""));
        listed.AddRange([(1, 1), (1, 1)]);
        var window = Start(Stage.LowestHeight);
        var (words, pupils) = (Corner(main.textQuestionTMP!, 1), Corner(main.txtAnswerObj!, 1));
        window.Type("7");
        window.Click(main.nextButt);
        window.Pass(1.5);
        Assert.True(main.txtAnswerObjSecond!.Active);
        Assert.Equal((words, pupils), (Corner(main.textQuestionTMP!, 1), Corner(main.txtAnswerObj!, 1)));
    }

    [AvaloniaTheory]
    [InlineData("1")]
    [InlineData("5")]
    public void Two_answers_shown_again_say_whose_they_are(string way)
    {
        Language.Choose(arabic: false);
        bank.Add(1, way, () => new SimpleQuestion("5 + 3 = ?", 0, 1, [], "8", "7", "3", "4", "", ""));
        listed.Add((1, 1));
        Start();
        main.currentAnswer!.setAnswerValues(["8"], ["7"], "0");
        Assert.Equal(("7", "8"), (Named("My answer"), Named("Right answer")));

        string Named(string name)
        {
            var answer = main.canvas.All<Text>(shownOnly: true).Single(text => text.Value == name).Parent!.Parent!;
            return answer is InputField field ? field.Value : answer.Need<AnswerButton>().Choice;
        }
    }

    [AvaloniaFact]
    public void Repeated_pictures_stand_beside_each_other()
    {
        bank.Add(1, "1", () => new SimpleQuestion("?", 0, 1, [], "1", "2", "3", "4", "", ""));
        listed.Add((1, 1));
        var window = Start(2000);
        var figures = main.textQuestion!;
        (figures.Get<Grid>()!.Enabled, figures.Get<Grid>()!.Cell) = (true, (220, 220));
        for (int i = 0; i < 8; i++)
            figures.Add(new Picture { Source = "things/apple" });
        window.Save("exercise-repeated");
        Assert.Equal(
            (4, 2),
            (
                figures.Children.Select(c => Math.Round(c.ToScreen((0, 0)).X)).Distinct().Count(),
                figures.Children.Select(c => Math.Round(c.ToScreen((0, 0)).Y)).Distinct().Count()
            )
        );
    }

    [AvaloniaFact]
    public void A_wide_figure_leaves_the_answer_box_its_size()
    {
        bank.Add(1, "5", () => new SimpleQuestion("?", 0, 1, [], "1", "2", "3", "4", "", ""));
        listed.Add((1, 1));
        var window = Start(2000);
        var before = Width(main.txtAnswerObj!);
        var wide = main.textQuestion!.Add(new Picture { Size = (3 * QuestionLayout.Width, 300) });
        window.Settle();
        Assert.Equal((before, QuestionLayout.Width), (Width(main.txtAnswerObj!), Width(wide)));

        static double Width(SceneObject o) => Math.Round(Corner(o, 1).X - Corner(o, 0).X);
    }

    static bool Overlap(SceneObject one, SceneObject other)
    {
        var ((left, bottom), (right, top)) = (Corner(one, 0), Corner(one, 1));
        var ((otherLeft, otherBottom), (otherRight, otherTop)) = (Corner(other, 0), Corner(other, 1));
        return Math.Min(right, otherRight) - Math.Max(left, otherLeft) > 1 && Math.Min(top, otherTop) - Math.Max(bottom, otherBottom) > 1;
    }

    static Vec Corner(SceneObject o, double at) => o.ToScreen(o.Size * ((Vec)(at, at) - o.Pivot));

    /// <summary>Marks of Arabic letters reach beyond the area that the toolkit redraws by itself.</summary>
    [AvaloniaFact]
    public void Nothing_stays_of_the_question_before()
    {
        Language.Choose(arabic: true);
        bank.Add(1, "1", () => new SimpleQuestion("ما الزوج المرتّب\nالذي يحدّد النقطة C؟", 0, 1, [], "1", "2", "3", "4", "", ""));
        bank.Add(2, "1", () => new SimpleQuestion("ما الزوج المرتّب الذي\nيحدّد النقطة B؟", 0, 1, [], "1", "2", "3", "4", "", ""));
        listed.Add((1, 1));
        var window = Start(2000);
        var first = Pixels(1);
        main.ShowAlone(2, 1);
        var changed = Pixels(1);
        Pixels(2); // another size makes the toolkit redraw everything
        var whole = Pixels(1);
        Assert.NotEqual(first, changed);
        Assert.DoesNotContain(changed.Zip(whole), pixel => Math.Abs(pixel.First - pixel.Second) > 8);

        byte[] Pixels(double scaling)
        {
            window.SetRenderScaling(scaling);
            window.Settle();
            using var picture = window.CaptureRenderedFrame()!;
            using var locked = picture.Lock();
            var pixels = new byte[locked.RowBytes * locked.Size.Height];
            System.Runtime.InteropServices.Marshal.Copy(locked.Address, pixels, 0, pixels.Length);
            return pixels;
        }
    }
}
