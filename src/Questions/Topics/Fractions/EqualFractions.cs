/*
 * Holds questions about parts of a whole and equal fractions, answered by choosing or by typing
 * into boxes. Each question keeps its numbers in the list x: DrawValues fills it, StoreValues
 * passes it through a StoredValues in a fixed order, and Show reads it by position to set text,
 * picture and answers. These three methods must therefore agree on the layout of x. Where the
 * stored order differs from that layout, StoreValues splits x into parts and puts it together
 * again afterwards, so that changed values reach Show.
 */
namespace Vantoq.Questions.Topics;

/// <summary>Asks for a unit fraction of a number of things, such as a third of 12 apples. x holds the denominator and the number of things.</summary>
public sealed class Hide_show_pic(int number_of_parts, string qus_number, string img_number, Limitation xlmit) : TopicQuestion
{
    protected override void DrawValues()
    {
        var denominator = DrawInteger(2, 9);
        // The number of things is a multiple of the denominator, so the answer is whole. With a
        // limit of 20 and the denominator 6, the factor is 1 to 3, giving 6, 12 or 18 things. If
        // the limit is below the denominator, the factor is 1 and the number of things exceeds the
        // limit.
        x = [denominator, denominator * DrawInteger(1, Math.Max(1, (int)xlmit.getNo(null) / denominator))];
    }

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().Numbers(x, 2);

    protected override void Show()
    {
        var rightAnswer = x[1] / x[0];
        SetQuestionText(qus_number, FractionTex(1, x[0]));
        ShowPicture(NumberInName(img_number), new(ThingCount: (int)x[1]));
        SetAnswers(rightAnswer, rightAnswer + 1, rightAnswer + 2, rightAnswer + 3);
    }
}

/// <summary>
/// Shows a strip with shaded parts, and the same strip divided into smaller parts. The pupil types the shaded fraction in smaller parts. x holds the
/// number of shaded parts and of all parts. If f is 1 and only one part is shaded, this is the strip's second part.
/// </summary>
public sealed class Hide_show_pic1(
    int number_of_parts,
    string qus_number,
    string prefab_number,
    string prefab_number_Ans,
    int part_equals,
    Limitation xlmit,
    int f
) : TopicQuestion
{
    protected override void DrawValues()
    {
        var partCount = DrawInteger(2, (int)xlmit.getNo(null));
        // At least one part is shaded and at least one isn't, so the fraction lies strictly
        // between 0 and 1.
        x = [DrawInteger(1, partCount - 1), partCount];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        // The first shaded part counts from 0, so 1 means the second part. Strip multiplies it by
        // the expansion factor as well, which keeps the shaded areas aligned: 1 of 3 parts with
        // part_equals 2 becomes 2 of 6 parts, starting at index 2.
        int shadedCount = (int)x[0],
            partCount = (int)x[1],
            firstShadedPart = f == 1 && shadedCount == 1 ? 1 : 0;
        SetQuestionText(qus_number, FractionTex(shadedCount, partCount));
        ShowPicture(new FractionWallFigure(Strip(1), Strip(part_equals)));
        SetBoxAnswers(NumberInName(prefab_number), shadedCount * part_equals, partCount * part_equals);
        AcceptEqualFractions(shadedCount, partCount);

        FractionWallFigure.Strip Strip(int expansionFactor) =>
            new(partCount * expansionFactor, ShadedCount: shadedCount * expansionFactor, FirstShaded: firstShadedPart * expansionFactor);
    }
}

