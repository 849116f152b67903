namespace Vantoq.Questions;

/// <summary>A question's settings for one way to answer. Each way has a class of its own that derives from this one.</summary>
public class AnswerProperties
{
    public int answerType;
}
