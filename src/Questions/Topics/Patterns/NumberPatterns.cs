namespace Vantoq.Questions.Topics;

/// <summary>A question with a text and answers of its own for each variant. "numbers" says how many numbers x holds.</summary>
public abstract class PatternQuestion(string key, int variants, int numbers) : TopicQuestion(variants)
{
    protected override void Draw() => x = Numbers();

    protected abstract List<double> Numbers();

    protected override void Store(StoredValues stored) => stored.Numbers(x, numbers).Letter();

    protected void AskVariant(params Phrase[] values) => Ask($"{key}_{Variant}", values);
}

/// <summary>Such a question with five wrong answers, of which three are picked at random. A 0 in x fills a place that isn't needed.</summary>
public abstract class PatternWithPicks(string key, int variants, int numbers) : PatternQuestion(key, variants, numbers)
{
    protected override void Store(StoredValues stored) => base.Store(stored.Picks());
}

/// <summary>
/// Which number is a later term of a pattern, or how many seedlings go into each bed? x holds the first three terms, the place of the later one, and
/// the step; or the seedlings and the beds.
/// </summary>
public sealed class Patterns1() : PatternQuestion("q301", 3, 5)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => Pattern(first: Between(15, 24), step: Between(2, 9), place: Between(4, 10)),
            2 => Pattern(first: Between(63, 79), step: -Between(2, 7), place: Between(4, 8)), // so that the wrong answer two steps further isn't below 0
            _ => Until<List<double>>(() => [Between(100, 149), Between(3, 10), 0, 0, 0], n => n[0] % n[1] == 0),
        };

    static List<double> Pattern(double first, double step, double place) => [first, first + step, first + 2 * step, place, Math.Abs(step)];

    protected override void Show()
    {
        AskVariant();
        if (Variant == 3)
            AnswerShare(seedlings: x[0], beds: x[1]);
        else
            AnswerTerm(first: x[0], place: x[3], step: x[1] - x[0]);
    }

    void AnswerTerm(double first, double place, double step)
    {
        var term = first + step * (place - 1);
        Answer(term, term + step, term + 2 * step, term - step);
    }

    void AnswerShare(double seedlings, double beds)
    {
        var each = seedlings / beds;
        Answer(each, each + 10, each + 5, seedlings - beds);
    }
}

/// <summary>
/// What are the next three numbers of a pattern, or which of four patterns goes down? x holds the first number, the second one and the step. In the
/// last variant, x[1] and x[3] say how much higher two of the patterns begin.
/// </summary>
public sealed class Patterns2() : PatternQuestion("q302", 4, 4)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => Pattern(first: Between(200, 249), step: Between(20, 39)),
            2 => Pattern(first: Between(400, 739), step: Between(50, 99)),
            3 => Pattern(first: Between(2, 9), step: Between(2, 5)),
            _ => [Between(300, 399), Between(20, 69), Between(5, 14), Between(100, 149)],
        };

    List<double> Pattern(double first, double step) => [first, After(first, step), step, 0];

    double After(double term, double step) =>
        Variant switch
        {
            1 => term - step,
            2 => term + step,
            _ => term * step,
        };

    protected override void Show()
    {
        var (first, step) = (x[0], x[2]);
        var second = After(first, step);
        AskVariant(step, first, second);
        if (Variant == 4)
            Answer(Row(first, -step), Row(first, step), Row(first + x[1], step), Row(first + x[3], step));
        else
            AnswerNext(second, step);
    }

    void AnswerNext(double second, double step)
    {
        double one = After(second, step),
            two = After(one, step),
            three = After(two, step);
        Answer(Three(one, two, three), Three(one, two + 1, three), Three(one, two, three + 1), Three(one + 1, two, three));
    }

    static Phrase Row(double before, double step) => $"{before + step} → {before + 2 * step} → {before + 3 * step}";

    public override bool AsksWhichOfThese => Variant == 4;

    static Phrase Three(double a, double b, double c) => $"{a}, {b}, {c}";
}

/// <summary>The second number of a pattern is missing. x holds the first number, then the step or the factor.</summary>
public sealed class Patterns3() : PatternQuestion("q303", 4, 2)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => [Between(200, 299), Between(10, 49)],
            2 => [Between(600, 799), Between(10, 69)],
            3 => [Between(2, 9), Between(2, 4)],
            _ => [Multiple(8, 600, 792), 2],
        };

    double Term(int i)
    {
        var (first, step) = (x[0], x[1]);
        return Variant switch
        {
            1 => first + i * step,
            2 => first - i * step,
            3 => first * Math.Pow(step, i),
            _ => first / Math.Pow(step, i),
        };
    }

    protected override void Show()
    {
        Ask("q303", Term(0), Term(2), Term(3));
        Answer(Term(1), Term(1) + 1, Term(1) - 1, Term(1) + 2);
    }
}

