namespace Vantoq.App;

/// <summary>
/// The base class of everything that the exercise scene can show: practices, exams, replays and previews. It decides what the scene's buttons do. The
/// progress, which doesn't depend on the screen, is in its <see cref="ExerciseProgress"/>.
/// </summary>
public abstract class ExerciseSceneMode
{
    /// <summary>The exercise that the exercise scene shows.</summary>
    public static ExerciseSceneMode Current => current.Value;
    static readonly PerUser<ExerciseSceneMode> current = new(() => Practice.ForLesson(""));

    /// <summary>Opens an exercise on the exercise scene.</summary>
    /// <param name="returnScene">The scene to which the user returns afterwards; empty for the exercise's <see cref="DefaultReturnScene"/>.</param>
    /// <param name="reopenPopups">Called after the return, to reopen the popups from which the exercise was opened.</param>
    public static void Open(ExerciseSceneMode exercise, string returnScene = "", Action<ErrorProvider>? reopenPopups = null)
    {
        exercise.onReturn = reopenPopups;
        (SceneTransitionsMgr.fromScene, SceneTransitionsMgr.nextScene) = (returnScene, returnScene == "" ? "" : Screens.Exercise);
        SceneTransitionsMgr.clearVars();
        current.Value = exercise;
        Screens.Open(Screens.Exercise);
    }

    protected Action<ErrorProvider>? onReturn;

    /// <summary>Reopens the popups from which the exercise was opened, as soon as the screen to which the user returns has loaded its data.</summary>
    internal IEnumerable<Wait> ReopenPopups()
    {
        if (onReturn == null || Stage.Current.Find<ErrorProvider>() is not { } loadingPanel)
            yield break;
        yield return Wait.Frame;
        while (loadingPanel.Owner.Active)
            yield return Wait.Frame;
        onReturn(loadingPanel);
    }

    protected static TheMain QuestionScreen => TheMain.theMainObj;

    public abstract ExerciseProgress Progress { get; }

    /// <summary>Whether the exercise shows stored answers, which can't be changed.</summary>
    public virtual bool IsReplay => false;

    /// <summary>Whether the main button marks the current answer, as in a practice.</summary>
    public virtual bool MarksImmediately => false;

    /// <summary>Whether the pupil may see the solution of the current question now.</summary>
    public virtual bool CanShowSolution => false;
    public virtual string DefaultReturnScene => Screens.Lessons;

    /// <summary>
    /// Whether the exercise has already asked a question with this fingerprint, which looks the same to pupils. The new question then gets other
    /// numbers.
    /// </summary>
    public virtual bool HasAsked(string fingerprint) => false;

    /// <summary>A note about a question, which staff see beside its id.</summary>
    public virtual string StaffNoteOn(int questionId) => "";

    /// <summary>Called when the scene is open. The exercise loads its data, and shows its first question.</summary>
    public abstract void Begin();

    /// <summary>Called when the main button at the bottom of the scene is clicked.</summary>
    public virtual void OnMainButton() { }

    public virtual void OnBackButton() { }

    /// <summary>Saves the current answer, if this kind of exercise can be continued after the program was closed.</summary>
    public virtual void SaveAnswer() { }

    /// <summary>Whether the user has to confirm before the program's window closes, because the exercise isn't finished.</summary>
    public virtual bool PreventsClosing => false;

    /// <summary>The keys of the texts in the popup that asks whether to quit: its title, its text, and the button to stay.</summary>
    public virtual (string Title, string Text, string Stay) QuitPrompt => ("QuitTitle", "QuitText", "QuitNo");

    /// <summary>Called in every frame while the exercise's clock is running, with the seconds since the last frame.</summary>
    public virtual void AddTime(double seconds) => Progress.AddTime(seconds);

    /// <summary>Reports to the program's support that a question can't be shown or marked.</summary>
    protected static void ReportFailure(Exception e, int questionId, int variant)
    {
        Log.Error($"Question {questionId}_{variant} can't be shown.", e);
        var account = CurrentUser.Account;
        AS_MySQLFieldMethods.TryToAddNoteInfo(
            account,
            "null",
            SupportTables.QuestionTable,
            SupportTables.QuestionColumns,
            ValueList.FormatRow(
                Support.SenderIdOf(account),
                account["username"] ?? "",
                // stands for the phone number, which isn't known
                "000000000",
                account["email"] ?? "",
                $"{SupportMessage.QuestionReportPrefix}{e.Message}\nStackTrace: {e.StackTrace}",
                questionId,
                variant,
                "",
                ""
            ),
            null
        );
    }
}
