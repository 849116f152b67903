using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>Turns answers into the form in which they are stored, and back. Stored answers have their Arabic shaped and in display order, part by part.</summary>
public static partial class ArabicForms
{
    public static string ToStored(string answer) =>
        EachPart(answer, isShaped: false, part => LanguageManager.hasArabicCharacters(part) ? ArabicFixer.Fix(part, true, false) : part);

    public static string FromStored(string answer) => EachPart(answer, isShaped: true, ArabicFixer.UnFix);

    static string EachPart(string answer, bool isShaped, Func<string, string> change) =>
        string.Join(
            '!',
            answer.Split('!').Select(part => ArabicFixerTool.IsShaped(part) == isShaped ? AroundFormulas(part, change) : part)
        );

    /// <summary>Changes a text but not its formulas, which are placeholders meanwhile.</summary>
    static string AroundFormulas(string text, Func<string, string> change)
    {
        List<string> formulas = [];
        var places = Formula()
            .Replace(text, formula =>
            {
                formulas.Add(formula.Value);
                return $"@z{formulas.Count - 1}@";
            });
        return Placeholders.Fill(change(places), (kind, i) => kind == 'z' ? formulas[i] : null);
    }

    const string Braces = @"\{(?:[^{}]|\{[^{}]*\})*\}";

    /// <summary>A command with its arguments, and with the whole number before a fraction.</summary>
    [GeneratedRegex(@"(?:\d+ \\ )?\\[a-z]+(?:\[[^\]]*\])?(?:" + Braces + ")*", RegexOptions.IgnoreCase)]
    private static partial Regex Formula();
}
