namespace Vantoq.Questions.Topics;

/// <summary>
/// Converts stored answers from another program, which some schools have, to the format of this program. A row holds the stored values of one
/// question. Most rows have the same format in both programs and aren't changed.
/// </summary>
public static class ForeignAnswerConverter
{
    const string ForeignGap = "-----",
        GapBox = "\u25FB";

    static readonly string[] defaultWrongAnswerIndices = ["0", "1", "2"];

    /// <summary>
    /// Returns a stored row in the format that the question's class reads. Values at the end that the class ignores may be dropped.
    /// </summary>
    public static string[] ConvertValues(Question question, string[] storedValues) =>
        (question, storedValues) switch
        {
            // stored rows with numbers inside a text: a number with a marked digit, a sum, or a list
            (MarkedDigit, [var markedNumber, ..]) when markedNumber.Split('<', '>') is [var before, _, var digit, _, var after] =>
            [
                before + digit + after,
                NumberText.Format(before.Length),
                "",
            ],
            (Decimals437, [var number, _, var missing, _, "B", ..]) => [number, missing, ""],
            (MissingPart, [var number, var sum, ..]) when sum.Contains(ForeignGap) => [number, GapPosition(number, sum), ""],
            (AnalyticValue, [var number, var sum, ..]) => [number, sum.Trim().Replace(ForeignGap, GapBox)],
            (Decimals611, [var sum, ..]) when sum.Split('+', '=') is [var firstNumber, var secondNumber, _] =>
            [
                firstNumber,
                secondNumber,
                "",
            ],
            (Decimals6115, [var pair, var numberBetween, ..]) when pair.Split('،') is [var upper, var lower] =>
            [
                upper,
                lower,
                numberBetween,
                "",
            ],
            (Eng838, [var sides, var angles, var variant, ..]) when sides.Contains("cm") =>
            [
                .. SplitNumbers(sides, "cm"),
                .. SplitNumbers(angles, "°"),
                variant,
                "",
            ],

            // stored rows with additional words or computed values, an empty word, or another order; they get the values that this program stores
            (Decimals624, [not "0", .. var rest]) => ["0", .. rest],
            (Decimals625, [_, var value, var whole, var numerator, var denominator, "B", ..]) => [whole, value, numerator, denominator, ""],
            (Decimals629, [_, _, _, _, var form, var total, var palms, var bananas, var apples, "A", ..]) =>
            [
                form,
                palms,
                bananas,
                apples,
                NumberText.Format(ParseNumber(total) - ParseNumber(palms) - ParseNumber(bananas) - ParseNumber(apples)),
                "",
            ],
            (Decimals634, [var greaterAmount, var smallerAmount, not ("0" or "1") and var word, ..]) =>
            [
                greaterAmount,
                smallerAmount,
                FindKeyOfWord(word, "Bigger", "smallest") == "smallest" ? "1" : "0",
                "",
            ],
            (Decimals664, [var first, var second, _, _, _, var place, "B", ..]) => [place, first, second, ""],
            (Decimals688, [var part, "100", _, var form, ..]) => [part, form, ""],
            (Fraction418, [['\\', ..], _, .. var rest]) => rest,
            (Fraction419, [['\\', ..], .. var rest]) => rest,
            (OrderedFractions, { Length: > 8 }) =>
            [
                .. storedValues[..7],
                FindKeyOfWord(storedValues[7], "ascending", "descending"),
                .. storedValues[8..],
            ],
            (Probability_scale, [_, _, _, "" or " ", not "0", ..]) => [.. storedValues[..3], "divides", .. storedValues[4..]],
            (QuotientRoundedDown, [var divisor, var quotient, var total, _, var rest, _, ['A' or 'B'], ..]) =>
            [
                divisor,
                total,
                rest,
                quotient,
                "",
            ],
            (TimesTableQuestion, [var first, var second, var third, not ['A'] and var groupCount, ..]) =>
            [
                first,
                second,
                third,
                "A",
                groupCount,
            ],

            // stored rows with additional numbers, which are removed because the question computes them itself or never shows them
            (Patterns3, [var first, _, var step, _, "B", ..]) => [first, step, ""],
            (Eng846, [_, _, _, _, .. var sides]) when sides is [_, _, _, _, "A", ..] => sides,

            // stored rows of earlier versions, which lack some numbers or valid indices of wrong answers; these values are added or replaced
            (Patterns2, [var first, var step, var further, "B", ..]) =>
            [
                first,
                further,
                step,
                NumberText.Format(ParseNumber(further) + 30),
                "",
            ],
            (Patterns4, [var pay, var days, "A", ..]) => [.. defaultWrongAnswerIndices, "0", pay, days, ""],
            (Patterns5, [var each, var months, "A", ..]) => [.. defaultWrongAnswerIndices, each, "0", months, ""],
            (Patterns6, [var first, var second, var third, "B", ..]) =>
            [
                .. defaultWrongAnswerIndices,
                first,
                second,
                third,
                NumberText.Format(ParseNumber(first) + ParseNumber(second)),
                NumberText.Format(ParseNumber(first) * ParseNumber(second)),
                "",
            ],
            (Patterns7, [var first, var second, var third, "B", ..]) => [.. defaultWrongAnswerIndices, first, second, third, third, ""],
            (Patterns8, [var first, var second, var third, "B", ..]) => [.. defaultWrongAnswerIndices, first, second, third, ""],
            (proportion6, [not "1" and var variant, var first, var second, "B", ..]) => [variant, first, "0", second, "0", "0", ""],
            (statistics4, { Length: > 8 }) when storedValues[5..8].Contains("4") =>
            [
                .. storedValues[..5],
                .. defaultWrongAnswerIndices,
                "",
            ],

            // stored rows with 0 or -1 in place of constant or unused numbers, which are removed or replaced
            (Equations716, ["0", "0", var firstNumber, var secondNumber, "A", ..]) => [firstNumber, secondNumber, ""],
            (Equations735, [var total, "0", "B", ..]) => [total, question.getState() == 4 ? "4" : "2", ""],
            (Eng827, [var variant, "0", "0", "0", ..]) => [variant, "6", "7", "5", ""],
            (SpecifyPercentageColoring, [var first, var second, var places, "-1", "-1", ..]) => [first, second, places, "0", "1", "D"],

            // rows with constant or invisible corners of a figure, or without any numbers
            (Eng825, [_, _, _, _, _, _, var first, var second, "A", ..]) => [first, second, ""],
            (Eng834, ["A", ..]) => ["57", "70", "77", ""],
            (EngShift2, [var letter, _, var low, "1", var high, ..]) when question.getState() == 2 => SlantedShapeValues(letter, low, high),

            // stored rows without the letter of the point on the number line; the letter "A" is added
            (NumberLine1, [_, _, _, ['A'], _, _, "2", var lionCount, var total, ..]) => ["A", lionCount, total, ""],
            (NumberLine2, [var firstNumber, var secondNumber, _]) => ["A", firstNumber, secondNumber, ""],

            // stored rows without the numerator or the number of cakes; the missing number is added
            (Setting_line, [var factor, var denominator, var first, var second, "G", ..]) => [factor, "2", denominator, first, second, "G"],
            (Measure9311, [.. var recipe, "A", "1" or "2"]) when recipe.Length == 9 => [.. recipe, "A", "3"],
            _ => storedValues,
        };

