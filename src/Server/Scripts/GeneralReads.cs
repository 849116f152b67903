using System.Text.RegularExpressions;

namespace Vantoq.Server;

/// <summary>
/// The program names a table, columns and a condition in its general read. Only the combinations it really uses are known here,
/// each with a statement of its own that takes the condition's numbers as values; anything else is refused.
/// </summary>
static partial class GeneralReads
{
    public static readonly Script[] Scripts = [new(TableEndpoints.Read, Who.Open, Read)];

    const string SolutionColumns = "id,qusid,stateNum,solutionText,stepsheightfixes",
        ClassColumns = "id,schoolid,gradeid,name,isactive";

    static readonly AccessRule ofOwnAccount = new("about oneself", r =>
        NumbersIn(r.Text("cond"))[0] is [var account] && account == r.Me.Id
    );
    static readonly AccessRule ofExamToSee = ExamsOfPupils.Sees(r => NumbersIn(r.Text("cond"))[0][0]);
    static readonly AccessRule ofResultsToSee = new("about results of an exam that one may see", r =>
        NumbersIn(r.Text("cond")) is var numbers && ExamsOfPupils.MaySeeResults(r, numbers[0][0], numbers[1][0])
    );

    static readonly Dictionary<string, (AccessRule Who, Func<Request, List<long>[], Reply> Answer)> known = new()
    {
        [Shape(SupportTables.General, "id,phoneNumber,email", Conditions.SupportContact)] = (Who.Open, SupportContact),
        [Shape(SupportTables.General, "phoneNumber", Conditions.SupportContact)] = (Who.Open, SupportPhone),
        [Shape(SupportTables.General, SupportMessage.Columns, Conditions.None)] = (Who.Administrators, Messages),

        [Shape("questions", PracticeQuestion.Columns, Conditions.OfLesson(1))] = (Who.Any, QuestionsOfLessons),
        [Shape("questions", PracticeQuestion.Columns, Conditions.OfQuestions(1))] = (Who.Quality, QuestionsByNumber),
        [Shape("questions", QuestionPlace.Columns, Conditions.LessonsOfQuestions(1))] = (Who.Quality, LessonsOfQuestions),
        [Shape("SolutionsOfQuestions", "solutionText", Conditions.None)] = (Who.Quality, AllSolutions),
        [Shape(SupportTables.Questions, ReportedQuestion.Columns, Conditions.None)] = (Who.Quality, ReportedQuestions),
        [Shape("accounts", "id,username,country,acctype", Conditions.Families)] = (Who.Quality, Families),
        [Shape("students", "id,name", Conditions.None)] = (Who.Quality, Pupils),
        [Shape("AnswerMessage", "message,type,rank", Conditions.None)] = (Who.Any, AnswerMessages),
        [Shape("SolutionsOfQuestions", SolutionColumns, Conditions.OfQuestionState(1, 1))] = (Who.Any, SolutionsOfVariants),

        [Shape("studentsclasses", "classid", Conditions.OfAccount(1))] = (ofOwnAccount, OwnClass),
        [Shape("accounts", "username", Conditions.OfAccount(1))] = (ofOwnAccount, OwnUsername),
        [Shape("accounts", StaffNameRow.Columns, Conditions.OfAccount(1))] = (ofOwnAccount, OwnNames),
        [Shape("usersroles", "schoolid,name,ImgPath", Conditions.SchoolOfAdministrator(1))] = (ofOwnAccount, OwnSchool),
        [Shape("usersroles", "name", Conditions.SchoolOfAdministrator(1))] = (ofOwnAccount, NameOfOwnSchool),

        [Shape("teachersclasses", "classid,name,gradeid", Conditions.OfAccount(1))] = (ofOwnAccount, NamesOfFollowedClasses),
        [Shape("classes", ClassColumns, Conditions.ClassesOf(1))] = (ofOwnAccount, FollowedClasses),
        [Shape("classes", ClassColumns, Conditions.ClassesOf(1, 1))] = (ofOwnAccount, FollowedClassesOfGrades),
        [Shape("classes", "id,schoolid,name,isactive,gradeid", Conditions.ClassesOf(1))] = (ofOwnAccount, ClassesOfOwnSchool),

        [Shape(ExamTables.Settings, ExamTables.SettingColumns, Conditions.OfExam(1))] = (ofExamToSee, SettingsOfExam),
        [Shape(ExamTables.Results, ExamTables.ResultColumns, Conditions.ResultsOfExam(1, 1))] = (ofResultsToSee, ResultsOfExam),
    };

