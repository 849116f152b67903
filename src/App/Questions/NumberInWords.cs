namespace Vantoq.App;

/// <summary>The numbers to choose from are written in words.</summary>
public class numbersToArabicAlphapetQuestion(Template template) : SimpleQuestion(template)
{
    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        answers = answers.ConvertAll(answer
            => NumberWords.Of(NumberText.Read(answer) ?? throw new FormatException($"{this}: \"{answer}\" is no number to write in words.")));
    }
}
