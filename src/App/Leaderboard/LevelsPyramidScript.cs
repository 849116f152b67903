using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Seven levels one above the other, with the pupil on its own. Those above are still locked.</summary>
static class LevelsPyramidScript
{
    const int Rungs = 7;

    public static void Open(IReadOnlyDictionary<int, LevelRow> levels, int own)
    {
        if (levels.Count == 0)
            return;
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "LevelsPyramid",
                null,
                [.. Shown(own, levels.Count).Select(level => Rung(levels[level], own)), QuietButton("Close", () => Close(popup)).AsCancel()]
            )
        );
    }

    /// <summary>From the highest to the lowest: the own level in the middle, as long as there are levels on both sides.</summary>
    public static IEnumerable<int> Shown(int own, int levels)
    {
        var top = Math.Clamp(own + Rungs / 2, Math.Min(Rungs, levels), levels);
        return Enumerable.Range(0, Math.Min(Rungs, levels)).Select(down => top - down);
    }

    static Picture Rung(LevelRow level, int own)
    {
        var (isOwn, isLocked) = (level.Level == own, level.Level > own);
        var rung = new Picture("Rung" + level.Level)
        {
            Size = (0, 118),
            Colour = isOwn ? Colours.PaleBlue : "",
            Border = isOwn ? Colours.Blue : "",
            Radius = 28,
            TakesClicks = false,
        };
        rung.Add(Jewel.Make(level, 96, isLocked).Placed(Side.Start(20, 96, 96)));
        rung.Add(
            Label(level.Name, 44, isLocked ? Colours.Faint : Colours.Text, bold: isOwn, align: Side.AtStart)
                .Placed(Side.Fill(140, 0, isOwn ? 230 : 130))
                .With(text => text.LargestSize = 44)
        );
        if (isOwn)
        {
            rung.Add(Illustration(BadgeInfoMgr.AvatarPicture(SignedIn.Pupil.Avatar)).Placed(Side.End(20, 90, 90)));
            rung.Add(Icon("fireworks", level.Colour).Placed(Side.End(130, 90, 90)));
        }
        if (isLocked)
            rung.Add(Illustration("lock").Placed(Side.End(36, 54, 54)));
        return rung;
    }
}
