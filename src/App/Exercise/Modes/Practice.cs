namespace Vantoq.App;

/// <summary>
/// A practice on the exercise scene. The server sends the list of possible questions. The result counts for the lessons in
/// <paramref name="lessonIds"/>, such as "12,13". If <paramref name="spansLessons"/> is true, each row of the server's list begins with the id of
/// the question's lesson.
/// </summary>
public partial class Practice(
    PracticeType type,
    string lessonIds,
    Action<ReplyRows, Action<string>> requestQuestions,
    bool spansLessons,
    int questionCount = Practice.DefaultQuestionCount
) : ExerciseSceneMode
{
    const int DefaultQuestionCount = 10;
    static AS_AccountInfo Account => CurrentUser.Account;

    // ---- the kinds of practice

    public static Practice ForLesson(string lessonId, int questionCount = DefaultQuestionCount) =>
        new(
            PracticeType.Lesson,
            lessonId,
            (rows, callback) =>
            {
                if (int.TryParse(lessonId, out var id))
                    QusController.TryToGetQus(Account, PracticeQuestion.Columns, Conditions.ForLesson(id), rows, callback);
                else
                    Request.ReportFailure($"error: \"{lessonId}\" is no lesson", callback);
            },
            spansLessons: false,
            questionCount
        );

    public static Practice ForUnit(string unitId, string lessonIds) =>
        new(
            PracticeType.Lesson,
            lessonIds,
            (rows, callback) => QusController.TryToGetUnitQus(Account, unitId, rows, callback),
            spansLessons: true
        );

    public static Practice ForRevision(string lessonIds, int questionCount) =>
        new(
            PracticeType.Revision,
            lessonIds,
            (rows, callback) => QusController.TryToGetRevisionQus(Account, lessonIds, rows, callback),
            spansLessons: true,
            questionCount
        );

    /// <summary>
    /// A practice of the skills that a pupil needs before a lesson. Selects from the given questions or, if there are none, from all questions on the
    /// skills that <paramref name="lessonsToPrepare"/> require.
    /// </summary>
    public static Practice ForPreparation(
        string lessonIds,
        string questionIds = "",
        string lessonsToPrepare = "",
        int questionCount = DefaultQuestionCount
    ) =>
        new(
            PracticeType.Preparation,
            lessonIds,
            (rows, callback) => QusController.TryToGetLessonsPrepareQus(Account, questionIds, lessonsToPrepare, rows, callback),
            spansLessons: true,
            questionCount
        );

    // ---- asking and marking questions

    /// <summary>
    /// How long feedback is shown before the practice continues, and how long a second click is ignored after a question has appeared.
    /// </summary>
    const double FeedbackSeconds = 1,
        IgnoredClickSeconds = 1;
    readonly PracticeAttempt attempt = new(questionCount);
    readonly AnswerMessages messages = new();

    public override ExerciseProgress Progress => attempt;
    public virtual string LessonIds => lessonIds;

    /// <summary>Whether the practice asks all questions one after the other, even unpublished ones. This is for staff who check questions.</summary>
    protected virtual bool AsksAllQuestions => CurrentUser.ChecksQuestions;

    public override bool HasAsked(string fingerprint) => attempt.HasAsked(fingerprint);

    public override bool PreventsClosing => QuestionScreen.enableUpdate;
    public override bool MarksImmediately => true;
    public override bool CanShowSolution => attempt.HasSeenMistake;
    public override string DefaultReturnScene => type == PracticeType.Revision ? Screens.Units : base.DefaultReturnScene;

    /// <summary>
    /// The elapsed seconds when the current question appeared, or when the last message about an incomplete answer was shown. A click within a second
    /// after that is ignored if the answer is incomplete.
    /// </summary>
    double shownAtSeconds;

    /// <summary>
    /// The incomplete answer for which the pupil has already seen the message that something is missing; null if there was no such message.
    /// </summary>
    string? incompleteAnswer;

    /// <summary>
    /// Skips the current question, which only counts if it was already answered wrongly. Only staff who check questions have a button for this.
    /// </summary>
    void SkipQuestion()
    {
        if (!QuestionScreen.nextButt.Interactable)
            return; // an answer has just been marked, and its result is still being shown
        if (!attempt.HasSeenMistake)
            attempt.RemoveCurrentQuestion(QuestionScreen.VariantId);
        ShowNextQuestion();
    }

    void Start()
    {
        if (AsksAllQuestions && QuestionScreen.nextButt.Parent!.Find("PassOver") == null)
            QuestionScreen.nextButt.Parent.Add(Widgets.SecondaryButton("PassOver", SkipQuestion)).SiblingIndex = 0;
        attempt.Restart();
        QuestionScreen.progressBar.Reset(attempt.QuestionCount);
        QuestionScreen.enableUpdate = true;
        ShowNextQuestion();
    }

    /// <summary>Shows the next question or, after the last one, the results. A question that can't be shown is reported and replaced.</summary>
    void ShowNextQuestion()
    {
        QuestionScreen.ClearScreen();
        while (attempt.MoveToNext() is { } variantId)
        {
            var (questionId, variant) = QuestionVariant.ParseId(variantId);
            try
            {
                Show(questionId, variant);
                if (QuestionScreen.IsCurrentQuestionRepeated && attempt.TryReplaceRepetition(variantId))
                {
                    QuestionScreen.ClearScreen();
                    continue;
                }
                (shownAtSeconds, incompleteAnswer) = (attempt.ElapsedSeconds, null);
                return;
            }
            catch (Exception e)
            {
                if (CurrentUser.IsStaff)
                    LogFailure(e, variantId);
                else
                    ReportFailure(e, questionId, variant);
                attempt.RemoveCurrentQuestion(variantId);
                QuestionScreen.ClearScreen();
            }
        }
        if (attempt.Position > 0)
            Finish();
        else
            QuestionScreen.ShowNoQuestions();
        if (failedQuestions.Count == 0)
            return;
        Popup.Show(Widgets.MessagePopup("ProblemQuestions", string.Join("\n", failedQuestions)));
        failedQuestions.Clear();
    }

    protected virtual void Show(int questionId, int variant) => QuestionScreen.ShowNewQuestion(questionId, variant);

    /// <summary>The questions that couldn't be shown, with their errors. Staff see this list in a popup.</summary>
    readonly List<string> failedQuestions = [];

    void LogFailure(Exception e, string variantId)
    {
        Log.Warning($"Question {variantId} can't be shown: {e}");
        failedQuestions.Add($"{variantId}: {e.Message}");
    }

    /// <summary>
    /// Marks the answer if it is complete. If something is missing, the first click shows a message, and a second click without a change marks the
    /// answer anyway. Such a click is ignored directly after the question or the message has appeared, because children often click twice.
    /// </summary>
    public override void OnMainButton()
    {
        if (attempt.HasSeenMistake || QuestionScreen.HasCompleteAnswer)
            QuestionScreen.StartTask(MarkAndContinue());
        else if (attempt.ElapsedSeconds - shownAtSeconds < IgnoredClickSeconds)
            return;
        else if (QuestionScreen.currentAnswer?.getStudentAnswer() is var answer && answer == incompleteAnswer)
            QuestionScreen.StartTask(MarkAndContinue());
        else
        {
            (shownAtSeconds, incompleteAnswer) = (attempt.ElapsedSeconds, answer);
            QuestionScreen.ShowWhatIsMissing();
        }
    }

    /// <summary>Marks the answer, and shows whether it is right. After a right answer, the next question follows automatically.</summary>
    IEnumerable<Wait> MarkAndContinue()
    {
        if (MarkCurrentAnswer() is not { } isRight)
        {
            ShowNextQuestion();
            yield break;
        }
        QuestionScreen.nextButt.Interactable = false;
        QuestionScreen.solutionBtn.Active = false;
        if (isRight)
            VerdictBadge.AnimateRightAnswers(QuestionScreen.canvas);
        var isUnitWrong = !isRight && QuestionScreen.currentAnswer!.HasOnlyUnitWrong(attempt.Answers[^1].PupilAnswer);
        QuestionScreen.correctUI.FadeIn(
            isRight,
            isUnitWrong ? TextLocaliser.Translate("OnlyUnitWrong") : messages.Choose(isRight, attempt)
        );
        yield return Wait.Seconds(FeedbackSeconds);
        if (isRight)
        {
            ShowNextQuestion();
            yield break;
        }
        QuestionScreen.NextButtonTerm = "NextQuestion";
        QuestionScreen.UpdateSolutionButton();
        QuestionScreen.nextButt.Interactable = true;
        QuestionScreen.nextButt.RequestFocus();
    }

    /// <summary>
    /// Marks the answer, and returns whether it is right. Returns null if marking fails, or if the pupil already knew that the answer was wrong and
    /// hasn't corrected it.
    /// </summary>
    bool? MarkCurrentAnswer()
    {
        if (QuestionScreen.currentQuestion is not { } question)
            return null;
        AnsweredQuestion answer;
        try
        {
            answer = QuestionScreen.MarkAnswer();
        }
        catch (Exception e)
        {
            ReportFailure(e, QuestionScreen.value, question.getState());
            return null;
        }
        if (!attempt.AddAnswer(answer))
            return null;
        QuestionScreen.progressBar.ShowResult(attempt.Position - 1, answer.IsRight);
        QuestionScreen.ShowProgress();
        return answer.IsRight;
    }
}
