namespace Vantoq.Common;

/// <summary>Whether the server shows the demonstration school, whose password everybody may know. The server says so before each login.</summary>
public static class DemoSchool
{
    public static bool IsThere { get; set; }
}
