using Avalonia.Controls;

namespace Vantoq.Desktop;

/// <summary>Notifications that the operating system shows, also while the window is minimised or behind others.</summary>
static class SystemNotifications
{
    public static void Begin(Window window)
    {
        if (OperatingSystem.IsLinux())
            Platform.Notify = NotificationService.Show;
        if (!OperatingSystem.IsWindows())
            return;
        var area = new NotificationArea(window.TryGetPlatformHandle()!.Handle);
        Platform.Notify = area.Show;
        window.Closed += (_, _) => area.Leave();
    }
}
