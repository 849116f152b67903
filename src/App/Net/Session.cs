namespace Vantoq.App;

/// <summary>
/// Proves to the server who asks. The login hands out a token, which goes back with every later request to the same place.
/// The login itself is kept, too: it opens a new session when the server has lost this one.
/// </summary>
static class Session
{
    static (string Place, string Token, Request SignIn)? current;

    internal static void Keep(HttpReply reply, string place, Request signIn)
    {
        if (reply.Headers.TryGetValue(Separators.SessionHeader, out var token)) current = (place, token, signIn);
    }
    /// <summary>For a user whose name or password has changed meanwhile.</summary>
    internal static void SignInAgainWith(Request signIn) { if (current is { } known) current = known with { SignIn = signIn }; }
    /// <summary>Another text with each sign-in.</summary>
    internal static string Id => current?.Token ?? "";
    internal static Request? SignInAt(string place) => current is { } known && known.Place == place ? known.SignIn : null;
    internal static IEnumerable<KeyValuePair<string, string>> HeaderFor(string place)
        => current is { } known && known.Place == place ? [new(Separators.SessionHeader, known.Token)] : [];
    /// <summary>The server forgets the token, too; nobody waits for its answer.</summary>
    internal static void End()
    {
        if (current is { } known) _ = Http.Post($"{known.Place}/{SignInForms.SignOut.Name}.php", [], HeaderFor(known.Place));
        current = null;
    }
    /// <summary>The server takes the login no more, so no request would succeed, however often the user tries again.</summary>
    internal static void Lose()
    {
        if (current != null) MyAccountSettings.LogOut("SessionEnded");
    }
}
