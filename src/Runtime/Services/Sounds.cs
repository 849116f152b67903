using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vantoq.Runtime;

/// <summary>Plays "content/sounds/NAME.wav" with what the system offers; without a file or a player it stays silent. A new sound cuts off the one that is playing.</summary>
public static class Sounds
{
    static bool isOn = true;

    /// <summary>Off for the whole program.</summary>
    public static bool IsOn
    {
        get => isOn;
        set { isOn = value; if (!value) Stop(); }
    }

    /// <summary>The program that plays a file named to it; Windows needs none.</summary>
    internal static string? Player { get; set; } = FindPlayer();
    internal static Process? Playing { get; private set; }

    public static void Play(string name)
    {
        var file = Content.File("sounds", name + ".wav");
        if (!IsOn || !File.Exists(file)) return;
        Stop();
        if (OperatingSystem.IsWindows()) PlaySound(file, 0, FromFile | WithoutWaiting | NoDefault);
        else if (Player != null) Playing = Start(Player, file);
    }

    public static void Stop()
    {
        if (OperatingSystem.IsWindows()) PlaySound(null, 0, 0);
        if (Playing is not { } old) return;
        Playing = null;
        if (!old.HasExited) old.Kill();
        old.Dispose();
    }

    static Process? Start(string player, string file)
    {
        try { return Process.Start(new ProcessStartInfo(player, [file]) { RedirectStandardError = true, RedirectStandardOutput = true }); }
        catch (Win32Exception e)
        {
            Log.Warning($"No sounds: {player} doesn't start. {e.Message}");
            Player = null;
            return null;
        }
    }
    static string? FindPlayer()
    {
        var folders = (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator);
        return ((string[])["pw-play", "paplay", "aplay", "afplay"]).SelectMany(_ => folders, (player, folder) => Path.Combine(folder, player)).FirstOrDefault(File.Exists);
    }

    const uint FromFile = 0x20000, WithoutWaiting = 1, NoDefault = 2;
    [DllImport("winmm.dll", EntryPoint = "PlaySoundW", CharSet = CharSet.Unicode)]
    static extern bool PlaySound(string? file, nint module, uint flags);
}
