namespace Vantoq.Common;

/// <summary>A panel that opens over its screen, on a dimmed background that keeps clicks and keys from what lies below.</summary>
public class Popup : Component
{
    public string backgroundColor = Colours.Dimmed;

    /// <summary>The seconds from closing a panel to its removal.</summary>
    public double destroyTime = .5;
    public Picture? m_background;

    /// <summary>A copy is destroyed when it is closed; another panel is only hidden, to be opened again.</summary>
    public bool isCopy = true;

    /// <summary>The panel stays active while it is closed, only too small to be seen.</summary>
    public bool closeAndOpenPopupByAnimOnly;

    /// <summary>Off: the background goes at once instead of fading.</summary>
    public bool removeBackground = true;

    /// <summary>What gets the focus at first, if that isn't the first entry.</summary>
    public SceneObject? startsAt;
    SceneTask? closing;

    /// <summary>
    /// The panel over which this one has opened. It is hidden meanwhile, because one could hardly read both. A sheet stays, or its screen would show
    /// through.
    /// </summary>
    Popup? below;

    public bool IsOpen { get; private set; }

    /// <summary>A panel that is on its way out can still be seen for a moment; a late click must not press its buttons.</summary>
    CanvasGroup Group => Object.Get<CanvasGroup>() ?? Object.Attach(new CanvasGroup());

    /// <summary>A panel can bring movements of its own by the names "Open" and "Close".</summary>
    Animator Animator =>
        Object.Get<Animator>()
        ?? Object.Attach(
            new Animator { States = { ["Open"] = Motion.Scale(.25, Fitting, from: (0, 0)), ["Close"] = Motion.Scale(.2, (0, 0)) } }
        );

    /// <summary>A panel that is higher than its screen becomes smaller.</summary>
    Vec Fitting => Math.Min(1, (Object.Stage!.Root.Height - 2 * Sizes.Gap) / Object.Height) is var scale ? (scale, scale) : default;

    /// <summary>Puts a fresh panel on the screen and opens it. It needs no opener and goes when it is closed.</summary>
    public static T Show<T>(T panel)
        where T : SceneObject
    {
        PopupOpener.Canvas.Add(panel);
        panel.Need<Popup>().Open();
        return panel;
    }

    public virtual void Open()
    {
        closing?.Stop();
        Object.Active = IsOpen = Group.TakesInput = true;
        (Object.Get<Modal>() ?? Object.Attach(new Modal { OnEscape = GoOut })).Enabled = true;
        below = Object.Parent!.Children.Select(one => one.Get<Popup>()).LastOrDefault(one => one is { IsOpen: true } && one != this);
        if (below?.Object is Picture { FillsWindow: true })
            below = null;
        below?.Group.Opacity = 0;
        AddBackground();
        Animator.Play("Open");
        Run(FocusFirst());
    }

    void GoOut() => Object.All<SpecialButton>(shownOnly: true).FirstOrDefault(button => button.IsCancel)?.Press();

    /// <summary>
    /// Puts the focus on the first entry, or on the only button of a message, which then goes by Enter. Waits a frame, because some forms hide fields
    /// when they start.
    /// </summary>
    IEnumerable<Wait> FocusFirst()
    {
        yield return Wait.Frame;
        if ((startsAt ?? Object.All<SceneObject>(shownOnly: true).FirstOrDefault(one => IsToFill(one) && one.TakesInput)) is { } entry)
            entry.TakeFocus();
        else if (Object.All<SpecialButton>(shownOnly: true).ToList() is [{ IsCancel: true } only])
            only.TakeFocus();
    }

    static bool IsToFill(SceneObject one) =>
        one is InputField { Interactable: true } || one is Dropdown { Index: 0 } && one.Get<CheckChoice>() != null;

    public virtual void Close()
    {
        if (!IsOpen)
            return;
        IsOpen = Object.Need<Modal>().Enabled = Group.TakesInput = false;
        Animator.Play("Close");
        ShowBelow();
        if (removeBackground)
            RemoveBackground();
        else
            m_background?.Destroy();
        if (!closeAndOpenPopupByAnimOnly)
            closing = Run(isCopy ? RunPopupDestroy() : RunPopupDisable());
    }

    protected virtual IEnumerable<Wait> RunPopupDestroy()
    {
        yield return Wait.Seconds(destroyTime);
        Object.Destroy();
    }

    protected virtual IEnumerable<Wait> RunPopupDisable()
    {
        yield return Wait.Seconds(.5);
        Object.Active = false;
    }

    /// <summary>As large as the screen and directly below the panel.</summary>
    protected virtual void AddBackground()
    {
        m_background?.Destroy();
        m_background = Object.Parent!.Add(
            new Picture("PopupBackground")
            {
                Colour = below == null ? backgroundColor : "",
                FillsWindow = true,
                Components = [new IgnoresLayout()],
            }
        );
        m_background.SiblingIndex = Object.SiblingIndex;
        CoverScreen();
        Motion.Fade(.4, 1, from: 0).Play(m_background);
    }

