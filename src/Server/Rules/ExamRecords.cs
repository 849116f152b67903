namespace Vantoq.Server;

/// <summary>Keeps an exam in its tables.</summary>
static class ExamRecords
{
    public static void Store(Database db, long exam, ExamContent content, bool withSections)
    {
        db.Run($"""
            UPDATE exams SET name = {content.Name}, english_name = '', type = {content.Type}, description = {content.Description},
                grade = {content.Grade}, starts = {content.Starts}, ends = {content.Ends}, open_start = {content.OpenStart}, open_end = {content.OpenEnd},
                picked_pupils = {content.Pupils != null},
                settings = {content.Settings.ToString()} WHERE id = {exam}
            """);
        ForgetAudience(db, exam);
        db.Run($"INSERT INTO exam_lessons (exam_id, lesson_id) SELECT {exam}, id FROM lessons WHERE kind = {LessonKind.Lesson} AND id IN {content.Lessons}");
        db.Run($"INSERT INTO exam_classes (exam_id, class_id) SELECT {exam}, id FROM classes WHERE id IN {content.Classes}");
        db.Run($"INSERT INTO exam_levels (exam_id, mastery) SELECT {exam}, id FROM mastery_levels WHERE id IN {content.Levels}");
        db.Run($"INSERT INTO exam_pupils (exam_id, pupil_id) SELECT {exam}, id FROM pupils WHERE id IN {content.Pupils ?? []}");
        if (!withSections) return;
        ForgetSections(db, exam);
        foreach (var (place, section) in content.Sections.Index())
        {
            db.Run($"INSERT INTO exam_sections (exam_id, section_no, position, name) VALUES ({exam}, {section.Id}, {place}, {section.Name})");
            foreach (var (position, pick) in section.Picks.Index())
                db.Run($"""
                    INSERT INTO exam_questions (exam_id, section_no, position, number, mark, drawn_values, methods)
                    VALUES ({exam}, {section.Id}, {position + 1}, {pick.Number}, {pick.Mark}, {pick.Values}, {pick.Methods})
                    """);
        }
    }

    public static long Copy(Database db, long exam, string name)
    {
        var copy = db.Insert($"""
            INSERT INTO exams (account_id, school_id, subject_id, type, status, name, description, grade, starts, ends, open_start, open_end,
                picked_pupils, settings)
            SELECT account_id, school_id, subject_id, type, {ExamStatus.Draft}, {name}, description, grade, starts, ends, open_start, open_end,
                picked_pupils, settings
            FROM exams WHERE id = {exam}
            """);
        db.Run($"INSERT INTO exam_lessons (exam_id, lesson_id) SELECT {copy}, lesson_id FROM exam_lessons WHERE exam_id = {exam}");
        db.Run($"INSERT INTO exam_classes (exam_id, class_id) SELECT {copy}, class_id FROM exam_classes WHERE exam_id = {exam}");
        db.Run($"INSERT INTO exam_levels (exam_id, mastery) SELECT {copy}, mastery FROM exam_levels WHERE exam_id = {exam}");
        db.Run($"INSERT INTO exam_pupils (exam_id, pupil_id) SELECT {copy}, pupil_id FROM exam_pupils WHERE exam_id = {exam}");
        db.Run($"""
            INSERT INTO exam_sections (exam_id, section_no, position, name)
            SELECT {copy}, section_no, position, name FROM exam_sections WHERE exam_id = {exam}
            """);
        db.Run($"""
            INSERT INTO exam_questions (exam_id, section_no, position, number, mark, drawn_values, methods)
            SELECT {copy}, section_no, position, number, mark, drawn_values, methods FROM exam_questions WHERE exam_id = {exam} ORDER BY id
            """);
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
