namespace Vantoq.Questions.Topics;

// Mean, median, mode and range of a few numbers.

/// <summary>A table with a name and a number in each row. x holds the numbers.</summary>
public abstract class NamedNumbers : TopicQuestion
{
    private protected void Table(string nameHead, string numberHead, params string[] names) =>
        Picture(
            new TableFigure(
                [
                    [Word(nameHead), Word(numberHead)],
                    .. names.Select((name, i) => new List<string> { Word(name), NumberText.Of(x[i]) }),
                ],
                "row"
            )
        );
}

/// <summary>The employees of four companies: how many are there on average?</summary>
public sealed class statistics2 : NamedNumbers
{
    protected override void Draw() => x = Several(4, () => Multiple(4, 4, 56));

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Picks().Letter();

    protected override void Show()
    {
        var mean = x.Average();
        Ask("q87");
        Table("companyName", "employeesCount", "q87_a", "q87_b", "q87_c", "q87_d");
        Answer(mean, mean + 4, mean - 4, mean + 2, mean - 2, mean + 6);
    }
}

/// <summary>Which two numbers have this mean and this difference? x holds the mean and the difference.</summary>
public sealed class statistics3 : TopicQuestion
{
    protected override void Draw() => x = [Multiple(2, 10, 28), Multiple(2, 2, 8)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Picks().Letter();

    protected override void Show()
    {
        double least = x[0] - x[1] / 2,
            most = least + x[1];
        Ask("q88");
        Answer(
            Pair(least, most),
            Pair(least + 1, most),
            Pair(least - 1, most),
            Pair(least, most + 1),
            Pair(least, most - 1),
            Pair(least + 1, most + 1)
        );
    }

    static Phrase Pair(double a, double b) => $"{a}, {b}";
}

/// <summary>Four numbers in a table; a fifth one makes the median known. Which is it?</summary>
public sealed class statistics4 : NamedNumbers
{
    double median;

    protected override void Draw()
    {
        (x, median) = ([.. Different(2, 1, 19), .. Different(2, 30, 49)], Between(20, 29));
        ChooseWrongAnswers(["1", "2", "3", "4"]);
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Number(ref median).Picks().Letter();

    protected override void Show()
    {
        Ask("q89", median);
        Table("q89_name", "q89_count", "q89_a", "q89_b", "q89_c", "q89_d");
        Answer(median, [.. x.Select(number => (Phrase)number)]);
    }
}

/// <summary>The median of eight amounts of rain.</summary>
public sealed class statistics6 : TopicQuestion
{
    protected override void Draw() => x = Several(8, () => Between(10, 17));

    protected override void Store(StoredValues stored) => stored.Picks().Letter().Numbers(x, 8);

    protected override void Show()
    {
        var median = x.Order().Skip(3).Take(2).Average();
        Ask("q91");
        Picture(new TableFigure([x[..4].ConvertAll(NumberText.Of), x[4..].ConvertAll(NumberText.Of)], "none"));
        Answer(median, median + 1, median + 2, median - 1, median - 2, median + 3);
    }
}

/// <summary>Which number is missing, if the mean is known? Or which two numbers can join the list in x without changing its mean?</summary>
public sealed class statistics7() : TopicQuestion(variants: 2)
{
    /// <summary>The missing number of the first variant; and the pair that the second one asks for, the smaller number first.</summary>
    double missing,
        least,
        most;

    /// <summary>With a number of the right pair, so that the steps of the solution can name it.</summary>
    public override IReadOnlyList<double> Values => Variant == 1 ? x : [.. x, least];
    public override bool AsksWhichOfThese => Variant == 2;

    protected override void Draw()
    {
        (rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3) = (0, 1, Between(2, 4));
        (x, least, most, missing) = ([], 0, 0, One(3, 7, 8));
        if (Variant == 1)
            return;
        x = Several(5, () => Multiple(5, 20, 55));
        least = Between(10, 15);
        (most, missing) = (2 * x.Average() - least, x[4]);
    }

    protected override void Store(StoredValues stored) =>
        stored.Picks().Number(ref least).Number(ref most).Letter().Number(ref missing).Numbers(x, Variant == 1 ? 0 : 5);

