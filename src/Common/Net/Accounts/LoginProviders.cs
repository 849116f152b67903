namespace Vantoq.Common;

/// <summary>
/// External services, such as Facebook, through which families can sign in; the server names them. Shared computers offer none, because the next user
/// would find the service still signed in.
/// </summary>
public static class LoginProviders
{
    static string address = "";
    static string[] names = [];

    /// <param name="address">The beginning of the addresses of their pages.</param>
    /// <param name="names">With commas between them.</param>
    public static void Take(string address, string names) => (LoginProviders.address, LoginProviders.names) = (address, names.Split(','));

    public static bool Have(LoginProvider service) => names.Contains($"{service}") && Settings.Flag("RememberLogins", missing: true);

    /// <summary>The address of the service's sign-in, which leads back to this computer.</summary>
    internal static string Page(LoginProvider service, int port, string hash) =>
        $"{address}/{service}/{(Language.IsArabic ? "ar" : "en")}?port={NumberText.Of(port)}&hash={hash}";
}

/// <summary>Proves to the server who has just signed in at an external service.</summary>
public sealed record LoginProof(string Code, string Secret)
{
    internal Field[] Fields => [("code", Code), ("secret", Secret)];
}
