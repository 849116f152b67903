namespace Vantoq.Server;

/// <summary>Scripts for reports on how a school practises, by grade or by class. Teachers only see their own classes.</summary>
static class SchoolDashboard
{
    static readonly AccessRule aboutOwnSchool = AllowedCallers.SchoolStaff.And(AllowedCallers.MembersOfSchool("SchoolID"));

    public static readonly Script[] Scripts =
    [
        new(ReportEndpoints.SchoolDashboard, aboutOwnSchool, GetReport),
        new(ReportEndpoints.InactivePupils, aboutOwnSchool, GetInactivePupils),
        new(ReportEndpoints.SchoolDashboardExport, aboutOwnSchool, ExportClasses),
    ];

    static ReportDays ReadDays(Request r) => ReportDays.ForSchool(r, r.TextOf("StartDate"), r.TextOf("EndDate"));

    static bool IsTeacher(Request r) => r.Me.Type == AccountType.Teacher;

    /// <summary>
    /// Returns the school's classes, with the practices and exams of their pupils on these days. Blocked classes are left out, unless they had pupils
    /// on these days. Teachers only get the classes that they taught then.
    /// </summary>
    static (List<Row> Classes, SchoolActivity Activity) ReadActivity(Request r, ReportDays days, long? grade = null, long? classId = null)
    {
        var classes = r.Db.Query(
            $"""
            SELECT id, grade, {r.LocalisedName($"classes")}, active FROM classes
            WHERE school_id = {r.Me.SchoolId} AND coalesce(grade = {grade}, 1) AND coalesce(id = {classId}, 1)
                AND (NOT {IsTeacher(r)} OR id IN (SELECT class_id FROM {Membership.TeachersDuring(days)} WHERE account_id = {r.Me.Id}))
            ORDER BY grade, {r.LocalisedName($"classes")} COLLATE numbered
            """
        );
        var schoolActivity = new SchoolActivity(r, days, [.. classes.Select(classRow => classRow.NumberAt(0))]);
        var usedClasses = schoolActivity.Activities.Select(pupilActivity => pupilActivity.ClassId).ToHashSet();
        return (classes.FindAll(classRow => classRow.FlagAt(3) || usedClasses.Contains(classRow.NumberAt(0))), schoolActivity);
    }

    static Reply GetReport(Request r)
    {
        var (days, byClass) = (ReadDays(r), r.TextOf("ForClasses") == "1");
        var (classes, schoolActivity) = ReadActivity(r, days, byClass ? r.NumberOf("ChoosedCategories") : null);
        Reply countRows = new Reply().AddSection(SchoolDashboardSections.Counts),
            markRows = new Reply().AddSection(SchoolDashboardSections.Marks);
        var bands = Enumerable.Range(0, MarkStatistics.BandCount);
        foreach (var classGroup in classes.GroupBy(classRow => classRow.NumberAt(byClass ? 0 : 1)))
        {
            var classIds = classGroup.Select(classRow => classRow.NumberAt(0)).ToHashSet();
            List<PupilActivity> activities =
            [
                .. schoolActivity.Activities.Where(pupilActivity => classIds.Contains(pupilActivity.ClassId)),
            ];
            object[] nameColumns = byClass ? [classGroup.Key, classGroup.First()[2]] : [classGroup.Key];
            long[] practiceCountPerBand =
            [
                .. bands.Select(band => activities.Sum(pupilActivity => pupilActivity.PracticeCountPerBand[band])),
            ];
            long[] examCountPerBand =
            [
                .. bands.Select(band => (long)activities.Sum(pupilActivity => pupilActivity.Exams.Count(exam => exam.Band == band))),
            ];
            var counts = new PupilCounts(activities);
            countRows.AddRow([
                .. nameColumns,
                counts.PupilCount,
                practiceCountPerBand.Sum(),
                counts.ExamCount,
                counts.ExamTakerCount,
                counts.InactiveCount,
            ]);
            markRows.AddRow([
                .. nameColumns,
                .. MarkStatistics.PercentPerBand(practiceCountPerBand),
                .. MarkStatistics.PercentPerBand(examCountPerBand),
                0,
            ]);
        }
        // in the totals, a pupil of several classes counts once, and so does an exam for several classes
        var totalCounts = new PupilCounts(schoolActivity.Activities);
        return countRows
            .Append(markRows)
            .AddSection(SchoolDashboardSections.Period)
            .AddRow(
                Times.FormatDay(days.FirstDay),
                Times.FormatDay(days.LastDay),
                totalCounts.ExamCount,
                totalCounts.PupilCount,
                totalCounts.ExamTakerCount,
                totalCounts.InactiveCount
            );
    }

    /// <summary>Counts pupils and exams. A pupil with activities in several classes counts once.</summary>
    sealed class PupilCounts(IReadOnlyCollection<PupilActivity> activities)
    {
        public int PupilCount => Count(_ => true);
        public int ExamTakerCount => Count(activity => activity.Exams.Count > 0);
        public int InactiveCount => PupilCount - Count(activity => activity.HasPractised);
        public int ExamCount => activities.SelectMany(activity => activity.Exams).DistinctBy(exam => exam.ExamId).Count();

