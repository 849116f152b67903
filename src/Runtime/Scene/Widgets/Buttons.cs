namespace Vantoq.Runtime;

public class Button(string name = "") : Picture(name)
{
    bool interactable = true;
    public bool Interactable
    {
        get => interactable;
        set => Set(ref interactable, value, Change.Appearance);
    }

    /// <summary>
    /// Whether the button looks faded while it isn't interactable. Off for buttons that show something while they are disabled, such as a marked
    /// answer.
    /// </summary>
    public bool FadesWhenDisabled { get; set; } = true;

    /// <summary>Whether the button only shows something, such as a marked answer: it can't be pressed, but doesn't look faded.</summary>
    internal bool IsDisplayOnly => !Interactable && !FadesWhenDisabled;

    /// <summary>
    /// Whether the Tab key stops at this button. Off for buttons that only the mouse needs, such as the background behind an open list.
    /// </summary>
    public bool IsTabStop { get; set; } = true;

    /// <summary>The distance between the button's edge and its focus ring. A negative distance draws the ring inside the button.</summary>
    public double FocusRingGap { get; init; } = 8;

    /// <summary>Whether a press has an effect: the button is visible and interactable, and no canvas group forbids input.</summary>
    public bool CanBePressed => Interactable && IsShown && AcceptsInput;
    public Listeners Pressed { get; } = new();
    public Action OnPress
    {
        init => Pressed.AddPermanent(value);
    }

    public virtual void Press()
    {
        if (CanBePressed)
            Pressed.Notify();
    }
}

/// <summary>
/// A button that is on or off. <see cref="Button.Pressed"/> is raised only when the user presses it, <see cref="Toggled"/> also when code changes
/// <see cref="IsOn"/>.
/// </summary>
public class Toggle(string name = "") : Button(name)
{
    bool isOn;

    /// <summary>An object that is visible only while the toggle is on.</summary>
    public SceneObject? CheckMark
    {
        get;
        set
        {
            field = value;
            if (value != null)
                value.Active = isOn;
        }
    }

    /// <summary>The group that this toggle belongs to. Only one toggle of a group can be on.</summary>
    public ToggleGroup? Group
    {
        get;
        set
        {
            field?.Members.Remove(this);
            field = value;
            value?.AddMember(this);
        }
    }
    public Listeners Toggled { get; } = new();
    public Action OnToggle
    {
        init => Toggled.AddPermanent(value);
    }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value || (!value && Group is { AllowsNone: false, SelectedToggle: var selected } && selected == this))
                return;
            ApplyState(value);
            if (value)
                Group?.TurnOffOthers(this, withoutNotifying: false);
            Toggled.Notify();
        }
    }

    /// <summary>
    /// Turns the toggle on or off without notifying any listeners. This can turn off another toggle of the group, whose listeners aren't notified
    /// either.
    /// </summary>
    public void SetWithoutNotifying(bool value)
    {
        ApplyState(value);
        if (value)
            Group?.TurnOffOthers(this, withoutNotifying: true);
    }

    internal virtual void ApplyState(bool value)
    {
        isOn = value;
        if (CheckMark != null)
            CheckMark.Active = value;
        MarkChanged(Change.Appearance);
    }

    public override void Press()
    {
        if (!CanBePressed)
            return;
        IsOn = !isOn;
        Pressed.Notify();
    }
}

/// <summary>A group of toggles of which only one can be on.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> members = [];

    /// <summary>The group's toggles, in the order in which they were added.</summary>
    public List<Toggle> Members
    {
        get
        {
            members.RemoveAll(t => t.IsDestroyed);
            return members;
        }
    }

    /// <summary>Whether a click on the selected toggle turns it off, so that none is on.</summary>
    public bool AllowsNone { get; set; }
    public Toggle? SelectedToggle => Members.Find(t => t.IsOn);

    /// <summary>The index of the toggle that is on; -1 if none is.</summary>
    public int SelectedIndex
    {
        get => Members.FindIndex(t => t.IsOn);
        set
        {
            if (value < 0)
                TurnAllOff();
            else
                Members[value].IsOn = true;
        }
    }

    internal void AddMember(Toggle toggle)
    {
        if (!members.Contains(toggle))
            members.Add(toggle);
    }

    internal void TurnOffOthers(Toggle selected, bool withoutNotifying)
    {
        foreach (var other in Members.ToArray())
        {
            if (other == selected || !other.IsOn)
                continue;
            other.ApplyState(false);
            if (!withoutNotifying)
                other.Toggled.Notify();
        }
    }

    /// <summary>Turns all toggles off without notifying their listeners.</summary>
    public void TurnAllOff()
    {
        foreach (var toggle in Members)
            toggle.ApplyState(false);
    }
}
