/*
 * Builds a text piece by piece in one StringBuilder. For an interpolated string, the compiler
 * calls the public constructor, then an append method for each literal and value in order; the
 * implicit conversions wrap a single value instead. Numbers take the same path through
 * NumberText.Of either way.
 */
using System.Runtime.CompilerServices;
using System.Text;

namespace Vantoq.Questions.Topics;

/// <summary>A text, a number, or both, with numbers as people write them: <c>$"{3 * .1} kg"</c> is "0.3 kg" and not "0.30000000000000004 kg".</summary>
[InterpolatedStringHandler]
public readonly struct Phrase
{
    readonly StringBuilder text;

    /// <summary>
    /// This is only a starting capacity: " kg" and one value reserve 3 + 8 = 11 characters, and the
    /// builder grows when needed.
    /// </summary>
    public Phrase(int literalLength, int formattedCount) => text = new(literalLength + 8 * formattedCount);

    Phrase(string text) => this.text = new(text);

    public void AppendLiteral(string part) => text.Append(part);

    public void AppendFormatted(string? part) => text.Append(part);

    public void AppendFormatted(Phrase part) => text.Append(part.text);

    public void AppendFormatted(char sign) => text.Append(sign);

    public void AppendFormatted(long number) => text.Append(NumberText.Of(number));

    public void AppendFormatted(double number) => text.Append(NumberText.Of(number));

    public void AppendFormatted(float number) => text.Append(NumberText.Of(number));

    public static implicit operator Phrase(string text) => new(text);

    public static implicit operator Phrase(char sign) => new(sign.ToString());

    public static implicit operator Phrase(long number) => new(NumberText.Of(number));

    public static implicit operator Phrase(double number) => new(NumberText.Of(number));

    public static implicit operator Phrase(float number) => new(NumberText.Of(number));

    /// <summary>
    /// Interpolation gives an empty text for a default Phrase, whose builder is null;
    /// text.ToString() would throw.
    /// </summary>
    public override string ToString() => $"{text}";
}
