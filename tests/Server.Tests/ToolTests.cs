using System.Text.Json.Nodes;

namespace Vantoq.Server.Tests;

/// <summary>The scripts for those who look after the stock of questions, here the teacher huda.</summary>
public class ToolTests : IAsyncLifetime
{
    readonly SchoolFixture school = new() { QuestionStaff = "nobody, huda" };

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>All scripts for question staff, and general reads that only they may make.</summary>
    static readonly (string Script, string Fields)[] forStaff =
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
        ("generalget", $"tableName=questions&columns=id,qusid,IsPublished,difficulty&cond={Conditions.OfQuestions("58,59")}"),
        ("generalget", $"tableName=questions&columns={QuestionPlace.Columns}&cond={Conditions.LessonsOfQuestions("58")}"),
        ("generalget", "tableName=SolutionsOfQuestions&columns=solutionText&cond="),
        ("generalget", $"tableName=accounts&columns=id,username,country,acctype&cond={Conditions.Families}"),
        ("generalget", $"tableName={SupportTables.Questions}&columns={ReportedQuestion.Columns}&cond="),
        ("generalget", "tableName=students&columns=id,name&cond="),
    ];

    static Task<string> Ask(Visitor visitor, string script, string fields) =>
        visitor.Ask(
            script,
            [.. fields.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(field => (field.Split('=', 2)[0], field.Split('=', 2)[1]))]
        );

    [Theory]
    [InlineData("", "error: session")]
    [InlineData("salma", "error: not allowed")]
    [InlineData("ali", "error: not allowed")]
    [InlineData("karim", "error: not allowed")]
    [InlineData("admin", "error: not allowed")]
    public async Task Nobody_else_is_answered(string caller, string refusal)
    {
        var visitor = school.Visitor();
        if (caller != "")
            await visitor.SignIn(caller);
        var before = school.Everything();
        foreach (var (script, fields) in forStaff)
            Assert.Equal((script, refusal), (script, await Ask(visitor, script, fields)));
        Assert.Equal(before, school.Everything());
    }

    [Fact]
    public async Task Staff_is_answered_and_every_script_of_the_group_is_there()
    {
        var (huda, _) = await school.As("huda");
        foreach (var (script, fields) in forStaff)
            Assert.DoesNotContain("error", await Ask(huda, script, fields), StringComparison.OrdinalIgnoreCase);
        var group = Script.All.Where(script => script.Who == Who.Quality).Select(script => script.Endpoint.Name);
        Assert.Empty(group.Except(forStaff.Select(one => one.Script)));
    }

    [Theory]
    [InlineData("40, salma", 12, "huda", false)]
    [InlineData("40, salma", 40, "huda", true)]
    [InlineData("40, salma", 12, "Salma", true)]
    [InlineData("40, salma", 12, "40", false)] // a user name that looks like an id
    [InlineData("", 12, "", false)]
    public void StaffIsKnownByNameOrId(string setting, long id, string username, bool isStaff) =>
        Assert.Equal(isStaff, new QuestionStaff(setting).Has(id, username));

    [Fact]
    public async Task Nobody_becomes_staff_by_its_name()
    {
        var (ali, id) = await school.As("ali");
        Assert.Contains("error", await ali.Ask("register", ("newAccountInfo°", "username__^__Nobody__#__password__^__AAAA")));
        Assert.Equal("0", await ali.Ask("setaccountdata", ("id°", id), ("username°", "nobody"), ("displayname°", "Ali"))); // the name is taken
        Assert.Equal("error: not allowed", await ali.Ask("getallquestions"));
        var (huda, own) = await school.As("huda");
        Assert.Equal("success", await huda.Ask("setaccountdata", ("id°", own), ("username°", "huda"), ("displayname°", "Huda")));
    }

    [Fact]
    public async Task What_staff_has_changed_stays_when_a_new_version_brings_its_lessons()
    {
        var (huda, _) = await school.As("huda");
        Assert.Equal("success", await Ask(huda, "changequsdiff", "qusID=58&diffID=4"));
        Assert.EndsWith("success", await Ask(huda, "editQusPublish", "lessonid=941&qusId=58&isPublished=1"));
        Assert.EndsWith("success", await Ask(huda, "editQusPublish", "lessonid=941&qusId=60&isPublished=-1"));
        Assert.EndsWith("success", await Ask(huda, "editQusPublishWithDifficulty", "lessonid=942&qusId=64&isPublished=0&difficulty=1"));
        Assert.Equal("success", await Ask(huda, "addqustodatabase", "LessonID=942&QusID=58&IsPublished=1&Difficulty=2"));
        Assert.Equal("error: already registered", await Ask(huda, "addqustodatabase", "LessonID=942&QusID=58&IsPublished=1&Difficulty=2"));
        Assert.Equal("error: no such lesson", await Ask(huda, "addqustodatabase", "LessonID=7&QusID=58&IsPublished=1&Difficulty=2"));
        Assert.Equal("error: diffID is no difficulty", await Ask(huda, "changequsdiff", "qusID=58&diffID=5"));

        // the new version has one more question, another difficulty for 59, and takes 64 out of its lesson
        await school.Server.DisposeAsync();
        var file = Path.Combine(FewLessons.In(school.Folder), "school", "curriculum", "grade-4.json");
        var grade = JsonNode.Parse(await File.ReadAllTextAsync(file, TestContext.Current.CancellationToken))!;
        var lessons = grade["units"]![0]!["lessons"]!;
        lessons[0]!["questions"] = new JsonObject { ["basic"] = new JsonArray(58, 60, 61), ["full"] = new JsonArray(59) };
        lessons[1]!["questions"] = new JsonObject { ["basic"] = new JsonArray(63) };
        await File.WriteAllTextAsync(file, grade.ToJsonString(), TestContext.Current.CancellationToken);
        await school.Start();

        var (again, _) = await school.As("huda");
        async Task<string> Lesson(int lesson) =>
            string.Join(" ", (await again.QuestionsOf(lesson)).Select(row => $"{row[1]}:{row[2]}:{row[3]}").Order());
        Assert.Equal("58:1:4 59:1:3 60:-1:1 61:1:1", await Lesson(941));
        Assert.Equal("58:1:2 63:1:1", await Lesson(942));
        // withdrawn questions aren't asked any more, neither in preparations nor in new exams
        Assert.DoesNotContain(await again.Rows("GetLessonPrepareQus", ("lessonID", "942")), row => row[1] == "60");
        Assert.DoesNotContain(await again.Rows("GetAllExamQus", ("LessonsID", "941")), row => row[0] == "60");
    }
}
