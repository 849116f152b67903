namespace Vantoq.Common;

/// <summary>
/// A component for buttons with a text: enables the button and colours the text like a link while <see cref="enableButton"/> is true.
/// </summary>
public sealed class LinkButton : Component
{
    public bool enableButton;
    public string enableColor = Colours.Blue,
        defaultColor = Colours.Text;

    protected override void OnFrame()
    {
        Owner.GetRequired<Button>().Interactable = enableButton;
        if (Owner.Find<Text>() is { } text)
            text.Colour = enableButton ? enableColor : defaultColor;
    }
}
