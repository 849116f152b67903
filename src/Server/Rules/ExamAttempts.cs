namespace Vantoq.Server;

/// <summary>An attempt at an exam whose questions the pupil has seen, but that isn't handed in yet.</summary>
/// <param name="Key">The key that encrypts the copy of the attempt on the pupil's computer.</param>
sealed record UnfinishedAttempt(long ExamId, long PupilId, long Id, string Key, DateTime BegunAt);

/// <summary>A pupil's attempts at one exam: begins them, gives out their questions, and takes the answers.</summary>
sealed class ExamAttempts(Database db, Exam exam, long pupilId, DateTime now)
{
    public bool CanBegin => exam.IsRunning(now) && HasAttemptsLeft && IsEligible;

    /// <summary>
    /// Whether each condition for beginning an attempt is met: attempts are left, the exam has begun, it isn't over, and it is meant for the pupil.
    /// </summary>
    public IReadOnlyList<bool> StartConditions => [HasAttemptsLeft, exam.HasBegun(now), !exam.IsOver(now), IsEligible];

    bool IsEligible => db.Exists($"SELECT 1 FROM {Membership.PupilsOfOpenExams} WHERE exam_id = {exam.Id} AND pupil_id = {pupilId}");
    public bool HasAttemptsLeft => CanRestartForFree || db.Exists($"SELECT 1 WHERE {AttemptsLeftCondition(exam, $"{pupilId}")}");

    /// <summary>
    /// An SQL condition for a column with pupils' ids: whether they have attempts left. An attempt counts once its questions were seen.
    /// </summary>
    public static FormattableString AttemptsLeftCondition(Exam exam, FormattableString pupilColumn) =>
        $"""
            {AttemptsBeyondLimit(
                exam,
                pupilColumn
            )} < coalesce((SELECT extra FROM exam_tries WHERE exam_id = {exam.Id} AND pupil_id = {pupilColumn}), 0)
            """;

    /// <summary>
    /// An SQL expression for a column with pupils' ids: how many more attempts they have made than the exam's settings allow. Teachers can allow
    /// further ones.
    /// </summary>
    public static FormattableString AttemptsBeyondLimit(Exam exam, FormattableString pupilColumn) =>
        $"""
            (SELECT count(*) FROM exam_attempts WHERE exam_id = {exam.Id} AND pupil_id = {pupilColumn} AND {QuestionsSeenCondition(
                $"exam_attempts.id"
            )})
                - {exam.Settings[ExamOption.AllowedAttemptsCount]}
            """;

    long AttemptCount => db.QueryNumber($"SELECT count(*) FROM exam_attempts WHERE exam_id = {exam.Id} AND pupil_id = {pupilId}");

    /// <summary>
    /// Whether the pupil should be reminded of the exam: nothing is handed in yet, or the teacher has allowed the pupil another attempt. The further
    /// attempts that an exam's settings allow everybody need no reminder.
    /// </summary>
    public bool NeedsReminder =>
        exam.IsRunning(now)
        && HasAttemptsLeft
        && (
            AttemptCount >= exam.Settings[ExamOption.AllowedAttemptsCount]
            || !db.Exists($"SELECT 1 FROM practices WHERE exam_id = {exam.Id} AND pupil_id = {pupilId}")
        );

    public void Begin()
    {
        if (!CanBegin)
            throw new RequestRefusedException(RefusalReasons.NotOpen);
        if (!CanRestartForFree)
            db.Execute($"INSERT INTO exam_attempts (exam_id, pupil_id, at) VALUES ({exam.Id}, {pupilId}, {now})");
        db.Execute($"UPDATE exams SET started = 1 WHERE id = {exam.Id}");
    }

    /// <summary>
    /// Whether the pupil can begin again without using up another attempt: the pupil hasn't seen the questions of the open attempt yet, or got them
    /// less than a minute ago.
    /// </summary>
    bool CanRestartForFree =>
        db.Exists(
            $"SELECT 1 FROM exam_attempts a WHERE id = {OpenAttemptId} AND (at > {now.AddMinutes(-1)} OR NOT {QuestionsSeenCondition($"a.id")})"
        );

    /// <summary>An SQL condition for a column with attempts' ids: whether the pupil has seen the questions.</summary>
    public static FormattableString QuestionsSeenCondition(FormattableString attemptColumn) =>
        $"EXISTS (SELECT 1 FROM attempt_questions WHERE attempt_id = {attemptColumn})";

    public long NewestAttemptId => db.QueryNumber($"SELECT max(id) FROM exam_attempts WHERE exam_id = {exam.Id} AND pupil_id = {pupilId}");

    /// <summary>Whether an open attempt may have answers on another computer. Beginning a new attempt would discard these answers.</summary>
    public bool HasAnswersElsewhere => OpenAttemptId != null && !CanRestartForFree;
    public string NewestAttemptKey => db.QueryText($"SELECT key FROM exam_attempts WHERE id = {NewestAttemptId}");
    long? OpenAttemptId => db.QueryFirst($"SELECT id FROM exam_attempts WHERE id = {NewestAttemptId} AND practice_id IS NULL")?.NumberAt(0);

