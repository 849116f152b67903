/*
 * Joins two replies of the server into one list. SendRequest first loads the classes into
 * replyRows and then the teacher counts into teacherRows, and ReadItems matches both by class id,
 * so it relies on both requests having ended. The list definition leads adding and opening to
 * ShowForm, and the switch and the bulk actions to SetActive. Both end in the base class, which
 * sends the change and reloads the list: ShowForm through Save, and SetActive through SendChange.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The list of the school's classes, in which administrators add, rename,
/// activate and block classes. A class with active pupils or teachers can't be blocked.
/// </summary>
public sealed class AdminClassesList : AdminScreen<AdminClassesList.Item>
{
    // the requests for this list also send an account type: 4 stands for classes
    const int ClassAccountType = 4;

    /// <summary>
    /// Row comes from the request for classes, and TeacherCount from the separate request for
    /// teachers.
    /// </summary>
    public sealed record Item(ClassRow Row, int TeacherCount)
    {
        public string Name => SchoolClass.FullNameOf(Row.Grade, Row.Name);
        /// <summary>
        /// One person is enough: a class with 0 pupils and 1 teacher is in use, so SetActive
        /// refuses to block it.
        /// </summary>
        public bool IsInUse => Row.PupilCount > 0 || TeacherCount > 0;
    }

    /// <summary>
    /// Filled by the second request of SendRequest. ReadItems gets only one set of rows as its
    /// argument, so the teacher counts reach it through this field.
    /// </summary>
    readonly ReplyRows teacherRows = [];

    protected override TermOrLiteral Title => "Classes";
    protected override string NoPermissionTerm => "AdminClass_NoPermisson";
    /// <summary>
    /// For administrators who may only look, opening and switching are null and the bulk actions
    /// are empty. OnAdd stays set, because Add checks the permission itself and explains the
    /// refusal in a popup.
    /// </summary>
    protected override ListDefinition<Item> Definition =>
        new()
        {
            Term = "Classes",
            EmptyListTerm = "NoClasses",
            EmptyListIllustration = "school",
            IdOf = item => item.Row.Id,
            OnAdd = Add,
            SortKeyOf = item => SchoolClass.SortKeyOf(item.Row.Grade, item.Row.Name),
            ContentOf = item => new(item.Name, "", State: item.Row.IsActive ? "" : Terms.Get("BlockedState")),
            Columns =
            [
                new("Pupils", item => NumberText.Format(item.Row.PupilCount), item => item.Row.PupilCount),
                new("Teachers", item => NumberText.Format(item.TeacherCount), item => item.TeacherCount),
            ],
            Filters =
            [
                Activation.CreateStateFilter<Item>(item => item.Row.IsActive, "NoActiveClasses", "NoBlockedClasses"),
                new("AllGrades", item => BadgeInfoMgr.GradeName(item.Row.Grade))
                {
                    SortKeyOf = item => SchoolClass.ParseGradeNumber(item.Row.Grade),
                    NothingFoundTermOf = _ => "NoClassesOfGrade",
                },
            ],
            OnOpen = AdminStudentsGUI.CanEdit ? ShowForm : null,
            BulkActions = CreateActivationActions(SetActive),
            IsSwitchOn = AdminStudentsGUI.CanEdit ? item => item.Row.IsActive : null,
            OnSwitch = (item, isOn) => SetActive([item], isOn),
        };

    /// <summary>Sends two requests, because one script of the server counts the pupils of each class, and another one the teachers.</summary>
    protected override void SendRequest(Action<string> callback) =>
        ObjectDictionaryMethods.TryGetAllClasses(Me, ClassAccountType, CurrentUser.SchoolId, replyRows, message =>
        {
            // An error ends the chain here, so the callback gets either this error or the outcome
            // of the second request, but not both.
            if (AS_ErrorHandling.IsAnError(message))
                callback(message);
            else
                ObjectDictionaryMethods.TryGetnumberOfTeacher(Me, ClassAccountType, CurrentUser.SchoolId, teacherRows, callback);
        });

    protected override IEnumerable<Item> ReadItems(ReplyRows rows)
    {
        // ToDictionary throws if an id occurs twice, so the reply may hold only one row for each
        // class.
        var teacherCounts = teacherRows.Select(row => new ClassRow(row)).ToDictionary(row => row.Id, row => row.TeacherCount);
        // A class that is missing from the teacher reply gets a count of 0.
        return rows.Select(row => new ClassRow(row)).Select(row => new Item(row, teacherCounts.GetValueOrDefault(row.Id)));
    }

    void SetActive(IReadOnlyList<Item> items, bool activate)
    {
        // Only blocking looks at use; activating leaves classesInUse empty. If class A with 20
        // pupils and the unused class B are to be blocked, A is refused and only B goes on to the
        // confirmation.
        List<Item> classesInUse = activate ? [] : [.. items.Where(item => item.IsInUse)],
            classesToChange = [.. items.Except(classesInUse)];
        // With nothing left to change there is nothing to confirm, so the refusal appears at once.
        if (classesToChange.Count == 0)
        {
            ShowRefusal();
            return;
        }
        Activation.Confirm(activate, [.. classesToChange.Select(item => item.Name)], "CountClasses", areClasses: true, () =>
        {
            SendChange(classesToChange, callback =>
                ObjectDictionaryMethods.SetClassesActive(
                    Me,
                    string.Join(',', classesToChange.Select(item => item.Row.Id)),
                    activate ? "1" : "0",
                    callback
                )
            );
            // In a mixed selection, the classes that were left out are named only after the user
            // has confirmed the change of the others.
            if (classesInUse.Count > 0)
                ShowRefusal();
        });
        void ShowRefusal() => Activation.ShowRefusal("Deactivation_Grades", "possible_deactivate", classesInUse.Select(item => item.Name));
    }

    protected override void ShowForm(Item? item)
    {
        // The pattern doesn't match null, so the form for a new class still opens.
        if (item is { Row.IsActive: false })
        {
            Popup.Show(MessagePopup("NotEditable", "ActivateClassFirst", Illustration("lock", 170)));
            return;
        }
        var nameInput = NameInput("className", "ClassNameHint").Required();
        nameInput.Value = item?.Row.Name ?? "";
        // The prompt takes index 0, so the first grade has index 1. Insert sends the selected
        // index itself as the grade, which requires that Terms.GradeNumbers counts up from 1
        // without gaps.
        var gradeDropdown = DropdownField(
                "grade",
                [TextLocaliser.Translate("ChooseGrade"), .. Terms.GradeNumbers.Select(BadgeInfoMgr.GradeName)]
            )
            .Required();
        // Declared before the form is created, because Send captures the variable and passes it to
        // Save, which closes the form.
        SceneObject form = null!;
        form = Popup.Show(
            FullScreenForm.Create(
                item == null ? "NewClass" : item.Name.AsLiteral(),
                item == null ? "AddNew" : "SaveEdit",
                () => ReloadItem(item, Send),
                [.. item == null ? [FormField("Grade", gradeDropdown)] : Array.Empty<SceneObject>(), FormField("ClassName", nameInput)]
            )
        );

        // A null merge means that a new class is inserted.
        void Send(ThreeWayMerge<Item>? merge) =>
            Save(
                form,
                merge == null ? Insert : callback => Update(merge, callback),
                nameInput,
                "Error: ClassName is not available",
                "not_availableClass"
            );
        void Insert(Action<string> callback) =>
            ObjectDictionaryMethods.TryToInsertClass(
                Me,
                CurrentUser.SchoolId,
                NumberText.Format(gradeDropdown.SelectedIndex),
                nameInput.Value.Trim(),
                callback
            );
        // The grade field is shown only for new classes, so an update sends the grade of the
        // reloaded row unchanged, and only the name is merged.
        void Update(ThreeWayMerge<Item> merge, Action<string> callback) =>
            ObjectDictionaryMethods.TryUpdateClass(
                Me,
                merge.Current.Row.Id,
                merge.Merge(nameInput.Value.Trim(), item => item.Row.Name),
                CurrentUser.SchoolId,
                merge.Current.Row.Grade,
                callback
            );
    }
}
