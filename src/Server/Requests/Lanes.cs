namespace Vantoq.Server;

/// <summary>
/// Fair queues: of requests with the same name only so many run at once. A client that sends very many waits for itself, and others come in between.
/// </summary>
sealed class Lanes
{
    readonly Dictionary<string, Lane> used = [];

    /// <summary>Waits for a place, which is free again once it is disposed of.</summary>
    public async Task<IDisposable> Enter(string name, int width, CancellationToken patience)
    {
        Lane? lane;
        lock (used)
        {
            if (!used.TryGetValue(name, out lane))
                used[name] = lane = new(this, name, width);
            lane.Users++;
        }
        try
        {
            await lane.Free.WaitAsync(patience).ConfigureAwait(false);
        }
        catch
        {
            Leave(lane);
            throw;
        }
        return lane;
    }

    void Leave(Lane lane)
    {
        lock (used)
            if (--lane.Users == 0)
                used.Remove(lane.Name);
    }

    sealed class Lane(Lanes lanes, string name, int width) : IDisposable
    {
        public readonly SemaphoreSlim Free = new(width);
        public int Users;
        public string Name => name;

        public void Dispose()
        {
            Free.Release();
            lanes.Leave(this);
        }
    }
}
