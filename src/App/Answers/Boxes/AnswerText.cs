using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>Typed answers: which characters they may hold, which number they mean, and whether they are right.</summary>
public static partial class AnswerText
{
    /// <summary>What a typed character becomes; '\0' for none. "!", "?" and "^" join the parts of stored answers.</summary>
    public static char Typed(char c) => c switch
    {
        '!' or '?' or '^' => '\0',
        >= '٠' and <= '٩' => (char)(c - '٠' + '0'),
        >= '۰' and <= '۹' => (char)(c - '۰' + '0'),
        '٫' => '.', '٬' or '،' => ',', '−' or '–' => '-',
        _ => char.IsControl(c) ? '\0' : c,
    };

    /// <summary>A typed text as it is marked and stored.</summary>
    public static string Clean(string typed) => string.Concat(typed.Select(Typed).Where(c => c != '\0')).Trim();

    /// <summary>A right answer as a pupil would type it. Arabic words come shaped for plain texts.</summary>
    public static string AsTyped(string correct) => Clean(ArabicFixerTool.IsShaped(correct) ? ArabicFixer.UnFix(correct) : correct);

    /// <summary>The number that a typed text means. A comma that doesn't group thousands is a decimal comma.</summary>
    public static double? Number(string typed)
    {
        var text = Clean(typed);
        if (!text.Contains(',') || Grouped().IsMatch(text)) return NumberText.Read(text);
        return text.Count(c => c is ',' or '.') == 1 ? NumberText.Read(text.Replace(',', '.')) : null;
    }
    [GeneratedRegex(@"^[+-]?[1-9]\d{0,2}(,\d{3})+(\.\d+)?$")]
    private static partial Regex Grouped();

    /// <summary>Numbers are equal whatever their form; other texts must be the same. Nothing is never right.</summary>
    public static bool IsRight(string typed, string correct)
    {
        (typed, correct) = (Clean(typed), AsTyped(correct));
        return typed != "" && (typed == correct || (!IsList(correct) && Number(typed) is { } number && number == NumberText.Read(correct)));
    }

    /// <summary>As the answer is stored: a number in its plain form, "5" for "05", any other text as it was typed.</summary>
    public static string Stored(string typed, string correct) => !IsList(correct) && Number(typed) is { } number ? NumberText.Of(number) : Clean(typed);

    /// <summary>A point such as "2,4", or several numbers.</summary>
    static bool IsList(string correct) => correct.Contains(',');
}
