namespace Vantoq.Questions.Topics;

/// <summary>Figures made of one triangle, two, three and so on: what is the rule for the number of sides, or how many has figure x[0]?</summary>
public sealed class Patterns9() : PatternWithPicks("q314", 2, 1)
{
    protected override List<double> Numbers() => [Variant == 1 ? Multiple(3, 51, 99) : Between(4, 9)];

    protected override void Show()
    {
        AskVariant();
        Picture(new GrowingFigure([1, 2, 3], "triangle", Word("figureNumber")));
        if (Variant == 1)
            Answer("n × 3", "n + 3", "n ÷ 3", "n - 3", "n × 2", "n × 1");
        else
            Answer(3 * x[0], 3 * x[0] + 1, 4 * x[0] + 1, 2 * x[0] + 1, 2 * x[0] - 1, 4 * x[0] - 1);
    }
}

/// <summary>Figures of n, 2n, 3n shapes, or of n + 1, n + 2, n + 3: how many has a later one (equationOrNumber 2), or what is the rule?</summary>
public sealed class Patterns_Coloring(
    string qus_number,
    string pic_number,
    int equationOrNumber,
    Limitation? LimitNumber,
    bool number_String
) : TopicQuestion
{
    // x holds 1 to multiply or 2 to add, the number n, and the figure asked for
    protected override void Draw() => x = [Between(1, 2), Between(2, 5), LimitNumber?.getNo(null) ?? 0];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var (multiplies, n, place) = (x[0] == 1, x[1], x[2]);
        Ask(qus_number, place);
        Picture(
            new GrowingFigure(
                [.. Enumerable.Range(1, 3).Select(i => (int)(multiplies ? n * i : n + i))],
                pic_number is "1885" or "1886" ? "triangle" : "square",
                Word("figureNumber"),
                row: (int)n
            )
        );
        if (equationOrNumber != 2)
        {
            Answer(Rule(multiplies ? 1 : 2), Rule(multiplies ? 2 : 1), Rule(3), Rule(4));
            return;
        }
        var (product, sum) = (n * place, n + place);
        Answer(multiplies ? product : sum, multiplies ? sum : product, product - n, product + n);
    }

    Phrase Rule(int rule) => Word($"q4177_{rule}").Replace("@x0@", NumberText.Of(x[1]));
}

/// <summary>Tiles for a letter and for ones: which expression do they show?</summary>
public sealed class RepetitionImgAlgebraic(Limitation LimPartONE, Limitation LimPartTwo, string qus_number, string pic) : TopicQuestion
{
    string letter = "a";

    protected override void Draw()
    {
        x = Until<List<double>>(() => [LimPartONE.getNo(null), LimPartTwo.getNo(null)], n => n[0] > 1 || n[1] > 0);
        letter = $"{(char)('a' + Between(0, 5))}";
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Text(ref letter).Letter();

    protected override void Show()
    {
        var (letters, ones) = (x[0], x[1]);
        Ask(qus_number, letter);
        Picture(new TilesFigure((int)letters, '+', (int)ones, name: letter));
        if (ones == 0)
            Answer($"{letters}{letter}", $"{letters} + {letter}", $"{letter} - {letters}", $"{letter} ÷ {letters}");
        else
            Answer(
                $"{(letters == 1 ? "" : NumberText.Of(letters))}{letter} + {ones}",
                $"{letter} + {letters + ones}",
                $"{letter} - {letters} + {ones}",
                letters == 1 ? $"{ones + 1}{letter}" : $"{letter} ÷ {letters} + {ones}" // a ÷ 1 + 4 is a + 4
            );
    }
}

/// <summary>A price that grows every five years, as a bar chart. x holds the year that is asked about.</summary>
public sealed class Patterns10 : TopicQuestion
{
    protected override void Draw() => x = [Multiple(5, 2020, 2045)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter();

    protected override void Show()
    {
        var right = 10000 * ((x[0] - 2000) / 5 + 1);
        Ask("q315");
        Picture(new BarsFigure(["2000", "2005", "2010", "2015"], [10000, 20000, 30000, 40000]) { InOneColour = true });
        Answer(right, right - 10000, right - 20000, right + 10000);
    }
}
