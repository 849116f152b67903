using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The form for an event: its name and picture, when it is, and which classes take part.</summary>
static class EventsEditor
{
    static AS_AccountInfo Me => SignedIn.Account;

    /// <param name="edited">Null for a new event.</param>
    public static void Open(ListScreen<SchoolEvent> events, SchoolEvent? edited) =>
        events.panel.Ask(
            (rows, callback) =>
                EventsController.TryGetClassesForEvent(Me, Me["id"] ?? "", RoleOf(SignedIn.Type), SignedIn.SchoolId, rows, callback),
            rows => Show(events, edited, rows.ConvertAll(row => new SchoolClass(row[0], row[1], row[2])))
        );

    static int RoleOf(AccountType? type) => type is >= AccountType.Teacher and var staff ? staff - AccountType.Teacher + 1 : -1;

    static void Show(ListScreen<SchoolEvent> events, SchoolEvent? edited, List<SchoolClass> classes)
    {
        var hour = ServerClock.Now.Date.AddHours(ServerClock.Now.Hour + 1);
        var name = Entry("name").Required().With(field => (field.Value, field.MaxLength) = (edited?.Name ?? "", 100));
        DateTimeField starts = new("starts", edited?.Row.Starts ?? hour),
            ends = new DateTimeField("ends", edited?.Row.Ends ?? hour.AddDays(7)).After(starts);
        // classes that somebody else has invited stay, unless they are taken out
        List<SchoolClass> before = [.. edited?.Classes ?? []];
        var invited = new PickField<SchoolClass>("classes", "Classes", SchoolClass.Plan)
        {
            Items = [.. classes.UnionBy(before, group => group.Id)],
        };
        invited.Required("noClassesAtEvent").Picked = [.. invited.Items.Where(group => before.Exists(one => one.Id == group.Id))];
        var picture = AvatarManager.Make(out var pictures, edited?.Row.Picture ?? 0, SchoolEvent.Pictures);
        SceneObject form = null!;
        form = Popup.Show(
            FormSheet.Make(
                edited == null ? "EventNew" : "EventEdit",
                edited == null ? "AddNew" : "Save",
                Save,
                picture,
                Field("EventName", name),
                Field("EventStarts", starts),
                Field("EventEnds", ends),
                Field("Classes", invited),
                Words("EventPoints", colour: Colours.Faint)
            )
        );

        void Save()
        {
            if (ends.Moment < starts.Moment)
            {
                Popup.Show(Message("EventCheck", "eventDateWrong", Illustration("calendar", 170)));
                return;
            }
            events.ReloadItem(edited, Send);
        }
        void Send(ThreeWayMerge<SchoolEvent>? merge) =>
            events.panel.Send(merge == null ? Insert : callback => Update(merge, callback), Leave, refused: Refused);
        void Insert(Action<string> callback) =>
            EventsController.TryToInsertEvent(
                Me["id"] ?? "",
                name.Value.Trim(),
                Times.Text(starts.Moment),
                Times.Text(ends.Moment),
                SignedIn.SchoolId,
                NumberText.Of(pictures.activeAvatarIndex),
                string.Join(',', Ids(invited.Picked)),
                callback
            );
        void Update(ThreeWayMerge<SchoolEvent> merge, Action<string> callback)
        {
            List<string> ticked = [.. Ids(invited.Picked)];
            EventsController.TryToUpdateEvent(
                Me["id"] ?? "",
                merge.Today.Id,
                merge.Keep(name.Value.Trim(), one => one.Name),
                merge.Keep(Times.Text(starts.Moment), one => Times.Text(one.Row.Starts)),
                merge.Keep(Times.Text(ends.Moment), one => Times.Text(one.Row.Ends)),
                merge.Keep(NumberText.Of(pictures.activeAvatarIndex), one => NumberText.Of(one.Row.Picture)),
                string.Join(',', Ids(before).Except(ticked)),
                string.Join(',', merge.KeepTicks(ticked, one => Ids(one.Classes))),
                callback
            );
        }
        bool Refused(string message)
        {
            if (!message.Contains(EventEndpoints.NameTaken))
                return edited != null && EventsScoreboard.IsGone(message, Leave);
            name.Need<CheckField>().Say("EventNameTaken");
            return true;
        }
        void Leave()
        {
            Close(form);
            events.LoadAfterSaving();
        }
    }

    static IEnumerable<string> Ids(IEnumerable<SchoolClass> classes) => classes.Select(group => group.Id);
}
