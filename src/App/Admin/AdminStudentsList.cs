/*
 * Splits one reply of the server into the pupils, which become the list's items, and the classes,
 * which stay in a field for the form and the move popup. Both can therefore offer classes only
 * after ReadItems has run. Saving a form leads from ConfirmAndSave, through questions about a new
 * grade and open exams, to ReloadItem and then to Insert or Update. Activating a single pupil of a
 * blocked class takes the same way, and the activation request follows the update.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The list of the school's pupils, in which administrators add, edit, move, activate and block pupils, and set new passwords.</summary>
public sealed class AdminStudentsList : AdminScreen<SchoolPupilRow>
{
    /// <summary>The school's classes, which the server sends together with the pupils.</summary>
    List<SchoolClass> classes = [];

    /// <summary>
    /// The class of the pupil who was added last. It is suggested for the next pupil, as pupils are usually entered class by class.
    /// </summary>
    string lastClassId = "";

    /// <summary>
    /// The class that is suggested for a new pupil: the one by which the list is filtered, or else that of the pupil who was added last.
    /// </summary>
    string SuggestedClassId => classes.Find(schoolClass => schoolClass.FullName == list.ChosenOptionOf("AllClasses"))?.Id ?? lastClassId;

    protected override TermOrLiteral Title => "Pupils";
    protected override string NoPermissionTerm => "AdminStudent_NoPermisson";
    /// <summary>
    /// Administrators who may only look still get the menu with the pupil's dashboard. Opening,
    /// switching, moving, and the other menu entries are left out for them, while Add checks the
    /// permission itself.
    /// </summary>
    protected override ListDefinition<SchoolPupilRow> Definition =>
        new()
        {
            Term = "Pupils",
            EmptyListTerm = "NoPupils",
            EmptyListIllustration = "pupil",
            IdOf = pupil => pupil.Id,
            OnAdd = Add,
            SearchTextOf = pupil => $"{pupil.Name} {pupil.Username}",
            MaxRows = SchoolPupil.MaxShownCount,
            StateKey = Screens.Pupils,
            ContentOf = pupil =>
                new(
                    NameOf(pupil),
                    LayoutDirection.JoinTexts(pupil.Username, ClassOf(pupil)),
                    BadgeInfoMgr.AvatarIllustration(pupil.Avatar),
                    pupil.IsActive ? "" : Terms.Get("BlockedState")
                ),
            Filters =
            [
                Activation.CreateStateFilter<SchoolPupilRow>(pupil => pupil.IsActive, "NoActivePupils", "NoBlockedPupils"),
                new("AllGrades", pupil => BadgeInfoMgr.GradeName(pupil.Grade))
                {
                    SortKeyOf = pupil => SchoolClass.ParseGradeNumber(pupil.Grade),
                },
                new("AllClasses", pupil => [new SchoolClass(pupil.ClassId, pupil.ClassName, pupil.Grade).FilterOption]),
            ],
            OnOpen = AdminStudentsGUI.CanEdit ? ShowForm : null,
            BulkActions = AdminStudentsGUI.CanEdit ? [.. CreateActivationActions(SetActive), new("Move", ShowMovePopup)] : [],
            MenuOf = pupil =>
                [
                    new("PupilDashboard", () => StudentDashboardReportGUI.Open(pupil.Id)),
                    .. AdminStudentsGUI.CanEdit ? CreateEditMenu(pupil) : [],
                ],
            IsSwitchOn = AdminStudentsGUI.CanEdit ? pupil => pupil.IsActive : null,
            OnSwitch = (pupil, isOn) => SetActive([pupil], isOn),
        };

    /// <summary>
    /// Doesn't check the permission, so callers have to ask CanEdit first, as the list definition
    /// does.
    /// </summary>
    MenuEntry[] CreateEditMenu(SchoolPupilRow pupil) =>
        [
            new("Edit", () => ShowForm(pupil)),
            new("NewPassword", () =>
                ChangeAccountAdmin.Open(
                    loadingPanel,
                    pupil.Id,
                    Activation.FormatDisplayName(pupil.Name, pupil.Username),
                    pupil.IsActive,
                    "ActivatePupilFirst"
                )
            ),
        ];

    /// <summary>
    /// A pupil without a name is shown by username, so neither the list nor the form's title has an
    /// empty text.
    /// </summary>
    static string NameOf(SchoolPupilRow pupil) => pupil.Name == "" ? pupil.Username : pupil.Name;

    static string ClassOf(SchoolPupilRow pupil) => SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName);

    /// <summary>
    /// The reply mixes rows of pupils and rows of classes, which ReadItems tells apart by IsClass.
    /// </summary>
    protected override void SendRequest(Action<string> callback) =>
        StudentsController.TryToGetStudents(Me, Me["id"] ?? "", replyRows, callback);

    protected override IEnumerable<SchoolPupilRow> ReadItems(ReplyRows rows)
    {
        // Converted into a list once, because the rows are gone through twice: for the classes and
        // for the pupils.
        var allRows = rows.ConvertAll(row => new SchoolPupilRow(row));
        // Replaced at each reading, so the form and the popup offer the classes of the latest
        // reply, including those without pupils that have a row of their own.
        classes =
        [
            .. allRows.Where(row => row.IsClass).Select(row => new SchoolClass(row.ClassId, row.ClassName, row.Grade, row.IsClassActive)),
        ];
        // Without this filter, the rows that describe classes would appear in the list as pupils.
        return allRows.Where(row => !row.IsClass);
    }

    /// <summary>
    /// Activates or blocks pupils. Pupils of a blocked class can't be activated: for a single pupil a form
    /// opens to choose another class, and for several pupils a popup lists their names.
    /// </summary>
    void SetActive(IReadOnlyList<SchoolPupilRow> pupils, bool activate)
    {
        // Stays empty when blocking, so blocking goes straight to the confirmation.
        List<SchoolPupilRow> pupilsInBlockedClasses = activate ? [.. pupils.Where(pupil => !pupil.IsClassActive)] : [];
        // What counts is how many pupils were selected, not how many are in blocked classes. If 3
        // are selected and 1 of them is in a blocked class, the popup names that one and none of
        // the 3 is activated.
        if (pupilsInBlockedClasses.Count > 0 && pupils.Count == 1)
            OpenForm(pupils[0], activate: true);
        else if (pupilsInBlockedClasses.Count > 0)
            Activation.ShowRefusal(
                "activeStudnt",
                "MasgActiveStudnt",
                pupilsInBlockedClasses.Select(pupil => Activation.FormatDisplayName(pupil.Name, pupil.Username))
            );
        else
            Activation.Confirm(
                activate,
                [.. pupils.Select(pupil => Activation.FormatDisplayName(pupil.Name, pupil.Username))],
                "CountPupils",
                areClasses: false,
                () => SendChange(pupils, callback => SendActivation(pupils, activate, callback))
            );
    }

    /// <summary>
    /// The class ids are sent without duplicates, so the two lists can differ in length and don't
    /// match by position: three pupils in the classes 5, 5 and 8 give three pupil ids, but "5,8" as
    /// classes.
    /// </summary>
    static void SendActivation(IReadOnlyList<SchoolPupilRow> pupils, bool activate, Action<string> callback) =>
        ObjectDictionaryMethods.TryActivateStudentAccount(
            Me,
            string.Join(',', pupils.Select(pupil => pupil.Id)),
            string.Join(',', pupils.Select(pupil => pupil.ClassId).Distinct()),
            activate ? "1" : "0",
            callback
        );

    /// <summary>Shows a popup to choose a class, and moves these pupils to that class.</summary>
    void ShowMovePopup(IReadOnlyList<SchoolPupilRow> pupils)
    {
        // Only active classes can be the target, and the empty id means that no class is
        // suggested. The pupils may come from different classes, so there is no single current one
        // to start from.
        var classEntries = new ClassEntries(classes.FindAll(schoolClass => schoolClass.IsActive), "");
        // The pattern matches exactly one pupil, who is named; for more, the popup shows their
        // number.
        var nameOrCount = pupils is [var pupil]
            ? Activation.FormatDisplayName(pupil.Name, pupil.Username)
            : CountableText.Format("CountPupils", pupils.Count);
        // Declared first, because the Cancel button and the local functions capture the variable
        // before the popup is assigned to it.
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "Move",
                null,
                [
                    Label(nameOrCount, colour: Colours.Muted),
                    .. classEntries.Fields,
                    PrimaryButton("Move", ConfirmAndSend),
                    SecondaryButton("Cancel", () => Close(popup)).AsCancel(),
                ]
            )
        );

        void ConfirmAndSend()
        {
            // Validation comes first, because both the exam request and the move read the chosen
            // class. Send runs only if there are no open exams or the user confirms.
            if (Validator.ValidateAll(popup))
                ConfirmIfExamsOpen(pupils, classEntries, Send);
        }
        // Takes the target class from the popup's fields, which is why the popup stays open during
        // the question about exams and closes only in the step after the request.
        void Send() =>
            loadingPanel.Send(
                callback => ObjectDictionaryMethods.MovePupils(pupils.Select(pupil => pupil.Id), classEntries.ChosenClass.Id, callback),
                () =>
                {
                    Close(popup);
                    ReloadAfterAction(pupils);
                }
            );
    }

    /// <summary>Asks for confirmation if pupils who move have open exams, because only the pupils of a class can take the class's exams.</summary>
    void ConfirmIfExamsOpen(IEnumerable<SchoolPupilRow> pupils, ClassEntries classEntries, Action onConfirmed) =>
        loadingPanel.FetchRows(
            (exams, callback) =>
                ExamController.TryGetExamsOpenForPupils(Me, pupils.Select(pupil => pupil.Id), classEntries.ChosenClass.Id, exams, callback),
            exams =>
            {
                // Without open exams there is nothing to ask, and the action goes on at once.
                if (exams.Count == 0)
                {
                    onConfirmed();
                    return;
                }
                var names = NameSummary.JoinWithCommas(exams.Select(exam => new OpenExamRow(exam).Name));
                // The action runs only through the confirming button. With "Later" nothing has
                // been sent yet, so the pupils stay where they are.
                Popup.Show(ConfirmationPopup("MoveNow", Terms.Format("MoveNowText", names), "Move", onConfirmed, "Later"));
            }
        );

    /// <summary>
    /// Editing from the list or the menu doesn't change whether the account is active; only
    /// SetActive opens the form with activate set.
    /// </summary>
    protected override void ShowForm(SchoolPupilRow? pupil) => OpenForm(pupil, activate: false);

    /// <summary>
    /// A null pupil means a new one. SetActive passes activate as true for a single pupil of a
    /// blocked class. The form then shows an orange note, and saving also activates the account. If
    /// the pupil's class 7 is blocked, normal editing still offers it, but with activate set
    /// another class must be chosen.
    /// </summary>
    void OpenForm(SchoolPupilRow? pupil, bool activate)
    {
        // a pupil may stay in a blocked class, unless the account is being activated
        var selectableClasses = classes.FindAll(schoolClass => schoolClass.IsActive || schoolClass.Id == pupil?.ClassId && !activate);
        // Happens in a school without classes, or if all classes are blocked and no pupil's own
        // class may be kept. The form couldn't be completed then, so the popup leads to the list
        // of classes instead.
        if (selectableClasses.Count == 0)
        {
            Popup.Show(
                ConfirmationPopup(
                    "NoClassToChoose",
                    "ClassesFirst",
                    "Classes",
                    () => Screens.Open(Screens.Classes),
                    picture: Illustration("school")
                )
            );
            return;
        }
        // A new pupil starts with a random avatar, and an existing one with the current avatar.
        var personEntries = new PersonEntries(
            pupil?.Username,
            pupil?.Name,
            pupil?.Avatar ?? RandomSource.NextInteger(0, BadgeInfoMgr.Avatars.Length),
            BadgeInfoMgr.Avatars
        );
        // The suggestion is an empty id if the list isn't filtered by class and no pupil has been
        // added on this screen yet.
        var classEntries = new ClassEntries(selectableClasses, pupil == null ? SuggestedClassId : pupil.ClassId);
        // Assigned only after creation, but needed by Send, which hands the form to Save for
        // closing.
        SceneObject form = null!;
        form = Popup.Show(
            FullScreenForm.Create(
                pupil == null ? "NewPupil" : NameOf(pupil).AsLiteral(),
                pupil == null ? "AddNew" : "SaveEdit",
                ConfirmAndSave,
                [
                    .. activate ? [TranslatedText("ClassesStudnt", Sizes.SmallFontSize, Colours.Orange)] : Array.Empty<SceneObject>(),
                    .. personEntries.Fields,
                    .. classEntries.Fields,
                ]
            )
        );

        // The questions depend on how far the pupil moves. For a pupil of 4 A, staying there saves
        // at once, 4 B first asks about open exams, and 5 A asks about the new grade and then
        // about the exams. Nothing is sent to change the pupil before the last question is
        // confirmed.
        void ConfirmAndSave()
        {
            if (pupil == null || pupil.ClassId == classEntries.ChosenClass.Id)
                ReloadAndSave();
            else if (pupil.Grade == classEntries.ChosenClass.Grade)
                ConfirmIfExamsOpen([pupil], classEntries, ReloadAndSave);
            else
                Popup.Show(
                    ConfirmationPopup(
                        "class_change",
                        Terms.Format("class_changeText", BadgeInfoMgr.GradeName(classEntries.ChosenClass.Grade)),
                        "Save",
                        () => ConfirmIfExamsOpen([pupil], classEntries, ReloadAndSave)
                    )
                );
        }
        // Reloading comes after the questions, so the merge starts from a row that is as recent as
        // possible.
        void ReloadAndSave() => ReloadItem(pupil, Send);
        // A null merge means that a new pupil is inserted. A refused username is shown at the
        // username field, and the form stays open.
        void Send(ThreeWayMerge<SchoolPupilRow>? merge) =>
            Save(
                form,
                merge == null ? Insert : callback => Update(merge, callback),
                personEntries.UsernameInput,
                UsernameTakenError,
                "not_available"
            );
        void Insert(Action<string> callback)
        {
            // Remembered when the request is sent, not when it succeeds, so the class also stays
            // suggested if the username turns out to be taken.
            lastClassId = classEntries.ChosenClass.Id;
            ObjectDictionaryMethods.TryToInsertStudnt(
                Me,
                personEntries.Username,
                personEntries.Name,
                personEntries.EncryptedPassword,
                personEntries.AvatarNumber,
                classEntries.ChosenClass.Id,
                classEntries.ChosenClass.Grade,
                callback
            );
        }
        void Update(ThreeWayMerge<SchoolPupilRow> merge, Action<string> callback)
        {
            // Id and grade are merged as one pair, because they belong to the same class. Merged
            // separately, the id of one class could be combined with the grade of another, for
            // instance if somebody else moved the pupil while the form was open.
            var (classId, grade) = merge.Merge((classEntries.ChosenClass.Id, classEntries.ChosenClass.Grade), row =>
                (row.ClassId, row.Grade)
            );
            // The flag after the grade compares the merged grade with that of the reloaded row: a
            // pupil now in grade 4 gives true for a class of grade 5, and false for another class
            // of grade 4. The activation, if there is one, waits for the reply.
            ObjectDictionaryMethods.TryToSetDataStudnt(
                Me,
                merge.Current.Id,
                merge.Merge(personEntries.Username, row => row.Username),
                merge.Merge(personEntries.Name, row => row.Name),
                personEntries.EncryptedPassword,
                merge.Merge(personEntries.AvatarNumber, row => NumberText.Format(row.Avatar)),
                classId,
                grade,
                merge.Current.Grade != grade,
                message => ActivateAfterUpdate(merge.Current, message, callback)
            );
        }
        void ActivateAfterUpdate(SchoolPupilRow currentPupil, string message, Action<string> callback)
        {
            // An error of the update is passed on and prevents the activation, so an account isn't
            // activated if its new class couldn't be saved. Without activate, the update's message
            // is already the final one.
            if (!activate || AS_ErrorHandling.IsAnError(message))
                callback(message);
            else
                SendActivation([currentPupil], true, callback);
        }
    }
}
