using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Common;

/// <summary>
/// Waits on this computer for the one answer that a browser brings back from another service. The server has the hash of a secret, and takes the answer only together
/// with that: whoever is sent this page, or reads the answer, can do nothing with it.
/// </summary>
public sealed class BrowserAnswer : IDisposable
{
    const int MostLines = 200;
    static readonly TimeSpan patience = TimeSpan.FromMinutes(10);

    readonly string secret = Convert.ToHexString(RandomNumberGenerator.GetBytes(32)),
        page;
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly CancellationTokenSource end = new(patience);
    readonly TaskCompletionSource<OutsideProof?> proof = new(TaskCreationOptions.RunContinuationsAsynchronously);

    string Hash => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    /// <summary>Nothing, if somebody said no, or nobody came.</summary>
    public Task<OutsideProof?> Proof => proof.Task;

    public BrowserAnswer()
    {
        var (language, direction) = Language.IsArabic ? ("ar", "rtl") : ("en", "ltr");
        page = $"""
            <!DOCTYPE html><html lang="{language}" dir="{direction}">
            <head><meta charset="utf-8"><title>{Terms.Get("ProductName")}</title></head>
            <body style="margin: 15vh auto; max-width: 30rem; text-align: center; font: 1.5rem/1.6 system-ui, 'Noto Sans Arabic', sans-serif; background: #FFF8EE; color: #3D4D65">
            {Terms.Get("CloseThisPage")}</body></html>
            """;
        listener.Start();
        _ = Listen();
    }

    public string PageOf(OutsideKind service) => OutsideServices.Page(service, ((IPEndPoint)listener.LocalEndpoint).Port, Hash);

    /// <summary>Browsers open lines that they don't use at once, so nobody waits for another one.</summary>
    async Task Listen()
    {
        try
        {
            while (true)
                _ = Hear(await listener.AcceptTcpClientAsync(end.Token).ConfigureAwait(false));
        }
        catch (Exception e) when (e is OperationCanceledException or SocketException or ObjectDisposedException)
        {
            proof.TrySetResult(null);
        }
    }

    async Task Hear(TcpClient line)
    {
        using var _ = line;
        try
        {
            using var reader = new StreamReader(line.GetStream(), Encoding.ASCII);
            var asked = await reader.ReadLineAsync(end.Token).ConfigureAwait(false) ?? "";
            var lines = 0;
            while (lines++ < MostLines && await reader.ReadLineAsync(end.Token).ConfigureAwait(false) is { Length: > 0 }) { }
            var isAnswer = asked.StartsWith($"GET /{Hash}?code=", StringComparison.Ordinal);
            await line.GetStream()
                .WriteAsync(Encoding.UTF8.GetBytes(isAnswer ? Reply("200 OK", page) : Reply("404 Not Found", "")), end.Token)
                .ConfigureAwait(false);
            if (isAnswer)
                proof.TrySetResult(asked.Split(' ')[1].Split('=')[1] is { Length: > 0 } code ? new(code, secret) : null);
        }
        catch (Exception e) when (e is IOException or OperationCanceledException or SocketException) { } // the browser went away, and may come again
    }

    static string Reply(string status, string page) =>
        $"HTTP/1.1 {status}\r\nContent-Type: text/html; charset=utf-8\r\nContent-Length: {Encoding.UTF8.GetByteCount(page)}\r\nCache-Control: no-store\r\nConnection: close\r\n\r\n{page}";

    public void Dispose()
    {
        end.Cancel();
        listener.Stop();
    }
}
