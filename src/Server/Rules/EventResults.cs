namespace Vantoq.Server;

/// <summary>What somebody has earned for a class in an event.</summary>
sealed record EventScore(long Pupil, long Class, long Points, long Correct, long Answered)
{
    public long Right => Answered == 0 ? 0 : (long)Math.Round(100.0 * Correct / Answered, MidpointRounding.AwayFromZero);
}

/// <summary>
/// What the classes of an event and their pupils have earned between its start and its end, best first. Whoever changes the class leaves the points
/// where they were earned, and whoever leaves the school meanwhile takes them along.
/// </summary>
sealed class EventResults(Database db, long id, DateTime now)
{
    /// <summary>The events on whose boards a pupil stands: with a class that was invited, or with points that it had earned for one before it changed the class.</summary>
    /// <param name="runsAt">Leaves out events that don't run at this time.</param>
    public static List<long> EventsOf(Database db, long pupil, DateTime? runsAt = null) =>
        db.Numbers(
            // "+" keeps SQLite from using the index on classes: the pupil's own practices are fewer
            $"""
            SELECT DISTINCT e.id FROM events e JOIN event_classes c ON c.event_id = e.id
                JOIN memberships m ON m.pupil_id = {pupil} AND m.active AND m.since < e.ends AND m.until >= e.ends
            WHERE e.active AND coalesce(e.starts <= {runsAt} AND e.ends > {runsAt}, 1) AND (c.class_id = m.class_id
                OR EXISTS (SELECT 1 FROM practices WHERE pupil_id = {pupil} AND +class_id = c.class_id AND at >= e.starts AND at < e.ends AND points > 0))
            """
        );

    public static DateTime End(Database db, long id) =>
        db.Text($"SELECT ends FROM events WHERE id = {id}") is { Length: > 0 } ends ? Times.Read(ends) : default;

    readonly List<EventScore> all =
    [
        .. db.Read(
                $"""
                WITH members AS (SELECT * FROM {Membership.At(End(db, id), now)})
                SELECT pupil_id, class_id, sum(points), sum(correct), sum(questions) FROM (
                    SELECT r.pupil_id, r.class_id, r.points, r.correct, r.questions, iif(r.points > 0, r.at, '') AS at
                    FROM events e JOIN event_classes c ON c.event_id = e.id JOIN practices r ON r.class_id = c.class_id AND r.at >= e.starts AND r.at < e.ends
                    WHERE e.id = {id} AND r.type IN ({PracticeType.Lesson}, {PracticeType.Revision}) AND EXISTS (SELECT 1 FROM members WHERE pupil_id = r.pupil_id)
                    UNION ALL
                    SELECT m.pupil_id, m.class_id, 0, 0, 0, '' FROM event_classes c JOIN members m ON m.class_id = c.class_id WHERE c.event_id = {id})
                GROUP BY pupil_id, class_id ORDER BY sum(points) DESC, max(at), pupil_id
                """
            )
            .Select(r => new EventScore(r.Number(0), r.Number(1), r.Number(2), r.Number(3), r.Number(4))),
    ];

    public IEnumerable<(long Place, long Class, long Pupils, long Points)> Classes
    {
        get
        {
            var invited = db.Numbers($"SELECT class_id FROM event_classes WHERE event_id = {id} ORDER BY class_id");
            var classes = invited.GroupJoin(all, one => one, score => score.Class, (one, scores) => (Class: one, Scores: scores.ToList()));
            return InOrder(classes, one => one.Scores.Sum(score => score.Points))
                .Select(one => (one.Place, one.Item.Class, (long)one.Item.Scores.Count, one.Points));
        }
    }

    public IEnumerable<(long Place, EventScore Score)> PupilsOf(long group) =>
        InOrder(all.Where(score => score.Class == group), score => score.Points).Select(Short);

    /// <summary>All pupils. One who has been in two of the classes is listed once: with all points, and the class in which most were earned.</summary>
    public IEnumerable<(long Place, EventScore Score)> Pupils =>
        InOrder(all.GroupBy(score => score.Pupil).Select(own => own.Aggregate(Together)), score => score.Points).Select(Short);

    static EventScore Together(EventScore one, EventScore other) =>
        one with
        {
            Points = one.Points + other.Points,
            Correct = one.Correct + other.Correct,
            Answered = one.Answered + other.Answered,
        };

    static (long Place, EventScore Score) Short((long Place, EventScore Item, long Points) one) => (one.Place, one.Item);

    /// <summary>Equal points share a place, and the next place is as many further on. Without points there is none.</summary>
    static IEnumerable<(long Place, T Item, long Points)> InOrder<T>(IEnumerable<T> items, Func<T, long> pointsOf)
    {
        var (place, before) = (0, -1L);
        foreach (var (i, item) in items.OrderByDescending(pointsOf).Index())
        {
            var points = pointsOf(item);
            if (points != before)
                (place, before) = (i + 1, points);
            yield return (points == 0 ? 0 : place, item, points);
        }
    }
}
