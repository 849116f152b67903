using System.Net;
using System.Net.Http.Headers;
using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Vantoq.Runtime;

/// <summary>What came back: a body with its status, or an error of the connection.</summary>
public sealed record HttpReply(int Status, string Body, string Error, IReadOnlyDictionary<string, string> Headers)
{
    public bool IsSuccess => Error == "" && Status is >= 200 and < 300;
}

/// <summary>Form posts and downloads. Nothing here throws for what a network can do.</summary>
public static class Http
{
    static readonly HttpClient client = NewClient();

    /// <summary>A client with connections of its own, as another program has them.</summary>
    public static HttpClient NewClient() =>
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
    /// A school's own server has a certificate that no authority has signed, so the settings can name it by its fingerprint. Then no other certificate is
    /// accepted.
    /// </summary>
    static bool IsTrusted(object sender, X509Certificate? certificate, X509Chain? chain, SslPolicyErrors errors) =>
        Settings.Text("ServerFingerprint") is { Length: > 0 } known
            ? known.Replace(":", "").Equals(certificate?.GetCertHashString(HashAlgorithmName.SHA256), StringComparison.OrdinalIgnoreCase)
            : errors == SslPolicyErrors.None;

    /// <summary>An address without "https:" shows no certificate, so it is refused where the settings name one.</summary>
    static bool IsUnknown(string address) =>
        Settings.Text("ServerFingerprint") != "" && !address.StartsWith("https:", StringComparison.OrdinalIgnoreCase);

    const string Unknown = "Only the server whose certificate the settings name is asked.";

    static async Task<HttpReply> Send(
        HttpMethod method,
        string address,
        HttpContent? content,
        IEnumerable<KeyValuePair<string, string>>? headers
    )
    {
        if (IsUnknown(address))
            return new(0, "", Unknown, new Dictionary<string, string>());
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
        catch (Exception e) when (IsFault(e))
        {
            return new(0, "", e is OperationCanceledException ? "Request timeout" : e.Message, new Dictionary<string, string>());
        }
    }

    /// <summary>Whether the network is at fault, or an address that somebody has typed, such as one without "https://" in front.</summary>
    static bool IsFault(Exception e) =>
        e
            is HttpRequestException
                or OperationCanceledException
                or IOException
                or InvalidOperationException
                or UriFormatException
                or NotSupportedException;

    static Dictionary<string, string> HeadersOf(HttpResponseHeaders headers) =>
        headers.ToDictionary(h => h.Key, h => string.Join(",", h.Value), StringComparer.OrdinalIgnoreCase);

    /// <summary>Loads a file, telling its progress from 0 to 1. It appears under its name only when it is whole; answers an error text, or nothing.</summary>
    /// <param name="most">How many bytes it may have.</param>
    public static async Task<string?> Download(
        string address,
        string file,
        Action<double>? progress = null,
        TimeSpan? limit = null,
        long most = long.MaxValue
    )
    {
        if (IsUnknown(address))
            return Unknown;
        using var cancellation = new CancellationTokenSource(limit ?? RequestTimeout);
        var part = file + ".part";
        try
        {
            using var reply = await client
                .GetAsync(address, HttpCompletionOption.ResponseHeadersRead, cancellation.Token)
                .ConfigureAwait(false);
            if (!reply.IsSuccessStatusCode)
                return $"HTTP {(int)reply.StatusCode}";
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            await using (var from = await reply.Content.ReadAsStreamAsync(cancellation.Token).ConfigureAwait(false))
            await using (var to = File.Create(part))
                await Copy(from, to, reply.Content.Headers.ContentLength, most, progress, cancellation.Token).ConfigureAwait(false);
            File.Move(part, file, overwrite: true);
            return null;
        }
        catch (Exception e) when (IsFault(e) || e is UnauthorizedAccessException)
        {
            if (File.Exists(part))
                File.Delete(part);
            return e is OperationCanceledException ? "Request timeout" : e.Message;
        }
    }

    static async Task Copy(Stream from, Stream to, long? length, long most, Action<double>? progress, CancellationToken cancellation)
    {
        var buffer = new byte[81920];
        long done = 0;
        for (int read; (read = await from.ReadAsync(buffer, cancellation).ConfigureAwait(false)) > 0; )
        {
            if ((done += read) > most)
                throw new IOException("More came than was allowed.");
            await to.WriteAsync(buffer.AsMemory(0, read), cancellation).ConfigureAwait(false);
            if (length > 0)
                progress?.Invoke(Math.Min(1, done / (double)length));
        }
    }
}

/// <summary>
/// The computer's proxy, but for the internet only: it seldom knows this computer itself and the school's own network, so these are reached without it.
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
        address.IsLoopback || IsInOwnNetwork(address.Host) || HttpClient.DefaultProxy.IsBypassed(address);

    static bool IsInOwnNetwork(string host) =>
        IPAddress.TryParse(host, out var address)
        && address.GetAddressBytes() is [10, _, _, _] or [172, >= 16 and < 32, _, _] or [192, 168, _, _];
}
