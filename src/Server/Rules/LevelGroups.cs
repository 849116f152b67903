namespace Vantoq.Server;

/// <summary>A level, with the size of its full groups, and how many members of such a group rise and fall.</summary>
sealed record Level(long Id, string Name, long FullGroupSize, long RisingPlaces, long FallingPlaces, string Colour)
{
    public LevelRule Rule => new((int)Id, (int)FullGroupSize, (int)RisingPlaces, (int)FallingPlaces);
}

/// <summary>
/// The groups in which pupils of the same country, grade and level compete. At the end of a period, the best in each group rise a level, and the
/// last fall.
/// </summary>
static class LevelGroups
{
    public static Dictionary<long, Level> FindLevelsById(Database db, bool isEnglish) =>
        db.Query($"SELECT id, iif({isEnglish}, english_name, name), full_size, up, down, colour FROM levels")
            .Select(row => new Level(row.NumberAt(0), row[1], row.NumberAt(2), row.NumberAt(3), row.NumberAt(4), row[5]))
            .ToDictionary(level => level.Id);

    /// <summary>
    /// Returns the pupil's level, or the first level if the pupil has none yet. In the holidays of the pupil's school, nobody falls.
    /// </summary>
    public static Level LevelOf(PupilStanding standing, PeriodStandings standings, Database db, bool isEnglish)
    {
        var level = FindLevelsById(db, isEnglish)[Math.Max(1, standing.LevelId)];
        return standings.HasHolidays(standing) ? level with { FallingPlaces = 0 } : level;
    }

    /// <summary>
    /// Puts a pupil who has earned points into a group that isn't full. The group has the pupil's last level, or the first level if the pupil never
    /// had one.
    /// </summary>
    public static void AddPupil(Database db, long periodId, long pupilId)
    {
        if (db.Exists($"SELECT 1 FROM level_members WHERE period_id = {periodId} AND pupil_id = {pupilId}"))
            return;
        var lastLevelId = db.QueryNumber(
            $"""
            SELECT m.level_id FROM level_members m JOIN periods t ON t.id = m.period_id WHERE m.pupil_id = {pupilId} ORDER BY t.starts DESC LIMIT 1
            """
        );
        var levelId = Math.Max(1, lastLevelId);
        // finds a group where most members have the pupil's country and grade; the others may have changed theirs since the week began
        var groupNumber = db.QueryNumber(
            $"""
            SELECT m.group_no FROM level_members m JOIN accounts a ON a.id = m.pupil_id JOIN {Membership.ActiveToday} p ON p.pupil_id = a.id
                JOIN accounts mine ON mine.id = {pupilId} JOIN pupils me ON me.id = mine.id
            WHERE m.period_id = {periodId} AND m.level_id = {levelId}
            GROUP BY m.group_no HAVING count(*) < (SELECT full_size FROM levels WHERE id = {levelId})
                AND 2 * sum((a.country_id, p.grade) = (mine.country_id, me.grade)) > count(*)
            ORDER BY count(*) DESC LIMIT 1
            """
        );
        if (groupNumber == 0)
            groupNumber = 1 + db.QueryNumber($"SELECT max(group_no) FROM level_members WHERE period_id = {periodId}");
        db.Execute(
            $"INSERT INTO level_members (period_id, pupil_id, level_id, group_no) VALUES ({periodId}, {pupilId}, {levelId}, {groupNumber})"
        );
    }

    /// <summary>Divides the pupils of a closed period into groups for the next one, after the best have risen a level and the last fallen.</summary>
    public static void CreateGroups(Database db, long closedPeriodId, long openedPeriodId)
    {
        var levelsById = FindLevelsById(db, isEnglish: false);
        var standings = new PeriodStandings(db, closedPeriodId);
        var levelChanges = standings
            .Entries.Where(standing => standing.GroupNumber != 0)
            .GroupBy(standing => standing.GroupNumber)
            .SelectMany(members => ChangeLevels([.. members], levelsById, standings));
        long firstGroupNumber = 1;
        foreach (var membersOfLevel in levelChanges.GroupBy(change => (change.Standing.CountryId, change.Standing.Grade, change.Level)))
        {
            var pupilCount = membersOfLevel.Count();
            // as few groups as possible, all of about the same size: a pupil alone in a group would rise with a single point
            var groupCount = (pupilCount - 1) / levelsById[membersOfLevel.Key.Level].FullGroupSize + 1;
            foreach (var (position, (standing, newLevelId)) in membersOfLevel.OrderByDescending(change => change.Standing.Points).Index())
                db.Execute(
                    $"INSERT INTO level_members (period_id, pupil_id, level_id, group_no) VALUES ({openedPeriodId}, {standing.PupilId}, {newLevelId}, {firstGroupNumber + position * groupCount / pupilCount})"
                );
            firstGroupNumber += groupCount;
        }
    }

    /// <summary>Returns the members of a group with their new levels, which are one level higher, the same or one lower.</summary>
    static IEnumerable<(PupilStanding Standing, long Level)> ChangeLevels(
        List<PupilStanding> members,
        Dictionary<long, Level> levelsById,
        PeriodStandings standings
    )
    {
        var placeLimits = levelsById[members[0].LevelId].Rule.LimitsOf(members.Count, members.Count(standing => standing.Points > 0));
        return members.Select(
            (standing, position) =>
                (standing, standing.LevelId + Math.Max((int)placeLimits.StandingAt(position), standings.HasHolidays(standing) ? 0 : -1))
        );
    }
}
