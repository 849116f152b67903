using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The school's classes: made, renamed, switched on and off. One with pupils or teachers can't be switched off.</summary>
public sealed class AdminClassesList : AdminScreen<AdminClassesList.Item>
{
    const int Classes = 4;

    public sealed record Item(ClassRow Class, int Teachers)
    {
        public string Name => SchoolClass.FullNameOf(Class.Grade, Class.Name);
        public bool IsUsed => Class.Pupils > 0 || Teachers > 0;
    }

    readonly ReplyRows teachers = [];

    protected override TermOrName TitleTerm => "Classes";
    protected override string NoPermissionTerm => "AdminClass_NoPermisson";
    protected override ListPlan<Item> Plan =>
        new()
        {
            Term = "Classes",
            EmptyTerm = "NoClasses",
            EmptyIllustration = "school",
            Id = item => item.Class.Id,
            Add = Add,
            Order = item => SchoolClass.OrderOf(item.Class.Grade, item.Class.Name),
            Row = item => new(item.Name, "", State: item.Class.IsActive ? "" : Terms.Get("BlockedState")),
            Columns =
            [
                new("Pupils", item => NumberText.Of(item.Class.Pupils), item => item.Class.Pupils),
                new("Teachers", item => NumberText.Of(item.Teachers), item => item.Teachers),
            ],
            Filters =
            [
                Activation.Filter<Item>(item => item.Class.IsActive, "NoActiveClasses", "NoBlockedClasses"),
                new("AllGrades", item => BadgeInfoMgr.GradeName(item.Class.Grade))
                {
                    Order = item => SchoolClass.GradeNumber(item.Class.Grade),
                    NoneTerm = _ => "NoClassesOfGrade",
                },
            ],
            Open = AdminStudentsGUI.MayChange ? Edit : null,
            Bulk = OnAndOff(SetActive),
            IsOn = AdminStudentsGUI.MayChange ? item => item.Class.IsActive : null,
            Switch = (item, on) => SetActive([item], on),
        };

    /// <summary>Two requests, as one script counts the pupils of classes and another one the teachers.</summary>
    protected override void Ask(Action<string> callback) =>
        ObjectDictionaryMethods.TryGetAllClasses(Me, Classes, SignedIn.SchoolId, results, message =>
        {
            if (AS_ErrorHandling.IsAnError(message))
                callback(message);
            else
                ObjectDictionaryMethods.TryGetnumberOfTeacher(Me, Classes, SignedIn.SchoolId, teachers, callback);
        });

    protected override IEnumerable<Item> Read(ReplyRows rows)
    {
        var counts = teachers.Select(row => new ClassRow(row)).ToDictionary(row => row.Id, row => row.Teachers);
        return rows.Select(row => new ClassRow(row)).Select(row => new Item(row, counts.GetValueOrDefault(row.Id)));
    }

    void SetActive(IReadOnlyList<Item> items, bool on)
    {
        List<Item> used = on ? [] : [.. items.Where(item => item.IsUsed)],
            free = [.. items.Except(used)];
        if (free.Count == 0)
        {
            Refuse();
            return;
        }
        Activation.Ask(on, [.. free.Select(item => item.Name)], "CountClasses", areClasses: true, () =>
        {
            Change(free, callback =>
                ObjectDictionaryMethods.SetClassesActive(Me, string.Join(',', free.Select(item => item.Class.Id)), on ? "1" : "0", callback)
            );
            if (used.Count > 0)
                Refuse();
        });
        void Refuse() => Activation.Refuse("Deactivation_Grades", "possible_deactivate", used.Select(item => item.Name));
    }

    protected override void Edit(Item? item)
    {
        if (item is { Class.IsActive: false })
        {
            Popup.Show(Message("NotEditable", "ActivateClassFirst", Illustration("lock", 170)));
            return;
        }
        var name = NameEntry("className", "ClassNameHint").Required();
        name.Value = item?.Class.Name ?? "";
        var grade = Choice("grade", [Localised.Words("ChooseGrade"), .. Terms.Grades.Select(BadgeInfoMgr.GradeName)]).Required();
        SceneObject form = null!;
        form = Popup.Show(
            FormSheet.Make(
                item == null ? "NewClass" : item.Name.AsWritten(),
                item == null ? "AddNew" : "SaveEdit",
                () => ReloadItem(item, Send),
                [.. item == null ? [Field("Grade", grade)] : Array.Empty<SceneObject>(), Field("ClassName", name)]
            )
        );

        void Send(ThreeWayMerge<Item>? merge) =>
            Save(
                form,
                merge == null ? Insert : callback => Update(merge, callback),
                name,
                "Error: ClassName is not available",
                "not_availableClass"
            );
        void Insert(Action<string> callback) =>
            ObjectDictionaryMethods.TryToInsertClass(Me, SignedIn.SchoolId, NumberText.Of(grade.Index), name.Value.Trim(), callback);
        void Update(ThreeWayMerge<Item> merge, Action<string> callback) =>
            ObjectDictionaryMethods.TryUpdateClass(
                Me,
                merge.Today.Class.Id,
                merge.Keep(name.Value.Trim(), one => one.Class.Name),
                SignedIn.SchoolId,
                merge.Today.Class.Grade,
                callback
            );
    }
}
