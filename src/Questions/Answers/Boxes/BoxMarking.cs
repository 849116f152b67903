namespace Vantoq.Questions;

/// <summary>Judges every part and the whole; an empty part stays open.</summary>
public delegate (bool IsRight, Verdict[] Parts) BoxJudge(IReadOnlyList<string> given, string[] correct);

/// <summary>A cache: whether a typed part is equal to a part of the right answer.</summary>
sealed class Known : Dictionary<(string Typed, string Correct), bool>;

/// <summary>Compares what was typed into boxes with the right parts, number by number.</summary>
public static class BoxMarking
{
    /// <summary>Parts of a sum or a product may have changed places: what counts is the order that makes most boxes right.</summary>
    public static (bool IsRight, Verdict[] Boxes) InOrder(IReadOnlyList<string> typed, string[] correct, BoxNumbers? numbers = null)
    {
        var known = new Known(); // a long sum has thousands of orders, and few parts
        List<int[]> together = [.. Numbers(numbers, typed.Count)];
        bool[] best = [];
        foreach (var right in Orders(correct, numbers?.Exchanges ?? []).Select(RightBoxes))
        {
            if (best.Length == 0 || right.Count(isRight => isRight) > best.Count(isRight => isRight))
                best = right;
            if (best.All(isRight => isRight))
                break;
        }
        return Whole(typed, best);

        bool[] RightBoxes(string[] order)
        {
            var right = new bool[typed.Count];
            foreach (var boxes in together)
            foreach (var (box, isRight) in boxes.Zip(Compare(Parts(typed, boxes), Parts(order, boxes), numbers, known)))
                right[box] = isRight;
            return right;
        }
    }

    /// <summary>Every order of the right parts that exchanges allow, beginning with the one in which the answer is written.</summary>
    static IEnumerable<string[]> Orders(string[] correct, IReadOnlyList<(int[] One, int[] Other)> exchanges)
    {
        var (orders, known) = (new Queue<string[]>([correct]), new HashSet<string> { string.Join('!', correct) });
        while (orders.TryDequeue(out var order))
        {
            yield return order;
            var others = exchanges.Select(exchange => Exchanged(order, exchange));
            foreach (var other in others.Where(other => known.Add(string.Join('!', other))))
                orders.Enqueue(other);
        }
    }

    public static string[] Exchanged(string[] correct, (int[] One, int[] Other) boxes)
    {
        string[] exchanged = [.. correct];
        foreach (var (one, other) in boxes.One.Zip(boxes.Other).Where(pair => Math.Max(pair.First, pair.Second) < correct.Length))
            (exchanged[one], exchanged[other]) = (correct[other], correct[one]);
        return exchanged;
    }

    /// <summary>The right numbers may stand in any boxes, but each of them counts only once.</summary>
    public static (bool IsRight, Verdict[] Boxes) InAnyOrder(IReadOnlyList<string> typed, string[] correct, BoxNumbers? numbers = null)
    {
        var (right, known) = (new bool[typed.Count], new Known());
        var left = Numbers(numbers, correct.Length).ToList();
        foreach (var boxes in Numbers(numbers, typed.Count))
        {
            var found = left.FindIndex(other =>
                other.Length == boxes.Length && Compare(Parts(typed, boxes), Parts(correct, other), numbers, known).All(isRight => isRight)
            );
            if (found < 0)
                continue;
            left.RemoveAt(found);
            foreach (var box in boxes)
                right[box] = true;
        }
        return Whole(typed, right);
    }

    static IEnumerable<int[]> Numbers(BoxNumbers? numbers, int boxes)
    {
        List<int[]> together = [.. (numbers ?? BoxNumbers.Single).Together.Where(number => number.Max() < boxes)];
        return together.Concat(Enumerable.Range(0, boxes).Except(together.SelectMany(number => number)).Select(box => new[] { box }));
    }

    static string[] Parts(IReadOnlyList<string> all, int[] boxes) => [.. boxes.Select(box => all.ElementAtOrDefault(box) ?? "")];

    /// <summary>Judges the boxes of one number. Its numerator and denominator are also right where they make an equal fraction.</summary>
    static bool[] Compare(string[] typed, string[] correct, BoxNumbers? numbers, Known known)
    {
        bool IsRight(string text, string part) =>
            known.TryGetValue((text, part), out var isRight)
                ? isRight
                : known[(text, part)] = AnswerText.IsRight(text, part, asDecimal: numbers is { AsDecimal: true });
        bool[] right = [.. typed.Zip(correct, IsRight)];
        if (typed.Length > 1 && numbers is { FormCounts: false } && Fraction(typed) is { } value && value == Fraction(correct))
            right[^2] = right[^1] = true;
        return right;
    }

    static Ratio? Fraction(string[] parts) =>
        Ratio.TryRead(Plain(parts[^2]), out var above)
        && Ratio.TryRead(Plain(parts[^1]), out var below)
        && above.IsWhole
        && below.IsWhole
        && !below.IsZero
            ? above / below
            : null;

    static string Plain(string typed) => AnswerText.Number(typed) is { } number ? NumberText.Of(number) : "";

    static (bool, Verdict[]) Whole(IReadOnlyList<string> typed, bool[] right) =>
        (right.All(isRight => isRight), [.. typed.Zip(right, VerdictOf)]);

    static Verdict VerdictOf(string text, bool isRight) =>
        text == "" ? Verdict.Open
        : isRight ? Verdict.Right
        : Verdict.Wrong;
}
