namespace Vantoq.App;

/// <summary>The folder in which the tools for questions read and write their files. The setting "ToolsFolder" can name another folder.</summary>
public static class ToolFolder
{
    public static string FolderPath =>
        Settings.GetText("ToolsFolder") is { Length: > 0 } configured ? configured : Path.Combine(Settings.DataFolder, "Tools");

    public static string PathOf(string name) => Path.Combine(Directory.CreateDirectory(FolderPath).FullName, name);

    /// <summary>Shows a popup with the names of files that were written, and their folder.</summary>
    public static void ShowWrittenFiles(IEnumerable<string> files) =>
        Popup.Show(
            Widgets.MessagePopup(
                "ToolFilesWritten",
                $"{string.Join('\n', files.Select(file => $"\u2066{file}\u2069"))}\n\n\u2066{FolderPath}\u2069"
            )
        );

    /// <summary>Runs an action that reads or writes files. If that fails, a popup tells the user.</summary>
    public static void TryFileAction(Action action, Action onDone)
    {
        try
        {
            action();
        }
        catch (Exception e)
            when (e is IOException or UnauthorizedAccessException or FormatException or ArgumentException { ParamName: "path" })
        {
            Log.Warning($"A tool's file can't be used: {e}");
            Popup.Show(Widgets.MessagePopup("ToolFileFailed", $"\u2068{e.Message}\u2069"));
            return;
        }
        onDone();
    }
}
