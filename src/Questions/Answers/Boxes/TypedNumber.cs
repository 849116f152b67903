using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// What pupils write around a number: "5 red balls", "84 cm²", "3 × 4 = 12". Names of things are ignored, and so is all before an equals sign. A
/// measure has to be the one that was asked for. Words that change the number count: "3 thousand", "4 below zero", "35x".
/// </summary>
public static partial class TypedNumber
{
    static readonly (string Words, Func<double, double> Change)[] changes =
    [
        ("and a half|ونصف", number => number + .5),
        ("and a third|وثلث", number => number + 1 / 3d),
        ("and a quarter|وربع", number => number + .25),
        ("tens?|عشر(?:ات|ه)", number => number * 10),
        ("hundreds?|مئ(?:ات|ه)", number => number * 100),
        ("thousands?|الفا?|الاف", number => number * 1000),
        ("millions?|مليونا?|ملايين", number => number * 1_000_000),
        ("minus|negative|below|سالب|ناقص|تحت", number => -Math.Abs(number)),
    ];

    /// <summary>The number that is meant, or the text as it was typed where that isn't what was asked for.</summary>
    /// <param name="asking">The question's text, and for a box also what stands beside it.</param>
    /// <param name="shown">What else the screen shows.</param>
    public static string Read(string typed, string asking, string shown = "") =>
        NumberIn(typed, asking, words => Fits(words, asking, shown));

    /// <summary>Takes the measure away from a typed number, whether or not it was the one asked for.</summary>
    public static string WithoutMeasure(string typed) => NumberIn(typed, "", words => Measures.Behind("^", words).Any());

    static string NumberIn(string typed, string asking, Func<string, bool> canLeaveOut)
    {
        typed = And().Replace(BesideResult().Replace(AnswerText.Clean(typed), ""), " ");
        if (Amid().Match(typed) is not { Success: true } found)
            return typed;
        var (number, words) = (found.Groups["number"].Value, Measures.Plain($"{found.Groups["behind"]} {found.Groups["before"]}"));
        if (found.Groups["minus"].Success)
            number = $"-{number}";
        foreach (var (names, change) in changes)
        {
            var named = $@"\b(?:{names})\b";
            if (!Regex.IsMatch(words, named) || Regex.IsMatch(Measures.Plain(asking), $@"{HowMany}(?:{names})\b"))
                continue;
            if (asking.Contains(typed) || AnswerText.Number(number) is not { } value)
                return typed; // the pupil has only copied "9 tens" from "a number made of 9 tens"
            (number, words) = (NumberText.Of(change(value)), Regex.Replace(words, named, ""));
        }
        return canLeaveOut(Signs().Replace(words, " ").Trim()) ? number : typed;
    }

    /// <summary>
    /// Whether the words beside a number may be ignored. A question that names several measures asks for the last one; if it asks for none, and
    /// doesn't count things, any measure that it shows is right.
    /// </summary>
    static bool Fits(string words, string asking, string shown)
    {
        if (Measures.Behind("^", words).FirstOrDefault() is not { } typed)
            return !SingleLetter().IsMatch(words);
        if (Measures.Behind(Asked, asking).LastOrDefault() is { } asked)
            return asked.Intersect(typed).Any();
        return !Counts().IsMatch(asking) && Measures.Behind(Given, $"{asking}\n{shown}").Any(given => given.Intersect(typed).Any());
    }

    const string HowMany = @"(?:\bhow many (?:\p{L}+ )??|\bب?كم |\bعدد )";
    const string Asked = $@"{HowMany}|\bwhich |\bاي |\bin |\bبوحده |\b(?=بال)|\bnearest |\bاقرب |◻ ?|(?<!\p{{L}})\(",
        Given = @"(?:[\d}@)]\p{L}?? ?|(?<!\p{L})\()(?!%)";

    /// <summary>"How many pens" asks for no measure, but "How much" and «كم ثمن» may.</summary>
    [GeneratedRegex(@"[Hh]ow many|[Nn]umbers? of|\bكم [\p{L}\p{M}]*[ًة]|\bعدد (?:من )?ال")]
    private static partial Regex Counts();

    /// <summary>Finds what to leave out of "x = 5" and "5 = x".</summary>
    [GeneratedRegex(@"^.*[=≈~]\s*(?=.*\d)|(?<=\d.*)=\D*$")]
    private static partial Regex BesideResult();

    /// <summary>"2 and 1/2" is a mixed number.</summary>
    [GeneratedRegex(@"(?<=\d)\s*(?:and|و)\s*(?=\d+\s*/)")]
    private static partial Regex And();

    /// <summary>One number among words. "cm2" and "cm 2" end with a power. Who writes from the right may put the minus behind the number.</summary>
    [GeneratedRegex(
        $@"^(?<before>(?:{Word}*\p{{L}}[23] )?{Word}*?)(?<number>(?:[-+]\s*)?[.,]?\d(?:[\d\s.,/]*\d)?)(?<minus>-)?(?<behind>{Word}*(?:(?<=\p{{L}}\s?)[23][\s)]*)?)$"
    )]
    private static partial Regex Amid();

    const string Word = @"[\p{L}\p{M}\s()=:.,/'’°º%٪²³ـ]";

    [GeneratedRegex(@"[\s()=:.,/]+")]
    private static partial Regex Signs();

    [GeneratedRegex(@"^\p{L}\b")]
    private static partial Regex SingleLetter();
}
