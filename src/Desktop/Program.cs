using System.Globalization;
using Avalonia;

namespace Vantoq.Desktop;

static class Program
{
    [STAThread]
    public static int Main(string[] args)
    {
        // numbers and dates look the same on every machine
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = NumberText.Culture;
        Settings.Read(Path.Combine(AppContext.BaseDirectory, "settings.json"));
        Settings.Read(Path.Combine(Settings.DataFolder, "settings.json"));
        using var log = new LogFile(Path.Combine(Settings.DataFolder, "vantoq.log"));
        var preparing = Task.Run(Prepare); // beside the toolkit's own start
        return ViewApplication.Builder.UsePlatformDetect().StartWithClassicDesktopLifetime(args, desktop => desktop.Startup += (_, _) =>
        {
            log.NoteUncaughtErrors();
            preparing.GetAwaiter().GetResult();
            desktop.MainWindow = new StageWindow(Scenes.Open());
        });
    }

    static void Prepare()
    {
        Preferences.Open(Path.Combine(Settings.DataFolder, "preferences.json"));
        OwnServer.Prepare();
    }
}
