namespace Vantoq.Wire;

public enum EventState
{
    Running,
    Ahead,
    Over,
    Stopped,
}

/// <summary>
/// An event with one of its classes; it has a row for each (<see cref="EventEndpoints.OfStaff"/>, and without the last columns
/// <see cref="EventEndpoints.OfPupil"/>).
/// </summary>
public sealed class EventRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => Text(0);
    public string Name => Text(1);
    public string Author => Text(2);
    public DateTime Starts => Times.Read(Text(4));
    public DateTime Ends => Times.Read(Text(5));
    public int Picture => Number(6);
    public bool IsActive => Flag(7);
    public string Class => Text(8);
    public string Grade => Text(9);
    public string ClassName => Text(10);

    /// <summary>Nobody but its author may change it.</summary>
    public bool IsAuthorsOnly => Flag(13);

    public EventState StateAt(DateTime now) =>
        !IsActive ? EventState.Stopped
        : now < Starts ? EventState.Ahead
        : now < Ends ? EventState.Running
        : EventState.Over;
}
