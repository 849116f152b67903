/*
 * Sends the requests of the administration screens to a test server and checks the replies and the
 * database. A test signs in through SchoolFixture, which gives a client and the account's id,
 * calls scripts by name with SendRequest or FetchRows, and looks at the stored data with Query.
 * Where a request must be refused, DumpDatabase is compared before and after, because an error
 * reply alone doesn't prove that nothing was written. Script and field names are part of the
 * protocol and must keep their spelling.
 */
namespace Vantoq.Server.Tests;

/// <summary>Tests of the scripts with which administrators add, change and block people and classes.</summary>
public class AdministrationTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit makes an instance of this class for each test and awaits InitializeAsync before it and
    /// DisposeAsync after it, so the tests don't share a fixture.
    /// </summary>
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>
    /// The scripts take passwords in this form, while SignIn is given the plain text.
    /// </summary>
    static string EncryptPassword(string password) => AesEncryption.Encrypt(password);

    /// <summary>
    /// Returns the server's reply, so that callers can expect success or an error. The name has an
    /// apostrophe and starts with "Error", like some failure replies, to show that such names do no
    /// harm. The grade 9 is wrong on purpose, because the class decides the grade.
    /// </summary>
    static Task<string> AddPupil(TestClient admin, string username, string classId) =>
        admin.SendRequest(
            "TryToInsertStudnts",
            ("username", username),
            ("Name", "Error O'Neil"),
            ("password°", EncryptPassword("p+1")),
            ("avtar", "2"),
            ("Classid", classId),
            ("gredid", "9")
        );

    [Fact]
    public async Task An_administrator_creates_a_class_with_a_teacher_and_a_pupil()
    {
        var (admin, id) = await school.SignIn("admin");
        Assert.Equal("ok", await admin.SendRequest("TryToInsertClass", ("schoolid", "1"), ("gredid", "6"), ("className", "C")));
        Task<ClassRow[]> FetchClasses(string script, string kind) =>
            admin.FetchRows<ClassRow>(script, ("accountType", kind), ("schoolid", "1"));
        // Creating a class answers just "ok", so its id is looked up by grade and name. Single
        // also fails if the class was created twice.
        var classId = (await FetchClasses("GetAllClasses", "4")).Single(row => row is { Grade: "6", Name: "C" }).Id;
        Assert.Equal(
            "ok",
            await admin.SendRequest(
                "TryToInsertUser",
                ("username", "maha"),
                ("Name", "Maha"),
                ("password°", EncryptPassword(TestClient.NewPassword)),
                ("avtar", "1"),
                ("newClass", classId),
                ("schoolid", "1"),
                ("acountType", "1")
            )
        );
        Assert.Equal("ok", await AddPupil(admin, "neil", classId));

        // Three scripts show the same class from different sides: whether it is assigned, how many
        // pupils it has and how many teachers.
        Assert.True((await FetchClasses("GetClasses", "1")).Single(row => row.Id == classId).IsAssigned);
        Assert.Equal(1, (await FetchClasses("GetAllClasses", "4")).Single(row => row.Id == classId).PupilCount);
        Assert.Equal(1, (await FetchClasses("numberOfTeacher", "4")).Single(row => row.Id == classId).TeacherCount);
        var pupil = (await admin.FetchRows("getadminschoolstudents2", ("accid", id))).Single(row => row[2] == "neil");
        Assert.Equal(["2", "C", classId, "1", "6", "1", ""], pupil[3..]); // the pupil gets the grade of the class (6), not the 9 that was sent, and the reply has no password

        var teacher = school.CreateClient();
        // Calls the script directly because the reply itself is checked. Its parts are separated
        // by "!", the first being the account's id, which the next request needs.
        var reply = await teacher.SendRequest(
            "checklogin",
            ("username°", "maha"),
            ("passwordEncrypted°", EncryptPassword(TestClient.NewPassword))
        );
        Assert.EndsWith("!6!0", reply); // teachers practise in their class's grade
        Assert.Equal(
            pupil[0],
            Assert.Single(await teacher.FetchRows("GetTeacherCLassStudents", ("TeacherID", reply.Split('!')[0]), ("GradeID", "6")))[0]
        );

        Assert.Equal("ok", await AddPupil(admin, "2026113", classId));
        await school.CreateClient().SignIn("٢٠٢٦١١٣", "p+1"); // Arabic digits, as an Arabic keyboard types them
    }

    [Fact]
    public async Task Numbered_classes_are_sorted_by_their_numbers()
    {
        var (admin, id) = await school.SignIn("admin");
        // Created in an order that is neither the expected one nor that of texts, which would be
        // 1, 10, 2.
        foreach (var name in new[] { "10", "2", "1" })
            await admin.SendRequest("TryToInsertClass", ("schoolid", "1"), ("gredid", "9"), ("className", name));
        Assert.Equal(
            ["1", "2", "10"],
            (await admin.FetchRows<ClassRow>("GetAllClasses", ("accountType", "4"), ("schoolid", "1")))
                .Where(row => row.Grade == "9" && char.IsDigit(row.Name[0]))
                .Select(row => row.Name)
        );
        // The second script that lists classes must sort in the same way. Its rows have the grade
        // in column 0 and the name in column 2.
        Assert.Equal(
            ["1", "2", "10"],
            (await admin.FetchRows("GetGredeID", ("accid", id)))
                .Where(row => row[0] == "9" && char.IsDigit(row[2][0]))
                .Select(row => row[2])
        );
    }

    [Fact]
    public async Task A_renamed_class_keeps_its_grade()
    {
        var (admin, _) = await school.SignIn("admin");
        await admin.SendRequest("TryToInsertClass", ("schoolid", "1"), ("gredid", "10"), ("className", "Z"));
        async Task<ClassRow> FetchClass(string name) =>
            (await admin.FetchRows<ClassRow>("GetAllClasses", ("accountType", "4"), ("schoolid", "1"))).Single(row => row.Name == name);
        // Sends grade 9 for a class of grade 10; the sent grade must be ignored. Finding the class
        // by its new name afterwards proves that the renaming itself worked.
        await admin.SendRequest(
            "UpdetDataClass",
            ("classid", (await FetchClass("Z")).Id),
            ("className", "Y"),
            ("schoolid", "1"),
            ("gredid", "9")
        );
        Assert.Equal("10", (await FetchClass("Y")).Grade);
    }

    [Fact]
    public async Task Administrators_edit_move_and_block_people()
    {
        var (admin, id) = await school.SignIn("admin");
        var (salma, pupil) = await school.SignIn("salma");
        var (huda, teacher) = await school.SignIn("huda");
        // Sends grade 4 although class 1 belongs to grade 2, so that a grade taken from the
        // request would show.
        Task<string> EditPupil(string name, string password, string classId) =>
            admin.SendRequest(
                "UpdetDataStudnt",
                ("accid", pupil),
                ("username", name),
                ("Name", "Salma"),
                ("password°", password),
                ("avtar", "3"),
                ("Classid", classId),
                ("gredid", "4"),
                ("classChange", "1")
            );
        // Reads with the pupil's own client, so a successful call also proves that the pupil's
        // session is still valid.
        async Task<PupilRow> FetchPupil() =>
            (
                await salma.FetchRows<PupilRow>(
                    "getstudentinfo",
                    ("stdID", pupil),
                    ("AccountType", "3"),
                    ("apkver", "1.0"),
                    ("platform", "1")
                )
            )[0];

        // User names are compared without regard to case: "OMAR" is taken because of omar.
        Assert.Equal("Error username not available", await EditPupil("OMAR", "", "1"));
        // An empty password keeps the old one, and with it the open session that FetchPupil uses
        // next.
        Assert.Equal("ok", await EditPupil("salma", "", "1"));
        var home = await FetchPupil();
        // The grade is 2, from class 1, and not the 4 that was sent.
        Assert.Equal(("2", "1"), (home.Grade, home.ClassId));
        Assert.Equal("ok", await EditPupil("salma", EncryptPassword("new"), "1"));
        Assert.Equal("error: session", await salma.SendRequest("getstudentinfo", ("stdID", pupil), ("AccountType", "3"))); // a new password ends the sessions that were opened with the old one
        await salma.SignIn("salma", "new");

        // Blocking and unblocking go through two different scripts, which must act on the same
        // state.
        Assert.Equal("ok", await admin.SendRequest("ActivateStudentAccount", ("accid", pupil), ("classID", "1"), ("isactive", "0")));
        Assert.Equal(
            "-1",
            await school.CreateClient().SendRequest("checklogin", ("username°", "salma"), ("passwordEncrypted°", EncryptPassword("new")))
        );
        Assert.Equal("ok", await admin.SendRequest("SetStudntActive", ("accid", pupil), ("isactive", "1")));
        await FetchPupil(); // after the pupil is active again, the same session works again

        // The reply has a row for each class of the teacher; the ids are needed as the former
        // classes of the next edit.
        var classes = (await admin.FetchRows<StaffClassRow>("getUser", ("accid", teacher), ("accountType", "1"), ("schoolid", "1")))
            .Select(row => row.ClassId)
            .ToArray();
        // Both class fields take ids separated by commas, or nothing. The password "none" leaves
        // the password as it is, so huda's session goes on.
        Task<string> EditTeacher(string classIds, string formerClassIds) =>
            admin.SendRequest(
                "UpdetDataUsers",
                ("accid", teacher),
                ("username", "huda"),
                ("Name", "Huda"),
                ("password°", "none"),
                ("avtar", "1"),
                ("newClass", classIds),
                ("oldClass", formerClassIds)
            );
        Assert.Equal("ok", await EditTeacher("1", string.Join(',', classes)));
        // Huda's own client sees just the new class: the former ones were removed, not merely
        // added to.
        Assert.Equal(["1"], (await huda.FetchRows("GetGredeID", ("accid", teacher), ("accountType", "4"))).Select(row => row[1]));
        Assert.Equal("ok", await EditTeacher("", "1"));
        // A teacher without classes still gets one row, with the class columns empty, so the
        // person doesn't vanish from the reply.
        Assert.Equal(
            ["", "", "", "0", ""],
            Assert.Single(await admin.FetchRows("getUser", ("accid", teacher), ("accountType", "1"), ("schoolid", "1")))[4..]
        );
        Assert.Equal(
            "",
            (await admin.FetchRows<StaffRow>("getadminschoolTeacher", ("accid", id), ("acctype", "1")))
                .Single(row => row.Id == teacher)
                .ClassName
        );
    }

    [Fact]
    public async Task Pupils_are_moved_all_together_or_not_at_all()
    {
        var (admin, _) = await school.SignIn("admin");
        // A function and not a stored list, because it is asked again after the move and must then
        // find nobody.
        List<string[]> PupilsOfGrade4() => school.Query("SELECT id FROM pupils WHERE class_id IN (3, 4)");
        var pupils = string.Join(',', PupilsOfGrade4().Select(row => row[0]));
        var before = school.DumpDatabase();
        var teacher = school.Query("SELECT id FROM accounts WHERE username = 'huda'")[0][0];
        // In the first request one id at the end belongs to a teacher, in the second the class is
        // refused. The pupils' ids are good in both, so a server that moved them one by one would
        // leave changes behind.
        foreach (var (ids, classId) in new[] { ($"{pupils},{teacher}", "1"), (pupils, "99") })
        {
            Assert.StartsWith("error", await admin.SendRequest("MoveStudents", ("accid", ids), ("Classid", classId)));
            Assert.Equal(before, school.DumpDatabase());
        }
        Assert.Equal("ok", await admin.SendRequest("MoveStudents", ("accid", pupils), ("Classid", "1")));
        Assert.Empty(PupilsOfGrade4());
        // One distinct row means that all of them are in class 1 and have taken over its grade, 2.
        Assert.Equal(
            [
                ["2", "1"],
            ],
            school.Query($"SELECT DISTINCT grade, class_id FROM pupils WHERE id IN ({pupils})")
        );
    }

    [Fact]
    public async Task Only_an_empty_class_can_be_blocked_and_nobody_can_join_it()
    {
        var (admin, _) = await school.SignIn("admin");
        string AccountIdOf(string name) => school.Query($"SELECT id FROM accounts WHERE username = '{name}'")[0][0];
        Task<string> SetClassActive(string on) => admin.SendRequest("SetClassesActive", ("Classid", "1"), ("isactive", on));
        Task<string> SetPupilsActive(string ids, string on) => admin.SendRequest("SetStudntActive", ("accid", ids), ("isactive", on));
        var pupils = string.Join(',', school.Query("SELECT id FROM pupils WHERE class_id = 1").Select(row => row[0]));
        // Blocking a class and joining a blocked class fail with different texts, so the test can
        // tell for which reason a request was refused.
        const string ClassIsUsed = "error: the class has pupils or teachers",
            ClassIsBlocked = "error: the class is blocked";

        Assert.Equal(ClassIsUsed, await SetClassActive("0"));
        // Blocked pupils no longer count, but the class still has teachers, so the next attempt is
        // refused as well.
        Assert.Equal("ok", await SetPupilsActive(pupils, "0"));
        Assert.Equal(ClassIsUsed, await SetClassActive("0"));
        // Removes the teachers directly in the database. After this both counts are 0, though the
        // blocked pupils still belong to the class.
        school.Query("DELETE FROM staff_classes WHERE class_id = 1");
        var withPupils = await admin.FetchRows<ClassRow>("GetAllClasses", ("accountType", "4"), ("schoolid", "1"));
        var withTeachers = await admin.FetchRows<ClassRow>("numberOfTeacher", ("accountType", "4"), ("schoolid", "1"));
        Assert.Equal((0, 0), (withPupils.Single(row => row.Id == "1").PupilCount, withTeachers.Single(row => row.Id == "1").TeacherCount));
        Assert.Equal("ok", await SetClassActive("0"));

        // From here each way into the blocked class is tried: unblocking its pupils, adding a
        // pupil, moving one, editing one and assigning a teacher. None may write anything.
        var before = school.DumpDatabase();
        Assert.Equal(ClassIsBlocked, await SetPupilsActive(pupils, "1"));
        Assert.Equal(ClassIsBlocked, await AddPupil(admin, "neil", "1"));
        Assert.Equal(ClassIsBlocked, await admin.SendRequest("MoveStudents", ("accid", AccountIdOf("salma")), ("Classid", "1")));
        Assert.Equal(
            ClassIsBlocked,
            await admin.SendRequest(
                "UpdetDataStudnt",
                ("accid", AccountIdOf("salma")),
                ("username", "salma"),
                ("Name", "Salma"),
                ("Classid", "1")
            )
        );
        Assert.Equal(
            ClassIsBlocked,
            await admin.SendRequest(
                "UpdetDataUsers",
                ("accid", AccountIdOf("huda")),
                ("username", "huda"),
                ("Name", "Huda"),
                ("password°", "none"),
                ("newClass", "1"),
                ("oldClass", "")
            )
        );
        Assert.Equal(before, school.DumpDatabase());

        // A blocked pupil who is already in the class can still be edited, even though the request
        // names the blocked class: nobody joins it by that.
        var blockedPupil = pupils.Split(',')[0];
        Assert.Equal(
            "ok",
            await admin.SendRequest("UpdetDataStudnt", ("accid", blockedPupil), ("username", "left"), ("Name", "Left"), ("Classid", "1"))
        );
        // The way out: blocked pupils can be moved to an open class and unblocked there. The other
        // order fails, as shown above.
        Assert.Equal("ok", await admin.SendRequest("MoveStudents", ("accid", pupils), ("Classid", "2")));
        Assert.Equal("ok", await SetPupilsActive(pupils, "1"));
    }

    [Fact]
    public async Task A_name_that_is_taken_is_refused_and_changes_nothing()
    {
        var (admin, _) = await school.SignIn("admin");
        var before = school.DumpDatabase();
        // Spaces around the name and capitals don't make it a different one; salma exists.
        Assert.Equal("Error username not available", await AddPupil(admin, " Salma ", "1"));
        Assert.Equal(
            "Error username not available",
            await admin.SendRequest(
                "TryToInsertUser",
                ("username", "ali"),
                ("Name", "x"),
                ("password°", EncryptPassword("x")),
                ("avtar", "0"),
                ("newClass", "null"),
                ("schoolid", "1"),
                ("acountType", "2")
            )
        );
        foreach (var name in new[] { "أ", "A", "ا", "a" }) // the name of class A is taken in Arabic and in English, and also without the hamza or in lower case
            Assert.Equal(
                "Error: ClassName is not available",
                await admin.SendRequest("TryToInsertClass", ("schoolid", "1"), ("gredid", "2"), ("className", name))
            );
        Assert.Equal(before, school.DumpDatabase());
    }

    /// <summary>Administrators of other schools and those who may only read ("looker") can't change anything either.</summary>
    [Fact]
    public async Task Only_the_schools_administrators_read_and_change_its_people_and_classes()
    {
        school.Query("INSERT INTO schools (id, name) VALUES (2, 'Other')");
        // Copies the administrator's password hash, so that SignIn works for both without a
        // password of their own. The stranger belongs to school 2, the looker to school 1.
        foreach (var (name, type) in new[] { ("stranger", 6), ("looker", 7) })
            school.Query(
                $"INSERT INTO accounts (type, username, password_hash, display_name, school_id, created) SELECT {type}, '{name}', password_hash, '{name}', {(type == 6 ? 2 : 1)}, created FROM accounts WHERE username = 'admin'"
            );
        string AccountIdOf(string name) => school.Query($"SELECT id FROM accounts WHERE username = '{name}'")[0][0];
        string pupil = AccountIdOf("salma"),
            teacher = AccountIdOf("huda"),
            admin = AccountIdOf("admin"),
            cipher = EncryptPassword("x");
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

        // The empty name stands for a client that hasn't signed in. The others are pupils,
        // families, staff and the two accounts added above.
        foreach (var caller in new[] { "", "salma", "ali", "huda", "rania", "stranger", "looker" })
        {
            var client = school.CreateClient();
            if (caller != "")
                await client.SignIn(caller);
            // Taken after the sign-in, so that what signing in writes isn't mistaken for an effect
            // of the requests.
            var before = school.DumpDatabase();
            foreach (var (script, fields) in caller == "looker" ? writes : [.. reads, .. writes])
                Assert.True(
                    await client.SendRequest(script, fields) is "error: not allowed" or "error: session" or "error: there is no such class",
                    $"{caller} may call {script}."
                );
            Assert.Equal(before, school.DumpDatabase());
        }
    }

    /// <summary>A whole class may share an account, so about a hundred sessions of an account can be open at the same time.</summary>
    [Fact]
    public async Task The_oldest_sessions_end_when_an_account_has_very_many()
    {
        // Puts 200 sessions directly into the table, all with the same early time of last use, so
        // they are older than those of the two sign-ins.
        school.Query(
            """
            WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 200)
            INSERT INTO sessions (token_hash, account_id, last_used) SELECT i, a.id, '2026-01-01 08:00:00' FROM n, accounts a WHERE a.username = 'salma'
            """
        );
        var (first, id) = await school.SignIn("salma");
        await school.SignIn("salma");
        // The first client signed in before the last clean-up and must have survived it, because
        // its session is newer than the inserted ones.
        Assert.NotEmpty(await first.FetchRows("getstudentinfo", ("stdID", id)));
        // 202 sessions were opened in all, so 101 of the old ones are gone. The count stays at 101
        // after further sign-ins: the newest hundred and the one just opened.
        Assert.Equal("101", school.Query($"SELECT count(*) FROM sessions WHERE account_id = {id}")[0][0]);
    }

    /// <summary>
    /// Whoever sets a password can sign in as that person. And a school without an active administrator couldn't manage its accounts.
    /// </summary>
    [Fact]
    public async Task Nobody_changes_an_administrators_password_or_blocks_an_administrator()
    {
        // Adds a second administrator with a row among the pupils, so that the script for pupils'
        // passwords can find this account too and must refuse for a better reason than a missing
        // row.
        school.Query(
            """
            INSERT INTO accounts (type, username, password_hash, display_name, school_id, created)
                SELECT type, 'second', password_hash, 'Second', school_id, created FROM accounts WHERE username = 'admin';
            INSERT INTO pupils (id) SELECT max(id) FROM accounts -- staff practises, too
            """
        );
        // Joins id, password hash and active state into one text per account. These must not
        // change; the display name is not compared.
        List<string> ReadAccounts() => school.Query("SELECT id || password_hash || active FROM accounts").ConvertAll(row => row[0]);
        var before = ReadAccounts();
        // Tries it once with an account that isn't the administrator's own and once between two
        // administrators of the same school.
        foreach (var (name, other) in new[] { ("rania", "admin"), ("admin", "second") })
        {
            var (client, _) = await school.SignIn(name);
            var id = school.Query($"SELECT id FROM accounts WHERE username = '{other}'")[0][0];
            // Each script picks the fields it knows: the id and the new password are sent under
            // the names that the different scripts use. The replies are ignored, since the stored
            // accounts decide.
            foreach (var script in new[] { "changestudentpassword", "changeaccountpasswordAdmin", "UpdetDataUsers", "SetActive" })
                await client.SendRequest(
                    script,
                    ("accid", id),
                    ("id", id),
                    ("username", other),
                    ("Name", "x"),
                    ("pass°", EncryptPassword(TestClient.NewPassword)),
                    ("newPassword°", EncryptPassword(TestClient.NewPassword)),
                    ("password°", EncryptPassword(TestClient.NewPassword)),
                    ("isactive", "0")
                );
            Assert.Equal(before, ReadAccounts());
        }
    }

    /// <summary>
    /// Outer spaces don't count, so " 1234567 " has seven characters. The first Arabic password has
    /// nine with its three vowel marks but six without them and is refused; the second has eight,
    /// its inner space included. A pupil such as salma may have a single character.
    /// </summary>
    [Theory]
    [InlineData("huda", "1234567", false)]
    [InlineData("huda", "12345678", true)]
    [InlineData("admin", " 1234567 ", false)]
    [InlineData("ali", "أَسَدٌ ٧٧", false)] // vowel marks belong to their letters
    [InlineData("ali", "أسد ١٢٣٤", true)]
    [InlineData("salma", "1", true)]
    public async Task New_passwords_of_staff_and_families_have_eight_characters(string username, string password, bool isLongEnough)
    {
        var (client, id) = await school.SignIn(username);
        var reply = await client.SendRequest(
            "changeaccountpassword",
            ("id°", id),
            ("oldPassword2°", EncryptPassword("1234")),
            ("newPassword°", EncryptPassword(password))
        );
        Assert.Equal(isLongEnough ? "success" : "error: this password is too short", reply);
        // After a refusal the old password must still work, so this checks both outcomes: that the
        // change was made, or that it wasn't.
        await school.CreateClient().SignIn(username, isLongEnough ? password : "1234");
    }

    [Fact]
    public async Task A_changed_password_ends_the_other_sessions()
    {
        var (thisClient, id) = await school.SignIn("omar");
        var (otherClient, _) = await school.SignIn("omar");
        Assert.Equal(
            "success",
            await thisClient.SendRequest(
                "changeaccountpassword",
                ("id°", id),
                ("oldPassword°", "x"),
                ("newPassword°", EncryptPassword("new")),
                ("oldPassword2°", EncryptPassword("1234"))
            )
        );
        // The session that made the change stays open, while the other one of the same account
        // ends.
        Assert.Equal("error: session", await otherClient.SendRequest("getstudentinfo", ("stdID", id), ("AccountType", "3")));
        Assert.NotEmpty(await thisClient.FetchRows("getstudentinfo", ("stdID", id), ("AccountType", "3")));

        var (huda, _) = await school.SignIn("huda");
        // A teacher can reset a pupil's password without the old one. This ends the pupil's
        // remaining session too, since it isn't the one that made the change.
        Assert.Equal(
            "success",
            await huda.SendRequest("changeaccountpasswordAdmin", ("id", id), ("newPassword°", EncryptPassword("reset")))
        );
        Assert.Equal("error: session", await thisClient.SendRequest("getstudentinfo", ("stdID", id), ("AccountType", "3")));

        // With this setting off, teachers lose the right to set pupils' passwords, and both
        // scripts that can do it must obey.
        school.Query("UPDATE schools SET teachers_see_user_names = 0");
        Assert.Equal(
            "error: not allowed",
            await huda.SendRequest("changeaccountpasswordAdmin", ("id", id), ("newPassword°", EncryptPassword("x")))
        );
        Assert.Equal("error: not allowed", await huda.SendRequest("changestudentpassword", ("accid", id), ("pass°", EncryptPassword("x"))));
    }
}
