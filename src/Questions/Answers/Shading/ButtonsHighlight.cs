namespace Vantoq.Questions;

/// <summary>
/// A cell in a column that the pupil fills. A touch fills the column from the bottom up to this cell; a touch on a filled cell empties the column.
/// Dragging the finger along the column changes its height.
/// </summary>
public sealed class ButtonsHighlight : Component, IDragMove
{
    /// <summary>Whether the cell is filled.</summary>
    public bool isClicked;

    /// <summary>All cells of the column to which this cell belongs, from top to bottom.</summary>
    public List<Button> column = [];

    public const double LineWidth = 3;

    public static Button Make(Placement placement)
    {
        var cell = new ButtonsHighlight();
        return new("cell")
        {
            Placement = placement,
            Colour = PartHighlighter.ClearColour,
            BorderColour = Colours.Text,
            BorderWidth = LineWidth,
            FadesWhenDisabled = false,
            Components = [cell],
            OnPress = cell.columnRepresentationFillAmount,
        };
    }

    /// <summary>Fills the column from the bottom up to this cell. If this cell is already filled, empties the column.</summary>
    public void columnRepresentationFillAmount() => FillFrom(isClicked ? column.Count : column.IndexOf(Owner.GetRequired<Button>()));

    public void OnDragMove(Pointer pointer)
    {
        if (column.FindIndex(cell => cell == pointer.HoveredObject && cell.Interactable) is >= 0 and var hoveredIndex)
            FillFrom(hoveredIndex);
    }

    void FillFrom(int topIndex)
    {
        for (int i = 0; i < column.Count; i++)
            column[i].GetRequired<ButtonsHighlight>().SetFilled(i >= topIndex);
    }

    public void SetFilled(bool isFilled)
    {
        isClicked = isFilled;
        Owner.GetRequired<Picture>().Colour = isFilled ? PartHighlighter.ShadedColour : PartHighlighter.ClearColour;
    }

    public void Mark(Verdict verdict)
    {
        var cell = Owner.GetRequired<Button>();
        cell.Interactable = false;
        if (isClicked)
            cell.Colour = VerdictColours.For(verdict).Border;
    }
}
