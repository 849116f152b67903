using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Vantoq.Server;

/// <summary>The server by itself, for all programs of a school.</summary>
static class Program
{
    public static async Task<int> Main(string[] command)
    {
        try
        {
            var settings = new ServerSettings(command);
            if (settings.Copy is { } place) Console.WriteLine($"The school was copied to {SchoolCopy.Make(settings, place)}.");
            else await Serve(settings).ConfigureAwait(false);
            return 0;
        }
        catch (Exception e) when (e is FormatException or ArgumentException or InvalidDataException or IOException or UnauthorizedAccessException
            or CryptographicException or SchoolFileException or Refusal)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
    }

    static async Task Serve(ServerSettings settings)
    {
        using var log = new LogLines(settings.Log);
        void Tell(string text)
        {
            Console.Error.WriteLine(text);
            log.Write(text);
        }
        // Whoever reads holds a thread, and it takes seconds until there are more: short requests would wait for long ones.
        ThreadPool.GetMinThreads(out _, out var others);
        ThreadPool.SetMinThreads(64, others);
        var keys = settings.Keys;
        AesEncryption.UseKeys(keys[0], keys[1], keys[2], keys[3]);
        if (settings.HasOwnCertificate) Certificates.MakeOwn(settings.Certificate!);
        var isDemonstration = !SchoolFile.IsIn(settings.DataFolder) && settings.Administrator is not { Length: > 0 };
        var encryption = settings.Certificate is { } pem ? Certificates.Read(pem) : null;
        var way = new WayForPrograms(settings, encryption?.ServerCertificate);
        var hosting = new Hosting
        {
            Address = settings.Address, Encryption = encryption, Administrator = FirstAdministrator(settings), BeginsAnew = false, QuestionStaff = settings.StaffUsers,
            Mail = settings.Mail(way.Addresses[0]), Profile = settings.Profile,
        };
        await using var server = await SchoolServer.Start(settings.DataFolder, SchoolContent.Find(AppContext.BaseDirectory), settings.Port, Tell, hosting: hosting).ConfigureAwait(false);

        var ended = Ended(); // whoever reads that it runs may end it at once
        var file = way.Write();
        Console.WriteLine($"""
            The school's server runs at {string.Join(" and ", way.Addresses)}.
            Programs find it with this file in their folder: {file}
            Ctrl+C ends the server.
            """);
        if (isDemonstration) Console.WriteLine($"""
            The demonstration school was made, whose passwords everybody knows. For a school of your own, end the server,
            remove {SchoolFile.In(settings.DataFolder)}, and start again with --Administrator NAME.
            """);
        await ended.ConfigureAwait(false);
        Console.WriteLine("The server has ended.");
    }

    /// <summary>Only a new school needs one. The password is typed, so that it stands in no file.</summary>
    static FirstAdministrator? FirstAdministrator(ServerSettings settings)
    {
        if (settings.Administrator is not { Length: > 0 } name || SchoolFile.IsIn(settings.DataFolder)) return null;
        var password = Console.IsInputRedirected ? Console.ReadLine() : TypedTwice($"A password for {name}, which isn't shown: ");
        return string.IsNullOrEmpty(password) ? throw new FormatException($"{name} needs a password: type it at the first start.")
            : new(settings.SchoolName, name, AesEncryption.Encrypt(password));
    }
    static string TypedTwice(string question)
    {
        while (true)
        {
            var (first, second) = (TypedUnseen(question), TypedUnseen("Once more: "));
            if (first == second) return first;
            Console.WriteLine("These were two different ones.");
        }
    }
    static string TypedUnseen(string question)
    {
        Console.Write(question);
        var typed = "";
        for (ConsoleKeyInfo key; (key = Console.ReadKey(intercept: true)).Key != ConsoleKey.Enter;)
            if (key.Key == ConsoleKey.Backspace) typed = typed[..^Math.Min(1, typed.Length)];
            else if (!char.IsControl(key.KeyChar)) typed += key.KeyChar;
        Console.WriteLine();
        return typed;
    }

    /// <summary>Waits until somebody or the system wants the server to end; its school is then left whole in its file.</summary>
    static async Task Ended()
    {
        var ended = new TaskCompletionSource();
        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            ended.TrySetResult();
        }
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var closed = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
        await ended.Task.ConfigureAwait(false);
    }
}
