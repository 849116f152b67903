namespace Vantoq.Questions.Topics;

/// <summary>
/// Schools may have answers that another program has stored. Most of these rows hold the same values in the same order as ours. The others are
/// converted here, so that each question knows one form only.
/// </summary>
public static class ForeignValues
{
    const string Gap = "-----",
        Box = "\u25FB";

    static readonly string[] anyPicks = ["0", "1", "2"];

    /// <summary>The row as the question itself would store it. Further values at its end, such as the state, may be lost.</summary>
    public static string[] Converted(Question question, string[] row) =>
        (question, row) switch
        {
            // numbers are stored within a text: with a marked digit, as a sum, or as a list
            (MarkedDigit, [var marked, ..]) when marked.Split('<', '>') is [var before, _, var digit, _, var after] =>
            [
                before + digit + after,
                NumberText.Of(before.Length),
                "",
            ],
            (Decimals437, [var number, _, var missing, _, "B", ..]) => [number, missing, ""],
            (MissingPart, [var number, var sum, ..]) when sum.Contains(Gap) => [number, PlaceOfGap(number, sum), ""],
            (AnalyticValue, [var number, var sum, ..]) => [number, sum.Trim().Replace(Gap, Box)],
            (Decimals611, [var sum, ..]) when sum.Split('+', '=') is [var one, var other, _] => [one, other, ""],
            (Decimals6115, [var pair, var between, ..]) when pair.Split('،') is [var upper, var lower] => [upper, lower, between, ""],
            (Eng838, [var sides, var angles, var variant, ..]) when sides.Contains("cm") =>
            [
                .. Numbers(sides, "cm"),
                .. Numbers(angles, "°"),
                variant,
                "",
            ],

            // words, or values that can be worked out from others, stand before our numbers or among them
            (Decimals624, [not "0", .. var rest]) => ["0", .. rest],
            (Decimals625, [_, var value, var whole, var above, var below, "B", ..]) => [whole, value, above, below, ""],
            (Decimals629, [_, _, _, _, var form, var all, var palms, var bananas, var apples, "A", ..]) =>
            [
                form,
                palms,
                bananas,
                apples,
                NumberText.Of(Number(all) - Number(palms) - Number(bananas) - Number(apples)),
                "",
            ],
            (Decimals634, [var more, var less, not ("0" or "1") and var word, ..]) =>
            [
                more,
                less,
                KeyOf(word, "Bigger", "smallest") == "smallest" ? "1" : "0",
                "",
            ],
            (Decimals664, [var first, var second, _, _, _, var place, "B", ..]) => [place, first, second, ""],
            (Decimals688, [var named, "100", _, var form, ..]) => [named, form, ""],
            (Fraction418, [['\\', ..], _, .. var rest]) => rest,
            (Fraction419, [['\\', ..], .. var rest]) => rest,
            (OrderedFractions, { Length: > 8 }) => [.. row[..7], KeyOf(row[7], "ascending", "descending"), .. row[8..]],
            (Probability_scale, [_, _, _, "" or " ", not "0", ..]) => [.. row[..3], "divides", .. row[4..]],
            (SmallRemainder, [var by, var quotient, var all, _, var rest, _, ['A' or 'B'], ..]) => [by, all, rest, quotient, ""],
            (TableFact, [var first, var second, var third, not ['A'] and var groups, ..]) => [first, second, third, "A", groups],

            // there are more numbers, which the question works out itself or never shows
            (Patterns3, [var first, _, var step, _, "B", ..]) => [first, step, ""],
            (Eng846, [_, _, _, _, .. var sides]) when sides is [_, _, _, _, "A", ..] => sides,

            // rows of earlier versions have no picks of wrong answers, or other ones, or fewer numbers
            (Patterns2, [var first, var step, var further, "B", ..]) => [first, further, step, NumberText.Of(Number(further) + 30), ""],
            (Patterns4, [var pay, var days, "A", ..]) => [.. anyPicks, "0", pay, days, ""],
            (Patterns5, [var each, var months, "A", ..]) => [.. anyPicks, each, "0", months, ""],
            (Patterns6, [var first, var second, var third, "B", ..]) =>
            [
                .. anyPicks,
                first,
                second,
                third,
                NumberText.Of(Number(first) + Number(second)),
                NumberText.Of(Number(first) * Number(second)),
                "",
            ],
            (Patterns7, [var first, var second, var third, "B", ..]) => [.. anyPicks, first, second, third, third, ""],
            (Patterns8, [var first, var second, var third, "B", ..]) => [.. anyPicks, first, second, third, ""],
            (proportion6, [not "1" and var variant, var first, var second, "B", ..]) => [variant, first, "0", second, "0", "0", ""],
            (statistics4, { Length: > 8 }) when row[5..8].Contains("4") => [.. row[..5], .. anyPicks, ""],

            // 0 or -1 stands for numbers that are always the same, or that the variant doesn't need
            (Equations716, ["0", "0", var one, var other, "A", ..]) => [one, other, ""],
            (Equations735, [var all, "0", "B", ..]) => [all, question.getState() == 4 ? "4" : "2", ""],
            (Eng827, [var variant, "0", "0", "0", ..]) => [variant, "6", "7", "5", ""],
            (SpecifyPercentageColoring, [var first, var second, var places, "-1", "-1", ..]) => [first, second, places, "0", "1", "D"],

            // there are corners that are always the same or weren't shown, or no numbers at all
            (Eng825, [_, _, _, _, _, _, var first, var second, "A", ..]) => [first, second, ""],
            (Eng834, ["A", ..]) => ["57", "70", "77", ""],
            (EngShift2, [var letter, _, var low, "1", var high, ..]) when question.getState() == 2 => Slanted(letter, low, high),

            // the letter of the point on the line is missing
            (NumberLine1, [_, _, _, ['A'], _, _, "2", var eating, var all, ..]) => ["A", eating, all, ""],
            (NumberLine2, [var one, var other, _]) => ["A", one, other, ""],

            // the numerator is missing, or the number of cakes
            (Setting_line, [var factor, var below, var first, var second, "G", ..]) => [factor, "2", below, first, second, "G"],
            (Measure9311, [.. var recipe, "A", "1" or "2"]) when recipe.Length == 9 => [.. recipe, "A", "3"],
            _ => row,
        };

    static string[] Slanted(string letter, string low, string high) => [letter, "1", low, "2", high, "4", high, "3", low, "0"];

    /// <summary>The key of a stored word, which can be in either language and in Arabic presentation forms. Other words stay as they are.</summary>
    public static string KeyOf(string word, params IReadOnlyList<string> keys) =>
        keys.FirstOrDefault(key => key == word || Terms.InAll(key).Any(text => Letters(text) == Letters(word))) ?? word;

    static string Letters(string word) => ArabicFixerTool.RemoveTashkeel(ArabicForms.FromStored(word)).Trim();

    /// <summary>The position of the digit whose part is missing in the sum. Every digit but 0 has a part there.</summary>
    static string PlaceOfGap(string number, string sum)
    {
        var places = Enumerable.Range(0, number.Length).Where(place => number[place] is not ('0' or '.'));
        return NumberText.Of(places.ElementAt(Array.FindIndex(sum.Split('+'), part => part.Contains(Gap))));
    }

    static IEnumerable<string> Numbers(string list, string unit) => list.Replace(unit, "").Split(',').Select(number => number.Trim());

    static double Number(string text) => double.Parse(text, NumberText.Culture);
}
