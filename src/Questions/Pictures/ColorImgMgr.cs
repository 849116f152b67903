/*
 * Builds two grids of round toggles, one grid per colour, stacked in a column. Create makes only
 * the empty column; Show fills it from the question's values and can run again, since it clears
 * the old children first. Nothing here reads or stores which counters are on.
 */
namespace Vantoq.Questions;

/// <summary>Two groups of counters that pupils can colour while they think. The coloured counters are no part of the answer.</summary>
public sealed class ColorImgMgr : Component, IQuestionFigure
{
    const double CounterSize = 88,
        Gap = 10;
    const int CountersPerRow = 10;
    static readonly string[] counterColours = [Colours.Blue, Colours.Orange];

    public static SceneObject Create() =>
        new("counters")
        {
            Size = (CountersPerRow * (CounterSize + Gap) - Gap, 0),
            Components = [new ColorImgMgr(), new Column { FitsHeightToChildren = true, Spacing = (0, 40) }],
        };

    public void Show(PictureValues values)
    {
        Owner.DestroyChildren();
        // Widget.ShowLabels takes the first child as the list of label fields, so this empty one
        // must stay ahead of the counters.
        Owner.Add(new SceneObject("labels") { Size = (0, 0) });
        // The count is for each colour: 7 gives 14 counters in all, and a missing count gives two
        // empty groups.
        var count = values.ChosenOptions.ThingCount ?? 0;
        foreach (var colour in counterColours)
            Owner.Add(
                new SceneObject
                {
                    Components =
                    [
                        new Grid
                        {
                            FitsHeightToChildren = true,
                            CellSize = (CounterSize, CounterSize),
                            Spacing = (Gap, Gap),
                            Columns = CountersPerRow,
                            Align = Align.Centre,
                            FirstCorner = Language.IsArabic ? Corner.UpperRight : Corner.UpperLeft,
                        },
                    ],
                    Children = [.. Enumerable.Range(0, count).Select(_ => CreateCounter(colour))],
                }
            );
    }

    static Toggle CreateCounter(string colour)
    {
        // The filling covers the whole toggle, so it lets clicks through to it. Half the cell size
        // as corner radius makes both round.
        var filling = new Picture("filling")
        {
            Placement = Placement.Fill(),
            Colour = colour,
            CornerRadius = CounterSize / 2,
            AcceptsClicks = false,
        };
        return new("counter")
        {
            Colour = Colours.CardBackground,
            BorderColour = colour,
            BorderWidth = 6,
            CornerRadius = CounterSize / 2,
            CheckMark = filling,
            Children = [filling],
        };
    }
}
