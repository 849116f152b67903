/*
 * Drives FontBundleDownloadMgr through its two login checks and records in logins which callback
 * lets the login continue. The server of the base class answers the address and version requests,
 * while fontServer only delivers fonts, so its request count is the number of downloads tried. The
 * constructor shows a canvas with the manager's progress panel and both request components, but
 * the requests wait until a test calls the manager. The download switch and the settings are
 * static, so Dispose resets them and deletes the temporary folder.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class FontBundleTests : NetTest
{
    readonly string dataFolder = Directory.CreateTempSubdirectory("vantoq").FullName;
    readonly FakeServer fontServer = new();
    string fontAddress;
    readonly List<string> logins = [];
    readonly FontBundleDownloadMgr manager;
    readonly ErrorProvider loadingPanel;
    readonly Picture canvas;

    public FontBundleTests()
    {
        fontAddress = fontServer.Address + "/fonts";
        Settings.Set("DataFolder", dataFolder);
        Settings.Set("VersionServiceAddress", server.Address + "/start");
        // The seventh field of the version reply is the font address and the eighth the font's
        // version. The address is read at each request, so a test can still change it after the
        // constructor.
        server.Reply = script =>
            script == "getdbinfo"
                ? "PROD!" + server.Address
                : string.Join(Separators.Field, "1.0", "0", "", "", "0", "", fontAddress, "1.2");
        var loadingOverlay = Widgets.ScreenLoadingPanel(out loadingPanel);
        // Here and in SetDB the automatic start is off, so that nothing is requested before a test
        // has set the switch and the address.
        var versionCheck = new VersionReq { canvasForLoadingScript = loadingPanel, checkOnStart = false };
        var addressRequest = new SetDB
        {
            CanvasForLoading = loadingPanel,
            versionReq = versionCheck,
            callOnAwake = false,
        };
        manager = new FontBundleDownloadMgr
        {
            setDBScript = addressRequest,
            updateCheckMgr = versionCheck,
            OnLoginRequested = () => logins.Add("typed"),
            callSavedLoginFunction = () => logins.Add("saved"),
        };
        canvas = new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [versionCheck, addressRequest],
            Children = [FontBundleDownloadMgr.CreateProgressPanel(manager), loadingOverlay],
        };
        stage.ShowScene(canvas, Screens.SignIn);
    }

    public override void Dispose()
    {
        base.Dispose();
        fontServer.Dispose();
        AssetBundlesMgr.useBundling = false;
        Settings.Set("DataFolder", "");
        Directory.Delete(dataFolder, true);
    }

    /// <summary>
    /// Each case takes away one condition for a download: the first has an address but the switch
    /// is off, the second has the switch on but no address.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(false, "somewhere")]
    [InlineData(true, "")] // a school that offers no fonts
    public void Without_a_font_to_download_the_login_continues_at_once(bool downloadsEnabled, string address)
    {
        (AssetBundlesMgr.useBundling, fontAddress) = (downloadsEnabled, address);
        manager.CheckUpdateBeforeRememberMeLogin();
        stage.WaitUntil(() => logins.Count > 0);
        Assert.Equal(["saved"], logins);
        Assert.Empty(fontServer.Requests);
    }

    [AvaloniaFact]
    public void After_a_failed_font_download_users_can_still_sign_in()
    {
        AssetBundlesMgr.useBundling = true;
        fontServer.Reply = _ => "no font";
        var window = TestWindow.Show(stage);
        void SignIn(string buttonName)
        {
            manager.CheckUpdateBeforeLogin();
            window.WaitUntil(() => stage.Find<Popup>()?.IsOpen == true);
            window.RunFor(1);
            window.SavePicture("font-failure");
            Assert.Empty(logins);
            window.Click(stage.Find("Popup")!.Find(buttonName)!);
            window.WaitUntil(() => logins.Count > 0);
            window.RunFor(1);
            // The next call checks that nothing is recorded before its button is clicked, so the
            // list has to be empty again.
            logins.Clear();
        }
        SignIn("GoOnWithout");
        fontServer.ClearRequests();
        fontServer.Reply = script =>
        {
            // A request is already in the list when its reply is made. The first one therefore
            // sees a count of 1 and gets no font, which opens the popup; the one sent by Retry
            // sees 2 and gets a real font file.
            fontServer.ReplyBytes =
                fontServer.Requests.Count > 1 ? File.ReadAllBytes(Content.FilePath("fonts", "NotoSans-Regular.ttf")) : null;
            return "";
        };
        SignIn("Retry");
        manager.CheckUpdateBeforeLogin(); // the font isn't downloaded again
        window.WaitUntil(() => logins.Count > 0);
        Assert.Equal(2, fontServer.Requests.Count);
    }
}
