/*
 * Checks sign-in through an outside login provider from the browser to the account. A page on the
 * server leads the browser to the fake provider, the browser comes back to a port on the local
 * machine with a code, and the program exchanges the code and its secret for an account.
 * SignInAndGetCode plays the browser's part, ProofFields builds the fields of the exchange, and
 * SignInThrough joins both with a new client. Tests vary the fake's person or tokens, the school's
 * clock or its database before they sign in. The test of the command line needs no browser, only
 * the school's folder.
 */
using System.Security.Cryptography;
using System.Text;
using Vantoq.Tests;

namespace Vantoq.Server.Tests;

/// <summary>Tests of families who sign in through Facebook or Apple, in whose place a fake answers the server.</summary>
public class ProviderSignInTests : IAsyncLifetime
{
    /// <summary>A secret with which the program proves that it opened the sign-in page. The page's address has only the hash of the secret.</summary>
    const string Secret = "what only this program knows";
    readonly FakeLoginProviders providers = new();
    readonly SchoolFixture school = new();

    /// <summary>
    /// The school must have the provider settings before it is initialized, because that is when
    /// its server starts.
    /// </summary>
    public ValueTask InitializeAsync()
    {
        school.LoginProviderSettings = providers.CreateSettings();
        return school.InitializeAsync();
    }

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>
    /// The hash is 64 hexadecimal digits and stands at the very end of the address. The redirect
    /// test depends on this when it cuts off the last character to get a hash of the wrong length.
    /// </summary>
    string PageAddress(string service) =>
        $"{school.Server.Address}/outside/{service}/en?port=23001&hash={Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Secret)))}";

    /// <summary>
    /// Signs in with the browser, and returns the code with which it comes back to the program. The code is empty if the person refuses.
    /// </summary>
    async Task<string> SignInAndGetCode(string service, bool agrees = true)
    {
        var finalAddress = await providers.SignInWithBrowser(
            PageAddress(service),
            school.Server.Address.Replace(SchoolServer.BasePath, ""),
            agrees
        );
        // The browser must end at the port that the page's address named, on the local machine and
        // nowhere else.
        Assert.StartsWith("http://127.0.0.1:23001/", finalAddress);
        // The code has to be the first field of the query, otherwise there is no second part and
        // the test fails. After a refusal the address ends with "?code=", which gives an empty
        // string.
        return finalAddress.Split("?code=")[1];
    }

    static (string, string)[] ProofFields(string code, string secret = Secret) => [("code°", code), ("secret°", secret)];

    /// <summary>
    /// Each call uses a new client without a session, so the account can only be found through the
    /// provider. The account's id is the second field of the reply, after the provider's id for the
    /// person.
    /// </summary>
    async Task<(TestClient Client, string AccountId)> SignInThrough(string service, string script)
    {
        var program = school.CreateClient();
        return (program, (await program.FetchRows(script, ProofFields(await SignInAndGetCode(service))))[0][1]);
    }

    [Theory]
    [InlineData("facebook", "FBLogin", "fbUserId°", "FBUSER")]
    [InlineData("apple", "AppleLogin", "appleUserId°", "oAuthUSER")]
    public async Task A_family_gets_an_account_finds_it_again_and_stays_signed_in(
        string service,
        string script,
        string idField,
        string password
    )
    {
        var (program, account) = await SignInThrough(service, script);
        Assert.Contains(password, await program.SendRequest("getaccountinfo", ("id", account)));
        Assert.Contains("Dana", await program.SendRequest("getaccountinfo", ("id", account)));
        // The second sign-in comes from another client, so the same account must have been found
        // by the person's id at the provider.
        Assert.Equal(account, (await SignInThrough(service, script)).AccountId);

        // when the program starts again, the session of this account is enough to sign in, but no other session is
        Assert.Equal(["1001", account], (await program.FetchRows(script, (idField, "1001")))[0]);
        // Three requests that each lack one thing: the right session with another person's id, the
        // right id without a session, and the right id in the session of ali, whose account has no
        // link to this person.
        Assert.StartsWith("error", await program.SendRequest(script, (idField, "1002")));
        Assert.StartsWith("error", await school.CreateClient().SendRequest(script, (idField, "1001")));
        Assert.StartsWith("error", await (await school.SignIn("ali")).Client.SendRequest(script, (idField, "1001")));
        Assert.Equal("success", await program.SendRequest("signout"));
        // The request that was accepted above is now refused, since signing out ended the session
        // on the server.
        Assert.StartsWith("error", await program.SendRequest(script, (idField, "1001")));

        // The provider may give neither a name nor an email address. The person still gets an
        // account, and one of their own.
        providers.Person = ("1002", "", "");
        var (nameless, other) = await SignInThrough(service, script);
        Assert.NotEqual(account, other);
        Assert.Contains("parent", await nameless.SendRequest("getaccountinfo", ("id", other)));
    }

