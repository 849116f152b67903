using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>
/// A worked solution as the server keeps it, for all instances of a question: steps with <see cref="Separators.SolutionStep"/> between them, places
/// such as "@x0@", formulas between # that are worked out, formulas to show between $ or by their commands, coloured passages, and prime factors.
/// </summary>
public static partial class SolutionText
{
    const string ColourStart = @"\color{#", Kept = "\\color{\u0001"; // its # encloses nothing

    /// <summary>The steps for the instance on the screen, for formula displays. The hidden text tells where Arabic lines break.</summary>
    public static List<string> Steps(string stored, Question question, Text? lines)
    {
        var text = BareCommand().Replace(stored.Replace(@"\\", @"\"), @"\$0");
        text = PrimeFactors.Write(Filled(text.Replace(ColourStart, Kept), question).Replace(Kept, ColourStart));
        return [.. text.Split(Separators.SolutionStep).Select(step => LineBreaksAround().Replace(step, "")).Where(step => step != "").Select(step => ArabicForms.WithFont(ArabicForms.ForFormula(step, lines)))];
    }
    /// <summary>Authors leave the backslash out now and then.</summary>
    [GeneratedRegex(@"(?<!\\)(?:\b(?:infty|leq|geq|gtr|mathbb)\b|(?:frac|sqrt)(?=[\[{]))")]
    private static partial Regex BareCommand();
    [GeneratedRegex(@"^(\s|\\\\)+|(\s|\\\\)+$")]
    private static partial Regex LineBreaksAround();

    static string Filled(string text, Question question)
    {
        var parts = text.Replace(@"\times", "*").Replace("×", "*").Split('#');
        return string.Concat(parts.Select((part, i) => question.doOperatorAndFillVars(i % 2 == 1 ? $"#{part}#" : "##" + part))).Replace("*", "×");
    }
}
