namespace Vantoq.Common;

/// <summary>
/// The panel over a screen that waits for the server: loading, or what went wrong with a way to try again. It sits on the
/// screen's overlay (see <see cref="Parts.LoadingCanvas"/>). Most screens need <see cref="Send"/> and <see cref="Ask"/> only.
/// </summary>
public sealed class ErrorProvider : Component
{
    const string NoConnection = "ConnectionError";
    public SceneObject LoadingTextObj = null!,
        errorObj = null!;
    public Text errorTxt = null!;
    Picture sign = null!;
    public Button okBtn = null!,
        retryObj = null!,
        leaveBtn = null!;
    public SceneObject? detailsButton;
    public InputField? detailsTxt;

    /// <summary>Runs whenever the user gives up on a request, whatever was asked.</summary>
    public Action GivenUp { get; set; } = () => { };

    /// <summary>The press whose answer the user didn't wait for. The same request sent once more belongs to it, so that the server acts only once.</summary>
    Press? unanswered;

    /// <summary>
    /// Shows the panel and asks the server. An answer without "error" hides the panel and goes on;
    /// a failure stays until the user tries again or gives up, which hides the panel and runs <paramref name="cancel"/>.
    /// Users can give up on a slow server, too; what it answers later counts no more.
    /// What has opened on the screen meanwhile waits below the panel. A refusal that the screen itself explains, such as a name
    /// that is taken, is no failure: <paramref name="refused"/> is asked first, and answers whether it was one.
    /// </summary>
    public void Send(
        Action<Action<string>> request,
        Action done,
        Action? cancel = null,
        string? undone = null,
        Predicate<string>? refused = null
    ) => Send(request, _ => done(), cancel, undone, refused);

    public void Send(
        Action<Action<string>> request,
        Action<string> done,
        Action? cancel = null,
        string? undone = null,
        Predicate<string>? refused = null
    )
    {
        var (press, hasGivenUp) = (unanswered ??= new(), false);
        Object.PutLast();
        Object.Active = true;
        isOwnWork = false;
        showLoading();
        setRetryFunction(() => press.Begin(() => request(Answered)));
        setCancelFunction(() =>
        {
            (hasGivenUp, Object.Active) = (true, false);
            GivenUp();
            cancel?.Invoke();
        });
        press.Begin(() => request(Answered));

        void Answered(string message)
        {
            if (hasGivenUp || Object.IsDestroyed)
                return; // or the popup that asked was closed meanwhile
            if (Session.IsLost)
            {
                MyAccountSettings.LogOut("SessionEnded");
                return;
            }
            if (refused?.Invoke(message) == true)
            {
                Object.Active = false;
                return;
            }
            if (AS_ErrorHandling.IsAnError(message))
            {
                ShowFailure(message, undone: undone);
                return;
            }
            (Object.Active, unanswered) = (false, null);
            done(message);
        }
    }

    /// <summary>Sends a request whose reply has rows, which <paramref name="done"/> gets.</summary>
    public void Ask(Action<ReplyRows, Action<string>> request, Action<ReplyRows> done, Action? cancel = null)
    {
        ReplyRows rows = [];
        Send(callback => request(rows, callback), () => done(rows), cancel);
    }

    /// <summary>Covers the screen while the program works on something itself, a little with each frame.</summary>
    public void Wait(IEnumerable<Wait> work, Action done)
    {
        Send(callback => Run(Steps(callback)), done);
        isOwnWork = true;
        IEnumerable<Wait> Steps(Action<string> callback)
        {
            foreach (var wait in work)
                yield return wait;
            callback("The work is done.");
        }
    }

    /// <summary>One request after the other. The one that fails is tried again, not those before it.</summary>
    public void SendInTurn(Action<Action<string>>[] requests, Action done, Action? cancel = null, Predicate<string>? refused = null)
    {
        if (requests is [var first, .. var others])
            Send(first, () => SendInTurn(others, done, cancel, refused), cancel, refused: refused);
        else
            done();
    }

    /// <summary>Says what has failed, with the server's message among the details.</summary>
    /// <param name="undone">What has become of the user's work, which is said before the reason.</param>
    public void ShowFailure(string message, string term = NoConnection, string? undone = null)
    {
        Log.Error("Account System: " + AS_Methods.Masked(message));
        var reason = Refusals.TermOf(message, otherwise: term);
        setError(undone == null ? getTranslatedTerm(reason) : $"{getTranslatedTerm(undone)}\n\n{getTranslatedTerm(reason)}");
        sign.Source = reason == NoConnection ? "icons/offline" : "icons/info";
        OfferAgain(!Refusals.IsFinal(message));
        var details = AS_Methods.Masked(message).Trim();
        SetDetailsTxt(details);
        if (!details.EndsWith(':'))
            ShowDetailsButton(); // a lost connection often leaves nothing but "error:"
    }

    protected override void Start()
    {
        if (!errorObj.Active)
            showLoading();
    }

    // ---- answers mostly come at once, and a panel that flashes up would only startle

    const double Patience = .3,
        Fading = .2,
        Slow = 4;
    double since;
    bool isOwnWork;
    long hiddenIn = -1;

    protected override void Shown()
    {
        if (hiddenIn == Object.Stage!.FrameNumber)
            return; // the next request has followed at once, so the panel goes on without fading in again
        since = Object.Stage.Time;
        Object.Need<CanvasGroup>().Opacity = 0;
    }

    protected override void Hidden() => (hiddenIn, Background.Colour) = (Stage.Current.FrameNumber, Colours.Paled);

