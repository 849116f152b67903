/*
 * Starts the server executable that lies beside the program, waits until it prints a line, and
 * then reads the settings for its clients from the data folder. The constructor is private, so an
 * instance comes only from Start and holds a process that has printed something. The folder stays
 * the caller's and has to outlive the server.
 */
using System.Diagnostics;
using System.Text.Json;

namespace Vantoq.Bench;

/// <summary>Runs the school's server as a separate process with encrypted connections, as schools do.</summary>
sealed class SeparateServer : IDisposable
{
    public Process Process { get; }

    /// <summary>The settings with which the pupils' programs find the server.</summary>
    public IReadOnlyDictionary<string, string> ClientSettings { get; }
    public string Address => ClientSettings["VersionServiceAddress"];

    SeparateServer(Process process, IReadOnlyDictionary<string, string> clientSettings) =>
        (Process, ClientSettings) = (process, clientSettings);

    public static async Task<SeparateServer> Start(SchoolFolder folder)
    {
        var startInfo = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Vantoq.Server")) { RedirectStandardOutput = true };
        Dictionary<string, string> settings = new(SchoolFolder.Keys)
        {
            ["DataFolder"] = folder.Path,
            ["Address"] = "0.0.0.0",
            ["Port"] = "18443",
        };
        foreach (var (name, value) in settings)
            startInfo.ArgumentList.Add($"--{name}={value}");
        var server = Process.Start(startInfo)!;
        // Null means that the output ended without a line, as when the process exits early.
        if (await server.StandardOutput.ReadLineAsync() == null)
            throw new InvalidOperationException("The server has not started.");
        var settingsJson = File.ReadAllText(Path.Combine(folder.Path, "for-programs", "settings.json"));
        return new(server, JsonSerializer.Deserialize<Dictionary<string, string>>(settingsJson)!);
    }

    public void Dispose()
    {
        // Kill doesn't wait for the end, so WaitForExit follows; otherwise the caller could delete
        // the folder while the process still has files open.
        Process.Kill();
        Process.WaitForExit();
        Process.Dispose();
    }
}
