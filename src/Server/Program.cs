using System.Globalization;
using System.Net;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Vantoq.Server;

/// <summary>The server by itself, for all programs of a school.</summary>
static class Program
{
    public static async Task<int> Main(string[] command)
    {
        // a computer in Saudi Arabia would write the years of its own calendar into logs and names of copies
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        if (OperatingSystem.IsWindows())
            Console.OutputEncoding = Encoding.UTF8; // otherwise an Arabic folder's name is "????" in its consoles
        try
        {
            var settings = new ServerSettings(command);
            if (settings.Copy is { } place)
                Console.WriteLine($"The school was copied to {SchoolBackup.Make(settings, place)}.");
            else if (settings.NewPassword is { } name)
                GivePassword(settings, name);
            else if (settings.Rights is { } file)
                Rights.Write(file);
            else
                await Serve(settings).ConfigureAwait(false);
            return 0;
        }
        catch (Exception e) when (SaysWhatToDo(e))
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }

    static bool SaysWhatToDo(Exception e) =>
        e is FormatException or ArgumentException or InvalidDataException or IOException or UnauthorizedAccessException
        || e is CryptographicException or SqliteException or SchoolDatabaseException or Refusal;

    static void UseKeys(ServerSettings settings)
    {
        var keys = settings.Keys;
        AesEncryption.UseKeys(keys[0], keys[1], keys[2], keys[3]);
    }

    static void GivePassword(ServerSettings settings, string name)
    {
        using var school = new ExistingSchool(settings);
        Console.WriteLine($"{school.GivePassword(name, PasswordPrompt.Ask)} has a new password, and is signed out everywhere.");
    }

    static async Task Serve(ServerSettings settings)
    {
        using var log = new LogLines(settings.Log);
        void Tell(string text)
        {
            try
            {
                Console.Error.WriteLine(text);
            }
            catch (IOException) { } // a terminal that was closed takes nothing any more; the log does
            log.Write(text);
        }
        // Every read holds a thread, and the pool takes seconds to add more: short requests would wait for long ones.
        ThreadPool.GetMinThreads(out _, out var others);
        ThreadPool.SetMinThreads(64, others);
        UseKeys(settings);
        if (settings.HasSelfSignedCertificate)
            Certificates.CreateSelfSigned(settings.Certificate!);
        var isDemonstration = !SchoolDatabase.ExistsIn(settings.DataFolder) && settings.Administrator is not { Length: > 0 };
        var encryption = settings.Certificate is { } pem ? Certificates.Read(pem) : null;
        var clientSettings = new ClientSettings(settings, encryption?.ServerCertificate);
        var hosting = new Hosting
        {
            Address = settings.Address,
            Encryption = encryption,
            Administrator = FirstAdministrator(settings),
            ReplacesDamagedSchool = false,
            QuestionStaff = settings.StaffUsers,
            Mail = settings.Mail(clientSettings.Addresses[0]),
            LoginProviders = settings.LoginProviders,
            Profile = settings.Profile,
        };
        await using var server = await SchoolServer
            .Start(settings.DataFolder, SchoolContent.Find(AppContext.BaseDirectory), settings.Port, Tell, hosting: hosting)
            .ConfigureAwait(false);

        var ended = Ended(); // before the greeting, since whoever reads that may end the server at once
        Greet(settings, clientSettings, isDemonstration, Tell);
        await ended.ConfigureAwait(false);
    }

    /// <summary>Tells whoever has started the server what to do next.</summary>
    static void Greet(ServerSettings settings, ClientSettings clientSettings, bool isDemonstration, Action<string> tell)
    {
        var file = clientSettings.Write();
        Console.WriteLine(
            $"""
            The school's server runs at {string.Join(" and ", clientSettings.Addresses)}.
            Programs find it with this file in their folder: {file}
            The school goes by this computer's clock: {SchoolClock.Now:yyyy-MM-dd HH:mm}, time zone {TimeZoneInfo.Local.Id}.
            Ctrl+C ends the server, and so does closing this window.
            """
        );
        if (clientSettings.HasNewKeys)
            tell(
                $"The keys under which passwords travel have changed. Copy {file} to every computer of the school again: until then nobody can sign in there."
            );
        foreach (var hint in Hints(settings))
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

    /// <summary>Only a new school needs one. The password is typed, so that it stands in no file.</summary>
    static FirstAdministrator? FirstAdministrator(ServerSettings settings)
    {
        if (settings.Administrator is not { Length: > 0 } name || SchoolDatabase.ExistsIn(settings.DataFolder))
            return null;
        return new(settings.SchoolName, name, PasswordPrompt.Ask(name));
    }

    /// <summary>Hints about settings that have no effect, or perhaps not the one that was meant.</summary>
    static IEnumerable<string> Hints(ServerSettings settings)
    {
        if (settings.Keep() is { } file)
            yield return $"Later starts need {settings.NeededAgain ?? "no settings"} behind the command: what else stood there is kept in {file}.";
        foreach (var word in settings.Unknown)
            yield return $"\"{word}\" in {Path.Combine(settings.DataFolder, ServerSettings.FileName)} is no setting, and changes nothing.";
        if (IPAddress.IsLoopback(settings.Address))
            yield return "Only programs on this computer reach it. For a whole school, start it with --Address 0.0.0.0.";
        if (settings.LacksAddressForProviders)
            yield return "Nobody can sign in through Facebook or Apple yet: PublicAddress must be an https address with a name, such as https://school.example.org:8443.";
        if (settings.Administrator is not { Length: > 0 } name)
            yield break;
        using var school = new ExistingSchool(settings);
        if (!school.Administrators.Contains(name, StringComparer.OrdinalIgnoreCase))
            yield return $"{name} wasn't made an administrator, since the school was there already. {school.WhoAdministers} --NewPassword NAME lets one in who forgot the password.";
    }

    /// <summary>A task that ends when the user or the system asks the server to stop, so that it can close the school's file in order.</summary>
    static Task Ended()
    {
        var ended = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        void End(PosixSignalContext signal)
        {
            // whoever presses Ctrl+C once more doesn't want to wait, but a terminal that is closed tells it twice by itself
            signal.Cancel = ended.TrySetResult() || signal.Signal != PosixSignal.SIGINT;
            // Windows ends a program whose window was closed as soon as this returns; the server is faster than Windows is patient
            if (OperatingSystem.IsWindows() && signal.Signal != PosixSignal.SIGINT)
                Thread.Sleep(Timeout.Infinite);
        }
        PosixSignal[] ending = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
        signals = [.. ending.Select(signal => PosixSignalRegistration.Create(signal, End))];
        return ended.Task;
    }

    /// <summary>Kept in a field, since signals are only handled until their registration is garbage-collected.</summary>
    static PosixSignalRegistration[] signals = [];
}
