/*
 * Lets a school server send its mails to a fake mail server, then follows the links in them with a
 * plain HTTP client, as a reader would in a browser. Most tests cause a mail through a request,
 * wait for it by its number, take the link from it and check the page, the database or a new
 * sign-in. Mails are numbered from 1 within a test, so the numbers also show that refused requests
 * sent nothing in between. Expiry and hourly limits depend on the school's clock, which the tests
 * move by hand, while delivery runs in real time in the background.
 */
using System.Net;
using System.Net.Sockets;
using Vantoq.Tests;

namespace Vantoq.Server.Tests;

/// <summary>Tests of the mails that the server sends, and of the pages to which their links lead.</summary>
public sealed class MailTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so mails, log and clock start
    /// afresh and no test sees the mails of another.
    /// </summary>
    readonly SchoolFixture school = new();
    readonly FakeMailServer mailServer = new();
    readonly HttpClient browser = new();

    public async ValueTask InitializeAsync()
    {
        // The settings have to be in place before the school starts.
        school.MailSettings = mailServer.Settings;
        await school.InitializeAsync();
        school.Query("UPDATE accounts SET email = 'Ali@home.example' WHERE username = 'ali'");
    }

    public async ValueTask DisposeAsync()
    {
        browser.Dispose();
        // The school closes while the mail server still runs, because closing waits for the mail
        // queue.
        await school.DisposeAsync();
        mailServer.Dispose();
    }

    /// <summary>
    /// Success is expected for unknown addresses and beyond the mail limit, too, so the reply
    /// doesn't tell whether an account has the address. The language decides that of the page
    /// behind the link.
    /// </summary>
    async Task RequestNewPassword(string email, string language = "ar") =>
        Assert.Equal(
            "success",
            await new TestClient(school.Server.Address) { Language = language }.SendRequest("requestpasswordreset", ("email", email))
        );

    Task<string> OpenLink(string link) => browser.GetStringAsync(link, TestContext.Current.CancellationToken);

    /// <summary>
    /// The status of the reply isn't checked, so that refusals can be read like other pages.
    /// Decoding turns character references back into letters, without which the comparisons with
    /// Arabic text could fail. Without fields, an empty form is posted, which is enough to confirm
    /// an address.
    /// </summary>
    async Task<string> PostForm(string link, params (string Name, string Value)[] fields)
    {
        using var form = new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value)));
        using var reply = await browser.PostAsync(link, form);
        return WebUtility.HtmlDecode(await reply.Content.ReadAsStringAsync());
    }

    Task<string> ChoosePassword(string link, string password, string? repeatedPassword = null) =>
        PostForm(link, ("password", password), ("repeated", repeatedPassword ?? password));

    [Fact]
    public async Task People_who_forgot_their_password_get_a_link_to_choose_a_new_one()
    {
        // This session is opened with the old password and has to end when the link sets a new
        // one.
        var (elsewhere, id) = await school.SignIn("ali");
        await RequestNewPassword("ali@home.example");
        var mail = await mailServer.WaitForMail(1);
        Assert.Equal("Ali@home.example", mail.To.ToString());
        Assert.Contains("ali", mail.TextBody);
        Assert.Equal("oak secret!", mailServer.LastCredentials);
        var link = FakeMailServer.FindLink(mail);

        // opening the page doesn't use up the link, because virus scanners open it, too
        for (int i = 0; i < 2; i++)
            Assert.Contains("dir=\"rtl\"", await OpenLink(link));
        // Two different entries are refused but don't use up the link, as the next line succeeds
        // with it.
        Assert.Contains("كلمتا المرور غير متطابقتين", await ChoosePassword(link, "my dog 7", "my dog"));
        // Spaces at both ends, Arabic letters and an ampersand have to get through the form
        // unchanged, since the sign-in below uses exactly the same text.
        Assert.Contains("تغيّرت كلمة المرور", await ChoosePassword(link, " عمّار & 7 "));
        Assert.Equal(id, await school.CreateClient().SignIn("ali", " عمّار & 7 "));
        Assert.Equal("error: session", await elsewhere.SendRequest("getaccountinfo", ("id", id)));

        // The link has done its work once, so it is refused now, and the password chosen before
        // still holds.
        Assert.Contains("انتهت صلاحية الرابط", await ChoosePassword(link, "once more"));
        Assert.Equal(id, await school.CreateClient().SignIn("ali", " عمّار & 7 "));
        Assert.Empty(school.Log);
    }

    [Fact]
    public async Task A_link_expires_after_an_hour_or_with_a_new_password()
    {
        await RequestNewPassword("ali@home.example", "en");
        var first = FakeMailServer.FindLink(await mailServer.WaitForMail(1));
        // The last part of the link is its secret. The database must not contain it as it stands,
        // or a copy of the database would be enough to use open links.
        Assert.DoesNotContain(first.Split('/')[^1], school.DumpDatabase());
        school.Now += TimeSpan.FromMinutes(59);
        Assert.Contains("Save", await OpenLink(first));
        await RequestNewPassword("ali@home.example", "en");
        var second = FakeMailServer.FindLink(await mailServer.WaitForMail(2));
        // The first link is now exactly 60 minutes old and the second only one minute, so the
        // refusal of the second one below can't come from its age.
        school.Now += TimeSpan.FromMinutes(1);
        Assert.Contains("This link has expired", await ChoosePassword(first, "late"));

        var (ali, id) = await school.SignIn("ali");
        string EncryptPassword(string password) => AesEncryption.Encrypt(password);
        Assert.Equal(
            "success",
            await ali.SendRequest(
                "changeaccountpassword",
                ("id°", id),
                ("oldPassword2°", EncryptPassword("1234")),
                ("newPassword°", EncryptPassword(TestClient.NewPassword))
            )
        );
        Assert.Contains("This link has expired", await ChoosePassword(second, "stolen"));
    }

    [Fact]
    public async Task An_email_address_has_to_be_confirmed_and_changing_it_needs_the_password()
    {
        string EmailOf(string user) => school.Query($"SELECT email FROM accounts WHERE username = '{user}'")[0][0];
        var client = school.CreateClient();
        Assert.Equal("success", await client.SendRequest("register", RegistrationField("mona", "mona@home.example")));
        var id = await client.SignIn("mona", TestClient.NewPassword);
        // The third column of the row tells whether the address is confirmed, as "0" or "1".
        async Task<string> IsConfirmed() => (await client.FetchRows("getuserroleandpermission", ("id", id)))[0][2];
        Assert.Equal("0", await IsConfirmed());
        var link = FakeMailServer.FindLink(await mailServer.WaitForMail(1));
        // Opening the link only shows a page. The address counts as confirmed after the form is
        // posted, so a program that merely looks at links can't confirm it.
        await OpenLink(link);
        Assert.Equal("0", await IsConfirmed());
        await PostForm(link);
        Assert.Equal("1", await IsConfirmed());

        Task<string> ChangeEmail(string email, string password) =>
            client.SendRequest("changeemail", ("id", id), ("email°", email), ("password°", AesEncryption.Encrypt(password)));
        Assert.Contains("wrongpass", await ChangeEmail("mona@work.example", "12345"));
        // The address of ali is stored with a capital letter, so the comparison has to ignore
        // case.
        Assert.Contains("email taken", await ChangeEmail("ali@home.example", TestClient.NewPassword));
        // The general request for account data must not offer a way round the password.
        Assert.StartsWith("error", await client.SendRequest("setaccountdata", ("id°", id), ("email°", "thief@home.example")));
        Assert.Equal("success", await ChangeEmail("mona@work.example", TestClient.NewPassword));
        // The old address stays in force until the new one is confirmed by the link mailed to it.
        Assert.Equal("mona@home.example", EmailOf("mona"));
        var mail = await mailServer.WaitForMail(2);
        Assert.Equal("mona@work.example", mail.To.ToString());
        // Requested while the old address still holds, so this link is valid until the change is
        // confirmed two lines below.
        await RequestNewPassword("mona@home.example");
        var old = FakeMailServer.FindLink(await mailServer.WaitForMail(3));
        await PostForm(FakeMailServer.FindLink(mail));
        Assert.Equal("mona@work.example", EmailOf("mona"));
        Assert.Contains("انتهت صلاحية الرابط", await ChoosePassword(old, "stolen")); // links that were mailed to the old address end, because it may belong to somebody else now
    }

    static (string, string) RegistrationField(string name, string email) =>
        ("newAccountInfo°", $"username__^__{name}__#__password__^__{AesEncryption.Encrypt(TestClient.NewPassword)}__#__email__^__{email}");

    /// <summary>
    /// Registering with an address sends a confirmation mail, so callers have to count it in the
    /// numbers that they wait for.
    /// </summary>
    async Task<(TestClient Client, string Id)> Register(string name, string email)
    {
        var client = school.CreateClient();
        Assert.Equal("success", await client.SendRequest("register", RegistrationField(name, email)));
        return (client, await client.SignIn(name, TestClient.NewPassword));
    }

    [Fact]
    public async Task Nobody_can_misuse_the_schools_mails_to_write_to_strangers()
    {
        // The user name is chosen freely and could carry an advertisement, so the mail to an
        // unconfirmed address must not contain it.
        var (joker, id) = await Register("Win a phone at evil.example", "first@home.example");
        Assert.DoesNotContain("evil.example", (await mailServer.WaitForMail(1)).ToString());
        Task<string> ChangeEmail(string email) =>
            joker.SendRequest("changeemail", ("id", id), ("email°", email), ("password°", AesEncryption.Encrypt(TestClient.NewPassword)));
        // A display name before the address would be another place for free text, so only a bare
        // address is accepted.
        Assert.StartsWith("error", await ChangeEmail("Free text <stranger@home.example>"));
        // Together with the mail of the registration, these four make five, and the next one is
        // refused until an hour has passed.
        for (int i = 0; i < 4; i++)
            Assert.Equal("success", await ChangeEmail($"other{i}@home.example"));
        Assert.StartsWith("error: too many mails", await ChangeEmail("one-more@home.example"));
        await mailServer.WaitForMail(5);
        // refused mails don't count in the limit for other people at the same IP address
        for (int i = 0; i < MailLimits.MaxMailsToUnconfirmed; i++)
            Assert.StartsWith("error: too many mails", await ChangeEmail($"again{i}@home.example"));
        await Register("mona", "mona@home.example");
        Assert.Equal("mona@home.example", (await mailServer.WaitForMail(6)).To.ToString());
        school.Now += TimeSpan.FromHours(1);
        Assert.Equal("success", await ChangeEmail("one-more@home.example"));
    }

    [Fact]
    public async Task A_mail_with_a_new_password_link_does_not_wait_for_undeliverable_mails()
    {
        (mailServer.RefusalReply, mailServer.RefusedAddress) = ("451 later", "slow");
        // The confirmation mails to these addresses get a temporary refusal, so they stay
        // undelivered while ali's mail has to get past them. It is the first to arrive, because
        // refused mails don't count as received.
        for (int i = 0; i < 3; i++)
            await Register($"family{i}", $"slow{i}@home.example");
        await RequestNewPassword("slow1@home.example");
        await RequestNewPassword("ali@home.example");
        Assert.Equal("Ali@home.example", (await mailServer.WaitForMail(1)).To.ToString());
    }

    [Fact]
    public async Task An_email_address_that_nobody_confirms_is_free_again_after_a_day()
    {
        var (_, joker) = await Register("joker", "mona@home.example");
        Task<string> RegisterOwner() => school.CreateClient().SendRequest("register", RegistrationField("mona", "Mona@home.example"));
        school.Now += TimeSpan.FromHours(23);
        // After 23 hours, the unconfirmed address is still taken, even if it is written with a
        // capital letter. Two hours later, at 25, it is free.
        Assert.Contains("1062 accounts.email", await RegisterOwner());
        school.Now += TimeSpan.FromHours(2);
        Assert.Equal("success", await RegisterOwner());
        // The account of joker remains and only loses its address.
        Assert.Equal("", school.Query($"SELECT email FROM accounts WHERE id = {joker}")[0][0]);

        // Mail 1 went to joker's registration and the refused attempt sent none, so mail 2 is the
        // owner's. Once confirmed, the address stays taken even after two days.
        await PostForm(FakeMailServer.FindLink(await mailServer.WaitForMail(2)));
        school.Now += TimeSpan.FromDays(2);
        Assert.Contains(
            "1062 accounts.email",
            await school.CreateClient().SendRequest("register", RegistrationField("thief", "mona@home.example"))
        );
    }

    [Fact]
    public async Task Support_messages_are_mailed_to_the_help_address()
    {
        foreach (var text in new[] { SupportMessage.ErrorReportPrefix + "PC", "I can't <b>sign</b> in" }) // the first text is an error report of the program, which isn't mailed
            Assert.Equal(
                "success",
                await school
                    .CreateClient()
                    .SendRequest(
                        "sendNote",
                        ("tableName", "support"),
                        ("columns", "accid,name,phonenumber,email,msg"),
                        ("vals", ValueList.FormatRow(205, "Mona", "", "mona@home.example", text)),
                        ("supportEmail", "thief@elsewhere.example")
                    )
            );
        // The supportEmail field of the request has no effect: the mail goes to the help address
        // of the settings, and a reply to it goes to the address in the message.
        var mail = await mailServer.WaitForMail(1);
        Assert.Equal(("help@oak.example", "mona@home.example"), (mail.To.ToString(), mail.ReplyTo.ToString()));
        Assert.Contains("I can't <b>sign</b> in", mail.TextBody);
        // The same text has to be escaped in the HTML version, or senders could put their own
        // markup into the mail.
        Assert.DoesNotContain("<b>", mail.HtmlBody);
    }

    [Fact]
    public async Task Only_a_few_mails_an_hour_go_to_the_same_address()
    {
        for (int i = 0; i < 6; i++)
            await RequestNewPassword($"ali+{i}@home.example"); // no account has this address
        for (int i = 0; i < 7; i++)
            await RequestNewPassword("ali@home.example");
        await mailServer.WaitForMail(5);
        // The wait for five mails ends as soon as the fifth is there, so a wrongly sent sixth gets
        // a moment to arrive before they are counted.
        await Task.Delay(200, TestContext.Current.CancellationToken);
        Assert.Equal(5, mailServer.Mails.Count);
        // requests for many other addresses don't use up the limit for ali's address
        for (int i = 0; i < 50; i++)
            await RequestNewPassword($"nobody{i}@home.example");
        school.Now += TimeSpan.FromHours(1);
        await RequestNewPassword("ali@home.example");
        await mailServer.WaitForMail(6);
    }

    /// <summary>
    /// In SMTP, 451 is a temporary failure and 530 a permanent one. But 530 here complains about
    /// the sign-in and not the recipient, so the mail has to be kept in both cases.
    /// </summary>
    [Theory]
    [InlineData("451 later")]
    [InlineData("530 sign in first")]
    public async Task A_mail_waits_for_its_server_and_the_log_keeps_its_recipient_secret(string refusal)
    {
        mailServer.RefusalReply = refusal;
        await RequestNewPassword("ali@home.example");
        // Waits up to 5 seconds, 100 times 50 ms, for the first refusal to be logged, so that the
        // mail has really failed once before the server accepts mails again.
        for (int tries = 0; tries < 100 && school.Log.Count == 0; tries++)
            await Task.Delay(50, TestContext.Current.CancellationToken);
        mailServer.RefusalReply = "";
        var link = FakeMailServer.FindLink(await mailServer.WaitForMail(1));
        Assert.Contains("took no mail", Assert.Single(school.Log));
        Assert.DoesNotContain("home.example", school.Log[0]);
        // Whoever reads the log must not be able to use the link.
        Assert.DoesNotContain(link.Split('/')[^1], school.Log[0]);
    }

    /// <summary>
    /// The help address here has two addresses in one. The server refuses it at its start, because messages to it would be lost unnoticed.
    /// </summary>
    [Fact]
    public void An_invalid_help_address_is_refused()
    {
        var server = "--MailHost mail.example --MailSender school@oak.example".Split(' ');
        var settings = new ServerSettings(["--DataFolder", school.Folder, .. server, "--HelpAddress", "mona@oak.example, ali@oak.example"]);
        // The message starts with the name of the setting, so it shows which one to correct.
        Assert.StartsWith("HelpAddress", Assert.Throws<FormatException>(() => settings.ReadMailSettings("")).Message);
    }

    /// <summary>The server waits for the mail queue before it closes the database, so the queue must not wait forever.</summary>
    [Fact]
    public async Task The_mail_queue_closes_even_if_the_mail_server_does_not_answer()
    {
        // Port 0 lets the system choose a free port, which is read from the listener afterwards.
        using var silentServer = new TcpListener(IPAddress.Loopback, 0);
        silentServer.Start();
        // with "localhost", the queue wouldn't ask for encryption; the capital letter makes it do so
        var queue = new MailQueue(
            new()
            {
                Host = "Localhost",
                Port = ((IPEndPoint)silentServer.LocalEndpoint).Port,
                User = "oak",
                SenderAddress = "school@oak.example",
            },
            school.Log.Add
        );
        queue.Enqueue(new("ali@home.example", "", [""]));
        using var connection = await silentServer.AcceptTcpClientAsync(TestContext.Current.CancellationToken);
        // All replies are sent in advance: the greeting, the offer of STARTTLS and the consent to
        // it. The queue then begins the TLS handshake, to which nothing answers, so it hangs there
        // until it gives up by itself.
        await connection
            .GetStream()
            .WriteAsync("220 tiny\r\n250-tiny\r\n250 STARTTLS\r\n220 go on\r\n"u8.ToArray(), TestContext.Current.CancellationToken);
        await queue.Close();
        // The undelivered mail has to be reported, as it isn't kept beyond the closing of the
        // queue.
        Assert.Contains("are lost", Assert.Single(school.Log));
    }

    [Fact]
    public async Task Mails_and_pages_escape_user_names()
    {
        // Written directly into the database, so the test doesn't depend on which names a
        // registration accepts.
        school.Query("UPDATE accounts SET username = '<b>ali</b>' WHERE username = 'ali'");
        await RequestNewPassword("ali@home.example");
        var mail = await mailServer.WaitForMail(1);
        Assert.DoesNotContain("<b>", mail.HtmlBody + await OpenLink(FakeMailServer.FindLink(mail)));
    }
}
