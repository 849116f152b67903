/*
 * Walks a pupil through reporting a question: start the exercise, open the help form, type a
 * message and send it. The canned server replies let the form load and close, and the last
 * sendNote call is then searched for the pupil, message and question. SignedIn and
 * SceneTransitionsMgr are static, so Dispose puts their values back for later tests.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class ReportingTests : ExerciseTest
{
    public override void Dispose()
    {
        (SceneTransitionsMgr.hideHelp, SignedIn.PupilRows) = (true, []);
        base.Dispose();
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pupil_reports_a_question_that_seems_wrong(bool arabic)
    {
        Language.Choose(arabic);
        bank.Add(31, "5", () => new SimpleQuestion("@x0@ + 1 = ?", 1, 1, [new(4, 4)], "#@x0@ + 1#", ".", ".", ".", ".", "."));
        listed.Add((31, 1));
        SignedIn.Account.fields = [];
        SignedIn.PupilRows =
        [
            ["7", "12", "سلمى", "", "4", "1", "", "salma", "1", "", "", "", "", ""],
        ];
        SceneTransitionsMgr.hideHelp = false;
        // The call is already in Calls when its reply is chosen, so the last entry is the one
        // being answered.
        server.Reply = script =>
            script == "generalget" && server.Calls[^1].Body.Contains("phoneNumber")
                ? string.Join(Separators.Field, "1", "", "help@school.jo")
            : script.StartsWith("sendNote") ? "success"
            : Answer(script);
        var window = Start();
        window.Save($"exercise-with-help-{Language.Current}");
        Looks.AreFine(window);
        window.Click(window.StageOf().Find("help")!);
        var form = window.StageOf().Find<GetHelpMgr>()!;
        window.Until(() => !form.canvasForLoading.Object.Active);
        window.Pass(.5);
        window.Save($"exercise-report-{Language.Current}");
        window.Type(form.msgField, "5");
        window.Click(window.StageOf().Find("Send")!);
        window.Until(() => form.Object.IsDestroyed);
        // 12 and salma come from the pupil's row, 5 is the typed message, and 31,1 is the entry in
        // listed.
        Assert.Contains("vals=12,'salma','','','5',31,1,'", server.Calls.Last(call => call.Script.StartsWith("sendNote")).Fields(""));
    }
}
