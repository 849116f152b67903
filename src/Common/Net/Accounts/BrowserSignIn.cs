using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Common;

/// <summary>
/// Signs in at an external service, such as Facebook, in the browser. Then the school's server redirects the browser to this computer, where this
/// class listens for the result. The server accepts the result only together with a secret that only this program knows, so nobody else can use it.
/// </summary>
public sealed class BrowserSignIn : IDisposable
{
    const int MaxHeaderLines = 200;
    static readonly TimeSpan timeout = TimeSpan.FromMinutes(10);

    readonly string secret = Convert.ToHexString(RandomNumberGenerator.GetBytes(32)),
        closingPage;
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly CancellationTokenSource cancellation = new(timeout);
    readonly TaskCompletionSource<LoginProof?> proofSource = new(TaskCreationOptions.RunContinuationsAsynchronously);

    string SecretHash => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    /// <summary>The result of the sign-in; null if the user has cancelled it or didn't finish in time.</summary>
    public Task<LoginProof?> ProofTask => proofSource.Task;

    public BrowserSignIn()
    {
        var (language, direction) = Language.IsArabic ? ("ar", "rtl") : ("en", "ltr");
        closingPage = $"""
            <!DOCTYPE html><html lang="{language}" dir="{direction}">
            <head><meta charset="utf-8"><title>{Terms.Get("ProductName")}</title></head>
            <body style="margin: 15vh auto; max-width: 30rem; text-align: center; font: 1.5rem/1.6 system-ui, 'Noto Sans Arabic', sans-serif; background: #FFF8EE; color: #3D4D65">
            {Terms.Get("CloseThisPage")}</body></html>
            """;
        listener.Start();
        _ = AcceptConnections();
    }

    public string SignInAddressOf(LoginProvider service) =>
        LoginProviders.FormatSignInAddress(service, ((IPEndPoint)listener.LocalEndpoint).Port, SecretHash);

    /// <summary>Accepts connections and handles them in parallel, because browsers also open connections that they don't use at once.</summary>
    async Task AcceptConnections()
    {
        try
        {
            while (true)
                _ = HandleConnection(await listener.AcceptTcpClientAsync(cancellation.Token).ConfigureAwait(false));
        }
        catch (Exception e) when (e is OperationCanceledException or SocketException or ObjectDisposedException)
        {
            proofSource.TrySetResult(null);
        }
    }

    async Task HandleConnection(TcpClient client)
    {
        using var _ = client;
        try
        {
            using var reader = new StreamReader(client.GetStream(), Encoding.ASCII);
            var requestLine = await reader.ReadLineAsync(cancellation.Token).ConfigureAwait(false) ?? "";
            var lineCount = 0;
            // skips the headers, which end with an empty line
            while (lineCount++ < MaxHeaderLines && await reader.ReadLineAsync(cancellation.Token).ConfigureAwait(false) is { Length: > 0 })
            { }
            var isSignInResult = requestLine.StartsWith($"GET /{SecretHash}?code=", StringComparison.Ordinal);
            await client
                .GetStream()
                .WriteAsync(
                    Encoding.UTF8.GetBytes(isSignInResult ? FormatResponse("200 OK", closingPage) : FormatResponse("404 Not Found", "")),
                    cancellation.Token
                )
                .ConfigureAwait(false);
            if (isSignInResult)
                proofSource.TrySetResult(requestLine.Split(' ')[1].Split('=')[1] is { Length: > 0 } code ? new(code, secret) : null);
        }
        catch (Exception e) when (e is IOException or OperationCanceledException or SocketException) { } // the connection or the sign-in has ended
    }

    static string FormatResponse(string status, string page) =>
        $"HTTP/1.1 {status}\r\nContent-Type: text/html; charset=utf-8\r\nContent-Length: {Encoding.UTF8.GetByteCount(page)}\r\nCache-Control: no-store\r\nConnection: close\r\n\r\n{page}";

    public void Dispose()
    {
        cancellation.Cancel();
        listener.Stop();
    }
}
