using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Vantoq.Server;

/// <summary>
/// Limits the open connections of each network address, since each connection costs memory. Beyond the limit, the oldest connection is closed, so
/// that new ones still work: a whole school may share an address.
/// </summary>
sealed class ConnectionLimit(int maxPerAddress)
{
    readonly Dictionary<string, LinkedList<ConnectionContext>> connectionsByAddress = [];

    public async Task Handle(ConnectionContext connection, ConnectionDelegate next)
    {
        var address = $"{(connection.RemoteEndPoint as IPEndPoint)?.Address}";
        Add(address, connection)?.Abort();
        try
        {
            await next(connection).ConfigureAwait(false);
        }
        finally
        {
            Remove(address, connection);
        }
    }

    /// <summary>Registers a connection. Returns the oldest one of this address if it has to be closed, or null.</summary>
    ConnectionContext? Add(string address, ConnectionContext connection)
    {
        lock (connectionsByAddress)
        {
            if (!connectionsByAddress.TryGetValue(address, out var connections))
                connectionsByAddress[address] = connections = [];
            connections.AddLast(connection);
            if (connections.Count <= maxPerAddress)
                return null;
            var oldest = connections.First!.Value;
            connections.RemoveFirst();
            return oldest;
        }
    }

    void Remove(string address, ConnectionContext connection)
    {
        lock (connectionsByAddress)
            if (connectionsByAddress.TryGetValue(address, out var connections) && connections.Remove(connection) && connections.Count == 0)
                connectionsByAddress.Remove(address);
    }
}
