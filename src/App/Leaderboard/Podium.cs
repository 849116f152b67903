using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A podium with the first three places, the first one in the middle. Winners who share a place stand on steps of equal height.</summary>
public static class Podium
{
    const double PodiumHeight = 480;

    /// <summary>The largest number of winners on a podium. If more share the first places, there is no podium, so that nobody is left out.</summary>
    public const int MaxWinners = 4;

    /// <summary>
    /// The indices of the winners from left to right: second, first, third. A fourth winner, who shares a place, stands on the far left.
    /// </summary>
    static readonly int[] displayOrder = [3, 1, 0, 2];
    static readonly double[] stepHeights = [180, 130, 95];

    public static SceneObject Create(IReadOnlyList<LeaderboardEntry> winners) =>
        new("Podium")
        {
            Size = (0, PodiumHeight),
            Components = [new Row { Spacing = (10, 0) }],
            Children =
            [
                .. displayOrder
                    .Where(i => i < Math.Max(3, winners.Count))
                    .Select(i => i < winners.Count ? CreateWinner(winners[i], winners.Count > 3) : CreateEmptyStep()),
            ],
        };

    static SceneObject CreateWinner(LeaderboardEntry entry, bool isNarrow)
    {
        var textWidth = isNarrow ? 240 : 326;
        var (stepHeight, colour) = (stepHeights[entry.Place - 1], Medals.ColourOf(entry.Place));
        return new SceneObject(entry.Name)
        {
            Children =
            [
                new Picture
                {
                    Placement = Placement.Bottom(stepHeight + 165, 130, 130),
                    Colour = Colours.CardBackground,
                    BorderColour = colour,
                    BorderWidth = 8,
                    CornerRadius = 65,
                    AcceptsClicks = false,
                    Children = [Illustration(entry.Illustration).WithPlacement(Placement.Fill(22, 22, 22, 22))],
                },
                Label(entry.Name, 36, bold: true)
                    .WithPlacement(Placement.Bottom(stepHeight + 56, textWidth, 106))
                    .Configure(text => text.MaxFontSize = 36),
                Label(CompetitionText.FormatPoints(ReplyRow.ParseInteger(entry.Points)), Sizes.SmallFontSize, Colours.Muted)
                    .WithPlacement(Placement.Bottom(stepHeight + 4, textWidth, 53))
                    .Configure(text => text.MaxFontSize = Sizes.SmallFontSize),
                new Picture
                {
                    Placement = new((0, 0), (1, 0), (.5, 0), (0, 0), (0, stepHeight)),
                    Colour = colour,
                    CornerRadius = 20,
                    AcceptsClicks = false,
                    Children = [Label(NumberText.Format(entry.Place), 72, Colours.Black, bold: true)],
                },
            ],
        };
    }

    static SceneObject CreateEmptyStep() =>
        new("Nobody")
        {
            Children =
            [
                new Picture
                {
                    Placement = new((0, 0), (1, 0), (.5, 0), (0, 0), (0, 60)),
                    Colour = Colours.FieldBackground,
                    CornerRadius = 20,
                    AcceptsClicks = false,
                },
                TranslatedText("PodiumNobody", Sizes.SmallFontSize, Colours.Muted)
                    .WithPlacement(Placement.Bottom(68, 300, 106))
                    .Configure(text => text.MaxFontSize = Sizes.SmallFontSize),
            ],
        };
}
