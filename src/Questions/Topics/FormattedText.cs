/*
 * Builds text from the pieces of an interpolated string and sends each number through
 * NumberText.Format on the way. For such a string the compiler calls the public constructor, then
 * one Append method per piece, from left to right. The implicit conversions let a plain string,
 * character or number stand where a FormattedText is expected. Copies of the struct share one
 * StringBuilder, so appending to a copy also changes the other.
 */
using System.Runtime.CompilerServices;
using System.Text;

namespace Vantoq.Questions.Topics;

/// <summary>A text in which numbers are formatted for pupils: <c>$"{3 * .1} kg"</c> is "0.3 kg", not "0.30000000000000004 kg".</summary>
[InterpolatedStringHandler]
public readonly struct FormattedText
{
    readonly StringBuilder text;

    public FormattedText(int literalLength, int placeholderCount) => text = new(literalLength + 8 * placeholderCount);

    FormattedText(string text) => this.text = new(text);

    public void AppendLiteral(string part) => text.Append(part);

    public void AppendFormatted(string? part) => text.Append(part);

    public void AppendFormatted(FormattedText part) => text.Append(part.text);

    public void AppendFormatted(char character) => text.Append(character);

    public void AppendFormatted(long number) => text.Append(NumberText.Format(number));

    public void AppendFormatted(double number) => text.Append(NumberText.Format(number));

    public void AppendFormatted(float number) => text.Append(NumberText.Format(number));

    public static implicit operator FormattedText(string text) => new(text);

    public static implicit operator FormattedText(char character) => new(character.ToString());

    public static implicit operator FormattedText(long number) => new(NumberText.Format(number));

    public static implicit operator FormattedText(double number) => new(NumberText.Format(number));

    public static implicit operator FormattedText(float number) => new(NumberText.Format(number));

    /// <summary>
    /// The interpolation yields an empty string for a default instance, whose builder is null;
    /// text.ToString() would throw there.
    /// </summary>
    public override string ToString() => $"{text}";
}
