/*
 * Turns the reply to the details request into a table, a bar and line charts, and puts them where
 * the details button stood. ShowDetails can only run after ShowSummary, which creates that button.
 * LastPractice gathers the reply's rows into practices, which feed both the table and the chart of
 * the last marks. CreateLineChart and ReadPeriodValues also serve the summary, so a change to them
 * affects both.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

// The details of a pupil's dashboard: the last practices, the share of the grade's lessons that is done, and charts by day and by week.
public sealed partial class StudentDashboardReportGUI
{
    /// <summary>Shows the details in place of the button that loads them.</summary>
    void ShowDetails(ReplyRows results)
    {
        // The button is looked up by the term with which ShowSummary creates it, so both have to
        // change together.
        var button = page.Content.Find("DashboardDetails")!;
        // Has to be read before the button is destroyed. The summary card is at 0 and the button
        // at 1, so the seven details take 1 to 7, ahead of the summary's charts.
        var siblingIndex = button.SiblingIndex;
        button.Destroy();
        var sections = ReplySections.Split(
            results,
            PupilDashboardSections.CountByDay,
            PupilDashboardSections.MinutesByDay,
            PupilDashboardSections.CountByWeek,
            PupilDashboardSections.MinutesByWeek,
            PupilDashboardSections.Curriculum,
            PupilDashboardSections.LastPractices
        );
        SceneObject[] details = [.. CreateDetails(sections)];
        foreach (var widget in details)
            page.Content.Add(widget).SiblingIndex = siblingIndex++;
        StartTask(ScrollTo(details[0]));
    }

    IEnumerable<Wait> ScrollTo(SceneObject widget)
    {
        yield return Wait.Frame; // waits until the layout has set the heights of the new widgets, because scrolling needs them
        page.ScrollIntoView(widget);
    }

    static IEnumerable<SceneObject> CreateDetails(Dictionary<string, ReplyRows> sections)
    {
        // The practices are expected newest first: the table takes the first three, and the chart
        // of marks reverses them so that its days run forwards.
        var practices = LastPractice.ReadAll(sections[PupilDashboardSections.LastPractices]);
        // A field that isn't a number counts as 0. The label shows the percentage and the bar
        // takes a fraction, so 45 gives "45%" and 0.45.
        var curriculumPercent = NumberText.ParseOrNull(sections[PupilDashboardSections.Curriculum][0][0]) ?? 0;
        return
        [
            LastPractice.CreateTable(practices),
            CreateLineChart(
                "LastMarks",
                "ChartDays",
                "ChartMarks",
                practices.AsEnumerable().Reverse().Select(practice => (practice.Day, (int?)practice.Mark)),
                HighestMark
            ),
            Card(
                LabelledBar(TextLocaliser.Translate("CurriculumDone"), NumberText.Format(curriculumPercent) + "%", curriculumPercent / 100)
            ),
            CreateLineChart("PracticesByDay", "ChartDays", "ChartPractices", ReadDailyValues(sections[PupilDashboardSections.CountByDay])),
            CreateLineChart(
                "PracticesByWeek",
                "ChartWeeks",
                "ChartPractices",
                ReadPeriodValues(sections[PupilDashboardSections.CountByWeek])
            ),
            CreateLineChart("MinutesByDay", "ChartDays", "ChartMinutes", ReadDailyValues(sections[PupilDashboardSections.MinutesByDay])),
            CreateLineChart(
                "MinutesByWeek",
                "ChartWeeks",
                "ChartMinutes",
                ReadPeriodValues(sections[PupilDashboardSections.MinutesByWeek])
            ),
        ];
    }

    static Picture CreateLineChart(
        string titleTerm,
        string horizontalAxisTerm,
        string verticalAxisTerm,
        IEnumerable<(DateOnly, int?)> points,
        int? maximum = null
    ) => StudentDashboardChartFiller.Create(titleTerm, horizontalAxisTerm, verticalAxisTerm, [.. points], maximum);

    /// <summary>
    /// The cast only fits the points' type, which allows null because a period, unlike a day, can
    /// be without a value.
    /// </summary>
    static IEnumerable<(DateOnly, int?)> ReadDailyValues(ReplyRows rows) =>
        rows.Select(row => new DayValueRow(row)).Select(row => (row.Day, (int?)row.Value));

    static IEnumerable<(DateOnly, int?)> ReadPeriodValues(ReplyRows rows) =>
        rows.Select(row => new PeriodValueRow(row)).Select(row => (row.FirstDay, row.Value));

    sealed record LastPractice(DateTime Time, string Unit, string Lesson, int Mark)
    {
        const int MaxRows = 3;

        /// <summary>The space for a lesson's name on one line. A row with a longer name is higher.</summary>
        static readonly Vec oneLineNameSize = (690, 74);
        public DateOnly Day => DateOnly.FromDateTime(Time);

        /// <summary>
        /// A practice can have several rows, one for each lesson. GroupBy keeps the order in which
        /// the practices first occur, so the order of the reply is preserved.
        /// </summary>
        public static List<LastPractice> ReadAll(ReplyRows rows) =>
            [.. rows.Select(row => new LastPracticeRow(row)).GroupBy(row => row.PracticeId).Select(practice => FromRows([.. practice]))];

        static LastPractice FromRows(List<LastPracticeRow> lessons)
        {
            // A single row gives the names of its unit and lesson. Rows that fit neither of the
            // first two cases give numbers without repeats: units 2, 2, 3 and lessons 1, 4, 1
            // become "2 - 3" and "1 - 4".
            var (unit, name) = lessons switch
            {
                [var lesson] => (Terms.Get(lesson.UnitNameKey), Terms.Get(lesson.LessonNameKey)),
                // if the first row has lesson number 0, it names a preparation or a whole unit, and that name replaces the unit's
                [{ LessonNumber: "0" } practice, var lesson] => (Terms.Get(practice.LessonNameKey), Terms.Get(lesson.LessonNameKey)),
                _ => (Join(lessons.Select(lesson => lesson.UnitNumber)), Join(lessons.Select(lesson => lesson.LessonNumber))),
            };
            // Time, grade and mark come from the first row alone, so the rows of a practice have
            // to agree in them. A group has at least one row, so the index is valid.
            return new(lessons[0].FinishedAt, unit, Terms.AddGradeName(name, lessons[0].Grade, ""), lessons[0].Mark);
            static string Join(IEnumerable<string> numbers) => string.Join(" - ", numbers.Distinct());
        }

        public static SceneObject CreateTable(List<LastPractice> practices) =>
            Card([
                TranslatedText("LastPractices", bold: true, align: LayoutDirection.AlignStart),
                .. practices.Count == 0
                    ? [TranslatedText("NotYet", colour: Colours.Muted)]
                    : practices.Take(MaxRows).Select(practice => practice.TableRow),
            ]);

        SceneObject TableRow =>
            ListRow(
                Lesson,
                LayoutDirection.JoinTexts(TimeText.Date(Time), Unit),
                endWidget: Label(NumberText.Format(Mark) + "%", bold: true, colour: Colours.ForMark(Mark)).WithSize(130, 80),
                height: Sizes.RowHeight + NameWrapping.ExtraHeight(Lesson, oneLineNameSize)
            );
    }
}
