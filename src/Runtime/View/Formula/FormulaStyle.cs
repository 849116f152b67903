using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>The style of characters in a formula. SizeShare is 1 for normal characters, and less for exponents and parts of fractions.</summary>
readonly record struct FormulaStyle(
    double NominalFontSize,
    bool IsBold,
    IBrush? Colour = null,
    double SizeShare = 1,
    bool IsDisplayStyle = false,
    bool IsScript = false
)
{
    /// <summary>The smallest size share, however deeply exponents and fractions are nested.</summary>
    const double MinSizeShare = .5;
    public double FontSize => NominalFontSize * SizeShare;

    public FormulaStyle ForFractionPart =>
        this with
        {
            SizeShare = IsDisplayStyle ? SizeShare : Math.Max(MinSizeShare, SizeShare * .86),
            IsDisplayStyle = false,
        };
    public FormulaStyle ForScript =>
        this with
        {
            SizeShare = Math.Max(MinSizeShare, SizeShare * .68),
            IsDisplayStyle = false,
            IsScript = true,
        };

    /// <summary>The style of a root's index, such as the 3 of a cube root.</summary>
    public FormulaStyle ForRootIndex => ForScript with { SizeShare = Math.Max(MinSizeShare, SizeShare * .55) };
}
