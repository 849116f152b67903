namespace Vantoq.App;

/// <summary>Where the tools for questions read and write their files; the setting "ToolsFolder" moves it.</summary>
public static class ToolFolder
{
    public static string Place =>
        Settings.Text("ToolsFolder") is { Length: > 0 } named ? named : Path.Combine(Settings.DataFolder, "Tools");

    public static string File(string name) => Path.Combine(Directory.CreateDirectory(Place).FullName, name);

    /// <summary>Says which files were written, and where they lie.</summary>
    public static void Tell(IEnumerable<string> files) =>
        Popup.Show(
            Parts.Message("ToolFilesWritten", $"{string.Join('\n', files.Select(file => $"\u2066{file}\u2069"))}\n\n\u2066{Place}\u2069")
        );

    /// <summary>Works with files, and tells the user when that fails.</summary>
    public static void Try(Action work, Action done)
    {
        try
        {
            work();
        }
        catch (Exception e)
            when (e is IOException or UnauthorizedAccessException or FormatException or ArgumentException { ParamName: "path" })
        {
            Log.Warning($"A tool's file can't be used: {e}");
            Popup.Show(Parts.Message("ToolFileFailed", $"\u2068{e.Message}\u2069"));
            return;
        }
        done();
    }
}
