#pragma warning disable CS8981 // allows a class name in lower case
namespace Vantoq.App;

/// <summary>Two properties of <see cref="CurrentUser"/> under names that are given from outside, and a function for screenshots.</summary>
public static class testing
{
    public static bool test
    {
        get => CurrentUser.ChecksQuestions;
        set => CurrentUser.ChecksQuestions = value;
    }
    public static bool testCA
    {
        get => CurrentUser.ChecksContent;
        set => CurrentUser.ChecksContent = value;
    }

    /// <summary>Saves a screenshot of the window in the folder of the program's data.</summary>
    public static void CaptureScreenshot()
    {
        var file = Path.Combine(
            Settings.DataFolder,
            "Screenshots",
            $"Screenshot_{Clock.Now.ToString("yyyyMMdd_HHmmss", NumberText.Culture)}.png"
        );
        if (Platform.SaveScreenshot(file))
            Log.Message("Screenshot saved as: " + file);
    }
}
