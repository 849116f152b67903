using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>
/// Calculates how much higher a row has to be so that a long name fits in it. Cut names could look the same, because similar names often differ only
/// at the end.
/// </summary>
public static class NameWrapping
{
    const double VerticalPadding = 24;

    /// <summary>The most that a row grows for a name: the height of two lines.</summary>
    public const double MaxGrowth = 108;
    public const double FontSize = Text.MinReadableFontSize;

    /// <summary>
    /// Caches how high each name is at a width, because each letter typed into a search field asks for the heights of thousands of rows.
    /// </summary>
    static readonly Dictionary<(string Name, double Width), double> cachedHeights = [];

    /// <summary>How much higher than usual a row has to be for the whole name, but at most <paramref name="maximum"/>.</summary>
    /// <param name="nameArea">The space for the name in a row of the usual height.</param>
    public static double ExtraHeight(string name, Vec nameArea, double maximum = MaxGrowth) =>
        name.Length * FontSize < nameArea.X
            ? 0 // short names surely fit, and measuring is slow
            : Math.Clamp(HeightAtWidth(name, nameArea.X) + VerticalPadding - nameArea.Y, 0, maximum);

    static double HeightAtWidth(string name, double width) =>
        cachedHeights.TryGetValue((name, width), out var height)
            ? height
            : cachedHeights[(name, width)] = Label(name, FontSize, bold: true, align: LayoutDirection.AlignStart).DesiredSize(width).Y;
}
