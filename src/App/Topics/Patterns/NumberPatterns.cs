/*
 * Makes questions on number patterns and unknown numbers from one small base class. Draw puts the
 * list from Numbers in x, Store passes on as many values as the constructor names, and Show reads
 * them by index to build the text and the answers. The meaning of an index can change with the
 * variant, so Numbers and Show of a class must be changed together. The right answer goes to
 * Answer first.
 */
namespace Vantoq.App.Topics;

/// <summary>Texts and answers differ by variant.</summary>
public abstract class PatternQuestion(string key, int variants, int numbers) : TopicQuestion(variants)
{
    protected override void Draw() => x = Numbers();
    /// <summary>
    /// Must give as many values as the constructor's count; variants that need fewer fill up with
    /// 0.
    /// </summary>
    protected abstract List<double> Numbers();
    protected override void Store(StoredValues stored) => stored.Numbers(x, numbers).Letter();
    protected void AskVariant(params Phrase[] values) => Ask($"{key}_{Variant}", values);
}

/// <summary>A later term of a pattern, or a share.</summary>
public sealed class Patterns1() : PatternQuestion("q301", 3, 5)
{
    protected override List<double> Numbers()
    {
        // Redrawn until the share is whole; the zeros fill the list to five.
        if (Variant == 3) return Until<List<double>>(() => [Between(100, 149), Between(3, 10), 0, 0, 0], n => n[0] % n[1] == 0);
        var (first, step, place) = Variant == 1 ? (Between(15, 24), Between(2, 9), Between(4, 10)) : (Between(60, 79), -Between(2, 7), Between(4, 8));
        // Three terms to show, then the place asked for and the step. The place is at least 4, so
        // it lies beyond the terms shown.
        return [first, first + step, first + 2 * step, place, step];
    }
    protected override void Show()
    {
        AskVariant();
        // The first term has no step before it, hence the - 1: from 20 in steps of 3, the sixth
        // term is 20 + 3 × 5 = 35. The falling pattern ends at 60 - 7 × 7 = 11 or higher.
        var right = Variant == 3 ? x[0] / x[1] : x[0] + x[4] * (x[3] - 1);
        // Wrong terms are those one or two places later and one earlier. A share has 0 as its
        // step, which would make them all equal to the right one, so it uses fixed offsets.
        if (Variant == 3) Answer(right, right + 10, right + 5, right + 1); else Answer(right, right + x[4], right + 2 * x[4], right - x[4]);
    }
}

/// <summary>The next three numbers.</summary>
public sealed class Patterns2() : PatternQuestion("q302", 4, 3)
{
    protected override List<double> Numbers() => Variant switch
    {
        1 => [Between(200, 249), Between(20, 39), 0], 2 => [Between(400, 739), Between(50, 99), 0], 3 => [Between(2, 9), Between(2, 5), 0], _ => [Between(300, 399), Between(5, 14), Between(20, 69)],
    };
    protected override void Show()
    {
        var (first, step) = (x[0], x[1]);
        AskVariant(step, first, Variant switch { 1 => first - step, 2 => first + step, _ => first * step });
        // The right row is the only falling one. From 300 with step 5 it is 295, 290, 285, against
        // rising rows that start at 305 or further on.
        if (Variant == 4) { Answer(Row(-1, 0), Row(1, 0), Row(1, x[2]), Row(1, x[2] + 30)); return; }
        // The range gives 2, 3 and 4, the steps from the first term to the third, fourth and
        // fifth, as the question already has the first two. From 3 with factor 2 these are 12, 24
        // and 48.
        double[] next = [.. Enumerable.Range(2, 3).Select(i => Variant switch { 1 => first - i * step, 2 => first + i * step, _ => first * Math.Pow(step, i) })];
        Answer(Three(next[0], next[1], next[2]), Three(next[0], next[1] + 1, next[2]), Three(next[0], next[1], next[2] + 1), Three(next[0] + 1, next[1], next[2]));

        // The sign of way sets the direction, and more shifts the whole row without changing its
        // step.
        Phrase Row(int way, double more) => Three(first + more + way * step, first + more + 2 * way * step, first + more + 3 * way * step);
    }
    protected override bool AsksWhichOfThese => Variant == 4;
    static Phrase Three(double a, double b, double c) => $"{a}, {b}, {c}";
}