    [Fact]
    public async Task A_code_is_valid_for_ten_minutes_and_only_for_the_program_that_opened_the_page()
    {
        // Each refusal uses a new client, so no session can influence the reply. Each code is also
        // fetched afresh, so that only one thing is wrong with it.
        async Task AssertRefused(string code, string secret = Secret, string script = "FBLogin") =>
            Assert.StartsWith("error", await school.CreateClient().SendRequest(script, ProofFields(code, secret)));
        await AssertRefused("");
        await AssertRefused(await SignInAndGetCode("facebook"), secret: "somebody else's");
        await AssertRefused(await SignInAndGetCode("facebook"), script: "AppleLogin");
        var late = await SignInAndGetCode("facebook");
        // The clock moves by exactly ten minutes, and the code is already refused then. The limit
        // itself is therefore outside the time in which a code is valid.
        school.Now += TimeSpan.FromMinutes(10);
        await AssertRefused(late);
        var code = await SignInAndGetCode("facebook");
        // Two clients send the same code. What makes them the same program to the server is the
        // secret, not the connection or a session.
        Task<string> SignInWithCode() => school.CreateClient().SendRequest("FBLogin", ProofFields(code));
        Assert.Equal(await SignInWithCode(), await SignInWithCode()); // a code can be used twice by the same program, because the first reply may have been lost
        Assert.Equal("", await SignInAndGetCode("facebook", agrees: false));
    }

    [Fact]
    public async Task Browsers_are_redirected_only_to_a_waiting_program()
    {
        using var browser = new HttpClient();
        string[] pages =
        [
            PageAddress("other"),
            PageAddress("facebook").Replace("23001", "80"),
            PageAddress("facebook")[..^1],
            PageAddress("facebook").Replace("23001", "1@example.org"),
        ];
        foreach (var wrong in pages)
            Assert.Contains(
                "try again",
                await providers.SignInWithBrowser(wrong, school.Server.Address.Replace(SchoolServer.BasePath, ""))
            );
        // A provider's answer with a state that the server never gave out must not lead back to a
        // program. GetStringAsync throws on an error status, so the server has to reply with an
        // ordinary page.
        Assert.DoesNotContain(
            "127.0.0.1",
            await browser.GetStringAsync($"{school.Server.Address}/outside/facebook?state=x&code=y", TestContext.Current.CancellationToken)
        );
    }

    /// <summary>Each line makes one thing in Apple's token wrong: who signed it, for whom, for which request or for which time.</summary>
    [Theory]
    [InlineData("key")]
    [InlineData("issuer")]
    [InlineData("audience")]
    [InlineData("old")]
    [InlineData("nonce")]
    [InlineData("unsigned")]
    [InlineData("shared secret")]
    public async Task Forged_foreign_and_expired_tokens_are_refused(string fault)
    {
        // Only the case "key" is set here. The others change the token in the callback below,
        // which leaves the token as it is for "key".
        providers.SignsWithForgersKey = fault == "key";
        providers.OnTokenCreated = token =>
        {
            if (fault == "issuer")
                token.Issuer = "https://example.org";
            if (fault == "audience")
                token.Audience = "org.example.other";
            // All three times move together, so the token is consistent in itself and has merely
            // expired an hour ago.
            if (fault == "old")
                (token.NotBefore, token.IssuedAt, token.Expires) = (
                    DateTime.UtcNow.AddHours(-2),
                    DateTime.UtcNow.AddHours(-2),
                    DateTime.UtcNow.AddHours(-1)
                );
            // The nonce ties a token to one sign-in. A token with another nonce was issued for a
            // different request, even if its signature is right.
            if (fault == "nonce")
                token.Claims["nonce"] = "of an earlier question";
            if (fault == "unsigned")
                token.SigningCredentials = null;
            // HS256 signs with a secret that both sides hold, while Apple signs with a private key
            // and publishes the public one. The server has to insist on the kind of signature and
            // not accept whichever the token names.
            if (fault == "shared secret")
                token.SigningCredentials = new(
                    new Microsoft.IdentityModel.Tokens.SymmetricSecurityKey(new byte[32]) { KeyId = "A" },
                    "HS256"
                );
        };
        // A rejected token gives the program the same empty code as a person who refuses. Only the
        // log tells the two apart, so it is checked too.
        Assert.Equal("", await SignInAndGetCode("apple"));
        Assert.Contains(school.Log, line => line.Contains("couldn't sign in through Apple"));
    }

