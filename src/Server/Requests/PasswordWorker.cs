using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>
/// Checks and hashes passwords in the background, a few at once, since each takes long. So other requests don't wait while a whole school signs in.
/// A password that was right once is checked quickly.
/// </summary>
sealed class PasswordWorker
{
    readonly SemaphoreSlim freeWorkers = new(Math.Max(1, Environment.ProcessorCount - 1));

    /// <summary>
    /// For each stored hash, a digest of the right password, with which the password can be checked quickly. The key for the digests is random, and
    /// exists only in this process.
    /// </summary>
    readonly ConcurrentDictionary<string, byte[]> digestsByHash = [];
    readonly byte[] key = RandomNumberGenerator.GetBytes(32);

    public async Task Run(Action action, CancellationToken cancellation)
    {
        await freeWorkers.WaitAsync(cancellation).ConfigureAwait(false);
        try
        {
            await Task.Run(action, cancellation).ConfigureAwait(false);
        }
        finally
        {
            freeWorkers.Release();
        }
    }

    /// <summary>
    /// Checks a password by its cached digest, which is fast. Returns null if nobody has typed the right password since the server's start.
    /// </summary>
    public bool? CheckCached(string storedHash, string password) =>
        digestsByHash.TryGetValue(storedHash, out var digest) ? CryptographicOperations.FixedTimeEquals(digest, Digest(password)) : null;

    public bool CheckAndCache(string storedHash, string password)
    {
        var isRight = PasswordHash.IsRight(storedHash, password);
        if (isRight)
            digestsByHash[storedHash] = Digest(password);
        return isRight;
    }

    byte[] Digest(string password) => HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(password));
}
