using System.Runtime.InteropServices;

namespace Vantoq.Desktop;

/// <summary>
/// Checks whether a Linux system has the libraries and the screen that the window needs. If something is missing, as in many containers, the user
/// reads what to install, and not an error message of the toolkit.
/// </summary>
static class SystemLibraries
{
    const string X11Library = "libX11.so.6";
    static readonly (string File, string Package)[] libraries =
    [
        ("libfontconfig.so.1", "libfontconfig1"),
        ("libSM.so.6", "libsm6"),
        ("libXcursor.so.1", "libxcursor1"),
        ("libXi.so.6", "libxi6"),
        ("libXrandr.so.2", "libxrandr2"),
    ];

    /// <summary>Returns a message that says what is missing and how to install it; null if nothing is missing.</summary>
    public static string? DescribeMissing()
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

    /// <summary>
    /// Whether there is a screen. The connection stays open on purpose: an X server restarts when its last client leaves, which takes time.
    /// </summary>
    static bool HasScreen() => XOpenDisplay(0) != 0;

    [DllImport(X11Library)]
    static extern nint XOpenDisplay(nint name);
}
