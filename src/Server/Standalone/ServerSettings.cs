using System.Net;
using System.Text.Json;
using Microsoft.Extensions.Configuration;
using MimeKit;

namespace Vantoq.Server;

/// <summary>
/// The server's settings. They come from "settings.json" in the program's folder, from "settings.json" in the data folder, from environment variables
/// such as VANTOQ_Port, and from the command line. Each source overrides the sources before it.
/// </summary>
sealed class ServerSettings
{
    public const string FileName = "settings.json",
        CertificateFileName = "certificate.pem";

    /// <summary>The names of the settings for the keys that encrypt passwords. Programs' own settings use the same names.</summary>
    public static readonly string[] KeyNames = ["Key", "IV", "Key2", "IV2"];
    static readonly string[] settingNames =
    [
        .. "Address Port DataFolder Administrator SchoolName Certificate Log Copy NewPassword Rights StaffUsers".Split(' '),
        .. "MailHost MailPort MailUser MailPassword MailSender HelpAddress PublicAddress".Split(' '),
        .. LoginProviderSettingsReader.Names,
        .. ProfileSettingsReader.Names,
        .. KeyNames,
    ];

    static string ApplicationDataFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>The names of settings that aren't saved, since they are for a single start, or are needed to find the saved settings.</summary>
    static readonly string[] unsavedNames = ["DataFolder", "Administrator", "SchoolName", "Copy", "NewPassword", "Rights", "Maintenance"];
    readonly IConfiguration configuration,
        commandLine;

    public ServerSettings(string[] args)
    {
        IConfiguration ReadConfiguration(params string[] folders)
        {
            var builder = new ConfigurationBuilder();
            foreach (var folder in folders)
                builder.AddJsonFile(Path.GetFullPath(Path.Combine(folder, FileName)), optional: true);
            try
            {
                return builder.AddEnvironmentVariables("VANTOQ_").AddCommandLine(args).Build();
            }
            catch (InvalidDataException e) when (e.GetBaseException() is JsonException jsonError)
            {
                throw new FormatException(
                    $"{e.Message} Look at line {jsonError.LineNumber + 1}: {jsonError.Message.Split(" LineNumber")[0]}",
                    e
                );
            }
        }
        if (FindUnknownWord(args) is { } unknownWord)
            throw new FormatException(
                $"\"{unknownWord}\" isn't understood. Write --Name value, with one of these names: {string.Join(", ", settingNames)}."
            );
        DataFolder = Path.GetFullPath(
            ReadConfiguration(AppContext.BaseDirectory)["DataFolder"] ?? Path.Combine(ApplicationDataFolder, "VantoqServer")
        );
        configuration = ReadConfiguration(AppContext.BaseDirectory, DataFolder);
        commandLine = new ConfigurationBuilder().AddCommandLine(args).Build();
    }

    /// <summary>
    /// Saves the settings from the command line in the data folder, so that later starts use them, too. Returns the file's path, or null if there
    /// is nothing to save or the file exists already.
    /// </summary>
    public string? SaveCommandLine()
    {
        var file = Path.Combine(DataFolder, FileName);
        var savedValues = settingNames
            .Except(unsavedNames)
            .Where(name => commandLine[name] != null)
            .ToDictionary(name => name, name => commandLine[name]!);
        if (savedValues.Count == 0 || File.Exists(file))
            return null;
        PrivateFile.WriteAtomically(file, JsonSerializer.SerializeToUtf8Bytes(savedValues, SchoolJson.Default.DictionaryStringString));
        return file;
    }

    /// <summary>
    /// The command line that later starts still need; null if they need none. The data folder has to be named again, since it contains the saved
    /// settings.
    /// </summary>
    public string? ArgumentsOfNextStart => commandLine["DataFolder"] == null ? null : $"only --DataFolder \"{DataFolder}\"";

    /// <summary>
    /// Returns the first word on the command line that is no setting, or null. A typing mistake must not be ignored, since the server would start
    /// with other settings than the user wanted.
    /// </summary>
    static string? FindUnknownWord(string[] args)
    {
        for (int i = 0; i < args.Length; i++)
        {
            var word = args[i];
            var name = word.Split('=')[0];
            var isKnown =
                name.StartsWith("--", StringComparison.Ordinal) && settingNames.Contains(name[2..], StringComparer.OrdinalIgnoreCase);
            if (!isKnown || name == word && ++i == args.Length)
                return word;
        }
        return null;
    }

    /// <summary>Names in the data folder's settings file that are no settings, mostly typing mistakes.</summary>
    public IEnumerable<string> UnknownNames =>
        new ConfigurationBuilder()
            .AddJsonFile(Path.Combine(DataFolder, FileName), optional: true)
            .Build()
            .GetChildren()
            .Select(entry => entry.Key)
            .Except(settingNames, StringComparer.OrdinalIgnoreCase);

    public string DataFolder { get; }

