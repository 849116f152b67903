namespace Vantoq.Common;

/// <summary>The server shows the demonstration, whose people have a password that everybody may know. It says so before each login.</summary>
public static class SchoolToTryOut
{
    public static bool IsThere { get; set; }
}
