namespace Vantoq.Questions;

// Template questions under the names that banks use. "Tex" stands for a text with formulas, "2" for groups of limitations.

public class TexSimpleQuestion(Template template) : SimpleQuestion(template);

public class SimpleQuestion2(Template template) : SimpleQuestion(template);

public class TexSimpleQuestion2(Template template) : SimpleQuestion(template);

/// <summary>Always has the same screen layout. Without a letter, the layout stays as it was.</summary>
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
