using System.Text.Json;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Vantoq.Tests;

namespace Vantoq.App.Tests;

public sealed class QuestionLayoutTests : ExerciseTest
{
    const string Story = "There are 12 shelves in the school's library. ";

    [AvaloniaTheory]
    [InlineData(1138, 6, true)]
    [InlineData(2000, 12, true)]
    [InlineData(2277, 0, true)]
    [InlineData(2850, 12, false)]
    public void Nothing_stands_on_anything_else(double height, int sentences, bool picture)
    {
        Language.Choose(arabic: false);
        bank.Add(1, "1", () => new SimpleQuestion(string.Concat(Enumerable.Repeat(Story, sentences)), 0, 1, [], "1", "2", "3", "4", "", ""));
        listed.Add((1, 1));
        var window = Start(height);
        if (picture) main.textQuestion!.Add(new Picture { Size = (900, 640), Colour = Colours.Yellow, Radius = 30 });
        window.Save($"exercise-full-{height}");
        Looks.AreFine(window);

        var areas = new SceneObject?[] { main.questionsCount, sentences > 0 ? main.textQuestionTMP : null, picture ? main.textQuestion : null, main.buttonsGUI, main.nextButt }.OfType<SceneObject>().ToList();
        foreach (var one in areas) foreach (var other in areas) Assert.True(one == other || !Overlap(one, other), $"{one.Name} stands on {other.Name}.");
    }

    /// <summary>On the lowest screen the question gives way to its answers, and long questions to nobody else.</summary>
    [AvaloniaTheory]
    [InlineData(1, true)]
    [InlineData(3, false)]
    public void Answers_stay_large_enough_for_a_finger(int sentences, bool oneBelowTheOther)
    {
        Language.Choose(arabic: false);
        bank.Add(1, "1", () => new SimpleQuestion(string.Concat(Enumerable.Repeat(Story, sentences)), 0, 1, [], "1", "2", "3", "4", "", "") { isHorizontalButton = oneBelowTheOther });
        listed.Add((1, 1));
        var window = Start(1138);
        window.Save($"exercise-lowest-{sentences}");
        Looks.AreFine(window);
        Assert.All(main.buttonsGUI!.Children, button => Assert.InRange(Corner(button, 1).Y - Corner(button, 0).Y, Sizes.Touch - .1, 1000));
    }

    [AvaloniaFact]
    public void A_unit_stays_with_its_number_and_a_calculation_in_the_middle()
    {
        Language.Choose(arabic: false);
        bank.Add(1, "1", () => new SimpleQuestion(string.Concat(Enumerable.Repeat("12 kg, ", 30)) + "\n5 × 8", 0, 1, [], "1", "2", "3", "4", "", ""));
        listed.Add((1, 1));
        Start();
        var text = main.textQuestionTMP!;
        Assert.True(text.LineStarts.Count > 4);
        Assert.DoesNotContain(text.LineStarts, start => text.Value[start] == 'k');
        Assert.Equal(Align.Centre, text.Align);
    }

    [AvaloniaFact]
    public void Enter_leads_from_box_to_box_in_the_order_of_reading()
    {
        Language.Choose(arabic: false);
        var tables = ContentTables.Read(Content.Folder);
        tables.Widgets[9] = JsonSerializer.SerializeToElement("[2] , {0} , [1]");
        Terms.Use(tables);
        bank.Add(1, "11", () => new SimpleQuestion("?", 1, 2, [new(5, 5)], "6", "4", ".", ".", ".", ".", 0, 0, ["@x0@"], qusPrefabNum: 9));
        listed.Add((1, 1));
        var window = Start();
        foreach (var number in "46")
        {
            window.Type($"{number}");
            window.Press(PhysicalKey.Enter);
            window.Settle();
        }
        Assert.Equal(1, Right);
    }

    [AvaloniaFact]
    public void Repeated_pictures_stand_beside_each_other()
    {
        bank.Add(1, "1", () => new SimpleQuestion("?", 0, 1, [], "1", "2", "3", "4", "", ""));
        listed.Add((1, 1));
        var window = Start(2000);
        var figures = main.textQuestion!;
        (figures.Get<Grid>()!.Enabled, figures.Get<Grid>()!.Cell) = (true, (220, 220));
        for (int i = 0; i < 8; i++) figures.Add(new Picture { Source = "things/apple" });
        window.Save("exercise-repeated");
        Assert.Equal((4, 2), (figures.Children.Select(c => Math.Round(c.ToScreen((0, 0)).X)).Distinct().Count(), figures.Children.Select(c => Math.Round(c.ToScreen((0, 0)).Y)).Distinct().Count()));
    }
    static bool Overlap(SceneObject one, SceneObject other)
    {
        var ((left, bottom), (right, top)) = (Corner(one, 0), Corner(one, 1));
        var ((otherLeft, otherBottom), (otherRight, otherTop)) = (Corner(other, 0), Corner(other, 1));
        return Math.Min(right, otherRight) - Math.Max(left, otherLeft) > 1 && Math.Min(top, otherTop) - Math.Max(bottom, otherBottom) > 1;
    }
    static Vec Corner(SceneObject o, double at) => o.ToScreen(o.Size * ((Vec)(at, at) - o.Pivot));
}
