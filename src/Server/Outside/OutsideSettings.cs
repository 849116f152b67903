namespace Vantoq.Server;

/// <summary>Through which other services families can sign in. Each knows this server by an id and a secret.</summary>
public sealed record OutsideSettings
{
    /// <summary>Where browsers reach this server: an https address with a name, as these services ask for.</summary>
    public required string ServerAddress { get; init; }
    public FacebookSettings? Facebook { get; init; }
    public AppleSettings? Apple { get; init; }

    /// <summary>How the server reaches these services; over the network, if nothing else is said.</summary>
    public HttpMessageHandler Line { get; init; } =
        new SocketsHttpHandler { PooledConnectionLifetime = TimeSpan.FromMinutes(5), AllowAutoRedirect = false };
}

public sealed record FacebookSettings(string Id, string Secret);

/// <param name="Id">Of the service that was set up for this school.</param>
/// <param name="Key">The text of the key's file.</param>
public sealed record AppleSettings(string Id, string Team, string KeyId, string Key);
