using System.Runtime.InteropServices;

namespace Vantoq.Desktop;

/// <summary>
/// Looks for the libraries and the screen that every Linux desktop has, and a container may lack. Users then read what to install, and not the error of
/// whichever library is missed first.
/// </summary>
static class SystemLibraries
{
    const string X11 = "libX11.so.6";
    static readonly (string File, string Package)[] libraries =
    [
        ("libfontconfig.so.1", "libfontconfig1"),
        ("libSM.so.6", "libsm6"),
        ("libXcursor.so.1", "libxcursor1"),
        ("libXi.so.6", "libxi6"),
        ("libXrandr.so.2", "libxrandr2"),
    ];

    /// <summary>What is missing and how to get it, in one sentence; null if everything is there.</summary>
    public static string? Missing()
    {
        if (!OperatingSystem.IsLinux())
            return null;
        var missing = libraries.Where(library => !NativeLibrary.TryLoad(library.File, out _)).ToList();
        if (missing.Count > 0)
            return $"The program's window needs libraries that this system lacks; Debian and Ubuntu install them with: apt-get update && apt-get install {string.Join(' ', missing.Select(library => library.Package))}";
        return HasScreen()
            ? null
            : "There is no screen to show the program on; a virtual one does, too: xvfb-run -s \"-screen 0 1366x1200x24\" and then the command.";
    }

    /// <summary>Leaves the connection open: an X server starts anew when its last client leaves, and the window would have to wait for that.</summary>
    static bool HasScreen() => XOpenDisplay(0) != 0;

    [DllImport(X11)]
    static extern nint XOpenDisplay(nint name);
}
