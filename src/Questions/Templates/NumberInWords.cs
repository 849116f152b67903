namespace Vantoq.Questions;

/// <summary>The numbers to choose from are written in words.</summary>
public class numbersToArabicAlphapetQuestion(Template template) : SimpleQuestion(template)
{
    /// <summary>Wrong words resemble the right ones. On the other side of the number would stand what nobody reads: 127 isn't "sixty-four".</summary>
    protected override int DrawSides(List<decimal> numbers, List<string> choices) => 0;

    public override void prepareUI(SceneObject? textQuestion)
    {
        base.prepareUI(textQuestion);
        WriteAnswersInWords();
    }
}
