/*
 * Loads the classes that can be invited, shows the form, and saves it as a new event or as a
 * change to an existing one. The local functions in Show share the form's fields: Save checks the
 * times and has the list reload the event, then Send chooses between Insert and Update. A change
 * is merged with the event's current state, so that a colleague's edits made in the meantime
 * aren't simply overwritten. After success the form closes and the list reloads.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The form for creating or changing an event: its name, picture, times, and the classes that take part.</summary>
static class EventsEditor
{
    static AS_AccountInfo Account => CurrentUser.Account;

    /// <param name="editedEvent">The event to change; null to create a new one.</param>
    public static void Open(ListScreen<SchoolEvent> eventList, SchoolEvent? editedEvent) =>
        eventList.loadingPanel.FetchRows(
            (rows, callback) =>
                EventsController.TryGetClassesForEvent(
                    Account,
                    Account["id"] ?? "",
                    StaffRoleNumberOf(CurrentUser.Type),
                    CurrentUser.SchoolId,
                    rows,
                    callback
                ),
            rows =>
                Show(
                    eventList,
                    editedEvent,
                    [.. rows.Select(row => new ClassRow(row)).Select(row => new SchoolClass(row.Id, row.Name, row.Grade))]
                )
        );

    /// <summary>
    /// The number that the server expects for a staff role: 1 for teachers, higher numbers for other staff, -1 for all other users.
    /// </summary>
    static int StaffRoleNumberOf(AccountType? type) =>
        type is >= AccountType.Teacher and var staffType ? staffType - AccountType.Teacher + 1 : -1;

    static void Show(ListScreen<SchoolEvent> eventList, SchoolEvent? editedEvent, List<SchoolClass> classes)
    {
        // Counts the hours from midnight, which also works at the end of the day: 14:25 gives
        // 15:00, and 23:10 gives 24 hours, which is midnight of the next day.
        var nextFullHour = ServerClock.Now.Date.AddHours(ServerClock.Now.Hour + 1);
        var nameField = TextInput("name").Required().Configure(field => (field.Value, field.MaxLength) = (editedEvent?.Name ?? "", 100));
        DateTimeField startField = new("starts", editedEvent?.Row.StartTime ?? nextFullHour),
            endField = new DateTimeField("ends", editedEvent?.Row.EndTime ?? nextFullHour.AddDays(7)).MoveWithStart(startField);
        // classes that a colleague has invited are also in the list, even if the user couldn't invite them
        List<SchoolClass> previousClasses = [.. editedEvent?.Classes ?? []];
        // UnionBy keeps the first item for each id, so a class in both lists appears once, with
        // the data that the server has just sent.
        var classesField = new PickField<SchoolClass>("classes", "Classes", SchoolClass.ListDefinition)
        {
            Items = [.. classes.UnionBy(previousClasses, schoolClass => schoolClass.Id)],
        };
        // Compares ids because the event's classes are other objects than those just loaded. The
        // ticked items are taken from the field's own list, so they are the objects that it shows.
        classesField.Required("noClassesAtEvent").PickedItems =
        [
            .. classesField.Items.Where(schoolClass => previousClasses.Exists(previousClass => previousClass.Id == schoolClass.Id)),
        ];
        var picture = AvatarManager.Create(out var pictureChooser, editedEvent?.Row.PictureNumber ?? 0, SchoolEvent.Pictures);
        SceneObject form = null!;
        form = Popup.Show(
            FullScreenForm.Create(
                editedEvent == null ? "EventNew" : "EventEdit",
                editedEvent == null ? "AddNew" : "Save",
                Save,
                picture,
                FormField("EventName", nameField),
                FormField("EventStarts", startField),
                FormField("EventEnds", endField),
                FormField("Classes", classesField),
                TranslatedText("EventPoints", colour: Colours.Muted)
            )
        );

        void Save()
        {
            // Equal times pass; only an end before the start is refused. The form stays open so
            // that the times can be corrected.
            if (endField.Value < startField.Value)
            {
                Popup.Show(MessagePopup("EventCheck", "eventDateWrong", Illustration("calendar", 170)));
                return;
            }
            eventList.ReloadItem(editedEvent, Send);
        }
        // Without a merge there is no existing event, so the form's values are inserted as they
        // are.
        void Send(ThreeWayMerge<SchoolEvent>? merge) =>
            eventList.loadingPanel.Send(
                merge == null ? Insert : callback => Update(merge, callback),
                CloseAndReload,
                handleRefusal: HandleRefusal
            );
        void Insert(Action<string> callback) =>
            EventsController.TryToInsertEvent(
                Account["id"] ?? "",
                nameField.Value.Trim(),
                Times.Format(startField.Value),
                Times.Format(endField.Value),
                CurrentUser.SchoolId,
                NumberText.Format(pictureChooser.activeAvatarIndex),
                string.Join(',', IdsOf(classesField.PickedItems)),
                callback
            );
        // Each selector must read its field in the same format as the form's value, since the two
        // are compared as text. Times and the picture number are therefore formatted on both
        // sides.
        void Update(ThreeWayMerge<SchoolEvent> merge, Action<string> callback)
        {
            // Stored as a list because it is needed twice: for the removed classes and for the
            // merged ones.
            List<string> tickedIds = [.. IdsOf(classesField.PickedItems)];
            // Removed classes are those that the event had when the form was opened and that are
            // no longer ticked. With 3, 5 and 8 before and 5 and 9 now, 3 and 8 are sent as
            // removed.
            EventsController.TryToUpdateEvent(
                Account["id"] ?? "",
                merge.Current.Id,
                merge.Merge(nameField.Value.Trim(), schoolEvent => schoolEvent.Name),
                merge.Merge(Times.Format(startField.Value), schoolEvent => Times.Format(schoolEvent.Row.StartTime)),
                merge.Merge(Times.Format(endField.Value), schoolEvent => Times.Format(schoolEvent.Row.EndTime)),
                merge.Merge(NumberText.Format(pictureChooser.activeAvatarIndex), schoolEvent =>
                    NumberText.Format(schoolEvent.Row.PictureNumber)
                ),
                string.Join(',', IdsOf(previousClasses).Except(tickedIds)),
                string.Join(',', merge.MergeTickedIds(tickedIds, schoolEvent => IdsOf(schoolEvent.Classes))),
                callback
            );
        }
        // Returns true if the refusal has been dealt with here. A taken name is shown at the name
        // field and leaves the form open. Other messages can mean a missing event only if one was
        // being edited; the form then closes once the user has closed the message.
        bool HandleRefusal(string message)
        {
            if (!message.Contains(EventEndpoints.NameTaken))
                return editedEvent != null && EventsScoreboard.HandleMissingEvent(message, CloseAndReload);
            nameField.GetRequired<CheckField>().ShowMessage("EventNameTaken");
            return true;
        }
        // Serves both a successful save and an event that no longer exists, since the form is of
        // no more use in either case.
        void CloseAndReload()
        {
            Close(form);
            eventList.ReloadAfterSaving();
        }
    }

    static IEnumerable<string> IdsOf(IEnumerable<SchoolClass> classes) => classes.Select(schoolClass => schoolClass.Id);
}
