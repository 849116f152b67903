/*
 * Fills a list screen with support messages. SendRequest asks for the rows, ReadItems turns each
 * row into a SupportMessage, and Definition says how an item looks, is searched, is filtered and
 * opens through Show. IsErrorReport decides the course throughout: it picks the picture and title
 * in the list, the filter group, and whether Show warns about the sender.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The list of messages from the help form, and of automatic error reports, for the school's administrators.</summary>
public sealed class HelpMessages : ListScreen<SupportMessage>
{
    protected override TermOrLiteral Title => "HelpMessages";
    protected override string ReturnScene => Screens.AdminHome;

    /// <summary>
    /// No conditions are set, so the request isn't narrowed to certain messages. The columns asked
    /// for belong together with the SupportMessage constructor that ReadItems calls on every row:
    /// change both at once.
    /// </summary>
    protected override void SendRequest(Action<string> callback) =>
        GeneralModel.generalGet(
            CurrentUser.Account,
            SupportTables.GeneralTable,
            SupportMessage.Columns,
            Conditions.None,
            replyRows,
            callback
        );

    protected override IEnumerable<SupportMessage> ReadItems(ReplyRows rows) => rows.Select(row => new SupportMessage(row));

    /// <summary>
    /// The search text holds name, username and message only, so an email address or phone number
    /// is found only if it also stands in one of these.
    /// </summary>
    protected override ListDefinition<SupportMessage> Definition =>
        new()
        {
            Term = "HelpMessages",
            KeepsOrder = true,
            EmptyListTerm = "NoHelpMessages",
            EmptyListIllustration = "envelope",
            OnOpen = Show,
            SearchTextOf = supportMessage => $"{supportMessage.Name} {supportMessage.Username} {supportMessage.Message}",
            ContentOf = supportMessage =>
                supportMessage.IsErrorReport
                    ? new(Terms.Get("ScreenFault"), supportMessage.Name, "hammer")
                    : new(supportMessage.Name, LongText.PreviewOf(supportMessage.Message), "envelope"),
            Filters = [new("AllMessages", supportMessage => Terms.Get(supportMessage.IsErrorReport ? "ScreenFaults" : "FromPeople"))],
            Columns =
            [
                new(
                    "ReportDate",
                    supportMessage => TimeText.Date(Times.Parse(supportMessage.SentAt)),
                    supportMessage => supportMessage.SentAt
                )
                {
                    Width = 244,
                },
            ],
        };

    /// <summary>
    /// Shows a message with the sender's contact details. If the sender wasn't signed in, a
    /// warning comes first: anybody could claim to be a teacher who needs a new password.
    /// </summary>
    static void Show(SupportMessage supportMessage) =>
        LongText.ShowInFull(
            supportMessage.IsErrorReport ? "ScreenFault" : supportMessage.Name.AsLiteral(),
            new[]
            {
                supportMessage.IsErrorReport || supportMessage.IsFromAccount ? "" : Terms.Get("MessageFromAnybody"),
                supportMessage.Message,
                FormatLabelledLine("MessageQuestion", $"{supportMessage.Question?.QuestionId}"),
                FormatLabelledLine("MessageUser", supportMessage.IsFromAccount ? supportMessage.Username : ""),
                FormatLabelledLine("MessageEmail", supportMessage.Email),
                FormatLabelledLine("MessagePhone", supportMessage.Phone),
            }.Where(line => line != ""),
            supportMessage.Question is { } question ? [SecondaryButton("ExamLook", () => ExamQuestionPreview.Open(question))] : []
        );

    /// <summary>
    /// Gives "" for an empty value, and Show drops such lines, so a sender without a phone number
    /// gets no bare label. A message without a question works the same way, because interpolating
    /// null yields "".
    /// </summary>
    static string FormatLabelledLine(string term, string value) => value == "" ? "" : Terms.Format(term, value);
}
