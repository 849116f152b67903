namespace Vantoq.Server;

/// <summary>
/// Fair queues: of requests with the same name only so many run at once. A client that sends very many waits for itself, and others come in between.
/// </summary>
sealed class FairQueues
{
    readonly Dictionary<string, Queue> used = [];

    /// <summary>Waits for a place, which is free again once it is disposed of.</summary>
    public async Task<IDisposable> Enter(string name, int concurrency, CancellationToken cancellation)
    {
        Queue? queue;
        lock (used)
        {
            if (!used.TryGetValue(name, out queue))
                used[name] = queue = new(this, name, concurrency);
            queue.Users++;
        }
        try
        {
            await queue.Free.WaitAsync(cancellation).ConfigureAwait(false);
        }
        catch
        {
            Leave(queue);
            throw;
        }
        return queue;
    }

    void Leave(Queue queue)
    {
        lock (used)
            if (--queue.Users == 0)
                used.Remove(queue.Name);
    }

    sealed class Queue(FairQueues queues, string name, int concurrency) : IDisposable
    {
        public readonly SemaphoreSlim Free = new(concurrency);
        public int Users;
        public string Name => name;

        public void Dispose()
        {
            Free.Release();
            queues.Leave(this);
        }
    }
}
