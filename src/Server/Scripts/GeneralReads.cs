/*
 * Turns the table name, columns and condition that a program sends into a lookup key, and runs the
 * fixed query registered under that key in allowedReads. Read drives this: it builds the key,
 * enforces the entry's access rule, extracts the condition's numbers and hands them to the entry's
 * method. The names in the request serve only for the lookup, while the SQL in the methods decides
 * what is really read. KeyOf and ParseNumberLists share one pattern, so a number's place in the
 * condition is its index in the lists, and each rule must use the same indexes as the method that
 * it guards.
 */
using System.Text.RegularExpressions;

namespace Vantoq.Server;

/// <summary>
/// Answers general reads, in which the program names a table, columns and a condition. Only certain combinations are allowed. Each combination has
/// a method of its own, which gets the condition's numbers.
/// </summary>
static partial class GeneralReads
{
    /// <summary>
    /// The script itself admits anyone because the right rule depends on the combination requested;
    /// Read enforces it after the lookup.
    /// </summary>
    public static readonly Script[] Scripts = [new(TableEndpoints.Read, AllowedCallers.Anyone, Read)];

    /// <summary>
    /// These lists are parts of lookup keys, so renaming or reordering a column makes requests with
    /// the old list miss their entry and be refused. Letter case and blanks don't matter.
    /// </summary>
    const string SolutionColumns = "id,qusid,stateNum,solutionText,stepsheightfixes",
        ClassColumns = "id,schoolid,gradeid,name,isactive";

    /// <summary>
    /// The first list must hold exactly one number, the caller's id: "5" passes for account 5, but
    /// "5, 7" doesn't. Like the next two rules, this field must stay above allowedReads, because
    /// static fields are initialised in textual order and the dictionary would otherwise store
    /// null.
    /// </summary>
    static readonly AccessRule aboutOwnAccount = new("about oneself", r =>
        ParseNumberLists(r.TextOf("cond"))[0] is [var accountId] && accountId == r.Me.Id
    );
    /// <summary>
    /// Checks the first number of the first list, which is also the one that GetSettingsOfExam
    /// reads, so further numbers in the list have no effect.
    /// </summary>
    static readonly AccessRule aboutVisibleExam = ExamsOfPupils.AboutVisibleExam(r => ParseNumberLists(r.TextOf("cond"))[0][0]);
    /// <summary>
    /// The first list gives the pupil and the second the exam.
    /// </summary>
    static readonly AccessRule aboutVisibleResults = new("about results of an exam that one may see", r =>
        ParseNumberLists(r.TextOf("cond")) is var conditionNumbers
        && ExamsOfPupils.CanSeeResults(r, conditionNumbers[0][0], conditionNumbers[1][0])
    );

