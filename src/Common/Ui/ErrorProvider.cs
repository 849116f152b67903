namespace Vantoq.Common;

/// <summary>
/// The panel over a screen that waits for the server. It shows that the program is loading, or what went wrong and a button to retry. Most screens
/// only call <see cref="Send"/> and <see cref="FetchRows"/>.
/// </summary>
public sealed class ErrorProvider : Component
{
    const string NoConnectionTerm = "ConnectionError";

    /// <summary>Two cards, of which one is visible: the first while the panel waits for the server, the second after an error.</summary>
    public SceneObject LoadingTextObj = null!,
        errorObj = null!;
    public Text errorTxt = null!;
    Picture statusIcon = null!;

    /// <summary>After an error, <c>okBtn</c> cancels the request, <c>retryObj</c> sends it again. The third button cancels a slow request.</summary>
    public Button okBtn = null!,
        retryObj = null!,
        stopWaitingButton = null!;
    public SceneObject? detailsButton;
    public InputField? detailsTxt;

    /// <summary>Runs when the user cancels any request, before that request's own callback.</summary>
    public Action OnRequestCancelled { get; set; } = () => { };

    /// <summary>
    /// The user's last action, until its request has succeeded. When the request is sent again, it gets the same id, so that the server executes it
    /// only once.
    /// </summary>
    UserAction? unansweredAction;

    /// <summary>
    /// Shows this panel and sends a request. After a successful reply the panel disappears, and <paramref name="onSuccess"/> runs. After an error the
    /// panel stays until the user retries or cancels. Slow requests can be cancelled too; their replies are then ignored.
    /// <paramref name="handleRefusal"/> sees each reply first. It returns true if the screen itself shows what is wrong, such as a name that is
    /// taken.
    /// </summary>
    public void Send(
        Action<Action<string>> sendRequest,
        Action onSuccess,
        Action? onCancel = null,
        string? consequenceTerm = null,
        Predicate<string>? handleRefusal = null
    ) => Send(sendRequest, _ => onSuccess(), onCancel, consequenceTerm, handleRefusal);

    public void Send(
        Action<Action<string>> sendRequest,
        Action<string> onSuccess,
        Action? onCancel = null,
        string? consequenceTerm = null,
        Predicate<string>? handleRefusal = null
    )
    {
        var (userAction, isCancelled) = (unansweredAction ??= new(), false);
        Owner.MakeLastChild();
        Owner.Active = true;
        isLocalWork = false;
        showLoading();
        setRetryFunction(() => userAction.Run(() => sendRequest(HandleReply)));
        setCancelFunction(() =>
        {
            (isCancelled, Owner.Active) = (true, false);
            OnRequestCancelled();
            onCancel?.Invoke();
        });
        userAction.Run(() => sendRequest(HandleReply));

        void HandleReply(string message)
        {
            if (isCancelled || Owner.IsDestroyed)
                return; // ignores the reply: the user has cancelled, or the popup that sent the request was closed
            if (Session.IsLost)
            {
                MyAccountSettings.LogOut("SessionEnded");
                return;
            }
            if (handleRefusal?.Invoke(message) == true)
            {
                Owner.Active = false;
                return;
            }
            if (AS_ErrorHandling.IsAnError(message))
            {
                ShowFailure(message, consequenceTerm: consequenceTerm);
                return;
            }
            (Owner.Active, unansweredAction) = (false, null);
            onSuccess(message);
        }
    }

    /// <summary>Sends a request whose reply consists of rows, and passes them to <paramref name="onSuccess"/>.</summary>
    public void FetchRows(Action<ReplyRows, Action<string>> sendRequest, Action<ReplyRows> onSuccess, Action? onCancel = null)
    {
        ReplyRows rows = [];
        Send(callback => sendRequest(rows, callback), () => onSuccess(rows), onCancel);
    }

    /// <summary>Covers the screen with this panel during longer work that isn't a request. The work runs in steps, over several frames.</summary>
    public void RunWithLoadingPanel(IEnumerable<Wait> steps, Action onDone)
    {
        Send(callback => StartTask(RunSteps(callback)), onDone);
        isLocalWork = true;
        IEnumerable<Wait> RunSteps(Action<string> callback)
        {
            foreach (var wait in steps)
                yield return wait;
            callback("The work is done.");
        }
    }

