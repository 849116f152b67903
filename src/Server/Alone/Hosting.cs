using System.Net;
using Microsoft.AspNetCore.Server.Kestrel.Https;

namespace Vantoq.Server;

/// <summary>What differs where a server runs by itself for all programs of a school, and not inside one program.</summary>
public sealed record Hosting
{
    public IPAddress Address { get; init; } = IPAddress.Loopback;

    /// <summary>Without it connections can be read by whoever sees them.</summary>
    public HttpsConnectionAdapterOptions? Encryption { get; init; }

    /// <summary>Begins a school of one's own; without it a new one is the demonstration.</summary>
    public FirstAdministrator? Administrator { get; init; }

    /// <summary>Who looks after the stock of questions: user names or ids, with commas between them.</summary>
    public string QuestionStaff { get; init; } = "";

    /// <summary>Without a mail server nothing is mailed, and programs say whom to ask instead.</summary>
    public MailSettings? Mail { get; init; }

    /// <summary>Without it nobody signs in through other services.</summary>
    public OutsideSettings? Outside { get; init; }
    public SchoolProfile Profile { get; init; } = new();

    /// <summary>A damaged school makes room for a new one, so that a program goes on. For a whole school a copy has to be put back.</summary>
    public bool BeginsAnew { get; init; } = true;
}

/// <summary>Who adds everybody else.</summary>
public sealed record FirstAdministrator(string? School, string Username, string Password);
