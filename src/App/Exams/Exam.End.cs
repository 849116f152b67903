namespace Vantoq.App;

// Between the last question and the mark.
public sealed partial class Exam
{
    void OpenQuestions() => OpenQuestions("");
    void OpenQuestions(string filter)
    {
        if (run == null) return;
        Keep();
        Save();
        Popup.Show(ExamPages.Questions(run, filter, Move, OpenSummary, Main.FocusBox));
    }

    void OpenSummary() => Popup.Show(ExamPages.Summary(run!, isOver: !Main.enableUpdate, OpenQuestions, HandIn, Main.FocusBox));

    void HandIn()
    {
        Main.enableUpdate = false;
        Keep();
        Save();
        if (IsTrial) { ShowEnd(mayTryAgain: true); return; }
        ReplyRows saved = [];
        var record = run!.Record(Whole(SignedIn.PupilId), Whole(SignedIn.Grade));
        Main.CanvasForLoading.Send(told => ExerciseController.Save(Account, record, "", saved, told), UpdateMark, Resume, "ExamNotSent", IsRefused);
    }
    static int Whole(string text) => ReplyRow.Whole(text);

    /// <summary>The exam stays as it is until it is sent; with time left the pupil can go on.</summary>
    void Resume()
    {
        if (run!.Left > TimeSpan.Zero) Main.enableUpdate = true; else OpenSummary();
    }

    /// <summary>The server has this attempt already, or a later one was begun; or it takes nothing any more: sending it again would never end.</summary>
    bool IsRefused(string message)
    {
        if (message.Contains(ExamRefusals.HandedIn)) { Finish(counts: false); return true; }
        if (!message.Contains(ExamRefusals.TooLate)) return false;
        Popup.Show(Parts.Message("ExamTooLate", "ExamTooLateText", Parts.Thing("alarm-clock"), Main.Leave)); // with more time the answers still count
        return true;
    }

    void UpdateMark() => Main.CanvasForLoading.Send(told => ExamController.TryUpdateExamMark(Account, SignedIn.PupilId, id, told), Finish, Finish);
    void Finish() => Finish(counts: true);
    void Finish(bool counts)
    {
        UnfinishedExam.Forget();
        if (run!.Info.AllowedAttemptsCount == 1) { ShowEnd(mayTryAgain: false, counts); return; }
        ReplyRows checks = [];
        Main.CanvasForLoading.Send(told => ExamController.TryGetAttemptExamCheck(Account, SignedIn.PupilId, id, checks, told),
            () => ShowEnd(FailedCheck(checks) == null, counts), () => ShowEnd(mayTryAgain: false, counts));
    }

    void ShowEnd(bool mayTryAgain, bool counts = true)
    {
        Main.ClearScreen();
        Main.nextButt.Active = false;
        Action again = IsTrial ? () => Open(new Exam(info!, ask), SceneTransitionsMgr.fromScene) : () => Open(new Exam(id, closes), Home);
        Popup.Show(ExamPages.End(run!, counts, mayTryAgain ? again : null, Main.Leave));
    }
}
