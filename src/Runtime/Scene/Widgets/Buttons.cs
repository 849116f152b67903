namespace Vantoq.Runtime;

public class Button(string name = "") : Picture(name)
{
    bool interactable = true;
    public bool Interactable { get => interactable; set => Set(ref interactable, value, Change.Look); }
    /// <summary>Interactable, and no canvas group above forbids input.</summary>
    public bool CanPress => Interactable && IsShown && !IsDestroyed;
    public Listeners Pressed { get; private set; } = new();
    public Action OnPress { init => Pressed.Bind(value); }
    public virtual void Press() { if (CanPress) Pressed.Tell(); }
}

/// <summary>A button that is on or off. <see cref="Button.Pressed"/> tells of the user's clicks only, <see cref="Switched"/> of every change.</summary>
public class Toggle(string name = "") : Button(name)
{
    bool on;
    /// <summary>Shown while the toggle is on.</summary>
    public SceneObject? Mark { get; set { field = value; if (value != null) value.Active = on; } }
    /// <summary>Of the toggles of a group only one is on.</summary>
    public ToggleGroup? Group { get; set { field?.Members.Remove(this); field = value; value?.Members.Add(this); } }
    public Listeners Switched { get; private set; } = new();
    public Action OnSwitch { init => Switched.Bind(value); }

    public bool On
    {
        get => on;
        set
        {
            if (on == value || (!value && Group is { CanBeOff: false, Chosen: var chosen } && chosen == this)) return;
            SetQuietly(value);
            if (value) Group?.TurnOffOthers(this);
            Switched.Tell();
        }
    }
    public void SetQuietly(bool value)
    {
        on = value;
        if (Mark != null) Mark.Active = value;
        Changed(Change.Look);
    }
    public override void Press()
    {
        if (!CanPress) return;
        On = !on;
        Pressed.Tell();
    }
}

public sealed class ToggleGroup : Component
{
    public List<Toggle> Members { get; } = [];
    /// <summary>A second click on the chosen one turns it off.</summary>
    public bool CanBeOff { get; set; }
    public Toggle? Chosen => Members.Find(t => t.On);
    public int ChosenIndex => Members.FindIndex(t => t.On);
    internal void TurnOffOthers(Toggle chosen)
    {
        foreach (var other in Members.ToArray())
            if (other != chosen && other.On) { other.SetQuietly(false); other.Switched.Tell(); }
    }
    public void AllOff() { foreach (var toggle in Members) toggle.SetQuietly(false); }
}
