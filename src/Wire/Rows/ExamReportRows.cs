namespace Vantoq.Wire;

/// <summary>An exam on the whole (<see cref="ExamEndpoints.Summary"/>).</summary>
public sealed class ExamSummaryRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    /// <summary>Who made it: the name, or the user name of somebody without one.</summary>
    public string Author => Text(1) is { Length: > 0 } name ? name : Text(0);
    public int TotalMark => Number(2);

    /// <summary>With all its decimals.</summary>
    public string Average => Text(3);
    public int Lowest => Number(4);
    public int Highest => Number(5);

    /// <summary>Of a hundred.</summary>
    public int PassingGrade => Number(6);

    public bool HasPassed(int mark) => 100 * mark >= PassingGrade * TotalMark;

    public string PictureAddress => Text(7);

    /// <summary>Which of several attempts counts.</summary>
    public GradeCalculation Calculation => (GradeCalculation)Number(9);
}

/// <summary>Somebody who hasn't taken an exam (<see cref="ExamEndpoints.Absent"/>).</summary>
public sealed class AbsentPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Name => Text(1);
    public int Avatar => Number(2);
    public string Grade => Text(3);
    public string ClassName => Text(5);
}

/// <summary>How the questions of one skill and difficulty were answered (<see cref="ExamEndpoints.Skills"/>).</summary>
public sealed class ExamSkillRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Lesson => Text(0);
    public string LessonKey => Text(1);
    public string Skill => Text(2);
    public string SkillName => Text(3);
    public string Difficulty => Text(4);
    public string DifficultyName => Text(5);
    public int Right => Number(6);
    public int Answers => Number(7);

    /// <summary>Of the lesson, and so of its skills.</summary>
    public string Grade => Text(10);
}

/// <summary>A pupil who has passed a skill of an exam, or not (<see cref="ExamEndpoints.SkillStatus"/>).</summary>
public sealed class SkillPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Name => Text(1);
    public string Grade => Text(2);
    public string ClassName => Text(3);
    public int Avatar => Number(4);
    public bool HasPassed => Flag(5);
    public bool HasLeft => Flag(6);
}

/// <summary>How many answers of a skill a pupil has got right in an exam (<see cref="ExamEndpoints.SkillAnswers"/>).</summary>
public sealed class SkillAnswersRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Pupil => Text(0);
    public string Name => Text(1);
    public string Grade => Text(2);
    public string ClassName => Text(3);
    public int Right => Number(4);

    /// <summary>How many questions of the skill the pupil was asked.</summary>
    public int Answers => Number(6);
    public bool HasLeft => Flag(7);
}
