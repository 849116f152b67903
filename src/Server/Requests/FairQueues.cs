namespace Vantoq.Server;

/// <summary>
/// Named queues, each of which lets only a few requests run at once. If a client sends very many requests, they wait in its own queue, and don't
/// delay other clients.
/// </summary>
sealed class FairQueues
{
    readonly Dictionary<string, Queue> queuesByName = [];

    /// <summary>Waits for a free place in a queue. Disposing of the returned object frees the place again.</summary>
    public async Task<IDisposable> Enter(string name, int concurrency, CancellationToken cancellation)
    {
        Queue? queue;
        lock (queuesByName)
        {
            if (!queuesByName.TryGetValue(name, out queue))
                queuesByName[name] = queue = new(this, name, concurrency);
            queue.RequestCount++;
        }
        try
        {
            await queue.FreePlaces.WaitAsync(cancellation).ConfigureAwait(false);
        }
        catch
        {
            ReleaseQueue(queue);
            throw;
        }
        return queue;
    }

    void ReleaseQueue(Queue queue)
    {
        lock (queuesByName)
            if (--queue.RequestCount == 0)
                queuesByName.Remove(queue.Name);
    }

    sealed class Queue(FairQueues queues, string name, int concurrency) : IDisposable
    {
        public readonly SemaphoreSlim FreePlaces = new(concurrency);
        public int RequestCount;
        public string Name => name;

        public void Dispose()
        {
            FreePlaces.Release();
            queues.ReleaseQueue(this);
        }
    }
}
