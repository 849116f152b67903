namespace Vantoq.App;

/// <summary>
/// A kind of exercise as its scene shows it: what it asks the server for, what the buttons do, and how it ends.
/// Everything that needs no screen is the business of its <see cref="ExerciseRun"/>.
/// </summary>
public abstract class ExerciseSceneMode
{
    /// <summary>What the exercise scene shows.</summary>
    public static ExerciseSceneMode Opened => opened.Value;
    static readonly PerUser<ExerciseSceneMode> opened = new(() => Practice.OfLesson(""));

    /// <summary>Leads to the exercise scene. Who leaves it comes back to the scene named here, or to the exercise's own <see cref="Home"/>.</summary>
    /// <param name="reopenPopups">Opens the popups again from which the exercise was opened.</param>
    public static void Open(ExerciseSceneMode exercise, string from = "", Action<ErrorProvider>? reopenPopups = null)
    {
        exercise.reopenPopups = reopenPopups;
        (SceneTransitionsMgr.fromScene, SceneTransitionsMgr.nextScene) = (from, from == "" ? "" : Screens.Exercise);
        SceneTransitionsMgr.clearVars();
        opened.Value = exercise;
        Screens.Open(Screens.Exercise);
    }

    protected Action<ErrorProvider>? reopenPopups;

    /// <summary>Opens the popups again from which the exercise was opened. The screen calls this once it has loaded what it shows itself.</summary>
    internal IEnumerable<Wait> ReopenPopups()
    {
        if (reopenPopups == null || Stage.Current.Find<ErrorProvider>() is not { } panel)
            yield break;
        yield return Wait.Frame;
        while (panel.Object.Active)
            yield return Wait.Frame;
        reopenPopups(panel);
    }

    protected static TheMain Main => TheMain.theMainObj;

    public abstract ExerciseRun Run { get; }

    /// <summary>Whether stored answers are shown: questions fill them in, and nothing can be changed.</summary>
    public virtual bool IsReplay => false;

    /// <summary>The main button marks the answer, and says first what is missing.</summary>
    public virtual bool MarksAtOnce => false;

    /// <summary>The solution of the question on show may be seen now.</summary>
    public virtual bool MaySeeSolution => false;
    public virtual string Home => Screens.Lessons;

    /// <summary>An instance that looks like this was asked before, so another one is drawn.</summary>
    public virtual bool HasAsked(string fingerprint) => false;

    /// <summary>What staff read beside a question's number.</summary>
    public virtual string NoteOn(int number) => "";

    /// <summary>Called once the scene is there: the exercise asks for what it needs and shows its first question.</summary>
    public abstract void Begin();

    /// <summary>The main button was pressed.</summary>
    public virtual void GoOn() { }

    public virtual void GoBack() { }

    /// <summary>Stores the answer on the screen, if the exercise can be continued after the program was closed.</summary>
    public virtual void Keep() { }

    /// <summary>Whether closing the window now would lose something, or leave something undone.</summary>
    public virtual bool PreventsClosing => false;

    /// <summary>The question to somebody who leaves: its title, its text, and the button to stay.</summary>
    public virtual (string Title, string Text, string Stay) Leaving => ("QuitTitle", "QuitText", "QuitNo");

    /// <summary>Called with every frame while the clock runs.</summary>
    public virtual void Pass(double seconds) => Run.Pass(seconds);

    /// <summary>Tells the makers about a question that can't be shown or marked.</summary>
    protected static void Report(Exception e, int number, int state)
    {
        Log.Error($"Question {number}_{state} can't be shown.", e);
        var account = SignedIn.Account;
        AS_MySQLFieldMethods.TryToAddNoteInfo(
            account,
            "null",
            SupportTables.Questions,
            SupportTables.QuestionColumns,
            ValueList.Row(
                Support.AccountId(account),
                account["username"] ?? "",
                "000000000",
                account["email"] ?? "",
                $"{SupportMessage.QuestionFaultBeginning}{e.Message}\nStackTrace: {e.StackTrace}",
                number,
                state,
                "",
                ""
            ),
            null
        );
    }
}
