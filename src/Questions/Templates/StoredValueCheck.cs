using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Checks stored values before a question is restored from them. They come from the server, and anybody can have sent them there: a thousand million
/// apples to draw would use up all memory.
/// </summary>
public static partial class StoredValueCheck
{
    const int Draws = 20;

    /// <summary>Ranges change, so a question may come back with far more than it draws now.</summary>
    const double AlwaysFine = 1000,
        MoreThanDrawn = 100;

    public static void RefuseTooMuch(int number, int state, IEnumerable<string> stored)
    {
        var greatest = Greatest(stored);
        if (greatest > AlwaysFine && greatest > MoreThanDrawn * GreatestDrawn(number, state))
            throw new FormatException($"{NumberText.Of(greatest)} is too much for question {number}");
    }

    /// <summary>
    /// Refuses a question that has changed so much since it was stored that its values don't fit: nobody shall see a place that wasn't filled, or a
    /// result that is no number.
    /// </summary>
    public static void RefuseUnreadable(Question question)
    {
        var texts = question.Labels.Concat(question.answers).Append(question.ShownText);
        if (texts.FirstOrDefault(text => Unreadable().IsMatch(text)) is { } unreadable)
            throw new FormatException($"{question} has got another meaning since it was stored: \"{unreadable}\"");
    }

    [GeneratedRegex(@"@[xfl][\d.]+@|\bNaN\b")]
    private static partial Regex Unreadable();

    /// <summary>
    /// Whether a question still asks the same as when an answer was stored, told by the right answer of that time. Its words may have changed since,
    /// but not its numbers, except that a fraction can have other terms. Exams don't store the right answer.
    /// </summary>
    public static bool IsStillRight(string stored, string right)
    {
        var (then, now) = (NumbersIn(stored), NumbersIn(right));
        return stored == "" || IsEqualFraction() || now.All(then.Remove);

        bool IsEqualFraction() =>
            right.StartsWith(@"\frac", StringComparison.Ordinal) && (then, now) is ([var a, var b], [var c, var d]) && a * d == b * c;
    }

    static List<double> NumbersIn(string text) =>
        [.. SignedNumbers().Matches(text.Replace('−', '-')).Select(number => double.Parse(number.Value, NumberText.Culture))];

    [GeneratedRegex(@"-?[0-9]+(\.[0-9]+)?")]
    private static partial Regex SignedNumbers();

    /// <summary>The greatest number in some new draws. They use an object of their own, because the one on the screen has to keep its values.</summary>
    static double GreatestDrawn(int number, int state) => Chance.WithSeed(1, () =>
        {
            var question = QuestionStock.Builder(number)!().InState(state);
            return Enumerable
                .Range(0, Draws)
                .Max(_ =>
                {
                    question.getLimitations();
                    return Greatest(question.getValues());
                });
        });

    static double Greatest(IEnumerable<string> values) =>
        values.Select(value => NumberText.TryRead(value, out var number) ? Math.Abs(number) : GreatestIn(value)).DefaultIfEmpty().Max();

    static double GreatestIn(string text) =>
        Numbers().Matches(text).Select(number => double.Parse(number.Value, NumberText.Culture)).DefaultIfEmpty().Max();

    /// <summary>Whole numbers, but not those within decimals or colours.</summary>
    [GeneratedRegex(@"(?<![\w.#])[0-9]+(e\+?[0-9]+)?", RegexOptions.IgnoreCase)]
    private static partial Regex Numbers();
}
