using System.Diagnostics;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Avalonia.Controls;
using Vantoq.Wire;

namespace Vantoq.Desktop;

/// <summary>
/// Each user has one window on a screen: in a second one a practice would stand beside the exam. Whoever starts the program once more gets the window
/// that is open to the front.
/// </summary>
sealed class SingleInstance : IDisposable
{
    /// <summary>
    /// How long a second start waits for the open window, which a slow computer may still be drawing. One that hangs mustn't keep anybody from an exam.
    /// </summary>
    static readonly TimeSpan timeout = TimeSpan.FromSeconds(15);

    readonly Socket? listener;

    static Socket NewSocket() => new(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);

    static string Place => Path.Combine(Settings.DataFolder, $"window-{Screen}");

    /// <summary>Several pupils can share a user on a computer that serves many screens, and on many computers whose folders lie on a server.</summary>
    static string Screen =>
        string.Concat(
            $"{Environment.MachineName}-{(OperatingSystem.IsWindows() ? NumberText.Of(Process.GetCurrentProcess().SessionId)
        : Environment.GetEnvironmentVariable("DISPLAY"))}".Where(
                sign => char.IsAsciiLetterOrDigit(sign) || sign == '-'
            )
        );

    /// <summary>Whether the program is open already. If so, this brings its window to the front.</summary>
    public static bool IsOpen()
    {
        try
        {
            using var caller = NewSocket();
            caller.Connect(new UnixDomainSocketEndPoint(Place));
            if (OperatingSystem.IsWindows())
                AllowSetForegroundWindow(AnyProcess);
            return caller.Poll(timeout, SelectMode.SelectRead); // the open program answers by closing the connection
        }
        catch (Exception e) when (IsTrouble(e))
        {
            return false; // mostly because no program is open
        }
    }

    /// <summary>
    /// Windows lets only the program that was just started bring a window to the front, or another one that it allows to. Others only blink in the taskbar.
    /// </summary>
    [DllImport("user32")]
    static extern int AllowSetForegroundWindow(int process);

    const int AnyProcess = -1;

    /// <summary>Begins to listen: from now on, a second start waits for this program's window.</summary>
    public SingleInstance()
    {
        try
        {
            PrivateFile.CreateFolder(Settings.DataFolder);
            File.Delete(Place); // a program that was killed leaves it behind
            listener = NewSocket();
            listener.Bind(new UnixDomainSocketEndPoint(Place));
            listener.Listen();
        }
        catch (Exception e) when (IsTrouble(e))
        {
            Log.Warning($"Another start opens a second window. {e.Message}");
        }
    }

    public async void AcceptStarts(Window window)
    {
        try
        {
            while (listener is { IsBound: true })
            {
                using var caller = await listener.AcceptAsync();
                if (window.WindowState == WindowState.Minimized)
                    window.WindowState = ScreenMode.Chosen() == ScreenMode.Full ? WindowState.FullScreen : WindowState.Normal;
                window.Activate();
            }
        }
        catch (Exception e) when (IsTrouble(e))
        {
            Log.Warning($"The window doesn't hear of other starts any more. {e.Message}");
        }
    }

    static bool IsTrouble(Exception e) =>
        e
            is SocketException
                or ObjectDisposedException
                or IOException
                or UnauthorizedAccessException
                or ArgumentException
                or NotSupportedException;

    public void Dispose() => listener?.Dispose();
}
