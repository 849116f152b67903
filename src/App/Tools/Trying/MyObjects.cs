namespace Vantoq.App;

/// <summary>What the small practice page asks: thousands, sines, and shapes above and below the sea.</summary>
public static class MyObjects
{
    /// <summary>All right choices have to be found, and one wrong one ends it.</summary>
    public sealed record Question(string Text, Figure? Figure, string[] Choices, string[] Right);

    /// <summary>The name of each kind, and what draws one.</summary>
    public static readonly (string Term, Func<Question> Draw)[] Kinds =
    [
        ("Page1_cubes", Cubes),
        ("Page1_sine", Sine),
        ("Page1_line", OnTheLine),
        ("Page1_two", TwoShapes),
        ("Page1_all", ShapesAbove),
    ];

    static Question Cubes()
    {
        var thousands = Chance.Integer(1, 10);
        return Of("Page1_cubesAsked", new BlocksFigure(thousands, 0, 0, 0), Numbers(1000 * thousands, 1000));
    }

    static Question Sine()
    {
        var angles = Enumerable.Range(0, 90).ToList();
        Chance.Shuffle(angles);
        var sines = angles.DistinctBy(SineOf).Take(4).Select(SineOf).ToArray();
        return new(Terms.Filled("Page1_sineAsked", [NumberText.Of(angles[0])]), null, Mixed(sines), [sines[0]]);
    }

    static string SineOf(int degrees) => NumberText.Of(Math.Round(Math.Sin(degrees * Math.PI / 180), 2));

    static Question OnTheLine()
    {
        var level = Level();
        var line = new SeaLevelFigure([("cube", level)]) { HasEveryNumber = true };
        return Chance.Integer(0, 3) switch
        {
            0 => Of(
                "Page1_where",
                line,
                [
                    .. new[] { Math.Sign(level), 1, -1, 0 }.Distinct().Select(side => Terms.Get($"Page1_{NumberText.Of(side)}")),
                    Terms.Get("nothing"),
                ]
            ),
            1 => Of("Page1_number", line, Numbers(level, 1)),
            _ => Of("Page1_opposite", line, Numbers(-level, 1)),
        };
    }

    static readonly string[] shapes = ["cube", "circle", "square", "triangle"];

    static Question TwoShapes()
    {
        var levels = Chance.Draw(Levels, levels => levels.Count(level => level >= 0) == 2, "Two shapes above the sea");
        return Shapes("Page1_twoAsked", levels, level => level >= 0);
    }

    static Question ShapesAbove()
    {
        var levels = Chance.Draw(Levels, levels => levels.Max() > 0, "A shape above the sea");
        return Shapes("Page1_allAsked", levels, level => level > 0);
    }

    static Question Shapes(string term, List<int> levels, Func<int, bool> isRight)
    {
        string[] names = [.. shapes.Select(shape => Terms.Get($"shape_{shape}"))];
        var line = new SeaLevelFigure([.. shapes.Zip(levels)]) { HasEveryNumber = true };
        return new(Terms.Get(term), line, Mixed(names), [.. names.Where((_, i) => isRight(levels[i]))]);
    }

    static int Level() => Chance.Integer(-9, 10);

    /// <summary>Each shape has a level of its own.</summary>
    static List<int> Levels()
    {
        var levels = Enumerable.Range(-9, 19).ToList();
        Chance.Shuffle(levels);
        return levels[..shapes.Length];
    }

    static string[] Numbers(int right, int step) => [.. new[] { 0, -1, 1, 2 }.Select(away => NumberText.Of(right + away * step))];

    /// <summary>The right choice comes first.</summary>
    static Question Of(string term, Figure figure, string[] choices) => new(Terms.Get(term), figure, Mixed(choices), [choices[0]]);

    static string[] Mixed(string[] choices)
    {
        string[] mixed = [.. choices];
        Chance.Shuffle(mixed);
        return mixed;
    }
}
