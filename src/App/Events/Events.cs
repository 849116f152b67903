/*
 * Supplies the list screen with its rows, filters, menus and actions for events, and decides which
 * of them the user gets. SendRequest fills the reply rows and ReadItems turns them into events.
 * Every change to existing events here, whether from a menu or the bulk actions, ends in Confirm,
 * which asks first, sends the request and then reloads. Creating and editing are left to
 * EventsEditor, and the results to EventsScoreboard.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The staff's list of events, which are competitions between classes. Staff create, change, stop and delete them here.</summary>
public sealed class Events : ListScreen<SchoolEvent>
{
    static AS_AccountInfo Account => CurrentUser.Account;
    /// <summary>
    /// The setting is text, and only "1" grants the right; any other value, an empty one included,
    /// denies it.
    /// </summary>
    static bool TeachersMayEdit => SchoolsFeaturesSettings.allowTeachersEditEvents == "1";
    static bool MayAdd => EventRights.MayAdd(CurrentUser.Type, TeachersMayEdit);

    /// <summary>
    /// Decided for each event, since it depends on its author and on whether only the author may
    /// edit it. MayAdd, in contrast, depends only on the user's role and the setting.
    /// </summary>
    static bool MayChange(SchoolEvent schoolEvent) =>
        EventRights.MayChange(
            CurrentUser.Type,
            schoolEvent.Row.AuthorId == Account["id"],
            schoolEvent.Row.IsOnlyEditableByAuthor,
            TeachersMayEdit
        );

    protected override TermOrLiteral Title => "Events";
    protected override string ReturnScene => Screens.Home;
    /// <summary>
    /// Built anew on each read, so the rights are those of that moment. The bulk actions need only
    /// MayAdd, because SetActive later leaves out each event that the user may not change.
    /// </summary>
    protected override ListDefinition<SchoolEvent> Definition =>
        new()
        {
            Term = "Events",
            KeepsOrder = true,
            EmptyListTerm = "NoEvents",
            EmptyListIllustration = "calendar",
            IdOf = schoolEvent => schoolEvent.Id,
            OnAdd = MayAdd ? () => EventsEditor.Open(this, null) : null,
            StateKey = Screens.Events,
            SearchTextOf = schoolEvent => schoolEvent.Name,
            ContentOf = schoolEvent => schoolEvent.ListRow,
            HasThirdLine = true,
            Filters =
            [
                new("AllStates", schoolEvent => schoolEvent.StateText) { SortKeyOf = schoolEvent => schoolEvent.State },
                new("AllGrades", schoolEvent =>
                    schoolEvent.Classes.Select(schoolClass => new FilterOption(
                        BadgeInfoMgr.GradeName(schoolClass.Grade),
                        SchoolClass.ParseGradeNumber(schoolClass.Grade)
                    ))
                ),
                new("AllClasses", schoolEvent => schoolEvent.Classes.Select(schoolClass => schoolClass.FilterOption)),
            ],
            OnOpen = schoolEvent => EventsScoreboard.Open(loadingPanel, schoolEvent, LoadItems),
            MenuOf = MenuOf,
            BulkActions = MayAdd ? StatusActions : [],
        };

    BulkAction<SchoolEvent>[] StatusActions =>
        [
            new("EventStatus_Active", events => SetActive(events, isActive: true)),
            new("EventStatus_NotActive", events => SetActive(events, isActive: false), Colours.Red),
        ];

    /// <summary>
    /// Synchronize hands over a callback of its own, and TryGetEvents must report to that one
    /// instead of the outer callback, or the synchronisation would miss the reply.
    /// </summary>
    protected override void SendRequest(Action<string> callback) =>
        ServerClock.Synchronize(callback, onSynchronized =>
            EventsController.TryGetEvents(Account, Account["id"] ?? "", replyRows, onSynchronized)
        );

    protected override IEnumerable<SchoolEvent> ReadItems(ReplyRows rows) => SchoolEvent.Read(rows);

    protected override Func<SchoolEvent, DateTime[]> StateChangeTimesOf => schoolEvent => schoolEvent.StateChangeTimes;

    /// <summary>
    /// Everybody on this screen can open the results; the other entries appear only if MayChange
    /// allows them.
    /// </summary>
    MenuEntry[] MenuOf(SchoolEvent schoolEvent) =>
        [
            new("EventResults", () => EventsScoreboard.Open(loadingPanel, schoolEvent, LoadItems)),
            .. MayChange(schoolEvent) ? ChangeEntriesOf(schoolEvent) : [],
        ];

    /// <summary>
    /// Offers only the switch to the opposite state, so a running event can't be started again from
    /// its menu.
    /// </summary>
    MenuEntry[] ChangeEntriesOf(SchoolEvent schoolEvent) =>
        [
            new("Edit", () => EventsEditor.Open(this, schoolEvent)),
            schoolEvent.Row.IsActive
                ? new("EventStatus_NotActive", () => SetActive([schoolEvent], isActive: false), Colours.Red)
                : new("EventStatus_Active", () => SetActive([schoolEvent], isActive: true)),
            new("Delete the Event", () => DeleteEvent(schoolEvent), Colours.Red),
        ];

    /// <summary>
    /// Has no check of rights, because the menu offers it only for events that pass MayChange. Call
    /// it from elsewhere only after the same check.
    /// </summary>
    void DeleteEvent(SchoolEvent schoolEvent) =>
        Confirm(
            [schoolEvent],
            "Delete the Event",
            Terms.Format("sureDeleteEvent", schoolEvent.Name),
            callback => EventsController.TryDropEvent(Account, schoolEvent.Id, [], callback),
            Colours.Red
        );

    /// <summary>Starts or stops several events after a confirmation. Skips events that the user isn't allowed to change.</summary>
    void SetActive(IReadOnlyList<SchoolEvent> events, bool isActive)
    {
        // Events already in the wanted state are left out too. If five events are picked to be
        // started, three are active and one of the others is locked for the user, only one
        // remains.
        List<SchoolEvent> changeableEvents =
        [
            .. events.Where(schoolEvent => MayChange(schoolEvent) && schoolEvent.Row.IsActive != isActive),
        ];
        // Stops here so that no confirmation without names and no request without ids can follow.
        if (changeableEvents.Count == 0)
        {
            Popup.Show(
                MessagePopup(isActive ? "EventStatus_Active" : "EventStatus_NotActive", "EventsNothingToChange", Illustration("lock", 170))
            );
            return;
        }
        var names = NameSummary.JoinWithCommas(changeableEvents.Select(schoolEvent => schoolEvent.Name));
        // The question and the request cover only the changeable events, while the whole selection
        // is handed on for the reload. A single event has its own wording; several share one
        // sentence with their names joined by commas.
        Confirm(
            events,
            isActive ? "EventStatus_Active" : "EventStatus_NotActive",
            changeableEvents.Count == 1
                ? Terms.Format(isActive ? "sureActivateEvent" : "sureStopEvent", names)
                : Terms.Format(isActive ? "startEvent_2" : "stopEvent_2", names),
            callback =>
                EventsController.EventStatus_Active(
                    Account,
                    string.Join(',', changeableEvents.Select(schoolEvent => schoolEvent.Id)),
                    isActive ? "1" : "0",
                    [],
                    callback
                ),
            isActive ? Colours.Blue : Colours.Red
        );
    }

    /// <summary>
    /// Sends the request only once the user has agreed. If the server refuses because the event is
    /// gone or may no longer be changed, HandleMissingEvent explains this and reloads the list; it
    /// returns false for other messages.
    /// </summary>
    void Confirm(IReadOnlyList<SchoolEvent> events, string titleTerm, string text, Action<Action<string>> request, string colour) =>
        Popup.Show(
            ConfirmationPopup(
                titleTerm,
                text,
                titleTerm,
                () =>
                    loadingPanel.Send(
                        request,
                        () => ReloadAfterAction(events),
                        handleRefusal: message => EventsScoreboard.HandleMissingEvent(message, LoadItems)
                    ),
                picture: Illustration("bell", 170),
                colour: colour
            )
        );
}
