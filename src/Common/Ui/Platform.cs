using System.Diagnostics;

namespace Vantoq.Common;

/// <summary>What the program asks of the operating system. Tests put their own functions in place.</summary>
public static class Platform
{
    public static Action<string> Browser { get; set; } =
        address => Process.Start(new ProcessStartInfo(address) { UseShellExecute = true })?.Dispose();

    /// <summary>Shows a desktop notification, with a title and a line below it; the window provides it. It fails where the system has none.</summary>
    public static Func<string, string, Task> Notify { get; set; } = (_, _) => Task.FromException(new PlatformNotSupportedException());
    public static Action Quit { get; set; } = () => Environment.Exit(0);

    /// <summary>At which sign spreadsheet programs split the lines of a CSV file. On Windows that is a matter of the region: in Arabic ones, mostly a semicolon.</summary>
    public static string ListSeparator { get; set; } = ",";

    /// <summary>The decimal point of spreadsheet programs there; with another sign a number would be a text.</summary>
    public static string DecimalSign { get; set; } = ".";

    /// <summary>Writes what the window shows into a PNG file; the window provides it.</summary>
    public static Action<string> CaptureWindow { get; set; } = _ => throw new IOException("There is no window.");

    /// <summary>Gives the window the shape that the user has just chosen in the settings; the window provides this, too.</summary>
    public static Action ApplyOrientation { get; set; } = () => { };

    public static bool SaveScreen(string file)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            try
            {
                CaptureWindow(file);
            }
            catch
            {
                File.Delete(file); // half a picture would look like a whole one
                throw;
            }
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("The screen could not be saved.", e);
            return false;
        }
    }

    /// <summary>Opens a page; where that fails, people are told. Addresses can come from the server, so nothing but the web is opened.</summary>
    public static bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("https" or "http"))
        {
            Log.Warning($"\"{address}\" is no address of a page.");
            return false;
        }
        try
        {
            Browser(page.AbsoluteUri);
            return true;
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or InvalidOperationException or FileNotFoundException)
        {
            Log.Error("No browser could be opened.", e);
            Popup.Show(Parts.Message("Troubles", "NoBrowser", Parts.Illustration("globe", 170)));
            return false;
        }
    }
}
