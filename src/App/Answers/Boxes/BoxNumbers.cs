using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>
/// Which boxes make one number together, in their order: "[]/[]" is a fraction, "[] []/[]" a mixed number. Equal fractions are right, 1/2 for 2/4,
/// unless the question asks for a form.
/// </summary>
public sealed partial record BoxNumbers(IReadOnlyList<int[]> Together, bool FormCounts = false)
{
    /// <summary>Every box is a number of its own.</summary>
    public static readonly BoxNumbers Single = new([]);

    public static BoxNumbers Of(Question question)
        => new(question.WidgetNumber >= 0 && Terms.Widget(question.WidgetNumber) is { } widget && Widget.Notation(widget) is { } notation ? [.. In(notation)] : [], question.formCounts);

    /// <summary>Boxes are counted as they are made; a number in the brackets names one.</summary>
    public static IEnumerable<int[]> In(string notation)
    {
        var made = 0;
        foreach (Match number in Numbers().Matches(notation))
        {
            int[] boxes = [.. Box().Matches(number.Value).Select(box => Place(box.Groups[1].Value))];
            if (boxes.Length > 1) yield return boxes;
        }

        int Place(string named)
        {
            var place = named == "" ? made : int.Parse(named, NumberText.Culture) - 1;
            made = Math.Max(made, place + 1);
            return place;
        }
    }
    [GeneratedRegex(@"(?:\[\d*\] )?\[\d*\]/\[\d*\]|\[\d*\]")] private static partial Regex Numbers();
    [GeneratedRegex(@"\[(\d*)\]")] private static partial Regex Box();
}
