using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text.Json;

namespace Vantoq.Server;

/// <summary>The settings file with which the school's programs find this server. Each program has a copy of it in its folder.</summary>
sealed class ClientSettings(ServerSettings serverSettings, X509Certificate2? certificate)
{
    /// <summary>The addresses at which programs can reach the server. A computer can have several.</summary>
    public List<string> Addresses { get; } =
    [
        .. FindHostNames(serverSettings, certificate)
            .Select(host => $"{(certificate == null ? "http" : "https")}://{host}:{serverSettings.Port}{SchoolServer.BasePath}"),
    ];

    /// <summary>
    /// Returns the host names or IP addresses at which programs can reach the server. With a certificate from an authority, only the name in the
    /// certificate works.
    /// </summary>
    static IEnumerable<string> FindHostNames(ServerSettings serverSettings, X509Certificate2? certificate) =>
        certificate != null && !serverSettings.HasSelfSignedCertificate
            ? [certificate.GetNameInfo(X509NameType.DnsName, forIssuer: false).Replace("*", Dns.GetHostName())]
        : serverSettings.ListenAddress.Equals(IPAddress.Any) || serverSettings.ListenAddress.Equals(IPAddress.IPv6Any)
            ? AddressesOfThisComputer()
        : [new UriBuilder { Host = $"{serverSettings.ListenAddress}" }.Host];

    /// <summary>
    /// Returns the IP addresses of this computer. Addresses in networks with a gateway come first, since a virtual network, which has none, is hardly
    /// the school's.
    /// </summary>
    static IEnumerable<string> AddressesOfThisComputer() =>
        NetworkInterface
            .GetAllNetworkInterfaces()
            .Where(network =>
                network.OperationalStatus == OperationalStatus.Up && network.NetworkInterfaceType != NetworkInterfaceType.Loopback
            )
            .Select(network => network.GetIPProperties())
            .OrderByDescending(properties => properties.GatewayAddresses.Count > 0)
            .SelectMany(properties => properties.UnicastAddresses)
            .Where(address => address.Address.AddressFamily == AddressFamily.InterNetwork)
            .Select(address => $"{address.Address}")
            .DefaultIfEmpty("127.0.0.1");

    public static string PathIn(string dataFolder) => Path.Combine(dataFolder, "for-programs", "settings.json");

    /// <summary>
    /// Whether the keys that encrypt passwords have changed, such as after they were lost. Nobody can sign in with a program that has an older
    /// file.
    /// </summary>
    public bool HasNewKeys { get; private set; }

    /// <summary>Returns the first password key in an earlier settings file for programs; null if the file can't be read or has no key.</summary>
    static string? ReadFirstKey(string file)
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
    /// Writes the settings file for programs, and returns its path. All users may read the file, since it is copied to every computer of the school.
    /// On the server's computer, the permissions of the folder protect the keys in the file.
    /// </summary>
    public string Write()
    {
        var values = new Dictionary<string, string> { ["VersionServiceAddress"] = Addresses[0] };
        if (serverSettings.HasSelfSignedCertificate)
            values["ServerFingerprint"] = certificate!.GetCertHashString(HashAlgorithmName.SHA256);
        values["RememberLogins"] = "0"; // programs don't stay signed in, since the next person at a school's computer is usually somebody else
        if (serverSettings.StaffUsers != "")
            values["StaffUsers"] = serverSettings.StaffUsers;
        if (serverSettings.Profile.SupportNumber is { Length: > 0 } phoneNumber)
            values["SupportNumber"] = phoneNumber;
        foreach (var (name, key) in ServerSettings.KeyNames.Zip(serverSettings.Keys))
            values[name] = key;
        var file = PathIn(serverSettings.DataFolder);
        HasNewKeys = File.Exists(file) && ReadFirstKey(file) != values[ServerSettings.KeyNames[0]];
        PrivateFile.WriteAtomically(file, JsonSerializer.SerializeToUtf8Bytes(values, SchoolJson.Default.DictionaryStringString));
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.GroupRead | UnixFileMode.OtherRead);
        return file;
    }
}
