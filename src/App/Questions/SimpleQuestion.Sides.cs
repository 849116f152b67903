using System.Text.RegularExpressions;

namespace Vantoq.App;

// On which side of the right number the wrong ones stand. As they are written, the right one would be the second smallest in nearly half of all questions.
public partial class SimpleQuestion
{
    /// <summary>Which of the three wrong numbers stand on the other side than their formula has them, as bits. It is stored; older rows have none.</summary>
    int? turned;
    /// <summary>Stored rows say which wrong answers were offered. Otherwise these are always the same.</summary>
    protected virtual bool StoresChoices => true;

    /// <summary>
    /// A new instance draws how many of the four numbers are smaller than the right one. Wrong ones change their side and stay as far from it: first those that
    /// were made by adding something or can't be, such as −5 birds, and at most one that comes from a mistake.
    /// </summary>
    List<string> OnBothSides(List<string> choices)
    {
        if (!StoresChoices || !OffersChoices || Shades || ReadNumbers(choices) is not { } numbers) return choices;
        turned ??= DrawSides(numbers);
        var now = Turned(numbers, turned.Value);
        return [.. choices.Select((choice, i) => now[i] == numbers[i] ? choice : LastNumber().Replace(choice, Arithmetic.Text(now[i]), 1))];
    }

    int DrawSides(List<decimal> numbers)
    {
        if (!HasOneRightNumber(out var most)) return 0;
        bool[] isMistake = [.. new[] { rndFromChoicesMethod1, rndFromChoicesMethod2, rndFromChoicesMethod3 }
            .Select((formula, i) => !IsRightWithStep(WrongFormulas[formula], numbers[i + 1] - numbers[0]) && (numbers[i + 1] >= 0 || KnowsNegative(numbers)))];
        IEnumerable<int> Mistaken(int which) => Enumerable.Range(1, isMistake.Length).Where(place => isMistake[place - 1] && Turns(which, place));
        int Mistakes(int which) => Mistaken(which).Count();
        bool IsRound(int which) => Turned(numbers, which) is var now && Mistaken(which).All(place => Digits(now[place]) <= numbers.Max(Digits));
        var possible = Enumerable.Range(0, 1 << isMistake.Length)
            .Where(which => Mistakes(which) < 2 && IsRound(which) && IsBelievable(Turned(numbers, which), numbers, most))
            .GroupBy(which => Turned(numbers, which).Count(number => number < numbers[0])).ToList();
        if (possible.Count == 0) return 0;
        var fitting = Chance.One(possible);
        return Chance.One(fitting.Where(which => Mistakes(which) == fitting.Min(Mistakes)).ToList());
    }

    /// <summary>Other numbers can be right where one is to be chosen among "which of these", unless it can be typed as well. And coins have certain values.</summary>
    bool HasOneRightNumber(out decimal most)
    {
        string[] texts = [.. Terms.InEnglish(basicText)];
        most = bounds.Where(bound => texts.Any(text => text.Contains(bound.Asked))).Select(bound => bound.Most).DefaultIfEmpty(decimal.MaxValue).Min();
        return ways.Contains(Typing) || texts.Length > 0 && !texts.Any(AsksWhich().IsMatch);
    }
    /// <summary>No answer to what is asked can be greater.</summary>
    static readonly (string Asked, decimal Most)[] bounds
        = [("digit", 9), ("probability", 1), ("sin ", 1), ("cos ", 1), ("this month", 31), (" angle", 180), ("percentage", 100)];
    const int Typing = 5;
    [GeneratedRegex(@"\b(which|these|could|can be|possible|coin)\b", RegexOptions.IgnoreCase)]
    private static partial Regex AsksWhich();

    /// <summary>Four numbers with the same text around them, the right one first.</summary>
    static List<decimal>? ReadNumbers(List<string> choices)
    {
        var around = choices.ConvertAll(choice => LastNumber().Replace(choice, "#", 1).Trim()).Distinct().ToList();
        if (choices.Count != 4 || around is not [var one] || !one.Contains('#') || one.Any(char.IsDigit)) return null;
        List<decimal> numbers = [.. choices.SelectMany(choice => Arithmetic.TryRead(LastNumber().Match(choice).Value, out var number) ? [number] : Array.Empty<decimal>())];
        return numbers.Count == choices.Count ? numbers : null;
    }

    /// <summary>Without zeros at the ends: who mistakes 400 for 40 gets no 760.</summary>
    static int Digits(decimal number) => Arithmetic.Text(number).Replace(".", "").Trim('-', '0').Length;

    static bool Turns(int turned, int place) => place > 0 && (turned >> (place - 1) & 1) == 1;
    /// <summary>Where another number stands on the other side already, they go a step further.</summary>
    static List<decimal> Turned(List<decimal> numbers, int turned)
    {
        List<decimal> staying = [.. numbers.Where((_, i) => !Turns(turned, i))], now = [.. numbers];
        for (int i = 1; i < numbers.Count; i++)
        {
            var step = numbers[0] - numbers[i];
            if (!Turns(turned, i) || step == 0) continue;
            for (now[i] += 2 * step; staying.Contains(now[i]);) now[i] += step;
            staying.Add(now[i]);
        }
        return now;
    }

    /// <summary>Nothing is less than nothing, unless the question has negative numbers.</summary>
    bool IsBelievable(List<decimal> now, List<decimal> written, decimal most)
    {
        var isPossible = now.Min() > 0 || now.Min() == 0 && written.Contains(0) || written.Min() < 0 && KnowsNegative(written);
        var isNear = now.Min() <= 0 || now.Min() * 10 >= written.Min();
        return now.Distinct().Count() == now.Count && now.Max() <= Math.Max(most, written.Max()) && isPossible && isNear;
    }
    bool KnowsNegative(List<decimal> written) => written[0] < 0 || variables.Any(value => value < 0) || questionText.AsSpan().IndexOfAny('-', '−') >= 0;

    /// <summary>The formula is the right one with this number added or taken away.</summary>
    bool IsRightWithStep(string formula, decimal step)
    {
        string right = Expanded(trueAnswer), wrong = Expanded(formula);
        return wrong.StartsWith(right) && Is(wrong.AsSpan(right.Length)) || wrong.EndsWith("+" + right) && Is(wrong.AsSpan(0, wrong.Length - right.Length - 1));
        bool Is(ReadOnlySpan<char> written) => Arithmetic.TryRead(written, out var number) && number == step;
    }

    /// <summary>With the formulas of computed variables and labels in their places. Brackets don't matter here.</summary>
    string Expanded(string formula, int depth = 0)
    {
        const int deepest = 8;
        return Brackets().Replace(Placeholders.Fill(formula, (kind, i) => kind switch
        {
            _ when depth == deepest => null,
            'x' when variablesLimitations.ElementAtOrDefault(i) is LimitationLabel computed => Expanded(computed.label, depth + 1),
            'l' when labels?.ElementAtOrDefault(i) is { } label => Expanded(label, depth + 1),
            _ => null,
        }), "");
    }
    [GeneratedRegex(@"[#() ]")]
    private static partial Regex Brackets();
}
