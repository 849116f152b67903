using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>The letter of a point on a question's number line. In the text a capital A that stands alone is its place.</summary>
static partial class PointLetter
{
    const string Alphabets = "Alphabets";

    public static string Draw() => Chance.One(Letters(Terms.Get(Alphabets)));

    /// <summary>Reads a stored letter. One that was drawn in the other language becomes the letter at the same place of the alphabet.</summary>
    public static string Read(string stored)
    {
        var (letters, place) = (Letters(Terms.Get(Alphabets)), Terms.InAll(Alphabets).Max(all => Array.IndexOf(Letters(all), stored)));
        return place < 0 ? stored : letters[place % letters.Length];
    }

    static string[] Letters(string all) => all.Split(',');

    public static string Fill(string text, string letter) => LoneA().Replace(text, letter);

    [GeneratedRegex(@"(?<![\p{L}\\])A(?!\p{L})")]
    private static partial Regex LoneA();
}
