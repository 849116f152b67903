namespace Vantoq.App;

/// <summary>
/// The controller of the exercise scene. Screens access it through <see cref="theMainObj"/>, questions and answer methods as
/// <see cref="IQuestionScreen"/>. It can also create and mark questions without a scene; its widgets are null then.
/// </summary>
public sealed partial class TheMain : Component, IQuestionScreen
{
    static TheMain() => AnswerMethods.RegisterTemplates();

    public static TheMain theMainObj => (TheMain)IQuestionScreen.Current!;

    /// <summary>The exercise on the scene: a practice, an exam, a replay or a preview.</summary>
    public ExerciseSceneMode exercise = ExerciseSceneMode.Current;

    /// <summary>The number of the current question, counted from 1, even if it isn't answered yet.</summary>
    public int numberOfAnsweredQuestion => exercise.Progress.Position;
    public int numberOfExerciseQuestions => exercise.Progress.QuestionCount;

    /// <summary>Whether the scene shows stored answers instead of asking new questions.</summary>
    public bool isDisplayingSolutions() => exercise.IsReplay;

    /// <summary>
    /// Shows the stored answer in a replay. A question that needs the answer while it is being built can call this; at present, no question does.
    /// </summary>
    public void numberLineSpecialCase() => (exercise as Replay)?.ShowAnswer();

    // ---- the loaded questions and answer methods

    public Dictionary<int, FatherOfTheAnswer> answersTypes = [];
    public Dictionary<int, Question> allQuestionsDictionary = [];

    /// <summary>The ids of the answer methods that each question allows, such as "1,5", by the question's id.</summary>
    public Dictionary<int, string> questionsAnswersTypes = [];

    // ---- the question on the screen

    public Question? currentQuestion;
    public FatherOfTheAnswer? currentAnswer;

    /// <summary>The id of the question on the screen, and the id of its answer method.</summary>
    public int value,
        selectedAnswer;

    /// <summary>The screen letter that the question has among its stored values (<see cref="Question.questionState"/>), or "A". Nothing in the program reads it.</summary>
    public string stateOfQuestionsScreen = "A";

    // ---- widgets of the question area

    // textQuestion: the area with the question's figures; AnsParents: the area with the answer widgets; buttonsGUI: the choices; the program doesn't
    // create roundedGreyLine, so it is always null
    public SceneObject? textQuestion,
        AnsParents,
        buttonsGUI,
        roundedGreyLine;
    public Text? textQuestionTMP,
        texObj; // the same widget as textQuestionTMP, with the question's text

    /// <summary>The label with the question's id, which only staff see.</summary>
    public QusIDObjectChildren? qusid;
    AnswerButtonsGUI? Choices => buttonsGUI?.Get<AnswerButtonsGUI>();
    public Button? button1 => Choices?.buttons[0];
    public Button? button2 => Choices?.buttons[1];
    public Button? button3 => Choices?.buttons[2];
    public Button? button4 => Choices?.buttons[3];

    /// <summary>The box for a typed answer, and the box below it that shows the right answer.</summary>
    public InputField? txtAnswerObj,
        txtAnswerObjSecond;

    /// <summary>The chart with squared paper that questions and answer methods share (see <see cref="SquaredPaper"/>).</summary>
    public GraphChart? chart;

    // the program doesn't create these five widgets, so these fields are always null
    public SceneObject? seaLevel,
        bar,
        legend,
        globalChart,
        globalBar;
    public NumberTable? table2Columns,
        table2ColumnsAns,
        table3Columns,
        table3ColumnsAns;

    // the program doesn't create these four widgets either
    public SceneObject? table,
        lsPanel,
        squareRenderer,
        protoShape2D;

    // ---- widgets around the question

    public SceneObject canvas = null!,
        sharedWidgets = null!,
        quitButt = null!,
        backButton = null!,
        solutionBtn = null!;
    public Button nextButt = null!;
    public Text questionsCount = null!,
        timer = null!;
    public ExerciseProgressBar progressBar = null!;
    public CorrectUI correctUI = null!;

    internal QuestionLayout? layout;

    /// <summary>The panel that sends requests, and covers the scene while they are running.</summary>
    public ErrorProvider CanvasForLoading = null!;
    public ExerciseResultsPopupMgr? resultsPopup;
    public SceneTransition exitTransition = null!;

