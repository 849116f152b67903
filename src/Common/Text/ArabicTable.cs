namespace Vantoq.Common;

/// <summary>
/// The Arabic letters and the Unicode characters of their shapes. The shapes of a letter follow each other in this order: isolated, final, initial,
/// medial.
/// </summary>
public static class ArabicTable
{
    /// <summary>
    /// Each letter with its isolated shape and its number of shapes. A letter with 4 shapes joins both neighbours, a letter with 2 only the letter
    /// before it, and a letter with 1 none.
    /// </summary>
    static readonly (char Letter, char IsolatedShape, int ShapeCount)[] letters =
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
        ('ى', '\uFBFC', 4), // uses the shapes of the Farsi yeh, because the Arabic letter lacks two of them
        ('پ', '\uFB56', 4),
        ('چ', '\uFB7A', 4),
        ('ژ', '\uFB8A', 2),
        ('ک', '\uFB8E', 4),
        ('گ', '\uFB92', 4),
    ];
    static readonly Dictionary<char, (char IsolatedShape, int ShapeCount)> shapesByLetter = letters.ToDictionary(
        row => row.Letter,
        row => (row.IsolatedShape, row.ShapeCount)
    );
    static readonly Dictionary<char, char> lettersByShape = letters
        .SelectMany(row => Enumerable.Range(0, row.ShapeCount).Select(i => (Shape: (char)(row.IsolatedShape + i), row.Letter)))
        .ToDictionary(entry => entry.Shape, entry => entry.Letter);

    /// <summary>Returns the isolated shape of a letter, and any other character unchanged.</summary>
    public static char Convert(char letter) => shapesByLetter.TryGetValue(letter, out var row) ? row.IsolatedShape : letter;

    /// <summary>Returns the letter to which a shape belongs, and any other character unchanged.</summary>
    public static char UnConvert(char shape) => lettersByShape.GetValueOrDefault(shape, shape);

    /// <summary>The character "ـ", which lengthens the line between two joined letters.</summary>
    public const char Tatweel = 'ـ';

    public static bool JoinsNext(char letter) =>
        letter == Tatweel || shapesByLetter.TryGetValue(letter, out var row) && row.ShapeCount == 4;

    public static bool JoinsPrevious(char letter) =>
        letter == Tatweel || shapesByLetter.TryGetValue(letter, out var row) && row.ShapeCount > 1;

    public static bool IsLetter(char c) => shapesByLetter.ContainsKey(c);
}
