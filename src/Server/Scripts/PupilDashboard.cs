/*
 * Answers a dashboard request in one of two forms: the request's DataType picks the details, and
 * otherwise the caller gets the summary. Both begin with the same pupil and report days, load the
 * pupil's results from the database, and then filter that list in memory for the separate sections
 * of the reply. Time spans include their start and exclude their end, so a result at midnight
 * falls into the day that begins then. Exams are treated apart: the summary hides their marks from
 * pupils and parents until they may be seen, and the details leave exams out.
 */
namespace Vantoq.Server;

/// <summary>The script for a pupil's dashboard: a summary of how it practised on some days, and details.</summary>
static class PupilDashboard
{
    public static readonly Script[] Scripts =
    [
        new(ReportEndpoints.PupilDashboard, AllowedCallers.RelatedToPupil("StdID"), r =>
            r.TextOf("DataType") == PupilDashboardSections.DetailsRequest ? GetDetails(r) : GetSummary(r)
        ),
    ];

    /// <summary>
    /// The details cover 5 weeks of 7 days, thus 35 days. The last limit counts practices, not
    /// rows: a practice with three lessons fills three rows of the list.
    /// </summary>
    const int DaysPerWeek = 7,
        ReportedWeekCount = 5,
        MaxParts = 5,
        MaxNewestPractices = 7;

    /// <summary>
    /// The pattern with "var" matches whatever the number is, so the default value is not reached.
    /// It only names the pupil's id, which is needed twice in one expression.
    /// </summary>
    static (long PupilId, ReportDays Days) ReadPupilAndDays(Request r) =>
        r.NumberOf("StdID") is var pupilId
            ? (pupilId, ReportDays.ForPupil(r, pupilId, r.TextOf("StartDate"), r.TextOf("EndDate")))
            : default;

    static Reply GetSummary(Request r)
    {
        var (pupilId, days) = ReadPupilAndDays(r);
        var results = ReportedResult.FindOfPupil(r.Db, pupilId, days.FirstDay, days.End);
        // The period follows from the end of the report, so a report on earlier days can show the
        // rank of an earlier period.
        var standings = r.School.Standings.Get(r.Db, Periods.FindIdForReport(r.Db, days.End, r.Now));
        var standing = standings.StandingOf(pupilId);
        // a child at home has no class, so its rank in the country is shown
        var rank = standing.SchoolId == null ? standings.RankInCountry(standing) : standings.RankInClass(standing);
        // The time of the last practice has no lower limit, so it can lie before the report's
        // first day. The account must exist, because the row is used without a check for null.
        var profile = r.Db.QueryFirst(
            $"""
            SELECT {r.LocalisedPersonName($"accounts")},
                (SELECT max(at) FROM practices WHERE pupil_id = {pupilId} AND at < {days.End} AND type NOT IN ({PracticeType.Exam}, {PracticeType.QuestionCheck}))
            FROM accounts WHERE id = {pupilId}
            """
        )!;
        List<ReportedResult> practices = results.FindAll(result => result.IsPractice),
            exams = FilterVisibleExams(r, results),
            revisions = results.FindAll(result => result.Type == PracticeType.Revision);
        // The two exam counts differ on purpose of their sections: beside the average marks stand
        // the results that the caller may see, while the last section counts different exams,
        // hidden ones included. A pupil with one visible and one hidden exam gives a parent 1 in
        // the first and 2 in the second.
        return new Reply()
            .AddSection(PupilDashboardSections.NameAndLastPractice)
            .AddRow(profile[0], profile[1], Times.FormatDay(days.LastDay), Times.FormatDay(days.FirstDay), rank > 0 ? rank : -1)
            .AddSection(PupilDashboardSections.AverageMarks)
            .AddRow(MarkStatistics.Average(practices), MarkStatistics.Average(exams), MarkStatistics.Average(revisions))
            .AddRow(practices.Count, exams.Count, revisions.Count)
            .Append(GetMarksByParts(days, results.FindAll(result => result.Type != PracticeType.Exam)))
            .AddSection(PupilDashboardSections.PracticeMarks)
            .AddRow(MarkStatistics.PercentPerBand(practices))
            .AddSection(PupilDashboardSections.ExamMarks)
            .AddRow(MarkStatistics.PercentPerBand(exams))
            .AddSection(PupilDashboardSections.RevisionMarks)
            .AddRow(MarkStatistics.PercentPerBand(revisions))
            .AddSection(PupilDashboardSections.PracticeCounts)
            .AddRow(
                practices.Count,
                results.Where(result => result.Type == PracticeType.Exam).DistinctBy(result => result.ExamId).Count(),
                revisions.Count
            );
    }

