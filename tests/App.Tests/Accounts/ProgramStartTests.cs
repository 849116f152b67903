/*
 * Runs the start as SetDB and VersionReq carry it out: the first fetches the server's address, the
 * second checks the version and passes the font address and version to a callback. That callback
 * fills fontBundles, so an entry means that the start went on and an empty list that it was
 * stopped. The constructor only builds the canvas; StartProgram sets the replies and shows it,
 * which sends the first request. Whatever a test changes, such as the static SetDB.StartServer,
 * must therefore be set before that call and put back afterwards.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

/// <summary>The program's start: the reply of the version service decides whether users may continue to the login.</summary>
public class ProgramStartTests : NetTest
{
    readonly VersionReq versionCheck;
    readonly SetDB addressRequest;
    readonly ErrorProvider loadingPanel;
    readonly List<string> fontBundles = [];
    readonly Picture canvas;

    public ProgramStartTests()
    {
        var loadingOverlay = Widgets.ScreenLoadingPanel(out loadingPanel);
        // With checkOnStart off, the version check leaves the first step to SetDB, which calls it
        // when the address is known.
        versionCheck = new VersionReq
        {
            canvasForLoadingScript = loadingPanel,
            checkOnStart = false,
            callbackForFontBundle = (address, version) => fontBundles.Add($"{address} {version}"),
        };
        addressRequest = new SetDB { CanvasForLoading = loadingPanel, versionReq = versionCheck };
        canvas = new Picture("Canvas") { Children = [loadingOverlay], Components = [versionCheck, addressRequest] };
        Settings.Set("VersionServiceAddress", server.Address + "/start");
        // The field is static and could still hold the address from an earlier test, which would
        // hide a start that doesn't set it.
        AS_Credentials.phpScriptsLocation = "";
    }

    /// <summary>
    /// The fields go by position: the version to compare with, 1 during maintenance, the
    /// maintenance message, and as seventh and eighth the font address and version. The first two
    /// are enough for a start.
    /// </summary>
    void StartProgram(params string[] versionReply)
    {
        server.Reply = script => script == "getdbinfo" ? "PROD!" + server.Address : string.Join(Separators.Field, versionReply);
        stage.ShowScene(canvas, Screens.SignIn);
    }

    bool ShowsFailure => loadingPanel.errorObj.Active;

    [AvaloniaFact]
    public void After_the_version_check_the_start_continues_with_the_fonts()
    {
        StartProgram("1.0", "0", "", "", "0", "", "http://school/fonts", "1.2");
        stage.WaitUntil(() => fontBundles.Count > 0);
        Assert.Equal("http://school/fonts 1.2", fontBundles.Single());
        Assert.Equal(
            (server.Address, false, false),
            (AS_Credentials.phpScriptsLocation, SceneTransitionsMgr.hideHelp, loadingPanel.Owner.Active)
        );
    }

    [AvaloniaFact]
    public void Problems_with_the_schools_database_are_shown()
    {
        SetDB.StartServer = () => Task.FromException(new SchoolDatabaseException(SchoolDatabaseException.LacksKeys, "Put back a copy."));
        try
        {
            StartProgram("1.0", "0");
            stage.WaitUntil(() => ShowsFailure);
            // The panel shows the term for this kind of failure, not the exception's own text.
            Assert.Equal(Terms.Get("SchoolLacksKeys"), loadingPanel.errorTxt.Value);
            TestWindow.Show(stage).SavePicture("school-lacks-keys");

            // The retry can now start the server, so only the recorded problem is left to hold up
            // the start.
            SetDB.StartServer = () => Task.CompletedTask;
            StartupProblems.Add("SchoolSetAside", "set aside");
            loadingPanel.retryObj.Press();
            stage.WaitUntil(() => canvas.Find("Popup") != null);
            Assert.Contains(canvas.Find("Popup")!.FindAll<Text>(), text => text.Value == Terms.Get("SchoolSetAside"));
            Assert.Empty(fontBundles); // the start waits until the message is closed, because signing in a remembered user would hide it
            canvas.Find("Popup")!.Find<SpecialButton>()!.Press();
            stage.WaitUntil(() => fontBundles.Count > 0);
        }
        finally
        {
            // A failed assertion must not leave the failing start to the tests that follow.
            SetDB.StartServer = () => Task.CompletedTask;
        }
    }

    [AvaloniaFact]
    public void Users_can_continue_during_maintenance_when_they_close_its_message()
    {
        StartProgram("1.0.0", "1", "Back at noon.");
        stage.WaitUntil(() => versionCheck.isMaintenance);
        Assert.Empty(fontBundles);
        var popup = canvas.Find<MaintenancePopupMgr>()!;
        Assert.Equal("Back at noon.", popup.descriptionTxt.Value);
        popup.closePopup();
        versionCheck.CheckVersion(); // the next login isn't stopped by the message again
        // One entry comes from closing the message, the other from the second check.
        Assert.Equal(2, fontBundles.Count);
    }

    /// <summary>
    /// StartProgram joins a single element without a separator, so the program gets exactly this
    /// text as its version reply.
    /// </summary>
    [AvaloniaTheory]
    [InlineData("")]
    [InlineData("soon")]
    public void After_an_unreadable_reply_the_request_can_be_sent_again(string reply)
    {
        StartProgram(reply);
        stage.WaitUntil(() => ShowsFailure);
        server.Reply = _ => "1.0" + Separators.Field + "0";
        loadingPanel.retryObj.Press();
        stage.WaitUntil(() => fontBundles.Count > 0);
    }

    /// <summary>The form shows that a name or password is wrong. After an unreadable reply, the program offers to send the request again.</summary>
    [AvaloniaFact]
    public void After_an_unreadable_reply_the_login_can_be_tried_again()
    {
        // The server's lambda reads this variable at each request, so the retry can get another
        // answer than the first try.
        var loginReply = "cut o";
        server.Reply = script =>
            script switch
            {
                "getdbinfo" => "PROD!" + server.Address,
                "checklogin" => loginReply,
                _ => "1.0" + Separators.Field + "0",
            };
        stage.ShowScene(LoginScene.Create(), Screens.SignIn);
        var form = stage.Find<LoginManager>()!;
        // The two requests are those for the address and the version. The form is filled in only
        // when both are done and the loading panel has closed.
        stage.WaitUntil(() => server.Requests.Count == 2 && !form.panel.Owner.Active);
        form.fillFieldsWithLogindata("salma", "123");
        form.CheckFormAndSignIn();
        stage.WaitUntil(() => form.panel.errorObj.Active);
        // Unlike the cut-off text, -3 is a reply the program understands, so the retry closes the
        // panel and leaves the message to the form.
        loginReply = "-3";
        form.panel.retryObj.Press();
        stage.WaitUntil(() => !form.panel.Owner.Active);
        Assert.Equal(Terms.Get("Error: Invalid Password"), form.guiMessageText.Value);
    }

    [AvaloniaFact]
    public void The_programs_own_server_is_started_again_after_a_failure()
    {
        // One result for each start, in order: a failure, then a task that is still running for 20
        // ms and has to be awaited. A third start would throw, because the queue is empty by then.
        var startResults = new Queue<Task>([
            Task.FromException(new IOException("The disk is full.")),
            Task.Delay(20, TestContext.Current.CancellationToken),
        ]);
        SetDB.StartServer = startResults.Dequeue;
        StartProgram("1.0", "0");
        stage.WaitUntil(() => ShowsFailure);
        Assert.Contains("The disk is full.", loadingPanel.detailsTxt!.Value);
        loadingPanel.retryObj.Press();
        stage.WaitUntil(() => fontBundles.Count > 0);
        SetDB.StartServer = () => Task.CompletedTask;
    }

    [AvaloniaFact]
    public void A_program_that_is_too_old_cannot_continue()
    {
        // This works only while the program's own version is below 9.0.
        StartProgram("9.0", "0");
        stage.WaitUntil(() => canvas.Find("PopupBackground") != null);
        Assert.Empty(fontBundles);
    }

    /// <summary>
    /// The first differing number decides, so 1.2.0 is newer than 1.1.33 whatever follows. The
    /// parts are compared as numbers, which puts 1.10 after 1.9. Where one version only continues
    /// the other, the longer is newer: 1.1.33 is older than 1.1.33.1.
    /// </summary>
    [Theory]
    [InlineData("1.1.33", "1.1.34", true)]
    [InlineData("1.2.0", "1.1.33", false)]
    [InlineData("1.1.33", "1.1.33.1", true)]
    [InlineData("1.1.33", "1.1", false)]
    [InlineData("1.10", "1.9", false)]
    public void Versions_are_compared_number_by_number_from_the_left(string installed, string newest, bool isOlder) =>
        Assert.Equal(isOlder, ProgramVersion.IsOlder(installed, newest));
}
