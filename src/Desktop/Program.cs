using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.ApplicationLifetimes;
using Avalonia.Rendering.Composition;
using Avalonia.Threading;
using Vantoq.Wire;

namespace Vantoq.Desktop;

public static class Program
{
    /// <summary>
    /// The signal (SIGTERM) with which Linux ends programs when somebody logs out or shuts the computer down. An exercise is saved as at any other end.
    /// </summary>
    static PosixSignalRegistration? switchedOff;

    [STAThread]
    public static int Main(string[] args)
    {
        if (SystemLibraries.Missing() is { } missing)
        {
            Console.Error.WriteLine(missing);
            return 1;
        }
        WriteNumbersAlike();
        ReadSettings();
        if (SingleInstance.IsOpen())
        {
            Console.WriteLine("The program is open already: its window is in front.");
            return 0;
        }
        using var log = new LogFile(OwnFile("vantoq.log"));
        using var instance = new SingleInstance();
        LogsHolderMgr.Begin();
        var preparing = Task.Run(Prepare); // beside the toolkit's own start
        return ViewApplication
            .Builder.UsePlatformDetect()
            .AfterSetup(NameInMenus)
            .StartWithClassicDesktopLifetime(args, desktop => desktop.Startup += (_, _) => Begin(desktop));

        void Begin(IClassicDesktopStyleApplicationLifetime desktop)
        {
            log.NoteUncaughtErrors();
            Log.Caught += ExceptionReporter.Report;
            preparing.GetAwaiter().GetResult();
            EndInOrder(desktop);
            desktop.MainWindow = new StageWindow(Scenes.Open());
            desktop.MainWindow.Opened += NoteFirstPicture;
            desktop.MainWindow.Opened += (window, _) => SystemNotifications.Begin((Window)window!);
            instance.AcceptStarts(desktop.MainWindow);
        }
    }

    /// <summary>On a Mac the toolkit's own name would stand at the top of the screen, and a window about it could be opened there in an exam.</summary>
    static void NameInMenus(AppBuilder program)
    {
        program.Instance!.Name = "Vantoq";
        NativeMenu.SetMenu(program.Instance, []);
    }

    /// <summary>Numbers and dates look the same on every machine. Only files for spreadsheet programs go by the region.</summary>
    static void WriteNumbersAlike()
    {
        if (OperatingSystem.IsWindows())
        {
            Platform.ListSeparator = CultureInfo.CurrentCulture.TextInfo.ListSeparator;
            Platform.DecimalSign = CultureInfo.CurrentCulture.NumberFormat.NumberDecimalSeparator;
        }
        CultureInfo.DefaultThreadCurrentCulture =
            CultureInfo.DefaultThreadCurrentUICulture =
            CultureInfo.CurrentCulture =
            CultureInfo.CurrentUICulture =
                NumberText.Culture;
    }

    static void ReadSettings()
    {
        if (!Settings.ReadGiven(Path.Combine(AppContext.BaseDirectory, "settings.json")))
            Settings.Read(OwnFile("settings.json"));
    }

    static string OwnFile(string name) => Path.Combine(Settings.DataFolder, name);

    static void EndInOrder(IClassicDesktopStyleApplicationLifetime desktop)
    {
        desktop.Exit += (_, _) => Sounds.Close();
        desktop.Exit += (_, _) => EmbeddedServer.Stop();
        Platform.Quit = () => desktop.Shutdown();
        switchedOff = PosixSignalRegistration.Create(PosixSignal.SIGTERM, signal =>
        {
            signal.Cancel = true;
            Dispatcher.UIThread.Post(Platform.Quit);
        });
    }

    /// <summary>Logs how long the start took, and then does what could wait until after it.</summary>
    static async void NoteFirstPicture(object? window, EventArgs e)
    {
        await ElementComposition.GetElementVisual((Window)window!)!.Compositor.RequestCompositionBatchCommitAsync().Rendered;
        Log.Message(
            $"{FirstPicture} {NumberText.Of((DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds, "0.00")} s after the start."
        );
        if (Sounds.IsOn)
            await Sounds.Open();
    }

    public const string FirstPicture = "The first picture stood";

    static void Prepare()
    {
        OpenPreferences();
        EmbeddedServer.Prepare(ReadSettings);
    }

    /// <summary>
    /// Opens the preferences. What they say of people belongs to one school, since accounts elsewhere have the same numbers: once the program goes to another
    /// school, only this computer's own settings stay.
    /// </summary>
    public static void OpenPreferences()
    {
        const string key = "School",
            demonstration = "LoginsOfDemonstration"; // earlier versions noted only whether the logins were the demonstration's
        Preferences.Open(OwnFile("preferences.json"), PrivateFile.Replace);
        if (Settings.UnreadableFile != null)
            return; // the settings can't be read, so it may still be the same school
        var school = EncryptedStore.SchoolAt(Settings.Text("VersionServiceAddress"));
        if (Preferences.Text(key, missing: Preferences.Has(demonstration) ? "" : school) != school)
        {
            LocalLoginManager.AddToSavedLogins([]);
            Preferences.KeepOnly(Language.Key, Sounds.Key, SettingsExamAdmin.OrientationKey);
        }
        Preferences.Set(key, school);
    }
}
