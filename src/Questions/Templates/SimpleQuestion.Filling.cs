using System.Text.RegularExpressions;

namespace Vantoq.Questions;

public partial class SimpleQuestion
{
    void FillTexts(bool withLabels)
    {
        convertedlabels = [];
        if (withLabels)
            foreach (var label in labels ?? [])
                convertedlabels.Add(doOperatorAndFillVarsSpical(label).TrimEnd());
        convertedlabels = convertedlabels.ConvertAll(FillLabels); // fills the labels again, because they can refer to later labels
        questionText = FillVariablesAndLabels(basicText);
    }

    public override string FillPlaceholders(string text) => FillVariablesAndLabels(text);

    /// <summary>
    /// Fills the placeholders in a text. For the first variable, "@x0@" is its number, "@c0@" its counted noun, "@w0@" or "@J0@" its number in words,
    /// and "@j0@" the feminine form of these words. "@l0@" is the first label.
    /// </summary>
    string FillVariablesAndLabels(string text)
    {
        return FillLabels(Placeholders.Fill(text, PlaceholderValue));

        string? PlaceholderValue(char kind, int index) =>
            kind switch
            {
                _ when index >= variables.Count => null,
                'x' => NounReplacesNumber(index) && text.Contains($"@c{index}@") ? "" : NumberText.Format(variables[index]),
                'c' when variablesLimitations[index].isCountable => NounFormFor(
                    variables[index],
                    variablesLimitations[index].coutableTexts
                ),
                'w' or 'J' or 'j' => NumberWords.Spell(variables[index], isFeminine: kind == 'j'),
                _ => null,
            };
    }

    /// <summary>Replaces label placeholders. Variables are replaced before, so that a variable can select the label: "@l@x0@@".</summary>
    string FillLabels(string text) => Placeholders.Fill(text, (kind, i) => kind == 'l' ? convertedlabels.ElementAtOrDefault(i) : null);

    /// <summary>Whether the counted noun replaces the number. In Arabic, the noun's form alone expresses "one" and "two".</summary>
    bool NounReplacesNumber(int index) =>
        variablesLimitations[index] is { isCountable: true, giveOneAndTwoNumWithText: false } && Math.Abs(variables[index]) is 1 or 2;

    /// <summary>Returns the form of a counted noun. The list has the order of <see cref="Limitation.coutableTexts"/>.</summary>
    static string NounFormFor(double count, List<string> forms) =>
        forms[
            NounForms.For(count) switch
            {
                NounForm.Two => 0,
                NounForm.Few => 1,
                NounForm.Many => 2,
                NounForm.One => 4,
                _ => 3,
            }
        ];

    /// <summary>Evaluates the formula of an answer. "numiricValue" is the result before tags such as rounding change it.</summary>
    public override string doOperatorAndFillVars(string text, out double numiricValue) =>
        text == "."
            ? KeepText(text, out numiricValue)
            : FormulaNotation.Evaluate(FillVariablesAndLabels(text), numOfDecimalPlaces, out numiricValue);

    /// <summary>
    /// Returns the text unchanged and the number 0. This is for the text ".", which stands for an unused answer and isn't a formula.
    /// </summary>
    static string KeepText(string text, out double number)
    {
        number = 0;
        return text;
    }

    /// <summary>
    /// Evaluates the formula of a label, which can also have "$7" (a number in words) and "##(\frac{6}{8}) simply" (an operation on a fraction).
    /// </summary>
    public string doOperatorAndFillVarsSpical(string text)
    {
        text = FillVariablesAndLabels(text);
        // a formula is between two "#"; a single one is part of the text
        if (text.Count(character => character == '#') == 1)
            return text;
        if (text.StartsWith('$') && NumberText.TryParse(text.TrimStart('$'), out var number))
            return NumberWords.Spell(number, isFeminine: false);
        if (text.Contains("frac") && FractionOperationPattern().Match(text) is { Success: true } fraction)
            return text.Replace(fraction.Value, evaluteFractionOperation(fraction));
        return FormulaNotation.Evaluate(text, numOfDecimalPlaces, out _, trigonometryDecimalPlaces: 12);
    }

    /// <summary>Matches a fraction with operations, such as "##(\frac{6}{8}) simply,mixfrac".</summary>
    [GeneratedRegex(@"##\(\\frac\{([-+*/.\d ]+)\}\{([-+*/.\d ]+)\}\)\s*([\w,]+)")]
    private static partial Regex FractionOperationPattern();

    /// <summary>
    /// Applies operations to a fraction. The match's groups are the numerator, the denominator, and the operations, separated by commas.
    /// </summary>
    public string evaluteFractionOperation(Match match)
    {
        var fraction = getCorrectFraction(Arithmetic.Evaluate(match.Groups[1].Value), Arithmetic.Evaluate(match.Groups[2].Value));
        foreach (var operation in match.Groups[3].Value.Split(','))
            switch (operation.Trim())
            {
                case "simply" or "simplySigned":
                    fraction.simplify(operation.EndsWith("Signed", StringComparison.Ordinal));
                    break;
                case "impfrac" or "impfracSigned":
                    fraction.converttoimproper(operation.EndsWith("Signed", StringComparison.Ordinal));
                    break;
                case "mixfrac" or "mixfracSigned":
                    fraction.converttomixed(operation.EndsWith("Signed", StringComparison.Ordinal));
                    break;
                case "delzeroz":
                    fraction.delCommonZeroz();
                    break;
                case "fractodic":
                    fraction.convertFracToDec();
                    break;
                case "dictofrc":
                    fraction.convertDecToFrac();
                    break;
            }
        return ignoreDomIfOneInSimpleQusLabel ? fraction.getFrac2(useSign, false, 45) : fraction.getFrac(useSign, false, 45);
    }

    /// <summary>Returns a fraction with integers. A decimal numerator is expanded: 1.25 over 4 becomes 125 over 400.</summary>
    public static Fractions getCorrectFraction(string numeratorText, string denominatorText)
    {
        var pointIndex = numeratorText.IndexOf('.');
        if (pointIndex < 0)
            return new Fractions(numeratorText, denominatorText, "0", 1);
        var (numerator, denominator) = (
            long.Parse(numeratorText.Remove(pointIndex, 1)),
            long.Parse(denominatorText) * (long)Math.Pow(10, numeratorText.Length - pointIndex - 1)
        );
        return new Fractions(
            NumberText.Format(numerator % denominator),
            NumberText.Format(denominator),
            NumberText.Format(numerator / denominator),
            1
        );
    }

    protected void WriteAnswersInWords() =>
        answers = answers.ConvertAll(answer =>
            NumberWords.Spell(
                NumberText.ParseOrNull(answer) ?? throw new FormatException($"{this}: \"{answer}\" is no number to write in words.")
            )
        );

    /// <summary>Returns the value of a variable ("2") or a label ("l0") as an integer; 0 if the name is neither.</summary>
    protected int CountOf(string name)
    {
        var isLabel = name.Contains('l', StringComparison.OrdinalIgnoreCase);
        if (!int.TryParse(name.Replace("l", "", StringComparison.OrdinalIgnoreCase), NumberText.Culture, out var index))
            return 0;
        return isLabel ? int.Parse(convertedlabels[index], NumberText.Culture) : (int)variables[index];
    }
}
