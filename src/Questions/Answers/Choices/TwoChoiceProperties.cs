namespace Vantoq.Questions;

/// <summary>Two choices (method 8): plain text instead of formulas.</summary>
public class TwoChoiceAnswerMethodProperties(bool useTMPTxt) : AnswerProperties
{
    public bool useTMPTxt = useTMPTxt;
}
