using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The best three on their steps, the first one in the middle. Who shares a place stands on a step of its height.</summary>
public static class Podium
{
    const double High = 480;

    /// <summary>The most who fit on it. If more share the first places there is no podium, as none should be left out.</summary>
    public const int Most = 4;

    /// <summary>From the left: second, first, third, as on every podium, and before them who shares a place.</summary>
    static readonly int[] order = [3, 1, 0, 2];
    static readonly double[] steps = [180, 130, 95];

    public static SceneObject Make(IReadOnlyList<BoardLine> best) =>
        new("Podium")
        {
            Size = (0, High),
            Components = [new Row { Spacing = (10, 0) }],
            Children =
            [
                .. order.Where(i => i < Math.Max(3, best.Count)).Select(i => i < best.Count ? Winner(best[i], best.Count > 3) : Nobody()),
            ],
        };

    static SceneObject Winner(BoardLine line, bool isNarrow)
    {
        var wide = isNarrow ? 240 : 326;
        var (step, colour) = (steps[line.Place - 1], Medals.ColourOf(line.Place));
        return new SceneObject(line.Name)
        {
            Children =
            [
                new Picture
                {
                    At = Place.Bottom(step + 165, 130, 130),
                    Colour = Colours.Card,
                    Border = colour,
                    BorderWidth = 8,
                    Radius = 65,
                    TakesClicks = false,
                    Children = [Illustration(line.Illustration).Placed(Place.Fill(22, 22, 22, 22))],
                },
                Label(line.Name, 36, bold: true).Placed(Place.Bottom(step + 56, wide, 106)).With(text => text.LargestSize = 36),
                Label(CompetitionText.Points(ReplyRow.Whole(line.Value)), Sizes.SmallText, Colours.Faint)
                    .Placed(Place.Bottom(step + 4, wide, 53))
                    .With(text => text.LargestSize = Sizes.SmallText),
                new Picture
                {
                    At = new((0, 0), (1, 0), (.5, 0), (0, 0), (0, step)),
                    Colour = colour,
                    Radius = 20,
                    TakesClicks = false,
                    Children = [Label(NumberText.Of(line.Place), 72, Colours.Black, bold: true)],
                },
            ],
        };
    }

    static SceneObject Nobody() =>
        new("Nobody")
        {
            Children =
            [
                new Picture
                {
                    At = new((0, 0), (1, 0), (.5, 0), (0, 0), (0, 60)),
                    Colour = Colours.Field,
                    Radius = 20,
                    TakesClicks = false,
                },
                Words("PodiumNobody", Sizes.SmallText, Colours.Faint)
                    .Placed(Place.Bottom(68, 300, 106))
                    .With(text => text.LargestSize = Sizes.SmallText),
            ],
        };
}
