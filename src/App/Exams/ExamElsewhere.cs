namespace Vantoq.App;

/// <summary>
/// A pupil can open the program twice. Practices and answers that stand in one window when an exam begins in the other would tell what is right without asking
/// the server, so the window goes home, and offers the exam there.
/// </summary>
public sealed class ExamElsewhere : Component
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(1);
    IReadOnlyCollection<string> known = UnfinishedExam.Names ?? [];
    TimeSpan next = Clock.Steady + pause;

    protected override void Frame()
    {
        if (Clock.Steady < next) return;
        next = Clock.Steady + pause;
        if (UnfinishedExam.Names is not { } kept) return;
        var hasBegun = kept.Except(known).Any();
        known = kept;
        if (hasBegun && Object.Stage!.Find<TheMain>() is not { exercise: Exam }) Screens.Open(Screens.Home);
    }
}
