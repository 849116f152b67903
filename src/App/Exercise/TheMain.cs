namespace Vantoq.App;

/// <summary>
/// Runs the exercise scene. Questions, answer methods and screens reach it through <see cref="theMainObj"/>.
/// Its widgets are absent when it works without a scene: questions can be built, drawn, stored and marked all the same.
/// </summary>
public sealed partial class TheMain : Component
{
    // ---- what outlives the scene; the screen that opens it sets these

    public static ExerciseSceneSettings settings = new();
    public static ExerciseSceneMode activeMode = new ExcScNormalMode(false, false, false);
    public static TheMain theMainObj = null!;
    /// <summary>A stored practice that is being replayed: its rows, its master record, and the row to begin with, or "-1".</summary>
    public static List<List<string>> detalisVals = [];
    public static List<string> masterVals = [];
    public static string questionToShowForChildReport = "-1";
    /// <summary>The lessons practised, as the result names them; a revision has its own list.</summary>
    public static string lessonChosenid = "", revisionLessons = "";
    /// <summary>1 lesson or unit, 2 revision, 3 exam, 4 trial by the staff, 5 preparation.</summary>
    public static int type = 1;
    /// <summary>The question stock, in the order in which a number is looked for.</summary>
    public static IReadOnlyList<IQuestionBank> Banks = [];

    // ---- registries

    public Dictionary<int, FatherOfTheAnswer> answersTypes = [];
    public Dictionary<int, Question> allQuestionsDictionary = [];
    /// <summary>For each number the ids of the answer methods that suit it, as "1,5".</summary>
    public Dictionary<int, string> questionsAnswersTypes = [];

    // ---- the question on screen

    public Question? currentQuestion;
    public FatherOfTheAnswer? currentAnswer;
    /// <summary>Its number and the id of its answer method.</summary>
    public int value, selectedAnswer;
    public string stateOfQuestionsScreen = "A";

    // ---- the run

    public int numberOfAnsweredQuestion, numberOfCorrectAnswer, valueIndex, counterForExamQusShow;
    /// <summary>The stored row on show.</summary>
    public int currentDisplayesQIndex = -1;
    /// <summary>What is sent when the run ends.</summary>
    public string masterStr = "", detailsStr = "";
    public float seconds, minutes, secondsForExam, minutesForExam, hoursForExam;
    /// <summary>The clock runs.</summary>
    public bool enableUpdate = true;

    // ---- shared parts of the question area

    public SceneObject? textQuestion, AnsParents, buttonsGUI, roundedGreyLine;
    public Text? textQuestionar, textQuestionTMP, qusid, stateOpj;
    public FormulaText? texObj;
    public Button? button1, button2, button3, button4;
    public InputField? txtAnswerObj, txtAnswerObjSecond;
    /// <summary>The squared paper of questions and answers; see <see cref="SquaredPaper"/>.</summary>
    public GraphChart? chart;
    public SceneObject? seaLevel, bar, legend, globalChart, globalBar;
    public NumberTable? table2Columns, table2ColumnsAns, table3Columns, table3ColumnsAns;
    public SceneObject? table, lsPanel, squareRenderer, protoShape2D;

    // ---- the frame around it

    public SceneObject canvas = null!, sharedWidgets = null!, quitButt = null!, backButton = null!, solutionBtn = null!;
    public Button nextButt = null!;
    public Text questionsCount = null!, timer = null!;
    public PracticeProgress progress = null!;
    public CorrectUI correctUI = null!;
    public ErrorProvider CanvasForLoading = null!;
    public SceneTransition wayOut = null!;

    // ---- life

    protected override void Wake()
    {
        TakeOver();
        enableUpdate = false;
        GetHelpMgr.QuestionOnScreen = () => currentQuestion is { } question ? (value, question.getState(), string.Join('!', question.getValues()), NumberText.Of(selectedAnswer)) : null;
    }
    protected override void Start()
    {
        resetValues();
        activeMode.prepareUI();
        if (settings.showReport) StartReplay(); else LoadQuestions();
    }
    protected override void Frame()
    {
        if (!enableUpdate) return;
        activeMode.updateTime(Object.Stage!.FrameTime);
        ShowTime();
    }
    /// <summary>The next exercise starts from the defaults unless its screen asks for something else.</summary>
    protected override void Destroyed()
    {
        settings.setDefaultSettings();
        GetHelpMgr.QuestionOnScreen = () => null;
    }

    /// <summary>Becomes the controller that everybody reaches, and makes the answer methods, which look for it.</summary>
    public void TakeOver()
    {
        theMainObj = this;
        answersTypes = AnswerMethods.ToDictionary(method => method.Key, method => method.Value());
    }

    /// <summary>Starts the run anew.</summary>
    public void resetValues()
    {
        (masterStr, detailsStr) = ("", "");
        valueIndex = currentDisplayesQIndex = numberOfAnsweredQuestion = numberOfCorrectAnswer = counterForExamQusShow = 0;
        secondsForExam = minutesForExam = hoursForExam = 0;
        (seconds, minutes) = (settings.startExcSeconds, settings.startExcMinutes);
        details.Clear();
        okToGoAfterWrong = false;
    }

    // ---- the clock

    void ShowTime()
    {
        for (; seconds >= 60; seconds -= 60) minutes++;
        timer.Value = Time;
    }
    string Time => $"{NumberText.Of(Math.Floor(minutes), "00")}:{NumberText.Of(Math.Floor(seconds), "00")}";

    // ---- the way out

    public void areYouSureToQuit()
    {
        if (settings.showReport) { Leave(); return; }
        SceneObject panel = null!;
        panel = Popup.Show(Parts.PopupPanel("QuitTitle", Parts.Thing("door"), Parts.Words("QuitText"),
            Parts.MainButton("QuitNo", () => Parts.Close(panel)).AsWayOut(), Parts.SecondButton("QuitYes", () => { Parts.Close(panel); Leave(); })));
    }

    /// <summary>Back to the screen that the exercise was opened from; it is told where its user comes from.</summary>
    public void Leave()
    {
        var target = SceneTransitionsMgr.nextScene == "" ? "" : SceneTransitionsMgr.fromScene;
        if (target == "ExerciseScene") target = LoginScene.Name;
        else if (target != "") (SceneTransitionsMgr.fromScene, SceneTransitionsMgr.nextScene) = ("ExerciseScene", target);
        wayOut.scene = target != "" ? target : settings.isRevisionExam || settings.QATest ? "UnitsScene" : "LessonsScene";
        wayOut.PerformTransition();
    }
}
