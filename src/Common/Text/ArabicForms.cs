using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>
/// Questions hold Arabic as people write it, and texts on the screen shape it themselves. Two things need it shaped and in display order: formula displays,
/// and answers as they are stored.
/// </summary>
public static partial class ArabicForms
{
    /// <summary>
    /// For a formula display, which breaks the lines by itself. The formulas are places in the text while it is shaped.
    /// </summary>
    public static string ForFormula(string text) => LanguageManager.hasArabicCharacters(text) ? Shaped(DisplayOrder.WithUnits(text)) : text;

    static string Shaped(string text)
    {
        if (!LanguageManager.hasArabicCharacters(text) || ArabicFixerTool.IsShaped(text))
            return text;
        List<string> formulas = [];
        var places = Formula()
            .Replace(text, formula =>
            {
                var colour = formula.Groups["colour"].Value;
                var words = formula.Groups["words"].Value;
                formulas.Add(colour == "" ? formula.Value : $"{colour}{{{Shaped(words)}}}");
                return $"@{(LanguageManager.hasArabicCharacters(words) ? Words : 'z')}{formulas.Count - 1}@";
            })
            .Replace(@"\\", "\n");
        var shaped = string.Join('\n', LineBreaks.Break(ArabicFixerTool.ShapeArabic(places), display: null));
        return Placeholders.Fill(shaped, (kind, i) => kind is 'z' or Words ? formulas[i] : null);
    }

    /// <summary>Marks a place of Arabic words for <see cref="DisplayOrder"/>: the full stop behind them stands on their left.</summary>
    const char Words = 'Z';
    const string Braces = @"\{(?:[^{}]|\{[^{}]*\})*\}";
    const string Command = @"(?:\d+ \\ )?\\[a-z]+(?:\[[^\]]*\])?(?:" + Braces + ")*";

    /// <summary>Between $ signs, coloured words, tables, and commands with all they take; a whole part stands before its fraction.</summary>
    [GeneratedRegex(
        @"\$[^$]*\$|(?<colour>\\color\{\#[^}]*\})\{(?<words>(?:\\.|[^{}\\]|\{[^{}]*\})*)\}|\\begin\{array\}.*?\\end\{array\}|" + Command,
        RegexOptions.IgnoreCase | RegexOptions.Singleline
    )]
    private static partial Regex Formula();

    /// <summary>With its line breaks, and a font that has the letters.</summary>
    public static string WithFont(string formula) =>
        (Language.IsArabic ? @"\droidsansarabic " : @"\sansationbold ") + formula.Replace("\n", @"\\");

    /// <summary>As answers are stored, part by part.</summary>
    public static string ToStored(string answer) => EachPart(answer, part => Shaped(part));

    public static string FromStored(string answer) =>
        EachPart(answer, part => ArabicFixerTool.IsShaped(part) ? AroundFormulas(part, ArabicFixer.UnFix) : part);

    /// <summary>The formulas are places in the text while the rest of it changes.</summary>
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

    static string EachPart(string answer, Func<string, string> change) => string.Join('!', answer.Split('!').Select(change));
}
