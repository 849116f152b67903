using System.Globalization;
using System.Net;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Vantoq.Server;

/// <summary>The stand-alone server, for all computers of a school.</summary>
static class Program
{
    public static async Task<int> Main(string[] args)
    {
        // the invariant culture, since a computer in Saudi Arabia would write years of the Islamic calendar into logs and file names
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        if (OperatingSystem.IsWindows())
            Console.OutputEncoding = Encoding.UTF8; // without UTF-8, the Windows console shows Arabic folder names as "????"
        try
        {
            var settings = new ServerSettings(args);
            if (settings.BackupFolder is { } backupFolder)
                Console.WriteLine($"The school was copied to {SchoolBackup.Create(settings, backupFolder)}.");
            else if (settings.AccountForNewPassword is { } accountName)
                SetPassword(settings, accountName);
            else if (settings.RightsTableFile is { } rightsTableFile)
                RightsTable.Write(rightsTableFile);
            else
                await Serve(settings).ConfigureAwait(false);
            return 0;
        }
        catch (Exception e) when (IsExpectedError(e))
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }

    static bool IsExpectedError(Exception e) =>
        e is FormatException or ArgumentException or InvalidDataException or IOException or UnauthorizedAccessException
        || e is CryptographicException or SqliteException or SchoolDatabaseException or RequestRefusedException;

    static void UseKeys(ServerSettings settings)
    {
        var keys = settings.Keys;
        AesEncryption.UseKeys(keys[0], keys[1], keys[2], keys[3]);
    }

    static void SetPassword(ServerSettings settings, string accountName)
    {
        using var school = new ExistingSchool(settings);
        Console.WriteLine($"{school.SetPassword(accountName, PasswordPrompt.Ask)} has a new password, and is signed out everywhere.");
    }

    static async Task Serve(ServerSettings settings)
    {
        using var log = new RotatingLogFile(settings.LogFile);
        void Log(string text)
        {
            try
            {
                Console.Error.WriteLine(text);
            }
            catch (IOException) { } // if the terminal was closed, the text still goes into the log
            log.Write(text);
        }
        // up to 64 threads are created without delay, since each read of the database blocks a thread
        ThreadPool.GetMinThreads(out _, out var completionPortThreads);
        ThreadPool.SetMinThreads(64, completionPortThreads);
        UseKeys(settings);
        if (settings.HasSelfSignedCertificate)
            Certificates.CreateSelfSigned(settings.CertificateFile!);
        var isDemonstration = !SchoolDatabase.ExistsIn(settings.DataFolder) && settings.FirstAdministratorName is not { Length: > 0 };
        var httpsOptions = settings.CertificateFile is { } certificateFile ? Certificates.Read(certificateFile) : null;
        var clientSettings = new ClientSettings(settings, httpsOptions?.ServerCertificate);
        var serverOptions = new ServerOptions
        {
            ListenAddress = settings.ListenAddress,
            HttpsOptions = httpsOptions,
            Administrator = AskForFirstAdministrator(settings),
            ReplacesDamagedSchool = false,
            QuestionStaff = settings.StaffUsers,
            Mail = settings.ReadMailSettings(clientSettings.Addresses[0]),
            LoginProviders = settings.LoginProviders,
            Profile = settings.Profile,
        };
        await using var server = await SchoolServer
            .Start(
                settings.DataFolder,
                SchoolContent.FindContentFolder(AppContext.BaseDirectory),
                settings.Port,
                Log,
                options: serverOptions
            )
            .ConfigureAwait(false);

        var shutdownSignal = WaitForShutdownSignal(); // listens before the instructions appear, since whoever reads them may stop the server at once
        PrintInstructions(settings, clientSettings, isDemonstration, Log);
        await shutdownSignal.ConfigureAwait(false);
    }

