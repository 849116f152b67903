namespace Vantoq.Wire;

/// <summary>A lesson that the school has closed for its pupils (<see cref="CurriculumEndpoints.Lessons"/>).</summary>
public sealed class ClosedLessonRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string LessonId => TextAt(0);

    /// <summary>Who has closed the lesson. Column 1 holds "name,account type,avatar" for each person, separated by "#".</summary>
    public IEnumerable<(string Name, AccountType Type, string Avatar)> ClosedBy =>
        TextAt(1)
            .Split('#', StringSplitOptions.RemoveEmptyEntries)
            .Select(person => person.Split(','))
            .Select(parts => (parts[0], (AccountType)ParseInteger(parts[1]), parts[2]));
}
