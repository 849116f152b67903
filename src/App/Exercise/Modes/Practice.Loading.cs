namespace Vantoq.App;

// This part of the class loads the questions, and starts the practice.
public partial class Practice
{
    List<PracticeQuestion> practiceQuestions = [];
    readonly ReplyRows messageRows = [];

    public override void Begin()
    {
        QuestionScreen.progressBar.Reset(attempt.QuestionCount);
        QuestionScreen.CanvasForLoading.FetchRows(
            requestQuestions,
            rows =>
            {
                practiceQuestions = rows.ConvertAll(row => new PracticeQuestion(row, spansLessons));
                LessonDownload.DownloadBeforeOpening(
                    QuestionScreen.CanvasForLoading,
                    spansLessons ? string.Join(',', practiceQuestions.Select(row => row.LessonId).Distinct()) : LessonIds,
                    StartWithQuestions
                );
            },
            QuestionScreen.Leave
        );
    }

    void StartWithQuestions()
    {
        var availableQuestions = practiceQuestions.FindAll(row => AsksAllQuestions || row.IsPublished);
        QuestionScreen.initQuestions(true, availableQuestions.Select(row => NumberText.Format(row.QuestionId)));
        attempt.SetQuestions(ChooseQuestions(availableQuestions.SelectMany(VariantsOf)), askAll: AsksAllQuestions);
        if (!attempt.HasQuestions)
        {
            ShowNoQuestions();
            return;
        }
        QuestionScreen.getQusSolutionsFromDB(QuestionScreen.allQuestionsDictionary.Keys);
        QuestionScreen.CanvasForLoading.Send(
            RequestMessages,
            () =>
            {
                messages.Load(messageRows);
                Start();
            },
            QuestionScreen.Leave
        );
    }

    /// <summary>Selects the questions that the practice may ask. By default these are all candidates.</summary>
    protected virtual IEnumerable<QuestionVariant> ChooseQuestions(IEnumerable<QuestionVariant> candidates) => candidates;

    protected virtual void ShowNoQuestions() => QuestionScreen.ShowNoQuestions();

    /// <summary>A note for staff about a question: its publication state, if it isn't published, and its difficulty level.</summary>
    public override string StaffNoteOn(int questionId) =>
        practiceQuestions.Find(row => row.QuestionId == questionId) is { } row
            ? LayoutDirection.JoinTexts(row.IsPublished ? "" : Terms.Get($"Question_{row.State}"), Terms.Get($"Mastery_{row.Difficulty}"))
            : "";

    void RequestMessages(Action<string> callback) =>
        QusController.tryToGetAnswerMessages(Account, "AnswerMessage", "message,type,rank", Conditions.None, messageRows, callback);

    /// <summary>
    /// The variants of a question from the server's list. Empty if the question isn't ready, for example because its text is missing.
    /// </summary>
    IEnumerable<QuestionVariant> VariantsOf(PracticeQuestion row)
    {
        var questionId = row.QuestionId;
        if (!QuestionScreen.allQuestionsDictionary.TryGetValue(questionId, out var question) || !Enum.IsDefined(row.Difficulty))
            yield break;
        if (QuestionScreen.MethodsFor(questionId).Count == 0)
            yield break;
        if (!AsksAllQuestions && !ReadyQuestions.Contains(questionId))
            yield break;
        var difficulty = (Difficulty)Math.Min((int)row.Difficulty - 1, (int)Difficulty.Hard);
        for (int variant = 1; variant <= question.numofstates; variant++)
            yield return new($"{questionId}_{variant}", row.LessonId, difficulty);
    }
}
