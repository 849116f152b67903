using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>A form that slides in over its list and out again. Its object's animator holds the two movements.</summary>
public sealed class MessagesPopup : Component
{
    public void OpenDetailedView() => Object.Need<Animator>().Trigger("MoveLeft");
    public void CloseDetailedView() => Object.Need<Animator>().Trigger("MoveRight");
}

/// <summary>A text that can be pressed like a link while there is something behind it.</summary>
public sealed class LinkButton : Component
{
    public bool enableButton;
    public string enableColor = Colours.Blue, defaultColor = Colours.Text;

    protected override void Frame()
    {
        Object.Need<Button>().Interactable = enableButton;
        if (Object.Find<Text>() is { } text) text.Colour = enableButton ? enableColor : defaultColor;
    }
}

/// <summary>Shows the tools for questions to staff only.</summary>
public sealed class HideShowQAButton : Component
{
    public Button QAButton = null!;
    public SceneObject QA = null!;
    protected override void Start() => QAButton.Active = QA.Active = testing.IsStaff;
}

/// <summary>Two hands of a pair of scales, each drawn in every position; one of each is shown.</summary>
public sealed class weightChange : Component
{
    public List<SceneObject> Clock_hand1 = [], Clock_hand2 = [];
    public void gethand(int num_hand1, int num_hand2)
    {
        for (int i = 0; i < Clock_hand1.Count; i++) (Clock_hand1[i].Active, Clock_hand2[i].Active) = (i == num_hand1, i == num_hand2);
    }
}

/// <summary>Shows the program's version, and opens a page.</summary>
public sealed class LinkOpening : Component
{
    public string linkURL = "";
    public Text? versionText;
    protected override void Start() { if (versionText != null) versionText.Value = VersionReq.Installed; }
    public void openLink() => Outside.Open(linkURL);
}

/// <summary>A long text to scroll, with small pictures in it and a hint while there is more below. "emj7" in the term becomes the picture emojiesKey_7.</summary>
public sealed partial class InstructionsMgr : Component
{
    public ScrollView scroll = null!;
    public Text instructionsTxt = null!;
    public SceneObject? moreBelow;
    public string emojiesKey = "", I2Key = "";

    protected override void Start()
    {
        instructionsTxt.Value = Picture().Replace(Localised.Words(I2Key), $"<sprite name=\"{emojiesKey}_$1\">");
        scroll.Scrolled.Add(ShowHint);
        ShowHint();
    }
    void ShowHint() { if (moreBelow != null) moreBelow.Active = scroll.CanScroll && scroll.VerticalPosition > .01; }

    [GeneratedRegex(@"emj(\d+)")]
    private static partial Regex Picture();
}

/// <summary>Pages to leaf through by buttons or by a swipe; after the last comes the first.</summary>
public sealed class FeaturesPagesManager : Component, IDragBegin, IDragEnd
{
    public List<SceneObject> pages = [];
    public int pageNumber;
    double startPositionX;

    public void nextPage() => setPage(pageNumber + 1);
    public void prevPage() => setPage(pageNumber - 1);
    public void setPage(int index)
    {
        pageNumber = (index + pages.Count) % pages.Count;
        for (int i = 0; i < pages.Count; i++) pages[i].Active = i == pageNumber;
    }
    public void DragBegin(Pointer pointer) => startPositionX = pointer.Position.X;
    public void DragEnd(Pointer pointer) { if (pointer.Position.X < startPositionX) nextPage(); else prevPage(); }
}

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
