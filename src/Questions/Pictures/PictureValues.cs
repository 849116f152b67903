using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// What some questions tell their picture: how many things it shows, or how many of each sort, in which colours and with which names, how many in a row,
/// and which of several pictures. Some bring figures of their own.
/// </summary>
public readonly record struct PictureChoice(
    int? Count = null,
    int? Row = null,
    int? Variant = null,
    IReadOnlyList<int>? Counts = null,
    IReadOnlyList<string>? Colours = null,
    IReadOnlyList<string>? Names = null,
    IReadOnlyList<Figure>? Figures = null
)
{
    public override string ToString() => $"{Count} {Variant} {string.Join(',', Counts ?? [])} {string.Join(',', Colours ?? [])}";
}

/// <summary>What an instance of a question lends to its picture: drawn values, labels, and which labels would give the answer away.</summary>
public sealed record PictureValues(IReadOnlyList<double> Variables, IReadOnlyList<string> Labels, IReadOnlySet<int> Hidden)
{
    public PictureChoice Choice { get; init; }
    public static readonly PictureValues None = new([], [], new HashSet<int>());

    public IEnumerable<string> ShownLabels => Labels.Where((_, i) => !Hidden.Contains(i)).Select(PictureText.WithSingleBlanks);
}

/// <summary>Places in the texts of a picture: "{0}" a label, "{x0}" a variable, "&lt;key&gt;" a term.</summary>
static partial class PictureText
{
    public static string Fill(string text, PictureValues values)
    {
        text = Term().Replace(text, m => Terms.Get(m.Groups[1].Value));
        return Value()
            .Replace(text, m =>
                m.Groups[1].Value == "x" ? NumberText.Of(At(values.Variables, m, "variable")) : Plain(At(values.Labels, m, "label"))
            );
    }

    /// <summary>
    /// A label as a picture writes it. If it has no Arabic words, the blank for a result becomes "_": it is made of stretched Arabic letters, which
    /// would put it on the wrong side.
    /// </summary>
    static string Plain(string label) =>
        LanguageManager.hasArabicCharacters(label) ? label : WithSingleBlanks(label).Trim().Replace('ـ', '_');

    public static string WithSingleBlanks(string text) => Blanks().Replace(text, " ");

    /// <summary>A number, or a calculation with x0 (a variable) and l0 (a label). "tan x0" and "tan(x0+x1)" take it for an angle in degrees.</summary>
    public static double Number(string expression, PictureValues values)
    {
        string ValueOf(Match m) =>
            m.Groups[1].Value == "x" ? NumberText.Of(At(values.Variables, m, "variable")) : At(values.Labels, m, "label");
        var filled = Angle().Replace(expression, m => $"({OfAngle(m.Groups[1].Value, Number(m.Groups[2].Value, values))})");
        filled = Operand().Replace(filled, m => $"({ValueOf(m)})");
        return Arithmetic.TryEvaluate(filled, out var result, withPowers: true) && NumberText.TryRead(result, out var number)
            ? number
            : throw new FormatException($"\"{expression}\" is no number here (\"{filled}\")");
    }

    static string OfAngle(string function, double degrees)
    {
        var (sin, cos) = Math.SinCos(degrees * Math.PI / 180);
        return NumberText.Of(
            function switch
            {
                "sin" => sin,
                "cos" => cos,
                _ => sin / cos,
            },
            "0.######"
        );
    }

    static T At<T>(IReadOnlyList<T> list, Match match, string what) =>
        int.Parse(match.Groups[2].Value, NumberText.Culture) is var i && i < list.Count
            ? list[i]
            : throw new FormatException($"there is no {what} {i}");

    [GeneratedRegex(" {2,}")]
    private static partial Regex Blanks();

    [GeneratedRegex(@"<([^<>\s]+)>")]
    private static partial Regex Term();

    /// <summary>Not the arguments of a formula: "\frac{3}{4}" holds numbers, "\frac{{3}}{{4}}" labels.</summary>
    [GeneratedRegex(@"(?<![A-Za-z]|[A-Za-z]\{[^{}]*\})\{(x?)(\d+)\}")]
    private static partial Regex Value();

    [GeneratedRegex(@"\b([xl])(\d+)\b")]
    private static partial Regex Operand();

    [GeneratedRegex(@"\b(sin|cos|tan) ?([xl]\d+|\([^()]+\))")]
    private static partial Regex Angle();
}
