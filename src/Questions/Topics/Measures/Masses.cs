/*
 * Drills units of mass in three independent questions. Each takes the same path: DrawValues fills
 * x, StoreValues hands it to storage, and Show derives the text, picture and answers from it. Show
 * draws nothing itself, so a value it needs must be drawn and stored first, as the list of chosen
 * things is. The numbers are doubles, so divisions by 1000 keep their fraction. In SetAnswers the
 * right answer comes first.
 */
namespace Vantoq.Questions.Topics;

/// <summary>
/// Asks which of two masses is greater, how many kilograms they are together, or how many tons a lorry's load has. The random values x are one mass
/// in grams, or the load in kilograms, and then the other mass in kilograms and grams.
/// </summary>
public sealed class Measure915() : TopicQuestion(variants: 3)
{
    protected override void DrawValues()
    {
        x = [DrawMultiple(100, 1000, 8000), DrawInteger(1, 9), DrawInteger(10, 99)];
        // Only the sum in variant 2 avoids whole kilograms for x[0]: 3000 becomes 3100, and 8000
        // becomes 8100, just above the drawn range.
        if (Variant == 2 && x[0] % 1000 == 0)
            x[0] += 100;
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        double grams = 1000 * x[1] + x[2],
            total = grams + x[0];
        SetQuestionText($"q54_{Variant}");
        if (Variant == 3)
        {
            // The lorry needs only x[0], such as 3400 kg = 3.4 t. The wrong answers shift the
            // decimal point.
            ShowPicture(new TaggedThingsFigure(["truck"], [$"{x[0]} kg"], []));
            SetAnswers($"{x[0] / 1000} t", $"{x[0] / 10000} t", $"{x[0] / 100} t", $"{x[0] / 10} t");
            return;
        }
        ShowPicture(
            new TableFigure(
                [
                    ["A", $"{x[1]} kg, {x[2]} g"],
                    ["B", $"{x[0]} g"],
                ],
                "column",
                isAlwaysLeftToRight: true
            )
        );
        // Example for variant 2: x = [3100, 4, 25] gives 7125 g, so 7.125 kg is right. The last
        // wrong answer, 7.35 kg, comes from reading 4 kg, 25 g as 4.25 kg. In variant 1 the masses
        // can't be equal: x[0] is a multiple of 100, but grams ends in 10 to 99. The last branch
        // therefore means that B is heavier.
        if (Variant == 2)
            SetAnswers($"{total / 1000} kg", $"{(total + 1) / 1000} kg", $"{(total - 10) / 1000} kg", $"{(total + 9 * x[2]) / 1000} kg");
        else if (x[0] < grams)
            SetAnswers("B < A", "B > A", "B = A", Translate("nothing"));
        else
            SetAnswers("B > A", "B < A", "B = A", Translate("nothing"));
    }
}

/// <summary>Asks for the missing number in a conversion between tons, kilograms and grams.</summary>
public sealed class Measure917() : TopicQuestion(variants: 8)
{
    /// <summary>
    /// Each variant supplies two numbers because StoreValues stores two. The 0 fills the second
    /// place where Show reads only x[0].
    /// </summary>
    protected override void DrawValues() =>
        x = Variant switch
        {
            1 => [DrawMultiple(5, 5, 65), 0],
            2 => [DrawMultiple(5, 100, 695), 0],
            3 => [DrawMultiple(100, 10000, 39900), 0],
            4 => [DrawInteger(1, 8), 0],
            5 => [DrawInteger(10, 90), 0],
            6 => [DrawInteger(11, 18), 0],
            7 => [DrawInteger(1, 9), DrawMultiple(10, 100, 990)],
            _ => [DrawInteger(1, 9), DrawMultiple(100, 100, 900)],
        };

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        switch (Variant)
        {
            case 1:
                AskInSmallerUnit(x[0], "t", "kg");
                break;
            case 2 or 3:
                AskMissingNumber($"{x[0]} g = \u25FB kg");
                SetAnswers(x[0] / 1000, x[0] / 10000, x[0] / 100, x[0] / 10);
                break;
            case 4:
                // Here x[0] counts tenths: 3 stands for 0.3 t, which is 300 kg. Variant 6 does the
                // same with kilograms, from 1.1 to 1.8.
                AskInSmallerUnit(x[0] / 10, "t", "kg");
                break;
            case 5:
                AskInSmallerUnit(x[0], "kg", "g");
                break;
            case 6:
                AskInSmallerUnit(x[0] / 10, "kg", "g");
                break;
            case 7:
                AskMissingNumber($"{x[0]} kg, {x[1]} g = \u25FB kg");
                // Only the grams are converted: 3 kg, 250 g gives 3.25, and the wrong answers are
                // 3.025, 5.5 and 28.
                SetAnswers(x[0] + x[1] / 1000, x[0] + x[1] / 10000, x[0] + x[1] / 100, x[0] + x[1] / 10);
                break;
            default:
                AskMissingNumber($"{x[0]} t, {x[1]} kg = \u25FB kg");
                SetAnswers(1000 * x[0] + x[1], 10000 * x[0] + x[1], 100 * x[0] + x[1], 10 * x[0] + x[1]);
                break;
        }
    }

    /// <summary>
    /// The wrong answers use 10000, 100 or 10 as the factor instead of 1000, so number must not be
    /// 0, or all four would be equal.
    /// </summary>
    void AskInSmallerUnit(double number, string unit, string smallerUnit)
    {
        AskMissingNumber($"{number} {unit} = \u25FB {smallerUnit}");
        SetAnswers(1000 * number, 10000 * number, 100 * number, 10 * number);
    }

    void AskMissingNumber(FormattedText line) => SetQuestionText("q53", line);
}

/// <summary>Shows things with their masses, and asks how heavy three of them are together. The random values x are the masses in kilograms.</summary>
public sealed class Lesson1Q25(string qus_number, string Prefab, List<string> strings) : TopicQuestion
{
    /// <summary>
    /// Indices into both strings and x, kept as doubles like x and cast to int at each use.
    /// </summary>
    List<double> chosen = [];

    protected override void DrawValues()
    {
        // One mass for each entry of strings, in the same order: either 1.6 to 4 kg or 0.25 to 0.4
        // kg. The next line needs at least three entries, as it draws three different indices.
        x = DrawMany(strings.Count, () => DrawInteger(0, 1) == 1 ? DrawMultiple(2, 16, 40) / 10.0 : DrawMultiple(5, 25, 40) / 100.0);
        chosen = DrawDistinctIntegers(3, 0, strings.Count - 1);
    }

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().NumbersWithCount(x).NumbersWithCount(chosen);

    protected override void Show()
    {
        SetQuestionText(qus_number, [.. chosen.Select(i => (FormattedText)Translate(strings[(int)i]))]);
        // Masses below 1 kg are labelled in grams, so 0.25 appears as 250 g, while the expected
        // sum below stays in kilograms.
        SetLabels([.. x.Select(mass => mass < 1 ? (FormattedText)$"{1000 * mass} g" : $"{mass} kg")]);
        SetBoxAnswers(int.Parse(Prefab, NumberText.Culture), chosen.Sum(i => x[(int)i]));
    }
}
