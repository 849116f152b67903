namespace Vantoq.App;

/// <summary>
/// Checks the program's version and, if downloads are in use, downloads the server's fonts. This happens when the login screen opens, and before each
/// login with its form.
/// </summary>
public sealed class FontBundleDownloadMgr : Component
{
    public SetDB setDBScript = null!;
    public VersionReq updateCheckMgr = null!;

    /// <summary>The actions that sign in once the version is accepted: with the form's values, or with a saved login.</summary>
    public Action OnLoginRequested = () => { },
        callSavedLoginFunction = () => { };

    SceneObject downloadProgressParent = null!;
    ProgressBar downloadProgressUi = null!;
    Text downloadProgressTxt = null!;
    Action continueLogin = () => { };
    static bool isFontLoaded;

    /// <summary>Creates the panel that shows the download's progress. It covers the whole scene.</summary>
    public static SceneObject CreateProgressPanel(FontBundleDownloadMgr manager)
    {
        manager.downloadProgressUi = new ProgressBar();
        manager.downloadProgressTxt = Widgets.Label("");
        manager.downloadProgressParent = new Picture("FontDownload")
        {
            Placement = Placement.Fill(),
            Colour = Colours.LoadingOverlay,
            Active = false,
            Components = [new Modal()],
            Children =
            [
                Widgets
                    .Card(Widgets.TranslatedText("FontDownload"), manager.downloadProgressUi, manager.downloadProgressTxt)
                    .WithPlacement(Placement.Centre(0, 0, 860, 0)),
            ],
        };
        return new("FontBundleDownloadMgr")
        {
            Placement = Placement.Fill(),
            Components = [manager],
            Children = [manager.downloadProgressParent],
        };
    }

    public void CheckUpdateBeforeLogin() => GoCheckUpdateAndDownloadFontBundle(OnLoginRequested);

    public void CheckUpdateBeforeRememberMeLogin() => GoCheckUpdateAndDownloadFontBundle(callSavedLoginFunction);

    void GoCheckUpdateAndDownloadFontBundle(Action onReady)
    {
        continueLogin = onReady;
        updateCheckMgr.callbackForFontBundle = (address, version) =>
        {
            updateCheckMgr.callbackForFontBundle = null; // otherwise every later version check would sign in again
            // without fonts from the server, the program uses its built-in fonts
            if (AssetBundlesMgr.useBundling && address != "")
                DownloadFontBundle(address, version);
            else
                continueLogin();
        };
        setDBScript.tryToSetDataBase();
    }

    void DownloadFontBundle(string address, string version)
    {
        whileDownloading(0);
        downloadProgressParent.Active = true;
        StartTask(AssetBundlesMgr.DownloadFontBundle(address, version, whileDownloading, _ => LoadFont("unusable font file"), LoadFont));

        // Loads the downloaded font file. If the download has failed, an older file may still exist.
        void LoadFont(string error)
        {
            downloadProgressParent.Active = false;
            if (isFontLoaded = isFontLoaded || TextEngine.Current.AddFont(AssetBundlesMgr.FontPath))
            {
                continueLogin();
                return;
            }
            if (File.Exists(AssetBundlesMgr.FontPath))
                File.Delete(AssetBundlesMgr.FontPath); // a damaged file mustn't be taken for a downloaded one
            downloadFailed(error, () => DownloadFontBundle(address, version));
        }
    }

    void whileDownloading(double progress)
    {
        downloadProgressUi.Value = progress;
        downloadProgressTxt.Value = $"{(int)(progress * 100)}%";
    }

    /// <summary>
    /// Asks whether to retry a failed download. The user can also sign in without the download, because the program has built-in fonts.
    /// </summary>
    void downloadFailed(string errorMessage, Action retry) =>
        Popup.Show(
            Widgets.ConfirmationPopup(
                "FontDownloadFailed",
                AssetBundlesMgr.TermOfFailure(errorMessage, "FontDownloadFailedMsg"),
                "Retry",
                retry,
                "GoOnWithout",
                onNo: continueLogin
            )
        );
}
