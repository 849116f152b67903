using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// What a question decides about its picture: how many things are shown, or how many of each kind, how many of them in a row, which of several
/// pictures, the colours and names. Some questions draw their figures themselves.
/// </summary>
public readonly record struct PictureOptions(
    int? ThingCount = null,
    int? RowLength = null,
    int? PictureIndex = null,
    IReadOnlyList<int>? CountPerKind = null,
    IReadOnlyList<string>? Colours = null,
    IReadOnlyList<string>? Names = null,
    IReadOnlyList<Figure>? OwnFigures = null
)
{
    public override string ToString() =>
        $"{ThingCount} {PictureIndex} {string.Join(',', CountPerKind ?? [])} {string.Join(',', Colours ?? [])}";
}

/// <summary>
/// The values of a question's instance that its picture uses: random variables, labels, and the indices of the labels that would give the answer
/// away.
/// </summary>
public sealed record PictureValues(IReadOnlyList<double> Variables, IReadOnlyList<string> Labels, IReadOnlySet<int> HiddenLabelIndices)
{
    public PictureOptions ChosenOptions { get; init; }
    public static readonly PictureValues Empty = new([], [], new HashSet<int>());

    public IEnumerable<string> VisibleLabels => Labels.Where((_, i) => !HiddenLabelIndices.Contains(i)).Select(PictureText.CollapseBlanks);
}

/// <summary>
/// Fills the placeholders in the texts of a picture: "{0}" stands for a label, "{x0}" for a variable, and "&lt;key&gt;" for the text with that key.
/// </summary>
static partial class PictureText
{
    public static string Fill(string text, PictureValues values)
    {
        text = TermPattern().Replace(text, m => Terms.Get(m.Groups[1].Value));
        return PlaceholderPattern()
            .Replace(text, m =>
                m.Groups[1].Value == "x"
                    ? NumberText.Format(ValueFor(values.Variables, m, "variable"))
                    : FormatLabel(ValueFor(values.Labels, m, "label"))
            );
    }

    /// <summary>
    /// Formats a label for a picture. In a label without Arabic words, the gap for a result ("ـــ")
    /// becomes "___", because Arabic characters would put the gap on the wrong side.
    /// </summary>
    static string FormatLabel(string label) =>
        LanguageManager.hasArabicCharacters(label) ? label : CollapseBlanks(label).Trim().Replace('ـ', '_');

    public static string CollapseBlanks(string text) => MultipleBlanksPattern().Replace(text, " ");

    /// <summary>
    /// Calculates an expression with variables (x0) and labels (l0), such as "2*x0+1". sin, cos and tan take degrees: "tan x0", "tan(x0+x1)".
    /// </summary>
    public static double Evaluate(string expression, PictureValues values)
    {
        string OperandText(Match m) =>
            m.Groups[1].Value == "x" ? NumberText.Format(ValueFor(values.Variables, m, "variable")) : ValueFor(values.Labels, m, "label");
        var filled = AngleFunctionPattern()
            .Replace(expression, m => $"({EvaluateAngleFunction(m.Groups[1].Value, Evaluate(m.Groups[2].Value, values))})");
        filled = OperandPattern().Replace(filled, m => $"({OperandText(m)})");
        return Arithmetic.TryEvaluate(filled, out var result, allowPowers: true) && NumberText.TryParse(result, out var number)
            ? number
            : throw new FormatException($"\"{expression}\" is no number here (\"{filled}\")");
    }

    static string EvaluateAngleFunction(string function, double degrees)
    {
        var (sin, cos) = Math.SinCos(degrees * Math.PI / 180);
        return NumberText.Format(
            function switch
            {
                "sin" => sin,
                "cos" => cos,
                _ => sin / cos,
            },
            "0.######"
        );
    }

    static T ValueFor<T>(IReadOnlyList<T> list, Match match, string kind) =>
        int.Parse(match.Groups[2].Value, NumberText.Culture) is var i && i < list.Count
            ? list[i]
            : throw new FormatException($"there is no {kind} {i}");

    [GeneratedRegex(" {2,}")]
    private static partial Regex MultipleBlanksPattern();

    /// <summary>Matches the key of a text: "&lt;figureNumber&gt;".</summary>
    [GeneratedRegex(@"<([^<>\s]+)>")]
    private static partial Regex TermPattern();

    /// <summary>Matches "{0}" and "{x0}", but no arguments of formulas: "\frac{3}{4}" holds numbers, and "\frac{{3}}{{4}}" labels.</summary>
    [GeneratedRegex(@"(?<![A-Za-z]|[A-Za-z]\{[^{}]*\})\{(x?)(\d+)\}")]
    private static partial Regex PlaceholderPattern();

    /// <summary>Matches a variable or a label in an expression: "x0", "l1".</summary>
    [GeneratedRegex(@"\b([xl])(\d+)\b")]
    private static partial Regex OperandPattern();

    /// <summary>Matches a trigonometric function with its angle: "sin x0", "tan(x0+x1)".</summary>
    [GeneratedRegex(@"\b(sin|cos|tan) ?([xl]\d+|\([^()]+\))")]
    private static partial Regex AngleFunctionPattern();
}
