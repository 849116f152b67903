namespace Vantoq.Server;

sealed record Level(long Id, string Name, long FullSize, long Up, long Down, string Colour)
{
    public LevelRule Rule => new((int)Id, (int)FullSize, (int)Up, (int)Down);
}

/// <summary>Pupils of one country, grade and level compete in groups; the best rise at the period's end, the last sink.</summary>
static class LevelGroups
{
    public static Dictionary<long, Level> All(Database db, bool english) =>
        db.Read($"SELECT id, iif({english}, english_name, name), full_size, up, down, colour FROM levels")
            .Select(row => new Level(row.Number(0), row[1], row.Number(2), row.Number(3), row.Number(4), row[5]))
            .ToDictionary(level => level.Id);

    /// <summary>Whoever has no level yet is measured by the first one.</summary>
    public static Level Of(Standing pupil, Standings standings, Database db, bool english)
    {
        var level = All(db, english)[Math.Max(1, pupil.Level)];
        return standings.HasHolidays(pupil) ? level with { Down = 0 } : level;
    }

    /// <summary>The first points ever bring a pupil into an open group of the first level; whoever comes back has the level that it had.</summary>
    public static void Enter(Database db, long period, long pupil)
    {
        if (db.Any($"SELECT 1 FROM level_members WHERE period_id = {period} AND pupil_id = {pupil}"))
            return;
        var last = db.Number(
            $"""
            SELECT m.level_id FROM level_members m JOIN periods t ON t.id = m.period_id WHERE m.pupil_id = {pupil} ORDER BY t.starts DESC LIMIT 1
            """
        );
        var level = Math.Max(1, last);
        // a group is of the grade that most of its members have: single ones may have changed theirs since the week began
        var open = db.Number(
            $"""
            SELECT m.group_no FROM level_members m JOIN accounts a ON a.id = m.pupil_id JOIN {Membership.Today} p ON p.pupil_id = a.id
                JOIN accounts mine ON mine.id = {pupil} JOIN pupils me ON me.id = mine.id
            WHERE m.period_id = {period} AND m.level_id = {level}
            GROUP BY m.group_no HAVING count(*) < (SELECT full_size FROM levels WHERE id = {level})
                AND 2 * sum((a.country_id, p.grade) = (mine.country_id, me.grade)) > count(*)
            ORDER BY count(*) DESC LIMIT 1
            """
        );
        if (open == 0)
            open = 1 + db.Number($"SELECT max(group_no) FROM level_members WHERE period_id = {period}");
        db.Run($"INSERT INTO level_members (period_id, pupil_id, level_id, group_no) VALUES ({period}, {pupil}, {level}, {open})");
    }

    /// <summary>Moves everybody who had a level up, down or on into the groups of the next period.</summary>
    public static void Regroup(Database db, long closed, long opened)
    {
        var levels = All(db, english: false);
        var standings = new Standings(db, closed);
        var moved = standings.All.Where(s => s.Group != 0).GroupBy(s => s.Group).SelectMany(group => Move([.. group], levels, standings));
        long number = 1;
        foreach (var level in moved.GroupBy(m => (m.Who.Country, m.Who.Grade, m.Level)))
        {
            var members = level.Count();
            // as few groups as are needed, all of about one size: whoever was left over alone would rise with a single point
            var groups = (members - 1) / levels[level.Key.Level].FullSize + 1;
            foreach (var (place, (who, to)) in level.OrderByDescending(m => m.Who.Points).Index())
                db.Run(
                    $"INSERT INTO level_members (period_id, pupil_id, level_id, group_no) VALUES ({opened}, {who.Pupil}, {to}, {number + place * groups / members})"
                );
            number += groups;
        }
    }

    static IEnumerable<(Standing Who, long Level)> Move(List<Standing> group, Dictionary<long, Level> levels, Standings standings)
    {
        var limits = levels[group[0].Level].Rule.LimitsOf(group.Count, group.Count(who => who.Points > 0));
        return group.Select((who, place) => (who, who.Level + Math.Max((int)limits.At(place), standings.HasHolidays(who) ? 0 : -1)));
    }
}
