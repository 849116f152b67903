namespace Vantoq.Server;

/// <summary>
/// How many mails of a kind go out for an account, and to new addresses from a network address. Without an end to them anybody could write to strangers
/// in the school's name, until no provider takes its mails any more.
/// </summary>
sealed class MailLimits(Action<string> log)
{
    /// <summary>An evening at school brings hundreds of parents, who all register from one address.</summary>
    public const int ToStrangers = 500;
    static readonly TimeSpan hour = TimeSpan.FromHours(1);
    readonly RateLimit ofAccount = new(5, every: hour);
    readonly RateLimit toStrangers = new(
        ToStrangers,
        sender => log($"Very many mails to new addresses were asked for from {sender}: no more go out for the rest of the hour."),
        hour
    );

    /// <summary>Whether a mail may be sent. The limit of the network address comes last, so that mails refused for another reason don't use it up.</summary>
    /// <param name="isConfirmed">Otherwise the address may be a stranger's.</param>
    public bool LetThrough(Request r, LinkKind kind, string email, long account, bool isConfirmed) =>
        EmailAddress.IsValid(email)
        && ofAccount.LetsThrough($"{kind} {account}", r.Now)
        && (isConfirmed || toStrangers.LetsThrough(r.ClientAddress, r.Now));
}
