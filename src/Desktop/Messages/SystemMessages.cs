using Avalonia.Controls;

namespace Vantoq.Desktop;

/// <summary>Messages that the operating system shows, also while the window is minimised or behind others.</summary>
static class SystemMessages
{
    public static void Begin(Window window)
    {
        if (OperatingSystem.IsLinux())
            Outside.Notify = NotificationService.Show;
        if (!OperatingSystem.IsWindows())
            return;
        var area = new NotificationArea(window.TryGetPlatformHandle()!.Handle);
        Outside.Notify = area.Show;
        window.Closed += (_, _) => area.Leave();
    }
}