    [Fact]
    public async Task An_equal_email_address_alone_does_not_link_accounts()
    {
        // ali gets the address that the fake will report, before the person signs in for the first
        // time.
        school.Query("UPDATE accounts SET email = 'dana@example.org' WHERE username = 'ali'");
        var (program, account) = await SignInThrough("facebook", "FBLogin");
        Assert.NotEqual(school.Query("SELECT id FROM accounts WHERE username = 'ali'")[0][0], account);
        // While ali's account has the address, the new account is stored without it, and its
        // information doesn't show it either.
        Assert.Equal("", school.Query($"SELECT coalesce(email, '') FROM accounts WHERE id = {account}")[0][0]);
        Assert.DoesNotContain("dana@", await program.SendRequest("getaccountinfo", ("id", account)));
    }

    [Fact]
    public async Task An_account_of_a_login_provider_has_no_password_but_its_parental_lock_can_have_one()
    {
        // No mail has to arrive, since the test only counts the rows of mail_links.
        school.MailSettings = new()
        {
            Host = "127.0.0.1",
            Port = 1,
            SenderAddress = "school@example.org",
        };
        // The server is already running with its earlier settings, so it has to start again to get
        // those for mail.
        await school.Server.DisposeAsync();
        await school.StartServer();
        var (program, account) = await SignInThrough("facebook", "FBLogin");
        // An account without a password must not open to an empty field, nor to a correctly
        // encrypted empty password. Both are tried at the sign-in, at the change of the password
        // and at the parental lock.
        foreach (var empty in new[] { "", AesEncryption.Encrypt("") })
        {
            Assert.Equal("-2", await school.CreateClient().SendRequest("checklogin", ("username°", ""), ("passwordEncrypted°", empty)));
            Assert.Equal(
                "currentpasswrong",
                await program.SendRequest(
                    "changeaccountpassword",
                    ("id°", account),
                    ("oldPassword2°", empty),
                    ("newPassword°", AesEncryption.Encrypt("x"))
                )
            );
            Assert.Equal(
                "error wrongpass",
                await program.SendRequest("CheckInternalPassword", ("accid", account), ("EncryptedPass°", empty))
            );
        }
        Assert.Equal("success", await school.CreateClient().SendRequest("requestpasswordreset", ("email", "dana@example.org")));
        // The reply is "success" although no link was made, so only the table shows the
        // difference. Links of kind 2, for the parental lock, are made for this account further
        // below.
        Assert.Equal("0", school.Query($"SELECT count(*) FROM mail_links WHERE account_id = {account} AND kind = 1")[0][0]);

        // once the parental lock has a password, nobody can delete the account without it, even after signing in through Facebook again
        Task<string> DeleteAccount(TestClient program) => program.SendRequest("deletAccount", ("id", account));
        // OpenLock uses the variable program of the test, so after program is assigned anew it
        // opens the lock for the new client. DeleteAccount instead gets its client as a parameter,
        // which hides that variable.
        Task<string> OpenLock(string password) =>
            program.SendRequest("CheckInternalPassword", ("accid", account), ("EncryptedPass°", AesEncryption.Encrypt(password)));
        Assert.Equal(
            "success",
            await program.SendRequest("setinternalpassword", ("id°", account), ("password°", AesEncryption.Encrypt("big lion")))
        );
        // This signs in again within the session. The loop then tries both this client and one
        // that has come through the browser anew, and neither may delete the account.
        await program.FetchRows("FBLogin", ("fbUserId°", "1001"));
        foreach (var child in new[] { program, (await SignInThrough("facebook", "FBLogin")).Client })
            Assert.Equal("error: the lock is closed", await DeleteAccount(child));
        Assert.Equal("error wrongpass", await OpenLock("small"));
        Assert.Equal("1", await OpenLock("big lion"));

        // parents who have forgotten this password can set a new one with a mailed link, or the school sets it on the server
        Assert.Equal("success", await program.SendRequest("requestinternalpasswordreset", ("email", "dana@example.org")));
        Assert.Equal("1", school.Query($"SELECT count(*) FROM mail_links WHERE account_id = {account} AND kind = 2")[0][0]);
        // This works on the same folder while the server is running, and is disposed before the
        // next sign-in. SetPassword returns the name of the account's owner and takes the new
        // password from the callback.
        using (var existing = new ExistingSchool(new ServerSettings(["--DataFolder", school.Folder])))
            Assert.Equal("Dana", existing.SetPassword(account, (_, _) => "new"));
        // The new client begins with a closed lock. It is opened with the new password only, which
        // shows that the running server notices the change.
        program = (await SignInThrough("facebook", "FBLogin")).Client;
        Assert.Equal("error wrongpass", await OpenLock("big lion"));
        Assert.Equal("1", await OpenLock("new"));
        Assert.Equal("success", await DeleteAccount(program));
        Assert.NotEqual(account, (await SignInThrough("facebook", "FBLogin")).AccountId); // after the account was deleted, the same person gets a new one
    }

