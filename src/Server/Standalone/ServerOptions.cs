using System.Net;
using Microsoft.AspNetCore.Server.Kestrel.Https;

namespace Vantoq.Server;

/// <summary>
/// The options of a server. The defaults are for a server inside a program; a stand-alone server for a whole school sets most of them.
/// </summary>
public sealed record ServerOptions
{
    public IPAddress ListenAddress { get; init; } = IPAddress.Loopback;

    /// <summary>The certificate for encrypted connections; null if connections aren't encrypted.</summary>
    public HttpsConnectionAdapterOptions? HttpsOptions { get; init; }

    /// <summary>The first administrator of a new school; null for the demonstration school.</summary>
    public FirstAdministrator? Administrator { get; init; }

    /// <summary>The people who maintain the question bank: user names or ids, separated by commas.</summary>
    public string QuestionStaff { get; init; } = "";

    /// <summary>The settings for sending emails. Null if there is no mail server; programs then tell people whom to ask for a new password.</summary>
    public MailSettings? Mail { get; init; }

    /// <summary>The settings for signing in through Facebook or Apple; null if that isn't possible.</summary>
    public LoginProviderSettings? LoginProviders { get; init; }
    public SchoolProfile Profile { get; init; } = new();

    /// <summary>
    /// Whether a damaged school is replaced by a new one. A server for a whole school stops instead, so that somebody can restore a backup.
    /// </summary>
    public bool ReplacesDamagedSchool { get; init; } = true;
}

/// <summary>The first administrator of a new school, who adds everybody else.</summary>
public sealed record FirstAdministrator(string? School, string Username, string Password);
