using System.Collections.Concurrent;

namespace Vantoq.Runtime;

/// <summary>Collects errors that happen while the program starts, as keys of texts to show. The sign-in screen shows these texts.</summary>
public static class StartupProblems
{
    static readonly ConcurrentQueue<string> pendingTextKeys = [];

    public static void Add(string textKey, string logMessage, Exception? cause = null)
    {
        pendingTextKeys.Enqueue(textKey);
        Log.Error(logMessage, cause);
    }

    /// <summary>Renames an unreadable file to "NAME.damaged", so that the program can go on without it.</summary>
    public static void RenameDamagedFile(string file, string textKey, Exception cause)
    {
        var newPath = file + ".damaged";
        try
        {
            File.Move(file, newPath, overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            newPath = "its old place";
        }
        Add(textKey, $"{file} can't be read; it now lies in {newPath}.", cause);
    }

    /// <summary>Returns the keys of the errors' texts, and removes them from the list.</summary>
    public static IReadOnlyList<string> TakeAll()
    {
        var textKeys = new List<string>();
        while (pendingTextKeys.TryDequeue(out var textKey))
            textKeys.Add(textKey);
        return textKeys;
    }
}
