/*
 * Draws a tick box whose blue mark shows a check or a minus sign; callers pass counts, and the
 * partial state exists only in the picture, as IsOn stays false for it.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>A check box with a third state, a minus sign, for lists of which only some rows are ticked.</summary>
public sealed class ThreeStateCheckBox : Toggle
{
    readonly Picture markArea,
        markIcon;

    public ThreeStateCheckBox(string name = "")
        : base(name)
    {
        (Size, Colour, CornerRadius) = ((Sizes.TouchTarget, Sizes.TouchTarget), "", 28);
        markIcon = Icon("check", "#FFFFFF").WithPlacement(Placement.Fill(12, 12, 12, 12));
        markArea = new Picture("mark")
        {
            Placement = Placement.Fill(),
            Colour = Colours.Blue,
            CornerRadius = 16,
            AcceptsClicks = false,
            Children = [markIcon],
        };
        Add(
            new Picture
            {
                Placement = Placement.Centre(0, 0, 60, 60),
                Colour = Colours.CardBackground,
                BorderColour = Colours.FieldBorder,
                CornerRadius = 16,
                AcceptsClicks = false,
                Children = [markArea],
            }
        );
        CheckMark = markArea;
        // A partial count leaves the minus sign in the mark, so a toggle must put the check back.
        Toggled.Add(() => markIcon.ImageName = "icons/check");
    }

    /// <summary>Sets the check box without notifying its listeners.</summary>
    public void SetTicked(bool isTicked) => SetTicked(isTicked ? 1 : 0, 1);

    /// <summary>
    /// With 2 of 5, IsOn is false and the minus shows; with 0 of 5 the mark is hidden.
    /// </summary>
    public void SetTicked(int tickedCount, int totalCount)
    {
        // Without the test for zero, an empty list would count as fully ticked. The next line
        // reads IsOn, so this must run first.
        SetWithoutNotifying(totalCount > 0 && tickedCount == totalCount);
        (markIcon.ImageName, markArea.Active) = (IsOn ? "icons/check" : "icons/minus", tickedCount > 0);
    }
}
