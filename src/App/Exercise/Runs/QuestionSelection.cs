namespace Vantoq.App;

public enum Difficulty
{
    Easy,
    Moderate,
    Hard,
}

/// <summary>One variant of a question, such as "1586_2", with the lesson for which it is asked.</summary>
public sealed record QuestionInstance(string Id, string Lesson, Difficulty Difficulty)
{
    public static (int Number, int State) Read(string id) =>
        id.Split('_') is [var number, var state] ? (int.Parse(number, NumberText.Culture), int.Parse(state, NumberText.Culture)) : default;
}

/// <summary>
/// Hands out the questions of an exercise: half of them easy, then moderate, then hard ones; lessons have equal shares. Within a lesson
/// and a difficulty the order is random, but what was wrong in the practice before comes first, and what was right there comes last. A question comes
/// again only when all others have had their turn, those of other difficulties, too.
/// </summary>
public sealed class QuestionSelection
{
    sealed class Pool(ILookup<string, bool> before)
    {
        readonly List<string> fresh = [],
            shown = [];
        string last = "";
        public bool IsEmpty => fresh.Count + shown.Count == 0;
        public int Fresh => fresh.Count;

        public void Add(string id) => fresh.Add(id);

        public void Forget(string id)
        {
            fresh.Remove(id);
            shown.Remove(id);
        }

        public string Draw()
        {
            if (fresh.Count == 0)
            {
                fresh.AddRange(shown);
                shown.Clear();
            }
            Chance.Shuffle(fresh);
            last = fresh.MinBy(id =>
                id == last ? 3
                : !before.Contains(id) ? 1
                : before[id].Contains(false) ? 0
                : 2
            )!;
            fresh.Remove(last);
            shown.Add(last);
            return last;
        }
    }

    sealed class Lesson(ILookup<string, bool> before)
    {
        public readonly Pool[] Pools = [new(before), new(before), new(before)];
        public int Share;
    }

    readonly List<Lesson> lessons = [];

    /// <summary>How many questions of each difficulty are still to come.</summary>
    readonly int[] quotas;
    (Lesson Lesson, int Difficulty)? last;

    /// <param name="before">The practice before: what it asked, and whether the answer was right.</param>
    public QuestionSelection(IEnumerable<QuestionInstance> questions, int count, params IEnumerable<(string Id, bool IsRight)> before)
    {
        var answered = before.ToLookup(answer => answer.Id, answer => answer.IsRight);
        // a question that belongs to several lessons counts only once
        foreach (var ofLesson in questions.DistinctBy(q => q.Id).GroupBy(q => q.Lesson))
        {
            var lesson = new Lesson(answered);
            foreach (var question in ofLesson)
                lesson.Pools[(int)question.Difficulty].Add(question.Id);
            lessons.Add(lesson);
        }
        Chance.Shuffle(lessons); // so the questions that can't be shared equally fall to other lessons each time
        for (int i = 0; i < lessons.Count; i++)
            lessons[i].Share = count / lessons.Count + (i < count % lessons.Count ? 1 : 0);
        int easy = count / 2,
            moderate = (count * 3 + 9) / 10;
        quotas = [easy, moderate, count - easy - moderate];
        MoveQuotas();
        foreach (var (few, many) in new[] { (0, 1), (0, 2), (1, 0), (1, 2), (2, 1), (2, 0) })
            Borrow(few, many);
    }

    /// <summary>Where a difficulty would have to repeat questions, moves a part of its quota to one that has more than it needs.</summary>
    void Borrow(int few, int many)
    {
        int Spare(int difficulty) => lessons.Sum(lesson => lesson.Pools[difficulty].Fresh) - quotas[difficulty];
        var moved = Math.Clamp(-Spare(few), 0, Math.Max(0, Spare(many)));
        quotas[few] -= moved;
        quotas[many] += moved;
    }

    public bool IsEmpty => Enumerable.Range(0, quotas.Length).All(IsUsedUp);

    bool IsUsedUp(int difficulty) => lessons.TrueForAll(lesson => lesson.Pools[difficulty].IsEmpty);

    /// <summary>Moves the quota of a difficulty without questions to the easiest one that has some.</summary>
    void MoveQuotas()
    {
        var giver = Array.FindIndex([0, 1, 2], difficulty => !IsUsedUp(difficulty));
        for (int i = 0; i < quotas.Length; i++)
        {
            if (!IsUsedUp(i))
                continue;
            if (giver >= 0)
                quotas[giver] += quotas[i];
            quotas[i] = 0;
        }
    }

    /// <summary>Null when all have been handed out.</summary>
    public string? Next()
    {
        var difficulty = Array.FindIndex(quotas, quota => quota > 0);
        if (difficulty < 0)
            return null;
        var able = lessons.FindAll(lesson => !lesson.Pools[difficulty].IsEmpty);
        int Rank(Lesson lesson) => (lesson.Pools[difficulty].Fresh > 0 ? 2 : 0) + (lesson.Share > 0 ? 1 : 0);
        var lesson = Chance.One(able.FindAll(lesson => Rank(lesson) == able.Max(Rank)));
        quotas[difficulty]--;
        lesson.Share--;
        last = (lesson, difficulty);
        return lesson.Pools[difficulty].Draw();
    }

    /// <summary>The question handed out last couldn't be shown: it never comes again, and another one takes its place.</summary>
    public void Forget(string id)
    {
        foreach (var pool in lessons.SelectMany(lesson => lesson.Pools))
            pool.Forget(id);
        if (last is var (lesson, difficulty))
        {
            quotas[difficulty]++;
            lesson.Share++;
        }
        last = null;
        MoveQuotas();
    }
}
