namespace Vantoq.Wire;

/// <summary>
/// A skill that a lesson builds on (<see cref="PracticeEndpoints.PreparationResults"/>). Column 1 holds the skill's name and grade, joined by "-".
/// </summary>
public sealed class SkillRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public string Name => TextAt(1).Split('-')[0].Trim();
    public string Grade => TextAt(1).Split('-')[^1].Trim();

    /// <summary>The pupil's mark in the skill, out of 100; null before the pupil's first question on the skill.</summary>
    public int? Mark => NumberAt(2) is >= 0 and var mark ? mark : null;
}

/// <summary>A question on a skill, and the lesson that contains the question.</summary>
public sealed class SkillQuestionRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string QuestionId => TextAt(0);
    public string LessonId => TextAt(1);
    public string SkillId => TextAt(2);
}
