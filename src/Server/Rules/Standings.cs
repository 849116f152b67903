namespace Vantoq.Server;

/// <summary>One pupil in a period: its points, where it competes, and its level group (0 for none).</summary>
sealed record Standing(long Pupil, long Points, long Country, long Grade, long? School, long? Class, long Level, long Group);

/// <summary>
/// Who stands where in a period, best first: by points, then by who had them first. How a period has ended is written down, so that nothing
/// that happens to people later changes it.
/// </summary>
sealed class Standings(Database db, long period)
{
    public readonly List<Standing> All =
    [
        .. (Final(db, period) is { Count: > 0 } final ? final : AtPresent(db, period)).Select(r => new Standing(
            r.Number(0),
            r.Number(1),
            r.Number(2),
            r.Number(3),
            r.NumberOrNone(4),
            r.NumberOrNone(5),
            r.Number(6),
            r.Number(7)
        )),
    ];

    static List<Row> AtPresent(Database db, long period) =>
        db.Read(
            $"""
            WITH earned AS (
                SELECT r.pupil_id, sum(r.points) AS points, max(r.at) AS last
                FROM practices r JOIN periods t ON t.id = {period} AND r.at >= t.starts AND r.at < t.ends WHERE r.points > 0 GROUP BY r.pupil_id)
            SELECT a.id, coalesce(e.points, 0), a.country_id, p.grade, a.school_id, p.class_id, coalesce(m.level_id, 0), coalesce(m.group_no, 0)
            FROM accounts a JOIN {Membership.Today} p ON p.pupil_id = a.id
                LEFT JOIN earned e ON e.pupil_id = a.id
                LEFT JOIN level_members m ON m.period_id = {period} AND m.pupil_id = a.id
            WHERE a.type IN ({AccountType.Child}, {AccountType.Pupil}) AND (e.points > 0 OR m.level_id > 0)
            ORDER BY coalesce(e.points, 0) DESC, e.last, a.id
            """
        );

    static List<Row> Final(Database db, long period) =>
        db.Read(
            $"""
            SELECT f.pupil_id, f.points, f.country_id, f.grade, f.school_id, f.class_id, f.level_id, f.group_no
            FROM final_standings f JOIN periods t ON t.id = f.period_id WHERE f.period_id = {period} AND NOT t.runs ORDER BY f.place
            """
        );

    /// <summary>Writes down how the period stands at its end, also a second time: a clock that was wrong may have ended it too early.</summary>
    public static void WriteDown(Database db, long period)
    {
        db.Run($"DELETE FROM final_standings WHERE period_id = {period}");
        foreach (var (place, one) in new Standings(db, period).All.Index())
            db.Run(
                $"""
                INSERT INTO final_standings (period_id, place, pupil_id, points, country_id, grade, school_id, class_id, level_id, group_no)
                VALUES ({period}, {place} + 1, {one.Pupil}, {one.Points}, {one.Country}, {one.Grade}, {one.School}, {one.Class}, {one.Level}, {one.Group})
                """
            );
    }

    Dictionary<long, Standing> ByPupil => field ??= All.ToDictionary(standing => standing.Pupil);

    public Standing Of(long pupil) => ByPupil.GetValueOrDefault(pupil) ?? new(pupil, 0, 0, 0, null, null, 0, 0);

    /// <summary>The place among those who compete with this one; 0 without points.</summary>
    public int Rank(Standing of, Func<Standing, bool> competes) =>
        of.Points == 0 ? 0 : 1 + All.TakeWhile(s => s.Pupil != of.Pupil).Count(competes);

    public int RankInCountry(Standing of) => Rank(of, s => s.Country == of.Country && s.Grade == of.Grade);

    public int RankInClass(Standing of) => of.Class == null ? 0 : Rank(of, s => s.Class == of.Class);

    public int RankInGroup(Standing of) => of.Group == 0 ? 0 : Rank(of, s => s.Group == of.Group);

    public int GroupSize(Standing of) => of.Group == 0 ? 0 : All.Count(s => s.Group == of.Group);

    /// <summary>
    /// Whether a pupil's school has holidays, in which nobody falls: less than a tenth of those who have a level there earned points. All children who
    /// practise at home count as one school.
    /// </summary>
    public bool HasHolidays(Standing of) => !AtWork.Contains(of.School ?? 0);

    HashSet<long> AtWork =>
        field ??= [
            .. All.Where(s => s.Group != 0)
                .GroupBy(s => s.School ?? 0)
                .Where(own => 10 * own.Count(s => s.Points > 0) >= own.Count())
                .Select(own => own.Key),
        ];
}
