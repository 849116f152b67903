using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// Tiles above a list of pupils, about the pupils that the list shows: their number, and their average, highest and lowest mark.
/// A press on the highest or lowest mark lists the pupils who have it.
/// </summary>
public sealed class MarkSummaryTiles<T> : SceneObject
    where T : class
{
    readonly SearchableList<T> list;
    readonly Func<T, int?> markOf;
    readonly bool countsOnlyPupilsWithMark;

    /// <param name="pupilListDefinition">Defines the list that shows the pupils with the highest or the lowest mark.</param>
    /// <param name="markOf">Returns the mark of a pupil, or null if there is none.</param>
    /// <param name="countsOnlyPupilsWithMark">Whether the first tile counts only pupils with a mark.</param>
    public MarkSummaryTiles(
        SearchableList<T> list,
        ListDefinition<T> pupilListDefinition,
        Func<T, int?> markOf,
        string countTerm,
        bool countsOnlyPupilsWithMark = false
    )
        : base("Figures")
    {
        (this.list, this.markOf, this.countsOnlyPupilsWithMark) = (list, markOf, countsOnlyPupilsWithMark);
        Button highestMarkTile = StatTile("HighestMark", "–", Colours.Purple, () =>
                ShowPupilsWithMark(Marks.Max(), "StudentsReport_MaxScore")
            ),
            lowestMarkTile = StatTile("LowestMark", "–", Colours.Orange, () => ShowPupilsWithMark(Marks.Min(), "StudentsReport_MinScore"));
        Button[] tiles = [StatTile(countTerm, "0"), StatTile("AverageMark", "–", Colours.Green), highestMarkTile, lowestMarkTile];
        Size = (0, highestMarkTile.Size.Y);
        Add(SideBySide(tiles).WithPlacement(Placement.Fill()));
        list.ShownItemsChanged.Add(() =>
        {
            foreach (var (tile, value) in tiles.Zip(CalculateFigures(list.ShownItems)))
                tile.Find<Text>("value")!.Value = value;
            SetTileColour(
                lowestMarkTile,
                Marks.Min() is { } lowestMark && Colours.ForMark(10 * lowestMark) != Colours.Green ? Colours.Orange : Colours.Text
            );
            foreach (var tile in new[] { highestMarkTile, lowestMarkTile })
                tile.Find("next")!.Active = tile.Interactable = Marks.Max() != null;
        });

        void ShowPupilsWithMark(int? mark, string titleTerm)
        {
            var matchingPupils = new SearchableList<T>(pupilListDefinition);
            matchingPupils.ShowItems(list.ShownItems.Where(pupil => markOf(pupil) == mark));
            SceneObject popup = null!;
            popup = Popup.Show(FullScreenPopup(Terms.Format(titleTerm, NumberText.Format(mark ?? 0)), () => Close(popup), matchingPupils));
        }
    }

    IEnumerable<int?> Marks => list.ShownItems.Select(markOf);

    /// <summary>Calculates the texts of the four tiles for these pupils, in the tiles' order.</summary>
    public IReadOnlyList<string> CalculateFigures(IEnumerable<T> pupils)
    {
        List<int?> marks = [.. pupils.Select(markOf)];
        return
        [
            .. new[] { marks.Count(mark => mark != null || !countsOnlyPupilsWithMark), marks.Average(), marks.Max(), marks.Min() }.Select(
                value => value is { } number ? Statistics.FormatRounded(number) : "–"
            ),
        ];
    }
}
