namespace Vantoq.Wire;

/// <summary>What becomes of a pupil's level at the end of the period.</summary>
public enum LevelStanding
{
    Falling = -1,
    Staying,
    Rising,
}

/// <summary>
/// How many rise and fall from a full group of a level; where <paramref name="Down"/> is 0, nobody falls. The server moves pupils by this rule, and the program draws
/// its limits by it.
/// </summary>
public readonly record struct LevelRule(int Level, int FullSize, int Up, int Down)
{
    public const int Lowest = 1,
        Highest = 30;

    /// <param name="members">A smaller or larger group has its share of the places, rounded up.</param>
    /// <param name="withPoints">How many of them have earned something: only these can rise, and all others fall.</param>
    public LevelLimits LimitsOf(int members, int withPoints)
    {
        int up = Share(Up, members),
            fallFrom = Math.Max(up, members - Share(Down, members));
        return new(
            Level >= Highest ? 0 : Math.Min(up, withPoints),
            Level <= Lowest || Down == 0 ? members : Math.Min(fallFrom, withPoints)
        );
    }

    int Share(int places, int members) =>
        members == FullSize || FullSize == 0 ? places : (int)Math.Ceiling((double)places / FullSize * members);

    /// <summary>How one member stands, of whom only the rank is known.</summary>
    public LevelStanding StandingOf(int rank, int members, bool hasPoints) =>
        hasPoints ? LimitsOf(members, members).At(rank - 1) : LimitsOf(members, 0).At(0);
}

/// <summary>The first members of a group rise, those from a certain place on fall. Places count from 0.</summary>
public readonly record struct LevelLimits(int Rising, int FallFrom)
{
    public LevelStanding At(int place) =>
        place < Rising ? LevelStanding.Rising
        : place < FallFrom ? LevelStanding.Staying
        : LevelStanding.Falling;
}
