namespace Vantoq.Wire;

/// <summary>Whether a pupil's level will fall, stay or rise at the end of the competition's week.</summary>
public enum LevelStanding
{
    Falling = -1,
    Staying,
    Rising,
}

/// <summary>
/// How many pupils of a full group rise to the next level, and how many fall to the level below. If <paramref name="FallingPlaces"/> is 0, nobody
/// falls. The server moves pupils by this rule, and the program marks these places in its lists.
/// </summary>
public readonly record struct LevelRule(int Level, int FullGroupSize, int RisingPlaces, int FallingPlaces)
{
    public const int LowestLevel = 1,
        HighestLevel = 30;

    /// <summary>
    /// Calculates how many members of a group rise, and from which place on members fall. Only members with points can rise. If pupils can fall from
    /// the level, all members without points fall.
    /// </summary>
    /// <param name="memberCount">The size of the group. If it isn't full, the numbers of places are scaled and rounded up.</param>
    /// <param name="membersWithPoints">How many members have earned points in the period.</param>
    public LevelLimits LimitsOf(int memberCount, int membersWithPoints)
    {
        int risingPlaces = ScalePlaces(RisingPlaces, memberCount),
            firstFallingIndex = Math.Max(risingPlaces, memberCount - ScalePlaces(FallingPlaces, memberCount));
        return new(
            Level >= HighestLevel ? 0 : Math.Min(risingPlaces, membersWithPoints),
            Level <= LowestLevel || FallingPlaces == 0 ? memberCount : Math.Min(firstFallingIndex, membersWithPoints)
        );
    }

    int ScalePlaces(int places, int memberCount) =>
        memberCount == FullGroupSize || FullGroupSize == 0 ? places : (int)Math.Ceiling((double)places / FullGroupSize * memberCount);

    /// <summary>Whether a member with this rank will rise, stay or fall.</summary>
    public LevelStanding StandingOf(int rank, int memberCount, bool hasPoints) =>
        hasPoints ? LimitsOf(memberCount, memberCount).StandingAt(rank - 1) : LimitsOf(memberCount, 0).StandingAt(0);
}

/// <summary>
/// The limits between the members of a group who rise, stay and fall, sorted by points: the first <paramref name="RisingCount"/> rise, and those from
/// the index <paramref name="FirstFallingIndex"/> on fall.
/// </summary>
public readonly record struct LevelLimits(int RisingCount, int FirstFallingIndex)
{
    public LevelStanding StandingAt(int index) =>
        index < RisingCount ? LevelStanding.Rising
        : index < FirstFallingIndex ? LevelStanding.Staying
        : LevelStanding.Falling;
}