    protected override void Show()
    {
        if (Variant == 1)
        {
            Ask("q93_1", 11 - missing);
            double[] numbers = [3, 7, 8, 4, 9, 1];
            Answer(Z(missing), [.. numbers.Where(number => number != missing).Select(Z)]);
            return;
        }
        Ask("q93_2");
        Answer(
            Pair(least, most),
            Pair(least, least - 2),
            Pair(most + 5, most),
            Pair(least, least + 3),
            Pair(least, least + 4),
            Pair(most + 3, most)
        );
    }

    static Phrase Z(double number) => $"z = {number}";

    static Phrase Pair(double a, double b) => $"{a}, {b}";
}

/// <summary>The scores of two children in four tries: what is the mean of one of them?</summary>
public abstract class MeanOfAChild(string key, int first) : TopicQuestion
{
    protected override void Draw() =>
        x = Until(() => Several(8, () => Between(100, 199)), scores => scores[first..(first + 4)].Sum() % 4 == 0);

    protected override void Store(StoredValues stored) => stored.Picks().Letter().Numbers(x, 8);

    protected override void Show()
    {
        double mean = x[first..(first + 4)].Average(),
            sum = x[..4].Sum();
        Ask(key);
        Picture(
            new TableFigure(
                [
                    [Word("childName1"), Word("childName2")],
                    .. Enumerable.Range(0, 4).Select(i => new List<string> { NumberText.Of(x[i]), NumberText.Of(x[i + 4]) }),
                ],
                "row"
            )
        );
        // wrong answers use the first child's scores, whoever is asked for, and most often leave one of them out
        Answer(mean, mean + 4, (first == 0 ? sum - x[3] : sum) / 4, (sum - x[2]) / 4, (sum - x[1]) / 4, mean + 6);
    }
}

public sealed class statistics8() : MeanOfAChild("q94_1", 0);

public sealed class statistics81() : MeanOfAChild("q94_2", 4);

/// <summary>The range of the marks in four subjects.</summary>
public sealed class statistics9 : NamedNumbers
{
    protected override void Draw() => x = Several(4, () => Between(80, 99));

    protected override void Store(StoredValues stored) => stored.Picks().Letter().Numbers(x, 4);

    protected override void Show()
    {
        var marks = x.Order().ToList();
        Ask("q101");
        Table("q101_a", "q101_b", "math", "science", "arabic", "relegion");
        Answer(
            marks[3] - marks[0],
            marks[3] - marks[1],
            marks[3] - marks[2],
            marks[2] - marks[1],
            marks[2] - marks[0],
            marks[1] - marks[0]
        );
    }
}

/// <summary>The mode or the median of a short list of numbers; the last variant asks for both.</summary>
public sealed class statistics5() : TopicQuestion(variants: 4)
{
    protected override void Draw()
    {
        var (count, least, most) = Variant switch
        {
            1 => (7, 1, 4),
            2 => (7, 10, 29),
            3 => (11, 1, 9),
            _ => (7, 25, 32),
        };
        x = Several(count, () => Between(least, most));
        var (mode, others) = (Mode, Enumerable.Range(0, count).Where(i => x[i] != Mode).ToList());
        if (Variant != 2 && others.Count > 0)
            x[One(others)] = mode; // now no other number is as frequent
    }

    protected override void Store(StoredValues stored) => stored.Picks().Letter().Numbers(x, Variant == 3 ? 11 : 7);

    double Mode => x.GroupBy(number => number).MaxBy(group => group.Count())!.Key;
    double Median => x.Order().ElementAt(x.Count / 2);

    protected override void Show()
    {
        Ask($"q90_{Variant}");
        if (Variant == 4)
        {
            Answer(Both(Median, Mode), Both(Median, Mode + 1), Both(x.Max(), Mode - 1), Both(x.Max(), Mode + 2));
            return;
        }
        var right = Variant == 2 ? Median : Mode;
        var others = (Variant == 2 ? x.Order() : x.Take(7)).Where(number => number != right).Distinct().ToList();
        double[] near =
            Variant == 1 ? [x.Max() + 1, x.Max() + 5 - others.Count, x.Max() + 2] : [right + 1, right - 1, right + 2, right + 3];
        Answer(right, [.. others.Union(near).Take(3)]);
    }

    static Phrase Both(double median, double mode) => $"{Word("median")} = {median} \n {Word("mode")} = {mode}";
}
