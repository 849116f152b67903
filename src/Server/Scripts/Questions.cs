namespace Vantoq.Server;

/// <summary>Which questions an exercise draws from. What they ask is the program's business: here they are numbers.</summary>
static class Questions
{
    public static readonly Script[] Scripts =
    [
        new(QuestionEndpoints.OfUnit, Who.Any, OfUnit),
        new(QuestionEndpoints.ForRevision, Who.Any, r => OfLessons(r, [.. r.Numbers("lessonsID").Except(ClosedFor(r))])),
        new(QuestionEndpoints.ForPreparation, Who.Any, ForPreparation),
        new(QuestionEndpoints.Solutions, Who.Any, Solutions),
        new(QuestionEndpoints.NoteSolutionView, Who.Own("StudentID").Or(Who.ParentOf("StudentID")), NoteSolutionView),
    ];

    static Reply OfUnit(Request r)
    {
        var lessons = r.Db.Numbers(
            $"""
            SELECT id FROM lessons WHERE unit_id = {r.Number("unitid")} AND state = {PublishState.Published}
                AND id NOT IN {ClosedFor(r)}
            """
        );
        return OfLessons(r, lessons);
    }

    /// <summary>The lessons that a school keeps from its pupils. Its staff may look at them.</summary>
    public static List<long> ClosedFor(Request r) =>
        r.Me.Type == AccountType.Pupil ? r.Db.Numbers($"SELECT lesson_id FROM closed_lessons WHERE school_id = {r.Me.School}") : [];

    static Reply OfLessons(Request r, List<long> lessons)
    {
        var questions = r.Db.Read(
            $"SELECT lesson_id, number, 0, difficulty, published FROM questions WHERE lesson_id IN {lessons} ORDER BY lesson_id, id"
        );
        return WithoutExam(r, questions);
    }

    /// <summary>
    /// Leaves out the questions that an exam asks the caller now, both from practices and from earlier answers. If there are no others, the refusal says why.
    /// </summary>
    /// <param name="found">With their numbers in the second column.</param>
    public static List<Row> WithoutExam(Request r, List<Row> found)
    {
        var inExam = InExam(r);
        var left = found.FindAll(row => !inExam.Contains(row.Number(1)));
        return left.Count > 0 || found.Count == 0 ? left : throw new Refusal(Reasons.AskedInExam);
    }

    static List<long> InExam(Request r) => ExamAttempts.QuestionsOfNow(r.Db, r.Me.Id, r.Now);

    /// <summary>The named questions, each once, or else those of the skills that the lessons build on.</summary>
    static Reply ForPreparation(Request r)
    {
        var (numbers, lessons) = (r.Numbers("qusIDs"), r.Numbers("lessonID"));
        var questions = r.Db.Read(
            $"""
            SELECT l.id, q.number, l.id, q.difficulty, q.published, min(q.id), l.name_key,
                l.bundle_file IS NOT NULL, l.bundle_version, coalesce({r.Files} || l.bundle_file, '-')
            FROM questions q JOIN lessons l ON l.id = q.lesson_id
            WHERE q.published = 1 AND iif({numbers.Count} > 0, q.number IN {numbers}, q.skill_id IN (SELECT skill_id FROM lesson_needs WHERE lesson_id IN {lessons}))
            GROUP BY q.number ORDER BY l.id, q.id
            """
        );
        return WithoutExam(r, questions);
    }

    /// <summary>The worked solutions of questions; none if the school has switched them off.</summary>
    static Reply Solutions(Request r) =>
        r.Db.Any($"SELECT 1 FROM schools WHERE id = {r.Me.School} AND NOT solution_steps")
            ? ""
            : Rows(r, SolutionsFor(r, r.Numbers("qusIDs")));

    /// <summary>The worked solutions, but for those of an exam that the caller is in.</summary>
    public static IEnumerable<WorkedSolution> SolutionsFor(Request r, List<long> questions) =>
        r.School.Solutions.Of(r.Db, [.. questions.Except(InExam(r))]);

    /// <summary>Each solution with a number of its own. The last column would correct the height of steps, but these are as high as their text.</summary>
    public static Reply Rows(Request r, IEnumerable<WorkedSolution> solutions)
    {
        var reply = new Reply();
        foreach (var (i, solution) in solutions.Index())
            reply.Row(i + 1, solution.Number, solution.State, In(r, solution), "");
        return reply;
    }

    public static string In(Request r, WorkedSolution solution) => r.English ? solution.English : solution.Arabic;

    static Reply NoteSolutionView(Request r)
    {
        r.Db.Run($"INSERT INTO solution_views (pupil_id, number, at) VALUES ({r.Number("StudentID")}, {r.Number("QusID")}, {r.Now})");
        return "success";
    }
}
