namespace Vantoq.App;

// From the server's rows to the first question.
public partial class Practice
{
    readonly ReplyRows rows = [],
        messageRows = [];

    public override void Begin()
    {
        Main.progress.Begin(run.Count);
        Main.CanvasForLoading.Send(
            told => ask(rows, told),
            () =>
                LessonDownload.Before(
                    Main.CanvasForLoading,
                    spansLessons ? string.Join(',', rows.Select(row => row[0]).Distinct()) : Lessons,
                    TakeQuestions
                ),
            Main.Leave
        );
    }

    void TakeQuestions()
    {
        var listed = rows.FindAll(row => row.Count > (spansLessons ? 4 : 3) && (AsksEveryOne || row[StateColumn] == "1"));
        Main.initQuestions(true, listed.Select(row => row[1]));
        run.Take(Choose(listed.SelectMany(Instances)), everyOne: AsksEveryOne);
        if (!run.HasQuestions)
        {
            TellThatNothingIsThere();
            return;
        }
        Main.getQusSolutionsFromDB(Main.allQuestionsDictionary.Keys);
        Main.CanvasForLoading.Send(
            AskForMessages,
            () =>
            {
                messages.Take(messageRows);
                Start();
            },
            Main.Leave
        );
    }

    /// <summary>What is asked of all that could be.</summary>
    protected virtual IEnumerable<QuestionInstance> Choose(IEnumerable<QuestionInstance> all) => all;

    protected virtual void TellThatNothingIsThere() => Main.ShowThatNothingIsLeft();

    int StateColumn => spansLessons ? 4 : 2;

    /// <summary>For staff: whether pupils meet the question, and for which mastery it is.</summary>
    public override string NoteOn(int number) =>
        rows.Find(row => row.ElementAtOrDefault(1) == NumberText.Of(number)) is not { } row
            ? ""
            : Side.Joined(
                row[StateColumn] == "1" ? "" : Terms.Get($"Question_{UnitRow.StateOf(row[StateColumn])}"),
                Terms.Get($"Mastery_{(Mastery)ReplyRow.Whole(row[3])}")
            );

    void AskForMessages(Action<string> told) =>
        QusController.tryToGetAnswerMessages(Account, "AnswerMessage", "message,type,rank", Conditions.None, messageRows, told);

    /// <summary>The variants of a row's question, unless it still lacks a text, a picture or a way to answer it.</summary>
    IEnumerable<QuestionInstance> Instances(List<string> row)
    {
        if (!int.TryParse(row[1], out var number) || !Main.allQuestionsDictionary.TryGetValue(number, out var question))
            yield break;
        if (Main.MethodsFor(number).Count == 0)
            yield break;
        if (!AsksEveryOne && !ReadyQuestions.Contains(number))
            yield break;
        if (!int.TryParse(row[3], out var mastery) || mastery is < 1 or > 4)
            yield break;
        var difficulty = (Difficulty)Math.Min(mastery - 1, (int)Difficulty.Hard);
        for (int state = 1; state <= question.numofstates; state++)
            yield return new($"{number}_{state}", spansLessons ? row[0] : "", difficulty);
    }
}
