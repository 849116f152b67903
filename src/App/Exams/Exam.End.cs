namespace Vantoq.App;

// Handing an exam in, from the summary to the mark.
public sealed partial class Exam
{
    const double TryingInterval = 10;

    /// <summary>Extra time that is shorter than this is only the difference between two clocks.</summary>
    static readonly TimeSpan leastExtraTime = TimeSpan.FromSeconds(5);

    void OpenQuestions() => OpenQuestions("");

    void OpenQuestions(string filter)
    {
        if (run == null)
            return;
        Keep();
        if (isOpen)
            Popup.Show(ExamPages.Questions(run, filter, Move, OpenSummary, Main.FocusBox));
    }

    void OpenSummary() => Popup.Show(ExamPages.Summary(run!, OpenQuestions, HandIn, Main.FocusBox));

    PracticeRecord Record => run!.Record(Whole(SignedIn.PupilId), Whole(SignedIn.Grade));

    static int Whole(string text) => ReplyRow.Whole(text);

    void HandIn()
    {
        Main.enableUpdate = false;
        Keep();
        if (!isOpen)
            return;
        if (IsTrial)
        {
            ShowEnd(mayTryAgain: true);
            return;
        }
        Main.CanvasForLoading.Send(Send, UpdateMark, HandInByItself, "ExamNotSent", IsRefused);
        Main.Run(KeepTrying(Main.CanvasForLoading));
    }

    /// <summary>Presses "try again" for a pupil who has handed in and may have left the computer.</summary>
    static IEnumerable<Wait> KeepTrying(ErrorProvider panel)
    {
        while (panel.Object.Active)
        {
            yield return Wait.Seconds(TryingInterval);
            if (panel.Object.Active && panel.errorObj.Active)
                panel.retryObj.Pressed.Raise();
        }
    }

    void Send(Action<string> callback)
    {
        SetSent(true);
        ExerciseController.Save(Account, Record, "", [], callback);
    }

    void SetSent(bool isSent)
    {
        run!.IsSent = isSent;
        Save();
    }

    /// <summary>Handles refusals that sending again won't change: the attempt was handed in, replaced or lost by the server, or it is too late.</summary>
    bool IsRefused(string message)
    {
        if (message.Contains(ExamRefusals.HandedIn))
        {
            Finish(counts: false);
            return true;
        }
        if (message.Contains(ExamRefusals.Unknown))
        {
            SetSent(false);
            // the answers stay on the screen, where the teacher can read them, and the clock goes on
            Popup.Show(
                Parts.Message("ExamUnknown", "ExamUnknownText", Parts.Illustration("bell"), () =>
                    Main.enableUpdate = run!.Left > TimeSpan.Zero
                )
            );
            return true;
        }
        if (!message.Contains(ExamRefusals.TooLate))
            return false;
        SetSent(false);
        isOpen = false;
        // the answers are kept, as the author may still give more time
        Popup.Show(
            Parts.Message("ExamTooLate", StaysOnComputer ? "ExamTooLateText" : "ExamNotKept", Parts.Illustration("alarm-clock"), Main.Leave)
        );
        return true;
    }

    // ---- when nothing can be changed any more

    /// <summary>Hands in without a press once the time is up, or goes on if the author has given more. Repeated until the server answers.</summary>
    void HandInByItself()
    {
        Main.enableUpdate = false;
        Keep();
        if (!isOpen)
            return;
        foreach (var open in Main.Object.Stage!.Root.All<Popup>())
            open.Close();
        if (IsTrial)
        {
            ShowEnd(mayTryAgain: true);
            return;
        }
        var state = Parts.Label(Localised.Words("ExamIsSent"));
        HandInByItself(Popup.Show(ExamPages.OnItsWay(run!, state)), state);
    }

    void HandInByItself(Picture page, Text state) =>
        AskHowItStands(() =>
        {
            if (page.IsDestroyed)
                return;
            if (!run!.IsSent && run.Left > leastExtraTime)
            {
                GoOnWithMoreTime(page);
                return;
            }
            Send(message =>
            {
                if (page.IsDestroyed)
                    return;
                if (Session.IsLost)
                    MyAccountSettings.LogOut("SessionEnded");
                else if (IsRefused(message))
                    Parts.Close(page);
                else if (AS_ErrorHandling.IsAnError(message))
                    Main.Run(TryAgain(page, state));
                else
                {
                    Parts.Close(page);
                    UpdateMark();
                }
            });
        });

    IEnumerable<Wait> TryAgain(Picture page, Text state)
    {
        state.Value = Localised.Words("ExamIsTried");
        yield return Wait.Seconds(TryingInterval);
        HandInByItself(page, state);
    }

    void GoOnWithMoreTime(Picture page)
    {
        Parts.Close(page);
        Main.enableUpdate = true;
        Say("ExamMoreTime", () => run!.Time);
    }

    // ---- it is handed in

    void UpdateMark()
    {
        isOpen = false;
        Main.CanvasForLoading.Send(callback => ExamController.TryUpdateExamMark(Account, SignedIn.PupilId, id, callback), Finish, Finish);
    }

    void Finish() => Finish(counts: true);

    void Finish(bool counts)
    {
        isOpen = false;
        UnfinishedExam.Forget(run!);
        if (run!.Info.AllowedAttemptsCount == 1)
        {
            ShowEnd(mayTryAgain: false, counts);
            return;
        }
        Main.CanvasForLoading.Ask(
            (checks, callback) => ExamController.TryGetAttemptExamCheck(Account, SignedIn.PupilId, id, checks, callback),
            checks => ShowEnd(FailedCheck(checks) == null, counts),
            () => ShowEnd(mayTryAgain: false, counts)
        );
    }

    void ShowEnd(bool mayTryAgain, bool counts = true)
    {
        isOpen = false;
        Main.ClearScreen();
        Main.nextButt.Active = false;
        Action again = IsTrial
            ? () => Open(new Exam(info!, ask), SceneTransitionsMgr.fromScene)
            : () => Open(new Exam(id, run!.Closes), Home);
        Popup.Show(ExamPages.End(run!, IsTrial, counts, mayTryAgain ? again : null, Main.Leave));
    }
}
