/*
 * Maps an exam between one ExamContent object and its row in exams plus the rows in six tables
 * keyed by exam_id: lessons, classes, levels, pupils, sections and questions. Store replaces these
 * rows by deleting and inserting them, Read gathers them again, and Copy duplicates them under a
 * new id inside the database. Store and Delete share the two private delete methods, so a further
 * table with an exam's data needs a place there as well as in Store, Read and Copy.
 */
namespace Vantoq.Server;

/// <summary>Stores exams in the database's tables, and reads them from there.</summary>
static class ExamRecords
{
    /// <summary>
    /// Overwrites an exam whose row already exists, since the first statement is an UPDATE. Without
    /// includesSections, content.Sections is ignored and the stored sections and questions stay as
    /// they are. Extra attempts in exam_tries survive either way.
    /// </summary>
    public static void Store(Database db, long examId, ExamContent content, bool includesSections)
    {
        db.Execute(
            $"""
            UPDATE exams SET name = {content.Name}, english_name = '', type = {content.Type}, description = {content.Description},
                grade = {content.Grade}, starts = {content.StartTime}, ends = {content.EndTime}, open_start = {content.HasOpenStart}, open_end = {content.HasOpenEnd},
                picked_pupils = {content.PickedPupilIds != null},
                settings = {content.Settings.ToString()} WHERE id = {examId}
            """
        );
        DeleteLessonsAndAudience(db, examId);
        // Selecting from lessons instead of inserting the ids directly drops ids that are unknown
        // or of another kind, and a repeated id gives one row. The classes, levels and pupils
        // below are filtered by their tables likewise.
        db.Execute(
            $"INSERT INTO exam_lessons (exam_id, lesson_id) SELECT {examId}, id FROM lessons WHERE kind = {LessonKind.Lesson} AND id IN {content.LessonIds}"
        );
        db.Execute($"INSERT INTO exam_classes (exam_id, class_id) SELECT {examId}, id FROM classes WHERE id IN {content.ClassIds}");
        db.Execute(
            $"INSERT INTO exam_levels (exam_id, mastery) SELECT {examId}, id FROM mastery_levels WHERE id IN {content.MasteryLevels}"
        );
        // No picked pupils (null) and an empty pick both insert nothing here; only the
        // picked_pupils flag set above tells them apart, and Read needs it to return null or an
        // empty list.
        db.Execute(
            $"INSERT INTO exam_pupils (exam_id, pupil_id) SELECT {examId}, id FROM pupils WHERE id IN {content.PickedPupilIds ?? []}"
        );
        if (!includesSections)
            return;
        DeleteSections(db, examId);
        foreach (var (sectionPosition, section) in content.Sections.Index())
        {
            // Section ids must differ within an exam, because questions find their section by
            // exam_id and section_no. The position comes from the list, not from the id.
            db.Execute(
                $"INSERT INTO exam_sections (exam_id, section_no, position, name) VALUES ({examId}, {section.Id}, {sectionPosition}, {section.Name})"
            );
            // Sections count from 0 but questions from 1: the third question of the second section
            // gets position 3 in a section with position 1. Readers only sort by these numbers.
            foreach (var (questionPosition, question) in section.Questions.Index())
                db.Execute(
                    $"""
                    INSERT INTO exam_questions (exam_id, section_no, position, number, mark, drawn_values, methods)
                    VALUES ({examId}, {section.Id}, {questionPosition
                        + 1}, {question.QuestionId}, {question.Mark}, {question.DrawnValues}, {question.AnswerMethods})
                    """
                );
        }
    }

    /// <summary>Reads an exam's lessons, classes, pupils and questions.</summary>
    public static ExamContent Read(Database db, Exam exam)
    {
        // The exam's row must exist, or the result is null and reading the grade fails.
        var row = db.QueryFirst($"SELECT grade, picked_pupils FROM exams WHERE id = {exam.Id}")!;
        return new(exam.Name, exam.Type, (int)row.NumberAt(0), exam.StartTime, exam.EndTime, exam.Settings)
        {
            LessonIds = db.QueryNumberList($"SELECT lesson_id FROM exam_lessons WHERE exam_id = {exam.Id}"),
            ClassIds = db.QueryNumberList($"SELECT class_id FROM exam_classes WHERE exam_id = {exam.Id}"),
            MasteryLevels = db.QueryNumberList($"SELECT mastery FROM exam_levels WHERE exam_id = {exam.Id}"),
            PickedPupilIds = row.FlagAt(1) ? db.QueryNumberList($"SELECT pupil_id FROM exam_pupils WHERE exam_id = {exam.Id}") : null,
            Sections =
            [
                .. db.Query($"SELECT section_no, name FROM exam_sections WHERE exam_id = {exam.Id} ORDER BY position")
                    .Select(sectionRow => new ExamSection(
                        (int)sectionRow.NumberAt(0),
                        sectionRow[1],
                        QuestionsOfSection(db, exam.Id, sectionRow.NumberAt(0))
                    )),
            ],
        };
    }

