using Avalonia.Threading;
using Vantoq.Wire;

namespace Vantoq.Desktop;

/// <summary>Keeps the program's log lines in a file, together with the errors that nobody caught.</summary>
sealed class LogFile : IDisposable
{
    readonly LogLines? file;

    public LogFile(string path)
    {
        try
        {
            file = new(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            StartupProblems.Note("NothingIsKept", $"{path} can't be written.", e);
        }
        Log.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += (_, e) => Log.Error("The program ends by an error.", e.ExceptionObject as Exception);
        TaskScheduler.UnobservedTaskException += (_, e) => Log.Error("Work in the background failed.", e.Exception);
    }

    /// <summary>An error in one click or frame shouldn't cost a pupil the whole exam: it is logged, and the window stays.</summary>
    public void NoteUncaughtErrors() =>
        Dispatcher.UIThread.UnhandledException += (_, e) =>
        {
            Log.Error("An error was not caught.", e.Exception);
            e.Handled = true;
        };

    void Write(LogLevel level, string text) => file?.Write($"{level}: {text}");

    public void Dispose()
    {
        Log.Written -= Write;
        file?.Dispose();
    }
}
