using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>The points for a practice, and why there may be no more: the limit for the period, or too few right answers.</summary>
sealed record PracticeOutcome(long Points, bool LimitReached, bool IsBelowPassMark);

/// <summary>A finished practice that is about to be stored. By its <paramref name="Hash"/>, the server notices if a program sends it again.</summary>
sealed record PracticeResult(PracticeRecord Practice, List<long> LessonIds, string Hash)
{
    public static PracticeResult Parse(string summary, string details, List<long> lessonIds)
    {
        var practice = PracticeRecord.Read(summary, details);
        if (!IsConsistent(practice))
            throw new FormatException("The result's numbers don't fit together.");
        if (practice.Answers.Any(IsTooLong))
            throw new RequestRefusedException($"an answer is {RefusalReasons.TextTooLong}");
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes($"{summary}|{details}|{string.Join(',', lessonIds)}"));
        return new(practice, lessonIds, Convert.ToHexString(hash));
    }

    /// <summary>Whether the result's numbers fit together. A wrong answer can be corrected, so each question has up to two answers.</summary>
    static bool IsConsistent(PracticeRecord practice) =>
        practice is { QuestionCount: >= 0 and <= 1000, RightAnswerCount: >= 0, Score: >= 0 and <= 1_000_000, Grade: >= -1 and <= 12 }
        && practice.Answers.Count <= 2 * practice.QuestionCount
        && practice.RightAnswerCount <= practice.QuestionCount
        && practice.RightAnswerCount <= practice.Answers.Count(answer => answer.IsRight)
        && Enum.IsDefined(practice.Type)
        && (practice.ExamId != null) == (practice.Type == PracticeType.Exam);

    /// <summary>
    /// Limits for the texts of an answer. The longest drawings have some thousand characters, and nobody can type more than 40 digits. Much longer
    /// texts would freeze a teacher's program that shows them.
    /// </summary>
    const int MaxTextLength = 20_000,
        MaxDrawnValuesLength = 2000,
        MaxConsecutiveDigits = 100,
        MaxLines = 100;

    static bool IsTooLong(AnsweredQuestion answer) =>
        IsTooLong(answer.DrawnValues, MaxDrawnValuesLength) || IsTooLong(answer.PupilAnswer) || IsTooLong(answer.RightAnswer);

    static bool IsTooLong(string text, int maxLength = MaxTextLength)
    {
        var consecutiveDigits = 0;
        return text.Length > maxLength
            || text.AsSpan().Count('\n') > MaxLines
            || text.Any(character => (consecutiveDigits = char.IsDigit(character) ? consecutiveDigits + 1 : 0) > MaxConsecutiveDigits);
    }

    /// <summary>
    /// Stores the practice, and returns its points. If the program sends a practice again, nothing is stored, and the returned points are the same as
    /// the first time.
    /// </summary>
    public PracticeOutcome Store(Database db, DateTime finishedAt)
    {
        var storedResult = db.QueryFirst(
            $"SELECT points, limit_reached, questions, correct FROM practices WHERE pupil_id = {Practice.PupilId} AND body_hash = {Hash}"
        );
        if (storedResult != null)
            return new(storedResult.NumberAt(0), storedResult.FlagAt(1), IsBelowPassMark);
        var (points, limitReached) = Points.Calculate(db, this);
        var id = db.Insert(
            $"""
            INSERT INTO practices (pupil_id, type, grade, exam_id, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash, class_id)
            VALUES ({Practice.PupilId}, {Practice.Type}, {Practice.Grade}, {Practice.ExamId}, {Practice.Score}, {Practice.QuestionCount}, {Practice.RightAnswerCount}, {Practice.QuestionCount} - {Practice.RightAnswerCount}, {Practice.DurationSeconds},
                {points}, {limitReached}, {finishedAt}, {Hash}, (SELECT class_id FROM pupils WHERE id = {Practice.PupilId}))
            """
        );
        db.Execute($"INSERT INTO practice_lessons (practice_id, lesson_id) SELECT {id}, id FROM lessons WHERE id IN {LessonIds}");
        foreach (var (position, answer) in Practice.Answers.Index())
            db.Execute(
                $"""
                INSERT INTO practice_answers (practice_id, position, number, drawn_values, answer, correct_answer, is_correct, method)
                VALUES ({id}, {position} + 1, {answer.QuestionId}, {answer.DrawnValues}, {answer.PupilAnswer}, {answer.RightAnswer}, {answer.IsRight}, {answer.AnswerMethod})
                """
            );
        if (points > 0)
            LevelGroups.AddPupil(db, Periods.CurrentId(db), Practice.PupilId);
        return new(points, limitReached, IsBelowPassMark);
    }

    public bool EarnsPoints => Practice.Type is PracticeType.Lesson or PracticeType.Revision;

    /// <summary>Whether less than half of the questions were answered right. The practice then earns no points.</summary>
    public bool IsBelowPassMark => EarnsPoints && (Practice.QuestionCount == 0 || Practice.RightAnswerCount * 2 < Practice.QuestionCount);
}
