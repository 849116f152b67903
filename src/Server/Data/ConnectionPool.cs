using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;

namespace Vantoq.Server;

/// <summary>The connections to the school's database: one that writes changes one after the other, and several that read at the same time.</summary>
sealed class ConnectionPool : IDisposable
{
    /// <summary>The most connections that read at once. One queue of requests can use at most 16 of them, so none blocks all others.</summary>
    public const int MaxReaders = 32;
    const int MaxIdleReaders = 16;

    readonly Database writer;
    readonly SemaphoreSlim freeReaders = new(MaxReaders);

    /// <summary>Connections that are free. The connection used last is taken first, since its cache holds what most requests read.</summary>
    readonly ConcurrentStack<Database> idleReaders = [];
    readonly BlockingCollection<Change> pendingChanges = [];
    readonly Thread writerThread;

    public ConnectionPool(Database writer)
    {
        this.writer = writer;
        writerThread = new(ProcessChanges) { IsBackground = true, Name = "Changes" }; // a separate thread, since reads can fill the whole thread pool
        writerThread.Start();
    }

    /// <summary>Runs an action that only reads. All of its queries see the same state, even if others make changes meanwhile.</summary>
    /// <param name="cancellation">Interrupts the query, which frees the connection for others.</param>
    public async Task<T> Read<T>(Func<Database, T> action, CancellationToken cancellation = default)
    {
        await freeReaders.WaitAsync(cancellation).ConfigureAwait(false);
        try
        {
            var reader = idleReaders.TryPop(out var idleReader) ? idleReader : new Database(writer.FilePath, isReadOnly: true);
            try
            {
                using var interruption = cancellation.Register(reader.Interrupt);
                return reader.InTransaction(() => action(reader));
            }
            catch (SqliteException e) when (e.SqliteErrorCode == SQLitePCL.raw.SQLITE_INTERRUPT)
            {
                throw new OperationCanceledException(cancellation);
            }
            finally
            {
                if (idleReaders.Count < MaxIdleReaders)
                    idleReaders.Push(reader);
                else
                    reader.Dispose();
            }
        }
        finally
        {
            freeReaders.Release();
        }
    }

    /// <summary>Makes a change, or none at all if the action throws. When the task ends, the change is on the disk.</summary>
    public Task<T> Write<T>(Func<Database, T> action)
    {
        var change = new Change<T>(action);
        pendingChanges.Add(change);
        return change.Completion;
    }

    void ProcessChanges()
    {
        foreach (var change in pendingChanges.GetConsumingEnumerable())
            StoreBatch([change]);
    }

    /// <summary>
    /// Stores all waiting changes in one transaction, since writing to the disk takes longest. Changes that arrive meanwhile go into the next
    /// transaction, so that a steady stream of changes can't delay the replies.
    /// </summary>
    void StoreBatch(List<Change> changes)
    {
        Exception? failure = null;
        try
        {
            writer.InTransaction(() =>
            {
                var waitingCount = pendingChanges.Count;
                changes[0].Run(writer);
                while (changes.Count <= waitingCount && pendingChanges.TryTake(out var next))
                {
                    changes.Add(next);
                    next.Run(writer);
                }
            });
        }
        catch (Exception e)
        {
            // if the transaction failed, all waiting changes fail at once, so that none has to wait for a further failure
            while (pendingChanges.TryTake(out var next))
                changes.Add(next);
            failure = e;
        }
        changes.ForEach(change => change.Complete(failure));
    }

    abstract class Change
    {
        public abstract void Run(Database db);

        /// <param name="transactionError">
        /// The error of the whole transaction, or null if it was stored. A change that has failed by itself has stored its own error.
        /// </param>
        public abstract void Complete(Exception? transactionError);
    }

    sealed class Change<T>(Func<Database, T> action) : Change
    {
        readonly TaskCompletionSource<T> completion = new(TaskCreationOptions.RunContinuationsAsynchronously);
        T result = default!;
        Exception? error;

        public Task<T> Completion => completion.Task;

        public override void Run(Database db)
        {
            try
            {
                result = db.InSavepoint(() => action(db));
            }
            catch (Exception e) when (db.IsInTransaction)
            {
                error = e;
            }
        }

        public override void Complete(Exception? transactionError)
        {
            if ((transactionError ?? error) is { } e)
                completion.SetException(e);
            else
                completion.SetResult(result);
        }
    }

    public void Dispose()
    {
        if (pendingChanges.IsAddingCompleted)
            return;
        pendingChanges.CompleteAdding();
        writerThread.Join();
        while (idleReaders.TryPop(out var reader))
            reader.Dispose();
        WriteAheadLog.MarkAsClosed(writer);
        writer.Dispose();
    }
}
