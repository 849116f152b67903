using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>Reads typed answers: cleans up their characters, finds the numbers that they mean, and decides whether they are right.</summary>
public static partial class AnswerText
{
    /// <summary>
    /// Changes a typed character to the one that marking reads, such as '٣' to '3'. Returns '\0' for characters to leave out: the separators of
    /// stored answers, and invisible ones.
    /// </summary>
    public static char NormaliseCharacter(char c) =>
        c switch
        {
            '!' or '?' or '^' or '$' or '|' => '\0',
            '\u034F' or '\u202F' or (>= '\uFE00' and <= '\uFE0F') => '\0',
            '٫' => '.',
            '٬' or '،' => ',',
            '−' => '-',
            '٪' => '%',
            '\\' => '/',
            _ => char.GetUnicodeCategory(c) switch
            {
                UnicodeCategory.DecimalDigitNumber => (char)('0' + char.GetNumericValue(c)),
                UnicodeCategory.DashPunctuation => '-',
                UnicodeCategory.Control or UnicodeCategory.Format => '\0',
                _ => c,
            },
        };

    /// <summary>Normalises each character of a typed text, and removes blanks at its ends. Answers are marked and stored in this form.</summary>
    public static string Clean(string typedText) => string.Concat(typedText.Select(NormaliseCharacter).Where(c => c != '\0')).Trim();

    /// <summary>The right answer as a pupil would type it: joined Arabic letter forms (presentation forms) become normal letters.</summary>
    public static string AsTyped(string correctAnswer) =>
        Clean(ArabicFixerTool.IsShaped(correctAnswer) ? ArabicFixer.UnFix(correctAnswer) : correctAnswer);

    /// <summary>
    /// Reads a typed number, or returns null. Blanks are ignored, and a comma that doesn't group thousands is a decimal comma. "4e3" isn't accepted,
    /// because it would only repeat the task "4 × 1000".
    /// </summary>
    public static double? ParseNumber(string typedText)
    {
        var text = Clean(typedText).Replace(" ", "");
        if (text.Any(char.IsLetter))
            return null;
        if (!text.Contains(',') || GroupedNumberPattern().IsMatch(text))
            return NumberText.ParseOrNull(text);
        return text.Count(c => c is ',' or '.') == 1 ? NumberText.ParseOrNull(text.Replace(',', '.')) : null;
    }

    /// <summary>Matches a number whose thousands are grouped with commas, such as "12,345.6".</summary>
    [GeneratedRegex(@"^[+-]?[1-9]\d{0,2}(,\d{3})+(\.\d+)?$")]
    private static partial Regex GroupedNumberPattern();

    /// <summary>Changes "5,565" to "5.565", because the comma may be meant as a decimal comma. "67,000" stays: nobody writes 67 like that.</summary>
    public static string WithDecimalPoint(string typedText) => AmbiguousCommaPattern().Replace(Clean(typedText), "$1.$2");

    /// <summary>Changes "5,565" to "5565" if the question's text has the number 5565: the pupil has only grouped its digits.</summary>
    public static string WithoutGroupingComma(string typedText, string questionText) =>
        AmbiguousCommaPattern().Replace(typedText, "$1$2") is var withoutComma
        && withoutComma != typedText
        && Regex.IsMatch(questionText, $@"(?<![\d.]){withoutComma}(?![\d.]*\d)")
            ? withoutComma
            : typedText;

    /// <summary>Matches a number such as "5,565", whose comma can group thousands or be a decimal comma.</summary>
    [GeneratedRegex(@"^([1-9]\d{0,2}),((?!\d00)\d{3})$")]
    private static partial Regex AmbiguousCommaPattern();

