using System.Text.Json;

namespace Vantoq.Runtime;

/// <summary>Small values that the program keeps between two starts, by key. They are saved to a file once <see cref="Open"/> was called.</summary>
public static class Preferences
{
    static readonly Lock valuesLock = new();
    static Dictionary<string, string> values = [];
    static string? filePath;
    static Action<string, byte[]>? writeFile;

    /// <summary>Reads the preferences from a file, and saves every later change to it. A damaged file is renamed, and the user is told.</summary>
    /// <param name="fileWriter">Replaces the file's content. It has to create the folder, too.</param>
    public static void Open(string path, Action<string, byte[]> fileWriter)
    {
        lock (valuesLock)
        {
            (filePath, writeFile) = (Path.GetFullPath(path), fileWriter);
            values = [];
            if (!File.Exists(path))
                return;
            try
            {
                values = JsonSerializer.Deserialize(File.ReadAllText(path), SettingsJsonContext.Default.DictionaryStringString) ?? [];
            }
            catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
            {
                StartupProblems.RenameDamagedFile(path, "SettingsDamaged", e);
            }
        }
    }

    /// <summary>Removes all values from memory without changing the file. For tests.</summary>
    public static void Reset()
    {
        lock (valuesLock)
            (values, filePath) = ([], null);
    }

    public static bool Has(string key)
    {
        lock (valuesLock)
            return values.ContainsKey(key);
    }

    public static string GetText(string key, string fallback = "")
    {
        lock (valuesLock)
            return values.GetValueOrDefault(key, fallback);
    }

    public static int GetNumber(string key, int fallback = 0) =>
        int.TryParse(GetText(key), NumberText.Culture, out var value) ? value : fallback;

    public static void Set(string key, string value)
    {
        lock (valuesLock)
        {
            if (values.TryGetValue(key, out var oldValue) && oldValue == value)
                return;
            values[key] = value;
            Save();
        }
    }

    public static void Set(string key, int value) => Set(key, NumberText.Format(value));

    public static void Delete(string key)
    {
        lock (valuesLock)
            if (values.Remove(key))
                Save();
    }

    public static void DeleteAllExcept(params string[] keptKeys)
    {
        lock (valuesLock)
        {
            values = values.Where(entry => keptKeys.Contains(entry.Key)).ToDictionary();
            Save();
        }
    }

    /// <summary>Writes all values to the file. If that fails, the error is logged, and the values remain in memory.</summary>
    static void Save()
    {
        if (filePath == null)
            return;
        try
        {
            writeFile!(filePath, JsonSerializer.SerializeToUtf8Bytes(values, SettingsJsonContext.Default.DictionaryStringString));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("The preferences could not be saved.", e);
        }
    }
}
