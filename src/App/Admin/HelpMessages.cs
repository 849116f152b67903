using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>What people have written in the help form, and faults of screens, for those who look after the school.</summary>
public sealed class HelpMessages : ListScreen<SupportMessage>
{
    protected override TermOrName TitleTerm => "HelpMessages";
    protected override string Home => Screens.AdminHome;

    protected override void Ask(Action<string> callback) =>
        GeneralModel.generalGet(SignedIn.Account, SupportTables.General, SupportMessage.Columns, Conditions.None, results, callback);

    protected override IEnumerable<SupportMessage> Read(ReplyRows rows) => rows.Select(row => new SupportMessage(row));

    protected override ListPlan<SupportMessage> Plan =>
        new()
        {
            Term = "HelpMessages",
            KeepsOrder = true,
            EmptyTerm = "NoHelpMessages",
            EmptyIllustration = "envelope",
            Open = Show,
            SearchText = note => $"{note.Name} {note.Username} {note.Message}",
            Row = note =>
                note.IsFault
                    ? new(Terms.Get("ScreenFault"), note.Name, "hammer")
                    : new(note.Name, LongText.Start(note.Message), "envelope"),
            Filters = [new("AllMessages", note => Terms.Get(note.IsFault ? "ScreenFaults" : "FromPeople"))],
            Columns = [new("ReportDate", note => TimeText.Day(Times.Read(note.At)), note => note.At) { Width = 244 }],
        };

    /// <summary>
    /// Shows a message with everything by which its writer can be reached. Somebody who wasn't signed in may only claim to be a teacher who needs a new
    /// password. That warning stands first, as messages can be long.
    /// </summary>
    static void Show(SupportMessage note) =>
        LongText.Open(
            note.IsFault ? "ScreenFault" : note.Name.AsWritten(),
            new[]
            {
                note.IsFault || note.IsFromAccount ? "" : Terms.Get("MessageFromAnybody"),
                note.Message,
                Said("MessageQuestion", $"{note.Question?.Number}"),
                Said("MessageUser", note.IsFromAccount ? note.Username : ""),
                Said("MessageEmail", note.Email),
                Said("MessagePhone", note.Phone),
            }.Where(line => line != ""),
            note.Question is { } question ? [SecondButton("ExamLook", () => ExamQuestionPreview.Open(question))] : []
        );

    static string Said(string term, string value) => value == "" ? "" : Terms.Filled(term, value);
}
