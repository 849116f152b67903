namespace Vantoq.Runtime;

public enum LogLevel
{
    Message,
    Warning,
    Error,
}

/// <summary>The program's log. Never write passwords, encrypted texts or session tokens to it.</summary>
public static class Log
{
    /// <summary>Raised for every log line. The program's log file is written by a listener.</summary>
    public static event Action<LogLevel, string>? OnWrite;

    /// <summary>Raised for every exception that is logged. Tests listen to it, and fail if there was one.</summary>
    public static event Action<Exception>? OnExceptionLogged;

    public static void Message(string text) => Write(LogLevel.Message, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text, Exception? cause = null)
    {
        Write(LogLevel.Error, cause == null ? text : $"{text} {cause}");
        if (cause != null)
            OnExceptionLogged?.Invoke(cause);
    }

    public static void Write(LogLevel level, string text)
    {
        try
        {
            OnWrite?.Invoke(level, text);
            if (level != LogLevel.Message)
                Console.Error.WriteLine($"{level}: {text}");
        }
        catch (IOException) { } // the log can't be written, perhaps because the disk is full; the program goes on
    }
}
