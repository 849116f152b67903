using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>Picks the letter of a point on a number line, and inserts it into the question's text in place of a lone capital "A".</summary>
static partial class PointLetter
{
    const string AlphabetsKey = "Alphabets";

    public static string PickLetter() => RandomSource.Pick(SplitAlphabet(Terms.Get(AlphabetsKey)));

    /// <summary>Converts a stored letter to the current language: a letter of the other alphabet becomes the letter at the same position.</summary>
    public static string FromStored(string storedLetter)
    {
        var (letters, index) = (
            SplitAlphabet(Terms.Get(AlphabetsKey)),
            Terms.TranslationsOf(AlphabetsKey).Max(alphabet => Array.IndexOf(SplitAlphabet(alphabet), storedLetter))
        );
        return index < 0 ? storedLetter : letters[index % letters.Length];
    }

    static string[] SplitAlphabet(string alphabet) => alphabet.Split(',');

    public static string InsertInto(string text, string letter) => LoneAPattern().Replace(text, letter);

    /// <summary>Matches an "A" that isn't part of a word or a TeX command.</summary>
    [GeneratedRegex(@"(?<![\p{L}\\])A(?!\p{L})")]
    private static partial Regex LoneAPattern();
}
