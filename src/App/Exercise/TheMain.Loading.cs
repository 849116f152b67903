namespace Vantoq.App;

// From the server's rows to the first question.
public sealed partial class TheMain
{
    /// <summary>The questions of the exercise as the server lists them.</summary>
    public ReplyRows results = [];
    /// <summary>What pupils are told: for right answers while they have few, some or nearly all right, and for wrong ones.</summary>
    public List<string> lowestAnsMsg = [], middleAnsMsg = [], highestAnsMsg = [], wrongAnsMsg = [];

    List<QuestionInstance> questions = [];
    QuestionSelection selection = new([], 0);

    void LoadQuestions() => CanvasForLoading.Send(activeMode.getQusFromDB, onQusArrived, Leave);

    public void onQusArrived()
    {
        var spansLessons = activeMode.SpansLessons;
        var rows = results.FindAll(row => row.Count > (spansLessons ? 4 : 3) && (testing.test || row[spansLessons ? 4 : 2] == "1"));
        initQuestions(true, rows.Select(row => row[1]));
        questions = [.. rows.SelectMany(row => Instances(row, spansLessons))];
        if (questions.Count == 0) { ShowThatNothingIsLeft(); return; }
        if (testing.test)
        {
            settings.numberOfExerciseQuestions = questions.Count;
            activeMode.prepareUI();
        }
        getQusSolutionsFromDB(allQuestionsDictionary.Keys);
        CanvasForLoading.Send(told => QusController.tryToGetAnswerMessages(LoginManager.accountInfo, "AnswerMessage", "message,type,rank", Conditions.None, msgResults, told), onMessgesArrived, Leave);
    }
    readonly ReplyRows msgResults = [];

    /// <summary>The variants of a row's question, unless it still lacks a text, a picture or a way to answer it.</summary>
    IEnumerable<QuestionInstance> Instances(List<string> row, bool spansLessons)
    {
        if (!int.TryParse(row[1], out var number) || !allQuestionsDictionary.TryGetValue(number, out var question) || MethodsFor(number).Count == 0) yield break;
        if (!testing.test && !ReadyQuestions.Contains(number)) yield break;
        if (row[3] switch { "1" => Difficulty.Easy, "2" => Difficulty.Moderate, "3" or "4" => Difficulty.Hard, _ => (Difficulty?)null } is not { } difficulty) yield break;
        for (int state = 1; state <= question.numofstates; state++) yield return new($"{number}_{state}", spansLessons ? row[0] : "", difficulty);
    }

    void onMessgesArrived()
    {
        foreach (var row in msgResults)
            if (row is [var text, var type, var rank, ..])
                (type != "1" ? wrongAnsMsg : rank switch { "1" => lowestAnsMsg, "2" => middleAnsMsg, _ => highestAnsMsg }).Add(text);
        StartShowingQus();
    }

    public void StartShowingQus()
    {
        enableUpdate = !settings.showReport;
        selection = new(questions, settings.numberOfExerciseQuestions);
        activeMode.goToNextQuestion();
    }

    // ---- one after the other

    /// <summary>The next question, such as "1586_2"; nothing when all have been shown. Staff who check questions see every one in turn.</summary>
    public string? getQusValue() => testing.test ? questions.ElementAtOrDefault(valueIndex++)?.Id : selection.Next();
    public void removeQusNumFromLists(string id)
    {
        questions.RemoveAll(question => question.Id == id);
        if (testing.test) valueIndex--; else selection.Forget(id);
    }

    void ShowThatNothingIsLeft() => Popup.Show(Parts.Message("NoQuestionsTitle", "NoQuestionsText", Parts.Thing("books"), Leave));
}
