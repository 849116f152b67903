using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>A measure with its power: square metres are no metres.</summary>
public readonly record struct Measure(int Unit, int Power);

/// <summary>Finds the measures that a text names, in both languages.</summary>
public static partial class Measures
{
    /// <summary>Each measure by all its names, as people type them. An abbreviation can mean several.</summary>
    static readonly string[] names =
    [
        "mm millimetre millimetres millimeter millimeters ملم مم مليمتر مليمترا مليمترات ملليمتر ملليمترات ميليمتر",
        "cm cms centimetre centimetres centimeter centimeters سم سنتيمتر سنتيمترا سنتيمترات سنتمتر سنتمترا سنتمترات سنتي سانتيمتر",
        "dm decimetre decimetres decimeter decimeters دسم ديسيمتر ديسيمترا ديسيمترات",
        "m metre metres meter meters م متر مترا امتار",
        "km kms kilometre kilometres kilometer kilometers كم كيلومتر كيلومترا كيلومترات كيلو",
        "mg milligram milligrams ملغ ملغم ملجم مليغرام مليغراما مليغرامات ملليغرام",
        "g gm gram grams غ غم ج جم غرام غراما غرامات جرام جراما جرامات",
        "kg kgs kilogram kilograms kilo kilos كغ كغم كجم كيلو كيلوغرام كيلوغراما كيلوغرامات كيلوجرام كيلوجراما كيلوجرامات",
        "t ton tons tonne tonnes ط طن طنا اطنان",
        "ml millilitre millilitres milliliter milliliters مل ملل مليلتر مليلترا مليلترات ملليلتر ملليلترات مللتر ميليلتر",
        "l litre litres liter liters ل لتر لترا لترات ليتر ليترا ليترات",
        "jd jod dinar dinars د دا دينار دينارا دنانير",
        "piastre piastres ق قرش قرشا قروش",
        "fils فلس فلسا فلوس",
        "dollar dollars دولار دولارا دولارات",
        "riyal riyals ريال ريالا ريالات",
        "s sec secs second seconds ث ثانيه ثوان ثواني",
        "min mins minute minutes د دقيقه دقائق",
        "h hr hrs hour hours س ساعه ساعات",
        "n newton newtons نيوتن نيوتنا",
        "day days يوم يوما ايام",
        "week weeks اسبوع اسبوعا اسابيع",
        "month months شهر شهرا اشهر شهور",
        "year years سنه سنوات سنين عام عاما اعوام",
        "° °c c° c °س س° س °م م° م degree degrees درجه درجات",
        "% percent بالمئه بالمائه",
    ];
    static readonly ILookup<string, int> units = names
        .SelectMany((names, unit) => names.Split(' ').Select(name => (name, unit)))
        .ToLookup(one => one.name, one => one.unit);

    /// <summary>Each answer needs some twenty patterns that are put together here and in <see cref="TypedNumber"/>, more than Regex caches by default.</summary>
    static Measures() => Regex.CacheSize = 100;

    /// <summary>The measures that a text names, each once, also squared and cubed.</summary>
    public static IEnumerable<string> In(string text) =>
        Behind(@"(?<!\p{L})\p{L}??", text)
            .SelectMany(all => all)
            .Select(one => names[one.Unit].Split(' ')[0])
            .Distinct()
            .SelectMany(name => new[] { name, name + "²", name + "³" });

    static readonly string Named =
        $@"(?<two>sq(?:uare)? )?(?<three>cubic )?(?:ب?ال|لل)?(?<name>{string.Join('|', units.Select(unit => unit.Key).OrderByDescending(name => name.Length))})(?![\p{{L}}(^]|\d*@)"
        + @"(?<two> ?[2²]| sq(?:uared)?\b| (?:ال)?مربع\w*)?(?<three> ?[3³]| cubed| (?:ال)?مكعب\w*)?";

    /// <summary>The measures right behind each match of a pattern. An abbreviation gives all that it can mean.</summary>
    public static IEnumerable<Measure[]> Behind(string something, string text) =>
        Regex.Matches(Plain(text), $"(?:{something}){Named}").Select(AllIn);

    static Measure[] AllIn(Match found)
    {
        var power =
            found.Groups["two"].Success ? 2
            : found.Groups["three"].Success ? 3
            : 1;
        return [.. units[found.Groups["name"].Value].Select(unit => new Measure(unit, power))];
    }

    /// <summary>Makes spellings equal: without vowel marks, with one letter for those that sound alike, and «كيلو متر» as one word.</summary>
    public static string Plain(string text) =>
        Unheard()
            .Replace(text, "")
            .ToLowerInvariant()
            .Replace('أ', 'ا')
            .Replace('إ', 'ا')
            .Replace('آ', 'ا')
            .Replace('ة', 'ه')
            .Replace(@"^\circ", "°")
            .Replace('º', '°')
            .Replace('٪', '%');

    [GeneratedRegex(@"\p{M}|ـ|(?<=\p{L})\.(?=\p{L}|$)|(?<=كيلو|سنتي|ملي) (?=متر|لتر|غرام|جرام)")]
    private static partial Regex Unheard();
}
