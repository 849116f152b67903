namespace Vantoq.App;

// A stored practice, question by question: with the numbers of then, the pupil's answer and the right one. Nothing is marked or sent.
public sealed partial class TheMain
{
    /// <summary>The question has shown the stored answer by itself.</summary>
    public bool ignoreSetAnswerValuesFunc;

    /// <summary>The scene replays a stored practice: questions restore what they draw otherwise.</summary>
    public bool isDisplayingSolutions() => settings.showReport;

    void StartReplay()
    {
        if (detalisVals.Count == 0) { ShowThatNothingIsLeft(); return; }
        initQuestions(true, detalisVals.Where(row => row.Count > 1 && row[1] != "").Select(row => row[1]));
        currentDisplayesQIndex = Math.Clamp(int.TryParse(questionToShowForChildReport, out var first) ? first : 0, 0, detalisVals.Count - 1);
        questionToShowForChildReport = "-1";
        if (masterVals.ElementAtOrDefault(5)?.Split(':') is [_, var storedMinutes, var storedSeconds]) (minutes, seconds) = (Id(storedMinutes), Id(storedSeconds));
        ShowTime();
        getQusSolutionsFromDB(allQuestionsDictionary.Keys);
        display(false);
    }

    /// <summary>Shows the row at <see cref="currentDisplayesQIndex"/>. What can't be restored is left out, and the buttons stay usable.</summary>
    public void display(bool isbacking)
    {
        ClearScreen();
        var row = detalisVals[currentDisplayesQIndex];
        backButton.Active = currentDisplayesQIndex > 0;
        nextButt.Active = currentDisplayesQIndex + 1 < detalisVals.Count;
        NextTerm = "NextQuestion";
        ShowCount(currentDisplayesQIndex + 1);
        nextButt.Interactable = true;
        try { ShowStored(row); }
        catch (Exception e)
        {
            Log.Warning($"Question {row.ElementAtOrDefault(1)} can't be shown as it was: {e.Message}");
            correctUI.Say(Localised.Words("CannotShowQuestion"));
            Run(HideMessage());
        }
        OfferSolution();
    }
    IEnumerable<Wait> HideMessage()
    {
        yield return Wait.Seconds(FeedbackTime);
        correctUI.FadeOut();
    }

    void ShowStored(List<string> row)
    {
        var values = row[2].Split('!');
        (value, selectedAnswer) = (int.Parse(row[1], NumberText.Culture), int.Parse(row[6], NumberText.Culture));
        Build(int.Parse(values[^1], NumberText.Culture), values);
        currentQuestion!.checkAnswer();
        var right = row[4].Split('!');
        if (selectedAnswer is 6 or 8) right[0] = currentQuestion.theCorrectAnswer; // formulas are stored in another writing
        if (!ignoreSetAnswerValuesFunc) currentAnswer!.setAnswerValues(right, row[3].Split('!'), row[5]);
        ignoreSetAnswerValuesFunc = false;
    }
    /// <summary>For questions that show the stored answer themselves.</summary>
    public void numberLineSpecialCase()
    {
        if (detalisVals[currentDisplayesQIndex] is not [_, _, _, var given, var right, var isRight, var method, ..]) return;
        ignoreSetAnswerValuesFunc = true;
        answersTypes[int.Parse(method, NumberText.Culture)].setAnswerValues(right.Split('!'), given.Split('!'), isRight);
    }

    /// <summary>How far the run is; a replay has every answer's mark from the start.</summary>
    public void handleTopBar()
    {
        if (settings.showReport) settings.numberOfExerciseQuestions = detalisVals.Count;
        progress.Begin(settings.numberOfExerciseQuestions);
        if (settings.showReport) for (int i = 0; i < detalisVals.Count; i++) progress.Mark(i, detalisVals[i].ElementAtOrDefault(5) == "1");
    }
}