/// <summary>Asks which of three shaded circles shows another fraction than the other two.</summary>
public sealed class Shading : TopicQuestion
{
    protected override void DrawValues()
    {
        int oddCircle = DrawInteger(0, 2),
            oddPartCount = 4 * DrawInteger(1, 2),
            shadedCount = DrawInteger(1, 3);
        // Cross-multiplication compares the fractions without rounding. If the others show 1 of 4
        // and this circle has 8 parts, 2 shaded parts are rejected, because 2 * 4 equals 1 * 8.
        var oddShadedCount = DrawUntil(
            () => DrawInteger(1, oddPartCount - 1),
            oddShadedCount => oddShadedCount * 4 != shadedCount * oddPartCount
        );
        List<double> shadedCounts = [shadedCount, shadedCount, shadedCount],
            partCounts = [4, 4, 4];
        // Exactly one circle ends up with 8 parts. Either it is the odd one, or, if that has 4
        // parts, one of the two equal circles is expanded here. So the number of parts alone
        // doesn't give the answer away, and the pupil has to compare fractions.
        if (oddPartCount == 4)
        {
            // Picks a circle other than the odd one: 0 gives 2, 1 gives 0 and 2 gives 1. Otherwise
            // the assignment for the odd circle below would overwrite the expanded one.
            var expandedCircle =
                oddCircle == 1 ? 0
                : oddCircle == 0 ? 2
                : 1;
            (shadedCounts[expandedCircle], partCounts[expandedCircle]) = (2 * shadedCount, 8);
        }
        (shadedCounts[oddCircle], partCounts[oddCircle]) = (oddShadedCount, oddPartCount);
        // The circle is stored as the number that the pupil sees, from 1 to 3, not as an index.
        x = [.. shadedCounts, .. partCounts, oddCircle + 1];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 7).ScreenLetter();

    protected override void Show()
    {
        var oddCircleNumber = x[6];
        SetQuestionText("q2472");
        ShowPicture(new FractionShapesFigure([Circle(0), Circle(1), Circle(2)]));
        // The two remainders give the numbers of the other circles, wrapping from 3 to 1: for
        // circle 2 they are 3 and 1.
        SetAnswers(oddCircleNumber, Translate("nothing"), oddCircleNumber % 3 + 1, (oddCircleNumber + 1) % 3 + 1);

        FractionShapesFigure.Shape Circle(int index) => new("circle", (int)x[index + 3], (int)x[index], Text: NumberText.Format(index + 1));
    }
}

