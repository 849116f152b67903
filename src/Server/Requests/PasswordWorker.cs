using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>
/// Checks and hashes passwords in the background, a few at once, so that a whole school can sign in while others save. A password that was right before is
/// recognised at once.
/// </summary>
sealed class PasswordWorker
{
    readonly SemaphoreSlim places = new(Math.Max(1, Environment.ProcessorCount - 1));

    /// <summary>Digests of the passwords that were right, by their stored hashes. They are made with a key that only this process has.</summary>
    readonly ConcurrentDictionary<string, byte[]> right = [];
    readonly byte[] key = RandomNumberGenerator.GetBytes(32);

    public async Task Do(Action work, CancellationToken cancellation)
    {
        await places.WaitAsync(cancellation).ConfigureAwait(false);
        try
        {
            await Task.Run(work, cancellation).ConfigureAwait(false);
        }
        finally
        {
            places.Release();
        }
    }

    /// <summary>Whether a password is right, without the slow hash; null if nobody has typed the right one since the start.</summary>
    public bool? Knows(string stored, string password) =>
        right.TryGetValue(stored, out var digest) ? CryptographicOperations.FixedTimeEquals(digest, Digest(password)) : null;

    public bool Compare(string stored, string password)
    {
        var isRight = PasswordHash.IsRight(stored, password);
        if (isRight)
            right[stored] = Digest(password);
        return isRight;
    }

    byte[] Digest(string password) => HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(password));
}
