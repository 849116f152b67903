namespace Vantoq.Common;

/// <summary>
/// The external services through which families can sign in, such as Facebook. The server sends their names. Shared computers offer no such service,
/// because the browser would stay signed in for the next user.
/// </summary>
public static class LoginProviders
{
    static string baseAddress = "";
    static string[] availableNames = [];

    /// <summary>Sets the services that the server offers.</summary>
    /// <param name="address">The base address of the server's pages that lead to the services.</param>
    /// <param name="names">The names of the services, separated by commas.</param>
    public static void SetProviders(string address, string names) =>
        (LoginProviders.baseAddress, LoginProviders.availableNames) = (address, names.Split(','));

    public static bool IsAvailable(LoginProvider service) =>
        availableNames.Contains($"{service}") && Settings.GetFlag("RememberLogins", fallback: true);

    /// <summary>
    /// The address of the page on which a user signs in at a service. After signing in, the page redirects the browser to the given port of this
    /// computer, where the program waits for the result.
    /// </summary>
    internal static string FormatSignInAddress(LoginProvider service, int port, string secretHash) =>
        $"{baseAddress}/{service}/{(Language.IsArabic ? "ar" : "en")}?port={NumberText.Format(port)}&hash={secretHash}";
}

/// <summary>
/// The proof that a user has signed in at an external service: the code from the server, and the secret of <see cref="BrowserSignIn"/>.
/// </summary>
public sealed record LoginProof(string Code, string Secret)
{
    internal Field[] Fields => [("code", Code), ("secret", Secret)];
}
