namespace Vantoq.Wire;

/// <summary>One of those whom an exam is meant for, and what it has done (<see cref="ExamForms.Pupils"/>).</summary>
public sealed class ExamPupilRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public string Name => Text(1);
    public int Avatar => Number(2);
    public string ClassName => Text(4);
    /// <summary>When the last attempt was handed in, of somebody who took it.</summary>
    public DateTime LastAttempt => Times.Read(Text(5));
    /// <summary>How long all attempts took; it travels as hours and minutes, "0:25".</summary>
    public int Minutes => Text(6).Split(':') is [var hours, var minutes, ..] ? Whole(hours) * 60 + Whole(minutes) : 0;
    public int Attempts => Number(7);
    public int Mark => Number(8);
    public bool WasTaken => Flag(9);
}
