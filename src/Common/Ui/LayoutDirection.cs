namespace Vantoq.Common;

/// <summary>
/// Mirrors layouts for Arabic. "Start" is the side where reading begins (right in Arabic, left in English), "end" the opposite side. Figures and
/// digits aren't mirrored, and are placed with <see cref="Placement"/> directly.
/// </summary>
public static class LayoutDirection
{
    public static Placement AtStart(double inset, double width, double height, double y = 0) =>
        Language.IsArabic ? Placement.Right(inset, width, height, y) : Placement.Left(inset, width, height, y);

    public static Placement AtEnd(double inset, double width, double height, double y = 0) =>
        Language.IsArabic ? Placement.Left(inset, width, height, y) : Placement.Right(inset, width, height, y);

    public static Placement Fill(double start = 0, double bottom = 0, double end = 0, double top = 0) =>
        Language.IsArabic ? Placement.Fill(end, bottom, start, top) : Placement.Fill(start, bottom, end, top);

    public static Align AlignStart => Language.IsArabic ? Align.Right : Align.Left;
    public static Align AlignEnd => Language.IsArabic ? Align.Left : Align.Right;

    /// <summary>The corner of a grid in which its first cell stands.</summary>
    public static Corner FirstCellCorner => Language.IsArabic ? Corner.UpperRight : Corner.UpperLeft;

    /// <summary>The layout of a row whose first child is at the start: on the right in Arabic, on the left in English.</summary>
    public static Row Row(double spacing = 0, bool equalWidths = true, bool fitsHeight = false) =>
        new()
        {
            Spacing = (spacing, 0),
            ChildrenShareWidth = equalWidths,
            IsReversed = Language.IsArabic,
            FitsHeightToChildren = fitsHeight,
        };

    /// <summary>An invisible Unicode character that keeps the texts before and after it in reading order, even if both are numbers.</summary>
    public static char DirectionMark => Language.IsArabic ? '\u200F' : '\u200E';

    /// <summary>
    /// Joins short texts with a separator. The texts stay in reading order, even if a text begins with digits or is in the other language.
    /// </summary>
    public static string JoinTexts(params IEnumerable<string> texts)
    {
        var separator = Language.IsArabic ? "، " : " · ";
        var joined = string.Join($"{DirectionMark}{separator}{DirectionMark}", texts.Where(text => text != ""));
        return joined == "" ? "" : DirectionMark + joined;
    }

    /// <summary>The mirrored version of an icon that points in the reading direction or against it. Other icons are returned unchanged.</summary>
    public static string DirectionalIcon(string icon) =>
        icon switch
        {
            "back" => Language.IsArabic ? "back-right" : "back-left",
            "next" => Language.IsArabic ? "next-left" : "next-right",
            "previous" => Language.IsArabic ? "next-right" : "next-left",
            _ => icon,
        };
}
