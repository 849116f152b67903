namespace Vantoq.Runtime;

public enum LogLevel
{
    Message,
    Warning,
    Error,
}

/// <summary>What the program notes for its developers. Never write passwords, ciphers or session tokens into it.</summary>
public static class Log
{
    /// <summary>Gets every line; the program writes them to its log file.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>Gets every exception that was caught and logged, so that tests can fail by it.</summary>
    public static event Action<Exception>? Caught;

    public static void Message(string text) => Write(LogLevel.Message, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text, Exception? cause = null)
    {
        Write(LogLevel.Error, cause == null ? text : $"{text} {cause}");
        if (cause != null)
            Caught?.Invoke(cause);
    }

    public static void Write(LogLevel level, string text)
    {
        try
        {
            Written?.Invoke(level, text);
            if (level != LogLevel.Message)
                Console.Error.WriteLine($"{level}: {text}");
        }
        catch (IOException) { } // a full disk takes no notes, and that must cost nothing else
    }
}
