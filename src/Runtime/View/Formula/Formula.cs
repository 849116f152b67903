using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>A laid-out formula. It is kept, because the same one is measured and drawn again and again.</summary>
sealed class Formula
{
    /// <summary>The room above and below formulas that are taller than a line.</summary>
    const double Between = .16;
    const double SmallestShare = .5;
    const int MostKept = 1000;

    readonly record struct Key(string Text, double Size, bool Bold, double Width);

    static readonly Dictionary<Key, Formula> known = [];

    public Box Box { get; }
    public double Width => Box.Width;
    public double Height { get; }

    /// <summary>The baseline's distance from the top.</summary>
    public double Baseline { get; }

    /// <summary>A formula that is wider than its room is shown smaller.</summary>
    public static Formula Of(string text, double size, bool bold = false, double width = double.PositiveInfinity)
    {
        var key = new Key(text, size, bold, width);
        if (known.TryGetValue(key, out var formula))
            return formula;
        formula = new Formula(text, size, bold, 1);
        if (formula.Width > width)
            formula = new Formula(text, size, bold, Math.Max(SmallestShare, width / formula.Width));
        if (known.Count >= MostKept)
            known.Clear();
        return known[key] = formula;
    }

    public static void ForgetAll()
    {
        known.Clear();
        Letters.ForgetAll();
    }

    Formula(string text, double size, bool bold, double scale)
    {
        size *= scale;
        Box = new FormulaReader(text, new FormulaStyle(size, bold), scale).Read();
        Baseline = Math.Max(LaidText.Above * size, Box.Ascent + Between * size);
        Height = Baseline + Math.Max(LaidText.Below * size, Box.Descent + Between * size);
    }

    public void Draw(DrawingContext context, Point corner, IBrush? colour) => Box.Draw(context, corner + new Point(0, Baseline), colour);
}