    static string[] SlantedShapeValues(string letter, string low, string high) => [letter, "1", low, "2", high, "4", high, "3", low, "0"];

    /// <summary>Finds the text key whose Arabic or English text is this word. Returns the word itself if no key matches.</summary>
    public static string FindKeyOfWord(string word, params IReadOnlyList<string> keys) =>
        keys.FirstOrDefault(key => key == word || Terms.TranslationsOf(key).Any(text => NormaliseLetters(text) == NormaliseLetters(word)))
        ?? word;

    static string NormaliseLetters(string word) => ArabicFixerTool.RemoveTashkeel(StoredAnswerFormat.FromStored(word)).Trim();

    /// <summary>
    /// Returns the position of the digit whose value is missing in the expanded form "300 + ----- + 5". Digits that are 0 have no value there.
    /// </summary>
    static string GapPosition(string number, string sum)
    {
        var digitIndices = Enumerable.Range(0, number.Length).Where(index => number[index] is not ('0' or '.'));
        return NumberText.Format(digitIndices.ElementAt(Array.FindIndex(sum.Split('+'), part => part.Contains(ForeignGap))));
    }

    static IEnumerable<string> SplitNumbers(string text, string unit) => text.Replace(unit, "").Split(',').Select(number => number.Trim());

    static double ParseNumber(string text) => double.Parse(text, NumberText.Culture);
}
