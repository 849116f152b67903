namespace Vantoq.Common;

/// <summary>Whether the server can mail anything. Where it can't, screens say whom to ask instead of promising a link.</summary>
public static class ServerMail
{
    public static bool IsThere { get; set; } = true;
}
