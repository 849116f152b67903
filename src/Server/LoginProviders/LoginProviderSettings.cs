namespace Vantoq.Server;

/// <summary>The settings for signing in through Facebook or Apple. Each of them knows this server by an id and a secret.</summary>
public sealed record LoginProviderSettings
{
    /// <summary>Where browsers reach this server: an https address with a name, as these services ask for.</summary>
    public required string ServerAddress { get; init; }
    public FacebookSettings? Facebook { get; init; }
    public AppleSettings? Apple { get; init; }

    /// <summary>Sends the requests to these services; tests use a stand-in.</summary>
    public HttpMessageHandler HttpHandler { get; init; } =
        new SocketsHttpHandler { PooledConnectionLifetime = TimeSpan.FromMinutes(5), AllowAutoRedirect = false };
}

public sealed record FacebookSettings(string Id, string Secret);

/// <param name="Id">The "Services ID" that was set up at Apple for this school.</param>
/// <param name="Key">The text of the key's file.</param>
public sealed record AppleSettings(string Id, string Team, string KeyId, string Key);
