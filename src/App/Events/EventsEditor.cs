using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>The form for an event: its name and picture, when it is, and which classes take part.</summary>
static class EventsEditor
{
    static AS_AccountInfo Me => SignedIn.Account;

    /// <param name="edited">Nothing for a new event.</param>
    /// <param name="saved">What follows in place of reading the list anew.</param>
    public static void Open(ListScreen<SchoolEvent> events, SchoolEvent? edited, Action? saved = null)
    {
        ReplyRows rows = [];
        events.panel.Send(told => EventsController.TryGetClassesForEvent(Me, Me["id"] ?? "", RoleOf(SignedIn.Type), SignedIn.SchoolId, rows, told),
            () => Show(events, edited, rows.ConvertAll(row => new SchoolClass(row[0], row[1], row[2])), saved ?? events.Load));
    }
    static int RoleOf(AccountType? type) => type is >= AccountType.Teacher and var staff ? staff - AccountType.Teacher + 1 : -1;

    static void Show(ListScreen<SchoolEvent> events, SchoolEvent? edited, List<SchoolClass> classes, Action saved)
    {
        var hour = ServerClock.Now.Date.AddHours(ServerClock.Now.Hour + 1);
        var name = Entry("name").Required().With(field => (field.Value, field.MaxLength) = (edited?.Name ?? "", 100));
        MomentField starts = new("starts", edited?.Row.Starts ?? hour), ends = new MomentField("ends", edited?.Row.Ends ?? hour.AddDays(7)).After(starts);
        // classes that somebody else has invited stay, unless they are taken out
        List<SchoolClass> before = [.. edited?.Classes ?? []];
        var invited = new PickField<SchoolClass>("classes", "Classes", SchoolClass.Plan) { Items = [.. classes.UnionBy(before, group => group.Id)] };
        invited.Picked = [.. invited.Items.Where(group => before.Exists(one => one.Id == group.Id))];
        var picture = AvatarManager.Make(out var pictures, edited?.Row.Picture ?? 0, SchoolEvent.Pictures);
        SceneObject form = null!;
        form = Popup.Show(FormSheet.Make(edited == null ? "EventNew" : "EventEdit", "Save", Save,
            picture, Field("EventName", name), Field("EventStarts", starts), Field("EventEnds", ends), Field("Classes", invited)));

        void Save()
        {
            if (Problem() is { } problem) { Popup.Show(Message("EventCheck", problem, Thing("calendar", 170))); return; }
            events.AskAbout(edited, edited => events.panel.Send(told =>
            {
                string account = Me["id"] ?? "", picked = NumberText.Of(pictures.activeAvatarIndex);
                DateTime from = starts.Moment, until = ends.Moment;
                List<string> ticked = [.. Ids(invited.Picked)];
                if (edited == null) EventsController.TryToInsertEvent(account, name.Value.Trim(), Times.Text(from), Times.Text(until), SignedIn.SchoolId, picked, string.Join(',', ticked), told);
                else
                {
                    (from, until) = (edited.Keep(from, one => one.Row.Starts), edited.Keep(until, one => one.Row.Ends));
                    if (until < from) (from, until) = (starts.Moment, ends.Moment); // two people have moved it, each to other days
                    EventsController.TryToUpdateEvent(account, edited.Today.Id, edited.Keep(name.Value.Trim(), one => one.Name), Times.Text(from), Times.Text(until),
                        edited.Keep(picked, one => NumberText.Of(one.Row.Picture)), string.Join(',', Ids(before).Except(ticked)),
                        string.Join(',', edited.KeepTicks(ticked, one => Ids(one.Classes))), told);
                }
            }, Leave, refused: message =>
            {
                if (!message.Contains(EventForms.NameTaken)) return edited != null && EventsScoreboard.IsGone(message, Leave);
                name.Need<CheckField>().Say("EventNameTaken");
                return true;
            }));
        }
        void Leave()
        {
            Close(form);
            saved();
        }
        string? Problem() => ends.Moment < starts.Moment ? "eventDateWrong" : invited.Picked.Count == 0 ? "noClassesAtEvent" : null;
    }
    static IEnumerable<string> Ids(IEnumerable<SchoolClass> classes) => classes.Select(group => group.Id);
}
