using System.Diagnostics;

namespace Vantoq.App;

/// <summary>Marks what pupils have handed in again, each answer once, while the screen below it can be used.</summary>
/// <param name="progressed">Which part of it is done.</param>
/// <param name="cutOff">Nobody waits for this, so a silent server only ends it.</param>
sealed class AnswersMarkedAgain(ExamRow exam, Action<double> progressed, Action finished, Action cutOff) : Component
{
    /// <summary>Of each frame, so that the report can be used meanwhile.</summary>
    static readonly TimeSpan share = TimeSpan.FromMilliseconds(8);
    /// <summary>Questions need room, but nobody sees them.</summary>
    static readonly Place beyond = Place.Centre(3 * Stage.CanvasWidth, 0, Stage.CanvasWidth, Stage.DesignHeight);

    int done;
    public bool IsAtWork { get; private set; }

    /// <param name="isWished">Also what was left alone.</param>
    /// <param name="only">Only this attempt.</param>
    public void GoOn(bool isWished = false, string only = "")
    {
        IsAtWork = true;
        ReplyRows rows = [];
        ExamController.TryToGetAnswersToMark(SignedIn.Account, exam.Id, rows, IfAnswered(() =>
        {
            if (rows.Count > 0) Run(Mark(rows.ConvertAll(row => new AnswerToMarkRow(row)), isWished, only)); else End(finished);
        }), isWished: isWished, attempt: only);
    }
    Action<string> IfAnswered(Action goOn) => message =>
    {
        if (IsDestroyed) return;
        if (AS_ErrorHandling.IsAnError(message)) End(cutOff); else goOn();
    };
    void End(Action then)
    {
        IsAtWork = false;
        then();
    }

    IEnumerable<Wait> Mark(List<AnswerToMarkRow> answers, bool isWished, string only)
    {
        var all = done + answers[0].Left;
        progressed((double)done / all);
        var room = Object.Stage!.Scene!.Add(ExerciseScene.MakePreview(out var main)).Placed(beyond);
        room.Attach(new CanvasGroup { TakesInput = false });
        main.initQuestions(true, []);
        var (again, asked) = (new MarkingAgain(main), new AskedAgain(main));
        List<(AnswerToMarkRow, Finding)> findings = [];
        var watch = Stopwatch.StartNew();
        foreach (var attempt in answers.GroupBy(answer => answer.Attempt))
        {
            foreach (var answer in attempt)
            {
                findings.Add((answer, Find(answer)));
                if (watch.Elapsed < share) continue;
                yield return Wait.Frame;
                watch.Restart();
            }
            progressed((double)++done / all);
        }
        room.Destroy();
        ExamController.TryToAddFindings(exam.Id, findings, IfAnswered(() => GoOn(isWished, only)));

        Finding Find(AnswerToMarkRow answer)
        {
            var found = isWished ? asked.Judge(answer, isAlone: only != "") : asked.Find(answer);
            if (found == Finding.NotAsked) return found; // somebody may have made up its numbers to do harm, so they don't come into the room
            var marked = isWished ? again.Judge(answer.Answer) : answer.IsFromElsewhere ? again.Compare(answer.Answer) : again.Find(answer.Answer, answer.IsArabic);
            return marked == Finding.Right ? found : marked;
        }
    }
}
