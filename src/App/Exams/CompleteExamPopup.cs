using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Offers to go on with an exam that was cut off, or to hand it in as it is. Whoever wants to begin another one does so, and finds it again later.</summary>
public static class CompleteExamPopup
{
    /// <summary>Offers an unfinished exam on the pupil's home. The server is asked first, as the exam's author may have ended it or given more time.</summary>
    public static void Offer(SceneObject home) =>
        UnfinishedExam.AskForExams(exams =>
        {
            if (!home.IsDestroyed && exams != null && UnfinishedExam.NextOf(exams) is { } run)
                Popup.Show(Make(run, home.Stage!.SceneName));
        });

    public static Picture Make(ExamRun run, string from, Action? startOther = null)
    {
        if (!run.CanBeHandedIn)
            return Message("ExamTooLate", "ExamTooLateText", Illustration("alarm-clock", 170));
        Picture panel = null!;
        void GoOn(bool withSummary) => Close(panel, () =>
            {
                ExerciseSceneMode.Open(new Exam(run) { BeginsWithSummary = withSummary }, from);
                Language.ShowIn(run.IsArabic); // answers in words can only be restored in the language in which they were given
            });
        var isOver = run.Closes <= Clock.Now;
        var canOnlyBeHandedIn = isOver || run.IsSent || run.Left <= TimeSpan.Zero;
        return panel = PopupPanel(
            "ExamUnfinished",
            Illustration("hourglass", 170),
            [
                Words(
                    isOver ? Terms.Filled("ExamUnfinishedOver", run.Info.ExamTitle, ServerClock.Time(run.Closes + ExamRefusals.Grace))
                    : canOnlyBeHandedIn ? Terms.Filled("ExamUnfinishedSent", run.Info.ExamTitle)
                    : Terms.Filled("ExamUnfinishedText", run.Info.ExamTitle, run.Time)
                ),
                .. !isOver && run.Closes is { } closes && ServerClock.IsToday(closes)
                    ? [Label(Terms.Filled("ExamClosesAt", ServerClock.Time(closes)), colour: Colours.Red)]
                    : Array.Empty<SceneObject>(),
                MainButton(canOnlyBeHandedIn ? "ExamHandIn" : "ExamGoOn", () => GoOn(withSummary: false)),
                .. startOther != null ? [SecondButton("ExamStartOther", () => Close(panel, startOther))]
                : canOnlyBeHandedIn ? Array.Empty<SceneObject>()
                : [SecondButton("ExamToSummary", () => GoOn(withSummary: true))],
                QuietButton("ExamNotNow", () => Close(panel)).AsCancel(),
            ]
        );
    }

    /// <summary>Says that an unfinished attempt is on another computer, and that a new one would lose its answers.</summary>
    public static Picture Elsewhere(Action start, Action leave)
    {
        Picture panel = null!;
        return panel = PopupPanel(
            "ExamUnfinished",
            Illustration("hourglass", 170),
            [
                Words("ExamBegunElsewhere"),
                SecondButton("ExamStartAnother", () => Close(panel, start), Colours.Red),
                QuietButton("ExamNotNow", () => Close(panel, leave)).AsCancel(),
            ]
        );
    }
}
