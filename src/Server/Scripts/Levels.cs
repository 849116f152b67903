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
        var period = Periods.Current(r.Db);
        var (now, before) = (new Standings(r.Db, period), new Standings(r.Db, period - 1));
        var (pupil, levels) = (now.Of(r.Number("StdID")), LevelGroups.All(r.Db, r.English));
        var level = levels.GetValueOrDefault(pupil.Level);
        // a school's pupil sees its place in the level group, a child at home the one in its class
        var badge = r.Me.Type == AccountType.Pupil ? now.RankInGroup(pupil) : now.RankInClass(pupil);
        return new Reply().Row(period, pupil.Points == 0 ? -1 : pupil.Points, now.RankInCountry(pupil),
            level == null ? "nodata@1" : $"{level.Name.Without("@")}@{level.Id}", before.RankInGroup(before.Of(pupil.Pupil)),
            $"{(level ?? levels[1]).Up}@{(level ?? levels[1]).Down}", now.GroupSize(pupil), now.RankInGroup(pupil), (level ?? levels[1]).FullSize, badge);
    }

    static Reply Names(Request r) => r.Db.Read($"SELECT id, iif({r.English}, english_name, name), full_size, up, down, colour FROM levels ORDER BY id");

    /// <summary>The row about the pupil itself that several replies end with: points, ranks and level of the running period.</summary>
    public static Reply Badge(this Reply reply, Request r, long pupil)
    {
        var period = Periods.Current(r.Db);
        var (now, before) = (new Standings(r.Db, period), new Standings(r.Db, period - 1));
        var mine = now.Of(pupil);
        var level = LevelGroups.All(r.Db, r.English).GetValueOrDefault(mine.Level);
        var account = r.Db.First($"SELECT iif({r.English}, english_name, display_name), avatar, type = {AccountType.Pupil} FROM accounts WHERE id = {pupil}")!;
        return reply.Section("User_LeaderBoard_Data").Row(pupil, account[0], account[1], mine.Points == 0 ? -1 : mine.Points, now.RankInCountry(mine),
            mine.School == null ? 0 : now.Rank(mine, s => s.School == mine.School),
            mine.School == null ? 0 : now.Rank(mine, s => s.School == mine.School && s.Grade == mine.Grade),
            now.RankInClass(mine), period, account[2], level == null ? "0@-1@-1@-1" : $"{level.Id}@{level.FullSize}@{level.Up}@{level.Down}",
            now.RankInGroup(mine), before.RankInGroup(before.Of(pupil)), now.GroupSize(mine));
    }
}
