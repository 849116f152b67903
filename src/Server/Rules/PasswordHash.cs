using System.Globalization;
using System.Security.Cryptography;

namespace Vantoq.Server;

/// <summary>
/// Hashes passwords for storing them. Nobody can calculate a password from its hash: whoever steals the database can only try passwords one by one,
/// and each takes as long as a sign-in.
/// </summary>
static class PasswordHash
{
    const string Algorithm = "pbkdf2-sha512";
    const int SaltLength = 16,
        HashLength = 32;

    /// <summary>
    /// How many rounds of PBKDF2 are calculated for a new hash. Tests use fewer. Each stored hash contains its own number of rounds.
    /// </summary>
    static readonly int iterations = AppContext.GetData("Vantoq.PasswordRounds") is string configured
        ? int.Parse(configured, CultureInfo.InvariantCulture)
        : 210_000;

    /// <summary>Returns a hash such as "pbkdf2-sha512 210000 SALT HASH". The salt is random, so equal passwords have different hashes.</summary>
    public static string Create(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltLength);
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{Algorithm} {iterations} {Convert.ToBase64String(salt)} {Convert.ToBase64String(Hash(password, salt, iterations))}"
        );
    }

    public static bool IsRight(string storedHash, string password) =>
        storedHash.Split(' ') is [Algorithm, var storedIterations, var salt, var hash]
        && CryptographicOperations.FixedTimeEquals(
            Convert.FromBase64String(hash),
            Hash(password, Convert.FromBase64String(salt), int.Parse(storedIterations, CultureInfo.InvariantCulture))
        );

    public static bool IsHash(string stored) => stored.StartsWith(Algorithm + ' ', StringComparison.Ordinal);

    static byte[] Hash(string password, byte[] salt, int iterations) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, iterations, HashAlgorithmName.SHA512, HashLength);
}
