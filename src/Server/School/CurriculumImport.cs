namespace Vantoq.Server;

/// <summary>
/// Imports units, lessons and questions from the content files whenever these files have changed, such as with a new version of the program. Pupils'
/// results stay. Units, lessons and questions that are no longer in the files are hidden.
/// </summary>
static class CurriculumImport
{
    /// <summary>
    /// Rows of the table "lessons" with this id or a higher one stand for whole units (see <see cref="LessonKind"/>). Rows for single lessons have
    /// lower ids.
    /// </summary>
    const long FirstUnitRowId = 100_000;

    public static void ImportIfChanged(Database db, SchoolContent content)
    {
        var fileStamp = string.Join(
            ' ',
            content.CurriculumFiles.Select(file => $"{file.Name}:{file.LastWriteTimeUtc.Ticks}:{file.Length}")
        );
        if (db.QueryText($"SELECT value FROM settings WHERE name = 'curriculum'") == fileStamp)
            return;
        db.Execute($"UPDATE units SET state = {PublishState.Hidden}");
        db.Execute($"UPDATE lessons SET state = {PublishState.Hidden}");
        db.Execute($"DELETE FROM lesson_needs");
        var texts = content.CurriculumTexts;
        var grades = content.Grades.ToList();
        var lessons = grades.SelectMany(grade => grade.Units).SelectMany(unit => unit.Lessons).ToList();
        // questions that a lesson has lost are hidden there, but not deleted, since reports on older exams show them
        db.Execute($"UPDATE questions SET published = {PublishState.Hidden}");
        // cancels the question staff's decisions to publish questions: the files may have withdrawn these questions since
        db.Execute($"UPDATE question_changes SET published = NULL WHERE published = {PublishState.Published} AND NOT is_registered");
        foreach (var grade in grades)
        foreach (var (number, unit) in grade.Units.Index())
            StoreUnit(db, grade.Grade, number + 1, unit, texts);
        foreach (var lesson in lessons)
        foreach (var neededSkillId in lesson.Needs ?? [])
            db.Execute($"INSERT INTO lesson_needs (lesson_id, skill_id) VALUES ({lesson.Id}, {neededSkillId})");
        QuestionChanges.Apply(db);
        db.Execute($"INSERT OR REPLACE INTO settings (name, value) VALUES ('curriculum', {fileStamp})");
    }

    static void StoreUnit(Database db, int grade, int number, UnitEntry unit, Dictionary<string, TextEntry> texts)
    {
        db.Execute(
            $"""
            INSERT INTO units (id, grade, number, name_key, description_key, icon, state)
            VALUES ({unit.Id}, {grade}, {number}, {unit.Name}, {unit.Name + "_d"}, {unit.Icon}, {unit.State})
            ON CONFLICT (id) DO UPDATE SET grade = excluded.grade, number = excluded.number, name_key = excluded.name_key,
                description_key = excluded.description_key, icon = excluded.icon, state = excluded.state
            """
        );
        foreach (var (position, lesson) in unit.Lessons.Index())
        {
            if (lesson.Id is <= 0 or >= FirstUnitRowId)
                throw new InvalidDataException($"Lesson {lesson.Id}: ids go from 1 to {FirstUnitRowId - 1}.");
            StoreLesson(
                db,
                lesson.Id,
                unit.Id,
                LessonKind.Lesson,
                position + 1,
                lesson.Name,
                lesson.Name + "_d",
                lesson.Icon,
                lesson.ShownAs
            );
            // each lesson teaches one skill, which has the lesson's id and name
            db.Execute(
                $"""
                INSERT INTO skills (id, name, english_name, grade)
                VALUES ({lesson.Id}, {texts[lesson.Name].Ar}, {texts[lesson.Name].En}, {grade})
                ON CONFLICT (id) DO UPDATE SET name = excluded.name, english_name = excluded.english_name, grade = excluded.grade
                """
            );
            var duplicate = (lesson.Questions ?? [])
                .SelectMany(group => group.Value)
                .CountBy(question => question)
                .FirstOrDefault(question => question.Value > 1);
            if (duplicate.Value > 1)
                throw new InvalidDataException($"grade-{grade}.json: lesson {lesson.Id} has question {duplicate.Key} twice.");
            foreach (var (difficulty, questionIds) in lesson.Questions ?? [])
            foreach (var questionId in questionIds)
                db.Execute(
                    $"INSERT OR REPLACE INTO questions (number, lesson_id, skill_id, difficulty) VALUES ({questionId}, {lesson.Id}, {lesson.Id}, {difficulty})"
                );
        }
        StoreLesson(db, FirstUnitRowId + unit.Id * 2, unit.Id, LessonKind.UnitQuestions, 0, "UnitQus", "UnitQus_d", 0, unit.State);
        StoreLesson(
            db,
            FirstUnitRowId + unit.Id * 2 + 1,
            unit.Id,
            LessonKind.Preparation,
            0,
            "LessonPrepareItem_Name",
            "LessonPrepareItem_Des",
            0,
            unit.State
        );
    }

    static void StoreLesson(
        Database db,
        long id,
        long unitId,
        LessonKind kind,
        int number,
        string nameKey,
        string descriptionKey,
        int icon,
        PublishState state
    ) =>
        db.Execute(
            $"""
            INSERT INTO lessons (id, unit_id, kind, number, name_key, description_key, icon, state)
            VALUES ({id}, {unitId}, {kind}, {number}, {nameKey}, {descriptionKey}, {icon}, {state})
            ON CONFLICT (id) DO UPDATE SET unit_id = excluded.unit_id, number = excluded.number, name_key = excluded.name_key,
                description_key = excluded.description_key, icon = excluded.icon, state = excluded.state
            """
        );
}
