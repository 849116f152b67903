namespace Vantoq.Wire;

public enum EventState
{
    Running,

    /// <summary>The event hasn't started yet.</summary>
    Ahead,
    Over,
    Stopped,
}

/// <summary>
/// An event and one of its classes: an event with three classes has three rows. Read from <see cref="EventEndpoints.EventsForStaff"/>, and from
/// <see cref="EventEndpoints.EventsForPupil"/>, which lacks the last columns. <see cref="NotificationEndpoints.EventNotifications"/> only sends id and
/// name.
/// </summary>
public sealed class EventRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Id => TextAt(0);
    public string Name => TextAt(1);
    public string AuthorId => TextAt(2);
    public DateTime StartTime => Times.Parse(TextAt(4));
    public DateTime EndTime => Times.Parse(TextAt(5));
    public int PictureNumber => NumberAt(6);
    public bool IsActive => FlagAt(7);
    public string ClassId => TextAt(8);
    public string Grade => TextAt(9);
    public string ClassName => TextAt(10);

    public bool IsOnlyEditableByAuthor => FlagAt(13);

    public EventState StateAt(DateTime time) =>
        !IsActive ? EventState.Stopped
        : time < StartTime ? EventState.Ahead
        : time < EndTime ? EventState.Running
        : EventState.Over;
}
