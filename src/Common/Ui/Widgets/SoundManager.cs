namespace Vantoq.Common;

/// <summary>On a toggle: switches the program's sounds.</summary>
public sealed class SoundManager : Component
{
    protected override void Wake()
    {
        var toggle = Object.Need<Toggle>();
        toggle.SetQuietly(Sounds.IsOn);
        toggle.Switched.Add(SwitchSound);
    }

    public void SwitchSound()
    {
        Sounds.IsOn = Object.Need<Toggle>().On;
        Sounds.Open();
    }
}

/// <summary>On a button: a sound for a press, and a very soft one when the pointer comes over it.</summary>
public sealed class ButtonSounds : Component, IPointerEnter, IPointerLeave, IPointerUp
{
    public string pressedSound = "press",
        rolloverSound = "point";

    /// <summary>A press that began here has ended elsewhere, so the pointer makes no sound when it comes back.</summary>
    bool pointerWasUp;

    public void PlayPressedSound() => Sounds.Play(pressedSound);

    public void PlayRolloverSound() => Sounds.Play(rolloverSound);

    public void PointerUp(Pointer pointer) => pointerWasUp = true;

    public void PointerEnter(Pointer pointer)
    {
        if (!pointerWasUp && Object.Need<Button>().CanPress)
            PlayRolloverSound();
        pointerWasUp = false;
    }

    public void PointerLeave(Pointer pointer) => pointerWasUp = false;
}
