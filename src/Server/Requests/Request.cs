using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Http;

namespace Vantoq.Server;

/// <summary>
/// What a request contains besides its form fields: the session, the client's network address and computer, the server's address as the client
/// knows it, the language, and a key by which the server recognises a repeated request.
/// </summary>
sealed record RequestMetadata(
    string SessionToken,
    string ClientAddress,
    string ComputerSecret,
    string ServerUrl,
    bool IsEnglish,
    string IdempotencyKey = ""
)
{
    public static RequestMetadata FromHttp(HttpContext http, string path) =>
        new(
            http.Request.Headers[Separators.SessionHeader].ToString(),
            ClientAddressOf(http),
            http.Request.Headers[Separators.ComputerHeader].ToString(),
            $"{http.Request.Scheme}://{http.Request.Host}{path}",
            http.Request.Headers.AcceptLanguage.ToString().StartsWith("en", StringComparison.OrdinalIgnoreCase),
            http.Request.Headers[Separators.RequestIdHeader].ToString()
        );

    /// <summary>
    /// The network address for which limits count requests. For IPv6, this is only the first half of the address (the network), since a client can
    /// use any address in its network.
    /// </summary>
    public static string ClientAddressOf(HttpContext http) =>
        http.Connection.RemoteIpAddress switch
        {
            { IsIPv4MappedToIPv6: true } address => $"{address.MapToIPv4()}",
            { AddressFamily: AddressFamily.InterNetworkV6 } address =>
                $"{new IPAddress([.. address.GetAddressBytes()[..8], .. new byte[8]])}",
            var address => $"{address}",
        };
}

/// <summary>One call of a script, with its form fields, its caller and the school.</summary>
sealed class Request(
    SchoolState school,
    Database db,
    Script script,
    IFormCollection? form,
    RequestMetadata metadata,
    RequestPasswords passwords
)
{
    /// <summary>The database connection for this call. It is read-only, unless the endpoint changes data.</summary>
    public Database Db => db;
    public SchoolState School => school;
    public DateTime Now { get; } = school.Now();
    public string ClientAddress => metadata.ClientAddress;

    /// <summary>
    /// Identifies the client's computer: a hash of a secret that only this computer knows. Empty if the program sends no secret.
    /// </summary>
    public string ComputerId => KnownComputers.IdOf(metadata.ComputerSecret);
    public string SessionToken => metadata.SessionToken;

    /// <summary>
    /// An id by which the server notices that the program sends a request again (see <see cref="IdempotentReplies"/>); empty for requests that may
    /// be done twice.
    /// </summary>
    public string IdempotencyKey => metadata.IdempotencyKey;

    /// <summary>The base address of all scripts, as the calling program knows it. The server may be reachable under several names.</summary>
    public string ServerUrl => metadata.ServerUrl;
    public string FilesUrl => ServerUrl + "/files/";

    /// <summary>Returns the address of a file on this server, or "" if the file doesn't exist.</summary>
    public string UrlOfFile(string file) => school.Files.Find(file) == null ? "" : FilesUrl + file;

    public bool Writes => script.Endpoint.Writes;

    /// <summary>Whether the program is set to English. Names and texts that exist in two languages are then sent in English.</summary>
    public bool IsEnglish => metadata.IsEnglish;

    /// <summary>
    /// A part of an SQL statement: the name of a class, skill, school or level in the program's language. Example:
    /// <c>SELECT {r.LocalisedName($"c")} FROM classes c</c>
    /// </summary>
    public FormattableString LocalisedName(FormattableString tableAlias) =>
        $"iif({IsEnglish}, {tableAlias}.english_name, {tableAlias}.name)";

    /// <summary>A part of an SQL statement: an account's name in the program's language.</summary>
    public FormattableString LocalisedPersonName(FormattableString tableAlias) =>
        $"iif({IsEnglish}, {tableAlias}.english_name, {tableAlias}.display_name)";

    /// <summary>The signed-in account; null if nobody is signed in.</summary>
    public Caller? Caller { get; } = Sessions.FindCaller(db, metadata.SessionToken, school.Now());

    /// <summary>The signed-in account. Refuses the request if nobody is signed in.</summary>
    public Caller Me => Caller ?? throw new RequestRefusedException(RefusalReasons.NotSignedIn);

    /// <summary>The token of a session that this request has started. The program sends it with every later request.</summary>
    public string? NewSessionToken { get; set; }

    /// <summary>Emails that are sent once the request's changes are stored.</summary>
    public List<Email> Emails { get; } = [];

    /// <summary>Returns the decoded text of a form field, or "" if the field is missing.</summary>
    public string TextOf(string field)
    {
        var value = form?[field].ToString() ?? "";
        return UserText.Decode(script.Endpoint.IsEncodedTwice(field) ? WebUtility.UrlDecode(value) : value);
    }

    /// <summary>
    /// Returns a field's text as a name that can be shown (see <see cref="UserText.CleanName"/>); null if nothing readable is left.
    /// </summary>
    public string? CleanName(string field) => UserText.CleanName(TextOf(field));

    public string TextOf(string field, int maxLength) =>
        TextOf(field) is var text && text.Length <= maxLength
            ? text
            : throw new RequestRefusedException($"{field} is {RefusalReasons.TextTooLong}");

    public long NumberOf(string field) => ParseNumber(TextOf(field)) ?? throw new RequestRefusedException($"{field} is no number");

    /// <summary>Returns the numbers of a field such as "3,5,8", each only once.</summary>
    public List<long> NumberListOf(string field) =>
        [
            .. TextOf(field)
                .Split(',', StringSplitOptions.RemoveEmptyEntries)
                .Select(text => ParseNumber(text) ?? throw new RequestRefusedException($"{field} is no list of numbers"))
                .Distinct(),
        ];

    static long? ParseNumber(string text) =>
        long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;

    public RequestPasswords Passwords => passwords;

    /// <summary>
    /// Counts this request against a limit, and returns whether the limit allows it. The request counts only once, even if its script runs several
    /// times to check passwords.
    /// </summary>
    public bool TryAcquire(RateLimit limit, string key) => passwords.TryAcquire(limit, key, Now);

    /// <summary>Returns a value from the database's table of settings, or "" if it is missing.</summary>
    public string SettingOf(string name) => Db.QueryText($"SELECT value FROM settings WHERE name = {name}");
}

/// <summary>The signed-in account that makes a request.</summary>
sealed record Caller(long Id, AccountType Type, long? SchoolId, string Username, DateTime LastUsed)
{
    public bool IsStaff => Type >= AccountType.Teacher;
}
