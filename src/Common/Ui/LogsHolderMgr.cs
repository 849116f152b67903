using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>The program's log since its start, to be read on a computer without a developer's tools. Staff open it by pressing a screen's title.</summary>
public static class LogsHolderMgr
{
    const int Kept = 500,
        Shown = 150,
        LongestLine = 1500;
    static readonly Queue<string> lines = [];

    /// <summary>Begins to keep the lines of the log.</summary>
    public static void Begin() => Log.Written += (level, text) => Write(level == LogLevel.Message ? text : $"{level}: {text}");

    /// <summary>Adds a line that only this panel has, not the log file. Any thread can call it.</summary>
    public static void Write(string line)
    {
        lock (lines)
        {
            lines.Enqueue(
                $"{Clock.Now.ToString("HH:mm:ss", NumberText.Culture)} {(line.Length > LongestLine ? line[..LongestLine] + "…" : line)}"
            );
            if (lines.Count > Kept)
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

    /// <summary>Shows the newest lines first, as they are at this moment.</summary>
    public static void OpenLog()
    {
        var size = Stage.Current.Root.Size;
        Write(
            $"Screen Width = {NumberText.Of(size.X, "0")}, Screen Height = {NumberText.Of(size.Y, "0")}, Device Type = {DeviceInfoMgr.GetDeviceModel()}, Device Name = {DeviceInfoMgr.GetDeviceName()}"
        );
        var list = List("Log");
        foreach (var line in Lines.Reverse().Take(Shown))
            list.Content.Add(Label(line, Sizes.SmallText, align: Align.Left).With(text => text.Direction = TextDirection.Plain));
        SceneObject sheet = null!;
        sheet = Popup.Show(Sheet("ToolLog", () => Close(sheet), list, SecondButton("ClearLog", Clear)));

        void Clear()
        {
            ClearLog();
            Close(sheet);
        }
    }

    public static void ClearLog()
    {
        lock (lines)
            lines.Clear();
    }
}
