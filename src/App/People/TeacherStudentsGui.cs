/*
 * Shows a teacher's or supervisor's pupils with their practices, and offers actions for each of
 * them. A change of the period saves the days and loads the list again; SendRequest asks for that
 * period, and ReadItems makes rows from the reply and takes the shown days and the highest mastery
 * from it. The saved days outlive the screen, because reports and exercises lead away from it and
 * back; only GoBack forgets them. The tiles above and the list below are built from one basic
 * definition, and a press on a pupil opens the same menu in both.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The list of the pupils in a teacher's classes, with their practices in a period that the teacher can choose.</summary>
public sealed class TeacherStudentsGui : ListScreen<TaughtPupilRow>
{
    /// <summary>
    /// Names of the two parts of the reply. ReadItems splits by them, so they have to match what
    /// the server writes.
    /// </summary>
    const string PupilsSection = "StudentsData",
        DatesSection = "DateAndLevelCountData";

    /// <summary>
    /// Holds the days for the request, for the texts of the rows and for the pupil's dashboard, so
    /// the three agree.
    /// </summary>
    readonly ReportPeriod period;
    /// <summary>
    /// Number of levels that ShowMasteryForm offers. This value holds until a reply brings another
    /// one, and stays if the reply has no row about it.
    /// </summary>
    int highestMastery = (int)Mastery.Advanced;

    /// <summary>The chosen days. They are kept while the user looks at a pupil's report or answers, like the filters of the list.</summary>
    static readonly PerUser<ChosenDays?> savedDays = new(() => null);

    /// <summary>
    /// Starts with the days saved on an earlier visit, or null if there are none. The function
    /// refers to the period that is only just being made, so it must not run before the constructor
    /// has assigned the field.
    /// </summary>
    public TeacherStudentsGui() =>
        period = new(
            () =>
            {
                // Saved at each change, not on leaving, because the ways to a report or an
                // exercise don't pass through GoBack.
                savedDays.Value = period!.ChosenDays;
                // The server counts the practices within the period, so other days need a new
                // request; filtering the rows at hand wouldn't do.
                LoadItems();
            },
            savedDays.Value
        );

    protected override TermOrLiteral Title => "MyPupils";
    protected override string ReturnScene => Screens.TeacherHome;
    /// <summary>
    /// The tiles get null for a pupil without practices, which keeps that case apart from a real
    /// mark of 0.
    /// </summary>
    protected override IReadOnlyList<SceneObject> WidgetsAboveList =>
        [
            period,
            new MarkSummaryTiles<TaughtPupilRow>(
                list,
                PupilListDefinition with
                {
                    OnOpen = ShowActions,
                },
                pupil => pupil.HasPractised ? pupil.Mark : null,
                "Pupils"
            ),
        ];
    /// <summary>
    /// Adds to the basic definition what only the full list needs. The search also finds user
    /// names, though the rows don't show them. The class filter builds a SchoolClass without an ID
    /// just for its option, which brings the grouping by grade and the sort key along. The filter
    /// by grade is added for supervisors alone.
    /// </summary>
    protected override ListDefinition<TaughtPupilRow> Definition =>
        PupilListDefinition with
        {
            EmptyListTerm = "NoTaughtPupils",
            SearchTextOf = pupil => $"{pupil.Name} {pupil.Username}",
            OnOpen = ShowActions,
            StateKey = Screens.PupilsOfTeacher,
            MaxRows = SchoolPupil.MaxShownCount,
            Filters =
            [
                .. CurrentUser.Type == AccountType.Supervisor ? [GradeFilter] : Array.Empty<ListFilter<TaughtPupilRow>>(),
                new("AllClasses", pupil => [new SchoolClass("", pupil.ClassName, pupil.Grade).FilterOption]),
                new("AllMasteries", MasteryTextOf) { SortKeyOf = pupil => pupil.MasteryLevel },
            ],
        };

    /// <summary>A filter by grade, for supervisors, who can have classes in all grades.</summary>
    static ListFilter<TaughtPupilRow> GradeFilter =>
        new("AllGrades", pupil => BadgeInfoMgr.GradeName(pupil.Grade)) { SortKeyOf = pupil => SchoolClass.ParseGradeNumber(pupil.Grade) };

    /// <summary>
    /// Basis for the list and the tiles; it can't be static, as its third line depends on the
    /// period. In the mark column, a pupil without practices shows a dash and sorts as -1, so below
    /// somebody with a mark of 0.
    /// </summary>
    ListDefinition<TaughtPupilRow> PupilListDefinition =>
        new()
        {
            Term = "Pupils",
            EmptyListTerm = "NoPupils",
            EmptyListIllustration = "pupil",
            HasThirdLine = true,
            ContentOf = pupil =>
                new(
                    pupil.Name,
                    LayoutDirection.JoinTexts(MasteryTextOf(pupil), ClassOf(pupil)),
                    BadgeInfoMgr.AvatarIllustration(pupil.Avatar)
                )
                {
                    // Without chosen days the text says that the pupil hasn't practised; with
                    // them, only that there was nothing in those days.
                    ThirdLine = pupil.HasPractised
                        ? Terms.Format("LastPracticeOn", TimeText.Date(pupil.LastPracticeTime))
                        : Terms.Get(period.ChosenDays == null ? "HasNotPractised" : "HasNotPractisedThen"),
                },
            Columns =
            [
                new("Practices", pupil => NumberText.Format(pupil.PracticeCount), pupil => pupil.PracticeCount) { Width = 165 },
                new(
                    "ExamMark",
                    pupil => pupil.HasPractised ? $"{pupil.Mark}/{pupil.HighestPossibleMark}" : "–",
                    pupil => pupil.HasPractised ? pupil.Mark : -1
                )
                {
                    Width = 120,
                },
                new("Points", pupil => NumberText.Format(pupil.Points), pupil => pupil.Points) { Width = 130 },
                .. SchoolsFeaturesSettings.HasLevels ? [LevelColumn] : Array.Empty<ListColumn<TaughtPupilRow>>(),
            ],
        };
    /// <summary>
    /// Shows and sorts by the competition level, which is separate from the mastery level that
    /// "ChangeLevel" sets. The first function makes a jewel and the second fills it for a pupil, so
    /// whatever depends on the pupil belongs in the second.
    /// </summary>
    static ListColumn<TaughtPupilRow> LevelColumn =>
        new("Level", pupil => pupil.LevelName, pupil => pupil.CompetitionLevel)
        {
            Width = 150,
            Drawing = CellDrawing<TaughtPupilRow>.Create(
                () => new Jewel(84),
                (jewel, pupil) => jewel.ShowLevel(pupil.CompetitionLevel, pupil.CompetitionLevelColour)
            ),
        };

    /// <summary>
    /// Gives the grade's name and the class, or the class alone if the grade has no name.
    /// </summary>
    static string ClassOf(TaughtPupilRow pupil) => SchoolClass.FullNameOf(pupil.Grade, pupil.ClassName);

    /// <summary>
    /// Serves as the text in the row and as the option in the filter. The filter sorts by the
    /// number instead, so the levels don't end up in alphabetical order.
    /// </summary>
    static string MasteryTextOf(TaughtPupilRow pupil) =>
        Terms.Format("MasteryLevel", NumberText.Format(pupil.MasteryLevel), Terms.Get(MasteryTermOf(pupil.MasteryLevel)));

    /// <summary>The key of the name of a level of mastery.</summary>
    static string MasteryTermOf(int mastery) => $"Mastery_{(Mastery)mastery}";

    protected override void SendRequest(Action<string> callback) =>
        LessonController.tryToGetTeacherStudentsInfo(
            CurrentUser.Account,
            CurrentUser.Account.Id,
            period.RequestedStart,
            period.RequestedEnd,
            replyRows,
            callback
        );

    /// <summary>
    /// Besides making the rows, this updates the period and the highest mastery. Both happen at the
    /// call itself; with "yield" they would wait until somebody goes through the rows.
    /// </summary>
    protected override IEnumerable<TaughtPupilRow> ReadItems(ReplyRows rows)
    {
        var sections = ReplySections.Split(rows, PupilsSection, DatesSection);
        // Matches if the section's first row has at least three values; further values and rows
        // are ignored. Otherwise the days and the highest mastery stay as they were.
        if (sections[DatesSection] is [[var firstDay, var lastDay, var masteryLevelCount, ..], ..])
        {
            period.ShowDays(firstDay, lastDay);
            // Each number from 1 up to this one becomes an option whose term is made from the
            // Mastery name, so a level that the enum lacks would give a key with bare digits.
            highestMastery = ReplyRow.ParseInteger(masteryLevelCount);
        }
        // Rows are made only when somebody goes through them, and anew each time.
        return sections[PupilsSection].Select(row => new TaughtPupilRow(row));
    }

    protected override void GoBack()
    {
        // Leaving for the home screen ends the visit, so the next one starts without chosen days.
        savedDays.Value = null;
        base.GoBack();
    }

    // ---- actions for a pupil

    void ShowActions(TaughtPupilRow pupil) => Popup.Show(MenuPopup(pupil.Name, ActionsFor(pupil)));

    /// <summary>
    /// The first two entries need the ID of a last lesson and are left out without one. The
    /// dashboard goes by the pupil's Id, but the password form by the AccountId. The period is read
    /// at the press, not when the menu opens.
    /// </summary>
    IReadOnlyList<MenuEntry> ActionsFor(TaughtPupilRow pupil) =>
        [
            .. pupil.HasLastLesson
                ? [new("LastLessonPractices", () => ShowPractices(pupil)), new("TryLastLesson", () => TryLesson(pupil))]
                : Array.Empty<MenuEntry>(),
            new("PupilDashboard", () => StudentDashboardReportGUI.Open(pupil.Id, period.ChosenDays)),
            new("ChangeLevel", () => ShowMasteryForm(pupil)),
            new("NewPassword", () => ShowPasswordForm(pupil)),
        ];

    /// <summary>
    /// Hands the report a title and a function that fetches the practices into the report's own
    /// list. It asks for practices of the type Lesson only, in the pupil's grade.
    /// </summary>
    void ShowPractices(TaughtPupilRow pupil) =>
        new PracticeReport(loadingPanel, Screens.PupilsOfTeacher).Open(
            LayoutDirection.JoinTexts(pupil.Name, Terms.LessonName(pupil.LastLessonId)),
            (practices, callback) =>
                ExerciseController.TryToGetExerciseResult(
                    CurrentUser.Account,
                    pupil.Id,
                    pupil.LastLessonId,
                    NumberText.Format((int)PracticeType.Lesson),
                    pupil.Grade,
                    practices,
                    callback
                )
        );

    /// <summary>Opens the lesson that the pupil practised last, so that the teacher can try it.</summary>
    static void TryLesson(TaughtPupilRow pupil)
    {
        // The teacher takes on the pupil's grade, and has to before the exercise opens, so that
        // the scene finds it already set.
        CurrentUser.Grade = pupil.Grade;
        ExerciseSceneMode.Open(Practice.ForLesson(pupil.LastLessonId), Screens.PupilsOfTeacher);
    }

    /// <summary>Opens the form for a new password. Teachers can't do this in schools where only supervisors see user names.</summary>
    void ShowPasswordForm(TaughtPupilRow pupil)
    {
        // Only the exact value "0" blocks teachers; supervisors get the form regardless. The menu
        // entry stays, and the message explains why there is no form.
        if (SchoolsFeaturesSettings.AllowTeacherSeeUsername == "0" && CurrentUser.Type == AccountType.Teacher)
            Popup.Show(MessagePopup("NewPassword", "NoPasswordPermission", Illustration("lock", 170)));
        else
            ChangeAccountAdmin.Open(loadingPanel, pupil.AccountId, $"{pupil.Name} ({pupil.Username})", isActive: true, "");
    }

    /// <summary>
    /// Options stand in the order of the levels, so index 0 is level 1, and Save adds the 1 again.
    /// They are laid out in pairs: five levels give rows of 2, 2 and 1. The highest mastery must be
    /// at least 1, since Math.Clamp throws when its maximum is below its minimum.
    /// </summary>
    void ShowMasteryForm(TaughtPupilRow pupil)
    {
        var masteryOptions = new ToggleGroup();
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "ChangeLevel",
                null,
                [
                    Label(pupil.Name, colour: Colours.Muted),
                    .. Enumerable
                        .Range(1, highestMastery)
                        .Select(level => OptionButton(MasteryTermOf(level), masteryOptions))
                        .Chunk(2)
                        .Select(pair => SideBySide(pair)),
                    PrimaryButton("Save", Save),
                    SecondaryButton("Cancel", () => Close(popup)).AsCancel(),
                ]
            )
        );
        // Comes after the popup is built, as the group has no buttons before. A level out of range
        // picks the nearest option: with 3 levels, 0 selects the first and 5 the third.
        masteryOptions.SelectedIndex = Math.Clamp(pupil.MasteryLevel, 1, highestMastery) - 1;

        void Save() =>
            loadingPanel.Send(
                callback =>
                    ObjectDictionaryMethods.tryToSetNewLevelForStd(
                        CurrentUser.Account,
                        pupil.Id,
                        NumberText.Format(masteryOptions.SelectedIndex + 1),
                        callback
                    ),
                () =>
                {
                    Close(popup);
                    // The rows hold the level from the last reply, so the new one shows in list,
                    // filter and tiles only after loading again.
                    LoadItems();
                    Popup.Show(
                        MessagePopup(
                            pupil.Name.AsLiteral(),
                            Terms.Format("LevelIsChanged", Terms.Get(MasteryTermOf(masteryOptions.SelectedIndex + 1))),
                            Illustration("pupil", 170)
                        )
                    );
                }
            );
    }
}