    /// <summary>Divides the report's days into up to five parts, and returns the average mark in each part.</summary>
    static Reply GetMarksByParts(ReportDays days, List<ReportedResult> practices)
    {
        var reply = new Reply().AddSection(PupilDashboardSections.MarksOverTime);
        // There are never more parts than days, so no part is empty of days.
        var partCount = Math.Min(MaxParts, days.DayCount);
        // Whole-number division spreads the remainder over the parts. Seven days in five parts
        // start at days 0, 1, 2, 4 and 5. For the index after the last part the result is day 7,
        // which closes the last part without a special case.
        DateTime StartOfPart(int partIndex) => days.FirstDay.AddDays(days.DayCount * partIndex / partCount);
        // the program reads only the last two columns: the part's first day and its average mark
        for (int i = 0; i < partCount; i++)
            reply.AddRow(
                0,
                0,
                Times.FormatDay(StartOfPart(i)),
                MarkStatistics.Average(
                    practices.FindAll(result => result.FinishedAt >= StartOfPart(i) && result.FinishedAt < StartOfPart(i + 1))
                )
            );
        return reply;
    }

    /// <summary>Returns the exams whose marks the caller may see. Pupils and parents see a mark only once the exam shows its results.</summary>
    static List<ReportedResult> FilterVisibleExams(Request r, List<ReportedResult> results)
    {
        var exams = results.FindAll(result => result.Type == PracticeType.Exam);
        if (r.Me.IsStaff)
            return exams;
        // Results without an exam id are dropped here, and again below, so pupils and parents do
        // not get them; staff do.
        var takenExams = Exam.FindAll(r.Db, [.. exams.Select(result => result.ExamId).OfType<long>()]);
        List<long> visibleExamIds = [.. takenExams.Where(exam => exam.VisibilityAt(r.Now).ShowsResults).Select(exam => exam.Id)];
        return exams.FindAll(result => result.ExamId is { } examId && visibleExamIds.Contains(examId));
    }

    static Reply GetDetails(Request r)
    {
        var (pupilId, days) = ReadPupilAndDays(r);
        // The weeks are counted back from the last day and do not follow the calendar. With the
        // last day as day 35, they start on days 1, 8, 15, 22 and 29. The report's first day has
        // no influence on these charts, only on the list of newest practices.
        var firstWeekStart = days.LastDay.AddDays(1 - DaysPerWeek * ReportedWeekCount);
        var practices = ReportedResult
            .FindOfPupil(r.Db, pupilId, firstWeekStart, days.End)
            .FindAll(result => result.Type != PracticeType.Exam);
        List<ReportedResult> ResultsFrom(DateTime start, int dayCount) =>
            practices.FindAll(practice => practice.FinishedAt >= start && practice.FinishedAt < start.AddDays(dayCount));
        // Seconds are added up before rounding, and halves go up: 150 seconds give 3 minutes. A
        // week can therefore differ from the sum of its days: two days of 40 seconds show 1 minute
        // each, but their week shows 1.
        static long TotalMinutesOf(List<ReportedResult> practices) =>
            (long)Math.Round(practices.Sum(practice => practice.DurationSeconds) / 60.0, MidpointRounding.AwayFromZero);

        var reply = new Reply();
        void AddDailyValues(string section, Func<List<ReportedResult>, long> calculateValue)
        {
            reply.AddSection(section);
            // Covers the seven days up to and including the last one. A day without practice still
            // gets a row, with the value 0.
            for (var day = days.LastDay.AddDays(1 - DaysPerWeek); day <= days.LastDay; day = day.AddDays(1))
                reply.AddRow(day.Year, day.Month, day.Day, calculateValue(ResultsFrom(day, 1)));
        }
        void AddWeeklyValues(string section, Func<List<ReportedResult>, long> calculateValue)
        {
            reply.AddSection(section);
            // the program reads only the last two columns: the week's first day and the value
            for (var weekStart = firstWeekStart; weekStart <= days.LastDay; weekStart = weekStart.AddDays(DaysPerWeek))
                reply.AddRow(0, 0, Times.FormatDay(weekStart), calculateValue(ResultsFrom(weekStart, DaysPerWeek)));
        }
        // Both helpers append to the same reply, so the order of these calls is the order of the
        // sections.
        AddDailyValues(PupilDashboardSections.CountByDay, results => results.Count);
        AddDailyValues(PupilDashboardSections.MinutesByDay, TotalMinutesOf);
        AddWeeklyValues(PupilDashboardSections.CountByWeek, results => results.Count);
        AddWeeklyValues(PupilDashboardSections.MinutesByWeek, TotalMinutesOf);

        return reply
            .AddSection(PupilDashboardSections.Curriculum)
            .AddRow(CalculatePercentOfLessonsDone(r, pupilId, days), "") // the second field is needed: a row with only one would begin a section
            .AddSection(PupilDashboardSections.LastPractices)
            .AddRows(FindNewestPractices(r.Db, pupilId, days));
    }

