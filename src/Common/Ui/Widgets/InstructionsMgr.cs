using System.Text.RegularExpressions;

namespace Vantoq.Common;

/// <summary>A long text that scrolls, with small pictures in it. In the term's text, "emj7" stands for the picture <c>{emojiesKey}_7</c>.</summary>
public sealed partial class InstructionsMgr : Component
{
    public ScrollView scroll = null!;
    public Text instructionsTxt = null!;
    public SceneObject? moreBelowHint;

    /// <summary>The beginning of the small pictures' names, and the key of the term with the text.</summary>
    public string emojiesKey = "",
        I2Key = "";

    protected override void OnStart()
    {
        instructionsTxt.Value = PictureCodePattern().Replace(TextLocaliser.Translate(I2Key), $"<sprite name=\"{emojiesKey}_$1\">");
        scroll.Scrolled.Add(UpdateMoreBelowHint);
        UpdateMoreBelowHint();
    }

    void UpdateMoreBelowHint()
    {
        if (moreBelowHint != null)
            moreBelowHint.Active = scroll.CanScroll && scroll.VerticalPosition > .01;
    }

    [GeneratedRegex(@"emj(\d+)")]
    private static partial Regex PictureCodePattern();
}
