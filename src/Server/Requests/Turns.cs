namespace Vantoq.Server;

/// <summary>
/// A few places for which many can wait. Every sender has its next one in turn: whoever asks for one isn't behind all that somebody else has asked for,
/// who may have many addresses.
/// </summary>
sealed class Turns(int places)
{
    readonly Dictionary<string, Queue<TaskCompletionSource>> waiting = [];
    readonly Queue<string> senders = [];
    int free = places;

    public async Task Enter(string sender, CancellationToken patience)
    {
        var turn = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        lock (waiting)
        {
            if (free > 0) { free--; return; }
            if (!waiting.TryGetValue(sender, out var own))
            {
                waiting[sender] = own = [];
                senders.Enqueue(sender);
            }
            own.Enqueue(turn);
        }
        using var _ = patience.Register(() => turn.TrySetCanceled(patience));
        await turn.Task.ConfigureAwait(false);
    }

    /// <summary>The place goes to the next one who still waits.</summary>
    public void Leave()
    {
        lock (waiting)
        {
            while (senders.TryDequeue(out var sender))
            {
                var own = waiting[sender];
                var next = own.Dequeue();
                if (own.Count > 0) senders.Enqueue(sender); else waiting.Remove(sender);
                if (next.TrySetResult()) return;
            }
            free++;
        }
    }
}
