namespace Vantoq.Server;

/// <summary>The settings for sending emails: the mail server, and the address of this server for links.</summary>
public sealed class MailSettings
{
    public required string Host { get; init; }
    public int Port { get; init; } = 587;

    /// <summary>The user name at the mail server; empty if it needs none.</summary>
    public string User { get; init; } = "";
    public string Password { get; init; } = "";

    /// <summary>The sender's address, alone or as "Oak School &lt;school@example.org&gt;".</summary>
    public required string SenderAddress { get; init; }

    /// <summary>The address that receives messages for support; if it is empty, administrators read them in the program only.</summary>
    public string HelpAddress { get; init; } = "";

    /// <summary>
    /// The address of this server for links in emails; empty for its address on this computer. The address isn't taken from requests, since a forged
    /// request could make the links lead to another site.
    /// </summary>
    public string ServerAddress { get; init; } = "";
}
