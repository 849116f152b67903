namespace Vantoq.App;

/// <summary>An event with all of its classes.</summary>
public sealed record SchoolEvent(EventRow Row, IReadOnlyList<SchoolClass> Classes)
{
    /// <summary>The pictures that an event can have, in the order of their numbers.</summary>
    public static readonly string[] Pictures = "abacus trophy rocket runner puzzle dice chart kite castle star sun balloon".Split(' ');

    /// <summary>Each class has a row of its own. What runs comes first, then the next events, then the latest of those that are over.</summary>
    public static IEnumerable<SchoolEvent> Read(ReplyRows rows) =>
        rows.Select(row => new EventRow(row))
            .GroupBy(row => row.Id)
            .Select(one => new SchoolEvent(one.First(), [.. one.Select(row => new SchoolClass(row.Class, row.ClassName, row.Grade))]))
            .OrderBy(one => one.State)
            .ThenBy(one => one.State == EventState.Ahead ? one.Row.Starts : default);

    public string Id => Row.Id;
    public string Name => Row.Name;
    public string Illustration => Pictures[(Row.Picture % Pictures.Length + Pictures.Length) % Pictures.Length];
    public DateTime[] ChangeTimes => [Row.Starts, Row.Ends];
    public EventState State => Row.StateAt(ServerClock.Now);

    public string StateWord => Terms.Get("Event" + State);
    public string StateColour =>
        State switch
        {
            EventState.Running => Colours.Green,
            EventState.Ahead => Colours.Blue,
            EventState.Stopped => Colours.Red,
            _ => Colours.Faint,
        };

    /// <summary>How much time is left until the event ends or, before that, until it starts.</summary>
    public string Left =>
        State switch
        {
            EventState.Running => Terms.Filled("EventEndsIn", TimeText.Long(Row.Ends - ServerClock.Now)),
            EventState.Ahead => Terms.Filled("EventStartsIn", TimeText.Long(Row.Starts - ServerClock.Now)),
            _ => "",
        };

    /// <summary>From when to when, to the minute.</summary>
    public string Time => TimeText.FromTo(Row.Starts, Row.Ends);
    public string Days =>
        Row.Starts.Date == Row.Ends.Date
            ? TimeText.Day(Row.Starts)
            : Terms.Filled("FromTo", TimeText.Day(Row.Starts), TimeText.Day(Row.Ends));

    /// <summary>How lists show it.</summary>
    public RowLook Look => new(Name, Left, Illustration, StateWord, StateColour) { Below = Time };
}
