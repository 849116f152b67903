namespace Vantoq.Server;

/// <summary>Writes and sends the school's emails. It exists only if a mail server is set up.</summary>
sealed class MailService(MailSettings settings, MailTexts texts, Action<string> log) : IAsyncDisposable
{
    /// <summary>Emails for new passwords have a queue of their own, so that they don't wait behind others.</summary>
    readonly MailQueue passwordQueue = new(settings, log),
        otherQueue = new(settings, log);
    public MailLimits Limits { get; } = new(log);

    /// <summary>The address of this server in the links of emails.</summary>
    public string ServerUrl { get; set; } = settings.ServerAddress;

    public void Enqueue(Email email) => (email.IsForPassword ? passwordQueue : otherQueue).Enqueue(email);

    /// <param name="username">
    /// The account's user name; null if the address isn't confirmed. The address may be a stranger's, who shouldn't get a text that somebody else has
    /// chosen.
    /// </param>
    public Email CreateLinkEmail(LinkKind kind, string recipientAddress, string? username, string token, bool isEnglish)
    {
        string[] accountLine = username == null ? [] : [texts.TextWithName("ForAccount", isEnglish, username)];
        return new(
            recipientAddress,
            texts.TextOf("Subject", isEnglish, texts.TextOf($"{kind}Title", isEnglish)),
            [texts.TextOf($"{kind}Asked", isEnglish), .. accountLine, texts.TextOf("LinkLasts", isEnglish)],
            LinkPages.UrlOf(ServerUrl, isEnglish, token),
            isEnglish
        )
        {
            IsForPassword = kind != LinkKind.Address,
        };
    }

    /// <summary>
    /// Creates the email that passes on a message for support. Null if no address for such emails is set, or if a program has reported an error by
    /// itself.
    /// </summary>
    /// <param name="isFromAccount">Whether the writer is signed in. If not, the name may be false, and the email says so.</param>
    public Email? CreateHelpEmail(string name, string email, string phone, string text, bool isFromAccount, bool isEnglish)
    {
        if (settings.HelpAddress == "" || SupportMessage.StartsLikeErrorReport(text))
            return null;
        string[] warning = isFromAccount ? [] : [texts.TextOf("FromAnybody", isEnglish)];
        return new(
            settings.HelpAddress,
            texts.TextOf("Subject", isEnglish, texts.TextOf("HelpTitle", isEnglish)),
            [.. warning, text, $"{name}\n{email}\n{phone}".TrimEnd()],
            isEnglish: isEnglish
        )
        {
            ReplyTo = email,
        };
    }

    public async ValueTask DisposeAsync() => await Task.WhenAll(passwordQueue.Close(), otherQueue.Close()).ConfigureAwait(false);
}
