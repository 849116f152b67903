namespace Vantoq.Server;

/// <summary>How a school practises, by grades or by classes. Teachers read about their own classes only.</summary>
static class SchoolDashboard
{
    public static readonly Script[] Scripts =
    [
        new(ReportForms.SchoolDashboard, OfOwnSchool, Report),
        new(ReportForms.InactivePupils, OfOwnSchool, Inactive),
        new(ReportForms.SchoolMonth, OfOwnSchool, Month),
    ];

    static bool OfOwnSchool(Request r) => Who.SchoolStaff(r) && r.Number("SchoolID") == r.Me.School;
    static ReportDays Days(Request r) => ReportDays.OfSchool(r, r.Text("StartDate"), r.Text("EndDate"));

    /// <summary>Those that are open, or that had pupils on the report's last day.</summary>
    static List<long> Classes(Request r, ReportDays days, long? grade = null, long? named = null) => r.Db.Numbers($"""
        SELECT id FROM classes WHERE school_id = {r.Me.School} AND coalesce(grade = {grade}, 1) AND coalesce(id = {named}, 1)
            AND (active OR id IN (SELECT class_id FROM {Members(r, days)}))
            AND ({r.Me.Type} >= {AccountType.Supervisor} OR id IN (SELECT class_id FROM staff_classes WHERE account_id = {r.Me.Id}))
        """);
    /// <summary>The pupils whom a report counts: those of its last day.</summary>
    static FormattableString Members(Request r, ReportDays days) => Membership.At(days.End, r.Now);

    static Reply Report(Request r)
    {
        var (days, byClass) = (Days(r), r.Text("ForClasses") == "1");
        var classes = Classes(r, days, byClass ? r.Number("ChoosedCategories") : null);
        var exams = r.Db.Read($"""
            SELECT iif({byClass}, c.id, c.grade), count(DISTINCT t.exam_id), count(DISTINCT t.pupil_id)
            FROM {ExamResults.Counted} t JOIN classes c ON c.id = t.class_id
            WHERE t.at >= {days.From} AND t.at < {days.End} AND c.id IN {classes} GROUP BY 1
            """).ToDictionary(row => row.Number(0), row => (Exams: row.Number(1), Takers: row.Number(2)));
        var marks = r.Db.Read($"""
            SELECT iif({byClass}, c.id, c.grade), t.is_exam, t.band, sum(t.marks) FROM (
                SELECT class_id, 0 AS is_exam, min({Marks.Bands - 1}, {Marks.Bands} * correct / questions) AS band, count(*) AS marks FROM practices
                WHERE class_id IN {classes} AND at >= {days.From} AND at < {days.End} AND type NOT IN ({PracticeType.Exam}, {PracticeType.QuestionCheck})
                    AND questions > 0 GROUP BY class_id, band
                UNION ALL
                SELECT class_id, 1, min({Marks.Bands - 1}, {Marks.Bands} * correct / questions) AS band, count(*) FROM {ExamResults.Counted}
                WHERE class_id IN {classes} AND at >= {days.From} AND at < {days.End} AND questions > 0 GROUP BY class_id, band) t
                JOIN classes c ON c.id = t.class_id
            GROUP BY 1, 2, 3
            """).ToLookup(row => (Key: row.Number(0), IsExam: row.Flag(1)), row => (Band: row.Number(2), Count: row.Number(3)));
        long[] InBands(long key, bool ofExams)
            => [.. Enumerable.Range(0, Marks.Bands).Select(band => marks[(key, ofExams)].FirstOrDefault(found => found.Band == band).Count)];

        Reply counts = new Reply().Section(SchoolSections.Counts), shares = new Reply().Section(SchoolSections.Marks);
        foreach (var group in r.Db.Read($"""
            SELECT iif({byClass}, c.id, c.grade), iif({r.English}, c.english_name, c.name), count(p.pupil_id),
                count(iif(EXISTS (SELECT 1 FROM practices WHERE pupil_id = p.pupil_id AND at >= {days.From} AND at < {days.End}
                    AND type <> {PracticeType.QuestionCheck}), NULL, p.pupil_id))
            FROM classes c LEFT JOIN {Members(r, days)} p ON p.class_id = c.id
            WHERE c.id IN {classes} GROUP BY 1 ORDER BY c.grade, c.name
            """))
        {
            var key = group.Number(0);
            object[] name = byClass ? [key, group[1]] : [key];
            var (held, takers) = exams.GetValueOrDefault(key);
            counts.Row([.. name, group[2], InBands(key, ofExams: false).Sum(), held, takers, group[3]]);
            shares.Row([.. name, .. Marks.Shares(InBands(key, ofExams: false)), .. Marks.Shares(InBands(key, ofExams: true)), 0]);
        }
        return counts.Then(shares).Section(SchoolSections.Period).Row(Times.Day(days.From), Times.Day(days.To), r.Db.Number($"""
            SELECT count(DISTINCT exam_id) FROM {ExamResults.Counted} WHERE at >= {days.From} AND at < {days.End} AND class_id IN {classes}
            """)); // an exam for several classes is one exam
    }

