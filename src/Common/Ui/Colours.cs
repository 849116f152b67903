namespace Vantoq.Common;

/// <summary>The colours of every screen. What is marked right or wrong takes them from VerdictLook.</summary>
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

    /// <summary>The background of every screen, and of the cards on it.</summary>
    public const string Background = "#FFF8EE",
        Card = "#FFFFFF",
        Field = "#F1F4F8",
        FieldEdge = "#8593A5",
        Line = "#D5DCE5",
        CardEdge = "#E6D3B6",
        PaleBlue = "#E3F1F8",
        Faint = "#526077";

    /// <summary>Dimmed covers a screen below a popup, and Paled one that waits for the server.</summary>
    public const string Dimmed = "#993D4D65",
        Paled = "#B3FFF8EE";

    /// <summary>The shade of a colour for words and numbers, because letters need more contrast than areas.</summary>
    public static string Ink(string colour) =>
        colour switch
        {
            Green => "#2C7D4E",
            Orange => "#B4480F",
            Red => "#B8322C",
            Yellow => "#8F6400",
            _ => colour,
        };

    /// <summary>How good a mark out of 100 is. Lessons are passed with half of the answers right, so nothing from there on is red.</summary>
    public static string OfMark(int mark) =>
        mark switch
        {
            >= 80 => Green,
            >= 50 => Orange,
            _ => Red,
        };
}
