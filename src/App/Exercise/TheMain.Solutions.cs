namespace Vantoq.App;

// This part of the class loads and shows worked solutions, which the server has for some questions. Exercises start without waiting for them.
public sealed partial class TheMain
{
    /// <summary>The solutions by question and variant, such as "1586_2".</summary>
    readonly Dictionary<string, string> solutionTexts = [];

    /// <summary>The rows of the server's last reply with solutions.</summary>
    readonly ReplyRows solutionDBResults = [];
    readonly HashSet<string> viewedSolutions = [];
    QuestionsSolutionPopup? solutionPopup;

    /// <summary>Repeats the request for solutions after it has failed; null if it hasn't failed.</summary>
    Action? retryRequest;

    internal string VariantId => $"{value}_{currentQuestion?.getState()}";

    public void getQusSolutionsFromDB(IEnumerable<int> questionIds)
    {
        retryRequest = null;
        QusController.TryToGetQusSolution2(CurrentUser.Account, string.Join(',', questionIds.Distinct()), solutionDBResults, message =>
        {
            if (AS_ErrorHandling.IsAnError(message))
                retryRequest = () => getQusSolutionsFromDB(questionIds);
            else
                StoreSolutions();
        });
    }

    void StoreSolutions()
    {
        foreach (var row in solutionDBResults)
            if (row is [_, var questionId, var variant, var text, ..])
                solutionTexts.TryAdd($"{questionId}_{variant}", text);
        if (exercise.CanShowSolution)
            UpdateSolutionButton();
    }

    public void UpdateSolutionButton()
    {
        retryRequest?.Invoke();
        solutionBtn.Active = currentQuestion != null && solutionTexts.ContainsKey(VariantId);
    }

    public void SolutionPopupOpen()
    {
        if (CreateSteps() is not { } steps)
        {
            solutionBtn.Active = false;
            return;
        }
        if (viewedSolutions.Add(VariantId))
            QusController.TryToAddSolutionStepsClickToHistory(CurrentUser.Account, CurrentUser.PupilId, NumberText.Format(value), null);
        solutionBtn.Active = false;
        solutionPopup = QuestionsSolutionPopup.Open(
            CopyQuestion(),
            steps,
            ContinueAfterSolution,
            CurrentUser.IsStaff ? RefreshQusSolutionSteps : null
        );
    }

    /// <summary>
    /// Called when the solution is closed. Moves the focus to an empty answer box or to the main button, so that Enter continues the exercise.
    /// </summary>
    void ContinueAfterSolution()
    {
        UpdateSolutionButton();
        if (!FocusEmptyBox())
            nextButt?.RequestFocus();
    }

    List<string>? CreateSteps()
    {
        try
        {
            return SolutionText.CreateSteps(solutionTexts[VariantId], currentQuestion!);
        }
        catch (Exception e)
            when (e is FormatException or KeyNotFoundException or ArgumentException or ArithmeticException or IndexOutOfRangeException)
        {
            Log.Error($"The solution of {VariantId} can't be shown: {e.Message}");
            return null;
        }
    }

    /// <summary>
    /// Copies the question on the screen, to show it above its solution. Leaves out the choices if the question can also be answered without them.
    /// </summary>
    public SceneObject CopyQuestion()
    {
        var copy = canvas.Find("Question")!.Clone();
        copy.Attach(new CanvasGroup { AcceptsInput = false });
        copy.Find("buttonsGUI")!.Active = currentQuestion!.answerMethodIds.All(method => AnswerMethods.Factories[method]() is ChoiceAnswer);
        copy.Find("typedAnswer")!.Active = false;
        if (copy.Find("figures")!.Find(LargeFormula.WidgetName) is Text formula)
        {
            // moves the large formula into the copy's text, which leaves more room for the solution's steps
            formula.Active = false;
            ((Text)copy.Find("questionText")!).Value += $"\n{formula.Value}";
        }
        // the first child without a TogglesMgr is the pupil's answer; the copy hides all others, such as the right answer
        var pupilAnswerIndex = AnsParents!.Children.ToList().FindIndex(part => part.Get<TogglesMgr>() == null);
        foreach (var (part, i) in copy.Find("answerArea")!.Children.Select((part, i) => (part, i)))
            part.Active = i == pupilAnswerIndex;
        AnsParents.Find<imageChoiceAnswerMgr>()?.AddNumbers(copy.Find("answerArea")!.Children[pupilAnswerIndex]);
        return copy;
    }

    /// <summary>Loads the solution again. Staff use this after they have changed it on the server.</summary>
    public void RefreshQusSolutionSteps()
    {
        var (questionId, variant) = (value, currentQuestion!.getState());
        CanvasForLoading.Send(
            callback =>
                QusController.TryToGetQusSolution(
                    CurrentUser.Account,
                    "id,qusid,stateNum,solutionText,stepsheightfixes",
                    Conditions.ForQuestionVariant(questionId, variant),
                    solutionDBResults,
                    callback
                ),
            () =>
            {
                if (solutionDBResults is [[_, _, _, var text, ..], ..])
                    solutionTexts[$"{questionId}_{variant}"] = text;
                if (CreateSteps() is { } steps)
                    solutionPopup?.Show(steps);
            }
        );
    }
}
