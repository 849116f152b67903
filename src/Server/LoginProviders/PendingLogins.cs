using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>
/// The sign-ins through Facebook or Apple that are under way. A program opens a page with the hash of a secret; the browser comes back with a code that
/// counts only together with that secret, so a page that somebody sends to another computer is of no use to him. A restart ends them all.
/// </summary>
sealed class PendingLogins
{
    static readonly TimeSpan lifetime = TimeSpan.FromMinutes(10);
    readonly Dictionary<string, (PendingLogin Login, DateTime Until)> begun = [];
    readonly Dictionary<string, (PendingLogin Login, ProviderAccount Person, DateTime Until)> ended = [];

    /// <summary>Returns the state, which the service has to hand back.</summary>
    public string Begin(PendingLogin login, DateTime now)
    {
        lock (begun)
        {
            foreach (var (old, _) in begun.Where(one => one.Value.Until <= now).ToList())
                begun.Remove(old);
            var state = Random();
            begun[state] = (login, now + lifetime);
            return state;
        }
    }

    /// <summary>Returns the sign-in that a state belongs to, but only once; null if it is unknown or too old.</summary>
    public PendingLogin? End(string state, DateTime now)
    {
        lock (begun)
            return begun.Remove(state, out var found) && found.Until > now ? found.Login : null;
    }

    /// <summary>Notes who has signed in, and returns the code by which the program can ask for it.</summary>
    public string Complete(PendingLogin login, ProviderAccount person, DateTime now)
    {
        lock (ended)
        {
            foreach (var (old, _) in ended.Where(one => one.Value.Until <= now).ToList())
                ended.Remove(old);
            var code = Random();
            ended[code] = (login, person, now + lifetime);
            return code;
        }
    }

    /// <summary>The program may ask again: answers get lost.</summary>
    public ProviderAccount? WhoIs(string code, string secret, DateTime now)
    {
        lock (ended)
            return ended.TryGetValue(code, out var found) && found.Until > now && found.Login.SecretHash == Hash(secret)
                ? found.Person
                : null;
    }

    public static string Random() => Convert.ToHexString(RandomNumberGenerator.GetBytes(32));

    static string Hash(string secret) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}

/// <summary>A sign-in that a program has begun. It waits for the browser at a port of its own computer.</summary>
sealed record PendingLogin(LoginProvider Service, int Port, string SecretHash, bool IsEnglish)
{
    /// <summary>A random text that the service's answer has to contain, so that an answer to an earlier sign-in isn't accepted.</summary>
    public string Nonce { get; } = PendingLogins.Random();
}
