namespace Vantoq.Questions.Topics;

/// <summary>The base class for comparing two fractions with the help of a fraction wall, which consists of strips with equal parts.</summary>
public abstract class StripsQuestion(string key) : TopicQuestion
{
    protected string Key => key;

    private protected static FractionWallFigure.Strip LabelledStrip(double partCount) => new((int)partCount, HasUnitFractions: true);

    /// <summary>The denominators of the strips: halves, quarters and eighths, or thirds, sixths and ninths.</summary>
    protected static double[] WallDenominators(double firstDenominator) => firstDenominator == 2 ? [2, 4, 8] : [3, 6, 9];

    protected static double DrawNumerator(double denominator) => DrawInteger(1, (int)denominator - 1);

    private protected void AskForSign(
        (double Numerator, double Denominator) left,
        (double Numerator, double Denominator) right,
        params FractionWallFigure.Strip[] strips
    )
    {
        SetQuestionText(key);
        ShowPicture(
            new StackFigure([
                new ComparisonFigure(FractionTex(left.Numerator, left.Denominator), FractionTex(right.Numerator, right.Denominator)),
                new FractionWallFigure(strips),
            ])
        );
        SetComparisonSignAnswers(left.Numerator / left.Denominator, right.Numerator / right.Denominator);
    }
}

/// <summary>
/// Asks for the comparison sign between two fractions. Two strips show their denominators; both fractions can belong to the same strip.
/// </summary>
public sealed class Lesson6Q6(string qus_number, string pic) : StripsQuestion(qus_number)
{
    // The indices of the values in x. The value at KindIndex is 1 if both fractions belong to the first strip, and 2 if the second fraction belongs
    // to the second strip.
    const int FactorIndex = 0,
        FirstStripIndex = 1,
        SecondStripIndex = 2,
        FirstNumeratorIndex = 3,
        SecondNumeratorIndex = 4,
        KindIndex = 5;

    /// <summary>The possible numbers of parts of the second strip. The index in this list is stored, but this program doesn't use it.</summary>
    static readonly double[] secondStripPartCounts = [4, 6, 8, 10, 9];
    double SecondDenominator => x[KindIndex] == 1 ? x[FirstStripIndex] : x[SecondStripIndex];

    protected override void DrawValues()
    {
        var firstStripParts = DrawInteger(2, 5);
        var factor = firstStripParts switch
        {
            2 => DrawInteger(2, 5),
            3 => DrawInteger(2, 3),
            4 => DrawInteger(1, 3),
            _ => 2,
        };
        double secondStripParts = firstStripParts == 4 ? 2 * factor + 4 : firstStripParts * factor,
            kind = firstStripParts == 2 ? 2 : DrawInteger(1, 2);
        x = DrawUntil<List<double>>(
            () =>
                [
                    factor,
                    firstStripParts,
                    secondStripParts,
                    DrawNumerator(firstStripParts),
                    DrawNumerator(kind == 1 ? firstStripParts : secondStripParts),
                    kind,
                ],
            numbers => kind == 2 || numbers[FirstNumeratorIndex] != numbers[SecondNumeratorIndex]
        );
    }

    protected override void StoreValues(StoredValues stored)
    {
        while (x.Count < 6)
            x.Add(1);
        double factor = x[FactorIndex],
            firstStripParts = x[FirstStripIndex],
            secondStripParts = x[SecondStripIndex],
            firstNumerator = x[FirstNumeratorIndex],
            secondNumerator = x[SecondNumeratorIndex],
            kind = x[KindIndex];
        stored
            .Number(ref factor)
            .Number(ref firstStripParts)
            .Number(ref secondStripParts)
            .ComputedValue(firstStripParts - 2)
            .ComputedValue(Array.IndexOf(secondStripPartCounts, secondStripParts))
            .ComputedValue((float)(firstNumerator / firstStripParts))
            .ComputedValue((float)(secondNumerator / SecondDenominator))
            .Number(ref firstNumerator)
            .Number(ref secondNumerator)
            .Number(ref kind)
            .ScreenLetter();
        x = [factor, firstStripParts, secondStripParts, firstNumerator, secondNumerator, kind];
    }

