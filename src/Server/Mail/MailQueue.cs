using System.Net;
using MailKit;
using MailKit.Net.Smtp;
using MailKit.Security;

namespace Vantoq.Server;

/// <summary>
/// Hands emails to the mail server, one after the other, while those who caused them go on. One that has to be tried again lets the others go first.
/// </summary>
sealed class MailQueue(MailSettings settings, Action<string> log)
{
    const int Most = 1000;

    /// <summary>After the last one an email is given up: its link would soon be too old.</summary>
    static readonly TimeSpan[] pauses =
    [
        TimeSpan.FromSeconds(1),
        TimeSpan.FromSeconds(10),
        TimeSpan.FromMinutes(1),
        TimeSpan.FromMinutes(5),
        TimeSpan.Zero,
    ];

    readonly SemaphoreSlim turn = new(1);
    readonly CancellationTokenSource end = new();
    readonly Lock guard = new();
    int waiting;
    Task work = Task.CompletedTask;

    public void Post(Email email)
    {
        if (Interlocked.Increment(ref waiting) <= Most)
            lock (guard)
                work = Task.WhenAll(work, Task.Run(() => Send(email)));
        else
        {
            Interlocked.Decrement(ref waiting);
            log("A mail was dropped, since too many are waiting for the mail server.");
        }
    }

    async Task Send(Email email)
    {
        try
        {
            await Try(email).ConfigureAwait(false);
        }
        finally
        {
            Interlocked.Decrement(ref waiting);
        }
    }

    async Task Try(Email email)
    {
        foreach (var pause in pauses)
            try
            {
                await turn.WaitAsync(end.Token).ConfigureAwait(false);
                try
                {
                    await Hand(email).ConfigureAwait(false);
                }
                finally
                {
                    turn.Release();
                }
                return;
            }
            catch (SmtpCommandException e) when ((int)e.StatusCode >= 500)
            {
                log($"The mail server refuses a mail: {email.WithoutRecipient(e.Message)}");
                return;
            }
            catch (Exception e) when (!end.IsCancellationRequested) // whatever it is, it is worth another try
            {
                var next = pause > TimeSpan.Zero ? "It is tried again" : "The mail is given up";
                log($"The mail server at {settings.Host} took no mail. {next}. {email.WithoutRecipient(e.Message)}");
                await Task.Delay(pause, end.Token).ConfigureAwait(false);
            }
    }

    async Task Hand(Email email)
    {
        if (email.ToMessage(settings.Sender) is not { } mail)
            return;
        // not every school's network lets requests for lists of revoked certificates through
        using var server = new SmtpClient { Timeout = 30_000, CheckCertificateRevocation = false };
        await server.ConnectAsync(settings.Host, settings.Port, Encryption, end.Token).ConfigureAwait(false);
        if (settings.User != "")
            await server.AuthenticateAsync(settings.User, settings.Password, end.Token).ConfigureAwait(false);
        await server.SendAsync(mail, end.Token).ConfigureAwait(false);
        await server.DisconnectAsync(quit: true, end.Token).ConfigureAwait(false);
    }

    /// <summary>A password is only sent encrypted, unless the mail server runs on this computer, which needs no certificate.</summary>
    SecureSocketOptions Encryption =>
        settings.Port == 465 ? SecureSocketOptions.SslOnConnect
        : IsHere ? SecureSocketOptions.None
        : settings.User != "" ? SecureSocketOptions.StartTls
        : SecureSocketOptions.StartTlsWhenAvailable;
    bool IsHere => settings.Host == "localhost" || IPAddress.TryParse(settings.Host, out var address) && IPAddress.IsLoopback(address);

    /// <summary>What was just written still goes out, if the mail server answers soon.</summary>
    public async Task End()
    {
        end.CancelAfter(TimeSpan.FromSeconds(3));
        try
        {
            await work.ConfigureAwait(false);
        }
        // a cancelled connection can throw several kinds of exceptions
        catch (Exception)
        {
            log("Mails that the mail server hasn't taken yet are lost.");
        }
        end.Dispose();
        turn.Dispose();
    }
}
