namespace Vantoq.App;

/// <summary>The events of a pupil's class.</summary>
public sealed class EventsStudnt : ListScreen<SchoolEvent>
{
    protected override TermOrName TitleTerm => "Events";
    protected override string Home => Screens.PupilHome;
    protected override ListPlan<SchoolEvent> Plan =>
        new()
        {
            Term = "Events",
            KeepsOrder = true,
            EmptyTerm = "NoEvents",
            EmptyIllustration = "calendar",
            SettingsKey = Screens.EventsOfPupil,
            Row = one => one.Look,
            HasLineBelow = true,
            Filters = [new("AllStates", one => one.StateWord) { Order = one => one.State }],
            Open = one => EventsScoreboard.Open(panel, one, Load),
        };

    protected override void Ask(Action<string> callback) =>
        ServerClock.Ask(callback, next => EventsController.TryGetEventsForStudnt(SignedIn.Account, SignedIn.Pupil.Account, results, next));

    protected override IEnumerable<SchoolEvent> Read(ReplyRows rows)
    {
        List<SchoolEvent> events = [.. SchoolEvent.Read(rows)];
        EventNotices.See(SignedIn.Pupil.Id, events.Where(one => one.State == EventState.Running).Select(one => one.Id));
        return events;
    }

    protected override Func<SchoolEvent, DateTime[]> ChangeTimes => one => one.ChangeTimes;
}
