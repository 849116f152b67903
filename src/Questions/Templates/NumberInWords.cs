namespace Vantoq.Questions;

/// <summary>The numbers to choose from are written in words.</summary>
public class numbersToArabicAlphapetQuestion(Template template) : SimpleQuestion(template)
{
    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        WriteAnswersInWords();
    }
}
