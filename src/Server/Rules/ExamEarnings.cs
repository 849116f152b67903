namespace Vantoq.Server;

/// <summary>
/// What the answers of an attempt earn. Whether one is right is the program's word; what was asked, and what it is worth, isn't. Answers to anything else are
/// kept, and count as wrong.
/// </summary>
/// <param name="Run">The result as it counts.</param>
/// <param name="Unasked">How many answers are to something that wasn't asked: more often than it was, or with other numbers than the teacher's.</param>
/// <param name="Substitutes">How many stand for a question that the program couldn't show. Only the program says so.</param>
sealed record ExamEarnings(PracticeRecord Run, int Unasked, int Substitutes)
{
    /// <param name="substitutes">The places of answers, from 1 on.</param>
    public static ExamEarnings Of(PracticeRecord run, IReadOnlyList<ExamQuestion> asked, bool hasSameValues, IReadOnlyCollection<long> substitutes)
    {
        // two rows of one question are worth the same, whichever comes first
        var marks = asked.DistinctBy(question => question.Number).ToDictionary(question => question.Number, question => question.Mark);
        var open = asked.OrderBy(question => question.Values == "").ToList();
        bool Take(AnsweredQuestion answer) => open.Find(question => question.Number == answer.Number
            && (!hasSameValues || question.Values == "" || question.Values == answer.OutOfExam().Values)) is { } question && open.Remove(question);

        var (own, others) = (new HashSet<int>(), new HashSet<int>());
        foreach (var (place, answer) in run.Answers.Index()) if (!substitutes.Contains(place + 1) && Take(answer)) own.Add(place);
        // whoever sends more answers than were asked has lacked no question, and would hide the one that was avoided behind an empty answer
        var missing = run.Answers.Count <= asked.Count ? open.Count : 0;
        foreach (var (place, answer) in run.Answers.Index())
            if (substitutes.Contains(place + 1) && others.Count < missing && marks.ContainsKey(answer.Number)) others.Add(place);

        List<AnsweredQuestion> counted = [.. run.Answers.Select((answer, place) => answer with { IsRight = answer.IsRight && (own.Contains(place) || others.Contains(place)) })];
        var right = counted.FindAll(answer => answer.IsRight);
        return new(run with
        {
            Answers = counted, Questions = asked.Count, Right = right.Count,
            Score = Math.Min(right.Sum(answer => marks[answer.Number]), asked.Sum(question => question.Mark)),
        }, run.Answers.Count - own.Count - others.Count, others.Count);
    }
}
