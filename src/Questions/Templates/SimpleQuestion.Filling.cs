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
        convertedlabels = convertedlabels.ConvertAll(FillLabels); // some name a label that comes after them
        questionText = Fill(basicText);
    }

    public override string Filled(string text) => Fill(text);

    string Fill(string text)
    {
        return FillLabels(Placeholders.Fill(text, ValueOf));

        string? ValueOf(char kind, int i) =>
            kind switch
            {
                _ when i >= variables.Count => null,
                'x' => NounSaysNumber(i) && text.Contains($"@c{i}@") ? "" : NumberText.Of(variables[i]),
                'c' when variablesLimitations[i].isCountable => CountedNoun(variables[i], variablesLimitations[i].coutableTexts),
                'w' or 'J' or 'j' => NumberWords.Of(variables[i], isFeminine: kind == 'j'),
                _ => null,
            };
    }

    /// <summary>Comes last, so that a variable can choose the label: "@l@x0@@".</summary>
    string FillLabels(string text) => Placeholders.Fill(text, (kind, i) => kind == 'l' ? convertedlabels.ElementAtOrDefault(i) : null);

    /// <summary>In Arabic the noun alone says that there is one, or that there are two.</summary>
    bool NounSaysNumber(int i) =>
        variablesLimitations[i] is { isCountable: true, giveOneAndTwoNumWithText: false } && Math.Abs(variables[i]) is 1 or 2;

    static string CountedNoun(double count, List<string> forms) =>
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

    /// <summary>Works out the formula of an answer. Gives the number too, before any tag has changed it.</summary>
    public override string doOperatorAndFillVars(string text, out double numiricValue) =>
        text == "." ? Unchanged(text, out numiricValue) : FormulaNotation.Evaluate(Fill(text), numOfDecimalPlaces, out numiricValue);

    static string Unchanged(string text, out double number)
    {
        number = 0;
        return text;
    }

    /// <summary>Works out a label. Only labels know "$7", a number in words, and "##(\frac{6}{8}) simply", an operation on a fraction.</summary>
    public string doOperatorAndFillVarsSpical(string text)
    {
        text = Fill(text);
        if (text.Count(sign => sign == '#') == 1)
            return text;
        if (text.StartsWith('$') && NumberText.TryRead(text.TrimStart('$'), out var number))
            return NumberWords.Of(number, isFeminine: false);
        if (text.Contains("frac") && FractionWithOperations().Match(text) is { Success: true } fraction)
            return text.Replace(fraction.Value, evaluteFractionOperation(fraction));
        return FormulaNotation.Evaluate(text, numOfDecimalPlaces, out _, anglePlaces: 12);
    }

    [GeneratedRegex(@"##\(\\frac\{([-+*/.\d ]+)\}\{([-+*/.\d ]+)\}\)\s*([\w,]+)")]
    private static partial Regex FractionWithOperations();

    /// <summary>The match holds the numerator, the denominator, both perhaps as calculations, and the operations, separated by commas.</summary>
    public string evaluteFractionOperation(Match exp)
    {
        var fraction = getCorrectFraction(Arithmetic.Evaluate(exp.Groups[1].Value), Arithmetic.Evaluate(exp.Groups[2].Value));
        foreach (var operation in exp.Groups[3].Value.Split(','))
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

    /// <summary>1.25 over 4 is 125 over 400.</summary>
    public static Fractions getCorrectFraction(string num, string dom)
    {
        var point = num.IndexOf('.');
        if (point < 0)
            return new Fractions(num, dom, "0", 1);
        var (above, below) = (long.Parse(num.Remove(point, 1)), long.Parse(dom) * (long)Math.Pow(10, num.Length - point - 1));
        return new Fractions(NumberText.Of(above % below), NumberText.Of(below), NumberText.Of(above / below), 1);
    }

    protected void WriteAnswersInWords() =>
        answers = answers.ConvertAll(answer =>
            NumberWords.Of(NumberText.Read(answer) ?? throw new FormatException($"{this}: \"{answer}\" is no number to write in words."))
        );

    /// <summary>The number of a variable ("2") or of a label ("l0"); 0 for what names neither.</summary>
    protected int CountOf(string name)
    {
        var isLabel = name.Contains('l', StringComparison.OrdinalIgnoreCase);
        if (!int.TryParse(name.Replace("l", "", StringComparison.OrdinalIgnoreCase), NumberText.Culture, out var at))
            return 0;
        return isLabel ? int.Parse(convertedlabels[at], NumberText.Culture) : (int)variables[at];
    }
}
