using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Http;

namespace Vantoq.Server;

/// <summary>
/// What a request tells beside its fields: the session, the network address and the computer that it comes from, the address under which it found this
/// server, the language, and its number.
/// </summary>
sealed record Sender(string Token, string ClientAddress, string Computer, string ServerAddress, bool IsEnglish, string Number = "")
{
    public static Sender Of(HttpContext http, string path) =>
        new(
            http.Request.Headers[Separators.SessionHeader].ToString(),
            ClientAddressOf(http),
            http.Request.Headers[Separators.ComputerHeader].ToString(),
            $"{http.Request.Scheme}://{http.Request.Host}{path}",
            http.Request.Headers.AcceptLanguage.ToString().StartsWith("en", StringComparison.OrdinalIgnoreCase),
            http.Request.Headers[Separators.NumberHeader].ToString()
        );

    /// <summary>What limits count by: an address, or the network of an IPv6 address, since whoever has one of these has as many as he likes.</summary>
    public static string ClientAddressOf(HttpContext http) =>
        http.Connection.RemoteIpAddress switch
        {
            { IsIPv4MappedToIPv6: true } address => $"{address.MapToIPv4()}",
            { AddressFamily: AddressFamily.InterNetworkV6 } address =>
                $"{new IPAddress([.. address.GetAddressBytes()[..8], .. new byte[8]])}",
            var address => $"{address}",
        };
}

/// <summary>One call of a script: its fields, its caller, and the school it is about.</summary>
sealed class Request(SchoolState school, Database db, Script script, IFormCollection? form, Sender sender, RequestPasswords passwords)
{
    /// <summary>The connection on which this call reads and, where its endpoint says so, writes.</summary>
    public Database Db => db;
    public SchoolState School => school;
    public DateTime Now { get; } = school.Now();
    public string ClientAddress => sender.ClientAddress;

    /// <summary>A short name for the client's computer, which doesn't let others pose as it; empty if the program can't keep one.</summary>
    public string Computer => KnownComputers.Name(sender.Computer);
    public string Token => sender.Token;

    /// <summary>Stays when the program sends this again; empty for what may be done twice.</summary>
    public string RequestNumber => sender.Number;

    /// <summary>Where the scripts lie, as this program knows the server: it may have several names.</summary>
    public string ServerAddress => sender.ServerAddress;
    public string Files => ServerAddress + "/files/";

    /// <summary>Where a file can be loaded, or nothing, if this school doesn't have it.</summary>
    public string AddressOf(string file) => school.Files.Find(file) == null ? "" : Files + file;

    public bool Writes => script.Endpoint.Writes;

    /// <summary>Whether the program is set to English. Names and texts that exist in two languages are then sent in English.</summary>
    public bool English => sender.IsEnglish;

    /// <summary>A part of a statement: the name of a class, a skill or a school in the program's language. <c>SELECT {r.NameOf($"c")} FROM classes c</c></summary>
    public FormattableString NameOf(FormattableString row) => $"iif({English}, {row}.english_name, {row}.name)";

    /// <summary>The same of an account.</summary>
    public FormattableString NameOfPerson(FormattableString account) => $"iif({English}, {account}.english_name, {account}.display_name)";

    /// <summary>Whoever signed in, or nobody.</summary>
    public Caller? Caller { get; } = Sessions.CallerOf(db, sender.Token, school.Now());
    public Caller Me => Caller ?? throw new Refusal(Reasons.NotSignedIn);

    /// <summary>Set by a sign-in; the program sends it back with every later request.</summary>
    public string? NewSession { get; set; }

    /// <summary>Mails that go out once everything is stored.</summary>
    public List<Email> Emails { get; } = [];

    /// <summary>A field as people wrote it; a missing one is empty.</summary>
    public string Text(string field)
    {
        var value = form?[field].ToString() ?? "";
        return UserText.Incoming(script.Endpoint.IsEscapedTwice(field) ? WebUtility.UrlDecode(value) : value);
    }

    /// <inheritdoc cref="UserText.Name"/>
    public string? Name(string field) => UserText.Name(Text(field));

    public string Text(string field, int longest) =>
        Text(field) is var text && text.Length <= longest ? text : throw new Refusal($"{field} is {Reasons.TooLong}");

    public long Number(string field) => WholeNumber(Text(field)) ?? throw new Refusal($"{field} is no number");

    /// <summary>Numbers joined by commas, each once, or none.</summary>
    public List<long> Numbers(string field) =>
        [
            .. Text(field)
                .Split(',', StringSplitOptions.RemoveEmptyEntries)
                .Select(text => WholeNumber(text) ?? throw new Refusal($"{field} is no list of numbers"))
                .Distinct(),
        ];

    static long? WholeNumber(string text) =>
        long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;

    public RequestPasswords Passwords => passwords;

    /// <summary>Counts this request against a limit, and only once: a script that checks passwords runs several times.</summary>
    public bool LetsThrough(RateLimit limit, string key) => passwords.LetsThrough(limit, key, Now);

    public string Setting(string name) => Db.Text($"SELECT value FROM settings WHERE name = {name}");
}

/// <summary>The signed-in account.</summary>
sealed record Caller(long Id, AccountType Type, long? School, string Username, DateTime LastUsed)
{
    public bool IsStaff => Type >= AccountType.Teacher;
}
