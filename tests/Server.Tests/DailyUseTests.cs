/*
 * Plays the requests of the pupils', parents' and teachers' programs against a test school and
 * checks the raw replies. A test signs in through the fixture or a client, sends scripts by name
 * with their fields, and reads the rows either as string arrays, where positions and widths
 * matter, or through row types such as LessonRow. Tests about weeks and levels move the school's
 * clock, and some change the database directly to reach a state quickly. Within a test the order
 * of requests matters, because points, sessions and names build on what was sent before.
 */
namespace Vantoq.Server.Tests;

/// <summary>Tests of what people do every day: sign in, open the home screen, choose a lesson, practise, earn points.</summary>
public class DailyUseTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test and each row of inline data, so a
    /// test that moves the clock or changes tables does so on a fixture object of its own.
    /// </summary>
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>
    /// The start is compared after the first "!", so the first field of the reply is left open. For
    /// ali, the start already spells out the seven fields that remain of eight, which is why the
    /// end is empty.
    /// </summary>
    [Theory]
    [InlineData("admin", "6!1!مدرسة الأرز!", "!0!0!0")]
    [InlineData("huda", "4!1!مدرسة الأرز!", "!4!0")]
    [InlineData("salma", "3!1!مدرسة الأرز!", "!0!0!0")]
    [InlineData("ali", "1!!!!0!0!0", "")]
    [InlineData("NOOR", "2!!!!0!0!0", "")]
    public async Task Every_type_of_account_can_sign_in(string username, string start, string end)
    {
        var client = school.CreateClient();
        var reply = await client.SendRequest(
            "checklogin",
            ("username°", username),
            ("passwordHashed°", ""),
            ("passwordEncrypted°", AesEncryption.Encrypt("1234"))
        );
        Assert.Equal(8, reply.Split('!').Length);
        Assert.StartsWith(start, reply[(reply.IndexOf('!') + 1)..]);
        Assert.EndsWith(end, reply);
        Assert.NotNull(client.SessionToken);
    }

    /// <summary>In a new school, the administrator is the first who tries out questions.</summary>
    [Fact]
    public async Task An_administrators_own_practice_is_stored()
    {
        var (admin, id) = await school.SignIn("admin");
        // The reply begins with numbers about the points, so only its end is compared.
        Assert.EndsWith("success", await admin.SendPracticeResult(id, 942, 10, 8));
        Assert.Single(await admin.FetchRows("getexerciseresresult", ("stdid", id), ("lessonid", "942"), ("type", "1"), ("grade", "4")));
    }

    /// <summary>
    /// Closes lesson 942 directly in the database and then asks for it in three ways: in the list
    /// of units, as a revision and among the questions of the unit. The pupil must miss it in all
    /// three, and the teacher must find it in all three.
    /// </summary>
    [Fact]
    public async Task Only_staff_can_practise_and_revise_lessons_that_the_school_has_closed()
    {
        school.Query(
            "INSERT INTO closed_lessons (school_id, lesson_id, account_id) SELECT 1, 942, id FROM accounts WHERE username = 'huda'"
        );
        foreach (var (name, isOffered) in new[] { ("salma", false), ("huda", true) })
        {
            var (client, _) = await school.SignIn(name);
            Assert.Equal(
                isOffered,
                (await client.FetchRows<UnitLessonRow>("getunitswithlesson-Custom", ("GradeId", "4"))).Any(row => row.Id == "942")
            );
            // Asks for an open lesson together with the closed one, as a revision of several
            // lessons does. Only the rows of 942 matter here.
            Assert.Equal(isOffered, (await client.FetchRows("getRevisionQus", ("lessonsID", "941,942"))).Any(row => row[0] == "942"));
            Assert.Equal(isOffered, (await client.FetchRows("getunitqus", ("unitid", "41"))).Any(row => row[0] == "942"));
        }
    }

    /// <summary>
    /// Compares mostly the numbers of columns, because the screens read cells by position: a
    /// missing column would shift the ones after it. Later requests take their ids from earlier
    /// replies, so a changed order of rows in one reply also breaks the checks that follow.
    /// </summary>
    [Fact]
    public async Task Replies_have_every_column_that_a_pupils_screens_read()
    {
        var (client, id) = await school.SignIn("salma");
        var information = await client.FetchRows(
            "getstudentinfo",
            ("stdID", id),
            ("AccountType", "3"),
            ("apkver", ProgramVersion.Installed),
            ("platform", "1")
        );
        // Three rows: the pupil's own data with 15 columns, then a row of 2 and a row of 1.
        Assert.Equal([15, 2, 1], information.Select(row => row.Length));
        var pupil = new PupilRow(information[0]);
        Assert.Equal((id, "salma", "4", true), (pupil.AccountId, pupil.Username, pupil.Grade, pupil.IsNotStaff));
        Assert.Equal(["0"], information[2]);
        Assert.Equal(10, (await client.FetchRows("tryToSchoolsFeatures", ("schoolid", pupil.SchoolId)))[0].Length);
        // Rows with two or three columns are skipped, since their number isn't the point here.
        // What remains must be the two headings and one row that begins with the pupil's own id.
        foreach (var notification in new[] { "GetExamNotification", "GetEventNotification" })
            Assert.Equal(
                ["Notification_Data", "User_LeaderBoard_Data", id],
                (await client.FetchRows(notification, ("Accid", id), ("Studentid", id), ("token°", "-1")))
                    .Where(row => row.Length is not (2 or 3))
                    .Select(row => row[0])
            );
        Assert.Equal(11, (await client.FetchRows("GetStudentPointsAndLevel", ("StdID", id), ("GradeID", "4")))[0].Length);

        var units = await client.FetchRows("getunit", ("stdid", id), ("gardeid", "4"), ("token°", "-1"));
        // Rows with a single column separate the parts of the reply, so the unit itself is row 1,
        // and its id is units[1][0].
        Assert.Equal([1, 11, 1, 15, 1, 1], units.Select(row => row.Length));
        var lessons = await client.FetchRows("getlesson-Custom", ("stdid", id), ("unitid", units[1][0]), ("schoolID", "-1"));
        Assert.All(lessons, row => Assert.DoesNotContain("", row));
        // the numbers of columns: a lesson that the pupil hasn't practised has three fewer, and the last lesson has the questions on the whole unit
        Assert.Equal([1, 15, 1, 16, 16, 13, 1, 10, 1], lessons.Select(row => row.Length));
        // The size of the whole unit is the yardstick for the next two checks: an ordinary lesson
        // (row 3) has at least one question but fewer than the unit, and the last lesson (row 5)
        // has exactly as many.
        var ofUnit = (await client.FetchRows("getunitqus", ("unitid", units[1][0]))).Length;
        Assert.InRange((await client.FetchQuestions(lessons[3][0])).Length, 1, ofUnit - 1);
        Assert.Equal(ofUnit, (await client.FetchQuestions(lessons[5][0])).Length);
        Assert.NotEmpty(await client.FetchRows("GetLessonPrepareQus", ("qusIDs", ""), ("lessonID", $"{lessons[3][0]},{lessons[4][0]}")));
        var practices = await client.FetchRows<PracticeRow>(
            "getexerciseresresult",
            ("stdid", id),
            ("lessonid", lessons[3][0]),
            ("type", "1"),
            ("grade", "4")
        );
        // The details must have one row for each question that the practice counted, or the screen
        // would show a result that doesn't match its list.
        Assert.Equal(practices[0].QuestionCount, (await client.FetchRows("getExerciseDetails", ("exerciseID", practices[0].Id))).Length);
    }

    /// <summary>
    /// Each row gives the caller, the request and the expected size of the reply: huda's
    /// "teachersclasses" must return 3 rows of 3 columns. "{0}" stands for the caller's own id,
    /// which is known only after signing in. An empty caller doesn't sign in at all. Only the size
    /// is compared, not the values.
    /// </summary>
    [Theory]
    [InlineData("", "support", "id,phoneNumber,email", "where id = 1", 3, 1)]
    [InlineData("", "support", "phoneNumber", "where id = 1", 1, 1)]
    [InlineData("salma", "questions", "id,qusid,IsPublished,difficulty", "Where lessonid = 941", 4, 3)]
    [InlineData("salma", "AnswerMessage", "message,type,rank", "", 3, 12)]
    [InlineData(
        "ali",
        "SolutionsOfQuestions",
        "id,qusid,stateNum,solutionText,stepsheightfixes",
        "Where qusId = 58 AND stateNum = 1",
        5,
        1
    )]
    [InlineData("salma", "studentsclasses", "classid", "where accid = {0}", 1, 1)]
    [InlineData("ali", "studentsclasses", "classid", "where accid = {0}", 0, 0)]
    [InlineData("huda", "accounts", "username", "where accid = {0}", 1, 1)]
    [InlineData("ali", "accounts", "username", "where accid = {0}", 0, 0)]
    [InlineData("huda", "accounts", "displayname,schoolname", "where accid = {0}", 2, 1)]
    [InlineData("admin", "usersroles", "schoolid,name,ImgPath", "where accid = {0} and roleid = 3", 3, 1)]
    [InlineData("huda", "usersroles", "name", "where accid = {0} and roleid = 3", 0, 0)]
    [InlineData("huda", "teachersclasses", "classid,name,gradeid", "where accid = {0}", 3, 3)]
    [InlineData("huda", "classes", "id,schoolid,gradeid,name,isactive", "where accid = {0} ORDER BY gradeid, name", 5, 3)]
    [InlineData("huda", "classes", "id,schoolid,gradeid,name,isactive", "where accid = {0} and gradeid = 4 ORDER BY gradeid, name", 5, 2)]
    [InlineData("admin", "classes", "id,schoolid,name,isactive,gradeid", "where accid = {0} ORDER BY gradeid, name", 5, 9)]
    public async Task The_general_read_script_answers_everything_that_the_program_asks(
        string caller,
        string table,
        string columns,
        string condition,
        int width,
        int rows
    )
    {
        var client = school.CreateClient();
        var id = caller == "" ? "" : await client.SignIn(caller);
        var read = await client.FetchRows("generalget", ("tableName", table), ("columns", columns), ("cond", condition.Replace("{0}", id)));
        // With 0 rows, the expected list is empty and the width has no effect.
        Assert.Equal(Enumerable.Repeat(width, rows), read.Select(row => row.Length));
    }

    /// <summary>
    /// Sends a series of results for lesson 992 in one week and then one in the next. Each reply
    /// depends on the results before it: 20 right answers bring 30 points after the results with 17
    /// and 9, but 0 when such a result comes once more. So the calls can't be reordered or removed
    /// singly.
    /// </summary>
    [Fact]
    public async Task The_points_of_a_lesson_are_limited_each_week()
    {
        var (parent, id) = await school.SignIn("ali");
        var child = await parent.AddChild(id, "a");
        // The number of seconds tells results apart. The last two results of the first week both
        // have 20 right answers and differ only in their seconds, 102 and 103, yet they are stored
        // as two. The two with 17 right answers and 100 seconds are stored as one.
        async Task<string> SendResult(int correct, int seconds) =>
            (await parent.SendPracticeResult(child, 992, 20, correct, seconds)).Replace(Separators.Field, " ");

        Assert.Equal("0 17 0 success", await SendResult(17, 100));
        Assert.Equal("0 17 0 success", await SendResult(17, 100)); // the program sends a result again if the reply was lost, and the points count once
        Assert.Equal("1 0 1 success", await SendResult(9, 101));
        Assert.Equal("1 30 0 success", await SendResult(20, 102));
        Assert.Equal("1 0 0 success", await SendResult(20, 103));
        Assert.StartsWith($"0{Separators.Field}10", await parent.SendPracticeResult(child, 991, 10, 10)); // another lesson has its own limit
        // Five results were sent for this lesson, but the repeated one isn't stored again, which
        // leaves 4. The result for lesson 991 isn't among them.
        Assert.Equal(4, (await parent.FetchRows("getexerciseresresult", ("stdid", child), ("lessonid", "992"), ("type", "1"))).Length);

        // A week later the lesson earns points again, so 10 right answers bring 10.
        school.Now = school.Now.AddDays(7);
        Assert.Equal("0 10 0 success", await SendResult(10, 104));
        var lessons = await parent.FetchRows("getlesson-Custom", ("stdid", child), ("unitid", "91"));
        var last = new LessonRow(lessons.Single(row => row[0] == "992"));
        Assert.Equal((10, true), (last.RightAnswerCount, last.IsPassed)); // 10 right answers of 20 are enough to pass
    }

    /// <summary>
    /// Shows that a result can be accepted without earning points: the reply still ends with
    /// "success", but an answer counts only if its question belongs to the lessons that were sent.
    /// The closed lesson 942 is prepared first, because the later steps need it closed.
    /// </summary>
    [Fact]
    public async Task Only_lessons_and_questions_that_are_offered_earn_points()
    {
        var (teacher, id) = await school.SignIn("huda");
        Assert.Equal(
            "success",
            await teacher.SendRequest("InsertClosedSchoolLessons", ("schoolID", "1"), ("lessons", "942"), ("accID", id))
        );
        var (pupil, salma) = await school.SignIn("salma");
        var lessons = await pupil.FetchRows("getlesson-Custom", ("stdid", salma), ("unitid", "41"));
        // The preparations follow their heading row, so the element after the heading is the first
        // preparation.
        var preparation = LessonRow.ReadPreparation(lessons.SkipWhile(row => row[0] != "LessonsPrepare_Data").ElementAt(1)).Id;
        foreach (var lesson in new[] { 961, int.Parse(preparation), 7 }) // a lesson of another grade, a preparation, and a number without a lesson
            Assert.Equal("0 0 0 success", (await pupil.SendPracticeResult(salma, lesson, 5, 5)).Replace(Separators.Field, " "));

        // The local function below reads this variable at each call, so assigning 6 further down
        // changes the grade of the last result that it sends.
        var grade = 4;
        // Sends a result in which all the questions are answered correctly, and returns the second
        // cell of the reply, the points. Both counts come from the list of questions, so they
        // can't contradict the details.
        async Task<string> SendResultAndGetPoints(int type, string lessons, params int[] questions)
        {
            var reply = await pupil.FetchRows(
                "addexerciseresult",
                ("masterVals", $"{salma},9,{questions.Length},{questions.Length},0,'00:10',null,{type},{grade},null"),
                ("detailsVals", ValueList.JoinRows(questions.Select(question => ValueList.FormatRow(question, "1", "1", "1", true, 1)))),
                ("lessonIDs", lessons)
            );
            return reply[0][1];
        }
        Assert.Equal("2", await SendResultAndGetPoints(1, "941", 58, 59, 63, 7)); // questions 63 and 7 aren't in this lesson
        Assert.Equal("1", await SendResultAndGetPoints(1, "942", 63)); // the school has closed this lesson, but pupils may have begun to practise it before
        Assert.Equal("2", await SendResultAndGetPoints(1, "100082", 58, 63)); // questions on the whole unit
        // Questions 58 and 59 belong to lesson 941 and 63 to lesson 942, which makes 3. Question 7
        // is in neither of them.
        Assert.Equal("3", await SendResultAndGetPoints(2, "941,942", 58, 59, 63, 7)); // a revision
        Assert.Equal("30", await SendResultAndGetPoints(2, "941,942", [.. Enumerable.Repeat(58, 30)])); // a revision has a limit of its own
        // The 30 points of the revision before haven't used up what the lesson can earn: five more
        // right answers still bring 5. Repeated questions count each time.
        Assert.Equal("5", await SendResultAndGetPoints(1, "941", 60, 60, 60, 60, 60));
        grade = 6;
        Assert.Equal("2", await SendResultAndGetPoints(2, "961", 58, 59)); // the revision of another grade has its own limit

        // teachers can read a pupil's revisions, too
        (string, string)[] revisions = [("stdid", salma), ("lessonid", "941"), ("type", "2"), ("grade", "4")];
        Assert.Equal(await pupil.FetchRows("getexerciseresresult", revisions), await teacher.FetchRows("getexerciseresresult", revisions));
    }

    /// <summary>
    /// Reading the standing while the clock is wrong is part of the test, because the server then
    /// works in a week far in the future or the past. Once the clock is right again, the whole row
    /// must be as it was before.
    /// </summary>
    [Fact]
    public async Task Points_are_right_again_after_a_wrong_clock_is_corrected()
    {
        var (parent, id) = await school.SignIn("ali");
        var child = await parent.AddChild(id, "a");
        async Task<string[]> FetchStanding() => (await parent.FetchRows("GetStudentPointsAndLevel", ("StdID", child), ("GradeID", "9")))[0];
        await parent.SendPracticeResult(child, 991, 10, 10);
        var standing = await FetchStanding();

        var today = school.Now;
        foreach (var wrong in new[] { today.AddYears(3), today.AddYears(-20) })
        {
            school.Now = wrong;
            await parent.SignIn("ali"); // signs in again, because sessions end when the clock jumps ahead by more than a year
            Assert.False(new PointsAndLevelRow(await FetchStanding()).HasPoints);
            school.Now = today;
            // Signs in again after the correction too, so that the request doesn't depend on a
            // session that was begun under the wrong date.
            await parent.SignIn("ali");
            Assert.Equal(standing, await FetchStanding());
        }
        // The 5 new points are added to the 10 from before the jumps, which shows that the current
        // week goes on instead of starting anew.
        await parent.SendPracticeResult(child, 992, 5, 5);
        Assert.Equal("15", new PointsAndLevelRow(await FetchStanding()).Points);
        school.Now = today.AddDays(7);
        var next = new PointsAndLevelRow(await FetchStanding());
        Assert.Equal((false, 2), (next.HasPoints, next.Level)); // in the new week, the child has no points yet, and is one level higher
    }

    /// <summary>
    /// Covers the order that causes trouble: the next week is read first, while the child has no
    /// points, and only then does the child earn points in the week before.
    /// </summary>
    [Fact]
    public async Task A_week_that_a_wrong_clock_began_takes_its_levels_from_the_week_before()
    {
        var (parent, id) = await school.SignIn("ali");
        var child = await parent.AddChild(id, "a");
        async Task<PointsAndLevelRow> FetchStanding() =>
            (await parent.FetchRows<PointsAndLevelRow>("GetStudentPointsAndLevel", ("StdID", child), ("GradeID", "9")))[0];

        var today = school.Now;
        school.Now = today.AddDays(7);
        // This read comes before any practice. If it fixed the child's level for that week for
        // good, the 10 points earned below could no longer raise it.
        Assert.False((await FetchStanding()).HasLevel);
        school.Now = today;
        await parent.SendPracticeResult(child, 991, 10, 10);
        school.Now = today.AddDays(7);
        // The same week is read a second time, and now the level follows from the points of the
        // week before: the child has risen to level 2.
        var risen = await FetchStanding();
        Assert.Equal(("الكهرمان", 2), (risen.LevelName, risen.Level));
    }

    /// <summary>
    /// Four children of one family compete in a week with 10, 6, 8 and 0 points. Only the first of
    /// them rises, and the one without points has no rank.
    /// </summary>
    [Fact]
    public async Task The_best_pupils_rise_to_the_next_level_at_the_end_of_the_week()
    {
        var (parent, id) = await school.SignIn("ali");
        var children = new List<string>();
        foreach (var (name, points) in new[] { ("a", 10), ("b", 6), ("c", 8), ("d", 0) })
        {
            children.Add(await parent.AddChild(id, name));
            // The fourth child sends nothing at all, which is different from sending a result with
            // no right answers.
            if (points > 0)
                await parent.SendPracticeResult(children[^1], 991, points, points);
        }
        async Task<string> FetchValue(string child, int column) =>
            (await parent.FetchRows("GetStudentPointsAndLevel", ("StdID", child), ("GradeID", "9")))[0][column];
        // Task.WhenAll returns the values in the order of the children, whichever reply arrives
        // first, so they can be compared by position.
        Task<string[]> FetchColumn(int column) => Task.WhenAll(children.Select(child => FetchValue(child, column)));

        // Ranks by points: 10 is first, 8 second and 6 third. The child without points has 0
        // instead of a rank.
        Assert.Equal(["1", "3", "2", "0"], await FetchColumn(7));
        school.Now = school.Now.AddDays(7);
        // Each value joins a name and a level with "@". The child who didn't practise has "nodata"
        // in place of the name but is still at level 1.
        Assert.Equal(["الكهرمان@2", "الصخر@1", "الصخر@1", "nodata@1"], await FetchColumn(3));
        Assert.Equal(["1", "3", "2", "0"], await FetchColumn(4)); // their ranks in the week before
        Assert.Equal("-1", (await FetchColumn(1))[0]);
    }

    /// <summary>
    /// Follows one lesson through closing, opening and a refused attempt to close it. The closed
    /// lessons are the last part of the pupil's reply, so the checks look at the last row.
    /// </summary>
    [Fact]
    public async Task Pupils_see_which_lessons_their_school_has_closed()
    {
        var (teacher, id) = await school.SignIn("huda");
        var lessons = await teacher.FetchRows("GetSchoolUnitsWithLessons-Custom", ("accID", id), ("schoolID", "1"));
        Assert.All(lessons, row => Assert.Equal(12, row.Length));
        Assert.Equal(
            "success",
            await teacher.SendRequest("InsertClosedSchoolLessons", ("schoolID", "1"), ("lessons", "942"), ("accID", id))
        );
        var (pupil, salma) = await school.SignIn("salma");
        // The second cell begins with the name of the teacher who closed the lesson.
        Assert.Equal(
            ["942", "هدى السالم,4,1"],
            (await pupil.FetchRows("getlesson-Custom", ("stdid", salma), ("unitid", "41"), ("schoolID", "-1")))[^1]
        );
        // The list that is sent replaces the one before, so an empty list opens all the lessons
        // again. Then only the heading is left as the last row.
        Assert.Equal("success", await teacher.SendRequest("InsertClosedSchoolLessons", ("schoolID", "1"), ("lessons", ""), ("accID", id)));
        Assert.Equal(
            ["CloasedLessons_Data"],
            (await pupil.FetchRows("getlesson-Custom", ("stdid", salma), ("unitid", "41"), ("schoolID", "-1")))[^1]
        );
        // Takes the right to close lessons away from the school's teachers. The same request that
        // succeeded above must now be refused.
        school.Query("UPDATE schools SET teachers_close_lessons = 0");
        Assert.Equal(
            "error: not allowed",
            await teacher.SendRequest("InsertClosedSchoolLessons", ("schoolID", "1"), ("lessons", "942"), ("accID", id))
        );
    }

    /// <summary>
    /// Follows one family account from registration to deletion in a single session. The steps
    /// build on each other: the name and address must be taken before duplicates can be refused,
    /// and the password changed here is the one that later steps sign in with.
    /// </summary>
    [Fact]
    public async Task A_family_can_register_change_and_delete_its_account()
    {
        var client = school.CreateClient();
        // Builds the record that the registration form sends. The account type and the inactive
        // state are deliberately values that a visitor mustn't be able to choose; the account that
        // results is checked further down.
        string FormatAccountRecord(string name, string email) =>
            string.Join(
                Separators.RecordField,
                new[]
                {
                    ("username", name),
                    ("password", AesEncryption.Encrypt("abc 1234")),
                    ("email", email),
                    ("acctype", "6"),
                    ("isactive", "FALSE"),
                    ("country", "2"),
                }.Select(field => field.Item1 + Separators.RecordNameValue + field.Item2)
            );
        Assert.Equal(
            "success",
            await client.SendRequest(
                "register",
                ("newAccountInfo°", FormatAccountRecord("mona", "mona@home.example")),
                ("requireEmailActivation°", "true")
            )
        );
        // Only the name collides here, and it differs in its capital letter, so names are compared
        // without regard to case. The next request has a new name and collides by its address
        // alone. Each reply names the column that is taken.
        Assert.Contains(
            "accounts.username",
            await client.SendRequest("register", ("newAccountInfo°", FormatAccountRecord("Mona", "other@home.example")))
        );
        Assert.Contains(
            "accounts.email",
            await client.SendRequest("register", ("newAccountInfo°", FormatAccountRecord("mona2", "mona@home.example")))
        );

        var id = await client.SignIn("mona", "abc 1234");
        // mona can't register a second account with her own name or address either
        Assert.Contains(
            "accounts.username",
            await client.SendRequest("register", ("newAccountInfo°", FormatAccountRecord("mona", "other@home.example")))
        );
        Assert.Contains(
            "accounts.email",
            await client.SendRequest("register", ("newAccountInfo°", FormatAccountRecord("mona2", "mona@home.example")))
        );
        // A child's user name shares the same names with all the accounts, so the parent's own
        // name is taken as well. The reply is "-1" instead of a message.
        Assert.Equal(
            "-1",
            await client.SendRequest(
                "addstudent",
                ("name", "Lina"),
                ("grade", "3"),
                ("id", id),
                ("pswd", "NULL"),
                ("avatar", "1"),
                ("username", "mona")
            )
        );
        // The reply is a list of names and values. ToDictionary throws if a name occurs twice, so
        // the count of 12 stands for 12 different fields.
        var account = (await client.SendRequest("getaccountinfo", ("id", id)))
            .Split(Separators.Field)
            .ToDictionary(f => f.Split(Separators.NameValue)[0], f => f.Split(Separators.NameValue)[1]);
        Assert.Equal(12, account.Count);
        Assert.Equal(("1", "1", "2"), (account["acctype"], account["isactive"], account["country"])); // an active family account (1), although the request asked for an inactive administrator (6)
        Assert.Equal(
            "currentpasswrong",
            await client.SendRequest(
                "changeaccountpassword",
                ("id°", id),
                ("oldPassword2°", AesEncryption.Encrypt("x")),
                ("newPassword°", AesEncryption.Encrypt(TestClient.NewPassword))
            )
        );
        Assert.Equal(
            "success",
            await client.SendRequest(
                "changeaccountpassword",
                ("id°", id),
                ("oldPassword2°", AesEncryption.Encrypt("abc 1234")),
                ("newPassword°", AesEncryption.Encrypt(TestClient.NewPassword))
            )
        );
        // The name belongs to another account, so the change is refused with "0". The next request
        // sends mona's own name, which must not count as taken.
        Assert.Equal("0", await client.SendRequest("setaccountdata", ("id°", id), ("username°", "salma"), ("email°", "mona@home.example")));
        // The plus and the percent sign have a special meaning in encoded forms, so the name shows
        // whether the text arrives unchanged. The password is empty, which must leave it as it is:
        // the check of the password below still succeeds with the one set before.
        Assert.Equal(
            "success",
            await client.SendRequest(
                "setaccountdata",
                ("id°", id),
                ("username°", "mona"),
                ("displayname°", "منى + 100%"),
                ("country°", "1"),
                ("password°", ""),
                ("avatar°", "1")
            )
        );
        Assert.Contains("منى + 100%", await client.SendRequest("getaccountinfo", ("id", id)));

        Assert.Equal(
            "1",
            await client.SendRequest(
                "CheckInternalPassword",
                ("accid", id),
                ("EncryptedPass°", AesEncryption.Encrypt(TestClient.NewPassword))
            )
        );
        // Added just before the deletion, so that the search of the database can show that a
        // child's data goes with the account.
        await client.AddChild(id, "Dalal");
        Assert.Equal("success", await client.SendRequest("deletAccount", ("id", id)));
        // The client still sends its token, but the session has ended together with the account.
        Assert.Equal("error: session", await client.SendRequest("getaccountinfo", ("id", id)));
        Assert.Equal(
            "-2",
            await client.SendRequest(
                "checklogin",
                ("username°", "mona"),
                ("passwordEncrypted°", AesEncryption.Encrypt(TestClient.NewPassword))
            )
        );
        // Searches the whole database rather than the accounts alone, because a name could also
        // have been left in another table.
        Assert.DoesNotContain("منى +", school.DumpDatabase());
        Assert.DoesNotContain("Dalal", school.DumpDatabase());
    }

    /// <summary>
    /// Names with and without hamza must lead to the same account, as long as only one account
    /// fits. The replies to both spellings are compared with each other, since both should describe
    /// the same account.
    /// </summary>
    [Fact]
    public async Task User_names_are_found_without_their_hamzas()
    {
        // Sends only a name and a password, which is enough to register. A new client each time
        // keeps the registrations independent of any session.
        Task<string> Register(string name) =>
            school
                .CreateClient()
                .SendRequest(
                    "register",
                    ("newAccountInfo°", $"username__^__{name}__#__password__^__{AesEncryption.Encrypt(TestClient.NewPassword)}")
                );
        Task<string> SignIn(string name) =>
            school
                .CreateClient()
                .SendRequest("checklogin", ("username°", name), ("passwordEncrypted°", AesEncryption.Encrypt(TestClient.NewPassword)));
        Assert.Equal("success", await Register("أم عمر"));
        Assert.Equal(await SignIn("أم عمر"), await SignIn("ام عمر"));
        Assert.Equal("success", await Register("أنس2"));
        // The second spelling also has the Arabic digit ٢ in place of 2, so digits are matched as
        // well as hamzas.
        Assert.Equal(await SignIn("أنس2"), await SignIn("انس٢"));
        // Read as a pattern, "?م*" would fit "أم عمر", so the name must be compared as plain text.
        Assert.Equal("-2", await SignIn("?م*")); // otherwise, anybody could find out all user names, letter by letter
        // A name that differs only in its hamza can still be registered. From then on, the
        // spelling without hamza fits two accounts and is refused.
        Assert.Equal("success", await Register("آم عمر"));
        Assert.Equal("-2", await SignIn("ام عمر")); // a wrong password would count for both accounts
    }

    [Fact]
    public async Task English_programs_read_English_names()
    {
        var (client, salma) = await school.SignIn("salma");
        // Set after signing in, so the language belongs to the requests that follow and isn't
        // fixed by the session.
        client.Language = "en";
        Assert.Equal("Amber", (await client.FetchRows<LevelRow>("TryGetJewelsName"))[1].Name);
        var pupil = (await client.FetchRows<PupilRow>("getstudentinfo", ("stdID", salma)))[0];
        Assert.Equal(("Salma Ibrahim", "A", "Cedar School"), (pupil.Name, pupil.ClassName, pupil.SchoolName));
    }

    /// <summary>The class with the Arabic name ح has the English name H, and د has D. In Arabic ح comes first, in English D.</summary>
    [Theory]
    [InlineData("ar", "ح د")]
    [InlineData("en", "D H")]
    public async Task Classes_are_sorted_by_their_names_in_the_readers_language(string language, string names)
    {
        // The classes are inserted in the order د, ح, which isn't the order expected in Arabic, so
        // the order of insertion can't pass for sorting there. Both are in grade 9 and are
        // expected at the end of the list, where TakeLast finds them.
        school.Query("INSERT INTO classes (school_id, grade, name, english_name) VALUES (1, 9, 'د', 'D'), (1, 9, 'ح', 'H')");
        var (admin, _) = await school.SignIn("admin");
        admin.Language = language;
        var classes = await admin.FetchRows<ClassRow>("GetAllClasses", ("accountType", "4"), ("schoolid", "1"));
        Assert.Equal(names, string.Join(' ', classes.TakeLast(2).Select(row => row.Name)));
    }

    /// <summary>
    /// In the reply, a hyphen separates a skill's name from its grade. So a hyphen in the name is sent as another character (U+2011).
    /// </summary>
    [Fact]
    public async Task A_skills_name_may_contain_a_hyphen()
    {
        var (client, salma) = await school.SignIn("salma");
        client.Language = "en";
        // The pattern "is var first" matches whatever the row is and only gives it a name, so the
        // default is never used.
        var (id, grade) = school.Query("SELECT id, grade FROM skills ORDER BY id LIMIT 1")[0] is var first ? (first[0], first[1]) : default;
        school.Query($"UPDATE skills SET english_name = 'Four-digit numbers' WHERE id = {id}");
        var skill = (await client.FetchRows<SkillRow>("getCategorySkills", ("SkillCatID", id), ("StdID", salma)))[0];
        // The grade is compared too, because a plain hyphen in the name could make the reader
        // split the cell in the wrong place.
        Assert.Equal(("Four\u2011digit numbers", grade), (skill.Name, skill.Grade));
    }

    [Fact]
    public async Task Teachers_see_their_pupils_mark_in_a_skill_that_a_lesson_builds_on()
    {
        // Removes the answers that the school already has, so that the mark comes from the one
        // result below: 8 of 10 right answers make 80.
        school.Query("DELETE FROM practice_answers");
        var (salma, id) = await school.SignIn("salma");
        await salma.SendPracticeResult(id, 941, questionCount: 10, correctCount: 8);
        var (teacher, huda) = await school.SignIn("huda");
        // The teacher sends her own id, not salma's, and asks about 942, although the pupil
        // practised 941. The mark therefore has to come from her pupils' answers in the lesson
        // that 942 builds on.
        var rows = await teacher.FetchRows(
            "GetPrepareExerciseResults",
            ("stdid", huda),
            ("lessonid", "942"),
            ("resultLessonID", "942"),
            ("grade", "4")
        );
        Assert.Equal(80, new SkillRow(rows[1]).Mark);
    }

    [Fact]
    public async Task Parents_can_change_and_remove_the_login_of_a_child()
    {
        var (parent, ali) = await school.SignIn("ali");
        // Reads the child's row anew at each call, so that the last check sees what the server has
        // stored. Noor is the second child in the list.
        async Task<ChildRow> FetchNoor() => (await parent.FetchRows<ChildRow>("getstudents", ("accid", ali)))[1];
        var noor = (await FetchNoor()).Id;
        // Sends all the fields of the child, as the script expects, and varies only the user name
        // and the password.
        Task<string> EditChild(string username, string password) =>
            parent.SendRequest(
                "editstudent",
                ("accid", ali),
                ("studId", noor),
                ("name", "نور"),
                ("grade", "3"),
                ("pswd", password),
                ("avatar", "1"),
                ("username", username)
            );
        // An empty password keeps the present one: the child can sign in under the new name
        // without naming another password.
        Assert.Equal("success", await EditChild("noor7", ""));
        await school.CreateClient().SignIn("noor7");
        Assert.Equal("success", await EditChild("noor7", AesEncryption.Encrypt("أسد")));
        await school.CreateClient().SignIn("noor7", "أسد");
        // Removing the login takes both values: an empty user name and the special value for no
        // password.
        Assert.Equal("success", await EditChild("", ChildRow.NoPassword));
        Assert.Equal(("", false), ((await FetchNoor()).Username, (await FetchNoor()).HasPassword));
    }

    /// <summary>
    /// A name equal to one of the two stored names changes nothing, so "Noor" leaves the Arabic
    /// name in place. A new name such as "نوران" replaces both.
    /// </summary>
    [Fact]
    public async Task A_child_keeps_its_name_in_both_languages_until_it_is_renamed()
    {
        var (parent, ali) = await school.SignIn("ali");
        async Task<string> FetchName(string language)
        {
            // Changes the language of the shared client, so the reads in both languages have to
            // run one after the other. The language of the last read also applies to the next
            // edit.
            parent.Language = language;
            return (await parent.FetchRows<ChildRow>("getstudents", ("accid", ali)))[1].Name;
        }
        var noor = (await parent.FetchRows<ChildRow>("getstudents", ("accid", ali)))[1].Id;
        foreach (var (newName, arabic, english) in new[] { ("Noor", "نور", "Noor"), ("نوران", "نوران", "نوران") })
        {
            Assert.Equal(
                "success",
                await parent.SendRequest(
                    "editstudent",
                    ("accid", ali),
                    ("studId", noor),
                    ("name", newName),
                    ("grade", "3"),
                    ("pswd", "NULL"),
                    ("avatar", "1"),
                    ("username", "")
                )
            );
            Assert.Equal((arabic, english), (await FetchName("ar"), await FetchName("en")));
        }
    }

    /// <summary>
    /// Question 59 has two states and 60 has one, and all three rows carry the same text. Question
    /// 61 is asked for but has no solution, so it adds no row.
    /// </summary>
    [Fact]
    public async Task One_solution_text_can_serve_several_questions()
    {
        var (client, _) = await school.SignIn("ali"); // ali can see all solutions, because he has no exam
        async Task<IEnumerable<string>> FetchSolutions() =>
            (await client.FetchRows("GetQusSolutions", ("qusIDs", "58,59,60,61"))).Select(row => $"{row[1]} {row[2]} {row[3]}");
        // The parts in square brackets and the names between "@" signs are instructions to the
        // program. They must arrive unchanged in both languages, while the words around them are
        // translated.
        const string named = "[let result = 5]",
            condition = "[if (@x0@ > 1) and (@result@ = 5)]";
        Assert.Equal(
            [
                $"58 1 أجمع{Separators.SolutionStep}{named}{Separators.SolutionStep}{condition}الناتج @result@",
                "59 1 أعدّ",
                "59 2 أعدّ",
                "60 1 أعدّ",
            ],
            await FetchSolutions()
        );
        client.Language = "en";
        // Only the first row is compared, because it alone mixes instructions with translated
        // words.
        Assert.Equal(
            $"58 1 Add{Separators.SolutionStep}{named}{Separators.SolutionStep}{condition}It is @result@",
            (await FetchSolutions()).First()
        );
    }
}
