#pragma warning disable CS8981 // the name is known to every screen
namespace Vantoq.App;

/// <summary>Staff who try out the program go past the version and maintenance gate and see the tools for questions.</summary>
public static class testing
{
    /// <summary>Checks questions, or content and answers.</summary>
    public static bool test, testCA;
    public static bool IsStaff => test || testCA;
}
