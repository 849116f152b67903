/*
 * Gives questions and answer methods a view of the exercise scene through explicit interface
 * members, which are reachable only through an IQuestionScreen reference. The getters read the
 * class's current fields at each access, so callers must expect null. Clear returns the shared
 * widgets to a neutral state, and whatever draws next has to activate the ones it needs.
 */
namespace Vantoq.App;

// This part of the class implements IQuestionScreen, through which questions and answer methods access the exercise scene.
public sealed partial class TheMain
{
    const double TextFontSize = 45;

    Question? IQuestionScreen.Question => currentQuestion;
    FatherOfTheAnswer? IQuestionScreen.AnswerMethod => currentAnswer;
    bool IQuestionScreen.IsReplay => isDisplayingSolutions();

    SceneObject? IQuestionScreen.AnswerArea => AnsParents;
    AnswerButtonsGUI? IQuestionScreen.Choices => Choices;
    InputField? IQuestionScreen.UpperAnswerField => txtAnswerObj;
    InputField? IQuestionScreen.LowerAnswerField => txtAnswerObjSecond;
    SquaredPaper? IQuestionScreen.SquaredPaper => chart?.Get<SquaredPaper>();

    (NumberTable? PupilTable, NumberTable? RightAnswerTable) IQuestionScreen.GetTables(int columnCount) =>
        columnCount == 3 ? (table3Columns, table3ColumnsAns) : (table2Columns, table2ColumnsAns);

    /// <summary>The question on the screen, for a report about a mistake in it; null if there is none.</summary>
    public ReportedQuestionInfo? ShownQuestion =>
        currentQuestion is { } question
            ? new(value, question.getState(), string.Join('!', question.getValues()), NumberText.Format(selectedAnswer))
            : null;
    /// <summary>
    /// Null parts are joined as empty text, so there are three separators even without a question.
    /// The text has no quotes at its outer ends.
    /// </summary>
    string IQuestionScreen.Reference =>
        string.Join("','", ShownQuestion?.Number, ShownQuestion?.Variant, ShownQuestion?.Values, ShownQuestion?.AnswerMethod);

    /// <summary>
    /// Built anew at each access, so it holds the current widgets, or null for absent ones. A
    /// widget missing here isn't reset or hidden by Clear.
    /// </summary>
    SceneObject?[] AllSharedWidgets =>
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
        // The answer area is emptied here and also hidden by the loop below, as it is one of the
        // shared widgets.
        AnsParents?.DestroyChildren();
        foreach (var widget in AllSharedWidgets)
        {
            widget.Reset();
            if (widget != null)
                widget.Active = false;
        }
        // Only the grid is switched off; the question text's object stays active.
        if (textQuestion?.Get<Grid>() is { } grid)
            grid.Enabled = false;
        if (textQuestionTMP != null)
            textQuestionTMP.FontSize = TextFontSize;
        // Unlike the shared widgets, this line is shown after clearing.
        if (roundedGreyLine != null)
            roundedGreyLine.Active = true;
    }
}
