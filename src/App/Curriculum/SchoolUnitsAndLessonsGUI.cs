using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>A school decides which lessons its pupils may open. Ticked ones are open; the closed ones of all grades are saved together.</summary>
public sealed class SchoolUnitsAndLessonsGUI : Component, IUnsaved
{
    public ErrorProvider panel = null!;
    readonly LessonPicker picker = new();
    readonly Dropdown gradesDropdown = Choice("grade");
    readonly Button closedHere = StatTile("ClosedInGrade", "0", Colours.Orange),
        closedEverywhere = StatTile("ClosedInAll", "0", Colours.Red);
    List<IGrouping<string, UnitLessonRow>> gradesLessons = [];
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
                    At = Place.Fill(Sizes.Margin, 40, Sizes.Margin, Sizes.Header),
                    Components = [new FillColumn(screen.picker) { Spacing = (0, 24) }],
                    Children =
                    [
                        Words("SchoolLessonsText", Sizes.SmallText, Colours.Faint),
                        screen.gradesDropdown,
                        Beside(screen.closedHere, screen.closedEverywhere),
                        screen.picker,
                        MainButton("Save", screen.saveChanges),
                    ],
                },
                LoadingCanvas(out screen.panel),
            ],
        };
    }

    protected override void Start()
    {
        gradesDropdown.Chosen.Add(ShowGrade);
        picker.PicksChanged.Add(ShowCounts);
        Ask(Take, doSceneTransition);
    }

    void Ask(Action<List<UnitLessonRow>> then, Action? cancel = null) =>
        panel.Ask(
            (results, callback) =>
                UnitsController.TryToGetSchoolUnitsWithLessons(SignedIn.Account, SignedIn.Account.Id, SignedIn.SchoolId, results, callback),
            results => then([.. results.Select(row => new UnitLessonRow(row)).Where(IsShown)]),
            cancel
        );

    /// <summary>A lesson that is still to come can't be closed, but one that was closed before can be opened.</summary>
    static bool IsShown(UnitLessonRow row) =>
        SignedIn.IsStaff
        || row.UnitState == PublishState.Published
            && (row.State == PublishState.Published || row is { State: PublishState.ComingSoon, IsClosed: true });

    static IEnumerable<string> Open(IEnumerable<UnitLessonRow> among) => among.Where(row => !row.IsClosed).Select(row => row.Id);

    void Take(List<UnitLessonRow> rows)
    {
        gradesLessons = [.. rows.GroupBy(row => row.Grade)];
        pickedLessonsFromDB = [.. Open(rows)];
        picker.Picked = pickedLessonsFromDB;
        gradesDropdown.SetOptions([.. gradesLessons.Select(grade => BadgeInfoMgr.GradeName(grade.Key))]);
        gradesDropdown.SetQuietly(Math.Max(0, gradesLessons.FindIndex(grade => grade.Key == UnitsFilterGui.LastGrade)));
        ShowGrade();
    }

    IEnumerable<UnitLessonRow> Lessons => gradesLessons.SelectMany(grade => grade);
    IEnumerable<UnitLessonRow> OfGrade => gradesLessons.ElementAtOrDefault(gradesDropdown.Index) ?? Enumerable.Empty<UnitLessonRow>();

    IEnumerable<string> Closed(IEnumerable<UnitLessonRow> among) => among.Select(row => row.Id).Where(id => !picker.Picked.Contains(id));

    void ShowGrade()
    {
        picker.Show(UnitsToPick.Of(OfGrade));
        ShowCounts();
    }

    void ShowCounts()
    {
        Show(closedHere, Closed(OfGrade).Count(), Colours.Orange);
        Show(closedEverywhere, Closed(Lessons).Count(), Colours.Red);

        static void Show(Button figure, int count, string colour)
        {
            figure.Find<Text>("value")!.Value = NumberText.Of(count);
            Tint(figure, count > 0 ? colour : Colours.Text);
        }
    }

    public bool IsUnsaved => !pickedLessonsFromDB.SetEquals(picker.Picked);

    void backToPrevScene()
    {
        if (IsUnsaved)
            AskToLeave(doSceneTransition);
        else
            doSceneTransition();
    }

    static void doSceneTransition() => Screens.Open(Screens.Home);

    /// <summary>Asks for the closed lessons again before saving, as colleagues may have changed those of their own grades meanwhile.</summary>
    void saveChanges() =>
        Ask(today =>
        {
            var open = new ThreeWayMerge<IEnumerable<UnitLessonRow>>(Lessons, today).KeepTicks(picker.Picked, Open);
            panel.Send(
                callback =>
                    UnitsController.TryToSaveSchoolUnitsWithLessonsChanges(
                        SignedIn.Account,
                        SignedIn.Account.Id,
                        SignedIn.SchoolId,
                        string.Join(',', today.Select(row => row.Id).Except(open)),
                        [],
                        callback
                    ),
                doSceneTransition
            );
        });
}
