using static Vantoq.Common.Parts;

namespace Vantoq.App;

// What the pupil has practised last, what is done of the grade's lessons, and how much was done by days and weeks.
public sealed partial class StudentDashboardReportGUI
{
    /// <summary>The details take the place of the button that has asked for them.</summary>
    void ShowDetails(ReplyRows results)
    {
        var button = page.Content.Find("DashboardDetails")!;
        var place = button.SiblingIndex;
        button.Destroy();
        var sections = ReplySections.Split(
            results,
            PupilSections.CountByDay,
            PupilSections.MinutesByDay,
            PupilSections.CountByWeek,
            PupilSections.MinutesByWeek,
            PupilSections.Curriculum,
            PupilSections.LastPractices
        );
        SceneObject[] details = [.. Details(sections)];
        foreach (var part in details)
            page.Content.Add(part).SiblingIndex = place++;
        Run(GoTo(details[0]));
    }

    IEnumerable<Wait> GoTo(SceneObject part)
    {
        yield return Wait.Frame; // the parts get their heights first
        page.BringIntoSight(part);
    }

    static IEnumerable<SceneObject> Details(Dictionary<string, ReplyRows> sections)
    {
        var practices = LastPractice.Read(sections[PupilSections.LastPractices]);
        var done = NumberText.Read(sections[PupilSections.Curriculum][0][0]) ?? 0;
        return
        [
            LastPractice.Table(practices),
            Line(
                "LastMarks",
                "ChartDays",
                "ChartMarks",
                practices.AsEnumerable().Reverse().Select(practice => (practice.Day, (int?)practice.Mark)),
                HighestMark
            ),
            Card(Bar(Localised.Words("CurriculumDone"), NumberText.Of(done) + "%", done / 100)),
            Line("PracticesByDay", "ChartDays", "ChartPractices", ByDay(sections[PupilSections.CountByDay])),
            Line("PracticesByWeek", "ChartWeeks", "ChartPractices", BySpan(sections[PupilSections.CountByWeek])),
            Line("MinutesByDay", "ChartDays", "ChartMinutes", ByDay(sections[PupilSections.MinutesByDay])),
            Line("MinutesByWeek", "ChartWeeks", "ChartMinutes", BySpan(sections[PupilSections.MinutesByWeek])),
        ];
    }

    static Picture Line(string titleTerm, string daysTerm, string unitTerm, IEnumerable<(DateOnly, int?)> points, int? highest = null) =>
        StudentDashboardChartFiller.Make(titleTerm, daysTerm, unitTerm, [.. points], highest);

    /// <summary>Rows of year, month, day and value.</summary>
    static IEnumerable<(DateOnly, int?)> ByDay(ReplyRows rows) =>
        rows.Select(row =>
            (new DateOnly(ReplyRow.Whole(row[0]), ReplyRow.Whole(row[1]), ReplyRow.Whole(row[2])), (int?)ReplyRow.Whole(row[3]))
        );

    /// <summary>Rows whose third field says with which day a span of time begins. There needn't be a value.</summary>
    static IEnumerable<(DateOnly, int?)> BySpan(ReplyRows rows) =>
        rows.Select(row => (Times.ReadDay(row[2]), row[3] == "" ? (int?)null : ReplyRow.Whole(row[3])));

    /// <summary>
    /// One of the last practices. The server sends a row for each of its lessons, and several lessons are shown by their numbers. A preparation for one
    /// lesson has the unit's preparation before that, with the number 0.
    /// </summary>
    sealed record LastPractice(DateTime At, string Unit, string Lesson, int Mark)
    {
        const int Shown = 3;

        /// <summary>The room for the lesson's name in one line.</summary>
        static readonly Vec room = (690, 74);
        public DateOnly Day => DateOnly.FromDateTime(At);

        public static List<LastPractice> Read(ReplyRows rows) => [.. rows.GroupBy(row => row[0]).Select(practice => Of([.. practice]))];

        static LastPractice Of(List<List<string>> lessons)
        {
            var (unit, name) = lessons switch
            {
                [var only] => (Terms.Get(only[1]), Terms.Get(only[3])),
                [[_, _, _, var preparation, "0", ..], var only] => (Terms.Get(preparation), Terms.Get(only[3])),
                _ => (Numbers(2), Numbers(4)),
            };
            return new(Times.Read(lessons[0][7]), unit, Terms.OfGrade(name, lessons[0][8], ""), ReplyRow.Whole(lessons[0][5]));
            string Numbers(int column) => string.Join(" - ", lessons.Select(lesson => lesson[column]).Distinct());
        }

        public static SceneObject Table(List<LastPractice> practices) =>
            Card([
                Words("LastPractices", bold: true, align: Side.AtStart),
                .. practices.Count == 0 ? [Words("NotYet", colour: Colours.Faint)] : practices.Take(Shown).Select(practice => practice.Row),
            ]);

        SceneObject Row =>
            ListRow(
                Lesson,
                Side.Joined(TimeText.Day(At), Unit),
                atEnd: Label(NumberText.Of(Mark) + "%", bold: true, colour: Colours.OfMark(Mark)).Sized(130, 80),
                height: Sizes.Row + NameWrapping.Growth(Lesson, room)
            );
    }
}
