namespace Vantoq.Server;

/// <summary>Points, ranks and levels run from one Sunday to the next.</summary>
static class Periods
{
    public static long Current(Database db) => db.Number($"SELECT max(id) FROM periods");

    /// <summary>Closes a period that is over and opens the one that runs now.</summary>
    public static void Keep(Database db, DateTime now)
    {
        if (db.Any($"SELECT 1 FROM periods WHERE ends > {now}")) return;
        var (closed, starts) = (Current(db), now.Date.AddDays(-(int)now.DayOfWeek));
        var opened = db.Insert($"INSERT INTO periods (starts, ends) VALUES ({starts}, {starts.AddDays(7)})");
        LevelGroups.Regroup(db, closed, opened);
    }
}
