using System.Net;
using System.Text.Json;
using Microsoft.Extensions.Configuration;
using MimeKit;

namespace Vantoq.Server;

/// <summary>
/// The server's settings: "settings.json" beside it, then one in its data folder, then environment variables "VANTOQ_" + name, then the command line. The
/// later one wins.
/// </summary>
sealed class ServerSettings
{
    public const string FileName = "settings.json",
        CertificateName = "certificate.pem";

    /// <summary>The keys of the password cipher. Programs' settings have the same names for them.</summary>
    public static readonly string[] KeyNames = ["Key", "IV", "Key2", "IV2"];
    static readonly string[] names =
    [
        .. "Address Port DataFolder Administrator SchoolName Certificate Log Copy NewPassword Rights StaffUsers".Split(' '),
        .. "MailHost MailPort MailUser MailPassword MailSender HelpAddress PublicAddress".Split(' '),
        .. LoginProviderSettingsReader.Names,
        .. ProfileSettings.Names,
        .. KeyNames,
    ];

    static string HomeFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>Settings that aren't saved: they are needed only once, or to find the file with the others.</summary>
    static readonly string[] passing = ["DataFolder", "Administrator", "SchoolName", "Copy", "NewPassword", "Rights", "Maintenance"];
    readonly IConfiguration values,
        ofCommand;

    public ServerSettings(string[] command)
    {
        IConfiguration Read(params string[] folders)
        {
            var builder = new ConfigurationBuilder();
            foreach (var folder in folders)
                builder.AddJsonFile(Path.GetFullPath(Path.Combine(folder, FileName)), optional: true);
            try
            {
                return builder.AddEnvironmentVariables("VANTOQ_").AddCommandLine(command).Build();
            }
            catch (InvalidDataException e) when (e.GetBaseException() is JsonException slip)
            {
                throw new FormatException($"{e.Message} Look at line {slip.LineNumber + 1}: {slip.Message.Split(" LineNumber")[0]}", e);
            }
        }
        if (NotUnderstood(command) is { } word)
            throw new FormatException(
                $"\"{word}\" isn't understood. Write --Name value, with one of these names: {string.Join(", ", names)}."
            );
        DataFolder = Path.GetFullPath(Read(AppContext.BaseDirectory)["DataFolder"] ?? Path.Combine(HomeFolder, "VantoqServer"));
        values = Read(AppContext.BaseDirectory, DataFolder);
        ofCommand = new ConfigurationBuilder().AddCommandLine(command).Build();
    }

    /// <summary>
    /// Saves the command line's settings in the data folder, so that the next start, perhaps by the computer itself, is the same. Returns the file, or null:
    /// a file that is there already isn't changed.
    /// </summary>
    public string? Keep()
    {
        var file = Path.Combine(DataFolder, FileName);
        var kept = names.Except(passing).Where(name => ofCommand[name] != null).ToDictionary(name => name, name => ofCommand[name]!);
        if (kept.Count == 0 || File.Exists(file))
            return null;
        PrivateFile.Replace(file, JsonSerializer.SerializeToUtf8Bytes(kept, SchoolJson.Default.DictionaryStringString));
        return file;
    }

    /// <summary>What later starts still need on the command line: the settings file can't say where it lies itself.</summary>
    public string? NeededAgain => ofCommand["DataFolder"] == null ? null : $"only --DataFolder \"{DataFolder}\"";

    /// <summary>The first word on the command line that is no setting. If typing mistakes were ignored, another server would start than was meant.</summary>
    static string? NotUnderstood(string[] command)
    {
        for (int i = 0; i < command.Length; i++)
        {
            var word = command[i];
            var name = word.Split('=')[0];
            var isKnown = name.StartsWith("--", StringComparison.Ordinal) && names.Contains(name[2..], StringComparer.OrdinalIgnoreCase);
            if (!isKnown || name == word && ++i == command.Length)
                return word;
        }
        return null;
    }

    /// <summary>Names in the data folder's file that are no settings, mostly typing mistakes.</summary>
    public IEnumerable<string> Unknown =>
        new ConfigurationBuilder()
            .AddJsonFile(Path.Combine(DataFolder, FileName), optional: true)
            .Build()
            .GetChildren()
            .Select(one => one.Key)
            .Except(names, StringComparer.OrdinalIgnoreCase);

    public string DataFolder { get; }

