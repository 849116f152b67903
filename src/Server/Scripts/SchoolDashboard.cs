namespace Vantoq.Server;

/// <summary>How a school practises, by grades or by classes. Teachers read about their own classes only.</summary>
static class SchoolDashboard
{
    static readonly AccessRule ofOwnSchool = Who.SchoolStaff.And(Who.OwnSchool("SchoolID"));

    public static readonly Script[] Scripts =
    [
        new(ReportEndpoints.SchoolDashboard, ofOwnSchool, Report),
        new(ReportEndpoints.InactivePupils, ofOwnSchool, Inactive),
        new(ReportEndpoints.SchoolMonth, ofOwnSchool, Month),
    ];

    static ReportDays Days(Request r) => ReportDays.OfSchool(r, r.Text("StartDate"), r.Text("EndDate"));

    static bool IsTeacher(Request r) => r.Me.Type == AccountType.Teacher;

    /// <summary>A school's classes with what was done there: those that are open, or had pupils in these days. Teachers read about those that they taught then.</summary>
    static (List<Row> Classes, SchoolActivity Activity) Read(Request r, ReportDays days, long? grade = null, long? named = null)
    {
        var classes = r.Db.Read(
            $"""
            SELECT id, grade, {r.NameOf($"classes")}, active FROM classes
            WHERE school_id = {r.Me.School} AND coalesce(grade = {grade}, 1) AND coalesce(id = {named}, 1)
                AND (NOT {IsTeacher(r)} OR id IN (SELECT class_id FROM {Membership.TeachersDuring(days)} WHERE account_id = {r.Me.Id}))
            ORDER BY grade, {r.NameOf($"classes")} COLLATE numbered
            """
        );
        var activity = new SchoolActivity(r, days, [.. classes.Select(one => one.Number(0))]);
        var used = activity.All.Select(one => one.Class).ToHashSet();
        return (classes.FindAll(one => one.Flag(3) || used.Contains(one.Number(0))), activity);
    }

    static Reply Report(Request r)
    {
        var (days, byClass) = (Days(r), r.Text("ForClasses") == "1");
        var (classes, activity) = Read(r, days, byClass ? r.Number("ChoosedCategories") : null);
        Reply counts = new Reply().Section(SchoolSections.Counts),
            marks = new Reply().Section(SchoolSections.Marks);
        var bands = Enumerable.Range(0, Marks.Bands);
        foreach (var group in classes.GroupBy(one => one.Number(byClass ? 0 : 1)))
        {
            var own = group.Select(one => one.Number(0)).ToHashSet();
            List<PupilActivity> done = [.. activity.All.Where(one => own.Contains(one.Class))];
            object[] name = byClass ? [group.Key, group.First()[2]] : [group.Key];
            long[] practices = [.. bands.Select(band => done.Sum(one => one.Practices[band]))];
            long[] exams = [.. bands.Select(band => (long)done.Sum(one => one.Exams.Count(exam => exam.Band == band)))];
            var people = new People(done);
            counts.Row([.. name, people.All, practices.Sum(), people.Exams, people.ExamTakers, people.Inactive]);
            marks.Row([.. name, .. Marks.Shares(practices), .. Marks.Shares(exams), 0]);
        }
        // whoever was in several classes is one pupil, and an exam for several classes is one exam
        var all = new People(activity.All);
        return counts
            .Then(marks)
            .Section(SchoolSections.Period)
            .Row(Times.Day(days.From), Times.Day(days.To), all.Exams, all.All, all.ExamTakers, all.Inactive);
    }

    /// <summary>Everybody counts once.</summary>
    sealed class People(IReadOnlyCollection<PupilActivity> activities)
    {
        public int All => Count(_ => true);
        public int ExamTakers => Count(one => one.Exams.Count > 0);
        public int Inactive => All - Count(one => one.HasPractised);
        public int Exams => activities.SelectMany(one => one.Exams).DistinctBy(exam => exam.Exam).Count();

