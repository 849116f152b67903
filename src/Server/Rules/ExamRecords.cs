namespace Vantoq.Server;

/// <summary>Keeps an exam in its tables.</summary>
static class ExamRecords
{
    public static void Store(Database db, long exam, ExamContent content, bool withSections)
    {
        db.Run(
            $"""
            UPDATE exams SET name = {content.Name}, english_name = '', type = {content.Type}, description = {content.Description},
                grade = {content.Grade}, starts = {content.Starts}, ends = {content.Ends}, open_start = {content.OpenStart}, open_end = {content.OpenEnd},
                picked_pupils = {content.Pupils != null},
                settings = {content.Settings.ToString()} WHERE id = {exam}
            """
        );
        ForgetAudience(db, exam);
        db.Run(
            $"INSERT INTO exam_lessons (exam_id, lesson_id) SELECT {exam}, id FROM lessons WHERE kind = {LessonKind.Lesson} AND id IN {content.Lessons}"
        );
        db.Run($"INSERT INTO exam_classes (exam_id, class_id) SELECT {exam}, id FROM classes WHERE id IN {content.Classes}");
        db.Run($"INSERT INTO exam_levels (exam_id, mastery) SELECT {exam}, id FROM mastery_levels WHERE id IN {content.Levels}");
        db.Run($"INSERT INTO exam_pupils (exam_id, pupil_id) SELECT {exam}, id FROM pupils WHERE id IN {content.Pupils ?? []}");
        if (!withSections)
            return;
        ForgetSections(db, exam);
        foreach (var (place, section) in content.Sections.Index())
        {
            db.Run(
                $"INSERT INTO exam_sections (exam_id, section_no, position, name) VALUES ({exam}, {section.Id}, {place}, {section.Name})"
            );
            foreach (var (position, pick) in section.Picks.Index())
                db.Run(
                    $"""
                    INSERT INTO exam_questions (exam_id, section_no, position, number, mark, drawn_values, methods)
                    VALUES ({exam}, {section.Id}, {position + 1}, {pick.Number}, {pick.Mark}, {pick.Values}, {pick.Methods})
                    """
                );
        }
    }

    /// <summary>What an exam asks, and whom, as it is stored.</summary>
    public static ExamContent Read(Database db, Exam exam)
    {
        var row = db.First($"SELECT grade, picked_pupils FROM exams WHERE id = {exam.Id}")!;
        return new(exam.Name, exam.Type, (int)row.Number(0), exam.Starts, exam.Ends, exam.Settings)
        {
            Lessons = db.Numbers($"SELECT lesson_id FROM exam_lessons WHERE exam_id = {exam.Id}"),
            Classes = db.Numbers($"SELECT class_id FROM exam_classes WHERE exam_id = {exam.Id}"),
            Levels = db.Numbers($"SELECT mastery FROM exam_levels WHERE exam_id = {exam.Id}"),
            Pupils = row.Flag(1) ? db.Numbers($"SELECT pupil_id FROM exam_pupils WHERE exam_id = {exam.Id}") : null,
            Sections =
            [
                .. db.Read($"SELECT section_no, name FROM exam_sections WHERE exam_id = {exam.Id} ORDER BY position")
                    .Select(section => new ExamSection((int)section.Number(0), section[1], PicksOf(db, exam.Id, section.Number(0)))),
            ],
        };
    }

    static List<ExamPick> PicksOf(Database db, long exam, long section) =>
        [
            .. db.Read(
                    $"""
                    SELECT number, mark, drawn_values, methods FROM exam_questions WHERE exam_id = {exam} AND section_no = {section} ORDER BY position, id
                    """
                )
                .Select(row => new ExamPick((int)row.Number(0), (int)row.Number(1), row[2], row[3])),
        ];

    public static long Copy(Database db, long exam, string name, long maker)
    {
        var copy = db.Insert(
            $"""
            INSERT INTO exams (account_id, school_id, subject_id, type, status, name, description, grade, starts, ends, open_start, open_end,
                picked_pupils, settings)
            SELECT {maker}, school_id, subject_id, type, {ExamStatus.Draft}, {name}, description, grade, starts, ends, open_start, open_end,
                picked_pupils, settings
            FROM exams WHERE id = {exam}
            """
        );
        db.Run($"INSERT INTO exam_lessons (exam_id, lesson_id) SELECT {copy}, lesson_id FROM exam_lessons WHERE exam_id = {exam}");
        db.Run($"INSERT INTO exam_classes (exam_id, class_id) SELECT {copy}, class_id FROM exam_classes WHERE exam_id = {exam}");
        db.Run($"INSERT INTO exam_levels (exam_id, mastery) SELECT {copy}, mastery FROM exam_levels WHERE exam_id = {exam}");
        db.Run($"INSERT INTO exam_pupils (exam_id, pupil_id) SELECT {copy}, pupil_id FROM exam_pupils WHERE exam_id = {exam}");
        db.Run(
            $"""
            INSERT INTO exam_sections (exam_id, section_no, position, name)
            SELECT {copy}, section_no, position, name FROM exam_sections WHERE exam_id = {exam}
            """
        );
        db.Run(
            $"""
            INSERT INTO exam_questions (exam_id, section_no, position, number, mark, drawn_values, methods)
            SELECT {copy}, section_no, position, number, mark, drawn_values, methods FROM exam_questions WHERE exam_id = {exam} ORDER BY id
            """
        );
        return copy;
    }

    public static void Drop(Database db, long exam)
    {
        ForgetAudience(db, exam);
        ForgetSections(db, exam);
        db.Run($"DELETE FROM exam_tries WHERE exam_id = {exam}");
        db.Run($"DELETE FROM exams WHERE id = {exam}");
    }

    static void ForgetAudience(Database db, long exam)
    {
        db.Run($"DELETE FROM exam_lessons WHERE exam_id = {exam}");
        db.Run($"DELETE FROM exam_classes WHERE exam_id = {exam}");
        db.Run($"DELETE FROM exam_levels WHERE exam_id = {exam}");
        db.Run($"DELETE FROM exam_pupils WHERE exam_id = {exam}");
    }

    static void ForgetSections(Database db, long exam)
    {
        db.Run($"DELETE FROM exam_questions WHERE exam_id = {exam}");
        db.Run($"DELETE FROM exam_sections WHERE exam_id = {exam}");
    }
}
