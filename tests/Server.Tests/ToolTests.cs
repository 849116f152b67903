/*
 * Checks who may run the scripts for question staff and what their changes do to stored lessons.
 * One table of script calls drives two opposite tests: other callers must be refused without
 * leaving a trace in the database, and huda must get through with each call. Further tests cover
 * how the setting identifies staff, that a user name can't be used to gain the role, and that
 * staff edits outlast a restart with new lesson content. xUnit creates an instance of the class
 * for each test case, so each one starts its own school and can change it freely.
 */
using System.Text.Json.Nodes;

namespace Vantoq.Server.Tests;

/// <summary>Tests of the scripts for question staff, who publish and check questions. Here this is the teacher huda.</summary>
public class ToolTests : IAsyncLifetime
{
    /// <summary>
    /// The setting is a comma-separated list. Besides huda it holds "nobody", the name that ali
    /// tries to take in a test below.
    /// </summary>
    readonly SchoolFixture school = new() { QuestionStaff = "nobody, huda" };

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>
    /// All scripts that only question staff may call, with their fields, and requests to the general read script that only they may send.
    /// </summary>
    static readonly (string Script, string Fields)[] staffScripts =
    [
        ("getQusForBundle", ""),
        ("getallquestions", ""),
        ("CheckQuestion", ""),
        ("addQusIDToDB", "qusId=58"),
        ("addqustodatabase", "LessonID=942&QusID=58&IsPublished=1&Difficulty=1"),
        ("changequsdiff", "qusID=58&diffID=4"),
        ("editQusPublish", "lessonid=941&qusId=58&isPublished=0"),
        ("editQusPublishWithDifficulty", "lessonid=941&qusId=58&isPublished=0&difficulty=3"),
        ("getnewstudentsdatatofix", "classid=1"),
        ("getallschooldata", "schoolid=1"),
        ("PointsLeaderBoardReseter", ""),
        ("getsimilaraccounts", "fieldNameToCheck=country&fieldValueToMatch=1&fieldNameToReturn=id"),
        ("generalget", $"tableName=questions&columns=id,qusid,IsPublished,difficulty&cond={Conditions.ForQuestions("58,59")}"),
        ("generalget", $"tableName=questions&columns={QuestionLessonRow.Columns}&cond={Conditions.LessonsOfQuestions("58")}"),
        ("generalget", "tableName=SolutionsOfQuestions&columns=solutionText&cond="),
        ("generalget", $"tableName=accounts&columns=id,username,country,acctype&cond={Conditions.AllFamilies}"),
        ("generalget", $"tableName={SupportTables.QuestionTable}&columns={ReportedQuestion.Columns}&cond="),
        ("generalget", "tableName=students&columns=id,name&cond="),
    ];

    /// <summary>
    /// Turns "a=1&amp;b=2" into form fields. Each field is split at its first "=" only, so a
    /// condition may itself contain "=", but a value can't contain "&amp;". Empty pieces are
    /// dropped, so "" sends a request without fields.
    /// </summary>
    static Task<string> SendForm(TestClient client, string script, string fields) =>
        client.SendRequest(
            script,
            [.. fields.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(field => (field.Split('=', 2)[0], field.Split('=', 2)[1]))]
        );

    /// <summary>
    /// The empty caller never signs in and so fails for lack of a session. The others have one and
    /// fail because of who they are.
    /// </summary>
    [Theory]
    [InlineData("", "error: session")]
    [InlineData("salma", "error: not allowed")]
    [InlineData("ali", "error: not allowed")]
    [InlineData("karim", "error: not allowed")]
    [InlineData("admin", "error: not allowed")]
    public async Task Only_question_staff_can_call_these_scripts(string caller, string refusal)
    {
        var client = school.CreateClient();
        if (caller != "")
            await client.SignIn(caller);
        // Taken after the sign-in, so that whatever signing in stores doesn't count as a change.
        var before = school.DumpDatabase();
        // The script's name is in both tuples so that a failure shows which script answered
        // wrongly.
        foreach (var (script, fields) in staffScripts)
            Assert.Equal((script, refusal), (script, await SendForm(client, script, fields)));
        // A refusal must come before any write: a script that answered with an error but had
        // already changed a row would fail here.
        Assert.Equal(before, school.DumpDatabase());
    }

    /// <summary>
    /// The calls run in order on one database, so an entry must still succeed after those before
    /// it. Listing the same addqustodatabase call twice, for example, would fail with "already
    /// registered".
    /// </summary>
    [Fact]
    public async Task Question_staff_can_call_every_script_that_is_meant_for_it()
    {
        var (huda, _) = await school.SignIn("huda");
        foreach (var (script, fields) in staffScripts)
            Assert.DoesNotContain("error", await SendForm(huda, script, fields), StringComparison.OrdinalIgnoreCase);
        // Guards the table itself: a script with the staff rule that is missing from it fails the
        // test. The reverse isn't checked, because generalget is in the table for its staff-only
        // requests, whatever its own rule is.
        var staffScriptNames = Script
            .All.Where(script => script.AccessRule == AllowedCallers.QuestionStaff)
            .Select(script => script.Endpoint.Name);
        Assert.Empty(staffScriptNames.Except(staffScripts.Select(script => script.Script)));
    }

