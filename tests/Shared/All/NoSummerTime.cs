using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vantoq.Tests;

/// <summary>
/// Tests run by the time of a country where clocks never change, or some would fail in the hours after that: the school's clock changes later than the
/// computer's. It isn't the world's time either, which somebody could mix up with the school's.
/// </summary>
static class NoSummerTime
{
    [ModuleInitializer]
    internal static void Begin()
    {
        if (OperatingSystem.IsWindows())
            return; // there, all programs share one time zone
        const string name = "TZ",
            zone = "Asia/Riyadh";
        Environment.SetEnvironmentVariable(name, zone);
        SetForDatabase(name, zone, overwrite: 1);
        TimeZoneInfo.ClearCachedData();
    }

    /// <summary>The database's library doesn't see what .NET sets.</summary>
    [DllImport("libc", EntryPoint = "setenv")]
    static extern int SetForDatabase(string name, string value, int overwrite);
}
