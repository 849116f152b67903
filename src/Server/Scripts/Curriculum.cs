namespace Vantoq.Server;

/// <summary>
/// The kinds of rows in the table "lessons". Besides its lessons, each unit has a row for questions from all of its lessons, and a row for
/// preparation with questions from earlier lessons.
/// </summary>
enum LessonKind
{
    Lesson,
    UnitQuestions,
    Preparation,
}

/// <summary>Scripts for units, lessons and skills. Names and descriptions of units and lessons are keys of texts.</summary>
static class Curriculum
{
    public static readonly Script[] Scripts =
    [
        new(CurriculumEndpoints.Units, AllowedCallers.RelatedToPupil("stdid"), GetUnits),
        new(CurriculumEndpoints.Lessons, AllowedCallers.RelatedToPupil("stdid"), GetLessons),
        new(CurriculumEndpoints.LessonsWithoutSchool, AllowedCallers.RelatedToPupil("stdid"), GetLessons),
        new(CurriculumEndpoints.UnitsWithLessons, AllowedCallers.SignedIn, GetUnitsWithLessons),
        new(CurriculumEndpoints.LessonsOfSchool, AllowedCallers.SchoolStaff, GetLessonsOfSchool),
        new(CurriculumEndpoints.CloseLessons, AllowedCallers.SchoolStaff, CloseLessons),
        new(CurriculumEndpoints.GradesOfLessons, AllowedCallers.SignedIn, GetGradesOfLessons),
        new(CurriculumEndpoints.LessonArchives, AllowedCallers.SignedIn, GetLessonBundles),
        new(CurriculumEndpoints.Skills, AllowedCallers.RelatedToPupil("stdid"), GetSkills),
        new(CurriculumEndpoints.SkillMark, AllowedCallers.RelatedToPupil("StdID"), GetSkillMark),
    ];

    /// <summary>
    /// Whether a staff member requests lessons or skills for itself. The reply then shows the progress of its pupils, and a lesson counts as done
    /// once half of the pupils have done it.
    /// </summary>
    public static bool IsStaffView(Request r, long pupilId) => pupilId == r.Me.Id && r.Me.Type >= AccountType.Teacher;

    public static List<long> PupilIdsOfGrade(Request r, long grade) =>
        r.Db.QueryNumberList(
            $"""
            SELECT p.pupil_id FROM {Membership.ActiveToday} p JOIN classes c ON c.id = p.class_id
            WHERE p.grade = {grade} AND c.active AND c.id IN {AllowedCallers.ClassIdsOfCaller(r)}
            """
        );

    static Reply GetUnits(Request r)
    {
        var (pupilId, grade, periodId) = (r.NumberOf("stdid"), r.NumberOf("gardeid"), Periods.CurrentId(r.Db));
        var pupilIds = IsStaffView(r, pupilId) ? PupilIdsOfGrade(r, grade) : [pupilId];
        var lastMarks = LastMarksQuery(pupilIds, $"l.unit_id IN (SELECT id FROM units WHERE grade = {grade})");
        // rows for preparation are left out, since their questions belong to earlier lessons
        var units = r.Db.Query(
            $"""
            WITH practised AS (
                SELECT l.id, l.unit_id, sum(t.mark) AS marks, count(*) AS pupils, max(t.at) AS at,
                    sum(t.is_done) * 2 >= {pupilIds.Count} AND l.kind = {LessonKind.Lesson} AND l.state = {PublishState.Published} AS done
                FROM {lastMarks} t JOIN lessons l ON l.id = t.lesson_id
                WHERE l.kind <> {LessonKind.Preparation} GROUP BY l.id)
            SELECT u.id, u.name_key, u.icon, u.description_key, u.number,
                (SELECT count(*) FROM lessons WHERE unit_id = u.id AND kind = {LessonKind.Lesson} AND state = {PublishState.Published}),
                iif({pupilIds.Count} = 0, '-', (SELECT count(*) FROM practised WHERE unit_id = u.id AND done)),
                (SELECT CAST(round(10 * sum(marks) / sum(pupils)) AS INTEGER) FROM practised WHERE unit_id = u.id), u.state,
                (SELECT max(at) FROM practised WHERE unit_id = u.id),
                EXISTS (SELECT 1 FROM lessons WHERE unit_id = u.id AND kind = {LessonKind.Lesson} AND state = {PublishState.Published}
                    AND id NOT IN {Questions.ClosedLessonIdsFor(r)} AND id NOT IN (SELECT id FROM practised WHERE done))
            FROM units u WHERE u.grade = {grade} ORDER BY u.number
            """
        );
        var points = r.Db.QueryNumber(
            $"""
            SELECT sum(r.points) FROM practices r JOIN periods t ON t.id = {periodId} AND r.at >= t.starts AND r.at < t.ends
            WHERE r.pupil_id = {pupilId} AND r.type = {PracticeType.Revision} AND r.grade = {grade}
            """
        );
        return new Reply()
            .AddSection("Units_Data")
            .AddRows(units)
            .AddPointsSection(r, pupilId)
            .AddSection("WorkPapersPoints")
            .AddRow(points);
    }