/// <summary>Shows six groups of discs. In three groups, a unit fraction of the discs is coloured. The pupil finds the three other groups.</summary>
public sealed class Lesson5Q8 : TopicQuestion
{
    /// <summary>
    /// x holds the indices of the three other groups, counted from 0, then the denominator, then
    /// the six disc counts.
    /// </summary>
    const int GroupCount = 6,
        MaxDiscsPerGroup = 15,
        DenominatorIndex = 3,
        FirstDiscCountIndex = 4;

    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () =>
            {
                var denominator = DrawInteger(2, 5);
                List<double> otherGroups = DrawDistinctIntegers(3, 0, GroupCount - 1),
                    discCounts = DrawMany(GroupCount, () => DrawMultiple(denominator, 3, MaxDiscsPerGroup));
                // One of the other groups loses a disc, so its count is no longer a multiple of
                // the denominator. It then differs in another way than the two that get an extra
                // shaded disc; see ShadedCount.
                discCounts[(int)PickOne(otherGroups)]--;
                return [.. otherGroups, denominator, .. discCounts];
            },
            AreGroupsDifferent
        );

    static bool AreGroupsDifferent(List<double> numbers)
    {
        var groups = Enumerable
            .Range(0, GroupCount)
            .Select(index => (All: numbers[FirstDiscCountIndex + index], Shaded: ShadedCount(numbers, index)));
        // A single count checks two rules: no two groups have the same pair of numbers, and none
        // is without shaded discs. The latter can happen when 3 discs with the denominator 3 are
        // reduced to 2.
        return groups.Distinct().Count(group => group.Shaded > 0) == GroupCount;
    }

    protected override void StoreValues(StoredValues stored)
    {
        // Take, Skip and ElementAtOrDefault also accept an empty or short x, where reading by
        // index would throw.
        List<double> otherGroups = [.. x.Take(3)],
            discCounts = [.. x.Skip(FirstDiscCountIndex)];
        var denominator = x.ElementAtOrDefault(DenominatorIndex);
        stored
            .Numbers(otherGroups, 3)
            .ComputedValue(0)
            .ComputedValue(0)
            .ComputedValue(FractionTex(1, denominator))
            .Number(ref denominator)
            .ScreenLetter()
            .Numbers(discCounts, GroupCount);
        x = [.. otherGroups, denominator, .. discCounts];
    }

    protected override void Show()
    {
        SetQuestionText("q2485", FractionTex(1, x[DenominatorIndex]));
        ShowPicture(
            new StackFigure([
                new FractionShapesFigure([Group(0), Group(1), Group(2)]),
                new FractionShapesFigure([Group(3), Group(4), Group(5)]),
            ])
        );
        var rightAnswer = GroupNumbersText(x.Take(3));
        // The wrong answers aren't part of x, so they are drawn here. A count of 4 means that they
        // differ from each other and from the right answer.
        var wrongAnswers = DrawWithInstanceSeed(() =>
            DrawUntil(
                () => Enumerable.Range(0, 3).Select(_ => GroupNumbersText(DrawDistinctIntegers(3, 0, GroupCount - 1))).ToList(),
                lists => lists.Append(rightAnswer).Distinct().Count() == 4
            )
        );
        SetAnswers(rightAnswer, wrongAnswers[0], wrongAnswers[1], wrongAnswers[2]);
    }

    /// <summary>
    /// Sorting makes equal choices give equal texts, which the comparison of answers relies on: the
    /// indices 4, 0, 2 and 0, 2, 4 both become "1, 3, 5".
    /// </summary>
    static string GroupNumbersText(IEnumerable<double> groups) =>
        string.Join(", ", groups.Order().Select(group => NumberText.Format(group + 1)));

    /// <summary>
    /// The quotient is rounded down, and one of the other groups gets an extra disc only if its
    /// count is divisible. With the denominator 3, an ordinary group of 9 has 3 shaded discs,
    /// another group of 9 has 4, and one reduced to 8 has 2, which isn't a third either.
    /// </summary>
    static int ShadedCount(List<double> numbers, int index)
    {
        double discCount = numbers[FirstDiscCountIndex + index],
            denominator = numbers[DenominatorIndex];
        var hasExtraShadedDisc = numbers.Take(3).Contains(index) && discCount % denominator == 0;
        return (int)(discCount / denominator) + (hasExtraShadedDisc ? 1 : 0);
    }

    FractionShapesFigure.Shape Group(int index) =>
        new("dots", (int)x[FirstDiscCountIndex + index], ShadedCount(x, index), ColumnCount: 4, Text: NumberText.Format(index + 1));
}

