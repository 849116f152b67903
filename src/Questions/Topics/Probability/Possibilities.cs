namespace Vantoq.Questions.Topics;

/// <summary>
/// Asks how likely it is to draw a thing of a certain colour. The pupil chooses the fraction (answer_type 1), types it (3), or says whether two
/// colours are equally likely (2). The parameter with_without tells which colours are meant: those that the text names (1), or all others (2). If the
/// pupil types the fraction for two colours, 2 also means the colours that the text names.
/// </summary>
public sealed class Possibilities(
    string qus_number,
    int img_number,
    Limitation xlmit,
    int number_of_parts,
    int first_object,
    int number_objects,
    List<string> label,
    int answer_type,
    int color,
    int with_without,
    string? Color_not_found
) : TopicQuestion
{
    /// <summary>The indices of the colours that the question's text names, unless it names a colour that doesn't occur (Color_not_found).</summary>
    List<int> namedColours = [];
    int sum;

    protected override void DrawValues()
    {
        x = DrawUntil(() => DrawMany(number_objects, () => xlmit.getNo(null)), counts => counts.Sum() < number_of_parts);
        (sum, namedColours) = ((int)x.Sum(), DrawDistinctIntegers(color, 0, label.Count - 1).ConvertAll(i => (int)i));
    }

    protected override void StoreValues(StoredValues stored) =>
        stored.ScreenLetter().Number(ref sum).NumbersWithCount(x).NumbersWithCount(namedColours);

    protected override void Show()
    {
        double firstCount = x[namedColours[0]],
            secondCount = color == 2 ? x[namedColours[1]] : 0;
        SetQuestionText(
            qus_number,
            [
                .. Color_not_found != null ? [Translate(Color_not_found)] : namedColours.Select(i => (FormattedText)Translate(label[i])),
                firstCount,
                secondCount,
            ]
        );
        if (answer_type != 3)
            ShowPicture(img_number);
        if (Color_not_found != null)
        {
            SetAnswers(0, FractionTex(firstCount + 1, sum), FractionTex(firstCount, sum + 1), FractionTex(firstCount + 1, sum + 1));
            return;
        }
        if (answer_type == 2)
        {
            SetYesNoAnswers(firstCount == secondCount);
            return;
        }

        var namedCount = answer_type == 3 && with_without == 1 ? firstCount : firstCount + secondCount;
        var (numerator, denominator) = ReduceFraction(
            with_without == 1 || answer_type == 3 && color == 2 ? namedCount : sum - namedCount,
            sum
        );
        if (answer_type == 3)
        {
            SetBoxAnswers(img_number, numerator, denominator);
            AlsoAcceptIf($"@b0@/@b1@={numerator}/{denominator}");
        }
        else
            SetFractionAnswers(numerator, denominator);
    }
}
