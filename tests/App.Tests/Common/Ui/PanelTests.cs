/*
 * Plays a user who meets failing requests, popups and fades in a headless window. A test sets how
 * the server answers, calls Ask or one of the panel's send methods, and uses Until to run the
 * window until the error or the end shows. The callbacks leave their words in log, which therefore
 * tells both whether and in which order they ran. Tests of popups and scenes use Pass instead,
 * because they check what holds at certain moments of an animation. The constructor has the scene
 * and window ready before a test starts.
 */
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using static Vantoq.Common.Parts;

namespace Vantoq.App.Tests;

/// <summary>What users see when the server answers badly, and how they go on.</summary>
public class PanelTests : NetTest
{
    /// <summary>
    /// Active on this picture tells whether the panel is on the screen; the texts and buttons on it
    /// are reached through panel.
    /// </summary>
    readonly Picture overlay;
    readonly ErrorProvider panel;
    /// <summary>
    /// Filled by callbacks and compared as a whole, so an extra or repeated callback fails a test
    /// just as a missing one does.
    /// </summary>
    readonly List<string> log = [];
    readonly Avalonia.Controls.Window window;

    public PanelTests()
    {
        overlay = LoadingCanvas(out panel);
        stage.Show(new Picture("Canvas") { Colour = Colours.Background, Children = [overlay] });
        window = TestWindow.Show(stage);
    }

    /// <summary>
    /// The panel keeps the function and calls it again for a retry, so the Request is created
    /// inside it. Success adds "done", giving up adds "gave up", and a failure alone adds nothing.
    /// </summary>
    void Ask() =>
        panel.Send(callback => new Request(AnyEndpoint).Rows(rows, callback, "Loaded."), () => log.Add("done"), () => log.Add("gave up"));

    [AvaloniaTheory]
    [InlineData("never comes")]
    [InlineData("cut off")]
    [InlineData("wrong")]
    public void A_bad_answer_can_be_asked_for_again(string fault)
    {
        var timeout = Http.RequestTimeout;
        // Only the case without an answer needs a short timeout; the other two faults are noticed
        // from what the server does send.
        if (fault == "never comes")
            Http.RequestTimeout = TimeSpan.FromMilliseconds(150);
        server.Reply = _ =>
            fault switch
            {
                "never comes" => null,
                "wrong" => "MySQL Error: gone away",
                _ => "a long reply",
            };
        // The flag works on the server and not on the reply, so it has to be reset together with
        // Reply before the retry.
        server.CutsOff = fault == "cut off";
        Ask();
        Assert.True(overlay.Active && panel.LoadingTextObj.Active && !panel.errorObj.Active);
        window.Until(() => panel.errorObj.Active);
        // Silence, a broken reply and a database error look the same to the user: one message
        // about the connection.
        Assert.Equal(Terms.Get("ConnectionError"), panel.errorTxt.Value);
        // Rows may change after a good reply, not after a bad one; "new" replaces "old" at the end
        // of the test.
        Assert.Equal("old", rows[0][0]);

        (server.Reply, server.CutsOff, Http.RequestTimeout) = (_ => "new", false, timeout);
        window.Click(panel.retryObj);
        // The click may be followed by the answer so quickly that the panel is already hidden,
        // hence the second condition.
        Assert.True(panel.LoadingTextObj.Active || !overlay.Active);
        window.Until(() => !overlay.Active);
        Assert.Equal(["done"], log);
        Assert.Equal("new", rows[0][0]);
    }

    [AvaloniaTheory]
    [InlineData("error: not allowed", "NotAllowedNow", false)]
    [InlineData("error: too much text, try again later", "TryLater", true)]
    [InlineData("error: className is missing", "ServerRefused", true)]
    public void What_the_server_refuses_is_no_lost_connection(string answer, string term, bool canTryAgain)
    {
        server.Reply = _ => answer;
        Ask();
        window.Until(() => panel.errorObj.Active);
        window.Save("refused-" + term);
        // The pair ties the message to the retry button: a refusal with "not allowed" can't be
        // retried, the other two can.
        Assert.Equal((Terms.Get(term), canTryAgain), (panel.errorTxt.Value, panel.retryObj.Active));
    }

