namespace Vantoq.Wire;

/// <summary>How far the pupils of a teacher are in a lesson (<see cref="CurriculumEndpoints.Lessons"/>).</summary>
public sealed class TaughtLessonRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Lesson => Text(0);
    public int Pupils => Number(1);
    public int Practised => Number(2);

    /// <summary>Of 100; nothing before the first practice.</summary>
    public int? Average => Practised > 0 ? Number(3) : null;
}
