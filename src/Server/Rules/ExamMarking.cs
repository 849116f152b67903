namespace Vantoq.Server;

/// <summary>Works out the marks of an attempt. The pupil's program has already decided which answers are right.</summary>
static class ExamMarking
{
    /// <summary>
    /// Returns the result with the exam's marks. A mark belongs to a position in the exam, not to a question: if the program couldn't show a
    /// question, it has asked another of the exam's questions at this position.
    /// </summary>
    public static PracticeRecord MarkAnswers(PracticeRecord practice, IReadOnlyList<ExamQuestion> askedQuestions)
    {
        var askedQuestionIds = askedQuestions.Select(question => question.QuestionId).ToHashSet();
        List<AnsweredQuestion> countedAnswers =
        [
            .. practice.Answers.Where(answer => askedQuestionIds.Contains(answer.QuestionId)).Take(askedQuestions.Count),
        ];
        return practice with
        {
            Answers = countedAnswers,
            QuestionCount = askedQuestions.Count,
            RightAnswerCount = countedAnswers.Count(answer => answer.IsRight),
            Score = countedAnswers.Zip(askedQuestions, (answer, question) => answer.IsRight ? question.Mark : 0).Sum(),
        };
    }
}
