using System.Globalization;

namespace Vantoq.Wire;

/// <summary>
/// A finished practice or a finished attempt at an exam (<see cref="PracticeEndpoints.PracticesOfLesson"/>, <see cref="ExamTables.ResultsTable"/>).
/// </summary>
public sealed class PracticeRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public DateTime FinishedAt => Times.Parse(TextAt(0));
    public int Mark => NumberAt(1);
    public int QuestionCount => NumberAt(2);
    public int RightAnswerCount => NumberAt(3);

    /// <summary>How long the practice took, as hours, minutes and seconds, such as "00:12:30".</summary>
    public string Duration => TextAt(5);
    public int DurationSeconds => TimeSpan.TryParse(Duration, CultureInfo.InvariantCulture, out var time) ? (int)time.TotalSeconds : 0;
    public string Id => TextAt(6);
}

/// <summary>The points that a pupil gets for a practice (<see cref="PracticeEndpoints.Save"/>).</summary>
public sealed class EarnedPointsRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    /// <summary>Whether the limit of points is reached, or the result is too low for points.</summary>
    public bool IsLimited => FlagAt(0);

    /// <summary>The earned points or, if they have reached the limit, the limit.</summary>
    public string Points => TextAt(1);

    /// <summary>Whether the result is too low for points.</summary>
    public bool IsBelowPassMark => FlagAt(2);
}
