using System.Security.Cryptography;
using System.Text;
using Vantoq.Tests;

namespace Vantoq.Server.Tests;

/// <summary>Families sign in with Facebook or Apple. A stand-in answers the server for these services, and the test acts as program and browser.</summary>
public class ProviderSignInTests : IAsyncLifetime
{
    const string Secret = "what only this program knows";
    readonly FakeLoginProviders services = new();
    readonly SchoolFixture school = new();

    public ValueTask InitializeAsync()
    {
        school.LoginProviders = services.Settings();
        return school.InitializeAsync();
    }

    public ValueTask DisposeAsync() => school.DisposeAsync();

    string Page(string service) =>
        $"{school.Server.Address}/outside/{service}/en?port=23001&hash={Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Secret)))}";

    /// <summary>The code with which the browser returns to the program. It is empty if the user refuses.</summary>
    async Task<string> Code(string service, bool agrees = true)
    {
        var led = await services.Browse(Page(service), school.Server.Address.Replace(SchoolServer.BasePath, ""), agrees);
        Assert.StartsWith("http://127.0.0.1:23001/", led);
        return led.Split("?code=")[1];
    }

    static (string, string)[] Proof(string code, string secret = Secret) => [("code°", code), ("secret°", secret)];

    async Task<(Visitor Program, string Account)> Come(string service, string script)
    {
        var program = school.Visitor();
        return (program, (await program.Rows(script, Proof(await Code(service))))[0][1]);
    }

    [Theory]
    [InlineData("facebook", "FBLogin", "fbUserId°", "FBUSER")]
    [InlineData("apple", "AppleLogin", "appleUserId°", "oAuthUSER")]
    public async Task A_family_registers_comes_back_and_stays_remembered(string service, string script, string idField, string password)
    {
        var (program, account) = await Come(service, script);
        Assert.Contains(password, await program.Ask("getaccountinfo", ("id", account)));
        Assert.Contains("Dana", await program.Ask("getaccountinfo", ("id", account)));
        Assert.Equal(account, (await Come(service, script)).Account);

        // at the next start of the program, the session of this account is enough, but no other session
        Assert.Equal(["1001", account], (await program.Rows(script, (idField, "1001")))[0]);
        Assert.StartsWith("error", await program.Ask(script, (idField, "1002")));
        Assert.StartsWith("error", await school.Visitor().Ask(script, (idField, "1001")));
        Assert.StartsWith("error", await (await school.As("ali")).Visitor.Ask(script, (idField, "1001")));
        Assert.Equal("success", await program.Ask("signout"));
        Assert.StartsWith("error", await program.Ask(script, (idField, "1001")));

        services.Person = ("1002", "", "");
        var (nameless, other) = await Come(service, script);
        Assert.NotEqual(account, other);
        Assert.Contains("parent", await nameless.Ask("getaccountinfo", ("id", other)));
    }

    [Fact]
    public async Task A_code_counts_for_ten_minutes_and_only_for_the_program_that_has_opened_the_page()
    {
        async Task IsRefused(string code, string secret = Secret, string script = "FBLogin") =>
            Assert.StartsWith("error", await school.Visitor().Ask(script, Proof(code, secret)));
        await IsRefused("");
        await IsRefused(await Code("facebook"), secret: "somebody else's");
        await IsRefused(await Code("facebook"), script: "AppleLogin");
        var late = await Code("facebook");
        school.Now += TimeSpan.FromMinutes(10);
        await IsRefused(late);
        var code = await Code("facebook");
        Task<string> Enter() => school.Visitor().Ask("FBLogin", Proof(code));
        Assert.Equal(await Enter(), await Enter()); // the program can ask again if the first reply was lost
        Assert.Equal("", await Code("facebook", agrees: false));
    }

    [Fact]
    public async Task Nobody_is_led_anywhere_but_to_a_program_that_waits()
    {
        using var browser = new HttpClient();
        string[] pages =
        [
            Page("other"),
            Page("facebook").Replace("23001", "80"),
            Page("facebook")[..^1],
            Page("facebook").Replace("23001", "1@example.org"),
        ];
        foreach (var wrong in pages)
            Assert.Contains("try again", await services.Browse(wrong, school.Server.Address.Replace(SchoolServer.BasePath, "")));
        Assert.DoesNotContain(
            "127.0.0.1",
            await browser.GetStringAsync($"{school.Server.Address}/outside/facebook?state=x&code=y", TestContext.Current.CancellationToken)
        );
    }

