using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class FontBundleTests : NetTest
{
    readonly string folder = Directory.CreateTempSubdirectory("vantoq").FullName;
    readonly TinyServer fonts = new();
    string fontAddress;
    readonly List<string> logins = [];
    readonly FontBundleDownloadMgr manager;
    readonly ErrorProvider panel;
    readonly Picture canvas;

    public FontBundleTests()
    {
        fontAddress = fonts.Address + "/fonts";
        Settings.Set("DataFolder", folder);
        Settings.Set("VersionServiceAddress", server.Address + "/start");
        server.Reply = script =>
            script == "getdbinfo"
                ? "PROD!" + server.Address
                : string.Join(Separators.Field, "1.0", "0", "", "", "0", "", fontAddress, "1.2");
        var overlay = Parts.LoadingCanvas(out panel);
        var gate = new VersionReq { canvasForLoadingScript = panel, checkOnStart = false };
        var start = new SetDB
        {
            CanvasForLoading = panel,
            versionReq = gate,
            callOnAwake = false,
        };
        manager = new FontBundleDownloadMgr
        {
            setDBScript = start,
            updateCheckMgr = gate,
            OnLoginRequested = () => logins.Add("typed"),
            callSavedLoginFunction = () => logins.Add("saved"),
        };
        canvas = new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [gate, start],
            Children = [FontBundleDownloadMgr.Make(manager), overlay],
        };
        stage.Show(canvas, Screens.SignIn);
    }

    public override void Dispose()
    {
        base.Dispose();
        fonts.Dispose();
        AssetBundlesMgr.useBundling = false;
        Settings.Set("DataFolder", "");
        Directory.Delete(folder, true);
    }

    [AvaloniaTheory]
    [InlineData(false, "somewhere")]
    [InlineData(true, "")] // a school that offers no fonts
    public void Without_downloads_the_login_goes_straight_on(bool downloads, string address)
    {
        (AssetBundlesMgr.useBundling, fontAddress) = (downloads, address);
        manager.CheckUpdateBeforeRememberMeLogin();
        stage.Until(() => logins.Count > 0);
        Assert.Equal(["saved"], logins);
        Assert.Empty(fonts.Calls);
    }

    [AvaloniaFact]
    public void A_font_that_doesnt_come_keeps_nobody_out()
    {
        AssetBundlesMgr.useBundling = true;
        fonts.Reply = _ => "no font";
        var window = TestWindow.Show(stage);
        void SignIn(string then)
        {
            manager.CheckUpdateBeforeLogin();
            window.Until(() => stage.Find<Popup>()?.IsOpen == true);
            window.Pass(1);
            window.Save("font-failure");
            Assert.Empty(logins);
            window.Click(stage.Find("Popup")!.Find(then)!);
            window.Until(() => logins.Count > 0);
            window.Pass(1);
            logins.Clear();
        }
        SignIn("GoOnWithout");
        fonts.ForgetCalls();
        fonts.Reply = script =>
        {
            fonts.File = fonts.Calls.Count > 1 ? File.ReadAllBytes(Content.File("fonts", "NotoSans-Regular.ttf")) : null;
            return "";
        };
        SignIn("Retry");
        manager.CheckUpdateBeforeLogin(); // the font isn't downloaded again
        window.Until(() => logins.Count > 0);
        Assert.Equal(2, fonts.Calls.Count);
    }
}