    protected override void Show() =>
        AskForSign(
            (x[FirstNumeratorIndex], x[FirstStripIndex]),
            (x[SecondNumeratorIndex], SecondDenominator),
            new((int)x[FirstStripIndex], HasUnitFractions: true),
            new((int)x[SecondStripIndex], HasUnitFractions: true)
        );
}

/// <summary>Asks for the comparison sign between two fractions. A wall of three strips shows their denominators.</summary>
public sealed class Lesson6Q7(string qus_number, string pic) : StripsQuestion(qus_number)
{
    // the indices of the values in x: the wall's first denominator, both numerators, the kind of denominators, and 1 if the fractions are exchanged
    const int FirstWallDenominatorIndex = 0,
        FirstNumeratorIndex = 1,
        SecondNumeratorIndex = 2,
        KindIndex = 3,
        OrderIndex = 4;

    (double, double) DenominatorsOf(double firstWallDenominator, double kind)
    {
        var wallDenominators = WallDenominators(firstWallDenominator);
        return kind switch
        {
            1 => (wallDenominators[1], wallDenominators[1]),
            2 => (wallDenominators[0], wallDenominators[1]),
            3 => (wallDenominators[1], wallDenominators[2]),
            4 => (wallDenominators[2], wallDenominators[2]),
            _ => (wallDenominators[0], wallDenominators[2]),
        };
    }

    protected override void DrawValues()
    {
        double firstWallDenominator = DrawInteger(2, 3),
            kind = DrawInteger(1, 5),
            order = DrawInteger(0, 1);
        var (firstDenominator, secondDenominator) = DenominatorsOf(firstWallDenominator, kind);
        x = DrawUntil<List<double>>(
            () => [firstWallDenominator, DrawNumerator(firstDenominator), DrawNumerator(secondDenominator), kind, order],
            numbers => firstDenominator != secondDenominator || numbers[FirstNumeratorIndex] != numbers[SecondNumeratorIndex]
        );
    }

    protected override void StoreValues(StoredValues stored)
    {
        while (x.Count < 5)
            x.Add(2);
        double firstWallDenominator = x[FirstWallDenominatorIndex],
            firstNumerator = x[FirstNumeratorIndex],
            secondNumerator = x[SecondNumeratorIndex],
            kind = x[KindIndex],
            order = x[OrderIndex];
        var (firstDenominator, secondDenominator) = DenominatorsOf(firstWallDenominator, kind);
        stored
            .ComputedValue(0)
            .Number(ref firstWallDenominator)
            .ComputedValue(2 * firstWallDenominator)
            .ComputedValue(WallDenominators(firstWallDenominator)[2])
            .ComputedValue(firstWallDenominator - 1)
            .ComputedValue((float)(firstNumerator / firstDenominator))
            .ComputedValue((float)(secondNumerator / secondDenominator))
            .Number(ref firstNumerator)
            .Number(ref secondNumerator)
            .Number(ref kind)
            .Number(ref order)
            .ComputedValue(1 - order)
            .ScreenLetter();
        x = [firstWallDenominator, firstNumerator, secondNumerator, kind, order];
    }

    protected override void Show()
    {
        var (firstDenominator, secondDenominator) = DenominatorsOf(x[FirstWallDenominatorIndex], x[KindIndex]);
        (double, double) first = (x[FirstNumeratorIndex], firstDenominator),
            second = (x[SecondNumeratorIndex], secondDenominator);
        AskForSign(
            x[OrderIndex] == 0 ? first : second,
            x[OrderIndex] == 0 ? second : first,
            [.. WallDenominators(x[FirstWallDenominatorIndex]).Select(LabelledStrip)]
        );
    }
}

