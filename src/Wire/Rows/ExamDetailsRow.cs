namespace Vantoq.Wire;

/// <summary>
/// What its author opens of an exam (<see cref="ExamEndpoints.Details"/>). The rows after the first one name its lessons, classes, levels and pupils.
/// </summary>
public sealed class ExamDetailsRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Name => Text(1);
    public ExamStatus Status => (ExamStatus)Number(5);
    public ExamType Type => (ExamType)Number(6);
    public string Description => Text(7);
    public DateTime Starts => Times.Read(Text(8));
    public DateTime Ends => Times.Read(Text(9));
    public int Grade => Number(10);
    public string Minutes => Text(11);
    public string QuestionCount => Text(12);
    public bool OpenStart => Flag(13);
    public bool OpenEnd => Flag(14);
    public bool WasStarted => Flag(15);
    public bool ForPicked => Flag(18);

    // ---- in the rows after it

    public string Kind => Text(1);
    public string Linked => Text(2);
    public string Pupils => Text(19);
}
