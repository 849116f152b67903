using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>
/// The sign-ins through Facebook or Apple that are under way. A program opens a page with the hash of a secret; the browser comes back with a code that
/// counts only together with that secret, so a page that somebody sends to another computer is of no use to him. A restart ends them all.
/// </summary>
sealed class OutsideVisits
{
    static readonly TimeSpan way = TimeSpan.FromMinutes(10);
    readonly Dictionary<string, (OutsideVisit Visit, DateTime Until)> begun = [];
    readonly Dictionary<string, (OutsideVisit Visit, OutsidePerson Person, DateTime Until)> ended = [];

    /// <summary>Returns the state, which the service has to hand back.</summary>
    public string Begin(OutsideVisit visit, DateTime now)
    {
        lock (begun)
        {
            foreach (var (old, _) in begun.Where(one => one.Value.Until <= now).ToList())
                begun.Remove(old);
            var state = Random();
            begun[state] = (visit, now + way);
            return state;
        }
    }

    /// <summary>Returns the sign-in that a state belongs to, but only once; null if it is unknown or too old.</summary>
    public OutsideVisit? End(string state, DateTime now)
    {
        lock (begun)
            return begun.Remove(state, out var found) && found.Until > now ? found.Visit : null;
    }

    /// <summary>Notes who has signed in, and returns the code by which the program can ask for it.</summary>
    public string Name(OutsideVisit visit, OutsidePerson person, DateTime now)
    {
        lock (ended)
        {
            foreach (var (old, _) in ended.Where(one => one.Value.Until <= now).ToList())
                ended.Remove(old);
            var code = Random();
            ended[code] = (visit, person, now + way);
            return code;
        }
    }

    /// <summary>The program may ask again: answers get lost.</summary>
    public OutsidePerson? WhoIs(string code, string secret, DateTime now)
    {
        lock (ended)
            return ended.TryGetValue(code, out var found) && found.Until > now && found.Visit.SecretHash == Hash(secret)
                ? found.Person
                : null;
    }

    public static string Random() => Convert.ToHexString(RandomNumberGenerator.GetBytes(32));

    static string Hash(string secret) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}

/// <summary>A sign-in that a program has begun. It waits for the browser at a port of its own computer.</summary>
sealed record OutsideVisit(OutsideKind Service, int Port, string SecretHash, bool IsEnglish)
{
    /// <summary>A random text that the service's answer has to contain, so that an answer to an earlier sign-in isn't accepted.</summary>
    public string Nonce { get; } = OutsideVisits.Random();
}
