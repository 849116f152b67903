namespace Vantoq.Server;

/// <summary>What the answers of an attempt earn: marks for what was asked, and at most the exam's. Whether they are right is somebody else's word.</summary>
static class ExamEarnings
{
    /// <summary>The result as it counts. Where the program couldn't show a question it has asked another one again, so one question can earn its mark twice.</summary>
    public static PracticeRecord Of(PracticeRecord run, IReadOnlyList<ExamQuestion> asked)
    {
        // a question that is asked twice can be worth more the second time
        var marks = asked.GroupBy(question => question.Number, question => question.Mark).ToDictionary(rows => rows.Key, rows => rows.ToArray());
        List<AnsweredQuestion> counted = [.. run.Answers.Where(answer => marks.ContainsKey(answer.Number)).Take(asked.Count)];
        return run with
        {
            Answers = counted, Questions = asked.Count, Right = counted.Count(answer => answer.IsRight),
            Score = Math.Min(counted.GroupBy(answer => answer.Number).Sum(answers => Earned([.. answers], marks[answers.Key])), asked.Sum(question => question.Mark)),
        };
    }
    static int Earned(List<AnsweredQuestion> answers, int[] marks) => answers.Index().Sum(answer => answer.Item.IsRight ? marks[answer.Index % marks.Length] : 0);
}
