using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>The letter of a point on a question's number line. In the text a capital A that stands alone is its place.</summary>
static partial class PointLetter
{
    public static string Draw() => Chance.One(Terms.Get("Alphabets").Split(',')).Trim();
    public static string Fill(string text, string letter) => LoneA().Replace(text, letter);

    [GeneratedRegex(@"(?<![\p{L}\\])A(?!\p{L})")]
    private static partial Regex LoneA();
}
