namespace Vantoq.Server;

/// <summary>Points, ranks and levels run from one Sunday to the next.</summary>
static class Periods
{
    public static long Current(Database db) => db.Number($"SELECT id FROM periods WHERE runs");
    /// <summary>0 for the first one.</summary>
    public static long Before(Database db, long period)
        => db.Number($"SELECT id FROM periods WHERE ends <= (SELECT starts FROM periods WHERE id = {period}) ORDER BY ends DESC, id DESC");

    /// <summary>
    /// Makes the period run that belongs to this moment, and opens it if it is new. A clock that was wrong for a while may have opened others:
    /// they harm nobody once the time is right again, and get their level groups anew when their week really comes. Answers when the period starts and ends.
    /// </summary>
    public static (DateTime Starts, DateTime Ends) Keep(Database db, DateTime now)
    {
        var starts = now.Date.AddDays(-(int)now.DayOfWeek);
        var span = (starts, starts.AddDays(7));
        if (db.Any($"SELECT 1 FROM periods WHERE runs AND starts = {starts}")) return span;

        Standings.WriteDown(db, Current(db));
        var period = db.Number($"SELECT id FROM periods WHERE starts = {starts}");
        var isUnderWay = period != 0 && db.Any($"SELECT 1 FROM practices WHERE at >= {starts} AND at < {starts.AddDays(7)}");
        if (period == 0) period = db.Insert($"INSERT INTO periods (starts, ends) VALUES ({starts}, {starts.AddDays(7)})");
        if (!isUnderWay)
        {
            db.Run($"DELETE FROM level_members WHERE period_id = {period}");
            LevelGroups.Regroup(db, Before(db, period), period);
        }
        db.Run($"UPDATE periods SET runs = id = {period}");
        return span;
    }
}
