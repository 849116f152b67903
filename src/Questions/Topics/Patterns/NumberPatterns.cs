namespace Vantoq.Questions.Topics;

/// <summary>Texts and answers differ by variant.</summary>
public abstract class PatternQuestion(string key, int variants, int numbers) : TopicQuestion(variants)
{
    protected override void Draw() => x = Numbers();

    protected abstract List<double> Numbers();

    protected override void Store(StoredValues stored) => stored.Numbers(x, numbers).Letter();

    protected void AskVariant(params Phrase[] values) => Ask($"{key}_{Variant}", values);
}

/// <summary>A later term of a pattern, or a share.</summary>
public sealed class Patterns1() : PatternQuestion("q301", 3, 5)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => Pattern(first: Between(15, 24), step: Between(2, 9), place: Between(4, 10)),
            2 => Pattern(first: Between(60, 79), step: -Between(2, 7), place: Between(4, 8)),
            _ => Until<List<double>>(() => [Between(100, 149), Between(3, 10), 0, 0, 0], n => n[0] % n[1] == 0),
        };

    static List<double> Pattern(double first, double step, double place) => [first, first + step, first + 2 * step, place, step];

    protected override void Show()
    {
        AskVariant();
        if (Variant == 3)
            AnswerShare(seedlings: x[0], beds: x[1]);
        else
            AnswerTerm(first: x[0], place: x[3], step: x[4]);
    }

    void AnswerTerm(double first, double place, double step)
    {
        var term = first + step * (place - 1);
        AnswerNear(term, Math.Abs(step));
    }

    void AnswerShare(double seedlings, double beds)
    {
        var each = seedlings / beds;
        Answer(each, each + 10, each + 5, each + 1);
    }
}

/// <summary>The next three numbers, or which of four patterns goes down.</summary>
public sealed class Patterns2() : PatternQuestion("q302", 4, 3)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => [Between(200, 249), Between(20, 39), 0],
            2 => [Between(400, 739), Between(50, 99), 0],
            3 => [Between(2, 9), Between(2, 5), 0],
            _ => [Between(300, 399), Between(5, 14), Between(20, 69)],
        };

    protected override void Show()
    {
        var (first, step) = (x[0], x[1]);
        AskVariant(step, first, Term(1));
        if (Variant == 4)
            AnswerFalling(first, step, further: x[2]);
        else
            AnswerNext(Term(2), Term(3), Term(4));

        double Term(int i) =>
            Variant switch
            {
                1 => first - i * step,
                2 => first + i * step,
                _ => first * Math.Pow(step, i),
            };
    }

    void AnswerNext(double one, double two, double three) =>
        Answer(Three(one, two, three), Three(one, two + 1, three), Three(one, two, three + 1), Three(one + 1, two, three));

    void AnswerFalling(double first, double step, double further)
    {
        Answer(Row(first, -step), Row(first, step), Row(first + further, step), Row(first + further + 30, step));

        static Phrase Row(double before, double step) => $"{before + step} → {before + 2 * step} → {before + 3 * step}";
    }

    public override bool AsksWhichOfThese => Variant == 4;

    static Phrase Three(double a, double b, double c) => $"{a}, {b}, {c}";
}

/// <summary>The second number of a pattern is missing.</summary>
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
        AnswerNear(Term(1));
    }
}

/// <summary>Days and what is earned in them: the pay of a day, or of more days.</summary>
public sealed class Patterns4() : PatternQuestion("q304", 2, 2)
{
    protected override List<double> Numbers() => [Between(30, 49), Variant == 1 ? 0 : Between(5, 10)];

    protected override void Show()
    {
        var (pay, days) = (x[0], x[1]);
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
            AnswerNear(pay, 10);
        else
            AnswerNear(pay * days, pay);
    }
}

/// <summary>Months and members of a club: the rule, or a later month.</summary>
public sealed class Patterns5() : PatternQuestion("q305", 2, 2)
{
    protected override List<double> Numbers() => [Between(5, 29), Variant == 1 ? 0 : Between(5, 7)];

    protected override void Show()
    {
        var (each, months) = (x[0], x[1]);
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
            Answer(Rule("multibly", each), Rule("multibly", each + 1), Rule("devide", each), Rule("sum", each));
        else
            AnswerNear(each * months, each);
    }

    static Phrase Rule(string rule, double number) => Word($"q305_{rule}").Replace("@x0@", NumberText.Of(number));
}

/// <summary>Stories with an unknown number.</summary>
public sealed class Patterns6() : PatternQuestion("q306", 5, 3)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => Bought(price: Between(11, 15), balls: Between(2, 4)),
            2 => Taken(from: Between(300, 349), part: Between(150, 179)),
            3 => Taken(from: Between(50, 79), part: Between(20, 39)),
            4 => Shared(crates: Between(2, 4), inEach: Between(10, 19), more: Between(2, 19)),
            _ => [.. Different(2, 2, 8).Order(), 0],
        };

    static List<double> Bought(double price, double balls) => [price, price * balls, balls];

    static List<double> Taken(double from, double part) => [from, from - part, part];

    static List<double> Shared(double crates, double inEach, double more) => [crates, crates * inEach + more, crates * inEach];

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
            $"{price} ÷ Δ = {paid}, {balls}",
            $"{price} ÷ Δ = {paid}, {balls + 1}"
        );
    }

    void AskForPart(double whole, double left, double part, string unit)
    {
        AskVariant(whole, left);
        var (one, other) = Near(part, whole > 100 ? 10 : 2);
        Answer($"{part} {unit}", $"{one} {unit}", $"{other} {unit}", $"{whole + left} {unit}");
    }

    void AskHowManyMore(double crates, double first, double others)
    {
        var inEach = others / crates;
        AskVariant(crates, first, others);
        var (one, other) = Near(first - inEach, 2);
        Answer(first - inEach, first + inEach, one, other);
    }

    void AskForPair(double less, double greater)
    {
        AskVariant(less + greater, less * greater);
        var (one, other) = Same(() => One<(int, int)>((1, 1), (-1, -1), (-1, 1)));
        Answer($"{less}, {greater}", $"{less}, {greater + other}", $"{less + one}, {greater}", $"{less + one}, {greater + other}");
    }
}

