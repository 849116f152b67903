namespace Vantoq.Server;

/// <summary>
/// A pupil's standing in a period: the points, the country, grade, school and class in which the pupil competes, and the level and its group (0 for
/// none).
/// </summary>
sealed record PupilStanding(
    long PupilId,
    long Points,
    long CountryId,
    long Grade,
    long? SchoolId,
    long? ClassId,
    long LevelId,
    long GroupNumber
);

/// <summary>
/// The standings of a period, best first. Of two pupils with equal points, the one who reached them earlier comes first. At the end of a period the
/// standings are stored, so that later changes to accounts don't affect them.
/// </summary>
sealed class PeriodStandings(Database db, long periodId)
{
    public readonly List<PupilStanding> Entries =
    [
        .. (QueryFinal(db, periodId) is { Count: > 0 } finalRows ? finalRows : QueryCurrent(db, periodId)).Select(row => new PupilStanding(
            row.NumberAt(0),
            row.NumberAt(1),
            row.NumberAt(2),
            row.NumberAt(3),
            row.NumberOrNullAt(4),
            row.NumberOrNullAt(5),
            row.NumberAt(6),
            row.NumberAt(7)
        )),
    ];

    static List<Row> QueryCurrent(Database db, long periodId) =>
        db.Query(
            $"""
            WITH earned AS (
                SELECT r.pupil_id, sum(r.points) AS points, max(r.at) AS last
                FROM practices r JOIN periods t ON t.id = {periodId} AND r.at >= t.starts AND r.at < t.ends WHERE r.points > 0 GROUP BY r.pupil_id)
            SELECT a.id, coalesce(e.points, 0), a.country_id, p.grade, a.school_id, p.class_id, coalesce(m.level_id, 0), coalesce(m.group_no, 0)
            FROM accounts a JOIN {Membership.ActiveToday} p ON p.pupil_id = a.id
                LEFT JOIN earned e ON e.pupil_id = a.id
                LEFT JOIN level_members m ON m.period_id = {periodId} AND m.pupil_id = a.id
            WHERE a.type IN ({AccountType.Child}, {AccountType.Pupil}) AND (e.points > 0 OR m.level_id > 0)
            ORDER BY coalesce(e.points, 0) DESC, e.last, a.id
            """
        );

    static List<Row> QueryFinal(Database db, long periodId) =>
        db.Query(
            $"""
            SELECT f.pupil_id, f.points, f.country_id, f.grade, f.school_id, f.class_id, f.level_id, f.group_no
            FROM final_standings f JOIN periods t ON t.id = f.period_id WHERE f.period_id = {periodId} AND NOT t.runs ORDER BY f.place
            """
        );

    /// <summary>Stores the standings at a period's end. Earlier ones are replaced: a wrong clock may have ended the period too early.</summary>
    public static void SaveFinal(Database db, long periodId)
    {
        db.Execute($"DELETE FROM final_standings WHERE period_id = {periodId}");
        foreach (var (place, standing) in new PeriodStandings(db, periodId).Entries.Index())
            db.Execute(
                $"""
                INSERT INTO final_standings (period_id, place, pupil_id, points, country_id, grade, school_id, class_id, level_id, group_no)
                VALUES ({periodId}, {place} + 1, {standing.PupilId}, {standing.Points}, {standing.CountryId}, {standing.Grade}, {standing.SchoolId}, {standing.ClassId}, {standing.LevelId}, {standing.GroupNumber})
                """
            );
    }

    Dictionary<long, PupilStanding> EntriesByPupil => field ??= Entries.ToDictionary(standing => standing.PupilId);

    public PupilStanding StandingOf(long pupilId) => EntriesByPupil.GetValueOrDefault(pupilId) ?? new(pupilId, 0, 0, 0, null, null, 0, 0);

    /// <summary>Returns the pupil's rank among the competitors that a condition selects; 0 for a pupil without points.</summary>
    public int RankAmong(PupilStanding standing, Func<PupilStanding, bool> isCompetitor) =>
        standing.Points == 0 ? 0 : 1 + Entries.TakeWhile(other => other.PupilId != standing.PupilId).Count(isCompetitor);

    /// <summary>Returns the pupil's rank among all pupils of the same grade in the country.</summary>
    public int RankInCountry(PupilStanding standing) =>
        RankAmong(standing, other => other.CountryId == standing.CountryId && other.Grade == standing.Grade);

    public int RankInClass(PupilStanding standing) =>
        standing.ClassId == null ? 0 : RankAmong(standing, other => other.ClassId == standing.ClassId);

    public int RankInGroup(PupilStanding standing) =>
        standing.GroupNumber == 0 ? 0 : RankAmong(standing, other => other.GroupNumber == standing.GroupNumber);

    public int GroupSizeOf(PupilStanding standing) =>
        standing.GroupNumber == 0 ? 0 : Entries.Count(other => other.GroupNumber == standing.GroupNumber);

    /// <summary>
    /// Whether the pupil's school has holidays, in which nobody is relegated: less than a tenth of its pupils with a level have earned points. All
    /// children who practise at home count as one school.
    /// </summary>
    public bool HasHolidays(PupilStanding standing) => !SchoolsWithoutHolidays.Contains(standing.SchoolId ?? 0);

    HashSet<long> SchoolsWithoutHolidays =>
        field ??= [
            .. Entries
                .Where(standing => standing.GroupNumber != 0)
                .GroupBy(standing => standing.SchoolId ?? 0)
                .Where(school => 10 * school.Count(standing => standing.Points > 0) >= school.Count())
                .Select(school => school.Key),
        ];
}
