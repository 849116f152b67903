/*
 * Lets a school decide which lessons its pupils can open. Make builds the controls, and OnStart
 * connects their events and requests the rows. ShowLessons then groups the rows by grade and hands
 * the open ids of all grades to the picker, which holds the user's choice from then on. Changing
 * the grade only changes which units are displayed. Saving loads the rows again, merges the choice
 * into them and sends the ids of the closed lessons.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The screen on which a school opens and closes lessons for its pupils. Selected lessons are open.</summary>
public sealed class SchoolUnitsAndLessonsGUI : Component, IHasUnsavedChanges
{
    /// <summary>
    /// Filled by the out argument in Make. Loading and saving both go through it, so neither may
    /// run before Make has built the controls.
    /// </summary>
    public ErrorProvider loadingPanel = null!;
    readonly LessonPicker picker = new();
    readonly Dropdown gradesDropdown = DropdownField("grade");
    readonly Button closedInGradeTile = StatTile("ClosedInGrade", "0", Colours.Orange),
        closedInAllTile = StatTile("ClosedInAll", "0", Colours.Red);

    /// <summary>
    /// In the same order as the dropdown's options, because the selected index is used to look up
    /// the grade here.
    /// </summary>
    List<IGrouping<string, UnitLessonRow>> gradesLessons = [];

    /// <summary>The ids of the lessons that were open when they were loaded from the server.</summary>
    HashSet<string> pickedLessonsFromDB = [];

    public static SceneObject Make()
    {
        var screen = new SchoolUnitsAndLessonsGUI();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [screen],
            Children =
            [
                Header("SchoolLessons", screen.backToPrevScene),
                new SceneObject("Room")
                {
                    Placement = Placement.Fill(Sizes.Margin, 40, Sizes.Margin, Sizes.HeaderHeight),
                    Components = [new FillColumn(screen.picker) { Spacing = (0, 24) }],
                    Children =
                    [
                        TranslatedText("SchoolLessonsText", Sizes.SmallFontSize, Colours.Muted),
                        screen.gradesDropdown,
                        SideBySide(screen.closedInGradeTile, screen.closedInAllTile),
                        screen.picker,
                        PrimaryButton("Save", screen.saveChanges),
                    ],
                },
                ScreenLoadingPanel(out screen.loadingPanel),
            ],
        };
    }

    protected override void OnStart()
    {
        gradesDropdown.SelectionChanged.Add(ShowGrade);
        picker.PicksChanged.Add(ShowClosedCounts);
        RequestLessons(ShowLessons, doSceneTransition);
    }

    /// <summary>
    /// Loading and saving share this method, so both see rows that went through the same IsShown
    /// filter. Only the first load passes a cancel action, which leaves the screen because there is
    /// nothing to show yet.
    /// </summary>
    void RequestLessons(Action<List<UnitLessonRow>> onReceived, Action? onCancel = null) =>
        loadingPanel.FetchRows(
            (rows, callback) =>
                UnitsController.TryToGetSchoolUnitsWithLessons(
                    CurrentUser.Account,
                    CurrentUser.Account.Id,
                    CurrentUser.SchoolId,
                    rows,
                    callback
                ),
            rows => onReceived([.. rows.Select(row => new UnitLessonRow(row)).Where(IsShown)]),
            onCancel
        );

    /// <summary>
    /// Whether the screen shows the lesson. Staff who maintain questions or texts see all lessons. For other users, a lesson that is still "coming
    /// soon" is only shown if the school has closed it, so that the school can open it again.
    /// </summary>
    static bool IsShown(UnitLessonRow row) =>
        CurrentUser.IsStaff
        || row.UnitState == PublishState.Published
            && (row.State == PublishState.Published || row is { State: PublishState.ComingSoon, IsClosed: true });

    /// <summary>
    /// Goes by the server's state in the rows, whereas ClosedLessonIds goes by the user's current
    /// picks.
    /// </summary>
    static IEnumerable<string> OpenLessonIds(IEnumerable<UnitLessonRow> lessons) =>
        lessons.Where(row => !row.IsClosed).Select(row => row.Id);

    void ShowLessons(List<UnitLessonRow> rows)
    {
        gradesLessons = [.. rows.GroupBy(row => row.Grade)];
        pickedLessonsFromDB = [.. OpenLessonIds(rows)];
        picker.PickedLessonIds = pickedLessonsFromDB;
        gradesDropdown.SetOptions([.. gradesLessons.Select(grade => BadgeInfoMgr.GradeName(grade.Key))]);
        // FindIndex gives -1 if the last chosen grade has no lessons here, and Max turns that into
        // the first entry. With grades 3, 4 and 5, "4" selects index 1 and "0" selects index 0.
        // ShowGrade is called explicitly afterwards because this selection raises no event.
        gradesDropdown.SetWithoutNotifying(Math.Max(0, gradesLessons.FindIndex(grade => grade.Key == UnitsFilterGui.LastChosenGrade)));
        ShowGrade();
    }

    IEnumerable<UnitLessonRow> AllLessons => gradesLessons.SelectMany(grade => grade);
    /// <summary>
    /// Empty before the rows have arrived or if there are none, since no group then exists at the
    /// selected index.
    /// </summary>
    IEnumerable<UnitLessonRow> SelectedGradeLessons =>
        gradesLessons.ElementAtOrDefault(gradesDropdown.SelectedIndex) ?? Enumerable.Empty<UnitLessonRow>();

    IEnumerable<string> ClosedLessonIds(IEnumerable<UnitLessonRow> lessons) =>
        lessons.Select(row => row.Id).Where(id => !picker.PickedLessonIds.Contains(id));

    void ShowGrade()
    {
        picker.ShowUnits(LessonPickerData.CreateUnits(SelectedGradeLessons));
        ShowClosedCounts();
    }

    /// <summary>
    /// Counts the picks as they are now, including unsaved ones, so it has to run after each change
    /// of picks or grade.
    /// </summary>
    void ShowClosedCounts()
    {
        ShowCount(closedInGradeTile, ClosedLessonIds(SelectedGradeLessons).Count(), Colours.Orange);
        ShowCount(closedInAllTile, ClosedLessonIds(AllLessons).Count(), Colours.Red);

        static void ShowCount(Button tile, int count, string colour)
        {
            tile.Find<Text>("value")!.Value = NumberText.Format(count);
            SetTileColour(tile, count > 0 ? colour : Colours.Text);
        }
    }

    /// <summary>
    /// Compares the contents of the sets, so the order in which lessons were picked doesn't matter.
    /// </summary>
    public bool HasUnsavedChanges => !pickedLessonsFromDB.SetEquals(picker.PickedLessonIds);

    void backToPrevScene()
    {
        if (HasUnsavedChanges)
            ConfirmLeaving(doSceneTransition);
        else
            doSceneTransition();
    }

    static void doSceneTransition() => Screens.Open(Screens.Home);

    /// <summary>Saves the changes. Loads the lessons again first, so that changes which colleagues have made meanwhile aren't lost.</summary>
    void saveChanges() =>
        RequestLessons(currentLessons =>
        {
            // Three states meet here: the rows as first loaded, the rows as they are now, and the
            // user's picks. The first tells the user's own changes apart from those made by
            // others.
            var openLessonIds = new ThreeWayMerge<IEnumerable<UnitLessonRow>>(AllLessons, currentLessons).MergeTickedIds(
                picker.PickedLessonIds,
                OpenLessonIds
            );
            // The server receives the closed lessons, not the open ones: with current lessons A, B
            // and C, of which A and C are open after the merge, "B" is sent. If all are open, the
            // text is empty.
            loadingPanel.Send(
                callback =>
                    UnitsController.TryToSaveSchoolUnitsWithLessonsChanges(
                        CurrentUser.Account,
                        CurrentUser.Account.Id,
                        CurrentUser.SchoolId,
                        string.Join(',', currentLessons.Select(row => row.Id).Except(openLessonIds)),
                        [],
                        callback
                    ),
                doSceneTransition
            );
        });
}
