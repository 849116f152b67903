using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>
/// Converts answers into their stored form and back. Stored answers consist of parts joined by "!", and each Arabic part has joined letter shapes and
/// is in display order.
/// </summary>
public static partial class StoredAnswerFormat
{
    // the arguments of Fix keep vowel signs and Western digits
    public static string ToStored(string answer) =>
        ConvertParts(answer, isShaped: false, part =>
            LanguageManager.hasArabicCharacters(part) ? ArabicFixer.Fix(part, true, false) : part
        );

    public static string FromStored(string answer) => ConvertParts(answer, isShaped: true, ArabicFixer.UnFix);

    static string ConvertParts(string answer, bool isShaped, Func<string, string> convertPart) =>
        string.Join(
            '!',
            answer.Split('!').Select(part => ArabicFixerTool.IsShaped(part) == isShaped ? ConvertOutsideFormulas(part, convertPart) : part)
        );

    /// <summary>Converts a text but not its formulas, which are replaced by placeholders such as "@z0@" during the conversion.</summary>
    static string ConvertOutsideFormulas(string text, Func<string, string> convertText)
    {
        List<string> formulas = [];
        var template = FormulaPattern()
            .Replace(text, formula =>
            {
                formulas.Add(formula.Value);
                return $"@z{formulas.Count - 1}@";
            });
        return Placeholders.Fill(convertText(template), (kind, i) => kind == 'z' ? formulas[i] : null);
    }

    // an argument in braces, which can contain further braces: "{a{b}c}"
    const string BracesPattern = @"\{(?:[^{}]|\{[^{}]*\})*\}";

    /// <summary>A formula's command with its arguments, perhaps with a whole number before it: "\sqrt[3]{8}", "2 \ \frac{1}{2}".</summary>
    [GeneratedRegex(@"(?:\d+ \\ )?\\[a-z]+(?:\[[^\]]*\])?(?:" + BracesPattern + ")*", RegexOptions.IgnoreCase)]
    private static partial Regex FormulaPattern();
}
