namespace Vantoq.Questions.Topics;

/// <summary>
/// Coins or counters in random order; the text says in words how many there are of each kind. Which kind is most likely to be drawn (1),
/// or which order runs from the most likely kind to the least likely (2)?
/// </summary>
public sealed class Probabilitys(string qus, int nember_pic, int number_object, List<string> label, List<string> label1, int case1)
    : TopicQuestion
{
    static readonly List<string> colours = ["red", "blue", "green"];
    int most;
    List<int> counts = [],
        order = [];

    protected override void Draw()
    {
        int kinds = label.Count,
            all = Between(case1 == 1 ? kinds + 1 : 2 * kinds, number_object),
            half = case1 == 1 ? all / 2 : (all + 1) / 2;
        most = Between(0, kinds - 1);
        counts = Until(
            () => Enumerable.Range(0, kinds).Select(kind => kind == most ? half : Between(1, Math.Max(1, all - half - 1))).ToList(),
            counts => counts.Sum() == all && (case1 == 1 || counts.Distinct().Count() == kinds)
        );
        order = [.. counts.SelectMany((count, kind) => Enumerable.Repeat(kind, count))];
        Chance.Shuffle(order);
        x = order.ConvertAll(kind => (double)kind);
    }

    protected override void Store(StoredValues stored)
    {
        stored.Letter().Number(ref most).Also(order.Count).Counted(counts).Counted(order);
        x = order.ConvertAll(kind => (double)kind);
    }

    protected override void Show()
    {
        Ask(qus, [.. counts.Select(count => (Phrase)NumberWords.Of(count, isFeminine: true))]);
        Picture(
            case1 == 1
                ? new MoneyFigure(order.ConvertAll(kind => NumberIn(label[kind])))
                : new SortsFigure(["circle"], [.. order.Select(_ => 1)], order.ConvertAll(kind => colours[kind]), 5)
        );
        List<string> names = label1.ConvertAll(Word);
        if (case1 == 1)
        {
            Answer(names[most], [.. names.Where((_, kind) => kind != most)]);
            return;
        }

        var ranked = Enumerable.Range(0, counts.Count).OrderByDescending(kind => counts[kind]).Select(kind => names[kind]).ToList();
        Phrase Order(params int[] places) => Listed(places.Select(place => ranked[place]));
        Answer(Order(0, 1, 2), Order(2, 1, 0), Order(0, 2, 1), Order(2, 0, 1));
    }
}
