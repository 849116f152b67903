using System.Net;
using Microsoft.AspNetCore.Http;

namespace Vantoq.Server.Tests;

/// <summary>Requests of attackers who know the protocol, and want what isn't theirs.</summary>
public class AttackTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    // karim teaches adam, not salma; omar sits beside salma
    public static TheoryData<string, string, string> Forbidden =>
        new()
        {
            { "", "getunit", "stdid=salma&gardeid=4" },
            { "", "DateNow", "" },
            { "salma", "getstudentinfo", "stdID=omar&AccountType=3" },
            { "salma", "getaccountinfo", "id=admin" },
            { "salma", "getunit", "stdid=omar&gardeid=4" },
            { "salma", "getlesson-Custom", "stdid=omar&unitid=41" },
            { "salma", "getexerciseresresult", "stdid=omar&lessonid=941&type=1" },
            { "salma", "GetStudentPointsAndLevel", "StdID=omar&GradeID=4" },
            { "salma", "changestudentpassword", "accid=omar&pass=AAAA" },
            { "salma", "setaccountdata", "id=salma&password=AAAA" },
            { "huda", "setaccountdata", "id=huda&password=AAAA" },
            { "ali", "setaccountdata", "id=ali&password=AAAA" }, // ali's account has a parental lock
            { "salma", "deletAccount", "id=omar" },
            {
                "salma",
                "addexerciseresult",
                "masterVals=omar,1,1,1,0,'00:10',null,1,4,null&detailsVals=58,'1','1','1',True,1&lessonIDs=941"
            },
            { "salma", "SetStudentLevel", "StudentID=omar&Level=4" },
            { "salma", "changeaccountpasswordAdmin", "id=omar&newPassword=AAAA" },
            { "salma", "InsertClosedSchoolLessons", "schoolID=1&lessons=941&accID=salma" },
            { "salma", "addstudent", "name=x&grade=4&id=salma&pswd=NULL&avatar=0&username=" },
            { "salma", "getsimilaraccounts", "fieldNameToCheck=country&fieldValueToMatch=1&fieldNameToReturn=id" },
            { "salma", "getteacherstudentsinfo", "parentid=salma&startDate=all&endDate=now" },
            { "huda", "getteacherstudentsinfo", "parentid=karim&startDate=all&endDate=now" },
            { "huda", "getteacherstudentsinfo", "parentid=huda&startDate=2026-01-01' OR 1&endDate=now" },
            { "karim", "SetStudentLevel", "StudentID=salma&Level=4" },
            { "karim", "changeaccountpasswordAdmin", "id=salma&newPassword=AAAA" },
            { "huda", "changeaccountpasswordAdmin", "id=admin&newPassword=AAAA" },
            { "huda", "InsertClosedSchoolLessons", "schoolID=2&lessons=941&accID=huda" },
            { "looker", "InsertClosedSchoolLessons", "schoolID=1&lessons=941&accID=looker" },
            { "looker", "SetStudentLevel", "StudentID=salma&Level=4" },
            { "ali", "setaccountdata", "id=ali&username=ali&displayname=x&internalpass=AAAA" },
            { "ali", "setaccountdata", "id=ali&username°=sal\u200Cma" },
            { "ali", "setaccountdata", "id=ali&username°=salma\U000E0061" },
            { "ali", "setaccountdata", "id=ali&username°=<color=red>mona" },
            { "ali", "setaccountdata", "id=ali&username°=mona\u2028huda" },
            { "", "register", "newAccountInfo°=username__^__sal\u200Bma__#__password__^__AAAA" },
            { "", "register", "newAccountInfo°=username__^__mona__#__password__^__AAAA__#__displayname__^__" + new string('d', 101) },
            {
                "",
                "sendNote",
                "tableName=support&columns=accid,name,phonenumber,email,msg&vals=1,'a','b','c','" + new string('d', 30_000) + "'"
            },
            { "ali", "addstudent", "id=ali&grade=4&pswd=NULL&name=\u200B" }, // the name is an invisible character
            { "ali", "getstudentinfo", "stdID=salma&AccountType=3" },
            { "ali", "deletestudent", "studentid=salma" },
            { "ali", "editstudent", "accid=ali&studId=salma&name=x&grade=4&pswd=NULL&avatar=0&username=" },
            { "salma", "getunit", "stdid=1 OR 1=1&gardeid=4" },
            { "salma", "getunit", "stdid=99999999999999999999&gardeid=4" },
            { "salma", "getunit", "stdid=salma&gardeid=4; DROP TABLE units" },
            { "salma", "getRevisionQus", "lessonsID=941) OR (1=1" },
            { "salma", "generalget", "tableName=accounts&columns=username,password_hash&cond=" },
            { "salma", "generalget", "tableName=sqlite_master&columns=sql&cond=" },
            { "salma", "generalget", "tableName=questions&columns=id,qusid,IsPublished,difficulty&cond=Where lessonid = 1 OR 1 = 1" },
            { "salma", "generalget", "tableName=questions&columns=id,qusid,IsPublished,difficulty&cond=Where lessonid = (SELECT 1)" },
            { "salma", "generalget", "tableName=questions, accounts&columns=id,qusid,IsPublished,difficulty&cond=Where lessonid = 1" },
            { "salma", "generalget", "tableName=usersroles&columns=schoolid,name,ImgPath&cond=where accid = admin and roleid = 3" },
            { "huda", "generalget", $"tableName=support&columns={SupportMessage.Columns}&cond=" }, // messages in which people ask for help
            { "salma", "generaladd", "tableName=accounts&columns=username&vals='x'" },
            { "salma", "sendNote", "tableName=accounts&columns=accid,name,phonenumber,email,msg&vals=1,'a','b','c','d'" },
            {
                "salma",
                "sendNote",
                "tableName=support&columns=accid,name,phonenumber,email,msg&vals=1,'a','b','c',(SELECT password_hash FROM accounts)"
            },
            { "salma", "addexerciseresult", "masterVals=salma,1,1,1,0,'00:10',(SELECT 1),1,4,null&detailsVals=&lessonIDs=941" },
            {
                "salma",
                "addexerciseresult",
                "masterVals=salma,900,30,30,0,'00:10',null,1,4,null&detailsVals=58,'1','1','1',True,1&lessonIDs=941"
            },
            // too many answers: a question can be answered only twice
            {
                "salma",
                "addexerciseresult",
                "masterVals=salma,0,1,1,0,'00:10',null,1,4,null&detailsVals=58,'','','',True,1?58,'','','',True,1?58,'','','',True,1&lessonIDs=941"
            },
            { "salma", "addexerciseresult", "masterVals=salma,0,1001,0,1001,'00:10',null,1,4,null&detailsVals=&lessonIDs=941" },
            // a made-up mark in an exam
            {
                "salma",
                "addexerciseresult",
                "masterVals=salma,900,1,1,0,'00:10',null,1,4,1&detailsVals=58,'1','1','1',True,1&lessonIDs=941"
            },
            { "salma", "nothing", "" },
        };

    [Theory, MemberData(nameof(Forbidden))]
    public async Task A_forbidden_request_is_refused_and_changes_nothing(string caller, string script, string fields)
    {
        // an administrator who only looks, and a family with a lock
        Query(
            $"UPDATE accounts SET username = 'looker', type = 7 WHERE username = 'rania'; UPDATE accounts SET internal_hash = 'BBBB' WHERE username = 'ali'"
        );
        var visitor = school.Visitor();
        if (caller != "")
            await visitor.SignIn(caller);
        var before = Everything();
        var form = fields.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(field => field.Split('=', 2));
        var reply = await visitor.Ask(script, [.. form.Select(field => (field[0], WithIds(field[1])))]);
        Assert.Matches(@"^error: [\w ]+$", reply);
        Assert.Equal(before, Everything());
        Assert.Empty(school.Log);
    }

    string WithIds(string value) =>
        Query("SELECT username, id FROM accounts WHERE username IS NOT NULL")
            .Aggregate(value, (text, account) =>
                System.Text.RegularExpressions.Regex.Replace(text, $@"(?<!\w){account[0]}(?!\w)", account[1])
            );

    [Fact]
    public async Task Another_pupils_practice_stays_closed()
    {
        var (salma, _) = await school.As("salma");
        var (omar, _) = await school.As("omar");
        var practice = Query("SELECT id FROM practices WHERE pupil_id = (SELECT id FROM accounts WHERE username = 'omar')")[0][0];
        Assert.Equal("error: not allowed", await salma.Ask("getExerciseDetails", ("exerciseID", practice)));
        Assert.NotEmpty(await omar.Rows("getExerciseDetails", ("exerciseID", practice)));
    }

    [Theory]
    [InlineData("x'); DROP TABLE accounts; --")]
    [InlineData(@"Error analysis \nu ""q"" \' 100%")]
    [InlineData("a$#@(_fields_separator_*&%^b")]
    public async Task What_people_write_is_stored_as_they_wrote_it(string name)
    {
        var (parent, id) = await school.As("ali");
        Assert.Equal(
            "success",
            await parent.Ask("addstudent", ("name", name), ("grade", "4"), ("id", id), ("pswd", "NULL"), ("avatar", "1"), ("username", ""))
        );
        Assert.Equal(
            "success",
            await parent.Ask(
                "sendNote",
                ("tableName", "support"),
                ("columns", "accid,name,phonenumber,email,msg"),
                ("vals", $"{id},{ValueList.Row("a", "b", "c", name)}"),
                ("supportEmail", "thief@elsewhere.example")
            )
        );
        Assert.Equal(name, Query("SELECT display_name FROM accounts ORDER BY id DESC LIMIT 1")[0][0]);
        Assert.Equal(name, Query("SELECT text FROM notes")[0][0]);
        // the program reads the name as one field, and can send it back unchanged
        var read = (await parent.Rows("getstudents", ("accid", id)))[^1];
        Assert.Equal(10, read.Length);
        Assert.Equal(
            "0",
            await parent.Ask(
                "addstudent",
                ("name", name.Contains("separator") ? name : read[1]),
                ("grade", "4"),
                ("id", id),
                ("pswd", "NULL"),
                ("avatar", "1"),
                ("username", "")
            )
        );
    }

    [Fact]
    public async Task A_name_keeps_to_its_line()
    {
        var (parent, ali) = await school.As("ali");
        await parent.AddChild(ali, "\u202Ezain\n\0<color=#FFFFFF>\u2067ali </b>");
        Assert.Equal("zain  ali", (await parent.Rows<ChildRow>("getstudents", ("accid", ali)))[^1].Name);
    }

    /// <summary>A child at the family's computer has the parents' session, and so has anybody who finds the program open.</summary>
    [Fact]
    public async Task A_session_alone_takes_no_account_over()
    {
        var (child, id) = await school.As("ali");
        (string, string)[] With(string field, string value) => [("id", id), ("accid", id), (field, value)];
        (string Script, (string, string)[] Fields)[] changes =
        [
            ("setinternalpassword", With("password°", Cipher("lock"))),
            ("setaccountdata", With("internalpass°", Cipher("lock"))),
            ("setaccountdata", With("password°", Cipher("new"))),
            ("setaccountdata", With("username°", "thief")),
            ("setaccountdata", With("email°", "thief@home.example")),
            ("OrdinaryLinking", With("password°", Cipher("new"))),
            ("deletAccount", [("id", id)]),
        ];
        // a child's own password doesn't open the parental lock
        Assert.Equal(
            "success",
            await child.Ask("addstudent", ("id", id), ("name", "zain"), ("grade", "4"), ("pswd", Cipher("7")), ("avatar", "1"))
        );
        var zain = (await child.Rows("getstudents", ("accid", id)))[^1][0];
        Assert.Equal("1", await child.Ask("CheckInternalPassword", ("accid", zain), ("EncryptedPass°", Cipher("7"))));
        var before = Everything();
        foreach (var (script, fields) in changes)
            Assert.Equal("error: the lock is closed", await child.Ask(script, fields));
        Assert.Equal(before, Everything());

        Task<string> Open(Visitor visitor, string password) => visitor.Ask("CheckInternalPassword", With("EncryptedPass°", password));
        var (parent, _) = await school.As("ali");
        foreach (var visitor in new[] { parent, child }) // the first password opens the lock, even if children know it
            Assert.Equal("1", await Open(visitor, Cipher("1234")));
        Assert.Equal("success", await parent.Ask(changes[0].Script, changes[0].Fields));
        Assert.Equal("error wrongpass", await Open(child, Cipher("1234")));
        Assert.Equal("error: the lock is closed", await child.Ask(changes[0].Script, changes[0].Fields));
        Assert.Equal("1", await Open(parent, Cipher("lock")));
        foreach (var (script, fields) in changes)
            Assert.Equal("success", await parent.Ask(script, fields));
    }

    /// <summary>Nothing in the school's database or in a reply can be used to sign in.</summary>
    [Fact]
    public async Task Nothing_that_is_stored_is_sent_or_taken_as_a_password()
    {
        var stored = Query("SELECT password_hash FROM accounts WHERE username = 'ali'")[0][0];
        foreach (var given in new[] { stored, stored.Split(' ')[^1], "", Cipher("") })
            Assert.Equal("-3", await school.Visitor().Ask("checklogin", ("username°", "ali"), ("passwordEncrypted°", given)));
        school.Now = school.Now.AddMinutes(1);
        var (parent, id) = await school.As("ali");
        var (pupil, salma) = await school.As("salma");
        var replies =
            await parent.Ask("getaccountinfo", ("id", id))
            + await parent.Ask("getstudents", ("accid", id))
            + await pupil.Ask("getstudentinfo", ("stdID", salma));
        Assert.DoesNotContain(stored, replies);
        Assert.DoesNotContain(Cipher("1234"), replies);
    }

    [Theory]
    [InlineData("changeaccountpassword", "oldPassword2°", "success")]
    [InlineData("CheckInternalPassword", "EncryptedPass°", "1")]
    [InlineData("changeemail", "password°", "success")]
    public async Task Every_script_counts_wrong_passwords(string script, string field, string right)
    {
        var (visitor, id) = await school.As("ali");
        Task<string> Try(string password) =>
            visitor.Ask(
                script,
                ("id", id),
                ("accid", id),
                ("email°", "ali@home.example"),
                ("newPassword°", Cipher("new")),
                (field, Cipher(password))
            );
        for (int i = 0; i < 26; i++)
            Assert.Contains("wrong", await Try($"{i}"));
        Assert.StartsWith("error: too many", await Try("1234"));
        school.Now = school.Now.AddHours(1);
        Assert.Equal(right, await Try("1234"));
    }

    [Fact]
    public async Task A_pupil_of_a_school_keeps_its_name()
    {
        var (pupil, id) = await school.As("omar");
        await pupil.Ask("setaccountinfo", ("id", id), ("info°", "displayname__^__Salma"));
        await pupil.Ask("setaccountdata", ("id°", id), ("displayname°", "Salma"));
        Assert.DoesNotContain("Salma", Query($"SELECT display_name || english_name FROM accounts WHERE id = {id}")[0][0]);
    }

    [Theory]
    [InlineData("'999999999999999:00'", "23:59:59")]
    [InlineData("'-10:00'", "00:00:00")]
    public async Task A_forged_time_spoils_no_history(string time, string shown)
    {
        var (pupil, id) = await school.As("salma");
        await pupil.Ask(
            "addexerciseresult",
            ("masterVals", $"{id},1,1,1,0,{time},null,1,4,null"),
            ("detailsVals", "58,'1','1','1',True,1"),
            ("lessonIDs", "941")
        );
        Query("UPDATE practices SET seconds = seconds * 1000000 WHERE id = (SELECT max(id) FROM practices)"); // as earlier versions stored them
        Assert.Equal(
            shown,
            (await pupil.Rows<PracticeRow>("getexerciseresresult", ("stdid", id), ("lessonid", "941"), ("type", "1")))[0].Time
        );
    }

    [Theory]
    [InlineData("UPDATE accounts SET active = 0 WHERE username = 'salma'")]
    [InlineData("UPDATE classes SET active = 0")]
    [InlineData("UPDATE sessions SET last_used = '2025-01-01 00:00:00'")]
    [InlineData("")]
    public async Task A_session_ends_with_its_reason(string change)
    {
        var (visitor, id) = await school.As("salma");
        Assert.NotEmpty(await visitor.Rows("getstudentinfo", ("stdID", id)));
        if (change == "")
            await visitor.Ask("signout");
        else
            Query(change);
        Assert.Equal("error: session", await visitor.Ask("getstudentinfo", ("stdID", id)));
    }

    /// <summary>The program takes every reply that contains "error" for a failure.</summary>
    [Fact]
    public async Task A_schools_name_keeps_nobody_out()
    {
        Query("UPDATE schools SET name = 'Errorless Learning!'");
        var reply = await school.Visitor().Ask("checklogin", ("username°", "salma"), ("passwordEncrypted°", AesEncryption.Encrypt("1234")));
        Assert.DoesNotContain("error", reply, StringComparison.OrdinalIgnoreCase);
        Assert.Equal(8, reply.Split('!').Length);
    }

    [Fact]
    public void A_name_of_a_million_signs_holds_nobody_up()
    {
        var start = System.Diagnostics.Stopwatch.GetTimestamp();
        Assert.Throws<Refusal>(() => UserText.Name(string.Concat(Enumerable.Repeat("<b", 1_000_000))));
        Assert.InRange(System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalSeconds, 0, 5);
    }

    [Fact]
    public async Task Ten_megabytes_are_refused_in_one_line()
    {
        var (visitor, id) = await school.As("salma");
        Assert.Equal(
            "error: too much text",
            await visitor.Ask("getunit", ("stdid", id), ("gardeid", "4"), ("token°", new string('a', 10 << 20)))
        );
        Assert.NotEmpty(await visitor.Rows("getunit", ("stdid", id), ("gardeid", "4")));
        // the limit is lower before signing in
        Assert.Equal("error: too much text", await school.Visitor().Ask("versioncheck2", ("devicetype", new string('a', 100_000))));
        // an ended session is named first, because the program then signs in and sends the request again
        visitor.Session = "gone";
        Assert.Equal("error: session", await visitor.Ask("getunit", ("stdid", id), ("gardeid", "4"), ("token°", new string('a', 100_000))));
    }

    [Fact]
    public async Task Whoever_sends_very_much_is_stopped_and_nobody_else()
    {
        var (salma, id) = await school.As("salma");
        Task<string> Send() => salma.Ask("getunit", ("stdid", id), ("gardeid", "4"), ("token°", new string('a', 1_000_000)));
        for (int i = 0; i < 3; i++)
            Assert.DoesNotContain("error", await Send());
        Assert.Equal("error: too much text, try again later", await Send());
        await school.As("omar");
        school.Now = school.Now.AddSeconds(61);
        Assert.DoesNotContain("error", await Send());
        Assert.Contains($"account {id}", Assert.Single(school.Log));
    }

    [Fact]
    public async Task One_family_uses_up_nothing_of_another_one()
    {
        async Task<(Visitor, string)> Family(string name)
        {
            Assert.Equal(
                "success",
                await school
                    .Visitor()
                    .Ask("register", ("newAccountInfo°", $"username__^__{name}__#__password__^__{AesEncryption.Encrypt("1234")}"))
            );
            return await school.As(name);
        }
        static Task<string> Send((Visitor Visitor, string Id) family) =>
            family.Visitor.Ask("getaccountinfo", ("id", family.Id), ("more°", new string('a', 1_000_000)));
        var (first, second) = (await Family("first"), await Family("second"));
        for (int i = 0; i < 3; i++)
            Assert.DoesNotContain("error", await Send(first));
        Assert.StartsWith("error: too much text", await Send(first));
        Assert.DoesNotContain("error", await Send(second));
    }

    /// <summary>What is sent may be stored, and nobody looks at the disk each day.</summary>
    [Theory]
    [InlineData(null, 50)]
    [InlineData("families at 192.0.2.7", 400)] // anybody can register any number of families
    public void Nobody_fills_the_disk_in_some_days(string? families, long megabytes)
    {
        var limits = new Limits(school.Log.Add);
        long SentIn(int day)
        {
            long taken = 0;
            for (int minute = 0; minute < 24 * 60; minute++)
            for (int one = 0; one < 40; one++)
                if (limits.TakesFrom(new(families == null ? 1 : one, families), Body.Large, school.Now.AddDays(day).AddMinutes(minute)))
                    taken++;
            return taken;
        }
        Assert.All([0, 1], day => Assert.InRange(SentIn(day), 10, megabytes));
    }

    [Theory]
    [InlineData("192.0.2.7", "192.0.2.7")]
    [InlineData("::ffff:192.0.2.7", "192.0.2.7")] // the same address, as a server with IPv6 sees it
    [InlineData("2001:db8:1:2:3:4:5:6", "2001:db8:1:2::")]
    public void Limits_count_a_whole_network_as_one_where_addresses_cost_nothing(string address, string key) =>
        Assert.Equal(key, Sender.ClientAddressOf(new DefaultHttpContext { Connection = { RemoteIpAddress = IPAddress.Parse(address) } }));

    [Fact]
    public async Task Nobody_floods_the_messages_for_help()
    {
        Task<string> Write(Visitor visitor, string text) =>
            visitor.Ask(
                "sendNote",
                ("tableName", "support"),
                ("columns", "accid,name,phonenumber,email,msg"),
                ("vals", ValueList.Row(205, "Mona", "", "", text))
            );
        var guest = school.Visitor();
        for (int i = 0; i < 60; i++)
            Assert.Equal("success", await Write(guest, "Nonsense"));
        Assert.StartsWith("error: too many notes", await Write(guest, "Nonsense"));
        Assert.Equal("success", await Write(guest, SupportMessage.FaultBeginning + "PC"));
        Assert.Equal("success", await Write((await school.As("huda")).Visitor, "My pupils can't sign in"));
        school.Now += TimeSpan.FromHours(1);
        Assert.Equal("success", await Write(guest, "I can't sign in"));
    }

    [Fact]
    public async Task What_people_write_stays_in_sight_however_many_faults_programs_tell()
    {
        var (admin, id) = await school.As("admin");
        school.Query(
            $"""
            WITH RECURSIVE n(i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM n WHERE i < 1500)
            INSERT INTO notes (account_id, name, phone, email, text, at)
                SELECT {id}, 'x', '', '', iif(i = 0, 'I can''t sign in', '{SupportMessage.QuestionFaultBeginning}' || i), '2026-01-01 08:00:00' FROM n
            """
        );
        var read = await admin.Rows(
            "generalget",
            ("tableName", SupportTables.General),
            ("columns", SupportMessage.Columns),
            ("cond", Conditions.None)
        );
        List<string> texts = [.. read.Select(row => new SupportMessage(row).Message)];
        Assert.Equal(SupportMessage.QuestionFaultBeginning + "1500", texts[0]);
        Assert.Contains("I can't sign in", texts);
    }

    /// <summary>Somebody could write "I'm Huda, please send my new password to this number". Administrators have to see who really writes.</summary>
    [Fact]
    public async Task Nobody_writes_for_help_as_somebody_else()
    {
        foreach (var visitor in new[] { (await school.As("salma")).Visitor, school.Visitor() })
            Assert.Equal(
                "success",
                await visitor.Ask(
                    "sendNote",
                    ("tableName", "support"),
                    ("columns", "accid,name,phonenumber,email,msg"),
                    ("vals", ValueList.Row(1, "huda", "", "", "I need a new password"))
                )
            );
        var read = await (await school.As("admin")).Visitor.Rows(
            "generalget",
            ("tableName", SupportTables.General),
            ("columns", SupportMessage.Columns),
            ("cond", Conditions.None)
        );
        Assert.Equal(
            [("huda", false), ("salma", true)],
            read.Take(2).Select(row => new SupportMessage(row)).Select(message => (message.Username, message.IsFromAccount))
        );
    }

    /// <summary>Anybody can send thousands of answers. If a report on them took half a minute, a few dozen requests would stop the whole school's server.</summary>
    [Fact]
    public async Task Thousands_of_answers_are_looked_through_once_whatever_is_asked_about_them()
    {
        var (salma, id) = await school.As("salma");
        var practice = school.Query($"SELECT min(id) FROM practices WHERE pupil_id = {id}")[0][0];
        school.Query(
            $"""
            CREATE TEMP TABLE many AS WITH RECURSIVE n(i) AS (SELECT 5000 UNION ALL SELECT i + 1 FROM n WHERE i < 35000) SELECT i FROM n;
            INSERT INTO skills SELECT i, i, i, 4 FROM many WHERE i < 5400;
            INSERT INTO questions (id, number, lesson_id, skill_id, difficulty) SELECT i, i, 941, i, 1 FROM many WHERE i < 5400;
            INSERT INTO lesson_needs SELECT 941, i FROM many WHERE i < 5400;
            INSERT INTO practice_answers (practice_id, position, number, drawn_values, answer, correct_answer, is_correct, method) SELECT {practice}, i, 5000 + i % 400, '', '', '', i % 2, 1 FROM many
            """
        );
        var reply = await salma
            .Ask("GetPrepareExerciseResults", ("stdid", id), ("lessonid", "941"), ("resultLessonID", "941"))
            .WaitAsync(TimeSpan.FromSeconds(5), TestContext.Current.CancellationToken);
        Assert.Contains($"{Separators.Field}100{Separators.Row}", reply);
    }

    /// <summary>Requests that never end take all places of one account, and more than its address has.</summary>
    [Fact]
    public async Task Whoever_never_ends_his_text_keeps_nobody_out()
    {
        var (salma, _) = await school.As("salma");
        var address = new Uri(school.Server.Address);
        var lines = new List<System.Net.Sockets.TcpClient>();
        foreach (var session in Enumerable.Repeat("", 20).Concat(Enumerable.Repeat($"{Separators.SessionHeader}: {salma.Session}\r\n", 5)))
        {
            var begun = System.Text.Encoding.ASCII.GetBytes(
                $"POST {address.AbsolutePath}/getunit.php HTTP/1.1\r\nHost: x\r\n"
                    + $"{session}Content-Type: application/x-www-form-urlencoded\r\nContent-Length: 60000\r\n\r\nstdid="
            );
            lines.Add(new(address.Host, address.Port));
            await lines[^1].GetStream().WriteAsync(begun, TestContext.Current.CancellationToken);
        }
        var (omar, id) = await school.As("omar").WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken);
        Assert.EndsWith(
            "success",
            await omar.Practise(id, 941, 10, 8).WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken)
        );
        lines.ForEach(line => line.Dispose());
    }

    [Fact]
    public async Task A_thousand_idle_connections_keep_nobody_out()
    {
        var address = new Uri(school.Server.Address);
        var lines = Enumerable.Range(0, 1001).Select(_ => new System.Net.Sockets.TcpClient(address.Host, address.Port)).ToList();
        await school.As("salma");
        var hasEnded = false; // the server closes the oldest connection
        try
        {
            hasEnded = await lines[0].GetStream().ReadAsync(new byte[1], TestContext.Current.CancellationToken) == 0;
        }
        catch (IOException)
        {
            hasEnded = true;
        }
        Assert.True(hasEnded);
        lines.ForEach(line => line.Dispose());
    }

    [Fact]
    public async Task Whoever_asks_many_things_at_once_gets_all_answers()
    {
        var (salma, id) = await school.As("salma");
        Assert.All(await Task.WhenAll(Enumerable.Range(0, 20).Select(_ => salma.Ask("getunit", ("stdid", "1")))), reply =>
            Assert.StartsWith("error", reply)
        );
        Assert.All(await Task.WhenAll(Enumerable.Range(1, 20).Select(i => salma.Practise(id, 941, 10, 8, i))), reply =>
            Assert.EndsWith("success", reply)
        );
    }

    [Fact]
    public async Task Another_alphabet_in_the_header_changes_nothing()
    {
        using var http = new HttpClient();
        using var form = new ByteArrayContent("devicetype=1"u8.ToArray());
        form.Headers.Add("Content-Type", "application/x-www-form-urlencoded; charset=utf-7");
        var reply = await http.PostAsync($"{school.Server.Address}/versioncheck2.php", form, TestContext.Current.CancellationToken);
        Assert.StartsWith(ProgramVersion.Installed, await reply.Content.ReadAsStringAsync(TestContext.Current.CancellationToken));
        Assert.Empty(school.Log);
    }

    [Fact]
    public async Task Many_wrong_passwords_cost_a_minute_each()
    {
        var visitor = school.Visitor();
        Task<string> Try(string password) =>
            visitor.Ask("checklogin", ("username°", "salma"), ("passwordEncrypted°", AesEncryption.Encrypt(password)));
        for (int i = 0; i < 26; i++)
            Assert.Equal("-3", await Try($"{i}"));
        Assert.StartsWith("error: too many", await Try("1234"));
        if (!OperatingSystem.IsMacOS())
            await school.Visitor(isElsewhere: true).SignIn("salma"); // macOS has only one local address
        school.Now = school.Now.AddSeconds(61);
        Assert.Contains("!", await Try("1234"));
    }

    /// <summary>A whole school can have one address, and an attacker can make up any number of computer names.</summary>
    [Fact]
    public async Task Whoever_guesses_keeps_no_owner_out_and_gets_few_tries()
    {
        static Task<string> Try(Visitor visitor, string password) =>
            visitor.Ask("checklogin", ("username°", "salma"), ("passwordEncrypted°", AesEncryption.Encrypt(password)));
        Visitor At(string computer) => new(school.Server.Address) { Computer = computer };
        var (own, another) = (At("own"), At("another"));
        await own.SignIn("salma");
        await another.SignIn("salma");

        var guesses = 0;
        for (int minute = 0; minute < 30; minute++, school.Now = school.Now.AddSeconds(61))
        {
            for (int i = 0; i < 30; i++)
                if (await Try(At($"{minute} {i}"), $"{i}") == "-3")
                    guesses++;
            Assert.StartsWith("error: too many", await Try(At("new"), "1234"));
            foreach (var known in new[] { own, another })
                Assert.Contains("!", await Try(known, "1234"));
        }
        Assert.InRange(guesses, 30, 80);
        Assert.Contains(school.Log, line => line.Contains("Somebody guesses"));

        if (!OperatingSystem.IsMacOS())
            await school.Visitor(isElsewhere: true).SignIn("salma"); // macOS has only one local address
        var (teacher, _) = await school.As("huda");
        Assert.Equal(
            "success",
            await teacher.Ask(
                "changeaccountpasswordAdmin",
                ("id", Query("SELECT id FROM accounts WHERE username = 'salma'")[0][0]),
                ("newPassword°", Cipher("new"))
            )
        );
        Assert.Contains("!", await Try(At("new"), "new"));
    }

    /// <summary>Somebody who guesses from many addresses to lock a pupil out simply goes on after the teacher has given the pupil a new password.</summary>
    [Fact]
    public void A_new_password_lets_its_owner_in_while_others_guess()
    {
        var limits = new Limits(_ => { });
        bool IsTaken() => limits.Guesses.LetsThrough("7", school.Now);
        while (IsTaken()) { }
        limits.ForgetGuesses(7, school.Now);
        Assert.All(Enumerable.Range(0, 300), _ => Assert.True(IsTaken()));
    }

    /// <summary>A teacher has signed in on a classroom's computer, and a pupil copies the file by which the server knows this computer.</summary>
    [Fact]
    public async Task A_known_computer_has_the_same_tries_at_all_addresses()
    {
        if (OperatingSystem.IsMacOS())
            return; // macOS has only one local address
        Visitor At(bool isElsewhere) => new(school.Server.Address, isElsewhere) { Computer = "classroom" };
        static Task<string> Try(Visitor visitor, string password) =>
            visitor.Ask("checklogin", ("username°", "huda"), ("passwordEncrypted°", AesEncryption.Encrypt(password)));
        await At(isElsewhere: false).SignIn("huda");
        for (int i = 0; i < 26; i++)
            Assert.Equal("-3", await Try(At(isElsewhere: i % 2 == 0), $"{i}"));
        foreach (var isElsewhere in new[] { false, true })
            Assert.StartsWith("error: too many", await Try(At(isElsewhere), "1234"));
        await new Visitor(school.Server.Address) { Computer = "her own" }.SignIn("huda");
    }

    /// <summary>Pupils with an Arabic keyboard type the digits of their user names like this. A family could register the same name with these digits.</summary>
    [Fact]
    public async Task A_pupils_name_in_other_digits_keeps_nobody_out()
    {
        var salma = Query("UPDATE accounts SET username = 'salma7' WHERE username = 'salma' RETURNING id")[0][0];
        var thief = school.Visitor();
        Assert.Equal(
            "success",
            await thief.Ask("register", ("newAccountInfo°", $"username__^__salma٧__#__password__^__{AesEncryption.Encrypt("thief")}"))
        );
        Assert.Equal(salma, await school.Visitor().SignIn("salma٧"));
        Assert.NotEqual(salma, await thief.SignIn("salma٧", "thief"));
    }

    [Fact]
    public async Task A_failure_is_logged_without_what_people_wrote()
    {
        var (visitor, id) = await school.As("ali");
        Query("DROP TABLE notes");
        var reply = await visitor.Ask(
            "sendNote",
            ("tableName", "support"),
            ("columns", "accid,name,phonenumber,email,msg"),
            ("vals", $"{id},'secret','secret','secret','secret'")
        );
        Assert.Equal("error: the server failed", reply);
        Assert.DoesNotContain("secret", Assert.Single(school.Log));
        Assert.DoesNotContain(visitor.Session!, school.Log[0]);
    }

    /// <summary>The log can't be written if the disk is full, for example.</summary>
    [Fact]
    public async Task A_log_that_cant_be_written_costs_no_answer()
    {
        var folder = Path.Combine(school.Folder, "full");
        await using var server = await SchoolServer.Start(folder, FewLessons.In(school.Folder), log: _ => throw new IOException("full"));
        var file = Path.Combine(folder, "school.db");
        using (var connection = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={file};Pooling=False"))
        {
            connection.Open();
            var drop = connection.CreateCommand();
            drop.CommandText = "DROP TABLE questions";
            drop.ExecuteNonQuery();
        }
        var visitor = new Visitor(server.Address);
        await visitor.SignIn("salma");
        Assert.Equal("error: the server failed", await visitor.Ask("GetQusSolutions", ("qusIDs", "58")));
    }

    [Fact]
    public async Task A_body_that_breaks_off_is_no_failure_of_the_server()
    {
        var address = new Uri(school.Server.Address);
        var begun = System.Text.Encoding.ASCII.GetBytes(
            $"POST {address.AbsolutePath}/getunit.php HTTP/1.1\r\nHost: x\r\nContent-Type: application/x-www-form-urlencoded\r\nContent-Length: 100\r\n\r\nstdid="
        );
        using (var line = new System.Net.Sockets.TcpClient(address.Host, address.Port))
            await line.GetStream().WriteAsync(begun, TestContext.Current.CancellationToken);
        await school.As("salma");
        await school.Server.DisposeAsync(); // waits until all requests are answered
        Assert.Empty(school.Log);
    }

    static string Cipher(string password) => AesEncryption.Encrypt(password);

    string Everything() => school.Everything();

    List<string[]> Query(string sql) => school.Query(sql);
}
