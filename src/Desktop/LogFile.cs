using System.Text;
using Avalonia.Threading;

namespace Vantoq.Desktop;

/// <summary>Keeps the program's log lines in a file, together with the errors that nobody caught.</summary>
sealed class LogFile : IDisposable
{
    const long GreatestLength = 1 << 20;
    readonly FileStream? file;

    public LogFile(string path)
    {
        try { file = Open(path); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Troubles.Note("NothingIsKept", $"{path} can't be written.", e); }
        Log.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += (_, e) => Log.Error("The program ends by an error.", e.ExceptionObject as Exception);
        TaskScheduler.UnobservedTaskException += (_, e) => Log.Error("Work in the background failed.", e.Exception);
    }

    /// <summary>A log that has grown long makes room for a new one; the one before it is kept.</summary>
    static FileStream Open(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (new FileInfo(path) is { Exists: true, Length: > GreatestLength }) File.Move(path, path + ".old", overwrite: true);
        return new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);
    }

    /// <summary>An error in one click or frame shouldn't cost a pupil the whole exam: it is logged, and the window stays.</summary>
    public void NoteUncaughtErrors() => Dispatcher.UIThread.UnhandledException += (_, e) =>
    {
        Log.Error("An error was not caught.", e.Exception);
        e.Handled = true;
    };

    void Write(LogLevel level, string text)
    {
        if (file == null) return;
        lock (file) file.Write(Encoding.UTF8.GetBytes($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {level}: {text}{Environment.NewLine}"));
    }

    public void Dispose()
    {
        Log.Written -= Write;
        file?.Dispose();
    }
}
