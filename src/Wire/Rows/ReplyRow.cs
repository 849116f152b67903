using System.Globalization;

namespace Vantoq.Wire;

/// <summary>
/// A row of a server's reply. Subclasses give names to its columns; the server's script must send the columns in the same order.
/// </summary>
public abstract class ReplyRow(IReadOnlyList<string> fields)
{
    /// <summary>The text in a column; empty if the row has fewer columns.</summary>
    protected string TextAt(int column) => column < fields.Count ? fields[column] : "";

    protected int NumberAt(int column) => ParseInteger(TextAt(column));

    protected bool FlagAt(int column) => TextAt(column) == "1";

    /// <summary>Turns six hexadecimal digits into a colour such as "#FF8800". A text of another length gives grey.</summary>
    public static string ParseColour(string text) => text.Length == 6 ? "#" + text : "#AAB2B9";

    /// <summary>Reads a whole number; any other text gives 0.</summary>
    public static int ParseInteger(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
