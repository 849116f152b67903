namespace Vantoq.App;

/// <summary>
/// Runs the exercise scene. Screens reach it through <see cref="theMainObj"/>, questions and ways to answer see an <see cref="IQuestionScreen"/>.
/// Its widgets are absent when it works without a scene: questions can be built, drawn, stored and marked all the same.
/// </summary>
public sealed partial class TheMain : Component, IQuestionScreen
{
    static TheMain() => AnswerMethods.AddTemplates();

    public static TheMain theMainObj => (TheMain)IQuestionScreen.Current!;

    /// <summary>What is on the screen, and how far it has come.</summary>
    public ExerciseSceneMode exercise = ExerciseSceneMode.Opened;
    public int numberOfAnsweredQuestion => exercise.Run.Position;
    public int numberOfExerciseQuestions => exercise.Run.Count;

    /// <summary>Whether questions fill in stored answers.</summary>
    public bool isDisplayingSolutions() => exercise.IsReplay;

    /// <summary>For questions that show the stored answer themselves.</summary>
    public void numberLineSpecialCase() => (exercise as Replay)?.ShowAnswer();

    // ---- registries

    public Dictionary<int, FatherOfTheAnswer> answersTypes = [];
    public Dictionary<int, Question> allQuestionsDictionary = [];

    /// <summary>For each number the ids of the answer methods that suit it, as "1,5".</summary>
    public Dictionary<int, string> questionsAnswersTypes = [];

    // ---- the question on screen

    public Question? currentQuestion;
    public FatherOfTheAnswer? currentAnswer;

    /// <summary>The number of the question on the screen, and the id of its answer method.</summary>
    public int value,
        selectedAnswer;
    public string stateOfQuestionsScreen = "A";

    // ---- shared parts of the question area

    public SceneObject? textQuestion,
        AnsParents,
        buttonsGUI,
        roundedGreyLine;
    public Text? textQuestionTMP,
        texObj; // given names of the same text

    /// <summary>Staff read the question's number on it.</summary>
    public QusIDObjectChildren? qusid;
    AnswerButtonsGUI? Choices => buttonsGUI?.Get<AnswerButtonsGUI>();
    public Button? button1 => Choices?.buttons[0];
    public Button? button2 => Choices?.buttons[1];
    public Button? button3 => Choices?.buttons[2];
    public Button? button4 => Choices?.buttons[3];
    public InputField? txtAnswerObj,
        txtAnswerObjSecond;

    /// <summary>The squared paper of questions and answers; see <see cref="SquaredPaper"/>.</summary>
    public GraphChart? chart;
    public SceneObject? seaLevel,
        bar,
        legend,
        globalChart,
        globalBar;
    public NumberTable? table2Columns,
        table2ColumnsAns,
        table3Columns,
        table3ColumnsAns;
    public SceneObject? table,
        lsPanel,
        squareRenderer,
        protoShape2D;

    // ---- the frame around it

    public SceneObject canvas = null!,
        sharedWidgets = null!,
        quitButt = null!,
        backButton = null!,
        solutionBtn = null!;
    public Button nextButt = null!;
    public Text questionsCount = null!,
        timer = null!;
    public PracticeProgress progress = null!;
    public CorrectUI correctUI = null!;

    internal QuestionLayout? layout;
    public ErrorProvider CanvasForLoading = null!;
    public ExerciseResultsPopupMgr? resultsPopup;
    public SceneTransition exitTransition = null!;

    /// <summary>The clock runs.</summary>
    public bool enableUpdate;

    // ---- life

    protected override void Wake() => TakeOver();

    protected override void Start()
    {
        AssetBundlesMgr.UseDownloaded();
        exercise.Begin();
    }

    protected override void Frame()
    {
        if (!enableUpdate)
            return;
        exercise.Pass(Object.Stage!.FrameTime);
        ShowTime();
    }

    void ShowTime() => timer.Value = exercise.Run.Time;

    /// <summary>Becomes the controller that everybody reaches, and makes the answer methods, which look for it.</summary>
    public void TakeOver()
    {
        IQuestionScreen.Current = this;
        answersTypes = AnswerMethods.All.ToDictionary(method => method.Key, method => method.Value());
    }

    public void nextButton() => exercise.GoOn();

    public void backQuestion() => exercise.GoBack();

    /// <summary>A choice button was pressed.</summary>
    public void chooseButtons(Button click)
    {
        currentAnswer?.checkTheButtons(click);
        if (currentAnswer is ChoiceAnswer and not MultibleChoice)
            nextButt?.TakeFocus(); // Enter goes on, as after typing
    }

    /// <summary>A point of the shared chart was clicked.</summary>
    public void choosePoints(ChartClick args)
    {
        if (!exercise.IsReplay)
            currentAnswer?.clickEvent(args);
    }

    // ---- texts, under the names that questions know them by

    public string getTranslatedTerm(string term) => Terms.Get(term);

    public string getTranslatedTermWithOutFixing(string term, bool isQusText) => Terms.Get(term);

    // ---- the way out

    public void areYouSureToQuit()
    {
        if (exercise.IsReplay)
            Leave();
        else
            AskWhetherToQuit(Leave);
    }

    void AskWhetherToQuit(Action leave)
    {
        SceneObject panel = null!;
        var (title, text, stay) = exercise.Leaving;
        panel = Popup.Show(
            Parts.PopupPanel(
                title,
                Parts.Illustration("door"),
                Parts.Words(text),
                Parts.MainButton(stay, () => Parts.Close(panel)).AsCancel(),
                Parts.SecondButton("QuitYes", () =>
                {
                    Parts.Close(panel);
                    leave();
                })
            )
        );
    }

    /// <summary>Whoever closes the window in the middle of a practice or an exam is asked first, as by the cross in it.</summary>
    public static bool PreventsClosing(Stage stage, Action close)
    {
        if (stage.Find<TheMain>() is not { exercise.PreventsClosing: true } main)
            return false;
        if (stage.Find("QuitYes") == null)
            main.AskWhetherToQuit(close);
        return true;
    }

    /// <summary>Stores unfinished work before the window closes.</summary>
    public static void Keep(Stage stage)
    {
        stage.Find<TheMain>()?.exercise.Keep();
        EncryptedStore.Finish();
    }

    /// <summary>Back to the screen that the exercise was opened from; it is told where its user comes from.</summary>
    public void Leave()
    {
        var target = SceneTransitionsMgr.nextScene == "" ? "" : SceneTransitionsMgr.fromScene;
        if (target == Screens.Exercise)
            target = Screens.SignIn;
        else if (target != "")
            (SceneTransitionsMgr.fromScene, SceneTransitionsMgr.nextScene) = (Screens.Exercise, target);
        exitTransition.scene = target != "" ? target : exercise.Home;
        exitTransition.arrived = exercise.ReopenPopups;
        exitTransition.PerformTransition();
    }

    public void ShowThatNothingIsLeft() =>
        Popup.Show(Parts.Message("NoQuestionsTitle", "NoQuestionsText", Parts.Illustration("books"), Leave));
}
