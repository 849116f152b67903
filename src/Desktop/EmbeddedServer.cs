using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Desktop;

/// <summary>Runs the school server inside the program, unless the settings name another server. The start and sign-in screens start it.</summary>
public static class EmbeddedServer
{
    const string AddressSetting = "VersionServiceAddress";
    static Task? startTask;
    static SchoolServer? server;
    static Action rereadSettings = null!;

    public static void Prepare(Action readSettings)
    {
        rereadSettings = readSettings;
        MainSceneGui.IsDemonstration = Settings.GetText(AddressSetting) == "" && Settings.UnreadableFile == null;
        // starts the server only once, but tries again if an earlier start has failed
        SetDB.StartServer = () => startTask = startTask is null or { IsFaulted: true } ? Task.Run(Start) : startTask;
    }

    /// <summary>Loads the keys for encrypting passwords from the settings or, if they contain none, from the program's data folder.</summary>
    static void UsePasswordKeys()
    {
        if (Settings.GetText("Key") is { Length: > 0 } key)
        {
            AesEncryption.UseKeys(key, Settings.GetText("IV"), Settings.GetText("Key2"), Settings.GetText("IV2"));
            return;
        }
        try
        {
            var keys = SchoolKeys.ReadOrReplace(Settings.DataFolder);
            AesEncryption.UseKeys(keys[0], keys[1], keys[2], keys[3]);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new SchoolDatabaseException(SchoolDatabaseException.IsBlocked, $"The keys can't be kept. {e.Message}", e);
        }
    }

    static async Task Start()
    {
        // tries the unreadable settings file again: without it, the program would open the demonstration school, and not the user's own
        if (Settings.UnreadableFile != null)
            rereadSettings();
        if (Settings.UnreadableFile is { } unreadableFile)
            throw new SchoolDatabaseException("SettingsBarred", $"{unreadableFile} can't be read.");
        UsePasswordKeys();
        if (Settings.GetText(AddressSetting) != "")
            return;
        server = await SchoolServer
            .Start(
                Settings.DataFolder,
                Content.Folder,
                log: Log.Warning,
                options: new() { QuestionStaff = $"{Settings.GetText("StaffUsers")},{Settings.GetText("ContentCheckUsers")}" }
            )
            .ConfigureAwait(false);
        if (server.DamageNotice is var (textKey, damagedFile))
            StartupProblems.Add(textKey, $"It is about {damagedFile}.");
        Settings.Set(AddressSetting, server.Address);
    }

    /// <summary>Stops the server, which then writes its latest changes to the school's database file. Waits at most five seconds.</summary>
    public static void Stop() => server?.DisposeAsync().AsTask().Wait(TimeSpan.FromSeconds(5));
}
