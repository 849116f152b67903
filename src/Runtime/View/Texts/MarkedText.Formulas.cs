using System.Text;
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
        if (written.AsSpan().IndexOfAny(@"\^+−") < 0)
            return written;
        var (result, at) = (new StringBuilder(), 0);
        foreach (var words in new FormulaWords(written).Calculations())
        {
            var whole = words[0].Start..words[^1].End;
            var isOne = IsFormula(written[whole]) && Formula.Of(written[whole], size, bold > 0).Width <= width;
            foreach (var formula in isOne ? [whole] : words.Where(word => IsFormula(written[word])))
            {
                formulas.Add((formula.Start.Value, written[formula]));
                result.Append(written[at..formula.Start]).Append(Place);
                at = formula.End.Value;
            }
        }
        return result.Append(written[at..]).ToString();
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
        const double unseenWidth = .1;
        var formula = Formula.Of(formulas.Find(one => one.At == origin).Tex ?? "", size, bold > 0, width - unseenWidth);
        AddInline([Unseen("\u200E"), new Inline(formula, Style(bold > 0, colours.Peek())), Unseen("0")], origin);
    }

    void AddInline(TextRun[] parts, int origin)
    {
        foreach (var part in parts)
        {
            runs.Add((origins.Count, part));
            origins.Add(origin);
        }
    }

    /// <summary>
    /// An invisible character before and behind each formula. The first gives the formula its direction in the line; without the second, a line that ends
    /// with a formula would lose the blank before it.
    /// </summary>
    static TextCharacters Unseen(string sign) => new(sign, unseen);

    static readonly GenericTextRunProperties unseen = new(Fonts.Face("", false), .01);

    /// <summary>Names such as "5\2" and "Mr\ Smith" have backslashes, too.</summary>
    static bool IsFormula(string word)
    {
        List<string> commands = [.. Command().Matches(word).Select(command => command.Groups[1].Value)];
        return Term().IsMatch(word)
            || commands.Exists(name => name[0] is '{' or '%' || char.IsLetter(name[0])) && commands.TrueForAll(FormulaReader.IsKnown);
    }

    /// <summary>A power, or operators without blanks around them.</summary>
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
