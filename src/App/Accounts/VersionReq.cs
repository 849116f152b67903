namespace Vantoq.App;

/// <summary>
/// The gate before every login: asks the server for the newest version, whether it is being worked on, and where the shared fonts lie.
/// An old program can't pass. Whoever waits behind the gate sets <see cref="callbackForFontBundle"/>.
/// </summary>
public sealed class VersionReq : Component
{
    public ErrorProvider? canvasForLoadingScript;
    public SceneObject? helpButton;

    /// <summary>Says whose server has answered.</summary>
    public Text? schoolLine;

    /// <summary>The buttons for signing in through Facebook or Apple, if the server supports them.</summary>
    public SceneObject? providerButtons;
    public bool checkOnStart = true;

    /// <summary>The user has closed the maintenance popup; the gate stays open from then on.</summary>
    public bool isTester;
    public bool versionAccepted,
        isMaintenance;
    public string fontBundleURL = "",
        fontBundleVer = "";

    /// <summary>Gets the address and the version of the shared fonts, once the gate is passed.</summary>
    public Action<string, string>? callbackForFontBundle;
    readonly ReplyRows results = [];

    protected override void Start()
    {
        if (checkOnStart)
            CheckVersion();
    }

    public void CheckVersion()
    {
        if (isTester)
        {
            LetPass();
            return;
        }
        versionAccepted = false;
        if (canvasForLoadingScript is { } panel)
            panel.Send(Ask, Read, CheckVersion); // nobody can go on without an answer, so giving up asks again
        else
            Ask(onVersionNumArrived);
    }

    void Ask(Action<string> callback) =>
        VersionController.TryToGetVersionNum(SignedIn.Account, results, message =>
            callback(IsReadable || AS_ErrorHandling.IsAnError(message) ? message : "error: unreadable version")
        );

    void onVersionNumArrived(string message)
    {
        if (!AS_ErrorHandling.IsAnError(message))
            Read();
    }

    bool IsReadable => results is [[var newest, _, ..], ..] && newest.Any(char.IsAsciiDigit);

    void Read()
    {
        var row = new VersionRow(results[0]);
        SceneTransitionsMgr.hideHelp = row.HidesHelp;
        if (helpButton != null && !SceneTransitionsMgr.hideHelp)
            helpButton.Active = true;
        ServerMail.IsThere = row.HasMail;
        DemoSchool.IsThere = row.IsDemo;
        if (schoolLine != null)
            schoolLine.Value = DemoSchool.IsThere ? Terms.Get("SchoolToTryOut") : row.SchoolName;
        LoginProviders.Take(row.ServicesAddress, row.Services);
        if (providerButtons != null)
            BrowserLogin.Offer(providerButtons);
        (fontBundleURL, fontBundleVer) = (row.FontAddress, row.FontVersion);

        versionAccepted = SignedIn.IsStaff || !ProgramVersion.IsOlder(ProgramVersion.Installed, row.Newest);
        Let(!versionAccepted, row.IsMaintained, row.MaintenanceMessage, LetPass);
    }

    void LetPass() => callbackForFontBundle?.Invoke(fontBundleURL, fontBundleVer);

    /// <summary>Goes on, unless the program is too old or the service is being worked on. The replies of a login tell of both once more.</summary>
    public void Let(bool isOld, bool isMaintained, string message, Action goOn)
    {
        var isFree = isTester || SignedIn.IsStaff;
        isMaintenance = isMaintained && !isOld && !isFree;
        if (isOld && !isFree)
            Popup.Show(Parts.UpdatePopup());
        else if (isMaintenance)
            Popup.Show(Parts.MaintenancePopup(message.Length > 5 ? message : Terms.Get("MaintenanceText"), GoOnAsTester));
        else
            goOn();

        void GoOnAsTester()
        {
            isTester = true;
            goOn();
        }
    }
}
