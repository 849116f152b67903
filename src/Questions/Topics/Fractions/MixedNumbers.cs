namespace Vantoq.Questions.Topics;

/// <summary>
/// The base class for questions with shapes that are divided into a random number of equal parts. The number can be restricted to "Even" or "Odd".
/// </summary>
public abstract class DividedShapes : TopicQuestion
{
    protected int DrawPartCount(int minimum, int maximum, string parity) =>
        DrawUntil(
            () => DrawInteger(minimum, maximum),
            count =>
                parity switch
                {
                    "Even" => count % 2 == 0,
                    "Odd" => count % 2 == 1,
                    _ => true,
                }
        );
}

/// <summary>
/// Shows a mixed number as shaded shapes. The pupil types an improper fraction (ansNamber 2), a mixed number (3), or both (5). With fILL, full shapes
/// are drawn without their parts.
/// </summary>
public sealed class Fraction_coloring_Prefab(
    int StartShape,
    int CountShape,
    string number,
    string qus_number,
    string prefab_number,
    int ansNamber,
    bool fILL
) : DividedShapes
{
    protected override void DrawValues()
    {
        var partsPerShape = DrawPartCount(Math.Max(2, StartShape), CountShape, number);
        x = [partsPerShape, DrawInteger(2, 6), DrawInteger(1, partsPerShape - 1)];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        var (partsPerShape, wholePart, shadedCount) = (x[0], x[1] - 1, x[2]);
        SetQuestionText(qus_number);
        ShowPicture(new MixedNumberFigure(new MixedNumberFigure.Row((int)wholePart, (int)shadedCount, (int)partsPerShape, fILL)));
        FormattedText[] improper = [shadedCount + partsPerShape * wholePart, partsPerShape],
            mixed = [wholePart, shadedCount, partsPerShape];
        SetBoxAnswers(
            int.Parse(prefab_number, NumberText.Culture),
            ansNamber switch
            {
                2 => improper,
                3 => mixed,
                _ => [.. improper, .. mixed],
            }
        );
    }
}

/// <summary>
/// Shows two mixed numbers as shaded shapes, and asks for the comparison sign (ansNamber 1) or for the numbers. For each number, x holds the parts of
/// a shape, the number of shapes, and the shaded parts of the last shape.
/// </summary>
public sealed class Compare_Fractions_coloring(
    int StartShape,
    int CountShape,
    string number,
    string qus_number,
    string prefab_number,
    int textBoxPrefabAnswerORsingleChoice,
    int ansNamber,
    bool fILL,
    bool didplaynum
) : DividedShapes
{
    protected override void DrawValues()
    {
        var (firstPartCount, secondPartCount, shapeCount) = DrawUntil(
            () => (DrawPartCount(StartShape, CountShape, number), DrawPartCount(StartShape, CountShape, number), DrawInteger(2, 4)),
            counts => counts.Item1 != counts.Item2
        );
        x =
        [
            firstPartCount,
            shapeCount,
            DrawInteger(1, firstPartCount - 1),
            secondPartCount,
            shapeCount,
            DrawInteger(1, secondPartCount - 1),
        ];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 6).ScreenLetter();

    protected override void Show()
    {
        double firstValue = x[1] - 1 + x[2] / x[0],
            secondValue = x[4] - 1 + x[5] / x[3];
        SetQuestionText(qus_number);
        ShowPicture(new MixedNumberFigure(Row(0), Row(3)));
        if (ansNamber == 1)
        {
            SetComparisonSignAnswers(firstValue, secondValue);
            return;
        }
        SetLabels(ComparisonSign(firstValue, secondValue));
        SetBoxAnswers(int.Parse(prefab_number, NumberText.Culture), x[1] - 1, x[2], x[0], x[4] - 1, x[5], x[3]);
    }

    MixedNumberFigure.Row Row(int startIndex) =>
        new(
            (int)x[startIndex + 1] - 1,
            (int)x[startIndex + 2],
            (int)x[startIndex],
            fILL,
            ansNamber == 1 && didplaynum ? NumberText.Format(x[startIndex + 1] - 1) + FractionTex(x[startIndex + 2], x[startIndex]) : ""
        );
}
