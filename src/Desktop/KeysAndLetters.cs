using System.Runtime.InteropServices;

namespace Vantoq.Desktop;

/// <summary>
/// On Linux, files in a user's own folder say what keys type and which other letters there are. With them a key can type a whole worked-out sum in an exam, or
/// something invisible that makes a classmate's answers wrong. So keys type here what the system says, and letters come from the program and the system.
/// </summary>
static class KeysAndLetters
{
    /// <summary>The accents of all languages; a few have a list of their own on top.</summary>
    const string SystemsKeys = "/usr/share/X11/locale/en_US.UTF-8/Compose";
    /// <summary>What was read once is believed later. Otherwise that lies in the user's folder, too.</summary>
    const string SystemsCache = "/var/cache/libx11/compose";

    /// <summary>Before there is a window, which reads both only once.</summary>
    public static void TakeFromSystem()
    {
        if (!OperatingSystem.IsLinux()) return;
        _ = FcConfigEnableHome(0);
        if (File.Exists(SystemsKeys)) _ = setenv("XCOMPOSEFILE", SystemsKeys, 1);
        _ = setenv("XCOMPOSECACHE", SystemsCache, 1);
    }
    [DllImport("libfontconfig.so.1")]
    static extern int FcConfigEnableHome(int isEnabled);
    /// <summary>The runtime's own way reaches only managed code.</summary>
    [DllImport("libc.so.6")]
    static extern int setenv([MarshalAs(UnmanagedType.LPUTF8Str)] string name, [MarshalAs(UnmanagedType.LPUTF8Str)] string value, int replaces);
}
