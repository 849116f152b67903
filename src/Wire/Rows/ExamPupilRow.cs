namespace Vantoq.Wire;

/// <summary>One of those whom an exam is meant for, and what it has done (<see cref="ExamForms.Pupils"/>).</summary>
public sealed class ExamPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public string Name => Text(1);
    public int Avatar => Number(2);
    public string ClassName => Text(4);
    /// <summary>Hours and minutes.</summary>
    public string Time => Text(6);
    public int Attempts => Number(7);
    public int Mark => Number(8);
    public bool WasTaken => Flag(9);
}
