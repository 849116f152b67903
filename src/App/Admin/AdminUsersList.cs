/*
 * Serves as the list of teachers or of supervisors, depending on the constructor's flag, which
 * sets the account type in requests and the keys of the texts. The server sends one row for each
 * class of a person, and ReadItems groups these rows into one item. Opening a form takes two more
 * requests, for the school's classes and the person's own, and OpenForm runs only after both. The
 * person's classes as loaded then are also the baseline from which Update works out what was added
 * and removed.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The list of the school's teachers or supervisors, in which administrators add, edit, activate and block them, and set new passwords.
/// </summary>
public sealed class AdminUsersList(bool areTeachers) : AdminScreen<AdminUsersList.Person>
{
    /// <summary>The account type in requests to the server: 1 for teachers, 2 for supervisors.</summary>
    readonly int accountType = areTeachers ? 1 : 2;
    /// <summary>
    /// For the app's own forms, namely the entries of a person and the new password; requests to
    /// the server use accountType instead.
    /// </summary>
    readonly AccountType staffType = areTeachers ? AccountType.Teacher : AccountType.Supervisor;
    /// <summary>
    /// Also a part of longer keys: "No" + "Teachers" gives "NoTeachers". Each key that is built
    /// this way needs a text for both kinds of staff.
    /// </summary>
    readonly string staffTerm = areTeachers ? "Teachers" : "Supervisors";

    /// <summary>A teacher or supervisor, with the short names of the person's classes, such as "4 B".</summary>
    public sealed record Person(StaffRow Row, IReadOnlyList<string> ClassNames)
    {
        const int MaxNamedClasses = 4;
        public string Name => Row.Name == "" ? Row.Username : Row.Name;
        public string DisplayName => Activation.FormatDisplayName(Row.Name, Row.Username);
        /// <summary>
        /// With 4 classes all names are shown, and with 5 a single text with the number 5 replaces
        /// them. The search uses ClassNames, so it still finds a person by a class that isn't
        /// shown.
        /// </summary>
        public IReadOnlyList<string> ClassSummary =>
            ClassNames.Count <= MaxNamedClasses ? ClassNames : [CountableText.Format("CountClasses", ClassNames.Count)];
    }

    protected override TermOrLiteral Title => staffTerm;
    protected override string NoPermissionTerm => areTeachers ? "AdminTeacher_NoPermisson" : "AdminSupervisor_NoPermisson";
    /// <summary>
    /// The state text tests for a blocked account first, so a blocked person without classes is
    /// shown as blocked only. The search covers the class names too, and administrators who may
    /// only look get neither menu, switch nor bulk actions.
    /// </summary>
    protected override ListDefinition<Person> Definition =>
        new()
        {
            Term = staffTerm,
            EmptyListTerm = "No" + staffTerm,
            EmptyListIllustration = "teacher",
            IdOf = person => person.Row.Id,
            OnAdd = Add,
            SearchTextOf = person => $"{person.Name} {person.Row.Username} {string.Join(' ', person.ClassNames)}",
            ContentOf = person =>
                new(
                    person.Name,
                    LayoutDirection.JoinTexts([person.Row.Username, .. person.ClassSummary]),
                    TeacherGUI.AvatarIllustration(person.Row.Avatar),
                    !person.Row.IsActive ? Terms.Get("BlockedState")
                        : person.ClassNames.Count == 0 ? Terms.Get("StaffWithoutClass")
                        : ""
                ),
            Filters =
            [
                Activation.CreateStateFilter<Person>(person => person.Row.IsActive, "NoActive" + staffTerm, "NoBlocked" + staffTerm),
            ],
            OnOpen = AdminStudentsGUI.CanEdit ? ShowForm : null,
            BulkActions = CreateActivationActions(SetActive),
            MenuOf = AdminStudentsGUI.CanEdit ? CreateEditMenu : null,
            IsSwitchOn = AdminStudentsGUI.CanEdit ? person => person.Row.IsActive : null,
            OnSwitch = (person, isOn) => SetActive([person], isOn),
        };

    MenuEntry[] CreateEditMenu(Person person)
    {
        // Chosen in full, because these keys use the singular and can't be built from staffTerm.
        var activateFirstTerm = areTeachers ? "ActivateTeacherFirst" : "ActivateSupervisorFirst";
        return
        [
            new("Edit", () => ShowForm(person)),
            new("NewPassword", () =>
                ChangeAccountAdmin.Open(loadingPanel, person.Row.Id, person.DisplayName, person.Row.IsActive, activateFirstTerm, staffType)
            ),
        ];
    }

    protected override void SendRequest(Action<string> callback) =>
        StudentsController.TryToGetUsersForAdmin(Me, Me["id"] ?? "", accountType, replyRows, callback);

    /// <summary>
    /// GroupBy keeps the order in which the ids first appear, so the server's order of people
    /// stays. The person's own data come from the first row, and the later rows add only class
    /// names. The rows (7, 4 B), (7, 5 A) and (9, no class) give two people: 7 with two classes,
    /// and 9 with an empty list, as rows without a class name are skipped.
    /// </summary>
    protected override IEnumerable<Person> ReadItems(ReplyRows rows) =>
        rows.Select(row => new StaffRow(row))
            .GroupBy(row => row.Id)
            .Select(personRows => new Person(
                personRows.First(),
                [
                    .. personRows
                        .Where(row => row.ClassName != "")
                        .Select(row => $"{row.Grade} {LayoutDirection.DirectionMark}{row.ClassName}"),
                ]
            ));

    /// <summary>
    /// Unlike classes, staff can be blocked while they are in use: there is no check of their
    /// classes here. The request is sent only from the callback of the confirmation, with the ids
    /// joined by commas.
    /// </summary>
    void SetActive(IReadOnlyList<Person> people, bool activate) =>
        Activation.Confirm(activate, [.. people.Select(person => person.DisplayName)], "Count" + staffTerm, areClasses: false, () =>
            SendChange(people, callback =>
                ObjectDictionaryMethods.TryToSetActive(
                    Me,
                    string.Join(',', people.Select(person => person.Row.Id)),
                    activate ? "1" : "0",
                    callback
                )
            )
        );

    /// <summary>Loads the school's classes and the person's own classes, and then opens the form.</summary>
    protected override void ShowForm(Person? person)
    {
        // Filled by the two requests and read only when both have ended. For a new person
        // ownClassRows stays empty, so the form starts without picked classes. Rows with an empty
        // class id are dropped, because they name no class that could be picked.
        ReplyRows classRows = [],
            ownClassRows = [];
        loadingPanel.Send(
            callback =>
                ObjectDictionaryMethods.TryGetClasses(Me, accountType, CurrentUser.SchoolId, classRows, message =>
                    FetchOwnClasses(message, callback)
                ),
            () =>
                OpenForm(
                    person,
                    classRows.ConvertAll(row => new ClassRow(row)),
                    [.. ownClassRows.Select(row => new StaffClassRow(row).ClassId).Where(id => id != "")]
                )
        );

        void FetchOwnClasses(string message, Action<string> callback)
        {
            // A new person has no classes to load, so the first request's message is the final
            // one. An error also ends the chain here, and the form doesn't open on half of the
            // data.
            if (person == null || AS_ErrorHandling.IsAnError(message))
                callback(message);
            else
                ObjectDictionaryMethods.TryGetUser(Me, person.Row.Id, accountType, CurrentUser.SchoolId, ownClassRows, callback);
        }
    }

    /// <summary>
    /// The ids in previousClassIds are those from when the form was opened. They preset the picker
    /// and must not change until saving, because Update compares the picked classes with them.
    /// </summary>
    void OpenForm(Person? person, List<ClassRow> classes, List<string> previousClassIds)
    {
        // the home screen greets staff as a man or a woman, depending on the avatar, so the form names whom each avatar stands for
        var personEntries = new PersonEntries(
            person?.Row.Username,
            person?.Row.Name,
            person?.Row.Avatar ?? 0,
            TeacherGUI.Avatars,
            ["Man", "Woman"],
            staffType
        );
        // A blocked class is offered only to a person who already has it. Without this exception
        // it would be missing from the picked classes, and saving any other change would send it
        // as removed.
        var classPicker = new PickField<ClassRow>("classes", "Classes", ClassListDefinition)
        {
            Items = classes.FindAll(classRow => classRow.IsActive || previousClassIds.Contains(classRow.Id)),
        };
        // Reads Items, so it has to follow the initialiser that sets them.
        classPicker.PickedItems = [.. classPicker.Items.Where(classRow => previousClassIds.Contains(classRow.Id))];
        // Declared apart from its assignment, because Send captures it for Save.
        SceneObject form = null!;
        form = Popup.Show(
            FullScreenForm.Create(
                person?.Name.AsLiteral() ?? (areTeachers ? "NewTeacher" : "NewSupervisor"),
                person == null ? "AddNew" : "SaveEdit",
                () => ReloadItem(person, Send),
                [.. personEntries.Fields, FormField("Classes", classPicker)]
            )
        );

        // A null merge means that a new person is inserted. An update sends the word "none" if no
        // new password was entered, while Insert sends the password entry as it is.
        void Send(ThreeWayMerge<Person>? merge) =>
            Save(
                form,
                merge == null ? Insert : callback => Update(merge, callback),
                personEntries.UsernameInput,
                UsernameTakenError,
                "not_available"
            );
        // Evaluated at each call, so saving uses the current choice. Insert sends the whole list,
        // and Update only the differences: if the person had the classes 3 and 5 and now 5 and 8
        // are picked, 8 is sent as added and 3 as removed.
        List<string> GetPickedClassIds() => [.. classPicker.PickedItems.Select(classRow => classRow.Id)];
        // Without picked classes the text "null" is sent instead of an empty list; the classes 3
        // and 5 are sent as "3,5".
        void Insert(Action<string> callback) =>
            ObjectDictionaryMethods.TryToInsertUser(
                Me,
                personEntries.Username,
                personEntries.Name,
                personEntries.EncryptedPassword,
                personEntries.AvatarNumber,
                GetPickedClassIds() is { Count: > 0 } classIds ? string.Join(',', classIds) : "null",
                CurrentUser.SchoolId,
                NumberText.Format(accountType),
                callback
            );
        // only the classes that were added or removed are sent, and the server leaves all others as they are
        void Update(ThreeWayMerge<Person> merge, Action<string> callback) =>
            ObjectDictionaryMethods.TryToUpdetDataUser(
                Me,
                merge.Current.Row.Id,
                merge.Merge(personEntries.Username, person => person.Row.Username),
                merge.Merge(personEntries.Name, person => person.Row.Name),
                personEntries.EncryptedPassword is { Length: > 0 } newPassword ? newPassword : "none",
                merge.Merge(personEntries.AvatarNumber, person => NumberText.Format(person.Row.Avatar)),
                string.Join(',', GetPickedClassIds().Except(previousClassIds)),
                string.Join(',', previousClassIds.Except(GetPickedClassIds())),
                callback
            );
    }

    /// <summary>
    /// The list of classes to choose from. Classes that still need a teacher or supervisor come first, and a filter can show only these classes.
    /// </summary>
    ListDefinition<ClassRow> ClassListDefinition =>
        new()
        {
            Term = "Classes",
            EmptyListTerm = "NoClasses",
            EmptyListIllustration = "school",
            SortKeyOf = row => (row.IsAssigned, SchoolClass.SortKeyOf(row.Grade, row.Name)),
            ContentOf = row => new(SchoolClass.FullNameOf(row.Grade, row.Name), AssignmentOf(row)),
            Filters =
            [
                new("AllGrades", row => BadgeInfoMgr.GradeName(row.Grade)) { SortKeyOf = row => SchoolClass.ParseGradeNumber(row.Grade) },
                new("AllClasses", AssignmentOf),
            ],
        };

    /// <summary>
    /// Builds keys such as "ClassesOfTeachers" or "ClassesWithoutSupervisors". The same text
    /// appears below a class and as its filter option, so the two match. The order of the list
    /// doesn't depend on this text: it sorts by IsAssigned, where false comes before true.
    /// </summary>
    string AssignmentOf(ClassRow row) => Terms.Get((row.IsAssigned ? "ClassesOf" : "ClassesWithout") + staffTerm);
}
