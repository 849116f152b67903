namespace Vantoq.Wire;

/// <summary>A skill that lessons build on (<see cref="PracticeEndpoints.Preparation"/>): 0 id, 1 its name, "-" and the grade, 2 the pupil's mark out of 100.</summary>
public sealed class SkillRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public string Name => Text(1).Split('-')[0].Trim();
    public string Grade => Text(1).Split('-')[^1].Trim();

    /// <summary>Nothing before the first question on it.</summary>
    public int? Mark => Number(2) is >= 0 and var mark ? mark : null;
}

/// <summary>A question on a skill, and the lesson to which it belongs.</summary>
public sealed class SkillQuestionRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Question => Text(0);
    public string Lesson => Text(1);
    public string Skill => Text(2);
}
