namespace Vantoq.Questions;

// Class names for question banks. "Tex" in a name means that the texts have formulas, "2" that the question has groups of limitations.

public class TexSimpleQuestion(Template template) : SimpleQuestion(template);

public class SimpleQuestion2(Template template) : SimpleQuestion(template);

public class TexSimpleQuestion2(Template template) : SimpleQuestion(template);

/// <summary>A template question that is always stored with the same screen letter (<see cref="Question.questionState"/>).</summary>
public class SimpleQuestionNewState(Template template, string newState) : SimpleQuestion(template)
{
    public string newState = newState;

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        questionState = newState;
    }
}

public class TexSimpleQuestionNewState(Template template, string newState) : SimpleQuestionNewState(template, newState);
