using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The list of messages from the help form, and of automatic error reports, for the school's administrators.</summary>
public sealed class HelpMessages : ListScreen<SupportMessage>
{
    protected override TermOrLiteral TitleTerm => "HelpMessages";
    protected override string ReturnScene => Screens.AdminHome;

    protected override void SendRequest(Action<string> callback) =>
        GeneralModel.generalGet(CurrentUser.Account, SupportTables.General, SupportMessage.Columns, Conditions.None, replyRows, callback);

    protected override IEnumerable<SupportMessage> ReadItems(ReplyRows rows) => rows.Select(row => new SupportMessage(row));

    protected override ListDefinition<SupportMessage> Definition =>
        new()
        {
            Term = "HelpMessages",
            KeepsOrder = true,
            EmptyListTerm = "NoHelpMessages",
            EmptyListIllustration = "envelope",
            OnOpen = Show,
            SearchTextOf = note => $"{note.Name} {note.Username} {note.Message}",
            ContentOf = note =>
                note.IsErrorReport
                    ? new(Terms.Get("ScreenFault"), note.Name, "hammer")
                    : new(note.Name, LongText.PreviewOf(note.Message), "envelope"),
            Filters = [new("AllMessages", note => Terms.Get(note.IsErrorReport ? "ScreenFaults" : "FromPeople"))],
            Columns = [new("ReportDate", note => TimeText.Date(Times.Parse(note.SentAt)), note => note.SentAt) { Width = 244 }],
        };

    /// <summary>
    /// Shows a message with the sender's contact details. If the sender wasn't signed in, a
    /// warning comes first: anybody could claim to be a teacher who needs a new password.
    /// </summary>
    static void Show(SupportMessage note) =>
        LongText.ShowInFull(
            note.IsErrorReport ? "ScreenFault" : note.Name.AsLiteral(),
            new[]
            {
                note.IsErrorReport || note.IsFromAccount ? "" : Terms.Get("MessageFromAnybody"),
                note.Message,
                FormatLabelledLine("MessageQuestion", $"{note.Question?.QuestionId}"),
                FormatLabelledLine("MessageUser", note.IsFromAccount ? note.Username : ""),
                FormatLabelledLine("MessageEmail", note.Email),
                FormatLabelledLine("MessagePhone", note.Phone),
            }.Where(line => line != ""),
            note.Question is { } question ? [SecondaryButton("ExamLook", () => ExamQuestionPreview.Open(question))] : []
        );

    static string FormatLabelledLine(string term, string value) => value == "" ? "" : Terms.Format(term, value);
}
