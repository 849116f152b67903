using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The school's pupils: made, edited, moved to other classes, switched on and off, and given new passwords.</summary>
public sealed class AdminStudentsList : AdminScreen<SchoolPupilRow>
{
    /// <summary>The school's classes, which come with the pupils.</summary>
    List<SchoolClass> classes = [];

    /// <summary>The class of the last new pupil, offered for the next one: pupils are usually entered class by class.</summary>
    string lastClass = "";

    /// <summary>The class offered for a new pupil: the one that the list is filtered by, or else that of the last new pupil.</summary>
    string NextClass => classes.Find(one => one.FullName == list.ChosenIn("AllClasses"))?.Id ?? lastClass;

    protected override TermOrName TitleTerm => "Pupils";
    protected override string NoPermissionTerm => "AdminStudent_NoPermisson";
    protected override ListPlan<SchoolPupilRow> Plan =>
        new()
        {
            Term = "Pupils",
            EmptyTerm = "NoPupils",
            EmptyIllustration = "pupil",
            Id = pupil => pupil.Id,
            Add = Add,
            SearchText = pupil => $"{pupil.Name} {pupil.Username}",
            Most = SchoolPupil.MostShown,
            SettingsKey = Screens.Pupils,
            Row = pupil =>
                new(
                    NameOf(pupil),
                    Side.Joined(pupil.Username, ClassOf(pupil)),
                    BadgeInfoMgr.AvatarPicture(pupil.Avatar),
                    pupil.IsActive ? "" : Terms.Get("BlockedState")
                ),
            Filters =
            [
                Activation.Filter<SchoolPupilRow>(pupil => pupil.IsActive, "NoActivePupils", "NoBlockedPupils"),
                new("AllGrades", pupil => BadgeInfoMgr.GradeName(pupil.Grade)) { Order = pupil => SchoolClass.GradeNumber(pupil.Grade) },
                new("AllClasses", pupil => [new SchoolClass(pupil.Class, pupil.ClassName, pupil.Grade).Option]),
            ],
            Open = AdminStudentsGUI.MayChange ? Edit : null,
            Bulk = AdminStudentsGUI.MayChange ? [.. OnAndOff(SetActive), new("Move", Move)] : [],
            Menu = pupil =>
                [
                    new("PupilDashboard", () => StudentDashboardReportGUI.Open(pupil.Id)),
                    .. AdminStudentsGUI.MayChange ? Changes(pupil) : [],
                ],
            IsOn = AdminStudentsGUI.MayChange ? pupil => pupil.IsActive : null,
            Switch = (pupil, on) => SetActive([pupil], on),
        };

    MenuEntry[] Changes(SchoolPupilRow pupil) =>
        [
            new("Edit", () => Edit(pupil)),
            new("NewPassword", () =>
                ChangeAccountAdmin.Open(
                    panel,
                    pupil.Id,
                    Activation.DisplayName(pupil.Name, pupil.Username),
                    pupil.IsActive,
                    "ActivatePupilFirst"
                )
            ),
        ];

    static string NameOf(SchoolPupilRow pupil) => pupil.Name == "" ? pupil.Username : pupil.Name;

