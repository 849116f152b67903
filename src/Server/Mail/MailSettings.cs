namespace Vantoq.Server;

/// <summary>The mail server that sends what this one writes, and where readers find the pages behind its links.</summary>
public sealed class MailSettings
{
    public required string Host { get; init; }
    public int Port { get; init; } = 587;

    /// <summary>Without one the mail server takes mails from anybody who reaches it.</summary>
    public string User { get; init; } = "";
    public string Password { get; init; } = "";

    /// <summary>The address from which mails come, alone or as "Oak School &lt;school@example.org&gt;".</summary>
    public required string Sender { get; init; }

    /// <summary>Who gets what people write for help; without an address administrators read it in the program only.</summary>
    public string HelpAddress { get; init; } = "";

    /// <summary>Never taken from a request, or a stranger's request could send readers to a stranger's page. Empty for the address on this computer.</summary>
    public string ServerAddress { get; init; } = "";
}
