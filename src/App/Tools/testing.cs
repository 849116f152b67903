#pragma warning disable CS8981 // the name is given
namespace Vantoq.App;

/// <summary>Given names for what <see cref="SignedIn"/> knows of those who try out the program.</summary>
public static class testing
{
    public static bool test
    {
        get => SignedIn.ChecksQuestions;
        set => SignedIn.ChecksQuestions = value;
    }
    public static bool testCA
    {
        get => SignedIn.ChecksContent;
        set => SignedIn.ChecksContent = value;
    }

    /// <summary>Saves what the window shows among the program's data, for those who write down what they have seen.</summary>
    public static void CaptureScreenshot()
    {
        var file = Path.Combine(
            Settings.DataFolder,
            "Screenshots",
            $"Screenshot_{Clock.Now.ToString("yyyyMMdd_HHmmss", NumberText.Culture)}.png"
        );
        if (Platform.SaveScreen(file))
            Log.Message("Screenshot saved as: " + file);
    }
}
