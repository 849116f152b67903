/*
 * Connects the exercise with its answer methods. The table holds functions, so each call gives a
 * new answer object with no state left from an earlier question. The static constructor registers
 * the templates by name before the class is first used, and answers later get them through
 * Resources.Make. Presses and chart clicks go on to currentAnswer and are dropped while it is
 * null; chart clicks are also ignored in a replay.
 */
namespace Vantoq.App;

// The answer methods, and what the shared widgets tell them.
public sealed partial class TheMain
{
    /// <summary>By the ids that banks and stored results use.</summary>
    internal static readonly Dictionary<int, Func<FatherOfTheAnswer>> AnswerMethods = new()
    {
        [1] = () => new SingleChoice(),
        [2] = () => new MultibleChoice(),
        [3] = () => new ImageChoice(),
        [4] = () => new ChartPoints(),
        [5] = () => new TextBoxAnswerMethod(),
        [6] = () => new TexSingleChoice(),
        [7] = () => new TexMultibleChoice(),
        [8] = () => new TwoChoiceAnswerMethod(),
        [9] = () => new drawShapeAnswerMethod(),
        [10] = () => new GraphicShadingMethod(),
        [11] = () => new TextBoxPrefabAnswer(),
        [12] = () => new TextBoxTableAnswer(),
        [13] = () => new drawwithShiftingShape(),
        [14] = () => new NumberLineAnswer(),
        [15] = () => new TextBoxPrefabRelativeAnswer(),
        [16] = () => new TextBoxPrefabManyAnswer(),
        [17] = () => new ClockwiseMovingAnswer(),
        [18] = () => new ColumnRepresentationShadingMethod(),
        [19] = () => new FrequencyTable(),
        [20] = () => new SortingAnswer(),
        [21] = () => new ImageChoiceAnswerCircler(),
        [22] = () => new WritingCharacterAnswer(),
        [23] = () => new NumberLineRangeAnswer(),
        [24] = () => new FeasibleRegionChartAnswer(),
        [25] = () => new DrawLineUsingPointsOnGraph(),
    };

    /// <summary>Templates that questions ask for by number.</summary>
    static TheMain()
    {
        Resources.AddFamily(Widget.Template);
        Resources.AddFamily(QuestionPicture.Template);
        // Shading answers ask for names such as "shadingQ_" plus the question's
        // graphicShadingState, which have no entry of their own below.
        Resources.AddFamily(ShadingPicture.Template);
        Resources.Add("Prefabs/Number_Word_WritingObject", NumberOrWordWritingMgr.Make);
        // ClockwiseMovingAnswer asks for exactly this name, so change both together.
        Resources.Add("DynamicClock", ClockParentHelper.Make);
        Resources.Add("Frequency", FrequencyTablesMgr.Make);
        // Asked for only once a column is marked wrong, so a mistyped name wouldn't show before
        // then.
        Resources.Add("ColumnRepresentationShadingMethod_Toggle", TogglesMgr.Make);
    }

    /// <summary>A choice button was pressed.</summary>
    public void chooseButtons(Button click) => currentAnswer?.checkTheButtons(click);
    /// <summary>A point of the shared chart was clicked.</summary>
    public void choosePoints(ChartClick args) { if (!exercise.IsReplay) currentAnswer?.clickEvent(args); }
}
