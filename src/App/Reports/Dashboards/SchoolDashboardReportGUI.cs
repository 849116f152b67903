using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>How a school practises, by grades or by the classes of one. Teachers see their own classes.</summary>
public sealed partial class SchoolDashboardReportGUI : DashboardScreen
{
    const int HighestMark = 10;

    readonly Dropdown gradeDropDown = Choice("grade");

    /// <summary>The grades from which the user can choose, after "all".</summary>
    List<string> grades = [];

    protected override string TitleTerm => "SchoolDashboard";
    protected override SceneObject AtEnd => excelButton;
    protected override IReadOnlyList<SceneObject> Above => [gradeDropDown];

    protected override void Leave() => Screens.Open(Screens.Home);

    /// <summary>Empty for all of them.</summary>
    string Grade => gradeDropDown.Index > 0 ? grades[gradeDropDown.Index - 1] : "";
    bool IsByClasses => Grade != "";

    protected override void Wake() => gradeDropDown.Chosen.Add(Load);

    protected override void Load() =>
        panel.Ask(
            (results, callback) =>
                ReportsController.TryGetSchoolDashboardInfo(
                    SignedIn.SchoolId,
                    IsByClasses ? "1" : "0",
                    IsByClasses ? "0" : "1",
                    Grade,
                    period.From,
                    period.Until,
                    results,
                    callback
                ),
            Show,
            Leave
        );

    void Show(ReplyRows results)
    {
        var sections = ReplySections.Split(results, SchoolSections.Counts, SchoolSections.Marks, SchoolSections.Period);
        SchoolTotalsRow? all = null;
        if (sections[SchoolSections.Period] is [var about, ..])
        {
            all = new(about);
            period.Take(all.From, all.Until);
        }
        List<SchoolCountsRow> groups = sections[SchoolSections.Counts].ConvertAll(row => new SchoolCountsRow(row, IsByClasses));
        if (grades.Count == 0)
        {
            grades = groups.ConvertAll(group => group.Key);
            gradeDropDown.SetOptions([Localised.Words("AllGrades"), .. grades.Select(BadgeInfoMgr.GradeName)]);
            gradeDropDown.SetQuietly(0);
        }
        if (groups.Count == 0)
        {
            Fill(Words(NoneTerm, colour: Colours.Faint));
            return;
        }
        Fill([
            School(),
            Bars("SchoolPupils", groups, group => group.Pupils, Colours.Blue, all?.Pupils),
            Bars("SchoolPractices", groups, group => group.Practices, Colours.Green),
            Bars("SchoolExams", groups, group => group.Exams, Colours.Purple, all?.Exams),
            Bars("SchoolExamTakers", groups, group => group.ExamTakers, Colours.Orange, all?.ExamTakers),
            Table(groups, all),
            .. sections[SchoolSections.Marks].Select(row => new SchoolMarksRow(row, IsByClasses)).Where(marks => marks.HasAny).Select(Pies),
        ]);
    }

    /// <summary>Teachers are told that they taught no classes in the chosen days, not that the school has none.</summary>
    static string NoneTerm => SignedIn.Type == AccountType.Teacher ? "NoClassesThen" : "NoClasses";

    SceneObject School()
    {
        var logo = Illustration("school", 130).Placed(Side.Start(0, 130, 130));
        if (SignedIn.SchoolLogo != "")
            Run(SchoolImageDownloader.Show(logo, SignedIn.SchoolLogo));
        var about = Side.Joined(SignedIn.SchoolName, SignedIn.Type == AccountType.Teacher ? Terms.Get("SchoolOwnClasses") : "");
        var name = Label(about, Sizes.Title, bold: true, align: Side.AtStart)
            .With(text => text.LargestSize = Sizes.Title)
            .Placed(Side.Fill(160));
        return new("School") { Size = (0, 130), Children = [logo, name] };
    }

    /// <summary>Every grade has its place, so that pictures of two schools can be compared.</summary>
    SceneObject Bars(string titleTerm, List<SchoolCountsRow> groups, Func<SchoolCountsRow, int> figure, string colour, int? total = null) =>
        IsByClasses
            ? BarFiller.Make(titleTerm, "ChartClass", [.. groups.Select(group => (group.ClassName, figure(group)))], colour, total)
            : BarFiller.Make(
                titleTerm,
                "Grade",
                [.. Terms.Grades.Select(grade => (grade, groups.Find(group => group.Key == grade) is { } group ? figure(group) : 0))],
                colour,
                total
            );

    string NameOf(SchoolGroupRow group) => IsByClasses ? SchoolClass.FullNameOf(Grade, group.ClassName) : BadgeInfoMgr.GradeName(group.Key);

    SceneObject Pies(SchoolMarksRow marks) =>
        ChartsFillerTest.Make(
            Label(Terms.Filled("MarksOf", NameOf(marks)), bold: true, align: Side.AtStart),
            HighestMark,
            ("PracticesDone", marks.Practices),
            ("ExamsDone", marks.Exams)
        );

    // ---- who doesn't practise

    /// <summary>How many pupils there are, and how many haven't practised; a press tells who.</summary>
    SceneObject Table(List<SchoolCountsRow> groups, SchoolTotalsRow? all)
    {
        static Text Heading(string term, Align align = Align.Centre) => Words(term, Sizes.SmallText, Colours.Faint, align: align);
        SceneObject RowOf(SchoolCountsRow group) =>
            new("Row")
            {
                Components = [Side.Row(Sizes.Gap, fitsHeight: true)],
                Children =
                [
                    Label(NameOf(group), Sizes.SmallText, bold: true, align: Side.AtStart),
                    Label(NumberText.Of(group.Pupils), bold: true),
                    QuietButton(NumberText.Of(group.Inactive), () => getNotActiveStudents(group))
                        .With(link => (link.Name, link.Interactable) = ("Inactive" + group.Key, group.Pupils > 0)),
                ],
            };
        var headings = Beside(
            Heading("SchoolDashBoardTable_Title1", Side.AtStart),
            Heading("SchoolDashBoardTable_Title2"),
            Heading("SchoolDashBoardTable_Title3")
        );
        headings.Height = 56;
        var (pupils, inactive) = (all?.Pupils ?? groups.Sum(group => group.Pupils), all?.Inactive ?? groups.Sum(group => group.Inactive));
        var practised = Terms.Filled("SchoolPractisersOf", NumberText.Of(pupils - inactive), NumberText.Of(pupils));
        return Card([
                Words("SchoolPractisers", bold: true, align: Side.AtStart),
                Label(practised, Sizes.SmallText, Colours.Faint, align: Side.AtStart),
                headings,
                .. groups.Select(RowOf),
            ])
            .With(card => (card.Name, card.Need<Column>().Spacing) = ("Table", (0, 12)));
    }

    void getNotActiveStudents(SchoolCountsRow group) =>
        panel.Ask(
            (rows, callback) =>
                ReportsController.TryGetNotActiveStudents(
                    SignedIn.SchoolId,
                    IsByClasses ? Grade : group.Key,
                    IsByClasses ? group.Key : "0",
                    !IsByClasses,
                    period.From,
                    period.Until,
                    rows,
                    callback
                ),
            rows => NotActiveStudentsPopupMgr.Open(NameOf(group), rows.ConvertAll(row => new InactivePupilRow(row)))
        );
}
