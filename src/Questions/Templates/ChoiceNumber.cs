using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>The number that a choice names, and the text around it: "45 cm", "x = -2", "1\frac{2}{3}" or "٤٥".</summary>
public readonly partial record struct ChoiceNumber(Ratio Value, string Around)
{
    /// <summary>Null where there is no number, or more than one.</summary>
    public static ChoiceNumber? Read(string choice)
    {
        var text = Blanks().Replace(string.Concat(choice.Select(c => char.IsDigit(c) ? (char)('0' + char.GetNumericValue(c)) : c)), "");
        if (Number().Matches(text) is not [var found])
            return null;
        Ratio Part(string name, int missing) =>
            found.Groups[name] is { Success: true } part && Ratio.TryRead(part.Value, out var value) ? value : new(missing, 1);
        if (Part("below", 1) is not { IsZero: false } below)
            return null;
        var size = Part("whole", 0) + Part("above", 0) / below;
        return new(found.Groups["minus"].Success ? -size : size, text.Remove(found.Index, found.Length));
    }

    [GeneratedRegex(@"\\? |\s")]
    private static partial Regex Blanks();

    [GeneratedRegex(
        @"(?<minus>[-−])?(?:(?<whole>\d+(?:\.\d+)?)(?:\\frac\{(?<above>\d+)\}\{(?<below>\d+)\})?|\\frac\{(?<above>-?\d+(?:\.\d+)?)\}\{(?<below>\d+(?:\.\d+)?)\})"
    )]
    private static partial Regex Number();
}
