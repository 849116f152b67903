using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup with up to seven levels, one above the other. The pupil's own level is marked, and higher levels are still locked.</summary>
static class LevelsPyramidScript
{
    const int MaxVisibleLevels = 7;

    public static void Open(IReadOnlyDictionary<int, LevelRow> levels, int ownLevel)
    {
        if (levels.Count == 0)
            return;
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "LevelsPyramid",
                null,
                [
                    .. FindVisibleLevels(ownLevel, levels.Count).Select(level => CreateRow(levels[level], ownLevel)),
                    TextButton("Close", () => Close(popup)).AsCancel(),
                ]
            )
        );
    }

    /// <summary>
    /// The levels to show, from the highest to the lowest. The pupil's own level is in the middle if there are enough levels above and below.
    /// </summary>
    public static IEnumerable<int> FindVisibleLevels(int ownLevel, int levelCount)
    {
        var highest = Math.Clamp(ownLevel + MaxVisibleLevels / 2, Math.Min(MaxVisibleLevels, levelCount), levelCount);
        return Enumerable.Range(0, Math.Min(MaxVisibleLevels, levelCount)).Select(offset => highest - offset);
    }

    static Picture CreateRow(LevelRow level, int ownLevel)
    {
        var (isOwn, isLocked) = (level.Level == ownLevel, level.Level > ownLevel);
        var row = new Picture("Rung" + level.Level)
        {
            Size = (0, 118),
            Colour = isOwn ? Colours.PaleBlue : "",
            BorderColour = isOwn ? Colours.Blue : "",
            CornerRadius = 28,
            AcceptsClicks = false,
        };
        row.Add(Jewel.Create(level, 96, isLocked).WithPlacement(LayoutDirection.AtStart(20, 96, 96)));
        row.Add(
            Label(level.Name, 44, isLocked ? Colours.Muted : Colours.Text, bold: isOwn, align: LayoutDirection.AlignStart)
                .WithPlacement(LayoutDirection.Fill(140, 0, isOwn ? 230 : 130))
                .Configure(text => text.MaxFontSize = 44)
        );
        if (isOwn)
        {
            row.Add(
                Illustration(BadgeInfoMgr.AvatarIllustration(CurrentUser.Pupil.Avatar)).WithPlacement(LayoutDirection.AtEnd(20, 90, 90))
            );
            row.Add(Icon("fireworks", level.Colour).WithPlacement(LayoutDirection.AtEnd(130, 90, 90)));
        }
        if (isLocked)
            row.Add(Illustration("lock").WithPlacement(LayoutDirection.AtEnd(36, 54, 54)));
        return row;
    }
}
