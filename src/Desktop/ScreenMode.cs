namespace Vantoq.Desktop;

/// <summary>Schools that set the device type to "windows" choose between full screen and a window in a file on the user's desktop.</summary>
static class ScreenMode
{
    public const string Full = "0";

    /// <summary>"0" for full screen, "1" for a window. The first start writes the file and changes nothing yet.</summary>
    public static string? Chosen()
    {
        var desktop = Environment.GetFolderPath(Environment.SpecialFolder.DesktopDirectory); // empty where there is none
        if (DeviceDateInfo.GetUserDeviceType() != "windows" || desktop == "")
            return null;
        var file = Path.Combine(desktop, "Vantoq_Settings.txt");
        try
        {
            if (File.Exists(file))
                return File.ReadAllText(file).Split('=') is [_, var mode, ..] ? mode.Trim() : Full;
            File.WriteAllText(file, "screen_mode=" + Full);
            Log.Message("File created at: " + file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("The screen mode could not be read.", e);
        }
        return null;
    }
}
