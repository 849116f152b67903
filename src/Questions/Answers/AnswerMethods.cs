namespace Vantoq.Questions;

/// <summary>The ways to answer, by the ids that banks and stored results use.</summary>
public static class AnswerMethods
{
    public static readonly IReadOnlyDictionary<int, Func<FatherOfTheAnswer>> All = new Dictionary<int, Func<FatherOfTheAnswer>>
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

    /// <summary>The pictures and widgets that questions and answers ask for by name.</summary>
    public static void AddTemplates()
    {
        Resources.AddFamily(Widget.Template);
        Resources.AddFamily(QuestionPicture.Template);
        Resources.AddFamily(ShadingPicture.Template);
        Resources.Add("Prefabs/Number_Word_WritingObject", NumberOrWordWritingMgr.Make);
        Resources.Add("DynamicClock", ClockParentHelper.Make);
        Resources.Add("Frequency", FrequencyTablesMgr.Make);
        Resources.Add("ColumnRepresentationShadingMethod_Toggle", TogglesMgr.Make);
    }
}
