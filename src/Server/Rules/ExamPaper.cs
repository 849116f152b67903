namespace Vantoq.Server;

/// <summary>
/// A question that an exam can ask. <paramref name="Lesson"/> is the lesson's place in the curriculum, <paramref name="Mark"/> what the teacher gave it, and on a paper
/// what it counts.
/// </summary>
sealed record ExamQuestion(
    long Number,
    Mastery Level,
    long Lesson,
    long Skill,
    int Mark = 1,
    string Values = "",
    string Methods = "",
    long Section = 0
);

/// <summary>Puts the questions of one attempt together.</summary>
/// <param name="exam">The exam's number, which decides the order of skills: the same for all its pupils, and another one in other exams.</param>
sealed class ExamPaper(ExamSettings settings, Random chance, long exam = 0)
{
    /// <summary>
    /// Draws questions of the wished difficulties, evenly from all skills; only which ones is left to chance. If there are too few, some come again with
    /// other numbers. A substitute has the mark of the difficulty that it stands for, so everybody can reach the same total.
    /// </summary>
    public List<ExamQuestion> Draw(IEnumerable<ExamQuestion> stock)
    {
        var left = Shuffled(stock.DistinctBy(question => question.Number));
        var wished = settings.LevelsToDraw().ToList();
        var drawn = new List<ExamQuestion>();
        long[] skills = [.. left.Select(question => question.Skill).Distinct().Order()];
        new Random((int)exam).Shuffle(skills);
        var turns = skills.Index().ToDictionary(pair => pair.Item, pair => pair.Index);
        if (settings.Has(ExamOption.CoverAllSkills))
        {
            // each skill has its turn before one comes again
            for (int i = 0; i < settings[ExamOption.MinQusPerSkills] && left.Count > 0 && wished.Count > 0; i++)
                foreach (var skill in skills)
                    Take(question => question.Skill == skill);
        }
        while (Take(_ => true)) { }
        for (int i = 0; drawn.Count > 0 && wished.Count > 0; i++)
            Add(drawn[i]);
        return InOrder(drawn);

        // a difficulty that has no question left is made up for by the nearest one
        bool Take(Func<ExamQuestion, bool> suits)
        {
            var levels = wished.Distinct().ToList();
            int Distance(ExamQuestion question) => levels.Min(level => Math.Abs(level - question.Level));
            if (levels.Count == 0 || left.Where(suits).MinBy(one => (Distance(one), turns[one.Skill], one.Level)) is not { } question)
                return false;
            left.Remove(question);
            turns[question.Skill] += skills.Length;
            Add(question);
            return true;
        }
        void Add(ExamQuestion question)
        {
            var wish = wished.MinBy(level => Math.Abs(level - question.Level));
            wished.Remove(wish);
            drawn.Add(question with { Mark = settings.Mark(wish, question.Mark) });
        }
    }

    /// <summary>The teacher's own questions. Sections keep their order.</summary>
    public List<ExamQuestion> Arrange(IEnumerable<ExamQuestion> picked) =>
        [
            .. picked
                .Take(settings.QuestionCount)
                .Select(question => question with { Mark = settings.Mark(question.Level, question.Mark) })
                .GroupBy(question => question.Section)
                .SelectMany(InOrder),
        ];

    List<ExamQuestion> InOrder(IEnumerable<ExamQuestion> questions) =>
        [
            .. (settings.Has(ExamOption.UseSameOrderForQus) ? questions : Shuffled(questions))
                .OrderBy(question => settings.Has(ExamOption.OrderByLessons) ? question.Lesson : 0)
                .ThenBy(question => settings.Has(ExamOption.OrderBySimplicity) ? question.Level : 0),
        ];

    List<ExamQuestion> Shuffled(IEnumerable<ExamQuestion> questions)
    {
        var shuffled = questions.ToArray();
        chance.Shuffle(shuffled);
        return [.. shuffled];
    }
}
