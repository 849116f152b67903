/*
 * Reports a question through the help button of a running exercise, once in each language, and
 * checks the note that reaches the test server. The pupil's row and the listed question supply the
 * values expected in that note. The test changes static state of SceneTransitionsMgr and
 * CurrentUser, which Dispose resets before the base class cleans up.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class ReportedQuestionTests : ExerciseTest
{
    public override void Dispose()
    {
        (SceneTransitionsMgr.hideHelp, CurrentUser.PupilReply) = (true, []);
        base.Dispose();
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Pupils_can_report_a_question_that_seems_wrong(bool isArabic)
    {
        Language.SetLanguage(isArabic);
        // The range 4 to 4 leaves x0 a single value, so the pictures show the same question in
        // each run.
        bank.Add(31, "5", () => new SimpleQuestion("@x0@ + 1 = ?", 1, 1, [new(4, 4)], "#@x0@ + 1#", ".", ".", ".", ".", "."));
        listedQuestions.Add((31, 1));
        CurrentUser.Account.fields = [];
        CurrentUser.PupilReply =
        [
            ["7", "12", "سلمى", "", "4", "1", "", "salma", "1", "", "", "", "", ""],
        ];
        SceneTransitionsMgr.hideHelp = false;
        // The name generalget alone doesn't tell what is wanted, so the body of the latest request
        // decides; other scripts fall through to ReplyTo.
        server.Reply = script =>
            script == "generalget" && server.Requests[^1].Body.Contains("phoneNumber")
                ? string.Join(Separators.Field, "1", "", "help@school.jo")
            : script.StartsWith("sendNote") ? "success"
            : ReplyTo(script);
        var window = StartExercise();
        window.SavePicture($"exercise-with-help-{Language.CurrentName}");
        ScreenLayout.AssertNoFaults(window);
        window.Click(window.StageOf().Find("help")!);
        var form = window.StageOf().Find<GetHelpMgr>()!;
        // The form is used only once its loading canvas is gone.
        window.WaitUntil(() => !form.canvasForLoading.Owner.Active);
        window.RunFor(.5);
        window.SavePicture($"exercise-report-{Language.CurrentName}");
        window.Type(form.msgField, "5");
        window.Click(window.StageOf().Find("Send")!);
        window.WaitUntil(() => form.Owner.IsDestroyed);
        Assert.Contains(
            "vals=12,'salma','','','5',31,1,'",
            server.Requests.Last(call => call.Script.StartsWith("sendNote")).DecodeFields("")
        );
    }
}
