using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// Tiles above a list of pupils, which speak of those on show: how many there are, and their average, highest and lowest mark.
/// A press on one of the last two tells who has it.
/// </summary>
public sealed class MarkStats<T> : SceneObject
    where T : class
{
    readonly Listing<T> list;
    readonly Func<T, int?> markOf;
    readonly bool onlyMarked;

    /// <param name="found">The list in which the pupils with the highest or the lowest mark are shown.</param>
    /// <param name="markOf">Null for a pupil without a mark.</param>
    /// <param name="onlyMarked">Whether the first tile leaves out pupils without a mark.</param>
    public MarkStats(Listing<T> list, ListPlan<T> found, Func<T, int?> markOf, string countTerm, bool onlyMarked = false)
        : base("Figures")
    {
        (this.list, this.markOf, this.onlyMarked) = (list, markOf, onlyMarked);
        Button highest = StatTile("HighestMark", "–", Colours.Purple, () => ShowThoseWith(Marks.Max(), "StudentsReport_MaxScore")),
            lowest = StatTile("LowestMark", "–", Colours.Orange, () => ShowThoseWith(Marks.Min(), "StudentsReport_MinScore"));
        Button[] tiles = [StatTile(countTerm, "0"), StatTile("AverageMark", "–", Colours.Green), highest, lowest];
        Size = (0, highest.Size.Y);
        Add(Beside(tiles).Placed(Place.Fill()));
        list.ShownChanged.Add(() =>
        {
            foreach (var (tile, value) in tiles.Zip(Of(list.Shown)))
                tile.Find<Text>("value")!.Value = value;
            Tint(lowest, Marks.Min() is { } least && Colours.OfMark(10 * least) != Colours.Green ? Colours.Orange : Colours.Text);
            foreach (var tile in new[] { highest, lowest })
                tile.Find("next")!.Active = tile.Interactable = Marks.Max() != null;
        });

        void ShowThoseWith(int? mark, string titleTerm)
        {
            var those = new Listing<T>(found);
            those.Show(list.Shown.Where(pupil => markOf(pupil) == mark));
            SceneObject sheet = null!;
            sheet = Popup.Show(Sheet(Terms.Filled(titleTerm, NumberText.Of(mark ?? 0)), () => Close(sheet), those));
        }
    }

    IEnumerable<int?> Marks => list.Shown.Select(markOf);

    /// <summary>What the four tiles say of these pupils, in order.</summary>
    public IReadOnlyList<string> Of(IEnumerable<T> pupils)
    {
        List<int?> marks = [.. pupils.Select(markOf)];
        return
        [
            .. new[] { marks.Count(mark => mark != null || !onlyMarked), marks.Average(), marks.Max(), marks.Min() }.Select(value =>
                value is { } known ? Statistics.Rounded(known) : "–"
            ),
        ];
    }
}
