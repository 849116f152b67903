namespace Vantoq.App;

/// <summary>The questions that somebody has reported. Each opens with the values of then, and what is wrong about it can be changed.</summary>
public sealed class ReportedQuestions : ListScreen<ReportedQuestion>
{
    protected override TermOrName TitleTerm => "ReportedQuestions";
    protected override string Home => Screens.Tools;

    protected override void Ask(Action<string> callback) =>
        GeneralModel.generalGet(SignedIn.Account, SupportTables.Questions, ReportedQuestion.Columns, Conditions.None, results, callback);

    protected override IEnumerable<ReportedQuestion> Read(ReplyRows rows) => rows.Select(row => new ReportedQuestion(row));

    protected override ListPlan<ReportedQuestion> Plan =>
        new()
        {
            Term = "Questions",
            KeepsOrder = true,
            EmptyTerm = "NoReportedQuestions",
            EmptyIllustration = "envelope",
            SettingsKey = "ReportedQuestions",
            SearchText = one => $"{one.Question} {one.Message} {one.Sender}",
            Open = Replay,
            Row = one =>
                new(
                    TriedQuestion.NameOf(one.Question, one.State),
                    Side.Joined(LongText.Start(one.Message), LongText.Start(one.Sender)),
                    "envelope"
                ),
            Columns = [new("ReportDate", one => TimeText.Day(Times.Read(one.At)), one => one.At) { Width = 244 }],
            Menu = one =>
                [
                    new("TryAsReported", () => Replay(one)),
                    new("ReadReport", () => LongText.Open(TriedQuestion.NameOf(one.Question, one.State), [one.Message])),
                    new("QuestionInLessons", () => QuestionSheet.Open(panel, one.Question)),
                ],
        };

    /// <summary>Shows the question with the values of then. One that couldn't even be drawn was reported without any, and is drawn anew.</summary>
    static void Replay(ReportedQuestion one) =>
        ExerciseSceneMode.Open(
            new QASceneMode(
                new(
                    new TriedQuestion(
                        one.Question,
                        one.State,
                        one.Values == "" ? null : [.. one.Values.Split('!'), NumberText.Of(one.State)],
                        one.Method
                    )
                )
            ),
            Screens.ReportedQuestions
        );
}
