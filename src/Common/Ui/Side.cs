namespace Vantoq.Common;

/// <summary>
/// Where reading begins: on the right in Arabic, on the left in English. Screens name the start and the end, not left and right,
/// and so come out mirrored. What must not turn, such as figures and digits, uses <see cref="Place"/> itself.
/// </summary>
public static class Side
{
    public static Place Start(double inside, double width, double height, double y = 0) =>
        Language.IsArabic ? Place.Right(inside, width, height, y) : Place.Left(inside, width, height, y);

    public static Place End(double inside, double width, double height, double y = 0) =>
        Language.IsArabic ? Place.Left(inside, width, height, y) : Place.Right(inside, width, height, y);

    public static Place Fill(double start = 0, double bottom = 0, double end = 0, double top = 0) =>
        Language.IsArabic ? Place.Fill(end, bottom, start, top) : Place.Fill(start, bottom, end, top);

    public static Align AtStart => Language.IsArabic ? Align.Right : Align.Left;
    public static Align AtEnd => Language.IsArabic ? Align.Left : Align.Right;

    /// <summary>Where the first cell of a grid stands.</summary>
    public static Corner FirstCell => Language.IsArabic ? Corner.UpperRight : Corner.UpperLeft;

    /// <summary>A row whose first child stands where reading begins.</summary>
    public static Row Row(double spacing = 0, bool sameWidths = true, bool fitsHeight = false) =>
        new()
        {
            Spacing = (spacing, 0),
            ChildWidth = sameWidths,
            Reverse = Language.IsArabic,
            FitHeight = fitsHeight,
        };

    /// <summary>An invisible direction mark. Texts on both sides of it stand in reading order, also two numbers.</summary>
    public static char Mark => Language.IsArabic ? '\u200F' : '\u200E';

    /// <summary>Short texts after one another, in reading order whatever their letters: also when digits come first, or Arabic names stand in English.</summary>
    public static string Joined(params IEnumerable<string> texts)
    {
        var between = Language.IsArabic ? "، " : " · ";
        var joined = string.Join($"{Mark}{between}{Mark}", texts.Where(text => text != ""));
        return joined == "" ? "" : Mark + joined;
    }

    /// <summary>The drawing of something that points in the reading direction, or against it.</summary>
    public static string Turned(string icon) =>
        icon switch
        {
            "back" => Language.IsArabic ? "back-right" : "back-left",
            "next" => Language.IsArabic ? "next-left" : "next-right",
            "previous" => Language.IsArabic ? "next-right" : "next-left",
            _ => icon,
        };
}
