namespace Vantoq.App;

/// <summary>
/// A practice of questions that the server names. <paramref name="lessons"/> are those that the result counts for. Where the questions are of
/// several lessons, each row of theirs begins with its lesson.
/// </summary>
public partial class Practice(
    PracticeType type,
    string lessons,
    Action<ReplyRows, Action<string>> ask,
    bool spansLessons,
    int count = Practice.Usual
) : ExerciseSceneMode
{
    const int Usual = 10;
    static AS_AccountInfo Account => SignedIn.Account;

    // ---- the kinds

    public static Practice OfLesson(string lesson, int count = Usual) =>
        new(
            PracticeType.Lesson,
            lesson,
            (rows, callback) =>
            {
                if (int.TryParse(lesson, out var id))
                    QusController.TryToGetQus(Account, PracticeQuestion.Columns, Conditions.OfLesson(id), rows, callback);
                else
                    Request.Refuse($"error: \"{lesson}\" is no lesson", callback);
            },
            spansLessons: false,
            count
        );

    public static Practice OfUnit(string unit, string lessons) =>
        new(
            PracticeType.Lesson,
            lessons,
            (rows, callback) => QusController.TryToGetUnitQus(Account, unit, rows, callback),
            spansLessons: true
        );

    public static Practice Revision(string lessons, int count) =>
        new(
            PracticeType.Revision,
            lessons,
            (rows, callback) => QusController.TryToGetRevisionQus(Account, lessons, rows, callback),
            spansLessons: true,
            count
        );

    /// <summary>A practice of what lessons build on: chosen questions or, without any, all on what the lessons in <paramref name="before"/> need.</summary>
    public static Practice Preparation(string lesson, string questions = "", string before = "", int count = Usual) =>
        new(
            PracticeType.Preparation,
            lesson,
            (rows, callback) => QusController.TryToGetLessonsPrepareQus(Account, questions, before, rows, callback),
            spansLessons: true,
            count
        );

    // ---- on the screen

    const double FeedbackTime = 1,
        FirstMoment = 1;
    readonly PracticeRun run = new(count);
    readonly AnswerMessages messages = new();

    public override ExerciseRun Run => run;
    public virtual string Lessons => lessons;

    /// <summary>Staff who check questions meet every one in turn, also those that pupils don't meet yet.</summary>
    protected virtual bool AsksEveryOne => SignedIn.ChecksQuestions;

    public override bool HasAsked(string fingerprint) => run.HasAsked(fingerprint);

    public override bool PreventsClosing => Main.enableUpdate;
    public override bool MarksAtOnce => true;
    public override bool MaySeeSolution => run.SawMistake;
    public override string Home => type == PracticeType.Revision ? Screens.Units : base.Home;

    /// <summary>When the question on show appeared, or when the pupil was last told that something is missing.</summary>
    double appeared;

    /// <summary>What the answer was when the pupil heard that something is missing.</summary>
    string? asked;

    /// <summary>Skips a question that staff don't need to check. It counts as if it had never come.</summary>
    void PassOver()
    {
        if (!Main.nextButt.Interactable)
            return; // an answer is being marked, and what follows comes by itself
        if (!run.SawMistake)
            run.Replace(Main.InstanceId);
        ShowNext();
    }

    void Start()
    {
        if (AsksEveryOne && Main.nextButt.Parent!.Find("PassOver") == null)
            Main.nextButt.Parent.Add(Parts.SecondButton("PassOver", PassOver)).SiblingIndex = 0;
        run.Restart();
        Main.progress.Begin(run.Count);
        Main.enableUpdate = true;
        ShowNext();
    }

    /// <summary>Shows the next question, or how the practice went. One that fails is reported, and another one takes its place.</summary>
    void ShowNext()
    {
        Main.ClearScreen();
        while (run.Next() is { } id)
        {
            var (number, state) = QuestionInstance.Read(id);
            try
            {
                Show(number, state);
                if (Main.IsRepetition && run.Postpone(id))
                {
                    Main.ClearScreen();
                    continue;
                }
                (appeared, asked) = (run.Seconds, null);
                return;
            }
            catch (Exception e)
            {
                if (SignedIn.IsStaff)
                    NoteProblem(e, id);
                else
                    Report(e, number, state);
                run.Replace(id);
                Main.ClearScreen();
            }
        }
        if (run.Position > 0)
            End();
        else
            Main.ShowThatNothingIsLeft();
        if (problems.Count == 0)
            return;
        Popup.Show(Parts.Message("ProblemQuestions", string.Join("\n", problems)));
        problems.Clear();
    }

    protected virtual void Show(int number, int state) => Main.ShowNew(number, state);

    /// <summary>Questions that couldn't be shown to staff, who read about them at the end.</summary>
    readonly List<string> problems = [];

    void NoteProblem(Exception e, string id)
    {
        Log.Warning($"Question {id} can't be shown: {e}");
        problems.Add($"{id}: {e.Message}");
    }

    /// <summary>
    /// Marks a whole answer. If something is missing, the first press says so, and a second one without a change marks what is there. Right after the question
    /// or that message has appeared, such a press does nothing, as children tap twice.
    /// </summary>
    public override void GoOn()
    {
        if (run.SawMistake || Main.HasWholeAnswer)
            Main.Run(MarkAndGoOn());
        else if (run.Seconds - appeared < FirstMoment)
            return;
        else if (Main.currentAnswer?.getStudentAnswer() is var answer && answer == asked)
            Main.Run(MarkAndGoOn());
        else
        {
            (appeared, asked) = (run.Seconds, answer);
            Main.SayWhatIsMissing();
        }
    }

    /// <summary>Marks the answer on the screen, tells the pupil, and goes on by itself when it was right.</summary>
    IEnumerable<Wait> MarkAndGoOn()
    {
        if (Mark() is not { } isRight)
        {
            ShowNext();
            yield break;
        }
        Main.nextButt.Interactable = false;
        Main.solutionBtn.Active = false;
        if (isRight)
            VerdictBadge.Cheer(Main.canvas);
        var isUnitWrong = !isRight && Main.currentAnswer!.HasOnlyUnitWrong(run.Answers[^1].Given);
        Main.correctUI.FadeIn(isRight, isUnitWrong ? Localised.Words("OnlyUnitWrong") : messages.After(isRight, run));
        yield return Wait.Seconds(FeedbackTime);
        if (isRight)
        {
            ShowNext();
            yield break;
        }
        Main.NextTerm = "NextQuestion";
        Main.OfferSolution();
        Main.nextButt.Interactable = true;
        Main.nextButt.TakeFocus();
    }

    /// <summary>Whether the answer is right. Null if the pupil only goes on, or if marking fails.</summary>
    bool? Mark()
    {
        if (Main.currentQuestion is not { } question)
            return null;
        AnsweredQuestion answer;
        try
        {
            answer = Main.MarkAnswer();
        }
        catch (Exception e)
        {
            Report(e, Main.value, question.getState());
            return null;
        }
        if (!run.Mark(answer))
            return null;
        Main.progress.Mark(run.Position - 1, answer.IsRight);
        Main.ShowPlace();
        return answer.IsRight;
    }
}
