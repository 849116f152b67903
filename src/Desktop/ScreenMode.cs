namespace Vantoq.Desktop;

/// <summary>
/// Reads whether the program starts in full screen. If the setting "DeviceType" is "windows", a file on the user's desktop says so.
/// </summary>
static class ScreenMode
{
    public const string FullScreen = "0";

    /// <summary>
    /// Returns "0" for full screen or "1" for a window; null if there is no file that says so. If only the file is missing, this creates it with "0"
    /// for the next start. A file without "=" counts as "0".
    /// </summary>
    public static string? ReadChosenMode()
    {
        var desktopFolder = Environment.GetFolderPath(Environment.SpecialFolder.DesktopDirectory); // empty if the system has no desktop folder
        if (DeviceDateInfo.GetUserDeviceType() != "windows" || desktopFolder == "")
            return null;
        var file = Path.Combine(desktopFolder, "Vantoq_Settings.txt");
        try
        {
            if (File.Exists(file))
                return File.ReadAllText(file).Split('=') is [_, var mode, ..] ? mode.Trim() : FullScreen;
            File.WriteAllText(file, "screen_mode=" + FullScreen);
            Log.Message("File created at: " + file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("The screen mode could not be read.", e);
        }
        return null;
    }
}
