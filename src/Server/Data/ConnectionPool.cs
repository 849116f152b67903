using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;

namespace Vantoq.Server;

/// <summary>
/// The connections to the school's database: one writes, one change after the other, and beside it some read at the same time.
/// </summary>
sealed class ConnectionPool : IDisposable
{
    /// <summary>More than a single client can occupy. There are fewer cores than that, and each connection costs memory and starts slowly.</summary>
    public const int MostReaders = 32;
    const int MostIdle = 16;

    readonly Database writer;
    readonly SemaphoreSlim readers = new(MostReaders);

    /// <summary>The connection that was used last is used first again, since its cache holds what most requests read.</summary>
    readonly ConcurrentStack<Database> idle = [];
    readonly BlockingCollection<Change> waiting = [];
    readonly Thread storing;

    public ConnectionPool(Database writer)
    {
        this.writer = writer;
        storing = new(Store) { IsBackground = true, Name = "Changes" }; // a thread of its own, so that saving goes on while many read
        storing.Start();
    }

    /// <summary>Reads in one transaction, so that changes made meanwhile don't show.</summary>
    /// <param name="cancellation">Cancels the reading, and gives its place to others.</param>
    public async Task<T> Read<T>(Func<Database, T> work, CancellationToken cancellation = default)
    {
        await readers.WaitAsync(cancellation).ConfigureAwait(false);
        try
        {
            var reader = idle.TryPop(out var free) ? free : new Database(writer.File, onlyReads: true);
            try
            {
                using var end = cancellation.Register(reader.Interrupt);
                return reader.InTransaction(() => work(reader));
            }
            catch (SqliteException e) when (e.SqliteErrorCode == SQLitePCL.raw.SQLITE_INTERRUPT)
            {
                throw new OperationCanceledException(cancellation);
            }
            finally
            {
                if (idle.Count < MostIdle)
                    idle.Push(reader);
                else
                    reader.Dispose();
            }
        }
        finally
        {
            readers.Release();
        }
    }

    /// <summary>Makes a change, or none at all if it is refused or fails. Once the task ends, the change is on the disk.</summary>
    public Task<T> Write<T>(Func<Database, T> work)
    {
        var change = new Change<T>(work);
        waiting.Add(change);
        return change.Stored;
    }

    void Store()
    {
        foreach (var change in waiting.GetConsumingEnumerable())
            StoreTogether([change]);
    }

    /// <summary>
    /// Writing to the disk takes longest, so it is done once for all who wait. Who comes meanwhile is stored the next time:
    /// otherwise nobody would hear of his change as long as others keep coming.
    /// </summary>
    void StoreTogether(List<Change> changes)
    {
        Exception? failure = null;
        try
        {
            writer.InTransaction(() =>
            {
                var others = waiting.Count;
                changes[0].Do(writer);
                while (changes.Count <= others && waiting.TryTake(out var next))
                {
                    changes.Add(next);
                    next.Do(writer);
                }
            });
        }
        catch (Exception e)
        {
            // Who waits is told of the failure, too, instead of trying the same for as long.
            while (waiting.TryTake(out var next))
                changes.Add(next);
            failure = e;
        }
        changes.ForEach(change => change.Tell(failure));
    }

    abstract class Change
    {
        public abstract void Do(Database db);

        /// <param name="failure">The error of the whole transaction, if it failed. A change that failed by itself already knows its own.</param>
        public abstract void Tell(Exception? failure);
    }

    sealed class Change<T>(Func<Database, T> work) : Change
    {
        readonly TaskCompletionSource<T> stored = new(TaskCreationOptions.RunContinuationsAsynchronously);
        T result = default!;
        Exception? refusal;

        public Task<T> Stored => stored.Task;

        public override void Do(Database db)
        {
            try
            {
                result = db.InSavepoint(() => work(db));
            }
            catch (Exception e) when (db.IsInTransaction)
            {
                refusal = e;
            }
        }

        public override void Tell(Exception? failure)
        {
            if ((failure ?? refusal) is { } e)
                stored.SetException(e);
            else
                stored.SetResult(result);
        }
    }

    public void Dispose()
    {
        if (waiting.IsAddingCompleted)
            return;
        waiting.CompleteAdding();
        storing.Join();
        while (idle.TryPop(out var reader))
            reader.Dispose();
        WriteAheadLog.End(writer);
        writer.Dispose();
    }
}
