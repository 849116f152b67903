namespace Vantoq.Wire;

/// <summary>
/// The default settings of a school's new exams (<see cref="ExamEndpoints.SchoolDefaults"/>, <see cref="ExamEndpoints.NewExamDefaults"/>). The first
/// six columns say whose settings these are.
/// </summary>
public sealed class ExamDefaultsRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    const int FirstSettingColumn = 6;
    static int SettingCount => ExamSettings.Default.Values.Count;

    public ExamSettings Settings => ExamSettings.Parse(Enumerable.Range(FirstSettingColumn, SettingCount).Select(TextAt));

    /// <summary>How many exams the user has made so far. Only <see cref="ExamEndpoints.NewExamDefaults"/> sends this column.</summary>
    public int OwnExamCount => NumberAt(FirstSettingColumn + SettingCount);
}
