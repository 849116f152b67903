namespace Vantoq.App;

// The end of a practice: what the pupil sees, and what the server gets.
public partial class Practice
{
    readonly ReplyRows saved = [];

    void End()
    {
        Main.enableUpdate = false;
        Main.nextButt.Interactable = false;
        Main.resultsPopup = ExerciseResultsPopupMgr.Open(run.Right, run.Position, run.Time, Start, Main.Leave);
        Send(run.Record(Id(SignedIn.PupilId), type, Id(SignedIn.Grade)), run.Details);
    }
    static int Id(string text) => int.TryParse(text, NumberText.Culture, out var id) ? id : 0;

    /// <summary>Until the result has arrived it can be sent again; giving up leaves the exercise.</summary>
    void Send(string record, string details)
        => Main.CanvasForLoading.Send(told => ExerciseController.TryToAddExerciseResult(Account, record, details, Lessons, SignedIn.AccountId,
            saved, message => told(IsConfirmed || AS_ErrorHandling.IsAnError(message) ? message : "error: unconfirmed result")),
            TellPoints, Main.Leave, "ResultNotSaved");

    /// <summary>Who has saved a result tells what it earned. Any other answer came from somewhere on the way.</summary>
    bool IsConfirmed => saved is [[_, _, _, ..], ..];

    void TellPoints()
    {
        if (type == PracticeType.Preparation) Main.resultsPopup?.SayPoints(Localised.Words("ReadyForLesson"));
        else if (saved is [[var refused, var points, var mustPass, ..], ..])
            Main.resultsPopup?.SayPoints(points != "0" ? Terms.Filled(refused == "0" ? "PointsWon" : "PointsLimitReached", points)
                : refused == "0" ? "" : Localised.Words(mustPass == "1" ? "PointsMustPass" : "PointsLimit"));
    }
}
