using System.Diagnostics;

namespace Vantoq.Common;

/// <summary>Functions of the operating system. Tests replace these functions by their own.</summary>
public static class Platform
{
    public static Action<string> OpenBrowser { get; set; } =
        address => Process.Start(new ProcessStartInfo(address) { UseShellExecute = true })?.Dispose();

    /// <summary>
    /// Shows a desktop notification with a title and a text. The program sets this function on Windows and Linux. On other systems the task fails.
    /// </summary>
    public static Func<string, string, Task> ShowNotification { get; set; } =
        (_, _) => Task.FromException(new PlatformNotSupportedException());
    public static Action Quit { get; set; } = () => Environment.Exit(0);

    /// <summary>
    /// The separator of columns in CSV files. Spreadsheet programs on Windows expect the region's separator, which is a semicolon in most Arabic
    /// regions.
    /// </summary>
    public static string CsvSeparator { get; set; } = ",";

    /// <summary>
    /// The decimal point in CSV files. Spreadsheet programs expect the region's decimal point, and treat a number with another one as text.
    /// </summary>
    public static string CsvDecimalPoint { get; set; } = ".";

    /// <summary>Saves the window's content as a PNG file. The window sets this function.</summary>
    public static Action<string> CaptureWindow { get; set; } = _ => throw new IOException("There is no window.");

    /// <summary>Changes the window between portrait and landscape, as chosen in the settings. The window sets this function.</summary>
    public static Action ApplyOrientation { get; set; } = () => { };

    public static bool SaveScreenshot(string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            try
            {
                CaptureWindow(path);
            }
            catch
            {
                File.Delete(path); // an incomplete picture could be mistaken for a complete one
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

    /// <summary>
    /// Opens a web page in the browser. Only http and https addresses are allowed, because some come from the server. If no browser can be opened, a
    /// popup says so.
    /// </summary>
    public static bool OpenWebPage(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("https" or "http"))
        {
            Log.Warning($"\"{address}\" is no address of a page.");
            return false;
        }
        try
        {
            OpenBrowser(uri.AbsoluteUri);
            return true;
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or InvalidOperationException or FileNotFoundException)
        {
            Log.Error("No browser could be opened.", e);
            Popup.Show(Widgets.MessagePopup("Troubles", "NoBrowser", Widgets.Illustration("globe", 170)));
            return false;
        }
    }
}
