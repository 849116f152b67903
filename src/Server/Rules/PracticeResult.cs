using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

sealed record PracticeOutcome(long Points, bool LimitReached, bool MustPass);

/// <summary>One finished run on its way into the school's records. <paramref name="Hash"/> knows it again when it is sent a second time.</summary>
sealed record PracticeResult(PracticeRecord Run, List<long> Lessons, string Hash)
{
    public static PracticeResult Read(string master, string details, List<long> lessons)
    {
        var run = PracticeRecord.Read(master, details);
        if (!IsPossible(run))
            throw new FormatException("The result's numbers don't fit together.");
        if (run.Answers.Any(IsTooLong))
            throw new Refusal($"an answer is {Reasons.TooLong}");
        var hash = SHA256.HashData(Encoding.UTF8.GetBytes($"{master}|{details}|{string.Join(',', lessons)}"));
        return new(run, lessons, Convert.ToHexString(hash));
    }

    /// <summary>A wrong answer can be put right, so each question has up to two.</summary>
    static bool IsPossible(PracticeRecord run) =>
        run is { Questions: >= 0 and <= 1000, Right: >= 0, Score: >= 0 and <= 1_000_000, Grade: >= -1 and <= 12 }
        && run.Answers.Count <= 2 * run.Questions
        && run.Right <= run.Questions
        && run.Right <= run.Answers.Count(answer => answer.IsRight)
        && Enum.IsDefined(run.Type)
        && (run.Exam != null) == (run.Type == PracticeType.Exam);

    /// <summary>
    /// The longest drawings take some thousand letters, what a question has drawn some hundred, and nobody can type more than 40 digits,
    /// or a second line. Staff's program would stand still for seconds while it lays out or reads much more.
    /// </summary>
    const int MostLetters = 20_000,
        MostLettersDrawn = 2000,
        MostDigits = 100,
        MostLines = 100;

    static bool IsTooLong(AnsweredQuestion answer) =>
        IsTooLong(answer.Values, MostLettersDrawn) || IsTooLong(answer.Given) || IsTooLong(answer.Right);

    static bool IsTooLong(string text, int longest = MostLetters)
    {
        var digits = 0;
        return text.Length > longest
            || text.AsSpan().Count('\n') > MostLines
            || text.Any(letter => (digits = char.IsDigit(letter) ? digits + 1 : 0) > MostDigits);
    }

    /// <summary>Stores the run. One that arrives a second time, because its first answer was lost, is answered like the first.</summary>
    public PracticeOutcome Store(Database db, DateTime at)
    {
        var same = db.First(
            $"SELECT points, limit_reached, questions, correct FROM practices WHERE pupil_id = {Run.Pupil} AND body_hash = {Hash}"
        );
        if (same != null)
            return new(same.Number(0), same.Flag(1), MustPass);
        var (points, limitReached) = Points.For(db, this);
        var id = db.Insert(
            $"""
            INSERT INTO practices (pupil_id, type, grade, exam_id, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash, class_id)
            VALUES ({Run.Pupil}, {Run.Type}, {Run.Grade}, {Run.Exam}, {Run.Score}, {Run.Questions}, {Run.Right}, {Run.Questions} - {Run.Right}, {Run.Seconds},
                {points}, {limitReached}, {at}, {Hash}, (SELECT class_id FROM pupils WHERE id = {Run.Pupil}))
            """
        );
        db.Run($"INSERT INTO practice_lessons (practice_id, lesson_id) SELECT {id}, id FROM lessons WHERE id IN {Lessons}");
        foreach (var (position, answer) in Run.Answers.Index())
            db.Run(
                $"""
                INSERT INTO practice_answers (practice_id, position, number, drawn_values, answer, correct_answer, is_correct, method)
                VALUES ({id}, {position} + 1, {answer.Number}, {answer.Values}, {answer.Given}, {answer.Right}, {answer.IsRight}, {answer.Method})
                """
            );
        if (points > 0)
            LevelGroups.Enter(db, Periods.Current(db), Run.Pupil);
        return new(points, limitReached, MustPass);
    }

    public bool EarnsPoints => Run.Type is PracticeType.Lesson or PracticeType.Revision;

    /// <summary>Less than half of it was right, which earns nothing.</summary>
    public bool MustPass => EarnsPoints && (Run.Questions == 0 || Run.Right * 2 < Run.Questions);
}
