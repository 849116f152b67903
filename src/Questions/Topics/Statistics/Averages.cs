namespace Vantoq.Questions.Topics;

// Questions about the mean, median, mode and range of a few numbers.

/// <summary>The base of questions with a table that has a name and a number in each row. The random values x are the numbers.</summary>
public abstract class NamedNumbers : TopicQuestion
{
    private protected void ShowTable(string nameHeading, string numberHeading, params string[] names) =>
        ShowPicture(
            new TableFigure(
                [
                    [Translate(nameHeading), Translate(numberHeading)],
                    .. names.Select((name, i) => new List<string> { Translate(name), NumberText.Format(x[i]) }),
                ],
                "row"
            )
        );
}

/// <summary>Asks for the mean number of employees in four companies.</summary>
public sealed class statistics2 : NamedNumbers
{
    protected override void DrawValues() => x = DrawMany(4, () => DrawMultiple(4, 4, 56));

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4).WrongAnswerIndices().ScreenLetter();

    protected override void Show()
    {
        var mean = x.Average();
        SetQuestionText("q87");
        ShowTable("companyName", "employeesCount", "q87_a", "q87_b", "q87_c", "q87_d");
        SetAnswers(mean, mean + 4, mean - 4, mean + 2, mean - 2, mean + 6);
    }
}

/// <summary>Asks which two numbers have a given mean and a given difference. The random values x are the mean and the difference.</summary>
public sealed class statistics3 : TopicQuestion
{
    protected override void DrawValues() => x = [DrawMultiple(2, 10, 28), DrawMultiple(2, 2, 8)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).WrongAnswerIndices().ScreenLetter();

    protected override void Show()
    {
        double smaller = x[0] - x[1] / 2,
            greater = smaller + x[1];
        SetQuestionText("q88");
        SetAnswers(
            FormatPair(smaller, greater),
            FormatPair(smaller + 1, greater),
            FormatPair(smaller - 1, greater),
            FormatPair(smaller, greater + 1),
            FormatPair(smaller, greater - 1),
            FormatPair(smaller + 1, greater + 1)
        );
    }

    static FormattedText FormatPair(double a, double b) => $"{a}, {b}";
}

/// <summary>
/// Shows four numbers in a table, and asks which fifth number gives all five the given median. The right answer is the median itself.
/// </summary>
public sealed class statistics4 : NamedNumbers
{
    double median;

    protected override void DrawValues()
    {
        (x, median) = ([.. DrawDistinctIntegers(2, 1, 19), .. DrawDistinctIntegers(2, 30, 49)], DrawInteger(20, 29));
        PickWrongAnswers(["1", "2", "3", "4"]);
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4).Number(ref median).WrongAnswerIndices().ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q89", median);
        ShowTable("q89_name", "q89_count", "q89_a", "q89_b", "q89_c", "q89_d");
        SetAnswers(median, [.. x.Select(number => (FormattedText)number)]);
    }
}

/// <summary>Asks for the median of eight amounts of rain.</summary>
public sealed class statistics6 : TopicQuestion
{
    protected override void DrawValues() => x = DrawMany(8, () => DrawInteger(10, 17));

    protected override void StoreValues(StoredValues stored) => stored.WrongAnswerIndices().ScreenLetter().Numbers(x, 8);

    protected override void Show()
    {
        var median = x.Order().Skip(3).Take(2).Average();
        SetQuestionText("q91");
        ShowPicture(new TableFigure([x[..4].ConvertAll(NumberText.Format), x[4..].ConvertAll(NumberText.Format)], "none"));
        SetAnswers(median, median + 1, median + 2, median - 1, median - 2, median + 3);
    }
}

/// <summary>Asks for a missing number when the mean is known, or for two numbers that can be added to a list without changing its mean.</summary>
public sealed class statistics7() : TopicQuestion(variants: 2)
{
    /// <summary>The missing number of the first variant, and the two numbers to add in the second variant, the smaller one first.</summary>
    double missing,
        smaller,
        greater;

    /// <summary>
    /// The random numbers x. In the second variant, one of the two right numbers follows, because the steps of the solution mention it.
    /// </summary>
    public override IReadOnlyList<double> Values => Variant == 1 ? x : [.. x, smaller];
    public override bool AsksWhichOfThese => Variant == 2;

    protected override void DrawValues()
    {
        (rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3) = (0, 1, DrawInteger(2, 4));
        (x, smaller, greater, missing) = ([], 0, 0, PickOne(3, 7, 8));
        if (Variant == 1)
            return;
        x = DrawMany(5, () => DrawMultiple(5, 20, 55));
        smaller = DrawInteger(10, 15);
        (greater, missing) = (2 * x.Average() - smaller, x[4]);
    }

    protected override void StoreValues(StoredValues stored) =>
        stored
            .WrongAnswerIndices()
            .Number(ref smaller)
            .Number(ref greater)
            .ScreenLetter()
            .Number(ref missing)
            .Numbers(x, Variant == 1 ? 0 : 5);

