using System.Net;
using System.Net.Sockets;
using Vantoq.Tests;

namespace Vantoq.Server.Tests;

public sealed class MailTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();
    readonly TinyMailServer post = new();
    readonly HttpClient browser = new();

    public async ValueTask InitializeAsync()
    {
        school.Mail = post.Settings;
        await school.InitializeAsync();
        school.Query("UPDATE accounts SET email = 'Ali@home.example' WHERE username = 'ali'");
    }

    public async ValueTask DisposeAsync()
    {
        browser.Dispose();
        await school.DisposeAsync();
        post.Dispose();
    }

    async Task AskForPassword(string email, string language = "ar") =>
        Assert.Equal(
            "success",
            await new Visitor(school.Server.Address) { Language = language }.Ask("requestpasswordreset", ("email", email))
        );

    Task<string> Open(string link) => browser.GetStringAsync(link, TestContext.Current.CancellationToken);

    async Task<string> Send(string link, params (string Name, string Value)[] fields)
    {
        using var form = new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value)));
        using var reply = await browser.PostAsync(link, form);
        return WebUtility.HtmlDecode(await reply.Content.ReadAsStringAsync());
    }

    Task<string> Choose(string link, string password, string? repeated = null) =>
        Send(link, ("password", password), ("repeated", repeated ?? password));

    [Fact]
    public async Task Whoever_forgot_the_password_gets_a_link_for_a_new_one()
    {
        var (elsewhere, id) = await school.As("ali");
        await AskForPassword("ali@home.example");
        var mail = await post.Mail(1);
        Assert.Equal("Ali@home.example", mail.To.ToString());
        Assert.Contains("ali", mail.TextBody);
        Assert.Equal("oak secret!", post.SignedIn);
        var link = TinyMailServer.Link(mail);

        // virus scanners open the link as well, so it has to work more than once
        for (int i = 0; i < 2; i++)
            Assert.Contains("dir=\"rtl\"", await Open(link));
        Assert.Contains("كلمتا المرور غير متطابقتين", await Choose(link, "my dog 7", "my dog"));
        Assert.Contains("تغيّرت كلمة المرور", await Choose(link, " عمّار & 7 "));
        Assert.Equal(id, await school.Visitor().SignIn("ali", " عمّار & 7 "));
        Assert.Equal("error: session", await elsewhere.Ask("getaccountinfo", ("id", id)));

        Assert.Contains("انتهت صلاحية الرابط", await Choose(link, "once more"));
        Assert.Equal(id, await school.Visitor().SignIn("ali", " عمّار & 7 "));
        Assert.Empty(school.Log);
    }

    [Fact]
    public async Task A_link_ends_after_an_hour_or_with_a_new_password()
    {
        await AskForPassword("ali@home.example", "en");
        var first = TinyMailServer.Link(await post.Mail(1));
        Assert.DoesNotContain(first.Split('/')[^1], school.Everything());
        school.Now += TimeSpan.FromMinutes(59);
        Assert.Contains("Save", await Open(first));
        await AskForPassword("ali@home.example", "en");
        var second = TinyMailServer.Link(await post.Mail(2));
        school.Now += TimeSpan.FromMinutes(1);
        Assert.Contains("This link has expired", await Choose(first, "late"));

        var (ali, id) = await school.As("ali");
        string Cipher(string password) => AesEncryption.Encrypt(password);
        Assert.Equal(
            "success",
            await ali.Ask("changeaccountpassword", ("id°", id), ("oldPassword2°", Cipher("1234")), ("newPassword°", Cipher("5678")))
        );
        Assert.Contains("This link has expired", await Choose(second, "stolen"));
    }

    [Fact]
    public async Task An_address_counts_once_it_is_confirmed_and_is_changed_with_the_password()
    {
        string Address(string user) => school.Query($"SELECT email FROM accounts WHERE username = '{user}'")[0][0];
        var visitor = school.Visitor();
        Assert.Equal("success", await visitor.Ask("register", Family("mona", "mona@home.example")));
        var id = await visitor.SignIn("mona");
        async Task<string> IsConfirmed() => (await visitor.Rows("getuserroleandpermission", ("id", id)))[0][2];
        Assert.Equal("0", await IsConfirmed());
        var link = TinyMailServer.Link(await post.Mail(1));
        await Open(link);
        Assert.Equal("0", await IsConfirmed());
        await Send(link);
        Assert.Equal("1", await IsConfirmed());

        Task<string> Change(string email, string password) =>
            visitor.Ask("changeemail", ("id", id), ("email°", email), ("password°", AesEncryption.Encrypt(password)));
        Assert.Contains("wrongpass", await Change("mona@work.example", "12345"));
        Assert.Contains("email taken", await Change("ali@home.example", "1234"));
        Assert.StartsWith("error", await visitor.Ask("setaccountdata", ("id°", id), ("email°", "thief@home.example")));
        Assert.Equal("success", await Change("mona@work.example", "1234"));
        Assert.Equal("mona@home.example", Address("mona"));
        var mail = await post.Mail(2);
        Assert.Equal("mona@work.example", mail.To.ToString());
        await AskForPassword("mona@home.example");
        var old = TinyMailServer.Link(await post.Mail(3));
        await Send(TinyMailServer.Link(mail));
        Assert.Equal("mona@work.example", Address("mona"));
        Assert.Contains("انتهت صلاحية الرابط", await Choose(old, "stolen")); // the old address may belong to somebody else by now
    }

    static (string, string) Family(string name, string email) =>
        ("newAccountInfo°", $"username__^__{name}__#__password__^__{AesEncryption.Encrypt("1234")}__#__email__^__{email}");

    async Task<(Visitor Visitor, string Id)> Register(string name, string email)
    {
        var visitor = school.Visitor();
        Assert.Equal("success", await visitor.Ask("register", Family(name, email)));
        return (visitor, await visitor.SignIn(name));
    }

    [Fact]
    public async Task Nobody_writes_to_strangers_in_the_schools_name()
    {
        var (joker, id) = await Register("Win a phone at evil.example", "first@home.example");
        Assert.DoesNotContain("evil.example", (await post.Mail(1)).ToString());
        Task<string> Change(string email) =>
            joker.Ask("changeemail", ("id", id), ("email°", email), ("password°", AesEncryption.Encrypt("1234")));
        Assert.StartsWith("error", await Change("Free text <stranger@home.example>"));
        for (int i = 0; i < 4; i++)
            Assert.Equal("success", await Change($"other{i}@home.example"));
        Assert.StartsWith("error: too many mails", await Change("one-more@home.example"));
        await post.Mail(5);
        // mails that were refused don't count for other people at the same IP address
        for (int i = 0; i < MailLimits.ToStrangers; i++)
            Assert.StartsWith("error: too many mails", await Change($"again{i}@home.example"));
        await Register("mona", "mona@home.example");
        Assert.Equal("mona@home.example", (await post.Mail(6)).To.ToString());
        school.Now += TimeSpan.FromHours(1);
        Assert.Equal("success", await Change("one-more@home.example"));
    }

    [Fact]
    public async Task A_link_for_a_forgotten_password_waits_behind_nothing_else()
    {
        (post.Refusal, post.Refused) = ("451 later", "slow");
        for (int i = 0; i < 3; i++)
            await Register($"family{i}", $"slow{i}@home.example");
        await AskForPassword("slow1@home.example");
        await AskForPassword("ali@home.example");
        Assert.Equal("Ali@home.example", (await post.Mail(1)).To.ToString());
    }

    [Fact]
    public async Task An_address_that_nobody_confirms_goes_to_its_owner_after_a_day()
    {
        var (_, joker) = await Register("joker", "mona@home.example");
        Task<string> OwnerRegisters() => school.Visitor().Ask("register", Family("mona", "Mona@home.example"));
        school.Now += TimeSpan.FromHours(23);
        Assert.Contains("1062 accounts.email", await OwnerRegisters());
        school.Now += TimeSpan.FromHours(2);
        Assert.Equal("success", await OwnerRegisters());
        Assert.Equal("", school.Query($"SELECT email FROM accounts WHERE id = {joker}")[0][0]);

        await Send(TinyMailServer.Link(await post.Mail(2)));
        school.Now += TimeSpan.FromDays(2);
        Assert.Contains("1062 accounts.email", await school.Visitor().Ask("register", Family("thief", "mona@home.example")));
    }

    [Fact]
    public async Task What_people_write_for_help_reaches_those_who_help()
    {
        foreach (var text in new[] { SupportMessage.FaultBeginning + "PC", "I can't <b>sign</b> in" }) // reports on faults of the program aren't mailed
            Assert.Equal(
                "success",
                await school
                    .Visitor()
                    .Ask(
                        "sendNote",
                        ("tableName", "support"),
                        ("columns", "accid,name,phonenumber,email,msg"),
                        ("vals", ValueList.Row(205, "Mona", "", "mona@home.example", text)),
                        ("supportEmail", "thief@elsewhere.example")
                    )
            );
        var mail = await post.Mail(1);
        Assert.Equal(("help@oak.example", "mona@home.example"), (mail.To.ToString(), mail.ReplyTo.ToString()));
        Assert.Contains("I can't <b>sign</b> in", mail.TextBody);
        Assert.DoesNotContain("<b>", mail.HtmlBody);
    }

    [Fact]
    public async Task Nobody_fills_a_mailbox()
    {
        for (int i = 0; i < 6; i++)
            await AskForPassword($"ali+{i}@home.example"); // nobody has this address
        for (int i = 0; i < 7; i++)
            await AskForPassword("ali@home.example");
        await post.Mail(5);
        await Task.Delay(200, TestContext.Current.CancellationToken);
        Assert.Equal(5, post.Mails.Count);
        // asking for many other addresses doesn't keep people at the same IP address from getting their own mail
        for (int i = 0; i < 50; i++)
            await AskForPassword($"nobody{i}@home.example");
        school.Now += TimeSpan.FromHours(1);
        await AskForPassword("ali@home.example");
        await post.Mail(6);
    }

    [Theory]
    [InlineData("451 later")]
    [InlineData("530 sign in first")]
    public async Task A_mail_waits_for_its_server_and_the_log_keeps_its_recipient_secret(string refusal)
    {
        post.Refusal = refusal;
        await AskForPassword("ali@home.example");
        for (int tries = 0; tries < 100 && school.Log.Count == 0; tries++)
            await Task.Delay(50, TestContext.Current.CancellationToken);
        post.Refusal = "";
        var link = TinyMailServer.Link(await post.Mail(1));
        Assert.Contains("took no mail", Assert.Single(school.Log));
        Assert.DoesNotContain("home.example", school.Log[0]);
        Assert.DoesNotContain(link.Split('/')[^1], school.Log[0]);
    }

    /// <summary>Otherwise messages would get lost, and nobody would notice.</summary>
    [Fact]
    public void An_address_for_help_that_no_mail_reaches_is_refused()
    {
        var server = "--MailHost mail.example --MailSender school@oak.example".Split(' ');
        var settings = new ServerSettings(["--DataFolder", school.Folder, .. server, "--HelpAddress", "mona@oak.example, ali@oak.example"]);
        Assert.StartsWith("HelpAddress", Assert.Throws<FormatException>(() => settings.Mail("")).Message);
    }

    /// <summary>The server closes the school's database only after the mails have ended.</summary>
    [Fact]
    public async Task Mails_end_although_the_mail_server_has_fallen_silent()
    {
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        // "Localhost" with a capital letter isn't exempt from encryption
        var queue = new MailQueue(
            new()
            {
                Host = "Localhost",
                Port = ((IPEndPoint)silent.LocalEndpoint).Port,
                User = "oak",
                Sender = "school@oak.example",
            },
            school.Log.Add
        );
        queue.Post(new("ali@home.example", "", [""]));
        using var line = await silent.AcceptTcpClientAsync(TestContext.Current.CancellationToken);
        await line.GetStream()
            .WriteAsync("220 tiny\r\n250-tiny\r\n250 STARTTLS\r\n220 go on\r\n"u8.ToArray(), TestContext.Current.CancellationToken);
        await queue.End();
        Assert.Contains("are lost", Assert.Single(school.Log));
    }

    [Fact]
    public async Task A_page_shows_names_as_they_are_written()
    {
        school.Query("UPDATE accounts SET username = '<b>ali</b>' WHERE username = 'ali'");
        await AskForPassword("ali@home.example");
        var mail = await post.Mail(1);
        Assert.DoesNotContain("<b>", mail.HtmlBody + await Open(TinyMailServer.Link(mail)));
    }
}
