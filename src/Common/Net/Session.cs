namespace Vantoq.Common;

/// <summary>
/// Proves to the server who asks. The login hands out a token, which goes back with every later request to the same place.
/// The login itself is kept, too: it opens a new session when the server has lost this one.
/// </summary>
public static class Session
{
    static (string Place, string Token, Request? SignIn)? current;

    /// <summary>The tokens of further servers, on which staff looks after questions with the same login.</summary>
    static readonly Dictionary<string, string> elsewhere = [];

    internal static void Keep(HttpReply reply, string place, Request signIn)
    {
        if (!reply.Headers.TryGetValue(Separators.SessionHeader, out var token))
            return;
        if (current != null && IsElsewhere(place))
            elsewhere[place] = token;
        else
            (current, IsLost) = ((place, token, signIn), false);
    }

    static bool IsElsewhere(string place) => place != AS_Credentials.phpScriptsLocation && ToolServers.All.Contains(place);

    /// <summary>Goes on with a session that the program has remembered. It can't be opened anew, since there is no password to do it with.</summary>
    public static void Resume(string token) => current = (AS_Credentials.phpScriptsLocation, token, null);

    /// <summary>Replaces the login that opens a new session, after the user's name or password has changed.</summary>
    public static void SignInAgainWith(Request? signIn)
    {
        if (current is { } known)
            current = known with { SignIn = signIn };
    }

    /// <summary>Only the name has changed; the password is the same.</summary>
    public static void SignInAgainAs(string userName)
    {
        if (current?.SignIn is { } signIn)
            SignInAgainWith(signIn.With(("username", userName)));
    }

    /// <summary>Differs with each sign-in.</summary>
    public static string Id => current?.Token ?? "";

    internal static Request? SignInAt(string place) =>
        current is { } known && (known.Place == place || IsElsewhere(place)) ? known.SignIn : null;

    internal static IEnumerable<KeyValuePair<string, string>> HeaderFor(string place) =>
        current is { } known && known.Place == place ? [new(Separators.SessionHeader, known.Token)]
        : elsewhere.TryGetValue(place, out var token) ? [new(Separators.SessionHeader, token)]
        : [];

    /// <summary>Signs out on the server, too, without waiting for its answer.</summary>
    public static void End()
    {
        if (current is { } known)
            _ = Http.Post($"{known.Place}/{SignInEndpoints.SignOut.Name}.php", [], HeaderFor(known.Place));
        (current, IsLost) = (null, false);
        elsewhere.Clear();
    }

    /// <summary>The server no longer accepts the login, so no request would succeed, however often the user tries again.</summary>
    public static bool IsLost { get; private set; }

    internal static void Lose(string place) => IsLost |= current?.Place == place;
}
