namespace Vantoq.Questions.Topics;

/// <summary>
/// Asks for an amount of money in a picture. x holds the number of one-dinar notes, two unused values, and the numbers of 5, 10, 25 and 50 piastre
/// coins.
/// </summary>
public abstract class MoneyQuestion : TopicQuestion
{
    static readonly int[] coinValues = [5, 10, 25, 50];
    const int HalfDinarIndex = 6;
    string unused = "";

    /// <summary>
    /// Returns values for x: the given number of notes, and random coins. No coin is smaller than the coin with the index smallestCoinIndex.
    /// </summary>
    protected static List<double> DrawPurse(int noteCount, int coinCount, int smallestCoinIndex = 0)
    {
        List<double> purse = [noteCount, 0, 0, 0, 0, 0, 0];
        for (int i = 0; i < coinCount; i++)
            purse[3 + DrawInteger(smallestCoinIndex, 3)]++;
        return purse;
    }

    /// <summary>Repeats the draw until there is at most one coin of 50 piastres, because two of them make a whole dinar.</summary>
    protected List<double> DrawWithoutTwoHalfDinars(Func<List<double>> drawPurse) =>
        DrawUntil(drawPurse, purse => purse[HalfDinarIndex] < 2);

    protected override void StoreValues(StoredValues stored) => stored.Text(ref unused).Numbers(x, 7).ScreenLetter();

    protected double TotalPiastres => 100 * x[0] + coinValues.Select((value, i) => value * x[3 + i]).Sum();
    protected Figure MoneyPicture =>
        new MoneyFigure([
            .. Enumerable.Repeat(100, (int)x[0]),
            .. coinValues.SelectMany((value, i) => Enumerable.Repeat(value, (int)x[3 + i])),
        ]);
}

/// <summary>Asks for an amount of money in dinars, as a decimal.</summary>
public sealed class Decimals446(string qusText = "q299") : MoneyQuestion
{
    protected override void DrawValues() => x = DrawWithoutTwoHalfDinars(() => DrawPurse(DrawInteger(0, 2), DrawInteger(1, 2)));

    protected override void Show()
    {
        var dinars = TotalPiastres / 100;
        SetQuestionText(qusText);
        ShowPicture(MoneyPicture);
        SetAnswers(dinars, dinars + .2, dinars + .1, dinars + 1);
    }
}

/// <summary>
/// Asks for an amount of money in dinars. The pupil chooses a fraction or mixed number, types the amount (qusPrefabNum), or chooses which of several
/// children has written the right amount ("children").
/// </summary>
public sealed class Decimals447(
    string? qusText,
    List<string>? children,
    int imageNum,
    int qusPrefabNum,
    List<string>? titles,
    int answerCount,
    bool biggerThanOneDinar,
    bool lessThanOneDinar
) : MoneyQuestion
{
    protected override void DrawValues() =>
        x = DrawWithoutTwoHalfDinars(() =>
            biggerThanOneDinar == lessThanOneDinar
                ? DrawPurse(DrawInteger(0, 2), DrawInteger(1, 2))
                : DrawPurse(biggerThanOneDinar ? DrawInteger(1, 2) : 0, DrawInteger(1, 2), smallestCoinIndex: 1)
        );

    protected override void Show()
    {
        double dinars = Math.Floor(TotalPiastres / 100),
            piastres = TotalPiastres % 100;
        string[] amounts =
        [
            WideFractionTex(piastres, 100, dinars),
            WideFractionTex(piastres + 20, 100, dinars),
            WideFractionTex(piastres + 15, 100, dinars),
        ];
        SetQuestionText(string.IsNullOrEmpty(qusText) ? "q2737" : qusText);
        ShowPicture(MoneyPicture);
        if (qusPrefabNum >= 0)
        {
            SetLabels([.. titles?.Select(title => (FormattedText)Translate(title)) ?? []]);
            if (answerCount == 4)
                SetExactBoxAnswers(qusPrefabNum, TotalPiastres / 100, dinars, piastres, 100);
            else
                SetExactBoxAnswers(qusPrefabNum, TotalPiastres / 100, piastres, 100);
        }
        else if (children == null)
            SetAnswers(amounts[0], amounts[1], amounts[2], WideFractionTex(piastres, 100, dinars + 1));
        else
        {
            // by how many piastres a child's amount is too high; "titles" holds the table's title, the children's names, and for each child an index
            // in this list
            int[] surplusPiastres = [0, 20, 15];
            var writtenAmounts = titles!
                .Skip(4)
                .Select(surplusIndex =>
                    $"{NumberText.Format((TotalPiastres + surplusPiastres[int.Parse(surplusIndex, NumberText.Culture)]) / 100)} JD"
                );
            ShowPicture(
                new StackFigure([
                    MoneyPicture,
                    new TableFigure(
                        [.. titles!.Skip(1).Zip(writtenAmounts, (name, amount) => new List<string> { Translate(name), amount })],
                        "column"
                    ),
                ])
            );
            SetAnswers(Translate(children[0]), [.. children.Skip(1).Select(name => (FormattedText)Translate(name))]);
        }
    }
}
