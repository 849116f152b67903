/*
 * Passes TCP traffic between program and server through a free local port, so that a test can cut
 * off a reply whose request has already gone through. Serve accepts connections until Dispose
 * closes the listener, and Carry copies both directions until one of them ends.
 */
using System.Net;
using System.Net.Sockets;

namespace Vantoq.Tests;

/// <summary>The connection between program and server. It can lose what the server answers.</summary>
sealed class LossyLine : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Uri server;
    public volatile bool LosesAnswers;

    public LossyLine(string server)
    {
        this.server = new(server);
        listener.Start();
        Task.Run(Serve);
    }
    /// <summary>Where the server is found through this line.</summary>
    public string Address => new UriBuilder(server) { Port = ((IPEndPoint)listener.LocalEndpoint).Port }.Uri.ToString();

    async Task Serve()
    {
        while (true)
            try { _ = Carry(await listener.AcceptTcpClientAsync()); }
            catch (Exception e) when (e is SocketException or ObjectDisposedException) { return; }
    }
    async Task Carry(TcpClient program)
    {
        using var near = program;
        using var far = new TcpClient();
        await far.ConnectAsync(server.Host, server.Port);
        await Task.WhenAny(near.GetStream().CopyToAsync(far.GetStream()), Answer(far.GetStream(), near.GetStream()));
    }
    async Task Answer(NetworkStream from, NetworkStream to)
    {
        var buffer = new byte[65536];
        // LosesAnswers is looked at after each read, so the bytes just read are dropped. The end
        // of the loop makes Carry close both connections, and the program meets a broken line
        // instead of waiting on.
        for (int read; (read = await from.ReadAsync(buffer)) > 0 && !LosesAnswers;) await to.WriteAsync(buffer.AsMemory(0, read));
    }
    public void Dispose() => listener.Dispose();
}
