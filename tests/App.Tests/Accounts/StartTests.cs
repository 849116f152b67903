/*
 * Runs the start of the program against a fake server and watches who gets through. The
 * constructor wires a version gate, a SetDB and an error panel into one canvas; Begin chooses the
 * server's answers and shows it; the tests then wait with stage.Until, since the answers come
 * later. Whoever may go on leaves an entry in passed, and a failure shows as the panel's active
 * errorObj. SetDB.ServerStart is static, so a test that replaces it puts a completed task back.
 * The login test shows LoginScene instead of this canvas.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

/// <summary>The program's start: the version service's answer decides who may go on to the login.</summary>
public class StartTests : NetTest
{
    readonly VersionReq gate;
    readonly SetDB start;
    readonly ErrorProvider panel;
    /// <summary>
    /// Filled only by the gate's callback, with "address version" of the fonts. An empty list
    /// therefore means that nobody has been let through yet.
    /// </summary>
    readonly List<string> passed = [];
    readonly Picture canvas;

    public StartTests()
    {
        var overlay = Parts.LoadingCanvas(out panel);
        gate = new VersionReq
        {
            canvasForLoadingScript = panel,
            checkOnStart = false,
            callbackForFontBundle = (address, version) => passed.Add($"{address} {version}"),
        };
        // The gate doesn't check by itself here (checkOnStart is false); SetDB holds it as
        // versionReq.
        start = new SetDB { CanvasForLoading = panel, versionReq = gate };
        canvas = new Picture("Canvas") { Children = [overlay], Components = [gate, start] };
        Settings.Set("VersionServiceAddress", server.Address + "/start");
        // Emptied so that the address which The_start_leads_through_the_gate expects here has to
        // be set during the start.
        AS_Credentials.phpScriptsLocation = "";
    }

    void Begin(params string[] row)
    {
        // Every script but getdbinfo gets the row as one text, so Begin("1.0", "0") answers with
        // two fields. The reply has to be in place before the canvas is shown.
        server.Reply = script => script == "getdbinfo" ? "PROD!" + server.Address : string.Join(Separators.Field, row);
        stage.Show(canvas, Screens.SignIn);
    }

    bool Failed => panel.errorObj.Active;

    [AvaloniaFact]
    public void The_start_leads_through_the_gate()
    {
        Begin("1.0", "0", "", "", "0", "", "http://school/fonts", "1.2");
        stage.Until(() => passed.Count > 0);
        Assert.Equal("http://school/fonts 1.2", passed.Single());
        Assert.Equal(
            (server.Address, false, false),
            (AS_Credentials.phpScriptsLocation, SceneTransitionsMgr.hideHelp, panel.Object.Active)
        );
    }

    [AvaloniaFact]
    public void What_is_wrong_with_the_schools_file_is_said()
    {
        // Has to be set before Begin, because the start that Begin sets off meets this failed
        // task.
        SetDB.ServerStart = () => Task.FromException(new SchoolDatabaseException(SchoolDatabaseException.LacksKeys, "Put back a copy."));
        try
        {
            Begin("1.0", "0");
            stage.Until(() => Failed);
            Assert.Equal(Terms.Get("SchoolLacksKeys"), panel.errorTxt.Value);
            TestWindow.Show(stage).Save("school-lacks-keys");

            // From here the server's start succeeds. The problem is noted before the retry, so
            // that the second run finds it and shows it in a popup.
            SetDB.ServerStart = () => Task.CompletedTask;
            StartupProblems.Note("SchoolSetAside", "set aside");
            panel.retryObj.Press();
            stage.Until(() => canvas.Find("Popup") != null);
            Assert.Contains(canvas.Find("Popup")!.All<Text>(), text => text.Value == Terms.Get("SchoolSetAside"));
            Assert.Empty(passed); // the login doesn't go on yet: a remembered user would be signed in, and the message gone
            canvas.Find("Popup")!.Find<SpecialButton>()!.Press();
            stage.Until(() => passed.Count > 0);
        }
        finally
        {
            // Also runs when an assertion fails, so that the failing start doesn't reach other
            // tests.
            SetDB.ServerStart = () => Task.CompletedTask;
        }
    }

    [AvaloniaFact]
    public void Maintenance_holds_everybody_who_does_not_insist()
    {
        // "1" in the second field means maintenance, and the third field is the text that the
        // popup shows.
        Begin("1.0.0", "1", "Back at noon.");
        stage.Until(() => gate.isMaintenance);
        Assert.Empty(passed);
        var popup = canvas.Find<MaintenancePopupMgr>()!;
        Assert.Equal("Back at noon.", popup.descriptionTxt.Value);
        popup.closePopup();
        // Closing the popup lets the user through once and this check does so again, which makes
        // 2: whoever has insisted isn't held a second time.
        gate.CheckVersion(); // for the next login
        Assert.Equal(2, passed.Count);
    }

    [AvaloniaTheory]
    [InlineData("")]
    [InlineData("soon")]
    public void An_unreadable_answer_can_be_asked_for_again(string answer)
    {
        // Neither an empty answer nor a lone word holds a version and a maintenance field, so both
        // have to end at the error panel with its retry button.
        Begin(answer);
        stage.Until(() => Failed);
        server.Reply = _ => "1.0" + Separators.Field + "0";
        panel.retryObj.Press();
        stage.Until(() => passed.Count > 0);
    }

    /// <summary>A wrong password is shown on the form. After any other error, the program offers to send the request again.</summary>
    [AvaloniaFact]
    public void A_login_without_a_readable_answer_can_be_tried_again()
    {
        // The lambda below captures this variable, so assigning "-3" later changes the next answer
        // to checklogin without a new server.Reply.
        var login = "cut o";
        server.Reply = script =>
            script switch
            {
                "getdbinfo" => "PROD!" + server.Address,
                "checklogin" => login,
                _ => "1.0" + Separators.Field + "0",
            };
        stage.Show(LoginScene.Make(), Screens.SignIn);
        var form = stage.Find<LoginManager>()!;
        // Two calls have to be through and the panel closed before the form is filled in;
        // checklogin can't be one of them, as nothing has been entered.
        stage.Until(() => server.Calls.Count == 2 && !form.panel.Object.Active);
        form.fillFieldsWithLogindata("salma", "123");
        form.Enter();
        stage.Until(() => form.panel.errorObj.Active);
        login = "-3";
        form.panel.retryObj.Press();
        stage.Until(() => !form.panel.Object.Active);
        Assert.Equal(Terms.Get("Error: Invalid Password"), form.guiMessageText.Value);
    }

    [AvaloniaFact]
    public void A_server_of_its_own_that_failed_is_started_again()
    {
        // The first start fails and the second succeeds; a third would throw, because the queue is
        // empty by then. Both tasks are made here, so the 20 ms count from now and not from the
        // retry.
        var starts = new Queue<Task>([
            Task.FromException(new IOException("The disk is full.")),
            Task.Delay(20, TestContext.Current.CancellationToken),
        ]);
        SetDB.ServerStart = starts.Dequeue;
        Begin("1.0", "0");
        stage.Until(() => Failed);
        Assert.Contains("The disk is full.", panel.detailsTxt!.Value);
        panel.retryObj.Press();
        stage.Until(() => passed.Count > 0);
        SetDB.ServerStart = () => Task.CompletedTask;
    }

    [AvaloniaFact]
    public void Old_programs_stay_outside()
    {
        // The required version has to stay above the installed one, or the gate would let this
        // program through.
        Begin("9.0", "0");
        stage.Until(() => canvas.Find("PopupBackground") != null);
        Assert.Empty(passed);
    }

    [Theory]
    [InlineData("1.1.33", "1.1.34", true)]
    [InlineData("1.2.0", "1.1.33", false)]
    [InlineData("1.1.33", "1.1.33.1", true)]
    [InlineData("1.1.33", "1.1", false)]
    [InlineData("1.10", "1.9", false)]
    public void Versions_compare_from_the_left(string installed, string newest, bool isOlder) =>
        Assert.Equal(isOlder, ProgramVersion.IsOlder(installed, newest));
}
