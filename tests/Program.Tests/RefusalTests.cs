/*
 * Provokes refusals by the real server and checks that RefusalTexts finds the right key for each
 * reply. TermOfRefusal sends a request and translates the answer; TermOfRefusedMessage and Repeat
 * build on it for messages and for limits on the number of requests. The one test uses a single
 * school throughout, and its later steps damage the database, so their order matters.
 */
namespace Vantoq.Program.Tests;

public sealed class RefusalTests : IAsyncLifetime
{
    /// <summary>
    /// Null until InitializeAsync has run, which xUnit awaits before the test starts.
    /// </summary>
    School school = null!;

    public async ValueTask InitializeAsync() => school = await School.Open();

    public async ValueTask DisposeAsync() => await school.DisposeAsync();

    /// <summary>Sends a request that the server refuses, and returns the key of the text with which the program explains the refusal.</summary>
    string TermOfRefusal(Endpoint endpoint, params (string Name, string? Value)[] fields) =>
        RefusalTexts.TermOf(school.SendRequest(new Request(endpoint, fields).ReadText));

    /// <summary>
    /// Only the text differs between calls, so a refusal depends on its length or on how many
    /// messages were sent before.
    /// </summary>
    string TermOfRefusedMessage(string text) =>
        TermOfRefusal(
            SupportEndpoints.Send,
            ("tableName", SupportTables.GeneralTable),
            ("columns", SupportTables.GeneralColumns),
            ("vals", ValueList.FormatRow(3, "n", "07", "null", text))
        );

    /// <summary>
    /// Sends one request more than extraTimes and returns only the last answer: with 60, the first
    /// 60 answers are dropped and the 61st is returned. With 0, it still sends one.
    /// </summary>
    static string Repeat(int extraTimes, Func<string> sendRequest)
    {
        for (int i = 0; i < extraTimes; i++)
            sendRequest();
        return sendRequest();
    }

    /// <summary>The program recognises refusals by the words in the server's reply, so this test asks the real server.</summary>
    [Fact]
    public void Each_refusal_of_the_server_has_a_text_that_explains_it()
    {
        school.SignIn("salma");
        var pupilId = CurrentUser.Pupil.Id;
        Assert.Equal(
            "NotOpen",
            TermOfRefusal(
                TableEndpoints.Add,
                ("tableName", ExamTables.AttemptsTable),
                ("columns", ExamTables.AttemptColumns),
                ("vals", ExamTables.AttemptValues(1, pupilId))
            )
        );
        Assert.Equal("IsGone", TermOfRefusal(ExamEndpoints.CheckMayBegin, ("stuId", pupilId), ("examId", "999")));
        Assert.Equal("NotAllowedNow", TermOfRefusal(PupilEndpoints.DeleteChild, ("studentid", "1")));
        Assert.Equal("NotAllowedNow", TermOfRefusal(new("nothing")));
        // One text is just above 20,000 characters and the other has 1,048,576; both must lead to
        // the same explanation.
        Assert.Equal("TextTooLong", TermOfRefusedMessage(new('x', 20_001)));
        Assert.Equal("TextTooLong", TermOfRefusedMessage(new('x', 1 << 20)));

        school.SignIn("admin", AccountType.Administrator);
        Assert.Equal(
            "PasswordNotStored",
            TermOfRefusal(AccountEndpoints.ChangePasswordOfOther, ("id", pupilId), ("newPassword", "not enciphered"))
        );
        // the table can take no more rows, as on a full disk
        school.ExecuteSql("UPDATE sqlite_sequence SET seq = 9223372036854775807 WHERE name = 'classes'");
        // SQLite keeps the last id given out in sqlite_sequence. This is the largest 64-bit
        // integer, so no higher id is left and the insertion fails with the error for a full
        // database.
        Assert.Equal(
            "ServerFull",
            TermOfRefusal(AdministrationEndpoints.AddClass, ("schoolid", "1"), ("gredid", "12"), ("className", "x"))
        );

        // The reply to a sign-in has its parts separated by "!", and the first one is the
        // account's id.
        var familyId = school.SendRequest(callback => AS_MySQLFieldMethods.TryToLogin("ali", "1234", "", callback)).Split('!')[0];
        Assert.Equal(
            "ParentsAreaClosed",
            TermOfRefusal(AccountEndpoints.SetInternalPassword, ("id", familyId), ("password", AesEncryption.Encrypt("1")))
        );
        // Loads the family's data into CurrentUser.Account, so that the updates below send this
        // account with nothing but the username changed.
        school.SendRequest(callback =>
            AS_MySQLFieldMethods.TryToDownload(CurrentUser.Account, int.Parse(familyId, NumberText.Culture), callback)
        );
        CurrentUser.Account["username"] = "ali2";
        Assert.Equal(
            "ParentsAreaClosed",
            RefusalTexts.TermOf(
                school.SendRequest(callback => ObjectDictionaryMethods.TryToUpdateAccountData(CurrentUser.Account, callback))
            )
        );
        CurrentUser.Account["username"] = "👩\u200D🎓"; // this emoji contains an invisible joiner
        Assert.Equal(
            "Username_Unallowed",
            RefusalTexts.TermOf(
                school.SendRequest(callback => ObjectDictionaryMethods.TryToUpdateAccountData(CurrentUser.Account, callback))
            )
        );

        // The first 60 requests may be answered in any way; only the 61st has to be refused for
        // coming too often.
        Assert.Equal(
            "TryLater",
            Repeat(60, () => TermOfRefusal(SignInEndpoints.Register, ("newAccountInfo", ""), ("requireEmailActivation", "false")))
        );
        Assert.Equal("TryLater", Repeat(60, () => TermOfRefusedMessage("x")));
        // This stays at the end, because any later request that needs the table would fail as
        // well.
        school.ExecuteSql("UPDATE mastery_levels SET name = 'x'; DROP TABLE mastery_levels");
        Assert.Equal("ServerFailed", TermOfRefusal(ExamEndpoints.MasteryGroups, ("Accid", familyId)));
    }
}
