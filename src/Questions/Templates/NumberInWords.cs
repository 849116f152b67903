namespace Vantoq.Questions;

/// <summary>A template question whose answer choices are numbers written in words.</summary>
public class numbersToArabicAlphapetQuestion(Template template) : SimpleQuestion(template)
{
    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        WriteAnswersInWords();
    }
}
