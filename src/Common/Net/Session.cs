namespace Vantoq.Common;

/// <summary>
/// The session on the server. The reply to a login contains a token, which every later request to the same server sends back. The program also keeps
/// the login request, and repeats it if the session has expired.
/// </summary>
public static class Session
{
    static (string Address, string Token, Request? SignIn)? current;

    /// <summary>
    /// The session tokens of the servers for maintaining questions, by address. The staff use the same user name and password on all of these
    /// servers.
    /// </summary>
    static readonly Dictionary<string, string> maintenanceServerTokens = [];

    internal static void SaveToken(HttpReply reply, string address, Request signIn)
    {
        if (!reply.Headers.TryGetValue(Separators.SessionHeader, out var token))
            return;
        if (current != null && IsMaintenanceServer(address))
            maintenanceServerTokens[address] = token;
        else
            (current, IsLost) = ((address, token, signIn), false);
    }

    static bool IsMaintenanceServer(string address) =>
        address != AS_Credentials.phpScriptsLocation && MaintenanceServers.AllAddresses.Contains(address);

    /// <summary>
    /// Continues a session whose token was saved. After the session has expired, it can't be renewed, because no password was saved with the token.
    /// </summary>
    public static void Resume(string token) => current = (AS_Credentials.phpScriptsLocation, token, null);

    /// <summary>
    /// Sets the login request for renewing the session, after the user's name or password has changed. Null if the session can't be renewed.
    /// </summary>
    public static void ReplaceSignInRequest(Request? signIn)
    {
        if (current is { } session)
            current = session with { SignIn = signIn };
    }

    /// <summary>Changes the user name in the login request for renewing the session, and keeps the password.</summary>
    public static void ReplaceUserName(string userName)
    {
        if (current?.SignIn is { } signIn)
            ReplaceSignInRequest(signIn.WithField(("username", userName)));
    }

    /// <summary>The session's token, which is different for each session; empty while nobody is signed in.</summary>
    public static string Token => current?.Token ?? "";

    internal static Request? SignInRequestFor(string address) =>
        current is { } session && (session.Address == address || IsMaintenanceServer(address)) ? session.SignIn : null;

    internal static IEnumerable<KeyValuePair<string, string>> HeaderFor(string address) =>
        current is { } session && session.Address == address ? [new(Separators.SessionHeader, session.Token)]
        : maintenanceServerTokens.TryGetValue(address, out var token) ? [new(Separators.SessionHeader, token)]
        : [];

    /// <summary>Ends the session here and on the server, without waiting for the server's reply.</summary>
    public static void SignOut()
    {
        if (current is { } session)
            _ = Http.Post($"{session.Address}/{SignInEndpoints.SignOut.Name}.php", [], HeaderFor(session.Address));
        (current, IsLost) = (null, false);
        maintenanceServerTokens.Clear();
    }

    /// <summary>Whether the session has expired and couldn't be renewed. All further requests would fail, so the user has to sign in again.</summary>
    public static bool IsLost { get; private set; }

    internal static void MarkAsLost(string address) => IsLost |= current?.Address == address;
}
