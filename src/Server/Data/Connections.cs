using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;

namespace Vantoq.Server;

/// <summary>
/// The school's file: one connection writes, one change after the other, and beside it as many read as are asked for at the same time.
/// </summary>
sealed class Connections(Database writer) : IDisposable
{
    readonly ConcurrentBag<Database> idle = [];
    readonly ConcurrentQueue<Change> waiting = [];
    readonly SemaphoreSlim turn = new(1);
    bool isClosed;

    /// <summary>What is read belongs together, whatever is changed meanwhile.</summary>
    public T Read<T>(Func<Database, T> work)
    {
        var reader = idle.TryTake(out var free) ? free : new Database(writer.File, onlyReads: true);
        try { return reader.Together(() => work(reader)); }
        finally { idle.Add(reader); }
    }

    /// <summary>
    /// What is refused or fails changes nothing, and what is answered is on the disk. Writing to it takes longest,
    /// so whoever gets a turn does that once for all who wait.
    /// </summary>
    public async Task<T> Write<T>(Func<Database, T> work)
    {
        var change = new Change<T>(work);
        waiting.Enqueue(change);
        await turn.WaitAsync().ConfigureAwait(false);
        try { if (!change.IsDone) StoreWaiting(); }
        finally { turn.Release(); }
        return change.Result;
    }
    void StoreWaiting()
    {
        List<Change> stored = [];
        try
        {
            writer.Together(() =>
            {
                while (waiting.TryDequeue(out var change))
                {
                    stored.Add(change);
                    change.Do(writer);
                }
            });
        }
        catch (Exception e)
        {
            // Who waits is told of the failure, too: nothing may be carried out later that was reported as failed.
            while (waiting.TryDequeue(out var change)) stored.Add(change);
            stored.ForEach(change => change.Failure = ExceptionDispatchInfo.Capture(e));
        }
        stored.ForEach(change => change.IsDone = true);
    }

    abstract class Change
    {
        public bool IsDone;
        public ExceptionDispatchInfo? Failure;
        public abstract void Do(Database db);
    }
    sealed class Change<T>(Func<Database, T> work) : Change
    {
        T result = default!;
        public T Result { get { Failure?.Throw(); return result; } }
        public override void Do(Database db)
        {
            try { result = db.Apart(() => work(db)); }
            catch (Exception e) when (db.IsTogether) { Failure = ExceptionDispatchInfo.Capture(e); }
        }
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
