using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Checks;

/// <summary>
/// One instance of a question: its stored values, and the right answer and a hash of the visible numbers that the program computes from them. Schools
/// keep answers for years, so tests check that the same values always give the same results.
/// </summary>
public sealed partial record StoredRow(string VariantId, string Values, string RightAnswer, string VisibleNumbersHash)
{
    const char Separator = '\t';

    /// <summary>The path of the file with all rows. It exists only in a checkout.</summary>
    public static string FilePath => Path.Combine(Content.Folder, "..", "tests", "Stock.Tests", "StoredRows.txt");

    /// <summary>
    /// Creates the row for stored values, with the present version of the question. The question's number is the random seed, so that items to sort
    /// are always shuffled in the same way.
    /// </summary>
    public static StoredRow FromValues(int questionNumber, Question question, int variant, IEnumerable<string> values) =>
        RandomSource.RunWithSeed(questionNumber, () =>
        {
            var instance = GeneratedQuestion.Create(question, variant, [.. values]);
            return new StoredRow(
                $"{questionNumber}_{variant}",
                string.Join('!', values),
                instance.RightAnswer,
                HashVisibleNumbers(instance, values.Count())
            );
        });

    /// <summary>
    /// Computes the row again with the present version of the question. If that fails, the right answer is replaced by the error message.
    /// </summary>
    public StoredRow Reread(Question question)
    {
        try
        {
            return FromValues(ParsedId.QuestionNumber, question, ParsedId.Variant, Values.Split('!'));
        }
        catch (Exception e)
        {
            return this with { RightAnswer = e.Message };
        }
    }

    /// <summary>A short hash of all visible numbers. Variables that were added to the question after the values were stored don't count.</summary>
    static string HashVisibleNumbers(GeneratedQuestion instance, int storedCount)
    {
        var visibleText = string.Join(
            '\n',
            [
                instance.Text,
                .. instance.Labels,
                .. instance.Choices.Order(StringComparer.Ordinal),
                .. instance.AdditionalContent,
                .. FlagPossibleValues(instance.Question).SkipLast(instance.StoredValues.Count - storedCount),
            ]
        );
        return Convert.ToHexStringLower(
            SHA256.HashData(Encoding.ASCII.GetBytes(string.Join(' ', NumberPattern().Matches(visibleText).Select(number => number.Value))))
        )[..4];
    }

    /// <summary>
    /// Returns "1" for each value that its variable can still have today, and "0" for others. The hash includes these flags, because some values are
    /// never visible.
    /// </summary>
    static IEnumerable<string> FlagPossibleValues(Question question)
    {
        var (values, limitations) = question switch
        {
            SimpleQuestion simple => (simple.variables, simple.variablesLimitations),
            FractionQuestion { fracvariables: var parts } fraction => (
                [.. parts.SelectMany(part => part)],
                [.. fraction.fracVariablesLimitations.SelectMany(part => part)]
            ),
            _ => (new List<double>(), new List<Limitation>()),
        };
        return values.Zip(limitations, (value, limitation) => CanHaveValue(limitation, value, values) ? "1" : "0");
    }

    /// <summary>
    /// Whether a variable with this limitation can have the value. maxFracCount is the number of decimal places. The value's digits, read without the
    /// decimal point, must give a multiple of multiPlayer.
    /// </summary>
    static bool CanHaveValue(Limitation limitation, double value, List<double> allValues) =>
        limitation is LimitationLabel formula
            ? NumberText.Format(formula.getNo(allValues)) == NumberText.Format(value)
            : value * Math.Pow(10, limitation.maxFracCount) is var scaledValue
                && scaledValue >= limitation.minInt
                && scaledValue <= Math.Max(limitation.minInt, limitation.maxInt)
                && scaledValue % Math.Max(1, limitation.multiPlayer) == 0;

    /// <summary>Matches a number. The hash contains only numbers, because the wording of texts may change.</summary>
    [GeneratedRegex(@"\d+(\.\d+)?")]
    private static partial Regex NumberPattern();

    // ---- a line of the file

    public static StoredRow Parse(string line) =>
        line.Split(Separator) is [var variantId, var values, var rightAnswer, var visibleNumbersHash]
            ? new(variantId, RestoreLineBreaks(values), RestoreLineBreaks(rightAnswer), visibleNumbersHash)
            : throw new FormatException($"\"{line}\" is no row.");

    public override string ToString() => string.Join(Separator, VariantId, OnOneLine(Values), OnOneLine(RightAnswer), VisibleNumbersHash);

    // a row is one line of the file, so line breaks in its values are written as "⏎"
    static string OnOneLine(string text) => text.Replace("\n", "⏎");

    static string RestoreLineBreaks(string text) => text.Replace("⏎", "\n");

    /// <summary>The question's number and its variant, from a text such as "381_2".</summary>
    public (int QuestionNumber, int Variant) ParsedId =>
        VariantId.Split('_') is [var questionNumber, var variant]
            ? (int.Parse(questionNumber, NumberText.Culture), int.Parse(variant, NumberText.Culture))
            : throw new FormatException(VariantId);
}
