using System.Diagnostics;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Avalonia.Controls;
using Vantoq.Wire;

namespace Vantoq.Desktop;

/// <summary>
/// Makes sure that a user has only one window on a screen, because pupils could practise in a second window during an exam. Starting the program
/// again brings the open window to the front.
/// </summary>
sealed class SingleInstance : IDisposable
{
    /// <summary>
    /// How long a second start waits for an answer of the open program. If that program hangs, a second window opens, so that nobody misses an exam.
    /// </summary>
    static readonly TimeSpan answerTimeout = TimeSpan.FromSeconds(15);

    readonly Socket? listener;

    static Socket CreateSocket() => new(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);

    /// <summary>The path of the Unix domain socket through which a second start reaches the open program.</summary>
    static string SocketPath => Path.Combine(Settings.DataFolder, $"window-{ScreenId}");

    /// <summary>Identifies the computer and its screen, because pupils at several screens or computers may share one user account.</summary>
    static string ScreenId =>
        string.Concat(
            $"{Environment.MachineName}-{(OperatingSystem.IsWindows() ? NumberText.Format(Process.GetCurrentProcess().SessionId)
        : Environment.GetEnvironmentVariable("DISPLAY"))}".Where(
                character => char.IsAsciiLetterOrDigit(character) || character == '-'
            )
        );

    /// <summary>Whether the program is open already. If so, this brings its window to the front.</summary>
    public static bool TryActivateOpenWindow()
    {
        try
        {
            using var connection = CreateSocket();
            connection.Connect(new UnixDomainSocketEndPoint(SocketPath));
            if (OperatingSystem.IsWindows())
                AllowSetForegroundWindow(AnyProcess);
            return connection.Poll(answerTimeout, SelectMode.SelectRead); // the open program answers by closing the connection, which makes it readable
        }
        catch (Exception e) when (IsSocketError(e))
        {
            return false; // no connection, usually because the program isn't open yet
        }
    }

    /// <summary>
    /// Allows the open program to bring its window to the front. Windows permits this only to the program that the user has just started, which has
    /// to pass the permission on.
    /// </summary>
    [DllImport("user32")]
    static extern int AllowSetForegroundWindow(int process);

    // ASFW_ANY: every program may bring its window to the front
    const int AnyProcess = -1;

    /// <summary>Starts to listen for other starts of the program.</summary>
    public SingleInstance()
    {
        try
        {
            PrivateFile.CreateFolder(Settings.DataFolder);
            File.Delete(SocketPath); // the socket's file remains if the program was killed
            listener = CreateSocket();
            listener.Bind(new UnixDomainSocketEndPoint(SocketPath));
            listener.Listen();
        }
        catch (Exception e) when (IsSocketError(e))
        {
            Log.Warning($"Another start opens a second window. {e.Message}");
        }
    }

    /// <summary>Brings the window to the front whenever the program is started again.</summary>
    public async void AcceptOtherStarts(Window window)
    {
        try
        {
            while (listener is { IsBound: true })
            {
                using var connection = await listener.AcceptAsync();
                if (window.WindowState == WindowState.Minimized)
                    window.WindowState = ScreenMode.ReadChosenMode() == ScreenMode.FullScreen ? WindowState.FullScreen : WindowState.Normal;
                window.Activate();
            }
        }
        catch (Exception e) when (IsSocketError(e))
        {
            Log.Warning($"The window doesn't hear of other starts any more. {e.Message}");
        }
    }

    static bool IsSocketError(Exception e) =>
        e
            is SocketException
                or ObjectDisposedException
                or IOException
                or UnauthorizedAccessException
                or ArgumentException
                or NotSupportedException;

    public void Dispose() => listener?.Dispose();
}
