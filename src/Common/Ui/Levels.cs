namespace Vantoq.Common;

/// <summary>Icons and colours that show whether a pupil is about to rise to the next level, to stay, or to fall.</summary>
public static class Levels
{
    public static LevelStanding StandingOf(PointsRow row) =>
        row.Rule.StandingOf(ReplyRow.ParseInteger(row.RankInLevel), row.GroupSize, row.HasPoints);

    public static string IconOf(LevelStanding standing) =>
        standing switch
        {
            LevelStanding.Rising => "rise",
            LevelStanding.Falling => "fall",
            _ => "medal",
        };

    public static string ColourOf(LevelStanding standing) =>
        standing switch
        {
            LevelStanding.Rising => Colours.ForText(Colours.Green),
            LevelStanding.Falling => Colours.ForText(Colours.Red),
            _ => "#AAB2B9",
        };
}