/// <summary>
/// Shows the same fraction in two circles with different numbers of parts. The pupil types both fractions. x holds the numbers of parts of both
/// circles, then the numbers of shaded parts.
/// </summary>
public sealed class EquivalentFractions(int StartShape, int CountShape, string number, string qus_number, string prefab_number)
    : DividedShapes
{
    protected override void DrawValues() =>
        x = DrawUntil<List<double>>(
            () =>
            {
                // The shaded parts are chosen for the circle with fewer parts and scaled up for
                // the other: 3 shaded parts with 4 and 8 parts give 3 and 6. The integer division
                // is exact only if one number of parts is a multiple of the other; the condition
                // below discards the remaining draws.
                int firstPartCount = DrawPartCount(StartShape, CountShape, number),
                    secondPartCount = DrawInteger(StartShape, CountShape),
                    smallerPartCount = Math.Min(firstPartCount, secondPartCount),
                    shadedCount = DrawInteger(1, smallerPartCount - 1);
                return
                [
                    firstPartCount,
                    secondPartCount,
                    shadedCount * firstPartCount / smallerPartCount,
                    shadedCount * secondPartCount / smallerPartCount,
                ];
            },
            partCounts =>
                partCounts[0] != partCounts[1] && Math.Max(partCounts[0], partCounts[1]) % Math.Min(partCounts[0], partCounts[1]) == 0
        );

    protected override void StoreValues(StoredValues stored)
    {
        // The ranges below would throw on a shorter list, so zeros fill in until there are values.
        if (x.Count < 4)
            x = [0, 0, 0, 0];
        List<double> partCounts = x[..2],
            shadedCounts = x[2..];
        stored.Numbers(partCounts, 2).ComputedValue(0).Numbers(shadedCounts, 2).ScreenLetter();
        x = [.. partCounts, .. shadedCounts];
    }

    protected override void Show()
    {
        SetQuestionText(qus_number);
        ShowPicture(new FractionShapesFigure([Circle(0), Circle(1)]));
        // The boxes take numerator before denominator, circle by circle, whereas x has both
        // numbers of parts first.
        SetBoxAnswers(NumberInName(prefab_number), x[2], x[0], x[3], x[1]);
    }

    FractionShapesFigure.Shape Circle(int index) => new("circle", (int)x[index], (int)x[index + 2], Text: NumberText.Format(index + 1));
}

/// <summary>
/// The pupil types two fractions with a given sum, or only the second fraction (answerNumber 2). If OneRandom is 1, the sum is always 1; otherwise,
/// it is usually less. x holds the denominator and both numerators.
/// </summary>
public sealed class AddSameFractionsWithDrawing(
    int StartShape,
    int CountShape,
    string number,
    string qus_number,
    string prefab_number,
    int OneRandom,
    int answerNumber,
    int picNum
) : DividedShapes
{
    protected override void DrawValues()
    {
        // A denominator of at least 2 leaves room for a numerator from 1 to denominator - 1.
        int denominator = DrawPartCount(Math.Max(2, StartShape), CountShape, number),
            firstNumerator = DrawInteger(1, denominator - 1);
        // Without OneRandom, the second numerator keeps the sum below 1 where it can: for 2 fifths
        // it is 1 or 2. Only if the first numerator is already denominator - 1, such as 4 fifths,
        // does the minimum of 1 bring the sum to exactly 1.
        x =
        [
            denominator,
            firstNumerator,
            OneRandom == 1 ? denominator - firstNumerator : DrawInteger(1, Math.Max(1, denominator - firstNumerator - 1)),
        ];
    }

    protected override void StoreValues(StoredValues stored)
    {
        if (x.Count < 3)
            x = [0, 0, 0];
        var denominator = x[0];
        var numerators = x[1..];
        // Both fractions share the denominator, so its second place in the row is computed from
        // the first instead of being a value of its own.
        stored.Number(ref denominator).ComputedValue(denominator).ComputedValue(0).Numbers(numerators, 2).ScreenLetter();
        x = [denominator, .. numerators];
    }

    protected override void Show()
    {
        var (denominator, firstNumerator, secondNumerator) = (x[0], x[1], x[2]);
        // A full sum is shown as 1, not as a fraction such as 5/5.
        FormattedText sum =
            firstNumerator + secondNumerator == denominator ? 1 : FractionTex(firstNumerator + secondNumerator, denominator);
        SetQuestionText(qus_number);
        // With picNum 1 only the first fraction is drawn, with 2 both; any other value leaves out
        // the picture.
        if (picNum is 1 or 2)
            ShowPicture(
                new FractionShapesFigure([
                    .. new[] { firstNumerator, secondNumerator }
                        .Take(picNum)
                        .Select(numerator => new FractionShapesFigure.Shape("circle", (int)denominator, (int)numerator)),
                ])
            );
        // The labels show what the pupil needn't type. If only the second fraction is asked for,
        // the first is given beside the sum; otherwise the sum stands alone.
        if (answerNumber == 2)
            SetLabels(FractionTex(firstNumerator, denominator), sum);
        else
            SetLabels(sum);
        SetBoxAnswers(
            NumberInName(prefab_number),
            answerNumber == 2 ? [secondNumerator, denominator] : [firstNumerator, denominator, secondNumerator, denominator]
        );
    }
}

