using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>How marks spread over five ranges: pies side by side, with the colours of the ranges explained once.</summary>
static class ChartsFillerTest
{
    static readonly string[] colours = [Colours.Red, Colours.Orange, Colours.Yellow, Colours.Lime, Colours.Green];
    const double PieHeight = 380;

    /// <param name="highest">The highest mark of all.</param>
    public static SceneObject Legend(int highest) => new("Legend")
    {
        Size = (0, 60), Components = [Side.Row(10)], Children = [.. colours.Select((colour, i) => new SceneObject
        {
            Size = (0, 60), Children = [
                new Picture { At = Side.Start(0, 36, 36), Colour = colour, Radius = 8, TakesClicks = false },
                Label(Range(i, highest), Sizes.SmallText, align: Side.AtStart).Placed(Side.Fill(48))],
        })],
    };

    static string Range(int i, int highest) => $"{NumberText.Of(highest / 5 * i)}-{NumberText.Of(highest / 5 * (i + 1))}";

    /// <summary>A pie of a single range names it: "100%" would read like the mark itself.</summary>
    /// <param name="shares">Of a hundred marks, from the lowest range to the highest; all 0 if there is none.</param>
    /// <param name="highest">The highest mark of all.</param>
    public static SceneObject Make(string nameTerm, IReadOnlyList<double> shares, int highest)
    {
        var isSingle = shares.Count(share => share > 0) == 1;
        var pie = new PieChart
        {
            At = Place.Fill(0, 60), Colour = "", FontSize = 28, ShowsNames = isSingle, HasLegend = false, ShowsValues = !isSingle, Suffix = "%", Digits = 0, LabelsApart = 18,
        };
        foreach (var (i, share) in shares.Index()) pie.Add(Range(i, highest), colours[i], share);
        var name = Words(nameTerm, Sizes.SmallText).With(text => (text.At, text.LargestSize) = (new((0, 0), (1, 0), (.5, 0), (0, 0), (0, 56)), Sizes.SmallText));
        return new(nameTerm) { Size = (0, PieHeight), Children = shares.Sum() > 0 ? [pie, name]
            : [pie, Words("ChartNoMarks", Sizes.SmallText, Colours.Faint).Placed(Place.Fill(60, 60, 60)), name] };
    }
}
