namespace Vantoq.Common;

/// <summary>Whether the server runs the demonstration school, whose password the program may show. The server tells this before each login.</summary>
public static class DemoSchool
{
    public static bool IsActive { get; set; }
}
