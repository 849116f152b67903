using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>A long text to scroll, with small pictures in it and a hint while there is more below. "emj7" in the term becomes the picture emojiesKey_7.</summary>
public sealed partial class InstructionsMgr : Component
{
    public ScrollView scroll = null!;
    public Text instructionsTxt = null!;
    public SceneObject? moreBelow;
    public string emojiesKey = "",
        I2Key = "";

    protected override void Start()
    {
        instructionsTxt.Value = Picture().Replace(Localised.Words(I2Key), $"<sprite name=\"{emojiesKey}_$1\">");
        scroll.Scrolled.Add(ShowHint);
        ShowHint();
    }

    void ShowHint()
    {
        if (moreBelow != null)
            moreBelow.Active = scroll.CanScroll && scroll.VerticalPosition > .01;
    }

    [GeneratedRegex(@"emj(\d+)")]
    private static partial Regex Picture();
}
