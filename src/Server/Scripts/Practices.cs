namespace Vantoq.Server;

/// <summary>Results of practising, and what can be read about them later.</summary>
static class Practices
{
    public static readonly Script[] Scripts =
    [
        new(PracticeEndpoints.Save, Who.Any, Add),
        new(PracticeEndpoints.OfLesson, Who.Pupil("stdid"), OfLesson),
        new(PracticeEndpoints.Preparation, Who.Pupil("stdid"), Preparation),
        new(PracticeEndpoints.Answers, new("about a practice that one may see", MaySeePractice), Details),
    ];

    static Reply Add(Request r)
    {
        var result = PracticeResult.Read(r.Text("masterVals"), r.Text("detailsVals"), r.Numbers("lessonIDs"));
        var pupil = result.Run.Pupil;
        if (pupil != r.Me.Id && !r.Db.Any($"SELECT 1 FROM pupils WHERE id = {pupil} AND parent_id = {r.Me.Id}"))
            throw new Refusal(Reasons.NotAllowed);
        if (result.Run.Type == PracticeType.Exam)
        {
            ExamsOfPupils.HandIn(r, result);
            return new Reply().Row(0, 0, 0, "success");
        }
        // "success" is for callers that only look for this word
        return result.Store(r.Db, r.Now) switch
        {
            { MustPass: true } => new Reply().Row(1, 0, 1, "success"),
            { LimitReached: true, Points: var points } => new Reply().Row(1, points > 0 ? PointsRule.Limit : 0, 0, "success"),
            { Points: var points } => new Reply().Row(0, points, 0, "success"),
        };
    }

    /// <summary>The results of a lesson. For revisions and question checks those of a grade: the lesson in the request means nothing then.</summary>
    static Reply OfLesson(Request r)
    {
        var type = r.Text("type") == "" ? PracticeType.Lesson : (PracticeType)r.Number("type");
        if (type is not (PracticeType.Revision or PracticeType.QuestionCheck))
            return Rows(OfLessons(r, type, r.Numbers("lessonid")));
        var ofGrade = r.Db.Read(
            $"""
            SELECT at, score, questions, correct, wrong, seconds, id FROM practices
            WHERE pupil_id = {r.Number("stdid")} AND type = {type} AND grade = {r.Number("grade")} ORDER BY at DESC, id DESC
            """
        );
        return Rows(ofGrade);
    }

    static List<Row> OfLessons(Request r, PracticeType type, List<long> lessons) =>
        r.Db.Read(
            $"""
            SELECT at, score, questions, correct, wrong, seconds, id FROM practices r
            WHERE pupil_id = {r.Number("stdid")} AND type = {type}
                AND EXISTS (SELECT 1 FROM practice_lessons WHERE practice_id = r.id AND lesson_id IN {lessons})
            ORDER BY at DESC, id DESC
            """
        );

    public static Reply Rows(List<Row> practices, Reply? reply = null)
    {
        reply ??= new();
        foreach (var practice in practices)
            reply.Row([.. practice.Values[..5], Times.Duration(practice.Number(5)), practice.Values[6]]);
        return reply;
    }

    static Reply Preparation(Request r)
    {
        var skills = r.Db.Numbers(
            $"SELECT DISTINCT skill_id FROM lesson_needs WHERE lesson_id IN {r.Numbers("lessonid")} ORDER BY skill_id"
        );
        var reply = new Reply().Section("Skills_Data").Rows(Curriculum.SkillMarks(r, r.Number("stdid"), skills)).Section("Exercise_Data");
        var questions = r.Db.Read(
            $"SELECT number, lesson_id, skill_id FROM questions WHERE published = 1 AND skill_id IN {skills} ORDER BY skill_id, id"
        );
        return Rows(OfLessons(r, PracticeType.Preparation, r.Numbers("resultLessonID")), reply).Section("Questions_Data").Rows(questions);
    }

    /// <summary>An exam's answers are for those who see the pupil in it, and for the pupil once they are shown.</summary>
    static bool MaySeePractice(Request r)
    {
        if (r.Db.First($"SELECT pupil_id, exam_id FROM practices WHERE id = {r.Number("exerciseID")}") is not { } practice)
            return false;
        var exam = practice.NumberOrNone(1) is { } id ? Exam.Find(r.Db, id) : null;
        return exam != null && ExamRights.SeesPupil(r, exam.Id, practice.Number(0))
            || Who.MaySee(r, practice.Number(0)) && (exam == null || exam.Visibility(r.Now).Answers);
    }

    /// <summary>
    /// The answered questions fill the first seven fields; lessons whose changed drawings have to be loaded fill the others. What the caller is asked in an
    /// exam now is left out, since many questions have the same right answer each time.
    /// </summary>
    static Reply Details(Request r)
    {
        var answers = r.Db.Read(
            $"""
            SELECT position, number, drawn_values, answer, correct_answer, is_correct, method, '', '', '', '', '', '' FROM practice_answers
            WHERE practice_id = {r.Number("exerciseID")}
            """
        );
        var lessons = r.Db.Read(
            $"""
            SELECT '', '', '', '', '', '', '', l.id, l.name_key, 1, l.bundle_version, l.bundle_forced, {r.Files} || l.bundle_file
            FROM practice_lessons pl JOIN lessons l ON l.id = pl.lesson_id
            WHERE pl.practice_id = {r.Number("exerciseID")} AND l.bundle_file IS NOT NULL
            """
        );
        return new Reply().Rows(Questions.WithoutExam(r, answers)).Rows(lessons);
    }
}