    /// <summary>Returns the percentage of its grade's lessons that the pupil had done by the last day.</summary>
    static double CalculatePercentOfLessonsDone(Request r, long pupilId, ReportDays days)
    {
        // A lesson counts once, however often it was practised, if at least half of the answers in
        // one practice were right: 3 of 5 is enough, 2 of 5 is not. Practices before the report's
        // first day count too. Adding half the divisor rounds the whole-number division: 2 of 3
        // lessons give (2000 + 1) / 3 = 667, which becomes 66.7 percent.
        var perMille = r.Db.QueryNumber(
            $"""
            WITH done AS (
                SELECT l.lesson_id FROM practices r JOIN practice_lessons l ON l.practice_id = r.id
                WHERE r.pupil_id = {pupilId} AND r.type = {PracticeType.Lesson} AND r.at < {days.End} AND r.questions > 0 AND r.correct * 2 >= r.questions)
            SELECT (1000 * sum(l.id IN (SELECT lesson_id FROM done)) + count(*) / 2) / count(*) FROM lessons l JOIN units u ON u.id = l.unit_id
            WHERE u.grade = {Membership.GradeOf(r.Db, pupilId, days.End)} AND u.state = {PublishState.Published}
                AND l.state = {PublishState.Published} AND l.kind = {LessonKind.Lesson}
            """
        );
        return Math.Round(perMille / 10.0, 1);
    }

    /// <summary>
    /// Returns a row for each lesson of the last practices. The last column is the lesson's grade, or empty if that is the pupil's grade.
    /// </summary>
    static List<Row> FindNewestPractices(Database db, long pupilId, ReportDays days) =>
        db.Query(
            $"""
            WITH newest AS (
                SELECT id, questions, correct, at FROM practices
                WHERE pupil_id = {pupilId} AND type IN ({PracticeType.Lesson}, {PracticeType.Preparation}) AND questions > 0
                    AND at >= {days.FirstDay} AND at < {days.End}
                ORDER BY at DESC, id DESC LIMIT {MaxNewestPractices})
            SELECT r.id, u.name_key, u.number, l.name_key, l.number, CAST(round(100.0 * r.correct / r.questions) AS INTEGER), '-', r.at,
                iif(u.grade = {Membership.GradeOf(db, pupilId, days.End)}, '', u.grade)
            FROM newest r JOIN practice_lessons p ON p.practice_id = r.id JOIN lessons l ON l.id = p.lesson_id JOIN units u ON u.id = l.unit_id
            ORDER BY r.at DESC, r.id DESC, l.number
            """
        );
}
