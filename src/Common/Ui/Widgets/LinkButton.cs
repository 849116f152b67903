namespace Vantoq.Common;

/// <summary>A text that can be pressed like a link while there is something behind it.</summary>
public sealed class LinkButton : Component
{
    public bool enableButton;
    public string enableColor = Colours.Blue,
        defaultColor = Colours.Text;

    protected override void Frame()
    {
        Object.Need<Button>().Interactable = enableButton;
        if (Object.Find<Text>() is { } text)
            text.Colour = enableButton ? enableColor : defaultColor;
    }
}
