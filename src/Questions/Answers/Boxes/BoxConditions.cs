using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Marks typed answers by conditions, which are separated by "!". In "@b0@ * @b1@ = 24!@b0@isInt", the first condition is that the numbers in boxes 0
/// and 1 have the product 24, the second that the number in box 0 is whole. "NotWritten,@b0@,2.50" forbids the text "2.50" in box 0.
/// </summary>
public static partial class BoxConditions
{
    /// <summary>
    /// Judges each box, and the answer as a whole. A box is right if all conditions about this box hold. A condition that also involves an empty box
    /// counts only for the answer as a whole.
    /// </summary>
    public static (bool IsRight, Verdict[] Boxes) Judge(string conditions, IReadOnlyList<string> typedParts)
    {
        var verdicts = new Verdict[typedParts.Count];
        var isRight = true;
        foreach (var condition in conditions.Split('!', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            List<int> boxes =
            [
                .. BoxPattern()
                    .Matches(condition)
                    .Select(match => int.Parse(match.Groups[1].Value))
                    .Distinct()
                    .Where(box => box < typedParts.Count),
            ];
            var isFulfilled = IsFulfilled(condition, typedParts);
            isRight &= isFulfilled;
            if (boxes.Any(box => typedParts[box] == ""))
                continue;
            foreach (var box in boxes)
                verdicts[box] = isFulfilled && verdicts[box] != Verdict.Wrong ? Verdict.Right : Verdict.Wrong;
        }
        return (isRight, verdicts);
    }

    /// <summary>Matches a box in a condition. "@b0@" and "@xb0@" both mean box 0. The group is the number of the box.</summary>
    [GeneratedRegex(@"@x?b(\d+)@")]
    private static partial Regex BoxPattern();

    /// <summary>Whether a single condition holds for the typed texts. A condition that can't be worked out doesn't hold.</summary>
    public static bool IsFulfilled(string condition, IReadOnlyList<string> typedParts)
    {
        if (NotWrittenPattern().Match(condition) is { Success: true } match)
            return AnswerText.Clean(typedParts.ElementAtOrDefault(int.Parse(match.Groups[1].Value)) ?? "") != match.Groups[2].Value.Trim();
        try
        {
            return Calculator.IsTrue(condition, box => NumberInBox(box, typedParts));
        }
        catch (FormatException)
        {
            return false;
        }
    }

    static string NumberInBox(string box, IReadOnlyList<string> typedParts) =>
        AnswerText.ToExactNumber(typedParts.ElementAtOrDefault(int.Parse(BoxPattern().Match(box).Groups[1].Value)) ?? "")
            is not ""
                and var number
            ? number
            : throw new FormatException($"{box} holds no number.");

    /// <summary>Matches "NotWritten,@b0@,2.50". The groups are the number of the box, and the text that mustn't be typed into it.</summary>
    [GeneratedRegex(@"^NotWritten,@b(\d+)@,(.*)$")]
    private static partial Regex NotWrittenPattern();
}
