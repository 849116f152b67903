/*
 * Runs a small SMTP server on the loopback address, so that a test can read the mails that the
 * program sends. The constructor starts listening and the accept loop; Settings then tells the
 * program where to connect. Talk answers a client's commands line by line and leaves the body
 * after DATA to Take, which parses it and adds it to the shared list. Mail polls that list until
 * enough mails are there. Dispose closes the listener, which also ends the accept loop.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using MimeKit;
using Vantoq.Server;

namespace Vantoq.Tests;

/// <summary>A mail server on this computer: takes every mail, and shows them to the test.</summary>
sealed class TinyMailServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port, which Settings reads after the start.
    /// </summary>
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    /// <summary>
    /// Locked for reading and writing, because connections add mails on other threads than the
    /// test's.
    /// </summary>
    readonly List<MimeMessage> mails = [];

    /// <summary>If set, the server refuses mails with this reply.</summary>
    public volatile string Refusal = "";

    /// <summary>Refuses only mails to addresses that contain this text.</summary>
    public volatile string Refused = "";

    /// <summary>The user name and the password of the last sender who gave some.</summary>
    public volatile string SignedIn = "";

    public TinyMailServer()
    {
        listener.Start();
        Task.Run(Serve); // on another thread, as a test can block the window's thread while it waits for a mail
    }

    public MailSettings Settings =>
        new()
        {
            Host = "127.0.0.1",
            Port = ((IPEndPoint)listener.LocalEndpoint).Port,
            Sender = "Oak School <school@oak.example>",
            User = "oak",
            Password = "secret!",
            HelpAddress = "help@oak.example",
        };
    public IReadOnlyList<MimeMessage> Mails
    {
        get
        {
            lock (mails)
                return [.. mails];
        }
    }

    /// <summary>Waits until the given number of mails have come, and returns the newest.</summary>
    public async Task<MimeMessage> Mail(int number)
    {
        // Gives up after 200 pauses of 50 ms, about ten seconds. The number counts from the
        // server's start, and a surplus fails too: Mail(2) throws if three mails are there.
        for (int tries = 0; tries < 200 && Mails.Count < number; tries++)
            await Task.Delay(50);
        return Mails.Count == number ? Mails[^1] : throw new InvalidOperationException($"There are {Mails.Count} mails, not {number}.");
    }

    public static string Link(MimeMessage mail) =>
        mail.TextBody!.Split('\n').Select(line => line.Trim()).Single(line => line.StartsWith("http", StringComparison.Ordinal));

    async Task Serve()
    {
        while (true)
            try
            {
                // Not awaited, so that another client can connect during this conversation.
                _ = Talk(await listener.AcceptTcpClientAsync());
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException)
            {
                return;
            }
    }

    async Task Talk(TcpClient client)
    {
        using var line = client;
        using var reader = new StreamReader(line.GetStream(), Encoding.Latin1);
        await using var writer = new StreamWriter(line.GetStream(), Encoding.Latin1) { NewLine = "\r\n", AutoFlush = true };
        await writer.WriteLineAsync("220 tiny");
        while (await reader.ReadLineAsync() is { } said)
            switch (said.Split(' ')[0].ToUpperInvariant())
            {
                case "EHLO":
                    await writer.WriteLineAsync("250-tiny\r\n250 AUTH PLAIN");
                    break;
                case "AUTH":
                    // The third word is Base64 of an optional identity, the user and the password,
                    // with a zero character before each of the last two: "\0oak\0secret!" becomes
                    // "oak secret!".
                    SignedIn = Encoding.UTF8.GetString(Convert.FromBase64String(said.Split(' ')[2])).Trim('\0').Replace('\0', ' ');
                    await writer.WriteLineAsync("235 welcome");
                    break;
                // A recipient that doesn't meet this condition gets to the default case and is
                // accepted.
                case "RCPT" when Refusal != "" && said.Contains(Refused):
                    await writer.WriteLineAsync($"{Refusal} {said}");
                    break;
                case "DATA":
                    await writer.WriteLineAsync("354 go on");
                    // Must read up to the final dot, or the mail's lines would be taken for
                    // commands. The mail is in the list before the client hears "250 taken".
                    await Take(reader);
                    await writer.WriteLineAsync("250 taken");
                    break;
                case "QUIT":
                    await writer.WriteLineAsync("221 bye");
                    return;
                default:
                    await writer.WriteLineAsync("250 fine");
                    break;
            }
    }

    async Task Take(StreamReader reader)
    {
        var text = new StringBuilder();
        // Undoes the doubling of leading dots: "..a" becomes ".a", while a lone "." ends the mail.
        while (await reader.ReadLineAsync() is { } written && written != ".")
            text.Append(written.StartsWith('.') ? written[1..] : written).Append("\r\n");
        // Latin-1 maps every byte to one character and back, so the parser gets the bytes as sent,
        // whatever the mail's charset.
        var mail = await MimeMessage.LoadAsync(new MemoryStream(Encoding.Latin1.GetBytes($"{text}")));
        lock (mails)
            mails.Add(mail);
    }

    public void Dispose() => listener.Dispose();
}