    /// <summary>Tokens that Apple didn't sign, or that are for another school, another request or an earlier time.</summary>
    [Theory]
    [InlineData("key")]
    [InlineData("issuer")]
    [InlineData("audience")]
    [InlineData("old")]
    [InlineData("nonce")]
    [InlineData("unsigned")]
    [InlineData("shared secret")]
    public async Task Forged_foreign_and_old_answers_are_refused(string fault)
    {
        services.SignsWithOtherKey = fault == "key";
        services.Changes = token =>
        {
            if (fault == "issuer")
                token.Issuer = "https://example.org";
            if (fault == "audience")
                token.Audience = "org.example.other";
            if (fault == "old")
                (token.NotBefore, token.IssuedAt, token.Expires) = (
                    DateTime.UtcNow.AddHours(-2),
                    DateTime.UtcNow.AddHours(-2),
                    DateTime.UtcNow.AddHours(-1)
                );
            if (fault == "nonce")
                token.Claims["nonce"] = "of an earlier question";
            if (fault == "unsigned")
                token.SigningCredentials = null;
            if (fault == "shared secret")
                token.SigningCredentials = new(
                    new Microsoft.IdentityModel.Tokens.SymmetricSecurityKey(new byte[32]) { KeyId = "A" },
                    "HS256"
                );
        };
        Assert.Equal("", await Code("apple"));
        Assert.Contains(school.Log, line => line.Contains("couldn't sign in through Apple"));
    }

    [Fact]
    public async Task An_address_alone_joins_no_account()
    {
        school.Query("UPDATE accounts SET email = 'dana@example.org' WHERE username = 'ali'");
        var (program, account) = await Come("facebook", "FBLogin");
        Assert.NotEqual(school.Query("SELECT id FROM accounts WHERE username = 'ali'")[0][0], account);
        Assert.Equal("", school.Query($"SELECT coalesce(email, '') FROM accounts WHERE id = {account}")[0][0]);
        Assert.DoesNotContain("dana@", await program.Ask("getaccountinfo", ("id", account)));
    }

    [Fact]
    public async Task No_password_opens_such_an_account_and_its_lock_has_one_of_its_own()
    {
        school.Mail = new()
        {
            Host = "127.0.0.1",
            Port = 1,
            Sender = "school@example.org",
        };
        await school.Server.DisposeAsync();
        await school.Start();
        var (program, account) = await Come("facebook", "FBLogin");
        foreach (var empty in new[] { "", AesEncryption.Encrypt("") })
        {
            Assert.Equal("-2", await school.Visitor().Ask("checklogin", ("username°", ""), ("passwordEncrypted°", empty)));
            Assert.Equal(
                "currentpasswrong",
                await program.Ask(
                    "changeaccountpassword",
                    ("id°", account),
                    ("oldPassword2°", empty),
                    ("newPassword°", AesEncryption.Encrypt("x"))
                )
            );
            Assert.Equal("error wrongpass", await program.Ask("CheckInternalPassword", ("accid", account), ("EncryptedPass°", empty)));
        }
        Assert.Equal("success", await school.Visitor().Ask("requestpasswordreset", ("email", "dana@example.org")));
        Assert.Equal("0", school.Query($"SELECT count(*) FROM mail_links WHERE account_id = {account} AND kind = 1")[0][0]);

        // once the parents have chosen a password for the lock, everybody needs it, even if remembered or still signed in at the service
        Task<string> End(Visitor program) => program.Ask("deletAccount", ("id", account));
        Task<string> Open(string password) =>
            program.Ask("CheckInternalPassword", ("accid", account), ("EncryptedPass°", AesEncryption.Encrypt(password)));
        Assert.Equal("success", await program.Ask("setinternalpassword", ("id°", account), ("password°", AesEncryption.Encrypt("big"))));
        await program.Rows("FBLogin", ("fbUserId°", "1001"));
        foreach (var child in new[] { program, (await Come("facebook", "FBLogin")).Program })
            Assert.Equal("error: the lock is closed", await End(child));
        Assert.Equal("error wrongpass", await Open("small"));
        Assert.Equal("1", await Open("big"));

        // parents who have forgotten it get a new one by mail, or at the server's computer
        Assert.Equal("success", await program.Ask("requestinternalpasswordreset", ("email", "dana@example.org")));
        Assert.Equal("1", school.Query($"SELECT count(*) FROM mail_links WHERE account_id = {account} AND kind = 2")[0][0]);
        using (var existing = new ExistingSchool(new ServerSettings(["--DataFolder", school.Folder])))
            Assert.Equal("Dana", existing.GivePassword(account, _ => "new"));
        program = (await Come("facebook", "FBLogin")).Program;
        Assert.Equal("error wrongpass", await Open("big"));
        Assert.Equal("1", await Open("new"));
        Assert.Equal("success", await End(program));
        Assert.NotEqual(account, (await Come("facebook", "FBLogin")).Account); // the same person gets a new account
    }

