namespace Vantoq.Server;

/// <summary>
/// A question that an exam can ask. <paramref name="LessonPosition"/> is a number that sorts questions by grade, unit and lesson.
/// <paramref name="Mark"/> is the mark that the teacher has set; in a selected question, it is the mark by the exam's settings.
/// </summary>
sealed record ExamQuestion(
    long QuestionId,
    Mastery Difficulty,
    long LessonPosition,
    long SkillId,
    int Mark = 1,
    string DrawnValues = "",
    string AnswerMethods = "",
    long SectionId = 0
);

/// <summary>Selects the questions of one attempt, and puts them in order.</summary>
/// <param name="examId">Decides the order in which skills take turns: the same for all pupils of an exam, and another one in other exams.</param>
sealed class ExamQuestionSelector(ExamSettings settings, Random random, long examId = 0)
{
    /// <summary>
    /// Selects random questions of the difficulties that the settings ask for, evenly from all skills. If there are too few questions, some are
    /// repeated with other numbers. If a difficulty has too few, the nearest one replaces it, but with the mark of the missing difficulty, so that
    /// everybody can reach the same total.
    /// </summary>
    public List<ExamQuestion> SelectRandomly(IEnumerable<ExamQuestion> available)
    {
        var remainingQuestions = Shuffle(available.DistinctBy(question => question.QuestionId));
        var remainingDifficulties = settings.DifficultiesToDraw().ToList();
        var selected = new List<ExamQuestion>();
        long[] skillIds = [.. remainingQuestions.Select(question => question.SkillId).Distinct().Order()];
        new Random((int)examId).Shuffle(skillIds);
        // skills take turns: among questions whose difficulty suits equally well, the skill with the lowest number in this dictionary is next
        var nextTurnBySkill = skillIds.Index().ToDictionary(turn => turn.Item, turn => turn.Index);
        if (settings.IsEnabled(ExamOption.CoverAllSkills))
        {
            // in each round, every skill gets one question, as long as it has any left and the exam needs more
            for (
                int i = 0;
                i < settings[ExamOption.MinQusPerSkills] && remainingQuestions.Count > 0 && remainingDifficulties.Count > 0;
                i++
            )
                foreach (var skillId in skillIds)
                    TrySelect(question => question.SkillId == skillId);
        }
        while (TrySelect(_ => true)) { }
        for (int i = 0; selected.Count > 0 && remainingDifficulties.Count > 0; i++)
            Add(selected[i]);
        return Sort(selected);

        // selects one question; if no question of a difficulty is left, selects one of the nearest difficulty instead
        bool TrySelect(Func<ExamQuestion, bool> isSuitable)
        {
            var difficulties = remainingDifficulties.Distinct().ToList();
            int Distance(ExamQuestion question) => difficulties.Min(difficulty => Math.Abs(difficulty - question.Difficulty));
            if (
                difficulties.Count == 0
                || remainingQuestions
                    .Where(isSuitable)
                    .MinBy(candidate => (Distance(candidate), nextTurnBySkill[candidate.SkillId], candidate.Difficulty))
                    is not { } question
            )
                return false;
            remainingQuestions.Remove(question);
            nextTurnBySkill[question.SkillId] += skillIds.Length;
            Add(question);
            return true;
        }
        void Add(ExamQuestion question)
        {
            var difficulty = remainingDifficulties.MinBy(difficulty => Math.Abs(difficulty - question.Difficulty));
            remainingDifficulties.Remove(difficulty);
            selected.Add(question with { Mark = settings.MarkOfQuestion(difficulty, question.Mark) });
        }
    }

    /// <summary>Puts the questions that the teacher has chosen into the order that the settings ask for. Sections keep their order.</summary>
    public List<ExamQuestion> Arrange(IEnumerable<ExamQuestion> chosen) =>
        [
            .. chosen
                .Take(settings.QuestionCount)
                .Select(question => question with { Mark = settings.MarkOfQuestion(question.Difficulty, question.Mark) })
                .GroupBy(question => question.SectionId)
                .SelectMany(Sort),
        ];

    List<ExamQuestion> Sort(IEnumerable<ExamQuestion> questions) =>
        [
            .. (settings.IsEnabled(ExamOption.UseSameOrderForQus) ? questions : Shuffle(questions))
                .OrderBy(question => settings.IsEnabled(ExamOption.OrderByLessons) ? question.LessonPosition : 0)
                .ThenBy(question => settings.IsEnabled(ExamOption.OrderBySimplicity) ? question.Difficulty : 0),
        ];

    List<ExamQuestion> Shuffle(IEnumerable<ExamQuestion> questions)
    {
        var shuffled = questions.ToArray();
        random.Shuffle(shuffled);
        return [.. shuffled];
    }
}
