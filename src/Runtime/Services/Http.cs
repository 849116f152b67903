using System.Net;
using System.Net.Http.Headers;
using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Vantoq.Runtime;

/// <summary>A server's reply. If the connection failed, Error says why, and the status is 0.</summary>
public sealed record HttpReply(int Status, string Body, string Error, IReadOnlyDictionary<string, string> Headers)
{
    public bool IsSuccess => Error == "" && Status is >= 200 and < 300;
}

/// <summary>Sends requests and downloads files. Network errors are returned as texts, and not thrown as exceptions.</summary>
public static class Http
{
    static readonly HttpClient client = CreateClient();

    /// <summary>Creates a client that shares no connections with others.</summary>
    public static HttpClient CreateClient() =>
        new(
            new SocketsHttpHandler
            {
                PooledConnectionLifetime = TimeSpan.FromMinutes(5),
                AllowAutoRedirect = false,
                Proxy = new InternetProxy(),
                SslOptions = { RemoteCertificateValidationCallback = IsTrusted },
            }
        )
        {
            Timeout = Timeout.InfiniteTimeSpan,
        };

    public static TimeSpan RequestTimeout { get; set; } = TimeSpan.FromSeconds(20);

    public static Task<HttpReply> Post(
        string address,
        IEnumerable<KeyValuePair<string, string>> fields,
        IEnumerable<KeyValuePair<string, string>>? headers = null
    ) => Send(HttpMethod.Post, address, new FormUrlEncodedContent(fields), headers);

    public static Task<HttpReply> Get(string address) => Send(HttpMethod.Get, address, null, null);

    /// <summary>
    /// Checks a server's certificate. If the settings contain a fingerprint, only the certificate with this fingerprint is accepted, also if no
    /// authority has signed it. A school's own server needs this.
    /// </summary>
    static bool IsTrusted(object sender, X509Certificate? certificate, X509Chain? chain, SslPolicyErrors errors) =>
        Settings.GetText("ServerFingerprint") is { Length: > 0 } fingerprint
            ? fingerprint
                .Replace(":", "")
                .Equals(certificate?.GetCertHashString(HashAlgorithmName.SHA256), StringComparison.OrdinalIgnoreCase)
            : errors == SslPolicyErrors.None;

    /// <summary>Whether the settings require a certificate, and the address can't have one because it doesn't begin with "https:".</summary>
    static bool IsRefusedAddress(string address) =>
        Settings.GetText("ServerFingerprint") != "" && !address.StartsWith("https:", StringComparison.OrdinalIgnoreCase);

    const string RefusedAddressError = "Only the server whose certificate the settings name is asked.";

    static async Task<HttpReply> Send(
        HttpMethod method,
        string address,
        HttpContent? content,
        IEnumerable<KeyValuePair<string, string>>? headers
    )
    {
        if (IsRefusedAddress(address))
            return new(0, "", RefusedAddressError, new Dictionary<string, string>());
        using var cancellation = new CancellationTokenSource(RequestTimeout);
        try
        {
            using var request = new HttpRequestMessage(method, address) { Content = content };
            foreach (var (name, value) in headers ?? [])
                request.Headers.TryAddWithoutValidation(name, value);
            using var reply = await client.SendAsync(request, cancellation.Token).ConfigureAwait(false);
            var body = await reply.Content.ReadAsStringAsync(cancellation.Token).ConfigureAwait(false);
            return new((int)reply.StatusCode, body, "", HeadersOf(reply.Headers));
        }
        catch (Exception e) when (IsNetworkError(e))
        {
            return new(0, "", e is OperationCanceledException ? "Request timeout" : e.Message, new Dictionary<string, string>());
        }
    }

    /// <summary>Whether an exception comes from the network or from a wrongly typed address, and not from a fault in the program.</summary>
    static bool IsNetworkError(Exception e) =>
        e
            is HttpRequestException
                or OperationCanceledException
                or IOException
                or InvalidOperationException
                or UriFormatException
                or NotSupportedException;

    static Dictionary<string, string> HeadersOf(HttpResponseHeaders headers) =>
        headers.ToDictionary(h => h.Key, h => string.Join(",", h.Value), StringComparer.OrdinalIgnoreCase);

    /// <summary>Downloads a file. Returns null, or an error message. The file gets its final name only when it is complete.</summary>
    /// <param name="onProgress">Gets the share that has been downloaded, from 0 to 1.</param>
    /// <param name="maxBytes">The largest size allowed; a larger file is an error.</param>
    public static async Task<string?> Download(
        string address,
        string file,
        Action<double>? onProgress = null,
        TimeSpan? timeout = null,
        long maxBytes = long.MaxValue
    )
    {
        if (IsRefusedAddress(address))
            return RefusedAddressError;
        using var cancellation = new CancellationTokenSource(timeout ?? RequestTimeout);
        var partialFile = file + ".part";
        try
        {
            using var reply = await client
                .GetAsync(address, HttpCompletionOption.ResponseHeadersRead, cancellation.Token)
                .ConfigureAwait(false);
            if (!reply.IsSuccessStatusCode)
                return $"HTTP {(int)reply.StatusCode}";
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            await using (var source = await reply.Content.ReadAsStreamAsync(cancellation.Token).ConfigureAwait(false))
            await using (var destination = File.Create(partialFile))
                await Copy(source, destination, reply.Content.Headers.ContentLength, maxBytes, onProgress, cancellation.Token)
                    .ConfigureAwait(false);
            File.Move(partialFile, file, overwrite: true);
            return null;
        }
        catch (Exception e) when (IsNetworkError(e) || e is UnauthorizedAccessException)
        {
            if (File.Exists(partialFile))
                File.Delete(partialFile);
            return e is OperationCanceledException ? "Request timeout" : e.Message;
        }
    }

    static async Task Copy(
        Stream source,
        Stream destination,
        long? expectedBytes,
        long maxBytes,
        Action<double>? onProgress,
        CancellationToken cancellation
    )
    {
        var buffer = new byte[81920];
        long copiedBytes = 0;
        for (int readBytes; (readBytes = await source.ReadAsync(buffer, cancellation).ConfigureAwait(false)) > 0; )
        {
            if ((copiedBytes += readBytes) > maxBytes)
                throw new IOException("More came than was allowed.");
            await destination.WriteAsync(buffer.AsMemory(0, readBytes), cancellation).ConfigureAwait(false);
            if (expectedBytes > 0)
                onProgress?.Invoke(Math.Min(1, copiedBytes / (double)expectedBytes));
        }
    }
}

/// <summary>
/// The computer's proxy server. This computer and private IPv4 addresses are reached directly, because proxy servers often can't reach them.
/// </summary>
sealed class InternetProxy : IWebProxy
{
    public ICredentials? Credentials
    {
        get => HttpClient.DefaultProxy.Credentials;
        set { }
    }

    public Uri? GetProxy(Uri address) => HttpClient.DefaultProxy.GetProxy(address);

    public bool IsBypassed(Uri address) =>
        address.IsLoopback || IsInLocalNetwork(address.Host) || HttpClient.DefaultProxy.IsBypassed(address);

    /// <summary>Whether the host is given by a private IPv4 address: 10.x.x.x, 172.16.x.x to 172.31.x.x, or 192.168.x.x.</summary>
    static bool IsInLocalNetwork(string host) =>
        IPAddress.TryParse(host, out var address)
        && address.GetAddressBytes() is [10, _, _, _] or [172, >= 16 and < 32, _, _] or [192, 168, _, _];
}