    static Reply GetLessons(Request r)
    {
        var (pupilId, unitId) = (r.NumberOf("stdid"), r.NumberOf("unitid"));
        var reply = new Reply().AddPointsSection(r, pupilId).AddSection("Lessons_Data");
        var lessons = r.Db.Query(
            $"""
            SELECT l.id, l.name_key, l.icon, l.description_key, l.state, l.bundle_file IS NOT NULL, l.bundle_version,
                (SELECT coalesce(sum(r.points), 0) FROM practices r JOIN practice_lessons pl ON pl.practice_id = r.id AND pl.lesson_id = l.id
                    JOIN periods t ON t.id = {Periods.CurrentId(r.Db)} AND r.at >= t.starts AND r.at < t.ends
                    WHERE r.pupil_id = {pupilId} AND r.type = {PracticeType.Lesson}),
                l.bundle_forced, coalesce({r.FilesUrl} || l.bundle_file, '-'),
                EXISTS (SELECT 1 FROM lesson_needs n JOIN lessons o ON o.id = n.lesson_id
                    WHERE n.lesson_id = l.id OR l.kind = {LessonKind.UnitQuestions} AND o.unit_id = l.unit_id)
            FROM lessons l WHERE l.unit_id = {unitId} AND l.kind <> {LessonKind.Preparation} ORDER BY l.kind, l.number
            """
        );
        foreach (var lesson in lessons)
        {
            object[] lastPractice = FindLastPractice(r, pupilId, lesson.NumberAt(0), PracticeType.Lesson) is { } practice
                ? [1, .. practice.Values]
                : [0];
            // the last practice follows the lesson's first four columns: id, name, icon and description
            reply.AddRow([.. lesson.Values[..4], "-", .. lastPractice, .. lesson.Values[4..]]);
        }
        var preparation = r.Db.QueryFirst(
            $"SELECT id, name_key, description_key FROM lessons WHERE unit_id = {unitId} AND kind = {LessonKind.Preparation}"
        );
        if (preparation != null)
        {
            var lastPractice = FindLastPractice(r, pupilId, preparation.NumberAt(0), PracticeType.Preparation);
            reply
                .AddSection("LessonsPrepare_Data")
                .AddRow(
                    lastPractice == null ? -1 : 1,
                    preparation[1],
                    preparation[2],
                    lastPractice?[0] ?? "-",
                    "-",
                    lastPractice?.NumberAt(1) ?? 0,
                    lastPractice?.NumberAt(2) ?? 0,
                    "-",
                    0,
                    $"{preparation[0]}@0"
                );
        }
        if (IsStaffView(r, pupilId))
            reply.AddSection("TaughtLessons_Data").AddRows(GetLessonsWithPupilMarks(r, unitId));
        return AddClosedLessons(r, unitId, reply.AddSection("CloasedLessons_Data"));
    }

