namespace Vantoq.App;

// Worked solutions, which the server keeps for some questions. A run doesn't wait for them.
public sealed partial class TheMain
{
    /// <summary>By the question and its state, such as "1586_2".</summary>
    readonly Dictionary<string, string> solutions = [];
    readonly ReplyRows solutionDBResults = [];
    readonly HashSet<string> viewedSolutions = [];
    QuestionsSolutionPopup? solutionPopup;

    /// <summary>Asks for the solutions again, once one is needed. Null unless they couldn't be fetched.</summary>
    Action? askAgain;

    internal string InstanceId => $"{value}_{currentQuestion?.getState()}";

    public void getQusSolutionsFromDB(IEnumerable<int> numbers)
    {
        askAgain = null;
        QusController.TryToGetQusSolution2(SignedIn.Account, string.Join(',', numbers.Distinct()), solutionDBResults, message =>
        {
            if (AS_ErrorHandling.IsAnError(message))
                askAgain = () => getQusSolutionsFromDB(numbers);
            else
                KeepSolutions();
        });
    }

    void KeepSolutions()
    {
        foreach (var row in solutionDBResults)
            if (row is [_, var number, var state, var text, ..])
                solutions.TryAdd($"{number}_{state}", text);
        if (exercise.MaySeeSolution)
            OfferSolution();
    }

    public void OfferSolution()
    {
        askAgain?.Invoke();
        solutionBtn.Active = currentQuestion != null && solutions.ContainsKey(InstanceId);
    }

    public void SolutionPopupOpen()
    {
        if (Steps() is not { } steps)
        {
            solutionBtn.Active = false;
            return;
        }
        if (viewedSolutions.Add(InstanceId))
            QusController.TryToAddSolutionStepsClickToHistory(SignedIn.Account, SignedIn.PupilId, NumberText.Of(value), null);
        solutionBtn.Active = false;
        solutionPopup = QuestionsSolutionPopup.Open(
            PictureOfQuestion(),
            steps,
            GoOnAfterSolution,
            SignedIn.IsStaff ? RefreshQusSolutionSteps : null
        );
    }

    /// <summary>Puts the focus back where Enter goes on with the question.</summary>
    void GoOnAfterSolution()
    {
        OfferSolution();
        if (!FocusEmptyBox())
            nextButt?.TakeFocus();
    }

    List<string>? Steps()
    {
        try
        {
            return SolutionText.Steps(solutions[InstanceId], currentQuestion!);
        }
        catch (Exception e)
            when (e is FormatException or KeyNotFoundException or ArgumentException or ArithmeticException or IndexOutOfRangeException)
        {
            Log.Error($"The solution of {InstanceId} can't be shown: {e.Message}");
            return null;
        }
    }

    /// <summary>The question as it stands on the screen. Choices are left out if it can also be answered without them.</summary>
    public SceneObject PictureOfQuestion()
    {
        var copy = canvas.Find("Question")!.Clone();
        copy.Attach(new CanvasGroup { TakesInput = false });
        copy.Find("buttonsGUI")!.Active = currentQuestion!.ways.All(way => AnswerMethods.All[way]() is ChoiceAnswer);
        copy.Find("typedAnswer")!.Active = false;
        if (copy.Find("figures")!.Find(LargeFormula.Name) is Text formula)
        {
            formula.Active = false; // the steps need the room, so it stands in the text again
            ((Text)copy.Find("questionText")!).Value += $"\n{formula.Value}";
        }
        // the pupil's own answer, which the right one follows
        var pupils = AnsParents!.Children.ToList().FindIndex(part => part.Get<TogglesMgr>() == null);
        foreach (var (part, i) in copy.Find("answerArea")!.Children.Select((part, i) => (part, i)))
            part.Active = i == pupils;
        AnsParents.Find<imageChoiceAnswerMgr>()?.Number(copy.Find("answerArea")!.Children[pupils]);
        return copy;
    }

    /// <summary>For staff who have just changed the solution on the server.</summary>
    public void RefreshQusSolutionSteps()
    {
        var (question, state) = (value, currentQuestion!.getState());
        CanvasForLoading.Send(
            callback =>
                QusController.TryToGetQusSolution(
                    SignedIn.Account,
                    "id,qusid,stateNum,solutionText,stepsheightfixes",
                    Conditions.OfQuestionState(question, state),
                    solutionDBResults,
                    callback
                ),
            () =>
            {
                if (solutionDBResults is [[_, _, _, var text, ..], ..])
                    solutions[$"{question}_{state}"] = text;
                if (Steps() is { } steps)
                    solutionPopup?.Show(steps);
            }
        );
    }
}
