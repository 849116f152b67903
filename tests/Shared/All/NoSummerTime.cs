using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vantoq.Tests;

/// <summary>
/// Tests run in a time zone without summer time. Otherwise some would fail in the hours after clocks change, as the school's clock changes later than the
/// computer's. The time zone isn't UTC either, so that tests notice where UTC is used instead of the school's time.
/// </summary>
static class NoSummerTime
{
    [ModuleInitializer]
    internal static void Begin()
    {
        if (OperatingSystem.IsWindows())
            return; // on Windows, the time zone can't be set for a single program
        const string name = "TZ",
            zone = "Asia/Riyadh";
        Environment.SetEnvironmentVariable(name, zone);
        SetForDatabase(name, zone, overwrite: 1);
        TimeZoneInfo.ClearCachedData();
    }

    /// <summary>SQLite doesn't see environment variables that .NET sets.</summary>
    [DllImport("libc", EntryPoint = "setenv")]
    static extern int SetForDatabase(string name, string value, int overwrite);
}