    /// <summary>Returns each lesson with the number of pupils, how many of them have practised it, and the average of their last marks.</summary>
    static List<Row> GetLessonsWithPupilMarks(Request r, long unitId)
    {
        var pupilIds = PupilIdsOfGrade(r, r.Db.QueryNumber($"SELECT grade FROM units WHERE id = {unitId}"));
        var lastMarks = LastMarksQuery(pupilIds, $"l.unit_id = {unitId}");
        return r.Db.Query(
            $"""
            SELECT l.id, {pupilIds.Count}, count(mark), coalesce(CAST(round(10 * avg(mark)) AS INTEGER), '-')
            FROM lessons l LEFT JOIN {lastMarks} t ON t.lesson_id = l.id WHERE l.unit_id = {unitId} GROUP BY l.id
            """
        );
    }

    /// <summary>
    /// A subquery: the mark out of ten of each pupil's last practice of each lesson, and whether the lesson is done. All averages for units and
    /// lessons use these marks, so that they agree.
    /// </summary>
    /// <param name="condition">An SQL condition for a lesson l. It keeps the database from reading the practices of all lessons.</param>
    static FormattableString LastMarksQuery(List<long> pupilIds, FormattableString condition) =>
        $"""
            (SELECT l.id AS lesson_id, max(r.at) AS at, round(10.0 * r.correct / max(r.questions, 1)) AS mark,
                sum(r.correct * 2 >= r.questions AND r.questions > 0) > 0 AS is_done
            FROM practices r JOIN practice_lessons pl ON pl.practice_id = r.id JOIN lessons l ON l.id = pl.lesson_id
            WHERE {condition} AND r.pupil_id IN {pupilIds}
                AND r.type = iif(l.kind = {LessonKind.Preparation}, {PracticeType.Preparation}, {PracticeType.Lesson})
            GROUP BY l.id, r.pupil_id)
            """;

    /// <summary>Returns the date, the number of questions and the number of right answers of a pupil's last practice of a lesson.</summary>
    static Row? FindLastPractice(Request r, long pupilId, long lessonId, PracticeType type) =>
        r.Db.QueryFirst(
            $"""
            SELECT r.at, r.questions, r.correct FROM practices r JOIN practice_lessons pl ON pl.practice_id = r.id
            WHERE r.pupil_id = {pupilId} AND pl.lesson_id = {lessonId} AND r.type = {type} ORDER BY r.at DESC, r.id DESC LIMIT 1
            """
        );

    /// <summary>Adds the lessons of a unit that the caller's school has closed.</summary>
    static Reply AddClosedLessons(Request r, long unitId, Reply reply)
    {
        var closedLessons = r.Db.Query(
            $"""
            SELECT c.lesson_id, {r.LocalisedPersonName($"a")}, a.type, a.avatar
            FROM closed_lessons c JOIN lessons l ON l.id = c.lesson_id JOIN accounts a ON a.id = c.account_id
            WHERE c.school_id = {r.Me.SchoolId} AND l.unit_id = {unitId}
            """
        );
        foreach (var lesson in closedLessons)
            reply.AddRow(lesson[0], string.Join(',', lesson[1].WithoutSeparators(",#"), lesson[2], lesson[3]));
        return reply;
    }

