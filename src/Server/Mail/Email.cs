using System.Net;
using MimeKit;

namespace Vantoq.Server;

/// <summary>An email in one language: some lines of text, and perhaps a link below the first line.</summary>
sealed class Email(string recipientAddress, string subject, string[] lines, string link = "", bool isEnglish = false)
{
    /// <summary>The address for replies; empty if they go to the sender.</summary>
    public string ReplyTo { get; init; } = "";
    public bool IsForPassword { get; init; }

    /// <summary>Returns the message to send; null if the recipient's address isn't valid.</summary>
    public MimeMessage? ToMessage(string sender)
    {
        if (!MailboxAddress.TryParse(recipientAddress, out var recipient))
            return null;
        var mail = new MimeMessage(
            [MailboxAddress.Parse(sender)],
            [recipient],
            subject,
            new BodyBuilder { TextBody = Text, HtmlBody = Html }.ToMessageBody()
        );
        if (MailboxAddress.TryParse(ReplyTo, out var replyAddress))
            mail.ReplyTo.Add(replyAddress);
        return mail;
    }

    string Text => string.Join("\n\n", link == "" ? lines : [lines[0], link, .. lines[1..]]);
    string Html
    {
        get
        {
            List<string> paragraphs = [.. lines.Select(line => WebUtility.HtmlEncode(line).Replace("\n", "<br>"))];
            if (link != "")
                paragraphs.Insert(1, $"<a dir=\"ltr\" href=\"{WebUtility.HtmlEncode(link)}\">{WebUtility.HtmlEncode(link)}</a>");
            return $"<!DOCTYPE html><html {MailTexts.LanguageAttributes(isEnglish)}><body>{string.Concat(paragraphs.Select(paragraph => $"<p>{paragraph}</p>"))}</body></html>";
        }
    }

    /// <summary>Removes the recipient's address from a text for the log, such as an error of the mail server.</summary>
    public string WithoutRecipient(string text) => text.Replace(recipientAddress, "…", StringComparison.OrdinalIgnoreCase);
}
