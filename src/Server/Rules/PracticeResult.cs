using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

sealed record PracticeAnswer(long Number, string Values, string Answer, string CorrectAnswer, bool IsCorrect, long Method);
sealed record PracticeOutcome(long Points, bool LimitReached, bool MustPass);

/// <summary>One finished run, as the program sends it.</summary>
sealed record PracticeResult(long Pupil, long Score, long Questions, long Correct, long Wrong, long Seconds, PracticeType Type, long Grade,
    List<PracticeAnswer> Answers, List<long> Lessons, string Hash, long? Exam = null)
{
    public static PracticeResult Read(string master, string details, List<long> lessons)
    {
        if (ValueList.Read(master) is not [var pupil, var score, var questions, var correct, var wrong, var time, _, var type, var grade, var exam])
            throw new FormatException("A result has ten values.");
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes($"{master}|{details}|{string.Join(',', lessons)}"));
        var result = new PracticeResult(Number(pupil), Number(score), Number(questions), Number(correct), Number(wrong), Duration(time),
            (PracticeType)Number(type), Number(grade), [.. ValueList.ReadRows(details).Select(Answer)], lessons, Convert.ToHexString(hash), exam == null ? null : Number(exam));
        return result is { Questions: >= 0 and <= 1000, Correct: >= 0, Wrong: >= 0, Score: >= 0 and <= 1_000_000, Answers.Count: <= 2000, Grade: >= -1 and <= 12 }
            && result.Correct + result.Wrong == result.Questions && result.Correct <= result.Answers.Count(a => a.IsCorrect) && Enum.IsDefined(result.Type)
            && (result.Exam != null) == (result.Type == PracticeType.Exam)
            ? result : throw new FormatException("The result's numbers don't fit together.");
    }
    static PracticeAnswer Answer(List<string?> row) => row is [var number, var values, var answer, var correct, var mark and ("True" or "False"), var method]
        ? new(Number(number), Short(values), Short(answer), Short(correct), mark == "True", Number(method)) : throw new FormatException("An answer has six values.");
    /// <summary>The longest drawings take some thousand letters.</summary>
    static string Short(string? text) => text is { Length: > 20_000 } ? throw new Refusal("an answer is too long") : text ?? "";
    static long Number(string? value) => long.Parse(value ?? "", NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
    /// <summary>Minutes and seconds, with or without hours before them; a long run has more than 59 minutes.</summary>
    static long Duration(string? time) => Math.Clamp((time ?? "").Split(':').Aggregate(0L, (sum, part) => checked(sum * 60 + Number(part))), 0, LongestRun);
    /// <summary>Replies tell hours with two digits.</summary>
    public const long LongestRun = 24 * 60 * 60 - 1;

    /// <summary>Stores the run. One that arrives a second time, because its first answer was lost, is answered like the first.</summary>
    public PracticeOutcome Store(Database db, DateTime at)
    {
        if (db.First($"SELECT points, limit_reached, questions, correct FROM practices WHERE pupil_id = {Pupil} AND body_hash = {Hash}") is { } same)
            return new(same.Number(0), same.Flag(1), MustPass);
        var (points, limitReached) = Points.For(db, this);
        var id = db.Insert($"""
            INSERT INTO practices (pupil_id, type, grade, exam_id, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash, class_id)
            VALUES ({Pupil}, {Type}, {Grade}, {Exam}, {Score}, {Questions}, {Correct}, {Wrong}, {Seconds}, {points}, {limitReached}, {at}, {Hash},
                (SELECT class_id FROM pupils WHERE id = {Pupil}))
            """);
        db.Run($"INSERT INTO practice_lessons (practice_id, lesson_id) SELECT {id}, id FROM lessons WHERE id IN {Lessons}");
        foreach (var (position, answer) in Answers.Index())
            db.Run($"""
                INSERT INTO practice_answers (practice_id, position, number, drawn_values, answer, correct_answer, is_correct, method)
                VALUES ({id}, {position + 1}, {answer.Number}, {answer.Values}, {answer.Answer}, {answer.CorrectAnswer}, {answer.IsCorrect}, {answer.Method})
                """);
        if (points > 0) LevelGroups.Enter(db, Periods.Current(db), Pupil);
        return new(points, limitReached, MustPass);
    }
    public bool EarnsPoints => Type is PracticeType.Lesson or PracticeType.Revision;
    /// <summary>Less than half of it was right, which earns nothing.</summary>
    public bool MustPass => EarnsPoints && (Questions == 0 || Correct * 2 < Questions);
}