    protected override void Show()
    {
        if (Variant == 1)
        {
            SetQuestionText("q93_1", 11 - missing);
            double[] numbers = [3, 7, 8, 4, 9, 1];
            SetAnswers(MissingNumberText(missing), [.. numbers.Where(number => number != missing).Select(MissingNumberText)]);
            return;
        }
        SetQuestionText("q93_2");
        SetAnswers(
            FormatPair(smaller, greater),
            FormatPair(smaller, smaller - 2),
            FormatPair(greater + 5, greater),
            FormatPair(smaller, smaller + 3),
            FormatPair(smaller, smaller + 4),
            FormatPair(greater + 3, greater)
        );
    }

    static FormattedText MissingNumberText(double number) => $"z = {number}";

    static FormattedText FormatPair(double a, double b) => $"{a}, {b}";
}

/// <summary>Shows the scores of two children in four tries, and asks for the mean of one child's scores.</summary>
public abstract class MeanOfAChild(string textKey, int firstScoreIndex) : TopicQuestion
{
    protected override void DrawValues() =>
        x = DrawUntil(
            () => DrawMany(8, () => DrawInteger(100, 199)),
            scores => scores[firstScoreIndex..(firstScoreIndex + 4)].Sum() % 4 == 0
        );

    protected override void StoreValues(StoredValues stored) => stored.WrongAnswerIndices().ScreenLetter().Numbers(x, 8);

    protected override void Show()
    {
        double mean = x[firstScoreIndex..(firstScoreIndex + 4)].Average(),
            sum = x[..4].Sum();
        SetQuestionText(textKey);
        ShowPicture(
            new TableFigure(
                [
                    [Translate("childName1"), Translate("childName2")],
                    .. Enumerable.Range(0, 4).Select(i => new List<string> { NumberText.Format(x[i]), NumberText.Format(x[i + 4]) }),
                ],
                "row"
            )
        );
        // The wrong answers with "sum" come from the first child's scores, even if the question is about the second child.
        SetAnswers(mean, mean + 4, (firstScoreIndex == 0 ? sum - x[3] : sum) / 4, (sum - x[2]) / 4, (sum - x[1]) / 4, mean + 6);
    }
}

public sealed class statistics8() : MeanOfAChild("q94_1", 0);

public sealed class statistics81() : MeanOfAChild("q94_2", 4);

/// <summary>Asks for the range of the marks in four subjects.</summary>
public sealed class statistics9 : NamedNumbers
{
    protected override void DrawValues() => x = DrawMany(4, () => DrawInteger(80, 99));

    protected override void StoreValues(StoredValues stored) => stored.WrongAnswerIndices().ScreenLetter().Numbers(x, 4);

    protected override void Show()
    {
        var marks = x.Order().ToList();
        SetQuestionText("q101");
        ShowTable("q101_a", "q101_b", "math", "science", "arabic", "relegion");
        SetAnswers(
            marks[3] - marks[0],
            marks[3] - marks[1],
            marks[3] - marks[2],
            marks[2] - marks[1],
            marks[2] - marks[0],
            marks[1] - marks[0]
        );
    }
}

/// <summary>Asks for the mode or the median of a short list of numbers. The last variant asks for both.</summary>
public sealed class statistics5() : TopicQuestion(variants: 4)
{
    protected override void DrawValues()
    {
        var (count, minimum, maximum) = Variant switch
        {
            1 => (7, 1, 4),
            2 => (7, 10, 29),
            3 => (11, 1, 9),
            _ => (7, 25, 32),
        };
        x = DrawMany(count, () => DrawInteger(minimum, maximum));
        var (mode, others) = (Mode, Enumerable.Range(0, count).Where(i => x[i] != Mode).ToList());
        if (Variant != 2 && others.Count > 0)
            x[PickOne(others)] = mode; // one of the other numbers is replaced by the mode, so that no other number is equally frequent
    }

    protected override void StoreValues(StoredValues stored) =>
        stored.WrongAnswerIndices().ScreenLetter().Numbers(x, Variant == 3 ? 11 : 7);

    double Mode => x.GroupBy(number => number).MaxBy(group => group.Count())!.Key;
    double Median => x.Order().ElementAt(x.Count / 2);

    protected override void Show()
    {
        SetQuestionText($"q90_{Variant}");
        if (Variant == 4)
        {
            SetAnswers(
                MedianAndMode(Median, Mode),
                MedianAndMode(Median, Mode + 1),
                MedianAndMode(x.Max(), Mode - 1),
                MedianAndMode(x.Max(), Mode + 2)
            );
            return;
        }
        var rightAnswer = Variant == 2 ? Median : Mode;
        var others = (Variant == 2 ? x.Order() : x.Take(7)).Where(number => number != rightAnswer).Distinct().ToList();
        double[] nearbyNumbers =
            Variant == 1
                ? [x.Max() + 1, x.Max() + 5 - others.Count, x.Max() + 2]
                : [rightAnswer + 1, rightAnswer - 1, rightAnswer + 2, rightAnswer + 3];
        SetAnswers(rightAnswer, [.. others.Union(nearbyNumbers).Take(3)]);
    }

    static FormattedText MedianAndMode(double median, double mode) => $"{Translate("median")} = {median} \n {Translate("mode")} = {mode}";
}
