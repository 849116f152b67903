using System.Net;
using Microsoft.AspNetCore.Server.Kestrel.Https;

namespace Vantoq.Server;

/// <summary>The options of a server. Their defaults suit one inside a program; one that runs by itself for a whole school sets most of them.</summary>
public sealed record Hosting
{
    public IPAddress Address { get; init; } = IPAddress.Loopback;

    /// <summary>Without it connections can be read by whoever sees them.</summary>
    public HttpsConnectionAdapterOptions? Encryption { get; init; }

    /// <summary>The first account of a new school. Without it, a new school is the demonstration.</summary>
    public FirstAdministrator? Administrator { get; init; }

    /// <summary>Who looks after the stock of questions: user names or ids, with commas between them.</summary>
    public string QuestionStaff { get; init; } = "";

    /// <summary>Without a mail server nothing is mailed, and programs say whom to ask instead.</summary>
    public MailSettings? Mail { get; init; }

    /// <summary>The settings for signing in through Facebook or Apple; without them nobody can.</summary>
    public LoginProviderSettings? LoginProviders { get; init; }
    public SchoolProfile Profile { get; init; } = new();

    /// <summary>Whether a new school takes the place of a damaged one. A server for a whole school stops instead, so that somebody puts back a copy.</summary>
    public bool ReplacesDamagedSchool { get; init; } = true;
}

/// <summary>Who adds everybody else.</summary>
public sealed record FirstAdministrator(string? School, string Username, string Password);
