using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// A fraction question that can have a widget with boxes: for the numerator and the denominator, or for the whole part too.
/// Its labels can use every drawn number as "@x0@", and have a text behind their value: "#@f0@ show @f0@## \%".
/// </summary>
public partial class FractionQuestion2(Template template, bool limitDigits = false) : FractionQuestion(template with { imagesCount = 1 })
{
    public readonly int qusPrefabNumber = template.qusPrefabNum;
    public override int WidgetNumber => qusPrefabNumber;

    /// <summary>Values of labels have no more decimal places in the text than the question allows.</summary>
    public readonly bool limitDigits = limitDigits;

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        if (imageNumber != 0)
            questionState = "A";
        if (qusPrefabNumber < 0)
            return;
        questionState = "D";
        Widget.Show(this, textQuestion);
    }

    /// <summary>Labels that begin with "##" are no fractions for the answers to use.</summary>
    private protected override void FillLabels()
    {
        (labelFractions, convertedlabels) = ([], []);
        foreach (var written in labels ?? [])
        {
            var label = Placeholders.Fill(written, (kind, i) =>
                kind == 'x' && i < allFracVariables.Count ? NumberText.Of(allFracVariables[i]) : null
            );
            if (!HasFraction().IsMatch(label))
                convertedlabels.Add(label.StartsWith("##", StringComparison.Ordinal) ? label[2..] : label);
            else if (label.StartsWith("##", StringComparison.Ordinal))
                convertedlabels.Add(operateFractions(label));
            else
            {
                labelFractions.Add(operateFractionsSpical(label));
                convertedlabels.Add(operateFractions(label) + (label.Split("##") is [_, var behind, ..] ? behind : ""));
            }
        }
        questionText = Placeholders.Fill(questionText, LabelOf);

        string? LabelOf(char kind, int i) =>
            kind != 'l' || i >= convertedlabels.Count ? null
            : limitDigits ? Shortened(convertedlabels[i])
            : convertedlabels[i];
    }

    [GeneratedRegex(@"@f\d+@")]
    private static partial Regex HasFraction();

    private protected override string RightResult(string expression)
    {
        var value = operateFractionsSpical(expression);
        return (qusPrefabNumber >= 0, answersCount) switch
        {
            (true, 3) => $"{value.trueNum}!{value.num}!{value.dom}",
            (true, 2) => $"{value.num}!{value.dom}",
            (true, _) => value.getFrac2(useSign, editFracSize, newFracSize),
            _ => Tex(value, withSign: false),
        };
    }
}
