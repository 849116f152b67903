using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Vantoq.Tests;

/// <summary>A proxy between the program and a server. Tests can make it lose requests on their way to the server, or the server's replies.</summary>
public sealed class UnreliableConnection : IDisposable
{
    public enum State
    {
        Working,
        LosesRequests,
        LosesReplies,
    }

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Uri server;

    public UnreliableConnection(string serverAddress)
    {
        server = new(serverAddress);
        listener.Start();
        Task.Run(AcceptClients);
    }

    public State CurrentState { get; set; }

    /// <summary>The name of a script. From the first request for this script on, all replies are lost.</summary>
    public string LosesRepliesFromScript { get; set; } = "";
    public string Address =>
        new UriBuilder(server) { Port = ((IPEndPoint)listener.LocalEndpoint).Port }
            .Uri
            .AbsoluteUri;

    public void Dispose() => listener.Dispose();

    async Task AcceptClients()
    {
        try
        {
            while (true)
                _ = ForwardConnection(await listener.AcceptTcpClientAsync());
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { } // the test has ended and closed the listener
    }

    async Task ForwardConnection(TcpClient client)
    {
        using var upstream = new TcpClient();
        using (client)
            try
            {
                await upstream.ConnectAsync(IPAddress.Loopback, server.Port);
                await Task.WhenAny(ForwardBytes(client, upstream, State.LosesRequests), ForwardBytes(upstream, client, State.LosesReplies));
            }
            catch (SocketException) { }
    }

    async Task ForwardBytes(TcpClient source, TcpClient target, State stoppingState)
    {
        var buffer = new byte[65536];
        try
        {
            for (int byteCount; (byteCount = await source.GetStream().ReadAsync(buffer)) > 0 && CurrentState != stoppingState; )
            {
                if (Encoding.ASCII.GetString(buffer, 0, byteCount).Contains($"/{LosesRepliesFromScript}.php"))
                    CurrentState = State.LosesReplies;
                await target.GetStream().WriteAsync(buffer.AsMemory(0, byteCount));
            }
        }
        catch (Exception e) when (e is IOException or ObjectDisposedException) { }
    }
}
