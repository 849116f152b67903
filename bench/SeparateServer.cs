using System.Diagnostics;
using System.Text.Json;

namespace Vantoq.Bench;

/// <summary>The school's server as a program of its own, with encrypted connections, as schools have it.</summary>
sealed class SeparateServer : IDisposable
{
    public Process Process { get; }

    /// <summary>The settings by which programs find it.</summary>
    public IReadOnlyDictionary<string, string> Way { get; }
    public string Address => Way["VersionServiceAddress"];

    SeparateServer(Process process, IReadOnlyDictionary<string, string> way) => (Process, Way) = (process, way);

    public static async Task<SeparateServer> Start(SchoolFolder folder)
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Vantoq.Server")) { RedirectStandardOutput = true };
        Dictionary<string, string> settings = new(SchoolFolder.Keys)
        {
            ["DataFolder"] = folder.Path,
            ["Address"] = "0.0.0.0",
            ["Port"] = "18443",
        };
        foreach (var (name, value) in settings)
            start.ArgumentList.Add($"--{name}={value}");
        var server = Process.Start(start)!;
        if (await server.StandardOutput.ReadLineAsync() == null)
            throw new InvalidOperationException("The server has not started.");
        var way = File.ReadAllText(Path.Combine(folder.Path, "for-programs", "settings.json"));
        return new(server, JsonSerializer.Deserialize<Dictionary<string, string>>(way)!);
    }

    public void Dispose()
    {
        Process.Kill();
        Process.WaitForExit();
        Process.Dispose();
    }
}
