namespace Vantoq.App;

/// <summary>An event, which is a competition between classes, with all classes that take part.</summary>
public sealed record SchoolEvent(EventRow Row, IReadOnlyList<SchoolClass> Classes)
{
    /// <summary>The pictures that an event can have. The server stores the index of the chosen one.</summary>
    public static readonly string[] Pictures = "abacus trophy rocket runner puzzle dice chart kite castle star sun balloon".Split(' ');

    /// <summary>
    /// Reads the events from the server's rows, which contain one row for each event and class. Sorts running events first, then future ones by their
    /// start.
    /// </summary>
    public static IEnumerable<SchoolEvent> Read(ReplyRows rows) =>
        rows.Select(row => new EventRow(row))
            .GroupBy(row => row.Id)
            .Select(eventRows => new SchoolEvent(
                eventRows.First(),
                [.. eventRows.Select(row => new SchoolClass(row.ClassId, row.ClassName, row.Grade))]
            ))
            .OrderBy(schoolEvent => schoolEvent.State)
            .ThenBy(schoolEvent => schoolEvent.State == EventState.Ahead ? schoolEvent.Row.StartTime : default);

    public string Id => Row.Id;
    public string Name => Row.Name;
    public string Illustration => Pictures[(Row.PictureNumber % Pictures.Length + Pictures.Length) % Pictures.Length];
    public DateTime[] StateChangeTimes => [Row.StartTime, Row.EndTime];
    public EventState State => Row.StateAt(ServerClock.Now);

    public string StateText => Terms.Get("Event" + State);
    public string StateColour =>
        State switch
        {
            EventState.Running => Colours.Green,
            EventState.Ahead => Colours.Blue,
            EventState.Stopped => Colours.Red,
            _ => Colours.Muted,
        };

    /// <summary>The time until the event ends or, if it hasn't started yet, until it starts.</summary>
    public string RemainingTimeText =>
        State switch
        {
            EventState.Running => Terms.Format("EventEndsIn", TimeText.Duration(Row.EndTime - ServerClock.Now)),
            EventState.Ahead => Terms.Format("EventStartsIn", TimeText.Duration(Row.StartTime - ServerClock.Now)),
            _ => "",
        };

    public string TimeRangeText => TimeText.TimeRange(Row.StartTime, Row.EndTime);
    public string DateRangeText =>
        Row.StartTime.Date == Row.EndTime.Date
            ? TimeText.Date(Row.StartTime)
            : Terms.Format("FromTo", TimeText.Date(Row.StartTime), TimeText.Date(Row.EndTime));

    public RowContent ListRow => new(Name, RemainingTimeText, Illustration, StateText, StateColour) { ThirdLine = TimeRangeText };
}
