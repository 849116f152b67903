namespace Vantoq.Wire;

/// <summary>The summary of an exam's results: author, average, lowest and highest mark (<see cref="ExamEndpoints.Summary"/>).</summary>
public sealed class ExamSummaryRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    /// <summary>The name of the exam's author, or the user name of an author without a name.</summary>
    public string AuthorName => TextAt(1) is { Length: > 0 } name ? name : TextAt(0);
    public int TotalMark => NumberAt(2);

    /// <summary>The average of the exam's marks, not rounded.</summary>
    public string AverageMark => TextAt(3);
    public int LowestMark => NumberAt(4);
    public int HighestMark => NumberAt(5);

    /// <summary>The percentage of the total mark that a pupil needs to pass.</summary>
    public int PassingPercent => NumberAt(6);

    public bool HasPassed(int mark) => 100 * mark >= PassingPercent * TotalMark;

    /// <summary>The download address of the school's logo; "-" if the school has none.</summary>
    public string SchoolLogoAddress => TextAt(7);

    /// <summary>Which of a pupil's attempts counts, such as the best or the last.</summary>
    public GradeCalculation GradeCalculation => (GradeCalculation)NumberAt(9);
}

/// <summary>How many pupils an exam has (<see cref="ExamEndpoints.PupilCounts"/>).</summary>
public sealed class PupilCountRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    /// <summary>Which pupils are counted: "1" all, "2" those who took the exam, "3" those who were absent.</summary>
    public string PupilKind => TextAt(0);
    public string Count => TextAt(1);
}

/// <summary>A pupil who hasn't taken an exam (<see cref="ExamEndpoints.AbsentPupils"/>).</summary>
public sealed class AbsentPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Name => TextAt(1);
    public int Avatar => NumberAt(2);
    public string Grade => TextAt(3);
    public string ClassName => TextAt(5);
}

/// <summary>How many answers were right in an exam's questions of one skill and difficulty (<see cref="ExamEndpoints.SkillResults"/>).</summary>
public sealed class ExamSkillRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string LessonId => TextAt(0);
    public string LessonNameKey => TextAt(1);
    public string SkillId => TextAt(2);
    public string SkillName => TextAt(3);
    public string DifficultyId => TextAt(4);
    public string DifficultyName => TextAt(5);
    public int RightAnswerCount => NumberAt(6);
    public int AnswerCount => NumberAt(7);

    /// <summary>The grade in which the lesson is taught.</summary>
    public string Grade => TextAt(10);
}

/// <summary>
/// Whether a pupil has answered at least half of an exam's questions of one lesson and difficulty right
/// (<see cref="ExamEndpoints.PupilsPassingLesson"/>).
/// </summary>
public sealed class LessonPassRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string PupilName => TextAt(1);
    public string Grade => TextAt(2);
    public string ClassName => TextAt(3);
    public int Avatar => NumberAt(4);
    public bool HasPassed => FlagAt(5);
    public bool HasLeft => FlagAt(6);
}

/// <summary>How many of an exam's questions of one skill a pupil has answered right (<see cref="ExamEndpoints.PupilAnswersOfSkill"/>).</summary>
public sealed class SkillAnswersRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string PupilId => TextAt(0);
    public string PupilName => TextAt(1);
    public string Grade => TextAt(2);
    public string ClassName => TextAt(3);
    public int RightAnswerCount => NumberAt(4);

    /// <summary>How many questions of the skill the pupil was asked.</summary>
    public int QuestionCount => NumberAt(6);
    public bool HasLeft => FlagAt(7);
}