/// <summary>The second number of a pattern is missing.</summary>
public sealed class Patterns3() : PatternQuestion("q303", 4, 2)
{
    /// <summary>
    /// Variant 4 halves three times, so its first number must be a multiple of 8 to stay whole.
    /// </summary>
    protected override List<double> Numbers() => Variant switch { 1 => [Between(200, 299), Between(10, 49)], 2 => [Between(600, 799), Between(10, 69)], 3 => [Between(2, 9), Between(2, 4)], _ => [Multiple(8, 600, 792), 2] };
    /// <summary>
    /// Counts from 0, so Term(1) is the missing second number. Variant 4 gives 600, 300, 150, 75.
    /// </summary>
    double Term(int i) => Variant switch { 1 => x[0] + i * x[1], 2 => x[0] - i * x[1], 3 => x[0] * Math.Pow(x[1], i), _ => x[0] / Math.Pow(2, i) };
    protected override void Show()
    {
        Ask("q303", Term(0), Term(2), Term(3));
        Answer(Term(1), Term(1) + 1, Term(1) - 1, Term(1) + 2);
    }
}

/// <summary>Days and what is earned in them: the pay of a day, or of more days.</summary>
public sealed class Patterns4() : PatternQuestion("q304", 2, 2)
{
    protected override List<double> Numbers() => [Between(30, 49), Between(5, 10)];
    protected override void Show()
    {
        var (pay, days) = (x[0], x[1]);
        AskVariant(days);
        // The table has no column for one day, so the pay must be worked out by dividing: 70 for 2
        // days means 35. The days asked for start at 5, past the last column.
        Picture(new TableFigure([[Word("q304_day"), "2", "3", "4"], [Word("q304_jod"), .. new[] { 2, 3, 4 }.Select(day => NumberText.Of(day * pay))]], "column"));
        if (Variant == 1) Answer(pay, pay + 10, pay - 10, pay + 20); else Answer(pay * days, pay * (days + 1), pay * (days - 1), pay * (days + 2));
    }
}

/// <summary>Months and members of a club: the rule, or a later month.</summary>
public sealed class Patterns5() : PatternQuestion("q305", 2, 2)
{
    protected override List<double> Numbers() => [Between(5, 29), Between(5, 7)];
    protected override void Show()
    {
        var (each, months) = (x[0], x[1]);
        AskVariant(months);
        Picture(new TableFigure([[Word("q305_months"), "1", "2", "4"], [Word("q305_peoples"), .. new[] { 1, 2, 4 }.Select(month => NumberText.Of(month * each))]], "column"));
        // The keys are spelled as the texts have them, so a changed letter here would no longer
        // find its text.
        if (Variant == 1) Answer(Rule("multibly", each), Rule("multibly", each + 1), Rule("devide", each), Rule("sum", each));
        else Answer(each * months, each * (months + 1), each * (months - 1), each * (months + 2));
    }
    /// <summary>
    /// Puts the number in by hand because it differs between the answers: one of them needs each +
    /// 1.
    /// </summary>
    static Phrase Rule(string rule, double number) => Word($"q305_{rule}").Replace("@x0@", NumberText.Of(number));
}

/// <summary>Stories with an unknown number.</summary>
public sealed class Patterns6() : PatternQuestion("q306", 5, 3)
{
    protected override List<double> Numbers()
    {
        var (a, b) = Variant switch { 1 => (Between(11, 15), Between(2, 4)), 2 => (Between(300, 349), Between(150, 179)), 3 => (Between(50, 79), Between(20, 39)), 4 => (Between(2, 4), Between(10, 19)), _ => (Between(2, 8), Between(2, 8)) };
        // The results are built from the unknown, so the solutions come out whole. The last
        // variant sorts its pair, so that the right answer has one written order.
        return Variant switch { 1 => [a, a * b, b], 2 or 3 => [a, a - b, b], 4 => [a, a * b + Between(11, 19), a * b], _ => [Math.Min(a, b), Math.Max(a, b), 0] };
    }
    protected override void Show()
    {
        var (a, b, c) = (x[0], x[1], x[2]);
        switch (Variant)
        {
            case 1: AskVariant(a, b); Answer($"{a} × Δ = {b}, {c}", $"{a} × Δ = {b}, {c + 1}", $"{a} ÷ Δ = {b}, {c}", $"{a} ÷ Δ = {b}, {c + 1}"); break;
            case 2: AskVariant(a, b); Answer($"{c} cm", $"{c + 1} cm", $"{c - 1} cm", $"{a + b} cm"); break;
            case 3: AskVariant(a, b); Answer($"{c} kg", $"{c + 1} kg", $"{c - 1} kg", $"{a + b} kg"); break;
            // c is a multiple of a, so c / a is whole. With a 3, b 51 and c 36 the answer is 51 -
            // 12 = 39.
            case 4: AskVariant(a, b, c); Answer(b - c / a, b + c / a, b - c / a - 1, b - c / a + 2); break;
            // Gives the sum and product and asks for the two numbers: 8 and 15 lead to 3, 5.
            default: AskVariant(a + b, a * b); Answer($"{a}, {b}", $"{a}, {b + 1}", $"{a + 1}, {b}", $"{a + 1}, {b + 1}"); break;
        }
    }
}

