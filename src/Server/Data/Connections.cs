using System.Collections.Concurrent;

namespace Vantoq.Server;

/// <summary>
/// The school's file: one connection writes, one change after the other, and beside it as many read as are asked for at the same time.
/// </summary>
sealed class Connections(Database writer) : IDisposable
{
    readonly ConcurrentBag<Database> idle = [];
    readonly SemaphoreSlim turn = new(1);
    bool isClosed;

    /// <summary>What is read belongs together, whatever is changed meanwhile.</summary>
    public T Read<T>(Func<Database, T> work)
    {
        var reader = idle.TryTake(out var free) ? free : new Database(writer.File, onlyReads: true);
        try { return reader.Together(() => work(reader)); }
        finally { idle.Add(reader); }
    }

    /// <summary>What is refused or fails changes nothing, and what is answered is on the disk.</summary>
    public async Task<T> Write<T>(Func<Database, T> work)
    {
        await turn.WaitAsync().ConfigureAwait(false);
        try { return writer.Together(() => work(writer)); }
        finally { turn.Release(); }
    }

    public void Dispose()
    {
        if (Interlocked.Exchange(ref isClosed, true)) return;
        turn.Wait(); // and nobody has a turn any more
        while (idle.TryTake(out var reader)) reader.Dispose();
        writer.MoveIntoFile();
        writer.Dispose();
    }
}
