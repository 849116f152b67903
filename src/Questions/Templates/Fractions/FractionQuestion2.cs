using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// A fraction question that can have a widget with answer boxes for the parts of a fraction. In its labels, "@x0@", "@x1@" … are the parts of all
/// fractions in order. Text after "##" is appended to the result: "#@f0@ show @f0@## \%" is the first fraction with a percent sign.
/// </summary>
public partial class FractionQuestion2(Template template, bool limitDigits = false) : FractionQuestion(template with { imagesCount = 1 })
{
    /// <summary>The number of the widget with answer boxes; negative if there is none.</summary>
    public readonly int qusPrefabNumber = template.qusPrefabNum;
    public override int WidgetNumber => qusPrefabNumber;

    /// <summary>Whether labels in the question's text are truncated to the question's maximum of decimal places.</summary>
    public readonly bool limitDigits = limitDigits;

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        // the screen letter, which is only stored: "A" is for questions with a picture, "D" for questions with answer boxes
        if (imageNumber != 0)
            questionState = "A";
        if (qusPrefabNumber < 0)
            return;
        questionState = "D";
        Widget.Show(this, textQuestion);
    }

    /// <summary>
    /// Evaluates the labels and inserts them into the text. Answers can only refer to labels that have a fraction ("@f0@") and don't begin with "##".
    /// </summary>
    private protected override void EvaluateLabels()
    {
        (labelFractions, convertedlabels) = ([], []);
        foreach (var definition in labels ?? [])
        {
            var label = Placeholders.Fill(definition, (kind, index) =>
                kind == 'x' && index < allFracVariables.Count ? NumberText.Format(allFracVariables[index]) : null
            );
            if (!FractionPlaceholderPattern().IsMatch(label))
                convertedlabels.Add(label.StartsWith("##", StringComparison.Ordinal) ? label[2..] : label);
            else if (label.StartsWith("##", StringComparison.Ordinal))
                convertedlabels.Add(operateFractions(label));
            else
            {
                labelFractions.Add(operateFractionsSpical(label));
                convertedlabels.Add(operateFractions(label) + (label.Split("##") is [_, var suffix, ..] ? suffix : ""));
            }
        }
        questionText = Placeholders.Fill(questionText, LabelOf);

        string? LabelOf(char kind, int index) =>
            kind != 'l' || index >= convertedlabels.Count ? null
            : limitDigits ? LimitDecimalPlaces(convertedlabels[index])
            : convertedlabels[index];
    }

    [GeneratedRegex(@"@f\d+@")]
    private static partial Regex FractionPlaceholderPattern();

    private protected override string EvaluateRightAnswer(string expression)
    {
        var value = operateFractionsSpical(expression);
        return (qusPrefabNumber >= 0, answersCount) switch
        {
            (true, 3) => $"{value.trueNum}!{value.num}!{value.dom}",
            (true, 2) => $"{value.num}!{value.dom}",
            (true, _) => value.getFrac2(useSign, editFracSize, newFracSize),
            _ => ToTex(value, withSign: false),
        };
    }
}
