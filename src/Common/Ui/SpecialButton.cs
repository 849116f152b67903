namespace Vantoq.Common;

/// <summary>The program's button. After a click it can refuse the next one for a moment, so that a double click sends nothing twice.</summary>
public sealed class SpecialButton : Button
{
    readonly ButtonSounds buttonSounds = new();
    double ready;

    public SpecialButton(string name = "")
        : base(name) => Attach(buttonSounds);

    public bool DelayNextClick { get; set; }
    public double waitSecondsAfterClick { get; set; } = .2;

    /// <summary>Buttons that take each other's place when one is pressed: the second half of a double click must not press the next one.</summary>
    public IReadOnlyList<SpecialButton> Neighbours { get; set; } = [];

    /// <summary>Escape presses it while it stands in the topmost popup.</summary>
    public bool IsCancel { get; set; }

    public override void Press()
    {
        if (!CanPress || Neighbours.Append(this).Any(one => Stage!.Time < one.ready))
            return;
        buttonSounds.PlayPressedSound();
        if (DelayNextClick)
            ready = Stage!.Time + waitSecondsAfterClick;
        base.Press();
    }
}

/// <summary>Shows and hides the letters of a password.</summary>
public sealed class ShowHidePassword : Component
{
    public InputField passField = null!;
    public SceneObject showIcon = null!,
        hideIcon = null!;

    protected override void Wake()
    {
        var toggle = Object.Need<Toggle>();
        toggle.Switched.Add(() => showOrHide(toggle.On));
        showOrHide(toggle.On);
    }

    public void showOrHide(bool show) => (passField.Secret, showIcon.Active, hideIcon.Active) = (!show, show, !show);
}
