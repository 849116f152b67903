namespace Vantoq.Questions.Topics;

/// <summary>
/// Two masses are compared or added, or kilograms written as tons. x holds one mass in grams, or the kilograms; then the other mass as kilograms and
/// grams.
/// </summary>
public sealed class Measure915() : TopicQuestion(variants: 3)
{
    protected override void Draw()
    {
        x = [Multiple(100, 1000, 8000), Between(1, 9), Between(10, 99)];
        if (Variant == 2 && x[0] % 1000 == 0)
            x[0] += 100;
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        double grams = 1000 * x[1] + x[2],
            total = grams + x[0];
        Ask($"q54_{Variant}");
        if (Variant == 3)
        {
            Picture(new TaggedFigure(["truck"], [$"{x[0]} kg"], []));
            Answer($"{x[0] / 1000} t", $"{x[0] / 10000} t", $"{x[0] / 100} t", $"{x[0] / 10} t");
            return;
        }
        Picture(
            new TableFigure(
                [
                    ["A", $"{x[1]} kg, {x[2]} g"],
                    ["B", $"{x[0]} g"],
                ],
                "column",
                leftToRight: true
            )
        );
        if (Variant == 2)
            Answer($"{total / 1000} kg", $"{(total + 1) / 1000} kg", $"{(total - 10) / 1000} kg", $"{(total + 9 * x[2]) / 1000} kg");
        else if (x[0] < grams)
            Answer("B < A", "B > A", "B = A", Word("nothing"));
        else
            Answer("B > A", "B < A", "B = A", Word("nothing"));
    }
}

/// <summary>The missing number of a conversion between tons, kilograms and grams.</summary>
public sealed class Measure917() : TopicQuestion(variants: 8)
{
    protected override void Draw() =>
        x = Variant switch
        {
            1 => [Multiple(5, 5, 65), 0],
            2 => [Multiple(5, 100, 695), 0],
            3 => [Multiple(100, 10000, 39900), 0],
            4 => [Between(1, 8), 0],
            5 => [Between(10, 90), 0],
            6 => [Between(11, 18), 0],
            7 => [Between(1, 9), Multiple(10, 100, 990)],
            _ => [Between(1, 9), Multiple(100, 100, 900)],
        };

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        switch (Variant)
        {
            case 1:
                Larger(x[0], "t", "kg");
                break;
            case 2 or 3:
                Complete($"{x[0]} g = \u25FB kg");
                Answer(x[0] / 1000, x[0] / 10000, x[0] / 100, x[0] / 10);
                break;
            case 4:
                Larger(x[0] / 10, "t", "kg");
                break;
            case 5:
                Larger(x[0], "kg", "g");
                break;
            case 6:
                Larger(x[0] / 10, "kg", "g");
                break;
            case 7:
                Complete($"{x[0]} kg, {x[1]} g = \u25FB kg");
                Answer(x[0] + x[1] / 1000, x[0] + x[1] / 10000, x[0] + x[1] / 100, x[0] + x[1] / 10);
                break;
            default:
                Complete($"{x[0]} t, {x[1]} kg = \u25FB kg");
                Answer(1000 * x[0] + x[1], 10000 * x[0] + x[1], 100 * x[0] + x[1], 10 * x[0] + x[1]);
                break;
        }
    }

    void Larger(double number, string unit, string smaller)
    {
        Complete($"{number} {unit} = \u25FB {smaller}");
        Answer(1000 * number, 10000 * number, 100 * number, 10 * number);
    }

    void Complete(Phrase line) => Ask("q53", line);
}

/// <summary>Things with their masses on tags: how heavy are three of them together? x holds the masses in kilograms.</summary>
public sealed class Lesson1Q25(string qus_number, string Prefab, List<string> strings) : TopicQuestion
{
    List<double> chosen = [];

    protected override void Draw()
    {
        x = Several(strings.Count, () => Between(0, 1) == 1 ? Multiple(2, 16, 40) / 10.0 : Multiple(5, 25, 40) / 100.0);
        chosen = Different(3, 0, strings.Count - 1);
    }

    protected override void Store(StoredValues stored) => stored.Letter().Counted(x).Counted(chosen);

    protected override void Show()
    {
        Ask(qus_number, [.. chosen.Select(i => (Phrase)Word(strings[(int)i]))]);
        Label([.. x.Select(mass => mass < 1 ? (Phrase)$"{1000 * mass} g" : $"{mass} kg")]);
        Boxes(int.Parse(Prefab, NumberText.Culture), chosen.Sum(i => x[(int)i]));
    }
}
