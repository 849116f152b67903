namespace Vantoq.App;

/// <summary>Saves what the window shows as a picture in the data folder. Only desktops have the button.</summary>
public sealed class ScreenshotMgr : Component
{
    public Button screenshotButton = null!;
    public Action onSavedSuccess = () => { };
    public List<SceneObject> objectsToHideFromScreenshot = [];

    protected override void Start()
    {
        screenshotButton.Active = DeviceDateInfo.GetUserDeviceType() == "windows";
        screenshotButton.Pressed.Add(TakeScreenshot);
    }
    public void TakeScreenshot() => Run(Steps());
    IEnumerable<Wait> Steps()
    {
        var file = Path.Combine(Settings.DataFolder, "VantoqExcels", $"Screenshot_{Clock.Now.ToString("yyyyMMdd_HHmmss", NumberText.Culture)}.png");
        var hidden = objectsToHideFromScreenshot.Where(o => o.Active).ToList();
        foreach (var o in hidden) o.Active = false;
        yield return Wait.Frame; // until they are gone from the screen
        yield return Wait.Frame;
        var saved = Outside.SaveScreen(file);
        foreach (var o in hidden) o.Active = true;
        if (saved) onSavedSuccess();
    }
}
