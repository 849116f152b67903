using System.Collections.Concurrent;
using System.Text.Json;

namespace Vantoq.Runtime;

/// <summary>
/// What whoever installs the program can change: "settings.json" beside the program, then one in the user's data folder,
/// then environment variables "VANTOQ_" + name. The later one wins, but for what is held.
/// </summary>
public static class Settings
{
    /// <summary>The program's own server writes its address from another thread, while screens read.</summary>
    static readonly ConcurrentDictionary<string, string> values = new(StringComparer.OrdinalIgnoreCase);
    static readonly ConcurrentDictionary<string, string?> held = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Where the program keeps its data; the setting "DataFolder" moves it. Whoever writes there first makes the folder, or notes that it can't be made.</summary>
    public static string DataFolder => Text("DataFolder") is { Length: > 0 } named ? named : Path.Combine(HomeFolder, "Vantoq");
    static string HomeFolder => Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>A file that is there, though this user may not read it. It may say where the user's school is.</summary>
    public static string? Barred { get; private set; }

    /// <summary>People write these files by hand: comments and commas too many are welcome, numbers and true or false need no quotes.</summary>
    public static void Read(string file)
    {
        try
        {
            foreach (var (name, value) in JsonSerializer.Deserialize(File.ReadAllText(file), PlainJson.Default.DictionaryStringJsonElement) ?? []) values[name] = value.ToString();
            if (Barred == file) Barred = null;
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { } // there needn't be any
        catch (JsonException e) { Troubles.SetAside(file, "SettingsDamaged", e); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Barred = file;
            Log.Error($"{file} can't be read.", e);
        }
    }

    /// <summary>
    /// What was read so far of these settings counts from now on, whatever anybody else says. Where one of the needed ones is missing, none is held; but a file
    /// that can't be read may name them, and everybody can keep a file open for a moment so that nobody else reads it. Until it is read, they stay missing.
    /// </summary>
    /// <param name="others">They are held with them, and stay missing where they are.</param>
    public static void Hold(string[] needed, params string[] others)
    {
        var isKnown = Barred != null || needed.All(name => values.GetValueOrDefault(name, "") != "");
        foreach (var name in needed.Concat(others)) if (isKnown) held[name] = values.GetValueOrDefault(name); else held.TryRemove(name, out _);
    }

    public static string Text(string name, string missing = "") => held.TryGetValue(name, out var text) ? text ?? missing
        : Environment.GetEnvironmentVariable("VANTOQ_" + name) ?? values.GetValueOrDefault(name, missing);
    public static bool Flag(string name, bool missing = false) => Text(name) is { Length: > 0 } text ? text == "1" || text.Equals("true", StringComparison.OrdinalIgnoreCase) : missing;
    public static void Set(string name, string value) => values[name] = value;
}
