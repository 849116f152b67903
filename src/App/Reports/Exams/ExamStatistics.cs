namespace Vantoq.App;

/// <param name="passingPercent">The mark needed to pass, as a percentage of the total mark.</param>
public sealed class ExamStatistics(IReadOnlyList<int> marks, int totalMark, int passingPercent)
{
    readonly double[] markValues = [.. marks];

    /// <summary>The standard deviation of a sample: the pupils who took the exam stand for all who could take it.</summary>
    public double StandardDeviation => Statistics.SampleStandardDeviation(markValues);
    public string Modes => string.Join(", ", Statistics.Modes(markValues).Select(NumberText.Format));
    public Share PassedPupils => ShareOfMarks(mark => mark >= totalMark * passingPercent / 100.0);
    public Share FailedPupils => new(marks.Count - PassedPupils.Part, marks.Count);
    public IReadOnlyList<(MarkBand Band, Share Pupils)> PupilsPerBand =>
        [.. MarkBand.Divide(totalMark).Select(band => (band, ShareOfMarks(band.Contains)))];

    Share ShareOfMarks(Func<int, bool> condition) => new(marks.Count(condition), marks.Count);
}

/// <summary>Texts and figures for the rows of an exam's lessons, skills and difficulties.</summary>
static class ExamSkillRowExtensions
{
    public static string GetLessonTitle(this ExamSkillRow row) => AddGradeName(row, Terms.Get(row.LessonNameKey));

    public static string GetSkillTitle(this ExamSkillRow row) => AddGradeName(row, row.SkillName);

    static string AddGradeName(ExamSkillRow row, string name) => Terms.AddGradeName(name, row.Grade, ReportedExam.Current.Exam.Grade);

    public static Share CalculateRightAnswerShare(this IEnumerable<ExamSkillRow> rows) =>
        new(rows.Sum(row => row.RightAnswerCount), rows.Sum(row => row.AnswerCount));
}