    static Reply Read(Request r)
    {
        var condition = r.Text("cond", longest: 100_000);
        if (!known.TryGetValue(Shape(r.Text("tableName"), r.Text("columns"), condition), out var read))
            throw new Refusal(Reasons.NotAllowed);
        read.Who.Check(r);
        return read.Answer(r, NumbersIn(condition));
    }

    static List<long>[] NumbersIn(string condition) =>
        [.. Numbers.Matches(condition).Select(match => match.Value.Split(',').Select(long.Parse).ToList())];

    public static IEnumerable<(string What, AccessRule Who)> Rules => known.Select(read => (read.Key, read.Value.Who));

    /// <summary>A request in the form in which it is looked up: without blanks and capitals, and with "#" for each number or list of numbers.</summary>
    static string Shape(string table, string columns, string condition) =>
        Blanks.Replace($"{table}|{columns}|{Numbers.Replace(condition, "#")}", "").ToLowerInvariant();

    [GeneratedRegex(@"(?<!\w)-?[0-9]{1,18}(\s*,\s*-?[0-9]{1,18})*(?!\w)")]
    private static partial Regex Numbers { get; }

    [GeneratedRegex(@"\s+")]
    private static partial Regex Blanks { get; }

    // ---- for support

    static Reply SupportContact(Request r, List<long>[] numbers) =>
        numbers[0] is [1] ? new Reply().Row(1, SupportNumber(r), r.Setting("support_email")) : "";

    static Reply SupportPhone(Request r, List<long>[] numbers) => numbers[0] is [1] ? new Reply().Row(SupportNumber(r)) : "";

    static string SupportNumber(Request r) => r.School.Profile.SupportNumber ?? r.Setting("support_phone");

    const int MostMessages = 1000;

    /// <summary>
    /// The newest messages from people, and apart from them the newest errors that programs have reported, which would otherwise hide the others. A message
    /// from somebody without an account belongs to no school, so every school gets it.
    /// </summary>
    static Reply Messages(Request r, List<long>[] _)
    {
        FormattableString isOfFault =
            $"(text GLOB {SupportMessage.FaultBeginning + "*"} OR text GLOB {SupportMessage.QuestionFaultBeginning + "*"})";
        FormattableString Newest(bool areOfFaults) =>
            $"""
                (SELECT n.id FROM notes n LEFT JOIN accounts a ON a.id = n.account_id
                    WHERE coalesce(a.school_id, {r.Me.School}) = {r.Me.School} AND {isOfFault} = {areOfFaults} ORDER BY n.id DESC LIMIT {MostMessages})
                """;
        return r.Db.Read(
            $"""
            SELECT n.id, n.name, iif(a.id, coalesce(nullif({r.NameOfPerson($"a")}, ''), n.name), ''), n.phone, n.email, n.text, n.at,
                n.question_number, n.question_state, n.question_values, n.method
            FROM notes n LEFT JOIN accounts a ON a.id = n.account_id
            WHERE n.id IN {Newest(areOfFaults: false)} OR n.id IN {Newest(areOfFaults: true)} ORDER BY n.id DESC
            """
        );
    }

    // ---- questions, and what else those who look after them read

    static Reply QuestionsOfLessons(Request r, List<long>[] numbers)
    {
        var lessons = WithLessonsOfUnit(r, numbers[0]);
        var questions = r.Db.Read($"SELECT id, number, published, difficulty FROM questions WHERE lesson_id IN {lessons} ORDER BY id");
        return Questions.WithoutExam(r, questions);
    }

    /// <summary>Adds the lessons of a unit to the row that stands for all its questions (<see cref="LessonKind.UnitQuestions"/>).</summary>
    static List<long> WithLessonsOfUnit(Request r, List<long> lessons) =>
        [
            .. lessons,
            .. r.Db.Numbers(
                $"""
                SELECT l.id FROM lessons u JOIN lessons l ON l.unit_id = u.unit_id AND l.kind = {LessonKind.Lesson} AND l.state = {PublishState.Published}
                WHERE u.kind = {LessonKind.UnitQuestions} AND u.id IN {lessons}
                """
            ),
        ];

    static Reply QuestionsByNumber(Request r, List<long>[] numbers) =>
        r.Db.Read($"SELECT id, number, published, difficulty FROM questions WHERE number IN {numbers[0]} ORDER BY id");

    static Reply LessonsOfQuestions(Request r, List<long>[] numbers) =>
        r.Db.Read(
            $"""
            SELECT q.number, l.name_key, l.id, l.number FROM questions q JOIN lessons l ON l.id = q.lesson_id
            WHERE q.number IN {numbers[0]} ORDER BY q.id
            """
        );

    static Reply AllSolutions(Request r, List<long>[] _) =>
        r.School.Solutions.All.Aggregate(new Reply(), (reply, solution) => reply.Row(Questions.In(r, solution)));

    static Reply SolutionsOfVariants(Request r, List<long>[] numbers) =>
        Questions.Rows(r, Questions.SolutionsFor(r, numbers[0]).Where(solution => numbers[1].Contains(solution.State)));

    static Reply ReportedQuestions(Request r, List<long>[] _) =>
        r.Db.Read(
            $"""
            SELECT id, name, text, question_number, question_state, question_values, method, at FROM notes
            WHERE question_number IS NOT NULL ORDER BY id DESC LIMIT {MostMessages}
            """
        );

    static Reply Families(Request r, List<long>[] _) =>
        r.Db.Read($"SELECT id, username, country_id, type FROM accounts WHERE type = {AccountType.Family} AND deleted IS NULL ORDER BY id");

    static Reply Pupils(Request r, List<long>[] _) =>
        r.Db.Read(
            $"""
            SELECT p.id, {r.NameOfPerson($"a")} FROM pupils p JOIN accounts a ON a.id = p.id
            WHERE a.deleted IS NULL ORDER BY p.id
            """
        );

    static Reply AnswerMessages(Request r, List<long>[] _) =>
        r.Db.Read($"SELECT iif({r.English}, english_text, text), type, rank FROM answer_messages ORDER BY id");

    // ---- one's own class, school and classes

    /// <summary>The account's own class, not those of its children: an account with a class here can't add children.</summary>
    static Reply OwnClass(Request r, List<long>[] _) =>
        r.Db.Read($"SELECT class_id FROM pupils WHERE id = {r.Me.Id} AND class_id IS NOT NULL");

    static Reply OwnUsername(Request r, List<long>[] _) =>
        r.Db.Read($"SELECT username FROM accounts WHERE id = {r.Me.Id} AND type >= {AccountType.Teacher}");

    static Reply OwnNames(Request r, List<long>[] _) =>
        r.Db.Read(
            $"""
            SELECT {r.NameOfPerson($"a")}, {r.NameOf($"s")}
            FROM accounts a JOIN schools s ON s.id = a.school_id WHERE a.id = {r.Me.Id}
            """
        );

    static Reply OwnSchool(Request r, List<long>[] _) =>
        r.Db.Read(
            $"""
            SELECT id, {r.NameOf($"s")}, {r.Files} || {r.School.Files.Logo}
            FROM schools s WHERE id = {AdministratedSchool(r)}
            """
        );

    static Reply NameOfOwnSchool(Request r, List<long>[] _) =>
        r.Db.Read($"SELECT {r.NameOf($"schools")} FROM schools WHERE id = {AdministratedSchool(r)}");

    static Reply NamesOfFollowedClasses(Request r, List<long>[] _) =>
        r.Db.Read(
            $"""
            SELECT id, {r.NameOf($"classes")}, grade
            FROM classes WHERE id IN {ClassesOf(r)} ORDER BY grade, {r.NameOf($"classes")} COLLATE numbered
            """
        );

    static Reply FollowedClasses(Request r, List<long>[] _) =>
        r.Db.Read(
            $"""
            SELECT id, school_id, grade, {r.NameOf($"classes")}, active
            FROM classes WHERE id IN {ClassesOf(r)} ORDER BY grade, {r.NameOf($"classes")} COLLATE numbered
            """
        );

    static Reply FollowedClassesOfGrades(Request r, List<long>[] numbers) =>
        r.Db.Read(
            $"""
            SELECT id, school_id, grade, {r.NameOf($"classes")}, active
            FROM classes WHERE id IN {ClassesOf(r)} AND grade IN {numbers[1]} ORDER BY {r.NameOf($"classes")} COLLATE numbered
            """
        );

    static Reply ClassesOfOwnSchool(Request r, List<long>[] _) =>
        r.Db.Read(
            $"""
            SELECT id, school_id, {r.NameOf($"classes")}, active, grade
            FROM classes WHERE school_id = {AdministratedSchool(r)} ORDER BY grade, {r.NameOf($"classes")} COLLATE numbered
            """
        );

    /// <summary>The school of an administrator of either kind; null for others.</summary>
    static long? AdministratedSchool(Request r) => r.Me.Type >= AccountType.Administrator ? r.Me.School : null;

    static List<long> ClassesOf(Request r) => r.Db.Numbers($"SELECT class_id FROM staff_classes WHERE account_id = {r.Me.Id}");

    // ---- exams

    static Reply SettingsOfExam(Request r, List<long>[] numbers) => ExamsOfPupils.Settings(r, numbers[0][0]);

    static Reply ResultsOfExam(Request r, List<long>[] numbers) => ExamsOfPupils.Results(r, numbers[0][0], numbers[1][0]);
}
