namespace Vantoq.Common;

/// <summary>
/// The Arabic letters and the shapes they take. A letter's shapes stand one behind the other:
/// isolated, final, initial, medial.
/// </summary>
public static class ArabicTable
{
    /// <summary>Letter, its isolated shape, and how many shapes it has: 4 joins both ways, 2 only the letter before, 1 none.</summary>
    static readonly (char Letter, char Isolated, int Shapes)[] rows =
    [
        ('ء', '\uFE80', 1),
        ('آ', '\uFE81', 2),
        ('أ', '\uFE83', 2),
        ('ؤ', '\uFE85', 2),
        ('إ', '\uFE87', 2),
        ('ئ', '\uFE89', 4),
        ('ا', '\uFE8D', 2),
        ('ب', '\uFE8F', 4),
        ('ة', '\uFE93', 2),
        ('ت', '\uFE95', 4),
        ('ث', '\uFE99', 4),
        ('ج', '\uFE9D', 4),
        ('ح', '\uFEA1', 4),
        ('خ', '\uFEA5', 4),
        ('د', '\uFEA9', 2),
        ('ذ', '\uFEAB', 2),
        ('ر', '\uFEAD', 2),
        ('ز', '\uFEAF', 2),
        ('س', '\uFEB1', 4),
        ('ش', '\uFEB5', 4),
        ('ص', '\uFEB9', 4),
        ('ض', '\uFEBD', 4),
        ('ط', '\uFEC1', 4),
        ('ظ', '\uFEC5', 4),
        ('ع', '\uFEC9', 4),
        ('غ', '\uFECD', 4),
        ('ف', '\uFED1', 4),
        ('ق', '\uFED5', 4),
        ('ك', '\uFED9', 4),
        ('ل', '\uFEDD', 4),
        ('م', '\uFEE1', 4),
        ('ن', '\uFEE5', 4),
        ('ه', '\uFEE9', 4),
        ('و', '\uFEED', 2),
        ('ي', '\uFEF1', 4),
        ('ى', '\uFBFC', 4), // the shapes of the Farsi yeh, which has all four
        ('پ', '\uFB56', 4),
        ('چ', '\uFB7A', 4),
        ('ژ', '\uFB8A', 2),
        ('ک', '\uFB8E', 4),
        ('گ', '\uFB92', 4),
    ];
    static readonly Dictionary<char, (char Isolated, int Shapes)> byLetter = rows.ToDictionary(r => r.Letter, r => (r.Isolated, r.Shapes));
    static readonly Dictionary<char, char> byShape = rows.SelectMany(r =>
            Enumerable.Range(0, r.Shapes).Select(i => (Shape: (char)(r.Isolated + i), r.Letter))
        )
        .ToDictionary(s => s.Shape, s => s.Letter);

    /// <summary>The isolated shape of a letter; any other character stays as it is.</summary>
    public static char Convert(char letter) => byLetter.TryGetValue(letter, out var row) ? row.Isolated : letter;

    /// <summary>The letter of a shape; any other character stays as it is.</summary>
    public static char UnConvert(char shape) => byShape.GetValueOrDefault(shape, shape);

    public const char Tatweel = 'ـ';

    public static bool JoinsNext(char letter) => letter == Tatweel || byLetter.TryGetValue(letter, out var row) && row.Shapes == 4;

    public static bool JoinsPrevious(char letter) => letter == Tatweel || byLetter.TryGetValue(letter, out var row) && row.Shapes > 1;

    public static bool IsLetter(char c) => byLetter.ContainsKey(c);
}
