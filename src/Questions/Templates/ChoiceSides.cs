using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Four numbers to choose from, the right one first. Written one after the other, the right one would be the second smallest in nearly half of all questions.
/// So wrong ones can change to its other side; which of them do is said as bits.
/// </summary>
static partial class ChoiceSides
{
    /// <summary>The numbers, if the same text stands around all four.</summary>
    public static List<decimal>? Read(List<string> choices)
    {
        var around = choices.ConvertAll(choice => LastNumber().Replace(choice, "#", 1).Trim()).Distinct().ToList();
        if (choices.Count != 4 || around is not [var one] || !one.Contains('#') || one.Any(char.IsDigit))
            return null;
        List<decimal> numbers = [];
        foreach (var choice in choices)
            if (Arithmetic.TryRead(LastNumber().Match(choice).Value, out var number))
                numbers.Add(number);
        return numbers.Count == choices.Count ? numbers : null;
    }

    public static List<string> Write(List<string> choices, List<decimal> numbers, int turned)
    {
        var now = Turned(numbers, turned);
        return [.. choices.Select((choice, i) => now[i] == numbers[i] ? choice : LastNumber().Replace(choice, Arithmetic.Text(now[i]), 1))];
    }

    [GeneratedRegex(@"-?\d+(\.\d+)?", RegexOptions.RightToLeft)]
    private static partial Regex LastNumber();

    /// <summary>
    /// How many of the four numbers are smaller than the right one is drawn. First those turn that were made by adding something, by moving the point,
    /// or can't be, such as −5 birds; and at most one that comes from another mistake.
    /// </summary>
    public static int Draw(List<decimal> numbers, Func<int, bool> isMistake, decimal most, bool knowsNegative)
    {
        List<int> mistaken =
        [
            .. Enumerable
                .Range(1, numbers.Count - 1)
                .Where(place =>
                    MovedPoint(numbers[0], numbers[place]) == null && (numbers[place] >= 0 || knowsNegative) && isMistake(place)
                ),
        ];
        int Mistakes(int which) => mistaken.Count(place => Turns(which, place));
        bool IsRound(List<decimal> now, int which) =>
            mistaken.All(place => !Turns(which, place) || Digits(now[place]) <= numbers.Max(Digits));
        bool IsGood(int which) =>
            Mistakes(which) < 2
            && Turned(numbers, which) is var now
            && IsRound(now, which)
            && IsBelievable(now, numbers, most, knowsNegative);
        int Rank(int which) => Turned(numbers, which).Count(number => number < numbers[0]);
        var possible = Enumerable.Range(0, 1 << numbers.Count - 1).Where(IsGood).GroupBy(Rank).ToList();
        if (possible.Count == 0)
            return 0;
        var fitting = Chance.One(possible);
        return Chance.One(fitting.Where(which => Mistakes(which) == fitting.Min(Mistakes)).ToList());
    }

    /// <summary>Without zeros at the ends: who mistakes 400 for 40 gets no 760.</summary>
    static int Digits(decimal number) => Arithmetic.Text(number).Replace(".", "").Trim('-', '0').Length;

    static bool Turns(int turned, int place) => place > 0 && (turned >> (place - 1) & 1) == 1;

    /// <summary>They stay as far from the right one. Where another number stands there already, they go a step further.</summary>
    static List<decimal> Turned(List<decimal> numbers, int turned)
    {
        List<decimal> staying = [.. numbers.Where((_, i) => !Turns(turned, i))],
            now = [.. numbers];
        for (int i = 1; i < numbers.Count; i++)
        {
            var step = numbers[0] - numbers[i];
            if (!Turns(turned, i) || step == 0)
                continue;
            if (MovedPoint(numbers[0], numbers[i]) is { } times)
                for (now[i] = numbers[0] / times; staying.Contains(now[i]); )
                    now[i] *= times > 1 ? .1m : 10;
            else
                for (now[i] += 2 * step; staying.Contains(now[i]); )
                    now[i] += step;
            staying.Add(now[i]);
        }
        return now;
    }

    /// <summary>By which power of ten the wrong number is greater, or smaller, if that is all that is wrong with it.</summary>
    static decimal? MovedPoint(decimal right, decimal wrong)
    {
        if (right == 0 || wrong == 0 || right == wrong || right < 0 != wrong < 0)
            return null;
        var power = (decimal)Math.Pow(10, Math.Round(Math.Log10((double)(wrong / right))));
        return power != 1 && right * power == wrong ? power : null;
    }

    const int MostPlaces = 3;

    static int Places(decimal number) => Math.Max(0, Arithmetic.Text(number).SkipWhile(sign => sign != '.').Count() - 1);

    /// <summary>Nothing is less than nothing, unless the question has negative numbers. And no car's tank holds 36 000 000 000 mL.</summary>
    static bool IsBelievable(List<decimal> now, List<decimal> written, decimal most, bool knowsNegative)
    {
        var isPossible = now.Min() > 0 || now.Min() == 0 && written.Contains(0) || written.Min() < 0 && knowsNegative;
        var isNear = now.Min() <= 0 || now.Min() * 10 >= written.Min() && now.Max() <= Math.Max(written.Max(), written[0] * 1000);
        var isWritten = now.Max(Places) <= (written.All(decimal.IsInteger) ? 0 : Math.Max(MostPlaces, written.Max(Places)));
        return isWritten && now.Distinct().Count() == now.Count && now.Max() <= Math.Max(most, written.Max()) && isPossible && isNear;
    }

    /// <summary>Which number is the greatest, or the median, is asked of those that the text lists: among others, another one could be right.</summary>
    public static bool AreIn(string text, List<decimal> numbers) =>
        LastNumber().Matches(text).Select(match => match.Value).ToHashSet() is var shown
        && numbers.TrueForAll(number => shown.Contains(Arithmetic.Text(number)));
}