    void CoverScreen()
    {
        var screen = Object.Stage!.Root.Size;
        if (m_background.Alive() is not { } background || background.Size == screen)
            return;
        (background.Size, background.LocalPosition) = (screen, background.Parent!.FromScreen(screen * .5));
    }

    /// <summary>The window can take another shape while the panel is open.</summary>
    protected override void Frame() => CoverScreen();

    protected virtual void RemoveBackground()
    {
        if (m_background.Alive() is { } background)
            Object.Stage!.Run(background, FadeOut(background));
    }

    static IEnumerable<Wait> FadeOut(Picture background)
    {
        yield return Wait.For(Motion.Fade(.2, 0).Play(background));
        background.Destroy();
    }

    void ShowBelow()
    {
        if (below is { IsDestroyed: false })
            below.Group.Opacity = 1;
        below = null;
    }

    protected override void Destroyed()
    {
        m_background?.Destroy();
        ShowBelow();
    }
}

/// <summary>Opens a popup from a template: a function that returns a fresh panel.</summary>
public class PopupOpener : Component
{
    public Func<SceneObject> popupPrefab = null!;

    /// <summary>Where panels go; the scene's canvas if nothing else is said.</summary>
    public SceneObject? m_canvas;

    /// <summary>The panel that was opened last.</summary>
    public SceneObject? m_popup;

    /// <summary>Off: one panel is made, and opened again and again.</summary>
    public bool instantiateCopy = true;

    public static SceneObject Canvas => Stage.Current.Find("Canvas") ?? Stage.Current.Scene ?? Stage.Current.Root;

    public void SetCanvas(SceneObject canvas) => m_canvas = canvas;

    public virtual void OpenPopup() => OpenPopup2();

    public SceneObject OpenPopup2()
    {
        if (instantiateCopy || m_popup.Alive() == null)
            m_popup = (m_canvas.Alive() ?? Canvas).Add(popupPrefab());
        var popup = m_popup!.Need<Popup>();
        popup.isCopy = instantiateCopy;
        popup.Open();
        return m_popup;
    }
}

public static partial class Parts
{
    /// <summary>A popup's panel: a picture, a title and whatever it holds. Buttons inside close it with <see cref="Close"/>.</summary>
    public static Picture PopupPanel(TermOrName title, SceneObject? picture, params SceneObject[] parts)
    {
        var top =
            picture == null
                ? []
                : new[]
                {
                    new SceneObject
                    {
                        Size = (0, picture.Size.Y),
                        Children = [picture.Placed(Place.Centre(0, 0, picture.Size.X, picture.Size.Y))],
                    },
                };
        return Card([.. top, Title(title), .. parts])
            .Placed(Place.Centre(0, 0, 900, 0))
            .With(panel =>
            {
                panel.Name = "Popup";
                panel.Attach(new Popup());
            });
    }

    /// <summary>Says something that needs one answer.</summary>
    public static Picture Message(TermOrName title, string textTerm, SceneObject? picture = null, Action? then = null)
    {
        Picture panel = null!;
        return panel = PopupPanel(title, picture, Words(textTerm), MainButton("Ok", () => Close(panel, then)).AsCancel());
    }

    /// <summary>Tells what went wrong before there was a screen to show it.</summary>
    public static Picture StartupProblemsPopup(IEnumerable<string> terms, Action then)
    {
        Picture panel = null!;
        var problems = terms.Distinct().Select(term => Words(term));
        return panel = PopupPanel("Troubles", null, [.. problems, MainButton("Ok", () => Close(panel, then)).AsCancel()]);
    }

    /// <summary>Asks before something happens; what takes something away is red.</summary>
    public static Picture Question(
        TermOrName title,
        string textTerm,
        string yesTerm,
        Action yes,
        string noTerm = "Cancel",
        SceneObject? picture = null,
        string colour = Colours.Blue,
        Action? no = null
    )
    {
        Picture panel = null!;
        return panel = PopupPanel(
            title,
            picture,
            Words(textTerm),
            MainButton(yesTerm, () => Close(panel, yes), colour),
            SecondButton(noTerm, () => Close(panel, no)).AsCancel()
        );
    }

    /// <summary>The button that leaves a popup without doing anything else.</summary>
    public static SpecialButton AsCancel(this SpecialButton button) => button.With(b => b.IsCancel = true);

    /// <summary>Closes the popup in which this object stands.</summary>
    public static void Close(SceneObject inPopup) => inPopup.Closest<Popup>()?.Close();

    /// <summary>Closes the popup, and then runs an action that can open the next one.</summary>
    public static void Close(SceneObject inPopup, Action? then)
    {
        Close(inPopup);
        then?.Invoke();
    }
}
