using System.Globalization;

namespace Vantoq.Wire;

/// <summary>
/// A question of a finished practice or exam, with the pupil's answer. <paramref name="DrawnValues"/> holds the question's random values and then the
/// number of its variant, joined by "!". If two answers are right, <paramref name="RightAnswer"/> holds both, joined by "!".
/// </summary>
public sealed record AnsweredQuestion(
    int QuestionId,
    string DrawnValues,
    string PupilAnswer,
    string RightAnswer,
    bool IsRight,
    int AnswerMethod
)
{
    public string[] DrawnValueList => DrawnValues.Split('!');

    /// <summary>The number of the question's variant, from 1 on. It is the last of the drawn values.</summary>
    public int Variant => Math.Max(1, ReplyRow.ParseInteger(DrawnValueList[^1]));

    /// <summary>
    /// Appends the three values that only exams store: the question's mark, whether the pupil has flagged the question, and the variant again.
    /// </summary>
    public AnsweredQuestion WithExamValues(int mark, bool isFlagged) =>
        this with
        {
            DrawnValues = $"{DrawnValues}!{mark}!{(isFlagged ? 1 : 0)}!{Variant}",
        };

    /// <summary>Removes the values that <see cref="WithExamValues"/> has appended, and keeps the mark.</summary>
    public AnsweredQuestion WithoutExamValues() =>
        this with
        {
            DrawnValues = string.Join('!', DrawnValueList.SkipLast(3)),
            Mark = DrawnValueList is [.., var mark, _, _] ? ReplyRow.ParseInteger(mark) : 0,
        };

    /// <summary>The question's mark in an exam, read by <see cref="WithoutExamValues"/>.</summary>
    public int Mark { get; private init; }

    /// <summary>The answer as a row of a request (<see cref="ValueList"/>).</summary>
    public string FormattedRow => ValueList.FormatRow(QuestionId, DrawnValues, PupilAnswer, RightAnswer, IsRight, AnswerMethod);

    /// <summary>
    /// Reads an answer from a row of a request. Throws a <see cref="FormatException"/> if the row is invalid, or an
    /// <see cref="OverflowException"/> if a number is too large.
    /// </summary>
    public static AnsweredQuestion Read(List<string?> row) =>
        row is [var questionId, var values, var pupilAnswer, var rightAnswer, "True" or "False", var answerMethod]
            ? new(
                PracticeRecord.ParseInteger(questionId),
                values ?? "",
                pupilAnswer ?? "",
                rightAnswer ?? "",
                row[4] == "True",
                PracticeRecord.ParseInteger(answerMethod)
            )
            : throw new FormatException("An answer has six values.");

    /// <summary>
    /// Reads answers from a reply (<see cref="PracticeEndpoints.Answers"/>). Columns: 0 position, 1 question, 2 drawn values, 3 the pupil's answer, 4
    /// the right answer, 5 "1" if the pupil was right, 6 way of answering. Rows without a position are about lessons and skipped.
    /// </summary>
    public static List<AnsweredQuestion> ReadStoredAnswers(IEnumerable<List<string>> rows) =>
        [
            .. rows.Where(row => row is [not "", _, _, _, _, _, _, ..])
                .Select(row => new AnsweredQuestion(
                    ReplyRow.ParseInteger(row[1]),
                    row[2],
                    row[3],
                    row[4],
                    row[5] == "1",
                    ReplyRow.ParseInteger(row[6])
                )),
        ];
}

/// <summary>The result of a finished practice or of an attempt at an exam, which the program sends to the server.</summary>
/// <param name="Score">The mark of an exam, which the server calculates again. The score of a practice is stored, but not used.</param>
public sealed record PracticeRecord(
    long PupilId,
    PracticeType Type,
    int Grade,
    int Score,
    int QuestionCount,
    int RightAnswerCount,
    int DurationSeconds,
    long? ExamId = null
)
{
    public IReadOnlyList<AnsweredQuestion> Answers { get; init; } = [];

    /// <summary>The id of the attempt at an exam; empty for a practice. The server needs it to tell this attempt from earlier ones.</summary>
    public string AttemptId { get; init; } = "";

    // ---- form fields of the request

    /// <summary>The result without its answers, as a row of ten values. The seventh value is unused.</summary>
    public string SummaryRow =>
        ValueList.FormatRow(
            PupilId,
            Score,
            QuestionCount,
            RightAnswerCount,
            QuestionCount - RightAnswerCount,
            Duration,
            null,
            (int)Type,
            Grade,
            ExamId
        );
    public string AnswerRows => ValueList.JoinRows(Answers.Select(answer => answer.FormattedRow));

    /// <summary>The duration as "01:15:00" for an exam, but without hours as "75:00" for a practice.</summary>
    string Duration =>
        Type == PracticeType.Exam ? Times.FormatDuration(DurationSeconds) : $"{DurationSeconds / 60:00}:{DurationSeconds % 60:00}";

    /// <summary>
    /// Reads a result from form fields. Throws a <see cref="FormatException"/> if they are invalid, or an <see cref="OverflowException"/> if a
    /// number is too large.
    /// </summary>
    public static PracticeRecord Read(string summaryRow, string answerRows)
    {
        var values = ValueList.ParseSingleRow(summaryRow);
        if (
            values
            is not [
                var pupilId,
                var score,
                var questionCount,
                var rightAnswerCount,
                var wrongAnswerCount,
                var duration,
                _,
                var type,
                var grade,
                var examId,
            ]
        )
            throw new FormatException("A result has ten values.");
        var result = new PracticeRecord(
            long.Parse(pupilId ?? "", NumberStyles.None, CultureInfo.InvariantCulture),
            (PracticeType)ParseInteger(type),
            ParseInteger(grade),
            ParseInteger(score),
            ParseInteger(questionCount),
            ParseInteger(rightAnswerCount),
            Times.ParseDuration(duration ?? ""),
            examId == null ? null : ParseInteger(examId)
        )
        {
            Answers = [.. ValueList.ParseRows(answerRows).Select(AnsweredQuestion.Read)],
        };
        return result.RightAnswerCount + ParseInteger(wrongAnswerCount) == result.QuestionCount
            ? result
            : throw new FormatException("Right and wrong answers are all there are.");
    }

    internal static int ParseInteger(string? text) => int.Parse(text ?? "", NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
}
