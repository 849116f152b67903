namespace Vantoq.Server;

/// <summary>What the answers of an attempt earn. Whether they are right is somebody else's word.</summary>
static class ExamEarnings
{
    /// <summary>
    /// The result as it counts. Each place in the exam has its mark: where the program couldn't show the question that belongs there, it has asked another one of them.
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