    [AvaloniaFact]
    public void Of_several_requests_only_the_one_that_failed_is_sent_again()
    {
        Action<Action<string>> To(string script) => callback => new Request(new(script)).Rows(rows, callback, "Loaded.");
        // "second" alone fails, so the requests before and after it show what a retry repeats and
        // what it still has to send.
        server.Reply = script => script == "second" ? "error" : "";
        panel.SendInTurn([To("first"), To("second"), To("third")], () => log.Add("done"), () => log.Add("gave up"));
        window.Until(() => panel.errorObj.Active);
        server.Reply = _ => "";
        window.Click(panel.retryObj);
        window.Until(() => !overlay.Active && log.Count > 0);
        // Four calls for three requests: "first" isn't repeated, "second" fails and is sent again,
        // and "third" leaves after that success.
        Assert.Equal(["first", "second", "second", "third"], server.Calls.Select(call => call.Script));
        Assert.Equal(["done"], log);
    }

    [AvaloniaFact]
    public void Giving_up_hides_the_panel()
    {
        // The reply is the bare word "error"; the details then show it as "error: error", with a
        // prefix in front.
        server.Reply = _ => "error";
        Ask();
        window.Until(() => panel.errorObj.Active);
        window.Click(panel.detailsButton!);
        Assert.Equal((true, "error: error"), (panel.detailsTxt!.Active, panel.detailsTxt.Value));
        // Giving up hides the overlay at once, without a step of time, and runs the second
        // callback instead of the first.
        window.Click(panel.okBtn);
        Assert.False(overlay.Active);
        Assert.Equal(["gave up"], log);
    }

    [AvaloniaFact]
    public void Nobody_has_to_wait_for_a_slow_server()
    {
        // Receives the panel's callback during Send, so the test can play the server and answer as
        // late as it likes.
        Action<string> answer = null!;
        panel.Send(callback => answer = callback, () => log.Add("done"), () => log.Add("gave up"));
        window.Pass(2);
        Assert.False(panel.leaveBtn.Active); // the button to give up only appears when an answer takes long
        window.Pass(3);
        window.Click(panel.leaveBtn);
        // The answer comes after the user has left. It must neither show the panel again nor add
        // "done".
        answer("Loaded.");
        Assert.False(overlay.Active);
        Assert.Equal(["gave up"], log);
    }

    [AvaloniaFact]
    public void Popups_come_go_and_come_again()
    {
        var canvas = stage.Scene!;
        var opener = canvas.Attach(new PopupOpener { popupPrefab = () => Message("Ok", "Ok"), instantiateCopy = false });
        // This popup is reused: after closing it is inactive but not destroyed, so a later call
        // can return the same object.
        var kept = opener.OpenPopup2();
        window.Pass(.5);
        Assert.Equal(1, kept.Scale.X, 3);
        Assert.Equal(kept.SiblingIndex - 1, canvas.Find("PopupBackground")!.SiblingIndex);
        window.Click(kept.Find<SpecialButton>()!);
        // Short enough for the closing animation to be still running when the popup is opened
        // again.
        window.Pass(.1);
        Assert.Same(kept, opener.OpenPopup2()); // the first popup is still closing
        window.Pass(1);
        // Had the old closing gone on, the popup would be hidden after this time.
        Assert.True(kept.IsShown);
        Close(kept);
        window.Pass(1);
        Assert.False(kept.Active);

        opener.instantiateCopy = true;
        var copy = opener.OpenPopup2();
        window.Pass(.5);
        window.Click(copy.Find<SpecialButton>()!);
        window.Pass(1);
        Assert.True(copy.IsDestroyed);
        // The dimming background has to go with the popup, or it would stay over the canvas.
        Assert.Null(canvas.Find("PopupBackground"));
    }

