namespace Vantoq.Server;

/// <summary>Marks the answers of an attempt. The pupil's program has already said which of them are right.</summary>
static class ExamMarking
{
    /// <summary>
    /// The result with the exam's marks. Each belongs to a place in the exam: if the program couldn't show its question, it has asked another of the exam's.
    /// </summary>
    public static PracticeRecord Of(PracticeRecord run, IReadOnlyList<ExamQuestion> asked)
    {
        var numbers = asked.Select(question => question.Number).ToHashSet();
        List<AnsweredQuestion> counted = [.. run.Answers.Where(answer => numbers.Contains(answer.Number)).Take(asked.Count)];
        return run with
        {
            Answers = counted,
            Questions = asked.Count,
            Right = counted.Count(answer => answer.IsRight),
            Score = counted.Zip(asked, (answer, question) => answer.IsRight ? question.Mark : 0).Sum(),
        };
    }
}
