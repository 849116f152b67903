namespace Vantoq.Questions;

/// <summary>The ways to answer a question. Question banks use the names of these constants, and stored results have the numbers.</summary>
public static class AnswerMethods
{
    public const int Choose = 1,
        ChooseSeveral = 2,
        ChoosePictures = 3,
        MarkPoints = 4,
        Write = 5,
        ChooseFormula = 6,
        ChooseFormulas = 7,
        // a choice between two answers, such as yes and no
        Either = 8,
        DrawCircle = 9,
        Shade = 10,
        Fill = 11,
        FillTable = 12,
        MoveShape = 13,
        MarkOnLine = 14,
        // input boxes for which many answers are right: all that fulfil the question's conditions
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

    public static readonly IReadOnlyDictionary<int, Func<FatherOfTheAnswer>> Factories = new Dictionary<int, Func<FatherOfTheAnswer>>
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

    /// <summary>Registers the widgets and pictures that are made by name, such as "DynamicClock", with <see cref="SceneTemplates"/>.</summary>
    public static void RegisterTemplates()
    {
        SceneTemplates.AddFamily(Widget.MakeByName);
        SceneTemplates.AddFamily(QuestionPicture.CreateTemplate);
        SceneTemplates.AddFamily(ShadingPicture.MakeByName);
        SceneTemplates.Add("Prefabs/Number_Word_WritingObject", NumberOrWordWritingMgr.Make);
        SceneTemplates.Add("DynamicClock", ClockParentHelper.Make);
        SceneTemplates.Add("Frequency", FrequencyTablesMgr.Make);
        SceneTemplates.Add("ColumnRepresentationShadingMethod_Toggle", TogglesMgr.Make);
    }
}