        int Count(Func<PupilActivity, bool> which) => activities.Where(which).DistinctBy(one => one.Pupil).Count();
    }

    /// <summary>Who hasn't practised, and when each of them signed in last. Whoever was in several classes of a grade is named with the last one.</summary>
    static Reply Inactive(Request r)
    {
        var (classes, activity) = Read(r, Days(r), r.Number("Grade"), r.Text("IsByGrade") == "1" ? null : r.Number("Classid"));
        var place = classes.Index().ToDictionary(one => one.Item.Number(0), one => one.Index);
        var inactive = activity.All.GroupBy(one => one.Pupil).Where(own => !own.Any(one => one.HasPractised));
        var classOf = inactive.ToDictionary(own => own.Key, own => own.MaxBy(one => one.Until)!.Class);
        var reply = new Reply();
        var pupils = r.Db.Read(
            $"""
            SELECT id, {r.NameOfPerson($"accounts")}, avatar, coalesce(substr(last_login, 1, 10), ''), NOT active
            FROM accounts WHERE id IN {classOf.Keys} ORDER BY 2
            """
        );
        foreach (var pupil in pupils.OrderBy(pupil => place[classOf[pupil.Number(0)]]))
        {
            var group = classes[place[classOf[pupil.Number(0)]]];
            reply.Row(group[0], pupil[1], group[1], group[2], pupil[2], pupil[3], pupil[4]);
        }
        return reply;
    }

    /// <summary>
    /// A row for each class: its teachers, how many pupils it has and how many practise, what has been done there, and how much that is for each pupil.
    /// </summary>
    static Reply Month(Request r)
    {
        var days = Days(r);
        var (classes, activity) = Read(r, days);
        var taught = r.Db.Read(
            $"""
            SELECT s.class_id, {r.NameOfPerson($"t")} FROM {Membership.TeachersDuring(days)} s
                JOIN accounts t ON t.id = s.account_id WHERE t.deleted IS NULL ORDER BY s.since, s.account_id
            """
        );
        var teachers = taught.ToLookup(row => row.Number(0), row => row[1]);
        // one query for each class reads only its own rows; a single one would be a little faster for years of a whole school, but slower otherwise
        var passed = classes.SelectMany(one =>
            r.Db.Read(
                $"""
                SELECT t.class_id, t.pupil_id, count(DISTINCT l.id) FROM practices t CROSS JOIN practice_lessons p ON p.practice_id = t.id
                    CROSS JOIN lessons l ON l.id = p.lesson_id AND l.kind = {LessonKind.Lesson}
                WHERE t.class_id = {one.Number(0)} AND t.at >= {days.From} AND t.at < {days.End} AND t.type = {PracticeType.Lesson}
                    AND t.questions > 0 AND t.correct * 2 >= t.questions
                GROUP BY t.pupil_id
                """
            )
        );
        var lessons = passed.ToDictionary(row => (row.Number(0), row.Number(1)), row => row.Number(2));
        var done = activity.All.ToLookup(one => one.Class);
        var reply = new Reply();
        foreach (var group in classes)
        {
            List<PupilActivity> own = [.. done[group.Number(0)]];
            long[] sums = [own.Sum(one => lessons.GetValueOrDefault((one.Class, one.Pupil))), own.Sum(one => one.RightAnswers)];
            reply.Row([
                string.Join(r.English ? ", " : "، ", teachers[group.Number(0)]),
                $"{group[1]} {group[2]}",
                own.Count,
                own.Count(one => one.HasPractised),
                sums[0],
                sums[1],
                .. sums.Select(sum => (object)EachOf(sum, own.Count)),
            ]);
        }
        return reply;
    }

    /// <summary>The average per pupil; 0 for a class without any.</summary>
    static double EachOf(long sum, int pupils) => pupils == 0 ? 0 : Math.Round((double)sum / pupils, 1, MidpointRounding.AwayFromZero);
}
