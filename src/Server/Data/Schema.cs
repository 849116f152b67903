/*
 * Brings a database file to the table layout that the program works with, or refuses a file that
 * is too new or too old for that. The number stored in the file itself, SQLite's user_version,
 * decides what happens: Migrate reads it, runs the entries of Migrations that the file still
 * lacks, in array order, and writes the new number back. An entry's place in the array fixes its
 * version, so the order of the array is part of the file format. A new file passes through the
 * same entries as an old one and then gets its first data from the caller.
 */
namespace Vantoq.Server;

/// <summary>
/// The tables of the database and their migrations. A migration that was once released is never changed; later changes are added as new migrations
/// at the end.
/// </summary>
static class Schema
{
    /// <summary>The schema version after the first migration. Each later migration adds one.</summary>
    public const int BaseVersion = 22;
    /// <summary>
    /// The first migration already counts as version 22, hence the minus 1: the 19 migrations below
    /// give 22 + 19 - 1 = 40. One more at the end raises this to 41 by itself, with no constant to
    /// adjust. One inserted further up would also give 41, but a file at version 40 would then skip
    /// the new entry and run the last one a second time. Raising BaseVersion would shift the
    /// numbers of files in use in the same way. As a property, this is computed when it is read, so
    /// it doesn't matter that Migrations is declared further down.
    /// </summary>
    public static int NewestVersion => BaseVersion + Migrations.Length - 1;

    /// <summary>
    /// The connection must be writable, since the version is written even if no migration is due,
    /// and it must have no open transaction, since SQLite refuses a BEGIN inside another. A file
    /// that is already at version 40 comes out unchanged, so this can run at each start. The
    /// callback runs only for a file at version 0. Data that an existing file needs for a new
    /// column must therefore come from the migration's own SQL or from a separate step. A refused
    /// version, a failed statement and an exception from the callback all reach the caller after
    /// the rollback.
    /// </summary>
    public static void Migrate(Database db, Action<Database> fillNewDatabase)
    {
        // One transaction holds the check, the tables, the version and the first data, since
        // SQLite can roll back CREATE and ALTER statements just like rows. If a file at version 30
        // fails in the migration to 35, it is at 30 again, with the tables of 30. On a writable
        // connection the transaction starts with BEGIN IMMEDIATE, which takes the write lock
        // before the version is read. A second program that opens the same file has to wait, and
        // then reads the new version instead of repeating the same statements. Migrations can't
        // contain BEGIN or VACUUM, which fail inside a transaction.
        db.InTransaction(() =>
        {
            // The number is kept in a variable because SchemaVersion is overwritten further down,
            // while the last step still has to know whether the file was new. SQLite reports 0 for
            // a file in which no number was ever set, so 0 means that there are no tables yet.
            // With 19 migrations, 0 runs all of them and adds the first data, 1 to 21 are refused,
            // 22 to 39 run the rest, 40 runs none, and 41 or more is refused.
            var currentVersion = db.SchemaVersion;
            // Without this check, a file at version 41 would pass without any error: Skip would
            // leave out 41 - 22 + 1 = 20 entries, more than the 19 there are, so no migration
            // would run, and the version would then be set back to 40 although the tables are
            // those of 41. The newer program would later run its last migration again on tables
            // that already have it. The exception leaves the transaction before anything is
            // written, so the newer program can still use the file.
            if (currentVersion > NewestVersion)
                throw new SchoolDatabaseException(
                    SchoolDatabaseException.IsNewer,
                    "The school's database comes from a newer version of this program."
                );
            // Versions 1 to 21 have no entry in the array, so nothing here could bring them to 22.
            // Skip treats a count of zero or less as nothing to skip: version 21 would give 21 -
            // 22 + 1 = 0 and version 10 would give -11, so both would start with the first
            // migration. Its CREATE TABLE statements have no IF NOT EXISTS and fail on a table
            // that is already there. The range leaves out 0, which is a new file, and 22, which
            // goes on with the second migration. The first argument lets the caller tell this
            // refusal from the one above.
            if (currentVersion is > 0 and < BaseVersion)
                throw new SchoolDatabaseException(
                    SchoolDatabaseException.IsBlocked,
                    "The school's database comes from a version before the first release."
                );
            // The count to skip is the number of migrations that the file already has. Version 22
            // has one (22 - 22 + 1), and version 25 has four, so it goes on with the fifth, which
            // renames the password columns. Version 40 has all 19, and the loop does nothing.
            // Later entries build on earlier ones: the eighth adds the column "seed" and the
            // sixteenth drops it, so a new file also gets columns that disappear again. One entry
            // can hold several statements, which a single Execute runs in turn. The first that
            // fails throws, which ends the loop and undoes the entries before it, too.
            foreach (var migration in Migrations.Skip(currentVersion == 0 ? 0 : currentVersion - BaseVersion + 1))
                db.Execute(migration);
            // The number is stored in the database file and belongs to the transaction, so it
            // changes together with the tables or not at all. If it were written after the commit,
            // a sudden end in between could leave the number 30 on tables of version 40. The next
            // start would then fail at CREATE INDEX sessions_of_account, because that index
            // exists. Setting it once after the loop is enough, since no state between two
            // migrations is ever committed. It comes before the first data, so that the callback
            // already sees the final version.
            db.SchemaVersion = NewestVersion;
            // This tests the version read at the start, because db.SchemaVersion is no longer 0
            // here. The callback finds the tables as the last migration leaves them, so it has to
            // use password_hash, not password_cipher. It runs inside the open transaction:
            // InSavepoint works there, but InTransaction and CopyTo don't, since BEGIN and VACUUM
            // fail. The triggers are active, too: a new pupil needs a row in accounts first, from
            // which the first membership takes its start. The settings row 'standings_changes' was
            // inserted by the first migration, so a second INSERT with that name would break the
            // primary key.
            if (currentVersion == 0)
                fillNewDatabase(db);
        });
    }

