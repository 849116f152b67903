namespace Vantoq.App;

// This part of the class shows the results of the practice, and sends them to the server.
public partial class Practice
{
    readonly ReplyRows saveReply = [];

    void Finish()
    {
        QuestionScreen.enableUpdate = false;
        QuestionScreen.nextButt.Interactable = false;
        QuestionScreen.resultsPopup = ExerciseResultsPopupMgr.Open(
            attempt.RightCount,
            attempt.Position,
            attempt.ClockText,
            Start,
            QuestionScreen.Leave,
            ShowMistakes
        );
        SendResult(attempt.ToRecord(ParseId(CurrentUser.PupilId), type, ParseId(CurrentUser.Grade)));
    }

    /// <summary>Shows the questions with wrong answers again, one after the other, with the right answers.</summary>
    void ShowMistakes() =>
        Open(
            new Replay(
                [.. attempt.Answers.Where(answer => !answer.IsRight)],
                (int)attempt.ElapsedSeconds,
                $"{attempt.RightCount}/{attempt.Position}"
            ),
            SceneTransitionsMgr.fromScene is { Length: > 0 } sourceScene ? sourceScene : DefaultReturnScene,
            onReturn
        );

    static int ParseId(string text) => int.TryParse(text, NumberText.Culture, out var id) ? id : 0;

    /// <summary>
    /// Sends the result to the server. It is also saved on this computer until the server confirms it, so that the pupil can leave if sending fails.
    /// </summary>
    void SendResult(PracticeRecord record)
    {
        UnsentPractices.Add(record, LessonIds);
        QuestionScreen.CanvasForLoading.Send(
            callback => ExerciseController.Save(Account, record, LessonIds, saveReply, callback),
            () =>
            {
                UnsentPractices.Remove(record, LessonIds);
                ShowPoints();
            },
            QuestionScreen.Leave,
            UnsentPractices.FailureTextTerm
        );
    }

    void ShowPoints()
    {
        var termPrefix = type == PracticeType.Revision ? "Revision" : ""; // revisions have their own limit of points, and their own texts about it
        if (type == PracticeType.Preparation)
            QuestionScreen.resultsPopup?.ShowPoints(TextLocaliser.Translate("ReadyForLesson"));
        else if (CurrentUser.CanCollectPoints && saveReply is [var row, ..] && new EarnedPointsRow(row) is var earned)
            QuestionScreen.resultsPopup?.ShowPoints(
                earned.Points != "0" ? Terms.Format(earned.IsLimited ? termPrefix + "PointsLimitReached" : "PointsWon", earned.Points)
                : !earned.IsLimited ? ""
                : TextLocaliser.Translate(earned.IsBelowPassMark ? "PointsMustPass" : termPrefix + "PointsLimit")
            );
    }
}