    /// <summary>
    /// Returns the units of a grade with their lessons. Each unit's last row stands for questions from all of its lessons; the program skips this
    /// row. Pupils don't get lessons that their school has closed.
    /// </summary>
    static Reply GetUnitsWithLessons(Request r) =>
        r.Db.Query(
            $"""
            SELECT u.id, u.name_key, u.description_key, 0, u.state, l.id, l.icon, l.name_key, l.description_key, l.state,
                count(*) OVER (PARTITION BY u.id), 0, 0, EXISTS (SELECT 1 FROM lesson_needs WHERE lesson_id = l.id)
            FROM units u JOIN lessons l ON l.unit_id = u.id AND l.kind <> {LessonKind.Preparation}
            WHERE u.grade = {r.NumberOf("GradeId")} AND l.id NOT IN {Questions.ClosedLessonIdsFor(
                r
            )} ORDER BY u.number, u.id, l.kind, l.number
            """
        );

    static Reply GetLessonsOfSchool(Request r) =>
        r.Db.Query(
            $"""
            SELECT u.id, u.name_key, u.description_key, 0, u.state, l.id, l.icon, l.name_key, l.description_key, l.state, c.lesson_id IS NOT NULL, u.grade
            FROM units u JOIN lessons l ON l.unit_id = u.id AND l.kind = {LessonKind.Lesson}
                LEFT JOIN closed_lessons c ON c.lesson_id = l.id AND c.school_id = {ReadOwnSchool(r)}
            ORDER BY u.grade, u.number, u.id, l.number
            """
        );

    static long ReadOwnSchool(Request r) =>
        r.NumberOf("schoolID") is var schoolId && schoolId == r.Me.SchoolId
            ? schoolId
            : throw new RequestRefusedException(RefusalReasons.NotAllowed);

    /// <summary>
    /// Replaces the list of lessons that the school has closed. The screen shows neither hidden lessons nor the lessons of unpublished units, so
    /// these stay closed even if the request doesn't name them.
    /// </summary>
    static Reply CloseLessons(Request r)
    {
        var (schoolId, lessonIds) = (ReadOwnSchool(r), r.NumberListOf("lessons"));
        var mayClose = r.Db.Exists(
            $"""
            SELECT 1 FROM schools WHERE id = {schoolId} AND CASE {r.Me.Type}
                WHEN {AccountType.Teacher} THEN teachers_close_lessons WHEN {AccountType.Supervisor} THEN supervisors_close_lessons ELSE 1 END
            """
        );
        if (!mayClose)
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        r.Db.Execute(
            $"""
            DELETE FROM closed_lessons WHERE school_id = {schoolId} AND lesson_id NOT IN {lessonIds}
                AND lesson_id IN (
                    SELECT l.id FROM lessons l JOIN units u ON u.id = l.unit_id WHERE u.state = {PublishState.Published} AND l.state <> {PublishState.Hidden})
            """
        );
        r.Db.Execute(
            $"""
            INSERT OR IGNORE INTO closed_lessons (school_id, lesson_id, account_id)
            SELECT {schoolId}, id, {r.Me.Id} FROM lessons WHERE kind = {LessonKind.Lesson} AND id IN {lessonIds}
            """
        );
        return "success";
    }

    static Reply GetGradesOfLessons(Request r) =>
        r.Db.Query(
            $"""
            SELECT u.grade, group_concat(l.id) FROM lessons l JOIN units u ON u.id = l.unit_id WHERE l.id IN {r.NumberListOf("lessonsIDs")}
            GROUP BY u.grade
            """
        );

    static Reply GetLessonBundles(Request r)
    {
        var (isEditingExam, lessonIds) = (r.TextOf("isEditExam") == "1", r.NumberListOf("lessonsIds"));
        var lessons = r.Db.Query(
            $"""
            SELECT l.unit_id, l.id, l.name_key, l.bundle_file IS NOT NULL, l.bundle_version, l.bundle_forced, coalesce({r.FilesUrl} || l.bundle_file, '-'),
                l.id IN {lessonIds}
            FROM lessons l JOIN units u ON u.id = l.unit_id
            WHERE l.kind = {LessonKind.Lesson} AND (u.grade = {r.NumberOf("gradeid")} OR {isEditingExam} AND l.id IN {lessonIds})
            ORDER BY u.grade, u.number, l.number
            """
        );
        // the last column says whether the exam has the lesson, and is only sent if an exam is edited
        return new Reply().AddRows(lessons.Select(lesson => isEditingExam ? lesson : new Row(lesson.Values[..7])));
    }

