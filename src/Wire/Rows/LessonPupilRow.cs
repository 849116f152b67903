namespace Vantoq.Wire;

/// <summary>
/// A pupil with what it has done in one lesson (<see cref="ReportEndpoints.Children"/>, <see cref="ReportEndpoints.Preparation"/>). Whoever has done nothing
/// has fewer fields.
/// </summary>
public sealed class LessonPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public bool HasPractised { get; } = fields.Count == 10;

    public string Id => Text(HasPractised ? 1 : 0);
    public string Name => Text(HasPractised ? 2 : 1);
    public int Avatar => Number(HasPractised ? 3 : 2);

    /// <summary>Empty for a child that practises at home.</summary>
    public string ClassName => Text(HasPractised ? 8 : 3).TrimStart('-');
    public string Grade => Text(HasPractised ? 9 : 4);

    public int Attempts => HasPractised ? Number(4) : 0;
    public DateTime LastAttempt => Times.Read(Text(5));

    /// <summary>The mark of the last practice, out of ten.</summary>
    public int? Mark => HasPractised ? Number(7) : null;
}
