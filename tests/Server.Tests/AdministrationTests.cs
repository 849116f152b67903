namespace Vantoq.Server.Tests;

/// <summary>What the administrators of a school can do with its people and classes, and nobody else.</summary>
public class AdministrationTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    static string Cipher(string password) => AesEncryption.Encrypt(password);

    static Task<string> AddPupil(Visitor admin, string username, string group) =>
        admin.Ask(
            "TryToInsertStudnts",
            ("username", username),
            ("Name", "Error O'Neil"),
            ("password°", Cipher("p+1")),
            ("avtar", "2"),
            ("Classid", group),
            ("gredid", "9")
        );

    [Fact]
    public async Task An_administrator_makes_a_class_with_a_teacher_and_a_pupil()
    {
        var (admin, id) = await school.As("admin");
        Assert.Equal("ok", await admin.Ask("TryToInsertClass", ("schoolid", "1"), ("gredid", "6"), ("className", "C")));
        Task<ClassRow[]> Classes(string script, string kind) => admin.Rows<ClassRow>(script, ("accountType", kind), ("schoolid", "1"));
        var group = (await Classes("GetAllClasses", "4")).Single(row => row is { Grade: "6", Name: "C" }).Id;
        Assert.Equal(
            "ok",
            await admin.Ask(
                "TryToInsertUser",
                ("username", "maha"),
                ("Name", "Maha"),
                ("password°", Cipher("t1")),
                ("avtar", "1"),
                ("newClass", group),
                ("schoolid", "1"),
                ("acountType", "1")
            )
        );
        Assert.Equal("ok", await AddPupil(admin, "neil", group));

        Assert.True((await Classes("GetClasses", "1")).Single(row => row.Id == group).IsFollowed);
        Assert.Equal(1, (await Classes("GetAllClasses", "4")).Single(row => row.Id == group).Pupils);
        Assert.Equal(1, (await Classes("numberOfTeacher", "4")).Single(row => row.Id == group).Teachers);
        var pupil = (await admin.Rows("getadminschoolstudents2", ("accid", id))).Single(row => row[2] == "neil");
        Assert.Equal(["2", "C", group, "1", "6", "1", ""], pupil[3..]); // the grade is that of the class, and no password is sent

        var teacher = school.Visitor();
        var reply = await teacher.Ask("checklogin", ("username°", "maha"), ("passwordEncrypted°", Cipher("t1")));
        Assert.EndsWith("!6!0", reply); // teachers practise in their class's grade
        Assert.Equal(
            pupil[0],
            Assert.Single(await teacher.Rows("GetTeacherCLassStudents", ("TeacherID", reply.Split('!')[0]), ("GradeID", "6")))[0]
        );

        Assert.Equal("ok", await AddPupil(admin, "2026113", group));
        await school.Visitor().SignIn("٢٠٢٦١١٣", "p+1"); // Arabic digits, as an Arabic keyboard types them
    }

    [Fact]
    public async Task Numbered_classes_stand_in_their_order()
    {
        var (admin, id) = await school.As("admin");
        foreach (var name in new[] { "10", "2", "1" })
            await admin.Ask("TryToInsertClass", ("schoolid", "1"), ("gredid", "9"), ("className", name));
        Assert.Equal(
            ["1", "2", "10"],
            (await admin.Rows<ClassRow>("GetAllClasses", ("accountType", "4"), ("schoolid", "1")))
                .Where(row => row.Grade == "9" && char.IsDigit(row.Name[0]))
                .Select(row => row.Name)
        );
        Assert.Equal(
            ["1", "2", "10"],
            (await admin.Rows("GetGredeID", ("accid", id))).Where(row => row[0] == "9" && char.IsDigit(row[2][0])).Select(row => row[2])
        );
    }

    [Fact]
    public async Task A_class_gets_another_name_and_keeps_its_grade()
    {
        var (admin, _) = await school.As("admin");
        await admin.Ask("TryToInsertClass", ("schoolid", "1"), ("gredid", "10"), ("className", "Z"));
        async Task<ClassRow> Class(string name) =>
            (await admin.Rows<ClassRow>("GetAllClasses", ("accountType", "4"), ("schoolid", "1"))).Single(row => row.Name == name);
        await admin.Ask("UpdetDataClass", ("classid", (await Class("Z")).Id), ("className", "Y"), ("schoolid", "1"), ("gredid", "9"));
        Assert.Equal("10", (await Class("Y")).Grade);
    }

    [Fact]
    public async Task People_are_edited_moved_and_blocked()
    {
        var (admin, id) = await school.As("admin");
        var (salma, pupil) = await school.As("salma");
        var (huda, teacher) = await school.As("huda");
        Task<string> Edit(string name, string password, string group) =>
            admin.Ask(
                "UpdetDataStudnt",
                ("accid", pupil),
                ("username", name),
                ("Name", "Salma"),
                ("password°", password),
                ("avtar", "3"),
                ("Classid", group),
                ("gredid", "4"),
                ("classChange", "1")
            );
        async Task<PupilRow> Home() =>
            (await salma.Rows<PupilRow>("getstudentinfo", ("stdID", pupil), ("AccountType", "3"), ("apkver", "1.0"), ("platform", "1")))[0];

        Assert.Equal("Error username not available", await Edit("OMAR", "", "1"));
        Assert.Equal("ok", await Edit("salma", "", "1"));
        var home = await Home();
        Assert.Equal(("2", "1"), (home.Grade, home.Class));
        Assert.Equal("ok", await Edit("salma", Cipher("new"), "1"));
        Assert.Equal("error: session", await salma.Ask("getstudentinfo", ("stdID", pupil), ("AccountType", "3"))); // this session was opened with the old password
        await salma.SignIn("salma", "new");

        Assert.Equal("ok", await admin.Ask("ActivateStudentAccount", ("accid", pupil), ("classID", "1"), ("isactive", "0")));
        Assert.Equal("-1", await school.Visitor().Ask("checklogin", ("username°", "salma"), ("passwordEncrypted°", Cipher("new"))));
        Assert.Equal("ok", await admin.Ask("SetStudntActive", ("accid", pupil), ("isactive", "1")));
        await Home(); // the same session works again

        var classes = (await admin.Rows<StaffClassRow>("getUser", ("accid", teacher), ("accountType", "1"), ("schoolid", "1")))
            .Select(row => row.Class)
            .ToArray();
        Task<string> EditTeacher(string kept, string dropped) =>
            admin.Ask(
                "UpdetDataUsers",
                ("accid", teacher),
                ("username", "huda"),
                ("Name", "Huda"),
                ("password°", "none"),
                ("avtar", "1"),
                ("newClass", kept),
                ("oldClass", dropped)
            );
        Assert.Equal("ok", await EditTeacher("1", string.Join(',', classes)));
        Assert.Equal(["1"], (await huda.Rows("GetGredeID", ("accid", teacher), ("accountType", "4"))).Select(row => row[1]));
        Assert.Equal("ok", await EditTeacher("", "1"));
        Assert.Equal(
            ["", "", "", "0", ""],
            Assert.Single(await admin.Rows("getUser", ("accid", teacher), ("accountType", "1"), ("schoolid", "1")))[4..]
        );
        Assert.Equal(
            "",
            (await admin.Rows<StaffRow>("getadminschoolTeacher", ("accid", id), ("acctype", "1")))
                .Single(row => row.Id == teacher)
                .ClassName
        );
    }

    [Fact]
    public async Task All_pupils_are_moved_together_or_nobody()
    {
        var (admin, _) = await school.As("admin");
        List<string[]> OfFourthGrade() => school.Query("SELECT id FROM pupils WHERE class_id IN (3, 4)");
        var pupils = string.Join(',', OfFourthGrade().Select(row => row[0]));
        var before = school.Everything();
        var teacher = school.Query("SELECT id FROM accounts WHERE username = 'huda'")[0][0];
        foreach (var (ids, group) in new[] { ($"{pupils},{teacher}", "1"), (pupils, "99") })
        {
            Assert.StartsWith("error", await admin.Ask("MoveStudents", ("accid", ids), ("Classid", group)));
            Assert.Equal(before, school.Everything());
        }
        Assert.Equal("ok", await admin.Ask("MoveStudents", ("accid", pupils), ("Classid", "1")));
        Assert.Empty(OfFourthGrade());
        Assert.Equal(
            [
                ["2", "1"],
            ],
            school.Query($"SELECT DISTINCT grade, class_id FROM pupils WHERE id IN ({pupils})")
        );
    }

    [Fact]
    public async Task A_blocked_class_has_nobody_and_takes_nobody()
    {
        var (admin, _) = await school.As("admin");
        string Id(string name) => school.Query($"SELECT id FROM accounts WHERE username = '{name}'")[0][0];
        Task<string> Switch(string on) => admin.Ask("SetClassesActive", ("Classid", "1"), ("isactive", on));
        Task<string> SwitchPupils(string ids, string on) => admin.Ask("SetStudntActive", ("accid", ids), ("isactive", on));
        var pupils = string.Join(',', school.Query("SELECT id FROM pupils WHERE class_id = 1").Select(row => row[0]));
        const string Used = "error: the class has pupils or teachers",
            Blocked = "error: the class is blocked";

        Assert.Equal(Used, await Switch("0"));
        Assert.Equal("ok", await SwitchPupils(pupils, "0"));
        Assert.Equal(Used, await Switch("0"));
        school.Query("DELETE FROM staff_classes WHERE class_id = 1");
        var withPupils = await admin.Rows<ClassRow>("GetAllClasses", ("accountType", "4"), ("schoolid", "1"));
        var withTeachers = await admin.Rows<ClassRow>("numberOfTeacher", ("accountType", "4"), ("schoolid", "1"));
        Assert.Equal((0, 0), (withPupils.Single(row => row.Id == "1").Pupils, withTeachers.Single(row => row.Id == "1").Teachers));
        Assert.Equal("ok", await Switch("0"));

        var before = school.Everything();
        Assert.Equal(Blocked, await SwitchPupils(pupils, "1"));
        Assert.Equal(Blocked, await AddPupil(admin, "neil", "1"));
        Assert.Equal(Blocked, await admin.Ask("MoveStudents", ("accid", Id("salma")), ("Classid", "1")));
        Assert.Equal(
            Blocked,
            await admin.Ask("UpdetDataStudnt", ("accid", Id("salma")), ("username", "salma"), ("Name", "Salma"), ("Classid", "1"))
        );
        Assert.Equal(
            Blocked,
            await admin.Ask(
                "UpdetDataUsers",
                ("accid", Id("huda")),
                ("username", "huda"),
                ("Name", "Huda"),
                ("password°", "none"),
                ("newClass", "1"),
                ("oldClass", "")
            )
        );
        Assert.Equal(before, school.Everything());

        var left = pupils.Split(',')[0];
        Assert.Equal("ok", await admin.Ask("UpdetDataStudnt", ("accid", left), ("username", "left"), ("Name", "Left"), ("Classid", "1")));
        Assert.Equal("ok", await admin.Ask("MoveStudents", ("accid", pupils), ("Classid", "2")));
        Assert.Equal("ok", await SwitchPupils(pupils, "1"));
    }

    [Fact]
    public async Task Names_that_are_taken_change_nothing()
    {
        var (admin, _) = await school.As("admin");
        var before = school.Everything();
        Assert.Equal("Error username not available", await AddPupil(admin, " Salma ", "1"));
        Assert.Equal(
            "Error username not available",
            await admin.Ask(
                "TryToInsertUser",
                ("username", "ali"),
                ("Name", "x"),
                ("password°", Cipher("x")),
                ("avtar", "0"),
                ("newClass", "null"),
                ("schoolid", "1"),
                ("acountType", "2")
            )
        );
        foreach (var name in new[] { "أ", "A", "ا", "a" }) // the name is taken in both languages and in any spelling
            Assert.Equal(
                "Error: ClassName is not available",
                await admin.Ask("TryToInsertClass", ("schoolid", "1"), ("gredid", "2"), ("className", name))
            );
        Assert.Equal(before, school.Everything());
    }

    /// <summary>Not even administrators who may only look, or those of another school.</summary>
    [Fact]
    public async Task Nobody_else_reads_or_changes_anything()
    {
        school.Query("INSERT INTO schools (id, name) VALUES (2, 'Other')");
        foreach (var (name, type) in new[] { ("stranger", 6), ("looker", 7) })
            school.Query(
                $"INSERT INTO accounts (type, username, password_hash, display_name, school_id, created) SELECT {type}, '{name}', password_hash, '{name}', {(type == 6 ? 2 : 1)}, created FROM accounts WHERE username = 'admin'"
            );
        string Id(string name) => school.Query($"SELECT id FROM accounts WHERE username = '{name}'")[0][0];
        string pupil = Id("salma"),
            teacher = Id("huda"),
            admin = Id("admin"),
            cipher = Cipher("x");
        (string Script, (string, string)[] Fields)[] reads =
        [
            ("getadminschoolstudents2", [("accid", admin)]),
            ("getadminschoolTeacher", [("accid", admin), ("acctype", "1")]),
            ("getUser", [("accid", teacher), ("accountType", "1"), ("schoolid", "1")]),
            ("GetClasses", [("accountType", "1"), ("schoolid", "1")]),
            ("GetAllClasses", [("accountType", "4"), ("schoolid", "1")]),
            ("numberOfTeacher", [("accountType", "4"), ("schoolid", "1")]),
        ];
        (string Script, (string, string)[] Fields)[] writes =
        [
            ("SetActive", [("accid", teacher), ("isactive", "0")]),
            ("SetStudntActive", [("accid", pupil), ("isactive", "0")]),
            ("ActivateStudentAccount", [("accid", pupil), ("classID", "1"), ("isactive", "0")]),
            ("SetClassesActive", [("Classid", "1"), ("isactive", "0")]),
            (
                "TryToInsertUser",
                [
                    ("username", "new"),
                    ("Name", "n"),
                    ("password°", cipher),
                    ("avtar", "1"),
                    ("newClass", "1"),
                    ("schoolid", "1"),
                    ("acountType", "1"),
                ]
            ),
            (
                "UpdetDataUsers",
                [
                    ("accid", teacher),
                    ("username", "huda"),
                    ("Name", "n"),
                    ("password°", cipher),
                    ("avtar", "1"),
                    ("newClass", "1"),
                    ("oldClass", ""),
                ]
            ),
            (
                "TryToInsertStudnts",
                [("username", "new"), ("Name", "n"), ("password°", cipher), ("avtar", "1"), ("Classid", "1"), ("gredid", "2")]
            ),
            (
                "UpdetDataStudnt",
                [
                    ("accid", pupil),
                    ("username", "salma"),
                    ("Name", "n"),
                    ("password°", cipher),
                    ("avtar", "1"),
                    ("Classid", "1"),
                    ("gredid", "2"),
                    ("classChange", "1"),
                ]
            ),
            ("TryToInsertClass", [("schoolid", "1"), ("gredid", "5"), ("className", "Z")]),
            ("UpdetDataClass", [("classid", "1"), ("className", "Z"), ("schoolid", "1"), ("gredid", "2")]),
            ("changeaccountpasswordAdmin", [("id", teacher), ("newPassword°", cipher)]),
        ];

        foreach (var caller in new[] { "", "salma", "ali", "huda", "rania", "stranger", "looker" })
        {
            var visitor = school.Visitor();
            if (caller != "")
                await visitor.SignIn(caller);
            var before = school.Everything();
            foreach (var (script, fields) in caller == "looker" ? writes : [.. reads, .. writes])
                Assert.True(
                    await visitor.Ask(script, fields) is "error: not allowed" or "error: session" or "error: there is no such class",
                    $"{caller} may call {script}."
                );
            Assert.Equal(before, school.Everything());
        }
    }

    /// <summary>A whole class may share an account, so signing in must not end the newest sessions.</summary>
    [Fact]
    public async Task Of_very_many_sessions_the_oldest_end()
    {
        school.Query(
            """
            WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 200)
            INSERT INTO sessions (token_hash, account_id, last_used) SELECT i, a.id, '2026-01-01 08:00:00' FROM n, accounts a WHERE a.username = 'salma'
            """
        );
        var (first, id) = await school.As("salma");
        await school.As("salma");
        Assert.NotEmpty(await first.Rows("getstudentinfo", ("stdID", id)));
        Assert.Equal("101", school.Query($"SELECT count(*) FROM sessions WHERE account_id = {id}")[0][0]);
    }

    /// <summary>Giving people a new password makes it possible to sign in as them. A school without an administrator would be stuck.</summary>
    [Fact]
    public async Task Nobody_gives_a_password_to_an_administrator_or_blocks_one()
    {
        school.Query(
            """
            INSERT INTO accounts (type, username, password_hash, display_name, school_id, created)
                SELECT type, 'second', password_hash, 'Second', school_id, created FROM accounts WHERE username = 'admin';
            INSERT INTO pupils (id) SELECT max(id) FROM accounts -- staff practises, too
            """
        );
        List<string> People() => school.Query("SELECT id || password_hash || active FROM accounts").ConvertAll(row => row[0]);
        var before = People();
        foreach (var (name, other) in new[] { ("rania", "admin"), ("admin", "second") })
        {
            var (visitor, _) = await school.As(name);
            var id = school.Query($"SELECT id FROM accounts WHERE username = '{other}'")[0][0];
            foreach (var script in new[] { "changestudentpassword", "changeaccountpasswordAdmin", "UpdetDataUsers", "SetActive" })
                await visitor.Ask(
                    script,
                    ("accid", id),
                    ("id", id),
                    ("username", other),
                    ("Name", "x"),
                    ("pass°", Cipher("x")),
                    ("newPassword°", Cipher("x")),
                    ("password°", Cipher("x")),
                    ("isactive", "0")
                );
            Assert.Equal(before, People());
        }
    }

    [Fact]
    public async Task A_changed_password_ends_the_other_sessions()
    {
        var (here, id) = await school.As("omar");
        var (elsewhere, _) = await school.As("omar");
        Assert.Equal(
            "success",
            await here.Ask(
                "changeaccountpassword",
                ("id°", id),
                ("oldPassword°", "x"),
                ("newPassword°", Cipher("new")),
                ("oldPassword2°", Cipher("1234"))
            )
        );
        Assert.Equal("error: session", await elsewhere.Ask("getstudentinfo", ("stdID", id), ("AccountType", "3")));
        Assert.NotEmpty(await here.Rows("getstudentinfo", ("stdID", id), ("AccountType", "3")));

        var (huda, _) = await school.As("huda");
        Assert.Equal("success", await huda.Ask("changeaccountpasswordAdmin", ("id", id), ("newPassword°", Cipher("reset"))));
        Assert.Equal("error: session", await here.Ask("getstudentinfo", ("stdID", id), ("AccountType", "3")));

        school.Query("UPDATE schools SET teachers_see_user_names = 0");
        Assert.Equal("error: not allowed", await huda.Ask("changeaccountpasswordAdmin", ("id", id), ("newPassword°", Cipher("x"))));
        Assert.Equal("error: not allowed", await huda.Ask("changestudentpassword", ("accid", id), ("pass°", Cipher("x"))));
    }
}
