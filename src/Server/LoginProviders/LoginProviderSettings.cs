namespace Vantoq.Server;

/// <summary>The settings for signing in through Facebook or Apple, which know this server by an id and a secret.</summary>
public sealed record LoginProviderSettings
{
    /// <summary>The address at which browsers reach this server. The providers only accept https and a host name.</summary>
    public required string ServerAddress { get; init; }
    public FacebookSettings? Facebook { get; init; }
    public AppleSettings? Apple { get; init; }

    /// <summary>Sends the requests to the providers; tests replace it.</summary>
    public HttpMessageHandler HttpHandler { get; init; } =
        new SocketsHttpHandler { PooledConnectionLifetime = TimeSpan.FromMinutes(5), AllowAutoRedirect = false };
}

public sealed record FacebookSettings(string AppId, string AppSecret);

/// <param name="ClientId">The "Services ID" that was registered at Apple for this school.</param>
/// <param name="PrivateKey">The private key's text in PEM format.</param>
public sealed record AppleSettings(string ClientId, string TeamId, string KeyId, string PrivateKey);
