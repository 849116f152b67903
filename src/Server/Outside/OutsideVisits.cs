using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>
/// Who is on the way through another service. A program opens a page with the hash of a secret; the browser comes back with a code that counts
/// only together with that secret. So whoever sends his page to another computer gains nothing by it. A restart ends these ways.
/// </summary>
sealed class OutsideVisits
{
    static readonly TimeSpan way = TimeSpan.FromMinutes(10);
    readonly Dictionary<string, (OutsideVisit Visit, DateTime Until)> begun = [];
    readonly Dictionary<string, (OutsideVisit Visit, OutsidePerson Person, DateTime Until)> ended = [];

    /// <summary>Answers what the service has to hand back.</summary>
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

    /// <summary>Each way is ended once.</summary>
    public OutsideVisit? End(string state, DateTime now)
    {
        lock (begun)
            return begun.Remove(state, out var found) && found.Until > now ? found.Visit : null;
    }

    /// <summary>Answers the code for the program.</summary>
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

/// <summary>A program waits at a port of its own computer.</summary>
sealed record OutsideVisit(OutsideKind Service, int Port, string SecretHash, bool IsEnglish)
{
    /// <summary>Stands in the service's answer, too, so that an older answer is none to this question.</summary>
    public string Nonce { get; } = OutsideVisits.Random();
}