    /// <summary>
    /// The numbers passed to Conditions here are only samples, since KeyOf turns them into "#".
    /// Column order tells entries apart: two reads of "classes" share the condition ClassesOf(1),
    /// yet one returns the assigned classes and the other those of the whole school. A second entry
    /// with an equal key would silently replace the first, because the index initialiser
    /// overwrites.
    /// </summary>
    static readonly Dictionary<string, (AccessRule AccessRule, Func<Request, List<long>[], Reply> Answer)> allowedReads = new()
    {
        [KeyOf(SupportTables.GeneralTable, "id,phoneNumber,email", Conditions.SupportContact)] = (AllowedCallers.Anyone, GetSupportContact),
        [KeyOf(SupportTables.GeneralTable, "phoneNumber", Conditions.SupportContact)] = (AllowedCallers.Anyone, GetSupportPhone),
        [KeyOf(SupportTables.GeneralTable, SupportMessage.Columns, Conditions.None)] = (
            AllowedCallers.AllAdministrators,
            GetSupportMessages
        ),

        [KeyOf("questions", PracticeQuestion.Columns, Conditions.ForLesson(1))] = (AllowedCallers.SignedIn, GetQuestionsOfLessons),
        [KeyOf("questions", PracticeQuestion.Columns, Conditions.ForQuestions(1))] = (AllowedCallers.QuestionStaff, GetQuestionsById),
        [KeyOf("questions", QuestionLessonRow.Columns, Conditions.LessonsOfQuestions(1))] = (
            AllowedCallers.QuestionStaff,
            GetLessonsOfQuestions
        ),
        [KeyOf("SolutionsOfQuestions", "solutionText", Conditions.None)] = (AllowedCallers.QuestionStaff, GetAllSolutions),
        [KeyOf(SupportTables.QuestionTable, ReportedQuestion.Columns, Conditions.None)] = (
            AllowedCallers.QuestionStaff,
            GetReportedQuestions
        ),
        [KeyOf("accounts", "id,username,country,acctype", Conditions.AllFamilies)] = (AllowedCallers.QuestionStaff, GetFamilies),
        [KeyOf("students", "id,name", Conditions.None)] = (AllowedCallers.QuestionStaff, GetPupils),
        [KeyOf("AnswerMessage", "message,type,rank", Conditions.None)] = (AllowedCallers.SignedIn, GetAnswerMessages),
        [KeyOf("SolutionsOfQuestions", SolutionColumns, Conditions.ForQuestionVariant(1, 1))] = (
            AllowedCallers.SignedIn,
            GetSolutionsOfVariants
        ),

        [KeyOf("studentsclasses", "classid", Conditions.ForAccount(1))] = (aboutOwnAccount, GetOwnClass),
        [KeyOf("accounts", "username", Conditions.ForAccount(1))] = (aboutOwnAccount, GetOwnUsername),
        [KeyOf("accounts", StaffNameRow.Columns, Conditions.ForAccount(1))] = (aboutOwnAccount, GetOwnNames),
        [KeyOf("usersroles", "schoolid,name,ImgPath", Conditions.SchoolOfAdministrator(1))] = (aboutOwnAccount, GetOwnSchool),
        [KeyOf("usersroles", "name", Conditions.SchoolOfAdministrator(1))] = (aboutOwnAccount, GetNameOfOwnSchool),

        [KeyOf("teachersclasses", "classid,name,gradeid", Conditions.ForAccount(1))] = (aboutOwnAccount, GetNamesOfAssignedClasses),
        [KeyOf("classes", ClassColumns, Conditions.ClassesOf(1))] = (aboutOwnAccount, GetAssignedClasses),
        [KeyOf("classes", ClassColumns, Conditions.ClassesOf(1, 1))] = (aboutOwnAccount, GetAssignedClassesOfGrades),
        [KeyOf("classes", "id,schoolid,name,isactive,gradeid", Conditions.ClassesOf(1))] = (aboutOwnAccount, GetClassesOfOwnSchool),

        [KeyOf(ExamTables.SettingsTables, ExamTables.SettingColumns, Conditions.ForExam(1))] = (aboutVisibleExam, GetSettingsOfExam),
        [KeyOf(ExamTables.ResultsTable, ExamTables.ResultColumns, Conditions.ResultsOfExam(1, 1))] = (
            aboutVisibleResults,
            GetResultsOfExam
        ),
    };

    static Reply Read(Request r)
    {
        // A condition can carry a long list of ids, so this field is read with a limit of its own.
        var condition = r.TextOf("cond", maxLength: 100_000);
        // A combination that isn't registered ends here, before any rule or query runs.
        if (!allowedReads.TryGetValue(KeyOf(r.TextOf("tableName"), r.TextOf("columns"), condition), out var allowedRead))
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        // Nothing is returned to test, so Enforce has to end a forbidden request by throwing, and
        // it must run before the answer is computed.
        allowedRead.AccessRule.Enforce(r);
        return allowedRead.Answer(r, ParseNumberLists(condition));
    }

    /// <summary>
    /// For example, "a IN (3, 5) AND b = 2" gives [[3, 5], [2]]. Parsing can't overflow, since the
    /// pattern takes at most 18 digits and a long holds any such number. A longer number isn't
    /// matched at all; it stays in the key, which then matches no entry.
    /// </summary>
    static List<long>[] ParseNumberLists(string condition) =>
        [.. NumberListPattern.Matches(condition).Select(match => match.Value.Split(',').Select(long.Parse).ToList())];

    /// <summary>
    /// Pairs each key with its rule, so that the rules can be inspected without running a read.
    /// </summary>
    public static IEnumerable<(string Key, AccessRule AccessRule)> AccessRules =>
        allowedReads.Select(read => (read.Key, read.Value.AccessRule));

