namespace Vantoq.Server;

/// <summary>How a pupil practises: a summary of some time, and details on request.</summary>
static class PupilDashboard
{
    public static readonly Script[] Scripts =
    [
        new(ReportEndpoints.PupilDashboard, Who.Pupil("StdID"), r => r.Text("DataType") == PupilSections.Details ? Details(r) : Summary(r)),
    ];

    const int Days = 7,
        Weeks = 5,
        Parts = 5,
        LastPractices = 7;

    static (long Pupil, ReportDays Days) Asked(Request r) =>
        r.Number("StdID") is var pupil ? (pupil, ReportDays.OfPupil(r, pupil, r.Text("StartDate"), r.Text("EndDate"))) : default;

    static Reply Summary(Request r)
    {
        var (pupil, days) = Asked(r);
        var runs = Run.Of(r.Db, pupil, days.From, days.End);
        var standings = r.School.Standings.In(r.Db, Periods.At(r.Db, days.End, r.Now));
        var standing = standings.Of(pupil);
        // a child at home has no class, and competes with its grade
        var rank = standing.School == null ? standings.RankInCountry(standing) : standings.RankInClass(standing);
        var about = r.Db.First(
            $"""
            SELECT {r.NameOfPerson($"accounts")},
                (SELECT max(at) FROM practices WHERE pupil_id = {pupil} AND at < {days.End} AND type NOT IN ({PracticeType.Exam}, {PracticeType.QuestionCheck}))
            FROM accounts WHERE id = {pupil}
            """
        )!;
        List<Run> practices = runs.FindAll(run => run.IsPractice),
            exams = ExamsToTell(r, runs),
            revisions = runs.FindAll(run => run.Type == PracticeType.Revision);
        return new Reply()
            .Section(PupilSections.About)
            .Row(about[0], about[1], Times.Day(days.To), Times.Day(days.From), rank > 0 ? rank : -1)
            .Section(PupilSections.Averages)
            .Row(Marks.Average(practices), Marks.Average(exams), Marks.Average(revisions))
            .Row(practices.Count, exams.Count, revisions.Count)
            .Then(MarksByParts(days, runs.FindAll(run => run.Type != PracticeType.Exam)))
            .Section(PupilSections.PracticeMarks)
            .Row(Marks.Shares(practices))
            .Section(PupilSections.ExamMarks)
            .Row(Marks.Shares(exams))
            .Section(PupilSections.RevisionMarks)
            .Row(Marks.Shares(revisions))
            .Section(PupilSections.Counts)
            .Row(practices.Count, runs.Where(run => run.Type == PracticeType.Exam).DistinctBy(run => run.Exam).Count(), revisions.Count);
    }

    /// <summary>The average mark in each of a few parts of these days.</summary>
    static Reply MarksByParts(ReportDays days, List<Run> practising)
    {
        var reply = new Reply().Section(PupilSections.Marks);
        var parts = Math.Min(Parts, days.Count);
        DateTime Start(int part) => days.From.AddDays(days.Count * part / parts);
        for (int i = 0; i < parts; i++)
            reply.Row(0, 0, Times.Day(Start(i)), Marks.Average(practising.FindAll(run => run.At >= Start(i) && run.At < Start(i + 1))));
        return reply;
    }

    /// <summary>Pupils and parents learn a mark here no earlier than from the exam itself.</summary>
    static List<Run> ExamsToTell(Request r, List<Run> runs)
    {
        var exams = runs.FindAll(run => run.Type == PracticeType.Exam);
        if (r.Me.IsStaff)
            return exams;
        var taken = Exam.FindAll(r.Db, [.. exams.Select(run => run.Exam).OfType<long>()]);
        List<long> shown = [.. taken.Where(exam => exam.Visibility(r.Now).Results).Select(exam => exam.Id)];
        return exams.FindAll(run => run.Exam is { } exam && shown.Contains(exam));
    }

    static Reply Details(Request r)
    {
        var (pupil, days) = Asked(r);
        var week = days.To.AddDays(1 - Days * Weeks);
        var practising = Run.Of(r.Db, pupil, week, days.End).FindAll(run => run.Type != PracticeType.Exam);
        List<Run> During(DateTime start, int length) => practising.FindAll(run => run.At >= start && run.At < start.AddDays(length));
        static long Minutes(List<Run> runs) => (long)Math.Round(runs.Sum(run => run.Seconds) / 60.0, MidpointRounding.AwayFromZero);

        var reply = new Reply();
        void ByDay(string section, Func<List<Run>, long> figure)
        {
            reply.Section(section);
            for (var day = days.To.AddDays(1 - Days); day <= days.To; day = day.AddDays(1))
                reply.Row(day.Year, day.Month, day.Day, figure(During(day, 1)));
        }
        void ByWeek(string section, Func<List<Run>, long> figure)
        {
            reply.Section(section);
            for (var day = week; day <= days.To; day = day.AddDays(Days))
                reply.Row(0, 0, Times.Day(day), figure(During(day, Days)));
        }
        ByDay(PupilSections.CountByDay, runs => runs.Count);
        ByDay(PupilSections.MinutesByDay, Minutes);
        ByWeek(PupilSections.CountByWeek, runs => runs.Count);
        ByWeek(PupilSections.MinutesByWeek, Minutes);

        return reply
            .Section(PupilSections.Curriculum)
            .Row(ShareOfLessons(r, pupil, days), "") // a row of one field would open a section
            .Section(PupilSections.LastPractices)
            .Rows(NewestPractices(r.Db, pupil, days));
    }

    /// <summary>How many in a hundred of its grade's lessons the pupil had done by the last day.</summary>
    static double ShareOfLessons(Request r, long pupil, ReportDays days)
    {
        var inThousand = r.Db.Number(
            $"""
            WITH done AS (
                SELECT l.lesson_id FROM practices r JOIN practice_lessons l ON l.practice_id = r.id
                WHERE r.pupil_id = {pupil} AND r.type = {PracticeType.Lesson} AND r.at < {days.End} AND r.questions > 0 AND r.correct * 2 >= r.questions)
            SELECT (1000 * sum(l.id IN (SELECT lesson_id FROM done)) + count(*) / 2) / count(*) FROM lessons l JOIN units u ON u.id = l.unit_id
            WHERE u.grade = {Membership.GradeOf(r.Db, pupil, days.End)} AND u.state = {PublishState.Published}
                AND l.state = {PublishState.Published} AND l.kind = {LessonKind.Lesson}
            """
        );
        return Math.Round(inThousand / 10.0, 1);
    }

    /// <summary>A row for each lesson of a practice. It ends with the lesson's grade, if that isn't the pupil's.</summary>
    static List<Row> NewestPractices(Database db, long pupil, ReportDays days) =>
        db.Read(
            $"""
            WITH newest AS (
                SELECT id, questions, correct, at FROM practices
                WHERE pupil_id = {pupil} AND type IN ({PracticeType.Lesson}, {PracticeType.Preparation}) AND questions > 0
                    AND at >= {days.From} AND at < {days.End}
                ORDER BY at DESC, id DESC LIMIT {LastPractices})
            SELECT r.id, u.name_key, u.number, l.name_key, l.number, CAST(round(100.0 * r.correct / r.questions) AS INTEGER), '-', r.at,
                iif(u.grade = {Membership.GradeOf(db, pupil, days.End)}, '', u.grade)
            FROM newest r JOIN practice_lessons p ON p.practice_id = r.id JOIN lessons l ON l.id = p.lesson_id JOIN units u ON u.id = l.unit_id
            ORDER BY r.at DESC, r.id DESC, l.number
            """
        );
}
