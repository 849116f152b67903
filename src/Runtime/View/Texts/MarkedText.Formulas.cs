using System.Text.RegularExpressions;
using Avalonia;
using Avalonia.Media;
using Avalonia.Media.TextFormatting;

namespace Vantoq.Runtime;

// Formulas stand in a line like letters.
partial class MarkedText
{
    /// <summary>Stands for a formula while the text is taken apart.</summary>
    const char Place = '\uFFFC';
    readonly List<(int At, string Tex)> formulas = [];

    /// <summary>A whole calculation is one formula where a line has room for it. In a longer one, each word is.</summary>
    string WithPlaces(string written)
    {
        return written.AsSpan().IndexOfAny(@"\^+−") < 0
            ? written
            : MarkOrCalculation()
                .Replace(written, found => found.Value[0] == '<' ? found.Value
                    : IsFormula(found.Value) && Formula.Of(found.Value, size, bold > 0).Width <= width ? Take(found.Index, found.Value)
                    : Word().Replace(found.Value, word => IsFormula(word.Value) ? Take(found.Index + word.Index, word.Value) : word.Value));

        string Take(int at, string tex)
        {
            formulas.Add((at, tex));
            return $"{Place}";
        }
    }

    /// <summary>Where a character of the text with places stands in the text as written.</summary>
    int Source(int at)
    {
        foreach (var (start, tex) in formulas)
            if (at > start)
                at += tex.Length - 1;
        return Math.Min(at, text.Value.Length);
    }

    void AddFormula(int origin)
    {
        var formula = Formula.Of(formulas.Find(one => one.At == origin).Tex ?? "", size, bold > 0, width);
        TextRun[] parts = [Unseen("\u200E"), new Inline(formula, Style(bold > 0, colours.Peek())), Unseen("0")];
        foreach (var part in parts)
        {
            runs.Add((origins.Count, part));
            origins.Add(origin);
        }
    }

    /// <summary>
    /// Stands before and behind a formula, which runs as what is before it in its line. If a line ended with one, the toolkit would take the blank before it
    /// for the line's end.
    /// </summary>
    static TextCharacters Unseen(string sign) => new(sign, unseen);

    static readonly GenericTextRunProperties unseen = new(Fonts.Face("", false), .01);

    static bool IsFormula(string word) =>
        Term().IsMatch(word)
        || Command().Matches(word) is { Count: > 0 } commands
            && commands.All(command => command.Groups[1].Value is { Length: 1 } || FormulaReader.IsKnown(command.Groups[1].Value));

    /// <summary>Without Arabic letters. Brackets and braces hold together what stands in them, and a whole number its fraction.</summary>
    const string Part =
            """
                \\begin\{array\}.{0,999}?\\end\{array\}
                | \\\{[^\n\p{IsArabic}]{0,300}?\\\}
                | \{(?:[^{}]|(?<open>\{)|(?<-open>\})){0,300}(?(open)(?!))\}(?:[\ \u00A0]+(?=\{))?
                | [(\[](?:[^()\[\]\n\p{IsArabic}]|(?<open>[(\[])|(?<-open>[)\]])){0,300}(?(open)(?!))[)\]]
                | [\ \u00A0]*\\[\ ,;][\ \u00A0]*
                | \d[\ \u00A0]+(?=\\frac)
                | \\[a-zA-Z]+(?:[\ \u00A0]+(?=[^\s\p{IsArabic}]))?
                | \\.
                | [^\s\\{}()\[\]\p{IsArabic}<>«»]
                """,
        End = @"(?<![.,:;!?\ \u00A0])",
        Sign = @"(?:[-−+±=×÷≤≥≠≈≅∼]|(?<=[\ \u00A0])[<>](?=[\ \u00A0])|\\[a-zA-Z]+[\ \u00A0])";

    [GeneratedRegex($"(?:{Part})+{End}", RegexOptions.IgnorePatternWhitespace | RegexOptions.Singleline)]
    private static partial Regex Word();

    /// <summary>Words with signs between them, but not the sign before an Arabic word, and the marks of other looks, in which there are none.</summary>
    [GeneratedRegex(
        $@"</?[a-z][^<>]*> | (?!\s)(?:{Part} | [\ \u00A0]+(?={Sign}) | (?<=[\ \u00A0])[<>](?=[\ \u00A0]) | (?<={Sign})[\ \u00A0]+(?=[^\s<\p{{IsArabic}}]))+{End}(?!(?<={Sign})[\ \u00A0]+\p{{IsArabic}})",
        RegexOptions.IgnorePatternWhitespace | RegexOptions.Singleline
    )]
    private static partial Regex MarkOrCalculation();

    /// <summary>With a power, or with signs that stand too close.</summary>
    [GeneratedRegex(@"[\p{L}\d)}\]]\^[\p{L}\d{\\(+−-]|^(?=.*[a-z])(?!.*[A-Za-z]{3}).*[A-Za-z\d)²³][+−][A-Za-z\d(]")]
    private static partial Regex Term();

    [GeneratedRegex(@"\\([a-zA-Z]+|.)")]
    private static partial Regex Command();

    public sealed class Inline(Formula formula, TextRunProperties style) : DrawableTextRun
    {
        public override Size Size => new(formula.Width, formula.Height);
        public override double Baseline => formula.Baseline;
        public override TextRunProperties Properties => style;

        public override void Draw(DrawingContext context, Point origin) => formula.Draw(context, origin, style.ForegroundBrush);
    }
}
