namespace Vantoq.Wire;

/// <summary>A class to which somebody can give exams (<see cref="PupilEndpoints.ClassesOfStaff"/>).</summary>
public sealed class TaughtClassRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Grade => Text(0);
    public string Id => Text(1);
    public string Name => Text(2);
}
