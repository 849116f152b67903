namespace Vantoq.Wire;

/// <summary>A level of the weekly competition, with its name and colour (<see cref="LevelEndpoints.LevelNames"/>).</summary>
public sealed class LevelRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public int Level => NumberAt(0);
    public string Name => TextAt(1);
    public string Colour => ParseColour(TextAt(5));
    public LevelRule Rule => new(Level, NumberAt(2), NumberAt(3), NumberAt(4));
}

/// <summary>
/// A period of the competition, usually a week, in which a pupil had a level (<see cref="LevelEndpoints.Periods"/>). The running period comes last.
/// </summary>
public sealed class LevelPeriodRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public int Level => NumberAt(0);
    public string PeriodId => TextAt(1);
    public bool IsRunning => FlagAt(2);

    /// <summary>The first day after the period.</summary>
    public DateOnly EndDate => Times.ParseDay(TextAt(3));
    public DateOnly StartDate => Times.ParseDay(TextAt(4));
}

/// <summary>A member of the group in which a pupil competes, sorted by points (<see cref="LevelEndpoints.LevelGroup"/>).</summary>
public sealed class LevelMemberRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public string Name => TextAt(1);
    public int Avatar => NumberAt(3);
    public int Points => NumberAt(4);
    public int Level => NumberAt(5);
    public bool HasLeft => FlagAt(6);

    /// <summary>
    /// Whether the pupil's school counts as on holiday, because so few of its pupils practise. Nobody falls to a lower level during holidays.
    /// </summary>
    public bool HasHolidays => FlagAt(7);
}

/// <summary>A pupil's points, ranks and level in the competition's running week (<see cref="LevelEndpoints.PointsAndLevel"/>).</summary>
public sealed class PointsAndLevelRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public int PeriodId => NumberAt(0);
    public bool HasPoints => TextAt(1) != "-1";
    public string Points => HasPoints ? TextAt(1) : "0";

    // among all pupils of the same grade in the country
    public string RankInCountry => TextAt(2);

    // column 3 holds the level's name and number, such as "Ruby@4", or "nodata@1" for a pupil without a level
    public bool HasLevel => TextAt(3) != "" && !TextAt(3).StartsWith("nodata", StringComparison.Ordinal);
    public string LevelName => TextAt(3).Split('@')[0];
    public int Level => ParseInteger(TextAt(3).Split('@')[^1]);
    public string LevelColour => ParseColour(TextAt(10));

    public int GroupSize => NumberAt(6);
    public string RankInLevel => TextAt(7);

    /// <summary>
    /// Whether the pupil will rise, stay or fall. Column 5 holds how many members of a group rise and how many fall, such as "3@2".
    /// </summary>
    public LevelStanding Standing =>
        HasLevel && TextAt(5).Split('@') is [var risingPlaces, var fallingPlaces]
            ? new LevelRule(Level, NumberAt(8), ParseInteger(risingPlaces), ParseInteger(fallingPlaces)).StandingOf(
                NumberAt(7),
                GroupSize,
                HasPoints
            )
            : LevelStanding.Staying;

    /// <summary>The pupil's rank in the class. If a school's pupil has sent the request, it is the rank in the level's group instead.</summary>
    public string RankInClass => TextAt(9);
}

/// <summary>A pupil on the leaderboard, sorted by points (<see cref="LevelEndpoints.Leaderboard"/>).</summary>
public sealed class LeaderboardPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public int Avatar => NumberAt(1);
    public string Name => TextAt(2);
    public int Points => NumberAt(3);
    public string Grade => TextAt(6);

    /// <summary>The name of the pupil's class; empty for a child that practises at home.</summary>
    public string ClassName => TextAt(7) == "-" ? "" : TextAt(7);
    public bool HasLeft => FlagAt(10);
}
