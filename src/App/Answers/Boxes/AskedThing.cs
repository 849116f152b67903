using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>What pupils write around a number because the question asks for it: "80 loaves", "9.5 JD" for "How many dinars …?", or "x = 4".</summary>
public static partial class AskedThing
{
    /// <summary>Units by all their names. Whoever names another one than was asked for means another amount, and so does who counts in tens or thousands.</summary>
    static readonly Dictionary<string, int> units = new[]
    {
        "mm millimetre millimetres millimeters ملم مم ملّيمتر ملّيمترًا ملّيمترات ملليمتر",
        "cm centimetre centimetres centimeters سم سنتيمتر سنتيمترًا سنتيمترات سنتمتر",
        "dm decimetre decimetres decimeters دسم ديسيمتر ديسيمترًا ديسيمترات",
        "m metre metres meters م متر مترًا أمتار",
        "km kilometre kilometres kilometers كم كيلومتر كيلومترًا كيلومترات",
        "g gram grams غ غم جم غرام غرامًا غرامات جرام",
        "mg milligram milligrams ملغ ملّيغرام ملّيغرامًا ملّيغرامات",
        "kg kilogram kilograms kilo kilos كغ كغم كجم كيلو كيلوغرام كيلوغرامًا كيلوغرامات كيلوجرام",
        "t tonne tonnes ton tons طن طنًّا أطنان",
        "ml millilitre millilitres milliliters مل ملّيلتر ملّيلترًا ملّيلترات مللتر",
        "l litre litres liters ل لتر لترًا لترات ليتر",
        "jd dinar dinars د دينار دينارًا دنانير",
        "piastre piastres قرش قرشًا قروش",
        "fils فلس فلسًا فلوس",
        "s second seconds ث ثانية ثوانٍ ثواني",
        "min minute minutes دقيقة دقائق",
        "h hour hours ساعة ساعات",
        "day days يوم يومًا أيام",
        "week weeks أسبوع أسبوعًا أسابيع",
        "month months شهر شهرًا أشهر شهور",
        "year years سنة سنوات سنين عام عامًا أعوام",
        "degree degrees درجة درجات angle زاوية زوايا",
        "unit units وحدة وحدات",
        "half نصف", "third ثلث", "quarter ربع",
        "ones آحاد", "ten tens عشرة عشرات", "hundred hundreds مئة مئات", "thousand thousands ألف ألفًا آلاف", "million millions مليون مليونًا ملايين",
    }.SelectMany((names, unit) => names.Split(' ').Select(name => (Bare(name), unit))).ToDictionary();

    /// <summary>The number alone.</summary>
    public static string Without(string typed, string question)
    {
        typed = AnswerText.Clean(typed);
        if (WithLetter().Match(typed) is { Success: true } named && Regex.IsMatch(question, $@"(?<!\p{{L}}){named.Groups[1].Value}(?!\p{{L}})")) return named.Groups[2].Value;
        return WithThing().Match(typed) is { Success: true } match && IsAsked(UnitOf(match), question) ? match.Groups["number"].Value : typed;
    }
    static bool IsAsked((int, int)? unit, string question)
    {
        var asked = Asked().Matches(question).Where(one => one.Groups["counted"].Success || UnitOf(one) != null).ToList();
        return asked.Count > 0 ? asked.Exists(one => UnitOf(one) == unit) : unit != null && Measured().Matches(question).Any(one => UnitOf(one) == unit);
    }

    /// <summary>With its power: square metres are no metres. Nothing for loaves, which Arabic calls otherwise after a 5 than after "How many".</summary>
    static (int Unit, int Power)? UnitOf(Match named)
    {
        var thing = named.Groups["thing"].Value;
        var power = Square().IsMatch(thing) ? 2 : Cubic().IsMatch(thing) ? 3 : 1;
        return units.TryGetValue(Bare(Power().Replace(thing, "")), out var unit) ? (unit, power) : null;
    }
    /// <summary>As it is typed in a hurry.</summary>
    static string Bare(string word) => string.Concat(word.Where(char.IsLetter)).ToLowerInvariant().Replace('أ', 'ا').Replace('آ', 'ا').Replace('ة', 'ه');

    const string Thing = @"(?<thing>(?:(?:square|cubic) )?\p{L}[\p{L}\p{M}]*[²³23]?(?: (?:ال)?م(?:رب|كع)[\p{L}\p{M}]*)?)";
    [GeneratedRegex($@"^(?<number>.*?\d)\s*{Thing}$")] private static partial Regex WithThing();
    [GeneratedRegex($@"(?:(?<counted>\bب?كم|\b[Hh]ow many)\s+|\bin |\bبوحدة |\bبال){Thing}|(?<thing>angle|زاوية|زوايا)")] private static partial Regex Asked();
    /// <summary>Where no unit is asked for, it is the one that stands in the question: "A rope is 10.17 m long. Round this."</summary>
    [GeneratedRegex($@"\d ?{Thing}")] private static partial Regex Measured();
    [GeneratedRegex(@"^([a-zA-Z])\s*=\s*(.+)$")] private static partial Regex WithLetter();
    [GeneratedRegex(@"square|مرب|[²2]")] private static partial Regex Square();
    [GeneratedRegex(@"cubic|مكع|[³3]")] private static partial Regex Cubic();
    [GeneratedRegex(@"(?:square|cubic) | (?:ال)?م(?:رب|كع).*")] private static partial Regex Power();
}
