namespace Vantoq.Server;

/// <summary>Beside its lessons a unit holds a row for questions from all of them, and one for the preparation of what they build on.</summary>
enum LessonKind
{
    Lesson,
    UnitQuestions,
    Preparation,
}

/// <summary>Units and lessons. Names and descriptions are keys of texts.</summary>
static class Curriculum
{
    public static readonly Script[] Scripts =
    [
        new(CurriculumEndpoints.Units, Who.Pupil("stdid"), Units),
        new(CurriculumEndpoints.Lessons, Who.Pupil("stdid"), Lessons),
        new(CurriculumEndpoints.LessonsWithoutSchool, Who.Pupil("stdid"), Lessons),
        new(CurriculumEndpoints.UnitsWithLessons, Who.Any, UnitsWithLessons),
        new(CurriculumEndpoints.LessonsOfSchool, Who.SchoolStaff, LessonsOfSchool),
        new(CurriculumEndpoints.CloseLessons, Who.SchoolStaff, CloseLessons),
        new(CurriculumEndpoints.GradesOfLessons, Who.Any, GradesOfLessons),
        new(CurriculumEndpoints.LessonBundles, Who.Any, Bundles),
        new(CurriculumEndpoints.Skills, Who.Pupil("stdid"), Skills),
        new(CurriculumEndpoints.SkillMark, Who.Pupil("StdID"), SkillMark),
    ];

    /// <summary>
    /// Whether somebody of the staff looks at lessons. They are shown how far their pupils are, and a lesson is done once half of these have done it.
    /// </summary>
    static bool IsOfStaff(Request r, long pupil) => pupil == r.Me.Id && r.Me.Type >= AccountType.Teacher;

    static List<long> PupilsOf(Request r, long grade) =>
        r.Db.Numbers(
            $"""
            SELECT p.pupil_id FROM {Membership.Today} p JOIN classes c ON c.id = p.class_id
            WHERE p.grade = {grade} AND c.active AND c.id IN {Who.ClassesOf(r)}
            """
        );

    static Reply Units(Request r)
    {
        var (pupil, grade, period) = (r.Number("stdid"), r.Number("gardeid"), Periods.Current(r.Db));
        var pupils = IsOfStaff(r, pupil) ? PupilsOf(r, grade) : [pupil];
        var last = LastMarks(pupils, $"l.unit_id IN (SELECT id FROM units WHERE grade = {grade})");
        // preparation is about earlier lessons, and no part of the unit
        var units = r.Db.Read(
            $"""
            WITH practised AS (
                SELECT l.id, l.unit_id, sum(t.mark) AS marks, count(*) AS pupils, max(t.at) AS at,
                    sum(t.is_done) * 2 >= {pupils.Count} AND l.kind = {LessonKind.Lesson} AND l.state = {PublishState.Published} AS done
                FROM {last} t JOIN lessons l ON l.id = t.lesson_id
                WHERE l.kind <> {LessonKind.Preparation} GROUP BY l.id)
            SELECT u.id, u.name_key, u.icon, u.description_key, u.number,
                (SELECT count(*) FROM lessons WHERE unit_id = u.id AND kind = {LessonKind.Lesson} AND state = {PublishState.Published}),
                iif({pupils.Count} = 0, '-', (SELECT count(*) FROM practised WHERE unit_id = u.id AND done)),
                (SELECT CAST(round(10 * sum(marks) / sum(pupils)) AS INTEGER) FROM practised WHERE unit_id = u.id), u.state,
                (SELECT max(at) FROM practised WHERE unit_id = u.id),
                EXISTS (SELECT 1 FROM lessons WHERE unit_id = u.id AND kind = {LessonKind.Lesson} AND state = {PublishState.Published}
                    AND id NOT IN {Questions.ClosedFor(r)} AND id NOT IN (SELECT id FROM practised WHERE done))
            FROM units u WHERE u.grade = {grade} ORDER BY u.number
            """
        );
        var points = r.Db.Number(
            $"""
            SELECT sum(r.points) FROM practices r JOIN periods t ON t.id = {period} AND r.at >= t.starts AND r.at < t.ends
            WHERE r.pupil_id = {pupil} AND r.type = {PracticeType.Revision} AND r.grade = {grade}
            """
        );
        return new Reply().Section("Units_Data").Rows(units).Badge(r, pupil).Section("WorkPapersPoints").Row(points);
    }

