/*
 * Supplies the pupil's event list to the generic list screen: the request, the parsing of its
 * reply and the display settings. Parsing also records running events as seen.
 */
namespace Vantoq.App;

/// <summary>
/// The pupil's list of events: those in which the pupil's class takes part, and those in which the pupil has earned points for an earlier class.
/// </summary>
public sealed class EventsStudnt : ListScreen<SchoolEvent>
{
    protected override TermOrLiteral Title => "Events";
    protected override string ReturnScene => Screens.PupilHome;
    /// <summary>
    /// KeepsOrder matters because SchoolEvent.Read has already sorted by state and start. The
    /// filter likewise sorts by the state's enum value, not its text.
    /// </summary>
    protected override ListDefinition<SchoolEvent> Definition =>
        new()
        {
            Term = "Events",
            KeepsOrder = true,
            EmptyListTerm = "NoEvents",
            EmptyListIllustration = "calendar",
            StateKey = Screens.EventsOfPupil,
            ContentOf = schoolEvent => schoolEvent.ListRow,
            HasThirdLine = true,
            Filters = [new("AllStates", schoolEvent => schoolEvent.StateText) { SortKeyOf = schoolEvent => schoolEvent.State }],
            OnOpen = schoolEvent => EventsScoreboard.Open(loadingPanel, schoolEvent, LoadItems),
        };

    /// <summary>
    /// Goes through ServerClock because each event's state and remaining time are computed from
    /// ServerClock.Now.
    /// </summary>
    protected override void SendRequest(Action<string> callback) =>
        ServerClock.Synchronize(callback, onSynchronized =>
            EventsController.TryGetEventsForStudnt(CurrentUser.Account, CurrentUser.Pupil.AccountId, replyRows, onSynchronized)
        );

    protected override IEnumerable<SchoolEvent> ReadItems(ReplyRows rows)
    {
        // Read is lazy; without this copy, marking and display would each parse and sort the rows
        // again.
        List<SchoolEvent> events = [.. SchoolEvent.Read(rows)];
        // An event still ahead isn't marked here until a load after its start.
        SeenEvents.MarkAsSeen(
            CurrentUser.Pupil.Id,
            events.Where(schoolEvent => schoolEvent.State == EventState.Running).Select(schoolEvent => schoolEvent.Id)
        );
        return events;
    }

    protected override Func<SchoolEvent, DateTime[]> StateChangeTimesOf => schoolEvent => schoolEvent.StateChangeTimes;
}
