using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup that offers a pupil to continue an interrupted exam, to hand it in as it is, or to start another exam first.</summary>
public static class CompleteExamPopup
{
    /// <summary>Shows the popup on the pupil's home screen. Asks the server first, because the exam's author may have changed its end.</summary>
    public static void OfferUnfinishedExam(SceneObject homeScreen) =>
        UnfinishedExamStore.RequestExams(exams =>
        {
            if (!homeScreen.IsDestroyed && exams != null && UnfinishedExamStore.LoadFirstToClose(exams) is { } attempt)
                Popup.Show(Make(attempt, homeScreen.Stage!.SceneName));
        });

    public static Picture Make(ExamAttempt attempt, string returnScene, Action? startOtherExam = null)
    {
        if (!attempt.CanBeHandedIn)
            return MessagePopup("ExamTooLate", "ExamTooLateText", Illustration("alarm-clock", 170));
        Picture popup = null!;
        void ContinueExam(bool withSummary) => Close(popup, () =>
            {
                ExerciseSceneMode.Open(new Exam(attempt) { BeginsWithSummary = withSummary }, returnScene);
                Language.ShowTemporarily(attempt.IsArabic); // answers in words can only be restored in the language in which the pupil gave them
            });
        var hasClosed = attempt.ClosingTime <= Clock.Now;
        var canOnlyBeHandedIn = hasClosed || attempt.IsSent || attempt.RemainingTime <= TimeSpan.Zero;
        return popup = PopupPanel(
            "ExamUnfinished",
            Illustration("hourglass", 170),
            [
                TranslatedText(
                    hasClosed
                        ? Terms.Format(
                            "ExamUnfinishedOver",
                            attempt.Settings.ExamTitle,
                            ServerClock.FormatTime(attempt.ClosingTime + ExamRefusals.GracePeriod)
                        )
                    : canOnlyBeHandedIn ? Terms.Format("ExamUnfinishedSent", attempt.Settings.ExamTitle)
                    : Terms.Format("ExamUnfinishedText", attempt.Settings.ExamTitle, attempt.ClockText)
                ),
                .. !hasClosed && attempt.ClosingTime is { } closingTime && ServerClock.IsToday(closingTime)
                    ? [Label(Terms.Format("ExamClosesAt", ServerClock.FormatTime(closingTime)), colour: Colours.Red)]
                    : Array.Empty<SceneObject>(),
                PrimaryButton(canOnlyBeHandedIn ? "ExamHandIn" : "ExamGoOn", () => ContinueExam(withSummary: false)),
                .. startOtherExam != null ? [SecondaryButton("ExamStartOther", () => Close(popup, startOtherExam))]
                : canOnlyBeHandedIn ? Array.Empty<SceneObject>()
                : [SecondaryButton("ExamToSummary", () => ContinueExam(withSummary: true))],
                TextButton("ExamNotNow", () => Close(popup)).AsCancel(),
            ]
        );
    }

    /// <summary>A popup that warns: an unfinished attempt may be on another computer, and starting a new attempt would discard its answers.</summary>
    public static Picture MakeForOtherComputer(Action onStart, Action onLeave)
    {
        Picture popup = null!;
        return popup = PopupPanel(
            "ExamUnfinished",
            Illustration("hourglass", 170),
            [
                TranslatedText("ExamBegunElsewhere"),
                SecondaryButton("ExamStartAnother", () => Close(popup, onStart), Colours.Red),
                TextButton("ExamNotNow", () => Close(popup, onLeave)).AsCancel(),
            ]
        );
    }
}
