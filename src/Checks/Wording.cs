using System.Text.RegularExpressions;

namespace Vantoq.Checks;

/// <summary>Finds where a question's text breaks the rules for writers in content/README.md, as far as a program can tell.</summary>
public static partial class Wording
{
    /// <summary>The patterns are compiled, which pays because whole banks are read at once.</summary>
    readonly record struct Rule(string Broken, string Advice)
    {
        readonly Regex broken = new(Broken, RegexOptions.Compiled);

        public bool IsBrokenIn(string text) => broken.IsMatch(text);
    }

    const string Sum = @"[\d})] (?:[-−÷<>=]|\u25FB) [\d(\\−-]",
        Number = @"(?<![\d.,/×+−÷{}] ?)(?<!\d:?)";

    /// <summary>A noun behind a number: no words that numbers don't count, nor plurals such as أسئلة.</summary>
    const string Noun = @"(?![بو]?ال|(تقريبًا|أيضًا|صباحًا|مساءً|قسمةً|مباشرة|صحيحة|أ\p{IsArabic}{2,3}ة)\b)\p{IsArabic}+";

    static readonly Rule[] inArabic =
    [
        new(
            $@"\p{{IsArabic}}.*{Sum}|{Sum}.*\p{{IsArabic}}",
            "a sum with −, ÷ or a comparison can be read from either side: give it a line of its own"
        ),
        new(@"\bهل\b[^.؟\n]*\bأم\b", "\"هل\" asks for yes or no; for two choices write \"ما نوع …: … أم …؟\""),
        new(@"\bكم عدد\b", "write \"ما عدد\", or \"كم\" with a singular noun"),
        new(@"\b(اختر|اكتب|المس|ارسم|احسب|اجمع|اطرح|اضرب|اقسم|اقرأ|انظر)\b", "tasks stand in the first person: أختار، أكتب، أرتّب"),
        new(@"\p{IsArabic}[^\n]*[?;]", "Arabic has marks of its own: ؟ ؛"),
        new($@"{Number}([3-9]|\d*(0[3-9]|10)) {Noun}(ًا|ة)\b", "3 to 10 count a plural, also behind a hundred"),
        new($@"{Number}\d*(1[1-9]|[2-9]\d) {Noun}ات\b", "11 and more count a singular"),
        new($@"{Number}\d+00 {Noun}ًا\b", "hundreds count a noun without tanween"),
    ];
    static readonly Rule[] inEnglish =
    [
        new(@"\bOF\b", "\"OF\" in capitals is a mark of formulas"),
        new(@"\b[Rr]esult\b", "say \"answer\" for every result"),
        new(
            $@"{Number}1 (of an? |times as |children|people|men|women|feet|mice|fish are)|\b1 (of the|among) 1\b",
            "there is no 1 of a thing, nor 1 children: draw 2 or more, or a fraction"
        ),
        new($@"{Number}1 (?!times|is|has|less|plus|minus|goes|gives)[a-z]+s\b", "1 counts a singular"),
    ];
    static readonly Rule[] inBoth =
    [
        new(@"(?<![=+−×÷]) [,،.؟?:]", "no blank stands before a mark"),
        new("’|(?<!=)\"(?!>)", "quotations stand in «…» or “…”, and the apostrophe is '"),
        new(@"(?<!\\)\b\p{L}{2}[^\n]*[\p{L}\d)]( *\n[^\n]*[+×÷=\u25FB−-][^\n]*)?$", "a sentence ends with a mark"),
    ];

    public static IEnumerable<string> Faults(string text) =>
        inBoth.Concat(Language.IsArabic ? inArabic : inEnglish).Where(rule => rule.IsBrokenIn(text)).Select(rule => rule.Advice);

    /// <summary>Where a capital A becomes the letter of a point, the article would become one too.</summary>
    public static bool HasArticleForLetter(string written) => Article().IsMatch(written);

    [GeneratedRegex(@"\bA [a-z]")]
    private static partial Regex Article();
}