    /// <summary>
    /// The id decides between questions with equal positions, so the order stays the same on each
    /// read.
    /// </summary>
    static List<PickedQuestion> QuestionsOfSection(Database db, long examId, long sectionId) =>
        [
            .. db.Query(
                    $"""
                    SELECT number, mark, drawn_values, methods FROM exam_questions WHERE exam_id = {examId} AND section_no = {sectionId} ORDER BY position, id
                    """
                )
                .Select(row => new PickedQuestion((int)row.NumberAt(0), (int)row.NumberAt(1), row[2], row[3])),
        ];

    /// <summary>
    /// Makes a draft that belongs to authorId and returns its id. Attempts and extra tries stay
    /// with the source exam.
    /// </summary>
    public static long Copy(Database db, long examId, string name, long authorId)
    {
        var copyId = db.Insert(
            $"""
            INSERT INTO exams (account_id, school_id, subject_id, type, status, name, description, grade, starts, ends, open_start, open_end,
                picked_pupils, settings)
            SELECT {authorId}, school_id, subject_id, type, {ExamStatus.Draft}, {name}, description, grade, starts, ends, open_start, open_end,
                picked_pupils, settings
            FROM exams WHERE id = {examId}
            """
        );
        db.Execute($"INSERT INTO exam_lessons (exam_id, lesson_id) SELECT {copyId}, lesson_id FROM exam_lessons WHERE exam_id = {examId}");
        db.Execute($"INSERT INTO exam_classes (exam_id, class_id) SELECT {copyId}, class_id FROM exam_classes WHERE exam_id = {examId}");
        db.Execute($"INSERT INTO exam_levels (exam_id, mastery) SELECT {copyId}, mastery FROM exam_levels WHERE exam_id = {examId}");
        db.Execute($"INSERT INTO exam_pupils (exam_id, pupil_id) SELECT {copyId}, pupil_id FROM exam_pupils WHERE exam_id = {examId}");
        db.Execute(
            $"""
            INSERT INTO exam_sections (exam_id, section_no, position, name)
            SELECT {copyId}, section_no, position, name FROM exam_sections WHERE exam_id = {examId}
            """
        );
        // Section numbers are copied unchanged, so the questions match the copied sections without
        // translating ids. Inserting by id keeps the order of questions that share a position.
        db.Execute(
            $"""
            INSERT INTO exam_questions (exam_id, section_no, position, number, mark, drawn_values, methods)
            SELECT {copyId}, section_no, position, number, mark, drawn_values, methods FROM exam_questions WHERE exam_id = {examId} ORDER BY id
            """
        );
        return copyId;
    }

    public static void Delete(Database db, long examId)
    {
        DeleteLessonsAndAudience(db, examId);
        DeleteSections(db, examId);
        db.Execute($"DELETE FROM exam_tries WHERE exam_id = {examId}");
        // The exam's own row goes last, after the rows above that refer to its id.
        db.Execute($"DELETE FROM exams WHERE id = {examId}");
    }

    static void DeleteLessonsAndAudience(Database db, long examId)
    {
        db.Execute($"DELETE FROM exam_lessons WHERE exam_id = {examId}");
        db.Execute($"DELETE FROM exam_classes WHERE exam_id = {examId}");
        db.Execute($"DELETE FROM exam_levels WHERE exam_id = {examId}");
        db.Execute($"DELETE FROM exam_pupils WHERE exam_id = {examId}");
    }

    static void DeleteSections(Database db, long examId)
    {
        db.Execute($"DELETE FROM exam_questions WHERE exam_id = {examId}");
        db.Execute($"DELETE FROM exam_sections WHERE exam_id = {examId}");
    }
}
