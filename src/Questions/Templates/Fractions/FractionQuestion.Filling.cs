using System.Text.RegularExpressions;

namespace Vantoq.Questions;

public partial class FractionQuestion
{
    /// <summary>Fills the instance's values into the text and the answers. The right answer comes first.</summary>
    public virtual void fillVar()
    {
        (questionText, correctAnswer) = (basicText, trueAnswer);
        choicesMethod = ignoreChoices ? [] : [.. WrongFormulas];
        FillLabels();
        InAllTexts(FillVariables);
        WorkOutAnswers();
        InAllTexts(FillFractions);
        choicesMethod = choicesMethod.ConvertAll(Shortened);
        answers = ignoreChoices ? [Shortened(correctAnswer)] : WithWrongAnswers(Shortened(correctAnswer));
    }

    void InAllTexts(Func<string, string> fill)
    {
        (questionText, correctAnswer) = (fill(questionText), fill(correctAnswer));
        choicesMethod = [.. choicesMethod.Select(fill)];
    }

    string FillVariables(string text) =>
        Placeholders.Fill(text, (kind, k) => kind == 'x' && k < variables.Count ? NumberText.Of(variables[k]) : null);

    string FillFractions(string text) =>
        Placeholders.Fill(text, (kind, k) =>
            kind == 'f' && k < fracvariables.Count ? Tex(Fraction(fracvariables[k]), withSign: false) : null
        );

    private protected string Tex(Fractions fraction, bool withSign, bool withSize = false) =>
        ignoreDomIfOne ? fraction.getFrac2(withSign, withSize, newFracSize) : fraction.getFrac(withSign, withSize, newFracSize);

    /// <summary>A label can use the labels before it.</summary>
    private protected virtual void FillLabels()
    {
        if (labels == null || imagesCount == -1)
            return;
        (labelFractions, convertedlabels) = ([], []);
        foreach (var label in labels)
        {
            labelFractions.Add(label.StartsWith("##", StringComparison.Ordinal) ? new Fractions() : operateFractionsSpical(label));
            convertedlabels.Add(operateFractions(label));
        }
        questionText = Placeholders.Fill(questionText, (kind, k) => kind == 'l' ? convertedlabels.ElementAtOrDefault(k) : null);
    }

    /// <summary>All five wrong answers are worked out, so that each differs from those before it whichever are offered.</summary>
    void WorkOutAnswers()
    {
        List<string> made = [];
        correctAnswer = WithResult(correctAnswer, text => Shortened(RightResult(text)), made);
        choicesMethod = choicesMethod.ConvertAll(formula =>
            WithResult(formula, text => replaceIfContainedInChoices(Shortened(operateFractions(text)), made), made)
        );
    }

    private protected virtual string RightResult(string expression) => operateFractions(expression);

    static string WithResult(string formula, Func<string, string> workOut, List<string> made)
    {
        if (!formula.Contains('#') || formula.StartsWith("##", StringComparison.Ordinal))
            return formula.Replace("##", "");
        if (formula.Split('#', 3) is not [var before, var expression, var after])
            throw new FormatException($"\"{formula}\" has an expression without an end.");
        made.Add(workOut(expression));
        return before + made[^1] + after;
    }

    /// <summary>Numbers show no more decimal places than the question allows, in right answers as in wrong ones. Other texts stay whole.</summary>
    private protected string Shortened(string answer) =>
        Arithmetic.TryRead(answer, out _) ? TruncateToNDecimalPlaces(answer, numOfDecimalPlaces) : answer;

    /// <summary>Between two "#" stands an expression over fractions, or a calculation.</summary>
    public override string doOperatorAndFillVars(string text, out double numiricValue)
    {
        numiricValue = 0;
        if (text.StartsWith("##", StringComparison.Ordinal))
            return convertStringToFrac(text[2..]);
        return text.Contains("@f") ? operateFractions(text.Trim('#')) : base.doOperatorAndFillVars(text, out numiricValue);
    }

    public override string Filled(string text) =>
        FillFractions(FillVariables(Placeholders.Fill(text, (kind, k) => kind == 'l' ? convertedlabels.ElementAtOrDefault(k) : null)));

    /// <summary>Fills another text with the values of this instance.</summary>
    public virtual string convertStringToFrac(string text) => FillFractions(WithResult(FillVariables(text), operateFractions, []));

    // ---- wrong answers that differ

    /// <summary>Makes a wrong answer greater by one until it differs from the answers made before it: from their texts, or also from their values.</summary>
    public virtual string replaceIfContainedInChoices(string choice, List<string> choices)
    {
        if (Read(choice) is not { } read)
            return choice;
        var (sign, size) = read;
        if (!mustSimplify)
            size.simplify();
        var amongDecimals = choice.Contains('.') && !choices.Exists(other => other.Contains("frac"));
        while (mustSimplify ? choices.Contains(choice) : choices.Exists(IsEqual))
        {
            size.trueNum = NumberText.Of(long.Parse(size.trueNum, NumberText.Culture) + 1);
            var next = new Fractions(size.num, size.dom, size.trueNum, sign);
            if (amongDecimals)
                next.convertFracToDec();
            choice = Tex(next, useSign || sign < 0, editFracSize);
        }
        return choice;

        bool IsEqual(string other)
        {
            if (Read(other) is not { } made || made.Sign != sign)
                return false;
            made.Size.simplify();
            return (made.Size.trueNum, made.Size.num, made.Size.dom) == (size.trueNum, size.num, size.dom);
        }
    }

    /// <summary>Reads a number or the formula of a fraction; null for any other text.</summary>
    static (int Sign, Fractions Size)? Read(string text)
    {
        var written = Written().Match(Spacing().Replace(text, ""));
        if (!written.Success)
            return null;
        string Part(string name, string missing) => written.Groups[name] is { Success: true } part ? part.Value.TrimStart('-') : missing;
        var size = new Fractions(Part("n", "0"), Part("d", "1"), Part("whole", "0"), 1);
        size.convertDecToFrac();
        return (text.Count(sign => sign == '-') % 2 == 1 ? -1 : 1, size);
    }

    [GeneratedRegex(@"\\fontsize\{[^}]*\}|[\\ ]")]
    private static partial Regex Spacing();

    [GeneratedRegex(@"^-?(?<whole>\d{1,15}(\.\d{1,12})?)?(frac\{(?<n>-?\d+)\}\{(?<d>-?\d+)\})?$")]
    private static partial Regex Written();
}
