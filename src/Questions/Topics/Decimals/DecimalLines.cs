namespace Vantoq.Questions.Topics;

/// <summary>Which fraction of ten animals eats meat, or plants? The answer is a point on a line from 0 to 1. The first variable counts the lions.</summary>
public sealed class NumberLine1(Template template, NumberLineAnswerProperties numberLineAnswerProperties)
    : NumberLineSimpleQuestion(template, numberLineAnswerProperties)
{
    const int Animals = 10;
    public override IEnumerable<string?> AlsoShown => [NumberText.Of(variables[0])];

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        var lions = (int)variables[0];
        textQuestion?.Add(Figure.Shown(new SortsFigure(["lion", "sheep"], [lions, Animals - lions], ["white"], 5)));
    }
}

/// <summary>Two decimals are compared with the help of a line from 0 to 1.</summary>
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