    [Fact]
    public async Task Only_parents_can_link_their_account_to_a_login_provider()
    {
        var (ali, id) = await school.SignIn("ali");
        // Each call fetches a new code, so the replies differ because of the accounts and not
        // because a code was used before.
        async Task<string> LinkAccount(TestClient program, string account) =>
            await program.SendRequest(
                "FBLinking",
                [("accid°", account), ("type°", "1"), .. ProofFields(await SignInAndGetCode("facebook"))]
            );
        Assert.StartsWith("error", await LinkAccount(ali, id)); // refused, because the parental lock is closed, and a child could use the session
        Assert.Equal("1", await ali.SendRequest("CheckInternalPassword", ("accid", id), ("EncryptedPass°", AesEncryption.Encrypt("1234"))));
        // The lock is open now, so this is refused for another reason: an id alone, without a code
        // and secret, doesn't prove who the person is.
        Assert.StartsWith("error", await ali.SendRequest("FBLinking", ("fbUserId°", "1001"), ("accid°", id), ("type°", "1")));
        // The row has one field as long as the account isn't linked, and two afterwards.
        Assert.Single((await ali.FetchRows("CheckIfConnectedToFacebook", ("accid", id)))[0]);
        // The reply is "2" for a new link, "0" if the account already has this same link, and "1"
        // further below for a person who already has another account.
        Assert.Equal("2", await LinkAccount(ali, id));
        Assert.Equal("0", await LinkAccount(ali, id));
        Assert.Equal(2, (await ali.FetchRows("CheckIfConnectedToFacebook", ("accid", id)))[0].Length);
        // Signing in through Facebook now leads to ali's own account instead of a new one, and
        // linking has not changed what kind of account it is.
        Assert.Equal(id, (await SignInThrough("facebook", "FBLogin")).AccountId);
        Assert.Equal("ordinary", await ali.SendRequest("isaccountordinaryorfacebook", ("id", id)));

        // This person gets an account by signing in first, so the attempt to link ali to them
        // meets a person who is already taken.
        providers.Person = ("1002", "Zaid", "");
        await SignInThrough("facebook", "FBLogin");
        Assert.Equal("1", await LinkAccount(ali, id));
        var (huda, teacher) = await school.SignIn("huda");
        Assert.StartsWith("error", await LinkAccount(huda, teacher));
    }

    /// <summary>
    /// The server's public address, its command line, and the login providers that it then offers, or a part of the error message. Providers need a
    /// public HTTPS address with a name.
    /// </summary>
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
    public void Settings_decide_which_login_providers_are_offered(string address, string command, string expected)
    {
        // The key is written for each case, since the command line names it relative to the data
        // folder. other.p8 is never written, and school.db exists but is no key.
        File.WriteAllText(Path.Combine(school.Folder, "key.p8"), providers.CreateSettings().Apple!.PrivateKey);
        // Empty entries are removed, so that an empty command adds no argument at all.
        var settings = new ServerSettings([
            "--DataFolder",
            school.Folder,
            "--PublicAddress",
            address,
            .. command.Split(' ', StringSplitOptions.RemoveEmptyEntries),
        ]);
        // The providers are read inside the try block, so a FormatException from reading the
        // settings is returned like one from creating the providers.
        string ReadProvidersOrError()
        {
            try
            {
                using var providers = new LoginProviders(settings.LoginProviders);
                return string.Join(' ', providers.AvailableProviders);
            }
            catch (FormatException e)
            {
                return e.Message;
            }
        }
        Assert.Contains(expected, ReadProvidersOrError());
        // Contains is true for any text if the expected one is empty. This line makes sure that
        // nothing is offered, and no error reported, exactly in those cases.
        Assert.Equal(expected == "", ReadProvidersOrError() == "");
    }
}
