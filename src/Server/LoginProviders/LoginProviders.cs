namespace Vantoq.Server;

/// <summary>The login providers that this school has set up; most schools have none.</summary>
sealed class LoginProviders : IDisposable
{
    readonly List<LoginProviderClient> clients = [];
    readonly HttpClient? httpClient;

    public LoginProviders(LoginProviderSettings? settings)
    {
        if (settings == null)
            return;
        httpClient = new(settings.HttpHandler) { Timeout = TimeSpan.FromSeconds(10), MaxResponseContentBufferSize = 1 << 20 };
        if (settings.Facebook is { } facebook)
            clients.Add(new Facebook(facebook, settings.ServerAddress, httpClient));
        if (settings.Apple is { } apple)
            clients.Add(new Apple(apple, settings.ServerAddress, httpClient));
        if (clients.Count > 0)
            SignInUrl = $"{settings.ServerAddress}/outside";
    }

    /// <summary>The address to which programs send browsers for signing in; empty if no provider is set up.</summary>
    public string SignInUrl { get; } = "";
    public IEnumerable<LoginProvider> AvailableProviders => clients.Select(client => client.Provider);

    public LoginProviderClient? Find(string name) =>
        clients.Find(client => $"{client.Provider}".Equals(name, StringComparison.OrdinalIgnoreCase));

    public void Dispose() => httpClient?.Dispose();
}
