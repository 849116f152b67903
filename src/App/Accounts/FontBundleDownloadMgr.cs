namespace Vantoq.App;

/// <summary>
/// Stands between the login button and the login. It goes through the version gate once more; when downloads are in use,
/// the newest shared fonts are fetched and loaded before the login goes on.
/// </summary>
public sealed class FontBundleDownloadMgr : Component
{
    public SetDB setDBScript = null!;
    public VersionReq updateCheckMgr = null!;

    /// <summary>Called once the version is accepted: the login with what was typed, and the one with a remembered account.</summary>
    public Action OnLoginRequested = () => { },
        callSavedLoginFunction = () => { };

    SceneObject downloadProgressParent = null!;
    ProgressBar downloadProgressUi = null!;
    Text downloadProgressTxt = null!;
    Action goOn = () => { };
    static bool isLoaded;

    /// <summary>Makes the object that shows the download, above everything else in the scene.</summary>
    public static SceneObject Make(FontBundleDownloadMgr manager)
    {
        manager.downloadProgressUi = new ProgressBar();
        manager.downloadProgressTxt = Parts.Label("");
        manager.downloadProgressParent = new Picture("FontDownload")
        {
            At = Place.Fill(),
            Colour = Colours.Paled,
            Active = false,
            Components = [new Modal()],
            Children =
            [
                Parts
                    .Card(Parts.Words("FontDownload"), manager.downloadProgressUi, manager.downloadProgressTxt)
                    .Placed(Place.Centre(0, 0, 860, 0)),
            ],
        };
        return new("FontBundleDownloadMgr")
        {
            At = Place.Fill(),
            Components = [manager],
            Children = [manager.downloadProgressParent],
        };
    }

    public void CheckUpdateBeforeLogin() => GoCheckUpdateAndDownloadFontBundle(OnLoginRequested);

    public void CheckUpdateBeforeRememberMeLogin() => GoCheckUpdateAndDownloadFontBundle(callSavedLoginFunction);

    void GoCheckUpdateAndDownloadFontBundle(Action then)
    {
        goOn = then;
        updateCheckMgr.callbackForFontBundle = (address, version) =>
        {
            updateCheckMgr.callbackForFontBundle = null; // so that later checks of the version don't log in
            // a server without fonts of its own leaves the program with those that are built in
            if (AssetBundlesMgr.useBundling && address != "")
                DownloadFontBundle(address, version);
            else
                goOn();
        };
        setDBScript.tryToSetDataBase();
    }

    void DownloadFontBundle(string address, string version)
    {
        whileDownloading(0);
        downloadProgressParent.Active = true;
        Run(AssetBundlesMgr.DownloadFontBundle(address, version, whileDownloading, _ => Finish("unusable font file"), Finish));

        // Loads the font file. After a failed download an older file will do.
        void Finish(string fault)
        {
            downloadProgressParent.Active = false;
            if (isLoaded = isLoaded || TextEngine.Current.AddFont(AssetBundlesMgr.FontFile))
            {
                goOn();
                return;
            }
            if (File.Exists(AssetBundlesMgr.FontFile))
                File.Delete(AssetBundlesMgr.FontFile); // or the damaged file would pass for a downloaded one
            downloadFailed(fault, () => DownloadFontBundle(address, version));
        }
    }

    void whileDownloading(double progress)
    {
        downloadProgressUi.Value = progress;
        downloadProgressTxt.Value = $"{(int)(progress * 100)}%";
    }

    /// <summary>The program has fonts of its own, so nobody is kept out for want of others.</summary>
    void downloadFailed(string errorMessage, Action retry) =>
        Popup.Show(
            Parts.Question(
                "FontDownloadFailed",
                AssetBundlesMgr.FailureTerm(errorMessage, "FontDownloadFailedMsg"),
                "Retry",
                retry,
                "GoOnWithout",
                no: goOn
            )
        );
}
