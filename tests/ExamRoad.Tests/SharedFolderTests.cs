using Avalonia.Headless.XUnit;
using Vantoq.Desktop;

namespace Vantoq.Program.Tests;

/// <summary>On some computers several pupils share a user. What one of them leaves in its folder costs no classmate an exam.</summary>
public sealed class SharedFolderTests : ExamScreens
{
    /// <summary>The classmate's own program sends results that haven't arrived, and an exam is handed in like a practice.</summary>
    [AvaloniaFact]
    public void A_result_that_somebody_has_prepared_hands_in_no_exam()
    {
        BeginTyping(arabic: true);
        window.Type("12");
        TheMain.Keep(stage);
        Main.enableUpdate = false;
        var answered = Run.Record(ReplyRow.Whole(SignedIn.PupilId), ReplyRow.Whole(SignedIn.Grade));
        var wrong = answered with { Right = 0, Score = 0, Answers = [.. answered.Answers.Select(answer => answer with { Given = "0", IsRight = false })] };
        SafeKeeping.Keep($"practices-{SignedIn.PupilId}", ValueList.Row(wrong.Master, wrong.Details, ""));
        SafeKeeping.Restart();

        ComeBack();
        Assert.Equal("12", Main.currentAnswer!.getStudentAnswer());
        Assert.False(school.Has($"practices WHERE exam_id = {Run.Exam} AND pupil_id = {SignedIn.PupilId}"));
    }

    [AvaloniaTheory]
    [InlineData("computer.key", "مممممممممممممممممممممممممممممممم")]
    [InlineData("preferences.json", """{"loginSavedData_1":null,"LoginWith":null,"AS_PhpScriptsLocation":null}""")]
    public void Whatever_a_file_holds_others_can_sign_in(string file, string content)
    {
        File.WriteAllText(Path.Combine(Settings.DataFolder, file), content);
        Preferences.Open(Path.Combine(Settings.DataFolder, "preferences.json"), PrivateFile.Replace);
        Settings.Set("FirstScene", Screens.SignIn);
        window = TestWindow.Show(stage = Scenes.Open());
        Arrive(Screens.SignIn);
        window.Until(() => !IsWaiting);
        (stage.Find<InputField>("username")!.Value, stage.Find<InputField>("password")!.Value) = ("salma", "1234");
        Click("LogIn");
        Arrive(Screens.PupilHome);
        Preferences.Reset();
    }
}
