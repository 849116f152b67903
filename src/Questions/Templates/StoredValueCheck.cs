using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Checks stored values before a question is restored from them, and the restored question. The values come from the server, but any client can have
/// sent them there. A picture with a billion apples, for example, would use up all memory.
/// </summary>
public static partial class StoredValueCheck
{
    const int NewInstanceCount = 20;

    /// <summary>
    /// Numbers up to AlwaysAllowedMaximum are always accepted. Greater numbers may be up to 100 times as great as the numbers that the question draws
    /// now.
    /// </summary>
    const double AlwaysAllowedMaximum = 1000,
        MaxFactorAboveDrawn = 100;

    public static void ThrowIfTooLarge(int number, int variant, IEnumerable<string> storedValues)
    {
        var greatestNumber = GreatestNumber(storedValues);
        if (greatestNumber > AlwaysAllowedMaximum && greatestNumber > MaxFactorAboveDrawn * GreatestNumberInNewInstances(number, variant))
            throw new FormatException($"{NumberText.Format(greatestNumber)} is too much for question {number}");
    }

    /// <summary>
    /// Throws if a restored question has unfilled placeholders or results that aren't numbers. This happens if the question's definition has changed
    /// since the values were stored.
    /// </summary>
    public static void ThrowIfUnreadable(Question question)
    {
        var texts = question.Labels.Concat(question.answers).Append(question.ShownText);
        if (texts.FirstOrDefault(text => UnreadablePattern().IsMatch(text)) is { } unreadable)
            throw new FormatException($"{question} has got another meaning since it was stored: \"{unreadable}\"");
    }

    /// <summary>Matches unfilled placeholders, such as "@x3@", and "NaN".</summary>
    [GeneratedRegex(@"@[xfl][\d.]+@|\bNaN\b")]
    private static partial Regex UnreadablePattern();

    /// <summary>
    /// Whether the right answer that was stored with a pupil's answer has all numbers of the current right answer. If not, the question has changed
    /// since. Only numbers are compared, and 1/2 equals 2/4. The result is true if no right answer was stored, as in exams.
    /// </summary>
    public static bool HasSameRightAnswer(string storedAnswer, string currentAnswer)
    {
        var (storedNumbers, currentNumbers) = (NumbersIn(storedAnswer), NumbersIn(currentAnswer));
        return storedAnswer == "" || IsEqualFraction() || currentNumbers.All(storedNumbers.Remove);

        bool IsEqualFraction() =>
            currentAnswer.StartsWith(@"\frac", StringComparison.Ordinal)
            && (storedNumbers, currentNumbers) is ([var a, var b], [var c, var d])
            && a * d == b * c;
    }

    static List<double> NumbersIn(string text) =>
        [.. SignedNumberPattern().Matches(text.Replace('−', '-')).Select(number => double.Parse(number.Value, NumberText.Culture))];

    [GeneratedRegex(@"-?[0-9]+(\.[0-9]+)?")]
    private static partial Regex SignedNumberPattern();

    /// <summary>
    /// Returns the greatest number in 20 new instances. They use a new question object, because the one on the screen must keep its values.
    /// </summary>
    static double GreatestNumberInNewInstances(int number, int variant) => RandomSource.RunWithSeed(1, () =>
        {
            var question = QuestionStock.FindBuilder(number)!().SelectVariant(variant);
            return Enumerable
                .Range(0, NewInstanceCount)
                .Max(_ =>
                {
                    question.getLimitations();
                    return GreatestNumber(question.getValues());
                });
        });

    static double GreatestNumber(IEnumerable<string> values) =>
        values
            .Select(value => NumberText.TryParse(value, out var number) ? Math.Abs(number) : GreatestNumberInText(value))
            .DefaultIfEmpty()
            .Max();

    static double GreatestNumberInText(string text) =>
        WholeNumberPattern().Matches(text).Select(number => double.Parse(number.Value, NumberText.Culture)).DefaultIfEmpty().Max();

    /// <summary>Matches whole numbers, but not the digits after a decimal point or in colour codes (#F4AAC7).</summary>
    [GeneratedRegex(@"(?<![\w.#])[0-9]+(e\+?[0-9]+)?", RegexOptions.IgnoreCase)]
    private static partial Regex WholeNumberPattern();
}
