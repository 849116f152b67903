using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Finds the number in a typed answer with words, such as "5 red balls", "84 cm²" or "3 × 4 = 12". Names of things are ignored, but a unit must fit
/// the question. Words can change the number: "3 thousand" is 3000.
/// </summary>
public static partial class TypedNumber
{
    /// <summary>Words that change the number beside them, and how: "3 thousand" is 3000, "4 below zero" is -4, and "7 tenths" is 7/10.</summary>
    static readonly (string Pattern, Func<double, string> Apply)[] numberWords =
    [
        ("and a half|ونصف", number => NumberText.Format(number + .5)),
        ("and a third|وثلث", number => NumberText.Format(number + 1 / 3d)),
        ("and a quarter|وربع", number => NumberText.Format(number + .25)),
        ("minus|negative|below|سالب|ناقص|تحت", number => NumberText.Format(-Math.Abs(number))),
        ("tenths?|اعشار|(?:جزءا?|اجزاء) من عشره", number => $"{NumberText.Format(number)}/10"),
        ("hundredths?|(?:جزءا?|اجزاء) من مئه", number => $"{NumberText.Format(number)}/100"),
        ("thousandths?|(?:جزءا?|اجزاء) من الف", number => $"{NumberText.Format(number)}/1000"),
        ("tens?|عشر(?:ات|ه)", number => NumberText.Format(number * 10)),
        ("hundreds?|مئ(?:ات|ه)", number => NumberText.Format(number * 100)),
        ("thousands?|الفا?|الاف", number => NumberText.Format(number * 1000)),
        ("millions?|مليونا?|ملايين", number => NumberText.Format(number * 1_000_000)),
    ];

    /// <summary>Returns the number in a typed answer, or the whole text if its words can't be ignored, such as a wrong unit.</summary>
    /// <param name="questionText">The question's text. For a box, the text beside the box follows it.</param>
    /// <param name="otherTexts">The other texts on the screen: labels, and the picture's description.</param>
    public static string ReadNumber(string typedText, string questionText, string otherTexts = "") =>
        ExtractNumber(typedText, questionText, words => CanIgnore(words, questionText, otherTexts));

    /// <summary>Removes the unit from a typed number, whether or not the question asks for this unit.</summary>
    public static string WithoutUnit(string typedText) =>
        ExtractNumber(typedText, "", words => UnitFinder.FindUnitsAfter("^", words).Any());

    static string ExtractNumber(string typedText, string questionText, Func<string, bool> canIgnore)
    {
        typedText = MixedNumberAndPattern().Replace(BesideResultPattern().Replace(AnswerText.Clean(typedText), ""), " ");
        if (NumberAmongWordsPattern().Match(typedText) is not { Success: true } match)
            return typedText;
        var (number, words) = (
            match.Groups["number"].Value,
            UnitFinder.NormaliseSpelling($"{match.Groups["behind"]} {match.Groups["before"]}")
        );
        if (match.Groups["minus"].Success)
            number = $"-{number}";
        foreach (var (wordForms, apply) in numberWords)
        {
            var wordPattern = $@"\b(?:{wordForms})\b";
            if (
                !Regex.IsMatch(words, wordPattern)
                || Regex.IsMatch(UnitFinder.NormaliseSpelling(questionText), $@"{HowManyPattern}(?:{wordForms})\b")
            )
                continue;
            if (questionText.Contains(typedText) || AnswerText.ParseNumber(number) is not { } value)
                return typedText; // a pupil who types "9 tens" for "a number made of 9 tens" has only copied the question
            (number, words) = (apply(value), Regex.Replace(words, wordPattern, ""));
        }
        return canIgnore(PunctuationPattern().Replace(words, " ").Trim()) ? number : typedText;
    }

    /// <summary>
    /// Whether the words beside a typed number may be ignored. If the question asks for a unit, only this unit may be. If it asks for no unit, and
    /// doesn't ask "how many", the units that its texts give may be, as in "5 cm" or "(cm)".
    /// </summary>
    static bool CanIgnore(string words, string questionText, string otherTexts)
    {
        if (UnitFinder.FindUnitsAfter("^", words).FirstOrDefault() is not { } typedUnits)
            return !SingleLetterPattern().IsMatch(words);
        if (UnitFinder.FindUnitsAfter(BeforeAskedUnitPattern, questionText).LastOrDefault() is { } askedUnits)
            return askedUnits.Intersect(typedUnits).Any();
        return !CountingQuestionPattern().IsMatch(questionText)
            && UnitFinder
                .FindUnitsAfter(BeforeGivenUnitPattern, $"{questionText}\n{otherTexts}")
                .Any(givenUnits => givenUnits.Intersect(typedUnits).Any());
    }

    // Matches "how many " in English and Arabic, which stands before the unit or the thing that the question asks for.
    const string HowManyPattern = @"(?:\bhow many (?:\p{L}+ )??|\bب?كم |\bعدد )";

    // Patterns for the text before a unit that the question asks for, as in "how many cm", and before the unit of a given number, as in "5 cm".
    const string BeforeAskedUnitPattern =
            $@"{HowManyPattern}|\bwhich |\bاي |\bin |\bبوحده |\b(?=بال)|\bnearest |\bاقرب |◻ ?|(?<!\p{{L}})\(",
        BeforeGivenUnitPattern = @"(?:[\d}@)]\p{L}?? ?|(?<!\p{L})\()(?!%)";

    /// <summary>
    /// Matches "how many" and "number of" in a question. If the question asks for no unit, as in "How many pens", it counts things, and its answer
    /// has no unit.
    /// </summary>
    [GeneratedRegex(@"[Hh]ow many|[Nn]umbers? of|\bكم [\p{L}\p{M}]*[ًة]|\bعدد (?:من )?ال")]
    private static partial Regex CountingQuestionPattern();

    /// <summary>Matches the part of an equation beside its result: "x = " in "x = 5", and "= x" in "5 = x".</summary>
    [GeneratedRegex(@"^.*[=≈~]\s*(?=.*\d)|(?<=\d.*)=\D*$")]
    private static partial Regex BesideResultPattern();

    /// <summary>Matches the "and" in a mixed number such as "2 and 1/2".</summary>
    [GeneratedRegex(@"(?<=\d)\s*(?:and|و)\s*(?=\d+\s*/)")]
    private static partial Regex MixedNumberAndPattern();

    /// <summary>
    /// Matches a single number among words. The 2 in "cm2" belongs to the unit. In Arabic texts the minus can stand behind the number.
    /// </summary>
    [GeneratedRegex(
        $@"^(?<before>(?:{WordCharacterPattern}*\p{{L}}[23] )?{WordCharacterPattern}*?)(?<number>(?:[-+]\s*)?[.,]?\d(?:[\d\s.,/]*\d)?)(?<minus>-)?(?<behind>{WordCharacterPattern}*(?:(?<=\p{{L}}\s?)[23][\s)]*)?)$"
    )]
    private static partial Regex NumberAmongWordsPattern();

    // A character that can stand beside the number: a letter, a blank or punctuation.
    const string WordCharacterPattern = @"[\p{L}\p{M}\s(){}=:.,/'’°º%٪²³ـ]";

    [GeneratedRegex(@"[\s(){}=:.,/]+")]
    private static partial Regex PunctuationPattern();

    /// <summary>Matches a single letter at the beginning, such as the variable in "35x". A number with a variable isn't a plain number.</summary>
    [GeneratedRegex(@"^\p{L}\b")]
    private static partial Regex SingleLetterPattern();
}
