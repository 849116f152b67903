using System.Globalization;
using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>Typed answers: which characters they may hold, which number they mean, and whether they are right.</summary>
public static partial class AnswerText
{
    /// <summary>
    /// What a typed character becomes; '\0' drops it. Dropped are the separators of stored answers, and characters that nobody sees, such as
    /// direction marks.
    /// </summary>
    public static char Typed(char c) =>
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

    /// <summary>A typed text as it is marked and stored.</summary>
    public static string Clean(string typed) => string.Concat(typed.Select(Typed).Where(c => c != '\0')).Trim();

    /// <summary>A right answer as a pupil would type it, without Arabic presentation forms.</summary>
    public static string AsTyped(string correct) => Clean(ArabicFixerTool.IsShaped(correct) ? ArabicFixer.UnFix(correct) : correct);

    /// <summary>
    /// The number that a typed text means, also with blanks in it. A comma that doesn't group thousands is a decimal comma. "4e3" is no number: it
    /// would only repeat the task "4 × 1000".
    /// </summary>
    public static double? Number(string typed)
    {
        var text = Clean(typed).Replace(" ", "");
        if (text.Any(char.IsLetter))
            return null;
        if (!text.Contains(',') || Grouped().IsMatch(text))
            return NumberText.Read(text);
        return text.Count(c => c is ',' or '.') == 1 ? NumberText.Read(text.Replace(',', '.')) : null;
    }

    [GeneratedRegex(@"^[+-]?[1-9]\d{0,2}(,\d{3})+(\.\d+)?$")]
    private static partial Regex Grouped();

    /// <summary>Reads "5,565" as 5.565: its comma can group thousands or be a decimal comma. "67,000" stays, because nobody writes 67 like that.</summary>
    public static string WithPoint(string typed) => EitherComma().Replace(Clean(typed), "$1.$2");

    /// <summary>Reads "5,565" as 5565 if the question shows that number: the pupil has only grouped its digits.</summary>
    public static string WithoutComma(string typed, string question) =>
        EitherComma().Replace(typed, "$1$2") is var whole && whole != typed && Regex.IsMatch(question, $@"(?<![\d.]){whole}(?![\d.]*\d)")
            ? whole
            : typed;

    [GeneratedRegex(@"^([1-9]\d{0,2}),((?!\d00)\d{3})$")]
    private static partial Regex EitherComma();

    /// <summary>
    /// The number for exact calculations, fractions and mixed numbers too: "5/2" for "2 1/2", and "70/100" for "70%". Empty for what still has to be
    /// worked out, such as "24/6" and "1 64/5".
    /// </summary>
    public static string Exact(string typed)
    {
        if (Number(typed) is { } number)
            return NumberText.Of(number);
        if (Number(Clean(typed).Trim('%')) is { } percentage)
            return $"{NumberText.Of(percentage)}/100";
        if (Fraction().Match(Clean(typed)) is not { Success: true } fraction)
            return "";
        long Part(int group) => fraction.Groups[group].Value is not "" and var part ? long.Parse(part, NumberText.Culture) : 0;
        var (above, below) = (Part(2) * Part(4) + Part(3), Part(4));
        return below == 0 || above % below == 0 || (fraction.Groups[2].Value != "" && Part(3) > below)
            ? ""
            : $"{fraction.Groups[1].Value}{above}/{below}";
    }

    [GeneratedRegex(@"^(-?)(?:(\d{1,9})\s+)?(\d{1,9})\s*/\s*(\d{1,9})$")]
    private static partial Regex Fraction();

    /// <summary>
    /// Equal numbers are right, also "1/8" for 0.125 unless a decimal is asked for; other texts must be the same. An empty answer is never right.
    /// </summary>
    public static bool IsRight(string typed, string correct, bool asDecimal = false)
    {
        (typed, correct) = (Clean(typed), AsTyped(correct));
        if (typed == "")
            return false;
        if (typed == correct || WithPoint(typed) is var pointed && pointed != typed && IsRight(pointed, correct, asDecimal))
            return true;
        if (Number(typed) is { } number && NumberText.Read(correct) is { } right)
            return number == right;
        return !asDecimal && Ratio.TryRead(Exact(typed), out var one) && Ratio.TryRead(Exact(correct), out var other) && one == other;
    }

    /// <summary>
    /// Whether the answer only repeats the question's division: 46/4 for "46 ÷ 4", and also 92/8, or 216/8000 for "0.216 ÷ 8". An equal fraction in
    /// lowest terms is an answer, and so are tenths.
    /// </summary>
    public static bool IsTask(string typed, string question)
    {
        var fraction = Fraction().Match(Clean(typed));
        if (!fraction.Success || !Ratio.TryRead($"{fraction.Groups[3]}/{fraction.Groups[4]}", out var value))
            return false;
        string above = fraction.Groups[3].Value.TrimStart('0'),
            below = fraction.Groups[4].Value.TrimStart('0');
        var isWorkedOut = below == NumberText.Of(value.Below) || below.TrimEnd('0') == "1";
        return Divisions()
            .Matches(question)
            .Any(task =>
                Ratio.TryRead($"{task.Groups[1]}/{task.Groups[2]}", out var asked)
                && asked == value
                && (!isWorkedOut || above == task.Groups[1].Value.TrimStart('0'))
            );
    }

    [GeneratedRegex(@"(?<![\d.])(\d{1,9}(?:\.\d{1,9})?) (?:÷|by|على) (\d{1,9}(?:\.\d{1,9})?)(?![\d.]*\d)")]
    private static partial Regex Divisions();

    /// <summary>
    /// The answer as it is stored: a number in its plain form, "5" for "05". Other texts stay as typed, and so do numbers that would get an exponent
    /// or whose comma can mean two things.
    /// </summary>
    public static string Stored(string typed) =>
        !EitherComma().IsMatch(Clean(typed)) && Number(typed) is { } number && NumberText.Of(number) is var plain && !plain.Contains('E')
            ? plain
            : Clean(typed);
}
