namespace Vantoq.Stock;

/// <summary>Gathers the questions of whole lessons, and compares the lessons with those of the server.</summary>
public sealed class LessonsGeneralMgr
{
    static readonly Lazy<IReadOnlyDictionary<int, LessonSet>> all = new(() => LessonSets.All.ToDictionary(set => set.Lesson));

    /// <summary>All lessons by the server's numbers for them, in the order of grades, units and lessons.</summary>
    public static IReadOnlyDictionary<int, LessonSet> Lessons => all.Value;

    /// <summary>What the last call of <see cref="prepareQuestions"/> gathered. Where lessons share a number, the first one's question stays.</summary>
    public Dictionary<int, Question> questionsForExam { get; } = [];
    public Dictionary<int, string> questionsAnswerTypesForExam { get; } = [];

    /// <summary>The names of the lessons gathered.</summary>
    public List<string> assetBundlesToLoad { get; } = [];
    public List<List<string>> allLessonsQuestions { get; } = [];

    /// <summary>Gathers lessons, "254,255". For "-1" those that hold the given questions: "1930_1" is the first variant of question 1930.</summary>
    public void prepareQuestions(string lessonsidStr, IEnumerable<string> questionsNum)
    {
        assetBundlesToLoad.Clear();
        questionsForExam.Clear();
        questionsAnswerTypesForExam.Clear();
        if (lessonsidStr == "-1")
        {
            getQuestionsByNumber(questionsNum);
            return;
        }
        var lessons = lessonsidStr
            .Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(id => int.Parse(id, NumberText.Culture))
            .ToList();
        if (lessons.Count == 0)
            Log.Error("Getting Questions Error :\n No Lessons Id Received, Check the string that is sent from (TheMain) Script.");
        foreach (var lesson in lessons)
            Gather(Lessons[lesson]);
    }

    void getQuestionsByNumber(IEnumerable<string> instances)
    {
        foreach (var number in instances.Select(instance => instance.Split('_')[0]))
            if (
                !questionsAnswerTypesForExam.ContainsKey(int.Parse(number, NumberText.Culture))
                && Lessons.Values.FirstOrDefault(set => set.haveAnyOfThisQus(number)) is { } lesson
            )
                Gather(lesson);
    }

    void Gather(LessonSet lesson)
    {
        foreach (var (number, question) in lesson.getQuestions())
            questionsForExam.TryAdd(number, question);
        foreach (var (number, ways) in lesson.getQuestionsAnswerTypes())
            questionsAnswerTypesForExam.TryAdd(number, ways);
        assetBundlesToLoad.Add(lesson.Name);
    }

    /// <summary>Asks the server which questions its lessons have, and logs those that are missing here.</summary>
    public void TryCheckQuestion() => QusController.TryCheckQuestions(SignedIn.Account, allLessonsQuestions, CheckQuestion);

    public void CheckQuestion(string message)
    {
        const string noLesson = "-1";
        if (message.Contains("error", StringComparison.OrdinalIgnoreCase))
        {
            Log.Error("Error in getting questions data : " + message);
            return;
        }
        var unknown = "";
        foreach (
            var lesson in allLessonsQuestions
                .Where(row => row[1] != noLesson)
                .GroupBy(row => int.Parse(row[1], NumberText.Culture), row => row[0])
        )
            if (Lessons.TryGetValue(lesson.Key, out var set))
                set.isAllQuestionExists(lesson);
            else
                unknown += $"Lesson with id = {lesson.Key} dont have a class !\n";
        if (unknown != "")
            Log.Error(unknown);
    }
}
