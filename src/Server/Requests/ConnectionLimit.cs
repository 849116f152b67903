using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Vantoq.Server;

/// <summary>
/// A connection costs memory before it has asked anything. Where an address has very many, its oldest gives way: hardly anybody still needs that one,
/// and a whole school that shares an address can still come in.
/// </summary>
sealed class ConnectionLimit(int most)
{
    readonly Dictionary<string, LinkedList<ConnectionContext>> open = [];

    public async Task Keep(ConnectionContext connection, ConnectionDelegate use)
    {
        var address = $"{(connection.RemoteEndPoint as IPEndPoint)?.Address}";
        Add(address, connection)?.Abort();
        try
        {
            await use(connection).ConfigureAwait(false);
        }
        finally
        {
            Remove(address, connection);
        }
    }

    /// <summary>Returns the connection that has to be closed, or null.</summary>
    ConnectionContext? Add(string address, ConnectionContext connection)
    {
        lock (open)
        {
            if (!open.TryGetValue(address, out var connections))
                open[address] = connections = [];
            connections.AddLast(connection);
            if (connections.Count <= most)
                return null;
            var oldest = connections.First!.Value;
            connections.RemoveFirst();
            return oldest;
        }
    }

    void Remove(string address, ConnectionContext connection)
    {
        lock (open)
            if (open.TryGetValue(address, out var connections) && connections.Remove(connection) && connections.Count == 0)
                open.Remove(address);
    }
}
