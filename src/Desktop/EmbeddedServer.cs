using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Desktop;

/// <summary>The school server that comes with the program. It starts when the first scene asks for it, and runs as long as the program, unless the settings name another one.</summary>
public static class EmbeddedServer
{
    const string Discovery = "VersionServiceAddress";
    static Task? start;
    static SchoolServer? running;
    static Action readAnew = null!;

    public static void Prepare(Action readSettings)
    {
        readAnew = readSettings;
        MainSceneGui.IsDemonstration = Settings.Text(Discovery) == "" && Settings.UnreadableFile == null;
        SetDB.ServerStart = () => start = start is null or { IsFaulted: true } ? Task.Run(Start) : start;
    }

    /// <summary>Uses the password keys from the settings, or else this computer's own.</summary>
    static void TakeKeys()
    {
        if (Settings.Text("Key") is { Length: > 0 } key)
        {
            AesEncryption.UseKeys(key, Settings.Text("IV"), Settings.Text("Key2"), Settings.Text("IV2"));
            return;
        }
        try
        {
            var keys = SchoolKeys.Of(Settings.DataFolder);
            AesEncryption.UseKeys(keys[0], keys[1], keys[2], keys[3]);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new SchoolDatabaseException(SchoolDatabaseException.IsBlocked, $"The keys can't be kept. {e.Message}", e);
        }
    }

    static async Task Start()
    {
        // without its settings the program would open the demonstration school, and not the one that they name
        if (Settings.UnreadableFile != null)
            readAnew();
        if (Settings.UnreadableFile is { } unreadable)
            throw new SchoolDatabaseException("SettingsBarred", $"{unreadable} can't be read.");
        TakeKeys();
        if (Settings.Text(Discovery) != "")
            return;
        running = await SchoolServer
            .Start(
                Settings.DataFolder,
                Content.Folder,
                log: Log.Warning,
                hosting: new() { QuestionStaff = $"{Settings.Text("StaffUsers")},{Settings.Text("ContentCheckUsers")}" }
            )
            .ConfigureAwait(false);
        if (running.SetAside is var (text, file))
            StartupProblems.Note(text, $"It is about {file}.");
        Settings.Set(Discovery, running.Address);
    }

    /// <summary>Ends the server, which moves its latest changes into the school's file.</summary>
    public static void Stop() => running?.DisposeAsync().AsTask().Wait(TimeSpan.FromSeconds(5));
}
