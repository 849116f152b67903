namespace Vantoq.Server;

static class Points
{
    /// <summary>
    /// Returns the points for a practice: one for each right answer, or none if less than half is right. In each period, there is a limit for each
    /// lesson, and for the revisions of each grade. Only questions count that the program offers to this pupil.
    /// </summary>
    public static (long Points, bool LimitReached) Calculate(Database db, PracticeResult result)
    {
        var practice = result.Practice;
        if (!result.EarnsPoints || result.IsBelowPassMark || FindOfferedQuestionIds(db, result) is not { Count: > 0 } offeredQuestionIds)
            return (0, false);
        var earnedBefore = db.QueryNumber(
            $"""
            SELECT sum(r.points) FROM practices r JOIN periods t ON t.id = {Periods.CurrentId(db)} AND r.at >= t.starts AND r.at < t.ends
            WHERE r.pupil_id = {practice.PupilId} AND r.type = {practice.Type} AND r.points > 0
                AND iif(r.type = {PracticeType.Revision}, r.grade = {practice.Grade},
                    EXISTS (SELECT 1 FROM practice_lessons WHERE practice_id = r.id AND lesson_id IN {result.LessonIds}))
            """
        );
        var rightCount = Math.Min(
            practice.RightAnswerCount,
            practice.Answers.Count(answer => answer.IsRight && offeredQuestionIds.Contains(answer.QuestionId))
        );
        var points = Math.Clamp(rightCount, 0, Math.Max(0, PointsRule.MaxPointsPerPeriod - earnedBefore));
        return (points, earnedBefore + points >= PointsRule.MaxPointsPerPeriod);
    }

    /// <summary>
    /// Returns the ids of the questions for which this pupil can get points: those of the practised lessons, if the lessons are published and belong
    /// to the pupil's grade. A revision can be of any grade. Lessons that the school has closed count, too, since they may have been closed during
    /// the practice.
    /// </summary>
    static HashSet<long> FindOfferedQuestionIds(Database db, PracticeResult result) =>
        [
            .. db.QueryNumberList(
                $"""
                SELECT q.number FROM questions q JOIN lessons l ON l.id = q.lesson_id JOIN units u ON u.id = l.unit_id
                    JOIN pupils p ON p.id = {result.Practice.PupilId}
                WHERE (l.id IN {result.LessonIds} OR l.unit_id IN (SELECT unit_id FROM lessons WHERE kind = {LessonKind.UnitQuestions} AND id IN {result.LessonIds}))
                    AND l.state = {PublishState.Published} AND u.state = {PublishState.Published}
                    AND iif({result.Practice.Type} = {PracticeType.Revision}, u.grade = {result.Practice.Grade}, u.grade = p.grade)
                """
            ),
        ];
}
