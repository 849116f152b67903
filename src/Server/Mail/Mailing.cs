namespace Vantoq.Server;

/// <summary>What this school mails. A server without a mail server has none, and tells programs so.</summary>
sealed class Mailing(MailSettings settings, MailWords words, Action<string> log) : IAsyncDisposable
{
    readonly Postbox postbox = new(settings, log);

    /// <summary>Where readers find this server.</summary>
    public string Address { get; set; } = settings.ServerAddress;

    public void Post(Letter letter) => postbox.Post(letter);

    public Letter Link(LinkKind kind, string to, string username, string token, bool english) => new(to, words.Say("Subject", english, words.Say($"{kind}Title", english)),
        [words.SayOf($"{kind}Asked", english, username), words.Say("LinkLasts", english)], LinkPages.Address(Address, english, token), english);

    /// <summary>What somebody has written for help, if anybody wants to get it by mail.</summary>
    public Letter? Help(string name, string email, string phone, string text, bool english) => settings.HelpAddress == "" ? null
        : new(settings.HelpAddress, words.Say("Subject", english, words.Say("HelpTitle", english)), [text, $"{name}\n{email}\n{phone}".TrimEnd()], isEnglish: english) { AnswerTo = email };

    public ValueTask DisposeAsync() => postbox.DisposeAsync();
}
