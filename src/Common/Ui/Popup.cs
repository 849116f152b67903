namespace Vantoq.Common;

/// <summary>A panel that opens above the screen. The background behind the panel keeps clicks from the screen.</summary>
public class Popup : Component
{
    public string backgroundColor = Colours.PopupOverlay;

    /// <summary>Seconds between the closing of the panel and its removal from the scene.</summary>
    public double destroyTime = .5;
    public Picture? m_background;

    /// <summary>True: the panel is destroyed when it is closed. False: the panel is only hidden, and can be opened again.</summary>
    public bool isCopy = true;

    /// <summary>True: a closed panel isn't removed or deactivated. Only its closing animation makes it invisible.</summary>
    public bool closeAndOpenPopupByAnimOnly;

    /// <summary>True: the background fades out when the panel is closed. False: the background disappears at once.</summary>
    public bool removeBackground = true;

    /// <summary>The widget that gets the focus when the panel opens. Null: usually the first text field of the panel.</summary>
    public SceneObject? initialFocus;
    SceneTask? closeTask;

    /// <summary>
    /// The popup behind this popup. It is invisible until this popup closes, because the texts of both would overlap. Null if there is none, or if it
    /// fills the whole screen and therefore stays visible.
    /// </summary>
    Popup? coveredPopup;

    public bool IsOpen { get; private set; }

    /// <summary>Controls the panel's opacity and input. A closing panel is still visible for a moment, but takes no clicks any more.</summary>
    CanvasGroup ContentGroup => Owner.Get<CanvasGroup>() ?? Owner.Attach(new CanvasGroup());

    /// <summary>Plays the animations "Open" and "Close". Panels without an animator of their own grow and shrink.</summary>
    Animator Animator =>
        Owner.Get<Animator>()
        ?? Owner.Attach(
            new Animator
            {
                Animations = { ["Open"] = Motion.Scale(.25, FittingScale, fromScale: (0, 0)), ["Close"] = Motion.Scale(.2, (0, 0)) },
            }
        );

    /// <summary>The scale at which the panel fits on the screen: 1, or less for a panel that is higher than the screen.</summary>
    Vec FittingScale => Math.Min(1, (Owner.Stage!.Root.Height - 2 * Sizes.Spacing) / Owner.Height) is var scale ? (scale, scale) : default;

    /// <summary>Adds a new panel to the screen and opens it. The panel is destroyed when it is closed.</summary>
    public static T Show<T>(T panel)
        where T : SceneObject
    {
        PopupOpener.Canvas.Add(panel);
        panel.GetRequired<Popup>().Open();
        return panel;
    }

    public virtual void Open()
    {
        closeTask?.Stop();
        Owner.Active = IsOpen = ContentGroup.AcceptsInput = true;
        (Owner.Get<Modal>() ?? Owner.Attach(new Modal { OnEscape = PressCancelButton })).Enabled = true;
        coveredPopup = Owner
            .Parent!.Children.Select(sibling => sibling.Get<Popup>())
            .LastOrDefault(sibling => sibling is { IsOpen: true } && sibling != this);
        if (coveredPopup?.Owner is Picture { ExtendsToWindowEdges: true })
            coveredPopup = null;
        coveredPopup?.ContentGroup.Opacity = 0;
        AddBackground();
        Animator.Play("Open");
        StartTask(FocusFirstInput());
    }

    void PressCancelButton() => Owner.FindAll<SpecialButton>(shownOnly: true).FirstOrDefault(button => button.IsCancel)?.Press();

    /// <summary>
    /// Moves the focus to the panel's first text field, or to a required dropdown before it in which nothing is chosen yet. In a message with one
    /// button, this button gets the focus, so that Enter closes the message. Waits for the frame's end, as some forms hide fields when they start.
    /// </summary>
    IEnumerable<Wait> FocusFirstInput()
    {
        yield return Wait.FrameEnd;
        if (
            (
                initialFocus
                ?? Owner.FindAll<SceneObject>(shownOnly: true).FirstOrDefault(widget => CanGetInitialFocus(widget) && widget.AcceptsInput)
            ) is
            { } firstInput
        )
            firstInput.RequestFocus();
        else if (Owner.FindAll<SpecialButton>(shownOnly: true).ToList() is [{ IsCancel: true } onlyButton])
            onlyButton.RequestFocus();
    }

    static bool CanGetInitialFocus(SceneObject widget) =>
        widget is InputField { Interactable: true }
        || widget is Dropdown { SelectedIndex: 0 } && widget.Get<RequiredChoiceValidator>() != null;

    public virtual void Close()
    {
        if (!IsOpen)
            return;
        IsOpen = Owner.GetRequired<Modal>().Enabled = ContentGroup.AcceptsInput = false;
        Animator.Play("Close");
        ShowCoveredPopup();
        if (removeBackground)
            RemoveBackground();
        else
            m_background?.Destroy();
        if (!closeAndOpenPopupByAnimOnly)
            closeTask = StartTask(isCopy ? RunPopupDestroy() : RunPopupDisable());
    }

    /// <summary>Destroys the closed panel after a delay, in which the closing animation plays.</summary>
    protected virtual IEnumerable<Wait> RunPopupDestroy()
    {
        yield return Wait.Seconds(destroyTime);
        Owner.Destroy();
    }

    /// <summary>Deactivates the closed panel after its closing animation. The panel can be opened again.</summary>
    protected virtual IEnumerable<Wait> RunPopupDisable()
    {
        yield return Wait.Seconds(.5);
        Owner.Active = false;
    }