/// <summary>Which equation with an unknown number fits, and what is the number?</summary>
public sealed class Patterns7() : PatternQuestion("q307", 6, 3)
{
    protected override List<double> Numbers()
    {
        double a = Variant switch { 1 => Between(10, 29), 2 => Between(10, 19), 3 or 4 => Between(2, 7), _ => Between(2, 8) }, b = Variant switch { 1 => Between(10, 29), 2 => Between(2, 5), 3 => Between(10, 19), 4 => Between(30, 79), 5 => Between(4, 9), _ => Between(8, 14) };
        // In the first four variants the third value is the solution itself; in the last two it
        // belongs to the right side, and Show works the solution out.
        return Variant switch { 1 => [a, a + b, b], 2 => [a, a * b, b], 3 => [a, b - a, b], 4 => [a, b, a * b], _ => [a, b, Between(3, 7)] };
    }
    protected override void Show()
    {
        var (a, b, c) = (x[0], x[1], x[2]);
        AskVariant();
        switch (Variant)
        {
            case 1: Answer($"{a} + Δ = {b}, {c}", $"{a} - Δ = {b}, {c}", $"{a} + Δ = {b}, {c + 1}", $"{a} - Δ = {b}, {c - 1}"); break;
            case 2: Answer($"{a} × Δ = {b}, {c}", $"{a} ÷ Δ = {b}, {c}", $"{a} × Δ = {b}, {c + 1}", $"{a} ÷ Δ = {b}, {c + 1}"); break;
            case 3: Answer($"Δ - {a} = {b}, {c}", $"{a} - Δ = {b}, {c}", $"{a} + Δ = {b}, {c}", $"Δ - {a} = {b}, {c + 1}"); break;
            case 4: Answer($"Δ ÷ {a} = {b}, {c}", $"Δ ÷ {a} = {b}, {c + 1}", $"Δ × {a} = {b}, {c}", $"Δ × {a} = {b}, {c + 1}"); break;
            // The ranges keep this at 4 × 3 - 8 = 4 or more. For 5 + Δ = 6 × 4 it is 19.
            case 5: var sum = b * c - a; Answer($"{a} + Δ = {b} × {c}, {sum}", $"{a} - Δ = {b} × {c}, {sum}", $"{a} + Δ = {b} × {c}, {sum - 1}", $"{a} × Δ = {b} × {c}, {sum + 2}"); break;
            // b starts at 8 and c ends at 7, so the difference is at least 1. For Δ ÷ 3 = 10 - 4
            // the number is 18.
            default: var all = a * (b - c); Answer($"Δ ÷ {a} = {b} - {c}, {all}", $"Δ × {a} = {b} - {c}, {all + 1}", $"Δ + {a} = {b} - {c}, {all - 1}", $"{a} - Δ = {b} - {c}, {all}"); break;
        }
    }
}

/// <summary>Two steps with three numbers.</summary>
public sealed class Patterns8() : PatternQuestion("q313", 4, 3)
{
    protected override List<double> Numbers() => Variant switch
    {
        1 => [Between(10, 19), Between(15, 24), Between(30, 49)], 2 => [Between(10, 19), Between(2, 9), Between(2, 9)], 3 => [Between(2, 14), Between(4, 8), Between(4, 8)], _ => [Between(2, 4), Between(2, 5), Between(2, 5)],
    };
    protected override void Show()
    {
        var (a, b, c) = (x[0], x[1], x[2]);
        AskVariant();
        // The ranges keep each result positive; the smallest in variant 3 is 4 × 4 - 14 = 2.
        var right = Variant switch { 1 => c + a - b, 2 => a + b + c, 3 => b * c - a, _ => a * b * c };
        // The last wrong answer leaves one number out. With 5, 4 and 6 variant 3 gives 19, and 24
        // without the 5. The number left out is at least 2, so this answer cannot equal right + 1
        // or right - 1.
        Answer(right, right + 1, right - 1, Variant switch { 1 => c - b > 0 ? c - b : c + a, 2 => a + b, 3 => b * c, _ => b * c });
    }
}
