/*
 * Runs the account, pupil and login calls against a fake server and checks what they post and what
 * their callbacks receive. A test sets server.Reply, a function from script name to reply text,
 * then passes the call to SendRequest, which returns the string handed to the callback. The posted
 * request can afterwards be read from server.Requests. The reply must be set before the call is
 * sent.
 */
namespace Vantoq.App.Tests;

public class OperationTests : NetTest
{
    [Fact]
    public void Every_operation_posts_its_fields()
    {
        // The row begins with the same 12 that is passed as pupilId below, and it has to be in
        // place before the operations are created and sent.
        CurrentUser.PupilReply =
        [
            ["12", "3"],
        ];
        foreach (var (script, fields, call) in Operation.CreateAll(me, pupilId: "12", teacherId: "40", schoolId: "2"))
        {
            // Without clearing, Assert.Single would also count the requests of earlier operations.
            // With it, an operation that posts nothing or posts twice fails.
            server.ClearRequests();
            SendRequest(call);
            var request = Assert.Single(server.Requests);
            // DecodeFields takes the names from the expected string but the values from the
            // request, as the login test shows by passing names with empty values. The script name
            // is part of both strings, so a failure tells which operation is wrong.
            Assert.Equal($"{script}: {fields}", $"{request.Script}: {request.DecodeFields(fields)}");
        }
    }

    /// <summary>
    /// Both replies that start with "error:" are failures but end differently: the one about MySQL
    /// gets the same text as the unknown reply "welcome", the other becomes DB_Error. A reply with
    /// account values passes through unchanged.
    /// </summary>
    [Theory]
    [InlineData("-1", "Error: Account is Inactive - Please check your emails.")]
    [InlineData("-2", "Error: Invalid Username")]
    [InlineData("-3", "Error: Invalid Password")]
    [InlineData("40!4!2!Cedar", "40!4!2!Cedar")]
    [InlineData("welcome", "Error: Could not connect. Please try again later!")]
    [InlineData("error: MySQL has gone away", "Error: Could not connect. Please try again later!")]
    [InlineData("error: connection refused", "DB_Error")]
    public void Replies_to_a_login_become_readable_messages(string reply, string message)
    {
        server.Reply = _ => reply;
        Assert.Equal(message, SendRequest(callback => AS_MySQLFieldMethods.TryToLogin("ali", "pass&+", "4", callback)));
        // The password contains & and +, which have a meaning in form data. Unescaped, the & would
        // end the field early and the + would arrive as a space.
        Assert.Equal(
            $"username°=ali&passwordHashed°={AS_Methods.Hash("pass&+")}&passwordEncrypted°={AesEncryption.Encrypt("pass&+")}",
            server.Requests[0].DecodeFields("username°=&passwordHashed°=&passwordEncrypted°=")
        );
    }

