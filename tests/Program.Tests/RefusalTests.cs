namespace Vantoq.Program.Tests;

public sealed class RefusalTests : IAsyncLifetime
{
    School school = null!;

    public async ValueTask InitializeAsync() => school = await School.Open();

    public async ValueTask DisposeAsync() => await school.DisposeAsync();

    /// <summary>The key of the text that people read for the server's refusal.</summary>
    string Explained(Endpoint endpoint, params (string Name, string? Value)[] fields) =>
        Refusals.TermOf(school.Ask(new Request(endpoint, fields).Text));

    string ExplainedNote(string text) =>
        Explained(
            SupportEndpoints.Send,
            ("tableName", SupportTables.General),
            ("columns", SupportTables.GeneralColumns),
            ("vals", ValueList.Row(3, "n", "07", "null", text))
        );

    static string Again(int times, Func<string> ask)
    {
        for (int i = 0; i < times; i++)
            ask();
        return ask();
    }

    /// <summary>The program recognises refusals by the server's words, so these come from the real server.</summary>
    [Fact]
    public void What_the_server_refuses_is_explained()
    {
        school.SignIn("salma");
        var pupil = SignedIn.Pupil.Id;
        Assert.Equal(
            "NotOpen",
            Explained(
                TableEndpoints.Add,
                ("tableName", ExamTables.Attempts),
                ("columns", ExamTables.AttemptColumns),
                ("vals", ExamTables.Attempt(1, pupil))
            )
        );
        Assert.Equal("IsGone", Explained(ExamEndpoints.MayBegin, ("stuId", pupil), ("examId", "999")));
        Assert.Equal("NotAllowedNow", Explained(PupilEndpoints.DeleteChild, ("studentid", "1")));
        Assert.Equal("NotAllowedNow", Explained(new("nothing")));
        Assert.Equal("TextTooLong", ExplainedNote(new('x', 20_001)));
        Assert.Equal("TextTooLong", ExplainedNote(new('x', 1 << 20)));

        school.SignIn("admin", AccountType.Administrator);
        Assert.Equal(
            "PasswordNotStored",
            Explained(AccountEndpoints.ChangePasswordOfOther, ("id", pupil), ("newPassword", "not enciphered"))
        );
        school.Change("UPDATE sqlite_sequence SET seq = 9223372036854775807 WHERE name = 'classes'"); // the table can take no more rows, as on a full disk
        Assert.Equal("ServerFull", Explained(AdministrationEndpoints.AddClass, ("schoolid", "1"), ("gredid", "12"), ("className", "x")));

        var family = school.Ask(callback => AS_MySQLFieldMethods.TryToLogin("ali", "1234", "", callback)).Split('!')[0];
        Assert.Equal(
            "ParentsAreaClosed",
            Explained(AccountEndpoints.SetInternalPassword, ("id", family), ("password", AesEncryption.Encrypt("1")))
        );
        school.Ask(callback => AS_MySQLFieldMethods.TryToDownload(SignedIn.Account, int.Parse(family, NumberText.Culture), callback));
        SignedIn.Account["username"] = "ali2";
        Assert.Equal(
            "ParentsAreaClosed",
            Refusals.TermOf(school.Ask(callback => ObjectDictionaryMethods.TryToUpdateAccountData(SignedIn.Account, callback)))
        );
        SignedIn.Account["username"] = "👩\u200D🎓"; // this emoji contains an invisible joiner
        Assert.Equal(
            "Username_Unallowed",
            Refusals.TermOf(school.Ask(callback => ObjectDictionaryMethods.TryToUpdateAccountData(SignedIn.Account, callback)))
        );

        Assert.Equal(
            "TryLater",
            Again(60, () => Explained(SignInEndpoints.Register, ("newAccountInfo", ""), ("requireEmailActivation", "false")))
        );
        Assert.Equal("TryLater", Again(60, () => ExplainedNote("x")));
        school.Change("UPDATE mastery_levels SET name = 'x'; DROP TABLE mastery_levels");
        Assert.Equal("ServerFailed", Explained(ExamEndpoints.Groups, ("Accid", family)));
    }
}
