namespace Vantoq.App;

// The end of a run: what the pupil sees, and what the server gets.
public sealed partial class TheMain
{
    const int Lesson = 1, Revision = 2, Trial = 4;
    public ExerciseResultsPopupMgr? resultsPopup;
    readonly ReplyRows practiceResults = [];

    void EndRun()
    {
        enableUpdate = false;
        nextButt.Interactable = false;
        resultsPopup = ExerciseResultsPopupMgr.Open(numberOfCorrectAnswer, numberOfAnsweredQuestion, Time, retryExam, Leave);
        if (settings.isRevisionExam) (type, lessonChosenid) = (Revision, revisionLessons);
        else if (settings.QATest) type = Trial;
        else if (activeMode is not ExcScLessonPrepareMode) type = Lesson;
        masterStr = ValueList.Row(Id(StudentEnterGUI.studid), numberOfAnsweredQuestion * numberOfCorrectAnswer, numberOfAnsweredQuestion, numberOfCorrectAnswer,
            numberOfAnsweredQuestion - numberOfCorrectAnswer, Time, null, type, Id(UnitsViewer.gradechosenID), null);
        detailsStr = ValueList.Rows(details);
        addPracticeResult(masterStr, detailsStr, lessonChosenid);
    }
    static int Id(string text) => int.TryParse(text, NumberText.Culture, out var id) ? id : 0;

    /// <summary>Until the result has arrived it can be sent again; giving up leaves the exercise.</summary>
    public void addPracticeResult(string masterStr, string detailsStr, string lessonIDs)
        => CanvasForLoading.Send(told => ExerciseController.TryToAddExerciseResult(LoginManager.accountInfo, masterStr, detailsStr, lessonIDs, StudentGUI.MainAccountId(LoginManager.accountInfo), practiceResults,
            message => told(IsConfirmed || AS_ErrorHandling.IsAnError(message) ? message : "error: unconfirmed result")), onPracticeSaved, Leave, "ResultNotSaved");

    /// <summary>Who has saved a result tells what it earned. Any other answer came from somewhere on the way.</summary>
    bool IsConfirmed => practiceResults is [[_, _, _, ..], ..];

    public void onPracticeSaved()
    {
        if (activeMode is ExcScLessonPrepareMode) resultsPopup?.SayPoints(Localised.Words("ReadyForLesson"));
        else if (practiceResults is [[var refused, var points, var mustPass, ..], ..])
            resultsPopup?.SayPoints(points != "0" ? Fill(Terms.Get(refused == "0" ? "PointsWon" : "PointsLimitReached"), [points])
                : refused == "0" ? "" : Localised.Words(mustPass == "1" ? "PointsMustPass" : "PointsLimit"));
    }

    /// <summary>The same exercise with other questions.</summary>
    public void retryExam()
    {
        resetValues();
        activeMode.prepareUI();
        StartShowingQus();
    }
}
