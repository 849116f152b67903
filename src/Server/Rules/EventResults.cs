namespace Vantoq.Server;

/// <summary>The points that a pupil has earned for a class in an event, and how many questions the pupil has answered, and answered right.</summary>
sealed record EventScore(long PupilId, long ClassId, long Points, long CorrectCount, long AnsweredCount)
{
    public long PercentCorrect =>
        AnsweredCount == 0 ? 0 : (long)Math.Round(100.0 * CorrectCount / AnsweredCount, MidpointRounding.AwayFromZero);
}

/// <summary>
/// The results of an event: the points that classes and pupils have earned between the event's start and end, best first. If a pupil moves to another
/// class, the points stay with the old class. The points of pupils who leave the school before the end no longer count.
/// </summary>
sealed class EventResults(Database db, long eventId, DateTime now)
{
    /// <summary>
    /// The ids of the events in whose rankings a pupil appears: its class was invited, or it earned points for an invited class before it changed
    /// to another.
    /// </summary>
    /// <param name="runningAt">If set, only events that run at this time are returned.</param>
    public static List<long> EventIdsOf(Database db, long pupilId, DateTime? runningAt = null) =>
        db.QueryNumberList(
            // the "+" before class_id makes SQLite search the practices by pupil instead of by class, since a pupil has fewer than a class
            $"""
            SELECT DISTINCT e.id FROM events e JOIN event_classes c ON c.event_id = e.id
                JOIN memberships m ON m.pupil_id = {pupilId} AND m.active AND m.since < e.ends AND m.until >= e.ends
            WHERE e.active AND coalesce(e.starts <= {runningAt} AND e.ends > {runningAt}, 1) AND (c.class_id = m.class_id
                OR EXISTS (SELECT 1 FROM practices WHERE pupil_id = {pupilId} AND +class_id = c.class_id AND at >= e.starts AND at < e.ends AND points > 0))
            """
        );

    public static DateTime EndOf(Database db, long id) =>
        db.QueryText($"SELECT ends FROM events WHERE id = {id}") is { Length: > 0 } ends ? Times.Parse(ends) : default;

    readonly List<EventScore> scores =
    [
        .. db.Query(
                $"""
                WITH members AS (SELECT * FROM {Membership.ActiveAt(EndOf(db, eventId), now)})
                SELECT pupil_id, class_id, sum(points), sum(correct), sum(questions) FROM (
                    SELECT r.pupil_id, r.class_id, r.points, r.correct, r.questions, iif(r.points > 0, r.at, '') AS at
                    FROM events e JOIN event_classes c ON c.event_id = e.id JOIN practices r ON r.class_id = c.class_id AND r.at >= e.starts AND r.at < e.ends
                    WHERE e.id = {eventId} AND r.type IN ({PracticeType.Lesson}, {PracticeType.Revision}) AND EXISTS (SELECT 1 FROM members WHERE pupil_id = r.pupil_id)
                    UNION ALL
                    SELECT m.pupil_id, m.class_id, 0, 0, 0, '' FROM event_classes c JOIN members m ON m.class_id = c.class_id WHERE c.event_id = {eventId})
                GROUP BY pupil_id, class_id ORDER BY sum(points) DESC, max(at), pupil_id
                """
            )
            .Select(row => new EventScore(row.NumberAt(0), row.NumberAt(1), row.NumberAt(2), row.NumberAt(3), row.NumberAt(4))),
    ];

    public IEnumerable<(long Place, long ClassId, long PupilCount, long Points)> RankedClasses
    {
        get
        {
            var invitedClassIds = db.QueryNumberList($"SELECT class_id FROM event_classes WHERE event_id = {eventId} ORDER BY class_id");
            var classes = invitedClassIds.GroupJoin(
                scores,
                classId => classId,
                score => score.ClassId,
                (classId, scores) => (Class: classId, Scores: scores.ToList())
            );
            return Rank(classes, invitedClass => invitedClass.Scores.Sum(score => score.Points))
                .Select(invitedClass =>
                    (invitedClass.Place, invitedClass.Item.Class, (long)invitedClass.Item.Scores.Count, invitedClass.Points)
                );
        }
    }

    public IEnumerable<(long Place, EventScore Score)> RankedPupilsOf(long classId) =>
        Rank(scores.Where(score => score.ClassId == classId), score => score.Points).Select(WithoutPoints);

    /// <summary>
    /// All pupils, best first. A pupil who was in two of the classes is listed once, with all its points and the class for which it earned most.
    /// </summary>
    public IEnumerable<(long Place, EventScore Score)> RankedPupils =>
        Rank(scores.GroupBy(score => score.PupilId).Select(scoresOfPupil => scoresOfPupil.Aggregate(Combine)), score => score.Points)
            .Select(WithoutPoints);

    static EventScore Combine(EventScore first, EventScore second) =>
        first with
        {
            Points = first.Points + second.Points,
            CorrectCount = first.CorrectCount + second.CorrectCount,
            AnsweredCount = first.AnsweredCount + second.AnsweredCount,
        };

    static (long Place, EventScore Score) WithoutPoints((long Place, EventScore Item, long Points) ranked) => (ranked.Place, ranked.Item);

    /// <summary>
    /// Ranks items by points. Items with equal points share a place, and the next places are skipped (1, 2, 2, 4). Items without points have place 0.
    /// </summary>
    static IEnumerable<(long Place, T Item, long Points)> Rank<T>(IEnumerable<T> items, Func<T, long> pointsOf)
    {
        var (place, previousPoints) = (0, -1L);
        foreach (var (index, item) in items.OrderByDescending(pointsOf).Index())
        {
            var points = pointsOf(item);
            if (points != previousPoints)
                (place, previousPoints) = (index + 1, points);
            yield return (points == 0 ? 0 : place, item, points);
        }
    }
}
