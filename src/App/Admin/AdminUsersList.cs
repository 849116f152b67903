using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The school's teachers, or its supervisors: made, edited, given classes and new passwords, switched on and off.</summary>
public sealed class AdminUsersList(bool areTeachers) : AdminScreen<AdminUsersList.Person>
{
    /// <summary>The server's scripts count teachers as 1 and supervisors as 2.</summary>
    readonly int accountType = areTeachers ? 1 : 2;
    readonly string kind = areTeachers ? "Teachers" : "Supervisors";

    /// <summary>Somebody with the short names of all classes that they follow, such as "4 B".</summary>
    public sealed record Person(StaffRow Row, IReadOnlyList<string> Classes)
    {
        const int Named = 4;
        public string Name => Row.Name == "" ? Row.Username : Row.Name;
        public string DisplayName => Activation.DisplayName(Row.Name, Row.Username);
        public IReadOnlyList<string> FewClasses => Classes.Count <= Named ? Classes : [CountableText.Of("CountClasses", Classes.Count)];
    }

    protected override TermOrName TitleTerm => kind;
    protected override string NoPermissionTerm => areTeachers ? "AdminTeacher_NoPermisson" : "AdminSupervisor_NoPermisson";
    protected override ListPlan<Person> Plan =>
        new()
        {
            Term = kind,
            EmptyTerm = "No" + kind,
            EmptyIllustration = "teacher",
            Id = person => person.Row.Id,
            Add = Add,
            SearchText = person => $"{person.Name} {person.Row.Username} {string.Join(' ', person.Classes)}",
            Row = person =>
                new(
                    person.Name,
                    Side.Joined([person.Row.Username, .. person.FewClasses]),
                    TeacherGUI.AvatarPicture(person.Row.Avatar),
                    !person.Row.IsActive ? Terms.Get("BlockedState")
                        : person.Classes.Count == 0 ? Terms.Get("StaffWithoutClass")
                        : ""
                ),
            Filters = [Activation.Filter<Person>(person => person.Row.IsActive, "NoActive" + kind, "NoBlocked" + kind)],
            Open = AdminStudentsGUI.MayChange ? Edit : null,
            Bulk = OnAndOff(SetActive),
            Menu = AdminStudentsGUI.MayChange ? Changes : null,
            IsOn = AdminStudentsGUI.MayChange ? person => person.Row.IsActive : null,
            Switch = (person, on) => SetActive([person], on),
        };

    MenuEntry[] Changes(Person person)
    {
        var activateFirst = areTeachers ? "ActivateTeacherFirst" : "ActivateSupervisorFirst";
        return
        [
            new("Edit", () => Edit(person)),
            new("NewPassword", () => ChangeAccountAdmin.Open(panel, person.Row.Id, person.DisplayName, person.Row.IsActive, activateFirst)),
        ];
    }

    protected override void Ask(Action<string> callback) =>
        StudentsController.TryToGetUsersForAdmin(Me, Me["id"] ?? "", accountType, results, callback);

    protected override IEnumerable<Person> Read(ReplyRows rows) =>
        rows.Select(row => new StaffRow(row))
            .GroupBy(row => row.Id)
            .Select(own => new Person(
                own.First(),
                [.. own.Where(row => row.ClassName != "").Select(row => $"{row.Grade} {Side.Mark}{row.ClassName}")]
            ));

    void SetActive(IReadOnlyList<Person> people, bool on) =>
        Activation.Ask(on, [.. people.Select(person => person.DisplayName)], "Count" + kind, areClasses: false, () =>
            Change(people, callback =>
                ObjectDictionaryMethods.TryToSetActive(
                    Me,
                    string.Join(',', people.Select(person => person.Row.Id)),
                    on ? "1" : "0",
                    callback
                )
            )
        );

