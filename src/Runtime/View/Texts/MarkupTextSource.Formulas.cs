using System.Text;
using System.Text.RegularExpressions;
using Avalonia;
using Avalonia.Media;
using Avalonia.Media.TextFormatting;

namespace Vantoq.Runtime;

// This part of the class handles formulas, which are laid out in a line like single letters.
partial class MarkupTextSource
{
    /// <summary>A character that takes the place of a formula while the rest of the text is split into runs.</summary>
    const char FormulaPlaceholder = '\uFFFC';

    /// <summary>The formulas, each with its index in the original text.</summary>
    readonly List<(int Index, string Tex)> formulas = [];

    /// <summary>Replaces each formula by a placeholder. A calculation is one formula if it fits a line, or else one formula for each word.</summary>
    string ReplaceFormulas(string markup)
    {
        if (markup.AsSpan().IndexOfAny(@"\^+−") < 0)
            return markup;
        var (result, position) = (new StringBuilder(), 0);
        foreach (var words in new FormulaWords(markup).FindCalculations())
        {
            var calculationRange = words[0].Start..words[^1].End;
            var isOneFormula =
                IsFormula(markup[calculationRange])
                && Formula.GetOrCreate(markup[calculationRange], fontSize, boldDepth > 0).Width <= availableWidth;
            foreach (var formula in isOneFormula ? [calculationRange] : words.Where(word => IsFormula(markup[word])))
            {
                formulas.Add((formula.Start.Value, markup[formula]));
                result.Append(markup[position..formula.Start]).Append(FormulaPlaceholder);
                position = formula.End.Value;
            }
        }
        return result.Append(markup[position..]).ToString();
    }

    /// <summary>Converts an index in the text with placeholders to the index in the original text.</summary>
    int IndexWithoutPlaceholders(int index)
    {
        foreach (var (start, tex) in formulas)
            if (index > start)
                index += tex.Length - 1;
        return Math.Min(index, text.Value.Length);
    }

    void AddFormula(int originalIndex)
    {
        const double invisibleWidth = .1;
        var formula = Formula.GetOrCreate(
            formulas.Find(entry => entry.Index == originalIndex).Tex ?? "",
            fontSize,
            boldDepth > 0,
            availableWidth - invisibleWidth
        );
        AddInline(
            [
                InvisibleCharacter("\u200E"),
                new InlineFormula(formula, CreateStyle(boldDepth > 0, colourStack.Peek())),
                InvisibleCharacter("0"),
            ],
            originalIndex
        );
    }

    void AddInline(TextRun[] newRuns, int originalIndex)
    {
        foreach (var run in newRuns)
        {
            runs.Add((originalIndexes.Count, run));
            originalIndexes.Add(originalIndex);
        }
    }

    /// <summary>
    /// Creates an invisible character. There is one before each formula, which sets the formula's direction, and one behind it, without which a line
    /// that ends with a formula would lose the space before the formula.
    /// </summary>
    static TextCharacters InvisibleCharacter(string character) => new(character, invisibleStyle);

    static readonly GenericTextRunProperties invisibleStyle = new(Fonts.TypefaceOf("", false), .01);

    /// <summary>Whether a word has to be drawn as a formula. A backslash alone isn't enough, as in "5\2" or "Mr\ Smith".</summary>
    static bool IsFormula(string word)
    {
        List<string> commands = [.. CommandPattern().Matches(word).Select(command => command.Groups[1].Value)];
        return FormulaTermPattern().IsMatch(word)
            || commands.Exists(name => name[0] is '{' or '%' || char.IsLetter(name[0]))
                && commands.TrueForAll(FormulaReader.IsKnownCommand);
    }

    /// <summary>Matches powers such as "x^2", and calculations with a letter but without spaces, such as "2x+3".</summary>
    [GeneratedRegex(@"[\p{L}\d)}\]]\^[\p{L}\d{\\(+−-]|^(?=.*[a-z])(?!.*[A-Za-z]{3}).*[A-Za-z\d)²³][+−][A-Za-z\d(]")]
    private static partial Regex FormulaTermPattern();

    /// <summary>Matches a TeX command such as "\frac" or "\{".</summary>
    [GeneratedRegex(@"\\([a-zA-Z]+|.)")]
    private static partial Regex CommandPattern();

    public sealed class InlineFormula(Formula formula, TextRunProperties style) : DrawableTextRun
    {
        public override Size Size => new(formula.Width, formula.Height);
        public override double Baseline => formula.Baseline;
        public override TextRunProperties Properties => style;

        public override void Draw(DrawingContext context, Point origin) => formula.Draw(context, origin, style.ForegroundBrush);
    }
}
