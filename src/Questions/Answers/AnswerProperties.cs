namespace Vantoq.Questions;

/// <summary>Settings for one answer method that a question carries with it.</summary>
public class AnswerProperties
{
    public int answerType;
}
