using System.Net;
using MimeKit;

namespace Vantoq.Server;

/// <summary>A mail in one language: some lines, and a link below the first of them.</summary>
sealed class Email(string to, string subject, string[] lines, string link = "", bool isEnglish = false)
{
    /// <summary>The address for answers, if it isn't the sender's.</summary>
    public string ReplyTo { get; init; } = "";
    public bool IsForPassword { get; init; }

    /// <summary>The mail to send; null if no mail can reach the recipient's address.</summary>
    public MimeMessage? ToMessage(string sender)
    {
        if (!MailboxAddress.TryParse(to, out var recipient))
            return null;
        var mail = new MimeMessage(
            [MailboxAddress.Parse(sender)],
            [recipient],
            subject,
            new BodyBuilder { TextBody = Text, HtmlBody = Html }.ToMessageBody()
        );
        if (MailboxAddress.TryParse(ReplyTo, out var writer))
            mail.ReplyTo.Add(writer);
        return mail;
    }

    string Text => string.Join("\n\n", link == "" ? lines : [lines[0], link, .. lines[1..]]);
    string Html
    {
        get
        {
            List<string> parts = [.. lines.Select(line => WebUtility.HtmlEncode(line).Replace("\n", "<br>"))];
            if (link != "")
                parts.Insert(1, $"<a dir=\"ltr\" href=\"{WebUtility.HtmlEncode(link)}\">{WebUtility.HtmlEncode(link)}</a>");
            return $"<!DOCTYPE html><html {MailWords.Language(isEnglish)}><body>{string.Concat(parts.Select(part => $"<p>{part}</p>"))}</body></html>";
        }
    }

    /// <summary>What a mail server says about a mail can name its recipient, which is nobody else's business.</summary>
    public string WithoutRecipient(string text) => text.Replace(to, "…", StringComparison.OrdinalIgnoreCase);
}
