using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>A school's events for its staff: made, changed, stopped and followed from here.</summary>
public sealed class Events : ListScreen<SchoolEvent>
{
    static AS_AccountInfo Me => SignedIn.Account;
    static bool TeachersMay => SchoolsFeaturesSettings.allowTeachersEditEvents == "1";
    static bool MayAdd => EventRights.MayAdd(SignedIn.Type, TeachersMay);

    static bool MayChange(SchoolEvent one) =>
        EventRights.MayChange(SignedIn.Type, one.Row.Author == Me["id"], one.Row.IsAuthorsOnly, TeachersMay);

    protected override TermOrName TitleTerm => "Events";
    protected override string Home => Screens.Home;
    protected override ListPlan<SchoolEvent> Plan =>
        new()
        {
            Term = "Events",
            KeepsOrder = true,
            EmptyTerm = "NoEvents",
            EmptyIllustration = "calendar",
            Id = one => one.Id,
            Add = MayAdd ? () => EventsEditor.Open(this, null) : null,
            SettingsKey = Screens.Events,
            SearchText = one => one.Name,
            Row = one => one.Look,
            HasLineBelow = true,
            Filters =
            [
                new("AllStates", one => one.StateWord) { Order = one => one.State },
                new("AllGrades", one =>
                    one.Classes.Select(group => new FilterOption(BadgeInfoMgr.GradeName(group.Grade), SchoolClass.GradeNumber(group.Grade)))
                ),
                new("AllClasses", one => one.Classes.Select(group => group.Option)),
            ],
            Open = one => EventsScoreboard.Open(panel, one, Load),
            Menu = Actions,
            Bulk = MayAdd ? OnAndOff : [],
        };

    BulkAction<SchoolEvent>[] OnAndOff =>
        [
            new("EventStatus_Active", events => Switch(events, on: true)),
            new("EventStatus_NotActive", events => Switch(events, on: false), Colours.Red),
        ];

    protected override void Ask(Action<string> callback) =>
        ServerClock.Ask(callback, next => EventsController.TryGetEvents(Me, Me["id"] ?? "", results, next));

    protected override IEnumerable<SchoolEvent> Read(ReplyRows rows) => SchoolEvent.Read(rows);

    protected override Func<SchoolEvent, DateTime[]> ChangeTimes => one => one.ChangeTimes;

    MenuEntry[] Actions(SchoolEvent one) =>
        [new("EventResults", () => EventsScoreboard.Open(panel, one, Load)), .. MayChange(one) ? Changes(one) : []];

    MenuEntry[] Changes(SchoolEvent one) =>
        [
            new("Edit", () => EventsEditor.Open(this, one)),
            one.Row.IsActive
                ? new("EventStatus_NotActive", () => Switch([one], on: false), Colours.Red)
                : new("EventStatus_Active", () => Switch([one], on: true)),
            new("Delete the Event", () => Drop(one), Colours.Red),
        ];

    void Drop(SchoolEvent one) =>
        Sure(
            [one],
            "Delete the Event",
            Terms.Filled("sureDeleteEvent", one.Name),
            callback => EventsController.TryDropEvent(Me, one.Id, [], callback),
            Colours.Red
        );

    /// <summary>Events of others are left as they are.</summary>
    void Switch(IReadOnlyList<SchoolEvent> events, bool on)
    {
        List<SchoolEvent> able = [.. events.Where(one => MayChange(one) && one.Row.IsActive != on)];
        if (able.Count == 0)
        {
            Popup.Show(Message(on ? "EventStatus_Active" : "EventStatus_NotActive", "EventsNothingToChange", Illustration("lock", 170)));
            return;
        }
        var names = NameSummary.Of(able.Select(one => one.Name));
        Sure(
            events,
            on ? "EventStatus_Active" : "EventStatus_NotActive",
            able.Count == 1
                ? Terms.Filled(on ? "sureActivateEvent" : "sureStopEvent", names)
                : Terms.Filled(on ? "startEvent_2" : "stopEvent_2", names),
            callback => EventsController.EventStatus_Active(Me, string.Join(',', able.Select(one => one.Id)), on ? "1" : "0", [], callback),
            on ? Colours.Blue : Colours.Red
        );
    }

    void Sure(IReadOnlyList<SchoolEvent> events, string title, string text, Action<Action<string>> request, string colour) =>
        Popup.Show(
            Question(
                title,
                text,
                title,
                () => panel.Send(request, () => LoadAfter(events), refused: message => EventsScoreboard.IsGone(message, Load)),
                picture: Illustration("bell", 170),
                colour: colour
            )
        );
}
