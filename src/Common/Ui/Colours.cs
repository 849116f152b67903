namespace Vantoq.Common;

/// <summary>The colours of all screens. VerdictColours has the colours for right and wrong answers.</summary>
public static class Colours
{
    public const string Text = "#3D4D65",
        Black = "#1E242E",
        Blue = "#0779AC",
        Purple = "#A6529A",
        Pink = "#F4AAC7",
        Red = "#E73A33",
        Yellow = "#F8D039",
        Orange = "#EE7231",
        Lime = "#A5C93C",
        Green = "#3FA66B";

    public const string Background = "#FFF8EE",
        CardBackground = "#FFFFFF",
        FieldBackground = "#F1F4F8",
        FieldBorder = "#8593A5",
        Outline = "#D5DCE5",
        CardBorder = "#E6D3B6",
        PaleBlue = "#E3F1F8",
        Muted = "#526077";

    /// <summary>
    /// Half-transparent colours (#AARRGGBB) over a screen: the first behind a popup, the second while the screen waits for the server.
    /// </summary>
    public const string PopupOverlay = "#993D4D65",
        LoadingOverlay = "#B3FFF8EE";

    /// <summary>
    /// The colour for a text. Green, orange, red and yellow get a darker shade, because letters need more contrast than areas. Other colours stay the
    /// same.
    /// </summary>
    public static string ForText(string colour) =>
        colour switch
        {
            Green => "#2C7D4E",
            Orange => "#B4480F",
            Red => "#B8322C",
            Yellow => "#8F6400",
            _ => colour,
        };

    /// <summary>The colour for a mark out of 100. Half of the answers have to be right to pass a lesson, so a mark from 50 on isn't red.</summary>
    public static string ForMark(int mark) =>
        mark switch
        {
            >= 80 => Green,
            >= 50 => Orange,
            _ => Red,
        };
}
