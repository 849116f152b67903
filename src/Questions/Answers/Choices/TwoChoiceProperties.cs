namespace Vantoq.Questions;

/// <summary>The settings for two choices (answer method 8): whether they are plain texts instead of formulas.</summary>
public class TwoChoiceAnswerMethodProperties(bool useTMPTxt) : AnswerProperties
{
    public bool useTMPTxt = useTMPTxt;
}