    /// <summary>The path of a file that a setting names. It begins in the data folder, since the next start may have another working directory.</summary>
    string? FileIn(string name) => values[name] is { Length: > 0 } file ? Path.GetFullPath(Path.Combine(DataFolder, file)) : null;

    public string Log => FileIn("Log") ?? Path.Combine(DataFolder, "server.log");
    public string? Copy => values["Copy"];

    /// <summary>Whose password was forgotten.</summary>
    public string? NewPassword => values["NewPassword"];

    /// <summary>Where a table of who may do what is wanted.</summary>
    public string? Rights => values["Rights"];

    /// <summary>The address to listen at. Unless it is set, only this computer can connect.</summary>
    public IPAddress Address =>
        values["Address"] is not { } text ? IPAddress.Loopback
        : IPAddress.TryParse(text, out var address) ? address
        : throw new FormatException($"Address is \"{text}\", but must be this computer's address, or 0.0.0.0 for all that it has.");
    public int Port => PortOf("Port", 8443);

    int PortOf(string name, int usual) =>
        values[name] is not { } text ? usual
        : ushort.TryParse(text, out var port) && port > 0 ? port
        : throw new FormatException($"{name} is \"{text}\", but must be a number from 1 to 65535.");

    /// <summary>The file with the certificate that encrypts connections; whatever leaves this computer needs one.</summary>
    public string? Certificate =>
        FileIn("Certificate") ?? (IPAddress.IsLoopback(Address) ? null : Path.Combine(DataFolder, CertificateName));

    /// <summary>The server makes its certificate itself.</summary>
    public bool HasSelfSignedCertificate => Certificate != null && FileIn("Certificate") == null;

    public string[] Keys => values[KeyNames[0]] == null ? SchoolKeys.Of(DataFolder) : [.. KeyNames.Select(name => values[name] ?? "")];

    /// <summary>Those who look after the stock of questions.</summary>
    public string StaffUsers => values["StaffUsers"] ?? "";

    public SchoolProfile Profile => ProfileSettings.Read(values, DataFolder);

    /// <summary>The setting as it stands, unchecked: a backup is made even if the file is missing.</summary>
    public string Logo => values["Logo"] ?? "";

    /// <summary>The settings for signing in through Facebook or Apple; null until they are there and this server has a public name.</summary>
    public LoginProviderSettings? LoginProviders => LoginProviderSettingsReader.Read(values, PublicAddress, DataFolder);

    /// <summary>The setting as it stands, unchecked: a backup is made even if the file is missing.</summary>
    public string AppleKeyFile => values["AppleKeyFile"] ?? "";
    public bool LacksAddressForProviders =>
        LoginProviderSettingsReader.AreNamed(values) && !LoginProviderSettingsReader.Suits(PublicAddress);

    /// <summary>The settings for sending mails; null until a mail server is named.</summary>
    /// <param name="reached">The address at which programs find this server. Links in mails lead there, too, unless a public address is set.</param>
    public MailSettings? Mail(string reached) =>
        values["MailHost"] is not { Length: > 0 } host
            ? null
            : new()
            {
                Host = host,
                Port = PortOf("MailPort", 587),
                User = values["MailUser"] ?? "",
                Password = values["MailPassword"] ?? "",
                HelpAddress = HelpAddress,
                Sender = MailSender,
                ServerAddress = PublicAddress is { } address ? address + SchoolServer.BasePath : reached,
            };

    string HelpAddress =>
        values["HelpAddress"] is not { Length: > 0 } help ? ""
        : MailboxAddress.TryParse(help, out _) ? help
        : throw new FormatException($"HelpAddress is \"{help}\", but must be a single address, such as help@example.org.");

    string MailSender =>
        values["MailSender"] is { } sender && MailboxAddress.TryParse(sender, out _)
            ? sender
            : throw new FormatException("MailSender must say from which address mails come, such as school@example.org.");

    string? PublicAddress =>
        values["PublicAddress"]?.TrimEnd('/') is not { } text ? null
        : Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" ? text
        : throw new FormatException($"PublicAddress is \"{text}\", but must be an address such as https://school.example.org:8443.");

    /// <summary>The user name of a new school's first administrator.</summary>
    public string? Administrator => values["Administrator"]?.Trim();
    public string? SchoolName => values["SchoolName"]?.Trim();
}
