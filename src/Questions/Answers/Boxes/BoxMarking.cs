namespace Vantoq.Questions;

/// <summary>
/// Judges an answer: whether it is right as a whole, and which of its parts are right. An empty part gets <see cref="Verdict.Open"/>. For an answer
/// in a single field, the list of parts is empty.
/// </summary>
public delegate (bool IsRight, Verdict[] Parts) BoxJudge(IReadOnlyList<string> givenParts, string[] correctParts);

/// <summary>Remembers whether a typed part equals a part of the right answer.</summary>
sealed class ComparisonCache : Dictionary<(string Typed, string Correct), bool>;

/// <summary>Compares the texts in an answer's boxes with the right answer. The boxes of a fraction or a mixed number are compared together.</summary>
public static class BoxMarking
{
    /// <summary>Compares each box with its own part of the right answer. In a sum or a product, the parts may have changed places.</summary>
    public static (bool IsRight, Verdict[] Boxes) JudgeInOrder(
        IReadOnlyList<string> typedParts,
        string[] correctParts,
        BoxGrouping? grouping = null
    )
    {
        var cache = new ComparisonCache(); // a long sum has thousands of allowed orders, but they all compare the same few parts
        List<int[]> boxGroups = [.. GroupBoxes(grouping, typedParts.Count)];
        // Whether each box is right. If the right parts may stand in several orders, the order that makes the most boxes right counts.
        bool[] bestResults = [];
        foreach (var results in AllowedOrders(correctParts, grouping?.ExchangeableBoxes ?? []).Select(CompareBoxes))
        {
            if (bestResults.Length == 0 || results.Count(isRight => isRight) > bestResults.Count(isRight => isRight))
                bestResults = results;
            if (bestResults.All(isRight => isRight))
                break;
        }
        return Summarise(typedParts, bestResults);

        bool[] CompareBoxes(string[] orderedParts)
        {
            var results = new bool[typedParts.Count];
            foreach (var boxes in boxGroups)
            foreach (
                var (box, isRight) in boxes.Zip(
                    CompareNumber(SelectParts(typedParts, boxes), SelectParts(orderedParts, boxes), grouping, cache)
                )
            )
                results[box] = isRight;
            return results;
        }
    }

    /// <summary>All orders in which the right parts may stand, beginning with the order in which the right answer is written.</summary>
    static IEnumerable<string[]> AllowedOrders(string[] correctParts, IReadOnlyList<(int[] First, int[] Second)> exchanges)
    {
        var (orders, seenOrders) = (new Queue<string[]>([correctParts]), new HashSet<string> { string.Join('!', correctParts) });
        while (orders.TryDequeue(out var order))
        {
            yield return order;
            var nextOrders = exchanges.Select(exchange => Exchange(order, exchange));
            foreach (var nextOrder in nextOrders.Where(nextOrder => seenOrders.Add(string.Join('!', nextOrder))))
                orders.Enqueue(nextOrder);
        }
    }

    /// <summary>A copy of the right answer's parts in which two numbers have changed places. Each number can have several boxes.</summary>
    public static string[] Exchange(string[] correctParts, (int[] First, int[] Second) boxes)
    {
        string[] exchanged = [.. correctParts];
        foreach (
            var (first, second) in boxes.First.Zip(boxes.Second).Where(pair => Math.Max(pair.First, pair.Second) < correctParts.Length)
        )
            (exchanged[first], exchanged[second]) = (correctParts[second], correctParts[first]);
        return exchanged;
    }

    /// <summary>Compares the boxes with the right numbers in any order. Each right number counts only once.</summary>
    public static (bool IsRight, Verdict[] Boxes) JudgeInAnyOrder(
        IReadOnlyList<string> typedParts,
        string[] correctParts,
        BoxGrouping? grouping = null
    )
    {
        var (results, cache) = (new bool[typedParts.Count], new ComparisonCache());
        var unmatchedGroups = GroupBoxes(grouping, correctParts.Length).ToList();
        foreach (var boxes in GroupBoxes(grouping, typedParts.Count))
        {
            var matchIndex = unmatchedGroups.FindIndex(correctGroup =>
                correctGroup.Length == boxes.Length
                && CompareNumber(SelectParts(typedParts, boxes), SelectParts(correctParts, correctGroup), grouping, cache)
                    .All(isRight => isRight)
            );
            if (matchIndex < 0)
                continue;
            unmatchedGroups.RemoveAt(matchIndex);
            foreach (var box in boxes)
                results[box] = true;
        }
        return Summarise(typedParts, results);
    }

    /// <summary>The boxes of each number: first the numbers with several boxes, then every other box by itself.</summary>
    static IEnumerable<int[]> GroupBoxes(BoxGrouping? grouping, int boxCount)
    {
        List<int[]> groups = [.. (grouping ?? BoxGrouping.SeparateBoxes).BoxGroups.Where(numberBoxes => numberBoxes.Max() < boxCount)];
        return groups.Concat(
            Enumerable.Range(0, boxCount).Except(groups.SelectMany(numberBoxes => numberBoxes)).Select(box => new[] { box })
        );
    }

    static string[] SelectParts(IReadOnlyList<string> parts, int[] boxes) => [.. boxes.Select(box => parts.ElementAtOrDefault(box) ?? "")];

    /// <summary>
    /// Whether each box of a number is right. A numerator and a denominator are also right if they make an equal fraction, unless the question
    /// requires a certain form.
    /// </summary>
    static bool[] CompareNumber(string[] typedParts, string[] correctParts, BoxGrouping? grouping, ComparisonCache cache)
    {
        bool IsRight(string typedPart, string correctPart) =>
            cache.TryGetValue((typedPart, correctPart), out var isRight)
                ? isRight
                : cache[(typedPart, correctPart)] = AnswerText.IsRight(
                    typedPart,
                    correctPart,
                    requiresDecimal: grouping is { RequiresDecimal: true }
                );
        bool[] results = [.. typedParts.Zip(correctParts, IsRight)];
        if (
            typedParts.Length > 1
            && grouping is { RequiresExactForm: false }
            && ReadFraction(typedParts) is { } typedFraction
            && typedFraction == ReadFraction(correctParts)
        )
            // the last two boxes are the numerator and the denominator
            results[^2] = results[^1] = true;
        return results;
    }

    static Ratio? ReadFraction(string[] parts) =>
        Ratio.TryParse(ToPlainNumber(parts[^2]), out var numerator)
        && Ratio.TryParse(ToPlainNumber(parts[^1]), out var denominator)
        && numerator.IsWhole
        && denominator.IsWhole
        && !denominator.IsZero
            ? numerator / denominator
            : null;

    static string ToPlainNumber(string typedText) => AnswerText.ParseNumber(typedText) is { } number ? NumberText.Format(number) : "";

    static (bool, Verdict[]) Summarise(IReadOnlyList<string> typedParts, bool[] results) =>
        (results.All(isRight => isRight), [.. typedParts.Zip(results, VerdictOf)]);

    static Verdict VerdictOf(string typedText, bool isRight) =>
        typedText == "" ? Verdict.Open
        : isRight ? Verdict.Right
        : Verdict.Wrong;
}
