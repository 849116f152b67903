using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text.Json;

namespace Vantoq.Server;

/// <summary>How the school's programs find this server: a settings file that lies beside each of them.</summary>
sealed class ClientSettings(ServerSettings settings, X509Certificate2? certificate)
{
    /// <summary>A computer can have several.</summary>
    public List<string> Addresses { get; } =
    [
        .. Hosts(settings, certificate)
            .Select(host => $"{(certificate == null ? "http" : "https")}://{host}:{settings.Port}{SchoolServer.BasePath}"),
    ];

    /// <summary>An authority's certificate is only valid together with the name in it.</summary>
    static IEnumerable<string> Hosts(ServerSettings settings, X509Certificate2? certificate) =>
        certificate != null && !settings.HasSelfSignedCertificate
            ? [certificate.GetNameInfo(X509NameType.DnsName, forIssuer: false).Replace("*", Dns.GetHostName())]
        : settings.Address.Equals(IPAddress.Any) || settings.Address.Equals(IPAddress.IPv6Any) ? OfThisComputer()
        : [new UriBuilder { Host = $"{settings.Address}" }.Host];

    /// <summary>Addresses in networks with a gateway come first: virtual networks have none.</summary>
    static IEnumerable<string> OfThisComputer() =>
        NetworkInterface
            .GetAllNetworkInterfaces()
            .Where(one => one.OperationalStatus == OperationalStatus.Up && one.NetworkInterfaceType != NetworkInterfaceType.Loopback)
            .Select(one => one.GetIPProperties())
            .OrderByDescending(one => one.GatewayAddresses.Count > 0)
            .SelectMany(one => one.UnicastAddresses)
            .Where(one => one.Address.AddressFamily == AddressFamily.InterNetwork)
            .Select(one => $"{one.Address}")
            .DefaultIfEmpty("127.0.0.1");

    public static string FileIn(string dataFolder) => Path.Combine(dataFolder, "for-programs", "settings.json");

    /// <summary>Whether the password keys have changed, such as after they were lost. Programs with an earlier file can't sign anybody in.</summary>
    public bool HasNewKeys { get; private set; }

    static string? KeyIn(string file)
    {
        try
        {
            return JsonSerializer
                .Deserialize(File.ReadAllBytes(file), SchoolJson.Default.DictionaryStringString)
                ?.GetValueOrDefault(ServerSettings.KeyNames[0]);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// Writes the settings file for programs, and returns its path. It holds the password keys, so others can't open its folder here; but everybody can read
    /// the copies on a school's computers.
    /// </summary>
    public string Write()
    {
        var values = new Dictionary<string, string> { ["VersionServiceAddress"] = Addresses[0] };
        if (settings.HasSelfSignedCertificate)
            values["ServerFingerprint"] = certificate!.GetCertHashString(HashAlgorithmName.SHA256);
        values["RememberLogins"] = "0"; // whoever comes next at a school's computer is mostly somebody else
        if (settings.StaffUsers != "")
            values["StaffUsers"] = settings.StaffUsers;
        if (settings.Profile.SupportNumber is { Length: > 0 } number)
            values["SupportNumber"] = number;
        foreach (var (name, key) in ServerSettings.KeyNames.Zip(settings.Keys))
            values[name] = key;
        var file = FileIn(settings.DataFolder);
        HasNewKeys = File.Exists(file) && KeyIn(file) != values[ServerSettings.KeyNames[0]];
        PrivateFile.Replace(file, JsonSerializer.SerializeToUtf8Bytes(values, SchoolJson.Default.DictionaryStringString));
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.GroupRead | UnixFileMode.OtherRead);
        return file;
    }
}
