using Avalonia.Headless.XUnit;
using Vantoq.Wire;

namespace Vantoq.Program.Tests;

/// <summary>What those do who look after the questions: the teacher huda, on the program's own screens and the real server.</summary>
public sealed class ToolScreensTests : SchoolScreens, IDisposable
{
    public ToolScreensTests() : base("tools", questionStaff: "huda") => testing.test = true;
    public void Dispose() => testing.test = false;

    string Ask(Action<Action<string>> request)
    {
        string? reply = null;
        request(message => reply = message);
        window.Until(() => reply != null);
        return reply!;
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_reported_question_is_shown_as_it_was_and_mended(bool arabic)
    {
        Open("huda", AccountType.Teacher, TeacherGUI.Scene, arabic);
        var reported = DrawnQuestion.Of(ReadyQuestions.Builder(58)!());
        var note = ValueList.Row(12, "سلمى", "", "", "الجواب غير صحيح", 58, 1, string.Join('!', reported.Stored), "1");
        Assert.Equal(Command.Add.Done, Ask(told =>
            AS_MySQLFieldMethods.TryToAddNoteInformtion(LoginManager.accountInfo, "", NoteTables.Questions, NoteTables.QuestionColumns, note, told)));

        Click("AccountButton", "account");
        Click("Tools", "home");
        Press(Terms.Get("ReportedQuestions"));
        Look("reported");
        window.Click(stage.Find<ListRow<ReportedQuestion>>()!);
        Settle();
        Look("replay");
        Assert.Equal(reported.Stored, TheMain.theMainObj.currentQuestion!.getValues()[..^1]); // the state stands behind them

        Click("qusid", "lessons");
        Click("ChangeDifficulty", "difficulty");
        Click("Mastery_Advanced");
        window.Click(stage.Root.All<Button>(shownOnly: true).Last(button => button.GetType().Name.StartsWith("ListRow", StringComparison.Ordinal)));
        Settle();
        Look("lesson");
        stage.Find<Dropdown>("state")!.Index = 2;
        Click("SaveEdit", "hidden");
        List<List<string>> rows = [];
        Ask(told => QusController.TryToCkeckQus(LoginManager.accountInfo, "58", rows, told));
        Assert.Equal((PublishState.Hidden, Mastery.Advanced), (new QuestionRegistration(rows[0]).State, new QuestionRegistration(rows[0]).Difficulty));
        Click("AddToLessons", "add");
        ComeBackTo(ReportedQuestions.Scene);
        ComeBackTo(ToolsScene.Name);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Listed_questions_are_tried_out_in_order(bool arabic)
    {
        Open("huda", AccountType.Teacher, ToolsScene.Name, arabic);
        Press(Terms.Get("TryQuestions"));
        stage.Find<InputField>("numbers")!.Value = "58, 999999 59";
        Click("AddToList", "list");
        Click("Begin", "left-out");
        Click("Ok", "run");
        Assert.Equal((58, 2), (TheMain.theMainObj.value, TheMain.theMainObj.numberOfExerciseQuestions));
    }
}
