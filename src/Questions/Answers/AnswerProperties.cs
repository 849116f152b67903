namespace Vantoq.Questions;

/// <summary>
/// A question's settings for one way to answer. Classes such as <see cref="ClockAnswerProperties"/> derive from this one, and add the settings of
/// their way.
/// </summary>
public class AnswerProperties
{
    public int answerType;
}
