using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Conditions on what boxes hold, joined with "!": "@b0@ * @b1@ = 24!@b0@isInt", as <see cref="Calculator"/> reads them; "@xb0@" is box 0 too. Boxes
/// enter a condition as numbers only; "NotWritten,@b0@,2.50" alone looks at the typed text. A condition that can't be worked out doesn't hold.
/// </summary>
public static partial class BoxConditions
{
    /// <summary>A box is right when every condition that names it holds. A condition with an empty box doesn't judge the other boxes in it.</summary>
    public static (bool IsRight, Verdict[] Boxes) Judge(string conditions, IReadOnlyList<string> typed)
    {
        var verdicts = new Verdict[typed.Count];
        var right = true;
        foreach (var condition in conditions.Split('!', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            List<int> boxes =
            [
                .. Box().Matches(condition).Select(match => int.Parse(match.Groups[1].Value)).Distinct().Where(box => box < typed.Count),
            ];
            var holds = Holds(condition, typed);
            right &= holds;
            if (boxes.Any(box => typed[box] == ""))
                continue;
            foreach (var box in boxes)
                verdicts[box] = holds && verdicts[box] != Verdict.Wrong ? Verdict.Right : Verdict.Wrong;
        }
        return (right, verdicts);
    }

    [GeneratedRegex(@"@x?b(\d+)@")]
    private static partial Regex Box();

    public static bool Holds(string condition, IReadOnlyList<string> typed)
    {
        if (NotWritten().Match(condition) is { Success: true } form)
            return AnswerText.Clean(typed.ElementAtOrDefault(int.Parse(form.Groups[1].Value)) ?? "") != form.Groups[2].Value.Trim();
        try
        {
            return Calculator.Holds(condition, box => NumberIn(box, typed));
        }
        catch (FormatException)
        {
            return false;
        }
    }

    static string NumberIn(string box, IReadOnlyList<string> typed) =>
        AnswerText.Exact(typed.ElementAtOrDefault(int.Parse(Box().Match(box).Groups[1].Value)) ?? "") is not "" and var number
            ? number
            : throw new FormatException($"{box} holds no number.");

    [GeneratedRegex(@"^NotWritten,@b(\d+)@,(.*)$")]
    private static partial Regex NotWritten();
}
