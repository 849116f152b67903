namespace Vantoq.Questions;

/// <summary>
/// A cell of a column: a touch fills the column up to it, and a touch on a filled cell empties the column. A finger that goes on along the column takes
/// its height with it.
/// </summary>
public sealed class ButtonsHighlight : Component, IDrag
{
    public bool isClicked;

    /// <summary>All cells of its column, from the top down.</summary>
    public List<Button> column = [];

    public const double Line = 3;

    public static Button Make(Place at)
    {
        var cell = new ButtonsHighlight();
        return new("cell")
        {
            At = at,
            Colour = PartHighlighter.Clear,
            Border = Colours.Text,
            BorderWidth = Line,
            FadesWhenOff = false,
            Components = [cell],
            OnPress = cell.columnRepresentationFillAmount,
        };
    }

    public void columnRepresentationFillAmount() => FillFrom(isClicked ? column.Count : column.IndexOf(Object.Need<Button>()));

    public void Drag(Pointer pointer)
    {
        if (column.FindIndex(cell => cell == pointer.Over && cell.Interactable) is >= 0 and var reached)
            FillFrom(reached);
    }

    void FillFrom(int top)
    {
        for (int i = 0; i < column.Count; i++)
            column[i].Need<ButtonsHighlight>().Show(i >= top);
    }

    public void Show(bool filled)
    {
        isClicked = filled;
        Object.Need<Picture>().Colour = filled ? PartHighlighter.Shaded : PartHighlighter.Clear;
    }

    public void Mark(Verdict verdict)
    {
        var cell = Object.Need<Button>();
        cell.Interactable = false;
        if (isClicked)
            cell.Colour = VerdictLook.Of(verdict).Edge;
    }
}
