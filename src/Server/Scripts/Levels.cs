namespace Vantoq.Server;

/// <summary>Points, ranks and levels.</summary>
static class Levels
{
    public static readonly Script[] Scripts =
    [
        new(LevelForms.PointsAndLevel, Who.Pupil("StdID"), PointsAndLevel),
        new(LevelForms.Names, Who.Any, Names),
    ];

    static Reply PointsAndLevel(Request r)
    {
        var (period, now, before) = Standings(r);
        var pupil = now.Of(r.Number("StdID"));
        var level = LevelGroups.Of(pupil, r.Db, r.English);
        // a school's pupil sees its place in the level group, a child at home the one in its class
        var badge = r.Me.Type == AccountType.Pupil ? now.RankInGroup(pupil) : now.RankInClass(pupil);
        return new Reply().Row(period, pupil.Points == 0 ? -1 : pupil.Points, now.RankInCountry(pupil),
            pupil.Level == 0 ? "nodata@1" : $"{level.Name.Without("@")}@{level.Id}", before.RankInGroup(before.Of(pupil.Pupil)),
            $"{level.Up}@{level.Down}", now.GroupSize(pupil), now.RankInGroup(pupil), level.FullSize, badge);
    }
    /// <summary>Those of the running period, and of the one before.</summary>
    static (long Period, Standings Now, Standings Before) Standings(Request r)
    {
        var period = Periods.Current(r.Db);
        return (period, r.School.Standings.In(r.Db, period), r.School.Standings.In(r.Db, Periods.Before(r.Db, period)));
    }

    static Reply Names(Request r) => r.Db.Read($"SELECT id, iif({r.English}, english_name, name), full_size, up, down, colour FROM levels ORDER BY id");

    /// <summary>The row about the pupil itself that several replies end with: points, ranks and level of the running period.</summary>
    public static Reply Badge(this Reply reply, Request r, long pupil)
    {
        var (period, now, before) = Standings(r);
        var mine = now.Of(pupil);
        var level = LevelGroups.Of(mine, r.Db, r.English);
        var account = r.Db.First($"SELECT iif({r.English}, english_name, display_name), avatar, type = {AccountType.Pupil} FROM accounts WHERE id = {pupil}")!;
        return reply.Section("User_LeaderBoard_Data").Row(pupil, account[0], account[1], mine.Points == 0 ? -1 : mine.Points, now.RankInCountry(mine),
            mine.School == null ? 0 : now.Rank(mine, s => s.School == mine.School),
            mine.School == null ? 0 : now.Rank(mine, s => s.School == mine.School && s.Grade == mine.Grade),
            now.RankInClass(mine), period, account[2], mine.Level == 0 ? "0@-1@-1@-1" : $"{level.Id}@{level.FullSize}@{level.Up}@{level.Down}",
            now.RankInGroup(mine), before.RankInGroup(before.Of(pupil)), now.GroupSize(mine));
    }
}
