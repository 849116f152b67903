using System.Net;
using MailKit;
using MailKit.Net.Smtp;
using MailKit.Security;

namespace Vantoq.Server;

/// <summary>
/// Sends emails through the mail server in the background, one at a time. While a failed email waits for its next attempt, other emails are sent.
/// </summary>
sealed class MailQueue(MailSettings settings, Action<string> log)
{
    const int MaxWaiting = 1000;

    /// <summary>How long to wait after each failed attempt to send an email. After the fifth attempt, the email is dropped.</summary>
    static readonly TimeSpan[] retryDelays =
    [
        TimeSpan.FromSeconds(1),
        TimeSpan.FromSeconds(10),
        TimeSpan.FromMinutes(1),
        TimeSpan.FromMinutes(5),
        TimeSpan.Zero,
    ];

    readonly SemaphoreSlim sendLock = new(1);
    readonly CancellationTokenSource cancellation = new();
    readonly Lock pendingLock = new();
    int waitingCount;
    Task pendingSends = Task.CompletedTask;

    public void Enqueue(Email email)
    {
        if (Interlocked.Increment(ref waitingCount) <= MaxWaiting)
            lock (pendingLock)
                pendingSends = Task.WhenAll(pendingSends, Task.Run(() => Send(email)));
        else
        {
            Interlocked.Decrement(ref waitingCount);
            log("A mail was dropped, since too many are waiting for the mail server.");
        }
    }

    async Task Send(Email email)
    {
        try
        {
            await SendWithRetries(email).ConfigureAwait(false);
        }
        finally
        {
            Interlocked.Decrement(ref waitingCount);
        }
    }

    async Task SendWithRetries(Email email)
    {
        foreach (var retryDelay in retryDelays)
            try
            {
                await sendLock.WaitAsync(cancellation.Token).ConfigureAwait(false);
                try
                {
                    await Deliver(email).ConfigureAwait(false);
                }
                finally
                {
                    sendLock.Release();
                }
                return;
            }
            catch (SmtpCommandException e) when ((int)e.StatusCode >= 500)
            {
                log($"The mail server refuses a mail: {email.WithoutRecipient(e.Message)}");
                return;
            }
            catch (Exception e) when (!cancellation.IsCancellationRequested) // a lost connection, for example, is temporary: the email is tried again
            {
                var outcome = retryDelay > TimeSpan.Zero ? "It is tried again" : "The mail is given up";
                log($"The mail server at {settings.Host} took no mail. {outcome}. {email.WithoutRecipient(e.Message)}");
                await Task.Delay(retryDelay, cancellation.Token).ConfigureAwait(false);
            }
    }

    async Task Deliver(Email email)
    {
        if (email.ToMessage(settings.SenderAddress) is not { } mail)
            return;
        // some schools' networks block the requests that check whether a certificate was revoked
        using var server = new SmtpClient { Timeout = 30_000, CheckCertificateRevocation = false };
        await server.ConnectAsync(settings.Host, settings.Port, Encryption, cancellation.Token).ConfigureAwait(false);
        if (settings.User != "")
            await server.AuthenticateAsync(settings.User, settings.Password, cancellation.Token).ConfigureAwait(false);
        await server.SendAsync(mail, cancellation.Token).ConfigureAwait(false);
        await server.DisconnectAsync(quit: true, cancellation.Token).ConfigureAwait(false);
    }

    /// <summary>A password is sent only over an encrypted connection, unless the mail server runs on this computer.</summary>
    SecureSocketOptions Encryption =>
        settings.Port == 465 ? SecureSocketOptions.SslOnConnect
        : IsLocalServer ? SecureSocketOptions.None
        : settings.User != "" ? SecureSocketOptions.StartTls
        : SecureSocketOptions.StartTlsWhenAvailable;
    bool IsLocalServer =>
        settings.Host == "localhost" || IPAddress.TryParse(settings.Host, out var address) && IPAddress.IsLoopback(address);

    /// <summary>Closes the queue. Emails that are still waiting have three seconds to be sent.</summary>
    public async Task Close()
    {
        cancellation.CancelAfter(TimeSpan.FromSeconds(3));
        try
        {
            await pendingSends.ConfigureAwait(false);
        }
        // sending was cancelled after three seconds, which can throw several kinds of exceptions
        catch (Exception)
        {
            log("Mails that the mail server hasn't taken yet are lost.");
        }
        cancellation.Dispose();
        sendLock.Dispose();
    }
}
