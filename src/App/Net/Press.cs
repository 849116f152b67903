using System.Security.Cryptography;

namespace Vantoq.App;

/// <summary>
/// What one press of a button asks of the server. "Try again" is the same press: its requests have the numbers that they had before,
/// and so the server does nothing twice whose answer was lost.
/// </summary>
public sealed class Press
{
    /// <summary>Whoever asks for the same thing later than this means it once more.</summary>
    static readonly TimeSpan memory = TimeSpan.FromMinutes(5);
    static readonly Dictionary<string, (string Number, TimeSpan At)> givenUp = [];
    static Press? current;

    readonly string number = Convert.ToHexString(RandomNumberGenerator.GetBytes(16));
    /// <summary>In their order, with what each of them asks.</summary>
    readonly List<(string Number, string Asked)> sent = [];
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
        try { work(); }
        finally { current = before; }
    }
    /// <summary>
    /// Nobody waits for the answers any more, but the work may be done: whoever soon asks for the very same goes on with it. Whoever does something else first
    /// means it once more, such as to stop an exam that was handed out again.
    /// </summary>
    public void GiveUp()
    {
        foreach (var (old, _) in givenUp.Where(one => Clock.Steady - one.Value.At >= memory).ToList()) givenUp.Remove(old);
        foreach (var (number, asked) in sent) givenUp[asked] = (number, Clock.Steady);
    }

    internal string NextNumber(string asked)
    {
        if (++requests > sent.Count)
        {
            if (this == current && !givenUp.ContainsKey(asked)) givenUp.Clear();
            sent.Add((givenUp.Remove(asked, out var known) && Clock.Steady - known.At < memory ? known.Number : $"{number}-{NumberText.Of(requests)}", asked));
        }
        return sent[requests - 1].Number;
    }
}
