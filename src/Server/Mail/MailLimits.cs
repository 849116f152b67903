namespace Vantoq.Server;

/// <summary>
/// Limits the emails of each kind for one account, and the emails to unconfirmed addresses that one network address can cause. Without limits,
/// anybody could write to strangers in the school's name, and mail providers would block the school's emails.
/// </summary>
sealed class MailLimits(Action<string> log)
{
    /// <summary>
    /// The most emails to unconfirmed addresses in an hour that one network address can cause. On a parents' evening, hundreds of parents register
    /// from the same network address.
    /// </summary>
    public const int MaxMailsToUnconfirmed = 500;
    static readonly TimeSpan hour = TimeSpan.FromHours(1);
    readonly RateLimit mailsPerAccount = new(5, windowLength: hour);
    readonly RateLimit mailsToUnconfirmed = new(
        MaxMailsToUnconfirmed,
        sender => log($"Very many mails to new addresses were asked for from {sender}: no more go out for the rest of the hour."),
        hour
    );

    /// <summary>
    /// Counts an email, and returns whether it may be sent. The limit for the network address comes last, so that it doesn't count emails that were
    /// refused for another reason.
    /// </summary>
    /// <param name="isConfirmed">Whether the account's owner has confirmed the address; otherwise it may be a stranger's.</param>
    public bool TryAcquire(Request r, LinkKind kind, string email, long accountId, bool isConfirmed) =>
        EmailAddress.IsValid(email)
        && mailsPerAccount.TryAcquire($"{kind} {accountId}", r.Now)
        && (isConfirmed || mailsToUnconfirmed.TryAcquire(r.ClientAddress, r.Now));
}
