namespace Vantoq.Server;

/// <summary>Points, ranks and levels run from one Sunday to the next, unless somebody ends the week earlier.</summary>
static class Periods
{
    public static long Current(Database db) => db.Number($"SELECT id FROM periods WHERE runs");

    /// <summary>The period in which something ended, or the running one if that is still to come; 0 before the first one.</summary>
    public static long At(Database db, DateTime end, DateTime now) =>
        end > now ? Current(db) : db.Number($"SELECT id FROM periods WHERE starts < {end} AND ends >= {end} ORDER BY starts DESC, id DESC");

    /// <summary>0 for the first one.</summary>
    public static long Before(Database db, long period) =>
        db.Number($"SELECT id FROM periods WHERE ends <= (SELECT starts FROM periods WHERE id = {period}) ORDER BY ends DESC, id DESC");

    /// <summary>
    /// A condition: whether anybody of a school earned points in an earlier period <c>t</c>. Those without points, such as in holidays, aren't shown. All
    /// children who practise at home count as one school.
    /// </summary>
    public static FormattableString HadSchool(FormattableString school) =>
        $"EXISTS (SELECT 1 FROM final_standings WHERE period_id = t.id AND points > 0 AND school_id IS {school})";

    /// <summary>The last period before the running one in which anybody of the school earned points; 0 if there is none.</summary>
    public static long Last(Database db, long? school) =>
        db.Number(
            $"""
            SELECT id FROM periods t WHERE ends <= (SELECT starts FROM periods WHERE runs)
                AND {HadSchool($"{school}")} ORDER BY ends DESC, id DESC
            """
        );

    /// <summary>
    /// Makes the period run that belongs to this moment, and returns when it starts and ends. A clock that was wrong for a while may have opened others: they
    /// harm nobody once the time is right again, and get their level groups anew when their week really comes.
    /// </summary>
    public static (DateTime Starts, DateTime Ends) Keep(Database db, DateTime now)
    {
        var (period, starts, ends) = At(db, now);
        if (period != 0 && period == Current(db))
            return (starts, ends);

        Standings.WriteDown(db, Current(db));
        var isUnderWay = period != 0 && db.Any($"SELECT 1 FROM practices WHERE at >= {starts} AND at < {ends}");
        if (period == 0)
            period = db.Insert($"INSERT INTO periods (starts, ends) VALUES ({starts}, {ends})");
        if (!isUnderWay)
        {
            db.Run($"DELETE FROM level_members WHERE period_id = {period}");
            LevelGroups.Regroup(db, Before(db, period), period);
        }
        db.Run($"UPDATE periods SET runs = id = {period}");
        return (starts, ends);
    }

    /// <summary>The period to which a moment belongs; a new one has no number yet. After an early end it is what is left of the week.</summary>
    static (long Id, DateTime Starts, DateTime Ends) At(Database db, DateTime now)
    {
        if (db.First($"SELECT id, starts, ends FROM periods WHERE starts <= {now} AND ends > {now} ORDER BY starts DESC") is { } known)
            return (known.Number(0), Times.Read(known[1]), Times.Read(known[2]));
        var sunday = now.Date.AddDays(-(int)now.DayOfWeek);
        var earlyEnd = db.Text($"SELECT max(ends) FROM periods WHERE ends > {sunday} AND ends <= {now}");
        return (0, earlyEnd == "" ? sunday : Times.Read(earlyEnd), sunday.AddDays(7));
    }

    /// <summary>Ends the running period now, unless nobody has earned anything: a second call would let everybody fall.</summary>
    public static bool End(Database db, DateTime now)
    {
        if (!db.Any($"SELECT 1 FROM practices r JOIN periods t ON t.runs AND r.at >= t.starts AND r.at < {now} WHERE r.points > 0"))
            return false;
        db.Run($"UPDATE periods SET ends = {now} WHERE runs");
        Keep(db, now);
        return true;
    }
}