/// <summary>
/// The pupil types an equal fraction with smaller parts. Two strips help to find it (Write_num 1), or two number lines in the widget. With number
/// lines, every equal fraction is right, except the given one itself.
/// </summary>
public abstract class FractionOnStrips(string qus_number, string prefQ_number, int Write_num) : TopicQuestion
{
    const int NumeratorIndex = 0,
        DenominatorIndex = 1,
        FactorIndex = 2;

    protected override void DrawValues()
    {
        var denominator = DrawInteger(2, 5);
        // The numerator can equal the denominator, so a whole strip is possible. The factors keep
        // the second strip at 10 parts or fewer: halves become 4 to 10 parts, thirds 6 or 9,
        // quarters 8 and fifths 10.
        x =
        [
            DrawInteger(1, denominator),
            denominator,
            denominator switch
            {
                2 => DrawInteger(2, 5),
                3 => DrawInteger(2, 3),
                _ => 2,
            },
        ];
    }

    protected override void StoreValues(StoredValues stored)
    {
        // SecondStripIndex reads x too, so x needs three values before the chain below runs.
        if (x.Count < 3)
            x = [1, 2, 2];
        double factor = x[FactorIndex],
            denominator = x[DenominatorIndex],
            numerator = x[NumeratorIndex];
        // The row starts with the factor, unlike x. ForeignValues.Converted builds rows for
        // Setting_line in this same order, so the two must change together. SecondStripIndex gives
        // each drawn pair its own number: 0 to 3 for halves, 4 and 5 for thirds, 6 for quarters
        // and 7 for fifths.
        stored
            .Number(ref factor)
            .Number(ref numerator)
            .Number(ref denominator)
            .ComputedValue(denominator - 2)
            .ComputedValue(SecondStripIndex)
            .ScreenLetter();
        x = [numerator, denominator, factor];
    }

    /// <summary>The index of the second strip in a list of strips. It is stored, but this program doesn't use it.</summary>
    double SecondStripIndex =>
        x[DenominatorIndex] switch
        {
            2 => x[FactorIndex] - 2,
            3 => x[FactorIndex] + 2,
            _ => x[DenominatorIndex] + 2,
        };

    protected override void Show()
    {
        double numerator = x[NumeratorIndex],
            denominator = x[DenominatorIndex],
            factor = x[FactorIndex];
        SetQuestionText(qus_number, FractionTex(numerator, denominator));
        // The expected answer is the fraction expanded by the factor: 2/3 with the factor 3 gives
        // 6/9.
        SetBoxAnswers(NumberInName(prefQ_number), numerator * factor, denominator * factor);
        if (Write_num == 1)
            ShowPicture(
                new FractionWallFigure(
                    new((int)denominator, HasUnitFractions: true),
                    new((int)(denominator * factor), HasUnitFractions: true)
                )
            );
        else
            AcceptEqualFractions(numerator, denominator);
        questionState = "G";
    }
}

/// <summary>
/// FractionOnStrips does the work, but the type itself matters: ForeignValues.Converted recognises
/// it and inserts the numerator 2 into rows that lack one.
/// </summary>
public sealed class Setting_line(string qus_number, string prefQ_number, string prefA_number, int Write_num)
    : FractionOnStrips(qus_number, prefQ_number, Write_num);

/// <summary>
/// Behaves like Setting_line, except that ForeignValues.Converted has no case for this type and
/// returns its rows unchanged.
/// </summary>
public sealed class setting_line_New(string qus_number, string prefQ_number, string prefA_number, int Write_num)
    : FractionOnStrips(qus_number, prefQ_number, Write_num);
