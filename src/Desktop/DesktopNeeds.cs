using System.Runtime.InteropServices;

namespace Vantoq.Desktop;

/// <summary>
/// What every Linux desktop has, and a container or a server may lack. Otherwise whoever tries the program there reads
/// the error of whatever looks for it first.
/// </summary>
static class DesktopNeeds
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

    /// <summary>What to do about it, in one sentence.</summary>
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

    /// <summary>The connection stays open: a screen begins anew when its last one ends, and the window would wait for that.</summary>
    static bool HasScreen() => XOpenDisplay(0) != 0;

    [DllImport(X11)]
    static extern nint XOpenDisplay(nint name);
}
