namespace Vantoq.Server;

/// <summary>The periods for points, ranks and levels. A period usually goes from one Sunday to the next, but can be ended earlier.</summary>
static class Periods
{
    public static long CurrentId(Database db) => db.QueryNumber($"SELECT id FROM periods WHERE runs");

    /// <summary>
    /// Returns the id of the period in which a report's days end; the current period if this end is still to come, 0 before the first period.
    /// </summary>
    public static long FindIdForReport(Database db, DateTime end, DateTime now) =>
        end > now
            ? CurrentId(db)
            : db.QueryNumber($"SELECT id FROM periods WHERE starts < {end} AND ends >= {end} ORDER BY starts DESC, id DESC");

    /// <summary>Returns the id of the period before another one; 0 for the first.</summary>
    public static long PreviousId(Database db, long periodId) =>
        db.QueryNumber(
            $"SELECT id FROM periods WHERE ends <= (SELECT starts FROM periods WHERE id = {periodId}) ORDER BY ends DESC, id DESC"
        );

    /// <summary>
    /// Returns an SQL condition for an earlier period t: whether anybody of a school earned points in this period. Programs don't show periods
    /// without points, such as holidays. All children who practise at home count as one school.
    /// </summary>
    public static FormattableString HasPointsCondition(FormattableString schoolIdExpression) =>
        $"EXISTS (SELECT 1 FROM final_standings WHERE period_id = t.id AND points > 0 AND school_id IS {schoolIdExpression})";

    /// <summary>Returns the id of the last period before the current one in which anybody of the school earned points; 0 if there is none.</summary>
    public static long LastIdWithPoints(Database db, long? schoolId) =>
        db.QueryNumber(
            $"""
            SELECT id FROM periods t WHERE ends <= (SELECT starts FROM periods WHERE runs)
                AND {HasPointsCondition($"{schoolId}")} ORDER BY ends DESC, id DESC
            """
        );

    /// <summary>
    /// Makes the period that belongs to this moment the current one, and returns its start and end. If a wrong clock has created later periods, these
    /// stay in the database. When their week comes, they get new level groups, unless somebody has practised in them already.
    /// </summary>
    public static (DateTime Starts, DateTime Ends) EnsureCurrent(Database db, DateTime now)
    {
        var (periodId, starts, ends) = FindPeriod(db, now);
        if (periodId != 0 && periodId == CurrentId(db))
            return (starts, ends);

        PeriodStandings.SaveFinal(db, CurrentId(db));
        var hasPractices = periodId != 0 && db.Exists($"SELECT 1 FROM practices WHERE at >= {starts} AND at < {ends}");
        if (periodId == 0)
            periodId = db.Insert($"INSERT INTO periods (starts, ends) VALUES ({starts}, {ends})");
        if (!hasPractices)
        {
            db.Execute($"DELETE FROM level_members WHERE period_id = {periodId}");
            LevelGroups.CreateGroups(db, PreviousId(db, periodId), periodId);
        }
        db.Execute($"UPDATE periods SET runs = id = {periodId}");
        return (starts, ends);
    }

    /// <summary>
    /// Returns the period that belongs to a moment. The id is 0 if the period isn't stored yet. After a period that was ended early, the next one is
    /// the rest of the week.
    /// </summary>
    static (long Id, DateTime Starts, DateTime Ends) FindPeriod(Database db, DateTime now)
    {
        if (
            db.QueryFirst($"SELECT id, starts, ends FROM periods WHERE starts <= {now} AND ends > {now} ORDER BY starts DESC") is
            { } existing
        )
            return (existing.NumberAt(0), Times.Parse(existing[1]), Times.Parse(existing[2]));
        var sunday = now.Date.AddDays(-(int)now.DayOfWeek);
        var earlyEnd = db.QueryText($"SELECT max(ends) FROM periods WHERE ends > {sunday} AND ends <= {now}");
        return (0, earlyEnd == "" ? sunday : Times.Parse(earlyEnd), sunday.AddDays(7));
    }

    /// <summary>Ends the current period now. Returns false and changes nothing if nobody has earned points in it yet.</summary>
    public static bool EndCurrent(Database db, DateTime now)
    {
        if (!db.Exists($"SELECT 1 FROM practices r JOIN periods t ON t.runs AND r.at >= t.starts AND r.at < {now} WHERE r.points > 0"))
            return false;
        db.Execute($"UPDATE periods SET ends = {now} WHERE runs");
        EnsureCurrent(db, now);
        return true;
    }
}
