namespace Vantoq.Server;

/// <summary>What the answers of an attempt earn: marks for what was asked, and at most the exam's. Whether they are right is somebody else's word.</summary>
static class ExamEarnings
{
    /// <summary>The result as it counts. Where the program couldn't show a question it has asked another one again, so one question can earn its mark twice.</summary>
    public static PracticeRecord Of(PracticeRecord run, IReadOnlyList<ExamQuestion> asked)
    {
        // two rows of one question are worth the same, whichever comes first
        var marks = asked.DistinctBy(question => question.Number).ToDictionary(question => question.Number, question => question.Mark);
        List<AnsweredQuestion> counted = [.. run.Answers.Where(answer => marks.ContainsKey(answer.Number)).Take(asked.Count)];
        var right = counted.FindAll(answer => answer.IsRight);
        return run with
        {
            Answers = counted, Questions = asked.Count, Right = right.Count,
            Score = Math.Min(right.Sum(answer => marks[answer.Number]), asked.Sum(question => question.Mark)),
        };
    }
}
