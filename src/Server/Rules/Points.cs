namespace Vantoq.Server;

static class Points
{
    /// <summary>What one lesson, or the revision of a grade, earns in a period at most; it fills the bar on the screen.</summary>
    public const int Limit = 30;

    /// <summary>A point for each right answer, up to the limit; practising itself is never refused.</summary>
    public static (long Points, bool LimitReached) For(Database db, PracticeResult result)
    {
        if (!result.EarnsPoints || result.MustPass || !IsOffered(db, result)) return (0, false);
        var earned = db.Number($"""
            SELECT sum(r.points) FROM practices r JOIN periods t ON t.id = {Periods.Current(db)} AND r.at >= t.starts AND r.at < t.ends
            WHERE r.pupil_id = {result.Pupil} AND r.type = {result.Type}
                AND iif(r.type = {PracticeType.Revision}, r.grade = {result.Grade},
                    r.id IN (SELECT practice_id FROM practice_lessons WHERE lesson_id IN {result.Lessons}))
            """);
        var points = Math.Clamp(result.Correct, 0, Math.Max(0, Limit - earned));
        return (points, earned + points >= Limit);
    }

    /// <summary>
    /// What the program offers this pupil: published lessons of its grade that its school hasn't closed, questions from all lessons
    /// of such a unit, and the revision of any grade that has units.
    /// </summary>
    static bool IsOffered(Database db, PracticeResult result) => result.Type == PracticeType.Revision
        ? db.Any($"SELECT 1 FROM units WHERE grade = {result.Grade} AND state = {PublishState.Published}")
        : db.Any($"""
            SELECT 1 FROM lessons l JOIN units u ON u.id = l.unit_id JOIN pupils p ON p.id = {result.Pupil} AND p.grade = u.grade JOIN accounts a ON a.id = p.id
            WHERE l.id IN {result.Lessons} AND l.kind <> {LessonKind.Preparation} AND l.state = {PublishState.Published} AND u.state = {PublishState.Published}
                AND NOT EXISTS (SELECT 1 FROM closed_lessons WHERE school_id = a.school_id AND lesson_id = l.id)
            """);
}
