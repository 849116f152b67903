namespace Vantoq.Wire;

/// <summary>What a school's exams begin with (<see cref="ExamEndpoints.Defaults"/>, <see cref="ExamEndpoints.NewExam"/>), behind columns that say whose settings these are.</summary>
public sealed class ExamDefaultsRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    const int First = 6;
    static int Count => ExamSettings.Default.Values.Count;

    public ExamSettings Settings => ExamSettings.Read(Enumerable.Range(First, Count).Select(Text));

    /// <summary>Before a new exam: how many its author has made.</summary>
    public int OwnExams => Number(First + Count);
}
