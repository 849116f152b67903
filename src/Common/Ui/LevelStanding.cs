namespace Vantoq.Common;

/// <summary>How screens show where a pupil stands in the group of its level: about to rise, to stay or to fall.</summary>
public static class Levels
{
    public static LevelStanding Standing(PointsRow row) =>
        row.Rule.StandingOf(ReplyRow.Whole(row.RankInLevel), row.GroupSize, row.HasPoints);

    public static string Icon(LevelStanding standing) =>
        standing switch
        {
            LevelStanding.Rising => "rise",
            LevelStanding.Falling => "fall",
            _ => "medal",
        };

    public static string Colour(LevelStanding standing) =>
        standing switch
        {
            LevelStanding.Rising => Colours.Ink(Colours.Green),
            LevelStanding.Falling => Colours.Ink(Colours.Red),
            _ => "#AAB2B9",
        };
}
