using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The popups of an exam: the info page before it, the list of questions, the summary, and the messages at its end.</summary>
static class ExamPages
{
    /// <summary>
    /// The page that a pupil reads before the exam begins. It shows the pupil's name, because on a shared computer somebody else may still be signed
    /// in.
    /// </summary>
    /// <param name="closingTime">When the exam ends, also for pupils who begin late; null if it has no fixed end.</param>
    public static Picture CreateInfoPage(ExamInfo settings, DateTime? closingTime, Action onStart, Action onLeave)
    {
        Picture popup = null!;
        var availableMinutes = closingTime is { } closing ? (int)Math.Ceiling((closing - Clock.Now).TotalMinutes) : settings.ExamTime;
        var isLate = availableMinutes < settings.ExamTime;
        return popup = PopupPanel(
            settings.ExamTitle.AsLiteral(),
            Illustration("pencil", 170),
            [
                .. CurrentUser.Pupil.Name == "" ? [] : new[] { Label(CurrentUser.Pupil.Name) },
                .. settings.Description == "" ? [] : new[] { Label(settings.Description) },
                SideBySide(
                    StatTile(
                        "ExamTime",
                        NumberText.Format(Math.Clamp(availableMinutes, 1, settings.ExamTime)),
                        isLate ? Colours.Red : Colours.Blue
                    ),
                    StatTile("ExamQuestionCount", NumberText.Format(settings.QusCount))
                ),
                .. isLate
                    ? [Label(Terms.Format("ExamClosesAt", ServerClock.FormatTime(closingTime)), colour: Colours.Red)]
                    : Array.Empty<SceneObject>(),
                LabelledValue("ExamMarks", settings.MarkNatureTerm),
                LabelledValue("ExamPassMark", $"{NumberText.Format(settings.PassingGread)}%"),
                // the same for all: the program doesn't know here how many attempts this pupil has left
                LabelledValue("ExamAttemptsAllowed", NumberText.Format(settings.AllowedAttemptsCount)),
                .. CreateCountedAttemptLine(settings),
                PrimaryButton("ExamStart", () => Close(popup, onStart)),
                SecondaryButton("ExamNotNow", () => Close(popup, onLeave)).AsCancel(),
            ]
        );
    }

    /// <summary>Says which attempt gives the final mark, for example the best one. Empty if only one attempt is allowed.</summary>
    static IEnumerable<SceneObject> CreateCountedAttemptLine(ExamInfo settings) =>
        settings.AllowedAttemptsCount > 1 ? [LabelledValue("ExamCounts", settings.GradeCalculationTerm)] : [];

    /// <summary>The list of all questions, each with its state: answered, unanswered or flagged. Clicking a question opens it.</summary>
    public static Picture CreateQuestionsPage(
        ExamAttempt attempt,
        string filterTerm,
        Action<int> openQuestion,
        Action openSummary,
        Action onClose
    )
    {
        Picture popup = null!;
        var slots = attempt.Slots;
        var positions = slots.Index().ToDictionary(pair => pair.Item, pair => pair.Index + 1);
        string flaggedText = TextLocaliser.Translate("ExamFlagged"),
            unansweredText = TextLocaliser.Translate("ExamNotAnswered");
        var list = new SearchableList<ExamQuestionSlot>(
            new()
            {
                Term = "ExamQuestions",
                MaxSentenceLines = 1,
                KeepsOrder = true,
                StateKey = QuestionListKey,
                ContentOf = slot =>
                    new(
                        $"{NumberText.Format(positions[slot])}. {slot.SummaryLine}",
                        "",
                        State: StateTextOf(slot),
                        StateColour: slot.IsFlagged ? Colours.Orange
                            : slot.AnswerDraft.IsComplete ? Colours.Green
                            : Colours.Muted
                    ),
                Filters =
                [
                    new("ExamAllQuestions", slot => StateTermsOf(slot).Select(TextLocaliser.Translate).Append(StateTextOf(slot)))
                    {
                        FixedOptions = [flaggedText, unansweredText, LayoutDirection.JoinTexts(flaggedText, unansweredText)],
                    },
                ],
                OnOpen = slot => Close(popup, () => openQuestion(positions[slot])),
            }
        );
        list.ShowItems(slots);
        if (filterTerm != "")
            list.Find<Dropdown>()!.SelectedIndex = Array.IndexOf(["ExamAllQuestions", "ExamFlagged", "ExamNotAnswered"], filterTerm);
        return popup = FullScreenPopup(
            "ExamQuestions",
            () => Close(popup, onClose),
            list,
            CreateClock(attempt),
            PrimaryButton("ExamToSummary", () => Close(popup, openSummary))
        );
    }

