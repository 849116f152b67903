namespace Vantoq.Questions.Topics;

/// <summary>
/// The pupil marks the share of meat or plant eaters among ten animals on a line from 0 to 1. The first variable is the number of lions.
/// </summary>
public sealed class NumberLine1(Template template, NumberLineAnswerProperties numberLineAnswerProperties)
    : NumberLineSimpleQuestion(template, numberLineAnswerProperties)
{
    const int AnimalCount = 10;
    public override IEnumerable<string?> AdditionalContent => [NumberText.Format(variables[0])];

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        var lions = (int)variables[0];
        textQuestion?.Add(Figure.CreateWidget(new CountableThingsFigure(["lion", "sheep"], [lions, AnimalCount - lions], ["white"], 5)));
    }
}

/// <summary>Asks for the comparison sign between two decimals, which a number line from 0 to 1 helps to find.</summary>
public sealed class NumberLine2(Template template, NumberLineAnswerProperties numberLineAnswerProperties)
    : NumberLineSimpleQuestion(template, numberLineAnswerProperties)
{
    public override void checkAnswer()
    {
        base.checkAnswer();
        theCorrectAnswer =
            variables[0] < variables[1] ? "<"
            : variables[0] > variables[1] ? ">"
            : "=";
    }
}
