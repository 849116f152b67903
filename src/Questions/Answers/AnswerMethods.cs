namespace Vantoq.Questions;

/// <summary>The ways to answer, by the ids that stored results use. Banks write these names behind a question's number.</summary>
public static class AnswerMethods
{
    public const int Choose = 1,
        ChooseSeveral = 2,
        ChoosePictures = 3,
        MarkPoints = 4,
        Write = 5,
        ChooseFormula = 6,
        ChooseFormulas = 7,
        Either = 8,
        DrawCircle = 9,
        Shade = 10,
        Fill = 11,
        FillTable = 12,
        MoveShape = 13,
        MarkOnLine = 14,
        FillWhere = 15,
        FillInAnyOrder = 16,
        SetClock = 17,
        ShadeColumns = 18,
        Tally = 19,
        Order = 20,
        Circle = 21,
        Trace = 22,
        MarkRange = 23,
        ShadeRegion = 24,
        DrawLine = 25;

    public static readonly IReadOnlyDictionary<int, Func<FatherOfTheAnswer>> All = new Dictionary<int, Func<FatherOfTheAnswer>>
    {
        [Choose] = () => new SingleChoice(),
        [ChooseSeveral] = () => new MultibleChoice(),
        [ChoosePictures] = () => new ImageChoice(),
        [MarkPoints] = () => new ChartPoints(),
        [Write] = () => new TextBoxAnswerMethod(),
        [ChooseFormula] = () => new TexSingleChoice(),
        [ChooseFormulas] = () => new TexMultibleChoice(),
        [Either] = () => new TwoChoiceAnswerMethod(),
        [DrawCircle] = () => new drawShapeAnswerMethod(),
        [Shade] = () => new GraphicShadingMethod(),
        [Fill] = () => new TextBoxPrefabAnswer(),
        [FillTable] = () => new TextBoxTableAnswer(),
        [MoveShape] = () => new drawwithShiftingShape(),
        [MarkOnLine] = () => new NumberLineAnswer(),
        [FillWhere] = () => new TextBoxPrefabRelativeAnswer(),
        [FillInAnyOrder] = () => new TextBoxPrefabManyAnswer(),
        [SetClock] = () => new ClockwiseMovingAnswer(),
        [ShadeColumns] = () => new ColumnRepresentationShadingMethod(),
        [Tally] = () => new FrequencyTable(),
        [Order] = () => new SortingAnswer(),
        [Circle] = () => new ImageChoiceAnswerCircler(),
        [Trace] = () => new WritingCharacterAnswer(),
        [MarkRange] = () => new NumberLineRangeAnswer(),
        [ShadeRegion] = () => new FeasibleRegionChartAnswer(),
        [DrawLine] = () => new DrawLineUsingPointsOnGraph(),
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