    /// <summary>Whether the exercise's clock is running.</summary>
    public bool enableUpdate;

    // ---- life cycle of the component

    protected override void OnWake() => BecomeCurrent();

    protected override void OnStart()
    {
        AssetBundlesMgr.UseDownloadedDrawings();
        exercise.Begin();
    }

    protected override void OnFrame()
    {
        if (!enableUpdate)
            return;
        exercise.AddTime(Owner.Stage!.FrameSeconds);
        ShowClock();
    }

    void ShowClock() => timer.Value = exercise.Progress.ClockText;

    /// <summary>Makes this the controller that screens, questions and answer methods access, and creates the answer methods.</summary>
    public void BecomeCurrent()
    {
        IQuestionScreen.Current = this;
        answersTypes = AnswerMethods.Factories.ToDictionary(method => method.Key, method => method.Value());
    }

    /// <summary>Called when the main button is clicked. The exercise decides what the button does.</summary>
    public void nextButton() => exercise.OnMainButton();

    public void backQuestion() => exercise.OnBackButton();

    /// <summary>Called when the pupil clicks one of the choices.</summary>
    public void chooseButtons(Button click)
    {
        currentAnswer?.checkTheButtons(click);
        if (currentAnswer is ChoiceAnswer and not MultibleChoice)
            nextButt?.RequestFocus(); // after a choice, Enter presses the main button
    }

    /// <summary>Called when the pupil clicks a point of the shared chart.</summary>
    public void choosePoints(ChartTap args)
    {
        if (!exercise.IsReplay)
            currentAnswer?.clickEvent(args);
    }

    // ---- texts in the current language

    public string getTranslatedTerm(string term) => Terms.Get(term);

    /// <summary>Returns the same text as <see cref="getTranslatedTerm"/>. The second parameter has no effect.</summary>
    public string getTranslatedTermWithOutFixing(string term, bool isQusText) => Terms.Get(term);

    // ---- leaving the exercise

    public void areYouSureToQuit()
    {
        if (exercise.IsReplay)
            Leave();
        else
            ConfirmQuitting(Leave);
    }

    void ConfirmQuitting(Action onConfirmed)
    {
        SceneObject popup = null!;
        var (title, text, stay) = exercise.QuitPrompt;
        popup = Popup.Show(
            Widgets.PopupPanel(
                title,
                Widgets.Illustration("door"),
                Widgets.TranslatedText(text),
                Widgets.PrimaryButton(stay, () => Widgets.Close(popup)).AsCancel(),
                Widgets.SecondaryButton("QuitYes", () =>
                {
                    Widgets.Close(popup);
                    onConfirmed();
                })
            )
        );
    }

    /// <summary>
    /// Called when the user closes the program's window. If a practice or an exam is running, asks the user to confirm, and returns true to keep the
    /// window open.
    /// </summary>
    public static bool AskBeforeClosing(Stage stage, Action close)
    {
        if (stage.Find<TheMain>() is not { exercise.PreventsClosing: true } questionScreen)
            return false;
        if (stage.Find("QuitYes") == null)
            questionScreen.ConfirmQuitting(close);
        return true;
    }

    /// <summary>Saves the unfinished exercise before the program's window closes.</summary>
    public static void SaveUnfinishedWork(Stage stage)
    {
        stage.Find<TheMain>()?.exercise.SaveAnswer();
        EncryptedStore.WaitForWrites();
    }

    /// <summary>Returns to the screen from which the exercise was opened.</summary>
    public void Leave()
    {
        var returnScene = SceneTransitionsMgr.nextScene == "" ? "" : SceneTransitionsMgr.fromScene;
        if (returnScene == Screens.Exercise)
            returnScene = Screens.SignIn;
        else if (returnScene != "")
            (SceneTransitionsMgr.fromScene, SceneTransitionsMgr.nextScene) = (Screens.Exercise, returnScene);
        exitTransition.scene = returnScene != "" ? returnScene : exercise.DefaultReturnScene;
        exitTransition.onArrival = exercise.ReopenPopups;
        exitTransition.PerformTransition();
    }

    public void ShowNoQuestions() =>
        Popup.Show(Widgets.MessagePopup("NoQuestionsTitle", "NoQuestionsText", Widgets.Illustration("books"), Leave));
}