    [Fact]
    public async Task Parents_link_their_account_and_nobody_else_does()
    {
        var (ali, id) = await school.As("ali");
        async Task<string> Link(Visitor program, string account) =>
            await program.Ask("FBLinking", [("accid°", account), ("type°", "1"), .. Proof(await Code("facebook"))]);
        Assert.StartsWith("error", await Link(ali, id)); // the lock is closed, so this could be a child
        Assert.Equal("1", await ali.Ask("CheckInternalPassword", ("accid", id), ("EncryptedPass°", AesEncryption.Encrypt("1234"))));
        Assert.StartsWith("error", await ali.Ask("FBLinking", ("fbUserId°", "1001"), ("accid°", id), ("type°", "1")));
        Assert.Single((await ali.Rows("CheckIfConnectedToFacebook", ("accid", id)))[0]);
        Assert.Equal("2", await Link(ali, id));
        Assert.Equal("0", await Link(ali, id));
        Assert.Equal(2, (await ali.Rows("CheckIfConnectedToFacebook", ("accid", id)))[0].Length);
        Assert.Equal(id, (await Come("facebook", "FBLogin")).Account);
        Assert.Equal("ordinary", await ali.Ask("isaccountordinaryorfacebook", ("id", id)));

        services.Person = ("1002", "Zaid", "");
        await Come("facebook", "FBLogin");
        Assert.Equal("1", await Link(ali, id));
        var (huda, teacher) = await school.As("huda");
        Assert.StartsWith("error", await Link(huda, teacher));
    }

    /// <summary>A service is offered only if its settings are complete and can work. The server's start names missing settings.</summary>
    [Theory]
    [InlineData("https://school.example.org:8443", "--FacebookId 1 --FacebookSecret s", "Facebook")]
    [InlineData(
        "https://school.example.org:8443",
        "--FacebookId 1 --FacebookSecret s --AppleId i --AppleTeam t --AppleKeyId k --AppleKeyFile key.p8",
        "Facebook Apple"
    )]
    [InlineData("https://192.168.1.5:8443", "--FacebookId 1 --FacebookSecret s", "")]
    [InlineData("http://school.example.org", "--FacebookId 1 --FacebookSecret s", "")]
    [InlineData("https://school.example.org", "", "")]
    [InlineData("https://school.example.org", "--FacebookId 1", "FacebookSecret must be there")]
    [InlineData("https://school.example.org", "--AppleId i --AppleTeam t --AppleKeyId k --AppleKeyFile other.p8", "no such file")]
    [InlineData("https://school.example.org", "--AppleId i --AppleTeam t --AppleKeyId k --AppleKeyFile school.db", "holds no key")]
    public void Settings_say_which_services_there_are(string address, string command, string expected)
    {
        File.WriteAllText(Path.Combine(school.Folder, "key.p8"), services.Settings().Apple!.Key);
        var settings = new ServerSettings([
            "--DataFolder",
            school.Folder,
            "--PublicAddress",
            address,
            .. command.Split(' ', StringSplitOptions.RemoveEmptyEntries),
        ]);
        string Found()
        {
            try
            {
                using var found = new LoginProviders(settings.LoginProviders);
                return string.Join(' ', found.Kinds);
            }
            catch (FormatException e)
            {
                return e.Message;
            }
        }
        Assert.Contains(expected, Found());
        Assert.Equal(expected == "", Found() == "");
    }
}
