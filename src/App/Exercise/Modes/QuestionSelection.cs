namespace Vantoq.App;

public enum Difficulty
{
    Easy,
    Moderate,
    Hard,
}

/// <summary>A variant of a question. The id "1586_2" means variant 2 of question 1586.</summary>
public sealed record QuestionVariant(string Id, string LessonId, Difficulty Difficulty)
{
    public static (int QuestionId, int Variant) ParseId(string id) =>
        id.Split('_') is [var questionId, var variant]
            ? (int.Parse(questionId, NumberText.Culture), int.Parse(variant, NumberText.Culture))
            : default;
}

/// <summary>
/// Selects the questions of a practice: the first half is easy, then moderate and hard questions follow. All lessons get equal shares. Within a
/// lesson and a difficulty the order is random, but questions that were answered wrongly in the previous practice come first, and questions that were
/// answered rightly come last. A question is only repeated when no others of its difficulty are left.
/// </summary>
public sealed class QuestionSelection
{
    /// <summary>The questions of one lesson and one difficulty. No question is chosen again before all of them were shown.</summary>
    sealed class QuestionPool(ILookup<string, bool> previousAnswers)
    {
        readonly List<string> unshownIds = [],
            shownIds = [];
        string lastId = "";
        public bool IsEmpty => unshownIds.Count + shownIds.Count == 0;
        public int UnshownCount => unshownIds.Count;

        public void Add(string id) => unshownIds.Add(id);

        public void Remove(string id)
        {
            unshownIds.Remove(id);
            shownIds.Remove(id);
        }

        public string ChooseNext()
        {
            if (unshownIds.Count == 0)
            {
                unshownIds.AddRange(shownIds);
                shownIds.Clear();
            }
            RandomSource.Shuffle(unshownIds);
            // the lowest value comes first: 0 answered wrongly in the previous practice, 1 not asked there, 2 answered rightly, 3 chosen just now
            lastId = unshownIds.MinBy(id =>
                id == lastId ? 3
                : !previousAnswers.Contains(id) ? 1
                : previousAnswers[id].Contains(false) ? 0
                : 2
            )!;
            unshownIds.Remove(lastId);
            shownIds.Add(lastId);
            return lastId;
        }
    }

    /// <summary>The questions of a lesson by their difficulty, and how many more are to be asked so that all lessons get equal shares.</summary>
    sealed class Lesson(ILookup<string, bool> previousAnswers)
    {
        public readonly QuestionPool[] Pools = [new(previousAnswers), new(previousAnswers), new(previousAnswers)];
        public int RemainingShare;
    }

    readonly List<Lesson> lessons = [];

    /// <summary>How many questions of each difficulty are still to be asked.</summary>
    readonly int[] quotas;
    (Lesson Lesson, int Difficulty)? lastChoice;

    /// <param name="previousAnswers">The questions of the previous practice, each with whether it was answered rightly.</param>
    public QuestionSelection(
        IEnumerable<QuestionVariant> questions,
        int questionCount,
        params IEnumerable<(string Id, bool IsRight)> previousAnswers
    )
    {
        var answersById = previousAnswers.ToLookup(answer => answer.Id, answer => answer.IsRight);
        // a question that belongs to several lessons is only used for the first of them
        foreach (var lessonQuestions in questions.DistinctBy(question => question.Id).GroupBy(question => question.LessonId))
        {
            var lesson = new Lesson(answersById);
            foreach (var question in lessonQuestions)
                lesson.Pools[(int)question.Difficulty].Add(question.Id);
            lessons.Add(lesson);
        }
        RandomSource.Shuffle(lessons); // if the questions can't be divided equally, random lessons get one more
        for (int i = 0; i < lessons.Count; i++)
            lessons[i].RemainingShare = questionCount / lessons.Count + (i < questionCount % lessons.Count ? 1 : 0);
        // about 50 % easy, 30 % moderate and 20 % hard questions
        int easyCount = questionCount / 2,
            moderateCount = (questionCount * 3 + 9) / 10;
        quotas = [easyCount, moderateCount, questionCount - easyCount - moderateCount];
        MoveUnusableQuotas();
        // 0 is easy, 1 moderate, 2 hard
        foreach (var (scarceDifficulty, plentifulDifficulty) in new[] { (0, 1), (0, 2), (1, 0), (1, 2), (2, 1), (2, 0) })
            MoveMissingQuota(scarceDifficulty, plentifulDifficulty);
    }

    /// <summary>
    /// If a difficulty has fewer questions than its quota, another difficulty with spare questions takes over the missing part of the quota.
    /// </summary>
    void MoveMissingQuota(int scarceDifficulty, int plentifulDifficulty)
    {
        int SpareCount(int difficulty) => lessons.Sum(lesson => lesson.Pools[difficulty].UnshownCount) - quotas[difficulty];
        var movedCount = Math.Clamp(-SpareCount(scarceDifficulty), 0, Math.Max(0, SpareCount(plentifulDifficulty)));
        quotas[scarceDifficulty] -= movedCount;
        quotas[plentifulDifficulty] += movedCount;
    }

    public bool IsEmpty => Enumerable.Range(0, quotas.Length).All(IsUsedUp);

    bool IsUsedUp(int difficulty) => lessons.TrueForAll(lesson => lesson.Pools[difficulty].IsEmpty);

    /// <summary>Moves the quotas of difficulties without questions to the easiest difficulty that has some.</summary>
    void MoveUnusableQuotas()
    {
        var easiestDifficulty = Array.FindIndex([0, 1, 2], difficulty => !IsUsedUp(difficulty));
        for (int i = 0; i < quotas.Length; i++)
        {
            if (!IsUsedUp(i))
                continue;
            if (easiestDifficulty >= 0)
                quotas[easiestDifficulty] += quotas[i];
            quotas[i] = 0;
        }
    }

    /// <summary>Returns the id of the next question, or null if all questions of the practice have been chosen.</summary>
    public string? ChooseNext()
    {
        var difficulty = Array.FindIndex(quotas, quota => quota > 0);
        if (difficulty < 0)
            return null;
        var availableLessons = lessons.FindAll(lesson => !lesson.Pools[difficulty].IsEmpty);
        // prefers lessons with questions that weren't shown yet, and among these the lessons that haven't had their equal share of the practice
        int PriorityOf(Lesson lesson) => (lesson.Pools[difficulty].UnshownCount > 0 ? 2 : 0) + (lesson.RemainingShare > 0 ? 1 : 0);
        var lesson = RandomSource.Pick(availableLessons.FindAll(lesson => PriorityOf(lesson) == availableLessons.Max(PriorityOf)));
        quotas[difficulty]--;
        lesson.RemainingShare--;
        lastChoice = (lesson, difficulty);
        return lesson.Pools[difficulty].ChooseNext();
    }

    /// <summary>Removes the question that was chosen last, because it can't be asked. Another question can be chosen in its place.</summary>
    public void Remove(string id)
    {
        foreach (var pool in lessons.SelectMany(lesson => lesson.Pools))
            pool.Remove(id);
        if (lastChoice is var (lesson, difficulty))
        {
            quotas[difficulty]++;
            lesson.RemainingShare++;
        }
        lastChoice = null;
        MoveUnusableQuotas();
    }
}
