namespace Vantoq.Questions.Topics;

/// <summary>Blue and purple bottles in two experiments. Is their ratio the same? x holds the blue and the purple ones of each.</summary>
public sealed class ColorBottles(string imgName, string qus, string title1, string title2, bool isAnswerTrue, bool useTitles)
    : TopicQuestion
{
    protected override void Draw()
    {
        double first = Between(1, 2),
            second = 3 - first;
        x =
            isAnswerTrue ? [first, 2 * first, second, 2 * second]
            : Between(0, 1) == 1 ? [first, 2 * first, second, 3]
            : [first, 2 * first + 1, second, 2 * second];
    }

    protected override void Store(StoredValues stored) =>
        stored.Numbers(x, 4).Also(imgName).Also(qus).Also(isAnswerTrue ? 1 : 0).Also(useTitles ? 1 : 0).Letter();

    protected override void Show()
    {
        Ask(qus);
        Picture(new ColumnOfFigures([Bottles(0), Bottles(2)], ["1", "2"]));
        Describe("q3955_shown", x[0], x[1], x[2], x[3]);
        AnswerWhether(x[0] * x[3] == x[1] * x[2]);
    }

    SortsFigure Bottles(int at) => new(["bottle"], [(int)x[at], (int)x[at + 1]], ["blue", "purple"], 7);
}

/// <summary>Four statements on chance in random order. Which one is certain (variant 1), or impossible (2)?</summary>
public sealed class Lesson1Q13() : TopicQuestion(variants: 2)
{
    const string Key = "q2532_";
    static readonly string[] letters = ["A", "B", "C", "D"];
    List<string> statements = [];
    List<int> order = [];

    protected override void Draw()
    {
        x = [Between(3, 10), Between(20, 50), Between(20, 50)];
        (statements, order) = ([Key + "3", Key + "4", Key + "5", Key + "6"], Different(4, 0, 3).ConvertAll(i => (int)i));
    }

    protected override void Store(StoredValues stored) => stored.Letter().Numbers(x, 3).CountedTexts(statements).Counted(order);

    protected override void Show()
    {
        var shown = order.ConvertAll(i => statements[i]);
        var right = shown.IndexOf(Key + (Variant == 1 ? "6" : "5"));
        Ask(Key + NumberText.Of(Variant), [.. shown.Select(key => (Phrase)Terms.Filled(key, x.ConvertAll(NumberText.Of)))]);
        Answer(letters[right], [.. letters.Where((_, at) => at != right)]);
    }
}