    /// <summary>
    /// The membership triggers rest on one rule: a pupil's current row has until = '9999-12-31
    /// 00:00:00', and the key (pupil_id, until) allows only one such row. If a pupil moves from
    /// class 5 to 6 at 10:00:00, a copy with class 5 ends at 10:00:00, and the open row becomes
    /// class 6 since 10:00:00. For another move in the same second that key is taken, so OR IGNORE
    /// drops the copy and only the open row changes. In later entries, an added NOT NULL column
    /// needs a default for the rows that exist, and a column must leave its indexes before it can
    /// be dropped.
    /// </summary>
    public static readonly FormattableString[] Migrations =
    [
        $"""
            -- The school, its people, and what they may do
            CREATE TABLE settings (name TEXT PRIMARY KEY, value TEXT NOT NULL) WITHOUT ROWID;
            CREATE TABLE schools (
                id INTEGER PRIMARY KEY, name TEXT NOT NULL, logo_file TEXT, country_id INTEGER NOT NULL DEFAULT 1,
                supervisors_close_lessons INTEGER NOT NULL DEFAULT 1, preparation INTEGER NOT NULL DEFAULT 1, remedial_exams INTEGER NOT NULL DEFAULT 1,
                events INTEGER NOT NULL DEFAULT 1, teachers_edit_events INTEGER NOT NULL DEFAULT 1, solution_steps INTEGER NOT NULL DEFAULT 1,
                levels INTEGER NOT NULL DEFAULT 1, games INTEGER NOT NULL DEFAULT 0, teachers_close_lessons INTEGER NOT NULL DEFAULT 1,
                teachers_see_user_names INTEGER NOT NULL DEFAULT 1, english_name TEXT NOT NULL DEFAULT '');
            CREATE TABLE accounts (
                id INTEGER PRIMARY KEY AUTOINCREMENT, type INTEGER NOT NULL, username TEXT COLLATE NOCASE UNIQUE, password_cipher TEXT,
                email TEXT COLLATE NOCASE UNIQUE, email_confirmed INTEGER NOT NULL DEFAULT 1, active INTEGER NOT NULL DEFAULT 1,
                display_name TEXT NOT NULL, phone TEXT NOT NULL DEFAULT '', country_id INTEGER NOT NULL DEFAULT 1, internal_cipher TEXT,
                avatar INTEGER NOT NULL DEFAULT 0, custom_info TEXT NOT NULL DEFAULT '', school_id INTEGER REFERENCES schools, push_token TEXT,
                last_login TEXT, created TEXT NOT NULL, deleted TEXT, english_name TEXT NOT NULL DEFAULT '', new_email TEXT);
            CREATE TRIGGER people_with_one_name AFTER INSERT ON accounts WHEN NEW.english_name = '' BEGIN
                UPDATE accounts SET english_name = display_name WHERE id = NEW.id;
            END;
            CREATE TRIGGER renamed_people AFTER UPDATE OF display_name ON accounts WHEN NEW.display_name <> OLD.display_name BEGIN
                UPDATE accounts SET english_name = display_name WHERE id = NEW.id;
            END;
            CREATE TABLE sessions (token_hash TEXT PRIMARY KEY, account_id INTEGER NOT NULL REFERENCES accounts, last_used TEXT NOT NULL,
                unlocked INTEGER NOT NULL DEFAULT 0) WITHOUT ROWID;
            CREATE TABLE known_computers (
                account_id INTEGER NOT NULL REFERENCES accounts, computer TEXT NOT NULL, last_used TEXT NOT NULL, PRIMARY KEY (account_id, computer)) WITHOUT ROWID;
            CREATE TABLE mail_links (
                token_hash TEXT PRIMARY KEY, kind INTEGER NOT NULL, email TEXT NOT NULL COLLATE NOCASE, account_id INTEGER REFERENCES accounts, until TEXT NOT NULL) WITHOUT ROWID;
            CREATE TABLE classes (
                id INTEGER PRIMARY KEY AUTOINCREMENT, school_id INTEGER NOT NULL REFERENCES schools, grade INTEGER NOT NULL, name TEXT NOT NULL,
                active INTEGER NOT NULL DEFAULT 1, english_name TEXT NOT NULL DEFAULT '', UNIQUE (school_id, grade, name));
            CREATE TABLE staff_classes (
                account_id INTEGER NOT NULL REFERENCES accounts, class_id INTEGER NOT NULL REFERENCES classes, since TEXT NOT NULL DEFAULT '',
                PRIMARY KEY (account_id, class_id)) WITHOUT ROWID;
            CREATE TABLE former_staff_classes (
                account_id INTEGER NOT NULL REFERENCES accounts, class_id INTEGER NOT NULL REFERENCES classes, since TEXT NOT NULL, until TEXT NOT NULL);
            CREATE TABLE pupils (
                id INTEGER PRIMARY KEY REFERENCES accounts, parent_id INTEGER REFERENCES accounts, grade INTEGER NOT NULL DEFAULT 0,
                class_id INTEGER REFERENCES classes, mastery INTEGER NOT NULL DEFAULT 1);
            CREATE INDEX pupils_of_parent ON pupils (parent_id);
            CREATE INDEX pupils_of_class ON pupils (class_id);
            CREATE TABLE mastery_levels (id INTEGER PRIMARY KEY, name TEXT NOT NULL, english_name TEXT NOT NULL);

            -- Who was in which class, grade and level, and when: every change keeps the membership that ends, whoever makes it. The server tells the time by its own clock.
            CREATE TABLE memberships (
                pupil_id INTEGER NOT NULL REFERENCES pupils, since TEXT NOT NULL, until TEXT NOT NULL DEFAULT '9999-12-31 00:00:00',
                class_id INTEGER REFERENCES classes, grade INTEGER NOT NULL, mastery INTEGER NOT NULL, active INTEGER NOT NULL,
                PRIMARY KEY (pupil_id, until)) WITHOUT ROWID;
            CREATE INDEX memberships_of_class ON memberships (class_id, until);
            CREATE VIEW time_of_change AS
                SELECT coalesce((SELECT value FROM settings WHERE name = 'time_of_change'), datetime('now', 'localtime')) AS at;
            CREATE TRIGGER first_memberships AFTER INSERT ON pupils BEGIN
                INSERT INTO memberships (pupil_id, since, class_id, grade, mastery, active)
                    SELECT id, created, NEW.class_id, NEW.grade, NEW.mastery, active FROM accounts WHERE id = NEW.id;
            END;
            CREATE TRIGGER changed_memberships AFTER UPDATE OF class_id, grade, mastery ON pupils
            WHEN (OLD.class_id, OLD.grade, OLD.mastery) IS NOT (NEW.class_id, NEW.grade, NEW.mastery) BEGIN
                INSERT OR IGNORE INTO memberships (pupil_id, since, until, class_id, grade, mastery, active)
                    SELECT pupil_id, since, (SELECT at FROM time_of_change), class_id, grade, mastery, active FROM memberships
                    WHERE pupil_id = NEW.id AND until = '9999-12-31 00:00:00';
                UPDATE memberships SET since = (SELECT at FROM time_of_change),
                    class_id = NEW.class_id, grade = NEW.grade, mastery = NEW.mastery WHERE pupil_id = NEW.id AND until = '9999-12-31 00:00:00';
            END;
            CREATE TRIGGER switched_memberships AFTER UPDATE OF active ON accounts WHEN OLD.active <> NEW.active BEGIN
                INSERT OR IGNORE INTO memberships (pupil_id, since, until, class_id, grade, mastery, active)
                    SELECT pupil_id, since, (SELECT at FROM time_of_change), class_id, grade, mastery, active FROM memberships
                    WHERE pupil_id = NEW.id AND until = '9999-12-31 00:00:00';
                UPDATE memberships SET since = (SELECT at FROM time_of_change),
                    active = NEW.active WHERE pupil_id = NEW.id AND until = '9999-12-31 00:00:00';
            END;

            -- Lessons and questions. What is empty in "question_changes" is as the content files say.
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
            CREATE TABLE question_changes (
                number INTEGER NOT NULL, lesson_id INTEGER NOT NULL REFERENCES lessons, difficulty INTEGER, published INTEGER,
                is_registered INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (number, lesson_id)) WITHOUT ROWID;
            CREATE TABLE solution_views (pupil_id INTEGER NOT NULL REFERENCES accounts, number INTEGER NOT NULL, at TEXT NOT NULL);
            CREATE TABLE answer_messages (id INTEGER PRIMARY KEY, text TEXT NOT NULL, english_text TEXT NOT NULL, type INTEGER NOT NULL, rank INTEGER NOT NULL);

            -- What pupils have done. The indexes hold all that reports on many pupils add up; these say "+at", so that an index is read in order and no row is looked up by its time.
            CREATE TABLE practices (
                id INTEGER PRIMARY KEY AUTOINCREMENT, pupil_id INTEGER NOT NULL REFERENCES accounts, type INTEGER NOT NULL, grade INTEGER NOT NULL,
                exam_id INTEGER, score INTEGER NOT NULL, questions INTEGER NOT NULL, correct INTEGER NOT NULL, wrong INTEGER NOT NULL, seconds INTEGER NOT NULL,
                points INTEGER NOT NULL, limit_reached INTEGER NOT NULL, at TEXT NOT NULL, body_hash TEXT NOT NULL, class_id INTEGER REFERENCES classes,
                UNIQUE (pupil_id, body_hash));
            CREATE INDEX practices_by_time ON practices (at);
            CREATE INDEX practices_of_pupil ON practices (pupil_id, at, type, questions, correct, points, class_id);
            CREATE INDEX practices_of_class ON practices (class_id, at, type, questions, correct, points, pupil_id) WHERE class_id IS NOT NULL;
            CREATE INDEX practices_of_exam ON practices (exam_id, pupil_id) WHERE exam_id IS NOT NULL;
            CREATE TABLE practice_lessons (
                practice_id INTEGER NOT NULL REFERENCES practices, lesson_id INTEGER NOT NULL REFERENCES lessons, PRIMARY KEY (practice_id, lesson_id)) WITHOUT ROWID;
            CREATE INDEX practices_of_lesson ON practice_lessons (lesson_id);
            CREATE TABLE practice_answers (
                practice_id INTEGER NOT NULL REFERENCES practices, position INTEGER NOT NULL, number INTEGER NOT NULL, drawn_values TEXT NOT NULL,
                answer TEXT NOT NULL, correct_answer TEXT NOT NULL, is_correct INTEGER NOT NULL, method INTEGER NOT NULL,
                PRIMARY KEY (practice_id, position)) WITHOUT ROWID;

            -- Points and levels of each week. "standings_changes" grows with all that can change them.
            CREATE TABLE periods (id INTEGER PRIMARY KEY, starts TEXT NOT NULL, ends TEXT NOT NULL, runs INTEGER NOT NULL DEFAULT 0);
            CREATE TABLE levels (
                id INTEGER PRIMARY KEY, name TEXT NOT NULL, english_name TEXT NOT NULL,
                full_size INTEGER NOT NULL, up INTEGER NOT NULL, down INTEGER NOT NULL, colour TEXT NOT NULL);
            CREATE TABLE level_members (
                period_id INTEGER NOT NULL REFERENCES periods, pupil_id INTEGER NOT NULL REFERENCES accounts, level_id INTEGER NOT NULL REFERENCES levels,
                group_no INTEGER NOT NULL, PRIMARY KEY (period_id, pupil_id)) WITHOUT ROWID;
            CREATE TABLE final_standings (
                period_id INTEGER NOT NULL REFERENCES periods, place INTEGER NOT NULL, pupil_id INTEGER NOT NULL REFERENCES accounts, points INTEGER NOT NULL,
                country_id INTEGER NOT NULL, grade INTEGER NOT NULL, school_id INTEGER, class_id INTEGER, level_id INTEGER NOT NULL, group_no INTEGER NOT NULL,
                PRIMARY KEY (period_id, place)) WITHOUT ROWID;
            INSERT INTO settings (name, value) VALUES ('standings_changes', '0');
            CREATE TRIGGER earned_points AFTER INSERT ON practices WHEN NEW.points > 0 BEGIN
                UPDATE settings SET value = value + 1 WHERE name = 'standings_changes';
            END;
            CREATE TRIGGER new_level_members AFTER INSERT ON level_members BEGIN
                UPDATE settings SET value = value + 1 WHERE name = 'standings_changes';
            END;
            CREATE TRIGGER moved_accounts AFTER UPDATE OF type, country_id, school_id, active, deleted ON accounts BEGIN
                UPDATE settings SET value = value + 1 WHERE name = 'standings_changes';
            END;
            CREATE TRIGGER moved_pupils AFTER UPDATE OF grade, class_id ON pupils BEGIN
                UPDATE settings SET value = value + 1 WHERE name = 'standings_changes';
            END;

            -- Exams
            CREATE TABLE exam_defaults (school_id INTEGER PRIMARY KEY REFERENCES schools, account_id INTEGER NOT NULL REFERENCES accounts, settings TEXT NOT NULL);
            CREATE TABLE exams (
                id INTEGER PRIMARY KEY AUTOINCREMENT, account_id INTEGER NOT NULL REFERENCES accounts, school_id INTEGER NOT NULL REFERENCES schools,
                subject_id INTEGER NOT NULL DEFAULT 1, type INTEGER NOT NULL DEFAULT 1, status INTEGER NOT NULL, name TEXT NOT NULL, description TEXT NOT NULL DEFAULT '',
                grade INTEGER NOT NULL, starts TEXT NOT NULL, ends TEXT NOT NULL, open_start INTEGER NOT NULL DEFAULT 0, open_end INTEGER NOT NULL DEFAULT 0,
                started INTEGER NOT NULL DEFAULT 0, results_announced INTEGER NOT NULL DEFAULT 0, answers_announced INTEGER NOT NULL DEFAULT 0,
                picked_pupils INTEGER NOT NULL DEFAULT 0, settings TEXT NOT NULL, english_name TEXT NOT NULL DEFAULT '', opened TEXT, stopped TEXT);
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

            -- Events, and what people write to the school
            CREATE TABLE events (
                id INTEGER PRIMARY KEY AUTOINCREMENT, account_id INTEGER NOT NULL REFERENCES accounts, school_id INTEGER NOT NULL REFERENCES schools,
                name TEXT NOT NULL, starts TEXT NOT NULL, ends TEXT NOT NULL, picture INTEGER NOT NULL DEFAULT 0, active INTEGER NOT NULL DEFAULT 1,
                creator_only INTEGER NOT NULL DEFAULT 0, english_name TEXT NOT NULL DEFAULT '', UNIQUE (school_id, name));
            CREATE TABLE event_classes (
                event_id INTEGER NOT NULL REFERENCES events, class_id INTEGER NOT NULL REFERENCES classes, PRIMARY KEY (event_id, class_id)) WITHOUT ROWID;
            CREATE INDEX events_of_class ON event_classes (class_id);
            CREATE TABLE notes (
                id INTEGER PRIMARY KEY, account_id INTEGER, name TEXT NOT NULL, phone TEXT NOT NULL, email TEXT NOT NULL, text TEXT NOT NULL,
                question_number INTEGER, question_state INTEGER, question_values TEXT, method TEXT, at TEXT NOT NULL);
            """,
            // adds the time at which an account got its email address
            $"""
            ALTER TABLE accounts ADD COLUMN email_since TEXT NOT NULL DEFAULT '';
            """,
            // adds the time at which an exam was reopened, the key that encrypts an attempt's copy on the pupil's computer, and three numbers that
            // help teachers to notice cheating
            $"""
            ALTER TABLE exams ADD COLUMN reopened TEXT;
            ALTER TABLE exam_attempts ADD COLUMN key TEXT NOT NULL DEFAULT '';
            ALTER TABLE exam_attempts ADD COLUMN unasked INTEGER NOT NULL DEFAULT 0;
            ALTER TABLE exam_attempts ADD COLUMN substitutes INTEGER NOT NULL DEFAULT 0;
            ALTER TABLE exam_attempts ADD COLUMN overtime INTEGER NOT NULL DEFAULT 0;
            CREATE INDEX attempts_not_handed_in ON exam_attempts (pupil_id) WHERE practice_id IS NULL;
            """,
            // lets a teacher's program mark answers again: adds the version and language of the pupil's program, and the result of each answer
            $"""
            ALTER TABLE exam_attempts ADD COLUMN program TEXT NOT NULL DEFAULT '';
            ALTER TABLE exam_attempts ADD COLUMN is_english INTEGER NOT NULL DEFAULT 0;
            ALTER TABLE practice_answers ADD COLUMN mark INTEGER NOT NULL DEFAULT 0;
            ALTER TABLE practice_answers ADD COLUMN finding INTEGER NOT NULL DEFAULT 0;
            """,
            // renames the columns for passwords; at the same start, PasswordMigration replaces the passwords in them by hashes
            $"""
            ALTER TABLE accounts RENAME COLUMN password_cipher TO password_hash;
            ALTER TABLE accounts RENAME COLUMN internal_cipher TO internal_hash;
            """,
            // adds the accounts that sign in through Facebook or Apple
            $"""
            CREATE TABLE outside_logins (
                service INTEGER NOT NULL, outside_id TEXT NOT NULL, account_id INTEGER NOT NULL REFERENCES accounts, PRIMARY KEY (service, outside_id)) WITHOUT ROWID;
            CREATE INDEX outside_logins_of_account ON outside_logins (account_id);
            """,
            // adds a table of sent replies: if a reply is lost on the way, the server can send it again (see IdempotentReplies)
            $"""
            CREATE TABLE kept_answers (id INTEGER PRIMARY KEY, account_id INTEGER NOT NULL, request TEXT NOT NULL, reply TEXT NOT NULL, at TEXT NOT NULL);
            CREATE INDEX answers_of_account ON kept_answers (account_id);
            """,
            // adds the random seed from which a pupil's program draws each question, and the version of that program
            $"""
            ALTER TABLE attempt_questions ADD COLUMN seed INTEGER NOT NULL DEFAULT 0;
            ALTER TABLE exam_attempts ADD COLUMN drawn_by TEXT DEFAULT '';
            """,
            // adds a digest of the pupil's answers, which the program sends before it gets the right answers, and whether the answers changed
            // afterwards
            $"""
            ALTER TABLE exam_attempts ADD COLUMN announced TEXT NOT NULL DEFAULT '';
            ALTER TABLE exam_attempts ADD COLUMN changed INTEGER NOT NULL DEFAULT 0;
            """,
            // speeds up signing in, which looks for the account's sessions among some hundred thousand
            $"""
            CREATE INDEX sessions_of_account ON sessions (account_id, last_used);
            """,
            // adds the time since which an exam's pupils could read the right answers while it went on
            $"""
            ALTER TABLE exams ADD COLUMN answers_known TEXT;
            """,
            // adds whether the pupil could already read the right answers of an earlier attempt
            $"""
            ALTER TABLE exam_attempts ADD COLUMN knew_answers INTEGER NOT NULL DEFAULT 0;
            """,
            // adds whether an exam was stopped and then went on: its pupils then have their full time once more
            $"""
            ALTER TABLE exams ADD COLUMN goes_on INTEGER NOT NULL DEFAULT 0;
            """,
            // adds the computer and network from which an attempt's questions were first requested, and whether others were used later
            $"""
            ALTER TABLE exam_attempts ADD COLUMN place TEXT NOT NULL DEFAULT '';
            ALTER TABLE exam_attempts ADD COLUMN was_elsewhere INTEGER NOT NULL DEFAULT 0;
            """,
            // adds the network address from which an attempt was last used, since practices at that address mustn't ask the attempt's questions
            $"""
            ALTER TABLE exam_attempts ADD COLUMN address TEXT NOT NULL DEFAULT '';
            """,
            // removes the columns that served to detect cheating: a teacher is now in the room, and the pupil's program marks the answers
            $"""
            ALTER TABLE exam_attempts DROP COLUMN unasked;
            ALTER TABLE exam_attempts DROP COLUMN substitutes;
            ALTER TABLE exam_attempts DROP COLUMN program;
            ALTER TABLE exam_attempts DROP COLUMN is_english;
            ALTER TABLE exam_attempts DROP COLUMN drawn_by;
            ALTER TABLE exam_attempts DROP COLUMN announced;
            ALTER TABLE exam_attempts DROP COLUMN changed;
            ALTER TABLE exam_attempts DROP COLUMN place;
            ALTER TABLE exam_attempts DROP COLUMN was_elsewhere;
            ALTER TABLE exam_attempts DROP COLUMN address;
            ALTER TABLE attempt_questions DROP COLUMN seed;
            ALTER TABLE practice_answers DROP COLUMN mark;
            ALTER TABLE practice_answers DROP COLUMN finding;
            """,
            // removes whether pupils could see the right answers before an attempt: the teacher who allows another attempt knows this anyway
            $"""
            ALTER TABLE exams DROP COLUMN answers_known;
            ALTER TABLE exam_attempts DROP COLUMN knew_answers;
            """,
            // removes the time by which attempts were handed in too late: a lost connection or another computer can be the reason, so this didn't
            // prove cheating
            $"""
            ALTER TABLE exam_attempts DROP COLUMN overtime;
            """,
            // adds indexes for one pupil's levels and attempts; the second also replaces the index for attempts that aren't handed in
            $"""
            CREATE INDEX levels_of_pupil ON level_members (pupil_id);
            CREATE INDEX attempts_in_all_exams ON exam_attempts (pupil_id, practice_id);
            DROP INDEX attempts_not_handed_in;
            """,
    ];
}
