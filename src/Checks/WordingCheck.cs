using System.Text.RegularExpressions;

namespace Vantoq.Checks;

/// <summary>Checks a question's text against those rules of content/README.md that a program can check.</summary>
public static partial class WordingCheck
{
    /// <summary>A rule for texts: a pattern that matches texts which break the rule, and the advice to show for them.</summary>
    readonly record struct Rule(string Pattern, string Advice)
    {
        readonly Regex regex = new(Pattern, RegexOptions.Compiled);

        public bool IsBrokenIn(string text) => regex.IsMatch(text);
    }

    // OperationPattern matches an operator between two numbers ("7 − 2"), NumberStartPattern the position before a number outside of calculations.
    const string OperationPattern = @"[\d})] (?:[-−÷<>=]|\u25FB) [\d(\\−-]",
        NumberStartPattern = @"(?<![\d.,/×+−÷{}] ?)(?<!\d:?)";

    /// <summary>Matches an Arabic word that can be a counted noun: no adverb, no word with an article, and no plural such as أسئلة.</summary>
    const string NounPattern = @"(?![بو]?ال|(تقريبًا|أيضًا|صباحًا|مساءً|قسمةً|مباشرة|صحيحة|أ\p{IsArabic}{2,3}ة)\b)\p{IsArabic}+";

    static readonly Rule[] arabicRules =
    [
        new(
            $@"\p{{IsArabic}}.*{OperationPattern}|{OperationPattern}.*\p{{IsArabic}}",
            "a sum with −, ÷ or a comparison can be read from either side: give it a line of its own"
        ),
        new(@"\bهل\b[^.؟\n]*\bأم\b", "\"هل\" asks for yes or no; for two choices write \"ما نوع …: … أم …؟\""),
        new(@"\bكم عدد\b", "write \"ما عدد\", or \"كم\" with a singular noun"),
        new(@"\b(اختر|اكتب|المس|ارسم|احسب|اجمع|اطرح|اضرب|اقسم|اقرأ|انظر)\b", "tasks stand in the first person: أختار، أكتب، أرتّب"),
        new(@"\p{IsArabic}[^\n]*[?;]", "Arabic has marks of its own: ؟ ؛"),
        new($@"{NumberStartPattern}([3-9]|\d*(0[3-9]|10)) {NounPattern}(ًا|ة)\b", "3 to 10 count a plural, also behind a hundred"),
        new($@"{NumberStartPattern}\d*(1[1-9]|[2-9]\d) {NounPattern}ات\b", "11 and more count a singular"),
        new($@"{NumberStartPattern}\d+00 {NounPattern}ًا\b", "hundreds count a noun without tanween"),
    ];
    static readonly Rule[] englishRules =
    [
        new(@"\bOF\b", "\"OF\" in capitals is a mark of formulas"),
        new(@"\b[Rr]esult\b", "say \"answer\" for every result"),
        new(
            $@"{NumberStartPattern}1 (of an? |times as |children|people|men|women|feet|mice|fish are)|\b1 (of the|among) 1\b",
            "there is no 1 of a thing, nor 1 children: draw 2 or more, or a fraction"
        ),
        new($@"{NumberStartPattern}1 (?!times|is|has|less|plus|minus|goes|gives)[a-z]+s\b", "1 counts a singular"),
    ];
    static readonly Rule[] commonRules =
    [
        new(@"(?<![=+−×÷]) [,،.؟?:]", "no blank stands before a mark"),
        new("’|(?<!=)\"(?!>)", "quotations stand in «…» or “…”, and the apostrophe is '"),
        new(@"(?<!\\)\b\p{L}{2}[^\n]*[\p{L}\d)]( *\n[^\n]*[+×÷=\u25FB−-][^\n]*)?$", "a sentence ends with a mark"),
    ];

    /// <summary>Returns the advice of every rule that the text breaks.</summary>
    public static IEnumerable<string> FindAdvice(string text) =>
        commonRules.Concat(Language.IsArabic ? arabicRules : englishRules).Where(rule => rule.IsBrokenIn(text)).Select(rule => rule.Advice);

    /// <summary>
    /// Whether the text has an "A" before a lower-case word, which is most likely the article at a sentence's beginning. In questions about a
    /// lettered point, each lone "A" is replaced by the point's letter, and the article would be replaced, too.
    /// </summary>
    public static bool HasArticleA(string templateText) => ArticlePattern().IsMatch(templateText);

    [GeneratedRegex(@"\bA [a-z]")]
    private static partial Regex ArticlePattern();
}
