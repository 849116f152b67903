namespace Vantoq.Server;

/// <summary>One pupil in a period: its points, where it competes, and its level group (0 for none).</summary>
sealed record Standing(long Pupil, long Points, long Country, long Grade, long? School, long? Class, long Level, long Group);

/// <summary>Who stands where in a period, best first: by points, then by who had them first.</summary>
sealed class Standings(Database db, long period)
{
    public readonly List<Standing> All = [.. db.Read($"""
        WITH earned AS (
            SELECT r.pupil_id, sum(r.points) AS points, max(r.at) AS last
            FROM practices r JOIN periods t ON t.id = {period} AND r.at >= t.starts AND r.at < t.ends WHERE r.points > 0 GROUP BY r.pupil_id)
        SELECT a.id, coalesce(e.points, 0), a.country_id, p.grade, a.school_id, p.class_id, coalesce(m.level_id, 0), coalesce(m.group_no, 0)
        FROM accounts a JOIN pupils p ON p.id = a.id
            LEFT JOIN earned e ON e.pupil_id = a.id
            LEFT JOIN level_members m ON m.period_id = {period} AND m.pupil_id = a.id
        WHERE a.type IN ({AccountType.Child}, {AccountType.Pupil}) AND a.deleted IS NULL AND (e.points > 0 OR m.level_id > 0)
        ORDER BY coalesce(e.points, 0) DESC, e.last, a.id
        """).Select(r => new Standing(r.Number(0), r.Number(1), r.Number(2), r.Number(3), r.NumberOrNone(4), r.NumberOrNone(5), r.Number(6), r.Number(7)))];

    public Standing Of(long pupil) => All.Find(s => s.Pupil == pupil) ?? new(pupil, 0, 0, 0, null, null, 0, 0);

    /// <summary>The place among those who compete with this one; 0 without points.</summary>
    public int Rank(Standing of, Func<Standing, bool> competes) => of.Points == 0 ? 0 : 1 + All.TakeWhile(s => s.Pupil != of.Pupil).Count(competes);
    public int RankInCountry(Standing of) => Rank(of, s => s.Country == of.Country && s.Grade == of.Grade);
    public int RankInClass(Standing of) => of.Class == null ? 0 : Rank(of, s => s.Class == of.Class);
    public int RankInGroup(Standing of) => of.Group == 0 ? 0 : Rank(of, s => s.Group == of.Group);
    public int GroupSize(Standing of) => of.Group == 0 ? 0 : All.Count(s => s.Group == of.Group);
}
