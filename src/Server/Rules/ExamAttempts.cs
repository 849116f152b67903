namespace Vantoq.Server;

/// <param name="Key">The key for the copy of the attempt on the pupil's computer.</param>
sealed record UnfinishedAttempt(long Exam, long Pupil, long Id, string Key, DateTime Begun);

/// <summary>One pupil's way through one exam: it begins an attempt, is asked the questions, and hands its answers in.</summary>
sealed class ExamAttempts(Database db, Exam exam, long pupil, DateTime now)
{
    public bool CanBegin => exam.Runs(now) && HasTries && IsMeant;

    /// <summary>What a pupil needs to begin, one by one. The first that fails is the one to name.</summary>
    public IReadOnlyList<bool> Checks => [HasTries, exam.HasBegun(now), !exam.IsOver(now), IsMeant];

    bool IsMeant => db.Any($"SELECT 1 FROM {Membership.OfOpenExams} WHERE exam_id = {exam.Id} AND pupil_id = {pupil}");
    public bool HasTries => IsLost || db.Any($"SELECT 1 WHERE {HasTriesLeft(exam, $"{pupil}")}");

    /// <summary>A condition for a column that names pupils: whether they have seen the exam's questions less often than they may.</summary>
    public static FormattableString HasTriesLeft(Exam exam, FormattableString pupil) =>
        $"""
            {Beyond(exam, pupil)} < coalesce((SELECT extra FROM exam_tries WHERE exam_id = {exam.Id} AND pupil_id = {pupil}), 0)
            """;

    /// <summary>How many more attempts somebody has made than the exam itself allows. Its teacher can have allowed more before.</summary>
    public static FormattableString Beyond(Exam exam, FormattableString pupil) =>
        $"""
            (SELECT count(*) FROM exam_attempts WHERE exam_id = {exam.Id} AND pupil_id = {pupil} AND {WasAsked($"exam_attempts.id")})
                - {exam.Settings[ExamOption.AllowedAttemptsCount]}
            """;

    long Begun => db.Number($"SELECT count(*) FROM exam_attempts WHERE exam_id = {exam.Id} AND pupil_id = {pupil}");

    /// <summary>
    /// Whether the pupil should be reminded that the exam can be taken: nothing is handed in yet, or the teacher has allowed another attempt. Attempts that
    /// the exam itself still allows are no reason for that.
    /// </summary>
    public bool IsAwaited =>
        exam.Runs(now)
        && HasTries
        && (
            Begun >= exam.Settings[ExamOption.AllowedAttemptsCount]
            || !db.Any($"SELECT 1 FROM practices WHERE exam_id = {exam.Id} AND pupil_id = {pupil}")
        );

    public void Begin()
    {
        if (!CanBegin)
            throw new Refusal(Reasons.NotOpen);
        if (!IsLost)
            db.Run($"INSERT INTO exam_attempts (exam_id, pupil_id, at) VALUES ({exam.Id}, {pupil}, {now})");
        db.Run($"UPDATE exams SET started = 1 WHERE id = {exam.Id}");
    }

    /// <summary>
    /// Whether the pupil hasn't seen the questions of the open attempt, or only for a minute at most. Beginning again then doesn't cost another attempt.
    /// </summary>
    bool IsLost => db.Any($"SELECT 1 FROM exam_attempts a WHERE id = {Open} AND (at > {now.AddMinutes(-1)} OR NOT {WasAsked($"a.id")})");

    /// <summary>A condition for a column that names attempts: whether the pupil has seen the questions.</summary>
    public static FormattableString WasAsked(FormattableString attempt) =>
        $"EXISTS (SELECT 1 FROM attempt_questions WHERE attempt_id = {attempt})";

    public long Newest => db.Number($"SELECT max(id) FROM exam_attempts WHERE exam_id = {exam.Id} AND pupil_id = {pupil}");

    /// <summary>Whether an attempt still has to be handed in, perhaps from another computer. Another attempt would give its answers up.</summary>
    public bool HasAnswersElsewhere => Open != null && !IsLost;
    public string Key => db.Text($"SELECT key FROM exam_attempts WHERE id = {Newest}");
    long? Open => db.First($"SELECT id FROM exam_attempts WHERE id = {Newest} AND practice_id IS NULL")?.Number(0);

