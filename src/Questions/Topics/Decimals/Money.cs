namespace Vantoq.Questions.Topics;

/// <summary>How much money is there? x holds the number of one-dinar notes, two unused places, and the numbers of coins of 5, 10, 25 and 50 piastres.</summary>
public abstract class MoneyQuestion : TopicQuestion
{
    static readonly int[] coins = [5, 10, 25, 50];
    const int HalfDinars = 6;
    string unused = "";

    /// <summary>The numbers for x: the given notes, and random coins, whose values begin with the "smallest" in the list.</summary>
    protected static List<double> Purse(int notes, int count, int smallest = 0)
    {
        List<double> purse = [notes, 0, 0, 0, 0, 0, 0];
        for (int i = 0; i < count; i++)
            purse[3 + Between(smallest, 3)]++;
        return purse;
    }

    /// <summary>Draws again if there are two half dinars, because these would make a whole one.</summary>
    protected List<double> WithPart(Func<List<double>> purse) => Until(purse, drawn => drawn[HalfDinars] < 2);

    protected override void Store(StoredValues stored) => stored.Text(ref unused).Numbers(x, 7).Letter();

    protected double Piastres => 100 * x[0] + coins.Select((value, i) => value * x[3 + i]).Sum();
    protected Figure Money =>
        new MoneyFigure([.. Enumerable.Repeat(100, (int)x[0]), .. coins.SelectMany((value, i) => Enumerable.Repeat(value, (int)x[3 + i]))]);
}

/// <summary>How many dinars are there, as a decimal?</summary>
public sealed class Decimals446(string qusText = "q299") : MoneyQuestion
{
    protected override void Draw() => x = WithPart(() => Purse(Between(0, 2), Between(1, 2)));

    protected override void Show()
    {
        var dinars = Piastres / 100;
        Ask(qusText);
        Picture(Money);
        Answer(dinars, dinars + .2, dinars + .1, dinars + 1);
    }
}

/// <summary>How many dinars are there? As a mixed number, in boxes as a decimal and a fraction, or written by three children, of whom one is right.</summary>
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
    protected override void Draw() =>
        x = WithPart(() =>
            biggerThanOneDinar == lessThanOneDinar
                ? Purse(Between(0, 2), Between(1, 2))
                : Purse(biggerThanOneDinar ? Between(1, 2) : 0, Between(1, 2), smallest: 1)
        );

    protected override void Show()
    {
        double dinars = Math.Floor(Piastres / 100),
            rest = Piastres % 100;
        string[] amounts = [WideFrac(rest, 100, dinars), WideFrac(rest + 20, 100, dinars), WideFrac(rest + 15, 100, dinars)];
        Ask(string.IsNullOrEmpty(qusText) ? "q2737" : qusText);
        Picture(Money);
        if (qusPrefabNum >= 0)
        {
            Label([.. titles?.Select(title => (Phrase)Word(title)) ?? []]);
            if (answerCount == 4)
                BoxesInThisForm(qusPrefabNum, Piastres / 100, dinars, rest, 100);
            else
                BoxesInThisForm(qusPrefabNum, Piastres / 100, rest, 100);
        }
        else if (children == null)
            Answer(amounts[0], amounts[1], amounts[2], WideFrac(rest, 100, dinars + 1));
        else
        {
            int[] tooMuch = [0, 20, 15]; // piastres that a child has counted too much; "titles" says which, behind the table's title and the names
            var written = titles!
                .Skip(4)
                .Select(which => $"{NumberText.Of((Piastres + tooMuch[int.Parse(which, NumberText.Culture)]) / 100)} JD");
            Picture(
                new StackFigure([
                    Money,
                    new TableFigure([.. titles!.Skip(1).Zip(written, (name, amount) => new List<string> { Word(name), amount })], "column"),
                ])
            );
            Answer(Word(children[0]), [.. children.Skip(1).Select(name => (Phrase)Word(name))]);
        }
    }
}
