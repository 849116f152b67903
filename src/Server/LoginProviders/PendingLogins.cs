using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>
/// The sign-ins through Facebook or Apple that are under way. A program opens the browser with the hash of a secret, and gets a code back from
/// there. The code is only valid together with the secret, so nobody can use it on another computer. A restart of the server ends all of them.
/// </summary>
sealed class PendingLogins
{
    static readonly TimeSpan lifetime = TimeSpan.FromMinutes(10);
    readonly Dictionary<string, (PendingLogin Login, DateTime ExpiresAt)> loginsByState = [];
    readonly Dictionary<string, (PendingLogin Login, ProviderAccount Person, DateTime ExpiresAt)> loginsByCode = [];

    /// <summary>Stores a sign-in that has begun, and returns its state: a random text that the provider sends back.</summary>
    public string Start(PendingLogin login, DateTime now)
    {
        lock (loginsByState)
        {
            foreach (var (expiredState, _) in loginsByState.Where(entry => entry.Value.ExpiresAt <= now).ToList())
                loginsByState.Remove(expiredState);
            var state = CreateToken();
            loginsByState[state] = (login, now + lifetime);
            return state;
        }
    }

    /// <summary>Returns the sign-in with this state and removes it; null if the state is unknown or has expired.</summary>
    public PendingLogin? TakeByState(string state, DateTime now)
    {
        lock (loginsByState)
            return loginsByState.Remove(state, out var entry) && entry.ExpiresAt > now ? entry.Login : null;
    }

    /// <summary>Stores who has signed in, and returns the code with which the program can ask for that person.</summary>
    public string Complete(PendingLogin login, ProviderAccount person, DateTime now)
    {
        lock (loginsByCode)
        {
            foreach (var (expiredCode, _) in loginsByCode.Where(entry => entry.Value.ExpiresAt <= now).ToList())
                loginsByCode.Remove(expiredCode);
            var code = CreateToken();
            loginsByCode[code] = (login, person, now + lifetime);
            return code;
        }
    }

    /// <summary>
    /// Returns who has signed in; null if the code or the secret is wrong. The program may ask several times, since replies get lost.
    /// </summary>
    public ProviderAccount? FindPerson(string code, string secret, DateTime now)
    {
        lock (loginsByCode)
            return loginsByCode.TryGetValue(code, out var entry) && entry.ExpiresAt > now && entry.Login.SecretHash == Hash(secret)
                ? entry.Person
                : null;
    }

    public static string CreateToken() => Convert.ToHexString(RandomNumberGenerator.GetBytes(32));

    static string Hash(string secret) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}

/// <summary>A sign-in that a program has begun. The program waits for the browser at a port of its own computer.</summary>
sealed record PendingLogin(LoginProvider Provider, int Port, string SecretHash, bool IsEnglish)
{
    /// <summary>A random text that Apple's answer has to contain, so that an answer to another sign-in isn't accepted. Facebook has none.</summary>
    public string Nonce { get; } = PendingLogins.CreateToken();
}
