namespace Vantoq.App;

// The end of a practice: what the pupil sees, and what the server gets.
public partial class Practice
{
    readonly ReplyRows saved = [];

    void End()
    {
        Main.enableUpdate = false;
        Main.nextButt.Interactable = false;
        Main.resultsPopup = ExerciseResultsPopupMgr.Open(run.Right, run.Position, run.Time, Start, Main.Leave, ShowMistakes);
        Send(run.Record(Id(SignedIn.PupilId), type, Id(SignedIn.Grade)));
    }

    /// <summary>What was wrong, question by question, with the way to solve it. It ends where the practice would have ended.</summary>
    void ShowMistakes() =>
        Open(
            new Replay([.. run.Answers.Where(answer => !answer.IsRight)], (int)run.Seconds, $"{run.Right}/{run.Position}"),
            SceneTransitionsMgr.fromScene is { Length: > 0 } from ? from : Home,
            reopenPopups
        );

    static int Id(string text) => int.TryParse(text, NumberText.Culture, out var id) ? id : 0;

    /// <summary>Until the result has arrived it can be sent again; giving up leaves the exercise, and the result stays on this computer.</summary>
    void Send(PracticeRecord record)
    {
        UnsentPractices.Keep(record, Lessons);
        Main.CanvasForLoading.Send(
            callback => ExerciseController.Save(Account, record, Lessons, saved, callback),
            () =>
            {
                UnsentPractices.Confirm(record, Lessons);
                TellPoints();
            },
            Main.Leave,
            UnsentPractices.Outlook
        );
    }

    void TellPoints()
    {
        var whose = type == PracticeType.Revision ? "Revision" : ""; // revisions have a limit of points of their own
        if (type == PracticeType.Preparation)
            Main.resultsPopup?.SayPoints(Localised.Words("ReadyForLesson"));
        else if (SignedIn.CollectsPoints && saved is [[var refused, var points, var mustPass, ..], ..])
            Main.resultsPopup?.SayPoints(
                points != "0" ? Terms.Filled(refused == "0" ? "PointsWon" : whose + "PointsLimitReached", points)
                : refused == "0" ? ""
                : Localised.Words(mustPass == "1" ? "PointsMustPass" : whose + "PointsLimit")
            );
    }
}
