using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>Offers to go on with an exam that was cut off. Whoever wants to begin another one can give it up; otherwise it can be handed in as it is.</summary>
public static class CompleteExamPopup
{
    public static Picture Make(ExamRun run, string from, Action? startOther = null)
    {
        Picture panel = null!;
        void Then(Action go) { Close(panel); go(); }
        return panel = PopupPanel("ExamUnfinished", Thing("hourglass", 170),
            Words(Terms.Filled("ExamUnfinishedText", run.Info.ExamTitle, run.Time)),
            MainButton("ExamGoOn", () => Then(() => Exercise.Open(new Exam(run), from))),
            startOther == null
                ? SecondButton("ExamToSummary", () => Then(() => Exercise.Open(new Exam(run) { BeginsWithSummary = true }, from)))
                : SecondButton("ExamGiveUp", () => Then(() => { UnfinishedExam.Forget(); startOther(); }), Colours.Red),
            QuietButton("ExamNotNow", () => Close(panel)).AsWayOut());
    }
}
