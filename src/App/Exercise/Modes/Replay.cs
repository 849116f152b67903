namespace Vantoq.App;

/// <summary>The progress of a replay: the stored answers, the position among them, and the time that the practice took.</summary>
public sealed class ReplayProgress : ExerciseProgress
{
    readonly string scoreText;

    /// <param name="scoreText">The result of the whole practice, such as "7/10".</param>
    /// <param name="firstIndex">The index of the answer that is shown first, counted from 0.</param>
    public ReplayProgress(IReadOnlyList<AnsweredQuestion> answers, int practiceSeconds, string scoreText, int firstIndex = 0)
    {
        (Answers, QuestionCount, ElapsedSeconds, this.scoreText) = (answers, answers.Count, practiceSeconds, scoreText);
        Position = QuestionCount == 0 ? 0 : Math.Clamp(firstIndex, 0, QuestionCount - 1) + 1;
    }

    public IReadOnlyList<AnsweredQuestion> Answers { get; }
    public AnsweredQuestion CurrentAnswer => Answers[Position - 1];
    public bool IsFirst => Position <= 1;
    public bool IsLast => Position == QuestionCount;
    public override string ProgressText => FormatProgress(scoreText);

    public void MoveBy(int offset) => Position = Math.Clamp(Position + offset, 1, QuestionCount);

    /// <summary>Does nothing: a replay shows the time that the practice took.</summary>
    public override void AddTime(double practiceSeconds) { }
}

/// <summary>Shows the questions of a finished practice or exam again, with their original numbers, the pupil's answers and the right ones.</summary>
public sealed class Replay(IReadOnlyList<AnsweredQuestion> answers, int practiceSeconds, string scoreText, int firstIndex = 0)
    : ExerciseSceneMode
{
    readonly ReplayProgress progress = new(answers, practiceSeconds, scoreText, firstIndex);
    bool hasShownAnswer;

    public override ExerciseProgress Progress => progress;
    public override bool IsReplay => true;
    public override bool CanShowSolution => true;

    public override void Begin()
    {
        if (progress.QuestionCount == 0)
        {
            QuestionScreen.ShowNoQuestions();
            return;
        }
        QuestionScreen.initQuestions(true, progress.Answers.Select(answer => NumberText.Format(answer.QuestionId)));
        QuestionScreen.progressBar.Reset(progress.QuestionCount);
        for (int i = 0; i < progress.QuestionCount; i++)
            QuestionScreen.progressBar.ShowResult(i, progress.Answers[i].IsRight);
        QuestionScreen.getQusSolutionsFromDB(QuestionScreen.allQuestionsDictionary.Keys);
        Show();
    }

    public override void OnMainButton()
    {
        if (progress.IsLast)
            QuestionScreen.Leave();
        else
            MoveBy(1);
    }

    public override void OnBackButton() => MoveBy(-1);

    void MoveBy(int offset)
    {
        progress.MoveBy(offset);
        Show();
    }

    /// <summary>Shows the current question. If it can't be restored, or was changed since the pupil answered it, shows a message instead.</summary>
    void Show()
    {
        QuestionScreen.ClearScreen();
        hasShownAnswer = false;
        (QuestionScreen.backButton.Active, QuestionScreen.nextButt.Interactable) = (!progress.IsFirst, true);
        QuestionScreen.NextButtonTerm = progress.IsLast ? "Finish" : "NextQuestion";
        QuestionScreen.ShowProgress();
        try
        {
            QuestionScreen.showQus(
                progress.CurrentAnswer.QuestionId,
                progress.CurrentAnswer.Variant,
                progress.CurrentAnswer.AnswerMethod,
                progress.CurrentAnswer.DrawnValueList,
                canAnswer: false
            );
            if (!HasSameRightAnswer(progress.CurrentAnswer))
                throw new FormatException($"{progress.CurrentAnswer.RightAnswer} was right.");
            ShowAnswer();
        }
        catch (Exception e)
        {
            Log.Warning($"Question {progress.CurrentAnswer.QuestionId} can't be shown as it was: {e.Message}");
            QuestionScreen.ClearQuestion();
            QuestionScreen.ShowText(TextLocaliser.Translate("CannotShowQuestion"));
        }
        QuestionScreen.UpdateSolutionButton();
    }

    /// <summary>
    /// Shows the pupil's answer and the right one, which is calculated from the question's numbers. Does nothing if a question has already shown its
    /// answer while it was being built.
    /// </summary>
    public void ShowAnswer()
    {
        if (hasShownAnswer)
            return;
        hasShownAnswer = true;
        var (answer, question) = (progress.CurrentAnswer, QuestionScreen.currentQuestion!);
        var rightParts = question
            .ToAnsweredQuestion(answer.QuestionId, answer.AnswerMethod, answer.PupilAnswer, answer.IsRight)
            .RightAnswer.Split('!');
        QuestionScreen.currentAnswer!.setAnswerValues(rightParts, [.. TranslateAnswer(answer)], answer.IsRight ? "1" : "0");
        if (!answer.IsRight && QuestionScreen.currentAnswer.HasOnlyUnitWrong(answer.PupilAnswer))
            QuestionScreen.correctUI.ShowMessage(TextLocaliser.Translate("OnlyUnitWrong"));
    }

    /// <summary>
    /// Returns the pupil's answer in the screen's language. Choices in words are stored in the language in which the pupil saw them.
    /// </summary>
    static IEnumerable<string> TranslateAnswer(AnsweredQuestion answer)
    {
        var givenParts = answer.PupilAnswer.Split('!');
        if (QuestionScreen.currentAnswer is not ChoiceAnswer choice || NoAnswer.Is(answer.PupilAnswer))
            return givenParts;
        var choices = ChoicesIn(Language.IsArabic);
        if (givenParts.All(choices.Contains))
            return givenParts;
        var otherChoices = ChoicesIn(!Language.IsArabic);
        return givenParts.Select(part => otherChoices.IndexOf(part) is >= 0 and var index ? choices[index] : part);

        List<string> ChoicesIn(bool isArabic) => ReadFromCopy(answer, isArabic, generated => choice.StoredChoicesOf(generated.Question));
    }

    /// <summary>Whether the question still has the right answer that was stored. Compares both languages, as the answer can contain words.</summary>
    static bool HasSameRightAnswer(AnsweredQuestion answer) =>
        StoredValueCheck.HasSameRightAnswer(answer.RightAnswer, QuestionScreen.currentQuestion!.theCorrectAnswer)
        || ReadFromCopy(answer, !Language.IsArabic, generated =>
            StoredValueCheck.HasSameRightAnswer(answer.RightAnswer, generated.RightAnswer)
        );

    /// <summary>Creates the question again in the given language, without showing it, and returns what the function reads from it.</summary>
    static T ReadFromCopy<T>(AnsweredQuestion answer, bool isArabic, Func<GeneratedQuestion, T> readValue) =>
        Language.RunIn(isArabic, () =>
            readValue(
                GeneratedQuestion.Create(
                    QuestionStock.FindBuilder(answer.QuestionId)!(),
                    answer.Variant,
                    [.. answer.DrawnValueList[..^1]],
                    answer.AnswerMethod
                )
            )
        );
}
