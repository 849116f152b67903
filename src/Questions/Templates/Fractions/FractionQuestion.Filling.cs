using System.Text.RegularExpressions;

namespace Vantoq.Questions;

public partial class FractionQuestion
{
    /// <summary>Computes the text, the labels and the answers of the current instance. The right answer is the first in "answers".</summary>
    public virtual void fillVar()
    {
        (questionText, correctAnswer) = (basicText, trueAnswer);
        choicesMethod = ignoreChoices ? [] : [.. WrongFormulas];
        EvaluateLabels();
        ChangeAllTexts(FillVariables);
        EvaluateAnswers();
        ChangeAllTexts(FillFractions);
        choicesMethod = choicesMethod.ConvertAll(LimitDecimalPlaces);
        answers = ignoreChoices ? [LimitDecimalPlaces(correctAnswer)] : WithWrongAnswers(LimitDecimalPlaces(correctAnswer));
    }

    void ChangeAllTexts(Func<string, string> change)
    {
        (questionText, correctAnswer) = (change(questionText), change(correctAnswer));
        choicesMethod = [.. choicesMethod.Select(change)];
    }

    string FillVariables(string text) =>
        Placeholders.Fill(text, (kind, index) => kind == 'x' && index < variables.Count ? NumberText.Format(variables[index]) : null);

    string FillFractions(string text) =>
        Placeholders.Fill(text, (kind, index) =>
            kind == 'f' && index < fracvariables.Count ? ToTex(ToFraction(fracvariables[index]), withSign: false) : null
        );

    private protected string ToTex(Fractions fraction, bool withSign, bool withFontSize = false) =>
        ignoreDomIfOne ? fraction.getFrac2(withSign, withFontSize, newFracSize) : fraction.getFrac(withSign, withFontSize, newFracSize);

    /// <summary>Evaluates the labels in order, so that a label can refer to earlier ones, and inserts them into the question's text.</summary>
    private protected virtual void EvaluateLabels()
    {
        if (labels == null || imagesCount == -1)
            return;
        (labelFractions, convertedlabels) = ([], []);
        foreach (var label in labels)
        {
            labelFractions.Add(label.StartsWith("##", StringComparison.Ordinal) ? new Fractions() : operateFractionsSpical(label));
            convertedlabels.Add(operateFractions(label));
        }
        questionText = Placeholders.Fill(questionText, (kind, index) => kind == 'l' ? convertedlabels.ElementAtOrDefault(index) : null);
    }

    /// <summary>
    /// Evaluates the right answer and all five wrong ones, and makes each computed wrong answer different from the computed answers before it.
    /// </summary>
    void EvaluateAnswers()
    {
        List<string> previousAnswers = [];
        correctAnswer = ReplaceExpression(correctAnswer, text => LimitDecimalPlaces(EvaluateRightAnswer(text)), previousAnswers);
        choicesMethod = choicesMethod.ConvertAll(formula =>
            ReplaceExpression(
                formula,
                text => replaceIfContainedInChoices(LimitDecimalPlaces(operateFractions(text)), previousAnswers),
                previousAnswers
            )
        );
    }

    private protected virtual string EvaluateRightAnswer(string expression) => operateFractions(expression);

    /// <summary>
    /// Replaces the expression between two "#" by its result, and adds this result to "results". A formula that begins with "##" isn't evaluated.
    /// </summary>
    static string ReplaceExpression(string formula, Func<string, string> evaluate, List<string> results)
    {
        if (!formula.Contains('#') || formula.StartsWith("##", StringComparison.Ordinal))
            return formula.Replace("##", "");
        if (formula.Split('#', 3) is not [var before, var expression, var after])
            throw new FormatException($"\"{formula}\" has an expression without an end.");
        results.Add(evaluate(expression));
        return before + results[^1] + after;
    }

    /// <summary>Truncates a number to the question's maximum of decimal places. Texts that aren't numbers are returned unchanged.</summary>
    private protected string LimitDecimalPlaces(string answer) =>
        Arithmetic.TryParse(answer, out _) ? TruncateToNDecimalPlaces(answer, numOfDecimalPlaces) : answer;

