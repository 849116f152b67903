/*
 * Saves a screen as a picture and checks that the save button was inactive at the moment of the
 * capture. Platform.CaptureWindow is replaced by a function that takes no picture but records
 * whether the button was hidden on the expected screen, and Single() also demands that it ran just
 * once. The function and the DeviceType setting are static, so the finally block resets them even
 * after a failed check.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Desktop users can save lists and reports as pictures. The button for this isn't part of the picture.</summary>
public sealed class ScreenPictureTests() : SchoolScreenTest("picture")
{
    [AvaloniaTheory]
    [InlineData("huda", AccountType.Teacher, Screens.PupilsOfTeacher, true)]
    [InlineData("admin", AccountType.Administrator, Screens.SchoolDashboard, false)]
    public void A_saved_picture_of_the_screen_does_not_show_the_save_button(string username, AccountType type, string scene, bool isArabic)
    {
        var (captureWindow, wasButtonHidden) = (Platform.CaptureWindow, new List<bool>());
        Platform.CaptureWindow = _ => wasButtonHidden.Add(stage.SceneName == scene && stage.Find("SaveScreen") is { Active: false });
        Settings.Set("DeviceType", "windows");
        try
        {
            SignInAndOpen(username, type, scene, isArabic);
            CheckScreen(scene);
            ClickButton("SaveScreen");
            window.WaitUntil(() => wasButtonHidden.Count > 0);
            Assert.True(wasButtonHidden.Single());
        }
        finally
        {
            Platform.CaptureWindow = captureWindow;
            Settings.Set("DeviceType", "");
        }
    }
}
