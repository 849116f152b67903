namespace Vantoq.Questions.Topics;

/// <summary>Asks for the greatest (variant 1) or the smallest (variant 2) of four decimals.</summary>
public abstract class ExtremeDecimal(string key) : TopicQuestion(variants: 2)
{
    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4).ComputedValue(Variant).ScreenLetter();

    protected double RightAnswer => Variant == 2 ? x.Min() : x.Max();

    protected override void Show()
    {
        SetQuestionText(key, [Translate(Variant == 2 ? "smallest" : "Bigger"), .. x.Select(number => (FormattedText)number)]);
        SetAnswers(RightAnswer, [.. x.Where(number => number != RightAnswer).Select(number => (FormattedText)number)]);
    }

    /// <summary>Draws four decimals with one or two decimal places and the same whole part.</summary>
    protected static List<double> DecimalsWithSameWholePart(int wholePart) =>
        DrawDistinctIntegers(4, 2, 98).ConvertAll(digits => digits < 10 ? wholePart + digits / 10 : wholePart + digits / 100);
}

public sealed class Decimals454() : ExtremeDecimal("q268")
{
    protected override void DrawValues() =>
        x = DrawUntil(() => DecimalsWithSameWholePart(DrawInteger(0, 3)), numbers => numbers.Distinct().Count() == 4);
}

/// <summary>Asks for the comparison sign between two decimals.</summary>
public sealed class Decimals455 : TopicQuestion
{
    protected override void DrawValues() =>
        x = DrawMany(2, () => DrawInteger(2, 19) + PickOne(DrawInteger(2, 9) / 10.0, DrawInteger(10, 98) / 100.0));

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q269", x[0], x[1]);
        SetComparisonSignAnswers(x[0], x[1]);
    }
}

/// <summary>Asks for a decimal between two others. x holds the upper decimal, the lower decimal and the right answer.</summary>
public sealed class Decimals6115() : TopicQuestion(variants: 2)
{
    protected override void DrawValues()
    {
        var (upper, difference) = Variant == 1 ? (DrawInteger(10, 99) * 10, 10) : (DrawInteger(100, 999), DrawInteger(20, 39));
        x =
        [
            upper / 1000.0,
            (upper - difference) / 1000.0,
            (upper - difference + (Variant == 1 ? DrawInteger(3, 7) : DrawInteger(10, 19))) / 1000.0,
        ];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    public override bool AsksWhichOfThese => true;

    protected override void Show()
    {
        SetQuestionText("q85", x[1], x[0]);
        SetAnswers(x[2], x[2] * 10, x[2] / 10, x[2] * 100);
    }
}

/// <summary>Asks of which of two nutrients bread has more (x[2] = 0) or less (x[2] = 1). x[0] is the greater amount, x[1] the smaller one.</summary>
public sealed class Decimals634 : TopicQuestion
{
    protected override void DrawValues()
    {
        var (more, less) = DrawUntil(
            () => (DrawInteger(21, 80), DrawInteger(11, 49)),
            grams => grams.Item2 < grams.Item1 && grams.Item1 + grams.Item2 < 100
        );
        x = [more / 100.0, less / 100.0, DrawInteger(0, 1)];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText(x[2] == 0 ? "q102_more" : "q102_less", x[0], x[1]);
        SetYesNoAnswers(x[2] == 0, "carbohydrates", "Dietaryfiber");
    }
}

/// <summary>Asks for the comparison sign between two decimals below 1. Both are drawn as hundredths, or both as thousandths.</summary>
public sealed class Decimals635 : TopicQuestion
{
    protected override void DrawValues()
    {
        var denominator = PickOne(100, 1000);
        x = DrawMany(2, () => DrawInteger(denominator / 10, denominator - 1) / (double)denominator);
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q104");
        SetComparisonSignAnswers(x[0], x[1]);
    }
}

/// <summary>Asks which of four children has the least (variant 1) or the most (variant 2) litres. x holds the amounts.</summary>
public sealed class Decimals636() : TopicQuestion(variants: 2)
{
    protected override void DrawValues() =>
        x = DrawDistinctIntegers(4, 11, 99).ConvertAll(hundredths => DrawInteger(1, 2) + hundredths / 100);

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4).ScreenLetter();

    protected override void Show()
    {
        var names = Enumerable.Range(1, 4).Select(i => Translate($"pupil{i}")).ToList();
        var rightIndex = x.IndexOf(Variant == 1 ? x.Min() : x.Max());
        SetQuestionText($"q105_{Variant}");
        ShowPicture(new TableFigure([names, x.ConvertAll(litres => $"{NumberText.Format(litres)} L")], "row"));
        SetAnswers(names[rightIndex], [.. names.Where((_, i) => i != rightIndex).Select(name => (FormattedText)name)]);
    }
}

/// <summary>Asks for the greatest or smallest of four decimals. All are drawn with hundredths, or all with thousandths.</summary>
public sealed class Decimals637() : ExtremeDecimal("q541")
{
    protected override void DrawValues()
    {
        var denominator = PickOne(100, 1000);
        x = DrawDistinctIntegers(4, denominator / 10, denominator - 1).ConvertAll(digits => DrawInteger(1, 9) + digits / denominator);
    }
}
