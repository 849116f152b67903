/*
 * Walks through the everyday requests of pupils, parents, teachers and administrators: signing in,
 * home screens, lessons, practice, points and levels, and the care of accounts. Each test gets a
 * client from the school fixture, with school.As for somebody who is signed in or school.Visitor
 * for somebody who isn't yet, sends the program's requests and checks the rows or the text of the
 * replies. Tests of points and levels move school.Now, because both depend on the week, and some
 * sign in again after that. Many checks are on the number of columns, since the screens read the
 * replies by position.
 */
namespace Vantoq.Server.Tests;

/// <summary>What pupils do every day: sign in, look at the home screen, choose a lesson, practise.</summary>
public class RoadTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>
    /// The start is compared after the first field of the reply, and the end separately, which
    /// leaves the fields between them unchecked. For ali and NOOR the start already covers all
    /// seven remaining fields, so their end is empty. The capitals of NOOR show that case doesn't
    /// matter in a username.
    /// </summary>
    [Theory]
    [InlineData("admin", "6!1!مدرسة الأرز!", "!0!0!0")]
    [InlineData("huda", "4!1!مدرسة الأرز!", "!4!0")]
    [InlineData("salma", "3!1!مدرسة الأرز!", "!0!0!0")]
    [InlineData("ali", "1!!!!0!0!0", "")]
    [InlineData("NOOR", "2!!!!0!0!0", "")]
    public async Task Everybody_signs_in(string username, string start, string end)
    {
        var visitor = school.Visitor();
        var reply = await visitor.Ask(
            "checklogin",
            ("username°", username),
            ("passwordHashed°", ""),
            ("passwordEncrypted°", AesEncryption.Encrypt("1234"))
        );
        Assert.Equal(8, reply.Split('!').Length);
        Assert.StartsWith(start, reply[(reply.IndexOf('!') + 1)..]);
        Assert.EndsWith(end, reply);
        Assert.NotNull(visitor.Session);
    }

    /// <summary>In a new school, the administrator is the first who looks after questions, and tries them out.</summary>
    [Fact]
    public async Task An_administrator_who_tries_something_out_finds_the_result_again()
    {
        var (admin, id) = await school.As("admin");
        // The result is sent under the administrator's own id, and the next request must find
        // exactly that one.
        Assert.EndsWith("success", await admin.Practise(id, 942, 10, 8));
        Assert.Single(await admin.Rows("getexerciseresresult", ("stdid", id), ("lessonid", "942"), ("type", "1"), ("grade", "4")));
    }

    [Fact]
    public async Task Only_staff_practises_and_revises_lessons_that_the_school_has_closed()
    {
        // Closes the lesson directly in the database, in huda's name, so the test doesn't depend
        // on the request that closes lessons.
        school.Query(
            "INSERT INTO closed_lessons (school_id, lesson_id, account_id) SELECT 1, 942, id FROM accounts WHERE username = 'huda'"
        );
        // Each person is asked about the same lesson in three places: the list of units, the
        // questions for a revision and the questions of the unit. All three have to agree, or a
        // pupil could reach a closed lesson by another way.
        foreach (var (name, isOffered) in new[] { ("salma", false), ("huda", true) })
        {
            var (visitor, _) = await school.As(name);
            Assert.Equal(
                isOffered,
                (await visitor.Rows<UnitLessonRow>("getunitswithlesson-Custom", ("GradeId", "4"))).Any(row => row.Id == "942")
            );
            Assert.Equal(isOffered, (await visitor.Rows("getRevisionQus", ("lessonsID", "941,942"))).Any(row => row[0] == "942"));
            Assert.Equal(isOffered, (await visitor.Rows("getunitqus", ("unitid", "41"))).Any(row => row[0] == "942"));
        }
    }

    [Fact]
    public async Task A_pupils_home_has_every_column_that_its_screens_read()
    {
        var (visitor, id) = await school.As("salma");
        var information = await visitor.Rows(
            "getstudentinfo",
            ("stdID", id),
            ("AccountType", "3"),
            ("apkver", ProgramVersion.Installed),
            ("platform", "1")
        );
        // The reply has three rows of different kinds, and the widths check their order as well as
        // their columns.
        Assert.Equal([15, 2, 1], information.Select(row => row.Length));
        var pupil = new PupilRow(information[0]);
        Assert.Equal((id, "salma", "4", true), (pupil.Account, pupil.Username, pupil.Grade, pupil.IsNoStaff));
        Assert.Equal(["0"], information[2]);
        Assert.Equal(10, (await visitor.Rows("tryToSchoolsFeatures", ("schoolid", pupil.School)))[0].Length);
        // Rows with two or three columns are left out. What remains has to be the two headings and
        // the pupil's own row, in that order.
        foreach (var notification in new[] { "GetExamNotification", "GetEventNotification" })
            Assert.Equal(
                ["Notification_Data", "User_LeaderBoard_Data", id],
                (await visitor.Rows(notification, ("Accid", id), ("Studentid", id), ("token°", "-1")))
                    .Where(row => row.Length is not (2 or 3))
                    .Select(row => row[0])
            );
        Assert.Equal(11, (await visitor.Rows("GetStudentPointsAndLevel", ("StdID", id), ("GradeID", "4")))[0].Length);

        var units = await visitor.Rows("getunit", ("stdid", id), ("gardeid", "4"), ("token°", "-1"));
        Assert.Equal([1, 11, 1, 15, 1, 1], units.Select(row => row.Length));
        // Takes the unit's id from the row after the first heading, so the lessons belong to a
        // unit that this pupil is really shown.
        var lessons = await visitor.Rows("getlesson-Custom", ("stdid", id), ("unitid", units[1][0]), ("schoolID", "-1"));
        // No column may be empty, not even in a lesson without a practice; such a row is shorter
        // instead.
        Assert.All(lessons, row => Assert.DoesNotContain("", row));
        // lessons without a practice lack three columns; the last lesson has the questions on the whole unit
        Assert.Equal([1, 15, 1, 16, 16, 13, 1, 10, 1], lessons.Select(row => row.Length));
        var ofUnit = (await visitor.Rows("getunitqus", ("unitid", units[1][0]))).Length;
        // An ordinary lesson has at least one question but fewer than the unit, while the last
        // lesson must have exactly as many as the unit. The indexes follow the widths checked
        // above: 3 and 4 are lessons with a practice, 5 is the last lesson.
        Assert.InRange((await visitor.QuestionsOf(lessons[3][0])).Length, 1, ofUnit - 1);
        Assert.Equal(ofUnit, (await visitor.QuestionsOf(lessons[5][0])).Length);
        Assert.NotEmpty(await visitor.Rows("GetLessonPrepareQus", ("qusIDs", ""), ("lessonID", $"{lessons[3][0]},{lessons[4][0]}")));
        var practices = await visitor.Rows<PracticeRow>(
            "getexerciseresresult",
            ("stdid", id),
            ("lessonid", lessons[3][0]),
            ("type", "1"),
            ("grade", "4")
        );
        // The details have one row for each question of the practice, so their number must agree
        // with the practice's own count.
        Assert.Equal(practices[0].Questions, (await visitor.Rows("getExerciseDetails", ("exerciseID", practices[0].Id))).Length);
    }

    /// <summary>
    /// Each case has the caller, the table, the columns and the condition as the program sends
    /// them, and then the expected width and number of rows. {0} stands for the caller's id. With 0
    /// rows the expected list is empty, whatever the width: a read that finds nothing gives an
    /// empty reply and no error.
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
    public async Task The_general_read_knows_what_the_program_asks(
        string caller,
        string table,
        string columns,
        string condition,
        int width,
        int rows
    )
    {
        var visitor = school.Visitor();
        // Without a caller nobody signs in, so those cases show what can be read before signing
        // in.
        var id = caller == "" ? "" : await visitor.SignIn(caller);
        var read = await visitor.Rows("generalget", ("tableName", table), ("columns", columns), ("cond", condition.Replace("{0}", id)));
        Assert.Equal(Enumerable.Repeat(width, rows), read.Select(row => row.Length));
    }

    [Fact]
    public async Task Points_end_at_the_limit_and_begin_again_on_Sunday()
    {
        var (parent, id) = await school.As("ali");
        var child = await parent.AddChild(id, "a");
        // Sends a result of 20 questions for lesson 992 and puts spaces in place of the
        // separators, so that a whole reply can be compared at once. The seconds are different in
        // each new result, because a result that is the same in everything is taken for a
        // repetition.
        async Task<string> Run(int correct, int seconds) =>
            (await parent.Practise(child, 992, 20, correct, seconds)).Replace(Separators.Field, " ");

        Assert.Equal("0 17 0 success", await Run(17, 100));
        Assert.Equal("0 17 0 success", await Run(17, 100)); // the reply was lost, and the same result is sent again
        Assert.Equal("1 0 1 success", await Run(9, 101));
        Assert.Equal("1 30 0 success", await Run(20, 102));
        Assert.Equal("1 0 0 success", await Run(20, 103));
        Assert.StartsWith($"0{Separators.Field}10", await parent.Practise(child, 991, 10, 10)); // each lesson has a limit of its own
        // Five results were sent for this lesson, but the repeated one is stored once, which
        // leaves four. The last of them earned nothing and is stored all the same.
        Assert.Equal(4, (await parent.Rows("getexerciseresresult", ("stdid", child), ("lessonid", "992"), ("type", "1"))).Length);

        // Seven days always pass a Sunday, so the limit of the week before no longer applies and
        // 10 right answers earn 10 points again.
        school.Now = school.Now.AddDays(7);
        Assert.Equal("0 10 0 success", await Run(10, 104));
        var lessons = await parent.Rows("getlesson-Custom", ("stdid", child), ("unitid", "91"));
        // The lesson shows the latest result, 10 of 20, and not the better ones of the week
        // before.
        var last = new LessonRow(lessons.Single(row => row[0] == "992"));
        Assert.Equal((10, true), (last.Right, last.IsPassed)); // half is enough to pass
    }

    [Fact]
    public async Task Only_what_is_offered_earns_points()
    {
        var (teacher, id) = await school.As("huda");
        Assert.Equal("success", await teacher.Ask("InsertClosedSchoolLessons", ("schoolID", "1"), ("lessons", "942"), ("accID", id)));
        var (pupil, salma) = await school.As("salma");
        var lessons = await pupil.Rows("getlesson-Custom", ("stdid", salma), ("unitid", "41"));
        // The preparation's id is read from the row after its heading, because the reply mixes
        // several kinds of lessons.
        var preparation = LessonRow.Preparation(lessons.SkipWhile(row => row[0] != "LessonsPrepare_Data").ElementAt(1)).Id;
        // The reply is still a success, so the program doesn't treat the result as lost, but all
        // three numbers are 0.
        foreach (var lesson in new[] { 961, int.Parse(preparation), 7 }) // a lesson of another grade, a preparation, and a number without a lesson
            Assert.Equal("0 0 0 success", (await pupil.Practise(salma, lesson, 5, 5)).Replace(Separators.Field, " "));

        var grade = 4;
        // Sends a result in which each question was answered correctly and returns the second
        // column of the reply, the points earned. The questions are free to choose, so a test can
        // claim some that the lesson doesn't have. The grade is read from the variable above at
        // each call.
        async Task<string> Points(int type, string lessons, params int[] questions)
        {
            var reply = await pupil.Rows(
                "addexerciseresult",
                ("masterVals", $"{salma},9,{questions.Length},{questions.Length},0,'00:10',null,{type},{grade},null"),
                ("detailsVals", ValueList.Rows(questions.Select(question => ValueList.Row(question, "1", "1", "1", true, 1)))),
                ("lessonIDs", lessons)
            );
            return reply[0][1];
        }
        Assert.Equal("2", await Points(1, "941", 58, 59, 63, 7)); // the last two questions aren't in this lesson
        // Lesson 942 has been closed since the beginning of the test, yet its question earns a
        // point here.
        Assert.Equal("1", await Points(1, "942", 63)); // closed while somebody practised it
        Assert.Equal("2", await Points(1, "100082", 58, 63)); // questions on the whole unit
        // Question 63 counts this time, because the revision names its lesson 942, too. Only 7 is
        // in neither lesson, which leaves 3 points.
        Assert.Equal("3", await Points(2, "941,942", 58, 59, 63, 7)); // a revision
        Assert.Equal("30", await Points(2, "941,942", [.. Enumerable.Repeat(58, 30)])); // a revision has a limit of its own
        // The same question five times earns five points, so repetitions within one result count.
        // Lesson 941 still has room for them after the 30 points of the revision.
        Assert.Equal("5", await Points(1, "941", 60, 60, 60, 60, 60));
        // Points uses the new value from the next call on.
        grade = 6;
        Assert.Equal("2", await Points(2, "961", 58, 59)); // and each grade's revision has one, too

        // staff can see the pupil's revisions, too
        (string, string)[] revisions = [("stdid", salma), ("lessonid", "941"), ("type", "2"), ("grade", "4")];
        Assert.Equal(await pupil.Rows("getexerciseresresult", revisions), await teacher.Rows("getexerciseresresult", revisions));
    }

    [Fact]
    public async Task A_clock_that_was_wrong_harms_no_points_once_it_is_right()
    {
        var (parent, id) = await school.As("ali");
        var child = await parent.AddChild(id, "a");
        // Returns the whole row, so that a comparison covers each column and not just the points.
        async Task<string[]> Standing() => (await parent.Rows("GetStudentPointsAndLevel", ("StdID", child), ("GradeID", "9")))[0];
        await parent.Practise(child, 991, 10, 10);
        // Kept as the row that has to come back unchanged after each wrong clock.
        var standing = await Standing();

        var today = school.Now;
        // One clock is ahead and one behind. Under both the child must have no points, since the
        // points belong to the week in which they were earned.
        foreach (var wrong in new[] { today.AddYears(3), today.AddYears(-20) })
        {
            school.Now = wrong;
            await parent.SignIn("ali"); // sessions of three years ago are gone
            Assert.False(new PointsAndLevelRow(await Standing()).HasPoints);
            school.Now = today;
            // The session in use was opened under the wrong clock, so ali signs in once more
            // before the standing is read.
            await parent.SignIn("ali");
            Assert.Equal(standing, await Standing());
        }
        await parent.Practise(child, 992, 5, 5);
        // The 5 new points are added to the 10 from before the clock went wrong, which shows that
        // the week goes on as if nothing had happened.
        Assert.Equal("15", new PointsAndLevelRow(await Standing()).Points);
        school.Now = today.AddDays(7);
        var next = new PointsAndLevelRow(await Standing());
        Assert.Equal((false, 2), (next.HasPoints, next.Level)); // a new week, and the next level
    }

    [Fact]
    public async Task A_week_that_a_wrong_clock_opened_takes_its_levels_from_the_week_before()
    {
        var (parent, id) = await school.As("ali");
        var child = await parent.AddChild(id, "a");
        async Task<PointsAndLevelRow> Standing() =>
            (await parent.Rows<PointsAndLevelRow>("GetStudentPointsAndLevel", ("StdID", child), ("GradeID", "9")))[0];

        var today = school.Now;
        school.Now = today.AddDays(7);
        // This read has an effect of its own: it makes the server open next week before the child
        // has earned anything. The test needs it, although the reply itself only says that there
        // is no level yet.
        Assert.False((await Standing()).HasLevel);
        school.Now = today;
        await parent.Practise(child, 991, 10, 10);
        // The week has been opened already, but the 10 points earned since then must still count
        // for it. The child rises to level 2 just as if the week were seen for the first time.
        school.Now = today.AddDays(7);
        var risen = await Standing();
        Assert.Equal(("الكهرمان", 2), (risen.LevelName, risen.Level));
    }

    [Fact]
    public async Task The_best_rise_to_the_next_level_at_the_weeks_end()
    {
        var (parent, id) = await school.As("ali");
        var children = new List<string>();
        // The points are not in order, so the places 1, 3, 2 can't come from the order in which
        // the children were added. The child d never practises and has no place, which is shown as
        // 0.
        foreach (var (name, points) in new[] { ("a", 10), ("b", 6), ("c", 8), ("d", 0) })
        {
            children.Add(await parent.AddChild(id, name));
            if (points > 0)
                await parent.Practise(children[^1], 991, points, points);
        }
        // Reads one column of a child's standing. The tests below use column 7 for the place this
        // week, 4 for the place in the week before, 3 for the level's name and number, and 1 for
        // the points.
        async Task<string> Level(string child, int column) =>
            (await parent.Rows("GetStudentPointsAndLevel", ("StdID", child), ("GradeID", "9")))[0][column];
        // The requests may run at the same time, but Task.WhenAll returns the results in the order
        // of the children.
        Task<string[]> Levels(int column) => Task.WhenAll(children.Select(child => Level(child, column)));

        Assert.Equal(["1", "3", "2", "0"], await Levels(7));
        school.Now = school.Now.AddDays(7);
        // Only the best of the three who practised rises to level 2. The others stay at level 1,
        // and the child without points has no level name.
        Assert.Equal(["الكهرمان@2", "الصخر@1", "الصخر@1", "nodata@1"], await Levels(3));
        Assert.Equal(["1", "3", "2", "0"], await Levels(4)); // their places in the week before
        // Even the winner begins the new week without points, which is shown as -1 and not as 0.
        Assert.Equal("-1", (await Levels(1))[0]);
    }

    [Fact]
    public async Task Closed_lessons_show_to_the_schools_pupils()
    {
        var (teacher, id) = await school.As("huda");
        var lessons = await teacher.Rows("GetSchoolUnitsWithLessons-Custom", ("accID", id), ("schoolID", "1"));
        Assert.All(lessons, row => Assert.Equal(12, row.Length));
        Assert.Equal("success", await teacher.Ask("InsertClosedSchoolLessons", ("schoolID", "1"), ("lessons", "942"), ("accID", id)));
        var (pupil, salma) = await school.As("salma");
        // The closed lessons are at the end of the reply. Besides the lesson's id, the row carries
        // the name of the teacher who closed it, in the reader's language.
        Assert.Equal(
            ["942", "هدى السالم,4,1"],
            (await pupil.Rows("getlesson-Custom", ("stdid", salma), ("unitid", "41"), ("schoolID", "-1")))[^1]
        );
        // The list that is sent replaces the one before, so an empty list opens all lessons again.
        // Only the heading of the section then remains.
        Assert.Equal("success", await teacher.Ask("InsertClosedSchoolLessons", ("schoolID", "1"), ("lessons", ""), ("accID", id)));
        Assert.Equal(
            ["CloasedLessons_Data"],
            (await pupil.Rows("getlesson-Custom", ("stdid", salma), ("unitid", "41"), ("schoolID", "-1")))[^1]
        );
        // The school can take this right from its teachers. The same request from the same
        // teacher, which succeeded above, is now refused.
        school.Query("UPDATE schools SET teachers_close_lessons = 0");
        Assert.Equal(
            "error: not allowed",
            await teacher.Ask("InsertClosedSchoolLessons", ("schoolID", "1"), ("lessons", "942"), ("accID", id))
        );
    }

    [Fact]
    public async Task A_family_registers_and_looks_after_its_account()
    {
        var visitor = school.Visitor();
        // Builds the text of a new account from names and values with the program's separators. It
        // asks for type 6, an administrator's, and for an inactive account; the check of the
        // account further down shows that the server follows neither.
        string Record(string name, string email) =>
            string.Join(
                Separators.RecordField,
                new[]
                {
                    ("username", name),
                    ("password", AesEncryption.Encrypt("abc")),
                    ("email", email),
                    ("acctype", "6"),
                    ("isactive", "FALSE"),
                    ("country", "2"),
                }.Select(field => field.Item1 + Separators.RecordValue + field.Item2)
            );
        Assert.Equal(
            "success",
            await visitor.Ask("register", ("newAccountInfo°", Record("mona", "mona@home.example")), ("requireEmailActivation°", "true"))
        );
        // The refusal names the column that is already taken. Mona with a capital counts as the
        // same username, while the second request has a new name and fails on the email alone.
        Assert.Contains("accounts.username", await visitor.Ask("register", ("newAccountInfo°", Record("Mona", "other@home.example"))));
        Assert.Contains("accounts.email", await visitor.Ask("register", ("newAccountInfo°", Record("mona2", "mona@home.example"))));

        // The account works at once with the password that was sent encrypted, although activation
        // by email was requested.
        var id = await visitor.SignIn("mona", "abc");
        // for another account, mona's own name and address are taken, too
        Assert.Contains("accounts.username", await visitor.Ask("register", ("newAccountInfo°", Record("mona", "other@home.example"))));
        Assert.Contains("accounts.email", await visitor.Ask("register", ("newAccountInfo°", Record("mona2", "mona@home.example"))));
        // Children share the usernames of all accounts, so a parent can't give a child the name
        // that she uses herself. The reply is -1.
        Assert.Equal(
            "-1",
            await visitor.Ask(
                "addstudent",
                ("name", "Lina"),
                ("grade", "3"),
                ("id", id),
                ("pswd", "NULL"),
                ("avatar", "1"),
                ("username", "mona")
            )
        );
        // Turns the reply into a dictionary of names and values. ToDictionary throws if a name
        // occurs twice, so that would fail the test, too.
        var account = (await visitor.Ask("getaccountinfo", ("id", id)))
            .Split(Separators.Field)
            .ToDictionary(f => f.Split(Separators.NameValue)[0], f => f.Split(Separators.NameValue)[1]);
        Assert.Equal(12, account.Count);
        Assert.Equal(("1", "1", "2"), (account["acctype"], account["isactive"], account["country"])); // accounts that people register themselves are families
        // With the wrong old password nothing may change; the next request succeeds only because
        // the old password is still the first one.
        Assert.Equal(
            "currentpasswrong",
            await visitor.Ask(
                "changeaccountpassword",
                ("id°", id),
                ("oldPassword2°", AesEncryption.Encrypt("x")),
                ("newPassword°", AesEncryption.Encrypt("new"))
            )
        );
        Assert.Equal(
            "success",
            await visitor.Ask(
                "changeaccountpassword",
                ("id°", id),
                ("oldPassword2°", AesEncryption.Encrypt("abc")),
                ("newPassword°", AesEncryption.Encrypt("new"))
            )
        );
        // The username belongs to a pupil already, so the whole change is refused with 0.
        Assert.Equal("0", await visitor.Ask("setaccountdata", ("id°", id), ("username°", "salma"), ("email°", "mona@home.example")));
        // The plus and percent signs have a meaning of their own in encoded forms, so they show
        // whether the name arrives unharmed. The password is empty, which keeps the present one,
        // as the check of the password below confirms.
        Assert.Equal(
            "success",
            await visitor.Ask(
                "setaccountdata",
                ("id°", id),
                ("username°", "mona"),
                ("displayname°", "منى + 100%"),
                ("country°", "1"),
                ("password°", ""),
                ("avatar°", "1")
            )
        );
        Assert.Contains("منى + 100%", await visitor.Ask("getaccountinfo", ("id", id)));

        Assert.Equal("1", await visitor.Ask("CheckInternalPassword", ("accid", id), ("EncryptedPass°", AesEncryption.Encrypt("new"))));
        // The child is there to show that deleting a family's account removes its children as
        // well.
        await visitor.AddChild(id, "Dalal");
        Assert.Equal("success", await visitor.Ask("deletAccount", ("id", id)));
        // Deleting the account ends its open session at once, and signing in again fails with -2.
        Assert.Equal("error: session", await visitor.Ask("getaccountinfo", ("id", id)));
        Assert.Equal("-2", await visitor.Ask("checklogin", ("username°", "mona"), ("passwordEncrypted°", AesEncryption.Encrypt("new"))));
        // Searches everything that the school has stored, so that no copy of the names is left in
        // any place.
        Assert.DoesNotContain("منى +", school.Everything());
        Assert.DoesNotContain("Dalal", school.Everything());
    }

    [Fact]
    public async Task English_programs_read_English_names()
    {
        var (visitor, salma) = await school.As("salma");
        // The language belongs to the client, so only the replies after this line are in English.
        visitor.Language = "en";
        Assert.Equal("Amber", (await visitor.Rows<LevelRow>("TryGetJewelsName"))[1].Name);
        var pupil = (await visitor.Rows<PupilRow>("getstudentinfo", ("stdID", salma)))[0];
        Assert.Equal(("Salma Ibrahim", "A", "Cedar School"), (pupil.Name, pupil.ClassName, pupil.SchoolName));
    }

    /// <summary>In Arabic ح comes before د, in English D before H.</summary>
    [Theory]
    [InlineData("ar", "ح د")]
    [InlineData("en", "D H")]
    public async Task Classes_are_in_the_order_of_the_readers_language(string language, string names)
    {
        // د is inserted before ح, so the Arabic case can't pass merely by the order of insertion.
        // Grade 9 puts the two classes at the end of the list, where TakeLast finds them.
        school.Query("INSERT INTO classes (school_id, grade, name, english_name) VALUES (1, 9, 'د', 'D'), (1, 9, 'ح', 'H')");
        var (admin, _) = await school.As("admin");
        admin.Language = language;
        var classes = await admin.Rows<ClassRow>("GetAllClasses", ("accountType", "4"), ("schoolid", "1"));
        Assert.Equal(names, string.Join(' ', classes.TakeLast(2).Select(row => row.Name)));
    }

    /// <summary>The reply has a hyphen between a skill's name and its grade, so a hyphen in the name is sent as another character.</summary>
    [Fact]
    public async Task A_skills_name_may_have_a_hyphen()
    {
        var (visitor, salma) = await school.As("salma");
        visitor.Language = "en";
        // The pattern with var always matches and only gives the row a name, so that both columns
        // can be taken from one query.
        var (id, grade) = school.Query("SELECT id, grade FROM skills ORDER BY id LIMIT 1")[0] is var first ? (first[0], first[1]) : default;
        school.Query($"UPDATE skills SET english_name = 'Four-digit numbers' WHERE id = {id}");
        var skill = (await visitor.Rows<SkillRow>("getCategorySkills", ("SkillCatID", id), ("StdID", salma)))[0];
        // The hyphen arrives as U+2011, the non-breaking hyphen, which looks the same but doesn't
        // separate. With an ordinary one, the text after Four would be taken for the grade.
        Assert.Equal(("Four\u2011digit numbers", grade), (skill.Name, skill.Grade));
    }

    [Fact]
    public async Task Parents_change_how_a_child_signs_in_and_take_it_away()
    {
        var (parent, ali) = await school.As("ali");
        // Reads the second of ali's children afresh at each call, so the checks see what the last
        // change has stored.
        async Task<ChildRow> Noor() => (await parent.Rows<ChildRow>("getstudents", ("accid", ali)))[1];
        var noor = (await Noor()).Id;
        Task<string> Edit(string username, string password) =>
            parent.Ask(
                "editstudent",
                ("accid", ali),
                ("studId", noor),
                ("name", "نور"),
                ("grade", "3"),
                ("pswd", password),
                ("avatar", "1"),
                ("username", username)
            );
        // An empty password leaves the present one as it is, so the child signs in under the new
        // username with the password from before.
        Assert.Equal("success", await Edit("noor7", ""));
        await school.Visitor().SignIn("noor7");
        // The password has Arabic letters, which must survive the encryption and the comparison at
        // sign-in.
        Assert.Equal("success", await Edit("noor7", AesEncryption.Encrypt("أسد")));
        await school.Visitor().SignIn("noor7", "أسد");
        // ChildRow.NoPassword removes the password, unlike the empty text above, while an empty
        // username takes the username away. After that the child has neither.
        Assert.Equal("success", await Edit("", ChildRow.NoPassword));
        Assert.Equal(("", false), ((await Noor()).Username, (await Noor()).HasPassword));
    }

    [Fact]
    public async Task A_child_keeps_both_names_until_it_gets_another()
    {
        var (parent, ali) = await school.As("ali");
        // Sets the language and then reads the name. The setting stays, so after the first round
        // the next change is sent by a program in English.
        async Task<string> Name(string language)
        {
            parent.Language = language;
            return (await parent.Rows<ChildRow>("getstudents", ("accid", ali)))[1].Name;
        }
        var noor = (await parent.Rows<ChildRow>("getstudents", ("accid", ali)))[1].Id;
        // The first name given equals the child's present English name, so the Arabic one is kept
        // beside it. The second is new and replaces the names in both languages.
        foreach (var (given, arabic, english) in new[] { ("Noor", "نور", "Noor"), ("نوران", "نوران", "نوران") })
        {
            Assert.Equal(
                "success",
                await parent.Ask(
                    "editstudent",
                    ("accid", ali),
                    ("studId", noor),
                    ("name", given),
                    ("grade", "3"),
                    ("pswd", "NULL"),
                    ("avatar", "1"),
                    ("username", "")
                )
            );
            Assert.Equal((arabic, english), (await Name("ar"), await Name("en")));
        }
    }

    [Fact]
    public async Task Solutions_are_written_once_for_all_questions_they_suit()
    {
        var (visitor, _) = await school.As("ali"); // ali has no exam that would hide solutions
        // Asks for four questions at once and joins the question's number, its state and the text
        // of each solution. Question 61 has no solution and simply has no row.
        async Task<IEnumerable<string>> Solutions() =>
            (await visitor.Rows("GetQusSolutions", ("qusIDs", "58,59,60,61"))).Select(row => $"{row[1]} {row[2]} {row[3]}");
        // These parts are instructions for the program and not text to read, so they must arrive
        // unchanged, with their placeholders, in both languages.
        const string named = "[let result = 5]",
            condition = "[if (@x0@ > 1) and (@result@ = 5)]";
        // The same text is returned for both states of question 59 and for question 60, each in a
        // row of its own, so the reader needs to know nothing of how it is shared.
        Assert.Equal(
            [
                $"58 1 أجمع{Separators.SolutionStep}{named}{Separators.SolutionStep}{condition}الناتج @result@",
                "59 1 أعدّ",
                "59 2 أعدّ",
                "60 1 أعدّ",
            ],
            await Solutions()
        );
        visitor.Language = "en";
        Assert.Equal(
            $"58 1 Add{Separators.SolutionStep}{named}{Separators.SolutionStep}{condition}It is @result@",
            (await Solutions()).First()
        );
    }
}