    /// <summary>Sends requests one after the other. When one fails, retrying repeats only that request, not those before it.</summary>
    public void SendSequentially(
        Action<Action<string>>[] requests,
        Action onSuccess,
        Action? onCancel = null,
        Predicate<string>? handleRefusal = null
    )
    {
        if (requests is [var firstRequest, .. var otherRequests])
            Send(
                firstRequest,
                () => SendSequentially(otherRequests, onSuccess, onCancel, handleRefusal),
                onCancel,
                handleRefusal: handleRefusal
            );
        else
            onSuccess();
    }

    /// <summary>Shows why a request has failed. The server's own message is among the details.</summary>
    /// <param name="consequenceTerm">The term of a text about what happened to the user's work, shown above the reason.</param>
    public void ShowFailure(string message, string fallbackTerm = NoConnectionTerm, string? consequenceTerm = null)
    {
        Log.Error("Account System: " + AS_Methods.MaskSecrets(message));
        var reasonTerm = RefusalTexts.TermOf(message, fallback: fallbackTerm);
        setError(
            consequenceTerm == null
                ? getTranslatedTerm(reasonTerm)
                : $"{getTranslatedTerm(consequenceTerm)}\n\n{getTranslatedTerm(reasonTerm)}"
        );
        statusIcon.ImageName = reasonTerm == NoConnectionTerm ? "icons/offline" : "icons/info";
        OfferRetry(!RefusalTexts.IsPermanent(message));
        var details = AS_Methods.MaskSecrets(message).Trim();
        SetDetailsTxt(details);
        if (!details.EndsWith(':'))
            ShowDetailsButton(); // after a lost connection the message is often just "error:", without details
    }

    protected override void OnStart()
    {
        if (!errorObj.Active)
            showLoading();
    }

    // ---- the panel appears after a short delay, because it would only flash up when a reply comes at once

    const double ShowDelaySeconds = .3,
        FadeSeconds = .2,
        CancelDelaySeconds = 4;
    double shownAtSeconds;
    bool isLocalWork;
    long hiddenInFrame = -1;

    protected override void OnShown()
    {
        if (hiddenInFrame == Owner.Stage!.FrameNumber)
            return; // another request was sent in the same frame, so the panel doesn't fade in again
        shownAtSeconds = Owner.Stage.ElapsedSeconds;
        Owner.GetRequired<CanvasGroup>().Opacity = 0;
    }

    protected override void OnHidden() => (hiddenInFrame, Background.Colour) = (Stage.Current.FrameNumber, Colours.LoadingOverlay);

    /// <summary>This panel's own picture, which covers the screen. It is pale at first, and dark from an error until the panel closes.</summary>
    Picture Background => (Picture)Owner;

    protected override void OnFrame()
    {
        var waitedSeconds = Owner.Stage!.ElapsedSeconds - shownAtSeconds;
        Owner.GetRequired<CanvasGroup>().Opacity = errorObj.Active ? 1 : Math.Clamp((waitedSeconds - ShowDelaySeconds) / FadeSeconds, 0, 1);
        stopWaitingButton.Active = waitedSeconds > CancelDelaySeconds && !isLocalWork;
    }

    // ---- what the panel says

    public void showLoading()
    {
        (LoadingTextObj.Active, errorObj.Active) = (true, false);
        if (detailsButton != null)
            detailsButton.Active = false;
    }

    /// <summary>Replaces the error by the loading animation. The panel itself stays visible.</summary>
    public void hideError() => showLoading();

    /// <summary>Shows an error text. Null stands for the text about a lost connection.</summary>
    /// <param name="isRetry">Has no effect.</param>
    public void setError(string? error, bool isRetry = false)
    {
        errorTxt.Value = error ?? getTranslatedTerm(NoConnectionTerm);
        (LoadingTextObj.Active, errorObj.Active) = (false, true);
        Background.Colour = Colours.PopupOverlay;
        OfferRetry(true);
        ShowDetails(false);
    }

    /// <summary>
    /// Shows the retry button, or hides it if retrying can't help. Without a retry button, the cancel button is the primary button.
    /// </summary>
    void OfferRetry(bool canRetry)
    {
        retryObj.Active = canRetry;
        okBtn.Find<TextLocaliser>()!.Term = canRetry ? "Cancel" : "GoBack";
        Widgets.SetPrimaryStyle((SpecialButton)okBtn, !canRetry);
    }

    /// <summary>Sets what the retry button does after it has switched the panel back to loading.</summary>
    public void setRetryFunction(Action action) => ReplaceActions(retryObj, showLoading, action);