    static Reply Lessons(Request r)
    {
        var (pupil, unit) = (r.Number("stdid"), r.Number("unitid"));
        var reply = new Reply().Badge(r, pupil).Section("Lessons_Data");
        var lessons = r.Db.Read(
            $"""
            SELECT l.id, l.name_key, l.icon, l.description_key, l.state, l.bundle_file IS NOT NULL, l.bundle_version,
                (SELECT coalesce(sum(r.points), 0) FROM practices r JOIN practice_lessons pl ON pl.practice_id = r.id AND pl.lesson_id = l.id
                    JOIN periods t ON t.id = {Periods.Current(r.Db)} AND r.at >= t.starts AND r.at < t.ends
                    WHERE r.pupil_id = {pupil} AND r.type = {PracticeType.Lesson}),
                l.bundle_forced, coalesce({r.Files} || l.bundle_file, '-'),
                EXISTS (SELECT 1 FROM lesson_needs n JOIN lessons o ON o.id = n.lesson_id
                    WHERE n.lesson_id = l.id OR l.kind = {LessonKind.UnitQuestions} AND o.unit_id = l.unit_id)
            FROM lessons l WHERE l.unit_id = {unit} AND l.kind <> {LessonKind.Preparation} ORDER BY l.kind, l.number
            """
        );
        foreach (var lesson in lessons)
        {
            object[] last = LastPractice(r, pupil, lesson.Number(0), PracticeType.Lesson) is { } practice ? [1, .. practice.Values] : [0];
            reply.Row([.. lesson.Values[..4], "-", .. last, .. lesson.Values[4..]]);
        }
        var preparation = r.Db.First(
            $"SELECT id, name_key, description_key FROM lessons WHERE unit_id = {unit} AND kind = {LessonKind.Preparation}"
        );
        if (preparation != null)
        {
            var last = LastPractice(r, pupil, preparation.Number(0), PracticeType.Preparation);
            reply
                .Section("LessonsPrepare_Data")
                .Row(
                    last == null ? -1 : 1,
                    preparation[1],
                    preparation[2],
                    last?[0] ?? "-",
                    "-",
                    last?.Number(1) ?? 0,
                    last?.Number(2) ?? 0,
                    "-",
                    0,
                    $"{preparation[0]}@0"
                );
        }
        if (IsOfStaff(r, pupil))
            reply.Section("TaughtLessons_Data").Rows(ByPupils(r, unit));
        return ClosedLessons(r, unit, reply.Section("CloasedLessons_Data"));
    }

    /// <summary>Each lesson with how many pupils there are, how many of them have practised it, and the average of their last marks.</summary>
    static List<Row> ByPupils(Request r, long unit)
    {
        var pupils = PupilsOf(r, r.Db.Number($"SELECT grade FROM units WHERE id = {unit}"));
        var last = LastMarks(pupils, $"l.unit_id = {unit}");
        return r.Db.Read(
            $"""
            SELECT l.id, {pupils.Count}, count(mark), coalesce(CAST(round(10 * avg(mark)) AS INTEGER), '-')
            FROM lessons l LEFT JOIN {last} t ON t.lesson_id = l.id WHERE l.unit_id = {unit} GROUP BY l.id
            """
        );
    }

