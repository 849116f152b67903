namespace Vantoq.Wire;

/// <summary>A level with its jewel (<see cref="LevelEndpoints.Names"/>).</summary>
public sealed class LevelRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public int Level => Number(0);
    public string Name => Text(1);
    public string Colour => ColourOf(Text(5));
    public LevelRule Rule => new(Level, Number(2), Number(3), Number(4));
}

/// <summary>A period in which a pupil had a level, the running one last (<see cref="LevelEndpoints.Periods"/>).</summary>
public sealed class LevelPeriodRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public int Level => Number(0);
    public string Period => Text(1);
    public bool Runs => Flag(2);

    /// <summary>It ends when this day begins.</summary>
    public DateOnly Ends => Times.ReadDay(Text(3));
    public DateOnly Starts => Times.ReadDay(Text(4));
}

/// <summary>A member of a pupil's group in a level, best first (<see cref="LevelEndpoints.Group"/>).</summary>
public sealed class LevelMemberRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public string Name => Text(1);
    public int Avatar => Number(3);
    public int Points => Number(4);
    public int Level => Number(5);
    public bool HasLeft => Flag(6);

    /// <summary>So few of its school practise in the period that nobody there falls.</summary>
    public bool HasHolidays => Flag(7);
}

/// <summary>A pupil's points in the running period, and where it stands in its level (<see cref="LevelEndpoints.PointsAndLevel"/>).</summary>
public sealed class PointsAndLevelRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public int Period => Number(0);
    public bool HasPoints => Text(1) != "-1";
    public string Points => HasPoints ? Text(1) : "0";
    public string RankInCountry => Text(2);

    // the level comes as its name, "@" and its number
    public bool HasLevel => Text(3) != "" && !Text(3).StartsWith("nodata", StringComparison.Ordinal);
    public string LevelName => Text(3).Split('@')[0];
    public int Level => Whole(Text(3).Split('@')[^1]);
    public string LevelColour => ColourOf(Text(10));

    public int GroupSize => Number(6);
    public string RankInLevel => Text(7);

    /// <summary>The places that rise and fall come as two numbers joined by "@".</summary>
    public LevelStanding Standing =>
        HasLevel && Text(5).Split('@') is [var up, var down]
            ? new LevelRule(Level, Number(8), Whole(up), Whole(down)).StandingOf(Number(7), GroupSize, HasPoints)
            : LevelStanding.Staying;

    /// <summary>The place in the class; but a school's pupil who asks is told its place in the level once more.</summary>
    public string RankInClass => Text(9);
}

/// <summary>A pupil on the leaderboard, best first (<see cref="LevelEndpoints.Leaderboard"/>).</summary>
public sealed class LeaderRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public int Avatar => Number(1);
    public string Name => Text(2);
    public int Points => Number(3);
    public string Grade => Text(6);

    /// <summary>Empty for a child that practises at home.</summary>
    public string ClassName => Text(7) == "-" ? "" : Text(7);
    public bool HasLeft => Flag(10);
}
