using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>Saves what the window shows as a picture among the user's reports. Only desktops have the button.</summary>
public sealed class ScreenshotMgr : Component
{
    public Button screenshotButton = null!;
    public Action onSavedSuccess = () => Popup.Show(Message("ThankYou", "ScreenSaved"));
    public List<SceneObject> objectsToHideFromScreenshot = [];

    static bool IsOffered => DeviceDateInfo.GetUserDeviceType() == "windows";

    /// <summary>Puts the button beside a report's or a list's way back. It isn't on the picture itself.</summary>
    public static void OfferIn(Picture header)
    {
        const double before = Sizes.Margin + Sizes.Touch + 20,
            room = before + Sizes.Touch + 20;
        if (!IsOffered)
            return;
        header.Find<Text>()!.At = Place.Fill(room, 20, room, 20);
        var button = IconButton("camera", () => { });
        button.Name = "SaveScreen";
        button.Attach(new ScreenshotMgr { screenshotButton = button, objectsToHideFromScreenshot = [button] });
        header.Add(button.Placed(Side.Start(before, Sizes.Touch, Sizes.Touch)));
    }

    protected override void Start()
    {
        screenshotButton.Active = IsOffered;
        screenshotButton.Pressed.Add(TakeScreenshot);
    }

    /// <summary>Runs as a task of the scene, because a popup in which the button stands closes first.</summary>
    public void TakeScreenshot()
    {
        var stage = Object.Stage!;
        stage.Run(stage.Scene!, Steps());
    }

    IEnumerable<Wait> Steps()
    {
        if (Object.Closest<Popup>() is { } popup)
        {
            popup.Close();
            yield return Wait.Until(() => popup.Object.IsDestroyed);
        }
        var hidden = objectsToHideFromScreenshot.Where(o => o.Active).ToList();
        foreach (var o in hidden)
            o.Active = false;
        yield return Wait.Frame; // until the hidden objects are gone from the screen
        yield return Wait.Frame;
        var saved = Platform.SaveScreen(Documents.NewScreenshot);
        foreach (var o in hidden)
            o.Active = true;
        if (saved)
            onSavedSuccess();
        else
            Popup.Show(Message("ScreenNotSaved", "ExportFailedText", Illustration("paper", 170)));
    }
}