    /// <summary>
    /// The mark out of ten of each pupil's last practice of each lesson, and whether the lesson is done. Units, lessons and their reports tell the averages
    /// of these marks, so that they fit together.
    /// </summary>
    /// <param name="which">A condition for a lesson l. It saves the search through all practices, few of which are about a single unit.</param>
    static FormattableString LastMarks(List<long> pupils, FormattableString which) =>
        $"""
            (SELECT l.id AS lesson_id, max(r.at) AS at, round(10.0 * r.correct / max(r.questions, 1)) AS mark,
                sum(r.correct * 2 >= r.questions AND r.questions > 0) > 0 AS is_done
            FROM practices r JOIN practice_lessons pl ON pl.practice_id = r.id JOIN lessons l ON l.id = pl.lesson_id
            WHERE {which} AND r.pupil_id IN {pupils}
                AND r.type = iif(l.kind = {LessonKind.Preparation}, {PracticeType.Preparation}, {PracticeType.Lesson})
            GROUP BY l.id, r.pupil_id)
            """;

    /// <summary>Date, number of questions, and how many of them were right.</summary>
    static Row? LastPractice(Request r, long pupil, long lesson, PracticeType type) =>
        r.Db.First(
            $"""
            SELECT r.at, r.questions, r.correct FROM practices r JOIN practice_lessons pl ON pl.practice_id = r.id
            WHERE r.pupil_id = {pupil} AND pl.lesson_id = {lesson} AND r.type = {type} ORDER BY r.at DESC, r.id DESC LIMIT 1
            """
        );

    /// <summary>Adds the lessons of a unit that the caller's school has closed. The request doesn't say which school that is.</summary>
    static Reply ClosedLessons(Request r, long unit, Reply reply)
    {
        var closed = r.Db.Read(
            $"""
            SELECT c.lesson_id, {r.NameOfPerson($"a")}, a.type, a.avatar
            FROM closed_lessons c JOIN lessons l ON l.id = c.lesson_id JOIN accounts a ON a.id = c.account_id
            WHERE c.school_id = {r.Me.School} AND l.unit_id = {unit}
            """
        );
        foreach (var lesson in closed)
            reply.Row(lesson[0], string.Join(',', lesson[1].Without(",#"), lesson[2], lesson[3]));
        return reply;
    }

    /// <summary>
    /// The units of a grade with their lessons. The picker that reads this passes over the last row of each unit, its questions from all lessons. Pupils
    /// don't find what their school has closed.
    /// </summary>
    static Reply UnitsWithLessons(Request r) =>
        r.Db.Read(
            $"""
            SELECT u.id, u.name_key, u.description_key, 0, u.state, l.id, l.icon, l.name_key, l.description_key, l.state,
                count(*) OVER (PARTITION BY u.id), 0, 0, EXISTS (SELECT 1 FROM lesson_needs WHERE lesson_id = l.id)
            FROM units u JOIN lessons l ON l.unit_id = u.id AND l.kind <> {LessonKind.Preparation}
            WHERE u.grade = {r.Number("GradeId")} AND l.id NOT IN {Questions.ClosedFor(r)} ORDER BY u.number, u.id, l.kind, l.number
            """
        );

    static Reply LessonsOfSchool(Request r) =>
        r.Db.Read(
            $"""
            SELECT u.id, u.name_key, u.description_key, 0, u.state, l.id, l.icon, l.name_key, l.description_key, l.state, c.lesson_id IS NOT NULL, u.grade
            FROM units u JOIN lessons l ON l.unit_id = u.id AND l.kind = {LessonKind.Lesson}
                LEFT JOIN closed_lessons c ON c.lesson_id = l.id AND c.school_id = {OwnSchool(r)}
            ORDER BY u.grade, u.number, u.id, l.number
            """
        );

    static long OwnSchool(Request r) =>
        r.Number("schoolID") is var school && school == r.Me.School ? school : throw new Refusal(Reasons.NotAllowed);

