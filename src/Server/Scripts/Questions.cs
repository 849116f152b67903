namespace Vantoq.Server;

/// <summary>Scripts for the questions of practices. The server sends the questions' ids; their texts and pictures are in the program.</summary>
static class Questions
{
    public static readonly Script[] Scripts =
    [
        new(QuestionEndpoints.QuestionsOfUnit, AllowedCallers.SignedIn, GetQuestionsOfUnit),
        new(QuestionEndpoints.RevisionQuestions, AllowedCallers.SignedIn, r =>
            GetQuestionsOfLessons(r, [.. r.NumberListOf("lessonsID").Except(ClosedLessonIdsFor(r))])
        ),
        new(QuestionEndpoints.PreparationQuestions, AllowedCallers.SignedIn, GetPreparationQuestions),
        new(QuestionEndpoints.Solutions, AllowedCallers.SignedIn, GetSolutions),
        new(
            QuestionEndpoints.LogSolutionView,
            AllowedCallers.OwnerOfAccount("StudentID").Or(AllowedCallers.ParentOfPupil("StudentID")),
            LogSolutionView
        ),
    ];

    static Reply GetQuestionsOfUnit(Request r)
    {
        var lessonIds = r.Db.QueryNumberList(
            $"""
            SELECT id FROM lessons WHERE unit_id = {r.NumberOf("unitid")} AND state = {PublishState.Published}
                AND id NOT IN {ClosedLessonIdsFor(r)}
            """
        );
        return GetQuestionsOfLessons(r, lessonIds);
    }

    /// <summary>The ids of the lessons that the school has closed for its pupils. For all other callers, the list is empty.</summary>
    public static List<long> ClosedLessonIdsFor(Request r) =>
        r.Me.Type == AccountType.Pupil
            ? r.Db.QueryNumberList($"SELECT lesson_id FROM closed_lessons WHERE school_id = {r.Me.SchoolId}")
            : [];

    static Reply GetQuestionsOfLessons(Request r, List<long> lessonIds)
    {
        var questions = r.Db.Query(
            $"SELECT lesson_id, number, 0, difficulty, published FROM questions WHERE lesson_id IN {lessonIds} ORDER BY lesson_id, id"
        );
        return ExcludeExamQuestions(r, questions);
    }

    /// <summary>Removes the questions of exams that the caller is taking now. Throws if no other questions are left.</summary>
    /// <param name="questions">Rows with the question's number in the second column.</param>
    public static List<Row> ExcludeExamQuestions(Request r, List<Row> questions)
    {
        var examQuestionIds = QuestionIdsInRunningExams(r);
        var allowedQuestions = questions.FindAll(row => !examQuestionIds.Contains(row.NumberAt(1)));
        return allowedQuestions.Count > 0 || questions.Count == 0
            ? allowedQuestions
            : throw new RequestRefusedException(RefusalReasons.AskedInExam);
    }

    static List<long> QuestionIdsInRunningExams(Request r) => ExamAttempts.QuestionIdsOfRunningAttempts(r.Db, r.Me.Id, r.Now);

    /// <summary>
    /// Returns the questions that the request names. If it names none, returns questions on the skills that the request's lessons build on.
    /// </summary>
    static Reply GetPreparationQuestions(Request r)
    {
        var questionIds = r.NumberListOf("qusIDs");
        var neededSkillIds = Curriculum.SkillIdsNeededFor(r, r.NumberListOf("lessonID"));
        var questions = r.Db.Query(
            $"""
            SELECT l.id, q.number, l.id, q.difficulty, q.published, min(q.id), l.name_key,
                l.bundle_file IS NOT NULL, l.bundle_version, coalesce({r.FilesUrl} || l.bundle_file, '-')
            FROM questions q JOIN lessons l ON l.id = q.lesson_id
            WHERE q.published = 1 AND iif({questionIds.Count} > 0, q.number IN {questionIds}, q.skill_id IN {neededSkillIds})
            GROUP BY q.number ORDER BY l.id, q.id
            """
        );
        return ExcludeExamQuestions(r, questions);
    }

    /// <summary>Returns the worked solutions of questions; none if the school has switched them off.</summary>
    static Reply GetSolutions(Request r) =>
        r.Db.Exists($"SELECT 1 FROM schools WHERE id = {r.Me.SchoolId} AND NOT solution_steps")
            ? ""
            : FormatSolutions(r, FindSolutions(r, r.NumberListOf("qusIDs")));

    /// <summary>Returns the worked solutions of questions, except for those of an exam that the caller is taking now.</summary>
    public static IEnumerable<WorkedSolution> FindSolutions(Request r, List<long> questionIds) =>
        r.School.Solutions.FindForQuestions(r.Db, [.. questionIds.Except(QuestionIdsInRunningExams(r))]);

    /// <summary>
    /// Returns solutions as rows, numbered from 1. The last column could correct the height of steps, but is always empty, since no solution needs
    /// this.
    /// </summary>
    public static Reply FormatSolutions(Request r, IEnumerable<WorkedSolution> solutions)
    {
        var reply = new Reply();
        foreach (var (index, solution) in solutions.Index())
            reply.AddRow(index + 1, solution.QuestionId, solution.Variant, LocalisedTextOf(r, solution), "");
        return reply;
    }

    public static string LocalisedTextOf(Request r, WorkedSolution solution) => r.IsEnglish ? solution.English : solution.Arabic;

    static Reply LogSolutionView(Request r)
    {
        r.Db.Execute(
            $"INSERT INTO solution_views (pupil_id, number, at) VALUES ({r.NumberOf("StudentID")}, {r.NumberOf("QusID")}, {r.Now})"
        );
        return "success";
    }
}