    /// <summary>
    /// Returns the questions of the open attempt. The first call selects them and starts the attempt's time; later calls return the same questions.
    /// </summary>
    /// <param name="key">The key with which the program encrypts its copy of the attempt.</param>
    public List<ExamQuestion> GetQuestions(Random random, string key = "")
    {
        if (OpenAttemptId is not { } attemptId || !exam.IsRunning(now))
            throw new RequestRefusedException(RefusalReasons.NotOpen);
        if (FindAskedQuestions(attemptId) is { Count: > 0 } earlierQuestions)
        {
            // another computer asks for the questions again; the new key tells the first computer that its copy of the attempt is no longer needed
            db.Execute($"UPDATE exam_attempts SET key = {key} WHERE id = {attemptId}");
            return earlierQuestions;
        }
        db.Execute($"UPDATE exam_attempts SET at = {now}, key = {key} WHERE id = {attemptId}");
        var questions = ExamQuestionPool.SelectQuestions(db, exam, random);
        foreach (var (position, question) in questions.Index())
            db.Execute(
                $"""
                INSERT INTO attempt_questions (attempt_id, position, number, difficulty, mark, drawn_values, methods)
                VALUES ({attemptId}, {position} + 1, {question.QuestionId}, {question.Difficulty}, {question.Mark}, {question.DrawnValues}, {question.AnswerMethods})
                """
            );
        return FindAskedQuestions(attemptId);
    }

    List<ExamQuestion> FindAskedQuestions(long attemptId) =>
        [
            .. db.Query(
                    $"""
                    SELECT number, difficulty, mark, drawn_values, methods FROM attempt_questions WHERE attempt_id = {attemptId} ORDER BY position
                    """
                )
                .Select(row => new ExamQuestion(
                    row.NumberAt(0),
                    (Mastery)row.NumberAt(1),
                    LessonPosition: 0,
                    SkillId: 0,
                    (int)row.NumberAt(2),
                    row[3],
                    row[4]
                )),
        ];

    /// <summary>
    /// The pupil's newest attempt at each exam, if the pupil has seen its questions and it isn't handed in. Earlier attempts can't be handed in any
    /// more.
    /// </summary>
    public static List<UnfinishedAttempt> FindUnfinished(Database db, long pupilId) => FindUnfinished(db, $"pupil_id = {pupilId}");

    /// <summary>The newest attempt of each pupil at an exam, if the pupil has seen its questions and it isn't handed in.</summary>
    public static List<UnfinishedAttempt> FindUnfinished(Database db, Exam exam) => FindUnfinished(db, $"exam_id = {exam.Id}");

    static List<UnfinishedAttempt> FindUnfinished(Database db, FormattableString condition) =>
        db.Query(
                $"""
                SELECT exam_id, pupil_id, id, key, at FROM exam_attempts a WHERE {condition} AND practice_id IS NULL AND {QuestionsSeenCondition(
                    $"a.id"
                )}
                    AND NOT EXISTS (SELECT 1 FROM exam_attempts WHERE exam_id = a.exam_id AND pupil_id = a.pupil_id AND id > a.id)
                """
            )
            .ConvertAll(row => new UnfinishedAttempt(row.NumberAt(0), row.NumberAt(1), row.NumberAt(2), row[3], Times.Parse(row[4])));

    /// <summary>
    /// The numbers of the questions in exams that a pupil is taking now. Practices mustn't ask these questions, since practices show the right
    /// answers. An abandoned attempt counts until its time is over.
    /// </summary>
    public static List<long> QuestionIdsOfRunningAttempts(Database db, long pupilId, DateTime now)
    {
        var unfinished = FindUnfinished(db, pupilId);
        if (unfinished.Count == 0)
            return [];
        var examsById = Exam.FindAll(db, unfinished.ConvertAll(attempt => attempt.ExamId)).ToDictionary(exam => exam.Id);
        var runningAttemptIds = unfinished
            .FindAll(attempt => examsById[attempt.ExamId].IsInAttempt(attempt.BegunAt, now))
            .ConvertAll(attempt => attempt.Id);
        return db.QueryNumberList($"SELECT DISTINCT number FROM attempt_questions WHERE attempt_id IN {runningAttemptIds}");
    }

    /// <summary>
    /// Refuses answers that don't belong to the open attempt, that come too late, or that come while a stopped exam waits for its new start.
    /// </summary>
    void RefuseWrongOrLateAnswers(long attemptId)
    {
        if (OpenAttemptId != attemptId)
            throw new RequestRefusedException(AttemptExists(attemptId) ? ExamRefusals.AlreadyHandedIn : ExamRefusals.UnknownAttempt);
        if (!exam.AcceptsResults(now) || exam.IsUpcoming(now))
            throw new RequestRefusedException(ExamRefusals.TooLate);
    }

    bool AttemptExists(long attemptId) =>
        db.Exists($"SELECT 1 FROM exam_attempts WHERE id = {attemptId} AND exam_id = {exam.Id} AND pupil_id = {pupilId}");

    /// <summary>
    /// Stores the answers of the open attempt. If the same answers are sent again, nothing changes. The pupil's program decides which answers are
    /// right, and the server trusts it: a teacher is in the room when an exam counts.
    /// </summary>
    public void HandIn(PracticeResult result, long attemptId)
    {
        // the attempt's id keeps the hash unique: two attempts can have the same answers and take equally long
        result = result with { Hash = $"{result.Hash}-{attemptId}" };
        if (db.Exists($"SELECT 1 FROM practices WHERE pupil_id = {pupilId} AND body_hash = {result.Hash}"))
            return;
        RefuseWrongOrLateAnswers(attemptId);
        if (FindAskedQuestions(attemptId) is not { Count: > 0 } askedQuestions)
            throw new RequestRefusedException("nothing was asked");
        (result with { Practice = ExamMarking.MarkAnswers(result.Practice, askedQuestions) }).Store(db, now);
        db.Execute(
            $"""
            UPDATE exam_attempts SET practice_id = (SELECT id FROM practices WHERE pupil_id = {pupilId} AND body_hash = {result.Hash})
            WHERE id = {attemptId}
            """
        );
        Membership.CountForClassAtStart(db, attemptId);
    }
}
