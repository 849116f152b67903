namespace Vantoq.Server;

/// <summary>Writes and sends the school's mails. Without a mail server there is none, and programs are told so.</summary>
sealed class Mailing(MailSettings settings, MailWords words, Action<string> log) : IAsyncDisposable
{
    /// <summary>Whoever has forgotten a password waits behind nothing else.</summary>
    readonly MailQueue forPasswords = new(settings, log),
        forOthers = new(settings, log);
    public MailLimits Limits { get; } = new(log);

    /// <summary>Where readers find this server.</summary>
    public string Address { get; set; } = settings.ServerAddress;

    public void Post(Email email) => (email.IsForPassword ? forPasswords : forOthers).Post(email);

    /// <param name="username">Nothing for an address that nobody has confirmed: strangers get no words in the school's name that somebody else has chosen.</param>
    public Email Link(LinkKind kind, string to, string? username, string token, bool english)
    {
        string[] account = username == null ? [] : [words.TextWithName("ForAccount", english, username)];
        return new(
            to,
            words.Text("Subject", english, words.Text($"{kind}Title", english)),
            [words.Text($"{kind}Asked", english), .. account, words.Text("LinkLasts", english)],
            LinkPages.Address(Address, english, token),
            english
        )
        {
            IsForPassword = kind != LinkKind.Address,
        };
    }

    /// <summary>
    /// A mail with what somebody has written for help; null if nobody wants it by mail. Errors that programs report only stand among the school's messages.
    /// </summary>
    /// <param name="isFromAccount">Otherwise the name is only what somebody has called himself.</param>
    public Email? Help(string name, string email, string phone, string text, bool isFromAccount, bool english)
    {
        if (settings.HelpAddress == "" || SupportMessage.IsOfFault(text))
            return null;
        string[] warning = isFromAccount ? [] : [words.Text("FromAnybody", english)];
        return new(
            settings.HelpAddress,
            words.Text("Subject", english, words.Text("HelpTitle", english)),
            [.. warning, text, $"{name}\n{email}\n{phone}".TrimEnd()],
            isEnglish: english
        )
        {
            ReplyTo = email,
        };
    }

    public async ValueTask DisposeAsync() => await Task.WhenAll(forPasswords.End(), forOthers.End()).ConfigureAwait(false);
}
