namespace Vantoq.Server;

/// <summary>
/// The tables. A step that has once been released is never changed: what comes later is a step of its own, at the end.
/// </summary>
static class Schema
{
    public static void Bring(Database db, Action<Database> fillNew)
    {
        db.Together(() =>
        {
            var taken = db.Version;
            if (taken > Steps.Length) throw new SchoolFileException(SchoolFileException.IsNewer, "The school's database comes from a newer version of this program.");
            foreach (var step in Steps.Skip(taken)) db.Run(step);
            db.Version = Steps.Length;
            if (taken == 0) fillNew(db);
        });
    }

    public static readonly FormattableString[] Steps =
    [
        $"""
        CREATE TABLE settings (name TEXT PRIMARY KEY, value TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE schools (
            id INTEGER PRIMARY KEY, name TEXT NOT NULL, logo_file TEXT, country_id INTEGER NOT NULL DEFAULT 1,
            supervisors_close_lessons INTEGER NOT NULL DEFAULT 1, preparation INTEGER NOT NULL DEFAULT 1, remedial_exams INTEGER NOT NULL DEFAULT 1,
            events INTEGER NOT NULL DEFAULT 1, teachers_edit_events INTEGER NOT NULL DEFAULT 1, solution_steps INTEGER NOT NULL DEFAULT 1,
            levels INTEGER NOT NULL DEFAULT 1, games INTEGER NOT NULL DEFAULT 0, teachers_close_lessons INTEGER NOT NULL DEFAULT 1,
            teachers_see_user_names INTEGER NOT NULL DEFAULT 1);

        CREATE TABLE accounts (
            id INTEGER PRIMARY KEY AUTOINCREMENT, type INTEGER NOT NULL, username TEXT COLLATE NOCASE UNIQUE, password_cipher TEXT,
            email TEXT COLLATE NOCASE UNIQUE, email_confirmed INTEGER NOT NULL DEFAULT 1, active INTEGER NOT NULL DEFAULT 1,
            display_name TEXT NOT NULL, phone TEXT NOT NULL DEFAULT '', country_id INTEGER NOT NULL DEFAULT 1, internal_cipher TEXT,
            avatar INTEGER NOT NULL DEFAULT 0, custom_info TEXT NOT NULL DEFAULT '', school_id INTEGER REFERENCES schools, push_token TEXT,
            last_login TEXT, created TEXT NOT NULL, deleted TEXT);
        CREATE TABLE sessions (token_hash TEXT PRIMARY KEY, account_id INTEGER NOT NULL REFERENCES accounts, last_used TEXT NOT NULL) WITHOUT ROWID;
        CREATE TABLE classes (
            id INTEGER PRIMARY KEY AUTOINCREMENT, school_id INTEGER NOT NULL REFERENCES schools, grade INTEGER NOT NULL, name TEXT NOT NULL,
            active INTEGER NOT NULL DEFAULT 1, UNIQUE (school_id, grade, name));
        CREATE TABLE staff_classes (
            account_id INTEGER NOT NULL REFERENCES accounts, class_id INTEGER NOT NULL REFERENCES classes, PRIMARY KEY (account_id, class_id)) WITHOUT ROWID;
        CREATE TABLE pupils (
            id INTEGER PRIMARY KEY REFERENCES accounts, parent_id INTEGER REFERENCES accounts, grade INTEGER NOT NULL DEFAULT 0,
            class_id INTEGER REFERENCES classes, mastery INTEGER NOT NULL DEFAULT 1);
        CREATE INDEX pupils_of_parent ON pupils (parent_id);
        CREATE INDEX pupils_of_class ON pupils (class_id);

        CREATE TABLE mastery_levels (id INTEGER PRIMARY KEY, name TEXT NOT NULL, english_name TEXT NOT NULL);

        CREATE TABLE units (
            id INTEGER PRIMARY KEY, grade INTEGER NOT NULL, number INTEGER NOT NULL, name_key TEXT NOT NULL, description_key TEXT NOT NULL,
            icon INTEGER NOT NULL DEFAULT 0, state INTEGER NOT NULL DEFAULT 1);
        CREATE TABLE lessons (
            id INTEGER PRIMARY KEY, unit_id INTEGER NOT NULL REFERENCES units, number INTEGER NOT NULL, kind INTEGER NOT NULL DEFAULT 0,
            name_key TEXT NOT NULL, description_key TEXT NOT NULL, icon INTEGER NOT NULL DEFAULT 0, state INTEGER NOT NULL DEFAULT 1,
            bundle_file TEXT, bundle_version INTEGER NOT NULL DEFAULT 0, bundle_forced INTEGER NOT NULL DEFAULT 0);
        CREATE INDEX lessons_of_unit ON lessons (unit_id, kind, number);
        CREATE TABLE closed_lessons (
            school_id INTEGER NOT NULL REFERENCES schools, lesson_id INTEGER NOT NULL REFERENCES lessons, account_id INTEGER NOT NULL REFERENCES accounts,
            PRIMARY KEY (school_id, lesson_id)) WITHOUT ROWID;
        CREATE TABLE skills (id INTEGER PRIMARY KEY, name TEXT NOT NULL, english_name TEXT NOT NULL, grade INTEGER NOT NULL);
        CREATE TABLE lesson_needs (
            lesson_id INTEGER NOT NULL REFERENCES lessons, skill_id INTEGER NOT NULL REFERENCES skills, PRIMARY KEY (lesson_id, skill_id)) WITHOUT ROWID;
        CREATE TABLE questions (
            id INTEGER PRIMARY KEY, number INTEGER NOT NULL, lesson_id INTEGER NOT NULL REFERENCES lessons, skill_id INTEGER REFERENCES skills,
            difficulty INTEGER NOT NULL, published INTEGER NOT NULL DEFAULT 1, states INTEGER NOT NULL DEFAULT 1, UNIQUE (number, lesson_id));
        CREATE INDEX questions_of_lesson ON questions (lesson_id);
        CREATE INDEX questions_of_skill ON questions (skill_id);
        CREATE TABLE solutions (
            id INTEGER PRIMARY KEY, number INTEGER NOT NULL, state INTEGER NOT NULL, text TEXT NOT NULL, height_fixes TEXT NOT NULL, UNIQUE (number, state));
        CREATE TABLE solution_views (pupil_id INTEGER NOT NULL REFERENCES accounts, number INTEGER NOT NULL, at TEXT NOT NULL);
        CREATE TABLE answer_messages (id INTEGER PRIMARY KEY, text TEXT NOT NULL, english_text TEXT NOT NULL, type INTEGER NOT NULL, rank INTEGER NOT NULL);

        CREATE TABLE practices (
            id INTEGER PRIMARY KEY AUTOINCREMENT, pupil_id INTEGER NOT NULL REFERENCES accounts, type INTEGER NOT NULL, grade INTEGER NOT NULL,
            exam_id INTEGER, score INTEGER NOT NULL, questions INTEGER NOT NULL, correct INTEGER NOT NULL, wrong INTEGER NOT NULL, seconds INTEGER NOT NULL,
            points INTEGER NOT NULL, limit_reached INTEGER NOT NULL, at TEXT NOT NULL, body_hash TEXT NOT NULL, UNIQUE (pupil_id, body_hash));
        CREATE INDEX practices_of_pupil ON practices (pupil_id, at);
        CREATE INDEX practices_by_time ON practices (at);
        CREATE TABLE practice_lessons (
            practice_id INTEGER NOT NULL REFERENCES practices, lesson_id INTEGER NOT NULL REFERENCES lessons, PRIMARY KEY (practice_id, lesson_id)) WITHOUT ROWID;
        CREATE INDEX practices_of_lesson ON practice_lessons (lesson_id);
        CREATE TABLE practice_answers (
            practice_id INTEGER NOT NULL REFERENCES practices, position INTEGER NOT NULL, number INTEGER NOT NULL, drawn_values TEXT NOT NULL,
            answer TEXT NOT NULL, correct_answer TEXT NOT NULL, is_correct INTEGER NOT NULL, method INTEGER NOT NULL,
            PRIMARY KEY (practice_id, position)) WITHOUT ROWID;

        CREATE TABLE periods (id INTEGER PRIMARY KEY, starts TEXT NOT NULL, ends TEXT NOT NULL);
        CREATE TABLE levels (
            id INTEGER PRIMARY KEY, name TEXT NOT NULL, english_name TEXT NOT NULL,
            full_size INTEGER NOT NULL, up INTEGER NOT NULL, down INTEGER NOT NULL, colour TEXT NOT NULL);
        CREATE TABLE level_members (
            period_id INTEGER NOT NULL REFERENCES periods, pupil_id INTEGER NOT NULL REFERENCES accounts, level_id INTEGER NOT NULL REFERENCES levels,
            group_no INTEGER NOT NULL, PRIMARY KEY (period_id, pupil_id)) WITHOUT ROWID;

        CREATE TABLE exams (
            id INTEGER PRIMARY KEY AUTOINCREMENT, account_id INTEGER NOT NULL REFERENCES accounts, school_id INTEGER NOT NULL REFERENCES schools,
            name TEXT NOT NULL, status INTEGER NOT NULL, grade INTEGER NOT NULL, starts TEXT NOT NULL, ends TEXT NOT NULL, open_start INTEGER NOT NULL DEFAULT 0,
            open_end INTEGER NOT NULL DEFAULT 0, picked_pupils INTEGER NOT NULL DEFAULT 0, allowed_attempts INTEGER NOT NULL DEFAULT 1);
        CREATE TABLE exam_classes (
            exam_id INTEGER NOT NULL REFERENCES exams, class_id INTEGER NOT NULL REFERENCES classes, PRIMARY KEY (exam_id, class_id)) WITHOUT ROWID;
        CREATE TABLE exam_levels (exam_id INTEGER NOT NULL REFERENCES exams, mastery INTEGER NOT NULL, PRIMARY KEY (exam_id, mastery)) WITHOUT ROWID;
        CREATE TABLE exam_pupils (
            exam_id INTEGER NOT NULL REFERENCES exams, pupil_id INTEGER NOT NULL REFERENCES accounts, extra_tries INTEGER NOT NULL DEFAULT 0,
            PRIMARY KEY (exam_id, pupil_id)) WITHOUT ROWID;
        CREATE TABLE exam_attempts (
            id INTEGER PRIMARY KEY, exam_id INTEGER NOT NULL REFERENCES exams, pupil_id INTEGER NOT NULL REFERENCES accounts, at TEXT NOT NULL);

        CREATE TABLE events (
            id INTEGER PRIMARY KEY AUTOINCREMENT, account_id INTEGER NOT NULL REFERENCES accounts, school_id INTEGER NOT NULL REFERENCES schools,
            name TEXT NOT NULL, starts TEXT NOT NULL, ends TEXT NOT NULL, picture INTEGER NOT NULL DEFAULT 0, active INTEGER NOT NULL DEFAULT 1,
            creator_only INTEGER NOT NULL DEFAULT 0, UNIQUE (school_id, name));
        CREATE TABLE event_classes (
            event_id INTEGER NOT NULL REFERENCES events, class_id INTEGER NOT NULL REFERENCES classes, PRIMARY KEY (event_id, class_id)) WITHOUT ROWID;

        CREATE TABLE notes (
            id INTEGER PRIMARY KEY, account_id INTEGER, name TEXT NOT NULL, phone TEXT NOT NULL, email TEXT NOT NULL, text TEXT NOT NULL,
            question_number INTEGER, question_state INTEGER, question_values TEXT, method TEXT, at TEXT NOT NULL);
        """,
        $"""
        ALTER TABLE solutions ADD COLUMN english_text TEXT NOT NULL DEFAULT '';
        """,
        $"""
        ALTER TABLE accounts ADD COLUMN english_name TEXT NOT NULL DEFAULT '';
        ALTER TABLE schools ADD COLUMN english_name TEXT NOT NULL DEFAULT '';
        ALTER TABLE classes ADD COLUMN english_name TEXT NOT NULL DEFAULT '';
        UPDATE accounts SET english_name = display_name;
        UPDATE schools SET english_name = name;
        UPDATE classes SET english_name = name;
        CREATE TRIGGER people_with_one_name AFTER INSERT ON accounts WHEN NEW.english_name = '' BEGIN
            UPDATE accounts SET english_name = display_name WHERE id = NEW.id;
        END;
        CREATE TRIGGER renamed_people AFTER UPDATE OF display_name ON accounts WHEN NEW.display_name <> OLD.display_name BEGIN
            UPDATE accounts SET english_name = display_name WHERE id = NEW.id;
        END;
        """,
        // nobody could make an exam before this step
        $"""
        DROP TABLE exam_attempts; DROP TABLE exam_pupils; DROP TABLE exam_levels; DROP TABLE exam_classes; DROP TABLE exams;
        CREATE TABLE exam_defaults (school_id INTEGER PRIMARY KEY REFERENCES schools, account_id INTEGER NOT NULL REFERENCES accounts, settings TEXT NOT NULL);
        CREATE TABLE exams (
            id INTEGER PRIMARY KEY AUTOINCREMENT, account_id INTEGER NOT NULL REFERENCES accounts, school_id INTEGER NOT NULL REFERENCES schools,
            subject_id INTEGER NOT NULL DEFAULT 1, type INTEGER NOT NULL DEFAULT 1, status INTEGER NOT NULL, name TEXT NOT NULL, description TEXT NOT NULL DEFAULT '',
            grade INTEGER NOT NULL, starts TEXT NOT NULL, ends TEXT NOT NULL, open_start INTEGER NOT NULL DEFAULT 0, open_end INTEGER NOT NULL DEFAULT 0,
            started INTEGER NOT NULL DEFAULT 0, results_announced INTEGER NOT NULL DEFAULT 0, answers_announced INTEGER NOT NULL DEFAULT 0,
            picked_pupils INTEGER NOT NULL DEFAULT 0, settings TEXT NOT NULL);
        CREATE INDEX exams_of_author ON exams (account_id);
        CREATE TABLE exam_lessons (
            exam_id INTEGER NOT NULL REFERENCES exams, lesson_id INTEGER NOT NULL REFERENCES lessons, PRIMARY KEY (exam_id, lesson_id)) WITHOUT ROWID;
        CREATE TABLE exam_classes (
            exam_id INTEGER NOT NULL REFERENCES exams, class_id INTEGER NOT NULL REFERENCES classes, PRIMARY KEY (exam_id, class_id)) WITHOUT ROWID;
        CREATE INDEX exams_of_class ON exam_classes (class_id);
        CREATE TABLE exam_levels (exam_id INTEGER NOT NULL REFERENCES exams, mastery INTEGER NOT NULL, PRIMARY KEY (exam_id, mastery)) WITHOUT ROWID;
        CREATE TABLE exam_pupils (
            exam_id INTEGER NOT NULL REFERENCES exams, pupil_id INTEGER NOT NULL REFERENCES accounts, PRIMARY KEY (exam_id, pupil_id)) WITHOUT ROWID;
        CREATE INDEX exams_of_pupil ON exam_pupils (pupil_id);
        CREATE TABLE exam_tries (
            exam_id INTEGER NOT NULL REFERENCES exams, pupil_id INTEGER NOT NULL REFERENCES accounts, extra INTEGER NOT NULL,
            PRIMARY KEY (exam_id, pupil_id)) WITHOUT ROWID;
        CREATE TABLE exam_sections (
            exam_id INTEGER NOT NULL REFERENCES exams, section_no INTEGER NOT NULL, position INTEGER NOT NULL, name TEXT NOT NULL,
            PRIMARY KEY (exam_id, section_no)) WITHOUT ROWID;
        CREATE TABLE exam_questions (
            id INTEGER PRIMARY KEY, exam_id INTEGER NOT NULL REFERENCES exams, section_no INTEGER NOT NULL, position INTEGER NOT NULL,
            number INTEGER NOT NULL, mark INTEGER NOT NULL, drawn_values TEXT NOT NULL, methods TEXT NOT NULL);
        CREATE INDEX questions_of_exam ON exam_questions (exam_id);

        CREATE TABLE exam_attempts (
            id INTEGER PRIMARY KEY, exam_id INTEGER NOT NULL REFERENCES exams, pupil_id INTEGER NOT NULL REFERENCES accounts, at TEXT NOT NULL,
            practice_id INTEGER REFERENCES practices);
        CREATE INDEX attempts_of_pupil ON exam_attempts (exam_id, pupil_id);
        CREATE TABLE attempt_questions (
            attempt_id INTEGER NOT NULL REFERENCES exam_attempts, position INTEGER NOT NULL, number INTEGER NOT NULL, difficulty INTEGER NOT NULL,
            mark INTEGER NOT NULL, drawn_values TEXT NOT NULL, methods TEXT NOT NULL, PRIMARY KEY (attempt_id, position)) WITHOUT ROWID;
        CREATE INDEX practices_of_exam ON practices (exam_id, pupil_id) WHERE exam_id IS NOT NULL;

        CREATE VIEW exam_audience AS
            SELECT picked.exam_id, picked.pupil_id FROM exam_pupils picked JOIN exams e ON e.id = picked.exam_id WHERE e.picked_pupils
            UNION ALL
            SELECT c.exam_id, p.id FROM exam_classes c JOIN exams e ON e.id = c.exam_id JOIN pupils p ON p.class_id = c.class_id
                JOIN exam_levels l ON l.exam_id = e.id AND l.mastery = p.mastery WHERE NOT e.picked_pupils;
        """,
        $"""
        ALTER TABLE exams ADD COLUMN english_name TEXT NOT NULL DEFAULT '';
        """,
        $"""
        ALTER TABLE periods ADD COLUMN runs INTEGER NOT NULL DEFAULT 0;
        UPDATE periods SET runs = id = (SELECT max(id) FROM periods);
        """,
        $"""
        INSERT INTO settings (name, value) VALUES ('standings_changes', '0');
        CREATE TRIGGER earned_points AFTER INSERT ON practices WHEN NEW.points > 0 BEGIN
            UPDATE settings SET value = value + 1 WHERE name = 'standings_changes';
        END;
        CREATE TRIGGER new_level_members AFTER INSERT ON level_members BEGIN
            UPDATE settings SET value = value + 1 WHERE name = 'standings_changes';
        END;
        CREATE TRIGGER moved_accounts AFTER UPDATE OF type, country_id, school_id, deleted ON accounts BEGIN
            UPDATE settings SET value = value + 1 WHERE name = 'standings_changes';
        END;
        CREATE TRIGGER moved_pupils AFTER UPDATE OF grade, class_id ON pupils BEGIN
            UPDATE settings SET value = value + 1 WHERE name = 'standings_changes';
        END;
        """,
        $"""
        ALTER TABLE sessions ADD COLUMN unlocked INTEGER NOT NULL DEFAULT 0;
        """,
        // in an event a practice counts for the class in which its pupil was at that time
        $"""
        ALTER TABLE events ADD COLUMN english_name TEXT NOT NULL DEFAULT '';
        CREATE INDEX events_of_class ON event_classes (class_id);
        ALTER TABLE practices ADD COLUMN class_id INTEGER REFERENCES classes;
        UPDATE practices SET class_id = (SELECT class_id FROM pupils WHERE id = practices.pupil_id);
        CREATE INDEX practices_of_class ON practices (class_id, at) WHERE class_id IS NOT NULL;
        """,
        $"""
        CREATE TABLE final_standings (
            period_id INTEGER NOT NULL REFERENCES periods, place INTEGER NOT NULL, pupil_id INTEGER NOT NULL REFERENCES accounts, points INTEGER NOT NULL,
            country_id INTEGER NOT NULL, grade INTEGER NOT NULL, school_id INTEGER, class_id INTEGER, level_id INTEGER NOT NULL, group_no INTEGER NOT NULL,
            PRIMARY KEY (period_id, place)) WITHOUT ROWID;
        """,
        $"""
        CREATE VIEW exam_answers AS
            SELECT r.exam_id, r.pupil_id, q.lesson_id, q.skill_id, q.difficulty, a.is_correct
            FROM practices r JOIN practice_answers a ON a.practice_id = r.id
                -- a question that stands in several lessons counts for the exam's own
                JOIN questions q ON q.id = coalesce(
                    (SELECT min(own.id) FROM questions own JOIN exam_lessons l ON l.lesson_id = own.lesson_id
                        WHERE own.number = a.number AND l.exam_id = r.exam_id),
                    (SELECT min(id) FROM questions WHERE number = a.number))
            WHERE r.exam_id IS NOT NULL;
        """,
        // holds all that reports on many pupils add up; they say "+at", so that it is read in order and no row is looked up by its time
        $"""
        DROP INDEX practices_of_pupil;
        CREATE INDEX practices_of_pupil ON practices (pupil_id, at, type, questions, correct, exam_id, points);
        """,
        // what is empty here is as the content files say
        $"""
        CREATE TABLE question_changes (
            number INTEGER NOT NULL, lesson_id INTEGER NOT NULL REFERENCES lessons, difficulty INTEGER, published INTEGER,
            is_registered INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (number, lesson_id)) WITHOUT ROWID;
        """,
        // Which class somebody was in before is told by the practices of then. Where a class ends without another one seen, it is taken to last until today,
        // whoever has left was there until it last did something, and levels are taken to have been today's.
        $"""
        CREATE TABLE memberships (
            pupil_id INTEGER NOT NULL REFERENCES pupils, since TEXT NOT NULL, until TEXT NOT NULL DEFAULT '9999-12-31 00:00:00',
            class_id INTEGER REFERENCES classes, grade INTEGER NOT NULL, mastery INTEGER NOT NULL, active INTEGER NOT NULL,
            PRIMARY KEY (pupil_id, until)) WITHOUT ROWID;
        CREATE INDEX memberships_of_class ON memberships (class_id, until);
        INSERT OR IGNORE INTO memberships (pupil_id, since, until, class_id, grade, mastery, active)
            SELECT s.pupil_id, coalesce(lag(s.until) OVER (PARTITION BY s.pupil_id ORDER BY s.until), a.created), s.until, s.class_id, c.grade, p.mastery, 1
            FROM (SELECT pupil_id, class_id, lead(class_id) OVER own AS next, coalesce(lead(at) OVER own, datetime('now', 'localtime')) AS until
                    FROM practices WHERE class_id IS NOT NULL WINDOW own AS (PARTITION BY pupil_id ORDER BY at, id)) s
                JOIN pupils p ON p.id = s.pupil_id JOIN accounts a ON a.id = p.id JOIN classes c ON c.id = s.class_id
            WHERE coalesce(s.next, p.class_id) IS NOT s.class_id;
        INSERT INTO memberships (pupil_id, since, class_id, grade, mastery, active)
            SELECT p.id, coalesce((SELECT max(until) FROM memberships WHERE pupil_id = p.id), a.created), p.class_id, p.grade, p.mastery, a.active
            FROM pupils p JOIN accounts a ON a.id = p.id;
        CREATE TEMP TABLE gone AS
            SELECT m.pupil_id, coalesce(a.deleted, max(coalesce(a.last_login, ''), coalesce((SELECT max(at) FROM practices WHERE pupil_id = a.id), ''))) AS at
            FROM memberships m JOIN accounts a ON a.id = m.pupil_id WHERE NOT m.active;
        INSERT OR IGNORE INTO memberships (pupil_id, since, until, class_id, grade, mastery, active)
            SELECT m.pupil_id, m.since, g.at, m.class_id, m.grade, m.mastery, 1
            FROM memberships m JOIN gone g ON g.pupil_id = m.pupil_id AND g.at > m.since WHERE NOT m.active;
        UPDATE memberships SET since = g.at FROM gone g WHERE g.pupil_id = memberships.pupil_id AND NOT active AND g.at > since;
        DROP TABLE gone;

        CREATE TRIGGER first_memberships AFTER INSERT ON pupils BEGIN
            INSERT INTO memberships (pupil_id, since, class_id, grade, mastery, active)
                SELECT id, created, NEW.class_id, NEW.grade, NEW.mastery, active FROM accounts WHERE id = NEW.id;
        END;
        CREATE TRIGGER changed_memberships AFTER UPDATE OF class_id, grade, mastery ON pupils BEGIN
            UPDATE memberships SET class_id = NEW.class_id, grade = NEW.grade, mastery = NEW.mastery WHERE pupil_id = NEW.id AND until = '9999-12-31 00:00:00';
        END;
        CREATE TRIGGER switched_memberships AFTER UPDATE OF active ON accounts BEGIN
            UPDATE memberships SET active = NEW.active WHERE pupil_id = NEW.id AND until = '9999-12-31 00:00:00';
        END;
        DROP TRIGGER moved_accounts;
        CREATE TRIGGER moved_accounts AFTER UPDATE OF type, country_id, school_id, active, deleted ON accounts BEGIN
            UPDATE settings SET value = value + 1 WHERE name = 'standings_changes';
        END;

        ALTER TABLE exams ADD COLUMN opened TEXT;
        ALTER TABLE exams ADD COLUMN stopped TEXT;
        UPDATE exams SET opened = starts WHERE status <> 3;
        UPDATE exams SET stopped = iif(open_end, coalesce((SELECT max(coalesce(r.at, t.at)) FROM exam_attempts t LEFT JOIN practices r ON r.id = t.practice_id
            WHERE t.exam_id = exams.id), starts), ends) WHERE status = 2;
        DROP INDEX practices_of_class;
        CREATE INDEX practices_of_class ON practices (class_id, at, type, questions, correct, points, pupil_id) WHERE class_id IS NOT NULL;
        DROP INDEX practices_of_pupil;
        CREATE INDEX practices_of_pupil ON practices (pupil_id, at, type, questions, correct, points, class_id);
        DROP VIEW exam_audience;
        DROP VIEW exam_answers;
        """,
        // who has taught a class so far has always taught it
        $"""
        ALTER TABLE staff_classes ADD COLUMN since TEXT NOT NULL DEFAULT '';
        CREATE TABLE former_staff_classes (
            account_id INTEGER NOT NULL REFERENCES accounts, class_id INTEGER NOT NULL REFERENCES classes, since TEXT NOT NULL, until TEXT NOT NULL);
        """,
        // every change keeps the membership that ends, whoever makes it; the server tells the time by its own clock
        $"""
        CREATE VIEW time_of_change AS
            SELECT coalesce((SELECT value FROM settings WHERE name = 'time_of_change'), datetime('now', 'localtime')) AS at;
        DROP TRIGGER changed_memberships;
        CREATE TRIGGER changed_memberships AFTER UPDATE OF class_id, grade, mastery ON pupils
        WHEN (OLD.class_id, OLD.grade, OLD.mastery) IS NOT (NEW.class_id, NEW.grade, NEW.mastery) BEGIN
            INSERT OR IGNORE INTO memberships (pupil_id, since, until, class_id, grade, mastery, active)
                SELECT pupil_id, since, (SELECT at FROM time_of_change), class_id, grade, mastery, active FROM memberships
                WHERE pupil_id = NEW.id AND until = '9999-12-31 00:00:00';
            UPDATE memberships SET since = (SELECT at FROM time_of_change),
                class_id = NEW.class_id, grade = NEW.grade, mastery = NEW.mastery WHERE pupil_id = NEW.id AND until = '9999-12-31 00:00:00';
        END;
        DROP TRIGGER switched_memberships;
        CREATE TRIGGER switched_memberships AFTER UPDATE OF active ON accounts WHEN OLD.active <> NEW.active BEGIN
            INSERT OR IGNORE INTO memberships (pupil_id, since, until, class_id, grade, mastery, active)
                SELECT pupil_id, since, (SELECT at FROM time_of_change), class_id, grade, mastery, active FROM memberships
                WHERE pupil_id = NEW.id AND until = '9999-12-31 00:00:00';
            UPDATE memberships SET since = (SELECT at FROM time_of_change),
                active = NEW.active WHERE pupil_id = NEW.id AND until = '9999-12-31 00:00:00';
        END;
        """,
        // an address without an account has rows, too
        $"""
        CREATE TABLE mail_links (
            token_hash TEXT PRIMARY KEY, kind INTEGER NOT NULL, email TEXT NOT NULL COLLATE NOCASE, account_id INTEGER REFERENCES accounts, until TEXT NOT NULL) WITHOUT ROWID;
        """,
        // the account's own address counts until this one is confirmed
        $"""
        ALTER TABLE accounts ADD COLUMN new_email TEXT;
        """,
        // Whoever had moved up and left before memberships were kept has left when it last did something, too, not when the school was brought up to date.
        // And an exam was stopped at the latest then, however long it was meant to last.
        $"""
        UPDATE memberships AS m SET until = max(datetime(since, '+1 second'), coalesce((SELECT last_login FROM accounts WHERE id = m.pupil_id), ''),
            coalesce((SELECT max(at) FROM practices WHERE pupil_id = m.pupil_id), ''))
        WHERE active AND EXISTS (SELECT 1 FROM memberships o WHERE o.pupil_id = m.pupil_id AND o.since = m.until AND o.until = '9999-12-31 00:00:00'
            AND NOT o.active AND o.class_id IS NOT m.class_id);
        UPDATE memberships AS m SET since = coalesce((SELECT max(until) FROM memberships WHERE pupil_id = m.pupil_id AND until < m.until), since)
        WHERE NOT active;
        UPDATE exams SET stopped = coalesce((SELECT max(coalesce(r.at, t.at)) FROM exam_attempts t LEFT JOIN practices r ON r.id = t.practice_id
            WHERE t.exam_id = exams.id), starts) WHERE stopped > datetime('now', 'localtime');
        """,
        // getting ready for a unit was kept under its lessons only, where nobody looked for it
        $"""
        INSERT OR IGNORE INTO practice_lessons (practice_id, lesson_id)
            SELECT DISTINCT r.id, p.id FROM practices r JOIN practice_lessons pl ON pl.practice_id = r.id JOIN lessons l ON l.id = pl.lesson_id
                JOIN lessons p ON p.unit_id = l.unit_id AND p.kind = 2
            WHERE r.type = 5;
        """,
        // solutions are read from the content's files
        $"""
        DROP TABLE solutions;
        """,
        $"""
        CREATE TABLE known_computers (
            account_id INTEGER NOT NULL REFERENCES accounts, computer TEXT NOT NULL, last_used TEXT NOT NULL, PRIMARY KEY (account_id, computer)) WITHOUT ROWID;
        """,
    ];
}
