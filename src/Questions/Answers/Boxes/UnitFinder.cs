using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>A unit of measurement and its power: 1 for metres, 2 for square metres, 3 for cubic metres.</summary>
public readonly record struct UnitWithPower(int UnitIndex, int Power);

/// <summary>Finds units of measurement in English and Arabic texts, such as "cm", "square metres" or «كغم».</summary>
public static partial class UnitFinder
{
    /// <summary>Each line has all names of a unit, as people type them. An abbreviation can stand for several units.</summary>
    static readonly string[] unitNames =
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
    static readonly ILookup<string, int> unitIndicesByName = unitNames
        .SelectMany((aliases, unitIndex) => aliases.Split(' ').Select(name => (name, unitIndex)))
        .ToLookup(entry => entry.name, entry => entry.unitIndex);

    /// <summary>
    /// Enlarges .NET's cache of regular expressions. By default it holds 15, but marking one answer uses some twenty that are built at run time.
    /// </summary>
    static UnitFinder() => Regex.CacheSize = 100;

    /// <summary>Finds the units in a text. Returns the first name of each unit, and this name with "²" and "³": "cm", "cm²", "cm³".</summary>
    public static IEnumerable<string> FindUnitNames(string text) =>
        FindUnitsAfter(@"(?<!\p{L})\p{L}??", text)
            .SelectMany(units => units)
            .Select(unit => unitNames[unit.UnitIndex].Split(' ')[0])
            .Distinct()
            .SelectMany(name => new[] { name, name + "²", name + "³" });

    // Matches a unit such as "cm", "square metres" or "m³". The group "two" stands for "squared", "three" for "cubed".
    static readonly string UnitPattern =
        $@"(?<two>sq(?:uare)? )?(?<three>cubic )?(?:ب?ال|لل)?(?<name>{string.Join('|', unitIndicesByName.Select(unit => unit.Key).OrderByDescending(name => name.Length))})(?![\p{{L}}(^]|\d*@)"
        + @"(?<two> ?[2²]| sq(?:uared)?\b| (?:ال)?مربع\w*)?(?<three> ?[3³]| cubed| (?:ال)?مكعب\w*)?";

    /// <summary>Finds each unit that directly follows a match of the pattern. An abbreviation gives all the units that it can stand for.</summary>
    public static IEnumerable<UnitWithPower[]> FindUnitsAfter(string precedingPattern, string text) =>
        Regex.Matches(NormaliseSpelling(text), $"(?:{precedingPattern}){UnitPattern}").Select(PossibleUnits);

    static UnitWithPower[] PossibleUnits(Match match)
    {
        var power =
            match.Groups["two"].Success ? 2
            : match.Groups["three"].Success ? 3
            : 1;
        return [.. unitIndicesByName[match.Groups["name"].Value].Select(unitIndex => new UnitWithPower(unitIndex, power))];
    }

    /// <summary>
    /// Makes different spellings equal: removes Arabic vowel marks, uses one letter for «أ», «إ» and «ا», and joins «كيلو متر» to one word.
    /// </summary>
    public static string NormaliseSpelling(string text) =>
        IgnoredCharactersPattern()
            .Replace(text, "")
            .ToLowerInvariant()
            .Replace('أ', 'ا')
            .Replace('إ', 'ا')
            .Replace('آ', 'ا')
            .Replace('ة', 'ه')
            .Replace(@"^\circ", "°")
            .Replace('º', '°')
            .Replace('٪', '%');

    /// <summary>Matches vowel marks, lengthening strokes, the points of abbreviations, and the blank in «كيلو متر».</summary>
    [GeneratedRegex(@"\p{M}|ـ|(?<=\p{L})\.(?=\p{L}|$)|(?<=كيلو|سنتي|ملي) (?=متر|لتر|غرام|جرام)")]
    private static partial Regex IgnoredCharactersPattern();
}
