/*
 * Sends a school server requests that are forbidden, forged, too many, too large or broken off,
 * and checks that its replies, database and log stay as they should. Most tests sign in with a
 * TestClient, send a script name with form fields and compare the reply text; some then read the
 * database, or open raw TCP connections to send half a request. A few call RequestLimits, UserText
 * or RequestMetadata directly. The server, its database, its log and its clock are reached through
 * a SchoolFixture, and setting school.Now forward takes the place of waiting. xUnit creates a new
 * instance of the class, and with it a new fixture, for each test case.
 */
using System.Net;
using Microsoft.AspNetCore.Http;

namespace Vantoq.Server.Tests;

/// <summary>Requests of attackers who know the protocol and try to read or change the data of others, or to stop the server.</summary>
public class AttackTests : IAsyncLifetime
{
    /// <summary>
    /// A test case has this object to itself, so it may rename accounts, drop tables or move the
    /// clock without putting anything back.
    /// </summary>
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    // who sends the request, the script, and its fields; karim doesn't teach salma, and omar is in her class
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
            { "huda", "generalget", $"tableName=support&columns={SupportMessage.Columns}&cond=" }, // support messages are only for administrators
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
            // three answers to one question, which can be answered only twice
            {
                "salma",
                "addexerciseresult",
                "masterVals=salma,0,1,1,0,'00:10',null,1,4,null&detailsVals=58,'','','',True,1?58,'','','',True,1?58,'','','',True,1&lessonIDs=941"
            },
            { "salma", "addexerciseresult", "masterVals=salma,0,1001,0,1001,'00:10',null,1,4,null&detailsVals=&lessonIDs=941" },
            // a made-up score for exam 1
            {
                "salma",
                "addexerciseresult",
                "masterVals=salma,900,1,1,0,'00:10',null,1,4,1&detailsVals=58,'1','1','1',True,1&lessonIDs=941"
            },
            { "salma", "nothing", "" },
        };

    /// <summary>
    /// Runs once for each row of Forbidden. A row passes only if the reply is an error in plain
    /// words, the database is the same as before and nothing was logged. A new row needs fields in
    /// the form name=value, joined by &amp;, with user names where the request needs account ids.
    /// </summary>
    [Theory, MemberData(nameof(Forbidden))]
    public async Task A_forbidden_request_is_refused_and_changes_nothing(string caller, string script, string fields)
    {
        // "looker" becomes an administrator who may only read, and ali's account gets a parental lock
        Query(
            $"UPDATE accounts SET username = 'looker', type = 7 WHERE username = 'rania'; UPDATE accounts SET internal_hash = 'BBBB' WHERE username = 'ali'"
        );
        // An empty caller stands for a guest: the client then sends its request without having
        // signed in.
        var client = school.CreateClient();
        if (caller != "")
            await client.SignIn(caller);
        // The dump is taken after the accounts were changed and the caller has signed in, so that
        // whatever these steps store doesn't count as a change by the forbidden request.
        var before = DumpDatabase();
        // The limit of 2 cuts only at the first equals sign. "cond=Where lessonid = 1 OR 1 = 1"
        // becomes the field "cond" with the value "Where lessonid = 1 OR 1 = 1". A row without
        // fields gives an empty list, because empty entries are removed.
        var form = fields.Split('&', StringSplitOptions.RemoveEmptyEntries).Select(field => field.Split('=', 2));
        // Only the values get ids in place of user names; the names of the fields stay as they
        // are.
        var reply = await client.SendRequest(script, [.. form.Select(field => (field[0], WithIds(field[1])))]);
        // After "error: " the pattern allows only letters, digits, underscores and spaces. A reply
        // that quoted SQL, a path or a message of the database would have other punctuation and
        // fail here.
        Assert.Matches(@"^error: [\w ]+$", reply);
        Assert.Equal(before, DumpDatabase());
        // The reply to an internal failure, "error: the server failed", would also match the
        // pattern above. The empty log tells the two apart, because a failure leaves a line in it
        // and a refusal here must not.
        Assert.Empty(school.Log);
    }

    /// <summary>
    /// Replaces user names by account ids, so that the rows can be written before any id is known.
    /// The accounts are read at the time of the call, so "looker" is found only because the test
    /// has renamed the account before. The two lookarounds accept whole words only: if salma has
    /// the id 12, "salma,1,1" becomes "12,1,1", but "xsalma" stays.
    /// </summary>
    string WithIds(string value) =>
        Query("SELECT username, id FROM accounts WHERE username IS NOT NULL")
            .Aggregate(value, (text, account) =>
                System.Text.RegularExpressions.Regex.Replace(text, $@"(?<!\w){account[0]}(?!\w)", account[1])
            );

    /// <summary>
    /// Checks a practice that really exists and asks for it twice, once as another pupil and once
    /// as its owner.
    /// </summary>
    [Fact]
    public async Task Pupils_cannot_open_another_pupils_practice()
    {
        var (salma, _) = await school.SignIn("salma");
        var (omar, _) = await school.SignIn("omar");
        // The id comes straight from the database, as if salma had guessed it. The test needs at
        // least one practice of omar in the fixture's data.
        var practice = Query("SELECT id FROM practices WHERE pupil_id = (SELECT id FROM accounts WHERE username = 'omar')")[0][0];
        Assert.Equal("error: not allowed", await salma.SendRequest("getExerciseDetails", ("exerciseID", practice)));
        // The owner gets rows for the same id. Without this check, a server that refused the
        // script to everybody would pass too.
        Assert.NotEmpty(await omar.FetchRows("getExerciseDetails", ("exerciseID", practice)));
    }

    /// <summary>
    /// The three names try different ways to break the storage: one ends an SQL string and adds a
    /// statement, one mixes quotes, backslashes and a percent sign, and one contains text that
    /// looks like a separator of the protocol. Each has to pass through two scripts, as the name of
    /// a child and as the text of a support message.
    /// </summary>
    [Theory]
    [InlineData("x'); DROP TABLE accounts; --")]
    [InlineData(@"Error analysis \nu ""q"" \' 100%")]
    [InlineData("a$#@(_fields_separator_*&%^b")]
    public async Task What_people_write_is_stored_as_they_wrote_it(string name)
    {
        // The id is sent along in both requests below, because the scripts expect to be told the
        // account even though the session belongs to it.
        var (parent, id) = await school.SignIn("ali");
        Assert.Equal(
            "success",
            await parent.SendRequest(
                "addstudent",
                ("name", name),
                ("grade", "4"),
                ("id", id),
                ("pswd", "NULL"),
                ("avatar", "1"),
                ("username", "")
            )
        );
        // FormatRow writes the texts as a list of quoted values, which the server has to take
        // apart again. So the name must survive both the quoting here and the reading there. The
        // address in supportEmail is an additional field that mustn't keep the message from being
        // stored.
        Assert.Equal(
            "success",
            await parent.SendRequest(
                "sendNote",
                ("tableName", "support"),
                ("columns", "accid,name,phonenumber,email,msg"),
                ("vals", $"{id},{ValueList.FormatRow("a", "b", "c", name)}"),
                ("supportEmail", "thief@elsewhere.example")
            )
        );
        // The child was added last, so it has the highest id.
        Assert.Equal(name, Query("SELECT display_name FROM accounts ORDER BY id DESC LIMIT 1")[0][0]);
        // Reads the first note without sorting, so the test relies on a database that had no notes
        // before.
        Assert.Equal(name, Query("SELECT text FROM notes")[0][0]);
        // the reply has the name in a single field, and the server refuses a second child with the same name
        var read = (await parent.FetchRows("getstudents", ("accid", id)))[^1];
        // A separator inside the name would split it and give the row more than ten fields.
        Assert.Equal(10, read.Length);
        // The reply "0" means that the child was not added. Two of the names are sent as the
        // client has read them, so they must have come back in a form that the server recognises
        // as the same name. The one with the separator is sent as it was first written.
        Assert.Equal(
            "0",
            await parent.SendRequest(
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

    /// <summary>
    /// The name mixes a mark that reverses the writing direction, a line break, a null character
    /// and formatting tags, which could make one name look like another on the screen.
    /// </summary>
    [Fact]
    public async Task Names_are_stored_without_line_breaks_and_formatting()
    {
        var (parent, ali) = await school.SignIn("ali");
        await parent.AddChild(ali, "\u202Ezain\n\0<color=#FFFFFF>\u2067ali </b>");
        // Between the two words stood four things: a line break, a null character, a tag and a
        // direction mark. Just two spaces remain of them, and the space before the closing tag at
        // the end is gone too. The new child is expected in the last row.
        Assert.Equal("zain  ali", (await parent.FetchRows<ChildRow>("getstudents", ("accid", ali)))[^1].Name);
    }

    /// <summary>A child at the family's computer uses the parents' session, and so does anybody who finds the program open.</summary>
    [Fact]
    public async Task Taking_over_an_account_needs_its_password_and_not_only_a_session()
    {
        // This session stands for the child at the family's computer; a second one for the same
        // account follows below as the parent. The order of the changes matters: the first entry
        // sets the password of the lock and is used by its index, and the last deletes the
        // account, so nothing can follow it when they are carried out. WithField sends the account
        // as both "id" and "accid", so that one helper serves the different scripts.
        var (child, id) = await school.SignIn("ali");
        (string, string)[] WithField(string field, string value) => [("id", id), ("accid", id), (field, value)];
        (string Script, (string, string)[] Fields)[] changes =
        [
            ("setinternalpassword", WithField("password°", EncryptPassword("lock"))),
            ("setaccountdata", WithField("internalpass°", EncryptPassword("lock"))),
            ("setaccountdata", WithField("password°", EncryptPassword(TestClient.NewPassword))),
            ("setaccountdata", WithField("username°", "thief")),
            ("setaccountdata", WithField("email°", "thief@home.example")),
            ("OrdinaryLinking", WithField("password°", EncryptPassword(TestClient.NewPassword))),
            ("deletAccount", [("id", id)]),
        ];
        // a child's own password doesn't open the parental lock
        Assert.Equal(
            "success",
            await child.SendRequest(
                "addstudent",
                ("id", id),
                ("name", "zain"),
                ("grade", "4"),
                ("pswd", EncryptPassword("7")),
                ("avatar", "1")
            )
        );
        // The row of the new child is the last one, and its first field is the id of the child's
        // account.
        var zain = (await child.FetchRows("getstudents", ("accid", id)))[^1][0];
        // The child's password is right for the child's own account. The changes that follow
        // concern the parents' account, so they must still find the lock closed.
        Assert.Equal("1", await child.SendRequest("CheckInternalPassword", ("accid", zain), ("EncryptedPass°", EncryptPassword("7"))));
        // Taken after the child was added, so that only the refused changes below are compared.
        var before = DumpDatabase();
        // Each of the changes has to be refused with the session alone, including the one that
        // would set a new password for the lock.
        foreach (var (script, fields) in changes)
            Assert.Equal("error: the lock is closed", await child.SendRequest(script, fields));
        // A reply could report an error although something was already stored, so the database is
        // compared as well.
        Assert.Equal(before, DumpDatabase());

        // Tries a password on the lock of ali's account, in the session of the given client.
        // Whether the lock is open belongs to the session, which is why the client is a parameter.
        Task<string> OpenLock(TestClient client, string password) =>
            client.SendRequest("CheckInternalPassword", WithField("EncryptedPass°", password));
        var (parent, _) = await school.SignIn("ali");
        // Both sessions open the lock here. The child's has to be open now, or the test couldn't
        // show that it is closed again later.
        foreach (var client in new[] { parent, child }) // until the parents choose a password for the lock, the account's own password opens it
            Assert.Equal("1", await OpenLock(client, EncryptPassword("1234")));
        // With the lock open, the parent's session may set the new password "lock".
        Assert.Equal("success", await parent.SendRequest(changes[0].Script, changes[0].Fields));
        // From now on the account's own password no longer opens the lock.
        Assert.Equal("error wrongpass", await OpenLock(child, EncryptPassword("1234")));
        // The child's session had opened the lock before the password was set. The refusal shows
        // that a new password also closes the lock in sessions where it was open.
        Assert.Equal("error: the lock is closed", await child.SendRequest(changes[0].Script, changes[0].Fields));
        Assert.Equal("1", await OpenLock(parent, EncryptPassword("lock")));
        // The same requests that were refused above succeed now, which shows that they were
        // refused because of the lock and not because of a wrong field. The deletion comes last.
        foreach (var (script, fields) in changes)
            Assert.Equal("success", await parent.SendRequest(script, fields));
    }

    /// <summary>Somebody who has read the school's database or the replies of the server still can't sign in.</summary>
    [Fact]
    public async Task Stored_password_hashes_are_never_sent_or_accepted_as_passwords()
    {
        // The stored text has parts separated by spaces, and the last of them is tried on its own
        // below.
        var stored = Query("SELECT password_hash FROM accounts WHERE username = 'ali'")[0][0];
        // Four things that somebody could send instead of the password: the whole stored text, its
        // last part, nothing, and an empty password in encrypted form. The reply "-3" is the one
        // for a wrong password. Each try uses a new client, so no session is carried over.
        foreach (var password in new[] { stored, stored.Split(' ')[^1], "", EncryptPassword("") })
            Assert.Equal(
                "-3",
                await school.CreateClient().SendRequest("checklogin", ("username°", "ali"), ("passwordEncrypted°", password))
            );
        school.Now = school.Now.AddMinutes(1);
        var (parent, id) = await school.SignIn("ali");
        var (pupil, salma) = await school.SignIn("salma");
        // The replies are joined into one text, so that a single search covers what a parent and a
        // pupil can read about their accounts.
        var replies =
            await parent.SendRequest("getaccountinfo", ("id", id))
            + await parent.SendRequest("getstudents", ("accid", id))
            + await pupil.SendRequest("getstudentinfo", ("stdID", salma));
        Assert.DoesNotContain(stored, replies);
        Assert.DoesNotContain(EncryptPassword("1234"), replies);
    }

    /// <summary>
    /// Each row names a script, the field in which it expects the password to check, and its reply
    /// to the right one. A new script that checks a password belongs in this list.
    /// </summary>
    [Theory]
    [InlineData("changeaccountpassword", "oldPassword2°", "success")]
    [InlineData("CheckInternalPassword", "EncryptedPass°", "1")]
    [InlineData("changeemail", "password°", "success")]
    public async Task Every_script_that_checks_a_password_limits_wrong_ones(string script, string field, string right)
    {
        var (client, id) = await school.SignIn("ali");
        // Sends the fields of all three scripts at once, so that one helper can serve them. The
        // password under test goes into the field of the row, while the new password and the
        // address are valid and can't be the reason for a refusal.
        Task<string> TryPassword(string password) =>
            client.SendRequest(
                script,
                ("id", id),
                ("accid", id),
                ("email°", "ali@home.example"),
                ("newPassword°", EncryptPassword(TestClient.NewPassword)),
                (field, EncryptPassword(password))
            );
        // The numbers 0 to 25 are 26 wrong passwords, and each of them must still be checked and
        // called wrong.
        for (int i = 0; i < 26; i++)
            Assert.Contains("wrong", await TryPassword($"{i}"));
        // The 27th try has the right password and is refused all the same. If it were accepted,
        // somebody could go on guessing and notice the hit.
        Assert.StartsWith("error: too many", await TryPassword("1234"));
        school.Now = school.Now.AddHours(1);
        // After an hour the same request succeeds, so the limit delays the owner but doesn't lock
        // the account for good.
        Assert.Equal(right, await TryPassword("1234"));
    }

    /// <summary>
    /// Tries both scripts that can carry a display name: one packs it into a single text, the other
    /// has a field for it. The replies are not checked, because only the stored names matter here.
    /// </summary>
    [Fact]
    public async Task Pupils_of_a_school_cannot_rename_themselves()
    {
        var (pupil, id) = await school.SignIn("omar");
        await pupil.SendRequest("setaccountinfo", ("id", id), ("info°", "displayname__^__Salma"));
        await pupil.SendRequest("setaccountdata", ("id°", id), ("displayname°", "Salma"));
        // Both name columns are joined, so the new name would be noticed in either of them. The
        // search distinguishes capital letters, and "Salma" is written just as it was sent.
        Assert.DoesNotContain("Salma", Query($"SELECT display_name || english_name FROM accounts WHERE id = {id}")[0][0]);
    }

    /// <summary>
    /// The duration comes from the pupil's computer and can be any text. One row is far longer than
    /// a day and must be shown as 23:59:59, the other is negative and must be shown as zero.
    /// </summary>
    [Theory]
    [InlineData("'999999999999999:00'", "23:59:59")]
    [InlineData("'-10:00'", "00:00:00")]
    public async Task A_forged_duration_is_limited_in_the_history(string time, string expected)
    {
        var (pupil, id) = await school.SignIn("salma");
        await pupil.SendRequest(
            "addexerciseresult",
            ("masterVals", $"{id},1,1,1,0,{time},null,1,4,null"),
            ("detailsVals", "58,'1','1','1',True,1"),
            ("lessonIDs", "941")
        );
        // The practice just sent has the highest id. Its stored duration is made a million times
        // longer behind the server's back, so a limit that works only while storing wouldn't be
        // enough: the history has to limit the value when it is read, too.
        Query("UPDATE practices SET seconds = seconds * 1000000 WHERE id = (SELECT max(id) FROM practices)"); // earlier versions stored such long durations
        // Looks at the first row, so the history has to begin with the newest practice.
        Assert.Equal(
            expected,
            (await pupil.FetchRows<PracticeRow>("getexerciseresresult", ("stdid", id), ("lessonid", "941"), ("type", "1")))[0].Duration
        );
    }

    /// <summary>
    /// Three rows change the database directly: they block the account, block the classes or make
    /// the session old. The empty row stands for signing out by a request.
    /// </summary>
    [Theory]
    [InlineData("UPDATE accounts SET active = 0 WHERE username = 'salma'")]
    [InlineData("UPDATE classes SET active = 0")]
    [InlineData("UPDATE sessions SET last_used = '2025-01-01 00:00:00'")]
    [InlineData("")]
    public async Task A_session_ends_after_signing_out_blocking_or_a_long_time(string change)
    {
        var (client, id) = await school.SignIn("salma");
        // Shows that the session works before the change. Otherwise the refusal at the end could
        // have another reason.
        Assert.NotEmpty(await client.FetchRows("getstudentinfo", ("stdID", id)));
        if (change == "")
            await client.SendRequest("signout");
        else
            Query(change);
        // The exact text matters, because the program reacts to this reply by signing in again.
        Assert.Equal("error: session", await client.SendRequest("getstudentinfo", ("stdID", id)));
    }

    /// <summary>The program treats every reply that contains "error" as a failure, so the school's name mustn't appear in it like this.</summary>
    [Fact]
    public async Task Pupils_can_sign_in_even_if_their_schools_name_contains_error()
    {
        // The name has two traps: it begins with "Error", and its exclamation mark is also the
        // character that separates the fields of this reply.
        Query("UPDATE schools SET name = 'Errorless Learning!'");
        var reply = await school
            .CreateClient()
            .SendRequest("checklogin", ("username°", "salma"), ("passwordEncrypted°", AesEncryption.Encrypt("1234")));
        // Ignores capitals, so "Error" in the school's name would be found as well.
        Assert.DoesNotContain("error", reply, StringComparison.OrdinalIgnoreCase);
        // Eight parts mean seven exclamation marks. One that came from the school's name would
        // make nine parts and shift the fields after it.
        Assert.Equal(8, reply.Split('!').Length);
    }

    /// <summary>
    /// The text opens a million tags and closes none. A search that ran from each "&lt;" to the end
    /// of the text would need about a million times a million steps, so five seconds are enough
    /// only if the work grows evenly with the length or long texts are refused first.
    /// </summary>
    [Fact]
    public void A_name_of_two_million_characters_is_refused_quickly()
    {
        var start = System.Diagnostics.Stopwatch.GetTimestamp();
        Assert.Throws<RequestRefusedException>(() => UserText.CleanName(string.Concat(Enumerable.Repeat("<b", 1_000_000))));
        Assert.InRange(System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalSeconds, 0, 5);
    }

    [Fact]
    public async Task Requests_that_are_too_large_are_refused()
    {
        // With a session, a request may be larger than without one, but not as large as this one:
        // 10 << 20 is 10,485,760 characters in a single field.
        var (client, id) = await school.SignIn("salma");
        Assert.Equal(
            "error: too much text",
            await client.SendRequest("getunit", ("stdid", id), ("gardeid", "4"), ("token°", new string('a', 10 << 20)))
        );
        // The refusal concerned only that request; the session goes on working.
        Assert.NotEmpty(await client.FetchRows("getunit", ("stdid", id), ("gardeid", "4")));
        // requests without a session have a lower limit
        Assert.Equal(
            "error: too much text",
            await school.CreateClient().SendRequest("versioncheck2", ("devicetype", new string('a', 100_000)))
        );
        // if the session has ended, the reply says so and not that the text is too long: the program then signs in and sends the request again
        client.SessionToken = "gone";
        // These 100,000 characters are too many for a client without a session, as the request
        // before has shown. So two errors apply here, and the one about the session has to win.
        Assert.Equal(
            "error: session",
            await client.SendRequest("getunit", ("stdid", id), ("gardeid", "4"), ("token°", new string('a', 100_000)))
        );
    }

    /// <summary>
    /// A single request of a million characters is allowed, but their sum within a minute is
    /// limited for an account.
    /// </summary>
    [Fact]
    public async Task Only_the_account_that_sends_too_much_is_stopped()
    {
        var (salma, id) = await school.SignIn("salma");
        // The text is carried by a field that only adds to the size; the rest is an ordinary
        // request that salma may send.
        Task<string> SendMegabyte() =>
            salma.SendRequest("getunit", ("stdid", id), ("gardeid", "4"), ("token°", new string('a', 1_000_000)));
        // Three of these requests pass and the fourth is refused. The reply to it adds "try again
        // later", unlike the one for a single request that is too large.
        for (int i = 0; i < 3; i++)
            Assert.DoesNotContain("error", await SendMegabyte());
        Assert.Equal("error: too much text, try again later", await SendMegabyte());
        // Omar signs in at the same moment and from the same address, so the limit can't be one
        // for the whole address.
        await school.SignIn("omar");
        // Moves the clock just past a minute, after which salma may send again.
        school.Now = school.Now.AddSeconds(61);
        Assert.DoesNotContain("error", await SendMegabyte());
        // The one refusal leaves exactly one line in the log, and it names the account by its id,
        // so that somebody who reads the log can find out who sent so much.
        Assert.Contains($"account {id}", Assert.Single(school.Log));
    }

    /// <summary>
    /// Families register themselves and here they share an address. The limit for a minute still
    /// has to count each of them separately.
    /// </summary>
    [Fact]
    public async Task One_family_cannot_use_up_the_limits_of_another()
    {
        // Registers with one client and signs in with a new one. The result is the client with its
        // session, together with the id of the new account, which the requests below need.
        async Task<(TestClient, string)> RegisterFamily(string name)
        {
            Assert.Equal(
                "success",
                await school
                    .CreateClient()
                    .SendRequest(
                        "register",
                        ("newAccountInfo°", $"username__^__{name}__#__password__^__{AesEncryption.Encrypt(TestClient.NewPassword)}")
                    )
            );
            var client = school.CreateClient();
            return (client, await client.SignIn(name, TestClient.NewPassword));
        }
        // Asks for the family's own account, which is allowed, and adds a field whose only purpose
        // is its size.
        static Task<string> SendMegabyte((TestClient Client, string Id) family) =>
            family.Client.SendRequest("getaccountinfo", ("id", family.Id), ("more°", new string('a', 1_000_000)));
        var (first, second) = (await RegisterFamily("first"), await RegisterFamily("second"));
        // The first family uses up its minute with three requests, and the clock stands still
        // until the end of the test.
        for (int i = 0; i < 3; i++)
            Assert.DoesNotContain("error", await SendMegabyte(first));
        Assert.StartsWith("error: too much text", await SendMegabyte(first));
        // The second family sends at the same time, from the same address, and is still answered.
        Assert.DoesNotContain("error", await SendMegabyte(second));
    }

    /// <summary>The server may store what people send, so the limits for a whole day have to keep the disk from filling up.</summary>
    [Theory]
    [InlineData(null, 50)]
    [InlineData("families at 192.0.2.7", 400)] // families at one address share a limit, because anybody can register any number of them
    public void Nobody_can_fill_the_disk_within_a_few_days(string? families, long megabytes)
    {
        // The limits are tested without a server, because this many large requests would take too
        // long to send. Only sizes and times are handed over, no text.
        var limits = new RequestLimits(school.Log.Add);
        // Tries 40 requests of the largest allowed size in each minute of a day, so 24 * 60 * 40 =
        // 57,600, and counts the accepted ones. Without a shared group they all come from account
        // 1; otherwise from 40 families with the ids 0 to 39 in the same group.
        long CountAcceptedMegabytes(int day)
        {
            long accepted = 0;
            for (int minute = 0; minute < 24 * 60; minute++)
            for (int family = 0; family < 40; family++)
                if (
                    limits.TryAcceptBytes(
                        new(families == null ? 1 : family, families),
                        RequestBody.MaxBytes,
                        school.Now.AddDays(day).AddMinutes(minute)
                    )
                )
                    accepted++;
            return accepted;
        }
        // Both days use the same limits, one after the other. The lower bound shows that normal
        // work remains possible and that the second day begins with a new allowance, the upper one
        // that a day can't bring more than the given number of the largest requests.
        Assert.All([0, 1], day => Assert.InRange(CountAcceptedMegabytes(day), 10, megabytes));
    }

    /// <summary>
    /// For IPv6 only the first four of the eight groups count, because one customer usually gets a
    /// whole network of that size and can change the rest at will. An IPv4 address in IPv6 form has
    /// to be unpacked first: its first four groups are zero, so shortening it in the same way would
    /// put everybody with IPv4 under one limit.
    /// </summary>
    [Theory]
    [InlineData("192.0.2.7", "192.0.2.7")]
    [InlineData("::ffff:192.0.2.7", "192.0.2.7")] // an IPv4 address as a server with IPv6 sees it
    [InlineData("2001:db8:1:2:3:4:5:6", "2001:db8:1:2::")]
    public void Limits_count_all_addresses_of_an_IPv6_network_as_one(string address, string key) =>
        Assert.Equal(
            key,
            RequestMetadata.ClientAddressOf(new DefaultHttpContext { Connection = { RemoteIpAddress = IPAddress.Parse(address) } })
        );

    [Fact]
    public async Task Guests_can_send_only_a_limited_number_of_support_messages()
    {
        // The message claims to come from account 205, but a guest has no session to prove it. So
        // guests can't escape the limit by writing another account into the message.
        Task<string> SendMessage(TestClient client, string text) =>
            client.SendRequest(
                "sendNote",
                ("tableName", "support"),
                ("columns", "accid,name,phonenumber,email,msg"),
                ("vals", ValueList.FormatRow(205, "Mona", "", "", text))
            );
        var guest = school.CreateClient();
        // Sixty messages pass, and the next one is refused.
        for (int i = 0; i < 60; i++)
            Assert.Equal("success", await SendMessage(guest, "Nonsense"));
        Assert.StartsWith("error: too many notes", await SendMessage(guest, "Nonsense"));
        // A text with the prefix of an error report is still accepted, so automatic reports and
        // messages written by guests don't use up the same allowance.
        Assert.Equal("success", await SendMessage(guest, SupportMessage.ErrorReportPrefix + "PC"));
        // A teacher with a session isn't held back by what guests have sent from the same address.
        Assert.Equal("success", await SendMessage((await school.SignIn("huda")).Client, "My pupils can't sign in"));
        // An hour later guests can write again.
        school.Now += TimeSpan.FromHours(1);
        Assert.Equal("success", await SendMessage(guest, "I can't sign in"));
    }

    /// <summary>
    /// One message by a person lies under 1500 automatic reports, all of them newer. Administrators
    /// must still get to see it.
    /// </summary>
    [Fact]
    public async Task Support_messages_stay_visible_among_very_many_automatic_reports()
    {
        var (admin, id) = await school.SignIn("admin");
        // The recursion counts from 0 to 1500. Row 0 becomes the message by a person, the others
        // become reports with their number at the end. They are written straight into the table,
        // because the limits would stop so many requests. All have the same time, so only the
        // order of insertion tells which is newer.
        school.Query(
            $"""
            WITH RECURSIVE n(i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM n WHERE i < 1500)
            INSERT INTO notes (account_id, name, phone, email, text, at)
                SELECT {id}, 'x', '', '', iif(i = 0, 'I can''t sign in', '{SupportMessage.QuestionReportPrefix}' || i), '2026-01-01 08:00:00' FROM n
            """
        );
        var read = await admin.FetchRows(
            "generalget",
            ("tableName", SupportTables.GeneralTable),
            ("columns", SupportMessage.Columns),
            ("cond", Conditions.None)
        );
        List<string> texts = [.. read.Select(row => new SupportMessage(row).Message)];
        // The newest report comes first, so the list is sorted downwards.
        Assert.Equal(SupportMessage.QuestionReportPrefix + "1500", texts[0]);
        // The message is the oldest of the 1501 rows. A reply that simply ended after a certain
        // number of new rows could leave it out.
        Assert.Contains("I can't sign in", texts);
    }

    /// <summary>
    /// Somebody could write "I'm Huda, please send my new password to this number". So administrators have to see who really wrote a message.
    /// </summary>
    [Fact]
    public async Task Support_messages_show_who_really_sent_them()
    {
        // The same message is sent twice, first by salma with her session and then by a guest.
        // Both claim to be account 1 and to have the name huda.
        foreach (var client in new[] { (await school.SignIn("salma")).Client, school.CreateClient() })
            Assert.Equal(
                "success",
                await client.SendRequest(
                    "sendNote",
                    ("tableName", "support"),
                    ("columns", "accid,name,phonenumber,email,msg"),
                    ("vals", ValueList.FormatRow(1, "huda", "", "", "I need a new password"))
                )
            );
        var read = await (await school.SignIn("admin")).Client.FetchRows(
            "generalget",
            ("tableName", SupportTables.GeneralTable),
            ("columns", SupportMessage.Columns),
            ("cond", Conditions.None)
        );
        // The newest message comes first, so the guest's is in front: it shows the name as typed
        // but is marked as not coming from an account. Salma's message shows her own user name,
        // taken from the session instead of the text.
        Assert.Equal(
            [("huda", false), ("salma", true)],
            read.Take(2).Select(row => new SupportMessage(row)).Select(message => (message.Username, message.IsFromAccount))
        );
    }

    /// <summary>
    /// A pupil can send thousands of answers. If a report on them took half a minute, a few dozen requests would block the school's server.
    /// </summary>
    [Fact]
    public async Task A_report_on_thousands_of_answers_takes_only_seconds()
    {
        var (salma, id) = await school.SignIn("salma");
        // The answers need a practice that they belong to, and salma's first one serves for all of
        // them.
        var practice = school.Query($"SELECT min(id) FROM practices WHERE pupil_id = {id}")[0][0];
        // Creates 30,001 numbers, from 5000 to 35000, and from them 400 skills, 400 questions and
        // 30,001 answers. Since 400 is even, i % 400 is odd exactly when i is odd, so each
        // question is answered either only rightly or only wrongly. The temporary table belongs to
        // its connection, which is why everything is done in one call.
        school.Query(
            $"""
            CREATE TEMP TABLE many AS WITH RECURSIVE n(i) AS (SELECT 5000 UNION ALL SELECT i + 1 FROM n WHERE i < 35000) SELECT i FROM n;
            INSERT INTO skills SELECT i, i, i, 4 FROM many WHERE i < 5400;
            INSERT INTO questions (id, number, lesson_id, skill_id, difficulty) SELECT i, i, 941, i, 1 FROM many WHERE i < 5400;
            INSERT INTO lesson_needs SELECT 941, i FROM many WHERE i < 5400;
            INSERT INTO practice_answers (practice_id, position, number, drawn_values, answer, correct_answer, is_correct, method) SELECT {practice}, i, 5000 + i % 400, '', '', '', i % 2, 1 FROM many
            """
        );
        // WaitAsync gives up after five seconds and throws, so a slow report fails the test
        // instead of holding it up.
        var reply = await salma
            .SendRequest("GetPrepareExerciseResults", ("stdid", id), ("lessonid", "941"), ("resultLessonID", "941"))
            .WaitAsync(TimeSpan.FromSeconds(5), TestContext.Current.CancellationToken);
        // Looks for a row that ends with the value 100, so that a quick but empty or refused reply
        // doesn't pass.
        Assert.Contains($"{Separators.Field}100{Separators.Row}", reply);
    }

    /// <summary>
    /// An attacker begins more requests than the server handles at the same time for one account and for one address, and finishes none.
    /// </summary>
    [Fact]
    public async Task Requests_that_never_end_keep_nobody_else_out()
    {
        // Salma's session is used for some of the unfinished requests, so that both the places for
        // her account and those for the address are taken. Omar then comes from the same address
        // with an account of his own.
        var (salma, _) = await school.SignIn("salma");
        var address = new Uri(school.Server.Address);
        var connections = new List<System.Net.Sockets.TcpClient>();
        foreach (
            var session in Enumerable.Repeat("", 20).Concat(Enumerable.Repeat($"{Separators.SessionHeader}: {salma.SessionToken}\r\n", 5))
        )
        {
            // The header announces 60,000 bytes, but only "stdid=" follows. The server therefore
            // has to go on waiting for the rest. Twenty of these requests have no session and five
            // have salma's.
            var requestStart = System.Text.Encoding.ASCII.GetBytes(
                $"POST {address.AbsolutePath}/getunit.php HTTP/1.1\r\nHost: x\r\n"
                    + $"{session}Content-Type: application/x-www-form-urlencoded\r\nContent-Length: 60000\r\n\r\nstdid="
            );
            // The list keeps the connections open until the end of the test. If they were closed
            // earlier, the server would have its places back and the test would show nothing.
            connections.Add(new(address.Host, address.Port));
            await connections[^1].GetStream().WriteAsync(requestStart, TestContext.Current.CancellationToken);
        }
        // The time limits turn a server that is blocked into a failed test. Both signing in, which
        // needs no session, and sending a result with one have to work.
        var (omar, id) = await school.SignIn("omar").WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken);
        Assert.EndsWith(
            "success",
            await omar.SendPracticeResult(id, 941, 10, 8).WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken)
        );
        connections.ForEach(connection => connection.Dispose());
    }

    [Fact]
    public async Task A_thousand_idle_connections_keep_nobody_out()
    {
        var address = new Uri(school.Server.Address);
        // Opens 1001 connections that send nothing at all, so no limit that counts requests can
        // apply to them.
        var connections = Enumerable.Range(0, 1001).Select(_ => new System.Net.Sockets.TcpClient(address.Host, address.Port)).ToList();
        await school.SignIn("salma");
        var hasEnded = false; // the server closes the oldest connection
        try
        {
            // Reading 0 bytes means that the other side has closed the connection in an orderly
            // way. If it was cut off, the read throws an IOException instead, which counts as
            // ended as well. The first connection in the list is the oldest.
            hasEnded = await connections[0].GetStream().ReadAsync(new byte[1], TestContext.Current.CancellationToken) == 0;
        }
        catch (IOException)
        {
            hasEnded = true;
        }
        Assert.True(hasEnded);
        connections.ForEach(connection => connection.Dispose());
    }

    /// <summary>
    /// Twenty requests of one account run at the same time, first some that must be refused, then
    /// some that store results. None may be lost or fail because of the others.
    /// </summary>
    [Fact]
    public async Task Many_requests_at_once_are_all_answered()
    {
        var (salma, id) = await school.SignIn("salma");
        // These requests ask for an account that isn't salma's and lack the grade, so the right
        // answer is an error, but each of them has to get it.
        Assert.All(await Task.WhenAll(Enumerable.Range(0, 20).Select(_ => salma.SendRequest("getunit", ("stdid", "1")))), reply =>
            Assert.StartsWith("error", reply)
        );
        // Each result gets its own number as the last argument, and all of them write to the
        // database at once.
        Assert.All(await Task.WhenAll(Enumerable.Range(1, 20).Select(i => salma.SendPracticeResult(id, 941, 10, 8, i))), reply =>
            Assert.EndsWith("success", reply)
        );
    }

    [Fact]
    public async Task A_charset_in_the_content_type_header_changes_nothing()
    {
        // Uses a plain HttpClient, because the test needs a content type that it can write itself.
        using var http = new HttpClient();
        using var form = new ByteArrayContent("devicetype=1"u8.ToArray());
        // .NET refuses to decode UTF-7 unless that is switched on. A server that looked up the
        // encoding named here would therefore fail instead of replying.
        form.Headers.Add("Content-Type", "application/x-www-form-urlencoded; charset=utf-7");
        var reply = await http.PostAsync($"{school.Server.Address}/versioncheck2.php", form, TestContext.Current.CancellationToken);
        Assert.StartsWith(ProgramVersion.Installed, await reply.Content.ReadAsStringAsync(TestContext.Current.CancellationToken));
        Assert.Empty(school.Log);
    }

    [Fact]
    public async Task After_many_wrong_passwords_the_next_try_has_to_wait_a_minute()
    {
        var client = school.CreateClient();
        Task<string> TryPassword(string password) =>
            client.SendRequest("checklogin", ("username°", "salma"), ("passwordEncrypted°", AesEncryption.Encrypt(password)));
        // The reply "-3" stands for a wrong password. The first 26 tries get it, which leaves room
        // for honest typing errors.
        for (int i = 0; i < 26; i++)
            Assert.Equal("-3", await TryPassword($"{i}"));
        // The password is right this time, but it isn't checked any more.
        Assert.StartsWith("error: too many", await TryPassword("1234"));
        // At the same moment salma can still sign in from another address, so the wrong tries
        // count only for the place from which they came.
        if (!OperatingSystem.IsMacOS())
            await school.CreateClient(hasOtherAddress: true).SignIn("salma"); // macOS has only one local address
        school.Now = school.Now.AddSeconds(61);
        // The reply to a successful sign-in has its fields separated by exclamation marks, so
        // finding one is enough.
        Assert.Contains("!", await TryPassword("1234"));
    }

    [Fact]
    public async Task A_new_password_forgives_the_wrong_ones_at_the_same_place()
    {
        var client = school.CreateClient();
        // Repeats the wrong password until the reply is no longer "-3", which is when the limit
        // has been reached. So the test doesn't depend on how many tries are allowed.
        while (await client.SendRequest("checklogin", ("username°", "salma"), ("passwordEncrypted°", EncryptPassword("forgotten"))) == "-3")
        { }
        // The teacher signs in from the same address, which works because the wrong tries count
        // for salma's name.
        var (teacher, _) = await school.SignIn("huda");
        var id = Query("SELECT id FROM accounts WHERE username = 'salma'")[0][0];
        await teacher.SendRequest("changeaccountpasswordAdmin", ("id", id), ("newPassword°", EncryptPassword("new")));
        // The clock hasn't moved since the limit was reached. So signing in succeeds only if the
        // new password has also cleared the count of wrong tries.
        await client.SignIn("salma", "new");
    }

    /// <summary>
    /// The limits can't only count by address or by computer: a whole school can share an address, and attackers can invent new computers.
    /// </summary>
    [Fact]
    public async Task Guessing_passwords_is_slowed_down_but_locks_no_owner_out()
    {
        static Task<string> TryPassword(TestClient client, string password) =>
            client.SendRequest("checklogin", ("username°", "salma"), ("passwordEncrypted°", AesEncryption.Encrypt(password)));
        // Creates a client with the given computer secret. A secret that the server hasn't seen
        // yet makes it look like a new computer, so each guess below seems to come from another
        // one.
        TestClient ClientOn(string computer) => new(school.Server.Address) { ComputerSecret = computer };
        var (ownComputer, secondComputer) = (ClientOn("own"), ClientOn("another"));
        // A successful sign-in makes a computer known for this account. Both have to do it before
        // the guessing begins, because afterwards the right password wouldn't be accepted from a
        // new one.
        await ownComputer.SignIn("salma");
        await secondComputer.SignIn("salma");

        var guesses = 0;
        // Thirty rounds, each 61 seconds after the one before, so that a limit for a minute begins
        // anew in each round. With 30 guesses in a round, 900 are tried.
        for (int minute = 0; minute < 30; minute++, school.Now = school.Now.AddSeconds(61))
        {
            for (int i = 0; i < 30; i++)
                if (await TryPassword(ClientOn($"{minute} {i}"), $"{i}") == "-3")
                    guesses++;
            // Even the right password is refused on a new computer while the guessing goes on,
            // since the server can't tell the owner from the others there.
            Assert.StartsWith("error: too many", await TryPassword(ClientOn("new"), "1234"));
            // The two known computers are let in during the same round. The owner therefore isn't
            // locked out where she usually works.
            foreach (var knownComputer in new[] { ownComputer, secondComputer })
                Assert.Contains("!", await TryPassword(knownComputer, "1234"));
        }
        // Only replies of "-3" were counted, which are the guesses that were really checked. Of
        // 900 no more than 80 may get so far, although each came from a computer of its own.
        Assert.InRange(guesses, 30, 80);
        Assert.Contains(school.Log, line => line.Contains("Somebody guesses"));

        if (!OperatingSystem.IsMacOS())
            await school.CreateClient(hasOtherAddress: true).SignIn("salma"); // macOS has only one local address
        var (teacher, _) = await school.SignIn("huda");
        Assert.Equal(
            "success",
            await teacher.SendRequest(
                "changeaccountpasswordAdmin",
                ("id", Query("SELECT id FROM accounts WHERE username = 'salma'")[0][0]),
                ("newPassword°", EncryptPassword("new"))
            )
        );
        // After the teacher has set a new password, a computer that has never been used before can
        // sign in with it.
        Assert.Contains("!", await TryPassword(ClientOn("new"), "new"));
    }

    /// <summary>
    /// An attacker who guesses from many addresses goes on after the pupil has got a new password. The pupil must still be able to sign in.
    /// </summary>
    [Fact]
    public void A_new_password_lets_its_owner_in_while_others_guess()
    {
        // Tests the limits directly, because guesses from many addresses can't be sent from one
        // computer. Nothing is written to a log here.
        var limits = new RequestLimits(_ => { });
        bool IsAccepted() => limits.GuessesAtUnknownPlaces.TryAcquire("7", school.Now);
        // Each call uses up one try. The loop ends when the account has none left for unknown
        // places.
        while (IsAccepted()) { }
        // The guesses are counted under the text "7" and the reset gets the number 7; both have to
        // lead to the same account.
        limits.ResetGuesses(7, school.Now);
        // The clock stands still, so the 300 tries come from the reset and not from time that has
        // passed. That many leave the pupil a chance to sign in while others use them up, too.
        Assert.All(Enumerable.Range(0, 300), _ => Assert.True(IsAccepted()));
    }

    /// <summary>
    /// A pupil copies the file by which the server recognises a computer on which a teacher has signed in, and guesses from two addresses.
    /// </summary>
    [Fact]
    public async Task A_known_computer_has_one_limit_for_wrong_passwords_at_all_its_addresses()
    {
        if (OperatingSystem.IsMacOS())
            return; // macOS has only one local address
        // Creates a client with the same computer secret at either of two addresses, as if the
        // file had been copied.
        TestClient ClientAt(bool hasOtherAddress) => new(school.Server.Address, hasOtherAddress) { ComputerSecret = "classroom" };
        static Task<string> TryPassword(TestClient client, string password) =>
            client.SendRequest("checklogin", ("username°", "huda"), ("passwordEncrypted°", AesEncryption.Encrypt(password)));
        // The teacher signs in once, which makes the computer "classroom" known for her account.
        await ClientAt(hasOtherAddress: false).SignIn("huda");
        // The tries alternate between the two addresses, so each address sends only 13 of the 26.
        for (int i = 0; i < 26; i++)
            Assert.Equal("-3", await TryPassword(ClientAt(hasOtherAddress: i % 2 == 0), $"{i}"));
        // Both addresses are refused, even with the right password. Counted by address, 13 wrong
        // tries wouldn't have been enough for that.
        foreach (var hasOtherAddress in new[] { false, true })
            Assert.StartsWith("error: too many", await TryPassword(ClientAt(hasOtherAddress), "1234"));
        // From another computer the teacher can still sign in with her password. The limit belongs
        // to the copied secret, not to her account as a whole.
        await new TestClient(school.Server.Address) { ComputerSecret = "her own" }.SignIn("huda");
    }

    /// <summary>With an Arabic keyboard, salma7 types her user name as "salma٧". A family could register this name as its own.</summary>
    [Fact]
    public async Task Nobody_can_lock_a_pupil_out_by_registering_the_same_name_in_Arabic_digits()
    {
        // Renames salma's account so that her name ends with a digit, and gets its id back in the
        // same statement.
        var salma = Query("UPDATE accounts SET username = 'salma7' WHERE username = 'salma' RETURNING id")[0][0];
        var thief = school.CreateClient();
        // The registration itself succeeds, so two accounts exist that are the same apart from the
        // kind of digit.
        Assert.Equal(
            "success",
            await thief.SendRequest(
                "register",
                ("newAccountInfo°", $"username__^__salma٧__#__password__^__{AesEncryption.Encrypt("a thief!")}")
            )
        );
        // SignIn returns the id of the account. Typed with the Arabic digit and with salma's own
        // password, the name has to lead to her account, not to the new one that is spelled
        // exactly like this.
        Assert.Equal(salma, await school.CreateClient().SignIn("salma٧"));
        // The same name with the other password leads to a different account. So where a typed
        // name fits both, the password decides.
        Assert.NotEqual(salma, await thief.SignIn("salma٧", "a thief!"));
    }

    [Fact]
    public async Task A_failure_is_logged_without_what_people_wrote()
    {
        var (client, id) = await school.SignIn("ali");
        // Without this table the server can't store the message, so a valid request runs into an
        // unexpected failure.
        Query("DROP TABLE notes");
        var reply = await client.SendRequest(
            "sendNote",
            ("tableName", "support"),
            ("columns", "accid,name,phonenumber,email,msg"),
            ("vals", $"{id},'secret','secret','secret','secret'")
        );
        // The reply says only that something failed, and nothing about the table or the statement.
        Assert.Equal("error: the server failed", reply);
        // Assert.Single also makes sure that the failure was logged once, so an empty log can't
        // pass for a discreet one.
        Assert.DoesNotContain("secret", Assert.Single(school.Log));
        Assert.DoesNotContain(client.SessionToken!, school.Log[0]);
    }

    /// <summary>For example, a full disk can prevent the server from writing its log.</summary>
    [Fact]
    public async Task Requests_are_answered_even_if_the_log_cannot_be_written()
    {
        var folder = Path.Combine(school.Folder, "full");
        // Starts a second server with a folder of its own, whose log throws at each line. Only the
        // content folder is shared with the fixture.
        await using var server = await SchoolServer.Start(folder, SmallCurriculum.ContentFolderIn(school.Folder), log: _ =>
            throw new IOException("full")
        );
        var file = Path.Combine(folder, "school.db");
        // Without pooling the connection is really closed at the end of the block and doesn't keep
        // the server's database file open.
        using (var connection = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={file};Pooling=False"))
        {
            connection.Open();
            var drop = connection.CreateCommand();
            drop.CommandText = "DROP TABLE questions";
            drop.ExecuteNonQuery();
        }
        var client = new TestClient(server.Address);
        await client.SignIn("salma");
        // The question can't be read any more, so the server fails and tries to log it, which
        // fails as well. The client must still get the ordinary reply.
        Assert.Equal("error: the server failed", await client.SendRequest("GetQusSolutions", ("qusIDs", "58")));
    }

    [Fact]
    public async Task A_request_that_breaks_off_is_not_logged_as_a_failure()
    {
        var address = new Uri(school.Server.Address);
        // The header announces 100 bytes, but only the 6 of "stdid=" are sent.
        var requestStart = System.Text.Encoding.ASCII.GetBytes(
            $"POST {address.AbsolutePath}/getunit.php HTTP/1.1\r\nHost: x\r\nContent-Type: application/x-www-form-urlencoded\r\nContent-Length: 100\r\n\r\nstdid="
        );
        // The connection is closed at the end of this statement, while the server still waits for
        // the other 94 bytes.
        using (var connection = new System.Net.Sockets.TcpClient(address.Host, address.Port))
            await connection.GetStream().WriteAsync(requestStart, TestContext.Current.CancellationToken);
        // A complete request afterwards shows that the server still works.
        await school.SignIn("salma");
        await school.Server.DisposeAsync(); // waits until all requests are answered
        // The log is read only after the server has stopped, since a line about the broken request
        // could otherwise come later and be overlooked.
        Assert.Empty(school.Log);
    }

    static string EncryptPassword(string password) => AesEncryption.Encrypt(password);

    string DumpDatabase() => school.DumpDatabase();

    /// <summary>
    /// Runs SQL directly on the school's database, past the server and its checks. The result is a
    /// list of rows with their columns as text, so [0][0] is the first column of the first row.
    /// Some tests also use it for changes.
    /// </summary>
    List<string[]> Query(string sql) => school.Query(sql);
}
