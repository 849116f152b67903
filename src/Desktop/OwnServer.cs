using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Desktop;

/// <summary>The school server that comes with the program. It starts when the first scene asks for it, and runs as long as the program, unless the settings name another one.</summary>
static class OwnServer
{
    const string Discovery = "VersionServiceAddress";
    static Task? start;
    static SchoolServer? running;

    public static void Prepare()
    {
        if (Settings.Text("Key") is { Length: > 0 } key) AesEncryption.UseKeys(key, Settings.Text("IV"), Settings.Text("Key2"), Settings.Text("IV2"));
        else CipherKeys.UseThoseOf(Settings.DataFolder);
        if (Settings.Text(Discovery) == "") SetDB.ServerStart = () => start = start is null or { IsFaulted: true } ? Task.Run(Start) : start;
    }

    static async Task Start()
    {
        running = await SchoolServer.Start(Settings.DataFolder, Content.Folder, log: Log.Warning).ConfigureAwait(false);
        if (running.SetAside != null) SetDB.StartNotice = "SchoolSetAside";
        Settings.Set(Discovery, running.Address);
    }

    /// <summary>Leaves the school whole in its file.</summary>
    public static void Stop() => running?.DisposeAsync().AsTask().Wait(TimeSpan.FromSeconds(5));
}