    /// <summary>
    /// Returns the full path of a file that a setting names, or null. A relative path begins in the data folder, since the next start may have
    /// another working directory.
    /// </summary>
    string? PathSettingOf(string name) =>
        configuration[name] is { Length: > 0 } file ? Path.GetFullPath(Path.Combine(DataFolder, file)) : null;

    public string LogFile => PathSettingOf("Log") ?? Path.Combine(DataFolder, "server.log");
    public string? BackupFolder => configuration["Copy"];

    /// <summary>The user name of an account that gets a new password, because the old one was forgotten.</summary>
    public string? AccountForNewPassword => configuration["NewPassword"];

    /// <summary>The file for the table of who may call which script.</summary>
    public string? RightsTableFile => configuration["Rights"];

    /// <summary>The network address at which the server listens. By default, only this computer can connect.</summary>
    public IPAddress ListenAddress =>
        configuration["Address"] is not { } text ? IPAddress.Loopback
        : IPAddress.TryParse(text, out var address) ? address
        : throw new FormatException($"Address is \"{text}\", but must be this computer's address, or 0.0.0.0 for all that it has.");
    public int Port => ReadPort("Port", 8443);

    int ReadPort(string name, int defaultPort) =>
        configuration[name] is not { } text ? defaultPort
        : ushort.TryParse(text, out var port) && port > 0 ? port
        : throw new FormatException($"{name} is \"{text}\", but must be a number from 1 to 65535.");

    /// <summary>
    /// The file with the certificate for encrypted connections. Null if there is none, which is only allowed for connections on this computer.
    /// </summary>
    public string? CertificateFile =>
        PathSettingOf("Certificate") ?? (IPAddress.IsLoopback(ListenAddress) ? null : Path.Combine(DataFolder, CertificateFileName));

    /// <summary>Whether the server creates its certificate itself.</summary>
    public bool HasSelfSignedCertificate => CertificateFile != null && PathSettingOf("Certificate") == null;

    public string[] Keys =>
        configuration[KeyNames[0]] == null ? SchoolKeys.ReadOrReplace(DataFolder) : [.. KeyNames.Select(name => configuration[name] ?? "")];

    /// <summary>The people who maintain the question bank: user names or ids, separated by commas.</summary>
    public string StaffUsers => configuration["StaffUsers"] ?? "";

    public SchoolProfile Profile => ProfileSettingsReader.Read(configuration, DataFolder);

    /// <summary>The path of the school's logo as it stands in the settings, unchecked: a backup is made even if the file is missing.</summary>
    public string LogoSetting => configuration["Logo"] ?? "";

    /// <summary>
    /// The settings for signing in through Facebook or Apple; null if there are none, or if the server has no public https address.
    /// </summary>
    public LoginProviderSettings? LoginProviders => LoginProviderSettingsReader.Read(configuration, PublicAddress, DataFolder);

    /// <summary>The path of Apple's key file as it stands in the settings, unchecked: a backup is made even if the file is missing.</summary>
    public string AppleKeyFile => configuration["AppleKeyFile"] ?? "";
    public bool LacksAddressForProviders =>
        LoginProviderSettingsReader.HasAny(configuration) && !LoginProviderSettingsReader.IsUsableAddress(PublicAddress);

    /// <summary>Returns the settings for sending emails; null if no mail server is set.</summary>
    /// <param name="serverUrl">The address at which programs reach this server. Links in emails also use it, unless a public address is set.</param>
    public MailSettings? ReadMailSettings(string serverUrl) =>
        configuration["MailHost"] is not { Length: > 0 } host
            ? null
            : new()
            {
                Host = host,
                Port = ReadPort("MailPort", 587),
                User = configuration["MailUser"] ?? "",
                Password = configuration["MailPassword"] ?? "",
                HelpAddress = HelpAddress,
                SenderAddress = MailSender,
                ServerAddress = PublicAddress is { } address ? address + SchoolServer.BasePath : serverUrl,
            };

    string HelpAddress =>
        configuration["HelpAddress"] is not { Length: > 0 } address ? ""
        : MailboxAddress.TryParse(address, out _) ? address
        : throw new FormatException($"HelpAddress is \"{address}\", but must be a single address, such as help@example.org.");

    string MailSender =>
        configuration["MailSender"] is { } sender && MailboxAddress.TryParse(sender, out _)
            ? sender
            : throw new FormatException("MailSender must say from which address mails come, such as school@example.org.");

    string? PublicAddress =>
        configuration["PublicAddress"]?.TrimEnd('/') is not { } text ? null
        : Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" ? text
        : throw new FormatException($"PublicAddress is \"{text}\", but must be an address such as https://school.example.org:8443.");

    /// <summary>The user name of a new school's first administrator.</summary>
    public string? FirstAdministratorName => configuration["Administrator"]?.Trim();
    public string? SchoolName => configuration["SchoolName"]?.Trim();
}