    /// <summary>Who hasn't finished anything, and when each of them signed in last.</summary>
    static Reply Inactive(Request r)
    {
        var days = Days(r);
        return r.Db.Read($"""
            SELECT c.id, iif({r.English}, a.english_name, a.display_name), c.grade, iif({r.English}, c.english_name, c.name), a.avatar,
                coalesce(substr(a.last_login, 1, 10), ''), NOT a.active
            FROM classes c JOIN {Members(r, days)} p ON p.class_id = c.id JOIN accounts a ON a.id = p.pupil_id
            WHERE c.id IN {Classes(r, days, r.Number("Grade"), r.Text("IsByGrade") == "1" ? null : r.Number("Classid"))}
                AND NOT EXISTS (SELECT 1 FROM practices
                    WHERE pupil_id = a.id AND at >= {days.From} AND at < {days.End} AND type <> {PracticeType.QuestionCheck})
            ORDER BY c.name, 2
            """);
    }

    /// <summary>
    /// A row for each class: its teachers, how many pupils it has and how many practise, what has been done there, and how much that is for each pupil.
    /// </summary>
    static Reply Month(Request r)
    {
        var days = Days(r);
        var reply = new Reply();
        foreach (var row in r.Db.Read($"""
            WITH answered AS MATERIALIZED (
                SELECT class_id, sum(correct) AS correct FROM practices
                WHERE class_id IS NOT NULL AND +at >= {days.From} AND +at < {days.End} AND type NOT IN ({PracticeType.Exam}, {PracticeType.QuestionCheck})
                GROUP BY class_id),
            done AS MATERIALIZED (
                SELECT class_id, count(*) AS lessons FROM (
                    SELECT DISTINCT t.class_id, t.pupil_id, l.lesson_id FROM practices t JOIN practice_lessons l ON l.practice_id = t.id
                    WHERE +t.at >= {days.From} AND +t.at < {days.End} AND t.type = {PracticeType.Lesson} AND t.questions > 0 AND t.correct * 2 >= t.questions)
                GROUP BY class_id)
            SELECT (SELECT group_concat(iif({r.English}, t.english_name, t.display_name), iif({r.English}, ', ', '، '))
                    FROM {Membership.StaffAt(days.End, r.Now)} s JOIN accounts t ON t.id = s.account_id
                    WHERE s.class_id = c.id AND t.type = {AccountType.Teacher} AND t.deleted IS NULL),
                c.grade || ' ' || iif({r.English}, c.english_name, c.name), count(p.pupil_id),
                count(iif(EXISTS (SELECT 1 FROM practices WHERE pupil_id = p.pupil_id AND at >= {days.From} AND at < {days.End}
                    AND type <> {PracticeType.QuestionCheck}), 1, NULL)), coalesce(d.lessons, 0), coalesce(w.correct, 0)
            FROM classes c LEFT JOIN {Members(r, days)} p ON p.class_id = c.id LEFT JOIN done d ON d.class_id = c.id LEFT JOIN answered w ON w.class_id = c.id
            WHERE c.id IN {Classes(r, days)} GROUP BY c.id ORDER BY c.grade, c.name
            """))
            reply.Row([.. row.Values, EachOf(row, 4), EachOf(row, 5)]);
        return reply;
    }
    /// <summary>Nothing where everybody has moved on.</summary>
    static double EachOf(Row row, int column)
        => row.Number(2) == 0 ? 0 : Math.Round((double)row.Number(column) / row.Number(2), 1, MidpointRounding.AwayFromZero);
}
