using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Vantoq.Server;

/// <summary>
/// A connection costs memory before it has asked anything. Where an address has very many, its oldest gives way: hardly anybody still needs that one,
/// and a whole school that shares an address can still come in.
/// </summary>
sealed class Lines(int most)
{
    readonly Dictionary<string, LinkedList<ConnectionContext>> open = [];

    public async Task Keep(ConnectionContext line, ConnectionDelegate use)
    {
        var address = $"{(line.RemoteEndPoint as IPEndPoint)?.Address}";
        Add(address, line)?.Abort();
        try
        {
            await use(line).ConfigureAwait(false);
        }
        finally
        {
            Remove(address, line);
        }
    }

    /// <summary>Returns the connection that has to be closed, or null.</summary>
    ConnectionContext? Add(string address, ConnectionContext line)
    {
        lock (open)
        {
            if (!open.TryGetValue(address, out var lines))
                open[address] = lines = [];
            lines.AddLast(line);
            if (lines.Count <= most)
                return null;
            var oldest = lines.First!.Value;
            lines.RemoveFirst();
            return oldest;
        }
    }

    void Remove(string address, ConnectionContext line)
    {
        lock (open)
            if (open.TryGetValue(address, out var lines) && lines.Remove(line) && lines.Count == 0)
                open.Remove(address);
    }
}
