/*
 * Runs writing requests against a school whose first replies get lost, and counts rows in the
 * database to show that a repeated request takes effect once. The tests look at the reply that
 * finally comes back and at the tables behind it, because a second run could either fail or leave
 * a duplicate. The last test picks the request number itself and steps through the accounts and
 * days for which a stored reply counts.
 */
namespace Vantoq.Server.Tests;

/// <summary>Every request arrives, but the first reply is always lost, so the program sends the same request again.</summary>
public class LostAnswerTests : IAsyncLifetime
{
    readonly SchoolFixture school = new() { LosesAnswers = true };

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    static string Cipher(string password) => AesEncryption.Encrypt(password);

    /// <summary>
    /// The text goes straight into the SQL after FROM, so it can be a table alone or a table with a
    /// WHERE condition.
    /// </summary>
    int Count(string of) => int.Parse(school.Query($"SELECT count(*) FROM {of}")[0][0]);

    [Fact]
    public async Task People_and_classes_are_there_once()
    {
        var (admin, id) = await school.As("admin");
        Assert.Equal("ok", await admin.Ask("TryToInsertClass", ("schoolid", "1"), ("gredid", "6"), ("className", "C")));
        // The newest class has the highest id, and the pupil is put into it.
        var group = school.Query("SELECT max(id) FROM classes")[0][0];
        Assert.Equal(
            "ok",
            await admin.Ask(
                "TryToInsertStudnts",
                ("username", "new.pupil"),
                ("Name", "Somebody New"),
                ("password°", Cipher("1")),
                ("avtar", "2"),
                ("Classid", group),
                ("gredid", "6")
            )
        );
        // If the repeated request ran again, it would bring an old password that has just been
        // replaced, so a success here speaks for a stored reply.
        Assert.Equal(
            "success",
            await admin.Ask("changeaccountpassword", ("id°", id), ("oldPassword2°", Cipher("1234")), ("newPassword°", Cipher("5678")))
        );
        await school.Visitor().SignIn("admin", "5678");

        var family = school.Visitor();
        Assert.Equal("success", await family.Ask("register", ("newAccountInfo°", $"username__^__mona__#__password__^__{Cipher("1234")}")));
        await family.AddChild(await family.SignIn("mona"), "Sami");
        Assert.Equal((1, 1), (Count("accounts WHERE display_name = 'Somebody New'"), Count("accounts WHERE display_name = 'Sami'")));
    }

    [Fact]
    public async Task Exams_events_and_messages_are_there_once()
    {
        var (teacher, id) = await school.As("huda");
        var exams = Count("exams");
        var exam = await ExamSchool.Insert(
            teacher,
            id,
            new("Fractions", ExamType.Normal, 4, school.Now, school.Now.AddHours(1), ExamSettings.Default)
            {
                Lessons = [941],
                Classes = [3],
                Levels = [1, 2, 3, 4],
            }
        );
        Assert.Equal("ok", await teacher.Ask("CopyExam", ("ExamID", exam), ("ExamName", "Once more")));
        // Inserting and copying add one exam each, so a repeat that ran again would add a third.
        Assert.Equal(exams + 2, Count("exams"));
        Assert.Equal("ok", await teacher.Ask("DropExam", ("ExamID", exam)));

        Assert.Equal(
            "success",
            await teacher.Ask(
                "sendNote",
                ("tableName", "support"),
                ("columns", "accid,name,phonenumber,email,msg"),
                ("vals", ValueList.Row(id, "Huda", "", "", "Help"))
            )
        );
        Assert.Equal(1, Count("notes"));
    }

    /// <summary>The number of a request counts for one account and one day. Replies that prove who somebody is are never stored.</summary>
    [Fact]
    public async Task An_answer_is_kept_for_its_account_and_its_day()
    {
        var (huda, id) = await school.As("huda");
        async Task<int> Write(Visitor visitor)
        {
            // The number is fixed at 7 and the content is the same for both accounts, even huda's
            // id in it, so that only the signed-in account and the day tell the requests apart.
            await visitor.Send(
                "sendNote",
                [
                    ("tableName", "support"),
                    ("columns", "accid,name,phonenumber,email,msg"),
                    ("vals", ValueList.Row(id, "Huda", "", "", "Help")),
                ],
                "7"
            );
            return Count("notes");
        }
        Assert.Equal(1, await Write(huda));
        Assert.Equal(1, await Write(huda));
        Assert.Equal(2, await Write((await school.As("salma")).Visitor));
        // Three requests left two rows, one for huda and one for salma, and the sign-ins left
        // none.
        Assert.Equal(["success", "success"], school.Query("SELECT reply FROM kept_answers").Select(row => row[0]));
        school.Now += TimeSpan.FromDays(1);
        Assert.Equal(3, await Write(huda));
    }
}
