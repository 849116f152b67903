using System.Text.Json;

namespace Vantoq.Runtime;

/// <summary>
/// What whoever installs the program can change: "settings.json" beside the program, then one in the user's data folder,
/// then environment variables "VANTOQ_" + name. The later one wins.
/// </summary>
public static class Settings
{
    static readonly Dictionary<string, string> values = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Where the program keeps its data; the setting "DataFolder" moves it.</summary>
    public static string DataFolder
        => Text("DataFolder") is { Length: > 0 } named ? named : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Vantoq");

    public static void Read(string file)
    {
        if (!File.Exists(file)) return;
        foreach (var (name, value) in JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file)) ?? []) values[name] = value;
    }
    public static string Text(string name, string missing = "") => Environment.GetEnvironmentVariable("VANTOQ_" + name) ?? values.GetValueOrDefault(name, missing);
    public static bool Flag(string name, bool missing = false) => Text(name) is { Length: > 0 } text ? text is "1" or "true" : missing;
    public static void Set(string name, string value) => values[name] = value;
}
