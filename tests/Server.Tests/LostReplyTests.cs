/*
 * Sends requests that create or change data while the school drops the first reply to each, then
 * compares row counts with what a single run would give. Two tests go through people, classes,
 * exams and messages; the third sends with a fixed request id to see when a stored reply is used
 * again. The fixture is new for each test, so a count such as one note needs no cleaning up
 * before.
 */
namespace Vantoq.Server.Tests;

/// <summary>In these tests, the first reply to each request is lost, so the program sends the same request again.</summary>
public class LostReplyTests : IAsyncLifetime
{
    readonly SchoolFixture school = new() { LosesFirstReplies = true };

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    static string EncryptPassword(string password) => AesEncryption.Encrypt(password);

    /// <summary>
    /// Takes the text after FROM, so callers can add a condition, and reads the single cell that
    /// count(*) returns.
    /// </summary>
    int CountRows(string tableAndCondition) => int.Parse(school.Query($"SELECT count(*) FROM {tableAndCondition}")[0][0]);

    [Fact]
    public async Task A_repeated_request_creates_people_and_classes_only_once()
    {
        var (admin, id) = await school.SignIn("admin");
        Assert.Equal("ok", await admin.SendRequest("TryToInsertClass", ("schoolid", "1"), ("gredid", "6"), ("className", "C")));
        var classId = school.Query("SELECT max(id) FROM classes")[0][0];
        Assert.Equal(
            "ok",
            await admin.SendRequest(
                "TryToInsertStudnts",
                ("username", "new.pupil"),
                ("Name", "Somebody New"),
                ("password°", EncryptPassword("1")),
                ("avtar", "2"),
                ("Classid", classId),
                ("gredid", "6")
            )
        );
        // The repeated request still names the old password, although the first run has replaced
        // it, so a success here speaks for a stored reply.
        Assert.Equal(
            "success",
            await admin.SendRequest(
                "changeaccountpassword",
                ("id°", id),
                ("oldPassword2°", EncryptPassword("1234")),
                ("newPassword°", EncryptPassword(TestClient.NewPassword))
            )
        );
        // A fresh sign-in shows that the password really changed, not just that the reply said so.
        await school.CreateClient().SignIn("admin", TestClient.NewPassword);

        var family = school.CreateClient();
        // Fields of the new account are separated by __#__, and the name of a field from its value
        // by __^__.
        Assert.Equal(
            "success",
            await family.SendRequest(
                "register",
                ("newAccountInfo°", $"username__^__mona__#__password__^__{EncryptPassword(TestClient.NewPassword)}")
            )
        );
        await family.AddChild(await family.SignIn("mona", TestClient.NewPassword), "Sami");
        Assert.Equal(
            (1, 1),
            (CountRows("accounts WHERE display_name = 'Somebody New'"), CountRows("accounts WHERE display_name = 'Sami'"))
        );
    }

    [Fact]
    public async Task A_repeated_request_creates_exams_and_messages_only_once()
    {
        var (teacher, id) = await school.SignIn("huda");
        var exams = CountRows("exams");
        var exam = await ExamServerTest.CreateExam(
            teacher,
            id,
            new("Fractions", ExamType.Normal, 4, school.Now, school.Now.AddHours(1), ExamSettings.Default)
            {
                LessonIds = [941],
                ClassIds = [3],
                MasteryLevels = [1, 2, 3, 4],
            }
        );
        Assert.Equal("ok", await teacher.SendRequest("CopyExam", ("ExamID", exam), ("ExamName", "Once more")));
        // CreateExam and CopyExam add one each: with 10 exams before, 12 are expected, and 13 if
        // one of the requests ran twice.
        Assert.Equal(exams + 2, CountRows("exams"));
        Assert.Equal("ok", await teacher.SendRequest("DropExam", ("ExamID", exam)));

        Assert.Equal(
            "success",
            await teacher.SendRequest(
                "sendNote",
                ("tableName", "support"),
                ("columns", "accid,name,phonenumber,email,msg"),
                ("vals", ValueList.FormatRow(id, "Huda", "", "", "Help"))
            )
        );
        Assert.Equal(1, CountRows("notes"));
    }

    /// <summary>The server stores replies by account and request id, and uses them for a day. It stores no replies that open a session.</summary>
    [Fact]
    public async Task A_stored_reply_is_repeated_only_to_its_account_and_on_the_same_day()
    {
        var (huda, id) = await school.SignIn("huda");
        async Task<int> SendMessage(TestClient client)
        {
            // The last argument is the request id, so the same 7 comes from two accounts and on
            // two days. The row names huda in both cases, so the content can't be what separates
            // the requests.
            await client.SendOnce(
                "sendNote",
                [
                    ("tableName", "support"),
                    ("columns", "accid,name,phonenumber,email,msg"),
                    ("vals", ValueList.FormatRow(id, "Huda", "", "", "Help")),
                ],
                "7"
            );
            return CountRows("notes");
        }
        Assert.Equal(1, await SendMessage(huda));
        Assert.Equal(1, await SendMessage(huda));
        Assert.Equal(2, await SendMessage((await school.SignIn("salma")).Client));
        // The second message of huda added neither a note nor a stored reply, so there are two
        // rows for three messages.
        Assert.Equal(["success", "success"], school.Query("SELECT reply FROM kept_answers").Select(row => row[0]));
        school.Now += TimeSpan.FromDays(1);
        Assert.Equal(3, await SendMessage(huda));
    }
}
