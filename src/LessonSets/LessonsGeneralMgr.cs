namespace Vantoq.Stock;

/// <summary>Creates the questions of selected lessons, and checks whether the lessons have the same questions as on the server.</summary>
public sealed class LessonsGeneralMgr
{
    static readonly Lazy<IReadOnlyDictionary<int, LessonSet>> lazyLessons = new(() => LessonSets.All.ToDictionary(set => set.LessonId));

    /// <summary>All lessons by their ids on the server, sorted by grade, unit and lesson.</summary>
    public static IReadOnlyDictionary<int, LessonSet> Lessons => lazyLessons.Value;

    /// <summary>
    /// The questions that the last call of <see cref="prepareQuestions"/> created. If two lessons have the same question number, the first one's
    /// question is kept.
    /// </summary>
    public Dictionary<int, Question> questionsForExam { get; } = [];

    /// <summary>The ids of suitable answer methods for each of these questions, such as "1,5".</summary>
    public Dictionary<int, string> questionsAnswerTypesForExam { get; } = [];

    /// <summary>The names of the lessons that the last call of <see cref="prepareQuestions"/> selected.</summary>
    public List<string> assetBundlesToLoad { get; } = [];

    /// <summary>The server's answer to <see cref="TryCheckQuestion"/>: rows with a question number and a lesson's id.</summary>
    public List<List<string>> allLessonsQuestions { get; } = [];

    /// <summary>
    /// Creates the questions of the lessons with these ids, such as "254,255". The id "-1" selects the lessons that have the given questions. In a
    /// question number such as "1930_1", the variant after "_" is ignored.
    /// </summary>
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
        var lessonIds = lessonsidStr
            .Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(id => int.Parse(id, NumberText.Culture))
            .ToList();
        if (lessonIds.Count == 0)
            Log.Error("Getting Questions Error :\n No Lessons Id Received, Check the string that is sent from (TheMain) Script.");
        foreach (var lessonId in lessonIds)
            AddLesson(Lessons[lessonId]);
    }

    void getQuestionsByNumber(IEnumerable<string> instances)
    {
        foreach (var number in instances.Select(instance => instance.Split('_')[0]))
            if (
                !questionsAnswerTypesForExam.ContainsKey(int.Parse(number, NumberText.Culture))
                && Lessons.Values.FirstOrDefault(set => set.haveAnyOfThisQus(number)) is { } lesson
            )
                AddLesson(lesson);
    }

    void AddLesson(LessonSet lesson)
    {
        foreach (var (number, question) in lesson.getQuestions())
            questionsForExam.TryAdd(number, question);
        foreach (var (number, answerMethodIds) in lesson.getQuestionsAnswerTypes())
            questionsAnswerTypesForExam.TryAdd(number, answerMethodIds);
        assetBundlesToLoad.Add(lesson.Name);
    }

    /// <summary>Requests the questions of all lessons from the server, and logs errors for questions that are missing in this program.</summary>
    public void TryCheckQuestion() => QusController.TryCheckQuestions(CurrentUser.Account, allLessonsQuestions, CheckQuestion);

    public void CheckQuestion(string message)
    {
        const string noLessonId = "-1";
        if (message.Contains("error", StringComparison.OrdinalIgnoreCase))
        {
            Log.Error("Error in getting questions data : " + message);
            return;
        }
        var unknownLessonMessages = "";
        foreach (
            var questionsOfLesson in allLessonsQuestions
                .Where(row => row[1] != noLessonId)
                .GroupBy(row => int.Parse(row[1], NumberText.Culture), row => row[0])
        )
            if (Lessons.TryGetValue(questionsOfLesson.Key, out var set))
                set.isAllQuestionExists(questionsOfLesson);
            else
                unknownLessonMessages += $"Lesson with id = {questionsOfLesson.Key} dont have a class !\n";
        if (unknownLessonMessages != "")
            Log.Error(unknownLessonMessages);
    }
}
