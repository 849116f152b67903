namespace Vantoq.Common;

/// <summary>A component for toggles: switches the program's sounds on and off.</summary>
public sealed class SoundManager : Component
{
    protected override void OnWake()
    {
        var toggle = Owner.GetRequired<Toggle>();
        toggle.SetWithoutNotifying(Sounds.IsOn);
        toggle.Toggled.Add(SwitchSound);
    }

    public void SwitchSound()
    {
        Sounds.IsOn = Owner.GetRequired<Toggle>().IsOn;
        Sounds.Open();
    }
}

/// <summary>A component for buttons: plays a sound when the button is pressed, and a soft one when the pointer enters the button.</summary>
public sealed class ButtonSounds : Component, IPointerEnter, IPointerLeave, IPointerUp
{
    public string pressedSound = "press",
        rolloverSound = "point";

    /// <summary>
    /// True from the end of a press on this button until the pointer leaves or enters the button. If the press ended outside, no sound is played when
    /// the pointer comes back.
    /// </summary>
    bool pointerWasUp;

    public void PlayPressedSound() => Sounds.Play(pressedSound);

    public void PlayRolloverSound() => Sounds.Play(rolloverSound);

    public void OnPointerUp(Pointer pointer) => pointerWasUp = true;

    public void OnPointerEnter(Pointer pointer)
    {
        if (!pointerWasUp && Owner.GetRequired<Button>().CanBePressed)
            PlayRolloverSound();
        pointerWasUp = false;
    }

    public void OnPointerLeave(Pointer pointer) => pointerWasUp = false;
}