        int Count(Func<PupilActivity, bool> condition) => activities.Where(condition).DistinctBy(activity => activity.PupilId).Count();
    }

    /// <summary>
    /// Returns the pupils who haven't practised, with the date of their last sign-in. A pupil who was in several classes is listed with the last
    /// one.
    /// </summary>
    static Reply GetInactivePupils(Request r)
    {
        var (classes, schoolActivity) = ReadActivity(
            r,
            ReadDays(r),
            r.NumberOf("Grade"),
            r.TextOf("IsByGrade") == "1" ? null : r.NumberOf("Classid")
        );
        var classPositions = classes.Index().ToDictionary(entry => entry.Item.NumberAt(0), entry => entry.Index);
        var inactivePupils = schoolActivity
            .Activities.GroupBy(pupilActivity => pupilActivity.PupilId)
            .Where(activitiesOfPupil => !activitiesOfPupil.Any(pupilActivity => pupilActivity.HasPractised));
        var lastClassOfPupil = inactivePupils.ToDictionary(
            activitiesOfPupil => activitiesOfPupil.Key,
            activitiesOfPupil => activitiesOfPupil.MaxBy(pupilActivity => pupilActivity.LeftClassAt)!.ClassId
        );
        var reply = new Reply();
        var pupils = r.Db.Query(
            $"""
            SELECT id, {r.LocalisedPersonName($"accounts")}, avatar, coalesce(substr(last_login, 1, 10), ''), NOT active
            FROM accounts WHERE id IN {lastClassOfPupil.Keys} ORDER BY 2
            """
        );
        foreach (var pupil in pupils.OrderBy(pupil => classPositions[lastClassOfPupil[pupil.NumberAt(0)]]))
        {
            var classRow = classes[classPositions[lastClassOfPupil[pupil.NumberAt(0)]]];
            reply.AddRow(classRow[0], pupil[1], classRow[1], classRow[2], pupil[2], pupil[3], pupil[4]);
        }
        return reply;
    }

    /// <summary>
    /// Returns a row for each class: its teachers, the number of its pupils and of those who practised, the lessons passed and the right answers,
    /// and the average of these two per pupil.
    /// </summary>
    static Reply ExportClasses(Request r)
    {
        var days = ReadDays(r);
        var (classes, schoolActivity) = ReadActivity(r, days);
        var teacherRows = r.Db.Query(
            $"""
            SELECT s.class_id, {r.LocalisedPersonName($"t")} FROM {Membership.TeachersDuring(days)} s
                JOIN accounts t ON t.id = s.account_id WHERE t.deleted IS NULL ORDER BY s.since, s.account_id
            """
        );
        var teachersByClass = teacherRows.ToLookup(row => row.NumberAt(0), row => row[1]);
        // one query for each class, since each reads only its class's rows; a single query would only be faster for years of a whole school
        var passedLessons = classes.SelectMany(classRow =>
            r.Db.Query(
                $"""
                SELECT t.class_id, t.pupil_id, count(DISTINCT l.id) FROM practices t CROSS JOIN practice_lessons p ON p.practice_id = t.id
                    CROSS JOIN lessons l ON l.id = p.lesson_id AND l.kind = {LessonKind.Lesson}
                WHERE t.class_id = {classRow.NumberAt(
                    0
                )} AND t.at >= {days.FirstDay} AND t.at < {days.End} AND t.type = {PracticeType.Lesson}
                    AND t.questions > 0 AND t.correct * 2 >= t.questions
                GROUP BY t.pupil_id
                """
            )
        );
        var passedLessonCounts = passedLessons.ToDictionary(row => (row.NumberAt(0), row.NumberAt(1)), row => row.NumberAt(2));
        var activitiesByClass = schoolActivity.Activities.ToLookup(pupilActivity => pupilActivity.ClassId);
        var reply = new Reply();
        foreach (var classRow in classes)
        {
            List<PupilActivity> activities = [.. activitiesByClass[classRow.NumberAt(0)]];
            // the number of lessons that the class's pupils have passed, and the number of their right answers
            long[] totals =
            [
                activities.Sum(pupilActivity => passedLessonCounts.GetValueOrDefault((pupilActivity.ClassId, pupilActivity.PupilId))),
                activities.Sum(pupilActivity => pupilActivity.RightAnswerCount),
            ];
            reply.AddRow([
                string.Join(r.IsEnglish ? ", " : "، ", teachersByClass[classRow.NumberAt(0)]),
                $"{classRow[1]} {classRow[2]}",
                activities.Count,
                activities.Count(pupilActivity => pupilActivity.HasPractised),
                totals[0],
                totals[1],
                .. totals.Select(total => (object)CalculateAveragePerPupil(total, activities.Count)),
            ]);
        }
        return reply;
    }

    /// <summary>Returns the average per pupil, or 0 for a class without pupils.</summary>
    static double CalculateAveragePerPupil(long total, int pupilCount) =>
        pupilCount == 0 ? 0 : Math.Round((double)total / pupilCount, 1, MidpointRounding.AwayFromZero);
}
