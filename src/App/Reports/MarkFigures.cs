using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>
/// Figures above a list of pupils, which speak of those on show: how many there are, and their average, highest and lowest mark.
/// A press on one of the last two tells who has it.
/// </summary>
public sealed class MarkFigures<T> : SceneObject where T : class
{
    readonly Listing<T> list;
    readonly Func<T, int?> markOf;
    readonly Button count, average, highest, lowest;

    /// <param name="found">How the pupils look who have the highest or the lowest mark.</param>
    /// <param name="markOf">Nothing for a pupil without a mark.</param>
    /// <param name="onlyMarked">The first figure leaves out those without a mark.</param>
    public MarkFigures(Listing<T> list, ListPlan<T> found, Func<T, int?> markOf, string countTerm, bool onlyMarked = false) : base("Figures")
    {
        (this.list, this.markOf) = (list, markOf);
        (count, average) = (Figure(countTerm, "0"), Figure("AverageMark", "–", Colours.Green));
        highest = Figure("HighestMark", "–", Colours.Purple, () => ShowThoseWith(Marks.Max(), "StudentsReport_MaxScore"));
        lowest = Figure("LowestMark", "–", Colours.Orange, () => ShowThoseWith(Marks.Min(), "StudentsReport_MinScore"));
        Size = (0, count.Size.Y);
        Add(Beside(count, average, highest, lowest).Placed(Place.Fill()));
        list.ShownChanged.Add(() =>
        {
            Put(count, Marks.Count(mark => mark != null || !onlyMarked));
            Put(average, Marks.Average());
            Put(highest, Marks.Max());
            Put(lowest, Marks.Min());
            Tint(lowest, Marks.Min() is { } least && Colours.OfMark(10 * least) != Colours.Green ? Colours.Orange : Colours.Text);
            highest.Interactable = lowest.Interactable = Marks.Max() != null;
        });

        void ShowThoseWith(int? mark, string titleTerm)
        {
            var those = new Listing<T>(found);
            those.Show(list.Shown.Where(pupil => markOf(pupil) == mark));
            SceneObject sheet = null!;
            sheet = Popup.Show(Sheet(Terms.Filled(titleTerm, NumberText.Of(mark ?? 0)), () => Close(sheet), those));
        }
    }
    static void Put(Button figure, double? value) => figure.Find<Text>("value")!.Value = value is { } known ? Statistics.Rounded(known) : "–";

    IEnumerable<int?> Marks => list.Shown.Select(markOf);

    /// <summary>The four figures as they are shown, in order.</summary>
    public IReadOnlyList<string> Values => [.. new[] { count, average, highest, lowest }.Select(figure => figure.Find<Text>("value")!.Value)];
}
