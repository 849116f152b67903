/*
 * Turns the configuration values for Facebook and Apple into one settings object, or null if
 * nothing is set or the public address is unusable. Read first collects each provider's values as
 * a group, so a half-filled group throws even when the result would be null anyway. Only then does
 * it check the address, and only for a complete Apple group does it open the key file. Wrong
 * values surface as FormatException with a message that names the setting.
 */
using System.Security.Cryptography;
using Microsoft.Extensions.Configuration;

namespace Vantoq.Server;

/// <summary>Reads the settings for signing in through Facebook or Apple, and throws if they are incomplete or wrong.</summary>
static class LoginProviderSettingsReader
{
    /// <summary>
    /// The order matters: Read takes the values apart by position, so a name that is moved or added
    /// here needs the same change in its list patterns.
    /// </summary>
    static readonly string[] facebookSettingNames = ["FacebookId", "FacebookSecret"],
        appleSettingNames = ["AppleId", "AppleTeam", "AppleKeyId", "AppleKeyFile"];
    public static readonly string[] Names = [.. facebookSettingNames, .. appleSettingNames];

    /// <summary>Whether Facebook and Apple can send browsers back to this address: they only accept https and a host name.</summary>
    public static bool IsUsableAddress(string? publicAddress) =>
        Uri.TryCreate(publicAddress, UriKind.Absolute, out var address)
        && address is { Scheme: "https", HostNameType: UriHostNameType.Dns };

    /// <summary>
    /// An empty value counts as not set, as in ReadAllOrNone.
    /// </summary>
    public static bool HasAny(IConfiguration configuration) => Names.Any(name => configuration[name] is { Length: > 0 });

    /// <param name="folder">The folder in which a relative path to Apple's key file begins.</param>
    public static LoginProviderSettings? Read(IConfiguration configuration, string? publicAddress, string folder)
    {
        var (facebook, apple) = (ReadAllOrNone(configuration, facebookSettingNames), ReadAllOrNone(configuration, appleSettingNames));
        return !HasAny(configuration) || !IsUsableAddress(publicAddress)
            ? null
            : new()
            {
                ServerAddress = publicAddress + SchoolServer.BasePath,
                Facebook = facebook is [var appId, var appSecret] ? new(appId, appSecret) : null,
                Apple = apple is [var clientId, var teamId, var keyId, var keyFile]
                    ? new(clientId, teamId, keyId, ReadAppleKey(Path.GetFullPath(Path.Combine(folder, keyFile))))
                    : null,
            };
    }

    /// <summary>
    /// Returns the trimmed values in the order of the names, or an empty array if none is set,
    /// which Read's list patterns turn into null. With FacebookId but no FacebookSecret, one of two
    /// names is missing, so it throws and names FacebookSecret.
    /// </summary>
    static string[] ReadAllOrNone(IConfiguration configuration, string[] names)
    {
        var missingNames = names.Where(name => configuration[name] is not { Length: > 0 }).ToList();
        return missingNames.Count == names.Length ? []
            : missingNames.Count == 0 ? [.. names.Select(name => configuration[name]!.Trim())]
            : throw new FormatException(
                $"{string.Join(" and ", missingNames)} must be there, too: {string.Join(", ", names)} belong together."
            );
    }

    static string ReadAppleKey(string file)
    {
        if (!File.Exists(file))
            throw new FormatException($"AppleKeyFile is {file}, but there is no such file.");
        var text = File.ReadAllText(file);
        try
        {
            // The key is imported only to test the text, then disposed; the caller gets the PEM
            // text itself. ImportFromPem throws ArgumentException if it finds no usable PEM block,
            // and CryptographicException if the block's content is no such key.
            using var key = ECDsa.Create();
            key.ImportFromPem(text);
            return text;
        }
        catch (Exception e) when (e is ArgumentException or CryptographicException)
        {
            throw new FormatException($"AppleKeyFile is {file}, but that holds no key as Apple gives them.", e);
        }
    }
}
