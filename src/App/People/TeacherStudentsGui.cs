using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>How the pupils of a teacher's classes practise, over a period that the teacher chooses.</summary>
public sealed class TeacherStudentsGui : ListScreen<TaughtPupilRow>
{
    const string Pupils = "StudentsData",
        Dates = "DateAndLevelCountData";

    readonly ReportPeriod period;
    int highestMastery = (int)Mastery.Advanced;

    /// <summary>The chosen days stay while a pupil's report or answers are looked at, as the list's filters do.</summary>
    static readonly PerUser<ChosenDays?> kept = new(() => null);

    public TeacherStudentsGui() =>
        period = new(
            () =>
            {
                kept.Value = period!.Chosen;
                Load();
            },
            kept.Value
        );

    protected override TermOrName TitleTerm => "MyPupils";
    protected override string Home => Screens.TeacherHome;
    protected override IReadOnlyList<SceneObject> Above =>
        [
            period,
            new MarkStats<TaughtPupilRow>(
                list,
                OfPupils with
                {
                    Open = ShowActions,
                },
                pupil => pupil.HasPractised ? pupil.Mark : null,
                "Pupils"
            ),
        ];
    protected override ListPlan<TaughtPupilRow> Plan =>
        OfPupils with
        {
            EmptyTerm = "NoTaughtPupils",
            SearchText = pupil => $"{pupil.Name} {pupil.Username}",
            Open = ShowActions,
            SettingsKey = Screens.PupilsOfTeacher,
            Most = SchoolPupil.MostShown,
            Filters =
            [
                .. SignedIn.Type == AccountType.Supervisor ? [Grades] : Array.Empty<ListFilter<TaughtPupilRow>>(),
                new("AllClasses", pupil => [new SchoolClass("", pupil.ClassName, pupil.Grade).Option]),
                new("AllMasteries", MasteryOf) { Order = pupil => pupil.Mastery },
            ],
        };

    /// <summary>For those who follow classes of the whole school.</summary>
    static ListFilter<TaughtPupilRow> Grades =>
        new("AllGrades", pupil => BadgeInfoMgr.GradeName(pupil.Grade)) { Order = pupil => SchoolClass.GradeNumber(pupil.Grade) };

    ListPlan<TaughtPupilRow> OfPupils =>
        new()
        {
            Term = "Pupils",
            EmptyTerm = "NoPupils",
            EmptyIllustration = "pupil",
            HasLineBelow = true,
            Row = pupil =>
                new(pupil.Name, Side.Joined(MasteryOf(pupil), ClassOf(pupil)), BadgeInfoMgr.AvatarPicture(pupil.Avatar))
                {
                    Below = pupil.HasPractised
                        ? Terms.Filled("LastPracticeOn", TimeText.Day(pupil.LastPractice))
                        : Terms.Get(period.Chosen == null ? "HasNotPractised" : "HasNotPractisedThen"),
                },
            Columns =
            [
                new("Practices", pupil => NumberText.Of(pupil.Practices), pupil => pupil.Practices) { Width = 165 },
                new(
                    "ExamMark",
                    pupil => pupil.HasPractised ? $"{pupil.Mark}/{pupil.OutOf}" : "–",
                    pupil => pupil.HasPractised ? pupil.Mark : -1
                )
                {
                    Width = 120,
                },
                new("Points", pupil => NumberText.Of(pupil.Points), pupil => pupil.Points) { Width = 130 },
                .. SchoolsFeaturesSettings.HasLevels ? [LevelColumn] : Array.Empty<ListColumn<TaughtPupilRow>>(),
            ],
        };
    static ListColumn<TaughtPupilRow> LevelColumn =>
        new("Level", pupil => pupil.LevelName, pupil => pupil.Level)
        {
            Width = 150,
            Drawing = ListDrawing<TaughtPupilRow>.Of(() => new Jewel(84), (jewel, pupil) => jewel.Show(pupil.Level, pupil.LevelColour)),
        };

