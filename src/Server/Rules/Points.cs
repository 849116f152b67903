namespace Vantoq.Server;

static class Points
{
    /// <summary>A point for each right answer to what was offered, up to the limit; practising itself is never refused.</summary>
    public static (long Points, bool LimitReached) For(Database db, PracticeResult result)
    {
        var run = result.Run;
        if (!result.EarnsPoints || result.MustPass || Offered(db, result) is not { Count: > 0 } offered)
            return (0, false);
        var earned = db.Number(
            $"""
            SELECT sum(r.points) FROM practices r JOIN periods t ON t.id = {Periods.Current(db)} AND r.at >= t.starts AND r.at < t.ends
            WHERE r.pupil_id = {run.Pupil} AND r.type = {run.Type} AND r.points > 0
                AND iif(r.type = {PracticeType.Revision}, r.grade = {run.Grade},
                    EXISTS (SELECT 1 FROM practice_lessons WHERE practice_id = r.id AND lesson_id IN {result.Lessons}))
            """
        );
        var right = Math.Min(run.Right, run.Answers.Count(answer => answer.IsRight && offered.Contains(answer.Number)));
        var points = Math.Clamp(right, 0, Math.Max(0, PointsRule.Limit - earned));
        return (points, earned + points >= PointsRule.Limit);
    }

    /// <summary>
    /// The questions that the program asks this pupil in these lessons: published ones of its grade, all of a unit where the questions come from there, and
    /// for the revision lessons of any grade. The school may have closed them while they were practised.
    /// </summary>
    static HashSet<long> Offered(Database db, PracticeResult result) =>
        [
            .. db.Numbers(
                $"""
                SELECT q.number FROM questions q JOIN lessons l ON l.id = q.lesson_id JOIN units u ON u.id = l.unit_id
                    JOIN pupils p ON p.id = {result.Run.Pupil}
                WHERE (l.id IN {result.Lessons} OR l.unit_id IN (SELECT unit_id FROM lessons WHERE kind = {LessonKind.UnitQuestions} AND id IN {result.Lessons}))
                    AND l.state = {PublishState.Published} AND u.state = {PublishState.Published}
                    AND iif({result.Run.Type} = {PracticeType.Revision}, u.grade = {result.Run.Grade}, u.grade = p.grade)
                """
            ),
        ];
}
