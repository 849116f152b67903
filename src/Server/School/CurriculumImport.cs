namespace Vantoq.Server;

/// <summary>
/// Takes units, lessons and questions over from the content files whenever these have changed, so a new version of the program
/// brings its new lessons along. What pupils have done stays; what the files no longer name is hidden.
/// </summary>
static class CurriculumImport
{
    /// <summary>Where the ids of a unit's further rows begin, which are no lessons (<see cref="LessonKind"/>): above those of all lessons.</summary>
    const long UnitRows = 100_000;

    public static void Run(Database db, SchoolContent content)
    {
        var stamp = string.Join(' ', content.CurriculumFiles.Select(file => $"{file.Name}:{file.LastWriteTimeUtc.Ticks}:{file.Length}"));
        if (db.Text($"SELECT value FROM settings WHERE name = 'curriculum'") == stamp)
            return;
        db.Run($"UPDATE units SET state = {PublishState.Hidden}");
        db.Run($"UPDATE lessons SET state = {PublishState.Hidden}");
        db.Run($"DELETE FROM lesson_needs");
        var texts = content.CurriculumTexts;
        var grades = content.Grades.ToList();
        var lessons = grades.SelectMany(g => g.Units).SelectMany(u => u.Lessons).ToList();
        var named = lessons
            .SelectMany(lesson => lesson.Questions ?? [])
            .SelectMany(group => group.Value)
            .Select(question => (long)question);
        db.Run($"DELETE FROM questions WHERE number IN {named}");
        // withdrawn ones stay in their lessons, by which reports on older exams name what was asked
        db.Run($"UPDATE questions SET published = {PublishState.Hidden}");
        // staff may once have published a question that was withdrawn since, which doesn't bring it back
        db.Run($"UPDATE question_changes SET published = NULL WHERE published = {PublishState.Published} AND NOT is_registered");
        foreach (var grade in grades)
        foreach (var (number, unit) in grade.Units.Index())
            Store(db, grade.Grade, number + 1, unit, texts);
        foreach (var lesson in lessons)
        foreach (var needed in lesson.Needs ?? [])
            db.Run($"INSERT INTO lesson_needs (lesson_id, skill_id) VALUES ({lesson.Id}, {needed})");
        QuestionChanges.Apply(db);
        db.Run($"INSERT OR REPLACE INTO settings (name, value) VALUES ('curriculum', {stamp})");
    }

    static void Store(Database db, int grade, int number, UnitEntry unit, Dictionary<string, TextEntry> texts)
    {
        db.Run(
            $"""
            INSERT INTO units (id, grade, number, name_key, description_key, icon, state)
            VALUES ({unit.Id}, {grade}, {number}, {unit.Name}, {unit.Name + "_d"}, {unit.Icon}, {unit.State})
            ON CONFLICT (id) DO UPDATE SET grade = excluded.grade, number = excluded.number, name_key = excluded.name_key,
                description_key = excluded.description_key, icon = excluded.icon, state = excluded.state
            """
        );
        foreach (var (place, lesson) in unit.Lessons.Index())
        {
            if (lesson.Id is <= 0 or >= UnitRows)
                throw new InvalidDataException($"Lesson {lesson.Id}: ids go from 1 to {UnitRows - 1}.");
            StoreLesson(db, lesson.Id, unit.Id, LessonKind.Lesson, place + 1, lesson.Name, lesson.Name + "_d", lesson.Icon, lesson.ShownAs);
            // a lesson teaches one skill, which is called like it
            db.Run(
                $"""
                INSERT INTO skills (id, name, english_name, grade)
                VALUES ({lesson.Id}, {texts[lesson.Name].Ar}, {texts[lesson.Name].En}, {grade})
                ON CONFLICT (id) DO UPDATE SET name = excluded.name, english_name = excluded.english_name, grade = excluded.grade
                """
            );
            var twice = (lesson.Questions ?? [])
                .SelectMany(group => group.Value)
                .CountBy(question => question)
                .FirstOrDefault(question => question.Value > 1);
            if (twice.Value > 1)
                throw new InvalidDataException($"grade-{grade}.json: lesson {lesson.Id} has question {twice.Key} twice.");
            foreach (var (difficulty, questions) in lesson.Questions ?? [])
            foreach (var question in questions)
                db.Run(
                    $"INSERT INTO questions (number, lesson_id, skill_id, difficulty) VALUES ({question}, {lesson.Id}, {lesson.Id}, {difficulty})"
                );
        }
        StoreLesson(db, UnitRows + unit.Id * 2, unit.Id, LessonKind.UnitQuestions, 0, "UnitQus", "UnitQus_d", 0, unit.State);
        StoreLesson(
            db,
            UnitRows + unit.Id * 2 + 1,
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
        long unit,
        LessonKind kind,
        int number,
        string name,
        string description,
        int icon,
        PublishState state
    ) =>
        db.Run(
            $"""
            INSERT INTO lessons (id, unit_id, kind, number, name_key, description_key, icon, state)
            VALUES ({id}, {unit}, {kind}, {number}, {name}, {description}, {icon}, {state})
            ON CONFLICT (id) DO UPDATE SET unit_id = excluded.unit_id, number = excluded.number, name_key = excluded.name_key,
                description_key = excluded.description_key, icon = excluded.icon, state = excluded.state
            """
        );
}
