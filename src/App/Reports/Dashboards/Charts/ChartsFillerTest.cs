using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>How marks spread over five ranges: pies with the colours of the ranges explained once, and a line for what has no marks.</summary>
static class ChartsFillerTest
{
    static readonly string[] colours = [Colours.Red, Colours.Orange, Colours.Yellow, Colours.Lime, Colours.Green];
    const double PieHeight = 510;

    /// <param name="highest">The highest mark of all.</param>
    /// <param name="spreads">The shares are those of a hundred marks, from the lowest range to the highest, all 0 if there is none.</param>
    public static Picture Make(Text title, int highest, params (string NameTerm, IReadOnlyList<double> Shares)[] spreads)
    {
        var isMarked = spreads.ToLookup(spread => spread.Shares.Sum() > 0);
        return Card([
            title,
            .. isMarked[true].Any() ? [Legend(highest)] : Array.Empty<SceneObject>(),
            .. isMarked[true].Chunk(2).Select(two => Beside([.. two.Select(spread => Pie(spread.NameTerm, spread.Shares, highest))])),
            .. isMarked[false].Select(spread => Fact(spread.NameTerm, "ChartNoMarks")),
        ]);
    }

    static SceneObject Legend(int highest) =>
        new("Legend")
        {
            Size = (0, 60),
            Components = [Side.Row(10)],
            Children = [.. colours.Select((colour, i) => Explained(colour, Range(i, highest)))],
        };

    static SceneObject Explained(string colour, string range) =>
        new()
        {
            Size = (0, 60),
            Children =
            [
                new Picture
                {
                    At = Side.Start(0, 36, 36),
                    Colour = colour,
                    Radius = 8,
                    TakesClicks = false,
                },
                Label(range, Sizes.SmallText, align: Side.AtStart).Placed(Side.Fill(48)),
            ],
        };

    static string Range(int i, int highest) => $"{NumberText.Of(highest / 5 * i)}-{NumberText.Of(highest / 5 * (i + 1))}";

    /// <summary>A pie of a single range names it: "100%" would read like the mark itself.</summary>
    static SceneObject Pie(string nameTerm, IReadOnlyList<double> shares, int highest)
    {
        var isSingle = shares.Count(share => share > 0) == 1;
        var pie = new PieChart
        {
            At = Place.Fill(0, 60),
            Colour = "",
            FontSize = Sizes.SmallText,
            ShowsNames = isSingle,
            HasLegend = false,
            ShowsValues = !isSingle,
            Suffix = "%",
            Digits = 0,
            LabelsApart = 18,
        };
        foreach (var (i, share) in shares.Index())
            pie.Add(Range(i, highest), colours[i], share);
        var name = Words(nameTerm, Sizes.SmallText)
            .With(text => (text.At, text.LargestSize) = (new((0, 0), (1, 0), (.5, 0), (0, 0), (0, 56)), Sizes.SmallText));
        return new(nameTerm) { Size = (0, PieHeight), Children = [pie, name] };
    }
}
