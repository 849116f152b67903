namespace Vantoq.Common;

/// <summary>
/// Whether the server can send e-mails. If it can't, screens tell users whom to ask for a new password, instead of offering a link by e-mail.
/// </summary>
public static class ServerMail
{
    public static bool IsAvailable { get; set; } = true;
}
