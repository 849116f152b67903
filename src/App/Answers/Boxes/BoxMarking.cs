namespace Vantoq.App;

/// <summary>Judges every part and the whole; an empty part stays open.</summary>
public delegate (bool IsRight, Verdict[] Parts) BoxJudge(IReadOnlyList<string> given, string[] correct);

/// <summary>Compares what was typed into boxes with the right parts, number by number.</summary>
public static class BoxMarking
{
    /// <summary>Parts of a sum or a product may have changed places: what counts is the order that makes most boxes right.</summary>
    public static (bool IsRight, Verdict[] Boxes) InOrder(IReadOnlyList<string> typed, string[] correct, BoxNumbers? numbers = null)
        => Whole(typed, Orders(correct, numbers?.Exchanges ?? []).Select(order => RightBoxes(typed, order, numbers)).MaxBy(right => right.Count(isRight => isRight))!);

    /// <summary>All that exchanges lead to, one after the other. The order of the answer comes first.</summary>
    static List<string[]> Orders(string[] correct, IReadOnlyList<(int[] One, int[] Other)> exchanges)
    {
        var (orders, known) = (new List<string[]> { correct }, new HashSet<string> { string.Join('!', correct) });
        for (int i = 0; i < orders.Count; i++)
            orders.AddRange(exchanges.Select(exchange => Exchanged(orders[i], exchange)).Where(order => known.Add(string.Join('!', order))).ToList());
        return orders;
    }
    static bool[] RightBoxes(IReadOnlyList<string> typed, string[] correct, BoxNumbers? numbers)
    {
        var right = new bool[typed.Count];
        foreach (var boxes in Numbers(numbers, typed.Count))
            foreach (var (box, isRight) in boxes.Zip(Compare(Parts(typed, boxes), Parts(correct, boxes), numbers))) right[box] = isRight;
        return right;
    }
    public static string[] Exchanged(string[] correct, (int[] One, int[] Other) boxes)
    {
        string[] exchanged = [.. correct];
        foreach (var (one, other) in boxes.One.Zip(boxes.Other).Where(pair => Math.Max(pair.First, pair.Second) < correct.Length)) (exchanged[one], exchanged[other]) = (correct[other], correct[one]);
        return exchanged;
    }

    /// <summary>Each right number serves once.</summary>
    public static (bool IsRight, Verdict[] Boxes) InAnyOrder(IReadOnlyList<string> typed, string[] correct, BoxNumbers? numbers = null)
    {
        var right = new bool[typed.Count];
        var left = Numbers(numbers, correct.Length).ToList();
        foreach (var boxes in Numbers(numbers, typed.Count))
        {
            var found = left.FindIndex(other => other.Length == boxes.Length && Compare(Parts(typed, boxes), Parts(correct, other), numbers).All(isRight => isRight));
            if (found < 0) continue;
            left.RemoveAt(found);
            foreach (var box in boxes) right[box] = true;
        }
        return Whole(typed, right);
    }

    static IEnumerable<int[]> Numbers(BoxNumbers? numbers, int boxes)
    {
        List<int[]> together = [.. (numbers ?? BoxNumbers.Single).Together.Where(number => number.Max() < boxes)];
        return together.Concat(Enumerable.Range(0, boxes).Except(together.SelectMany(number => number)).Select(box => new[] { box }));
    }
    static string[] Parts(IReadOnlyList<string> all, int[] boxes) => [.. boxes.Select(box => all.ElementAtOrDefault(box) ?? "")];

    /// <summary>The boxes of one number. Its numerator and denominator are also right where they make an equal fraction.</summary>
    static bool[] Compare(string[] typed, string[] correct, BoxNumbers? numbers)
    {
        bool[] right = [.. typed.Zip(correct, (text, part) => AnswerText.IsRight(text, part, asDecimal: numbers is { AsDecimal: true }))];
        if (typed.Length > 1 && numbers is { FormCounts: false } && Fraction(typed) is { } value && value == Fraction(correct)) right[^2] = right[^1] = true;
        return right;
    }
    static Ratio? Fraction(string[] parts)
        => Ratio.TryRead(Plain(parts[^2]), out var above) && Ratio.TryRead(Plain(parts[^1]), out var below) && above.IsWhole && below.IsWhole && !below.IsZero ? above / below : null;
    static string Plain(string typed) => AnswerText.Number(typed) is { } number ? NumberText.Of(number) : "";

    static (bool, Verdict[]) Whole(IReadOnlyList<string> typed, bool[] right)
        => (right.All(isRight => isRight), [.. typed.Zip(right, (text, isRight) => text == "" ? Verdict.Open : isRight ? Verdict.Right : Verdict.Wrong)]);
}
