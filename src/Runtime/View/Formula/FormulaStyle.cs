using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>How the next characters look. Parts of fractions and exponents are a share of the nominal size, which commands can change.</summary>
readonly record struct FormulaStyle(
    double Nominal,
    bool Bold,
    IBrush? Colour = null,
    double Share = 1,
    bool Display = false,
    bool IsScript = false
)
{
    /// <summary>Nothing gets smaller than this, however deep it stands.</summary>
    const double Smallest = .5;
    public double Size => Nominal * Share;

    public FormulaStyle FractionPart => this with { Share = Display ? Share : Math.Max(Smallest, Share * .86), Display = false };
    public FormulaStyle Script => this with { Share = Math.Max(Smallest, Share * .68), Display = false, IsScript = true };

    /// <summary>The small number of a cube root.</summary>
    public FormulaStyle Index => Script with { Share = Math.Max(Smallest, Share * .55) };
}
