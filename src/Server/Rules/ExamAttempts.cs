namespace Vantoq.Server;

/// <summary>Whether a pupil can begin an exam now. The first that fails is the one to name.</summary>
sealed record ExamAccess(bool HasTries, bool HasBegun, bool IsNotOver, bool IsMeant)
{
    public bool IsOpen => this is { HasTries: true, HasBegun: true, IsNotOver: true, IsMeant: true };
}

/// <summary>One pupil's way through one exam: it begins an attempt, is asked the questions, and hands its answers in.</summary>
sealed class ExamAttempts(Database db, Exam exam, long pupil, DateTime now)
{
    public ExamAccess Access => new(
        HasTries: Lost() != null || db.Number($"SELECT count(*) FROM exam_attempts WHERE exam_id = {exam.Id} AND pupil_id = {pupil}")
            < exam.Settings[ExamOption.AllowedAttemptsCount] + db.Number($"SELECT extra FROM exam_tries WHERE exam_id = {exam.Id} AND pupil_id = {pupil}"),
        exam.HasBegun(now), !exam.IsOver(now), db.Any($"SELECT 1 FROM {Membership.OfOpenExams} WHERE exam_id = {exam.Id} AND pupil_id = {pupil}"));

    public void Begin()
    {
        if (!Access.IsOpen) throw new Refusal("not open");
        if (Lost() == null) db.Run($"INSERT INTO exam_attempts (exam_id, pupil_id, at) VALUES ({exam.Id}, {pupil}, {now})");
        db.Run($"UPDATE exams SET started = 1 WHERE id = {exam.Id}");
    }
    /// <summary>An attempt whose questions never arrived, or only just now: it costs no second try.</summary>
    Row? Lost() => db.First($"""
        SELECT a.id FROM exam_attempts a WHERE a.id = {Newest} AND a.practice_id IS NULL
            AND (a.at > {now.AddMinutes(-1)} OR NOT EXISTS (SELECT 1 FROM attempt_questions WHERE attempt_id = a.id))
        """);

    public long Newest => db.Number($"SELECT max(id) FROM exam_attempts WHERE exam_id = {exam.Id} AND pupil_id = {pupil}");
    public bool IsUnfinished => Open != null;
    long? Open => db.First($"SELECT id FROM exam_attempts WHERE id = {Newest} AND practice_id IS NULL")?.Number(0);

    /// <summary>The questions of the running attempt; asked again, it gets the same ones.</summary>
    public List<ExamQuestion> Questions(Random chance)
    {
        if (Open is not { } attempt || !exam.Runs(now)) throw new Refusal("not open");
        if (Asked(attempt) is { Count: > 0 } asked) return asked;
        var questions = ExamStock.Paper(db, exam, chance);
        foreach (var (position, question) in questions.Index())
            db.Run($"""
                INSERT INTO attempt_questions (attempt_id, position, number, difficulty, mark, drawn_values, methods)
                VALUES ({attempt}, {position + 1}, {question.Number}, {question.Level},
                    {exam.Settings.Mark(question.Level, question.Mark)}, {question.Values}, {question.Methods})
                """);
        return Asked(attempt);
    }
    List<ExamQuestion> Asked(long attempt) => [.. db.Read($"""
        SELECT number, difficulty, mark, drawn_values, methods FROM attempt_questions WHERE attempt_id = {attempt} ORDER BY position
        """).Select(row => new ExamQuestion(row.Number(0), (Mastery)row.Number(1), Lesson: 0, Skill: 0, (int)row.Number(2), row[3], row[4]))];

    /// <summary>Takes the answers of the running attempt. The same ones a second time change nothing.</summary>
    /// <param name="begun">The attempt that they answer, where the program says so.</param>
    public void HandIn(PracticeResult result, long? begun = null)
    {
        var attempt = Newest;
        if (IsKnown(result)) return;
        result = result with { Hash = $"{result.Hash}-{attempt}" };
        if (Open == null || begun is { } other && other != attempt) throw new Refusal(ExamRefusals.HandedIn);
        if (!exam.TakesResults(now)) throw new Refusal(ExamRefusals.TooLate);
        var asked = Asked(attempt);
        if (!Fits(result.Run, asked)) throw new Refusal("not what was asked");
        (result with { Run = result.Run with { Score = Math.Min(result.Run.Score, asked.Sum(question => question.Mark)) } }).Store(db, now);
        db.Run($"""
            UPDATE exam_attempts SET practice_id = (SELECT id FROM practices WHERE pupil_id = {pupil} AND body_hash = {result.Hash}) WHERE id = {attempt}
            """);
        Membership.CountForClassOfBegin(db, attempt);
    }

    /// <summary>
    /// A later attempt can end like an earlier one to the second. But what took longer than it has lasted so far is the earlier one's result, sent again.
    /// </summary>
    bool IsKnown(PracticeResult result) => db.Any($"""
        SELECT 1 FROM exam_attempts a JOIN practices p ON p.id = a.practice_id
        WHERE a.exam_id = {exam.Id} AND a.pupil_id = {pupil} AND p.body_hash = {result.Hash} || '-' || a.id
            AND (a.id = {Newest} OR NOT EXISTS (SELECT 1 FROM exam_attempts WHERE id = {Newest} AND at <= {now.AddSeconds(-result.Run.Seconds)}))
        """);

    /// <summary>
    /// Whether an answer is right is the program's word; what it is worth isn't. A question may be answered more often than it was
    /// asked, since the program puts it in the place of one that it can't show.
    /// </summary>
    public static bool Fits(PracticeRecord result, List<ExamQuestion> asked)
    {
        var marks = asked.DistinctBy(question => question.Number).ToDictionary(question => question.Number, question => question.Mark);
        return result.Answers.Count == result.Questions && result.Questions <= asked.Count
            && result.Answers.All(answer => marks.ContainsKey(answer.Number))
            && result.Right == result.Answers.Count(answer => answer.IsRight)
            && result.Score == result.Answers.Where(answer => answer.IsRight).Sum(answer => marks[answer.Number]);
    }
}
