/*
 * Puts an unusable file into the data folder, then signs a pupil in through the real screens, once
 * for each kind of file.
 */
using Avalonia.Headless.XUnit;
using Vantoq.Desktop;

namespace Vantoq.Program.Tests;

/// <summary>On some computers several pupils share a user. What one of them leaves in its folder keeps no classmate out.</summary>
public sealed class SharedFolderTests : ExamScreens
{
    [AvaloniaTheory]
    [InlineData("computer.key", "مممممممممممممممممممممممممممممممم")]
    [InlineData("preferences.json", """{"loginSavedData_1":null,"LoginWith":null,"AS_PhpScriptsLocation":null}""")]
    public void Whatever_a_file_holds_others_can_sign_in(string file, string content)
    {
        // The file must be there before Preferences opens and the first scene is made, or the
        // program would start with a good folder and the test would prove nothing.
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
