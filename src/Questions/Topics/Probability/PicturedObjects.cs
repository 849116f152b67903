/*
 * Draws a count for each kind of object, expands the counts into a shuffled list with one entry
 * per object, and shows that list as coins or coloured circles. The counts and the order are the
 * real state; x only mirrors the order as doubles. Depending on case1, the answers are single
 * kinds or rankings of three kinds.
 */
namespace Vantoq.Questions.Topics;

/// <summary>
/// Shows coins or counters in random order; the text says how many there are of each kind. Asks which kind is most likely to be drawn (case1 is 1),
/// or for the order from the most likely kind to the least likely (2).
/// </summary>
public sealed class Probabilitys(string qus, int nember_pic, int number_object, List<string> label, List<string> label1, int case1)
    : TopicQuestion
{
    static readonly List<string> colours = ["red", "blue", "green"];
    int likeliestKind;
    List<int> counts = [],
        order = [];

    protected override void DrawValues()
    {
        // For a ranking, the counts must all differ, so three kinds need at least 6 objects (3, 2
        // and 1). With 7 objects, the likeliest kind gets 4, and the others are redrawn until they
        // are 2 and 1 in some order.
        int kindCount = label.Count,
            total = DrawInteger(case1 == 1 ? kindCount + 1 : 2 * kindCount, number_object),
            largestCount = case1 == 1 ? total / 2 : (total + 1) / 2;
        likeliestKind = DrawInteger(0, kindCount - 1);
        counts = DrawUntil(
            () =>
                Enumerable
                    .Range(0, kindCount)
                    .Select(kind => kind == likeliestKind ? largestCount : DrawInteger(1, Math.Max(1, total - largestCount - 1)))
                    .ToList(),
            counts => counts.Sum() == total && (case1 == 1 || counts.Distinct().Count() == kindCount)
        );
        // Counts of 3, 2 and 1 become 0, 0, 0, 1, 1, 2 before the shuffle.
        order = [.. counts.SelectMany((count, kind) => Enumerable.Repeat(kind, count))];
        RandomSource.Shuffle(order);
        x = order.ConvertAll(kind => (double)kind);
    }

    protected override void StoreValues(StoredValues stored)
    {
        stored.ScreenLetter().Number(ref likeliestKind).ComputedValue(order.Count).NumbersWithCount(counts).NumbersWithCount(order);
        // Rebuilt here so that x agrees with order after the stored values have been handled.
        x = order.ConvertAll(kind => (double)kind);
    }

    protected override void Show()
    {
        SetQuestionText(qus, [.. counts.Select(count => (FormattedText)NumberWords.Spell(count, isFeminine: true))]);
        ShowPicture(
            case1 == 1
                ? new MoneyFigure(order.ConvertAll(kind => NumberInName(label[kind])))
                : new CountableThingsFigure(["circle"], [.. order.Select(_ => 1)], order.ConvertAll(kind => colours[kind]), 5)
        );
        List<string> names = label1.ConvertAll(Translate);
        if (case1 == 1)
        {
            SetAnswers(names[likeliestKind], [.. names.Where((_, kind) => kind != likeliestKind)]);
            return;
        }

        // Counts of 1, 4 and 2 rank the kinds as 1, 2, 0. OrderOf takes positions in this ranking,
        // not kinds, and needs at least three of them.
        var ranked = Enumerable.Range(0, counts.Count).OrderByDescending(kind => counts[kind]).Select(kind => names[kind]).ToList();
        FormattedText OrderOf(params int[] ranks) => JoinWithCommas(ranks.Select(rank => ranked[rank]));
        SetAnswers(OrderOf(0, 1, 2), OrderOf(2, 1, 0), OrderOf(0, 2, 1), OrderOf(2, 0, 1));
    }
}
