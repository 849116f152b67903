namespace Vantoq.App;

/// <summary>The course of a stored practice: its answers one after the other, and the time it took.</summary>
public sealed class ReplayRun : ExerciseRun
{
    readonly string result;

    /// <param name="result">How many answers of the whole practice were right, "7/10".</param>
    /// <param name="first">The answer to begin with, counted from 0.</param>
    public ReplayRun(IReadOnlyList<AnsweredQuestion> answers, int seconds, string result, int first = 0)
    {
        (Answers, Count, Seconds, this.result) = (answers, answers.Count, seconds, result);
        Position = Count == 0 ? 0 : Math.Clamp(first, 0, Count - 1) + 1;
    }

    public IReadOnlyList<AnsweredQuestion> Answers { get; }
    public AnsweredQuestion Answer => Answers[Position - 1];
    public bool IsFirst => Position <= 1;
    public bool IsLast => Position == Count;
    public override string Place => PlaceAfter(result);

    public void Move(int by) => Position = Math.Clamp(Position + by, 1, Count);

    /// <summary>The clock stands still.</summary>
    public override void Pass(double seconds) { }
}

/// <summary>A stored practice, question by question: with the numbers of then, the pupil's answer and the right one. Nothing is marked or sent.</summary>
public sealed class Replay(IReadOnlyList<AnsweredQuestion> answers, int seconds, string result, int first = 0) : ExerciseSceneMode
{
    readonly ReplayRun run = new(answers, seconds, result, first);
    bool hasShownAnswer;

    public override ExerciseRun Run => run;
    public override bool IsReplay => true;
    public override bool MaySeeSolution => true;

    public override void Begin()
    {
        if (run.Count == 0)
        {
            Main.ShowThatNothingIsLeft();
            return;
        }
        Main.initQuestions(true, run.Answers.Select(answer => NumberText.Of(answer.Number)));
        Main.progress.Begin(run.Count);
        for (int i = 0; i < run.Count; i++)
            Main.progress.Mark(i, run.Answers[i].IsRight);
        Main.getQusSolutionsFromDB(Main.allQuestionsDictionary.Keys);
        Show();
    }

    public override void GoOn()
    {
        if (run.IsLast)
            Main.Leave();
        else
            Move(1);
    }

    public override void GoBack() => Move(-1);

    void Move(int by)
    {
        run.Move(by);
        Show();
    }

    /// <summary>Shows the stored question, or a message if it can't be restored or asks something else by now. The buttons stay usable.</summary>
    void Show()
    {
        Main.ClearScreen();
        hasShownAnswer = false;
        (Main.backButton.Active, Main.nextButt.Interactable) = (!run.IsFirst, true);
        Main.NextTerm = run.IsLast ? "Finish" : "NextQuestion";
        Main.ShowPlace();
        try
        {
            Main.showQus(run.Answer.Number, run.Answer.State, run.Answer.Method, run.Answer.Drawn, canAnswer: false);
            if (!AsksTheSame(run.Answer))
                throw new FormatException($"{run.Answer.Right} was right.");
            ShowAnswer();
        }
        catch (Exception e)
        {
            Log.Warning($"Question {run.Answer.Number} can't be shown as it was: {e.Message}");
            Main.ClearQuestion();
            Main.ShowText(Localised.Words("CannotShowQuestion"));
        }
        Main.OfferSolution();
    }

    /// <summary>
    /// Shows the stored answer beside the right one, which follows from the drawn values, whatever was sent as right. Questions that need the answer
    /// earlier call this themselves.
    /// </summary>
    public void ShowAnswer()
    {
        if (hasShownAnswer)
            return;
        hasShownAnswer = true;
        var (answer, question) = (run.Answer, Main.currentQuestion!);
        var right = question.Answered(answer.Number, answer.Method, answer.Given, answer.IsRight).Right.Split('!');
        Main.currentAnswer!.setAnswerValues(right, [.. InOwnWords(answer)], answer.IsRight ? "1" : "0");
        if (!answer.IsRight && Main.currentAnswer.HasOnlyUnitWrong(answer.Given))
            Main.correctUI.Say(Localised.Words("OnlyUnitWrong"));
    }

    /// <summary>The stored answer in the language of the screen. Choices in words were stored in the language in which they were given.</summary>
    static IEnumerable<string> InOwnWords(AnsweredQuestion answer)
    {
        var given = answer.Given.Split('!');
        if (Main.currentAnswer is not ChoiceAnswer choice || NoAnswer.Is(answer.Given))
            return given;
        var offered = Offered(Language.IsArabic);
        if (given.All(offered.Contains))
            return given;
        var then = Offered(!Language.IsArabic);
        return given.Select(part => then.IndexOf(part) is >= 0 and var place ? offered[place] : part);

        List<string> Offered(bool arabic) => Again(answer, arabic, drawn => choice.StoredChoices(drawn.Question));
    }

    /// <summary>Whether the question still has the right answer that was stored. That can have words of either language, so both are tried.</summary>
    static bool AsksTheSame(AnsweredQuestion answer) =>
        StoredValueCheck.IsStillRight(answer.Right, Main.currentQuestion!.theCorrectAnswer)
        || Again(answer, !Language.IsArabic, drawn => StoredValueCheck.IsStillRight(answer.Right, drawn.RightAnswer));

    /// <summary>Builds the question again in one of the languages, unseen, to read something from it.</summary>
    static T Again<T>(AnsweredQuestion answer, bool arabic, Func<GeneratedQuestion, T> read) =>
        Language.In(arabic, () =>
            read(GeneratedQuestion.Of(QuestionStock.Builder(answer.Number)!(), answer.State, [.. answer.Drawn[..^1]], answer.Method))
        );
}