    [AvaloniaFact]
    public void Nothing_below_a_popup_is_uncovered_when_the_window_changes()
    {
        Popup.Show(Message("Ok", "Ok"));
        window.Pass(.5);
        ((StageView)window.Content!).CanvasHeight = Stage.GreatestHeight;
        window.Pass(.1);
        var background = stage.Find("PopupBackground")!;
        // Equal size and a centre in the middle of the root together mean that the background
        // covers the whole stage after the change.
        Assert.Equal((stage.Root.Size, stage.Root.Size * .5), (background.Size, background.ToScreen((0, 0))));
    }

    [AvaloniaFact]
    public void A_popup_is_used_and_left_with_keys_alone()
    {
        var name = Entry("name");
        // Close takes an element inside the popup, so the input is enough to find what has to be
        // closed.
        void Leave()
        {
            log.Add("closed");
            Close(name);
        }
        Popup.Show(PopupPanel("Help", null, name, MainButton("Send", () => log.Add("sent")), SecondButton("Close", Leave).AsCancel()));
        window.Pass(.5);
        // Typing without a click before it checks that the input has the focus as soon as the
        // popup is open.
        window.Type("Salma");
        Assert.Equal("Salma", name.Value);
        window.Press(PhysicalKey.Escape);
        window.Pass(1);
        Assert.True(name.IsDestroyed);
        Assert.Equal(["closed"], log);
    }

    [AvaloniaFact]
    public void A_popup_that_is_on_its_way_out_takes_no_clicks()
    {
        Picture panel = null!;
        // Send closes over panel, which gets its value from this statement; the button can't be
        // clicked before that.
        panel = Popup.Show(PopupPanel("Help", null, MainButton("Send", Send), SecondButton("Close", () => log.Add("left"))));
        window.Pass(.5);
        window.Click(panel.Find("Send")!);
        // Comes while the popup is closing but still in place. A "left" in the log would mean that
        // the button had still worked.
        window.Click(panel.Find("Close")!);
        Assert.Equal(["sent"], log);

        void Send()
        {
            log.Add("sent");
            Close(panel);
        }
    }

    [AvaloniaFact]
    public void A_slow_double_click_answers_no_question_that_its_first_half_has_asked()
    {
        // Hides the method Ask of the class: this one opens a question and returns its "Send"
        // button, and no request is sent.
        SceneObject Ask() => Popup.Show(Question("Help", "Help", "Send", () => log.Add("sent"))).Find("Send")!;
        var yes = Ask();
        window.Pass(.4);
        window.Press(PhysicalKey.Enter); // a second press of Enter doesn't answer the question either
        var place = window.PointOn(yes);
        Close(yes);
        window.Pass(1);

        // The first half of the double click hits the empty place; the question then opens under
        // the pointer, with its button at the same point.
        window.ClickAt(place);
        yes = Ask();
        window.Pass(.4);
        window.ClickAt(place);
        Assert.Empty(log);
        // Together with the .4 above this makes .5 since the question opened, by which time its
        // button accepts clicks.
        window.Pass(.1);
        window.ClickAt(place);
        Assert.Equal(["sent"], log);
    }

    [AvaloniaFact]
    public void A_scene_changes_behind_a_fade()
    {
        stage.Scenes["Next"] = () => new SceneObject("NextCanvas");
        Transition.LoadLevel("");
        // The exception comes from the call itself, and the next line checks that no fade has
        // begun.
        Assert.Throws<ArgumentException>(() => Transition.LoadLevel("Nowhere"));
        Assert.Null(stage.Find("TransitionCanvas"));
        Transition.LoadLevel("Next");
        // While the fade to "Next" runs, a further call is ignored, even for a name that isn't
        // registered here.
        Transition.LoadLevel("Elsewhere");
        // The old scene stays until the fade has covered it, so the name can't have changed yet.
        Assert.Equal("", stage.SceneName);
        window.Pass(.6);
        Assert.Equal("Next", stage.SceneName);
        window.Pass(.6);
        Assert.Null(stage.Find("TransitionCanvas"));
    }
}
