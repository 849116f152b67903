namespace Vantoq.App;

/// <summary>
/// Runs the exercise scene. Questions, answer methods and screens reach it through <see cref="theMainObj"/>.
/// Its widgets are absent when it works without a scene: questions can be built, drawn, stored and marked all the same.
/// </summary>
public sealed partial class TheMain : Component
{
    // ---- what outlives the scene; the screen that opens it sets these

    public static ExerciseSceneSettings settings = new();
    public static TheMain theMainObj = null!;
    /// <summary>The stored rows of a practice that is being replayed.</summary>
    public static List<List<string>> detalisVals = [];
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
    public int currentDisplayesQIndex = -1;

    // ---- shared parts of the question area

    public SceneObject? textQuestion, AnsParents, buttonsGUI, roundedGreyLine;
    public Text? textQuestionar, textQuestionTMP, qusid, stateOpj;
    public FormulaText? texObj;
    public Button? button1, button2, button3, button4;
    public InputField? txtAnswerObj, txtAnswerObjSecond;
    public SceneObject? chart, chartwithLinesAxis, seaLevel, bar, legend, globalChart, globalBar, largerSmallerChart, largerSmallerChart2, feasibleChart;
    public SceneObject? table, table2Columns, table2ColumnsAns, table3Columns, table3ColumnsAns, lsPanel, squareRenderer, protoShape2D;
    public SceneObject? activeNumberLineObjForQuestion, activeNumberLineObjForAnswer;

    protected override void Wake() => TakeOver();

    /// <summary>Becomes the controller that everybody reaches, and makes the answer methods, which look for it.</summary>
    public void TakeOver()
    {
        theMainObj = this;
        answersTypes = AnswerMethods.ToDictionary(method => method.Key, method => method.Value());
    }

    /// <summary>The answer methods by the ids that banks and stored results use.</summary>
    static readonly Dictionary<int, Func<FatherOfTheAnswer>> AnswerMethods = [];

    protected override void Destroyed() => settings.setDefaultSettings();
}
