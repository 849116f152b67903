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
    /// The handler for SIGTERM, with which Linux ends programs when the user logs out or shuts the computer down. It closes the program normally, so
    /// that an unfinished exercise is saved.
    /// </summary>
    static PosixSignalRegistration? terminationSignal;

    [STAThread]
    public static int Main(string[] args)
    {
        if (SystemLibraries.DescribeMissing() is { } missingDescription)
        {
            Console.Error.WriteLine(missingDescription);
            return 1;
        }
        UseOneNumberFormat();
        ReadSettings();
        if (SingleInstance.TryActivateOpenWindow())
        {
            Console.WriteLine("The program is open already: its window is in front.");
            return 0;
        }
        using var log = new LogFile(DataFilePath("vantoq.log"));
        using var singleInstance = new SingleInstance();
        LogsHolderMgr.StartCollecting();
        var preparationTask = Task.Run(PrepareData); // prepares the data on another thread, while the toolkit starts
        return ViewApplication
            .Builder.UsePlatformDetect()
            .AfterSetup(SetMenuName)
            .StartWithClassicDesktopLifetime(args, lifetime => lifetime.Startup += (_, _) => OpenWindow(lifetime));

        void OpenWindow(IClassicDesktopStyleApplicationLifetime lifetime)
        {
            log.LogUncaughtErrors();
            Log.OnExceptionLogged += ExceptionReporter.Report;
            preparationTask.GetAwaiter().GetResult();
            RegisterShutdown(lifetime);
            lifetime.MainWindow = new StageWindow(StageFactory.CreateStage());
            lifetime.MainWindow.Opened += LogStartTimeAndOpenSpeakers;
            lifetime.MainWindow.Opened += (window, _) => SystemNotifications.Enable((Window)window!);
            singleInstance.AcceptOtherStarts(lifetime.MainWindow);
        }
    }

    /// <summary>
    /// Sets the program's name in the menu bar of macOS, and removes the toolkit's own menu, whose "About" window could be opened in an exam.
    /// </summary>
    static void SetMenuName(AppBuilder appBuilder)
    {
        appBuilder.Instance!.Name = "Vantoq";
        NativeMenu.SetMenu(appBuilder.Instance, []);
    }

    /// <summary>Makes numbers and dates look the same on all computers. Only CSV files follow the region that is set in Windows.</summary>
    static void UseOneNumberFormat()
    {
        if (OperatingSystem.IsWindows())
        {
            Platform.CsvSeparator = CultureInfo.CurrentCulture.TextInfo.ListSeparator;
            Platform.CsvDecimalPoint = CultureInfo.CurrentCulture.NumberFormat.NumberDecimalSeparator;
        }
        CultureInfo.DefaultThreadCurrentCulture =
            CultureInfo.DefaultThreadCurrentUICulture =
            CultureInfo.CurrentCulture =
            CultureInfo.CurrentUICulture =
                NumberText.Culture;
    }

    static void ReadSettings()
    {
        if (!Settings.ReadInstalledFile(Path.Combine(AppContext.BaseDirectory, "settings.json")))
            Settings.ReadUserFile(DataFilePath("settings.json"));
    }

    static string DataFilePath(string name) => Path.Combine(Settings.DataFolder, name);

    /// <summary>Stops the sounds and the built-in server when the program ends, also when the system ends it.</summary>
    static void RegisterShutdown(IClassicDesktopStyleApplicationLifetime lifetime)
    {
        lifetime.Exit += (_, _) => Sounds.Close();
        lifetime.Exit += (_, _) => EmbeddedServer.Stop();
        Platform.Quit = () => lifetime.Shutdown();
        terminationSignal = PosixSignalRegistration.Create(PosixSignal.SIGTERM, signal =>
        {
            signal.Cancel = true;
            Dispatcher.UIThread.Post(Platform.Quit);
        });
    }

    /// <summary>Logs how long the start took, and then opens the speakers, which would have delayed the start.</summary>
    static async void LogStartTimeAndOpenSpeakers(object? window, EventArgs e)
    {
        await ElementComposition.GetElementVisual((Window)window!)!.Compositor.RequestCompositionBatchCommitAsync().Rendered;
        Log.Message(
            $"{FirstFrameMessage} {NumberText.Format((DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds, "0.00")} s after the start."
        );
        if (Sounds.IsOn)
            await Sounds.Open();
    }

    /// <summary>The beginning of the log line that says how long the start took. The startup benchmark searches the log for this text.</summary>
    public const string FirstFrameMessage = "The first picture stood";

    static void PrepareData()
    {
        OpenPreferences();
        EmbeddedServer.Prepare(ReadSettings);
    }

    /// <summary>
    /// Opens the preferences. If the program now uses another school's server, the saved logins are deleted, and all preferences except those for
    /// language, sound and window, because accounts of different schools can have the same numbers.
    /// </summary>
    public static void OpenPreferences()
    {
        const string schoolKey = "School",
            oldDemonstrationKey = "LoginsOfDemonstration"; // the key of a value that earlier versions saved if the saved logins belonged to the demonstration school
        Preferences.Open(DataFilePath("preferences.json"), PrivateFile.WriteAtomically);
        if (Settings.UnreadableFile != null)
            return; // keeps all data: without the settings the school is unknown, but it may still be the same
        var school = EncryptedStore.SchoolSuffixFor(Settings.GetText("VersionServiceAddress"));
        if (Preferences.GetText(schoolKey, fallback: Preferences.Has(oldDemonstrationKey) ? "" : school) != school)
        {
            LocalLoginManager.AddToSavedLogins([]);
            Preferences.DeleteAllExcept(Language.SettingsKey, Sounds.PreferenceKey, SettingsExamAdmin.OrientationKey);
        }
        Preferences.Set(schoolKey, school);
    }
}
