using System.Net;
using System.Net.Sockets;
using System.Text;
using MimeKit;
using Vantoq.Server;

namespace Vantoq.Tests;

/// <summary>A mail server on this computer, which keeps the mails that it gets for the test.</summary>
sealed class FakeMailServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly List<MimeMessage> mails = [];

    /// <summary>The reply with which the server refuses mails, such as "451 later"; empty if it takes them.</summary>
    public volatile string RefusalReply = "";

    /// <summary>A part of an address. While there is a refusal reply, the server refuses only mails to addresses with this part.</summary>
    public volatile string RefusedAddress = "";

    /// <summary>The user name and the password with which somebody signed in last, separated by a space.</summary>
    public volatile string LastCredentials = "";

    public FakeMailServer()
    {
        listener.Start();
        Task.Run(Serve); // on another thread, as a test can block the window's thread while it waits for a mail
    }

    public MailSettings Settings =>
        new()
        {
            Host = "127.0.0.1",
            Port = ((IPEndPoint)listener.LocalEndpoint).Port,
            SenderAddress = "Oak School <school@oak.example>",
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

    /// <summary>Waits until the given number of mails have arrived in all, and returns the newest.</summary>
    public async Task<MimeMessage> WaitForMail(int count)
    {
        for (int attempt = 0; attempt < 200 && Mails.Count < count; attempt++)
            await Task.Delay(50);
        return Mails.Count == count ? Mails[^1] : throw new InvalidOperationException($"There are {Mails.Count} mails, not {count}.");
    }

    public static string FindLink(MimeMessage mail) =>
        mail.TextBody!.Split('\n').Select(line => line.Trim()).Single(line => line.StartsWith("http", StringComparison.Ordinal));

    async Task Serve()
    {
        while (true)
            try
            {
                _ = ServeClient(await listener.AcceptTcpClientAsync());
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException)
            {
                return;
            }
    }

    async Task ServeClient(TcpClient client)
    {
        using var connection = client;
        using var reader = new StreamReader(connection.GetStream(), Encoding.Latin1);
        await using var writer = new StreamWriter(connection.GetStream(), Encoding.Latin1) { NewLine = "\r\n", AutoFlush = true };
        await writer.WriteLineAsync("220 tiny");
        while (await reader.ReadLineAsync() is { } command)
            switch (command.Split(' ')[0].ToUpperInvariant())
            {
                case "EHLO":
                    await writer.WriteLineAsync("250-tiny\r\n250 AUTH PLAIN");
                    break;
                case "AUTH":
                    LastCredentials = Encoding
                        .UTF8.GetString(Convert.FromBase64String(command.Split(' ')[2]))
                        .Trim('\0')
                        .Replace('\0', ' ');
                    await writer.WriteLineAsync("235 welcome");
                    break;
                case "RCPT" when RefusalReply != "" && command.Contains(RefusedAddress):
                    await writer.WriteLineAsync($"{RefusalReply} {command}");
                    break;
                case "DATA":
                    await writer.WriteLineAsync("354 go on");
                    await ReceiveMail(reader);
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

    async Task ReceiveMail(StreamReader reader)
    {
        var text = new StringBuilder();
        while (await reader.ReadLineAsync() is { } line && line != ".")
            // in mails, a line that begins with a dot is sent with a second dot, because a single dot ends the mail
            text.Append(line.StartsWith('.') ? line[1..] : line).Append("\r\n");
        var mail = await MimeMessage.LoadAsync(new MemoryStream(Encoding.Latin1.GetBytes($"{text}")));
        lock (mails)
            mails.Add(mail);
    }

    public void Dispose() => listener.Dispose();
}
