namespace Vantoq.App;

/// <summary>A widget that many questions share and change. It knows the neutral state from which each question starts.</summary>
public interface ISharedWidget
{
    void ToNeutral();
}

public static class SharedWidgets
{
    public static void ToNeutral(this SceneObject? widget) => widget?.Get<ISharedWidget>()?.ToNeutral();
}

// What every question finds when it starts.
public sealed partial class TheMain
{
    const double TextSize = 45;

    SceneObject?[] SharedObjects =>
    [
        chart, seaLevel, bar, legend, table, table2Columns, table2ColumnsAns, table3Columns, table3ColumnsAns,
        globalChart, globalBar, lsPanel, squareRenderer, protoShape2D, texObj, AnsParents,
    ];

    /// <summary>Empties the question area and puts its shared widgets back into their neutral state, hidden.</summary>
    public void ClearQuestionArea(SceneObject? questionText)
    {
        questionText?.DestroyChildren();
        AnsParents?.DestroyChildren();
        foreach (var shared in SharedObjects)
        {
            shared.ToNeutral();
            if (shared != null) shared.Active = false;
        }
        if (textQuestion?.Get<Grid>() is { } grid) grid.Enabled = false;
        if (texObj != null) (texObj.Value, texObj.FontSize) = ("", TextSize);
        if (textQuestionTMP != null) textQuestionTMP.FontSize = TextSize;
        if (roundedGreyLine != null) roundedGreyLine.Active = true;
    }

    /// <summary>Question texts with formulas have a display of their own; the plain text stays empty.</summary>
    public void ShowFormulaText(string text)
    {
        if (texObj != null) (texObj.Active, texObj.Value) = (true, text);
    }
}
