namespace Vantoq.App;

/// <summary>
/// Requests the program's newest version, and whether there is maintenance, when the login screen opens and before each login with its form. The
/// login continues in <see cref="callbackForFontBundle"/>, unless the program is too old.
/// </summary>
public sealed class VersionReq : Component
{
    public ErrorProvider? canvasForLoadingScript;
    public SceneObject? helpButton;

    /// <summary>Shows the name of the school whose server has answered, or that the server has a school to try out.</summary>
    public Text? schoolLine;

    /// <summary>The buttons for signing in through Facebook or Apple. Only those that the server supports are visible.</summary>
    public SceneObject? providerButtons;
    public bool checkOnStart = true;

    /// <summary>
    /// True after the user has closed the maintenance popup. From then on, this login screen no longer checks the program's version and maintenance.
    /// </summary>
    public bool isTester;
    public bool versionAccepted,
        isMaintenance;
    public string fontBundleURL = "",
        fontBundleVer = "";

    /// <summary>Runs when the version is accepted. Gets the address and the version of the server's fonts.</summary>
    public Action<string, string>? callbackForFontBundle;
    readonly ReplyRows replyRows = [];

    protected override void OnStart()
    {
        if (checkOnStart)
            CheckVersion();
    }

    public void CheckVersion()
    {
        if (isTester)
        {
            CallFontCallback();
            return;
        }
        versionAccepted = false;
        if (canvasForLoadingScript is { } panel)
            // cancelling sends the request again, because the program can't be used without a reply
            panel.Send(RequestVersion, ApplyReply, CheckVersion);
        else
            RequestVersion(onVersionNumArrived);
    }

    void RequestVersion(Action<string> callback) =>
        VersionController.TryToGetVersionNum(CurrentUser.Account, replyRows, message =>
            callback(HasReadableVersion || AS_ErrorHandling.IsAnError(message) ? message : "error: unreadable version")
        );

    void onVersionNumArrived(string message)
    {
        if (!AS_ErrorHandling.IsAnError(message))
            ApplyReply();
    }

    bool HasReadableVersion => replyRows is [[var newestVersion, _, ..], ..] && newestVersion.Any(char.IsAsciiDigit);

    void ApplyReply()
    {
        var row = new VersionRow(replyRows[0]);
        SceneTransitionsMgr.hideHelp = row.HidesHelp;
        if (helpButton != null && !SceneTransitionsMgr.hideHelp)
            helpButton.Active = true;
        ServerMail.IsAvailable = row.CanSendMail;
        DemoSchool.IsActive = row.IsDemo;
        if (schoolLine != null)
            schoolLine.Value = DemoSchool.IsActive ? Terms.Get("SchoolToTryOut") : row.SchoolName;
        LoginProviders.SetProviders(row.LoginServicesAddress, row.LoginServices);
        if (providerButtons != null)
            BrowserLogin.ShowSupportedButtons(providerButtons);
        (fontBundleURL, fontBundleVer) = (row.FontAddress, row.FontVersion);

        versionAccepted = CurrentUser.IsStaff || !ProgramVersion.IsOlder(ProgramVersion.Installed, row.NewestVersion);
        ContinueIfAllowed(!versionAccepted, row.IsUnderMaintenance, row.MaintenanceMessage, CallFontCallback);
    }

    void CallFontCallback() => callbackForFontBundle?.Invoke(fontBundleURL, fontBundleVer);

    /// <summary>
    /// Calls the callback, unless the program is too old or the server is under maintenance. Staff who maintain questions or texts, and testers
    /// (see <see cref="isTester"/>), can always continue. Used for the version check before a login, and again after the login.
    /// </summary>
    public void ContinueIfAllowed(bool isOutdated, bool isUnderMaintenance, string maintenanceMessage, Action onAllowed)
    {
        var isExempt = isTester || CurrentUser.IsStaff;
        isMaintenance = isUnderMaintenance && !isOutdated && !isExempt;
        if (isOutdated && !isExempt)
            Popup.Show(Widgets.UpdatePopup());
        else if (isMaintenance)
            Popup.Show(
                Widgets.MaintenancePopup(
                    maintenanceMessage.Length > 5 ? maintenanceMessage : Terms.Get("MaintenanceText"),
                    ContinueAsTester
                )
            );
        else
            onAllowed();

        void ContinueAsTester()
        {
            isTester = true;
            onAllowed();
        }
    }
}
