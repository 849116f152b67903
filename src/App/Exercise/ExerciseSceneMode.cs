namespace Vantoq.App;

/// <summary>
/// What differs between kinds of exercises: where their questions come from, what the buttons at the bottom do, and what
/// happens when a question can't be shown. The screen that opens an exercise makes one.
/// </summary>
public class ExerciseSceneMode
{
    protected static TheMain Main => TheMain.theMainObj;

    /// <summary>The questions come for several lessons, with the lesson in each row.</summary>
    public virtual bool SpansLessons => false;
    public virtual void prepareUI() => Main.handleTopBar();
    /// <summary>Fills <see cref="TheMain.results"/>.</summary>
    public virtual void getQusFromDB(Action<string> callback) => Request.Refuse("error: this exercise has no questions", callback);
    public virtual void goToNextQuestion() => Main.Run(Main.displayQuewstionResultThenGoNext());
    public virtual void goToBackQuestion()
    {
        Main.currentDisplayesQIndex--;
        Main.display(true);
    }
    /// <summary>The clock counts up while a practice runs.</summary>
    public virtual void updateTime(double passed) => Main.seconds += (float)passed;

    /// <summary>A question that fails is reported and forgotten, and another one takes its place.</summary>
    public virtual void handleQusProblem(Exception e, string id)
    {
        sendErrorToDatabase(e, id);
        Main.removeQusNumFromLists(id);
        Main.numberOfAnsweredQuestion--;
        Main.goToNextQuestion();
    }
    public void sendErrorToDatabase(Exception e, string id)
    {
        Log.Error($"Question {id} can't be shown.", e);
        var (account, parts) = (LoginManager.accountInfo, id.Split('_'));
        AS_MySQLFieldMethods.TryToAddNoteInfo(account, "null", NoteTables.Questions, NoteTables.QuestionColumns, ValueList.Row(
            SupportNotes.AccountId(account), account["username"] ?? "", "000000000", account["email"] ?? "", $"QusProblem: {e.Message}\nStackTrace: {e.StackTrace}",
            int.Parse(parts[0], NumberText.Culture), int.Parse(parts[1], NumberText.Culture), "", ""), null);
    }
}

/// <summary>The practice of a lesson, a unit or some lessons to revise, and the replay of a stored one.</summary>
public sealed class ExcScNormalMode(bool isRevisionExam, bool isUnitQus, bool isReport) : ExerciseSceneMode
{
    public override bool SpansLessons => isRevisionExam || isUnitQus;

    public override void getQusFromDB(Action<string> callback)
    {
        var account = LoginManager.accountInfo;
        if (isUnitQus) QusController.TryToGetUnitQus(account, LessonGui.unitChosenid, Main.results, callback);
        else if (isRevisionExam) QusController.TryToGetRevisionQus(account, TheMain.revisionLessons, Main.results, callback);
        else if (int.TryParse(TheMain.lessonChosenid, out var lesson)) QusController.TryToGetQus(account, "id,qusid,IsPublished,difficulty", Conditions.OfLesson(lesson), Main.results, callback);
        else Request.Refuse($"error: \"{TheMain.lessonChosenid}\" is no lesson", callback);
    }
    /// <summary>A replay shows how long the practice took.</summary>
    public override void updateTime(double passed) { if (!isReport) base.updateTime(passed); }
}

/// <summary>Practice for what a lesson builds on: chosen questions, or those of the lessons before.</summary>
public sealed class ExcScLessonPrepareMode(string qusIDs = "", string lessonsID = "") : ExerciseSceneMode
{
    public override bool SpansLessons => true;
    public override void getQusFromDB(Action<string> callback) => QusController.TryToGetLessonsPrepareQus(LoginManager.accountInfo, qusIDs, lessonsID, Main.results, callback);
}
