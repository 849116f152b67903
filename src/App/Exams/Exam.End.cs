namespace Vantoq.App;

// This part of the class hands the exam in: from the summary page to the page with the mark.
public sealed partial class Exam
{
    const double RetryIntervalSeconds = 10;

    /// <summary>
    /// The exam continues only if at least this much time was added. Less can be a mere difference between the clocks of server and computer.
    /// </summary>
    static readonly TimeSpan minimumExtraTime = TimeSpan.FromSeconds(5);

    void OpenQuestions() => OpenQuestions("");

    void OpenQuestions(string filterTerm)
    {
        if (attempt == null)
            return;
        SaveAnswer();
        if (isInProgress)
            Popup.Show(ExamPages.CreateQuestionsPage(attempt, filterTerm, MoveTo, OpenSummary, QuestionScreen.FocusAnswerBox));
    }

    void OpenSummary() => Popup.Show(ExamPages.CreateSummaryPage(attempt!, OpenQuestions, HandIn, QuestionScreen.FocusAnswerBox));

    PracticeRecord ResultRecord => attempt!.ToRecord(ParseInteger(CurrentUser.PupilId), ParseInteger(CurrentUser.Grade));

    static int ParseInteger(string text) => ReplyRow.ParseInteger(text);

    void HandIn()
    {
        QuestionScreen.enableUpdate = false;
        SaveAnswer();
        if (!isInProgress)
            return;
        if (IsTrial)
        {
            ShowFinalPage(mayTryAgain: true);
            return;
        }
        QuestionScreen.CanvasForLoading.Send(SendAnswers, UpdateMark, HandInAutomatically, "ExamNotSent", HandleRefusal);
        QuestionScreen.StartTask(RetryAutomatically(QuestionScreen.CanvasForLoading));
    }

    /// <summary>Presses "try again" automatically while sending fails, because the pupil may have left the computer after handing in.</summary>
    static IEnumerable<Wait> RetryAutomatically(ErrorProvider loadingPanel)
    {
        while (loadingPanel.Owner.Active)
        {
            yield return Wait.Seconds(RetryIntervalSeconds);
            if (loadingPanel.Owner.Active && loadingPanel.errorObj.Active)
                loadingPanel.retryObj.Pressed.Notify();
        }
    }

    void SendAnswers(Action<string> callback)
    {
        SetSent(true);
        ExerciseController.Save(Account, ResultRecord, "", [], callback);
    }

    void SetSent(bool isSent)
    {
        attempt!.IsSent = isSent;
        SaveAttempt();
    }

    /// <summary>
    /// Handles the server's final refusals: the attempt was already handed in, the server doesn't know it, or it is too late. Returns false for other
    /// messages.
    /// </summary>
    bool HandleRefusal(string message)
    {
        if (message.Contains(ExamRefusals.AlreadyHandedIn))
        {
            Finish(isCounted: false);
            return true;
        }
        if (message.Contains(ExamRefusals.UnknownAttempt))
        {
            SetSent(false);
            // the server doesn't know this attempt: its answers stay on the screen, so that the teacher can read them. If time is left, the exam's
            // clock continues.
            Popup.Show(
                Widgets.MessagePopup("ExamUnknown", "ExamUnknownText", Widgets.Illustration("bell"), () =>
                    QuestionScreen.enableUpdate = attempt!.RemainingTime > TimeSpan.Zero
                )
            );
            return true;
        }
        if (!message.Contains(ExamRefusals.TooLate))
            return false;
        SetSent(false);
        isInProgress = false;
        // the answers came too late for the server; they stay stored on this computer, because the exam's author may still give more time
        Popup.Show(
            Widgets.MessagePopup(
                "ExamTooLate",
                IsStoredOnDisk ? "ExamTooLateText" : "ExamNotKept",
                Widgets.Illustration("alarm-clock"),
                QuestionScreen.Leave
            )
        );
        return true;
    }

    // ---- handing in automatically when the time is up

    /// <summary>
    /// Hands the exam in without asking the pupil again, usually because the time is up, and retries until the server replies. If the author has
    /// given more time before the answers were sent, the exam continues.
    /// </summary>
    void HandInAutomatically()
    {
        QuestionScreen.enableUpdate = false;
        SaveAnswer();
        if (!isInProgress)
            return;
        foreach (var popup in QuestionScreen.Owner.Stage!.Root.FindAll<Popup>())
            popup.Close();
        if (IsTrial)
        {
            ShowFinalPage(mayTryAgain: true);
            return;
        }
        var statusText = Widgets.Label(TextLocaliser.Translate("ExamIsSent"));
        SendUntilAnswered(Popup.Show(ExamPages.CreateSendingPage(attempt!, statusText)), statusText);
    }

    void SendUntilAnswered(Picture page, Text statusText) =>
        UpdateFromServer(() =>
        {
            if (page.IsDestroyed)
                return;
            if (!attempt!.IsSent && attempt.RemainingTime > minimumExtraTime)
            {
                ContinueWithMoreTime(page);
                return;
            }
            SendAnswers(message =>
            {
                if (page.IsDestroyed)
                    return;
                if (Session.IsLost)
                    MyAccountSettings.LogOut("SessionEnded");
                else if (HandleRefusal(message))
                    Widgets.Close(page);
                else if (AS_ErrorHandling.IsAnError(message))
                    QuestionScreen.StartTask(RetryLater(page, statusText));
                else
                {
                    Widgets.Close(page);
                    UpdateMark();
                }
            });
        });

    IEnumerable<Wait> RetryLater(Picture page, Text statusText)
    {
        statusText.Value = TextLocaliser.Translate("ExamIsTried");
        yield return Wait.Seconds(RetryIntervalSeconds);
        SendUntilAnswered(page, statusText);
    }

    void ContinueWithMoreTime(Picture page)
    {
        Widgets.Close(page);
        QuestionScreen.enableUpdate = true;
        ShowTimeMessage("ExamMoreTime", () => attempt!.ClockText);
    }

    // ---- after the server has received the answers

    void UpdateMark()
    {
        isInProgress = false;
        QuestionScreen.CanvasForLoading.Send(
            callback => ExamController.TryUpdateExamMark(Account, CurrentUser.PupilId, examId, callback),
            Finish,
            Finish
        );
    }

    void Finish() => Finish(isCounted: true);

    void Finish(bool isCounted)
    {
        isInProgress = false;
        UnfinishedExamStore.Delete(attempt!);
        if (attempt!.Settings.AllowedAttemptsCount == 1)
        {
            ShowFinalPage(mayTryAgain: false, isCounted);
            return;
        }
        QuestionScreen.CanvasForLoading.FetchRows(
            (checks, callback) => ExamController.TryGetAttemptExamCheck(Account, CurrentUser.PupilId, examId, checks, callback),
            checks => ShowFinalPage(FailedCheckTerm(checks) == null, isCounted),
            () => ShowFinalPage(mayTryAgain: false, isCounted)
        );
    }

    void ShowFinalPage(bool mayTryAgain, bool isCounted = true)
    {
        isInProgress = false;
        QuestionScreen.ClearScreen();
        QuestionScreen.nextButt.Active = false;
        Action startAgain = IsTrial
            ? () => Open(new Exam(settings!, requestQuestions), SceneTransitionsMgr.fromScene)
            : () => Open(new Exam(examId, attempt!.ClosingTime), DefaultReturnScene);
        Popup.Show(ExamPages.CreateFinalPage(attempt!, IsTrial, isCounted, mayTryAgain ? startAgain : null, QuestionScreen.Leave));
    }
}