    /// <summary>Adds a background as large as the screen, directly behind the panel.</summary>
    protected virtual void AddBackground()
    {
        m_background?.Destroy();
        m_background = Owner.Parent!.Add(
            new Picture("PopupBackground")
            {
                Colour = coveredPopup == null ? backgroundColor : "",
                ExtendsToWindowEdges = true,
                Components = [new IgnoresLayout()],
            }
        );
        m_background.SiblingIndex = Owner.SiblingIndex;
        FitBackgroundToScreen();
        Motion.Fade(.4, 1, fromOpacity: 0).Play(m_background);
    }

    void FitBackgroundToScreen()
    {
        var screenSize = Owner.Stage!.Root.Size;
        if (m_background.AliveOrNull() is not { } background || background.Size == screenSize)
            return;
        (background.Size, background.LocalPosition) = (screenSize, background.Parent!.FromScreen(screenSize * .5));
    }

    /// <summary>Resizes the background when the size of the screen has changed.</summary>
    protected override void OnFrame() => FitBackgroundToScreen();

    protected virtual void RemoveBackground()
    {
        if (m_background.AliveOrNull() is { } background)
            Owner.Stage!.StartTask(background, FadeOut(background));
    }

    static IEnumerable<Wait> FadeOut(Picture background)
    {
        yield return Wait.For(Motion.Fade(.2, 0).Play(background));
        background.Destroy();
    }

    void ShowCoveredPopup()
    {
        if (coveredPopup is { IsDestroyed: false })
            coveredPopup.ContentGroup.Opacity = 1;
        coveredPopup = null;
    }

    protected override void OnDestroyed()
    {
        m_background?.Destroy();
        ShowCoveredPopup();
    }
}

/// <summary>Opens a popup that a function creates.</summary>
public class PopupOpener : Component
{
    /// <summary>The function that creates the panel.</summary>
    public Func<SceneObject> popupPrefab = null!;

    /// <summary>The object to which panels are added. Null: the scene's canvas.</summary>
    public SceneObject? m_canvas;

    /// <summary>The panel that was opened last.</summary>
    public SceneObject? m_popup;

    /// <summary>True: every opening creates a new panel. False: one panel is created, and opened again each time.</summary>
    public bool instantiateCopy = true;

    public static SceneObject Canvas => Stage.Current.Find("Canvas") ?? Stage.Current.Scene ?? Stage.Current.Root;

    public void SetCanvas(SceneObject canvas) => m_canvas = canvas;

    public virtual void OpenPopup() => OpenPopup2();

    /// <summary>Opens the panel like <see cref="OpenPopup"/>, and returns it.</summary>
    public SceneObject OpenPopup2()
    {
        if (instantiateCopy || m_popup.AliveOrNull() == null)
            m_popup = (m_canvas.AliveOrNull() ?? Canvas).Add(popupPrefab());
        var popup = m_popup!.GetRequired<Popup>();
        popup.isCopy = instantiateCopy;
        popup.Open();
        return m_popup;
    }
}

public static partial class Widgets
{
    /// <summary>The panel of a popup, with a picture, a title and other widgets. Buttons in the panel close it with <see cref="Close"/>.</summary>
    public static Picture PopupPanel(TermOrLiteral title, SceneObject? picture, params SceneObject[] content)
    {
        var pictureRow =
            picture == null
                ? []
                : new[]
                {
                    new SceneObject
                    {
                        Size = (0, picture.Size.Y),
                        Children = [picture.WithPlacement(Placement.Centre(0, 0, picture.Size.X, picture.Size.Y))],
                    },
                };
        return Card([.. pictureRow, TitleText(title), .. content])
            .WithPlacement(Placement.Centre(0, 0, 900, 0))
            .Configure(panel =>
            {
                panel.Name = "Popup";
                panel.Attach(new Popup());
            });
    }

    /// <summary>A popup with a message and an OK button.</summary>
    public static Picture MessagePopup(TermOrLiteral title, string textTerm, SceneObject? picture = null, Action? onClosed = null)
    {
        Picture panel = null!;
        return panel = PopupPanel(title, picture, TranslatedText(textTerm), PrimaryButton("Ok", () => Close(panel, onClosed)).AsCancel());
    }

    /// <summary>A popup that lists problems found at the program's start.</summary>
    public static Picture StartupProblemsPopup(IEnumerable<string> terms, Action onClosed)
    {
        Picture panel = null!;
        var problems = terms.Distinct().Select(term => TranslatedText(term));
        return panel = PopupPanel("Troubles", null, [.. problems, PrimaryButton("Ok", () => Close(panel, onClosed)).AsCancel()]);
    }

    /// <summary>A popup that asks the user to confirm an action. The colour is that of the confirming button, such as red for a deletion.</summary>
    public static Picture ConfirmationPopup(
        TermOrLiteral title,
        string textTerm,
        string yesTerm,
        Action onYes,
        string noTerm = "Cancel",
        SceneObject? picture = null,
        string colour = Colours.Blue,
        Action? onNo = null
    )
    {
        Picture panel = null!;
        return panel = PopupPanel(
            title,
            picture,
            TranslatedText(textTerm),
            PrimaryButton(yesTerm, () => Close(panel, onYes), colour),
            SecondaryButton(noTerm, () => Close(panel, onNo)).AsCancel()
        );
    }

    /// <summary>Marks a button as its popup's cancel button, which the Escape key presses.</summary>
    public static SpecialButton AsCancel(this SpecialButton button) => button.Configure(cancelButton => cancelButton.IsCancel = true);

    /// <summary>Closes the popup that contains the widget.</summary>
    public static void Close(SceneObject widget) => widget.FindClosest<Popup>()?.Close();

    /// <summary>Closes the popup that contains the widget, and then runs the callback, which can open another popup.</summary>
    public static void Close(SceneObject widget, Action? onClosed)
    {
        Close(widget);
        onClosed?.Invoke();
    }
}
