using System.Security.Cryptography;
using Microsoft.Extensions.Configuration;

namespace Vantoq.Server;

/// <summary>Reads the settings for signing in through Facebook or Apple, and throws if they are incomplete or wrong.</summary>
static class LoginProviderSettingsReader
{
    static readonly string[] facebookNames = ["FacebookId", "FacebookSecret"],
        appleNames = ["AppleId", "AppleTeam", "AppleKeyId", "AppleKeyFile"];
    public static readonly string[] Names = [.. facebookNames, .. appleNames];

    /// <summary>Whether Facebook and Apple can send browsers back to this address: they only accept https and a host name.</summary>
    public static bool IsUsableAddress(string? publicAddress) =>
        Uri.TryCreate(publicAddress, UriKind.Absolute, out var address)
        && address is { Scheme: "https", HostNameType: UriHostNameType.Dns };

    public static bool HasAny(IConfiguration values) => Names.Any(name => values[name] is { Length: > 0 });

    /// <param name="folder">The folder in which a relative path to Apple's key file begins.</param>
    public static LoginProviderSettings? Read(IConfiguration values, string? publicAddress, string folder)
    {
        var (facebook, apple) = (ReadAllOrNone(values, facebookNames), ReadAllOrNone(values, appleNames));
        return !HasAny(values) || !IsUsableAddress(publicAddress)
            ? null
            : new()
            {
                ServerAddress = publicAddress + SchoolServer.BasePath,
                Facebook = facebook is [var id, var secret] ? new(id, secret) : null,
                Apple = apple is [var service, var team, var key, var file]
                    ? new(service, team, key, ReadAppleKey(Path.GetFullPath(Path.Combine(folder, file))))
                    : null,
            };
    }

    static string[] ReadAllOrNone(IConfiguration values, string[] names)
    {
        var missing = names.Where(name => values[name] is not { Length: > 0 }).ToList();
        return missing.Count == names.Length ? []
            : missing.Count == 0 ? [.. names.Select(name => values[name]!.Trim())]
            : throw new FormatException($"{string.Join(" and ", missing)} must be there, too: {string.Join(", ", names)} belong together.");
    }

    static string ReadAppleKey(string file)
    {
        if (!File.Exists(file))
            throw new FormatException($"AppleKeyFile is {file}, but there is no such file.");
        var text = File.ReadAllText(file);
        try
        {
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
