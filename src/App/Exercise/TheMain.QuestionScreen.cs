namespace Vantoq.App;

// What questions and ways to answer see of the exercise.
public sealed partial class TheMain
{
    const double TextSize = 45;

    Question? IQuestionScreen.Question => currentQuestion;
    FatherOfTheAnswer? IQuestionScreen.AnswerMethod => currentAnswer;
    bool IQuestionScreen.IsReplay => isDisplayingSolutions();

    SceneObject? IQuestionScreen.AnswerArea => AnsParents;
    AnswerButtonsGUI? IQuestionScreen.Choices => Choices;
    InputField? IQuestionScreen.TypedAnswer => txtAnswerObj;
    InputField? IQuestionScreen.RightAnswer => txtAnswerObjSecond;
    SquaredPaper? IQuestionScreen.Paper => chart?.Get<SquaredPaper>();

    (NumberTable? Pupils, NumberTable? Right) IQuestionScreen.Tables(int columns) =>
        columns == 3 ? (table3Columns, table3ColumnsAns) : (table2Columns, table2ColumnsAns);

    /// <summary>The question on the screen, for somebody who reports it.</summary>
    public AskedQuestion? Asked =>
        currentQuestion is { } question
            ? new(value, question.getState(), string.Join('!', question.getValues()), NumberText.Of(selectedAnswer))
            : null;
    string IQuestionScreen.Reference => string.Join("','", Asked?.Number, Asked?.State, Asked?.Values, Asked?.Method);

    SceneObject?[] SharedObjects =>
        [
            chart,
            seaLevel,
            bar,
            legend,
            table,
            table2Columns,
            table2ColumnsAns,
            table3Columns,
            table3ColumnsAns,
            globalChart,
            globalBar,
            lsPanel,
            squareRenderer,
            protoShape2D,
            AnsParents,
        ];

    void IQuestionScreen.Clear(SceneObject? figures)
    {
        figures?.DestroyChildren();
        AnsParents?.DestroyChildren();
        foreach (var shared in SharedObjects)
        {
            shared.Reset();
            if (shared != null)
                shared.Active = false;
        }
        if (textQuestion?.Get<Grid>() is { } grid)
            grid.Enabled = false;
        if (textQuestionTMP != null)
            textQuestionTMP.FontSize = TextSize;
        if (roundedGreyLine != null)
            roundedGreyLine.Active = true;
    }
}