/// <summary>Which equation with an unknown number fits, and what is the number?</summary>
public sealed class Patterns7() : PatternQuestion("q307", 6, 3)
{
    protected override List<double> Numbers() =>
        Variant switch
        {
            1 => Added(Between(10, 29), unknown: Between(10, 29)),
            2 => Multiplied(Between(10, 19), unknown: Between(2, 5)),
            3 => Subtracted(Between(2, 7), unknown: Between(10, 19)),
            4 => Divided(Between(2, 7), result: Between(30, 79)),
            5 => Until<List<double>>(() => [Between(2, 9), Between(3, 9), Between(3, 9)], n => n[1] * n[2] > n[0]),
            _ => [Between(2, 9), Between(8, 14), Between(2, 7)],
        };

    static List<double> Added(double known, double unknown) => [known, known + unknown, unknown];

    static List<double> Multiplied(double known, double unknown) => [known, known * unknown, unknown];

    static List<double> Subtracted(double known, double unknown) => [known, unknown - known, unknown];

    static List<double> Divided(double known, double result) => [known, result, known * result];

    protected override void Show()
    {
        AskVariant();
        if (Variant == 5)
            AnswerProduct(added: x[0], factor: x[1], other: x[2]);
        else if (Variant == 6)
            AnswerDifference(divisor: x[0], greater: x[1], less: x[2]);
        else
            AnswerResult(known: x[0], result: x[1], unknown: x[2]);
    }

    void AnswerResult(double known, double result, double unknown)
    {
        switch (Variant)
        {
            case 1:
                Answer(
                    $"{known} + Δ = {result}, {unknown}",
                    $"{known} - Δ = {result}, {unknown}",
                    $"{known} + Δ = {result}, {unknown + 1}",
                    $"{known} - Δ = {result}, {unknown - 1}"
                );
                break;
            case 2:
                Answer(
                    $"{known} × Δ = {result}, {unknown}",
                    $"{known} ÷ Δ = {result}, {unknown}",
                    $"{known} × Δ = {result}, {unknown + 1}",
                    $"{known} ÷ Δ = {result}, {unknown + 1}"
                );
                break;
            case 3:
                Answer(
                    $"Δ - {known} = {result}, {unknown}",
                    $"{known} - Δ = {result}, {unknown}",
                    $"{known} + Δ = {result}, {unknown}",
                    $"Δ - {known} = {result}, {unknown + 1}"
                );
                break;
            default:
                Answer(
                    $"Δ ÷ {known} = {result}, {unknown}",
                    $"Δ ÷ {known} = {result}, {unknown + 1}",
                    $"Δ × {known} = {result}, {unknown}",
                    $"Δ × {known} = {result}, {unknown + 1}"
                );
                break;
        }
    }

    void AnswerProduct(double added, double factor, double other)
    {
        var (product, unknown) = ((Phrase)$"{factor} × {other}", factor * other - added);
        Answer(
            $"{added} + Δ = {product}, {unknown}",
            $"{added} - Δ = {product}, {unknown}",
            $"{added} + Δ = {product}, {unknown - 1}",
            $"{added} × Δ = {product}, {unknown + 2}"
        );
    }

    void AnswerDifference(double divisor, double greater, double less)
    {
        var (difference, unknown) = ((Phrase)$"{greater} - {less}", divisor * (greater - less));
        Answer(
            $"Δ ÷ {divisor} = {difference}, {unknown}",
            $"Δ × {divisor} = {difference}, {unknown + 1}",
            $"Δ + {divisor} = {difference}, {unknown - 1}",
            $"{divisor} - Δ = {difference}, {unknown}"
        );
    }
}

/// <summary>Two steps with three numbers.</summary>
public sealed class Patterns8() : PatternQuestion("q313", 4, 3)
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
        var (right, withoutAStep) = Variant switch
        {
            1 => Money(got: x[0], spent: x[1], had: x[2]),
            2 => (x.Sum(), x[0] + x[1]),
            3 => Pens(taken: x[0], boxes: x[1], inEach: x[2]),
            _ => (x[0] * x[1] * x[2], x[1] * x[2]),
        };
        var (one, other) = Near(right);
        Answer(right, one, other, withoutAStep);
    }

    static (double, double) Money(double got, double spent, double had) => (had + got - spent, had > spent ? had - spent : had + got);

    static (double, double) Pens(double taken, double boxes, double inEach) => (boxes * inEach - taken, boxes * inEach);
}
