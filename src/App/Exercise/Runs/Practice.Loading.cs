/*
 * Turns the rows a practice asks for into question variants and starts the run with them. Begin
 * fetches the rows, lets LessonDownload handle their lessons and passes control to TakeQuestions,
 * which fills the run and requests the answer messages before calling Start. The steps are chained
 * by callbacks and share the listed rows, which NoteOn also reads later.
 */
namespace Vantoq.App;

// From the server's rows to the first question.
public partial class Practice
{
    List<PracticeQuestion> listed = [];
    readonly ReplyRows messageRows = [];

    public override void Begin()
    {
        Main.progress.Begin(run.Count);
        Main.CanvasForLoading.Ask(
            ask,
            rows =>
            {
                listed = rows.ConvertAll(row => new PracticeQuestion(row, spansLessons));
                // Rows that span lessons name their own, so each lesson is passed once: rows of
                // lessons 4, 4 and 7 give "4,7".
                LessonDownload.Before(
                    Main.CanvasForLoading,
                    spansLessons ? string.Join(',', listed.Select(row => row.Lesson).Distinct()) : Lessons,
                    TakeQuestions
                );
            },
            Main.Leave
        );
    }

    void TakeQuestions()
    {
        var offered = listed.FindAll(row => AsksEveryOne || row.IsPublished);
        Main.initQuestions(true, offered.Select(row => NumberText.Of(row.Question)));
        // Instances looks each number up in Main.allQuestionsDictionary, so initQuestions has to
        // come first. With everyOne, the run's count becomes the number of variants, which is why
        // Start sets up the progress display again.
        run.Take(Choose(offered.SelectMany(Instances)), everyOne: AsksEveryOne);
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

    /// <summary>Chooses the questions to ask from all that can be asked.</summary>
    protected virtual IEnumerable<QuestionInstance> Choose(IEnumerable<QuestionInstance> all) => all;

    protected virtual void TellThatNothingIsThere() => Main.ShowThatNothingIsLeft();

    /// <summary>For staff: whether pupils meet the question, and for which mastery it is.</summary>
    public override string NoteOn(int number) =>
        listed.Find(row => row.Question == number) is { } row
            ? Side.Joined(row.IsPublished ? "" : Terms.Get($"Question_{row.State}"), Terms.Get($"Mastery_{row.Difficulty}"))
            : "";

    void AskForMessages(Action<string> callback) =>
        QusController.tryToGetAnswerMessages(Account, "AnswerMessage", "message,type,rank", Conditions.None, messageRows, callback);

    /// <summary>The variants of a row's question, unless it still lacks a text, a picture or a way to answer it.</summary>
    IEnumerable<QuestionInstance> Instances(PracticeQuestion row)
    {
        var number = row.Question;
        if (!Main.allQuestionsDictionary.TryGetValue(number, out var question) || !Enum.IsDefined(row.Difficulty))
            yield break;
        if (Main.MethodsFor(number).Count == 0)
            yield break;
        // Checking staff get past this test, but not past the ones above.
        if (!AsksEveryOne && !ReadyQuestions.Contains(number))
            yield break;
        // Shifts the row's scale, which is one higher, and caps it: 1 becomes Easy, 2 Moderate, 3
        // and above Hard.
        var difficulty = (Difficulty)Math.Min((int)row.Difficulty - 1, (int)Difficulty.Hard);
        // States count from 1, so question 1586 with two states gives "1586_1" and "1586_2".
        for (int state = 1; state <= question.numofstates; state++)
            yield return new($"{number}_{state}", row.Lesson, difficulty);
    }
}
