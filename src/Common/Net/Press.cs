using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Common;

/// <summary>
/// The requests that one press of a button causes. "Try again" sends them with the same numbers as before, so that the server does nothing twice when
/// only its answer was lost.
/// </summary>
public sealed class Press
{
    static Press? current;

    readonly string number = Convert.ToHexString(RandomNumberGenerator.GetBytes(16));
    int requests;

    /// <summary>The press whose work is running. Without one, a request counts as a press of its own.</summary>
    internal static Press Current => current ?? new();

    /// <summary>Runs the work from its beginning, with the first number again.</summary>
    public void Begin(Action work)
    {
        requests = 0;
        GoOn(work);
    }

    /// <summary>Runs the callback of a request. Requests that it sends belong to the same press.</summary>
    internal void GoOn(Action work)
    {
        var before = current;
        current = this;
        try
        {
            work();
        }
        finally
        {
            current = before;
        }
    }

    /// <summary>The number holds a hash of what is sent: after a change, "Try again" sends a new request.</summary>
    internal string NextNumber(IEnumerable<KeyValuePair<string, string>> sent)
    {
        var asked = SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', sent)));
        return $"{number}-{NumberText.Of(++requests)}-{Convert.ToHexString(asked)}";
    }
}
