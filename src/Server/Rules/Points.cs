namespace Vantoq.Server;

static class Points
{
    /// <summary>What one lesson, or the revision of a grade, earns in a period at most; it fills the bar on the screen.</summary>
    public const int Limit = 30;

    /// <summary>A point for each right answer, up to the limit; practising itself is never refused.</summary>
    public static (long Points, bool LimitReached) For(Database db, PracticeResult result)
    {
        if (!result.EarnsPoints || result.MustPass) return (0, false);
        if (result.Type == PracticeType.Lesson && !db.Any($"SELECT 1 FROM lessons WHERE id IN {result.Lessons}")) return (0, false);
        var earned = db.Number($"""
            SELECT sum(r.points) FROM practices r JOIN periods t ON t.id = {Periods.Current(db)} AND r.at >= t.starts AND r.at < t.ends
            WHERE r.pupil_id = {result.Pupil} AND r.type = {result.Type}
                AND iif(r.type = {PracticeType.Revision}, r.grade = {result.Grade},
                    r.id IN (SELECT practice_id FROM practice_lessons WHERE lesson_id IN {result.Lessons}))
            """);
        var points = Math.Clamp(result.Correct, 0, Math.Max(0, Limit - earned));
        return (points, earned + points >= Limit);
    }
}
