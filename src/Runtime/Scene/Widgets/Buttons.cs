namespace Vantoq.Runtime;

public class Button(string name = "") : Picture(name)
{
    bool interactable = true;
    public bool Interactable
    {
        get => interactable;
        set => Set(ref interactable, value, Change.Look);
    }

    /// <summary>Off for buttons that show something while they can't be pressed, such as a marked answer.</summary>
    public bool FadesWhenOff { get; set; } = true;

    /// <summary>The button only shows something, such as a marked answer: it can't be pressed, and doesn't look as if it were switched off.</summary>
    internal bool OnlyTells => !Interactable && !FadesWhenOff;

    /// <summary>Tab passes by what only the mouse needs, such as a background that closes a list.</summary>
    public bool IsTabStop { get; set; } = true;

    /// <summary>The distance of the focus ring from the button. Where neighbours would cover the ring, a distance below zero puts it inside.</summary>
    public double RingGap { get; init; } = 8;

    /// <summary>Interactable, and no canvas group above forbids input.</summary>
    public bool CanPress => Interactable && IsShown && TakesInput;
    public Listeners Pressed { get; } = new();
    public Action OnPress
    {
        init => Pressed.Bind(value);
    }

    public virtual void Press()
    {
        if (CanPress)
            Pressed.Raise();
    }
}

/// <summary>A button that is on or off. <see cref="Button.Pressed"/> tells of the user's clicks only, <see cref="Switched"/> of every change.</summary>
public class Toggle(string name = "") : Button(name)
{
    bool on;

    /// <summary>Shown while the toggle is on.</summary>
    public SceneObject? Mark
    {
        get;
        set
        {
            field = value;
            if (value != null)
                value.Active = on;
        }
    }

    /// <summary>Of the toggles of a group only one is on.</summary>
    public ToggleGroup? Group
    {
        get;
        set
        {
            field?.Members.Remove(this);
            field = value;
            value?.Join(this);
        }
    }
    public Listeners Switched { get; } = new();
    public Action OnSwitch
    {
        init => Switched.Bind(value);
    }

    public bool On
    {
        get => on;
        set
        {
            if (on == value || (!value && Group is { CanBeOff: false, Chosen: var chosen } && chosen == this))
                return;
            Show(value);
            if (value)
                Group?.TurnOffOthers(this, quietly: false);
            Switched.Raise();
        }
    }

    /// <summary>Changes the toggle without telling its listeners, nor those of a toggle that goes off with it.</summary>
    public void SetQuietly(bool value)
    {
        Show(value);
        if (value)
            Group?.TurnOffOthers(this, quietly: true);
    }

    internal virtual void Show(bool value)
    {
        on = value;
        if (Mark != null)
            Mark.Active = value;
        Changed(Change.Look);
    }

    public override void Press()
    {
        if (!CanPress)
            return;
        On = !on;
        Pressed.Raise();
    }
}

/// <summary>Options of which one is on. Their order is that in which they joined: the tree's, in a scene written as one expression.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> members = [];
    public List<Toggle> Members
    {
        get
        {
            members.RemoveAll(t => t.IsDestroyed);
            return members;
        }
    }

    /// <summary>A second click on the chosen one turns it off.</summary>
    public bool CanBeOff { get; set; }
    public Toggle? Chosen => Members.Find(t => t.On);

    /// <summary>-1: none is on.</summary>
    public int ChosenIndex
    {
        get => Members.FindIndex(t => t.On);
        set
        {
            if (value < 0)
                AllOff();
            else
                Members[value].On = true;
        }
    }

    internal void Join(Toggle toggle)
    {
        if (!members.Contains(toggle))
            members.Add(toggle);
    }

    internal void TurnOffOthers(Toggle chosen, bool quietly)
    {
        foreach (var other in Members.ToArray())
        {
            if (other == chosen || !other.On)
                continue;
            other.Show(false);
            if (!quietly)
                other.Switched.Raise();
        }
    }

    /// <summary>Turns all toggles off without telling their listeners.</summary>
    public void AllOff()
    {
        foreach (var toggle in Members)
            toggle.Show(false);
    }
}
