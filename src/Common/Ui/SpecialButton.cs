namespace Vantoq.Common;

/// <summary>
/// A button with sounds. With <see cref="DelayNextClick"/> it ignores clicks for a moment after each click, so that a double click doesn't send a
/// request twice.
/// </summary>
public sealed class SpecialButton : Button
{
    readonly ButtonSounds buttonSounds = new();
    double ignoresClicksUntil;

    public SpecialButton(string name = "")
        : base(name) => Attach(buttonSounds);

    public bool DelayNextClick { get; set; }
    public double waitSecondsAfterClick { get; set; } = .2;

    /// <summary>
    /// Buttons that appear in each other's place, including this button. Just after a press on any of them, this button ignores clicks, because the
    /// second click of a double click may hit it.
    /// </summary>
    public IReadOnlyList<SpecialButton> AlternatingButtons { get; set; } = [];

    /// <summary>True: the Escape key presses this button while its popup is the topmost one.</summary>
    public bool IsCancel { get; set; }

    public override void Press()
    {
        if (!CanBePressed || AlternatingButtons.Append(this).Any(button => Stage!.ElapsedSeconds < button.ignoresClicksUntil))
            return;
        buttonSounds.PlayPressedSound();
        if (DelayNextClick)
            ignoresClicksUntil = Stage!.ElapsedSeconds + waitSecondsAfterClick;
        base.Press();
    }
}

/// <summary>A component for toggles: shows and hides the letters of a password.</summary>
public sealed class ShowHidePassword : Component
{
    public InputField passField = null!;

    /// <summary>The icons for the two states: the first while the letters are visible, the second while they are hidden.</summary>
    public SceneObject showIcon = null!,
        hideIcon = null!;

    protected override void OnWake()
    {
        var toggle = Owner.GetRequired<Toggle>();
        toggle.Toggled.Add(() => showOrHide(toggle.IsOn));
        showOrHide(toggle.IsOn);
    }

    public void showOrHide(bool show) => (passField.IsPassword, showIcon.Active, hideIcon.Active) = (!show, show, !show);
}