    /// <summary>The questions of the running attempt. The first request draws them and begins its time; later ones get the same questions.</summary>
    /// <param name="key">The key with which the program encrypts its copy of the attempt.</param>
    public List<ExamQuestion> Questions(Random chance, string key = "")
    {
        if (Open is not { } attempt || !exam.Runs(now))
            throw new Refusal(Reasons.NotOpen);
        if (Asked(attempt) is { Count: > 0 } asked)
        {
            // questions are requested again from another computer; the new key tells the first one that its copy is no longer needed
            db.Run($"UPDATE exam_attempts SET key = {key} WHERE id = {attempt}");
            return asked;
        }
        db.Run($"UPDATE exam_attempts SET at = {now}, key = {key} WHERE id = {attempt}");
        var questions = ExamStock.Paper(db, exam, chance);
        foreach (var (position, question) in questions.Index())
            db.Run(
                $"""
                INSERT INTO attempt_questions (attempt_id, position, number, difficulty, mark, drawn_values, methods)
                VALUES ({attempt}, {position} + 1, {question.Number}, {question.Level}, {question.Mark}, {question.Values}, {question.Methods})
                """
            );
        return Asked(attempt);
    }

    List<ExamQuestion> Asked(long attempt) =>
        [
            .. db.Read(
                    $"""
                    SELECT number, difficulty, mark, drawn_values, methods FROM attempt_questions WHERE attempt_id = {attempt} ORDER BY position
                    """
                )
                .Select(row => new ExamQuestion(
                    row.Number(0),
                    (Mastery)row.Number(1),
                    Lesson: 0,
                    Skill: 0,
                    (int)row.Number(2),
                    row[3],
                    row[4]
                )),
        ];

    /// <summary>The newest attempt at each exam that a pupil has begun and not handed in. Only that one can still be handed in.</summary>
    public static List<UnfinishedAttempt> Unfinished(Database db, long pupil) => Unfinished(db, $"pupil_id = {pupil}");

    /// <summary>The newest attempt of everybody who has begun an exam and not handed it in.</summary>
    public static List<UnfinishedAttempt> Unfinished(Database db, Exam exam) => Unfinished(db, $"exam_id = {exam.Id}");

    static List<UnfinishedAttempt> Unfinished(Database db, FormattableString which) =>
        db.Read(
                $"""
                SELECT exam_id, pupil_id, id, key, at FROM exam_attempts a WHERE {which} AND practice_id IS NULL AND {WasAsked($"a.id")}
                    AND NOT EXISTS (SELECT 1 FROM exam_attempts WHERE exam_id = a.exam_id AND pupil_id = a.pupil_id AND id > a.id)
                """
            )
            .ConvertAll(row => new UnfinishedAttempt(row.Number(0), row.Number(1), row.Number(2), row[3], Times.Read(row[4])));

    /// <summary>
    /// The questions of exams that a pupil is taking now. Practices mustn't ask them, since they tell what is right. An attempt that was given up counts
    /// until its time is over.
    /// </summary>
    public static List<long> QuestionsOfNow(Database db, long pupil, DateTime now)
    {
        var unfinished = Unfinished(db, pupil);
        if (unfinished.Count == 0)
            return [];
        var exams = Exam.FindAll(db, unfinished.ConvertAll(attempt => attempt.Exam)).ToDictionary(exam => exam.Id);
        var attempts = unfinished.FindAll(attempt => exams[attempt.Exam].IsInAttempt(attempt.Begun, now)).ConvertAll(attempt => attempt.Id);
        return db.Numbers($"SELECT DISTINCT number FROM attempt_questions WHERE attempt_id IN {attempts}");
    }

    /// <summary>
    /// Refuses answers to any other than the running attempt, or after the exam's time. If a stopped exam will begin again, nobody hands in before that.
    /// </summary>
    void CheckIsTaken(long attempt)
    {
        if (Open != attempt)
            throw new Refusal(IsThere(attempt) ? ExamRefusals.HandedIn : ExamRefusals.Unknown);
        if (!exam.TakesResults(now) || exam.IsAhead(now))
            throw new Refusal(ExamRefusals.TooLate);
    }

    bool IsThere(long attempt) =>
        db.Any($"SELECT 1 FROM exam_attempts WHERE id = {attempt} AND exam_id = {exam.Id} AND pupil_id = {pupil}");

    /// <summary>
    /// Takes the answers of the running attempt; the same ones a second time change nothing. Which are right the pupil's program says, and its word is enough: any phone
    /// solves these questions, so an exam that counts has somebody in the room.
    /// </summary>
    public void HandIn(PracticeResult result, long attempt)
    {
        // two attempts can have the same answers and take equally long
        result = result with { Hash = $"{result.Hash}-{attempt}" };
        if (db.Any($"SELECT 1 FROM practices WHERE pupil_id = {pupil} AND body_hash = {result.Hash}"))
            return;
        CheckIsTaken(attempt);
        if (Asked(attempt) is not { Count: > 0 } asked)
            throw new Refusal("nothing was asked");
        (result with { Run = ExamMarking.Of(result.Run, asked) }).Store(db, now);
        db.Run(
            $"""
            UPDATE exam_attempts SET practice_id = (SELECT id FROM practices WHERE pupil_id = {pupil} AND body_hash = {result.Hash})
            WHERE id = {attempt}
            """
        );
        Membership.CountForClassOfBegin(db, attempt);
    }
}
