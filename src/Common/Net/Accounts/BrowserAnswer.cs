using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Common;

/// <summary>
/// Listens on this computer for the redirect with which a sign-in at an external service ends. The server has the hash of a secret, and takes the answer
/// only together with the secret itself: nobody else who sees the link or the answer can use them.
/// </summary>
public sealed class BrowserAnswer : IDisposable
{
    const int MostLines = 200;
    static readonly TimeSpan timeout = TimeSpan.FromMinutes(10);

    readonly string secret = Convert.ToHexString(RandomNumberGenerator.GetBytes(32)),
        page;
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly CancellationTokenSource end = new(timeout);
    readonly TaskCompletionSource<LoginProof?> proof = new(TaskCreationOptions.RunContinuationsAsynchronously);

    string Hash => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    /// <summary>Null if the user refused, or didn't finish in time.</summary>
    public Task<LoginProof?> Proof => proof.Task;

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

    public string PageOf(LoginProvider service) => LoginProviders.Page(service, ((IPEndPoint)listener.LocalEndpoint).Port, Hash);

    /// <summary>Serves all connections at once, because browsers open some that they don't use yet.</summary>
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

    async Task Hear(TcpClient client)
    {
        using var _ = client;
        try
        {
            using var reader = new StreamReader(client.GetStream(), Encoding.ASCII);
            var asked = await reader.ReadLineAsync(end.Token).ConfigureAwait(false) ?? "";
            var lines = 0;
            while (lines++ < MostLines && await reader.ReadLineAsync(end.Token).ConfigureAwait(false) is { Length: > 0 }) { }
            var isAnswer = asked.StartsWith($"GET /{Hash}?code=", StringComparison.Ordinal);
            await client
                .GetStream()
                .WriteAsync(Encoding.UTF8.GetBytes(isAnswer ? Reply("200 OK", page) : Reply("404 Not Found", "")), end.Token)
                .ConfigureAwait(false);
            if (isAnswer)
                proof.TrySetResult(asked.Split(' ')[1].Split('=')[1] is { Length: > 0 } code ? new(code, secret) : null);
        }
        catch (Exception e) when (e is IOException or OperationCanceledException or SocketException) { } // the browser has gone, and may connect again
    }

    static string Reply(string status, string page) =>
        $"HTTP/1.1 {status}\r\nContent-Type: text/html; charset=utf-8\r\nContent-Length: {Encoding.UTF8.GetByteCount(page)}\r\nCache-Control: no-store\r\nConnection: close\r\n\r\n{page}";

    public void Dispose()
    {
        end.Cancel();
        listener.Stop();
    }
}