    /// <summary>Replaces the school's list, but keeps what the screen couldn't show: closures in units that aren't published, and of hidden lessons.</summary>
    static Reply CloseLessons(Request r)
    {
        var (school, lessons) = (OwnSchool(r), r.Numbers("lessons"));
        var mayClose = r.Db.Any(
            $"""
            SELECT 1 FROM schools WHERE id = {school} AND CASE {r.Me.Type}
                WHEN {AccountType.Teacher} THEN teachers_close_lessons WHEN {AccountType.Supervisor} THEN supervisors_close_lessons ELSE 1 END
            """
        );
        if (!mayClose)
            throw new Refusal(Reasons.NotAllowed);
        r.Db.Run(
            $"""
            DELETE FROM closed_lessons WHERE school_id = {school} AND lesson_id NOT IN {lessons}
                AND lesson_id IN (
                    SELECT l.id FROM lessons l JOIN units u ON u.id = l.unit_id WHERE u.state = {PublishState.Published} AND l.state <> {PublishState.Hidden})
            """
        );
        r.Db.Run(
            $"""
            INSERT OR IGNORE INTO closed_lessons (school_id, lesson_id, account_id)
            SELECT {school}, id, {r.Me.Id} FROM lessons WHERE kind = {LessonKind.Lesson} AND id IN {lessons}
            """
        );
        return "success";
    }

    static Reply GradesOfLessons(Request r) =>
        r.Db.Read(
            $"""
            SELECT u.grade, group_concat(l.id) FROM lessons l JOIN units u ON u.id = l.unit_id WHERE l.id IN {r.Numbers("lessonsIDs")}
            GROUP BY u.grade
            """
        );

    static Reply Bundles(Request r)
    {
        var (edited, named) = (r.Text("isEditExam") == "1", r.Numbers("lessonsIds"));
        var lessons = r.Db.Read(
            $"""
            SELECT l.unit_id, l.id, l.name_key, l.bundle_file IS NOT NULL, l.bundle_version, l.bundle_forced, coalesce({r.Files} || l.bundle_file, '-'),
                l.id IN {named}
            FROM lessons l JOIN units u ON u.id = l.unit_id
            WHERE l.kind = {LessonKind.Lesson} AND (u.grade = {r.Number("gradeid")} OR {edited} AND l.id IN {named})
            ORDER BY u.grade, u.number, l.number
            """
        );
        return new Reply().Rows(lessons.Select(lesson => edited ? lesson : new Row(lesson.Values[..7])));
    }

    static Reply Skills(Request r) =>
        r.Db.Read($"SELECT id, {r.NameOf($"skills")} FROM skills WHERE grade = {r.Number("gardeid")} ORDER BY id");

    static Reply SkillMark(Request r) => SkillMarks(r, r.Number("StdID"), [r.Number("SkillCatID")]);

    /// <summary>Skill, its name, and how much of 100 the pupil's answers to its questions reached; -1 for none yet.</summary>
    /// <remarks>
    /// The grade follows the name after a hyphen, so the name's own hyphens are replaced by non-breaking ones. Answers in an exam count once its results are
    /// shown, and its right answers, too, if somebody can still hand in. Before that, skills would tell the mark, or which answer was right.
    /// </remarks>
    public static List<Row> SkillMarks(Request r, long pupil, List<long> skills) =>
        r.Db.Read(
            $"""
            WITH answered AS MATERIALIZED (
                SELECT q.skill_id, sum(a.is_correct) AS correct, count(*) AS answers
                FROM practices r JOIN practice_answers a ON a.practice_id = r.id
                    JOIN (SELECT DISTINCT skill_id, number FROM questions WHERE skill_id IN {skills}) q ON q.number = a.number
                WHERE r.pupil_id = {pupil} AND (r.type <> {PracticeType.Exam}
                    OR r.exam_id NOT IN {Secret(r, pupil)} AND r.id IN (SELECT id FROM {ExamResults.Counted} WHERE pupil_id = {pupil}))
                GROUP BY q.skill_id)
            SELECT s.id, replace({r.NameOf($"s")}, '-', char(8209)) || '-' || s.grade,
                coalesce(CAST(round(100.0 * a.correct / a.answers) AS INTEGER), -1)
            FROM skills s LEFT JOIN answered a ON a.skill_id = s.id WHERE s.id IN {skills} ORDER BY s.id
            """
        );

    static List<long> Secret(Request r, long pupil) =>
        [
            .. Exam.For(r.Db, pupil)
                .Where(exam => exam.Visibility(r.Now) is { Results: false } or { Answers: false, TakesResults: true })
                .Select(exam => exam.Id),
        ];
}
