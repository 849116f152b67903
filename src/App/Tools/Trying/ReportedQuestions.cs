/*
 * Loads the rows of the question table, turns them into reports and describes how the list shows,
 * searches and opens them. Replay wraps a single report in a TriedQuestion and starts a
 * QASceneMode with it, so a report runs through the same practice as questions listed by hand. It
 * splits the stored values at "!" and appends the variant: "3!7" with variant 2 gives "3", "7",
 * "2". An empty text gives null instead, and new values are drawn.
 */
namespace Vantoq.App;

/// <summary>The list of the questions that users have reported. A reported question opens with the same random values, and can be changed.</summary>
public sealed class ReportedQuestions : ListScreen<ReportedQuestion>
{
    protected override TermOrLiteral Title => "ReportedQuestions";
    protected override string ReturnScene => Screens.Tools;

    /// <summary>
    /// Asks without a condition, so the rows aren't filtered here. They arrive in replyRows.
    /// </summary>
    protected override void SendRequest(Action<string> callback) =>
        GeneralModel.generalGet(
            CurrentUser.Account,
            SupportTables.QuestionTable,
            ReportedQuestion.Columns,
            Conditions.None,
            replyRows,
            callback
        );

    /// <summary>
    /// Builds the reports lazily, one for each row, whenever the result is enumerated.
    /// </summary>
    protected override IEnumerable<ReportedQuestion> ReadItems(ReplyRows rows) => rows.Select(row => new ReportedQuestion(row));

    /// <summary>
    /// Opening an item and the menu's first entry both lead to Replay. The search covers the
    /// question's number, the message and the sender, but not the variant or the date. The name
    /// comes from TriedQuestion.NameOf, so a question is written here as it is in the list of
    /// questions to try.
    /// </summary>
    protected override ListDefinition<ReportedQuestion> Definition =>
        new()
        {
            Term = "Questions",
            KeepsOrder = true,
            EmptyListTerm = "NoReportedQuestions",
            EmptyListIllustration = "envelope",
            StateKey = "ReportedQuestions",
            SearchTextOf = report => $"{report.QuestionId} {report.Message} {report.SenderName}",
            OnOpen = Replay,
            ContentOf = report =>
                new(
                    TriedQuestion.NameOf(report.QuestionId, report.Variant),
                    LayoutDirection.JoinTexts(LongText.PreviewOf(report.Message), LongText.PreviewOf(report.SenderName)),
                    "envelope"
                ),
            Columns =
            [
                new("ReportDate", report => TimeText.Date(Times.Parse(report.ReportedAt)), report => report.ReportedAt) { Width = 244 },
            ],
            MenuOf = report =>
                [
                    new("TryAsReported", () => Replay(report)),
                    new("ReadReport", () => LongText.ShowInFull(TriedQuestion.NameOf(report.QuestionId, report.Variant), [report.Message])),
                    new("QuestionInLessons", () => QuestionSheet.Open(loadingPanel, report.QuestionId)),
                ],
        };

    /// <summary>
    /// Shows a question with the random values of the report. New values are used for reports without values, which the program sends after errors.
    /// </summary>
    static void Replay(ReportedQuestion report) =>
        ExerciseSceneMode.Open(
            new QASceneMode(
                new(
                    new TriedQuestion(
                        report.QuestionId,
                        report.Variant,
                        report.DrawnValues == "" ? null : [.. report.DrawnValues.Split('!'), NumberText.Format(report.Variant)],
                        report.AnswerMethod
                    )
                )
            ),
            Screens.ReportedQuestions
        );
}