    const string QuestionListKey = "Questions of an exam";

    /// <summary>Resets the filter of the list of questions, so that the next exam begins with all of them.</summary>
    public static void ResetFilter() => SavedListState.SavedStates.Remove(SavedListState.KeyForLanguage(QuestionListKey));

    /// <summary>A running clock with the remaining time, for pages that cover the clock of the exercise scene.</summary>
    static Text CreateClock(ExamAttempt attempt) =>
        Label(attempt.ClockText, colour: Colours.Muted)
            .Configure(clock => clock.Attach(new EveryFrame(() => clock.Value = attempt.ClockText)));

    /// <summary>
    /// A popup about the remaining time. The time in its text keeps running until the popup is closed. It opens by itself, so it can't be closed in its
    /// first moment: the pupil may be touching an answer that it has just covered.
    /// </summary>
    public static Picture CreateTimeMessage(string term, Func<string> getTimeText, Action onClose)
    {
        const double minSeconds = .7;
        var openedAtSeconds = Stage.Current.ElapsedSeconds;
        Picture popup = null!;
        string FormatText() => Terms.Format(term, getTimeText());
        return popup = PopupPanel(
            "ExamClock",
            Illustration("alarm-clock", 180),
            Label(FormatText()).Configure(text => text.Attach(new EveryFrame(() => text.Value = FormatText()))),
            PrimaryButton("Ok", CloseMessage).AsCancel()
        );

        void CloseMessage()
        {
            if (Stage.Current.ElapsedSeconds - openedAtSeconds < minSeconds)
                return;
            Close(popup);
            onClose();
        }
    }

    static IEnumerable<string> StateTermsOf(ExamQuestionSlot slot)
    {
        if (slot.IsFlagged)
            yield return "ExamFlagged";
        if (!slot.AnswerDraft.IsComplete)
            yield return "ExamNotAnswered";
    }

    static string StateTextOf(ExamQuestionSlot slot)
    {
        var answeredText = TextLocaliser.Translate(slot.AnswerDraft.IsComplete ? "ExamAnswered" : "ExamNotAnswered");
        return slot.IsFlagged ? LayoutDirection.JoinTexts(TextLocaliser.Translate("ExamFlagged"), answeredText) : answeredText;
    }

    /// <summary>
    /// The page before handing in, with the numbers of answered and unanswered questions. As long as some are unanswered and there is time, its main
    /// button leads back to the exam.
    /// </summary>
    public static Picture CreateSummaryPage(ExamAttempt attempt, Action<string> openQuestions, Action handIn, Action onClose)
    {
        Picture popup = null!;
        int answeredCount = attempt.Slots.Count(slot => slot.AnswerDraft.IsComplete),
            unansweredCount = attempt.QuestionCount - answeredCount,
            flaggedCount = attempt.Slots.Count(slot => slot.IsFlagged);
        SceneObject CreateCountRow(string term, int count, string filterTerm) =>
            ListRow(
                Terms.Format(term, NumberText.Format(count)),
                onPress: count > 0 && filterTerm != "" ? () => Close(popup, () => openQuestions(filterTerm)) : null
            );
        return popup = PopupPanel(
            "ExamSummary",
            Illustration("pencil", 170),
            [
                CreateCountRow("NumQusTxt", attempt.QuestionCount, "ExamAllQuestions"),
                CreateCountRow("AnswerdQusTxt", answeredCount, ""),
                CreateCountRow("NotAnswerdQusTxt", unansweredCount, "ExamNotAnswered")
                    .Configure(row => row.Find<Text>()!.Colour = Colours.ForText(unansweredCount > 0 ? Colours.Orange : Colours.Text)),
                CreateCountRow("FlagedQusTxt", flaggedCount, "ExamFlagged"),
                .. CreateButtons(ConfirmHandIn),
            ]
        );

        void ConfirmHandIn() =>
            Popup.Show(
                popup = PopupPanel(
                    "ExamHandInSure",
                    Illustration("envelope", 170),
                    [TranslatedText("ExamHandInText"), .. CreateButtons(handIn)]
                )
            );

        SpecialButton[] CreateButtons(Action onHandIn) =>
            unansweredCount > 0 && attempt.RemainingTime > TimeSpan.Zero
                ?
                [
                    PrimaryButton("ExamGoOn", () => Close(popup, onClose)).AsCancel(),
                    SecondaryButton("ExamHandIn", () => Close(popup, onHandIn)),
                ]
                :
                [
                    PrimaryButton("ExamHandIn", () => Close(popup, onHandIn)),
                    SecondaryButton("ExamGoOn", () => Close(popup, onClose)).AsCancel(),
                ];
    }

