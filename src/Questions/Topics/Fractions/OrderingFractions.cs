/*
 * Asks pupils to order three fractions, or to type one that lies between two others.
 * ThreeFractions draws the values into x, and the other code reads them by index, where index + 3
 * leads from a denominator to its numerator. OrderedFractions adds a random direction and sets the
 * text, labels and box answers. The sealed classes choose the possible denominators and the
 * picture. Show needs all six numbers in x.
 */
namespace Vantoq.Questions.Topics;

/// <summary>
/// The base class for questions with three fractions that have different denominators. x holds the denominators, then the numerators.
/// </summary>
public abstract class ThreeFractions(string key, string widget, params int[] denominators) : TopicQuestion
{
    protected string Key => key;
    protected int AnswerWidgetNumber { get; } = NumberInName(widget);

    protected double ValueAt(int index) => x[index + 3] / x[index];

    protected string FractionAt(int index) => FractionTex(x[index + 3], x[index]);

    /// <summary>A fraction wall with a strip for every possible denominator, so that it doesn't reveal which strips are needed.</summary>
    private protected FractionWallFigure FractionWall =>
        new([.. denominators.Select(denominator => new FractionWallFigure.Strip(denominator, HasUnitFractions: true))]);

    /// <summary>
    /// Gives positions in x, not values, and sorts anew on each enumeration. Denominators 2, 4, 5
    /// with numerators 1, 3, 1 have the values 0.5, 0.75, 0.2, so the result is 2, 0, 1.
    /// </summary>
    protected IEnumerable<int> AscendingIndices => Enumerable.Range(0, 3).OrderBy(ValueAt);

    /// <summary>
    /// Draws again until the three values differ, as equal ones have no single order. 1/2, 2/4 and
    /// 3/5 give only two distinct values and are rejected.
    /// </summary>
    protected override void DrawValues() =>
        x = DrawUntil(
            () =>
            {
                // Shuffles a copy, because FractionWall takes its strips from denominators in the
                // given order.
                List<int> shuffledDenominators = [.. denominators];
                RandomSource.Shuffle(shuffledDenominators);
                // Take(3) repeats the order of the three denominators, so each numerator is drawn
                // below its own denominator.
                return (List<double>)
                    [
                        shuffledDenominators[0],
                        shuffledDenominators[1],
                        shuffledDenominators[2],
                        .. shuffledDenominators.Take(3).Select(denominator => (double)DrawInteger(1, denominator - 1)),
                    ];
            },
            numbers => Enumerable.Range(0, 3).Select(index => numbers[index + 3] / numbers[index]).Distinct().Count() == 3
        );

    /// <summary>
    /// ElementAtOrDefault gives 0 if x has fewer than three numbers, where x[2] would throw.
    /// </summary>
    protected StoredValues StoreFractions(StoredValues stored) => stored.ComputedValue(x.ElementAtOrDefault(2)).Numbers(x, 6);

    /// <summary>
    /// ValueAt reads up to x[5], so x must be complete here. The values follow their count in drawn
    /// order, not sorted.
    /// </summary>
    protected void StoreFractionValues(StoredValues stored)
    {
        stored.ComputedValue(3);
        for (int index = 0; index < 3; index++)
            stored.ComputedValue((float)ValueAt(index));
    }
}

/// <summary>The pupil types three fractions in ascending or descending order.</summary>
public abstract class OrderedFractions(string key, string widget, params int[] denominators) : ThreeFractions(key, widget, denominators)
{
    protected string direction = "ascending";

    protected override void DrawValues()
    {
        base.DrawValues();
        direction = PickOne("ascending", "descending");
    }

    protected void AskForOrder()
    {
        List<int> order = [.. direction == "ascending" ? AscendingIndices : AscendingIndices.Reverse()];
        SetQuestionText(Key, Translate(direction), FractionAt(0), FractionAt(1), FractionAt(2));
        SetLabels(direction == "ascending" ? "<" : ">");
        // Each fraction takes two boxes, numerator first. 1/2, 3/4 and 1/5 in descending order
        // give 3, 4, 1, 2, 1, 5.
        SetBoxAnswers(AnswerWidgetNumber, [.. order.SelectMany(index => new FormattedText[] { x[index + 3], x[index] })]);
    }
}

/// <summary>The pupil types three fractions in order, with the help of a fraction wall.</summary>
public sealed class Lesson7Q3(string qus_number, string prefQ_number, string prefA_number)
    : OrderedFractions(qus_number, prefQ_number, 2, 3, 4, 5, 8, 10)
{
    protected override void StoreValues(StoredValues stored)
    {
        // Arguments are evaluated along the chain, so the choice of 1 or 2 sees direction as Text
        // leaves it.
        StoreFractions(stored)
            .Text(ref direction)
            .ComputedValue(0)
            .ComputedValue("False")
            .ComputedValue(direction == "descending" ? 1 : 2)
            .ScreenLetter();
        StoreFractionValues(stored);
    }

    protected override void Show()
    {
        AskForOrder();
        ShowPicture(FractionWall);
        questionState = "D";
    }
}

/// <summary>The pupil types three fractions in order, with the help of shaded strips (setting_pic 2) or of number lines in the widget.</summary>
public sealed class sort_Setting_line(string qus_number, string prefQ_number, string prefA_number, int x1, int setting_pic)
    : OrderedFractions(qus_number, prefQ_number, [.. Enumerable.Range(2, 9).Where(denominator => denominator != x1)])
{
    protected override void StoreValues(StoredValues stored)
    {
        StoreFractions(stored).Text(ref direction).ScreenLetter();
        StoreFractionValues(stored);
    }

    protected override void Show()
    {
        AskForOrder();
        if (setting_pic == 2)
            ShowPicture(new FractionWallFigure([Strip(0), Strip(1), Strip(2)]));
        questionState = "G";

        // The fraction 3/4 becomes a strip of 4 parts with 3 shaded.
        FractionWallFigure.Strip Strip(int index) => new((int)x[index], ShadedCount: (int)x[index + 3]);
    }
}

/// <summary>The pupil types any fraction that lies between two others.</summary>
public sealed class Lesson7Q5(string qus_number, string prefQ_number, string prefA_number)
    : ThreeFractions(qus_number, prefQ_number, 2, 3, 4, 5, 8, 10)
{
    protected override void StoreValues(StoredValues stored)
    {
        StoreFractions(stored).ComputedValue(0).ComputedValue("False").ComputedValue(0).ScreenLetter();
        StoreFractionValues(stored);
    }

    protected override void Show()
    {
        List<int> order = [.. AscendingIndices];
        var (smallest, middle, greatest) = (order[0], order[1], order[2]);
        SetQuestionText(Key, FractionAt(smallest), FractionAt(greatest));
        ShowPicture(FractionWall);
        SetBoxAnswers(AnswerWidgetNumber, x[middle + 3], x[middle]);
        // Both comparisons are strict, so the two given fractions themselves don't meet them.
        // Between 1/5 and 3/4, a typed 3/5 meets both.
        AlsoAcceptIf($"@b0@/@b1@ < {x[greatest + 3]}/{x[greatest]}!@b0@/@b1@ > {x[smallest + 3]}/{x[smallest]}");
        questionState = "C";
    }
}