/// <summary>
/// Asks for the smaller or the greater of two fractions on a fraction wall. x holds the wall's first denominator, the denominators of both fractions,
/// an unused number, both numerators, and 1 or 2 to ask for the smaller or the greater fraction.
/// </summary>
public sealed class Lesson5Q6(string qus_number, string pic) : StripsQuestion(qus_number)
{
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () =>
            {
                var firstWallDenominator = DrawInteger(2, 3);
                double firstDenominator = PickOne(WallDenominators(firstWallDenominator)),
                    secondDenominator = PickOne(WallDenominators(firstWallDenominator));
                return
                [
                    firstWallDenominator,
                    firstDenominator,
                    secondDenominator,
                    firstWallDenominator - 1,
                    DrawNumerator(firstDenominator),
                    DrawNumerator(secondDenominator),
                    DrawInteger(1, 2),
                ];
            },
            numbers => numbers[1] != numbers[2] && numbers[4] * numbers[2] != numbers[5] * numbers[1]
        );

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().Numbers(x, 7);

    protected override void Show()
    {
        string first = FractionTex(x[4], x[1]),
            second = FractionTex(x[5], x[2]);
        var asksSmaller = x[6] == 1;
        SetQuestionText(asksSmaller ? $"{Key}_1" : $"{Key}_2");
        ShowPicture(new FractionWallFigure([.. WallDenominators(x[0]).Select(LabelledStrip)]));
        var isFirstRight = x[4] / x[1] < x[5] / x[2] == asksSmaller;
        SetAnswers(isFirstRight ? first : second, isFirstRight ? second : first);
    }
}

/// <summary>
/// Shows two shaded shapes, and asks for the comparison sign between their fractions. If qus is 1, asks for the fractions themselves. With
/// WriteNumTwice, the fractions are also written below the shapes. x holds both numerators, then both denominators.
/// </summary>
public sealed class Lesson6Q2(
    string qus_number,
    string prefab_number,
    string? prefab_number_Ans,
    Limitation xlmit,
    string letter,
    int number_pic,
    int minimum_part,
    int qus,
    bool isSimilar,
    bool WriteNumTwice
) : TopicQuestion
{
    protected override void DrawValues()
    {
        var maxPartCount = (int)xlmit.getNo(null);
        int firstDenominator = DrawInteger(minimum_part, maxPartCount),
            secondDenominator = isSimilar ? firstDenominator : DrawInteger(minimum_part, maxPartCount);
        x = [DrawInteger(1, firstDenominator - 1), DrawInteger(1, secondDenominator - 1), firstDenominator, secondDenominator];
    }

    protected override void StoreValues(StoredValues stored) =>
        stored.Numbers(x, 4).ComputedValue(x.Count < 4 ? "" : ComparisonSign(x[0] / x[2], x[1] / x[3])).ScreenLetter();

    protected override void Show()
    {
        double firstValue = x[0] / x[2],
            secondValue = x[1] / x[3];
        SetQuestionText(qus_number);
        FractionShapesFigure shapes = new([Shape(0), Shape(1)]);
        ShowPicture(qus == 1 ? shapes : new StackFigure([shapes, new ComparisonFigure(FractionTex(x[0], x[2]), FractionTex(x[1], x[3]))]));
        questionState = letter;
        if (qus != 1)
        {
            SetComparisonSignAnswers(firstValue, secondValue);
            return;
        }
        SetLabels(ComparisonSign(firstValue, secondValue));
        SetBoxAnswers(NumberInName(prefab_number), x[0], x[2], x[1], x[3]);
    }

    FractionShapesFigure.Shape Shape(int index) =>
        new(
            number_pic == 2 ? "bar" : "circle",
            (int)x[index + 2],
            (int)x[index],
            Text: qus == 1 ? NumberText.Format(index + 1)
                : WriteNumTwice ? FractionTex(x[index], x[index + 2])
                : ""
        );
}
