using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Common;

/// <summary>
/// What one press of a button asks of the server. "Try again" is the same press: its requests have the numbers that they had before,
/// and so the server does nothing twice whose answer was lost.
/// </summary>
public sealed class Press
{
    static Press? current;

    readonly string number = Convert.ToHexString(RandomNumberGenerator.GetBytes(16));
    int requests;

    /// <summary>That of the work that is going on; otherwise a request stands for itself.</summary>
    internal static Press Current => current ?? new();

    /// <summary>Does the work from its beginning.</summary>
    public void Begin(Action work)
    {
        requests = 0;
        GoOn(work);
    }

    /// <summary>What follows on an answer belongs to the same press.</summary>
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

    /// <summary>Whoever has changed something before trying again asks for something else.</summary>
    internal string NextNumber(IEnumerable<KeyValuePair<string, string>> sent)
    {
        var asked = SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', sent)));
        return $"{number}-{NumberText.Of(++requests)}-{Convert.ToHexString(asked)}";
    }
}
