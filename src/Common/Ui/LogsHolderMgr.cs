using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>Shows the program's latest log lines on the screen. Staff open this log by pressing the title of a screen.</summary>
public static class LogsHolderMgr
{
    const int MaxKeptLines = 500,
        MaxShownLines = 150,
        MaxLineLength = 1500;
    static readonly Queue<string> lines = [];

    public static void StartCollecting() => Log.OnWrite += (level, text) => AddLine(level == LogLevel.Message ? text : $"{level}: {text}");

    /// <summary>Adds a line to this log, but not to the log file. Any thread can call this method.</summary>
    public static void AddLine(string line)
    {
        lock (lines)
        {
            lines.Enqueue(
                $"{Clock.Now.ToString("HH:mm:ss", NumberText.Culture)} {(line.Length > MaxLineLength ? line[..MaxLineLength] + "…" : line)}"
            );
            if (lines.Count > MaxKeptLines)
                lines.Dequeue();
        }
    }

    public static IReadOnlyList<string> Lines
    {
        get
        {
            lock (lines)
                return [.. lines];
        }
    }

    /// <summary>Opens a popup with the latest lines, the newest first. Later lines don't appear while the popup is open.</summary>
    public static void OpenLog()
    {
        var screenSize = Stage.Current.Root.Size;
        AddLine(
            $"Screen Width = {NumberText.Format(screenSize.X, "0")}, Screen Height = {NumberText.Format(screenSize.Y, "0")}, Device Type = {DeviceInfoMgr.GetDeviceModel()}, Device Name = {DeviceInfoMgr.GetDeviceName()}"
        );
        var list = ScrollableList("Log");
        foreach (var line in Lines.Reverse().Take(MaxShownLines))
            list.Content.Add(Label(line, Sizes.SmallFontSize, align: Align.Left).Configure(text => text.Direction = TextDirection.Plain));
        SceneObject popup = null!;
        popup = Popup.Show(FullScreenPopup("ToolLog", () => Close(popup), list, SecondaryButton("ClearLog", ClearAndClose)));

        void ClearAndClose()
        {
            ClearLog();
            Close(popup);
        }
    }

    public static void ClearLog()
    {
        lock (lines)
            lines.Clear();
    }
}