    /// <summary>Prints how programs find the server, and what to do next.</summary>
    static void PrintInstructions(ServerSettings settings, ClientSettings clientSettings, bool isDemonstration, Action<string> log)
    {
        var clientSettingsFile = clientSettings.Write();
        Console.WriteLine(
            $"""
            The school's server runs at {string.Join(" and ", clientSettings.Addresses)}.
            Programs find it with this file in their folder: {clientSettingsFile}
            The school goes by this computer's clock: {SchoolClock.Now:yyyy-MM-dd HH:mm}, time zone {TimeZoneInfo.Local.Id}.
            Ctrl+C ends the server, and so does closing this window.
            """
        );
        if (clientSettings.HasNewKeys)
            log(
                $"The keys under which passwords travel have changed. Copy {clientSettingsFile} to every computer of the school again: until then nobody can sign in there."
            );
        foreach (var hint in FindSettingsHints(settings))
            Console.WriteLine(hint);
        if (isDemonstration)
            Console.WriteLine(
                $"""
                The demonstration school was made, whose passwords everybody knows. For a school of your own, end the server,
                remove {SchoolDatabase.FileNamesIn(settings.DataFolder)},
                and start again with --Administrator NAME.
                """
            );
    }

    /// <summary>
    /// Asks for the password of a new school's first administrator, so that the password isn't saved in a settings file. Returns null if no name is
    /// set, or if the school exists already.
    /// </summary>
    static FirstAdministrator? AskForFirstAdministrator(ServerSettings settings)
    {
        if (settings.FirstAdministratorName is not { Length: > 0 } name || SchoolDatabase.ExistsIn(settings.DataFolder))
            return null;
        return new(settings.SchoolName, name, PasswordPrompt.Ask(name, AccountType.Administrator));
    }

    /// <summary>
    /// Saves the settings from the command line for later starts. Returns a hint about this, and hints about settings that have no effect, or
    /// probably not the effect that the user expects.
    /// </summary>
    static IEnumerable<string> FindSettingsHints(ServerSettings settings)
    {
        if (settings.SaveCommandLine() is { } savedSettingsFile)
            yield return $"Later starts need {settings.ArgumentsOfNextStart ?? "no settings"} behind the command: what else stood there is kept in {savedSettingsFile}.";
        foreach (var unknownName in settings.UnknownNames)
            yield return $"\"{unknownName}\" in {Path.Combine(settings.DataFolder, ServerSettings.FileName)} is no setting, and changes nothing.";
        if (IPAddress.IsLoopback(settings.ListenAddress))
            yield return "Only programs on this computer reach it. For a whole school, start it with --Address 0.0.0.0.";
        if (settings.LacksAddressForProviders)
            yield return "Nobody can sign in through Facebook or Apple yet: PublicAddress must be an https address with a name, such as https://school.example.org:8443.";
        if (settings.FirstAdministratorName is not { Length: > 0 } name)
            yield break;
        using var school = new ExistingSchool(settings);
        if (!school.Administrators.Contains(name, StringComparer.OrdinalIgnoreCase))
            yield return $"{name} wasn't made an administrator, since the school was there already. {school.ListOfAdministrators} --NewPassword NAME lets one in who forgot the password.";
    }

    /// <summary>Returns a task that ends when the user or the system asks the server to stop, so that it can close the database properly.</summary>
    static Task WaitForShutdownSignal()
    {
        var received = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        void OnSignal(PosixSignalContext signal)
        {
            // a second Ctrl+C ends the process at once. Other signals don't, since a closing terminal sends its signal twice.
            signal.Cancel = received.TrySetResult() || signal.Signal != PosixSignal.SIGINT;
            // when the server's window is closed, Windows ends the process as soon as this method returns. So the method doesn't return then, and the
            // process ends when the server has closed.
            if (OperatingSystem.IsWindows() && signal.Signal != PosixSignal.SIGINT)
                Thread.Sleep(Timeout.Infinite);
        }
        PosixSignal[] handledSignals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
        signalRegistrations = [.. handledSignals.Select(signal => PosixSignalRegistration.Create(signal, OnSignal))];
        return received.Task;
    }

    /// <summary>The handlers of the system's signals. They are kept in a field, since garbage collection would remove them.</summary>
    static PosixSignalRegistration[] signalRegistrations = [];
}
