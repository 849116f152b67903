namespace Vantoq.App;

/// <summary>What the marks of those who took an exam say together.</summary>
/// <param name="passingGrade">In percent.</param>
public sealed class ExamStatistics(IReadOnlyList<int> marks, int total, int passingGrade)
{
    readonly double[] values = [.. marks];

    /// <summary>These pupils stand for all who could take the exam, so it is the deviation of a sample.</summary>
    public double Deviation => Statistics.SampleDeviation(values);
    public string Modes => string.Join(", ", Statistics.Modes(values).Select(NumberText.Of));
    public Share Passed => ShareWhere(mark => mark >= total * passingGrade / 100.0);
    public Share Failed => new(marks.Count - Passed.Part, marks.Count);
    public IReadOnlyList<(MarkBand Marks, Share Pupils)> Bands => [.. MarkBand.Of(total).Select(band => (band, ShareWhere(band.Holds)))];

    Share ShareWhere(Func<int, bool> which) => new(marks.Count(which), marks.Count);
}

/// <summary>The answers to the questions of an exam's lessons, skills and difficulties.</summary>
static class ExamAnswers
{
    public static string LessonTitle(this ExamSkillRow row) => NameWithGrade(row, Terms.Get(row.LessonKey));

    public static string SkillTitle(this ExamSkillRow row) => NameWithGrade(row, row.SkillName);

    static string NameWithGrade(ExamSkillRow row, string name) => Terms.OfGrade(name, row.Grade, ReportedExam.Opened.Exam.Grade);

    public static Share Right(this IEnumerable<ExamSkillRow> rows) => new(rows.Sum(row => row.Right), rows.Sum(row => row.Answers));
}
