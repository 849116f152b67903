using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Vantoq.Runtime;

/// <summary>
/// The program's settings, made by the person who installs it. If there is a file "settings.json" beside the program, only this file counts, so that
/// pupils can't choose another server. If not, the file in the user's data folder counts, and environment variables ("VANTOQ_" + name) override it.
/// </summary>
public static partial class Settings
{
    /// <summary>The settings by name. The dictionary is concurrent because the built-in server sets its address on another thread.</summary>
    static readonly ConcurrentDictionary<string, string> values = new(StringComparer.OrdinalIgnoreCase);
    static bool hasInstalledFile;

    /// <summary>The folder for the program's data, which the setting "DataFolder" can change. The folder may not exist yet.</summary>
    public static string DataFolder => GetText("DataFolder") is { Length: > 0 } folder ? folder : Path.Combine(HomeFolder, "Vantoq");
    static string HomeFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>
    /// The path of "settings.json" beside the program if this file exists but can't be read; otherwise null. As long as the file can't be read, the
    /// built-in server doesn't start, because the file may name the school's own server.
    /// </summary>
    public static string? UnreadableFile { get; private set; }

    /// <summary>Reads "settings.json" beside the program. Returns whether the file exists.</summary>
    public static bool ReadInstalledFile(string file)
    {
        (hasInstalledFile, UnreadableFile) = (File.Exists(file), null);
        try
        {
            if (hasInstalledFile)
                AddValuesFrom(file);
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            UnreadableFile = file;
            Log.Error($"{file} can't be read.", e);
        }
        return hasInstalledFile;
    }

    /// <summary>Reads the settings file in the user's data folder, if there is one.</summary>
    public static void ReadUserFile(string file)
    {
        try
        {
            AddValuesFrom(file);
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { } // the user needn't have a settings file
        catch (JsonException e)
        {
            StartupProblems.RenameDamagedFile(file, "SettingsDamaged", e);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{file} can't be read.", e);
        }
    }

    /// <summary>
    /// Reads settings from a file. People write it by hand, so comments and superfluous commas are allowed, and numbers, true and false need no
    /// quotes.
    /// </summary>
    static void AddValuesFrom(string file)
    {
        var text = TextOrExtraCommaPattern().Replace(File.ReadAllText(file), "$1");
        foreach (var (name, value) in JsonSerializer.Deserialize(text, SettingsJsonContext.Default.DictionaryStringJsonElement) ?? [])
            values[name] = value.ToString();
    }

    /// <summary>Matches a quoted text, which is kept, or a superfluous comma, which is removed: one behind "{" or behind another comma.</summary>
    [GeneratedRegex("""("(?:\\.|[^"\\\n])*")|(?<=[{,]\s*),""")]
    private static partial Regex TextOrExtraCommaPattern();

    public static string GetText(string name, string fallback = "") =>
        (hasInstalledFile ? null : Environment.GetEnvironmentVariable("VANTOQ_" + name)) ?? values.GetValueOrDefault(name, fallback);

    public static bool GetFlag(string name, bool fallback = false) =>
        GetText(name) is { Length: > 0 } text ? text == "1" || text.Equals("true", StringComparison.OrdinalIgnoreCase) : fallback;

    public static void Set(string name, string value) => values[name] = value;
}
