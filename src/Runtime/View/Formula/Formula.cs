using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>A laid-out formula. Formulas are cached, because the same ones are measured and drawn many times.</summary>
sealed class Formula
{
    /// <summary>The space above and below formulas that are higher than a line, as a share of the font size.</summary>
    const double VerticalPadding = .16;
    const double MinScale = .5;
    const int MaxCachedFormulas = 1000;

    readonly record struct CacheKey(string Text, double FontSize, bool IsBold, double Width);

    static readonly Dictionary<CacheKey, Formula> cachedFormulas = [];

    public Box Box { get; }
    public double Width => Box.Width;
    public double Height { get; }

    /// <summary>The distance from the formula's top to its baseline.</summary>
    public double Baseline { get; }

    /// <summary>Lays out a formula, or returns a cached one. If the formula is wider than the available width, it becomes smaller.</summary>
    public static Formula GetOrCreate(string text, double fontSize, bool isBold = false, double availableWidth = double.PositiveInfinity)
    {
        var key = new CacheKey(text, fontSize, isBold, availableWidth);
        if (cachedFormulas.TryGetValue(key, out var formula))
            return formula;
        formula = new Formula(text, fontSize, isBold, 1);
        if (formula.Width > availableWidth)
            formula = new Formula(text, fontSize, isBold, Math.Max(MinScale, availableWidth / formula.Width));
        if (cachedFormulas.Count >= MaxCachedFormulas)
            cachedFormulas.Clear();
        return cachedFormulas[key] = formula;
    }

    public static void ClearCache()
    {
        cachedFormulas.Clear();
        FormulaFont.ClearCache();
    }

    Formula(string text, double fontSize, bool isBold, double scale)
    {
        fontSize *= scale;
        Box = new FormulaReader(text, new FormulaStyle(fontSize, isBold), scale).Read();
        Baseline = Math.Max(LaidOutText.MinAscent * fontSize, Box.Ascent + VerticalPadding * fontSize);
        Height = Baseline + Math.Max(LaidOutText.MinDescent * fontSize, Box.Descent + VerticalPadding * fontSize);
    }

    public void Draw(DrawingContext context, Point topLeft, IBrush? colour) => Box.Draw(context, topLeft + new Point(0, Baseline), colour);
}
