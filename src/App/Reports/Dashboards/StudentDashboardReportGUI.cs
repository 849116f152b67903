using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>How a pupil practises: a summary, and below it more if it is asked for. Pupils see their own, parents their children's, staff its pupils'.</summary>
public sealed class StudentDashboardReportGUI : DashboardScreen
{
    public const string Scene = "StudentDashboardReportScene";
    const int PracticesShown = 3, HighestMark = 100;

    /// <summary>Whose dashboard it is, and where the way back leads.</summary>
    static string studentID = "", home = "";
    public static void Open(string pupil)
    {
        (studentID, home) = (pupil, Stage.Current.SceneName);
        Transition.LoadLevel(Scene);
    }

    readonly ReplyRows results = [];

    protected override string TitleTerm => "PupilDashboard";
    protected override void Leave() => Transition.LoadLevel(home);

    void Ask(string kind, Action show) => panel.Send(told => ReportsController.TryGetStudentDashboardInfo(studentID, period.From, period.Until, kind, results, told), show);

    // ---- the summary

    protected override void Load() => Ask(PupilSections.Summary, ShowSummary);
    void ShowSummary()
    {
        var sections = ReplySections.Split(results, PupilSections.About, PupilSections.PracticeMarks, PupilSections.ExamMarks, PupilSections.RevisionMarks,
            PupilSections.Counts);
        if (sections[PupilSections.About] is not [[var name, var last, var until, var from, var place, ..], ..]) return;
        period.Take(from, until);
        var counts = sections[PupilSections.Counts][0].ConvertAll(ReplyRow.Whole);
        (string, int)[] bars = [(Localised.Words("PracticesDone"), counts[0]), (Localised.Words("ExamsDone"), counts[1]), (Localised.Words("RevisionsDone"), counts[2])];
        SceneObject Pie(string nameTerm, string section) => ChartsFillerTest.Make(nameTerm, sections[section][0].ConvertAll(share => NumberText.Read(share) ?? 0));

        SceneObject more = null!;
        Fill(
            Card(Title("PupilDashboard").With(title => Localised.Replace(title, name)),
                Fact("LastPractice", last == "" ? "NotYet" : ExamWords.Moment(Times.Read(last))), Fact("PlaceInClass", place == "-1" ? "NotYet" : place))
                .With(card => card.Need<Column>().Spacing = (0, 14)),
            BarFiller.Make("PracticesAndExams", "", Language.IsArabic ? [.. bars.Reverse()] : bars), // the first one where reading begins
            Card(Words("MarksSpread", bold: true, align: Side.AtStart), ChartsFillerTest.Legend(HighestMark),
                Beside(Pie("MarksOfPractices", PupilSections.PracticeMarks), Pie("MarksOfExams", PupilSections.ExamMarks), Pie("MarksOfRevisions", PupilSections.RevisionMarks))),
            more = MainButton("DashboardDetails", () => Ask(PupilSections.Details, () =>
            {
                more.Destroy();
                foreach (var part in Details) page.Content.Add(part);
            })));
    }

    // ---- the details

    IEnumerable<SceneObject> Details
    {
        get
        {
            var sections = ReplySections.Split(results, PupilSections.CountByDay, PupilSections.MinutesByDay, PupilSections.CountByWeek, PupilSections.MinutesByWeek,
                PupilSections.Marks, PupilSections.Averages, PupilSections.Curriculum, PupilSections.LastPractices);
            SceneObject Days(string titleTerm, string unitTerm, string section) => StudentDashboardChartFiller.Make(titleTerm, "ChartDays", unitTerm, [.. sections[section]
                .Select(row => (new DateOnly(ReplyRow.Whole(row[0]), ReplyRow.Whole(row[1]), ReplyRow.Whole(row[2])), (int?)ReplyRow.Whole(row[3])))]);
            SceneObject Spans(string titleTerm, string daysTerm, string unitTerm, string section, int? highest = null) => StudentDashboardChartFiller.Make(titleTerm,
                daysTerm, unitTerm, [.. sections[section].Select(row => (Times.ReadDay(row[2]), row[3] == "" ? (int?)null : ReplyRow.Whole(row[3])))], highest);

            var practices = LastPractice.Read(sections[PupilSections.LastPractices]);
            var done = NumberText.Read(sections[PupilSections.Curriculum][0][0]) ?? 0;
            var averages = sections[PupilSections.Averages][0];
            SceneObject Average(string term, int kind) => Figure(term, averages[kind] == "" ? "–" : averages[kind] + "%");
            return [
                Days("PracticesByDay", "ChartPractices", PupilSections.CountByDay), Spans("PracticesByWeek", "ChartWeeks", "ChartPractices", PupilSections.CountByWeek),
                Days("MinutesByDay", "ChartMinutes", PupilSections.MinutesByDay), Spans("MinutesByWeek", "ChartWeeks", "ChartMinutes", PupilSections.MinutesByWeek),
                Card(Bar(Localised.Words("CurriculumDone"), NumberText.Of(done) + "%", done / 100)),
                Card([Words("LastPractices", bold: true, align: Side.AtStart), .. practices.Take(PracticesShown).Select(practice => practice.Row),
                    .. practices.Count == 0 ? [Words("NotYet", colour: Colours.Faint)] : Array.Empty<SceneObject>()]),
                StudentDashboardChartFiller.Make("LastMarks", "ChartDays", "ChartMarks", [.. practices.AsEnumerable().Reverse().Select(practice => (practice.Day, (int?)practice.Mark))],
                    HighestMark),
                Spans("MarksInPeriod", "ChartFrom", "ChartMarks", PupilSections.Marks, HighestMark),
                Words("MarkAverages", bold: true, align: Side.AtStart),
                Beside(Average("PracticesDone", 0), Average("ExamsDone", 1), Average("RevisionsDone", 2))];
        }
    }

    /// <summary>A practice with what it was about. One that spans several lessons comes as a row for each and tells their numbers.</summary>
    sealed record LastPractice(DateOnly Day, string Unit, string Lesson, int Mark)
    {
        public static List<LastPractice> Read(ReplyRows rows) => [.. rows.GroupBy(row => row[0]).Select(practice => practice.ToList()).Select(lessons => new LastPractice(
            DateOnly.FromDateTime(Times.Read(lessons[0][7])), Names(lessons, 1), Names(lessons, 3), ReplyRow.Whole(lessons[0][5])))];
        static string Names(List<List<string>> lessons, int column)
            => lessons is [var only] ? Terms.Get(only[column]) : string.Join(" - ", lessons.Select(lesson => lesson[column + 1]).Distinct());

        public SceneObject Row => ListRow(Lesson, Side.Joined(ExamWords.Day(Day.ToDateTime(default)), Unit),
            atEnd: Label(NumberText.Of(Mark) + "%", bold: true, colour: Mark >= 80 ? Colours.Green : Mark >= 60 ? Colours.Orange : Colours.Red).Sized(130, 80));
    }
}
