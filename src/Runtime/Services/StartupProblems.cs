using System.Collections.Concurrent;

namespace Vantoq.Runtime;

/// <summary>What went wrong before there was a screen to say it, as terms of the program's texts. The first screen that can shows them.</summary>
public static class StartupProblems
{
    static readonly ConcurrentQueue<string> waiting = [];

    public static void Note(string term, string what, Exception? cause = null)
    {
        waiting.Enqueue(term);
        Log.Error(what, cause);
    }

    /// <summary>Moves a file that can't be read out of the way, so that the program goes on without it.</summary>
    public static void SetAside(string file, string term, Exception cause)
    {
        var aside = file + ".damaged";
        try
        {
            File.Move(file, aside, overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            aside = "its old place";
        }
        Note(term, $"{file} can't be read; it now lies in {aside}.", cause);
    }

    /// <summary>Hands out each problem once.</summary>
    public static IReadOnlyList<string> Take()
    {
        var terms = new List<string>();
        while (waiting.TryDequeue(out var term))
            terms.Add(term);
        return terms;
    }
}