    /// <summary>Sets what the cancel button does. The action has to hide the panel itself.</summary>
    public void setCancelFunction(Action action) => ReplaceActions(okBtn, action);

    static void ReplaceActions(Button button, params Action[] actions)
    {
        button.Pressed.RemoveAdded();
        foreach (var action in actions)
            button.Pressed.Add(action);
    }

    public void ShowDetailsButton()
    {
        if (detailsButton != null)
            detailsButton.Active = true;
    }

    public void SetDetailsTxt(string error) => detailsTxt?.SetWithoutNotifying(error);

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

    public string getTranslatedTerm(string term) => TextLocaliser.Translate(term);

    internal Picture CreateStatusIcon() => statusIcon = Widgets.Icon("offline", Colours.Orange);
}

public static partial class Widgets
{
    /// <summary>The loading panel for a popup that sends requests. The panel has to be one of the popup's children.</summary>
    public static Picture PopupLoadingPanel(out ErrorProvider errorProvider) =>
        CreateLoadingPanel(out errorProvider, fillsWindow: false)
            .Configure(overlay =>
            {
                overlay.CornerRadius = Sizes.CornerRadius;
                overlay.Attach(new IgnoresLayout());
            });

    /// <summary>The loading panel for a screen that sends requests. It is hidden at first.</summary>
    public static Picture ScreenLoadingPanel(out ErrorProvider errorProvider) => CreateLoadingPanel(out errorProvider, fillsWindow: true);

    static Picture CreateLoadingPanel(out ErrorProvider createdProvider, bool fillsWindow)
    {
        var errorProvider = createdProvider = new ErrorProvider();
        return new Picture("CanvasForLoading")
        {
            Placement = Placement.Fill(),
            Colour = Colours.LoadingOverlay,
            ExtendsToWindowEdges = fillsWindow,
            Tag = "Loading",
            Active = false,
            Components =
            [
                errorProvider,
                new Modal
                {
                    OnEscape = () => (errorProvider.errorObj.Active ? errorProvider.okBtn : errorProvider.stopWaitingButton).Press(),
                },
                new CanvasGroup(),
            ],
            Children =
            [
                errorProvider.LoadingTextObj = CreateWaitingCard(errorProvider).WithPlacement(Placement.Centre(0, 0, 520, 0)),
                errorProvider.errorObj = CreateFailureCard(errorProvider).WithPlacement(Placement.Centre(0, 0, 900, 0)).Hide(),
            ],
        };
    }

    static Picture CreateWaitingCard(ErrorProvider errorProvider)
    {
        errorProvider.stopWaitingButton = SecondaryButton("Cancel", () => errorProvider.okBtn.Pressed.Notify());
        (errorProvider.stopWaitingButton.Name, errorProvider.stopWaitingButton.Active) = ("StopWaiting", false);
        return Card(
            new SceneObject { Size = (0, 140), Children = [CreateSpinner()] },
            TranslatedText("Loading"),
            errorProvider.stopWaitingButton
        );
    }

    static Picture CreateFailureCard(ErrorProvider errorProvider) =>
        Card(
            new SceneObject
            {
                Size = (0, 150),
                Children = [errorProvider.CreateStatusIcon().WithPlacement(Placement.Centre(0, 0, 150, 150))],
            },
            errorProvider.errorTxt = Label(""),
            errorProvider.retryObj = PrimaryButton("Retry", () => { }),
            errorProvider.okBtn = SecondaryButton("Cancel", () => { }),
            errorProvider.detailsButton = TextButton("Details", errorProvider.ShowErrorDetails, Colours.Muted).Hide(),
            errorProvider.detailsTxt = new InputField("details")
            {
                Size = (0, 220),
                Colour = Colours.FieldBackground,
                CornerRadius = 20,
                FontSize = Sizes.SmallFontSize,
                IsMultiLine = true,
                Interactable = false,
                IsCopyable = true,
                Active = false,
            }
        );

    static Picture CreateSpinner() =>
        new()
        {
            Placement = Placement.Centre(0, 0, 130, 130),
            ImageName = "icons/spinner",
            AcceptsClicks = false,
            Components =
            [
                new Animator
                {
                    InitialAnimation = "Spin",
                    Animations = { ["Spin"] = Motion.Rotate(1.6, -360, fromDegrees: 0) with { Repeats = true } },
                },
            ],
        };
}