    /// <summary>Waiting only pales the screen. What went wrong dims it like every popup, and trying again leaves it so.</summary>
    Picture Background => (Picture)Object;

    protected override void Frame()
    {
        var waited = Object.Stage!.Time - since;
        Object.Need<CanvasGroup>().Opacity = errorObj.Active ? 1 : Math.Clamp((waited - Patience) / Fading, 0, 1);
        leaveBtn.Active = waited > Slow && !isOwnWork;
    }

    // ---- what the panel says

    public void showLoading()
    {
        (LoadingTextObj.Active, errorObj.Active) = (true, false);
        if (detailsButton != null)
            detailsButton.Active = false;
    }

    public void hideError() => showLoading();

    /// <summary>Without a text of its own the failure counts as one of the connection.</summary>
    public void setError(string? error, bool isRetry = false)
    {
        errorTxt.Value = error ?? getTranslatedTerm(NoConnection);
        (LoadingTextObj.Active, errorObj.Active) = (false, true);
        Background.Colour = Colours.Dimmed;
        OfferAgain(true);
        ShowDetails(false);
    }

    /// <summary>Where trying again can't help, the way back is the main button.</summary>
    void OfferAgain(bool canHelp)
    {
        retryObj.Active = canHelp;
        okBtn.Find<Localised>()!.Term = canHelp ? "Cancel" : "GoBack";
        Parts.ShowAsMain((SpecialButton)okBtn, !canHelp);
    }

    /// <summary>A click shows the loading state again and then runs the action. Actions that the scene's design has bound stay.</summary>
    public void setRetryFunction(Action e) => Bind(retryObj, showLoading, e);

    /// <summary>The action decides what giving up means; the panel hides nothing by itself.</summary>
    public void setCancelFunction(Action e) => Bind(okBtn, e);

    static void Bind(Button button, params Action[] actions)
    {
        button.Pressed.Clear();
        foreach (var action in actions)
            button.Pressed.Add(action);
    }

    public void ShowDetailsButton()
    {
        if (detailsButton != null)
            detailsButton.Active = true;
    }

    public void SetDetailsTxt(string error) => detailsTxt?.SetQuietly(error);

    public void ShowErrorDetails()
    {
        if (detailsButton != null)
            detailsButton.Active = false;
        ShowDetails(true);
    }

    void ShowDetails(bool show)
    {
        if (detailsTxt != null)
            detailsTxt.Active = show;
    }

    public string getTranslatedTerm(string term) => Localised.Words(term);

    internal Picture Sign() => sign = Parts.Icon("offline", Colours.Orange);
}

public static partial class Parts
{
    /// <summary>For a popup that talks to the server itself; it goes among the popup's parts.</summary>
    public static Picture LoadingInPopup(out ErrorProvider panel) =>
        Loading(out panel, fillsWindow: false)
            .With(overlay =>
            {
                overlay.Radius = Sizes.Radius;
                overlay.Attach(new IgnoresLayout());
            });

    /// <summary>The overlay of a screen that talks to the server, hidden at first.</summary>
    public static Picture LoadingCanvas(out ErrorProvider panel) => Loading(out panel, fillsWindow: true);

    static Picture Loading(out ErrorProvider panel, bool fillsWindow)
    {
        var errors = panel = new ErrorProvider();
        return new Picture("CanvasForLoading")
        {
            At = Place.Fill(),
            Colour = Colours.Paled,
            FillsWindow = fillsWindow,
            Tag = "Loading",
            Active = false,
            Components =
            [
                errors,
                new Modal { OnEscape = () => (errors.errorObj.Active ? errors.okBtn : errors.leaveBtn).Press() },
                new CanvasGroup(),
            ],
            Children =
            [
                errors.LoadingTextObj = Waiting(errors).Placed(Place.Centre(0, 0, 520, 0)),
                errors.errorObj = Failure(errors).Placed(Place.Centre(0, 0, 900, 0)).Hide(),
            ],
        };
    }

    static Picture Waiting(ErrorProvider errors)
    {
        errors.leaveBtn = SecondButton("Cancel", () => errors.okBtn.Pressed.Raise());
        (errors.leaveBtn.Name, errors.leaveBtn.Active) = ("StopWaiting", false);
        return Card(new SceneObject { Size = (0, 140), Children = [Spinner()] }, Words("Loading"), errors.leaveBtn);
    }

    static Picture Failure(ErrorProvider errors) =>
        Card(
            new SceneObject { Size = (0, 150), Children = [errors.Sign().Placed(Place.Centre(0, 0, 150, 150))] },
            errors.errorTxt = Label(""),
            errors.retryObj = MainButton("Retry", () => { }),
            errors.okBtn = SecondButton("Cancel", () => { }),
            errors.detailsButton = QuietButton("Details", errors.ShowErrorDetails, Colours.Faint).Hide(),
            errors.detailsTxt = new InputField("details")
            {
                Size = (0, 220),
                Colour = Colours.Field,
                Radius = 20,
                FontSize = Sizes.SmallText,
                MultiLine = true,
                Interactable = false,
                CanBeCopied = true,
                Active = false,
            }
        );

    static Picture Spinner() =>
        new()
        {
            At = Place.Centre(0, 0, 130, 130),
            Source = "icons/spinner",
            TakesClicks = false,
            Components = [new Animator { First = "Spin", States = { ["Spin"] = Motion.Turn(1.6, -360, from: 0) with { Repeats = true } } }],
        };
}