    /// <summary>
    /// The same reply can mean different things to different calls, so each row pairs a reply with
    /// its call. For Save, "1" stands for a taken email and "10" for a taken username, so a mere
    /// search for "1" would give the wrong message for "10". An empty reply to Change counts as a
    /// failure.
    /// </summary>
    [Fact]
    public void Replies_become_the_messages_that_screens_show()
    {
        string MessageFor(string reply, Action<Action<string>> call)
        {
            server.Reply = _ => reply;
            return SendRequest(call);
        }
        void Add(Action<string> callback) => StudentsController.TryToAddStudent(me, "n", "4", "NULL", "1", "", rows, callback);
        void Delete(Action<string> callback) => StudentsController.TryToDeleteStudent(me, "12", callback);
        void Save(Action<string> callback) => ObjectDictionaryMethods.TryToUpdateAccountData(me, callback);
        void Internal(Action<string> callback) => ObjectDictionaryMethods.TryToSetAccountInternalPass(me, 3, "c", callback);
        void Change(Action<string> callback) => AS_MySQLFieldMethods.TryToChangeAccountPassword(me, 3, "old", "new", callback);
        void Link(Action<string> callback) => ObjectDictionaryMethods.TryToConnectToOrdinary(me, callback);
        void Register(Action<string> callback) => AS_MySQLFieldMethods.TryToRegister(me, "new", callback);
        void Recover(Action<string> callback) => AS_MySQLFieldMethods.TryToRecoverPassword("a@b.jo", callback);
        (string Reply, Action<Action<string>> Call, string Message)[] replies =
        [
            ("0", Add, "Error_Student_Already_Exist"),
            ("-1", Add, "Error_StudentUsername_Already_Exist"),
            ("?", Add, "ParentInternalPassError"),
            ("Success", Add, "successfully added!"),
            ("Cant", Delete, "cant"),
            ("no", Delete, "Error: Could not edit"),
            ("success", Delete, "successfully edited!"),
            ("10", Save, "Error: There is an existing account with that Username"),
            ("1", Save, "Error: There is an existing account with that Email"),
            ("success", Save, "Success"),
            ("Error: db", Save, "Error: db"),
            ("error: duplicate", Internal, "ParentInternalPassError"),
            ("ok", Internal, "ParentInternalPass_Success"),
            ("currentPassWrong", Change, "ChangePassword_CurrPassNotMatch"),
            ("success", Change, "ChangePassword_Success"),
            ("", Change, "ChangePassword_Failed"),
            ("error email taken", Link, "Error: There is an existing account with that Email"),
            ("error username taken", Link, "Error: There is an existing account with that Username"),
            ("success", Link, "OrdinaryLinkingSuccess"),
            ("MySQL error 1062 accounts.email", Register, "Error: There is an existing account with that Email"),
            ("success", Register, "New account registered successfully!"),
            ("MySQL error: could not find the specified email", Recover, "Error: Could not find an account with that email"),
            ("success", Recover, "Emailed password reset link!"),
        ];
        foreach (var (reply, call, message) in replies)
            Assert.Equal(message, MessageFor(reply, call));
    }

    [Fact]
    public void A_lost_connection_is_never_taken_for_a_sent_mail()
    {
        // With the server gone before the first request, both calls must still reach their
        // callback, with a text that contains "error".
        server.Dispose();
        Assert.Contains("error", SendRequest(callback => AS_MySQLFieldMethods.TryToRecoverPassword("a@b.jo", callback)));
        Assert.Contains("error", SendRequest(callback => AS_MySQLFieldMethods.TryToDownloadRegistrationForm(new(), callback)));
    }

    [Fact]
    public void An_account_takes_over_the_servers_fields()
    {
        string FormatEntry(params string[] values) => string.Join(Separators.NameValue, values);
        // Four entries are joined but three fields result, because the empty entry is skipped. In
        // the first, "int(11)" becomes the type Int and "TRUE" is read as true despite its
        // capitals.
        server.Reply = _ =>
            string.Join(
                Separators.Field,
                FormatEntry("ID", "7", "int(11)", "TRUE", "true"),
                "",
                FormatEntry("email", "", "varchar(100)", "true", "true"),
                FormatEntry("custominfo", "<damaged", "longtext", "false", "false")
            );
        Assert.Equal(
            "Account Info downloaded successfully for user with id 7",
            SendRequest(callback => AS_MySQLFieldMethods.TryToDownload(me, 7, callback))
        );
        Assert.Equal(new AS_MySQLField("ID", "7", AS_MySQLFieldType.Int, true, true), me.fields[0]);
        // The field arrives as "ID" and is found as "id", so the lookup ignores case. A name that
        // the server hasn't sent gives null instead of an exception.
        Assert.Equal((3, "7", null), (me.fields.Count, me["id"], me["username"]));
        Assert.Null(AS_Methods.AccInfoToString(me, checkForOmmit: true)); // the required e-mail is missing
        // A reply that can't be read as fields must be reported as an error and leave the earlier
        // download in place, so the id is still 7 afterwards.
        server.Reply = _ => "cut off";
        Assert.Contains("error", SendRequest(callback => AS_MySQLFieldMethods.TryToDownload(me, 7, callback)));
        Assert.Equal("7", me["id"]);
    }
}