    /// <summary>Asks for the school's classes, and for those that the person follows already; then opens the form.</summary>
    protected override void Edit(Person? person)
    {
        ReplyRows classes = [],
            own = [];
        panel.Send(
            callback =>
                ObjectDictionaryMethods.TryGetClasses(Me, accountType, SignedIn.SchoolId, classes, message => AskForOwn(message, callback)),
            () =>
                Edit(
                    person,
                    classes.ConvertAll(row => new ClassRow(row)),
                    [.. own.Select(row => new StaffClassRow(row).Class).Where(id => id != "")]
                )
        );

        void AskForOwn(string message, Action<string> callback)
        {
            if (person == null || AS_ErrorHandling.IsAnError(message))
                callback(message);
            else
                ObjectDictionaryMethods.TryGetUser(Me, person.Row.Id, accountType, SignedIn.SchoolId, own, callback);
        }
    }

    void Edit(Person? person, List<ClassRow> classes, List<string> before)
    {
        // the home greets a man or a woman by this picture, so it isn't drawn at random, and words say whom it stands for
        var entries = new PersonEntries(
            person?.Row.Username,
            person?.Row.Name,
            person?.Row.Avatar ?? 0,
            TeacherGUI.Avatars,
            areTeachers ? ["TeacherHe", "TeacherShe"] : ["SupervisorHe", "SupervisorShe"]
        );
        var followed = new PickField<ClassRow>("classes", "Classes", ClassesPlan)
        {
            Items = classes.FindAll(one => one.IsActive || before.Contains(one.Id)),
        };
        followed.Picked = [.. followed.Items.Where(one => before.Contains(one.Id))];
        SceneObject form = null!;
        form = Popup.Show(
            FormSheet.Make(
                person?.Name.AsWritten() ?? (areTeachers ? "NewTeacher" : "NewSupervisor"),
                person == null ? "AddNew" : "SaveEdit",
                () => ReloadItem(person, Send),
                [.. entries.Fields, Field("Classes", followed)]
            )
        );

        void Send(ThreeWayMerge<Person>? merge) =>
            Save(form, merge == null ? Insert : callback => Update(merge, callback), entries.UsernameField, NameTaken, "not_available");
        List<string> Ticked() => [.. followed.Picked.Select(one => one.Id)];
        void Insert(Action<string> callback) =>
            ObjectDictionaryMethods.TryToInsertUser(
                Me,
                entries.Username,
                entries.Name,
                entries.PasswordCipher,
                entries.Avatar,
                Ticked() is { Count: > 0 } ticked ? string.Join(',', ticked) : "null",
                SignedIn.SchoolId,
                NumberText.Of(accountType),
                callback
            );
        // the server is told which classes were ticked and unticked, and leaves the others as they are
        void Update(ThreeWayMerge<Person> merge, Action<string> callback) =>
            ObjectDictionaryMethods.TryToUpdetDataUser(
                Me,
                merge.Today.Row.Id,
                merge.Keep(entries.Username, one => one.Row.Username),
                merge.Keep(entries.Name, one => one.Row.Name),
                entries.PasswordCipher is { Length: > 0 } cipher ? cipher : "none",
                merge.Keep(entries.Avatar, one => NumberText.Of(one.Row.Avatar)),
                string.Join(',', Ticked().Except(before)),
                string.Join(',', before.Except(Ticked())),
                callback
            );
    }

    /// <summary>Classes that nobody follows yet stand first, and can be looked at alone.</summary>
    ListPlan<ClassRow> ClassesPlan =>
        new()
        {
            Term = "Classes",
            EmptyTerm = "NoClasses",
            EmptyIllustration = "school",
            Order = row => (row.IsFollowed, SchoolClass.OrderOf(row.Grade, row.Name)),
            Row = row => new(SchoolClass.FullNameOf(row.Grade, row.Name), Follows(row)),
            Filters =
            [
                new("AllGrades", row => BadgeInfoMgr.GradeName(row.Grade)) { Order = row => SchoolClass.GradeNumber(row.Grade) },
                new("AllClasses", Follows),
            ],
        };

    string Follows(ClassRow row) => Terms.Get((row.IsFollowed ? "ClassesOf" : "ClassesWithout") + kind);
}