    static string ClassOf(TaughtPupilRow pupil) => SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName);

    static string MasteryOf(TaughtPupilRow pupil) =>
        Terms.Filled("MasteryLevel", NumberText.Of(pupil.Mastery), Terms.Get(TermOf(pupil.Mastery)));

    /// <summary>The key of the level's name, which is the same in an exam's form.</summary>
    static string TermOf(int mastery) => $"Mastery_{(Mastery)mastery}";

    protected override void Ask(Action<string> callback) =>
        LessonController.tryToGetTeacherStudentsInfo(SignedIn.Account, SignedIn.Account.Id, period.From, period.Until, results, callback);

    protected override IEnumerable<TaughtPupilRow> Read(ReplyRows rows)
    {
        var sections = ReplySections.Split(rows, Pupils, Dates);
        if (sections[Dates] is [[var from, var to, var levels, ..], ..])
        {
            period.Take(from, to);
            highestMastery = ReplyRow.Whole(levels);
        }
        return sections[Pupils].Select(row => new TaughtPupilRow(row));
    }

    protected override void Leave()
    {
        kept.Value = null;
        base.Leave();
    }

    // ---- what a teacher does for a pupil

    void ShowActions(TaughtPupilRow pupil) => Popup.Show(Menu(pupil.Name, Actions(pupil)));

    IReadOnlyList<MenuEntry> Actions(TaughtPupilRow pupil) =>
        [
            .. pupil.HasLesson
                ? [new("LastLessonPractices", () => ShowPractices(pupil)), new("TryLastLesson", () => TryLesson(pupil))]
                : Array.Empty<MenuEntry>(),
            new("PupilDashboard", () => StudentDashboardReportGUI.Open(pupil.Id, period.Chosen)),
            new("ChangeLevel", () => ChangeLevel(pupil)),
            new("NewPassword", () => ResetPassword(pupil)),
        ];

    void ShowPractices(TaughtPupilRow pupil) =>
        new PracticeReport(panel, Screens.PupilsOfTeacher).Open(
            Side.Joined(pupil.Name, Terms.Lesson(pupil.Lesson)),
            (practices, callback) =>
                ExerciseController.TryToGetExerciseResult(
                    SignedIn.Account,
                    pupil.Id,
                    pupil.Lesson,
                    NumberText.Of((int)PracticeType.Lesson),
                    pupil.Grade,
                    practices,
                    callback
                )
        );

    /// <summary>Opens the lesson that the pupil has practised, for the teacher to try it.</summary>
    static void TryLesson(TaughtPupilRow pupil)
    {
        SignedIn.Grade = pupil.Grade;
        ExerciseSceneMode.Open(Practice.OfLesson(pupil.Lesson), Screens.PupilsOfTeacher);
    }

    /// <summary>Some schools show user names to their supervisors only, and leave passwords to them.</summary>
    void ResetPassword(TaughtPupilRow pupil)
    {
        if (SchoolsFeaturesSettings.AllowTeacherSeeUsername == "0" && SignedIn.Type == AccountType.Teacher)
            Popup.Show(Message("NewPassword", "NoPasswordPermission", Illustration("lock", 170)));
        else
            ChangeAccountAdmin.Open(panel, pupil.Account, $"{pupil.Name} ({pupil.Username})", isActive: true, "");
    }

    void ChangeLevel(TaughtPupilRow pupil)
    {
        var group = new ToggleGroup();
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "ChangeLevel",
                null,
                [
                    Label(pupil.Name, colour: Colours.Faint),
                    .. Enumerable
                        .Range(1, highestMastery)
                        .Select(level => Option(TermOf(level), group))
                        .Chunk(2)
                        .Select(two => Beside(two)),
                    MainButton("Save", Save),
                    SecondButton("Cancel", () => Close(popup)).AsCancel(),
                ]
            )
        );
        group.ChosenIndex = Math.Clamp(pupil.Mastery, 1, highestMastery) - 1;

        void Save() =>
            panel.Send(
                callback =>
                    ObjectDictionaryMethods.tryToSetNewLevelForStd(
                        SignedIn.Account,
                        pupil.Id,
                        NumberText.Of(group.ChosenIndex + 1),
                        callback
                    ),
                () =>
                {
                    Close(popup);
                    Load();
                    Popup.Show(
                        Message(
                            pupil.Name.AsWritten(),
                            Terms.Filled("LevelIsChanged", Terms.Get(TermOf(group.ChosenIndex + 1))),
                            Illustration("pupil", 170)
                        )
                    );
                }
            );
    }
}