    /// <summary>
    /// Returns the key under which a read is looked up: in lower case, without blanks, and with "#" for each number or list of numbers.
    /// </summary>
    static string KeyOf(string table, string columns, string condition) =>
        WhitespacePattern.Replace($"{table}|{columns}|{NumberListPattern.Replace(condition, "#")}", "").ToLowerInvariant();

    /// <summary>Finds a number or a list of numbers, such as "12" or "3, 5, 8", but not the digits in a name such as "q1".</summary>
    [GeneratedRegex(@"(?<!\w)-?[0-9]{1,18}(\s*,\s*-?[0-9]{1,18})*(?!\w)")]
    private static partial Regex NumberListPattern { get; }

    /// <summary>
    /// Blanks are removed only after the numbers are replaced. In the other order "IN 5" would
    /// become "IN5", where the 5 counts as part of a name and is no longer found.
    /// </summary>
    [GeneratedRegex(@"\s+")]
    private static partial Regex WhitespacePattern { get; }

    // ---- for support

    static Reply GetSupportContact(Request r, List<long>[] conditionNumbers) =>
        conditionNumbers[0] is [1] ? new Reply().AddRow(1, ReadSupportNumber(r), r.SettingOf("support_email")) : "";

    /// <summary>
    /// The key doesn't keep the number from the condition, so a request with any other number gets
    /// here too. Only the single number 1 yields a row; everything else gets an empty reply.
    /// </summary>
    static Reply GetSupportPhone(Request r, List<long>[] conditionNumbers) =>
        conditionNumbers[0] is [1] ? new Reply().AddRow(ReadSupportNumber(r)) : "";

    /// <summary>
    /// The general setting is used only if the school's number is null; an empty number counts as
    /// set.
    /// </summary>
    static string ReadSupportNumber(Request r) => r.School.Profile.SupportNumber ?? r.SettingOf("support_phone");

    /// <summary>
    /// GetSupportMessages applies this limit once for each kind, so it can return up to 2000 rows.
    /// </summary>
    const int MaxMessages = 1000;

    /// <summary>
    /// Returns the newest messages from people, and the newest errors that programs have reported. Each kind has its own limit, so that many errors
    /// don't displace the messages. A message from a family, or from somebody without an account, belongs to no school, so every school gets it.
    /// </summary>
    static Reply GetSupportMessages(Request r, List<long>[] _)
    {
        // A FormattableString keeps the prefixes as arguments when it is nested in the queries
        // below. GLOB is case-sensitive and treats *, ? and [ as wildcards, so a prefix containing
        // one of these would match differently.
        FormattableString isErrorReport =
            $"(text GLOB {SupportMessage.ErrorReportPrefix + "*"} OR text GLOB {SupportMessage.QuestionReportPrefix + "*"})";
        // Without an account or a school, a.school_id is NULL and coalesce puts the caller's
        // school in its place, so the comparison holds. With 1500 errors and 20 messages, the two
        // calls select 1000 and 20 ids.
        FormattableString SelectNewestIds(bool errorReports) =>
            $"""
                (SELECT n.id FROM notes n LEFT JOIN accounts a ON a.id = n.account_id
                    WHERE coalesce(a.school_id, {r.Me.SchoolId}) = {r.Me.SchoolId} AND {isErrorReport} = {errorReports} ORDER BY n.id DESC LIMIT {MaxMessages})
                """;
        // The third column is empty for a sender without an account. Otherwise it is the account's
        // name, or the name in the note if the account's is empty.
        return r.Db.Query(
            $"""
            SELECT n.id, n.name, iif(a.id, coalesce(nullif({r.LocalisedPersonName($"a")}, ''), n.name), ''), n.phone, n.email, n.text, n.at,
                n.question_number, n.question_state, n.question_values, n.method
            FROM notes n LEFT JOIN accounts a ON a.id = n.account_id
            WHERE n.id IN {SelectNewestIds(errorReports: false)} OR n.id IN {SelectNewestIds(errorReports: true)} ORDER BY n.id DESC
            """
        );
    }

    // ---- questions, and other data for those who maintain them

    static Reply GetQuestionsOfLessons(Request r, List<long>[] conditionNumbers)
    {
        // If row 40 stands for a unit with the published lessons 41 and 42, [40] becomes [40, 41,
        // 42]. An id may occur twice, which doesn't matter to IN.
        var lessonIds = AddLessonsOfUnit(r, conditionNumbers[0]);
        var questions = r.Db.Query($"SELECT id, number, published, difficulty FROM questions WHERE lesson_id IN {lessonIds} ORDER BY id");
        // Everybody who is signed in may use this read, so the rows go through
        // ExcludeExamQuestions first. GetQuestionsById skips this step and is open to question
        // staff only.
        return Questions.ExcludeExamQuestions(r, questions);
    }

    /// <summary>Adds the published lessons of each unit whose <see cref="LessonKind.UnitQuestions"/> row is in the list: that row stands for the whole unit.</summary>
    static List<long> AddLessonsOfUnit(Request r, List<long> lessonIds) =>
        [
            .. lessonIds,
            .. r.Db.QueryNumberList(
                $"""
                SELECT l.id FROM lessons u JOIN lessons l ON l.unit_id = u.unit_id AND l.kind = {LessonKind.Lesson} AND l.state = {PublishState.Published}
                WHERE u.kind = {LessonKind.UnitQuestions} AND u.id IN {lessonIds}
                """
            ),
        ];

    /// <summary>
    /// The condition's numbers are compared with number, not with id, so the id in the first column
    /// can differ from the number requested.
    /// </summary>
    static Reply GetQuestionsById(Request r, List<long>[] conditionNumbers) =>
        r.Db.Query($"SELECT id, number, published, difficulty FROM questions WHERE number IN {conditionNumbers[0]} ORDER BY id");

    /// <summary>
    /// The inner join leaves out questions whose lesson doesn't exist. Rows follow the questions'
    /// ids, not the order of the request.
    /// </summary>
    static Reply GetLessonsOfQuestions(Request r, List<long>[] conditionNumbers) =>
        r.Db.Query(
            $"""
            SELECT q.number, l.name_key, l.id, l.number FROM questions q JOIN lessons l ON l.id = q.lesson_id
            WHERE q.number IN {conditionNumbers[0]} ORDER BY q.id
            """
        );

    static Reply GetAllSolutions(Request r, List<long>[] _) =>
        r.School.Solutions.All.Aggregate(new Reply(), (reply, solution) => reply.AddRow(Questions.LocalisedTextOf(r, solution)));

    /// <summary>
    /// The two lists are combined freely, not pairwise: questions 7 and 8 with variants 1 and 2 can
    /// return solutions for all four combinations.
    /// </summary>
    static Reply GetSolutionsOfVariants(Request r, List<long>[] conditionNumbers) =>
        Questions.FormatSolutions(
            r,
            Questions.FindSolutions(r, conditionNumbers[0]).Where(solution => conditionNumbers[1].Contains(solution.Variant))
        );

    /// <summary>
    /// Unlike GetSupportMessages, this reads the reports of all schools, with one common limit.
    /// </summary>
    static Reply GetReportedQuestions(Request r, List<long>[] _) =>
        r.Db.Query(
            $"""
            SELECT id, name, text, question_number, question_state, question_values, method, at FROM notes
            WHERE question_number IS NOT NULL ORDER BY id DESC LIMIT {MaxMessages}
            """
        );

    /// <summary>
    /// The account type is fixed in the query; numbers in the condition are ignored.
    /// </summary>
    static Reply GetFamilies(Request r, List<long>[] _) =>
        r.Db.Query(
            $"SELECT id, username, country_id, type FROM accounts WHERE type = {AccountType.Family} AND deleted IS NULL ORDER BY id"
        );

    /// <summary>
    /// A pupil has the same id as its account, which holds the name and the mark of deletion.
    /// </summary>
    static Reply GetPupils(Request r, List<long>[] _) =>
        r.Db.Query(
            $"""
            SELECT p.id, {r.LocalisedPersonName($"a")} FROM pupils p JOIN accounts a ON a.id = p.id
            WHERE a.deleted IS NULL ORDER BY p.id
            """
        );

    static Reply GetAnswerMessages(Request r, List<long>[] _) =>
        r.Db.Query($"SELECT iif({r.IsEnglish}, english_text, text), type, rank FROM answer_messages ORDER BY id");

    // ---- the caller's own class, school and classes

    /// <summary>
    /// Returns the class of the caller's own account, not those of the caller's children. Programs don't let an account with a class add children.
    /// </summary>
    static Reply GetOwnClass(Request r, List<long>[] _) =>
        r.Db.Query($"SELECT class_id FROM pupils WHERE id = {r.Me.Id} AND class_id IS NOT NULL");

    /// <summary>
    /// The rule has already matched the condition's number with the caller, so r.Me.Id can be used
    /// directly. The comparison relies on the order of the AccountType values; callers below
    /// Teacher get no row.
    /// </summary>
    static Reply GetOwnUsername(Request r, List<long>[] _) =>
        r.Db.Query($"SELECT username FROM accounts WHERE id = {r.Me.Id} AND type >= {AccountType.Teacher}");

    /// <summary>
    /// An account without a school gets no row at all, not even its own name, because of the inner
    /// join.
    /// </summary>
    static Reply GetOwnNames(Request r, List<long>[] _) =>
        r.Db.Query(
            $"""
            SELECT {r.LocalisedPersonName($"a")}, {r.LocalisedName($"s")}
            FROM accounts a JOIN schools s ON s.id = a.school_id WHERE a.id = {r.Me.Id}
            """
        );

    /// <summary>
    /// For callers who aren't administrators the id is null, and a comparison with NULL is never
    /// true in SQL, so they get no row.
    /// </summary>
    static Reply GetOwnSchool(Request r, List<long>[] _) =>
        r.Db.Query(
            $"""
            SELECT id, {r.LocalisedName($"s")}, {r.FilesUrl} || {r.School.Files.LogoNameExpression}
            FROM schools s WHERE id = {AdministeredSchoolIdOf(r)}
            """
        );

    static Reply GetNameOfOwnSchool(Request r, List<long>[] _) =>
        r.Db.Query($"SELECT {r.LocalisedName($"schools")} FROM schools WHERE id = {AdministeredSchoolIdOf(r)}");

    /// <summary>
    /// The collation "numbered" isn't built into SQLite, so it must be registered on the connection
    /// before this query runs.
    /// </summary>
    static Reply GetNamesOfAssignedClasses(Request r, List<long>[] _) =>
        r.Db.Query(
            $"""
            SELECT id, {r.LocalisedName($"classes")}, grade
            FROM classes WHERE id IN {AssignedClassIdsOf(r)} ORDER BY grade, {r.LocalisedName($"classes")} COLLATE numbered
            """
        );

    /// <summary>
    /// The columns follow the order of ClassColumns. Inactive classes are included, and the last
    /// column tells them apart.
    /// </summary>
    static Reply GetAssignedClasses(Request r, List<long>[] _) =>
        r.Db.Query(
            $"""
            SELECT id, school_id, grade, {r.LocalisedName($"classes")}, active
            FROM classes WHERE id IN {AssignedClassIdsOf(r)} ORDER BY grade, {r.LocalisedName($"classes")} COLLATE numbered
            """
        );

    /// <summary>
    /// The grades only narrow down the assigned classes: with classes in grades 3 and 4, the list
    /// "4, 5" returns those of grade 4. Sorting is by name alone, so grades can be mixed.
    /// </summary>
    static Reply GetAssignedClassesOfGrades(Request r, List<long>[] conditionNumbers) =>
        r.Db.Query(
            $"""
            SELECT id, school_id, grade, {r.LocalisedName($"classes")}, active
            FROM classes WHERE id IN {AssignedClassIdsOf(r)} AND grade IN {conditionNumbers[1]} ORDER BY {r.LocalisedName(
                $"classes"
            )} COLLATE numbered
            """
        );

    /// <summary>
    /// Returns every class of the school, assigned or not, but none to callers below administrator.
    /// </summary>
    static Reply GetClassesOfOwnSchool(Request r, List<long>[] _) =>
        r.Db.Query(
            $"""
            SELECT id, school_id, {r.LocalisedName($"classes")}, active, grade
            FROM classes WHERE school_id = {AdministeredSchoolIdOf(r)} ORDER BY grade, {r.LocalisedName($"classes")} COLLATE numbered
            """
        );

    /// <summary>The caller's school if the caller is an administrator of either kind; null for others.</summary>
    static long? AdministeredSchoolIdOf(Request r) => r.Me.Type >= AccountType.Administrator ? r.Me.SchoolId : null;

    static List<long> AssignedClassIdsOf(Request r) =>
        r.Db.QueryNumberList($"SELECT class_id FROM staff_classes WHERE account_id = {r.Me.Id}");

    // ---- exams

    static Reply GetSettingsOfExam(Request r, List<long>[] conditionNumbers) =>
        ExamsOfPupils.GetSettingsForAttempt(r, conditionNumbers[0][0]);

    /// <summary>
    /// The indexes must stay the same as in aboutVisibleResults, or the rule would check a
    /// different pupil or exam from the one that is read.
    /// </summary>
    static Reply GetResultsOfExam(Request r, List<long>[] conditionNumbers) =>
        ExamsOfPupils.GetFinishedAttempts(r, conditionNumbers[0][0], conditionNumbers[1][0]);
}
