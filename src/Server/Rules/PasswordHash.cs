using System.Globalization;
using System.Security.Cryptography;

namespace Vantoq.Server;

/// <summary>
/// The form in which passwords are stored. Nothing leads back from it: whoever has a copy of the school can only try one password after the other,
/// and each takes as long as a sign-in.
/// </summary>
static class PasswordHash
{
    const string Form = "pbkdf2-sha512";
    const int SaltLength = 16,
        Length = 32;

    /// <summary>Tests take fewer. A stored one says how many it took.</summary>
    static readonly int rounds = AppContext.GetData("Vantoq.PasswordRounds") is string few
        ? int.Parse(few, CultureInfo.InvariantCulture)
        : 210_000;

    /// <summary>Another text each time, so that equal passwords can't be seen.</summary>
    public static string Of(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltLength);
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{Form} {rounds} {Convert.ToBase64String(salt)} {Convert.ToBase64String(Hash(password, salt, rounds))}"
        );
    }

    public static bool IsRight(string stored, string password) =>
        stored.Split(' ') is [Form, var taken, var salt, var hash]
        && CryptographicOperations.FixedTimeEquals(
            Convert.FromBase64String(hash),
            Hash(password, Convert.FromBase64String(salt), int.Parse(taken, CultureInfo.InvariantCulture))
        );

    public static bool Is(string stored) => stored.StartsWith(Form + ' ', StringComparison.Ordinal);

    static byte[] Hash(string password, byte[] salt, int rounds) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, rounds, HashAlgorithmName.SHA512, Length);
}