/// <summary>A table of days and the pay for them: what is the pay for one day, or for more? x[1] is the pay for a day, x[2] the number of days.</summary>
public sealed class Patterns4() : PatternWithPicks("q304", 2, 3)
{
    protected override List<double> Numbers() => [0, Between(30, 49), Between(5, 10)];

    protected override void Show()
    {
        var (pay, days) = (x[1], x[2]);
        AskVariant(days);
        var earned = new[] { 2, 3, 4 }.Select(day => NumberText.Of(day * pay));
        Picture(
            new TableFigure(
                [
                    [Word("q304_day"), "2", "3", "4"],
                    [Word("q304_jod"), .. earned],
                ],
                "column"
            )
        );
        if (Variant == 1)
            Answer(pay, pay + 10, pay + 20, pay - 10, pay - 20, pay - 30);
        else
            Answer(pay * days, pay * (days + 1), pay * (days - 1), pay * (days + 2), pay * (days - 2), pay * (days - 3));
    }
}

/// <summary>A club grows every month: by which rule, or how many members has it later? x[0] is the growth in a month, x[2] the later month.</summary>
public sealed class Patterns5() : PatternWithPicks("q305", 2, 3)
{
    protected override List<double> Numbers() => [Between(5, 29), 0, Between(5, 7)];

    protected override void Show()
    {
        var (each, months) = (x[0], x[2]);
        AskVariant(months);
        var members = new[] { 1, 2, 4 }.Select(month => NumberText.Of(month * each));
        Picture(
            new TableFigure(
                [
                    [Word("q305_months"), "1", "2", "4"],
                    [Word("q305_peoples"), .. members],
                ],
                "column"
            )
        );
        if (Variant == 1)
            Answer(
                Rule("multibly", each),
                Rule("multibly", each + 1),
                Rule("multibly", each - 1),
                Rule("devide", each),
                Rule("sum", each),
                Rule("subtract", each)
            );
        else
            Answer(each * months, each * (months + 1), each * (months - 1), each * (months + 2), each * (months - 2), each * (months + 3));
    }

    static Phrase Rule(string rule, double number) => Word($"q305_{rule}").Replace("@x0@", NumberText.Of(number));
}

/// <summary>Five stories in which one number is unknown, or two. <see cref="Show"/> names what x holds for each.</summary>
public sealed class Patterns6() : PatternWithPicks("q306", 5, 5)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => Bought(price: Between(11, 15), balls: Between(2, 4)),
            2 => Taken(from: Between(300, 349), part: Between(150, 179)),
            3 => Taken(from: Between(50, 79), part: Between(20, 39)),
            4 => Shared(crates: Between(2, 4), inEach: Between(10, 19), more: Between(5, 19)),
            _ => Pair([.. Several(2, () => Between(2, 8)).Order()]),
        };

    static List<double> Bought(double price, double balls) => [price, price * balls, balls, 0, 0];

    static List<double> Taken(double from, double part) => [from, from - part, part, 0, 0];

    static List<double> Shared(double crates, double inEach, double more) => [crates, crates * inEach + more, crates * inEach, 0, 0];

    static List<double> Pair(List<double> n) => [n[0], n[1], 0, n[0] + n[1], n[0] * n[1]];

    protected override void Show()
    {
        switch (Variant)
        {
            case 1:
                AskForBalls(price: x[0], paid: x[1], balls: x[2]);
                break;
            case 2:
                AskForPart(whole: x[0], left: x[1], part: x[2], "cm");
                break;
            case 3:
                AskForPart(whole: x[0], left: x[1], part: x[2], "kg");
                break;
            case 4:
                AskHowManyMore(crates: x[0], first: x[1], others: x[2]);
                break;
            default:
                AskForPair(less: x[0], greater: x[1]);
                break;
        }
    }

    void AskForBalls(double price, double paid, double balls)
    {
        AskVariant(price, paid);
        Answer(
            $"{price} × Δ = {paid}, {balls}",
            $"{price} × Δ = {paid}, {balls + 1}",
            $"{price} × Δ = {paid}, {balls - 1}",
            $"{price} ÷ Δ = {paid}, {balls}",
            $"{price} ÷ Δ = {paid}, {balls + 1}",
            $"{price} ÷ Δ = {paid}, {balls - 1}"
        );
    }

    void AskForPart(double whole, double left, double part, string unit)
    {
        AskVariant(whole, left);
        var sum = whole + left;
        Answer($"{part} {unit}", $"{part + 1} {unit}", $"{part - 1} {unit}", $"{sum} {unit}", $"{sum + 1} {unit}", $"{sum - 1} {unit}");
    }

    void AskHowManyMore(double crates, double first, double others)
    {
        var inEach = others / crates;
        AskVariant(crates, first, others);
        Answer(
            first - inEach,
            first + crates - others,
            first - others - crates,
            first + inEach,
            first * crates - others,
            first - inEach - 1
        );
    }

    void AskForPair(double less, double greater)
    {
        AskVariant(x[3], x[4]);
        Answer(
            $"{less}, {greater}",
            $"{less}, {greater - 1}",
            $"{less}, {greater + 1}",
            $"{less - 1}, {greater}",
            $"{less + 1}, {greater}",
            $"{less - 1}, {greater + 1}"
        );
    }
}

