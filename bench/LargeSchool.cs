/*
 * Builds a large database with predictable contents for benchmarks that need a full school.
 * CreateIn lets the server create its database and stop, then opens the file itself and runs one
 * SQL batch in a single transaction. The batch derives its rows from a temporary table of the
 * integers from 0 to PracticeCount - 1, so ids, classes, grades and scores follow from arithmetic,
 * while practices and memberships are dated back from now. Added classes start at id 1000, pupils
 * at 10000 and practices at 1000000. Later statements, and MessageBench, find the rows by these
 * ranges.
 */
using Microsoft.Data.Sqlite;
using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>The demonstration school after a year with 3,000 more pupils, who have practised 500,000 times. Its supervisor follows all classes.</summary>
static class LargeSchool
{
    /// <summary>
    /// PracticeCount is also the length of the numbers table. The exam attempts take 40 *
    /// PupilCount = 120,000 numbers from it and point at the practices with the same offsets, so it
    /// can't be smaller than that. Lesson practices end at id 1499999, below the exam practices,
    /// which begin at 2010000.
    /// </summary>
    public const int PupilCount = 3000,
        PracticeCount = 500_000;

    /// <summary>Creates the school's database in a folder, for a server that starts later. As in real schools, "ANALYZE" isn't run.</summary>
    public static async Task CreateIn(SchoolFolder folder)
    {
        // Starting the server creates the tables and the demonstration accounts that the batch
        // copies from, such as "salma". It is disposed before the file is opened here, so the two
        // don't compete for the database.
        await (await SchoolServer.Start(folder.Path, Content.Folder)).DisposeAsync();
        // Without pooling, disposing the connection really closes the file and drops the temporary
        // tables, so a server can then open the database.
        await using var connection = new SqliteConnection($"Data Source={folder.Database};Pooling=False");
        connection.Open();
        await using var command = connection.CreateCommand();
        // Pupil i joins class 1000 + i % 90, and the grade formula matches that class: pupil 10005
        // is in class 1005, both of grade 6. Memberships follow each other without gaps: i = 1
        // covers 42 to 21 days ago, and the current one starts 21 days ago. Practice i belongs to
        // round i / 3000, and the round modulo the grade's lesson count picks the lesson.
        // Classmates' ids lie 90 apart, so id / 90 % 2 alternates and halves a class: 10000 goes
        // to group 2001, 10090 to 2000. The standings need the practices, periods and level
        // members inserted before them.
        command.CommandText = $"""
            BEGIN;
            CREATE TEMP TABLE numbers AS WITH RECURSIVE n (i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM n WHERE i < {PracticeCount} - 1) SELECT i FROM n;

            INSERT INTO classes (id, school_id, grade, name) SELECT 1000 + i, 1, i % 9 + 1, 'C' || (i / 9) FROM numbers WHERE i < 90;
            INSERT INTO staff_classes (account_id, class_id) SELECT (SELECT id FROM accounts WHERE username = 'rania'), id FROM classes WHERE id >= 1000;
            INSERT INTO accounts (id, type, username, password_hash, display_name, avatar, school_id, created)
                SELECT 10000 + i, {(int)
                AccountType.Pupil}, 'pupil' || i, (SELECT password_hash FROM accounts WHERE username = 'salma'), 'Pupil ' || i, i % 12, 1, '2025-09-01 08:00:00' FROM numbers WHERE i < {PupilCount};
            INSERT INTO pupils (id, grade, class_id, mastery) SELECT 10000 + i, i % 90 % 9 + 1, 1000 + i % 90, i % 4 + 1 FROM numbers WHERE i < {PupilCount};

            -- each pupil rises or falls a level every three weeks
            INSERT INTO memberships SELECT m.pupil_id, iif(i = 17, m.since, datetime('now', '-' || (21 * i + 21) || ' days')), datetime('now', '-' || (21 * i) || ' days'),
                    m.class_id, m.grade, 1 + (m.mastery + i) % 4, 1
                FROM memberships m, numbers WHERE i BETWEEN 1 AND 17 AND m.pupil_id >= 10000;
            UPDATE memberships SET since = datetime('now', '-21 days') WHERE pupil_id >= 10000 AND until > datetime('now');

            -- somebody practises every minute, and everybody does the published lessons of its grade in turn
            CREATE TEMP TABLE taught AS SELECT u.grade, l.id, row_number() OVER (PARTITION BY u.grade ORDER BY u.number, l.number) - 1 AS place,
                count(*) OVER (PARTITION BY u.grade) AS lessons
                FROM lessons l JOIN units u ON u.id = l.unit_id WHERE l.kind = 0 AND l.state = 1;
            CREATE INDEX temp.taught_by_place ON taught (grade, place);
            INSERT INTO practices (id, pupil_id, type, grade, score, questions, correct, wrong, seconds, points, limit_reached, at, body_hash, class_id)
                SELECT 1000000 + i, p.id, {(int)PracticeType.Lesson}, p.grade, i % 11 * 10, 10, i % 11, 10 - i % 11, 60 + i % 500, i % 11, 0,
                    datetime('now', '-' || ({PracticeCount} - i) || ' minutes'), 'h' || i, p.class_id
                FROM numbers JOIN pupils p ON p.id = 10000 + i % {PupilCount};
            INSERT INTO practice_lessons SELECT r.id, t.id
                FROM practices r JOIN taught t ON t.grade = r.grade AND t.place = (r.id - 1000000) / {PupilCount} %
                    (SELECT lessons FROM taught WHERE grade = r.grade LIMIT 1) WHERE r.id >= 1000000;

            -- half a class competes in each week, and the weeks before this one are written down
            INSERT INTO periods (starts, ends) SELECT datetime(starts, (-7 * i) || ' days'), datetime(starts, (7 - 7 * i) || ' days')
                FROM periods, numbers WHERE periods.id = 1 AND i BETWEEN 1 AND 48;
            INSERT INTO level_members SELECT t.id, p.id, 1 + (p.class_id + t.id) % 12, 2 * p.class_id + p.id / 90 % 2 FROM periods t, pupils p WHERE p.id >= 10000;
            DELETE FROM final_standings;
            INSERT INTO final_standings SELECT t.id, row_number() OVER (PARTITION BY t.id ORDER BY sum(r.points) DESC), r.pupil_id, sum(r.points),
                    1, r.grade, iif(r.class_id, 1, NULL), r.class_id, m.level_id, m.group_no
                FROM periods t JOIN practices r ON r.at >= t.starts AND r.at < t.ends JOIN level_members m ON m.period_id = t.id AND m.pupil_id = r.pupil_id
                WHERE NOT t.runs GROUP BY t.id, r.pupil_id;

            -- a whole grade has taken the exam that two classes took in the demonstration
            CREATE TEMP TABLE taken AS SELECT e.id, e.grade, min(r.id) AS practice FROM exams e JOIN practices r ON r.exam_id = e.id
                WHERE e.grade = 4 GROUP BY e.id ORDER BY count(*) DESC LIMIT 1;
            INSERT INTO exam_classes SELECT taken.id, c.id FROM taken JOIN classes c ON c.grade = taken.grade AND c.id >= 1000;
            INSERT INTO practices (id, pupil_id, type, grade, exam_id, score, questions, correct, wrong, seconds, points, limit_reached, at,
                    body_hash, class_id)
                SELECT 2000000 + p.id, p.id, {(int)
                PracticeType.Exam}, p.grade, taken.id, p.id % 11, 10, p.id % 11, 10 - p.id % 11, 900, 0, 0,
                    datetime('now'), 'exam', p.class_id
                FROM taken JOIN pupils p ON p.grade = taken.grade AND p.id >= 10000;
            INSERT INTO practice_answers (practice_id, position, number, drawn_values, answer, correct_answer, is_correct, method)
                SELECT r.id, a.position, a.number, a.drawn_values, a.answer, a.correct_answer, (r.id + a.position) % 3 > 0, a.method
                FROM taken JOIN practices r ON r.exam_id = taken.id AND r.id >= 2000000 JOIN practice_answers a ON a.practice_id = taken.practice;

            -- what everybody was asked in the year's other exams
            INSERT INTO exam_attempts (id, exam_id, pupil_id, at, practice_id)
                SELECT 1000000 + i, (SELECT min(id) FROM exams WHERE id <> taken.id), 10000 + i % {PupilCount}, '2026-01-01 08:00:00', 1000000 + i FROM taken, numbers WHERE i < 40 * {PupilCount};
            INSERT INTO attempt_questions (attempt_id, position, number, difficulty, mark, drawn_values, methods)
                SELECT a.id, i, 58, 1, 1, '', '' FROM exam_attempts a, numbers WHERE a.id >= 1000000 AND i BETWEEN 1 AND 10;
            COMMIT;
            """;
        // Runs the statements one after another, so each sees the tables and rows of those before
        // it. If one throws, COMMIT isn't reached, and closing the connection discards the whole
        // batch.
        command.ExecuteNonQuery();
    }
}
