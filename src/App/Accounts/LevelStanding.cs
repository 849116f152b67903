namespace Vantoq.App;

/// <summary>Where a pupil stands in the group of a level: about to rise, to stay or to fall.</summary>
public enum LevelStanding { Rising, Staying, Falling }

public static class Levels
{
    /// <summary>
    /// Up and down say how many rise and fall in a full group; in a smaller or larger one their shares are rounded up.
    /// </summary>
    public static LevelStanding Standing(int rank, int up, int down, int groupSize, int fullSize)
    {
        if (groupSize != fullSize && fullSize > 0) (up, down) = (Share(up), Share(down));
        return rank <= up ? LevelStanding.Rising : rank > groupSize - down ? LevelStanding.Falling : LevelStanding.Staying;

        int Share(int places) => (int)Math.Ceiling((double)places / fullSize * groupSize);
    }
    public static LevelStanding Standing(PointsRow row)
        => row.HasPoints ? Standing(ReplyRow.Whole(row.RankInLevel), row.Up, row.Down, row.GroupSize, row.FullSize) : LevelStanding.Falling;

    public static string Icon(LevelStanding standing) => standing switch { LevelStanding.Rising => "rise", LevelStanding.Falling => "fall", _ => "medal" };
    public static string Colour(LevelStanding standing) => standing switch { LevelStanding.Rising => "#00BA00", LevelStanding.Falling => "#FF4141", _ => "#AAB2B9" };
}