    static string ClassOf(SchoolPupilRow pupil) => SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName);

    protected override void Ask(Action<string> callback) => StudentsController.TryToGetStudents(Me, Me["id"] ?? "", results, callback);

    protected override IEnumerable<SchoolPupilRow> Read(ReplyRows rows)
    {
        var all = rows.ConvertAll(row => new SchoolPupilRow(row));
        classes = [.. all.Where(row => row.IsClass).Select(row => new SchoolClass(row.Class, row.ClassName, row.Grade, row.ClassIsActive))];
        return all.Where(row => !row.IsClass);
    }

    /// <summary>Pupils can only be activated in an active class. For a single pupil without one the form opens to choose it; several are only named.</summary>
    void SetActive(IReadOnlyList<SchoolPupilRow> pupils, bool on)
    {
        List<SchoolPupilRow> withoutClass = on ? [.. pupils.Where(pupil => !pupil.ClassIsActive)] : [];
        if (withoutClass.Count > 0 && pupils.Count == 1)
            Edit(pupils[0], activate: true);
        else if (withoutClass.Count > 0)
            Activation.Refuse(
                "activeStudnt",
                "MasgActiveStudnt",
                withoutClass.Select(pupil => Activation.DisplayName(pupil.Name, pupil.Username))
            );
        else
            Activation.Ask(
                on,
                [.. pupils.Select(pupil => Activation.DisplayName(pupil.Name, pupil.Username))],
                "CountPupils",
                areClasses: false,
                () => Change(pupils, callback => SetActive(pupils, on, callback))
            );
    }

    static void SetActive(IReadOnlyList<SchoolPupilRow> pupils, bool on, Action<string> callback) =>
        ObjectDictionaryMethods.TryActivateStudentAccount(
            Me,
            string.Join(',', pupils.Select(pupil => pupil.Id)),
            string.Join(',', pupils.Select(pupil => pupil.Class).Distinct()),
            on ? "1" : "0",
            callback
        );

    /// <summary>Asks for a class, and moves all of these pupils there.</summary>
    void Move(IReadOnlyList<SchoolPupilRow> pupils)
    {
        var group = new ClassEntries(classes.FindAll(one => one.IsActive), "");
        var who = pupils is [var only] ? Activation.DisplayName(only.Name, only.Username) : CountableText.Of("CountPupils", pupils.Count);
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "Move",
                null,
                [
                    Label(who, colour: Colours.Faint),
                    .. group.Fields,
                    MainButton("Move", AskAndSend),
                    SecondButton("Cancel", () => Close(popup)).AsCancel(),
                ]
            )
        );

        void AskAndSend()
        {
            if (Validator.AllValid(popup))
                AskAboutExams(pupils, group, Send);
        }
        void Send() =>
            panel.Send(
                callback => ObjectDictionaryMethods.MovePupils(pupils.Select(pupil => pupil.Id), group.Chosen.Id, callback),
                () =>
                {
                    Close(popup);
                    LoadAfter(pupils);
                }
            );
    }

    /// <summary>Names the running exams of these pupils before they move, as an exam for a class is only for its pupils.</summary>
    void AskAboutExams(IEnumerable<SchoolPupilRow> pupils, ClassEntries group, Action move) =>
        panel.Ask(
            (exams, callback) =>
                ExamController.TryGetExamsOpenForPupils(Me, pupils.Select(pupil => pupil.Id), group.Chosen.Id, exams, callback),
            exams =>
            {
                if (exams.Count == 0)
                {
                    move();
                    return;
                }
                var names = NameSummary.Of(exams.Select(exam => exam[1]));
                Popup.Show(Question("MoveNow", Terms.Filled("MoveNowText", names), "Move", move, "Later"));
            }
        );

    protected override void Edit(SchoolPupilRow? pupil) => Edit(pupil, activate: false);

    void Edit(SchoolPupilRow? pupil, bool activate)
    {
        // a pupil may stay in a blocked class, unless the account is being activated
        var open = classes.FindAll(one => one.IsActive || one.Id == pupil?.Class && !activate);
        if (open.Count == 0)
        {
            Popup.Show(
                Question("NoClassToChoose", "ClassesFirst", "Classes", () => Screens.Open(Screens.Classes), picture: Illustration("school"))
            );
            return;
        }
        var person = new PersonEntries(
            pupil?.Username,
            pupil?.Name,
            pupil?.Avatar ?? Chance.Integer(0, BadgeInfoMgr.Avatars.Length),
            BadgeInfoMgr.Avatars
        );
        var group = new ClassEntries(open, pupil == null ? NextClass : pupil.Class);
        SceneObject form = null!;
        form = Popup.Show(
            FormSheet.Make(
                pupil == null ? "NewPupil" : NameOf(pupil).AsWritten(),
                pupil == null ? "AddNew" : "SaveEdit",
                AskAndSend,
                [
                    .. activate ? [Words("ClassesStudnt", Sizes.SmallText, Colours.Orange)] : Array.Empty<SceneObject>(),
                    .. person.Fields,
                    .. group.Fields,
                ]
            )
        );

        void AskAndSend()
        {
            if (pupil == null || pupil.Class == group.Chosen.Id)
                SaveIt();
            else if (pupil.Grade == group.Chosen.Grade)
                AskAboutExams([pupil], group, SaveIt);
            else
                Popup.Show(
                    Question("class_change", Terms.Filled("class_changeText", BadgeInfoMgr.GradeName(group.Chosen.Grade)), "Save", () =>
                        AskAboutExams([pupil], group, SaveIt)
                    )
                );
        }
        void SaveIt() => ReloadItem(pupil, Send);
        void Send(ThreeWayMerge<SchoolPupilRow>? merge) =>
            Save(form, merge == null ? Insert : callback => Update(merge, callback), person.UsernameField, NameTaken, "not_available");
        void Insert(Action<string> callback)
        {
            lastClass = group.Chosen.Id;
            ObjectDictionaryMethods.TryToInsertStudnt(
                Me,
                person.Username,
                person.Name,
                person.PasswordCipher,
                person.Avatar,
                group.Chosen.Id,
                group.Chosen.Grade,
                callback
            );
        }
        void Update(ThreeWayMerge<SchoolPupilRow> merge, Action<string> callback)
        {
            var (id, grade) = merge.Keep((group.Chosen.Id, group.Chosen.Grade), one => (one.Class, one.Grade));
            ObjectDictionaryMethods.TryToSetDataStudnt(
                Me,
                merge.Today.Id,
                merge.Keep(person.Username, one => one.Username),
                merge.Keep(person.Name, one => one.Name),
                person.PasswordCipher,
                merge.Keep(person.Avatar, one => NumberText.Of(one.Avatar)),
                id,
                grade,
                merge.Today.Grade != grade,
                message => ActivateToo(merge.Today, message, callback)
            );
        }
        void ActivateToo(SchoolPupilRow today, string message, Action<string> callback)
        {
            if (!activate || AS_ErrorHandling.IsAnError(message))
                callback(message);
            else
                SetActive([today], true, callback);
        }
    }
}
