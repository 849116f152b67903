using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vantoq.Tests;

/// <summary>
/// Runs all tests in a time zone without daylight saving time. With it, some tests would fail in the hours after a clock change, because the school's
/// clock changes later than the computer's. The time zone isn't UTC, so that tests notice code that uses UTC instead of the school's time.
/// </summary>
static class NoSummerTime
{
    [ModuleInitializer]
    internal static void SetTimeZone()
    {
        if (OperatingSystem.IsWindows())
            return; // on Windows, the time zone can't be set for a single program
        const string variable = "TZ",
            zone = "Asia/Riyadh";
        Environment.SetEnvironmentVariable(variable, zone);
        SetForDatabase(variable, zone, overwrite: 1);
        TimeZoneInfo.ClearCachedData();
    }

    /// <summary>Sets an environment variable for SQLite, which doesn't see the variables that .NET sets.</summary>
    [DllImport("libc", EntryPoint = "setenv")]
    static extern int SetForDatabase(string name, string value, int overwrite);
}