    /// <summary>The page that is shown while the answers are being sent to the server. It has no buttons.</summary>
    /// <param name="statusText">The text about the progress of sending, which the caller updates.</param>
    public static Picture CreateSendingPage(ExamAttempt attempt, Text statusText)
    {
        var isTimeUp = attempt.RemainingTime <= TimeSpan.Zero;
        return PopupPanel(
            isTimeUp ? EndReasonTerm(attempt) : "ExamNotHandedIn",
            Illustration(isTimeUp ? "alarm-clock" : "envelope", 170),
            [.. CreateAnswerCounts(attempt), statusText]
        );
    }

    static string EndReasonTerm(ExamAttempt attempt) => attempt.IsEndedEarly ? "ExamEndedEarly" : "ExamEndTime";

    static IEnumerable<SceneObject> CreateAnswerCounts(ExamAttempt attempt)
    {
        var answeredCount = attempt.Slots.Count(slot => slot.AnswerDraft.IsComplete);
        return
        [
            ListRow(Terms.Format("AnswerdQusTxt", NumberText.Format(answeredCount))),
            ListRow(Terms.Format("NotAnswerdQusTxt", NumberText.Format(attempt.QuestionCount - answeredCount))),
        ];
    }

    /// <summary>
    /// The page after handing in. It shows the mark in an author's trial, or if the exam shows results immediately. It never shows a mark for answers
    /// that don't count, because pupils could use that to try out answers.
    /// </summary>
    public static Picture CreateFinalPage(ExamAttempt attempt, bool isTrial, bool isCounted, Action? onStartAgain, Action onLeave)
    {
        Picture popup = null!;
        var showsMark = isCounted && (isTrial || attempt.Settings.WhenToDisplayResults == ResultVisibility.AtOnce);
        var isMarkInList =
            attempt.IsMarkShown || attempt.Settings.WhenToDisplayResults == ResultVisibility.AfterEnd && attempt.ClosingTime <= Clock.Now;
        return popup = PopupPanel(
            isTrial ? "ExamTrialOver" : "ExamHandedIn",
            Illustration(isTrial ? "pencil" : "envelope", 190),
            [
                .. attempt.RemainingTime > TimeSpan.Zero
                    ? []
                    : (IEnumerable<SceneObject>)[TranslatedText(EndReasonTerm(attempt)), .. CreateAnswerCounts(attempt)],
                !isCounted ? TranslatedText("ExamAnsweredBefore", colour: Colours.Muted)
                : showsMark ? StatTile("ExamYourMark", $"{NumberText.Format(attempt.Score)} / {NumberText.Format(attempt.MaximumScore)}")
                : TranslatedText(
                    isMarkInList ? "ExamMarkIsThere" : ExamTexts.LaterMarkTermOf(attempt.Settings.WhenToDisplayResults),
                    colour: Colours.Muted
                ),
                .. showsMark ? CreateCountedAttemptLine(attempt.Settings) : [],
                .. isTrial ? [TranslatedText("ExamTrialText", colour: Colours.Muted)] : Array.Empty<SceneObject>(),
                PrimaryButton("Finish", () => Close(popup, onLeave)).AsCancel(),
                .. onStartAgain == null ? [] : new[] { SecondaryButton("ExamAgain", () => Close(popup, onStartAgain)) },
            ]
        );
    }
}
