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
        (count, average) = (Figure(countTerm, "0"), Figure("AverageMark", "0", Colours.Green));
        highest = Figure("HighestMark", "0", Colours.Purple, () => ShowThoseWith(Marks.Max(), "StudentsReport_MaxScore"));
        lowest = Figure("LowestMark", "0", Colours.Orange, () => ShowThoseWith(Marks.Min(), "StudentsReport_MinScore"));
        Size = (0, count.Size.Y);
        Add(Beside(count, average, highest, lowest).Placed(Place.Fill()));
        list.ShownChanged.Add(() =>
        {
            Put(count, onlyMarked ? Marked.Count : list.Shown.Count);
            Put(average, Statistics.Mean(Marked));
            Put(highest, Marks.Max());
            Put(lowest, Marks.Min());
            Tint(lowest, Marked.Count > 0 && Colours.OfMark((int)(10 * Marks.Min())) != Colours.Green ? Colours.Orange : Colours.Text);
            highest.Interactable = lowest.Interactable = Marked.Count > 0;
        });

        void ShowThoseWith(double mark, string titleTerm)
        {
            var those = new Listing<T>(found);
            those.Show(list.Shown.Where(pupil => markOf(pupil) == mark));
            SceneObject sheet = null!;
            sheet = Popup.Show(Sheet(Terms.Filled(titleTerm, NumberText.Of(mark)), () => Close(sheet), those));
        }
    }
    static void Put(Button figure, double value) => figure.Find<Text>("value")!.Value = Statistics.Rounded(value);

    List<double> Marked => [.. list.Shown.Select(markOf).OfType<int>()];
    IEnumerable<double> Marks => Marked.DefaultIfEmpty();

    /// <summary>The four figures as they are shown, in order.</summary>
    public IReadOnlyList<string> Values => [.. new[] { count, average, highest, lowest }.Select(figure => figure.Find<Text>("value")!.Value)];
}
