using Avalonia.Threading;
using Vantoq.Wire;

namespace Vantoq.Desktop;

/// <summary>Writes the program's log to a file, including exceptions that weren't caught.</summary>
sealed class LogFile : IDisposable
{
    readonly RotatingLogFile? writer;

    public LogFile(string path)
    {
        try
        {
            writer = new(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            StartupProblems.Add("NothingIsKept", $"{path} can't be written.", e);
        }
        Log.OnWrite += Write;
        AppDomain.CurrentDomain.UnhandledException += (_, e) => Log.Error("The program ends by an error.", e.ExceptionObject as Exception);
        TaskScheduler.UnobservedTaskException += (_, e) => Log.Error("Work in the background failed.", e.Exception);
    }

    /// <summary>Logs exceptions that weren't caught on the window's thread, and keeps the program running, so that no pupil loses an exam.</summary>
    public void LogUncaughtErrors() =>
        Dispatcher.UIThread.UnhandledException += (_, e) =>
        {
            Log.Error("An error was not caught.", e.Exception);
            e.Handled = true;
        };

    void Write(LogLevel level, string text) => writer?.Write($"{level}: {text}");

    public void Dispose()
    {
        Log.OnWrite -= Write;
        writer?.Dispose();
    }
}
