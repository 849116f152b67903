using System.Text.Json;

namespace Vantoq.Runtime;

/// <summary>Small things that the program remembers: texts and whole numbers by key. Until a file is named they stay in memory.</summary>
public static class Preferences
{
    static readonly Lock guard = new();
    static Dictionary<string, string> values = [];
    static string? file;
    static Action<string, byte[]>? replace;

    /// <summary>Reads the file, and writes every later change to it. A damaged file is set aside and named in the log.</summary>
    /// <param name="write">Puts new content in the file's place, safely and for this user's eyes only. It makes the folder, too, which has rights of its own.</param>
    public static void Open(string path, Action<string, byte[]> write)
    {
        lock (guard)
        {
            (file, replace) = (Path.GetFullPath(path), write);
            values = [];
            if (!File.Exists(path))
                return;
            try
            {
                values = JsonSerializer.Deserialize(File.ReadAllText(path), PlainJson.Default.DictionaryStringString) ?? [];
            }
            catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
            {
                StartupProblems.SetAside(path, "SettingsDamaged", e);
            }
        }
    }

    /// <summary>Forgets everything and the file's name; for tests.</summary>
    public static void Reset()
    {
        lock (guard)
            (values, file) = ([], null);
    }

    public static bool Has(string key)
    {
        lock (guard)
            return values.ContainsKey(key);
    }

    public static string Text(string key, string missing = "")
    {
        lock (guard)
            return values.GetValueOrDefault(key, missing);
    }

    public static int Number(string key, int missing = 0) => int.TryParse(Text(key), NumberText.Culture, out var value) ? value : missing;

    public static void Set(string key, string value)
    {
        lock (guard)
        {
            if (values.TryGetValue(key, out var old) && old == value)
                return;
            values[key] = value;
            Save();
        }
    }

    public static void Set(string key, int value) => Set(key, NumberText.Of(value));

    public static void Delete(string key)
    {
        lock (guard)
            if (values.Remove(key))
                Save();
    }

    public static void KeepOnly(params string[] keys)
    {
        lock (guard)
        {
            values = values.Where(value => keys.Contains(value.Key)).ToDictionary();
            Save();
        }
    }

    /// <summary>On a full disk the program goes on with what it has in memory.</summary>
    static void Save()
    {
        if (file == null)
            return;
        try
        {
            replace!(file, JsonSerializer.SerializeToUtf8Bytes(values, PlainJson.Default.DictionaryStringString));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("The preferences could not be saved.", e);
        }
    }
}