/// <summary>Which equation with an unknown number fits, and what is the number? x[3] is that number, or 0 if it follows from the others.</summary>
public sealed class Patterns7() : PatternWithPicks("q307", 6, 4)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => Added(Between(10, 29), unknown: Between(10, 29)),
            2 => Multiplied(Between(10, 19), unknown: Between(2, 5)),
            3 => Subtracted(Between(2, 7), unknown: Between(10, 19)),
            4 => Divided(Between(2, 7), result: Between(30, 79)),
            5 => Until<List<double>>(() => [Between(2, 9), Between(3, 9), Between(3, 9), 0], n => n[1] * n[2] > n[0]),
            _ => [Between(2, 9), Between(8, 14), Between(2, 7), 0],
        };

    static List<double> Added(double known, double unknown) => [known, known + unknown, 0, unknown];

    static List<double> Multiplied(double known, double unknown) => [known, known * unknown, 0, unknown];

    static List<double> Subtracted(double known, double unknown) => [known, unknown - known, 0, unknown];

    static List<double> Divided(double known, double result) => [known, result, 0, known * result];

    protected override void Show()
    {
        AskVariant();
        var (result, unknown) = Variant switch
        {
            5 => ((Phrase)$"{x[1]} × {x[2]}", x[1] * x[2] - x[0]),
            6 => ($"{x[1]} - {x[2]}", x[0] * (x[1] - x[2])),
            _ => (x[1], x[3]),
        };
        switch (Variant)
        {
            case 1:
                Answer(Rule("n + Δ"), Rule("n - Δ"), Rule("n + Δ", 1), Rule("n + Δ", -1), Rule("n + Δ", 2), Rule("n - Δ", -1));
                break;
            case 2:
                Answer(Rule("n × Δ"), Rule("n ÷ Δ"), Rule("n × Δ", 1), Rule("n × Δ", 2), Rule("n ÷ Δ", 1), Rule("n × Δ", -1));
                break;
            case 3:
                Answer(Rule("Δ - n"), Rule("n - Δ"), Rule("n + Δ"), Rule("n + Δ", -1), Rule("Δ - n", 1), Rule("Δ - n", -1));
                break;
            case 4:
                Answer(Rule("Δ ÷ n"), Rule("Δ ÷ n", 1), Rule("Δ × n"), Rule("Δ ÷ n", 2), Rule("Δ × n", 1), Rule("Δ ÷ n", -1));
                break;
            case 5:
                Phrase turned = $"Δ = {result} + {x[0]}, {unknown}";
                Answer(Rule("n + Δ"), Rule("n - Δ", x[0]), turned, Rule("n ÷ Δ", 1), Rule("n + Δ", -1), Rule("n × Δ", 2));
                break;
            default:
                Answer(Rule("Δ ÷ n"), Rule("Δ × n", 1), Rule("Δ + n", -1), Rule("n - Δ"), Rule("n ÷ Δ", 1), Rule("n × Δ", -1));
                break;
        }

        Phrase Rule(string side, double more = 0) => $"{side.Replace("n", NumberText.Of(x[0]))} = {result}, {unknown + more}";
    }
}

/// <summary>Four stories, each with three numbers, that take two steps.</summary>
public sealed class Patterns8() : PatternWithPicks("q313", 4, 3)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => [Between(10, 19), Between(15, 24), Between(30, 49)],
            2 => [Between(10, 19), Between(2, 9), Between(2, 9)],
            3 => [Between(2, 14), Between(4, 8), Between(4, 8)],
            _ => [Between(2, 4), Between(2, 5), Between(2, 5)],
        };

    protected override void Show()
    {
        AskVariant();
        var (a, b, c) = (x[0], x[1], x[2]);
        switch (Variant)
        {
            case 1:
                Answer(c + a - b, c - b, c + a - b - 1, c - a, c + a, c + a - b + 1);
                break;
            case 2:
                Answer(a + b + c, c + b, c + a, b + a, a + b + c - 1, a + b + c + 1);
                break;
            case 3:
                Answer(b * c - a, b * c + a + 1, b * c + a - 1, b * c, b * c - 1, b * c - a - 1);
                break;
            default:
                Answer(a * b * c, a * b * c + 1, c * b, c * a, b * a, a * b * c - 3);
                break;
        }
    }
}
