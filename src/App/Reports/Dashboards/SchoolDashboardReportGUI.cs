/*
 * Fetches a school's figures from the server and rebuilds the page from them. Load sends the
 * chosen grade and days; ShowDashboard splits the reply into sections, shows the report's days,
 * fills the grade dropdown if it is still empty, and creates the heading, charts and table. The
 * dropdown is the only store of the choice: SelectedGrade and ShowsClasses are worked out from it
 * and steer the request, the reading of the rows and the names of the groups. A press on a number
 * of inactive pupils sends a second request and opens the popup with its rows.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The dashboard of a school: how much its pupils practise, by grades or by the classes of one grade. Teachers see only their own classes.
/// </summary>
public sealed partial class SchoolDashboardReportGUI : DashboardScreen
{
    const int HighestMark = 10;

    readonly Dropdown gradeDropDown = DropdownField("grade");

    /// <summary>The grades that the dropdown offers below its first entry, "all grades".</summary>
    List<string> selectableGrades = [];

    protected override string TitleTerm => "SchoolDashboard";
    protected override SceneObject HeaderEndWidget => excelButton;
    protected override IReadOnlyList<SceneObject> WidgetsAbovePage => [gradeDropDown];

    protected override void GoBack() => Screens.Open(Screens.Home);

    /// <summary>The chosen grade; empty for all grades.</summary>
    string SelectedGrade => gradeDropDown.SelectedIndex > 0 ? selectableGrades[gradeDropDown.SelectedIndex - 1] : "";
    /// <summary>
    /// Decides what GradeOrClassId means in the rows: the id of a class if true, the grade if
    /// false.
    /// </summary>
    bool ShowsClasses => SelectedGrade != "";

    protected override void OnWake() => gradeDropDown.SelectionChanged.Add(Load);

    /// <summary>
    /// The two flags are opposites: with grade 4 chosen the request carries "1", "0" and "4", and
    /// for all grades "0", "1" and an empty grade. GoBack is the action for a cancelled load, so
    /// giving up the load leaves the screen.
    /// </summary>
    protected override void Load() =>
        loadingPanel.FetchRows(
            (results, callback) =>
                ReportsController.TryGetSchoolDashboardInfo(
                    CurrentUser.SchoolId,
                    ShowsClasses ? "1" : "0",
                    ShowsClasses ? "0" : "1",
                    SelectedGrade,
                    period.RequestedStart,
                    period.RequestedEnd,
                    results,
                    callback
                ),
            ShowDashboard,
            GoBack
        );

    void ShowDashboard(ReplyRows results)
    {
        var sections = ReplySections.Split(
            results,
            SchoolDashboardSections.Counts,
            SchoolDashboardSections.Marks,
            SchoolDashboardSections.Period
        );
        // Stays null if the reply has no period row. The charts then get no total, the table adds
        // up its groups instead, and the days shown at the top aren't updated.
        SchoolTotalsRow? totals = null;
        if (sections[SchoolDashboardSections.Period] is [var periodRow, ..])
        {
            totals = new(periodRow);
            period.ShowDays(totals.FirstDay, totals.LastDay);
        }
        List<SchoolCountsRow> groups = sections[SchoolDashboardSections.Counts].ConvertAll(row => new SchoolCountsRow(row, ShowsClasses));
        // Only a load for all grades can fill the options, and the first one is such a load,
        // because no grade can be chosen yet. Later replies may hold classes, so they must not
        // replace the list. If the first reply has no groups, the list stays empty and the next
        // load tries again.
        if (selectableGrades.Count == 0)
        {
            selectableGrades = groups.ConvertAll(group => group.GradeOrClassId);
            // The translated entry shifts the grades by one: with grades 3 and 4, index 2 means
            // selectableGrades[1], which is grade 4. That is why SelectedGrade subtracts 1.
            gradeDropDown.SetOptions([TextLocaliser.Translate("AllGrades"), .. selectableGrades.Select(BadgeInfoMgr.GradeName)]);
            // Notifying would call Load again through SelectionChanged, for the figures that have
            // just arrived.
            gradeDropDown.SetWithoutNotifying(0);
        }
        // ShowWidgets replaces the whole page, so charts of an earlier choice don't stay below the
        // message.
        if (groups.Count == 0)
        {
            ShowWidgets(TranslatedText(NoClassesTerm, colour: Colours.Muted));
            return;
        }
        // The heading has to come first: takeScreenShot leaves the first widget visible and shows
        // the others with it one at a time. The practices chart gets no total, and groups without
        // marks get no pie charts.
        ShowWidgets([
            CreateSchoolHeading(),
            CreateBarChart("SchoolPupils", groups, group => group.PupilCount, Colours.Blue, totals?.PupilCount),
            CreateBarChart("SchoolPractices", groups, group => group.PracticeCount, Colours.Green),
            CreateBarChart("SchoolExams", groups, group => group.ExamCount, Colours.Purple, totals?.ExamCount),
            CreateBarChart("SchoolExamTakers", groups, group => group.ExamTakerCount, Colours.Orange, totals?.ExamTakerCount),
            CreateInactivePupilsTable(groups, totals),
            .. sections[SchoolDashboardSections.Marks]
                .Select(row => new SchoolMarksRow(row, ShowsClasses))
                .Where(marks => marks.HasMarks)
                .Select(CreatePieCharts),
        ]);
    }

    /// <summary>
    /// The key of the text that is shown if there are no classes. The text tells teachers that they had no classes on the chosen days, not that the
    /// school has none.
    /// </summary>
    static string NoClassesTerm => CurrentUser.Type == AccountType.Teacher ? "NoClassesThen" : "NoClasses";

    SceneObject CreateSchoolHeading()
    {
        var logo = Illustration("school", 130).WithPlacement(LayoutDirection.AtStart(0, 130, 130));
        // Runs as a task, so that building the page needn't wait for the picture. A school without
        // a logo keeps the illustration.
        if (CurrentUser.SchoolLogo != "")
            StartTask(SchoolImageDownloader.ShowPicture(logo, CurrentUser.SchoolLogo));
        var title = LayoutDirection.JoinTexts(
            CurrentUser.SchoolName,
            CurrentUser.Type == AccountType.Teacher ? Terms.Get("SchoolOwnClasses") : ""
        );
        var name = Label(title, Sizes.TitleFontSize, bold: true, align: LayoutDirection.AlignStart)
            .Configure(text => text.MaxFontSize = Sizes.TitleFontSize)
            .WithPlacement(LayoutDirection.Fill(160));
        return new("School") { Size = (0, 130), Children = [logo, name] };
    }

    /// <summary>
    /// Creates a bar chart. Charts of grades have a place for every grade, even without pupils, so that charts of two schools can be compared.
    /// </summary>
    SceneObject CreateBarChart(
        string titleTerm,
        List<SchoolCountsRow> groups,
        Func<SchoolCountsRow, int> valueOf,
        string colour,
        int? total = null
    ) =>
        ShowsClasses
            ? BarFiller.Create(titleTerm, "ChartClass", [.. groups.Select(group => (group.ClassName, valueOf(group)))], colour, total)
            : BarFiller.Create(
                titleTerm,
                "Grade",
                [
                    .. Terms.GradeNumbers.Select(grade =>
                        (grade, groups.Find(group => group.GradeOrClassId == grade) is { } group ? valueOf(group) : 0)
                    ),
                ],
                colour,
                total
            );

    /// <summary>
    /// The full name of a class needs its grade, which comes from the dropdown and not from the
    /// row. Counts and marks both get their names here, so a group is called the same in the table,
    /// the pie charts and the popup.
    /// </summary>
    string GroupNameOf(GradeOrClassRow group) =>
        ShowsClasses ? SchoolClass.FullNameOf(SelectedGrade, group.ClassName) : BadgeInfoMgr.GradeName(group.GradeOrClassId);

    SceneObject CreatePieCharts(SchoolMarksRow marks) =>
        ChartsFillerTest.Create(
            Label(Terms.Format("MarksOf", GroupNameOf(marks)), bold: true, align: LayoutDirection.AlignStart),
            HighestMark,
            ("PracticesDone", marks.PracticePercentages),
            ("ExamsDone", marks.ExamPercentages)
        );

    // ---- pupils who don't practise

    /// <summary>
    /// Creates a table of the groups: how many pupils each has, and how many haven't
    /// practised. A press on the second number lists the pupils who haven't.
    /// </summary>
    SceneObject CreateInactivePupilsTable(List<SchoolCountsRow> groups, SchoolTotalsRow? totals)
    {
        static Text CreateColumnHeading(string term, Align align = Align.Centre) =>
            TranslatedText(term, Sizes.SmallFontSize, Colours.Muted, align: align);
        // The number can't be pressed for a group without pupils, whose list would be empty.
        SceneObject CreateGroupRow(SchoolCountsRow group) =>
            new("Row")
            {
                Components = [LayoutDirection.Row(Sizes.Spacing, fitsHeight: true)],
                Children =
                [
                    Label(GroupNameOf(group), Sizes.SmallFontSize, bold: true, align: LayoutDirection.AlignStart),
                    Label(NumberText.Format(group.PupilCount), bold: true),
                    TextButton(NumberText.Format(group.InactivePupilCount), () => getNotActiveStudents(group))
                        .Configure(link => (link.Name, link.Interactable) = ("Inactive" + group.GradeOrClassId, group.PupilCount > 0)),
                ],
            };
        // One heading for each of the three children of a group's row; a new column has to be
        // added in both places.
        var headings = SideBySide(
            CreateColumnHeading("SchoolDashBoardTable_Title1", LayoutDirection.AlignStart),
            CreateColumnHeading("SchoolDashBoardTable_Title2"),
            CreateColumnHeading("SchoolDashBoardTable_Title3")
        );
        headings.Height = 56;
        // The totals from the server come first; the sums of the groups only stand in for a
        // missing period row. With 120 pupils, 30 of them inactive, the text below names 90 and
        // 120.
        var (pupilCount, inactiveCount) = (
            totals?.PupilCount ?? groups.Sum(group => group.PupilCount),
            totals?.InactivePupilCount ?? groups.Sum(group => group.InactivePupilCount)
        );
        var practisedText = Terms.Format(
            "SchoolPractisersOf",
            NumberText.Format(pupilCount - inactiveCount),
            NumberText.Format(pupilCount)
        );
        return Card([
                TranslatedText("SchoolPractisers", bold: true, align: LayoutDirection.AlignStart),
                Label(practisedText, Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart),
                headings,
                .. groups.Select(CreateGroupRow),
            ])
            .Configure(card => (card.Name, card.GetRequired<Column>().Spacing) = ("Table", (0, 12)));
    }

    /// <summary>Loads the pupils of a grade or class who haven't practised, and lists them in a popup.</summary>
    void getNotActiveStudents(SchoolCountsRow group) =>
        loadingPanel.FetchRows(
            (rows, callback) =>
                ReportsController.TryGetNotActiveStudents(
                    CurrentUser.SchoolId,
                    ShowsClasses ? SelectedGrade : group.GradeOrClassId,
                    ShowsClasses ? group.GradeOrClassId : "0",
                    !ShowsClasses,
                    period.RequestedStart,
                    period.RequestedEnd,
                    rows,
                    callback
                ),
            rows => NotActiveStudentsPopupMgr.Open(GroupNameOf(group), rows.ConvertAll(row => new InactivePupilRow(row)))
        );
}
