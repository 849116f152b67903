namespace Vantoq.App;

static class Answering
{
    /// <summary>The answer as results store it. Where many answers are right, the question's second one holds their conditions.</summary>
    public static AnsweredQuestion Answered(this Question question, int number, int method, string given, bool isRight)
    {
        var hasTwo = question is { answerNum: 2, theSecondCorrectAnswer: not "" } && method != AnswerMethods.FillWhere;
        var right = hasTwo ? $"{question.theCorrectAnswer}!{question.theSecondCorrectAnswer}" : question.theCorrectAnswer;
        string[] values = [.. question.getValues(), NumberText.Of(question.getState())];
        return new(number, string.Join('!', values), given, ArabicForms.ToStored(right), isRight, method);
    }
}
