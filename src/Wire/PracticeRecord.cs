using System.Globalization;

namespace Vantoq.Wire;

/// <summary>
/// One question of a finished run: its drawn values with its state at the end, joined by "!", what the pupil answered, and what was right.
/// Where two answers are right, <paramref name="Right"/> names both, joined by "!".
/// </summary>
public sealed record AnsweredQuestion(int Number, string Values, string Given, string Right, bool IsRight, int Method)
{
    public string[] Drawn => Values.Split('!');

    /// <summary>Which of its variants was asked.</summary>
    public int State => Math.Max(1, ReplyRow.Whole(Drawn[^1]));

    /// <summary>In an exam the question's mark, whether it was flagged, and its state once more stand behind the values.</summary>
    public AnsweredQuestion InExam(int mark, bool isFlagged) => this with { Values = $"{Values}!{mark}!{(isFlagged ? 1 : 0)}!{State}" };

    public AnsweredQuestion OutOfExam() =>
        this with
        {
            Values = string.Join('!', Drawn.SkipLast(3)),
            Mark = Drawn is [.., var mark, _, _] ? ReplyRow.Whole(mark) : 0,
        };

    /// <summary>What it was worth in an exam.</summary>
    public int Mark { get; private init; }

    /// <summary>As the program sends it.</summary>
    public string Row => ValueList.Row(Number, Values, Given, Right, IsRight, Method);

    /// <summary>Throws a <see cref="FormatException"/> for a row that is no answer.</summary>
    public static AnsweredQuestion Read(List<string?> row) =>
        row is [var number, var values, var given, var right, "True" or "False", var method]
            ? new(PracticeRecord.Whole(number), values ?? "", given ?? "", right ?? "", row[4] == "True", PracticeRecord.Whole(method))
            : throw new FormatException("An answer has six values.");

    /// <summary>
    /// As the server answers it (<see cref="PracticeEndpoints.Answers"/>): 0 its place, 1 number, 2 values, 3 the pupil's answer, 4 the right one,
    /// 5 "1" when it was right, 6 the way of answering. Rows without a place speak of lessons.
    /// </summary>
    public static List<AnsweredQuestion> Stored(IEnumerable<List<string>> rows) =>
        [
            .. rows.Where(row => row is [not "", _, _, _, _, _, _, ..])
                .Select(row => new AnsweredQuestion(ReplyRow.Whole(row[1]), row[2], row[3], row[4], row[5] == "1", ReplyRow.Whole(row[6]))),
        ];
}

/// <summary>A finished practice, or an attempt at an exam, as the program hands it to the server.</summary>
/// <param name="Score">An exam's mark. That of a practice is stored, too, but nobody reads it.</param>
public sealed record PracticeRecord(
    long Pupil,
    PracticeType Type,
    int Grade,
    int Score,
    int Questions,
    int Right,
    int Seconds,
    long? Exam = null
)
{
    public IReadOnlyList<AnsweredQuestion> Answers { get; init; } = [];

    /// <summary>The id that the server gave the attempt at an exam, so that answers to an earlier one aren't taken for this one.</summary>
    public string Attempt { get; init; } = "";

    // ---- as form fields

    public string Master => ValueList.Row(Pupil, Score, Questions, Right, Questions - Right, Time, null, (int)Type, Grade, Exam);
    public string Details => ValueList.Rows(Answers.Select(answer => answer.Row));

    /// <summary>Only exams tell their hours; a practice of more than one has more than 59 minutes.</summary>
    string Time => Type == PracticeType.Exam ? Times.Duration(Seconds) : $"{Seconds / 60:00}:{Seconds % 60:00}";

    /// <summary>Throws a <see cref="FormatException"/> for fields that are no result. Whether the numbers can be true is for the server to say.</summary>
    public static PracticeRecord Read(string master, string details)
    {
        var values = ValueList.Read(master);
        if (values is not [var pupil, var score, var questions, var right, var wrong, var time, _, var type, var grade, var exam])
            throw new FormatException("A result has ten values.");
        var result = new PracticeRecord(
            long.Parse(pupil ?? "", NumberStyles.None, CultureInfo.InvariantCulture),
            (PracticeType)Whole(type),
            Whole(grade),
            Whole(score),
            Whole(questions),
            Whole(right),
            Times.ReadDuration(time ?? ""),
            exam == null ? null : Whole(exam)
        )
        {
            Answers = [.. ValueList.ReadRows(details).Select(AnsweredQuestion.Read)],
        };
        return result.Right + Whole(wrong) == result.Questions
            ? result
            : throw new FormatException("Right and wrong answers are all there are.");
    }

    internal static int Whole(string? text) => int.Parse(text ?? "", NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
}
