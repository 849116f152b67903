namespace Vantoq.Server;

/// <summary>Scripts that store practices, and read their results later.</summary>
static class Practices
{
    public static readonly Script[] Scripts =
    [
        new(PracticeEndpoints.Save, AllowedCallers.SignedIn, Save),
        new(PracticeEndpoints.PracticesOfLesson, AllowedCallers.RelatedToPupil("stdid"), GetResultsOfLesson),
        new(PracticeEndpoints.PreparationResults, AllowedCallers.RelatedToPupil("stdid"), GetPreparationResults),
        new(PracticeEndpoints.Answers, new("about a practice that one may see", CanSeePractice), GetAnswers),
    ];

    static Reply Save(Request r)
    {
        var result = PracticeResult.Parse(r.TextOf("masterVals"), r.TextOf("detailsVals"), r.NumberListOf("lessonIDs"));
        var pupilId = result.Practice.PupilId;
        if (pupilId != r.Me.Id && !r.Db.Exists($"SELECT 1 FROM pupils WHERE id = {pupilId} AND parent_id = {r.Me.Id}"))
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        if (result.Practice.Type == PracticeType.Exam)
        {
            ExamsOfPupils.HandIn(r, result);
            return new Reply().AddRow(0, 0, 0, "success");
        }
        // columns: 0 whether the limit for points is reached or less than half was right, 1 points (the limit, if this practice has reached it), 2
        // whether less than half was right, 3 always "success"
        return result.Store(r.Db, r.Now) switch
        {
            { IsBelowPassMark: true } => new Reply().AddRow(1, 0, 1, "success"),
            { LimitReached: true, Points: var points } => new Reply().AddRow(
                1,
                points > 0 ? PointsRule.MaxPointsPerPeriod : 0,
                0,
                "success"
            ),
            { Points: var points } => new Reply().AddRow(0, points, 0, "success"),
        };
    }

    /// <summary>
    /// Returns a pupil's results in a lesson. For revisions and question checks, returns the results in a grade, and ignores the request's lesson.
    /// </summary>
    static Reply GetResultsOfLesson(Request r)
    {
        var type = r.TextOf("type") == "" ? PracticeType.Lesson : (PracticeType)r.NumberOf("type");
        if (type is not (PracticeType.Revision or PracticeType.QuestionCheck))
            return FormatPractices(FindPracticesOfLessons(r, type, r.NumberListOf("lessonid")));
        var practicesOfGrade = r.Db.Query(
            $"""
            SELECT at, score, questions, correct, wrong, seconds, id FROM practices
            WHERE pupil_id = {r.NumberOf("stdid")} AND type = {type} AND grade = {r.NumberOf("grade")} ORDER BY at DESC, id DESC
            """
        );
        return FormatPractices(practicesOfGrade);
    }

    static List<Row> FindPracticesOfLessons(Request r, PracticeType type, List<long> lessonIds) =>
        r.Db.Query(
            $"""
            SELECT at, score, questions, correct, wrong, seconds, id FROM practices r
            WHERE pupil_id = {r.NumberOf("stdid")} AND type = {type}
                AND EXISTS (SELECT 1 FROM practice_lessons WHERE practice_id = r.id AND lesson_id IN {lessonIds})
            ORDER BY at DESC, id DESC
            """
        );

    /// <summary>Returns practices in the columns of <see cref="PracticeRow"/>, with the seconds as a duration such as "00:01:15".</summary>
    public static Reply FormatPractices(List<Row> practices, Reply? reply = null)
    {
        reply ??= new();
        foreach (var practice in practices)
            // columns: 0 time, 1 score, 2 questions, 3 right answers, 4 wrong answers, 5 seconds, 6 id
            reply.AddRow([.. practice.Values[..5], Times.FormatDuration(practice.NumberAt(5)), practice.Values[6]]);
        return reply;
    }

    static Reply GetPreparationResults(Request r)
    {
        var skillIds = Curriculum.SkillIdsNeededFor(r, r.NumberListOf("lessonid"));
        var pupilId = r.NumberOf("stdid");
        var pupilIds = Curriculum.IsStaffView(r, pupilId) ? Curriculum.PupilIdsOfGrade(r, r.NumberOf("grade")) : [pupilId];
        var reply = new Reply()
            .AddSection("Skills_Data")
            .AddRows(Curriculum.MarksOfSkills(r, pupilIds, skillIds))
            .AddSection("Exercise_Data");
        var questions = r.Db.Query(
            $"SELECT number, lesson_id, skill_id FROM questions WHERE published = 1 AND skill_id IN {skillIds} ORDER BY skill_id, id"
        );
        return FormatPractices(FindPracticesOfLessons(r, PracticeType.Preparation, r.NumberListOf("resultLessonID")), reply)
            .AddSection("Questions_Data")
            .AddRows(questions);
    }

    /// <summary>
    /// Whether the caller may see the answers of a practice or an exam. Staff who may see the pupil's results in an exam can always see the answers;
    /// pupils and parents can once the exam shows its right answers.
    /// </summary>
    static bool CanSeePractice(Request r)
    {
        if (r.Db.QueryFirst($"SELECT pupil_id, exam_id FROM practices WHERE id = {r.NumberOf("exerciseID")}") is not { } practice)
            return false;
        var exam = practice.NumberOrNullAt(1) is { } id ? Exam.Find(r.Db, id) : null;
        return exam != null && ExamRights.CanSeePupil(r, exam.Id, practice.NumberAt(0))
            || AllowedCallers.CanSeePupil(r, practice.NumberAt(0)) && (exam == null || exam.VisibilityAt(r.Now).ShowsAnswers);
    }

    /// <summary>
    /// Returns a row for each answer, which fills the first seven columns. Further rows fill the other columns: they name the lessons whose changed
    /// drawings the program has to load. Questions of an exam that the caller is taking now are left out, since many always have the same right
    /// answer.
    /// </summary>
    static Reply GetAnswers(Request r)
    {
        var answers = r.Db.Query(
            $"""
            SELECT position, number, drawn_values, answer, correct_answer, is_correct, method, '', '', '', '', '', '' FROM practice_answers
            WHERE practice_id = {r.NumberOf("exerciseID")}
            """
        );
        var lessons = r.Db.Query(
            $"""
            SELECT '', '', '', '', '', '', '', l.id, l.name_key, 1, l.bundle_version, l.bundle_forced, {r.FilesUrl} || l.bundle_file
            FROM practice_lessons pl JOIN lessons l ON l.id = pl.lesson_id
            WHERE pl.practice_id = {r.NumberOf("exerciseID")} AND l.bundle_file IS NOT NULL
            """
        );
        return new Reply().AddRows(Questions.ExcludeExamQuestions(r, answers)).AddRows(lessons);
    }
}
