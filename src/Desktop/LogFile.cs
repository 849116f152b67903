using Avalonia.Threading;

namespace Vantoq.Desktop;

/// <summary>Keeps the program's log lines in a file, together with the errors that nobody caught.</summary>
sealed class LogFile : IDisposable
{
    const long GreatestLength = 1 << 20;
    readonly StreamWriter writer;

    /// <summary>A log that has grown long makes room for a new one; the one before it is kept.</summary>
    public LogFile(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        if (new FileInfo(file) is { Exists: true, Length: > GreatestLength }) File.Move(file, file + ".old", overwrite: true);
        writer = new StreamWriter(new FileStream(file, FileMode.Append, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        Log.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += (_, e) => Log.Error("The program ends by an error.", e.ExceptionObject as Exception);
        TaskScheduler.UnobservedTaskException += (_, e) => Log.Error("Work in the background failed.", e.Exception);
    }

    /// <summary>An error in one click or frame shouldn't cost a pupil the whole exam: it is logged, and the window stays.</summary>
    public void NoteUncaughtErrors() => Dispatcher.UIThread.UnhandledException += (_, e) =>
    {
        Log.Error("An error was not caught.", e.Exception);
        e.Handled = true;
    };

    void Write(LogLevel level, string text)
    {
        lock (writer) writer.WriteLine($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {level}: {text}");
    }

    public void Dispose()
    {
        Log.Written -= Write;
        writer.Dispose();
    }
}
