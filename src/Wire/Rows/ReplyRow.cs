using System.Globalization;

namespace Vantoq.Wire;

/// <summary>
/// A row of a reply with names for its columns. Whatever more than one place reads has a class of its own here;
/// the script that answers it selects its columns in the same order.
/// </summary>
public abstract class ReplyRow(IReadOnlyList<string> fields)
{
    /// <summary>A column that doesn't come is empty.</summary>
    protected string Text(int column) => column < fields.Count ? fields[column] : "";

    protected int Number(int column) => Whole(Text(column));

    protected bool Flag(int column) => Text(column) == "1";

    /// <summary>Colours travel as six digits. Grey stands for one that isn't told.</summary>
    public static string ColourOf(string text) => text.Length == 6 ? "#" + text : "#AAB2B9";

    /// <summary>0 for what is no whole number.</summary>
    public static int Whole(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
