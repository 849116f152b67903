namespace Vantoq.App;

/// <summary>Creates the questions of the small practice page: about thousands, sines, and shapes above and below sea level.</summary>
public static class MyObjects
{
    /// <summary>A multiple-choice question. Pupils have to find all right choices; a wrong choice ends the question.</summary>
    public sealed record Question(string Text, Figure? Figure, string[] Choices, string[] RightChoices);

    /// <summary>The kinds of question: the key of each name, and the function that creates a question.</summary>
    public static readonly (string Term, Func<Question> Create)[] QuestionKinds =
    [
        ("Page1_cubes", CreateCubesQuestion),
        ("Page1_sine", CreateSineQuestion),
        ("Page1_line", CreateLevelQuestion),
        ("Page1_two", CreateTwoShapesQuestion),
        ("Page1_all", CreateShapesAboveQuestion),
    ];

    static Question CreateCubesQuestion()
    {
        var thousands = RandomSource.NextInteger(1, 10);
        return CreateQuestion("Page1_cubesAsked", new BaseTenBlocksFigure(thousands, 0, 0, 0), CreateNumberChoices(1000 * thousands, 1000));
    }

    static Question CreateSineQuestion()
    {
        var angles = Enumerable.Range(0, 90).ToList();
        RandomSource.Shuffle(angles);
        var sineTexts = angles.DistinctBy(SineTextOf).Take(4).Select(SineTextOf).ToArray();
        return new(Terms.Format("Page1_sineAsked", [NumberText.Format(angles[0])]), null, Shuffle(sineTexts), [sineTexts[0]]);
    }

    static string SineTextOf(int degrees) => NumberText.Format(Math.Round(Math.Sin(degrees * Math.PI / 180), 2));

    static Question CreateLevelQuestion()
    {
        var level = CreateRandomLevel();
        var figure = new SeaLevelFigure([("cube", level)]) { HasEveryNumber = true };
        return RandomSource.NextInteger(0, 3) switch
        {
            0 => CreateQuestion(
                "Page1_where",
                figure,
                [
                    .. new[] { Math.Sign(level), 1, -1, 0 }.Distinct().Select(sign => Terms.Get($"Page1_{NumberText.Format(sign)}")),
                    Terms.Get("nothing"),
                ]
            ),
            1 => CreateQuestion("Page1_number", figure, CreateNumberChoices(level, 1)),
            _ => CreateQuestion("Page1_opposite", figure, CreateNumberChoices(-level, 1)),
        };
    }

    static readonly string[] shapes = ["cube", "circle", "square", "triangle"];

    static Question CreateTwoShapesQuestion()
    {
        var levels = RandomSource.GenerateUntilValid(
            CreateRandomLevels,
            levels => levels.Count(level => level >= 0) == 2,
            "Two shapes above the sea"
        );
        return CreateShapesQuestion("Page1_twoAsked", levels, level => level >= 0);
    }

    static Question CreateShapesAboveQuestion()
    {
        var levels = RandomSource.GenerateUntilValid(CreateRandomLevels, levels => levels.Max() > 0, "A shape above the sea");
        return CreateShapesQuestion("Page1_allAsked", levels, level => level > 0);
    }

    static Question CreateShapesQuestion(string term, List<int> levels, Func<int, bool> isRight)
    {
        string[] names = [.. shapes.Select(shape => Terms.Get($"shape_{shape}"))];
        var figure = new SeaLevelFigure([.. shapes.Zip(levels)]) { HasEveryNumber = true };
        return new(Terms.Get(term), figure, Shuffle(names), [.. names.Where((_, i) => isRight(levels[i]))]);
    }

    static int CreateRandomLevel() => RandomSource.NextInteger(-9, 10);

    /// <summary>Chooses a random level from -9 to 9 for each shape. No two shapes have the same level.</summary>
    static List<int> CreateRandomLevels()
    {
        var levels = Enumerable.Range(-9, 19).ToList();
        RandomSource.Shuffle(levels);
        return levels[..shapes.Length];
    }

    static string[] CreateNumberChoices(int rightNumber, int step) =>
        [.. new[] { 0, -1, 1, 2 }.Select(offset => NumberText.Format(rightNumber + offset * step))];

    /// <summary>Creates a question with one right choice, which comes first in the list. The choices are shuffled.</summary>
    static Question CreateQuestion(string term, Figure figure, string[] choices) =>
        new(Terms.Get(term), figure, Shuffle(choices), [choices[0]]);

    static string[] Shuffle(string[] choices)
    {
        string[] shuffled = [.. choices];
        RandomSource.Shuffle(shuffled);
        return shuffled;
    }
}
