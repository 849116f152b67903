/*
 * Relays TCP connections between a program and a server on this computer, and drops data in one
 * direction when told to. Tests give the program this relay's address instead of the server's.
 * Each accepted connection gets two pumps, one per direction, which consult the shared state after
 * each read.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Vantoq.Tests;

/// <summary>The connection to a server, which can be cut: before a request arrives there, or before its answer comes back.</summary>
public sealed class LossyLine : IDisposable
{
    public enum State
    {
        Whole,
        LosesRequests,
        LosesAnswers,
    }

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Uri server;

    public LossyLine(string serverAddress)
    {
        server = new(serverAddress);
        // Listening starts before the constructor returns, because the system picks the free port
        // only then and the address needs it.
        listener.Start();
        Task.Run(Accept);
    }

    public State Now { get; set; }

    /// <summary>From the first request for this script on, all answers are lost.</summary>
    public string LosesFrom { get; set; } = "";
    public string Address =>
        new UriBuilder(server) { Port = ((IPEndPoint)listener.LocalEndpoint).Port }
            .Uri
            .AbsoluteUri;

    public void Dispose() => listener.Dispose();

    async Task Accept()
    {
        try
        {
            while (true)
                _ = Carry(await listener.AcceptTcpClientAsync());
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException) { } // the test is over
    }

    async Task Carry(TcpClient program)
    {
        using var there = new TcpClient();
        using (program)
            try
            {
                await there.ConnectAsync(IPAddress.Loopback, server.Port);
                // When either direction ends, both connections are closed, so the program sees a
                // broken connection instead of waiting. The other pump then fails on its closed
                // stream and ends quietly.
                await Task.WhenAny(Pump(program, there, State.LosesRequests), Pump(there, program, State.LosesAnswers));
            }
            catch (SocketException) { }
    }

    async Task Pump(TcpClient from, TcpClient to, State cut)
    {
        var buffer = new byte[65536];
        try
        {
            // The state is checked after reading, so the bytes just read are dropped too.
            for (int read; (read = await from.GetStream().ReadAsync(buffer)) > 0 && Now != cut; )
            {
                // Set before the request is passed on: the server still receives and handles it,
                // but its answer already meets the cut.
                if (Encoding.ASCII.GetString(buffer, 0, read).Contains($"/{LosesFrom}.php"))
                    Now = State.LosesAnswers;
                await to.GetStream().WriteAsync(buffer.AsMemory(0, read));
            }
        }
        catch (Exception e) when (e is IOException or ObjectDisposedException) { }
    }
}
