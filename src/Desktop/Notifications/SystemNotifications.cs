using Avalonia.Controls;

namespace Vantoq.Desktop;

/// <summary>Lets the program show notifications of the operating system, which are visible even if the window isn't.</summary>
static class SystemNotifications
{
    public static void Enable(Window window)
    {
        if (OperatingSystem.IsLinux())
            Platform.ShowNotification = LinuxNotifications.Show;
        if (!OperatingSystem.IsWindows())
            return;
        var notifications = new WindowsNotifications(window.TryGetPlatformHandle()!.Handle);
        Platform.ShowNotification = notifications.Show;
        window.Closed += (_, _) => notifications.RemoveIcon();
    }
}
