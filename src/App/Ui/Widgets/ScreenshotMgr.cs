using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>Saves what the window shows as a picture among the user's reports. Only desktops have the button.</summary>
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
    /// <summary>The scene does it: a popup in which the button stands closes first.</summary>
    public void TakeScreenshot()
    {
        var stage = Object.Stage!;
        stage.Run(stage.Scene!, Steps());
    }
    IEnumerable<Wait> Steps()
    {
        if (Object.Above<Popup>() is { } popup)
        {
            popup.Close();
            yield return Wait.Until(() => popup.Object.IsDestroyed);
        }
        var hidden = objectsToHideFromScreenshot.Where(o => o.Active).ToList();
        foreach (var o in hidden) o.Active = false;
        yield return Wait.Frame; // until they are gone from the screen
        yield return Wait.Frame;
        var saved = Outside.SaveScreen(Documents.NewScreenshot);
        foreach (var o in hidden) o.Active = true;
        if (saved) onSavedSuccess(); else Popup.Show(Message("ScreenNotSaved", "ExportFailedText", Thing("paper", 170)));
    }
}