    /// <summary>
    /// An entry matches by id or by user name, and names match regardless of case: "salma" covers
    /// "Salma". An empty setting matches nobody, not even an empty name.
    /// </summary>
    [Theory]
    [InlineData("40, salma", 12, "huda", false)]
    [InlineData("40, salma", 40, "huda", true)]
    [InlineData("40, salma", 12, "Salma", true)]
    [InlineData("40, salma", 12, "40", false)] // a number in the setting means an id, not a user name
    [InlineData("", 12, "", false)]
    public void Question_staff_is_recognised_by_user_name_or_id(string setting, long id, string username, bool isStaff) =>
        Assert.Equal(isStaff, new QuestionStaff(setting).Contains(id, username));

    [Fact]
    public async Task Nobody_becomes_question_staff_by_taking_a_listed_name()
    {
        var (ali, id) = await school.SignIn("ali");
        // The capital letter shows that the reservation ignores case, as the recognition of staff
        // does.
        Assert.Contains("error", await ali.SendRequest("register", ("newAccountInfo°", "username__^__Nobody__#__password__^__AAAA")));
        Assert.Equal("0", await ali.SendRequest("setaccountdata", ("id°", id), ("username°", "nobody"), ("displayname°", "Ali"))); // refused, because the name is reserved for question staff
        // Asked after both attempts, to show that neither gave ali the role.
        Assert.Equal("error: not allowed", await ali.SendRequest("getallquestions"));
        var (huda, hudaId) = await school.SignIn("huda");
        // The reservation must not stop huda from saving her own account under the name she
        // already has.
        Assert.Equal("success", await huda.SendRequest("setaccountdata", ("id°", hudaId), ("username°", "huda"), ("displayname°", "Huda")));
    }

    [Fact]
    public async Task Changes_by_question_staff_survive_new_versions_of_the_lessons()
    {
        var (huda, _) = await school.SignIn("huda");
        // These edits set up the expectations at the end: 58 gets difficulty 4, 60 is withdrawn
        // with -1, 64 is unpublished with 0, and 58 also joins lesson 942 with difficulty 2.
        Assert.Equal("success", await SendForm(huda, "changequsdiff", "qusID=58&diffID=4"));
        Assert.EndsWith("success", await SendForm(huda, "editQusPublish", "lessonid=941&qusId=58&isPublished=1"));
        Assert.EndsWith("success", await SendForm(huda, "editQusPublish", "lessonid=941&qusId=60&isPublished=-1"));
        Assert.EndsWith(
            "success",
            await SendForm(huda, "editQusPublishWithDifficulty", "lessonid=942&qusId=64&isPublished=0&difficulty=1")
        );
        Assert.Equal("success", await SendForm(huda, "addqustodatabase", "LessonID=942&QusID=58&IsPublished=1&Difficulty=2"));
        // The same call again must be refused, so a question is in a lesson at most once.
        Assert.Equal(
            "error: already registered",
            await SendForm(huda, "addqustodatabase", "LessonID=942&QusID=58&IsPublished=1&Difficulty=2")
        );
        Assert.Equal("error: no such lesson", await SendForm(huda, "addqustodatabase", "LessonID=7&QusID=58&IsPublished=1&Difficulty=2"));
        // 5 is refused, whereas 4 was accepted above.
        Assert.Equal("error: diffID is no difficulty", await SendForm(huda, "changequsdiff", "qusID=58&diffID=5"));

        // writes a new version of the lessons: 61 is new, 59 has another difficulty, and 64 is no longer in its lesson
        await school.Server.DisposeAsync();
        // The server is stopped before its content file is changed and started again afterwards in
        // the same folder, so the new lessons meet a database that already holds huda's edits.
        var file = Path.Combine(SmallCurriculum.ContentFolderIn(school.Folder), "school", "curriculum", "grade-4.json");
        var grade = JsonNode.Parse(await File.ReadAllTextAsync(file, TestContext.Current.CancellationToken))!;
        var lessons = grade["units"]![0]!["lessons"]!;
        lessons[0]!["questions"] = new JsonObject { ["basic"] = new JsonArray(58, 60, 61), ["full"] = new JsonArray(59) };
        lessons[1]!["questions"] = new JsonObject { ["basic"] = new JsonArray(63) };
        await File.WriteAllTextAsync(file, grade.ToJsonString(), TestContext.Current.CancellationToken);
        await school.StartServer();

        var (clientAfterUpdate, _) = await school.SignIn("huda");
        // Describes each question as number:published:difficulty, sorted so that the order of the
        // reply doesn't matter.
        async Task<string> DescribeLesson(int lesson) =>
            string.Join(" ", (await clientAfterUpdate.FetchQuestions(lesson)).Select(row => $"{row[1]}:{row[2]}:{row[3]}").Order());
        // 59 and 61 follow the new file: "full" gives 3 and "basic" gives 1. 58 is under "basic"
        // too but keeps huda's 4, and 60 stays withdrawn although the file still lists it.
        Assert.Equal("58:1:4 59:1:3 60:-1:1 61:1:1", await DescribeLesson(941));
        // 58 and 64 aren't in the file's version of this lesson, yet both rows remain as huda left
        // them. 58 has 2 here and 4 in lesson 941, so difficulty belongs to a question within a
        // lesson.
        Assert.Equal("58:1:2 63:1:1 64:0:1", await DescribeLesson(942));
        // question 60 was withdrawn, so neither preparations nor new exams ask it
        Assert.DoesNotContain(await clientAfterUpdate.FetchRows("GetLessonPrepareQus", ("lessonID", "942")), row => row[1] == "60");
        // This reply has the question's number in its first column, the one for preparations in
        // its second.
        Assert.DoesNotContain(await clientAfterUpdate.FetchRows("GetAllExamQus", ("LessonsID", "941")), row => row[0] == "60");
    }
}
