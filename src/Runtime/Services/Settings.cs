using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Vantoq.Runtime;

/// <summary>
/// What can be changed by whoever installs the program. If "settings.json" lies beside the program, only that file counts, so that nobody can lead a
/// school's computer to another server. Otherwise environment variables "VANTOQ_" + name count first, and then a file in the user's data folder.
/// </summary>
public static partial class Settings
{
    /// <summary>The program's own server writes its address from another thread, while screens read.</summary>
    static readonly ConcurrentDictionary<string, string> values = new(StringComparer.OrdinalIgnoreCase);
    static bool isGiven;

    /// <summary>Where the program keeps its data; the setting "DataFolder" moves it. Whoever writes there first makes the folder, or notes that it can't be made.</summary>
    public static string DataFolder => Text("DataFolder") is { Length: > 0 } named ? named : Path.Combine(HomeFolder, "Vantoq");
    static string HomeFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>
    /// The path of the file beside the program, if the file is there but can't be read. It may say where the user's school is, so the program can't go on
    /// without it.
    /// </summary>
    public static string? UnreadableFile { get; private set; }

    /// <summary>Reads the file beside the program. Answers whether there is one.</summary>
    public static bool ReadGiven(string file)
    {
        (isGiven, UnreadableFile) = (File.Exists(file), null);
        try
        {
            if (isGiven)
                Take(file);
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            UnreadableFile = file;
            Log.Error($"{file} can't be read.", e);
        }
        return isGiven;
    }

    /// <summary>Reads the user's own file.</summary>
    public static void Read(string file)
    {
        try
        {
            Take(file);
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException) { } // there needn't be any
        catch (JsonException e)
        {
            StartupProblems.SetAside(file, "SettingsDamaged", e);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{file} can't be read.", e);
        }
    }

    /// <summary>People write these files by hand: comments and commas too many are welcome, numbers and true or false need no quotes.</summary>
    static void Take(string file)
    {
        var text = TextOrLoneComma().Replace(File.ReadAllText(file), "$1");
        foreach (var (name, value) in JsonSerializer.Deserialize(text, PlainJson.Default.DictionaryStringJsonElement) ?? [])
            values[name] = value.ToString();
    }

    /// <summary>Whoever deletes a setting often leaves its comma behind.</summary>
    [GeneratedRegex("""("(?:\\.|[^"\\\n])*")|(?<=[{,]\s*),""")]
    private static partial Regex TextOrLoneComma();

    public static string Text(string name, string missing = "") =>
        (isGiven ? null : Environment.GetEnvironmentVariable("VANTOQ_" + name)) ?? values.GetValueOrDefault(name, missing);

    public static bool Flag(string name, bool missing = false) =>
        Text(name) is { Length: > 0 } text ? text == "1" || text.Equals("true", StringComparison.OrdinalIgnoreCase) : missing;

    public static void Set(string name, string value) => values[name] = value;
}
