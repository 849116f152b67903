using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>Saves a screenshot in the user's documents. The button for this is visible only if the setting "DeviceType" is "windows".</summary>
public sealed class ScreenshotMgr : Component
{
    public Button screenshotButton = null!;
    public Action onSavedSuccess = () => Popup.Show(MessagePopup("ThankYou", "ScreenSaved"));
    public List<SceneObject> objectsToHideFromScreenshot = [];

    static bool IsAvailable => DeviceDateInfo.GetUserDeviceType() == "windows";

    /// <summary>Adds the screenshot button to a screen's header, beside the back button. The button itself isn't visible on the screenshot.</summary>
    public static void AddButtonTo(Picture header)
    {
        const double buttonStart = Sizes.Margin + Sizes.TouchTarget + 20,
            titleInset = buttonStart + Sizes.TouchTarget + 20;
        if (!IsAvailable)
            return;
        header.Find<Text>()!.Placement = Placement.Fill(titleInset, 20, titleInset, 20);
        var button = IconButton("camera", () => { });
        button.Name = "SaveScreen";
        button.Attach(new ScreenshotMgr { screenshotButton = button, objectsToHideFromScreenshot = [button] });
        header.Add(button.WithPlacement(LayoutDirection.AtStart(buttonStart, Sizes.TouchTarget, Sizes.TouchTarget)));
    }

    protected override void OnStart()
    {
        screenshotButton.Active = IsAvailable;
        screenshotButton.Pressed.Add(TakeScreenshot);
    }

    /// <summary>Takes a screenshot. The task belongs to the scene, because a popup with the button is closed first.</summary>
    public void TakeScreenshot()
    {
        var stage = Owner.Stage!;
        stage.StartTask(stage.Scene!, HideAndCapture());
    }

    IEnumerable<Wait> HideAndCapture()
    {
        if (Owner.FindClosest<Popup>() is { } popup)
        {
            popup.Close();
            yield return Wait.Until(() => popup.Owner.IsDestroyed);
        }
        var hiddenObjects = objectsToHideFromScreenshot.Where(sceneObject => sceneObject.Active).ToList();
        foreach (var sceneObject in hiddenObjects)
            sceneObject.Active = false;
        yield return Wait.Frame; // two frames, until the hidden objects have disappeared from the window
        yield return Wait.Frame;
        var isSaved = Platform.SaveScreenshot(Documents.NewScreenshotPath);
        foreach (var sceneObject in hiddenObjects)
            sceneObject.Active = true;
        if (isSaved)
            onSavedSuccess();
        else
            Popup.Show(MessagePopup("ScreenNotSaved", "ExportFailedText", Illustration("paper", 170)));
    }
}
