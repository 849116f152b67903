using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>Desktop users can save lists and reports as pictures. The button for this isn't part of the picture.</summary>
public sealed class ScreenPictureTests() : SchoolScreens("picture")
{
    [AvaloniaTheory]
    [InlineData("huda", AccountType.Teacher, Screens.PupilsOfTeacher, true)]
    [InlineData("admin", AccountType.Administrator, Screens.SchoolDashboard, false)]
    public void The_screen_is_saved_without_its_button(string name, AccountType type, string scene, bool arabic)
    {
        var (captureWindow, seen) = (Platform.CaptureWindow, new List<bool>());
        Platform.CaptureWindow = _ => seen.Add(stage.SceneName == scene && stage.Find("SaveScreen") is { Active: false });
        Settings.Set("DeviceType", "windows");
        try
        {
            Open(name, type, scene, arabic);
            Look(scene);
            Click("SaveScreen");
            window.Until(() => seen.Count > 0);
            Assert.True(seen.Single());
        }
        finally
        {
            Platform.CaptureWindow = captureWindow;
            Settings.Set("DeviceType", "");
        }
    }
}