    /// <summary>
    /// The typed number as a text for exact calculations: "5/2" for "2 1/2", "70/100" for "70%". Returns "" for a text that isn't a number, and for
    /// fractions that aren't worked out, such as "24/6" and "1 64/5".
    /// </summary>
    public static string ToExactNumber(string typedText)
    {
        if (ParseNumber(typedText) is { } number)
            return NumberText.Format(number);
        if (ParseNumber(Clean(typedText).Trim('%')) is { } percentage)
            return $"{NumberText.Format(percentage)}/100";
        if (FractionPattern().Match(Clean(typedText)) is not { Success: true } fraction)
            return "";
        long GroupValue(int group) => fraction.Groups[group].Value is not "" and var digits ? long.Parse(digits, NumberText.Culture) : 0;
        var (numerator, denominator) = (GroupValue(2) * GroupValue(4) + GroupValue(3), GroupValue(4));
        return denominator == 0 || numerator % denominator == 0 || (fraction.Groups[2].Value != "" && GroupValue(3) > denominator)
            ? ""
            : $"{fraction.Groups[1].Value}{numerator}/{denominator}";
    }

    /// <summary>
    /// Matches "-2 1/3". The groups are the minus, the whole number, the numerator and the denominator; the first two can be missing.
    /// </summary>
    [GeneratedRegex(@"^(-?)(?:(\d{1,9})\s+)?(\d{1,9})\s*/\s*(\d{1,9})$")]
    private static partial Regex FractionPattern();

    /// <summary>
    /// Whether a typed answer is right. A number needs the right value: "1/8" is right for 0.125, unless the question asks for a decimal. Any other
    /// text must be the same as the right answer.
    /// </summary>
    public static bool IsRight(string typedText, string correctAnswer, bool requiresDecimal = false)
    {
        (typedText, correctAnswer) = (Clean(typedText), AsTyped(correctAnswer));
        if (typedText == "")
            return false;
        if (
            typedText == correctAnswer
            || WithDecimalPoint(typedText) is var withDecimalPoint
                && withDecimalPoint != typedText
                && IsRight(withDecimalPoint, correctAnswer, requiresDecimal)
        )
            return true;
        if (ParseNumber(typedText) is { } number && NumberText.ParseOrNull(correctAnswer) is { } correctNumber)
            return number == correctNumber;
        return !requiresDecimal
            && Ratio.TryParse(ToExactNumber(typedText), out var typedRatio)
            && Ratio.TryParse(ToExactNumber(correctAnswer), out var correctRatio)
            && typedRatio == correctRatio;
    }

    /// <summary>
    /// Whether the answer only repeats the question's division, such as 46/4 or 92/8 for "46 ÷ 4". An equal fraction with other numbers is a real
    /// answer if it is in lowest terms, 23/2, or has a denominator of 10, 100 or 1000, such as 115/10.
    /// </summary>
    public static bool RepeatsQuestion(string typedText, string questionText)
    {
        var fraction = FractionPattern().Match(Clean(typedText));
        if (!fraction.Success || !Ratio.TryParse($"{fraction.Groups[3]}/{fraction.Groups[4]}", out var typedRatio))
            return false;
        string numerator = fraction.Groups[3].Value.TrimStart('0'),
            denominator = fraction.Groups[4].Value.TrimStart('0');
        var isSimplified = denominator == NumberText.Format(typedRatio.Denominator) || denominator.TrimEnd('0') == "1";
        return DivisionPattern()
            .Matches(questionText)
            .Any(division =>
                Ratio.TryParse($"{division.Groups[1]}/{division.Groups[2]}", out var divisionValue)
                && divisionValue == typedRatio
                && (!isSimplified || numerator == division.Groups[1].Value.TrimStart('0'))
            );
    }

    /// <summary>Matches a division in a question's text, such as "46 ÷ 4" or "46 by 4". The groups are its two numbers.</summary>
    [GeneratedRegex(@"(?<![\d.])(\d{1,9}(?:\.\d{1,9})?) (?:÷|by|على) (\d{1,9}(?:\.\d{1,9})?)(?![\d.]*\d)")]
    private static partial Regex DivisionPattern();

    /// <summary>
    /// The answer as the results of practice store it: a number in its shortest form, such as "5" for "05". Other texts stay as typed, and so do
    /// numbers like "5,565", whose comma can mean two things, and numbers that would be written with an exponent.
    /// </summary>
    public static string ToStored(string typedText) =>
        !AmbiguousCommaPattern().IsMatch(Clean(typedText))
        && ParseNumber(typedText) is { } number
        && NumberText.Format(number) is var shortestForm
        && !shortestForm.Contains('E')
            ? shortestForm
            : Clean(typedText);
}