    static Reply GetSkills(Request r) =>
        r.Db.Query($"SELECT id, {r.LocalisedName($"skills")} FROM skills WHERE grade = {r.NumberOf("gardeid")} ORDER BY id");

    /// <summary>
    /// Returns the skills that lessons build on. What these lessons teach themselves is left out, unless they build on nothing else, as in the first
    /// unit of grade 1.
    /// </summary>
    public static List<long> SkillIdsNeededFor(Request r, List<long> lessonIds)
    {
        var skillIds = r.Db.QueryNumberList($"SELECT DISTINCT skill_id FROM lesson_needs WHERE lesson_id IN {lessonIds} ORDER BY skill_id");
        var earlierSkillIds = skillIds.Except(lessonIds).ToList();
        return earlierSkillIds.Count > 0 ? earlierSkillIds : skillIds;
    }

    static Reply GetSkillMark(Request r) => MarksOfSkills(r, [r.NumberOf("StdID")], [r.NumberOf("SkillCatID")]);

    /// <summary>
    /// Returns the id and name of each skill, and the percentage of the pupils' right answers to its questions; -1 if there are no answers yet.
    /// </summary>
    /// <remarks>
    /// The skill's grade follows its name after a hyphen, so hyphens in the name are replaced by non-breaking ones. For pupils and parents, answers
    /// in an exam count only once they may see the exam's results. While others can still hand in, they must also be allowed to see the right
    /// answers, since the percentage would reveal them. Answers to a question that has moved count for the lesson that has it now.
    /// </remarks>
    public static List<Row> MarksOfSkills(Request r, List<long> pupilIds, List<long> skillIds) =>
        // CROSS JOIN keeps the database from reading all the pupils' answers again for each question
        r.Db.Query(
            $"""
            WITH answered AS MATERIALIZED (
                SELECT q.skill_id, sum(a.is_correct) AS correct, count(*) AS answers
                FROM practices r JOIN practice_answers a ON a.practice_id = r.id
                    CROSS JOIN (SELECT DISTINCT skill_id, number FROM questions WHERE skill_id IN {skillIds}
                        AND (published = 1 OR number NOT IN (SELECT number FROM questions WHERE published = 1))) q ON q.number = a.number
                WHERE r.pupil_id IN {pupilIds} AND (r.type <> {PracticeType.Exam}
                    OR r.exam_id NOT IN {FindExamsWithHiddenResults(
                r,
                pupilIds
            )} AND r.id IN (SELECT id FROM {ExamResults.CountedAttempts} WHERE pupil_id IN {pupilIds}))
                GROUP BY q.skill_id)
            SELECT s.id, replace({r.LocalisedName($"s")}, '-', char(8209)) || '-' || s.grade,
                coalesce(CAST(round(100.0 * a.correct / a.answers) AS INTEGER), -1)
            FROM skills s LEFT JOIN answered a ON a.skill_id = s.id WHERE s.id IN {skillIds} ORDER BY s.id
            """
        );

    /// <summary>Returns the exams whose answers the caller may not know about yet. Staff may know about all of them.</summary>
    static List<long> FindExamsWithHiddenResults(Request r, List<long> pupilIds)
    {
        var exams = r.Me.IsStaff ? [] : pupilIds.SelectMany(pupilId => Exam.FindAllOfPupil(r.Db, pupilId));
        return
        [
            .. exams
                .Where(exam => exam.VisibilityAt(r.Now) is { ShowsResults: false } or { ShowsAnswers: false, CanBeHandedIn: true })
                .Select(exam => exam.Id),
        ];
    }
}
