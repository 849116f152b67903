namespace Vantoq.App;

static class QuestionAnswers
{
    /// <summary>
    /// Creates the record of an answer for the stored results. Two right answers of a question are joined by "!". With the answer method FillWhere, a
    /// question has only one right answer: its second text contains the conditions that an answer has to meet.
    /// </summary>
    public static AnsweredQuestion ToAnsweredQuestion(
        this Question question,
        int questionId,
        int methodId,
        string givenAnswer,
        bool isRight
    )
    {
        var hasSecondAnswer = question is { answerNum: 2, theSecondCorrectAnswer: not "" } && methodId != AnswerMethods.FillWhere;
        var rightAnswer = hasSecondAnswer ? $"{question.theCorrectAnswer}!{question.theSecondCorrectAnswer}" : question.theCorrectAnswer;
        string[] values = [.. question.getValues(), NumberText.Format(question.getState())];
        return new(questionId, string.Join('!', values), givenAnswer, StoredAnswerFormat.ToStored(rightAnswer), isRight, methodId);
    }
}