    /// <summary>Evaluates a formula, which is an expression with fractions ("@f0@") or an ordinary calculation.</summary>
    public override string doOperatorAndFillVars(string text, out double numiricValue)
    {
        numiricValue = 0;
        if (text.StartsWith("##", StringComparison.Ordinal))
            return convertStringToFrac(text[2..]);
        return text.Contains("@f") ? operateFractions(text.Trim('#')) : base.doOperatorAndFillVars(text, out numiricValue);
    }

    public override string FillPlaceholders(string text) =>
        FillFractions(
            FillVariables(Placeholders.Fill(text, (kind, index) => kind == 'l' ? convertedlabels.ElementAtOrDefault(index) : null))
        );

    /// <summary>Replaces the placeholders in a text by the instance's values, and evaluates the expression between "#".</summary>
    public virtual string convertStringToFrac(string text) => FillFractions(ReplaceExpression(FillVariables(text), operateFractions, []));

    // ---- making wrong answers different from other answers

    /// <summary>
    /// Adds 1 to a wrong answer until it differs from the given answers. With <see cref="mustSimplify"/>, 2/4 and 1/2 count as different.
    /// </summary>
    public virtual string replaceIfContainedInChoices(string choice, List<string> choices)
    {
        if (ParseChoice(choice) is not { } parsedChoice)
            return choice;
        var (sign, absoluteValue) = parsedChoice;
        if (!mustSimplify)
            absoluteValue.simplify();
        var staysDecimal = choice.Contains('.') && !choices.Exists(other => other.Contains("frac"));
        while (mustSimplify ? choices.Contains(choice) : choices.Exists(IsEqual))
        {
            absoluteValue.trueNum = NumberText.Format(long.Parse(absoluteValue.trueNum, NumberText.Culture) + 1);
            var increasedFraction = new Fractions(absoluteValue.num, absoluteValue.dom, absoluteValue.trueNum, sign);
            if (staysDecimal)
                increasedFraction.convertFracToDec();
            choice = ToTex(increasedFraction, useSign || sign < 0, editFracSize);
        }
        return choice;

        bool IsEqual(string other)
        {
            if (ParseChoice(other) is not { } parsedOther || parsedOther.Sign != sign)
                return false;
            parsedOther.AbsoluteValue.simplify();
            return (parsedOther.AbsoluteValue.trueNum, parsedOther.AbsoluteValue.num, parsedOther.AbsoluteValue.dom)
                == (absoluteValue.trueNum, absoluteValue.num, absoluteValue.dom);
        }
    }

    /// <summary>Parses a number or a fraction in TeX. Returns null for any other text.</summary>
    static (int Sign, Fractions AbsoluteValue)? ParseChoice(string text)
    {
        var match = FractionPattern().Match(SpacingPattern().Replace(text, ""));
        if (!match.Success)
            return null;
        string PartText(string name, string fallback) =>
            match.Groups[name] is { Success: true } part ? part.Value.TrimStart('-') : fallback;
        var absoluteValue = new Fractions(PartText("n", "0"), PartText("d", "1"), PartText("whole", "0"), 1);
        absoluteValue.convertDecToFrac();
        return (text.Count(sign => sign == '-') % 2 == 1 ? -1 : 1, absoluteValue);
    }

    /// <summary>Matches blanks, backslashes and font sizes, which are removed before a TeX fraction is parsed.</summary>
    [GeneratedRegex(@"\\fontsize\{[^}]*\}|[\\ ]")]
    private static partial Regex SpacingPattern();

    /// <summary>
    /// Matches a number or a fraction without blanks and backslashes: "12.5", "frac{2}{3}", "1frac{2}{3}". Group "n" is the numerator, "d" the
    /// denominator.
    /// </summary>
    [GeneratedRegex(@"^-?(?<whole>\d{1,15}(\.\d{1,12})?)?(frac\{(?<n>-?\d+)\}\{(?<d>-?\d+)\})?$")]
    private static partial Regex FractionPattern();
}
