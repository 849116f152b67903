using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The form for an event: its name and picture, when it is, and which classes take part.</summary>
static class EventsEditor
{
    static AS_AccountInfo Me => SignedIn.Account;

    /// <param name="edited">Null for a new event.</param>
    public static void Open(ListScreen<SchoolEvent> events, SchoolEvent? edited) =>
        events.panel.Ask(
            (rows, told) =>
                EventsController.TryGetClassesForEvent(Me, Me["id"] ?? "", RoleOf(SignedIn.Type), SignedIn.SchoolId, rows, told),
            rows => Show(events, edited, rows.ConvertAll(row => new SchoolClass(row[0], row[1], row[2])))
        );

    static int RoleOf(AccountType? type) => type is >= AccountType.Teacher and var staff ? staff - AccountType.Teacher + 1 : -1;

    static void Show(ListScreen<SchoolEvent> events, SchoolEvent? edited, List<SchoolClass> classes)
    {
        var hour = ServerClock.Now.Date.AddHours(ServerClock.Now.Hour + 1);
        var name = Entry("name").Required().With(field => (field.Value, field.MaxLength) = (edited?.Name ?? "", 100));
        MomentField starts = new("starts", edited?.Row.Starts ?? hour),
            ends = new MomentField("ends", edited?.Row.Ends ?? hour.AddDays(7)).After(starts);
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
                Popup.Show(Message("EventCheck", "eventDateWrong", Thing("calendar", 170)));
                return;
            }
            events.AskAbout(edited, Send);
        }
        void Send(Meanwhile<SchoolEvent>? meanwhile) =>
            events.panel.Send(meanwhile == null ? Insert : told => Update(meanwhile, told), Leave, refused: Refused);
        void Insert(Action<string> told) =>
            EventsController.TryToInsertEvent(
                Me["id"] ?? "",
                name.Value.Trim(),
                Times.Text(starts.Moment),
                Times.Text(ends.Moment),
                SignedIn.SchoolId,
                NumberText.Of(pictures.activeAvatarIndex),
                string.Join(',', Ids(invited.Picked)),
                told
            );
        void Update(Meanwhile<SchoolEvent> meanwhile, Action<string> told)
        {
            List<string> ticked = [.. Ids(invited.Picked)];
            EventsController.TryToUpdateEvent(
                Me["id"] ?? "",
                meanwhile.Today.Id,
                meanwhile.Keep(name.Value.Trim(), one => one.Name),
                meanwhile.Keep(Times.Text(starts.Moment), one => Times.Text(one.Row.Starts)),
                meanwhile.Keep(Times.Text(ends.Moment), one => Times.Text(one.Row.Ends)),
                meanwhile.Keep(NumberText.Of(pictures.activeAvatarIndex), one => NumberText.Of(one.Row.Picture)),
                string.Join(',', Ids(before).Except(ticked)),
                string.Join(',', meanwhile.KeepTicks(ticked, one => Ids(one.Classes))),
                told
            );
        }
        bool Refused(string message)
        {
            if (!message.Contains(EventForms.NameTaken))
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
