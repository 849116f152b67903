namespace Vantoq.Server;

/// <summary>The services through which people can sign in to this school; mostly none.</summary>
sealed class LoginProviders : IDisposable
{
    readonly List<LoginProviderClient> all = [];
    readonly HttpClient? web;

    public LoginProviders(LoginProviderSettings? settings)
    {
        if (settings == null)
            return;
        web = new(settings.HttpHandler) { Timeout = TimeSpan.FromSeconds(10), MaxResponseContentBufferSize = 1 << 20 };
        if (settings.Facebook is { } facebook)
            all.Add(new Facebook(facebook, settings.ServerAddress, web));
        if (settings.Apple is { } apple)
            all.Add(new Apple(apple, settings.ServerAddress, web));
        if (all.Count > 0)
            Address = $"{settings.ServerAddress}/outside";
    }

    /// <summary>Where programs send browsers to; empty where there is no service.</summary>
    public string Address { get; } = "";
    public IEnumerable<LoginProvider> Kinds => all.Select(service => service.Kind);

    public LoginProviderClient? Find(string name) =>
        all.Find(service => $"{service.Kind}".Equals(name, StringComparison.OrdinalIgnoreCase));

    public void Dispose() => web?.Dispose();
}
